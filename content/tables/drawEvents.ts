import type { CfgItem } from '../../src/core/config/tables/cells';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { price } from './prices';
import { gold, item, type Rows, speedUp, water } from './rows';
import { task, type Work } from './tasks';

/** What an event offers whose heart is a pool that things are drawn from. */
export interface DrawEvent {
  readonly activityId: number;
  /** The names of its packs stand under `KEY_1`, `KEY_2` … */
  readonly packKey: string;
  /** Rarity, chance (percent), the thing, and what comes for a card that is there already. */
  readonly prizes: readonly [rarity: number, rate: number, reward: CfgItem, replaced?: CfgItem][];
  readonly exchanges: readonly [limitType: number, limit: number, cost: CfgItem, reward: CfgItem][];
  readonly packs: readonly [name: string, yuan: number, limitType: number, limit: number, ...rewards: CfgItem[]][];
  /** The marks on the packs, in their order. */
  readonly seals?: readonly string[];
  /** Each brings so many tickets for the pool. */
  readonly tasks: readonly [work: Work, count: number, tickets: number][];
  ticket(count: number): CfgItem;
  /** The screens where tickets come from, with the keys of their names. */
  readonly ways: readonly [screen: number, name: string][];
}

/** What a player wins most of the time. */
export const COMMON_PRIZES: DrawEvent['prizes'] = [
  [3, 16, gold(5000)],
  [3, 16, speedUp(2)],
  [3, 14, item(DEW, 3)],
  [3, 14, item(POLLEN, 3)],
  [3, 12, item(LEAF_MOULD, 3)],
  [3, 8, water(20)],
];

/** The event's number begins those of its rows. */
const numberOf = (activityId: number) => Math.floor(activityId / 10_000);
/** What the ticket's own row names as its sources. */
export const waysOf = ({ activityId, ways }: Pick<DrawEvent, 'activityId' | 'ways'>): number[] =>
  ways.map((_, i) => numberOf(activityId) * 10 + i + 1);

/** The rows of its pool, its shop, its packs and its tasks. */
export function drawEventRows(event: DrawEvent): Rows {
  const { activityId, packKey, prizes, exchanges, packs, seals = [], tasks, ticket } = event;
  const number = numberOf(activityId);
  const id = (table: number, i: number) => number * 100_000 + table * 10_000 + i + 1;
  return {
    LotteryItem: prizes.map(([rarityType, showRate, reward, replaced], i) => ({
      id: id(0, i),
      activityId,
      rarityType,
      showRate,
      showPre: 1,
      rewardItems: [reward],
      type: replaced ? 1 : 3,
      replaceItems: replaced ? [replaced] : [],
    })),
    ExchangeShop: exchanges.map(([limitType, limit, cost, reward], i) => ({
      id: id(1, i),
      activityId,
      sort: i + 1,
      limitType,
      limit,
      costItems: [cost],
      rewardItems: [reward],
    })),
    PaymentActivityShop: packs.map(([, yuan, limitType, limit, ...rewardItems], i) => ({
      goodId: id(2, i),
      activityId,
      giftNameDes: `${packKey}_${i + 1}`,
      sort: i + 1,
      zkShow: seals[i] ?? '',
      limitType,
      limit,
      rechargeId: price(yuan),
      rewardItems,
    })),
    Task: tasks.map(([work, count, tickets], i) => ({
      ...task(number * 100 + i + 1, work, count),
      activityId,
      claimTimes: 1,
      rewardItems: [ticket(tickets), gold(2000)],
    })),
    GetWay: waysOf(event).map((way, i) => ({
      id: way,
      funId: number,
      type: 1,
      closeType: 1,
      openModuleId: event.ways[i][0],
      desc: event.ways[i][1],
    })),
  };
}
