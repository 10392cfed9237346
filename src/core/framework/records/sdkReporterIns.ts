import { SingletonUtil } from '../pools/singleton';
import { serverTime } from '../time/serverTime';

/** Resource flows happen at every tap: each is reported once a minute. */
const limited = new Set(['water_flow', 'coin_flow', 'speed_flow', 'coupon_flow']);
const PAUSE = 60_000;

/** Reports what players do to the analytics of the platform. */
export class SdkReporterIns {
  static get me(): SdkReporterIns {
    return SingletonUtil.getSingleton(SdkReporterIns);
  }

  /** Takes the records as JSON texts; the platform puts its bridge here. */
  send: (record: string) => void = () => {};

  /** Flow event -> the time before which it is not sent again. */
  private readonly pauses = new Map<string, number>();

  reportAnalytics_Event(event: string, value: unknown): void {
    if (limited.has(event)) {
      const now = serverTime();
      if ((this.pauses.get(event) ?? now) > now) return;
      this.pauses.set(event, now + PAUSE);
    }
    this.send(JSON.stringify({ state: 'custom', event, value }));
  }

  reportAnalytics_User(type: 'userSetOnce' | 'userSet' | 'userAdd', event: string, value: unknown): void {
    this.send(JSON.stringify({ state: 'userReport', type, event, value }));
  }
}
