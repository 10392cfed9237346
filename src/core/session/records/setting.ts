import { ItemInfo } from '../../config/itemInfo';
import { SettingId, type SettingName } from '../../config/settings';
import { Mgr } from '../locator/mgr';
import { whole } from './numbers';

/** A common setting as text; '' when it is missing. */
export const settingText = (name: SettingName): string => Mgr.cfg.row('CommonConfig', SettingId[name])?.param ?? '';

/** A whole number of the common settings; 0 without one. */
export const setting = (name: SettingName): number => whole(settingText(name));

/** The amounts that the common settings name as a cost or a reward. */
export const settingItems = (name: SettingName): ItemInfo[] => ItemInfo.createItemsM(settingText(name));
