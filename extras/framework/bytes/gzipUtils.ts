import { type AsyncGzipOptions, gunzip, gunzipSync, gzip, gzipSync } from 'fflate';
import { decodeText } from '../../../src/core/framework/bytes/utf8';
import { Base64 } from './base64';

export const packText = (text: string): Uint8Array => gzipSync(new TextEncoder().encode(text));
export const unpackText = (bytes: Uint8Array): string => decodeText(gunzipSync(bytes));

/** Large data is packed beside the game, which goes on meanwhile. */
export const gzipAsync = (data: Uint8Array, options: AsyncGzipOptions = {}): Promise<Uint8Array> =>
  new Promise((done, fail) => gzip(data, options, (error, packed) => (error ? fail(error) : done(packed))));
export const ungzipAsync = (data: Uint8Array): Promise<Uint8Array> =>
  new Promise((done, fail) => gunzip(data, (error, bytes) => (error ? fail(error) : done(bytes))));

/** Texts packed into short texts. */
export const GzipUtils = {
  compressStr2Str: (text: string | null | undefined): string => (text ? Base64.base64EncodeBinary(packText(text)) : ''),

  /** An error when the text isn't a packed one. */
  decompressStr2Str(text: string | null | undefined): string {
    if (!text) return '';
    const bytes = Base64.base64DecodeBinary(text);
    if (!bytes) throw new Error('no packed text!');
    return unpackText(bytes);
  },
};
