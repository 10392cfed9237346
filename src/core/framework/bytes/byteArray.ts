import { StringUtils } from './stringUtils';

const MIN_CAPACITY = 32;

/** A growing block of bytes that is read and written at one position. Little-endian unless told otherwise. */
export class ByteArray {
  private bytes: Uint8Array;
  private view: DataView;
  private _length = 0;
  private _position = 0;

  /** Takes an existing block as its content, without copying, or makes an empty one of that capacity. */
  constructor(
    block: ArrayBuffer | Uint8Array | number = MIN_CAPACITY,
    public littleEndian = true,
  ) {
    const size = typeof block === 'number' ? Math.max(block, MIN_CAPACITY) : 0;
    this.bytes = typeof block === 'number' ? new Uint8Array(size) : asBytes(block);
    this.view = viewOf(this.bytes);
    if (typeof block !== 'number') this._length = this.bytes.length;
  }

  get arrayBuffer(): ArrayBufferLike {
    return this.bytes.buffer;
  }

  get bytesAvailable(): number {
    return this._length - this._position;
  }

  get length(): number {
    return this._length;
  }

  set length(value: number) {
    const length = Math.floor(value);
    if (length < 0) throw new Error(`index out of bound!${value}`);
    if (length >= this.bytes.length) this.grow(length);
    this._length = length;
    this._position = Math.min(this._position, length);
  }

  get position(): number {
    return this._position;
  }

  set position(value: number) {
    const position = Math.floor(value);
    if (position < 0 || position > this._length) throw new Error(`position out of bound!${value},${this._length}`);
    this._position = position;
  }

  clear(): void {
    this._length = 0;
    this._position = 0;
  }

  /** Takes a block from an offset on as its whole content. */
  reset(block: ArrayBuffer | Uint8Array, offset = 0, littleEndian = true): this {
    this.bytes = asBytes(block).subarray(offset);
    this.view = viewOf(this.bytes);
    this._length = this.bytes.length;
    this._position = 0;
    this.littleEndian = littleEndian;
    return this;
  }

  dispose(): void {
    this.reset(new ArrayBuffer(0));
  }

  readBoolean(): boolean {
    return this.readUnsignedByte() === 1;
  }

  readByte(): number {
    return this.view.getInt8(this.pass(1));
  }

  readUnsignedByte(): number {
    return this.view.getUint8(this.pass(1));
  }

  readShort(): number {
    return this.view.getInt16(this.pass(2), this.littleEndian);
  }

  readUnsignedShort(): number {
    return this.view.getUint16(this.pass(2), this.littleEndian);
  }

  readInt(): number {
    return this.view.getInt32(this.pass(4), this.littleEndian);
  }

  readUnsignedInt(): number {
    return this.view.getUint32(this.pass(4), this.littleEndian);
  }

  readFloat(): number {
    return this.view.getFloat32(this.pass(4), this.littleEndian);
  }

  readDouble(): number {
    return this.view.getFloat64(this.pass(8), this.littleEndian);
  }

  readUTF(): string | null {
    return StringUtils.readUTF(this);
  }

  /** A text as a count of 16-bit units and the units. */
  readCustomString(): string {
    this.needLittleEndian();
    let text = '';
    for (let left = this.readUnsignedShort(); left > 0; left--) text += String.fromCharCode(this.readUnsignedShort());
    return text;
  }

  /** The next bytes, as a window on this block. */
  take(size: number): Uint8Array {
    const start = this.pass(size);
    return this.bytes.subarray(start, start + size);
  }

  /** Copies bytes into another buffer from an offset on; a size of 0 means all that is left. */
  readBytes(target: ByteArray, offset = 0, size = 0): void {
    const bytes = this.take(Math.floor(size) || this.bytesAvailable);
    const position = target._position;
    const start = Math.floor(offset);
    if (start > target._length) target.length = start;
    target._position = start;
    target.put(bytes);
    target._position = position;
  }

  writeBoolean(value: boolean): void {
    this.writeByte(value ? 1 : 0);
  }

  writeByte(value: number): void {
    const start = this.extend(1);
    this.view.setInt8(start, value);
  }

  writeShort(value: number): void {
    const start = this.extend(2);
    this.view.setInt16(start, value, this.littleEndian);
  }

  writeUnsignedShort(value: number): void {
    this.writeShort(value);
  }

  writeInt(value: number): void {
    const start = this.extend(4);
    this.view.setInt32(start, value, this.littleEndian);
  }

  writeUnsignedInt(value: number): void {
    this.writeInt(value);
  }

  writeFloat(value: number): void {
    const start = this.extend(4);
    this.view.setFloat32(start, value, this.littleEndian);
  }

  writeDouble(value: number): void {
    const start = this.extend(8);
    this.view.setFloat64(start, value, this.littleEndian);
  }

  writeUTF(text: string): void {
    StringUtils.writeUTF(this, text);
  }

  writeCustomString(text: string): void {
    this.needLittleEndian();
    this.writeShort(text.length);
    for (let i = 0; i < text.length; i++) this.writeShort(text.charCodeAt(i));
  }

  /** Copies bytes of another buffer here; a size of 0, or one beyond its end, means all from the offset on. */
  writeBytes(source: ByteArray, offset = 0, size = 0): void {
    const start = Math.min(Math.max(Math.floor(offset), 0), source._length);
    const count = Math.floor(size);
    if (count < 0) return;
    const end = count === 0 ? source._length : Math.min(start + count, source._length);
    this.put(source.bytes.slice(start, end));
  }

  put(bytes: Uint8Array): void {
    const start = this.extend(bytes.length);
    this.bytes.set(bytes, start);
  }

  /** Moves the position over bytes that are there, and tells where they begin. */
  private pass(size: number): number {
    if (this._position + size > this._length) throw new Error('read bytearray end!');
    this._position += size;
    return this._position - size;
  }

  /** Makes room for bytes at the position, moves behind them, and tells where they begin. */
  private extend(size: number): number {
    const start = this._position;
    this._position += size;
    if (this._position > this.bytes.length) this.grow(this._position);
    this._length = Math.max(this._length, this._position);
    return start;
  }

  private grow(size: number): void {
    const capacity = 4 * Math.floor(((size < 524288 ? 1.5 : 1.2) * size) / 4);
    const bytes = new Uint8Array(Math.max(capacity, MIN_CAPACITY));
    bytes.set(this.bytes);
    this.bytes = bytes;
    this.view = viewOf(bytes);
  }

  private needLittleEndian(): void {
    if (!this.littleEndian) throw new Error('when read/write string in ByteArray, littleEndian is required!');
  }
}

const asBytes = (block: ArrayBuffer | Uint8Array) => (block instanceof Uint8Array ? block : new Uint8Array(block));
const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
