import { crc32 } from 'node:zlib';
import type { Changes } from './store';

/** Over all texts and their names, whatever their order: where one is lost or old, it is another. */
export class Sum {
  value = 0;
  private readonly parts = new Map<string, number>();

  constructor(texts: Changes = new Map()) {
    this.change(texts);
  }

  change(changes: Changes): void {
    for (const [name, text] of changes) {
      const part = text === null ? 0 : crc32(text, crc32(name));
      this.value = (this.value - (this.parts.get(name) ?? 0) + part) >>> 0;
      if (text === null) this.parts.delete(name);
      else this.parts.set(name, part);
    }
  }
}
