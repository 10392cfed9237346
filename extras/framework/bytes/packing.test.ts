import { expect, it } from 'vitest';
import { base64decodeStr, base64encodeStr } from './base64Texts';
import { gzipAsync, ungzipAsync, unpackText } from './gzipUtils';

it('packs texts, a character a byte, and reads them without their padding', () => {
  expect([base64encodeStr('ab\u0142'), base64encodeStr('a')]).toEqual(['YWJC', 'YQ==']);
  expect([base64decodeStr('YQ'), base64decodeStr('/w==')]).toEqual(['a', '\u00ff']);
});

it('packs large data beside the game', async () => {
  const data = new TextEncoder().encode('rose'.repeat(50_000));
  const packed = await gzipAsync(data.slice());
  expect([packed.length < 2000, unpackText(packed).length]).toEqual([true, 200_000]);
  expect(await ungzipAsync(packed)).toEqual(data);
  await expect(ungzipAsync(data)).rejects.toThrow();
});
