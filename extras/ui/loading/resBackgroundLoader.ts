import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import type { AssetType } from '../../../src/core/framework/assets/assetTypes';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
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
      ResBackgroundLoader.request(name, (onError) => {
        const libraries = UILibManager.instance;
        libraries.loadUILib(name, () => touch(libraries.getUiLib(name)), null, onError);
      });
    }
  }

  static loadRes(url: string, assetType: AssetType | null = null): void {
    ResBackgroundLoader.request(url, (onError) => {
      const assets = AssetManager.instance;
      assets.loadAsset(url, () => touch(assets.getAssetWrapper(url)), null, assetType, null, onError);
    });
  }

  /** What failed may be requested again. */
  private static request(name: string, load: (onError: () => void) => void): void {
    if (!ResBackgroundLoader.isEnabled || ResBackgroundLoader.requested.has(name)) return;
    ResBackgroundLoader.requested.add(name);
    load(() => ResBackgroundLoader.requested.delete(name));
  }
}

/** Uses a thing for one frame. */
function touch(use: { dispose(): void } | null): void {
  EnterFrameDispatcher.instance.registerNextFrame(() => use?.dispose());
}
