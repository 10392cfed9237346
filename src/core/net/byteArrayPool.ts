import { ByteArray } from '../framework/bytes/byteArray';
import { SingletonUtil } from '../framework/pools/singleton';

const FIRST_BUFFERS = 20;
const bigEndian = () => new ByteArray(undefined, false);

/** The buffers in which frames are put together. */
export class ByteArrayPool {
  private free = Array.from({ length: FIRST_BUFFERS }, bigEndian);

  static ins(): ByteArrayPool {
    return SingletonUtil.getSingleton(ByteArrayPool);
  }

  getSelf(): ByteArray {
    return this.free.shift() ?? bigEndian();
  }

  recycleSelf(buffer: ByteArray): void {
    buffer.clear();
    this.free.push(buffer);
  }
}
