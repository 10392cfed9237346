/*
 * Pins the exact scrambled bytes, the way back, and the bound that the count sets.
 */
import { expect, it } from 'vitest';
import { decryptForDis, encryptForDis } from './scramble';

it('scrambles whole groups inside the count and gives them back', () => {
  const plain = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const scrambled = encryptForDis(new Uint8Array(plain), 9);
  expect([...scrambled]).toEqual([1, 2, 4, 252, 5, 6, 7, 9, 247]);
  expect([...decryptForDis(scrambled)]).toEqual(plain);
  // The second group needs index 8, which a count of 8 leaves out.
  expect([...encryptForDis(new Uint8Array(plain), 8)].slice(5)).toEqual([6, 7, 8, 9]);
});
