import { decodeImage, type LoadType, loader } from '../../../engine/display/loader';
import type { Texture } from '../../../engine/display/texture';
import { decodeText } from '../bytes/utf8';
import type { AssetType, ResLoader } from './assetTypes';
import { BinLoadManager } from './binLoadManager';
import { EngineCustomSpriteSheet, type SheetData, sheetImage } from './engineCustomSpriteSheet';

type Progress = (fraction: number) => void;

const MAX_DECODES = 10;

/** Loads texts, data and pictures as bytes and decodes them; sounds and XML come from the engine as they are. */
export class DefaultResLoader implements ResLoader {
  private readonly files = new BinLoadManager();
  private decodes = 0;
  private readonly queue: (() => void)[] = [];

  async loadRes(url: string, assetType: AssetType, onProgress?: Progress): Promise<unknown> {
    switch (assetType) {
      case 'binary':
        return this.files.load(url, onProgress);
      case 'text':
        return this.loadText(url, onProgress);
      case 'json':
        return this.loadJson(url, onProgress);
      case 'image':
        return this.loadImage(url, onProgress);
      case 'atlas':
        return this.loadSheet(url, onProgress);
      default:
        return loadByEngine(url, assetType, onProgress);
    }
  }

  disposeRes(url: string, withBytes = false): void {
    loader.clear(url);
    if (withBytes) this.files.drop(url);
  }

  private loadText(url: string, onProgress?: Progress): Promise<string> {
    return this.decode(url, decodeText, onProgress);
  }

  protected loadJson(url: string, onProgress?: Progress): Promise<unknown> {
    return this.decode(url, (bytes) => JSON.parse(decodeText(bytes)), onProgress);
  }

  /** The picture lies beside the file that describes its frames. */
  private async loadSheet(url: string, onProgress?: Progress): Promise<EngineCustomSpriteSheet> {
    const data = (await this.loadJson(url)) as SheetData;
    const folder = url.slice(0, url.lastIndexOf('/') + 1);
    return new EngineCustomSpriteSheet(data, await this.loadImage(folder + sheetImage(data), onProgress));
  }

  private loadImage(url: string, onProgress?: Progress): Promise<Texture> {
    return this.decode(url, (bytes) => this.decodeInTurn(url, bytes), onProgress);
  }

  /** Bytes that can't be read are not kept, so that the next request loads the file anew. */
  private async decode<T>(url: string, read: (bytes: Uint8Array) => T | Promise<T>, onProgress?: Progress): Promise<T> {
    const bytes = await this.files.load(url, onProgress);
    try {
      return await read(bytes);
    } catch (error) {
      this.files.drop(url);
      throw error;
    }
  }

  private async decodeInTurn(url: string, bytes: Uint8Array): Promise<Texture> {
    if (this.decodes < MAX_DECODES) this.decodes++;
    else await new Promise<void>((start) => this.queue.push(start));
    try {
      const texture = await decodeImage(bytes);
      if (!texture) throw new Error(`parse image fail!${url}`);
      return texture;
    } finally {
      const next = this.queue.shift();
      if (next) next();
      else this.decodes--;
    }
  }
}

function loadByEngine(url: string, type: LoadType, onProgress?: Progress): Promise<unknown> {
  return new Promise((done) => loader.load(url, type, done, onProgress));
}
