import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { PoolUtil } from '../../src/core/framework/pools/poolUtil';
import { hasCommand, MessageType } from './outMessage';

/** A message from the server. Behind its header it is read like any bytes. */
export class InMessage extends ByteArray {
  messageType = 0;
  messageNum = 0;
  cmd: string | null = null;
  /** -1 for all but system messages. */
  sysCmdType = -1;
  private whole: ArrayBuffer | Uint8Array = new ArrayBuffer(0);

  static fromPool(): InMessage {
    return PoolUtil.pop(InMessage);
  }

  toPool(): void {
    PoolUtil.push(this);
  }

  /** The message with its header. */
  get content(): ArrayBuffer | Uint8Array {
    return this.whole;
  }

  override reset(bytes: ArrayBuffer | Uint8Array): this {
    super.reset(bytes, 0, false);
    this.whole = bytes;
    this.messageType = this.readShort();
    this.messageNum = this.readInt();
    this.cmd = hasCommand(this.messageType) ? this.readUTF() : null;
    this.sysCmdType = this.messageType === MessageType.SYSTEM ? this.readShort() : -1;
    return super.reset(bytes, this.position, false);
  }

  override readCustomString(): never {
    throw new Error('need call WriteUTF() indeed!');
  }
}
