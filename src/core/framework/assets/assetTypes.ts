import { destroyTexture, type Texture, textureBytes } from '../../../engine/display/texture';
import type { EngineCustomSpriteSheet } from './engineCustomSpriteSheet';

export type AssetType = 'text' | 'json' | 'xml' | 'binary' | 'image' | 'sound' | 'atlas';

/** The kinds that share a budget in the cache. */
export type ReleaseKind = 'image' | 'text' | 'binary' | 'sound';

/** Fetches and decodes one file. */
export interface ResLoader {
  loadRes(url: string, assetType: AssetType, onProgress: (fraction: number) => void): Promise<unknown>;
  /** Forgets a file that left the cache; with its bytes, the next request loads it anew. */
  disposeRes(url: string, withBytes?: boolean): void;
}

interface AssetRules<T> {
  kind: ReleaseKind;
  /** What the content counts against the budget of its kind. */
  size(content: T): number;
  /** Gives back what the content holds, when the cache lets it go. */
  release?(content: T): void;
}

export const assetRules: Record<AssetType, AssetRules<any>> = {
  text: { kind: 'text', size: (text: string) => text.length },
  json: { kind: 'text', size: () => 1 },
  xml: { kind: 'text', size: () => 1 },
  binary: { kind: 'binary', size: (bytes: Uint8Array) => bytes.length },
  sound: { kind: 'sound', size: () => 1 },
  image: {
    kind: 'image',
    size: (texture: Texture) => textureBytes(texture),
    release: (texture: Texture) => destroyTexture(texture),
  },
  atlas: {
    kind: 'image',
    size: (sheet: EngineCustomSpriteSheet) => textureBytes(sheet.texture),
    release(sheet: EngineCustomSpriteSheet) {
      const { texture } = sheet;
      sheet.dispose();
      destroyTexture(texture);
    },
  },
};

const typesByEnding: Record<string, AssetType> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  json: 'json',
  xml: 'xml',
  txt: 'text',
};

/** The type of a file whose taker names none. */
export function typeOfUrl(url: string): AssetType {
  return typesByEnding[url.slice(url.lastIndexOf('.') + 1).toLowerCase()] ?? 'binary';
}
