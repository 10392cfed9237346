import { expect, it } from 'vitest';
import { FixedItemId, ItemKind } from '../../core/config/ids';
import { shareHarvest } from './harvestShares';

const ROSE = 40011004;
const LILY = 40011007;
const SEED = 2_000_000;
const { Exp } = FixedItemId;

const kindOf = (id: number) => (id === Exp ? ItemKind.Currency : Math.floor(id / 10_000));

it('shares a harvest out among its plots', () => {
  const reply = {
    rewardItems: new Map([
      [ROSE, 20],
      [LILY, 4],
      [ROSE + SEED, 3],
      [Exp, 10],
    ]),
    buffItems: new Map([[2, 2]]),
    plantRewardList: new Map([[ROSE + SEED, 2]]),
  };
  const plots = [ROSE, ROSE, LILY].map((flowerId, i) => ({ plotId: i + 1, flowerId, seedId: flowerId + SEED }));
  const { totals, flights } = shareHarvest(reply, plots, 20, kindOf);
  // Plot 2 has a bonus of two flowers, and a VIP gains a fifth more experience.
  expect([...totals]).toEqual([
    [ROSE, 22],
    [LILY, 4],
    [ROSE + SEED, 3],
    [Exp, 12],
  ]);
  expect(flights.map((each) => each.map(({ itemId, count, delay }) => [itemId, count, delay]))).toEqual([
    [
      [ROSE, 6, 200],
      [ROSE + SEED, 2, 400],
      [Exp, 4, 0],
    ],
    [
      [ROSE, 6, 200],
      [ROSE + SEED, 1, 400],
      [Exp, 4, 0],
    ],
    [
      [LILY, 4, 200],
      [Exp, 4, 0],
    ],
  ]);
});
