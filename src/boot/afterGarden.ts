import { AssetManager } from '../core/framework/assets/assetManager';
import { whenQuiet } from '../core/framework/assets/whenQuiet';
import type { Feature } from '../core/session/feature';
import { FIRST_PACKAGES } from '../core/ui/packages/firstPackages';
import { loadFont } from '../engine/display/fonts';
import { loader } from '../engine/display/loader';
import { timers } from '../engine/display/timers';
import { UIPackage } from '../engine/toolkit/package';

export const FONT = 'lang_cn';
const TRIES = 3;
const PAUSE = 2000;

/** Nobody waits for a font: texts stand in the system's own until it comes, and are then written anew. */
async function bringFont(file: string, weight: 'normal' | 'bold'): Promise<void> {
  const url = loader.rewrite(`resource/font/${file}.ttf`);
  for (let tries = 1; !(await loadFont(FONT, url, weight)) && tries < TRIES; tries++) {
    await new Promise<void>((again) => timers.once(PAUSE, again));
  }
}

/** The letters of the first minutes. */
export function bringFirstLetters(): void {
  void bringFont('lang_cn_first', 'normal');
  void bringFont('lang_cn_bold_first', 'bold');
}

function bringAllLetters(): void {
  void bringFont('lang_cn', 'normal');
  void bringFont('lang_cn_bold', 'bold');
}

let hasCome = false;

/** What can wait until the garden has its pictures: those of the first dialogs, and then all letters. */
export const afterGarden: Feature = {
  start() {
    if (hasCome) return;
    hasCome = true;
    whenQuiet(() => {
      const pictures = FIRST_PACKAGES.flatMap((name) => UIPackage.getByName(name)?.lentUrls ?? []);
      const { instance } = AssetManager;
      const loaded = () => {
        // They are in every other dialog.
        for (const url of pictures) instance.cache.markAssetAlwaysKeep(url);
        bringAllLetters();
      };
      instance.loadAssetList(pictures, loaded, null, bringAllLetters);
    });
  },
};
