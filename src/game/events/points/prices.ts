import type { CfgItem } from '../../../core/config/tables/cells';
import { jsonMap } from '../../../core/framework/text/json';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingText } from '../../../core/session/records/setting';

const itemsOf = (prices: object | undefined): CfgItem[] =>
  Object.entries(prices ?? {}).map(([entityID, value]) => ({ entityID, value: Number(value) }));

/** What another place for a box costs, and another task in it. */
export const unlockPrice = (pos: number): CfgItem[] => itemsOf(jsonMap(settingText('BoxPlaces'))[pos]);
export const refreshPrice = (): CfgItem[] => itemsOf(jsonMap(settingText('BoxRefresh')));

/** What the task of a box is worth. */
export const qualityAt = (pos: number) => {
  const task = Mgr.data.Activity.AmazingBox.getBoxTask(pos);
  return task && Mgr.cfg.row('SurpriseBoxQuality', task.quality);
};
