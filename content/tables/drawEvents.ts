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

/** So many draws bring one of the best things for certain. */
export const SURE_WITHIN = 50;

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

/** The event's number begins those of its rows. */
const numberOf = ({ activityId }: DrawEvent) => Math.floor(activityId / 10_000);
const idOf = (event: DrawEvent, table: number, i: number) => numberOf(event) * 100_000 + table * 10_000 + i + 1;
const wayOf = (event: DrawEvent, i: number) => numberOf(event) * 10 + i + 1;

const poolRows = (event: DrawEvent): Rows => ({
  Lottery: [
    {
      activityId: event.activityId,
      costItems: [item(event.ticket.itemId, 1)],
      rewardItems: [item(event.keepsake.itemId, 1)],
      baodi: SURE_WITHIN,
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
  LotteryItem: event.prizes.map(([rarityType, showRate, reward, replaced], i) => ({
    id: idOf(event, 0, i),
    activityId: event.activityId,
    rarityType,
    showRate,
    showPre: 1,
    rewardItems: [reward],
    type: replaced ? 1 : 3,
    replaceItems: replaced ? [replaced] : [],
  })),
});

const shopRows = (event: DrawEvent): Rows => ({
  ExchangeShop: event.exchanges.map(([limitType, limit, cost, reward], i) => ({
    id: idOf(event, 1, i),
    activityId: event.activityId,
    sort: i + 1,
    limitType,
    limit,
    costItems: [cost],
    rewardItems: [reward],
  })),
  PaymentActivityShop: event.packs.map(([, yuan, limitType, limit, ...rewardItems], i) => ({
    goodId: idOf(event, 2, i),
    activityId: event.activityId,
    giftNameDes: `${event.packKey}_${i + 1}`,
    sort: i + 1,
    zkShow: event.seals?.[i] ?? '',
    limitType,
    limit,
    rechargeId: price(yuan),
    rewardItems,
  })),
});

/** Where tickets come from: tasks, and the screens that have some. */
const ticketRows = (event: DrawEvent): Rows => ({
  Task: event.tasks.map(([work, count, tickets], i) => ({
    ...task(numberOf(event) * 100 + i + 1, work, count),
    activityId: event.activityId,
    claimTimes: 1,
    rewardItems: [item(event.ticket.itemId, tickets), gold(800)],
  })),
  GetWay: event.ways.map(([openModuleId, desc], i) => ({
    id: wayOf(event, i),
    funId: numberOf(event),
    type: 1,
    closeType: 1,
    openModuleId,
    desc,
  })),
});

/** All that such an event has, but its own words. */
export function drawEventRows(event: DrawEvent): readonly Rows[] {
  const { activityId, functionId: funId, day, actName = '', packKey, packs } = event;
  const kept = [{ ...event.ticket, source: event.ways.map((_, i) => wayOf(event, i)) }, event.keepsake];
  return [
    { Activity: [{ activityId, funId, timeType: BY_CALENDAR, startTime: onDay(day), actName }] },
    poolRows(event),
    shopRows(event),
    ticketRows(event),
    items(kept.map((row) => ({ ...row, type: ItemKind.Point, quality: 0 }))),
    texts(Object.fromEntries(packs.map(([name], i) => [`${packKey}_${i + 1}`, name]))),
  ];
}
