import type { Cfg } from '../../config/tables';

/** How far the player is with the wheel today. */
export const WheelState = { open: 0, done: 2, choosing: 3 } as const;

/** The wheel stands on a prize that lets choose one of several things. */
export const isChoice = ({ type }: Cfg<'Turntable'>): boolean => type === 2;
