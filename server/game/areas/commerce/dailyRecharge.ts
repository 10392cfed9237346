/*
 * Counts the days on which a player paid for the event and gives rewards for reaching a number of
 * them. countPayment writes the days and the money into the event's progress, and the two handlers
 * read it: one tells how the player stands, the other checks a reward and gives it.
 */
import { dailyRechargePlan } from '../../../../src/game/commerce/dailyRecharge/plan';
import { area } from '../../area';
import { dayStart } from '../../days';
import { activityOf, openActivity, progressIn, take } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';
import { takenMap } from './monthCard';

/** Something was paid at a time (ms): its day counts once, also when the goods come later. */
export function countPayment(player: Player, money: number, time: number): void {
  const activity = activityOf(player, dailyRechargePlan.functionId);
  if (!activity) return;
  const progress = progressIn(player, activity);
  const day = dayStart(time);
  // Two payments of 6 and 30 on one day leave one entry in paidDays and add 36 to the money.
  if (!progress.paidDays.includes(day)) progress.paidDays.push(day);
  progress.money += money;
}

/** Rewards for paying something on many days. */
export const dailyRechargeArea = area({
  events: [dailyRechargePlan],

  handlers: {
    C_DAILY_RECHARGE: (player, { activityId }) => {
      const { money, paidDays, taken } = progressIn(player, openActivity(player, activityId));
      return {
        activityId,
        money: Math.floor(money),
        days: paidDays.length,
        rewardInfo: takenMap(taken.DailyRecharge),
      };
    },
    C_DAILY_RECHARGE_REWARD: (player, { activityId, indexId }, game) => {
      const progress = progressIn(player, openActivity(player, activityId));
      const row = game.tables.row('DailyRecharge', indexId);
      need(row?.activityId === activityId);
      // row.day is a number of paid days, not a date: with 3, three separate days are enough.
      need(progress.paidDays.length >= row.day, Code.early);
      take(progress, 'DailyRecharge', indexId);
      player.bag.give(rewardFor(player, row.rewardItems, row.replaceRewards));
      return { activityId, indexId };
    },
  },
});
