/*
 * Plays each harbour level 30 times with a simple simulated player and checks how much of the time
 * a win takes. Time is a plain counter handed to Harbour, so no real clock is needed and each seed
 * gives the same game.
 */
import { expect, it } from 'vitest';
import { harbourRows } from '../../../../../content/tables/park/harbour';
import { dice } from '../../../../../test/random';
import { Harbour, type HarbourLevel, type Load } from './rules';

const levels = harbourRows.flatMap(({ HGShipLevel = [] }) => HGShipLevel) as HarbourLevel[];
/**
 * TAP must be a multiple of TICK, because the loop tests now % TAP: here the player acts on every
 * ninth step.
 */
const [TICK, TAP, FLIGHT] = [50, 450, 500];

/** Taps what a boat wants, and opens plots in the first half. Answers the share of the time that was needed. */
function play(level: HarbourLevel, seed: number): number {
  const harbour = new Harbour(level, dice(seed));
  const flying: { load: Load; lands: number }[] = [];
  const end = level.time * 1000;
  harbour.start(0);
  for (let now = 0; now < end; now += TICK) {
    // Flights all last equally long, so the first in the queue lands first.
    while (flying[0]?.lands <= now) harbour.land(flying.shift()!.load, now);
    if (harbour.isWon) return now / end;
    harbour.update(now);
    if (now % TAP !== 0) continue;
    const docked = harbour.line.filter((boat) => boat.isDocked(now)).flatMap(({ orders }) => orders);
    const wanted = harbour.farms.filter(({ flower }) =>
      docked.some((order) => order.flower === flower && order.left > order.coming),
    );
    const farm = wanted.find(({ plots }) => plots.some((plot) => harbour.canPick(plot, now)));
    if (farm) {
      const load = harbour.pick(farm, farm.plots.find((plot) => harbour.canPick(plot, now))!, now);
      flying.push({ load: load!, lands: now + FLIGHT });
    } else if (now < end / 2) {
      const plot = wanted.flatMap(({ plots }) => plots).find(({ isOpen, price }) => !isOpen && price <= harbour.coins);
      if (plot) harbour.unlock(plot);
    }
  }
  // A game that isn't won counts as the full time, which fails the upper limit of 0.95 below.
  return 1;
}

it('has levels that can be won, and not at once', () => {
  const shares = levels.map((level) => Array.from({ length: 30 }, (_, seed) => play(level, seed + 1)));
  for (const [i, share] of shares.entries()) {
    expect(Math.max(...share), `level ${i + 1}`).toBeLessThan(0.95);
    expect(Math.min(...share), `level ${i + 1}`).toBeGreaterThan(0.3);
  }
});
