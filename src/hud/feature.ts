import type { Feature } from '../session/feature';
import { mainScreen } from './main/mainScreen';
import { AniMgr } from './rewards/aniMgr';
import { TipHelp } from './tips/tipHelp';

/** The main screen, the rewards that fly over it, and the dialogs that all features use. */
export const hud: Feature = {
  services: { ani: () => AniMgr.me },
  screens: [mainScreen],
  start: () => TipHelp.me.startup(),
  later: () => import('./screens'),
};
