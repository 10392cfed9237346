import { expect, it } from 'vitest';
import { deliveryRows } from '../../../../../content/tables/park/delivery';
import { dice } from '../../../../../test/random';
import { Delivery, type DeliveryLevel } from './rules';

const levels = deliveryRows.flatMap(({ HGSendLevel = [] }) => HGSendLevel) as DeliveryLevel[];
const [TICK, TAP] = [50, 400];

/** Taps fields that a car wants, and buys what it can. Answers the share of the time that was needed. */
function play(level: DeliveryLevel, seed: number): number {
  const game = new Delivery(level, dice(seed));
  const end = level.time * 1000;
  for (let now = 0; now < end; now += TICK) {
    game.update(now);
    if (game.isWon) return now / end;
    if (now % 1000 === 0) game.tick(now);
    if (game.cars.some(({ order }) => order && order.has + order.coming > order.need)) return Number.NaN;
    if (now % TAP !== 0) continue;
    const wanted = game.fields.filter(({ flower }) => game.cars.some((car) => car.wants(flower)));
    const isBought =
      game.cars.some((car) => game.buyCar(car)) ||
      game.hire('hasPicker') ||
      game.hire('hasSender') ||
      wanted.some((field) => game.raise(field));
    const [field] = wanted.sort((a, b) => a.stock - b.stock);
    if (!isBought && field) game.harvest(field, now);
  }
  return 1;
}

it('has levels that can be won, and not at once', () => {
  const shares = levels.map((level) => Array.from({ length: 10 }, (_, seed) => play(level, seed + 1)));
  for (const [i, share] of shares.entries()) {
    expect(Math.max(...share), `level ${i + 1}`).toBeLessThan(0.95);
    expect(Math.min(...share), `level ${i + 1}`).toBeGreaterThan(0.3);
  }
});
