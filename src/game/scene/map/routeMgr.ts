import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { Mgr } from '../../../core/session/locator/mgr';

/** A flat list of tiles: x0, y0, x1, y1 … */
export type Route = number[];

/** Whose road a row is. */
const RouteType = {
  visitor: 1,
  orderBirth: 2,
  orderCome: 3,
  orderBack: 4,
  collector: 5,
  rabbits: 6,
  queue: 7,
  queueBack: 10,
  train: 11,
  limitTask: 12,
  challenge: 13,
  loong: 14,
} as const;

/** The roads of shop customers by how far they have come: coming, waiting, served, refused. */
const orderRoads = [RouteType.orderCome, RouteType.orderBirth, RouteType.orderBack, RouteType.orderBack];

const QUEUE_PLACES = 3;

/** The roads on which the characters of the garden walk. */
export class RouteMgr {
  /** Type -> index -> road. Types that have one road keep the last of them under 0. */
  private routes = new Map<number, Map<number, Route>>();
  private next = 0;

  static get me(): RouteMgr {
    return SingletonUtil.getSingleton(RouteMgr);
  }

  setup(): void {
    this.next = 0;
    this.routes = new Map();
    for (const { type, index, paths } of Mgr.cfg.rows('Route')) {
      if (!this.routes.has(type)) this.routes.set(type, new Map());
      const ofType = this.routes.get(type)!;
      let key = 0;
      if (type <= RouteType.orderBack) key = index;
      else if (type === RouteType.challenge) key = ofType.size + 1;
      ofType.set(key, JSON.parse(paths));
    }
  }

  private of(type: number, index = 0): Route | undefined {
    return this.routes.get(type)?.get(index);
  }

  /** The visitors take their roads in turn. */
  getRoute(): Route | undefined {
    if (this.next >= (this.routes.get(RouteType.visitor)?.size ?? 0)) this.next = 0;
    return this.of(RouteType.visitor, this.next++);
  }

  /** The road of a shop customer. */
  getOrderRoute(status: number, index: number): Route | undefined {
    return this.of(orderRoads[status], index);
  }

  /** To a place of the queue at the order desk, 0 being the desk itself. */
  getFlowerNpcPathByIndex(place: number): Route | undefined {
    return place >= 0 && place < QUEUE_PLACES ? (this.of(RouteType.queue + place) ?? []) : undefined;
  }

  getFlowerRankPoints(place: number): Route {
    return this.getFlowerNpcPathByIndex(place)?.slice(-2) ?? [];
  }

  /** Where a customer of the order desk leaves. */
  getOrderBackPoints(): Route {
    const points = this.of(RouteType.queueBack) ?? [];
    const index = 2 * Math.floor((points.length / 2) * Math.random());
    return points.slice(index, index + 2);
  }

  getSuperNpcPathByIndex(slot: number): Route {
    return this.of(RouteType.challenge, slot) ?? [];
  }

  getCollectOrderPaths(): Route | undefined {
    return this.of(RouteType.collector);
  }

  get rabbitPoints(): Route | undefined {
    return this.of(RouteType.rabbits);
  }

  getTrainWays(): Route {
    return this.of(RouteType.train) ?? [];
  }

  getLimitTaskPaths(): Route | undefined {
    return this.of(RouteType.limitTask);
  }

  getLoongPaths(): Route {
    return this.of(RouteType.loong) ?? [];
  }
}
