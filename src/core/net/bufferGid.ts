import { guarded } from '../../engine/display/guard';
import type { ByteArray } from '../framework/bytes/byteArray';
import { LogUtil } from '../framework/log/logUtil';
import { serverTime } from '../framework/time/serverTime';
import { ByteArrayPool } from './byteArrayPool';
import { readFrame, writeFrame } from './frame';
import { logText } from './messages';
import { ProtoMsgIdMap } from './protoMsgIdMap';

export type Receiver = (id: number, body: Uint8Array) => void;

/** Turns messages into frames and back. */
export const BufferGid = {
  /** A request with the time of sending, in a buffer that the caller gives back to the pool. */
  getSendMsg(message: object, id: number): ByteArray | undefined {
    return pack(message, id, serverTime());
  },

  /** The heartbeat: it carries no time. */
  getSendMsg2(message: object, id: number): ByteArray | undefined {
    return pack(message, id);
  },

  /** Hands the next frame on and answers true, also when its message fails; false when the bytes are damaged. */
  parseMsg(buffer: ByteArray, receive: Receiver): boolean {
    const frame = readFrame(buffer);
    if (frame) guarded(`message ${frame.id}`, receive, undefined, [frame.id, frame.body]);
    else LogUtil.me.error('damaged frame, the rest of the socket message is dropped', BufferGid);
    return frame !== null;
  },
};

function pack(message: object, id: number, stamp?: number): ByteArray | undefined {
  const type = ProtoMsgIdMap.ins.msgIdMap.get(id);
  if (!type) {
    LogUtil.me.error(`[send:error:${logText(message)}]`, BufferGid);
    return undefined;
  }
  const body = type.encode(message).finish();
  const buffer = ByteArrayPool.ins().getSelf();
  writeFrame(buffer, { id, body, stamp });
  LogUtil.me.trace('[C_S:', id, ' ', type.name, '] msgLength:', body.length);
  return buffer;
}
