import type { limitTaskTime } from '../../../../interface/common';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { randomNumber } from '../../../core/session/records/numbers';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';
import { keepFromMap } from '../input/keepFromMap';
import { SceneHand } from '../rabbits/sceneHand';
import { SceneActor } from './sceneActor';

const EMOJI = { x: -30, y: -300 };
const ALL_DONE = 1;

/** Brings tasks that must be done in time. */
export class LimitTaskActor extends SceneActor {
  /** It explains itself at the first tap. */
  isShowingDialog = false;
  private box: Bound<typeof limitTaskTime> | null = null;
  private emoji: GLoader | null = null;
  private timer = 0;
  private emojiTimer = 0;

  override updateAvatar(): void {
    this.avatarId = 'npc_02';
    this.box ??= this.createBox();
    TimeMgr.me.removeFromSecond(this.timer);
    this.timer = TimeMgr.me.addSecond(this.onTimeUpdate, this);
    this.onTimeUpdate();
    this.updateRed();
  }

  protected override onMoveComplete(): void {
    this.loopRoute();
  }

  updateRed(): void {
    const { state, min, max } = Mgr.data.Main.LimitTask;
    if (this.box) this.box.redPoint.visible = state === ALL_DONE;
    TimeMgr.me.clearTimeOut(this.emojiTimer);
    if (this.emoji) this.emoji.visible = false;
    if (state !== ALL_DONE) this.emojiTimer = TimeMgr.me.setTimeOut(this.showImg, this, randomNumber(min, max) * 1000);
  }

  showDialog(): void {
    const { box } = this;
    if (!box) return;
    this.isShowingDialog = true;
    box.show.selectedIndex = 1;
    box.desLab.text = clientText(Mgr.cfg.row('LimitTaskInfo', Mgr.data.Main.LimitTask.id)?.say ?? '');
    box.skipLab.text = clientText(Words.tapToContinue);
  }

  override showGuide(): void {
    this.hand ??= SceneHand.create();
    this.hand.stay();
    this.addChild(this.hand);
  }

  override clear(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    TimeMgr.me.clearTimeOut(this.emojiTimer);
    TweenUtil.clearTarget(this.emoji);
    this.emoji = null;
    this.box?.dispose();
    this.box = null;
    this.isShowingDialog = false;
    super.clear();
  }

  private createBox(): Bound<typeof limitTaskTime> {
    const box = UIPackage.createObject('common', 'limitTaskTime') as Bound<typeof limitTaskTime>;
    box.y = -200;
    box.redPoint.visible = false;
    box.dialog.onClick(() => {
      this.isShowingDialog = false;
      box.show.selectedIndex = 0;
      Mgr.module.openModule(ModuleId.LimitTaskModule);
    }, this);
    keepFromMap(box.dialog.displayObject);
    this.addChild(box.displayObject);
    return box;
  }

  private onTimeUpdate(): void {
    const task = Mgr.data.Main.LimitTask;
    const left = task.time - serverTime();
    if (this.box) this.box.timeLab.text = TimeUtil.secondsToHMS(Math.max(0, left / 1000));
    if (left > 0) return;
    TimeMgr.me.removeFromSecond(this.timer);
    // What has been earned waits, however late it is.
    if (task.state === ALL_DONE) return;
    task.clear();
    Mgr.actor.sendAway(ActorType.limit_task);
    Mgr.module.closeModule(ModuleId.LimitTaskModule);
    controllers.main.getLimitTask();
  }

  /** A face that pulses twice, now and then. */
  private showImg(): void {
    this.emoji ??= this.stateIcon.show('emoji1', EMOJI.x, EMOJI.y);
    const { emoji } = this;
    emoji.visible = true;
    // Her words can be tapped also while she makes a face.
    if (this.box) this.addChild(this.box.displayObject);
    const large = { scaleX: 1.2, scaleY: 1.2, x: EMOJI.x - 7.9, y: EMOJI.y - 7.4 };
    const plain = { scaleX: 1, scaleY: 1, ...EMOJI };
    TweenUtil.clearTarget(emoji);
    TweenUtil.get(emoji)
      .to(large, 500)
      .to(plain, 500)
      .to(large, 500)
      .to(plain, 500)
      .call(() => this.updateRed());
  }
}
