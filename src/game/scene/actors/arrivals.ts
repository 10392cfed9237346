import { ActAndFunType } from '../../../core/config/ids';
import { MapUnit, ToftType } from '../../../core/config/mapIds';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { MapLayerBaseType, MapTileSize } from '../../../core/framework/map/mapConstants';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { NpcInfo, NpcStatus } from '../units/npcInfo';
import { actorKinds, layerOf } from './actorKinds';
import { chooseAvatar, isGuideEarly } from './avatarChoice';

const FIRST_ID = 1900001;
const PAUSE = 5000;
const SOON = 1000;
/** The places at the counter for orders. */
export const QUEUE = [0, 1, 2];
/** Rows of the table "Npc". */
const Npc = {
  visitor: 3000,
  order: 3001,
  collector: 3007,
  customer: 3009,
  challenge: 3021,
  limitTask: 3023,
  loong: 3106,
};

const isStaying = ({ status }: NpcInfo) => status < NpcStatus.served;

/** Calls those who come to the garden, and lets them in when it is time. */
export class Arrivals {
  /** Those who come next, and those who can't come until somebody new is unlocked. */
  private queue: NpcInfo[] = [];
  private waiting: NpcInfo[] = [];
  private nextId = FIRST_ID;
  private lastCreateTime = 0;

  start(): void {
    this.lastCreateTime = serverTime();
    this.createCollectActor();
    const hasCustomers = Mgr.way.checkOpen(ActAndFunType.Order_NPC);
    if (hasCustomers) this.createCustomOrder(false);
    if (Mgr.data.Main.isBuildingUnlock(ToftType.BUILDING_ORDER)) {
      for (const k of QUEUE) {
        this.queueOrder({
          status: k === 0 ? NpcStatus.waiting : NpcStatus.coming,
          createTime: this.lastCreateTime + PAUSE * k,
          isGuideAvatar: k === 0 && isGuideEarly(),
          isFirst: k === 0,
        });
      }
      this.createSuperOrders();
    }
    if (hasCustomers) this.createActor(2);
    TimeMgr.me.addSecond(this.onTimerRun, this);
  }

  /** Who was called and hasn't come yet. */
  queued(kind: number): NpcInfo[] {
    return this.queue.filter(({ actorType }) => actorType === kind);
  }

  /** Nobody of this kind comes any more. */
  cancel(kind: number): void {
    this.queue = this.queue.filter(({ actorType }) => actorType !== kind);
  }

  /** Those of a kind who are on the map or on their way. */
  private called(kind: number): NpcInfo[] {
    return [...this.queued(kind), ...Mgr.actor.getActorsByType(kind).map(({ orderInfo }) => orderInfo)];
  }

  private isThere(kind: number): boolean {
    return this.called(kind).length > 0;
  }

  private add(some: Partial<NpcInfo>): void {
    this.queue.push(Object.assign(new NpcInfo(), { entityId: this.nextId++ }, some));
  }

  /** Visitors come one after the other. */
  createActor(count = 1): void {
    for (let i = 0; i < count; i++) {
      this.add({ npcId: Npc.visitor, actorType: ActorType.patrol, createTime: this.lastCreateTime });
      this.lastCreateTime = Math.max(this.lastCreateTime, serverTime()) + PAUSE;
    }
  }

  /** The order building has been opened: its customers are there at once. */
  createFlowerOrders(): void {
    for (const orderIndex of QUEUE) {
      this.queueOrder({
        status: orderIndex === 0 ? NpcStatus.waiting : NpcStatus.coming,
        isGuideAvatar: orderIndex === 0,
      });
    }
  }

  /** Somebody takes the place that has become free. */
  createFlowerOrder(): void {
    this.queueOrder({});
  }

