import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { MapUnit, ToftType } from '../../../core/config/mapIds';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { MapLayerBaseType, MapTileSize } from '../../../core/framework/map/mapConstants';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { storage } from '../../../engine/display/storage';
import { NpcInfo, NpcStatus } from '../units/npcInfo';
import { actorKinds, layerOf } from './actorKinds';
import { CHALLENGE_AVATAR, chooseAvatar, isGuideEarly } from './avatarChoice';
import { AvatarUnlocks } from './avatarUnlocks';
import type { CustomerActor, SuperOrderActor } from './orderWalkers';
import type { SceneActor } from './sceneActor';

const FIRST_ID = 1900001;
const PAUSE = 5000;
const SOON = 1000;
const QUEUE = [0, 1, 2];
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

/** Decides who walks in the garden, and when. */
export class ActorMgr extends AvatarUnlocks {
  /** Walkers on the map by id. */
  private readonly live = new Map<number, SceneActor>();
  /** Customers who have left the queue and walk away. */
  private readonly leaving = new Map<number, SceneActor>();
  /** Those who come next, and those who can't come until somebody new is unlocked. */
  private queue: NpcInfo[] = [];
  private waiting: NpcInfo[] = [];
  private nextId = FIRST_ID;
  private lastCreateTime = 0;
  private isHide = false;
  private haveCollect = false;

  static get me(): ActorMgr {
    return SingletonUtil.getSingleton(ActorMgr);
  }

  startup(): void {
    this.clearAvatars();
    this.live.clear();
    this.leaving.clear();
    this.queue = [];
    this.waiting = [];
    this.nextId = FIRST_ID;
    this.haveCollect = false;
  }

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

