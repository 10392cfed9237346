import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { attempt } from '../../framework/log/attempt';
import { AppUILibrary } from './appUILibrary';

type LibCallback = (name: string) => void;

interface Request {
  onLoaded: LibCallback;
  owner: unknown;
  onFail?: LibCallback | null;
}

const CHECK_INTERVAL = 2000;

/** The libraries of display items: each is loaded once, and goes some seconds after its last user. */
export class UILibManager {
  static get instance(): UILibManager {
    return SingletonUtil.getSingleton(UILibManager);
  }

  private readonly libraries = new Map<string, AppUILibrary>();
  private readonly waiting = new Map<string, Request[]>();

  constructor() {
    EnterFrameDispatcher.instance.addTimeListener(this, CHECK_INTERVAL);
  }

  /** The callbacks come later, also for a library that is there; then `getUiLib` gives it. */
  loadUILib(name: string, onLoaded: LibCallback, owner?: unknown, onFail?: LibCallback | null): void {
    if (!name) {
      Loggers.error(`load empty uiLib!${name}`);
      return;
    }
    if (this.isUILibLoaded(name)) {
      EnterFrameDispatcher.instance.registerNextFrame(() => {
        if (this.isUILibLoaded(name)) answer(`atlas callback call failed!${name}`, onLoaded, owner, name);
        else this.loadUILib(name, onLoaded, owner, onFail);
      });
      return;
    }
    const requests = this.waiting.get(name) ?? [];
    this.waiting.set(name, requests);
    if (!requests.some((one) => one.onLoaded === onLoaded && one.owner === owner)) {
      requests.push({ onLoaded, owner, onFail });
    }
    if (!this.libraries.has(name)) this.startLoading(name);
  }

  isUILibLoaded(name: string): boolean {
    return this.libraries.get(name)?.hasInited() ?? false;
  }

  /** A counted use of a loaded library, which the taker disposes. */
  getUiLib(name: string): AppUILibrary | null {
    const library = this.libraries.get(name);
    if (!library?.hasInited()) return null;
    library.addRef();
    return library;
  }

  destroyUILib(library: AppUILibrary): void {
    if (library.hasDisposed) {
      Loggers.error('atlas has been disposed!');
      return;
    }
    this.libraries.delete(library.libPackageName);
    this.waiting.delete(library.libPackageName);
  }

  onEnterFrame(): void {
    for (const library of [...this.libraries.values()]) if (library.needDispose()) library._realDispose();
  }

  private startLoading(name: string): void {
    const library = AppUILibrary.buildFromConfigPath(name);
    this.libraries.set(name, library);
    library.onRelease = () => this.destroyUILib(library);
    library.once(AppUILibrary.INITED, () => {
      for (const { onLoaded, owner } of this.takeWaiting(name)) {
        answer(`atlas callback call failed!${name}`, onLoaded, owner, name);
      }
    });
    library.once(AppUILibrary.LOAD_FAILED, () => {
      const requests = this.takeWaiting(name);
      // Whoever asks after this begins anew.
      library._realDispose();
      for (const { onFail, owner } of requests) answer(`atlas fail callback call failed!${name}`, onFail, owner, name);
    });
  }

  private takeWaiting(name: string): Request[] {
    const requests = this.waiting.get(name) ?? [];
    this.waiting.delete(name);
    return requests;
  }
}

function answer(text: string, callback: LibCallback | null | undefined, owner: unknown, name: string): void {
  attempt(text, () => callback?.call(owner, name));
}
