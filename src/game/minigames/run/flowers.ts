import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';

/** The flowers that have come out, by their ids. */
export const flowersOnOffer = (): number[] =>
  Mgr.cfg
    .rows('Flower')
    .filter(({ displayTime }) => displayTime * 1000 <= serverTime())
    .map(({ flowerId }) => flowerId)
    .sort((a, b) => a - b);
