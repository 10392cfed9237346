import { util } from 'protobufjs/minimal.js';

/** By step: how far it turns, and a part of the sine. */
const TURNS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const SINES = Array.from({ length: 64 }, (_, i) => Math.floor(Math.abs(Math.sin(i + 1)) * 2 ** 32) | 0);
const BLOCK = 64;

/** The MD5 digest of a text in hexadecimal, as the services expect it in signatures. It keeps no secret by itself. */
export function md5(text: string): string {
  // Some hosts have no encoder of their own.
  const length = util.utf8.length(text);
  const view = new DataView(new ArrayBuffer(Math.ceil((length + 9) / BLOCK) * BLOCK));
  util.utf8.write(text, new Uint8Array(view.buffer), 0);
  view.setUint8(length, 0x80);
  view.setUint32(view.byteLength - 8, length << 3, true);
  view.setUint32(view.byteLength - 4, length >>> 29, true);

  const state = [0x67452301, 0xefcdab89 | 0, 0x98badcfe | 0, 0x10325476];
  for (let block = 0; block < view.byteLength; block += BLOCK) {
    let [a, b, c, d] = state;
    for (let i = 0; i < 64; i++) {
      const round = i >> 4;
      const mixed = [(b & c) | (~b & d), (d & b) | (~d & c), b ^ c ^ d, c ^ (b | ~d)][round];
      const word = [i, 5 * i + 1, 3 * i + 5, 7 * i][round] % 16;
      const sum = (a + mixed + SINES[i] + view.getInt32(block + 4 * word, true)) | 0;
      const turn = TURNS[4 * round + (i % 4)];
      [a, d, c, b] = [d, c, b, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0];
    }
    for (const [i, part] of [a, b, c, d].entries()) state[i] = (state[i] + part) | 0;
  }
  for (const [i, part] of state.entries()) view.setInt32(4 * i, part, true);
  return Array.from({ length: 16 }, (_, i) => view.getUint8(i).toString(16).padStart(2, '0')).join('');
}
