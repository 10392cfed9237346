import { ActorType } from '../../src/core/session/records/kinds';
import { ActorMgr } from '../../src/game/scene/actors/actorMgr';

// Customers who were called and haven't come yet, and how many there are of all.

export const buildingAllOrder = () => ActorMgr.me.arrivals.queued(ActorType.order);
export const buildingOrder = () => buildingAllOrder()[0];
export const buildingSuperOrder = () => ActorMgr.me.arrivals.queued(ActorType.super_order);

export const orderCount = () => ActorMgr.me.getActorsByType(ActorType.order).length;
export const superOrderCount = () => ActorMgr.me.getActorsByType(ActorType.super_order).length;
export const buildingOrderCount = () => buildingAllOrder().length;
export const buildingSuperOrderCount = () => buildingSuperOrder().length;
