import type { Sound } from './mix';
import { dragonBoatSong } from './tunes/dragonBoat';
import { pastorale } from './tunes/pastorale';
import { picking } from './tunes/picking';
import { rowing } from './tunes/rowing';

export { effects } from './effects';

/** By the names that the game asks for. */
export const music: Record<string, Sound> = {
  bgm_pastorale_01: pastorale,
  sgamebgm: rowing,
  sgamebgm2: picking,
  bud: dragonBoatSong,
};
