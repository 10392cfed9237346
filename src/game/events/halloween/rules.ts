import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';

// The rules of the candy orders and of the candy kitchen, for the client and for the server.

type Candy = Cfg<'HalloweenCandy'>;
const GOLDEN = 1;
const MINUTE = 60_000;

export const isGolden = (quality: number): boolean => quality === GOLDEN;

/** How often an order asks for what a candy's row tells, and pays for it. */
const unitsOf = ({ num, goldenNum }: Candy, quality: number): number => (isGolden(quality) ? goldenNum : num);

const times = (items: readonly CfgItem[], count: number): CfgItem[] =>
  items.map(({ entityID, value }) => ({ entityID, value: Number(value) * count }));

export const askedBy = (candy: Candy, quality: number): CfgItem[] => times(candy.rewardItems, unitsOf(candy, quality));

export const paidFor = (candy: Candy, quality: number): CfgItem[] =>
  times(
    [
      ...candy.rankReward,
      { entityID: FixedItemId.Exp, value: candy.candyExp },
      { entityID: FixedItemId.Gold, value: candy.candyGold },
    ],
    unitsOf(candy, quality),
  );

/** What it costs in diamonds to end the cooking at once: each step that has begun counts. Times are in ms. */
export function speedUpPrice({ speedCost }: Pick<Cfg<'Halloween'>, 'speedCost'>, end: number, now: number): number {
  const [minutes, diamonds] = speedCost;
  return Math.max(0, Math.ceil((end - now) / (minutes * MINUTE)) * diamonds);
}

/** The three places of a list that are shown round a player's own: where the first of them lies. */
export const firstAround = (own: number, length: number): number => Math.max(0, Math.min(own - 1, length - 3));
