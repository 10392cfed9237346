/** Bytes that are no text; the message tells where. */
export class MalformedText extends Error {}

/**
 * Reads UTF-8, and also the form that `encodeUnits` writes: a character outside the basic plane may stand as one
 * sequence of four bytes or as two halves of three bytes each.
 */
export function decodeUtf8(bytes: Uint8Array): string {
  const pieces: string[] = [];
  let units: number[] = [];
  for (let i = 0; i < bytes.length; ) {
    const lead = bytes[i];
    const size = sequenceSize(lead);
    if (!size) throw new MalformedText(`malformed input around byte ${i}`);
    if (i + size > bytes.length) throw new MalformedText('malformed input: partial character at end');
    let code = size === 1 ? lead : lead & (0x7f >> size);
    for (let k = 1; k < size; k++) {
      if (bytes[i + k] >> 6 !== 2) throw new MalformedText(`malformed input around byte ${i + k}`);
      code = (code << 6) | (bytes[i + k] & 0x3f);
    }
    if (code > 0x10ffff) throw new MalformedText(`malformed input around byte ${i}`);
    if (code > 0xffff) units.push(0xd7c0 + (code >> 10), 0xdc00 + (code & 0x3ff));
    else units.push(code);
    i += size;
    if (units.length >= 8192) {
      pieces.push(String.fromCharCode(...units));
      units = [];
    }
  }
  pieces.push(String.fromCharCode(...units));
  return pieces.join('');
}

function sequenceSize(lead: number): number {
  if (lead < 0x80) return 1;
  if (lead >> 5 === 6) return 2;
  if (lead >> 4 === 14) return 3;
  return lead >> 3 === 30 ? 4 : 0;
}

/** The text without its byte-order mark. Only what the quick way doesn't know takes the long one. */
export function decodeText(bytes: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {}
  const marked = bytes[0] === 0xef && bytes[1] === 0xbb && bytes[2] === 0xbf;
  return decodeUtf8(marked ? bytes.subarray(3) : bytes);
}

/** Writes each 16-bit unit of the text by itself, in one to three bytes; code 0 takes two. */
export function encodeUnits(text: string): Uint8Array {
  const bytes: number[] = [];
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit > 0 && unit < 0x80) bytes.push(unit);
    else if (unit < 0x800) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 0x3f));
    else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f));
  }
  return Uint8Array.from(bytes);
}