  private queueOrder(some: Partial<NpcInfo>): void {
    const taken = this.called(ActorType.order).filter(isStaying);
    const orderIndex = QUEUE.find((place) => !taken.some((info) => info.orderIndex === place));
    if (orderIndex !== undefined) this.add({ npcId: Npc.order, actorType: ActorType.order, orderIndex, ...some });
  }

  /** One customer for each order of an arrangement. With a fresh list all of them are there already. */
  createCustomOrder(fresh: boolean): void {
    const taken = this.called(ActorType.customer).filter(isStaying);
    const orders = Mgr.data.Main.Order.npcOrderInfos.filter(
      (order) => !taken.some((info) => info.index === order.indexId),
    );
    for (const [i, { indexId: index, taskId, showTime }] of orders.entries()) {
      const isThere = fresh || showTime < this.lastCreateTime;
      this.add({
        npcId: Npc.customer,
        actorType: ActorType.customer,
        index,
        taskId,
        status: isThere ? NpcStatus.waiting : NpcStatus.coming,
        createTime: isThere ? 0 : showTime,
        isGuideAvatar: fresh && i === 0,
      });
    }
  }

  createSuperOrders(): void {
    const taken = this.called(ActorType.super_order);
    for (const superIdx of Mgr.data.Main.Order.challenge.superOrderNpcIds) {
      if (taken.some((info) => info.superIdx === superIdx)) continue;
      const createTime = serverTime() + SOON;
      this.add({ npcId: Npc.challenge, actorType: ActorType.super_order, superIdx, createTime });
    }
  }

  createCollectActor(): void {
    if (this.isThere(ActorType.collect) || !Mgr.way.checkOpen(ActAndFunType.Collect_Actor)) return;
    this.add({ npcId: Npc.collector, actorType: ActorType.collect, funType: MapUnit.Collector });
  }

  createTrain(): void {
    if (this.isThere(ActorType.train) || !Mgr.data.Main.Order.orderShop?.canDo) return;
    this.add({ actorType: ActorType.train });
  }

  createLimitTask(): void {
    if (this.isThere(ActorType.limit_task) || !Mgr.data.Main.LimitTask.id) return;
    this.add({ npcId: Npc.limitTask, actorType: ActorType.limit_task, funType: MapUnit.TaskVisitor });
  }

  createDragonActors(): void {
    if (this.isThere(ActorType.loogn)) return;
    this.add({ npcId: Npc.loong, actorType: ActorType.loogn, createTime: serverTime() + SOON });
  }

  /** Somebody new was unlocked: those who could not come may now. */
  moveWaitingToCreate(): void {
    this.queue.push(...this.waiting.splice(0));
  }

  private onTimerRun(): void {
    const now = serverTime();
    const due = this.queue.filter(({ createTime }) => createTime < now);
    this.queue = this.queue.filter((info) => !due.includes(info));
    for (const info of due) if (!this.createAvatar(info)) this.waiting.push(info);
  }

  private createAvatar(info: NpcInfo): boolean {
    const kind = actorKinds[info.actorType];
    if (!kind || !chooseAvatar(info, Mgr.actor.known)) return false;
    const actor = kind.create();
    actor.init();
    actor.orderInfo = info;
    actor.setUnitId(String(info.entityId));
    actor.setMapLayer(layerOf(kind));
    actor.updateRoads(kind.route(info));
    if (kind.isHigh) {
      const { x, y } = tileToPixel.convert(actor.mapX, actor.mapY);
      // Behind the padlocks.
      Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_BUILDING)?.addChildAt(actor.pos(x, y), 0);
    } else Mgr.scene.addElement(actor);
    actor.y += MapTileSize.TILE_HEIGHT / 2;
    Mgr.actor.add(actor);
    actor.startMove();
    if (info.actorType === ActorType.limit_task) this.pointAtLimitTask();
    return true;
  }

  private pointAtLimitTask(): void {
    if (Mgr.data.Main.LimitTask.isUnexplained) Mgr.way.pointing.showLTHand();
    else Mgr.way.pointing.hideLTHand();
  }
}
