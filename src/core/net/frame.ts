import type { ByteArray } from '../framework/bytes/byteArray';

/**
 * One message on the wire, big-endian: a 32-bit length, the 16-bit id, the body. The length counts all three. Requests
 * carry the time at which they left behind the body, as a 64-bit float that the length does not count; the heartbeat and
 * whatever the server sends do not.
 */
export interface Frame {
  id: number;
  body: Uint8Array;
  stamp?: number;
}

const HEAD = 6;
const STAMP = 8;

export function writeFrame(target: ByteArray, { id, body, stamp }: Frame): void {
  target.writeUnsignedInt(HEAD + body.length);
  target.writeUnsignedShort(id);
  target.put(body);
  if (stamp !== undefined) target.writeDouble(stamp);
}

/** Takes the next frame; null when the bytes left are no whole frame. The body is a window on the source. */
export function readFrame(source: ByteArray, isStamped: (id: number) => boolean = () => false): Frame | null {
  if (source.bytesAvailable < HEAD) return null;
  const size = source.readUnsignedInt() - HEAD;
  const id = source.readUnsignedShort();
  const stamped = isStamped(id);
  if (size < 0 || size + (stamped ? STAMP : 0) > source.bytesAvailable) return null;
  const body = source.take(size);
  return stamped ? { id, body, stamp: source.readDouble() } : { id, body };
}
