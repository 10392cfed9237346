import { Mgr } from './locator/mgr';

/** What the red dots of the features ask most: is there news of a kind, and has a screen not been opened today? */
export const isRed = (type: number): boolean => Mgr.data.Main.RedPoint.isRedPoint(type);
export const isNewToday = (key: string): boolean => !Mgr.local.isTodayOpen(key);
