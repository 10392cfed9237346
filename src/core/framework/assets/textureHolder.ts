import type { PictureFile, PictureSource } from '../../../engine/display/texture';
import { Loggers } from '../log/loggers';
import { AssetManager } from './assetManager';
import type { AssetType } from './assetTypes';
import { PicturePages } from './picturePages';

/**
 * Gives display objects their pictures out of the asset cache, as counted uses. An address is a picture, which may lie
 * on a page with others, or a frame of a sprite sheet: "ui/icons.json_star".
 */
export const TextureHolder: PictureSource = {
  get(address: string): PictureFile | null {
    const { url, frame } = parse(address);
    const wrapper = AssetManager.instance.getAssetWrapper(url);
    if (!wrapper) return null;
    const texture = frame ? wrapper.data.getTexture(frame) : PicturePages.me.pictureOf(address, wrapper.data);
    if (texture) return { texture, dispose: () => wrapper.dispose() };
    Loggers.error(`can't find texture! textName:${frame}, atlas:${url}`);
    wrapper.dispose();
    return null;
  },

  load(address: string, done: (file: PictureFile | null) => void, isWanted: () => boolean): void {
    const { url, type } = parse(address);
    const loaded = () => done(TextureHolder.get(address));
    AssetManager.instance.loadSurely([url], type, loaded, { onError: () => done(null), isWanted });
  },
};

function parse(address: string): { url: string; frame?: string; type: AssetType } {
  const end = address.indexOf('.json_') + '.json'.length;
  if (end < '.json'.length) return { url: PicturePages.me.fileOf(address), type: 'image' };
  return { url: address.slice(0, end), frame: address.slice(end + 1), type: 'atlas' };
}
