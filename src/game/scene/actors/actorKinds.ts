import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { NpcInfo } from '../units/npcInfo';
import { LimitTaskActor } from './limitTaskActor';
import { CustomerActor, OrderActor, SuperOrderActor } from './orderWalkers';
import type { SceneActor } from './sceneActor';
import { TrainActor } from './trainActor';
import { CollectActor, LoongnActor, PatrolActor } from './visitors';

export interface ActorKind {
  create(): SceneActor;
  route(info: NpcInfo): readonly number[] | undefined;
  /** Over the others. */
  isHigh?: boolean;
}

const route = () => Mgr.route;

/** What each kind of walker is, and where it walks. */
export const actorKinds: Record<number, ActorKind | undefined> = {
  [ActorType.patrol]: { create: () => PatrolActor.create(), route: () => route().getRoute() },
  [ActorType.customer]: {
    create: () => CustomerActor.create(),
    route: ({ status, index }) => route().getOrderRoute(status, index),
  },
  [ActorType.super_order]: {
    create: () => SuperOrderActor.create(),
    route: ({ superIdx }) => route().getSuperNpcPathByIndex(superIdx),
  },
  [ActorType.order]: {
    create: () => OrderActor.create(),
    route: ({ orderIndex }) => route().getFlowerNpcPathByIndex(orderIndex),
  },
  [ActorType.collect]: { create: () => CollectActor.create(), route: () => route().getCollectOrderPaths() },
  [ActorType.train]: { create: () => TrainActor.create(), route: () => route().getTrainWays(), isHigh: true },
  [ActorType.limit_task]: {
    create: () => LimitTaskActor.create(),
    route: () => route().getLimitTaskPaths(),
    isHigh: true,
  },
  [ActorType.loogn]: { create: () => LoongnActor.create(), route: () => route().getLoongPaths() },
};

export const layerOf = ({ isHigh }: ActorKind): string => (isHigh ? MapLayerBaseType.BUILDING : MapLayerBaseType.UNIT);
