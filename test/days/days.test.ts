import { expect, it } from 'vitest';
import { FixedItemId } from '../../src/core/config/ids';
import { gameTables } from '../../tools/gameData';
import { longestWait } from './days';
import { SimulatedGame } from './simulatedGame';
import { SimulatedPlayer } from './simulatedPlayer';

const { Gold, Diamond, Exp, Water } = FixedItemId;
const HOUR = 3_600_000;
/** The last task that the guide leads to before one can buy much. */
const GUIDED = 4;
/** What can be done so often can be done more often. */
const ENOUGH = 2;
const MOST_VISITS = 100;

it('leads through all main tasks whoever has bought everything ahead', () => {
  const Training = (gameTables().Training!.data as { taskId: number; progress: number }[]).map((row) => ({
    ...row,
    progress: Math.min(row.progress, ENOUGH),
  }));
  const game = new SimulatedGame(new Date(2026, 4, 20, 8).getTime(), { Training });
  const somebody = new SimulatedPlayer(game, { hours: [], minutes: 5 });
  do somebody.visit();
  while (somebody.task!.taskId <= GUIDED);
  game.server.act(somebody.id, ({ bag }) => {
    for (const id of [Gold, Diamond, Exp, Water]) bag.add(id, 10_000_000);
  });
  somebody.buyAhead();
  for (let i = 0; somebody.task && i < MOST_VISITS; i++) {
    game.now += HOUR;
    somebody.visit();
  }
  expect(somebody.task?.nameId).toBeUndefined();
});

it('has something new for a player of the first evening every quarter of an hour', () => {
  // However chance falls: one evening alone tells more of the dice than of the game.
  const [, , middle] = [1, 2, 3, 4, 5].map(longestWait).sort((a, b) => a - b);
  expect(middle).toBeLessThan(15);
});
