import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';

/** The rewards of a tour. Each asks for one flower more than its number. */
export const TOUR_STEPS = [1, 2];

export const hasFlower = (flowerId: unknown): boolean => Mgr.data.Main.Bag.isFlowerCardUnlock(Number(flowerId));
export const hasFlowers = ({ flowerId }: Cfg<'TourGift'>, step: number): boolean =>
  flowerId.filter(hasFlower).length > step;

export const canTake = (tour: Cfg<'TourGift'>, step: number): boolean =>
  hasFlowers(tour, step) && !Mgr.data.CommonActivity.CircleGift.isCircleGet(tour.tourId, step);
