import { AssetManager } from '../../../framework/assets/assetManager';
import type { AssetType } from '../../../framework/assets/assetTypes';
import { EnterFrameDispatcher } from '../../../framework/time/enterFrameDispatcher';
import { UILibManager } from '../library/uiLibManager';

/** Loads what may be needed soon, each thing once. It stays for as long as the caches keep what nobody uses. */
export class ResBackgroundLoader {
  private static isEnabled = false;
  private static readonly requested = new Set<string>();

  /** Nothing is loaded before this. */
  static enable(): typeof ResBackgroundLoader {
    ResBackgroundLoader.isEnabled = true;
    return ResBackgroundLoader;
  }

  static loadUILib(...names: (string | string[])[]): void {
    for (const name of names.flat()) {
      request(name, (onError) => {
        const libraries = UILibManager.instance;
        libraries.loadUILib(name, () => touch(libraries.getUiLib(name)), null, onError);
      });
    }
  }

  static loadRes(url: string, assetType: AssetType | null = null): void {
    request(url, (onError) => {
      const assets = AssetManager.instance;
      assets.loadAsset(url, () => touch(assets.getAssetWrapper(url)), null, assetType, null, onError);
    });
  }

  /** Whether it is the first request. One that failed may come again. */
  static _begin(name: string): boolean {
    const { requested } = ResBackgroundLoader;
    if (!ResBackgroundLoader.isEnabled || requested.has(name)) return false;
    requested.add(name);
    return true;
  }

  static _forget(name: string): void {
    ResBackgroundLoader.requested.delete(name);
  }
}

function request(name: string, load: (onError: () => void) => void): void {
  if (ResBackgroundLoader._begin(name)) load(() => ResBackgroundLoader._forget(name));
}

/** Uses a thing for one frame. */
function touch(use: { dispose(): void } | null): void {
  EnterFrameDispatcher.instance.registerNextFrame(() => use?.dispose());
}
