import { Edispatch } from '../../ui/notify/edispatch';
import type { RedDot } from '../feature';
import { features } from '../features';

/** What a red point tells of: something to claim, to answer or to do. */
export const RedPointType = {
  DAILY_TASK: 0,
  ROAD: 1,
  MAIL: 2,
  FIRST_RECHARGE: 3,
  SEVENDAY_TASK: 4,
  BMC_REWARD: 5,
  FRIEND: 6,
  GUILD_APPLY: 7,
  GUILD_UPGRADE: 8,
  GUILD_UPGRADE_JOIN: 9,
  GUILD_UPGRADE_REWARD: 10,
  FF_BOX_REWARD: 11,
  FF_UPGRADE: 12,
  FF_RECRUIT: 13,
  FF_LOG: 14,
  CHRIS_REWARD: 15,
  CHRIS_TASK: 16,
  CHRIS_RECORD: 17,
  CHRIS_COMPOSE: 18,
  AMAZING_BOX: 19,
  EF_TASK: 20,
  AG_TASK: 21,
  FLOWERACT: 22,
  FG_TASK: 23,
} as const;

/** Which red points show. The server only sets them; each feature clears its own. */
export class RedPointData {
  private readonly shown = new Set<number>();
  /** What the server has told of features whose code isn't there yet. */
  private early: readonly number[] = [];

  setRedPoint(type: number, isShown: boolean): void {
    if (isShown) this.shown.add(type);
    else this.shown.delete(type);
  }

  isRedPoint(type: number): boolean {
    return this.shown.has(type);
  }

  /** Takes the server's dots, and those that waited for their feature. */
  parseReds(ids: readonly number[] = []): void {
    const dots: Record<number, RedDot> = Object.assign({}, ...features.map(({ redDots }) => redDots));
    const told = [...new Set([...this.early, ...ids])];
    this.early = told.filter((id) => !dots[id]);
    for (const id of told) {
      if (!dots[id]) continue;
      const [point, notification] = dots[id];
      this.setRedPoint(point, true);
      Edispatch.me.dispatch(notification);
    }
  }
}
