import { AniMgr } from './rewards/aniMgr';
import { TipHelp } from './tips/tipHelp';

/** For `Mgr.register`. */
export const hudServices = { ani: () => AniMgr.me };

/** For `sessionStarts`. */
export const hudStarts = [() => TipHelp.me.startup()];
