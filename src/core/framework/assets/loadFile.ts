import { AssetManager } from './assetManager';
import type { AssetType } from './assetTypes';

/** What a file holds. From then on the cache may let go of it. */
export function loadFile<T>(url: string, type?: AssetType): Promise<T> {
  const assets = AssetManager.instance;
  return new Promise((resolve, reject) => {
    const loaded = () => {
      const wrapper = assets.getAssetWrapper<T>(url)!;
      resolve(wrapper.data);
      wrapper.dispose();
    };
    assets.loadAsset(url, loaded, null, type, null, (reason) => reject(new Error(reason)));
  });
}
