import { readFileSync } from 'node:fs';
import { effects, music } from '../content/sounds/all';
import { filesIn } from './files';

/** Every sound that the code names and that has no recipe, a line each. */
export function checkSounds(): string[] {
  const named = filesIn('src').flatMap(
    (file) => readFileSync(file, 'utf8').match(/(?<=')(?:Sound_|\w*bgm)\w*(?=')/g) ?? [],
  );
  return [...new Set(named)]
    .filter((name) => !(name in effects || name in music))
    .map((name) => `resource/sound/${name}: no recipe, the code names it`);
}
