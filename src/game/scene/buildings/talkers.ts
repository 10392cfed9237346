import type { trainTime } from '../../../../interface/main';
import { Avatar } from '../../../core/config/mapIds';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { anyOf, SpeechCloud } from '../actors/attachments';
import { NpcStatus } from '../units/npcInfo';
import { NpcRender } from './npcRender';

/** Speaks when it is tapped, if it has anything to say. */
export class TempBuildActor extends NpcRender {
  private readonly cloud = new SpeechCloud(this, () => this.npcId);

  showTip2(): void {
    if (!this.row?.showDes) return;
    this.cloud.say((keys) => this.choose(keys));
  }

  protected choose(keys: readonly string[]): string | undefined {
    return anyOf(keys);
  }

  override dispose(): void {
    this.cloud.dispose();
    super.dispose();
  }
}

/** Tells whether somebody waits at its counter. */
export class OrderBuildActor extends TempBuildActor {
  protected override choose(keys: readonly string[]): string | undefined {
    const customers = Mgr.actor.getActorsByType(ActorType.order);
    const isWaited = customers.some(
      ({ orderInfo }) => orderInfo.orderIndex === 0 && orderInfo.status === NpcStatus.waiting,
    );
    return keys[isWaited ? 0 : 1];
  }
}

/** Sells arrangements, and speaks now and then. */
export class CashierActor extends NpcRender {
  private readonly cloud = new SpeechCloud(this, () => this.npcId);
  private timer = 0;

  protected override drawNpc(): void {
    super.drawNpc();
    this.updateUnlock();
  }

  /** Nobody stands there until the player has met her. */
  override updateUnlock(): void {
    if (this.player) this.player.visible = Mgr.actor.known.isUnlock(Avatar.Cashier);
    this.startShowTip();
  }

  private startShowTip(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.cloud.hide();
    if (!this.row?.showDes || !this.player?.visible) return;
    const speak = () => this.cloud.say(anyOf, () => this.startShowTip());
    this.timer = TimeMgr.me.setTimeOut(speak, this, this.row.desLoopTime);
  }

  override dispose(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.cloud.dispose();
    super.dispose();
  }
}

/** Tells when the next train comes. */
export class StationActor extends NpcRender {
  private tip: Bound<typeof trainTime> | null = null;
  private timer = 0;

  override updateTime(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    if (!this.tip) {
      this.tip = UIPackage.createObject('main', 'trainTime') as Bound<typeof trainTime>;
      this.tip.setXY(-50, 50);
      this.news.addChild(this.tip.displayObject);
    }
    this.timer = TimeMgr.me.addSecond(this.onTimeRun, this);
    this.onTimeRun();
  }

  private onTimeRun(): void {
    const left = (Mgr.data.Main.Order.orderShop?.nextTime ?? 0) - serverTime();
    this.tip!.visible = left > 0;
    if (left > 0) this.tip!.timeLab.text = TimeUtil.secondsToHMS(left / 1000);
    else TimeMgr.me.removeFromSecond(this.timer);
  }

  override dispose(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    super.dispose();
  }
}
