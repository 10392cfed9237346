/*
 * Gives VIPs a reward once a day and runs a shop with standing rows and rows that take turns by
 * date. When the reward was last taken and what was bought lie in one state part that the handlers
 * share. Taking the reward and buying need a VIP, while looking at the shop does not.
 */
import { ProfileType, TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { isOnSale } from '../../../../src/game/commerce/shops/offer';
import { area, type Game, profileRecord } from '../../area';
import { dayStart } from '../../days';
import { isVip } from '../../privileges';
import { Code, need, whole } from '../../refusal';
import { type Sales, sell, soldRows } from '../../sales';
import { statePart } from '../../state';
import { countWork } from '../progression/tasks';

/** Rows of the shop: always there, offer of the day, offer of the month. */
const ShopType = { standing: 0, day: 1, month: 2 } as const;
const MOST_AT_ONCE = 1000;

const vip = statePart('vip', () => ({ rewarded: 0, bought: {} as Sales }));

/** The offers of a kind take turns. */
function special(game: Game, type: number): Cfg<'VipShop'> | undefined {
  const day = new Date(game.now);
  // Months count from 0 and dates from 1, both in the server's time zone. With 3 rows on sale, the
  // 14th gives 14 % 3 = 2, the third row. Without rows the remainder is NaN, so the result is
  // undefined.
  const turn = type === ShopType.month ? day.getMonth() : day.getDate();
  const rows = game.tables.rows('VipShop').filter((row) => row.type === type && isOnSale(row, game.now));
  return rows[turn % rows.length];
}

/** The daily reward of a VIP, and the shop. */
export const vipArea = area({
  handlers: {
    C_VIP_REWARD: (player, _, game) => {
      const state = vip(player);
      need(isVip(player), Code.locked);
      need(dayStart(state.rewarded) < dayStart(game.now), Code.taken);
      state.rewarded = game.now;
      player.bag.give(game.tables.setting('VipReward'));
      return { status: true };
    },
    C_VIP_SHOP_INFO: (player, _, game) => ({
      buyList: soldRows(player, vip(player).bought, 'VipShop'),
      specialDayId: special(game, ShopType.day)?.id ?? 0,
      specialMonthId: special(game, ShopType.month)?.id ?? 0,
    }),
    C_VIP_SHOP_BUY: (player, { indexId, num }, game) => {
      need(isVip(player), Code.locked);
      const row = sell(player, vip(player).bought, 'VipShop', indexId, whole(num, MOST_AT_ONCE));
      // The type is known once sell has returned the row. An offer of the day or month passes only
      // while it is its turn.
      need(row.type === ShopType.standing || row === special(game, row.type));
      countWork(player, TaskType.vipBought, num, indexId);
      return { indexId, num };
    },
  },

  profile(player) {
    const { rewarded } = vip(player);
    return rewarded ? [profileRecord(ProfileType.USER_INFO_TYPE_VIP_REWARD, '1', rewarded)] : [];
  },
});
