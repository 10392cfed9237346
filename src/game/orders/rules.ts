import { FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { plain } from '../../core/session/items/prices';
import { ExchangeLimitType } from '../../core/session/records/kinds';
import { periodStart } from '../../core/session/records/periods';

/** The rules of orders, for the client and for the server. Times are the server's, in ms. */

export const boosted = (amount: number, factor: number): number => Math.floor(plain(amount * factor));

/** What the player's privileges make of the rewards of the order building and the market; 1 is nothing. */
export interface Boosts {
  /** On experience. */
  readonly vip: number;
  /** On gold, while the reward of a video lasts. */
  readonly video: number;
}

export function boostOf(itemId: number, { vip, video }: Boosts): number {
  if (itemId === FixedItemId.Exp) return vip;
  return itemId === FixedItemId.Gold ? video : 1;
}

/** What the bonuses of a customer's order make of a reward: they add up. `decoration` is in percent. */
export const customerBoost = (bonus: number, decoration: number): number => plain(bonus + decoration / 100);

/** Gold or experience for arrangements, from what each flower in them brings. */
export function arrangementReward(
  recipe: Pick<Cfg<'Ikebana'>, 'flowerCombinationId'>,
  worthOf: (flowerId: number) => number,
  percent: number,
  count: number,
): number {
  const sum = recipe.flowerCombinationId.reduce(
    (total, { entityID, value }) => total + Math.ceil(plain(worthOf(Number(entityID)) * Number(value))),
    0,
  );
  return Math.floor(plain(((sum * percent) / 100) * count));
}

/** How far the player is with the challenges of the day. */
export interface ChallengeDay {
  /** Flower orders delivered. */
  readonly count: number;
  /** The counts that open the first and the second challenge. */
  readonly conditions: readonly number[];
  /** Those whose challenge has begun, the last one last. */
  readonly used: readonly number[];
}

/** The challenge that may begin, 1 or 2; 0 for none. */
export function dueChallenge({ count, conditions: [first, second], used }: ChallengeDay): number {
  const last = used.at(-1);
  if (last === undefined) return count >= first ? 1 : 0;
  return last === first && count >= second ? 2 : 0;
}

/** Whether a challenge that begins now has its whole time: midnight ends it. */
export function endsToday({ durationTime }: Pick<Cfg<'OrderChallenge'>, 'durationTime'>, now: number): boolean {
  const { DAY } = ExchangeLimitType;
  return periodStart(now + durationTime * 1000, DAY) === periodStart(now, DAY);
}

/** What so many deliveries multiply the reward of a challenge by. */
export function challengeMultiplier(
  { multipleSection, rewardMultiple }: Pick<Cfg<'OrderChallenge'>, 'multipleSection' | 'rewardMultiple'>,
  deliveries: number,
): number {
  const section = multipleSection.findIndex((most) => deliveries <= most);
  return section < 0 ? 0 : rewardMultiple[section];
}

/** What a challenge with few deliveries gives on top of what was collected. */
export function guaranteed(
  { guaranteedCondition, guaranteedRewards }: Pick<Cfg<'OrderChallenge'>, 'guaranteedCondition' | 'guaranteedRewards'>,
  deliveries: number,
  itemId: number,
): number {
  if (deliveries > guaranteedCondition) return 0;
  return Number(guaranteedRewards.find(({ entityID }) => Number(entityID) === itemId)?.value ?? 0);
}
