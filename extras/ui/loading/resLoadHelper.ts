import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import type { AssetType } from '../../../src/core/framework/assets/assetTypes';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { UILibManager } from '../library/uiLibManager';

type Told<T extends unknown[]> = ((...heard: T) => void) | null;

/** Loads libraries of display items and other files together, and tells how far it is. */
export class ResLoadHelper {
  static get instance(): ResLoadHelper {
    return SingletonUtil.getSingleton(ResLoadHelper);
  }

  private readonly uiLibs = new Set<string>();
  private readonly resources = new Map<string, AssetType | null>();
  /** Set by the first start; what is added from then on is loaded at once. */
  private isLoading = false;
  private isHeld = true;
  private loaded = 0;
  private total = 0;
  private disposed = false;
  private onProgress: Told<[fraction: number]> = null;
  private onLoaded: Told<[]> = null;
  private onError: Told<[reason: string]> = null;

  addUILib(...names: string[]): void {
    for (const name of names) {
      if (this.uiLibs.has(name)) continue;
      this.uiLibs.add(name);
      if (this.isLoading) this.loadUILib(name);
    }
  }

  addResList(url: string, assetType: AssetType | null = null): void {
    if (this.resources.has(url)) return;
    this.resources.set(url, assetType);
    if (this.isLoading) this.loadRes(url);
  }

  /** Unless told otherwise, what is loaded stays in use for the whole run. */
  start(hold = true): void {
    if (this.isLoading || this.hasResLoadFinished()) return;
    this.isHeld = hold;
    this.isLoading = true;
    for (const name of [...this.uiLibs].reverse()) this.loadUILib(name);
    for (const url of [...this.resources.keys()].reverse()) this.loadRes(url);
  }

  hasResLoadFinished(): boolean {
    return this.uiLibs.size + this.resources.size === 0;
  }

  setResLoadOnProgressCallback(callback: Told<[fraction: number]>, owner?: unknown): void {
    this.onProgress = callback?.bind(owner) ?? null;
  }

  setResLoadedCallback(callback: Told<[]>, owner?: unknown): void {
    this.onLoaded = callback?.bind(owner) ?? null;
  }

  /** Called, in place of the other callbacks, when something can't be loaded. */
  setResLoadErrorCallback(callback: Told<[reason: string]>, owner?: unknown): void {
    this.onError = callback?.bind(owner) ?? null;
  }

  dispose(): void {
    this.disposed = true;
  }

  hasDisposed(): boolean {
    return this.disposed;
  }

  private loadUILib(name: string): void {
    this.total++;
    const arrived = () => {
      if (this.disposed || !this.uiLibs.delete(name)) return;
      if (this.isHeld) UILibManager.instance.getUiLib(name);
      this.count();
    };
    UILibManager.instance.loadUILib(name, arrived, this, () => this.fail(name));
  }

  private loadRes(url: string): void {
    this.total++;
    const arrived = () => {
      if (this.disposed || !this.resources.delete(url)) return;
      if (this.isHeld) AssetManager.instance.getAssetWrapper(url);
      this.count();
    };
    AssetManager.instance.loadAsset(url, arrived, this, this.resources.get(url), null, (reason) => this.fail(reason));
  }

  private count(): void {
    this.loaded++;
    this.onProgress?.(this.loaded / this.total);
    if (this.hasResLoadFinished()) this.finish()?.();
  }

  private fail(reason: string): void {
    if (this.disposed || this.hasResLoadFinished()) return;
    this.uiLibs.clear();
    this.resources.clear();
    const { onError } = this;
    this.finish();
    onError?.(reason);
  }

  /** Ends the wait; the next one counts anew. */
  private finish(): Told<[]> {
    const { onLoaded } = this;
    this.onProgress = this.onLoaded = this.onError = null;
    this.loaded = this.total = 0;
    return onLoaded;
  }
}
