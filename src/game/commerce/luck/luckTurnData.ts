import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { S_TURNTABLE_LOG } from '../../../core/net/messages';
import { CardLogInfo } from '../../../core/session/records/cardLogInfo';
import { WheelState } from './wheel';

/** The lucky wheel, and the prizes of the lucky draw. */
export class LuckTurnData {
  /** 0 not spun today, 2 done for today, 3 a prize is to be chosen. */
  State = 0;
  /** What the last spin won; 0 for nothing. */
  Id = 0;
  /** When it was paid for (s). */
  Time = 0;
  Logs: CardLogInfo[] = [];
  /** Prizes of the draw that are gone. */
  GettedId: number[] = [];

  Clear(): void {
    this.State = 0;
    this.Id = 0;
    this.Time = 0;
  }

  /** The player has seen what the spin won. One that he bought yesterday doesn't take the place of today's. */
  end(): void {
    if (this.Time && !TimeUtil.IsTheSameDay(1000 * this.Time)) this.Clear();
    else this.State = WheelState.done;
  }

  /** Midnight: the wheel may turn again. What was won and not seen or chosen yet stays. */
  startDay(): void {
    if (this.State === WheelState.done) this.Clear();
  }

  parseLog({ list }: S_TURNTABLE_LOG): void {
    this.Logs = list.map((line) => {
      const log = new CardLogInfo();
      log.setDataLT(line);
      return log;
    });
  }

  ClearGetted(): void {
    this.GettedId = [];
  }

  AddGetted(order: number): void {
    if (!this.GettedId.includes(order)) this.GettedId.push(order);
  }
}
