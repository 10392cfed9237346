import { Mgr } from '../session/locator/mgr';
import { jsonList } from '../session/records/json';
import { setting } from '../session/records/setting';

const FREE = 1033;
const PRICES = 1034;

/** How often a day the offers of the breeding shop change for nothing. */
export const freeRefreshes = (): number => setting(FREE);

/** Amounts by item, for each refresh after the free ones. */
export const refreshPrices = () => jsonList<Record<string, number>>(Mgr.cfg.getCommonConfigCfg(PRICES)?.param);
