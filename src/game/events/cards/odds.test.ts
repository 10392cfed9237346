import { expect, it } from 'vitest';
import { cardRows } from '../../../../content/tables/cards';
import { springRows } from '../../../../content/tables/spring';
import { workerRows } from '../../../../content/tables/worker';
import { seededRandom } from '../../../../server/random';
import { chanceOf, drawCard, isRarest } from './odds';

const DRAWS = 10_000;
const rowsOf = (name: 'Lottery' | 'LotteryItem') =>
  [...cardRows, ...springRows, ...workerRows].flatMap((rows) => (rows[name] ?? []) as any[]);

it.each(rowsOf('Lottery').map(({ activityId, baodi }) => [activityId, baodi]))(
  'draws the cards of pool %i as often as they say, and one of the rarest within %i',
  (activityId, guarantee) => {
    const cards = rowsOf('LotteryItem').filter((card) => card.activityId === activityId);
    const dice = seededRandom(activityId);
    const random = () => dice(DRAWS) / DRAWS;
    const drawn = new Map<unknown, number>();
    let [luck, longest] = [0, 0];
    for (let i = 0; i < DRAWS; i++) {
      const card = drawCard(cards, luck, guarantee, random);
      drawn.set(card, (drawn.get(card) ?? 0) + 1);
      luck = isRarest(card) ? 0 : luck + 1;
      longest = Math.max(longest, luck);
    }
    expect(cards.reduce((sum, { showRate }) => sum + showRate, 0)).toBeCloseTo(100);
    // It comes as the last of them at the latest, and that does happen.
    expect(longest).toBe(guarantee - 1);
    for (const card of cards) {
      const [share, wanted] = [(drawn.get(card) ?? 0) / DRAWS, card.showRate / 100];
      expect(Math.abs(share - wanted)).toBeLessThan(4 * Math.sqrt((wanted * (1 - wanted)) / DRAWS));
    }
  },
);

it('leaves all to the guarantee where it alone brings more than the odds say', () => {
  expect([chanceOf(0.02, 0), chanceOf(0.01, 50), chanceOf(1, 50)]).toEqual([0.02, expect.closeTo(0), 1]);
});
