import type { Feature } from '../../core/session/feature';
import { TipHelp } from '../../widgets/tipHelp';
import { mainScreen } from './main/mainScreen';
import { AniMgr } from './rewards/aniMgr';

/** The main screen, the rewards that fly over it, and the dialogs that all features use. */
export const hud: Feature = {
  services: { ani: () => AniMgr.me },
  screens: [mainScreen],
  start: () => TipHelp.me.startup(),
  later: () => import('./screens'),
};
