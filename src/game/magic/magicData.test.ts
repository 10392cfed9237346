import { afterEach, beforeEach, expect, it } from 'vitest';
import { TestController } from '../../../test/testController';
import { TestSession } from '../../../test/testSession';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { setServices } from '../../core/ui/services';
import { arrange, MagicFilter } from './book/shelf';
import { MagicItem } from './rules';

const CHARM = 20030001;
const [TICKET] = MagicItem.tickets;
const cells = (entityID: number, value: number) => [{ entityID, value }];
/** Names, qualities and signs of the book's flowers, by their ids. */
const book: Record<number, [name: string, quality: number, sign: number]> = {
  1: ['Rose', 3, 5],
  2: ['Daisy', 1, 2],
  3: ['Blue rose', 4, 5],
  4: ['Lily', 3, 2],
};

let session: TestSession;
let line: TestController;
const magic = () => Mgr.data.Main.Magic;
const count = (id: number) => Mgr.data.getItemCount(id);

beforeEach(() => {
  session = new TestSession({
    Item: [
      ...[CHARM, MagicItem.coin, ...MagicItem.tickets].map((itemId) => ({ itemId, type: 2003 })),
      ...Object.keys(book).map((id) => ({ itemId: 100 + Number(id), type: 4001, itemName: `N${id}` })),
    ],
    ClientCn: Object.entries(book).map(([id, [value]]) => ({ id: `N${id}`, value })),
    GildingVariationFlower: Object.entries(book).map(([id, [, quality, type]]) => ({
      id: Number(id),
      flowerId: 100 + Number(id),
      quality,
      type,
      startTime: -1,
      endTime: -1,
      coin: [...cells(1, 0), ...cells(1, 10)],
    })),
    GildingVariationLevel: [{ level: 2, seedCount: 4 }],
    GildingExchange: [{ id: 9, costItems: cells(MagicItem.coin, 10), rewardItems: cells(CHARM, 2), limit: 5 }],
  });
  line = new TestController();
  for (const id of [MagicItem.coin, TICKET]) Mgr.data.setItem(id, 50);
});
afterEach(() => setServices());

it('opens a flower, which keeps what was harvested of it, and turns a repeated one into seeds', () => {
  magic().addFlower(1, 2);
  expect(magic().isFlowerUnlock(1)).toBe(false);
  const open = (seed: number) =>
    line.answer('S_GILDING_VARIATION_OPEN', { type: 1, quality: 1, info: { itemId: 1, seed } });
  open(0);
  expect(magic().getFlower(1)).toMatchObject({ status: 1, count: 2, level: 1, seedCount: 0 });
  open(5);
  expect(magic().getFlower(1)).toMatchObject({ status: 1, count: 2, level: 1, seedCount: 5 });
  expect([count(TICKET), session.opened.map(([id]) => id)]).toEqual([
    48,
    [ModuleId.MagicReward1Module, ModuleId.MagicReward1Module],
  ]);
  magic().unlockFlower(3);
  expect(
    magic()
      .getFlowers()
      .map(({ id }) => id),
  ).toEqual([1]);
});

it('lays flowers down, collects their coins and buys with them', () => {
  magic().addFlower(1, 4);
  line.answer('S_GILDING_PRAYER', { list: [{ pos: 1 }, { pos: 2, itemId: 2, num: 3 }, { pos: 3 }] });
  const sold = { saleTime: 5, endTime: 9 };
  line.answer('S_GILDING_PRAYER_SALE', {
    list: [
      { pos: 1, itemId: 1, num: 3, ...sold },
      { pos: 3, itemId: 1, num: 3, ...sold },
    ],
  });
  const places = () => [1, 2, 3].map((pos) => [magic().getTrade(pos)?.itemId, magic().getTrade(pos)?.num]);
  expect(places()).toEqual([
    [1, 3],
    [2, 3],
    [1, 3],
  ]);
  expect(magic().getFlower(1)?.count).toBe(0);
  line.answer('S_GILDING_PRAYER_REWARD', { pos: [1, 3], rewardList: { 1: 7, 6: 3 } });
  expect(places()).toEqual([
    [0, 0],
    [2, 3],
    [0, 0],
  ]);
  expect(count(MagicItem.coin)).toBe(60);
  line.answer('S_GILDING_EXCHANGE', { id: 9, num: 3 });
  expect([count(MagicItem.coin), count(CHARM), magic().getExchangeCount(9)]).toEqual([30, 6, 3]);
});

it('puts what can be raised first in the book, and finds only open flowers by their name', () => {
  const rows = Mgr.cfg.rows('GildingVariationFlower');
  const shown = (filter: Partial<MagicFilter> = {}) =>
    arrange(rows, Object.assign(new MagicFilter(), filter)).map(({ id }) => id);
  for (const id of [1, 2]) magic().unlockFlower(id);
  magic().addSeed(2, 4);
  expect(shown()).toEqual([2, 1, 3, 4]);
  expect([shown({ showHave: true }), shown({ showNoHave: true }), shown({ showHave: true, showNoHave: true })]).toEqual(
    [
      [2, 1],
      [3, 4],
      [2, 1, 3, 4],
    ],
  );
  expect([shown({ filterStr: 'ROSE' }), shown({ showQuality: new Set([3]) }), shown({ star: new Set([5]) })]).toEqual([
    [1],
    [1, 4],
    [1, 3],
  ]);
});
