import { AssetManager } from '../core/framework/assets/assetManager';
import { whenQuiet } from '../core/framework/assets/whenQuiet';
import type { Feature } from '../core/session/feature';
import { FIRST_PACKAGES } from '../core/ui/packages/firstPackages';
import { UIPackage } from '../engine/toolkit/package';
import { ALL_LETTERS } from './fontFiles';
import { bringLetters } from './letters';

let hasCome = false;

/** What can wait until the garden has its pictures: those of the first dialogs, and then all letters. */
export const afterGarden: Feature = {
  start() {
    if (hasCome) return;
    hasCome = true;
    whenQuiet(() => {
      const pictures = FIRST_PACKAGES.flatMap((name) => UIPackage.getByName(name)?.lentUrls ?? []);
      const { instance } = AssetManager;
      const bringAll = () => bringLetters(ALL_LETTERS);
      const loaded = () => {
        // They are in every other dialog.
        for (const url of pictures) instance.cache.markAssetAlwaysKeep(url);
        bringAll();
      };
      instance.loadAssetList(pictures, loaded, null, bringAll);
    });
  },
};
