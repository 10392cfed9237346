import { expect, it } from 'vitest';
import { diamond, gold, item, type Rows } from '../../../../content/tables/rows';
import type * as widgets from '../../../../interface/widgets';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import type { Bound } from '../../../engine/toolkit/bound';
import { getPriceText } from '../../../widgets/render/prices';
import { exchangeShop, sellExchanges, sellGifts } from './eventShops';
import { canBuy } from './offer';
import { player as buyer } from './player';

const { Gold, Diamond, SpeedUp } = FixedItemId;
const { AlertModule, CardExchangeModule } = ModuleId;
const STALL = 991;
const GOODS = 9911;
const GIFTS = 9912;
/** Nobody begins with this flower, everybody with that one. */
const [RARE_CARD, SNOW_CARD] = [41013021, 41011001];
const DAILY = { limitType: 1, limit: 3 };
const ONCE = { limitType: -1, limit: 1 };

const offers = [
  { ...DAILY, rewardItems: [item(SpeedUp, 2)], costItems: [gold(10)] },
  { ...ONCE, rewardItems: [item(RARE_CARD, 1)], costItems: [gold(30), diamond(1)] },
  { ...ONCE, rewardItems: [item(SNOW_CARD, 1)], costItems: [gold(1)] },
  { ...DAILY, rewardItems: [item(SpeedUp, 1)], costItems: [diamond(99_999)] },
  { ...DAILY, rewardItems: [item(SpeedUp, 1)], costItems: [gold(1)], unlock: [item(RARE_CARD, 1)] },
];
const rows: Rows = {
  FunOpen: [{ funId: STALL, condtions: 1, minLevel: 1, isCommon: 1 }],
  FunBtn: [{ id: 9910, funId: STALL, getWayId: STALL, isShowMain: 1, posType: 1, soucePath: 1, effectRes: '-1' }],
  GetWay: [{ id: STALL, funId: STALL, type: 1, openModuleId: GOODS }],
  ExchangeShop: offers.map((offer, i) => ({ id: 9911 + i, activityId: STALL, ...offer, endTime: 2 ** 31 })),
  PaymentPrice: [{ id: 99, priceRMB: 6 }],
  PaymentActivityShop: [
    { goodId: 991, activityId: STALL, rechargeId: 99, ...ONCE, rewardItems: [diamond(60)], endTime: 2 ** 31 },
  ],
};

/** What a stall needs: its rows, and a screen with cells for them. */
class GoodsMediator extends BaseRender<Bound<typeof widgets.shopView>> {
  override awake(): void {
    super.awake();
    sellExchanges(this, this.ui.list, STALL);
  }
}
class GiftsMediator extends BaseRender<Bound<typeof widgets.giftView>> {
  override awake(): void {
    super.awake();
    sellGifts(this, this.ui.list, STALL, RechargePage.CHRIS);
  }
}
const look = { package: 'widgets', autoDispose: true } as const;
const stall: Feature = {
  screens: [
    defineScreen({ id: GOODS, ...look, component: 'shopView', mediator: GoodsMediator }),
    defineScreen({ id: GIFTS, ...look, component: 'giftView', mediator: GiftsMediator }),
  ],
  iconDots: {
    [STALL]: {
      on: [MainCmd.EXCHANGE_UPDATE],
      isDue: () =>
        Mgr.cfg
          .getExchangeShopCfgByActivityId(STALL)
          .some((row) => canBuy(row, exchangeShop.sold(row), buyer, serverTime()) && buyer.meets(row.costItems)),
    },
  },
};

const { play, told, view, count, player, change, open, tap, icon, enter, breakLine, loseAnswer } = inGarden({
  rows: [rows],
  features: [stall],
});

const cells = () => Array.from({ length: offers.length }, (_, i) => view(GOODS).list.getChildAt(i));
const both = (id: number) => [buyer.count(id), player().bag.count(id)];

it('adds a shop by its manifest and its rows alone', async () => {
  expect([icon(STALL).visible, icon(STALL).redPoint.visible]).toEqual([true, true]);
  await tap(icon(STALL));
  expect(cells().map((cell) => [cell.btn_cost.costLab.text, cell.limitLab.text, cell.sold.selectedIndex])).toEqual([
    ['10', '每日限购：3/3', 0],
    ['30', '活动限购：1/1', 0],
    // There already.
    ['1', '活动限购：1/1', 1],
    ['99999', '每日限购：3/3', 0],
    ['1', '每日限购：3/3', 0],
  ]);
});

