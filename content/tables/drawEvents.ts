import { ItemKind } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { price } from './prices';
import { BY_CALENDAR, gold, type ItemSource, item, items, onDay, type Rows, speedUp, texts, water } from './rows';
import { task, type Work } from './tasks';

/** What an event offers whose heart is a pool that things are drawn from. */
export interface DrawEvent {
  readonly activityId: number;
  readonly functionId: number;
  /** The day of each round on which it begins. */
  readonly day: number;
  /** The key of the name that its invitation tells. */
  readonly actName?: string;
  /** What one draws with. */
  readonly ticket: ItemSource;
  /** What each draw leaves; the event's shop takes it. */
  readonly keepsake: ItemSource;
  /** How the page of the pool looks, and its story. */
  readonly pool: Partial<Cfg<'Lottery'>>;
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

/** Small lights play around the flower of a pool. */
export const POOL_LIGHTS: DrawEvent['pool'] = { otherSkel: 'tx_cards_lights', otherX: 375, otherY: 600 };

/** All that such an event has, but its own words. */
export function drawEventRows(event: DrawEvent): readonly Rows[] {
  const {
    activityId,
    functionId,
    day,
    actName = '',
    packKey,
    prizes,
    exchanges,
    packs,
    seals = [],
    tasks,
    ways,
  } = event;
  const { itemId: ticket } = event.ticket;
  // The event's number begins those of its rows.
  const number = Math.floor(activityId / 10_000);
  const id = (table: number, i: number) => number * 100_000 + table * 10_000 + i + 1;
  const wayId = (i: number) => number * 10 + i + 1;
  return [
    {
      Activity: [{ activityId, funId: functionId, timeType: BY_CALENDAR, startTime: onDay(day), actName }],
      Lottery: [
        {
          activityId,
          costItems: [item(ticket, 1)],
          rewardItems: [item(event.keepsake.itemId, 1)],
          baodi: 50,
          cardType: 1,
          showTime: 1,
          logoX: 185,
          logoY: 30,
          flowerX: 375,
          flowerY: 1110,
          scaleX: 1.3,
          scaleY: 1.3,
          aniShow: 'animation',
          aniTime: 1700,
          ...event.pool,
        },
      ],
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
        rewardItems: [item(ticket, tickets), gold(800)],
      })),
      GetWay: ways.map(([openModuleId, desc], i) => ({
        id: wayId(i),
        funId: number,
        type: 1,
        closeType: 1,
        openModuleId,
        desc,
      })),
    },
    items(
      [{ ...event.ticket, source: ways.map((_, i) => wayId(i)) }, event.keepsake].map((row) => ({
        ...row,
        type: ItemKind.Point,
        quality: 0,
      })),
    ),
    texts(Object.fromEntries(packs.map(([name], i) => [`${packKey}_${i + 1}`, name]))),
  ];
}
