import { HUE, type Hue } from './colours';
import { shared } from './picture';
import { glow } from './surfaces';
import { oval } from './svg';

const TONES: Hue[] = ['honey', 'sky', 'wood'];
/** The light round a medal. */
export const rankGlow = (place: 1 | 2 | 3) =>
  shared(`rank_glow${place}`, 100, 100, () => oval(50, 50, 50, 50, glow(HUE[TONES[place - 1]].light, 0.9)));
