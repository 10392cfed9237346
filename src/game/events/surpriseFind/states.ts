import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import { floorOf } from './rules';

/** Box and key of a floor were found, and the box is still full. */
export function canEmpty(row: Cfg<'Treasure'>, floor: number): boolean {
  const { SurpriseFind } = Mgr.data.Activity;
  const { box, key } = floorOf(row, floor);
  return SurpriseFind.isFound(box) && SurpriseFind.isFound(key) && !SurpriseFind.isEmptied(floor);
}

/** Every cell of all floors was dug. */
export function isDugUp(activityId: number): boolean {
  const { SurpriseFind } = Mgr.data.Activity;
  const floors = Mgr.cfg.rowsBy('TreasureCell', 'activityId', activityId);
  return floors.every(({ floor, cellNum }) => SurpriseFind.usedCells(floor) >= cellNum);
}

/** How much the player has of something that is counted in the hunt or in his bag. */
export function owned(row: Cfg<'Treasure'> | undefined, itemId: number): number {
  const { giftCount, giftBoxCount, stamina } = Mgr.data.Activity.SurpriseFind;
  if (itemId === row?.giftId) return giftCount;
  if (itemId === row?.giftBoxId) return giftBoxCount;
  return itemId === row?.pointId ? stamina : Mgr.data.getItemCount(itemId);
}
