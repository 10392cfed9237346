import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { DateUtil } from './dateUtil';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const LOOK = 10_000;

/** Tells when a new half-hour, hour or day begins on the server's clock, within ten seconds. */
export class ClockTimeDispatcher extends AppEventDispatcher {
  static readonly NEXT_HALF_HOUR = 'nextHalfHour';
  static readonly NEXT_HOUR = 'nextHour';
  static readonly NEXT_DAY_UTC = 'nextDayUTC';
  static readonly NEXT_DAY_GMT8 = 'nextDayGMT8';

  static get instance(): ClockTimeDispatcher {
    return SingletonUtil.getSingleton(ClockTimeDispatcher);
  }

  private readonly seen = new Set<string>();

  constructor() {
    super();
    EnterFrameDispatcher.instance.addTimeListener(this, LOOK);
    this.onEnterFrame();
  }

  onEnterFrame(): void {
    const time = DateUtil.getServerTimeInMs();
    if (!this.isNew('hf', time / (HOUR / 2))) return;
    this.fire(ClockTimeDispatcher.NEXT_HALF_HOUR);
    if (!this.isNew('h', time / HOUR)) return;
    this.fire(ClockTimeDispatcher.NEXT_HOUR);
    if (this.isNew('utcd', time / DAY)) this.fire(ClockTimeDispatcher.NEXT_DAY_UTC);
    if (this.isNew('gmt8', (time + 8 * HOUR) / DAY)) this.fire(ClockTimeDispatcher.NEXT_DAY_GMT8);
  }

  private isNew(kind: string, count: number): boolean {
    const key = kind + Math.floor(count);
    if (this.seen.has(key)) return false;
    this.seen.add(key);
    return true;
  }
}
