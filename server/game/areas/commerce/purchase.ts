import { FixedGood, ProfileType } from '../../../../src/core/config/ids';
import { PRIVILEGES } from '../../../../src/core/config/limits';
import { RechargeEnum } from '../../../../src/core/session/records/kinds';
import { GoodKind } from '../../../../src/game/commerce/purchase/goods';
import { area, profileRecord } from '../../area';
import { isPassed } from '../../levels';
import type { Player } from '../../player';
import { type Order, purchases, salesOf, wasBought } from '../../purchases';
import { tried } from '../../refusal';
import { soldOf } from '../../sales';
import { deliver, saleFor } from '../../shop';

/** An order that the client doesn't ask for is delivered by itself after this long (ms). */
const PATIENCE = 5 * 60_000;

const { pay_goods, pay_level, pay_fixed, pay_activity, pay_choose } = RechargeEnum;

/** How often the goods of a kind were bought, within the time that the limit of each counts over. */
function counts(player: Player, goodType: number): [goodId: number, count: number][] {
  const sales = salesOf(player, goodType);
  return Object.keys(sales).map((key) => {
    const goodId = Number(key);
    const sale = saleFor(player, { goodType, goodId });
    return [goodId, sale ? soldOf(sales, goodId, sale, player.game.now) : 0];
  });
}

/** What was bought for money. */
export const purchasesArea = area({
  handlers: {
    C_GIFT_SHOP: (player, { activityId }, game) => {
      const isAsked = (id: number) => game.tables.row('PaymentActivityShop', id)?.activityId === activityId;
      return { list: new Map(counts(player, pay_activity).filter(([goodId]) => isAsked(goodId))) };
    },
  },

  /**
   * The client adds up both lists of goods: the second one has the packs of diamonds that hold no more than usual any more,
   * though their limit counts anew.
   */
  snapshot(player, { tables }) {
    const goods = counts(player, pay_goods);
    const isDoubled = (goodId: number) => tables.row('PaymentGood', goodId)?.type === GoodKind.diamonds;
    const privileges = Object.entries(purchases(player).privileges)
      .map(([id, time]): [number, number] => [Number(id), time])
      .filter(([goodId]) => !wasBought(player, { goodType: pay_fixed, goodId }));
    return {
      paymentLimitList: new Map(goods.filter(([, count]) => count > 0)),
      firstPayIds: goods.filter(([goodId, count]) => count === 0 && isDoubled(goodId)).map(([goodId]) => goodId),
      optionalGiftPackageLimit: new Map(counts(player, pay_choose)),
      giftBuyIds: Object.keys(salesOf(player, pay_level)).map(Number),
      otherParams: { privilegeTime: new Map(privileges) },
    };
  },

  onLevel(player, level) {
    const { tables, now } = player.game;
    if (isPassed(player, level)) return;
    for (const [functionId, goodId] of PRIVILEGES) {
      if (tables.row('FunOpen', functionId)?.minLevel === level) purchases(player).privileges[goodId] = now;
    }
  },

  profile: (player) => [
    profileRecord(
      ProfileType.USER_INFO_TYPE_CZTQ_NEW,
      [FixedGood.RightCard].filter((goodId) => wasBought(player, { goodType: pay_fixed, goodId })),
    ),
  ],

  login(player, game) {
    const state = purchases(player);
    state.begun = game.now;
    for (const order of Object.values(state.orders)) if (order.items) order.isKnown = true;
  },

  tick(game) {
    for (const player of game.present) {
      const { orders, begun } = purchases(player);
      const isDue = ({ paid, items }: Order) => !items && paid && Math.max(begun, paid) + PATIENCE <= game.now;
      const due = Object.keys(orders).filter((orderNo) => isDue(orders[orderNo]));
      if (due.length === 0) continue;
      game.act(player.id, (owner) => void (purchases(owner).begun = game.now));
      for (const orderNo of due) {
        tried(() => game.act(player.id, (owner) => deliver(owner, purchases(owner).orders[orderNo])));
      }
    }
  },
});
