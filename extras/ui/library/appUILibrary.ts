import type { AssetWrapper } from '../../../src/core/framework/assets/assetBundle';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import type { EngineCustomSpriteSheet } from '../../../src/core/framework/assets/engineCustomSpriteSheet';
import { loadFile } from '../../../src/core/framework/assets/loadFile';
import { decodeText } from '../../../src/core/framework/bytes/utf8';
import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { wallClock } from '../../../src/engine/display/clock';
import type { Sprite } from '../../../src/engine/display/sprite';
import type { Texture } from '../../../src/engine/display/texture';
import type { ItemInfo } from './appUiInfo';
import { buildSymbol, type SymbolSource } from './symbolBuilder';

/** A library that nobody uses is kept for this long. */
const KEEP = 5000;

/** Ready-made display items by name: their descriptions and a sheet with their pictures. */
export class AppUILibrary extends AppEventDispatcher implements SymbolSource {
  static readonly INITED = 'AUE_UI_LIBRARY_INITED';
  static readonly LOAD_FAILED = 'AUE_UI_LIBRARY_LOAD_FAILED';
  /** Leaves the fonts of the descriptions aside. */
  static USE_DEFAULT_FONT = false;
  static USE_BOLD_FONT = false;

  /** Called when the library has gone for good. */
  onRelease: (() => void) | null = null;
  private name = '';
  private items: Map<string, ItemInfo> | null = null;
  private sheet: AssetWrapper<EngineCustomSpriteSheet> | null = null;
  private refCount = 0;
  /** When the last user left; -1 before. */
  private lastDisposeTime = -1;

  static buildFromConfigPath(name: string): AppUILibrary {
    const library = new AppUILibrary();
    library.initAsset(name);
    return library;
  }

  get libPackageName(): string {
    return this.name;
  }

  get useDefaultFont(): boolean {
    return AppUILibrary.USE_DEFAULT_FONT;
  }

  get useBoldFont(): boolean {
    return AppUILibrary.USE_BOLD_FONT;
  }

  getPackSpriteSheetPath(): string {
    return `${this.name}.json`;
  }

  getPackDescPath(): string {
    return `${this.name}_desc.json`;
  }

  /** Loads both files; the name is a path without its ending. */
  initAsset(name: string): void {
    this.name = name;
    const files = [loadFile(this.getPackDescPath(), 'binary'), loadFile(this.getPackSpriteSheetPath(), 'atlas')];
    void Promise.allSettled(files).then(() => {
      if (!this.hasDisposed) this.build();
    });
  }

  hasInited(): boolean {
    return !!this.items;
  }

  addRef(): void {
    this.refCount++;
  }

  /** Gives one use back. */
  override dispose(): void {
    if (this.refCount === 0) return;
    this.refCount--;
    if (this.refCount === 0) this.lastDisposeTime = wallClock();
  }

  /** Whether it was used and isn't any more, for some time now. */
  needDispose(): boolean {
    return this.refCount === 0 && this.lastDisposeTime >= 0 && wallClock() - this.lastDisposeTime >= KEEP;
  }

  _realDispose(): void {
    if (this.hasDisposed) return;
    this.onRelease?.();
    this.sheet?.dispose();
    this.sheet = null;
    this.items = null;
    super.dispose();
  }

  getTexture(name: string): Texture | undefined {
    return this.sheet?.data.getTexture(name);
  }

  descriptionOf(symbol: string): ItemInfo | undefined {
    return this.items?.get(symbol);
  }

  getItem(symbol: string): Sprite | null {
    const description = this.descriptionOf(symbol);
    if (!description) {
      Loggers.error(`can't find item!${this.name}:${symbol}`);
      return null;
    }
    const item = buildSymbol(description, this);
    if (item) item.touchEnabled = true;
    return item;
  }

  private build(): void {
    const assets = AssetManager.instance;
    const description = assets.getAssetWrapper<Uint8Array>(this.getPackDescPath());
    this.sheet = assets.getAssetWrapper(this.getPackSpriteSheetPath());
    try {
      if (!description || !this.sheet) throw new Error(`load spriteSheet fail!${this.name}`);
      const { items } = JSON.parse(decodeText(description.data)) as { items: ItemInfo[] };
      this.items = new Map(items.map((item) => [item.symbol, item]));
    } catch (error) {
      Loggers.error(`parse spriteSheet fail!${this.name}`, error);
    }
    description?.dispose();
    if (this.items) this.fire(AppUILibrary.INITED, { lib: this });
    else this.fire(AppUILibrary.LOAD_FAILED, { lib: this, atlasName: this.name });
  }
}
