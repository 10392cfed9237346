import { expect, it } from 'vitest';
import { plots } from '../../server/game/areas/farm/plots';
import { FixedItemId } from '../../src/core/config/ids';
import { type Place, visit } from './visitor';

const TALK: Place = [375, 1165];
/** Where things stand after the guide has led to the first plot. */
const PLOT: Place = [375, 683];
const DAISY: Place = [545, 496];
const HARVEST: Place = [370, 508];
/** The same plot as one sees it first, and its neighbour once it is in the middle. */
const FAR_PLOT: Place = [561, 1104];
const NEIGHBOUR: Place = [450, 721];

const trip = visit();

const player = () => trip.server.game.player(trip.server.game.playerIds.at(-1)!)!;
const planted = () => Object.entries(plots(player()).byId).flatMap(([id, { itemId }]) => (itemId ? [Number(id)] : []));

it('teaches a new player by hand', async () => {
  const { server, visitor } = trip;
  await visitor.page.goto(server.address);
  await visitor.untilPlayable();
  await visitor.wait(2000);
  await visitor.picture('greeting');
  await visitor.tap(TALK);
  await visitor.tap(TALK, 2000);
  await visitor.picture('first plot');
  const before = planted().length;
  await visitor.tap(PLOT, 1500);
  await visitor.picture('seeds');
  await visitor.tap(DAISY, 2000);
  expect(planted().length).toBe(before + 1);
  const water = () => player().bag.count(FixedItemId.Water);
  const drops = water();
  await visitor.tap(PLOT, 2500);
  expect(water()).toBe(drops - 1);
  await visitor.tap(TALK);
  await visitor.tap(TALK, 1500);
  await visitor.tap(PLOT);
  await visitor.picture('ripe');
  await visitor.tap(HARVEST, 3000);
  expect(planted()).toEqual([]);
  await visitor.picture('new level');
});

it('is played at once', async () => {
  const { server, visitor } = trip;
  await visitor.page.evaluate(() => localStorage.clear());
  await visitor.page.context().clearCookies();
  await visitor.open(server.address);
  console.log(`The garden stands after ${await visitor.open(server.address)} ms.`);
  await visitor.wait(3000);
  await visitor.picture('garden');

  // A seed sows every plot that it is drawn over.
  const before = planted().length;
  await visitor.tap(FAR_PLOT, 800);
  await visitor.drag([DAISY, PLOT, NEIGHBOUR], 300);
  // While the map was still on its way, the finger has missed the seed.
  if (planted().length === before) {
    await visitor.tap(PLOT, 800);
    await visitor.drag([DAISY, PLOT, NEIGHBOUR], 300);
  }
  expect(planted().length).toBeGreaterThan(before + 1);
  await visitor.picture('sown');
  expect(visitor.errors).toEqual([]);
});
