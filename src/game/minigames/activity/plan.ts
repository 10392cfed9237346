import { ActAndFunType } from '../../../core/config/ids';
import type { EventPlan } from '../../../core/session/events/plan';

/** Flowers that grow when two equal ones meet. All other games are those of tiles in layers. */
export const GROWING = 103;
/** Each turn of an event numbers its games anew. The last digits tell which one it is. */
const MOST_GAMES = 1000;
export const isGrowing = (gameId: number): boolean => gameId % MOST_GAMES === GROWING;
/** What opens a round; all points of the growing flowers, and the most of them in one round. */
export const ActGameItem = { ticket: 20030061, score: 20070009, best: 20070011 } as const;

/** The small games that go with an event. */
export const actGamePlan: EventPlan = {
  functionId: ActAndFunType.ACT_GAME,
  tasks: { table: 'Task', dot: { point: 'AG_TASK', told: 'REDPOINT_AG' } },
  points: ActGameItem.score,
  best: ActGameItem.best,
  items: [ActGameItem.ticket],
};
