import { guarded } from '../../../engine/display/guard';
import { timers } from '../../../engine/display/timers';
import { AppEnvironment } from '../environment';
import { Loggers } from '../log/loggers';
import { SingletonUtil } from '../pools/singleton';
import type { AssetWrapper } from './assetBundle';
import { type AssetType, type ResLoader, typeOfUrl } from './assetTypes';
import { CacheManager } from './cacheManager';
import { DefaultResLoader } from './defaultResLoader';
import { EngineCustomSpriteSheet } from './engineCustomSpriteSheet';

export type Loaded = (url: string) => void;
export type LoadProgress = (url: string, fraction: number) => void;
export type LoadError = (reason: string) => void;

interface Caller {
  onLoaded: Loaded;
  owner: unknown;
  onProgress?: LoadProgress | null;
  onError?: LoadError | null;
}

/** How long a lost file is asked for again. */
interface Patience {
  onError?: LoadError;
  isWanted?: () => boolean;
  tries?: number;
}

const RETRY_PAUSE = 3000;
/** Pauses between tries grow by so much (ms). */
const LONGER = 2000;
/** They take a quarter of an hour: longer than any tunnel. */
const TRIES = 30;

/**
 * Loads and keeps every resource of the game. A file is requested once, however many wait for it; each of them is told
 * when it is there, and then takes it with `getAssetWrapper`.
 */
export class AssetManager {
  static get instance(): AssetManager {
    return SingletonUtil.getSingleton(AssetManager);
  }

  readonly cache = new CacheManager((url) => this.loader.disposeRes(url));
  private loader: ResLoader = new DefaultResLoader();
  /** Who waits for a file that is on its way. */
  private readonly waiting = new Map<string, Caller[]>();
  /** Who is told in the next pass that a file is there already. */
  private readonly answers = new Map<string, Caller[]>();
  private readonly reported = new Set<string>();

  get isLoading(): boolean {
    return this.waiting.size > 0;
  }

  registerResLoader(loader: ResLoader): void {
    this.loader = loader;
  }

  getResLoader(): ResLoader {
    return this.loader;
  }

  /** The callbacks come later, also for a file that is there. */
  loadAsset(
    url: string,
    onLoaded: Loaded,
    owner?: unknown,
    assetType?: AssetType | null,
    onProgress?: LoadProgress | null,
    onError?: LoadError | null,
  ): void {
    if (!url) throw new Error("load asset url can't be null!");
    const caller = { onLoaded, owner, onProgress, onError };
    if (this.cache.canUseCache(url)) {
      this.answerLater(url, caller);
      return;
    }
    const callers = this.waiting.get(url);
    if (callers && find(callers, onLoaded, owner) >= 0) {
      const reason = `res callback registered!${url}`;
      Loggers.error(reason);
      onError?.call(owner, reason);
    } else if (callers) {
      callers.push(caller);
    } else {
      this.waiting.set(url, [caller]);
      this.request(url, assetType ?? typeOfUrl(url));
    }
  }

  /** Calls back once when all files are there, or once with the first failure. */
  loadAssetList(
    urls: string[],
    onAllLoaded: () => void,
    owner?: unknown,
    onError?: LoadError | null,
    assetType?: AssetType | null,
  ): void {
    if (urls.length === 0) timers.next(onAllLoaded, owner);
    let left = urls.length;
    let failed = false;
    const fail = (reason: string) => {
      if (!failed) onError?.call(owner, reason);
      failed = true;
    };
    for (const url of urls) {
      const loaded = () => {
        if (--left === 0) onAllLoaded.call(owner);
      };
      this.loadAsset(url, loaded, this, assetType, null, fail);
    }
  }

  /** The same for what the player misses as long as nobody asks for it again: what gets lost is asked for some more times. */
  loadSurely(
    urls: string[],
    assetType: AssetType,
    onAllLoaded: () => void,
    { onError, isWanted = () => true, tries = TRIES }: Patience = {},
  ): void {
    let lost = 0;
    const fail = (reason: string) => {
      if (++lost === tries) onError?.(reason);
      else timers.once(lost * LONGER, () => isWanted() && load());
    };
    const load = () => this.loadAssetList(urls, onAllLoaded, null, fail, assetType);
    load();
  }

