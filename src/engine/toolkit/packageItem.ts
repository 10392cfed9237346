import { subTexture, type Texture } from '../display/texture';
import type { GObject } from './object';
import type { ItemData, SpriteData } from './packageData';

export interface PackageInfo {
  readonly id: string;
  readonly name: string;
  /** Path of the package's files without their endings: "resource/UI/common". */
  readonly key: string;
  readonly atlases: readonly string[];
}

/** One thing in a package. Its pictures are cut from the atlas once and shared by all that show it. */
export class PackageItem {
  private readonly cuts = new Map<SpriteData, Texture>();

  constructor(
    readonly owner: PackageInfo,
    readonly data: ItemData,
  ) {}

  get id(): string {
    return this.data.id;
  }
  get name(): string {
    return this.data.name;
  }
  get type(): ItemData['type'] {
    return this.data.type;
  }
  get width(): number {
    return this.data.width;
  }
  get height(): number {
    return this.data.height;
  }
  get url(): string {
    return `ui://${this.owner.id}${this.data.id}`;
  }

  /** The file that holds this item's pictures, or '' when it has none. */
  get atlasUrl(): string {
    const page = spritesOf(this.data)[0]?.atlas;
    const file = page === undefined ? undefined : this.owner.atlases[page];
    return file ? `${this.owner.key}_${file}` : '';
  }

  /** A cut picture serves until the atlas was freed and loaded anew. */
  cut(atlas: Texture, sprite: SpriteData, width = this.width, height = this.height): Texture {
    const old = this.cuts.get(sprite);
    if (old && old.source === atlas.source) return old;
    const { x, y, offsetX = 0, offsetY = 0 } = sprite;
    const made = subTexture(atlas, x, y, sprite.width, sprite.height, offsetX, offsetY, width, height);
    this.cuts.set(sprite, made);
    return made;
  }
}

function spritesOf(data: ItemData): SpriteData[] {
  if (data.type === 'image') return [data.sprite];
  const parts = data.type === 'clip' ? data.frames : data.type === 'font' ? data.glyphs : [];
  return parts.flatMap((part) => part.sprite ?? []);
}

const byAddress = new Map<string, PackageItem>();

/** An item answers to "ui://" + package id + item id and to "ui://package/item". */
export function registerItem(item: PackageItem): void {
  byAddress.set(item.url, item);
  byAddress.set(`ui://${item.owner.name}/${item.name}`, item);
}

export function forgetItem(item: PackageItem): void {
  byAddress.delete(item.url);
  byAddress.delete(`ui://${item.owner.name}/${item.name}`);
}

export function itemByURL(url: string): PackageItem | null {
  return byAddress.get(url) ?? null;
}

/** Whole address of what a package names by its id alone. */
export function addressIn(owner: PackageInfo, source: string): string {
  return source.startsWith('ui://') ? source : `ui://${owner.id}${source}`;
}

let maker: (url: string) => GObject | null = () => null;

/** The package registry hands itself in: loaders and lists make objects, and it can make loaders and lists. */
export function setMaker(make: (url: string) => GObject | null): void {
  maker = make;
}

export function createFromURL(url: string): GObject | null {
  return maker(url);
}
