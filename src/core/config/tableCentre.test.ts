import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { centreOf } from '../../../test/tables';
import { setServerTimeSource } from '../framework/time/serverTime';
import { ItemInfo } from './itemInfo';
import type { ConfigCenter } from './tableCentre';

let now = 0;
beforeEach(() => setServerTimeSource(() => now));
afterEach(() => {
  setServerTimeSource();
  vi.restoreAllMocks();
});

describe('texts and rows', () => {
  it('fills client texts', () => {
    const cfg = centreOf({
      ClientCn: [{ id: 'a', value: '{0}朵{1}，{0}' }, { id: 'N7', value: '初雪' }, { id: 'bare' }],
    });
    for (const [args, text] of [
      [['a'], '{0}朵{1}，{0}'],
      [['a', 3], '3朵{1}，3'],
      [['a', 3, '玫瑰'], '3朵玫瑰，3'],
      [['a', [3, '玫瑰']], '3朵玫瑰，3'],
      [['bare', 1], ''],
      [['missing', 1], ''],
    ] as [[string, ...unknown[]], string][]) {
      expect(cfg.getCNValue(...args)).toBe(text);
    }
  });

  it('finds a row by number or text, and names items', () => {
    const cfg = centreOf({ Item: [{ itemId: 7, itemName: 'N7' }], ClientCn: [{ id: 'N7', value: '初雪' }] });
    expect(cfg.row('Item', 7)).toBe(cfg.row('Item', '7'));
    expect([cfg.getItemName(7), cfg.getItemName(0), cfg.getItemName(8)]).toEqual(['初雪', '', '']);
  });

  it('asks for a missing table once', () => {
    const log = vi.spyOn(console, 'log').mockReturnValue();
    const cfg = centreOf({});
    expect([cfg.row('Help', 1), cfg.row('Help', 2), cfg.row('Halloween', 1)]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
    expect(log.mock.calls.filter(([line]) => line.includes('no table Help'))).toHaveLength(1);
  });

  it('compares cells loosely, takes the last match, and hands out lists of the caller', () => {
    const cfg = centreOf({
      Task: [{ taskId: 2, activityId: '5' }, { taskId: 1, activityId: 5 }, { taskId: 3 }],
      ActivityGame: [
        { gameId: 9, activityId: 1 },
        { gameId: 4, activityId: 1 },
      ],
      TreasureCell: [
        { indexId: 1, activityId: 1, floor: 2 },
        { indexId: 2, activityId: 1, floor: 1 },
      ],
    });
    const tasks = cfg.rowsBy('Task', 'activityId', 5);
    expect(tasks.map((row) => row.taskId)).toEqual([1, 2]);
    expect(cfg.rowsBy('Task', 'activityId', '5')).toBe(tasks);
    expect(cfg.lastRow('ActivityGame', { activityId: 1 })?.gameId).toBe(9);
    expect(cfg.lastRow('TreasureCell', { activityId: 1, floor: 2 })?.indexId).toBe(1);
  });
});

describe('what is open now', () => {
  const window = { startTime: 10, endTime: 20 };
  const lookups: [name: string, open: (cfg: ConfigCenter) => boolean, atStart: boolean, atEnd: boolean][] = [
    ['Turntable', (cfg) => cfg.turnCfgs.length > 0, false, false],
    ['TourGift', (cfg) => cfg.isCircleGift(3), true, false],
    ['ExchangeShop', (cfg) => cfg.getExchangeShopCfgByActivityId(7).length > 0, true, false],
    ['PaymentActivityShop', (cfg) => cfg.getRechargeActivityByActivityId(7).length > 0, true, false],
    ['GuildCompetitionBed', (cfg) => cfg.getGuildMatchFlowerIndexs().length > 0, true, false],
    ['GildingDoubleFlower', (cfg) => cfg.getMagicDouble().length > 0, true, false],
    ['LotteryShow', (cfg) => cfg.getFlowerShow() !== undefined, true, true],
    ['Lottery', (cfg) => cfg.getCalls().length > 0, true, true],
  ];
  const row = {
    ...window,
    activityId: 7,
    id: 1,
    tourId: 1,
    giftId: [3],
    isOnly: 0,
    goodId: 1,
    indexId: 1,
    flowerIds: [1],
  };

  it.each(lookups)('%s', (name, open, atStart, atEnd) => {
    const cfg = centreOf({ [name]: [{ ...row, isRecall: 1, recallTime: 10 }] });
    const results = [9_999, 10_000, 15_000, 20_000].map((time) => {
      now = time;
      return open(cfg);
    });
    expect(results).toEqual([false, atStart, true, atEnd]);
  });

  it('splits the shop of an event, and sorts its gifts', () => {
    now = 15_000;
    const cfg = centreOf({
      ExchangeShop: [
        ...[0, 1, undefined].map((isOnly, id) => ({ ...window, id, activityId: 7, isOnly })),
        { id: 3, activityId: 7, isOnly: 0, startTime: 10 },
      ],
      PaymentActivityShop: [2, 1, 2].map((sort, goodId) => ({ ...window, goodId, activityId: 7, sort })),
    });
    expect(cfg.getExchangeShopCfgByActivityId(7).map((good) => good.id)).toEqual([0]);
    expect(cfg.getExchangeShopCfgByActivityId(7, true).map((good) => good.id)).toEqual([1, 2]);
    expect(cfg.getRechargeActivityByActivityId(7).map((gift) => gift.goodId)).toEqual([1, 0, 2]);
  });
});

describe('derived values', () => {
  it('finds ranks and levels', () => {
    const cfg = centreOf({
      RankFlower: [
        { min: 1, max: 1 },
        { min: 2, max: 3 },
        { min: 3, max: 10 },
      ].map((band, i) => ({
        indexId: i + 1,
        chDes: `title${i + 1}`,
        ...band,
      })),
      BonanzaLevel: [
        { level: 1, minNum: 0, maxNum: 100 },
        { level: 2, minNum: 100, maxNum: 300 },
      ],
      GuildLevel: [2, 4, 6].map((flowerpotNum, i) => ({ level: i + 1, flowerpotNum })),
      ClientCn: [
        { id: 'title2', value: '花仙' },
        { id: 'CN_331', value: '未上榜' },
      ],
    });
    expect([cfg.rankRow('RankFlower', 3)?.indexId, cfg.rankRow('RankFlower', 11)]).toEqual([2, undefined]);
    expect([cfg.rankTitle('RankFlower', 3), cfg.rankTitle('RankFlower', 11)]).toEqual(['花仙', '未上榜']);
    expect([100, 99, -1].map((points) => cfg.getBonanzaLevel(points))).toEqual([2, 1, 0]);
    expect([3, 7].map((pots) => cfg.getFlowerPlantUnlockLevel(pots))).toEqual([2, 0]);
  });

  it('tells prices and product names', () => {
    const cfg = centreOf({
      PaymentPrice: [{ id: 6, priceRMB: 6, name: 'good' }],
      PaymentLevel: [{ goodId: 6, giftNameDes: 'gift' }],
      ClientCn: [
        { id: 'good', value: '钻石' },
        { id: 'gift', value: '等级礼包' },
      ],
      LuckyTurntable: [
        {
          ID: 1,
          activityId: 1,
          count: 2,
          diamondConsumption: [
            { entityID: 0, value: 3 },
            { entityID: '5', value: 1 },
          ],
        },
      ],
    });
    expect([cfg.getPrice(6), cfg.getPrice(7)]).toEqual([6, 0]);
    expect([cfg.getPricePath(6, 2), cfg.getPricePath(6, 1), cfg.getPricePath(7, 1)]).toEqual(['等级礼包', '钻石', '']);
    expect([2, 3].map((count) => cfg.getLuckDrawCost(1, count))).toEqual([[ItemInfo.create(5, 1)], []]);
  });

  it('offers level gifts until their own end, never twice', () => {
    now = 1000;
    const cfg = centreOf({
      PaymentLevel: [1, 2, 3, 4].map((goodId) => ({ goodId, type: 1, level: goodId === 4 ? 9 : 5 })),
    });
    const ends: Record<number, number> = { 1: 1001, 2: 1000, 3: 2000, 4: 2000 };
    cfg.player = { level: 5, isGiftBuy: (id) => id === 3, giftEndTime: (id) => ends[id] };
    expect(cfg.getLevelGift().map((gift) => gift.goodId)).toEqual([1]);
    expect(cfg.getLevelGiftInLevel(5).map((gift) => gift.goodId)).toEqual([1, 2]);
  });

  it('gives every customer name once before any comes again', () => {
    const cfg = centreOf({ FlowerOrderName: [0, 1, 2].map((nameId) => ({ nameId, nameDes: `${nameId}` })) });
    for (let round = 0; round < 3; round++) {
      expect([cfg.getOrderName(), cfg.getOrderName(), cfg.getOrderName()].sort()).toEqual(['0', '1', '2']);
    }
  });

  it('fills the star book up to twelve places', () => {
    const draws = (count: number) =>
      Array.from({ length: count }, (_, i) => ({ activityId: i, starType: 1, bookSort: -i }));
    expect(
      centreOf({ Lottery: draws(5) })
        .getStarIds()
        .map((row) => row?.activityId),
    ).toEqual([4, 3, 2, 1, 0, ...Array(7)]);
    expect(centreOf({ Lottery: draws(14) }).getStarIds()).toHaveLength(14);
  });
});
