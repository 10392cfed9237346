/*
 * Loads a skeleton with its sprite sheet and page, and builds renderers from the three.
 * `loadSkeleton` gives the base class a job under a key; the job runs `read`, which loads and
 * holds the files, and `build`, which joins them. The other methods look up the same key, so they
 * need the same two paths.
 */
import { readSkeleton, type SkeletonUse } from '../../src/core/avatar/skeletonStore';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { EngineCustomSpriteSheet, type SheetData } from '../../src/core/framework/assets/engineCustomSpriteSheet';
import { Loggers } from '../../src/core/framework/log/loggers';
import type { Texture } from '../../src/engine/display/texture';
import { SkeletonData } from '../../src/engine/skeletal/skeletonData';
import type { FastSpineSkeletonRenderer } from '../skeletal/fastSpineSkeletonRenderer';
import { pageBeside } from './skBoneHelper';
import { SkeletonHelper } from './skeletonHelper';

/**
 * Both paths count, so one skeleton with two sheets is held as two entries.
 */
const keyOf = (path: string, atlasPath: string) => `${path}_${atlasPath}`;

/** Skeletons whose pictures a sprite sheet cuts out of the page beside it. */
export class DragonBoneHelper extends SkeletonHelper {
  isSkeletonLoaded(path: string, atlasPath: string): boolean {
    return this.isHeld(keyOf(path, atlasPath));
  }

  loadSkeleton(path: string, atlasPath: string, callback: () => void, owner?: unknown, prefix?: string): void {
    this.hold(
      keyOf(path, atlasPath),
      (done) => {
        // A failure is logged and still answered, with null, so the base class isn't left waiting.
        read(path, atlasPath, pageBeside(atlasPath, prefix)).then(done, (error) => {
          Loggers.error(`parse skeleton error!${path}`, error);
          done(null);
        });
      },
      () => callback.call(owner),
    );
  }

  buildNamedAnimArmature(path: string, atlasPath: string, action: string): FastSpineSkeletonRenderer | null {
    return this.build(keyOf(path, atlasPath), action, '');
  }
}

async function read(path: string, atlasPath: string, page: string): Promise<SkeletonUse> {
  const files = [path, atlasPath, page];
  const assets = AssetManager.instance;
  await new Promise<void>((loaded, fail) => {
    assets.loadAssetList(files, loaded, null, (reason) => fail(new Error(reason)));
  });
  // In the order of `files`: skeleton, sheet, page.
  const held = files.map((url) => assets.getAssetWrapper(url)!);
  const release = () => {
    for (const file of held) file.dispose();
  };
  try {
    // `release` travels with the data, as the three files must stay held while the skeleton is in
    // use.
    return { ...build(held[0].data, held[1].data, held[2].data), release };
  } catch (error) {
    // Nobody gets `release` when building fails, so the files are let go here before the error
    // goes on.
    release();
    throw error;
  }
}

function build(skeleton: unknown, atlas: SheetData, page: Texture): Omit<SkeletonUse, 'release'> {
  const { textureMap } = new EngineCustomSpriteSheet(atlas, page);
  return { data: new SkeletonData(readSkeleton(skeleton), (region) => textureMap.get(region)), regions: textureMap };
}
