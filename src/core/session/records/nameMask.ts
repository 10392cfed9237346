import { PlatformConfig } from '../../platform/platformConfig';
import { settingText } from './setting';

/** Covers each banned word with one "*", again and again: what is left may form the word anew. */
export function coverWords(name: string, words: readonly string[]): string {
  let covered = name;
  for (const word of words) {
    if (word === '' || word === '*') continue;
    while (covered.includes(word)) covered = covered.replace(word, '*');
  }
  return covered;
}

/** A player's name as others may see it. */
export function maskName(name: string): string {
  return PlatformConfig.errorWord ? coverWords(name, settingText('CoveredWords').split(',')) : name;
}
