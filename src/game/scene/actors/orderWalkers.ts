import type { superOrderTime } from '../../../../interface/common';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { NpcStatus } from '../units/npcInfo';
import { TabelFlower } from '../units/tabelFlower';
import { SceneActor } from './sceneActor';

/** Comes for a flower arrangement. */
export class CustomerActor extends SceneActor {
  private drawn = -1;
  private wish: TabelFlower | null = null;
  private iconTimer = 0;

  override updateState(): void {
    const { status, taskId } = this.orderInfo;
    if (status === this.drawn) return;
    this.drawn = status;
    this.updateHeadIcon([undefined, 'acceptTask', 'smile', 'cry'][status]);
    if (status === NpcStatus.waiting) {
      this.wish ??= new TabelFlower();
      this.wish.pos(0, -225).scaleTo(0.7);
      this.wish.updateIcon(taskId);
      this.addChild(this.wish);
      this.startHello();
    } else this.dropWish();
    if (status >= NpcStatus.served) {
      this.endHello();
      this.iconTimer = TimeMgr.me.setTimeOut(() => this.icon.clear(), this, 1000);
    }
  }

  protected override onMoveComplete(): void {
    const { orderInfo } = this;
    if (orderInfo.status === NpcStatus.coming) {
      orderInfo.status = NpcStatus.waiting;
      this.updateState();
    } else if (orderInfo.status >= NpcStatus.served) {
      if (this.hasNode) this.moveNextNode();
      else this.recover();
    }
  }

  override clear(): void {
    TimeMgr.me.clearTimeOut(this.iconTimer);
    this.drawn = -1;
    this.dropWish();
    super.clear();
  }

  private dropWish(): void {
    this.wish?.destroy();
    this.wish = null;
  }
}

/** Queues at the order counter. */
export class OrderActor extends SceneActor {
  private iconTimer = 0;

  /** Who is there from the start stands at the counter already. */
  override updateRoads(route: readonly number[]): void {
    super.updateRoads(route);
    const { orderIndex, status } = this.orderInfo;
    if (orderIndex !== 0 || status !== NpcStatus.waiting || this.route.length === 0) return;
    this.index = this.route.length / 2;
    this.setTile(...(this.route.slice(-2) as [number, number]));
  }

  override updateState(): void {
    this.updateOrderIcon();
  }

  override updateUnlock(): void {
    this.updateOrderIcon();
  }

  updateOrderIcon(): void {
    TimeMgr.me.clearTimeOut(this.iconTimer);
    const state = this.stateName();
    this.updateHeadIcon(state && 'acceptTask');
    this.updateStateIcon(state);
    if (state !== 'complete_icon') return;
    this.iconTimer = TimeMgr.me.setTimeOut(
      () => {
        this.updateHeadIcon();
        this.updateStateIcon();
      },
      this,
      3000,
    );
  }

  private stateName(): string | undefined {
    if (!this.hasInfo) return undefined;
    if (Mgr.actor.known.isShowingUnlock(this.avatarId)) return 'unlock_icon';
    if (this.orderInfo.orderIndex !== 0) return undefined;
    return [undefined, 'order_icon', 'complete_icon'][this.orderInfo.status];
  }

  protected override onMoveComplete(): void {
    const { orderInfo } = this;
    if (orderInfo.orderIndex !== 0) {
      if (this.hasNode) this.moveNextNode();
      else if (this.player) this.player.scaleX = -1;
    } else if (orderInfo.status === NpcStatus.coming) {
      if (this.hasNode) {
        this.moveNextNode();
        return;
      }
      orderInfo.status = NpcStatus.waiting;
      this.updateOrderIcon();
      SoundMgr.me.playEffect('Sound_AeolianBells_01');
      this.startHello();
    } else if (orderInfo.status >= NpcStatus.served) {
      Mgr.actor.leaveMap(this);
      this.recover();
      Mgr.actor.arrivals.createFlowerOrder();
    }
  }

  /** Leaves for any of the places where customers leave. */
  override moveEnd(): void {
    this.updateOrderIcon();
    this.endHello();
    Mgr.actor.leaveQueue(this);
    const [x, y] = Mgr.route.getOrderBackPoints();
    this.index = this.route.length / 2;
    this.moveTo(x, y);
  }

  override clear(): void {
    TimeMgr.me.clearTimeOut(this.iconTimer);
    super.clear();
  }

  /** Whoever leaves has been taken off the map already. */
  override reset(): this {
    this.clear();
    return this;
  }
}

/** Asks for the timed challenge, and shows how long it still runs. */
export class SuperOrderActor extends SceneActor {
  private effect: BaseAnimation | null = null;
  private box: Bound<typeof superOrderTime> | null = null;
  private timer = 0;

  override updateAvatar(): void {
    super.updateAvatar();
    if (this.effect) return;
    this.effect = BaseAnimation.create('skel');
    this.effect.play('animation', -1);
    this.effect.load('super_order', 'effect');
    this.addChild(this.effect);
    this.box = UIPackage.createObject('common', 'superOrderTime') as Bound<typeof superOrderTime>;
    this.box.y = 40;
    this.box.visible = false;
    this.addChild(this.box.displayObject);
  }

  override updateState(): void {
    this.freshTime();
  }

  protected override onMoveComplete(): void {
    this.loopRoute();
  }

  freshTime(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    this.timer = TimeMgr.me.addSecond(this.onTimeRun, this);
    this.onTimeRun();
  }

  private onTimeRun(): void {
    const { box } = this;
    if (!box) return;
    const left = Mgr.data.Main.Order.challenge.endTime - serverTime();
    box.visible = left > 0;
    if (left <= 0) {
      TimeMgr.me.removeFromSecond(this.timer);
      return;
    }
    box.timeLab.text = TimeUtil.secondsToMS(left / 1000);
    box.img_time.x = -(box.timeLab.width + box.img_time.width) / 2;
    box.timeLab.x = box.img_time.x + box.img_time.width;
  }

  override clear(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    this.effect?.recover();
    this.effect = null;
    this.box?.dispose();
    this.box = null;
    super.clear();
  }

  override reset(): this {
    this.clear();
    return this;
  }
}
