import type { Cfg } from '../../core/config/tables';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { gardenRecords } from '../scene/garden';
import { isFree } from './rules';

export type Toft = Cfg<'Toft'>;

export const isOwned = (piece: Toft): boolean => Mgr.data.getItemCount(piece.id) > 0 || isFree(piece);

/** What the player has of a suit, in two parts: what the shop doesn't wear yet, and what it does. */
export function ownedOf(groupId: number) {
  const owned = Mgr.cfg.rowsBy('Toft', 'groupId', groupId).filter(isOwned);
  const isWorn = ({ id, type }: Toft) => gardenRecords().getDress(type)?.useId === id;
  return { count: owned.length, toWear: owned.filter((piece) => !isWorn(piece)), worn: owned.filter(isWorn) };
}

/** Puts on all that is owned of a suit. Answers false when that is nothing. */
export function wearSuit(groupId: number): boolean {
  const { count, toWear, worn } = ownedOf(groupId);
  if (count === 0) {
    Msg.promptText(Words.suitNotOwned);
    return false;
  }
  if (toWear.length > 0) controllers.main.dressReplace(toWear.map(({ id }) => id));
  else Msg.promptText(Words.decorationsPutOn, worn.length);
  return true;
}
