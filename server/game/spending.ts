import { statePart } from './state';

/** All that a player has ever paid, in the points that come with purchases. */
export const spending = statePart('spending', () => ({ points: 0 }));
