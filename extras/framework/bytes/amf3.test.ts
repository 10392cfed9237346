import { expect, it } from 'vitest';
import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { AMF3ByteArray } from './amf3ByteArray';

const read = (...bytes: number[]) => new AMF3ByteArray(new Uint8Array(bytes)).readObject();
const [A, B] = [0x61, 0x62];

it.each([
  ['-1', [4, 255, 255, 255, 255], -1],
  ['one byte', [4, 127], 127],
  ['two bytes', [4, 0x81, 0], 128],
  ['a double', [5, 0x3f, 0xf8, 0, 0, 0, 0, 0, 0], 1.5],
  ['an unknown marker', [13], undefined],
  ['a date', [8, 1, 0x40, 0x8f, 0x40, 0, 0, 0, 0, 0], new Date(1000)],
  ['a list', [9, 7, 1, 4, 1, 4, 2, 3], [1, 2, true]],
  ['a list with a name', [9, 5, 3, A, 3, 1, 4, 5, 4, 6], { a: true, 0: 5, 1: 6 }],
  ['an object', [10, 0x1b, 1, 3, A, 4, 1, 3, B, 6, 0, 1], { a: 1, b: 'a' }],
  ['an object that stands for another value', [10, 7, 3, A, 9, 3, 1, 2], [false]],
])('reads %s', (_name, bytes, value) => {
  expect(read(...bytes)).toEqual(value);
});

it('gives the same thing again for a reference, but not across values', () => {
  // A list of an object, an empty list, and the object again.
  const bytes = new AMF3ByteArray(new Uint8Array([9, 7, 1, 10, 0x0b, 1, 1, 9, 1, 1, 10, 2, 10, 2]));
  const [first, , again] = bytes.readObject() as unknown[];
  expect(again).toBe(first);
  expect([first, bytes.readObject()]).toEqual([{}, undefined]);
  const block = read(12, 5, 8, 9) as ByteArray;
  expect([block.length, block.readByte()]).toEqual([2, 8]);
});
