import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';

/** The reward is for a page of the guide. */
export const GUIDE = 1;

export const isReached = ({ level }: Cfg<'FlowerTreasureGuide'>): boolean => level <= Mgr.data.User.level;
export const isTaken = ({ indexId }: Cfg<'FlowerTreasureGuide'>): boolean => Mgr.data.Main.isGuideTaken(indexId);
