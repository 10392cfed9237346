import { timers } from '../../../engine/display/timers';
import { AppEnvironment } from '../environment';
import { Loggers } from '../log/loggers';
import { AssetBundle, type AssetWrapper } from './assetBundle';
import type { AssetType, ReleaseKind } from './assetTypes';

const MI = 1024 * 1024;
/** How much each kind may hold before unused resources go. */
const budgets: Record<ReleaseKind, number> = { image: 100 * MI, binary: 80 * MI, text: 20 * MI, sound: 10 * MI };
const kinds = Object.keys(budgets) as ReleaseKind[];
const FREE_MIN_TIME = 15_000;
const TICK = 1000;
const RELEASES_PER_TICK = 5;

/**
 * Keeps every loaded resource. Those that nobody uses stay until their kind is over its budget, and then go in the
 * order in which they came out of use.
 */
export class CacheManager {
  private readonly bundles = new Map<string, AssetBundle>();
  private readonly sizes: Record<ReleaseKind, number> = { image: 0, binary: 0, text: 0, sound: 0 };
  /** Resources that nobody uses, the longest unused first. */
  private readonly free = Object.fromEntries(kinds.map((kind) => [kind, new Set<AssetBundle>()])) as Record<
    ReleaseKind,
    Set<AssetBundle>
  >;
  /** Counts ticks, not time: a pause of the app ages nothing. */
  private clock = 0;
  private ticking = false;

  /** `onReleased` hears of every resource that leaves the cache. */
  constructor(private readonly onReleased: (url: string) => void = () => {}) {}

  cache(url: string, assetType: AssetType, content: unknown): void {
    if (this.bundles.has(url)) {
      Loggers.error(`asset cache existed!${url}`);
      return;
    }
    if (!this.ticking) timers.loop(TICK, this.tick, this);
    this.ticking = true;
    const bundle = new AssetBundle(url, assetType, content, this.onFree);
    this.bundles.set(url, bundle);
    this.sizes[bundle.kind] += bundle.size;
    this.setFree(bundle);
  }

  hasCache(url: string): boolean {
    return this.bundles.has(url);
  }

  /** Whether the resource is there; one that nobody uses counts as used now. */
  canUseCache(url: string): boolean {
    const bundle = this.bundles.get(url);
    if (bundle?.isAssetFree) this.setFree(bundle);
    return Boolean(bundle);
  }

  getCache(url: string): AssetWrapper | null {
    const bundle = this.bundles.get(url);
    if (!bundle) return null;
    this.free[bundle.kind].delete(bundle);
    return bundle.getAssetWrapper();
  }

  /** Lets the resource go as soon as nobody uses it. */
  markAssetNotCache(url: string): void {
    const bundle = this.bundles.get(url);
    if (bundle?.isAssetFree) this.freeAssetBundle(url);
    else if (bundle) bundle.notCache = true;
  }

  markAssetAlwaysKeep(url: string): void {
    const bundle = this.bundles.get(url);
    if (!bundle) return;
    bundle.alwaysKeep = true;
    this.free[bundle.kind].delete(bundle);
  }

  freeAssetBundle(url: string): void {
    const bundle = this.bundles.get(url);
    if (!bundle || bundle.alwaysKeep) return;
    this.bundles.delete(url);
    this.free[bundle.kind].delete(bundle);
    this.sizes[bundle.kind] -= bundle.size;
    bundle.dispose();
    this.onReleased(url);
  }

  /** The resources in use, for inspection. */
  usingAssets(): AssetBundle[] {
    return [...this.bundles.values()].filter((bundle) => !bundle.isAssetFree);
  }

  private readonly onFree = (bundle: AssetBundle) => {
    if (!AppEnvironment.enableResAutoRelease || this.bundles.get(bundle.url) !== bundle) return;
    if (AppEnvironment.fastRelease || bundle.notCache) this.freeAssetBundle(bundle.url);
    else this.setFree(bundle);
  };

  /** Puts the resource behind all others that nobody uses. */
  private setFree(bundle: AssetBundle): void {
    if (bundle.alwaysKeep) return;
    const free = this.free[bundle.kind];
    bundle.freeTime = this.clock;
    free.delete(bundle);
    free.add(bundle);
  }

  private tick(): void {
    this.clock += TICK;
    if (!AppEnvironment.enableResAutoRelease) return;
    for (const kind of kinds) this.shrink(kind);
  }

  private shrink(kind: ReleaseKind): void {
    let left = RELEASES_PER_TICK;
    for (const bundle of this.free[kind]) {
      if (left-- === 0 || this.sizes[kind] <= budgets[kind]) return;
      if (this.clock - bundle.freeTime < FREE_MIN_TIME) return;
      this.freeAssetBundle(bundle.url);
    }
  }
}
