import { expect, it } from 'vitest';
import { plots } from '../../server/game/areas/plots';
import { FixedItemId } from '../../src/config/ids';
import { type Place, visit } from './visitor';

const TASK: Place = [190, 210];
const GO: Place = [375, 945];

/** Where things stand after the task has led to the first plot, and the ring of seeds has opened over it. */
const PLOT: Place = [360, 675];
const DAISY: Place = [529, 475];
const HARVEST: Place = [353, 482];

const trip = visit();

const player = () => trip.server.game.player(trip.server.game.playerIds.at(-1)!)!;
const planted = () => Object.entries(plots(player()).byId).flatMap(([id, { itemId }]) => (itemId ? [Number(id)] : []));

it('is played at once', async () => {
  const { server, visitor } = trip;
  await visitor.open(server.address);
  await visitor.page.reload();
  console.log(`The garden stands after ${await visitor.open(server.address)} ms.`);
  await visitor.wait(1500);
  await visitor.picture('garden');

  await visitor.tap(TASK);
  await visitor.picture('task');
  await visitor.tap(GO, 1800);
  await visitor.tap([530, 490], 1500);
  await visitor.picture('seeds');
  await visitor.tap(DAISY, 1500);
  expect(planted()).toEqual([1]);
  const water = () => player().bag.count(FixedItemId.Water);
  const before = water();
  await visitor.tap(PLOT, 2500);
  expect(water()).toBe(before - 1);
  await visitor.tap(PLOT);
  await visitor.picture('ripe');
  await visitor.tap(HARVEST);
  expect(planted()).toEqual([]);
  await visitor.picture('harvest');

  // A seed sows every plot that it is drawn over.
  await visitor.tap(PLOT, 1500);
  await visitor.drag([DAISY, PLOT, [480, 735]], 300);
  expect(planted().length).toBeGreaterThan(1);
  await visitor.picture('sown');
  expect(visitor.errors).toEqual([]);
});
