import { expect, test, vi } from 'vitest';
import { ByteArray } from './byteArray';
import { StringUtils } from './stringUtils';
import { decodeText, decodeUtf8 } from './utf8';

const written = (buffer: ByteArray) => [...new Uint8Array(buffer.arrayBuffer as ArrayBuffer, 0, buffer.length)];

test('numbers are read as they were written, in both orders', () => {
  for (const littleEndian of [true, false]) {
    const buffer = new ByteArray(32, littleEndian);
    buffer.writeInt(1);
    expect(written(buffer)).toEqual(littleEndian ? [1, 0, 0, 0] : [0, 0, 0, 1]);
    buffer.writeByte(-2);
    buffer.writeUnsignedShort(65535);
    buffer.writeUnsignedInt(2 ** 32 - 1);
    buffer.writeFloat(0.5);
    buffer.writeDouble(Math.PI);
    buffer.writeBoolean(true);
    buffer.position = 4;
    expect([buffer.readByte(), buffer.readShort(), buffer.readUnsignedInt()]).toEqual([-2, -1, 2 ** 32 - 1]);
    expect([buffer.readFloat(), buffer.readDouble(), buffer.readBoolean()]).toEqual([0.5, Math.PI, true]);
    expect(() => buffer.readByte()).toThrow('read bytearray end!');
    expect(buffer.bytesAvailable).toBe(0);
  }
});

test('the block grows by its rule and keeps its content', () => {
  const buffer = new ByteArray();
  for (let i = 0; i < 33; i++) buffer.writeByte(i);
  expect([buffer.length, buffer.arrayBuffer.byteLength]).toEqual([33, 48]);
  expect(written(buffer)[32]).toBe(32);
  buffer.length = 10;
  expect(buffer.position).toBe(10);
  expect(() => (buffer.position = 11)).toThrow('position out of bound!11,10');

  const window = new ByteArray().reset(Uint8Array.of(9, 1, 2), 1);
  window.position = 2;
  window.writeByte(3);
  window.position = 0;
  expect([window.readByte(), window.readByte(), window.readByte()]).toEqual([1, 2, 3]);
});

test('bytes are copied from buffer to buffer', () => {
  const source = new ByteArray(Uint8Array.of(1, 2, 3, 4));
  const target = new ByteArray();
  source.readByte();
  source.readBytes(target, 2, 2);
  expect([written(target), target.position, source.position]).toEqual([[0, 0, 2, 3], 0, 3]);
  target.writeBytes(source, 3);
  expect(written(target)).toEqual([4, 0, 2, 3]);
  expect(() => source.readBytes(target, 0, 2)).toThrow('read bytearray end!');
});

test('texts are read as they were written, whatever their letters', () => {
  const forms: [string, number[]][] = [
    ['A', [0, 1, 65]],
    ['é', [0, 2, 195, 169]],
    ['\0', [0, 2, 192, 128]],
    ['花', [0, 3, 0xe8, 0x8a, 0xb1]],
    ['🌸', [0, 6, 0xed, 0xa0, 0xbc, 0xed, 0xbc, 0xb8]],
  ];
  for (const [text, bytes] of forms) {
    const buffer = new ByteArray();
    buffer.writeUTF(text);
    expect(written(buffer), text).toEqual(bytes);
    buffer.position = 0;
    expect(buffer.readUTF()).toBe(text);
  }
  const buffer = new ByteArray();
  buffer.writeCustomString('花🌸');
  buffer.position = 0;
  expect(buffer.readCustomString()).toBe('花🌸');
  buffer.littleEndian = false;
  expect(() => buffer.readCustomString()).toThrow('littleEndian is required');
});

test('files are read as full UTF-8', () => {
  const text = `${'花園🌸é'.repeat(3000)}!`;
  expect(decodeText(Buffer.from(`\ufeff${text}`))).toBe(text);
  for (const bytes of [[0xc3], [0x80], [0xc3, 0x41], [0xf0, 0x9f, 0x8c], [0xff], [0xf7, 0xbf, 0xbf, 0xbf]]) {
    expect(() => decodeUtf8(Uint8Array.from(bytes)), String(bytes)).toThrow('malformed input');
  }
  expect(StringUtils.readUTFFromBin(new ByteArray(Uint8Array.of(0xef, 0xbb, 0xbf, 0x41)), 4)).toBe('A');
  const log = vi.spyOn(console, 'log').mockReturnValue();
  expect(StringUtils.readUTFFromBin(new ByteArray(Uint8Array.of(0xc3)), 1)).toBeNull();
  log.mockRestore();
});
