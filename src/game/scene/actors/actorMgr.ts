import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { storage } from '../../../engine/display/storage';
import { NpcStatus } from '../units/npcInfo';
import { Arrivals, QUEUE } from './arrivals';
import { CHALLENGE_AVATAR } from './avatarChoice';
import { AvatarUnlocks } from './avatarUnlocks';
import type { CustomerActor, SuperOrderActor } from './orderWalkers';
import type { SceneActor } from './sceneActor';

/** Who walks in the garden. */
export class ActorMgr {
  readonly arrivals = new Arrivals();
  readonly known = new AvatarUnlocks();

  /** Walkers on the map by id. */
  private readonly live = new Map<number, SceneActor>();
  /** Customers who have left the queue and walk away. */
  private readonly leaving = new Map<number, SceneActor>();
  private isHide = false;

  static get me(): ActorMgr {
    return SingletonUtil.getSingleton(ActorMgr);
  }

  // Who is there

  /** In the order in which they were called. */
  get actors(): SceneActor[] {
    return [...this.live.values()].sort((a, b) => a.orderInfo.entityId - b.orderInfo.entityId);
  }

  add(actor: SceneActor): void {
    this.live.set(actor.orderInfo.entityId, actor);
    actor.visible = !this.isHide;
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

  hideNpc(): void {
    this.setHidden(true);
  }
  /** In a friend's garden they stay away, whatever has closed there. */
  showNpc(): void {
    this.setHidden(!Mgr.data.Main.Home.isHome);
  }
  private setHidden(isHide: boolean): void {
    this.isHide = isHide;
    for (const actor of this.everybody) actor.visible = !isHide;
  }

  updateUnlock(): void {
    for (const actor of this.actors) actor.updateUnlock();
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

  /** Who asked for a challenge leaves. */
  removeSuperActor(): void {
    storage.remove(CHALLENGE_AVATAR);
    for (const actor of this.getActorsByType(ActorType.super_order)) {
      this.removeActor(actor);
      actor.destroy();
    }
  }

  refreshSuperActor(): void {
    for (const actor of this.getActorsByType(ActorType.super_order)) (actor as SuperOrderActor).freshTime();
  }

  /** Nobody of a kind is there any more, or on the way. */
  sendAway(kind: number): void {
    this.arrivals.cancel(kind);
    for (const actor of this.getActorsByType(kind)) actor.recover();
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
}

function takeOff(actor: SceneActor): void {
  if (actor.getMapLayer() === MapLayerBaseType.UNIT) Mgr.scene.removeElement(MapLayerBaseType.UNIT, actor.getUnitId());
  else actor.removeSelf();
}
