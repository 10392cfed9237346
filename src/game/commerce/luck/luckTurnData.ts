import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { S_TURNTABLE_LOG, turntable } from '../../../core/net/messages';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { WheelState } from './wheel';

/** The lucky wheel, and the prizes of the lucky draw. */
export class LuckTurnData {
  /** 0 not spun today, 2 done for today, 3 a prize is to be chosen. */
  state = 0;
  /** What the last spin won; 0 for nothing. */
  id = 0;
  /** When it was paid for (s). */
  time = 0;
  logs: turntable.LOG[] = [];
  /** Prizes of the draw that are gone. */
  takenId: number[] = [];

  clear(): void {
    this.state = 0;
    this.id = 0;
    this.time = 0;
  }

  /** The player has seen what the spin won. One that he bought yesterday doesn't take the place of today's. */
  end(): void {
    if (this.time && !TimeUtil.isTheSameDay(1000 * this.time)) this.clear();
    else this.state = WheelState.done;
  }

  /** Midnight: the wheel may turn again. What was won and not seen or chosen yet stays. */
  startDay(): void {
    if (this.state !== WheelState.done) return;
    this.clear();
    Edispatch.me.dispatch(CommonActivityCmd.LUCK_TURN_UPDATE);
  }

  parseLog({ list }: S_TURNTABLE_LOG): void {
    this.logs = list;
  }

  clearTaken(): void {
    this.takenId = [];
  }

  addTaken(order: number): void {
    if (!this.takenId.includes(order)) this.takenId.push(order);
  }
}
