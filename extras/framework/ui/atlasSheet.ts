import type { AssetWrapper } from '../../../src/core/framework/assets/assetBundle';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { EngineCustomSpriteSheet, type SheetData } from '../../../src/core/framework/assets/engineCustomSpriteSheet';
import type { Texture } from '../../../src/engine/display/texture';

/** A sheet whose picture has its name and lies beside it. It holds both files until it is disposed. */
export class AtlasSheet {
  sheet: EngineCustomSpriteSheet | null = null;
  private held: AssetWrapper[] = [];
  private isDisposed = false;

  /** The prefix stands before the file name of the picture. */
  static buildFromAtlasPath(jsonUrl: string, ready: (sheet: AtlasSheet) => void, prefix = ''): AtlasSheet {
    const made = new AtlasSheet();
    const imageUrl = jsonUrl.replace(/([^/]*)\.[^./]*$/, (_, name: string) => `${prefix}${name}.png`);
    const assets = AssetManager.instance;
    assets.loadAssetList([jsonUrl, imageUrl], () => {
      if (made.isDisposed) return;
      const [data, picture] = [jsonUrl, imageUrl].map((url) => assets.getAssetWrapper(url)!);
      made.held = [data, picture];
      made.sheet = new EngineCustomSpriteSheet(data.data as SheetData, picture.data as Texture);
      ready(made);
    });
    return made;
  }

  dispose(): void {
    this.isDisposed = true;
    this.sheet?.dispose();
    this.sheet = null;
    for (const wrapper of this.held.splice(0)) wrapper.dispose();
  }
}
