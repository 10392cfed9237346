import type { ballonTime } from '../../../../interface/common';
import { ActAndFunType } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { mapState } from '../garden';
import { NpcRender } from './npcRender';

/** The balloon comes and goes; while it is away it tells when it returns. */
export class BalloonActor extends NpcRender {
  private box: Bound<typeof ballonTime> | null = null;
  private timer = 0;

  override playShow(): void {
    this.setThere(true);
    super.playShow();
  }

  override playHide(): void {
    this.setThere(false);
  }

  /** Its place on the map stays. */
  private setThere(isThere: boolean): void {
    this.visible = true;
    const isShown = isThere || mapState.isStoryShowing;
    (this.player ?? this.tileImage).visible = isShown;
    TimeMgr.me.removeFromSecond(this.timer);
    const isAway = !isShown && Mgr.way.checkOpen(ActAndFunType.Balloon);
    if (isAway && !this.box) {
      this.box = UIPackage.createObject('common', 'ballonTime') as Bound<typeof ballonTime>;
      this.box.setXY(-this.box.width / 2, 20);
      this.news.addChild(this.box.displayObject);
    }
    if (this.box) this.box.visible = isAway;
    if (!isAway) return;
    this.timer = TimeMgr.me.addSecond(this.onTimeRun, this);
    this.onTimeRun();
  }

  private onTimeRun(): void {
    const { balloonTime } = Mgr.data.User;
    const left = Math.max(0, balloonTime - serverTime()) / 1000;
    const isTomorrow = balloonTime === TimeUtil.dayZeroTime(0);
    const text = isTomorrow ? TimeUtil.secondsToHMS(left) : TimeUtil.secondsToMS(left);
    this.box!.timeLab.text = clientText(Words.nextArrival) + text;
  }

  override dispose(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    super.dispose();
  }
}
