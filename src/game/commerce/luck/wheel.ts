import type { Cfg } from '../../../core/config/tables';

/** The good that is paid for a spin. */
export const SPIN_GOOD = 10009;

/** How far the player is with the wheel today. */
export const WheelState = { open: 0, done: 2, choosing: 3 } as const;

/** The wheel stands on a prize that lets choose one of several things. */
export const isChoice = ({ type }: Cfg<'Turntable'>): boolean => type === 2;

const [FIELD, TURNS] = [45, 5];
/** How far the wheel turns (degrees) until a field, from 1 on, stands at the top. */
export const stopAngle = (pos: number): number => 360 * TURNS - FIELD * (pos - 1);