  /** Withdraws the callback; the file itself is loaded and kept. */
  cancelLoad(url: string, onLoaded: Loaded, owner?: unknown): void {
    for (const callers of [this.answers.get(url), this.waiting.get(url)]) {
      const index = callers ? find(callers, onLoaded, owner) : -1;
      if (index >= 0) callers!.splice(index, 1);
    }
  }

  isAssetLoaded(url: string): boolean {
    return this.cache.hasCache(url);
  }

  /** A counted use of a loaded file, which the taker disposes; null when the file is not loaded. */
  getAssetWrapper<T = any>(url: string): AssetWrapper<T> | null {
    return this.cache.getCache(url);
  }

  /** Forgets a file that turned out to be broken, so that the next request loads it anew. */
  clearAsset(url: string): void {
    this.cache.freeAssetBundle(url);
    this.loader.disposeRes(url, true);
  }

  private answerLater(url: string, caller: Caller): void {
    const callers = this.answers.get(url) ?? [];
    if (find(callers, caller.onLoaded, caller.owner) >= 0) return;
    this.answers.set(url, callers);
    callers.push(caller);
    timers.next(() => {
      const index = callers.indexOf(caller);
      if (index < 0) return;
      callers.splice(index, 1);
      if (callers.length === 0) this.answers.delete(url);
      caller.onProgress?.call(caller.owner, url, 1);
      caller.onLoaded.call(caller.owner, url);
    });
  }

  private request(url: string, assetType: AssetType): void {
    const onProgress = (fraction: number) => {
      for (const caller of [...(this.waiting.get(url) ?? [])]) {
        if (caller.onProgress) guarded('load progress', caller.onProgress, caller.owner, [url, fraction]);
      }
    };
    this.loader.loadRes(url, assetType, onProgress).then(
      (data) => this.onAssetLoaded(url, assetType, data),
      (error) => {
        Loggers.error(`load fail!${url}`, error);
        this.onAssetLoaded(url, assetType, null);
      },
    );
  }

  private onAssetLoaded(url: string, requested: AssetType, data: unknown): void {
    if (data === null || data === undefined) {
      if (AppEnvironment.reloadWhenFail) this.tryReload(url, requested);
      else this.fail(url, 'null object!');
      return;
    }
    const assetType = typeOfData(url, requested, data);
    if (!assetType) {
      this.fail(url, `unknown type!${url},${data}`);
      return;
    }
    this.cache.cache(url, assetType, data);
    for (const { onLoaded, owner } of this.takeWaiting(url)) guarded('load succ call', onLoaded, owner, [url]);
  }

  private tryReload(url: string, assetType: AssetType): void {
    if (!this.reported.has(url)) Loggers.error(`load error!${url}`);
    this.reported.add(url);
    timers.once(RETRY_PAUSE, () => this.request(url, assetType));
  }

  private fail(url: string, reason: string): void {
    const text = `${reason}|${url}`;
    Loggers.error(text);
    for (const { onError, owner } of this.takeWaiting(url)) {
      if (onError) guarded('load fail call', onError, owner, [text]);
    }
  }

  private takeWaiting(url: string): Caller[] {
    const callers = this.waiting.get(url) ?? [];
    this.waiting.delete(url);
    return callers;
  }
}

function find(callers: Caller[], onLoaded: Loaded, owner: unknown): number {
  return callers.findIndex((caller) => caller.onLoaded === onLoaded && caller.owner === owner);
}

/** What was loaded decides; only pictures, sounds and XML are taken for what they were asked as. */
function typeOfData(url: string, requested: AssetType, data: unknown): AssetType | null {
  if (typeof data === 'string') return 'text';
  if (data instanceof EngineCustomSpriteSheet) return 'atlas';
  if (url.toLowerCase().endsWith('.json')) return 'json';
  if (requested === 'image' || requested === 'sound' || requested === 'xml') return requested;
  return data instanceof Uint8Array ? 'binary' : null;
}
