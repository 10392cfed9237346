import { dailyRechargePlan } from '../../../../src/game/commerce/dailyRecharge/plan';
import { area } from '../../area';
import { dayStart } from '../../days';
import { activityOf, openActivity } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

interface Progress {
  money: number;
  days: number;
  /** The last day on which something was paid (ms). */
  last: number;
  /** When each reward was taken, by row. */
  taken: Record<number, number>;
}

const payments = statePart('dailyRecharge', () => ({ progress: {} as Record<number, Progress> }));

const progressIn = (player: Player, activityId: number): Progress =>
  (payments(player).progress[activityId] ??= { money: 0, days: 0, last: 0, taken: {} });

/** Something was paid at a time (ms): its day counts once, also when the goods come later. */
export function countPayment(player: Player, money: number, time: number): void {
  const activity = activityOf(player, dailyRechargePlan.functionId);
  if (!activity) return;
  const progress = progressIn(player, activity.activityId);
  const day = dayStart(time);
  if (progress.last < day) {
    progress.last = day;
    progress.days++;
  }
  progress.money += money;
}

/** Rewards for paying something on many days. */
export const dailyRechargeArea = area({
  events: [dailyRechargePlan],

  handlers: {
    C_DAILY_RECHARGE: (player, { activityId }) => {
      openActivity(player, activityId);
      const { money, days, taken } = progressIn(player, activityId);
      return { activityId, money: Math.floor(money), days, rewardInfo: JSON.stringify(taken) };
    },
    C_DAILY_RECHARGE_REWARD: (player, { activityId, indexId }, game) => {
      openActivity(player, activityId);
      const row = game.tables.row('DailyRecharge', indexId);
      need(row?.activityId === activityId);
      const { days, taken } = progressIn(player, activityId);
      need(!(indexId in taken), Code.taken);
      need(days >= row.day, Code.early);
      taken[indexId] = game.now;
      player.bag.give(row.rewardItems);
      return { activityId, indexId };
    },
  },

  /** Only the activity that runs is remembered. */
  login(player) {
    const { progress } = payments(player);
    const running = activityOf(player, dailyRechargePlan.functionId)?.activityId;
    for (const id of Object.keys(progress).map(Number)) if (id !== running) delete progress[id];
  },
});
