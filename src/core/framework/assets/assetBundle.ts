import { type AssetType, assetRules, type ReleaseKind } from './assetTypes';

/** One use of a cached resource. Whoever takes it disposes it, once. */
export class AssetWrapper<T = any> {
  private disposed = false;

  constructor(private readonly bundle: AssetBundle) {}

  get url(): string {
    return this.bundle.url;
  }

  get data(): T {
    return this.bundle.content;
  }

  get hasDisposed(): boolean {
    return this.disposed;
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    this.bundle.giveBack();
  }
}

/** A resource in the cache, and how often it is in use. */
export class AssetBundle {
  readonly size: number;
  /** The cache's clock when the resource was last in use or asked for. */
  freeTime = 0;
  /** Released as soon as nobody uses it. */
  notCache = false;
  /** Never released. */
  alwaysKeep = false;
  private uses = 0;

  constructor(
    readonly url: string,
    readonly assetType: AssetType,
    readonly content: any,
    private readonly onFree: (bundle: AssetBundle) => void,
  ) {
    this.size = assetRules[assetType].size(content);
  }

  get kind(): ReleaseKind {
    return assetRules[this.assetType].kind;
  }

  get isAssetFree(): boolean {
    return this.uses === 0;
  }

  getAssetWrapper(): AssetWrapper {
    this.uses++;
    return new AssetWrapper(this);
  }

  giveBack(): void {
    if (--this.uses === 0) this.onFree(this);
  }

  dispose(): void {
    assetRules[this.assetType].release?.(this.content);
  }
}
