/*
 * Holds a text in plain and packed form and carries it in messages as a length followed by the
 * packed bytes. Setting one form drops the other, which is made again and kept on first demand.
 */
import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { packText, unpackText } from '../bytes/gzipUtils';

/**
 * Limits the packed bytes, not the text that comes out of them.
 */
const MAX_SIZE = 4 * 1024 * 1024;

/** Reads a block of bytes behind its length. */
export function readBlock(bytes: ByteArray, maxSize = Number.POSITIVE_INFINITY): Uint8Array {
  const size = bytes.readInt();
  // Checked before any byte of the block is taken.
  if (size < 0 || size > maxSize) throw new Error('ba too long!');
  // The slice is a copy, so later writes to the message's buffer don't change the block.
  return bytes.take(size).slice();
}

/** A JSON text that travels packed. Each form is made from the other when somebody asks for it. */
export class GZipInfoData {
  private text: string | null = null;
  private bytes: Uint8Array | null = null;

  getJsonStr(): string | null {
    if (this.text === null && this.bytes) this.text = unpackText(this.bytes);
    if (this.text === null) Loggers.error('get json str fail! both ba&jsonStr are null!');
    return this.text;
  }

  getBa(): Uint8Array | null {
    if (!this.bytes && this.text !== null) this.bytes = packText(this.text);
    if (!this.bytes) Loggers.error('get json str fail! both jsonStr&ba are null!');
    return this.bytes;
  }

  setJsonStr(text: string): this {
    this.text = text;
    this.bytes = null;
    return this;
  }

  setBa(bytes: Uint8Array): this {
    this.bytes = bytes;
    this.text = null;
    return this;
  }

  readFromBytes(message: ByteArray): this {
    const bytes = readBlock(message, MAX_SIZE);
    this.text = null;
    // An empty block means that there is no text, just as writing without a text sends the length
    // 0.
    this.bytes = bytes.length > 0 ? bytes : null;
    return this;
  }

  writeToBytes(message: ByteArray): void {
    const bytes = this.getBa() ?? new Uint8Array();
    message.writeInt(bytes.length);
    message.put(bytes);
  }
}
