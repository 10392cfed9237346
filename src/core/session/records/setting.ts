import { ItemInfo } from '../../config/itemInfo';
import { SettingId, type SettingName } from '../../config/settings';
import { jsonList } from '../../framework/text/json';
import { Mgr } from '../locator/mgr';

/** A common setting as text; '' when it is missing. */
export const settingText = (name: SettingName): string => Mgr.cfg.row('CommonConfig', SettingId[name])?.param ?? '';

/** The number that a common setting begins with; 0 without one. */
export const setting = (name: SettingName): number => Number.parseFloat(settingText(name)) || 0;

/** The list in a common setting; empty when there is none. */
export const settingList = <T = number>(name: SettingName): T[] => jsonList<T>(settingText(name));

/** The amounts that the common settings name as a cost or a reward. */
export const settingItems = (name: SettingName): ItemInfo[] => ItemInfo.createItemsM(settingText(name));
