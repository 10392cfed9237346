import { isUnique } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Buyer } from './offer';

/** The player, as the rules of the shops see him. */
export const player: Buyer = {
  isUnique: (id) => isUnique(Mgr.cfg.row('Item', id)?.type),
  count: (id) => (player.isUnique(id) ? Number(Mgr.data.isOwned(id)) : Mgr.data.getItemCount(id)),
  meets: (conditions) => conditions.every((condition) => Mgr.data.canUnlock(condition)),
};
