import { loadFont } from '../engine/display/fonts';
import { loader } from '../engine/display/loader';
import { timers } from '../engine/display/timers';
import { type ALL_LETTERS, type FIRST_LETTERS, FONT } from './fontFiles';

/** They take two minutes: the line may be away for a while. */
const TRIES = 12;
/** Each pause is longer than the one before by this (ms). */
const PAUSE = 2000;

async function bring(file: string, weight: 'normal' | 'bold'): Promise<void> {
  const url = loader.rewrite(`resource/font/${file}.ttf`);
  for (let tries = 1; !(await loadFont(FONT, url, weight)) && tries < TRIES; tries++) {
    await new Promise<void>((again) => timers.once(PAUSE * tries, again));
  }
}

/** Nobody waits for a font: texts stand in the system's own until it comes, and are then written anew. */
export function bringLetters({ normal, bold }: typeof FIRST_LETTERS | typeof ALL_LETTERS): void {
  void bring(normal, 'normal');
  void bring(bold, 'bold');
}
