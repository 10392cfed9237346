import type { Cfg } from '../../../core/config/tables';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { TA_ReportEvent } from '../../../core/platform/reports';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';
import { countDown } from '../../../widgets/countDown';

const SECOND = 1000;

/** The base of an event's pages. They open only while the event takes place, and close with it. */
export abstract class EventPage<UI extends GComponent = any, Data = unknown> extends BaseRender<UI, Data> {
  protected abstract readonly functionId: number;
  protected activity!: Cfg<'Activity'>;
  /** It goes on after the end: with a round that is still played, with the result, or with the next event of its kind. */
  protected readonly staysOpen: boolean = false;

  override awake(): void {
    super.awake();
    const activity = Mgr.way.firstActivity(this.functionId);
    if (!activity || activity.endTime * 1000 <= serverTime()) {
      Msg.promptText(Words.eventIsOver);
      this.end();
      return;
    }
    this.activity = activity;
    if (!this.staysOpen) this.every(SECOND, () => this.hasEnded && this.end());
    this.begin(activity);
  }

  /** Fills the page. */
  protected abstract begin(activity: Cfg<'Activity'>): void;

  protected get activityId(): number {
    return this.activity.activityId;
  }

  protected get hasEnded(): boolean {
    return this.activity.endTime * 1000 <= serverTime();
  }

  /** Tells how long the event still takes. */
  showTime(label: GObject & { text: string }, words: (seconds: number) => string = TimeUtil.secondsToWordDHM): void {
    countDown(this, label, this.activity.endTime * 1000, words);
  }

  /** Reports that the player is here, and shows him round when he comes for the first time. */
  protected welcome(): void {
    const { User, guide } = Mgr.data;
    const { activityId } = this;
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.Activity, { weekly_activity_click: this.functionId });
    if (User.isActIdPlay(activityId)) return;
    User.addActIdPlay(activityId);
    if (this.activity.guide) guide.startupWeak(this.activity.guide);
  }

  /** The event is over, or the next of its kind follows. */
  protected end(): void {
    this.closeMe();
    Mgr.way.updateActivity();
  }
}
