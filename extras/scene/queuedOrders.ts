import { ActorType } from '../../src/core/session/records/kinds';
import { ActorMgr } from '../../src/game/scene/actors/actorMgr';

// Customers who were called and haven't come yet.

export const buildingAllOrder = () => ActorMgr.me.queued(ActorType.order);
export const buildingOrder = () => buildingAllOrder()[0];
export const buildingSuperOrder = () => ActorMgr.me.queued(ActorType.super_order);
