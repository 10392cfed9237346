import type { Cfg } from '../../../core/config/tables';
import { jsonMap } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_DAILY_RECHARGE } from '../../../core/net/messages';

interface State {
  money: number;
  days: number;
  /** The flower that is kept for the player, and when each reward was taken, by row. */
  chosen: Record<string, number>;
  taken: Record<string, number>;
}

/** On how many days the player has paid something, and the rewards for it, by activity. */
export class DailyRechargeData {
  private readonly states = new Map<number, State>();

  parseInfo({ activityId, money, days, selectId, rewardInfo }: S_DAILY_RECHARGE): void {
    this.states.set(activityId, { money, days, chosen: jsonMap(selectId), taken: jsonMap(rewardInfo) });
  }

  money(activityId: number): number {
    return this.states.get(activityId)?.money ?? 0;
  }

  day(activityId: number): number {
    return this.states.get(activityId)?.days ?? 0;
  }

  /** 0 while nothing is chosen. */
  selectId(activityId: number, rowId: number): number {
    return Number(this.states.get(activityId)?.chosen[rowId] ?? 0);
  }

  isTaken(activityId: number, rowId: number): boolean {
    return Number(this.states.get(activityId)?.taken[rowId] ?? 0) !== 0;
  }

  /** The player has paid on enough days, and the reward is still there. */
  readonly canTake = ({ activityId, id, day }: Cfg<'DailyRecharge'>): boolean =>
    this.day(activityId) >= day && !this.isTaken(activityId, id);

  addTaken(activityId: number, rowId: number): void {
    const state = this.states.get(activityId) ?? { money: 0, days: 0, chosen: {}, taken: {} };
    this.states.set(activityId, state);
    state.taken[rowId] = serverTime();
  }
}
