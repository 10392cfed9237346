import { expect, test } from 'vitest';
import { Base64 } from './base64';

test('blocks of every length go there and back', () => {
  for (let size = 1; size < 12; size++) {
    const bytes = Uint8Array.from({ length: size }, (_, i) => 251 * (i + size));
    const text = Base64.base64EncodeBinary(bytes);
    expect(text).toBe(Buffer.from(bytes).toString('base64'));
    expect(Base64.base64DecodeBinary(text)).toEqual(bytes);
  }
});

test('reading is lenient', () => {
  const read = (text: string) => Base64.base64DecodeBinary(text) && [...Base64.base64DecodeBinary(text)!];
  expect(read('')).toBeNull();
  expect(read('QUJD\n')).toBeNull();
  expect(read('QU JDRE=')).toEqual([65, 66, 67, 68, 0]);
  expect(read('QQ==QUJD')).toEqual([65, 0, 0, 0, 0, 0]);
});
