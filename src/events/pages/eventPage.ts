import type { Cfg } from '../../config/tables';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { countDown } from '../../hud/widgets/countDown';
import { Msg } from '../../platform/prompt/msg';
import { Mgr } from '../../session/locator/mgr';
import type { GComponent } from '../../toolkit/component';
import type { GObject } from '../../toolkit/object';
import { BaseRender } from '../../ui/screen/baseRender';

/** The base of an event's pages. They open only while the event takes place, and close with it. */
export abstract class EventPage<UI extends GComponent = any, Data = any> extends BaseRender<UI, Data> {
  protected abstract readonly functionId: number;
  protected activity!: Cfg<'Activity'>;

  override awake(): void {
    super.awake();
    const activity = Mgr.way.firstActivity(this.functionId);
    if (!activity || activity.endTime * 1000 <= serverTime()) {
      Msg.prompLang('event_over');
      this.end();
      return;
    }
    this.activity = activity;
    this.begin(activity);
  }

  /** Fills the page. */
  protected abstract begin(activity: Cfg<'Activity'>): void;

  protected get activityId(): number {
    return this.activity.activityId;
  }

  /** Tells how long the event still takes. The page closes with it. */
  showTime(label: GObject & { text: string }, words: (seconds: number) => string = TimeUtil.SecondsToWordDHM): void {
    countDown(this, label, this.activity.endTime * 1000, words, () => this.end());
  }

  /** The event is over, or the next of its kind follows. */
  protected end(): void {
    this.closeMe();
    Mgr.way.UpdateActivity();
  }
}
