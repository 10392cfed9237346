import { Loggers } from '../log/loggers';
import type { ByteArray } from './byteArray';
import { decodeText, decodeUtf8, encodeUnits, MalformedText } from './utf8';

const MAX_BYTES = 65535;

/** Texts in byte buffers. A text that cannot be read or written is logged, and nothing is given or written. */
export class StringUtils {
  /** Reads a text behind its length, which stands high byte first whatever the buffer's order. */
  static readUTF(buffer: ByteArray): string | null {
    const size = (buffer.readUnsignedByte() << 8) | buffer.readUnsignedByte();
    return StringUtils.readUTFFromBin(buffer, size, false);
  }

  /** Reads that many bytes as a text, by default without a leading byte-order mark. */
  static readUTFFromBin(buffer: ByteArray, size: number, skipMark = true): string | null {
    const bytes = buffer.take(size);
    try {
      return skipMark ? decodeText(bytes) : decodeUtf8(bytes);
    } catch (error) {
      if (!(error instanceof MalformedText)) throw error;
      Loggers.error(error.message);
      return null;
    }
  }

  static writeUTF(buffer: ByteArray, text: string | null | undefined): void {
    const bytes = encodeUnits(text ?? '');
    if (text === null || text === undefined) {
      Loggers.error('param can not be null!');
    } else if (bytes.length > MAX_BYTES) {
      Loggers.error(`encoded string too long: ${bytes.length} bytes`);
    } else {
      buffer.writeByte(bytes.length >> 8);
      buffer.writeByte(bytes.length);
      buffer.put(bytes);
    }
  }
}
