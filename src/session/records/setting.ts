import { Mgr } from '../locator/mgr';
import { ItemInfo } from './itemInfo';
import { whole } from './numbers';

/** A whole number of the common settings; 0 without one. */
export const setting = (id: number): number => whole(Mgr.cfg.getCommonConfigCfg(id)?.param);

/** The amounts that the common settings name as a cost or a reward. */
export const settingItems = (id: number): ItemInfo[] =>
  ItemInfo.createItemsM(Mgr.cfg.getCommonConfigCfg(id)?.param ?? '');
