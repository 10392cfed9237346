const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const values = new Map([...ALPHABET].map((character, value) => [character.charCodeAt(0), value]));
const PADDING = 61;

/** Base64 of byte blocks. Writing follows the standard, reading skips characters that are none of it. */
export class Base64 {
  /** The text of the bytes from start up to end; 0 stands for the end of the block. */
  static base64EncodeBinary(block: ArrayBuffer | Uint8Array, start = 0, end = 0): string {
    const bytes = new Uint8Array(block instanceof Uint8Array ? block : new Uint8Array(block)).subarray(
      start,
      end || undefined,
    );
    let text = '';
    for (let i = 0; i < bytes.length; i += 3) {
      const group = (bytes[i] << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0);
      const left = bytes.length - i;
      text += ALPHABET[group >> 18] + ALPHABET[(group >> 12) & 63];
      text += (left > 1 ? ALPHABET[(group >> 6) & 63] : '=') + (left > 2 ? ALPHABET[group & 63] : '=');
    }
    return text;
  }

  /** The bytes of a text; null when its length is not that of a Base64 text. */
  static base64DecodeBinary(text: string): Uint8Array | null {
    if (!text || text.length % 4 !== 0) return null;
    const padding = text.endsWith('==') ? 2 : text.endsWith('=') ? 1 : 0;
    const bytes = new Uint8Array((text.length / 4) * 3 - padding);
    let at = 0;
    let place = 0;
    let held = 0;
    for (let i = 0; i < text.length; i++) {
      const code = text.charCodeAt(i) & 0xff;
      if (code === PADDING && place >= 2) break;
      const value = values.get(code);
      if (value === undefined) continue;
      held = ((held << 6) | value) & 0xfff;
      if (place > 0) bytes[at++] = held >> (6 - 2 * place);
      place = (place + 1) % 4;
    }
    return bytes;
  }
}
