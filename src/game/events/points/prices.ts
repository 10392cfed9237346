import { Mgr } from '../../../core/session/locator/mgr';
import { settingText } from '../../../core/session/records/setting';

const amounts = (prices: object | undefined): Map<number, number> =>
  new Map(Object.entries(prices ?? {}).map(([id, count]) => [Number(id), Number(count)]));
/** What another place for a box costs, and another task in it. */
export const unlockPrice = (pos: number): Map<number, number> =>
  amounts(JSON.parse(settingText('BoxPlaces') || '{}')[pos]);
export const refreshPrice = (): Map<number, number> => amounts(JSON.parse(settingText('BoxRefresh') || '{}'));
export const qualityAt = (pos: number) => {
  const task = Mgr.data.Activity.AmazingBox.getBoxTask(pos);
  return task && Mgr.cfg.row('SurpriseBoxQuality', task.quality);
};