  // Who comes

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
    const taken = [...this.queued(ActorType.order).filter(isStaying), ...this.infosOf(ActorType.order)];
    const orderIndex = QUEUE.find((place) => !taken.some((info) => info.orderIndex === place));
    if (orderIndex !== undefined) this.add({ npcId: Npc.order, actorType: ActorType.order, orderIndex, ...some });
  }

  /** One customer for each order of an arrangement. With a fresh list all of them are there already. */
  createCustomOrder(fresh: boolean): void {
    const taken = [...this.queued(ActorType.customer), ...this.infosOf(ActorType.customer)].filter(isStaying);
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
    const taken = [...this.queued(ActorType.super_order), ...this.infosOf(ActorType.super_order)];
    for (const superIdx of Mgr.data.Main.Order.superOrderNpcIds) {
      if (taken.some((info) => info.superIdx === superIdx)) continue;
      const createTime = serverTime() + SOON;
      this.add({ npcId: Npc.challenge, actorType: ActorType.super_order, superIdx, createTime });
    }
  }

  createCollectActor(): void {
    if (this.haveCollect || !Mgr.way.checkOpen(ActAndFunType.Collect_Actor)) return;
    this.haveCollect = true;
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

  private isThere(kind: number): boolean {
    return this.queued(kind).length > 0 || this.getActorsByType(kind).length > 0;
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
    if (!kind || !chooseAvatar(info, this)) return false;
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
    this.live.set(info.entityId, actor);
    actor.visible = !this.isHide;
    actor.startMove();
    if (info.actorType === ActorType.limit_task) this.pointAtLimitTask();
    return true;
  }

  private pointAtLimitTask(): void {
    if (Mgr.data.Main.LimitTask.isUnexplained) Mgr.way.pointing.showLTHand();
    else Mgr.way.pointing.hideLTHand();
  }

  // Who goes

  /** An order was filled: the customer leaves the counter, and the others move up. */
  moveOrderNPC(): void {
    const at = (place: number) =>
      this.getActorsByType(ActorType.order).find(
        ({ orderInfo }) => orderInfo.orderIndex === place && orderInfo.status !== NpcStatus.served,
      );
    const [first, ...behind] = QUEUE.map(at);
    for (const [place, actor] of behind.entries()) {
      if (!actor) continue;
      actor.addRoads(Mgr.route.getFlowerRankPoints(place));
      actor.orderInfo.orderIndex = place;
      actor.moveNext();
    }
    if (!first) return;
    first.orderInfo.status = NpcStatus.served;
    first.moveEnd();
  }

  moveTrain(): void {
    for (const train of this.getActorsByType(ActorType.train)) {
      train.orderInfo.status = NpcStatus.served;
      train.moveEnd();
    }
  }

  /** A customer was served or refused, and goes. */
  updateState(index: number, status: number): void {
    const actor = this.getActorByType(ActorType.customer, index) as CustomerActor | undefined;
    if (!actor) return;
    actor.orderInfo.status = status;
    actor.updateState();
    actor.updateRoads(Mgr.route.getOrderRoute(status, index));
    actor.startMove();
  }

  /** The challenge is over. Its slots count as used. */
  removeSuperActor(): void {
    storage.remove(CHALLENGE_AVATAR);
    const { Order } = Mgr.data.Main;
    Order.endTime = 0;
    for (const actor of this.getActorsByType(ActorType.super_order)) {
      const condition = Config.OrderC.challengingCondition[actor.orderInfo.superIdx - 1];
      if (condition > 0 && !Order.completeChallengeOrders.includes(condition)) {
        Order.completeChallengeOrders.push(condition);
      }
      this.removeActor(actor);
      actor.destroy();
    }
  }

  refreshSuperActor(): void {
    for (const actor of this.getActorsByType(ActorType.super_order)) (actor as SuperOrderActor).freshTime();
  }

  removeLimitTaskActor(): void {
    this.queue = this.queue.filter(({ actorType }) => actorType !== ActorType.limit_task);
    for (const actor of this.getActorsByType(ActorType.limit_task)) actor.recover();
  }

  /** Takes a walker off the map. */
  removeActor(actor: SceneActor): void {
    if (!actor.hasInfo) return;
    this.live.delete(actor.orderInfo.entityId);
    takeOff(actor);
  }

  /** A customer has left the queue, and is still on the map. */
  leaveQueue(actor: SceneActor): void {
    const { entityId } = actor.orderInfo;
    this.live.delete(entityId);
    this.leaving.set(entityId, actor);
  }

  leaveMap(actor: SceneActor): void {
    this.leaving.delete(actor.orderInfo.entityId);
    takeOff(actor);
  }

  removeTrain(actor: SceneActor): void {
    this.removeActor(actor);
    actor.destroy();
  }

  // Who is there

  /** In the order in which they were called. */
  get actors(): SceneActor[] {
    return [...this.live.values()].sort((a, b) => a.orderInfo.entityId - b.orderInfo.entityId);
  }

  /** With those who are leaving. */
  private get everybody(): SceneActor[] {
    return [...this.live.values(), ...this.leaving.values()];
  }

  getActorsByType(kind: number): SceneActor[] {
    return this.actors.filter(({ orderInfo }) => orderInfo.actorType === kind);
  }

  /** The last who came; of the shop customers the one with an order. */
  getActorByType(kind: number, index?: number): SceneActor | undefined {
    const isMeant = ({ orderInfo }: SceneActor) => kind !== ActorType.customer || orderInfo.index === index;
    return this.getActorsByType(kind).findLast(isMeant);
  }

  private infosOf(kind: number): NpcInfo[] {
    return this.getActorsByType(kind).map(({ orderInfo }) => orderInfo);
  }

  /** Who was called and hasn't come yet. */
  queued(kind: number): NpcInfo[] {
    return this.queue.filter(({ actorType }) => actorType === kind);
  }

  get orderCount(): number {
    return this.getActorsByType(ActorType.order).length;
  }
  get superOrderCount(): number {
    return this.getActorsByType(ActorType.super_order).length;
  }
  get buildingOrderCount(): number {
    return this.queued(ActorType.order).length;
  }
  get buildingSuperOrderCount(): number {
    return this.queued(ActorType.super_order).length;
  }

  hideNpc(): void {
    this.setHidden(true);
  }
  showNpc(): void {
    this.setHidden(false);
  }
  private setHidden(isHide: boolean): void {
    this.isHide = isHide;
    for (const actor of this.everybody) actor.visible = !isHide;
  }

  updateUnlock(): void {
    for (const actor of this.actors) actor.updateUnlock();
  }
}

function takeOff(actor: SceneActor): void {
  if (actor.getMapLayer() === MapLayerBaseType.UNIT) Mgr.scene.removeElement(MapLayerBaseType.UNIT, actor.getUnitId());
  else actor.removeSelf();
}