it('asks how many, pays once for a double tap, and stops at the limit', async () => {
  await open(GOODS);
  const [gold, bottles] = [count(Gold), count(SpeedUp)];
  await tap(cells()[0].btn_cost);
  const ui = view(CardExchangeModule);
  for (const _ of [1, 2, 3]) await tap(ui.btn_add, 100);
  expect([ui.maxLab.text, ui.buyLab.text, ui.btn_cost.costLab.text]).toEqual(['最多可换：3', '3', '30']);
  await tap(ui.btn_sub, 100);
  for (const _ of [1, 2]) play.tap(ui.btn_cost);
  await play.pass(700);
  expect([both(Gold), both(SpeedUp)]).toEqual([
    [gold - 20, gold - 20],
    [bottles + 4, bottles + 4],
  ]);
  expect([view(CardExchangeModule), cells()[0].limitLab.text]).toEqual([undefined, '每日限购：1/3']);

  await tap(cells()[0].btn_cost);
  await tap(view(CardExchangeModule).btn_cost);
  expect([cells()[0].sold.selectedIndex, both(Gold)]).toEqual([1, [gold - 30, gold - 30]]);
  await tap(cells()[0].btn_cost);
  expect([view(CardExchangeModule), told]).toEqual([undefined, []]);
});

it('shows what is left of an offer, also when the answer is lost', async () => {
  change(({ bag }) => bag.add(Diamond, 99_999));
  await open(GOODS);
  await tap(cells()[3].btn_cost);
  // Nothing has changed when the shop asks again, and he goes on choosing.
  await breakLine();
  await loseAnswer('C_EXCHANGE', () => tap(view(CardExchangeModule).btn_cost));
  expect(cells()[3].limitLab.text).toBe('每日限购：2/3');
});

it('tells what is short and what has to be there first, and asks before what can be had only once', async () => {
  await open(GOODS);
  const [, rare, owned, dear, locked] = cells();
  for (const { btn_cost } of [owned, dear, locked]) await tap(btn_cost);
  expect([told, view(CardExchangeModule), view(AlertModule)]).toEqual([
    ['钻石不足，需要99999', `需要先拥有${Mgr.cfg.getItemName(RARE_CARD)}`],
    undefined,
    undefined,
  ]);
  const [gold, diamonds] = [count(Gold), count(Diamond)];
  await tap(rare.btn_cost);
  const { txt_tip, btn_sure } = view(AlertModule);
  expect(txt_tip.text).toMatch(/^用金币.*>x30<.*,钻石.*>x1<.*换取/);
  for (const _ of [1, 2]) play.tap(btn_sure);
  await play.pass(700);
  expect([both(RARE_CARD), both(Gold), both(Diamond), rare.sold.selectedIndex]).toEqual([
    [1, 1],
    [gold - 30, gold - 30],
    [diamonds - 1, diamonds - 1],
    1,
  ]);
});

it('can be tried again at once after a refusal', async () => {
  await open(GOODS);
  await tap(cells()[4].btn_cost);
  const [gold, bottles] = [count(Gold), count(SpeedUp)];
  // Meanwhile it was spent elsewhere.
  change(({ bag }) => bag.take(Gold, gold));
  await tap(view(CardExchangeModule).btn_cost, 100);
  expect([told, count(SpeedUp)]).toEqual([['道具不足'], bottles]);
  change(({ bag }) => bag.add(Gold, gold));
  await play.pass(700);
  await tap(cells()[4].btn_cost);
  await tap(view(CardExchangeModule).btn_cost, 100);
  expect([both(SpeedUp), player().bag.count(Gold)]).toEqual([[bottles + 1, bottles + 1], gold - 1]);
});

it('sells for money, as often as one may', async () => {
  const { list } = await open(GIFTS);
  const cell = list.getChildAt(0);
  expect([cell.btn_buy.wx_num.text, getPriceText(99)]).toEqual(['￥6', '￥6']);
  const diamonds = count(Diamond);
  await tap(cell.btn_buy, 3000);
  expect([both(Diamond), cell.btn_buy.status.selectedIndex, told]).toEqual([[diamonds + 60, diamonds + 60], 3, []]);
  // The limit holds on after a new start.
  await enter();
  expect((await open(GIFTS)).list.getChildAt(0).btn_buy.status.selectedIndex).toBe(3);
});
