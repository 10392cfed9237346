import { whenQuiet } from '../core/framework/assets/whenQuiet';
import type { Feature } from '../core/session/feature';
import { loadFont } from '../engine/display/fonts';
import { loader } from '../engine/display/loader';
import { timers } from '../engine/display/timers';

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

let isWhole = false;

/** All letters, once the garden has its pictures. */
export const allLetters: Feature = {
  start() {
    if (isWhole) return;
    isWhole = true;
    whenQuiet(() => {
      void bringFont('lang_cn', 'normal');
      void bringFont('lang_cn_bold', 'bold');
    });
  },
};
