import { LogUtil } from '../../../src/core/framework/log/logUtil';
import type { Texture } from '../../../src/engine/display/texture';

interface Entry {
  type: string;
  value: unknown;
  /** Whose it is. */
  sign: string;
  key: string;
}

const [PIXEL, MI] = [4, 1024 * 1024];

/** Tells what resources hold. */
export class ProfileRes {
  constructor(private readonly entries: Readonly<Record<string, Entry>>) {}

  /** The memory of all pictures, or of one owner's. */
  memory(owner?: string): void {
    let size = 0;
    for (const { type, value, sign } of Object.values(this.entries)) {
      if (type !== 'image' || (owner && sign !== owner)) continue;
      const { width, height } = value as Texture;
      size += width * height * PIXEL;
    }
    LogUtil.me.trace('size:', size / MI);
  }

  /** Everything there is. Parts of it aren't told. */
  profile(type?: string, sign?: string): void {
    if (type || sign) return;
    for (const one of Object.values(this.entries)) LogUtil.d(`${one.key}|${one.type}|${one.sign}`);
  }
}
