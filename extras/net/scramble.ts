const GROUP = 5;

/** Scrambles each whole group of five bytes in place: the third and fourth change places, one of them inverted. */
export function encryptForDis(bytes: Uint8Array, count: number): Uint8Array {
  for (let i = 0; i + 3 < Math.min(count, bytes.length); i += GROUP) {
    const third = bytes[i + 2];
    bytes[i + 2] = bytes[i + 3];
    bytes[i + 3] = ~third;
  }
  return bytes;
}

/** Gives back the bytes as they were, in a block of their own. */
export function decryptForDis(bytes: Uint8Array): Uint8Array {
  const plain = bytes.slice();
  for (let i = 0; i + 3 < plain.length; i += GROUP) {
    const third = plain[i + 2];
    plain[i + 2] = ~plain[i + 3];
    plain[i + 3] = third;
  }
  return plain;
}
