import { Mgr } from '../locator/mgr';
import { whole } from './numbers';

/** A whole number of the common settings; 0 without one. */
export const setting = (id: number): number => whole(Mgr.cfg.getCommonConfigCfg(id)?.param);
