import { Base64 } from './base64';

const GROUP = 4;

/** Packs a text of which each character counts as one byte. */
export const base64encodeStr = (text: string): string =>
  Base64.base64EncodeBinary(Uint8Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)));

/** One character a byte. The padding may be missing. */
export function base64decodeStr(text: string): string {
  const bytes = Base64.base64DecodeBinary(text.padEnd(Math.ceil(text.length / GROUP) * GROUP, '='));
  return Array.from(bytes ?? [], (byte) => String.fromCharCode(byte)).join('');
}
