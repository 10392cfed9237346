import type { PurchaseRoad } from '../../../game/commerce/purchase/purchaseRoad';
import type { AniMgr } from '../../../game/hud/rewards/aniMgr';
import type { GuideMgr } from '../../../game/progression/guide/guideMgr';
import type { TaskMgr } from '../../../game/progression/tasks/taskMgr';
import type { GetWayMgr } from '../../../game/progression/ways/getWayMgr';
import type { ActorMgr } from '../../../game/scene/actors/actorMgr';
import type { RouteMgr } from '../../../game/scene/map/routeMgr';
import type { SceneMgr } from '../../../game/scene/sceneMgr';
import type { SceneView } from '../../../game/scene/units/sceneView';
import type { ConfigCenter } from '../../config/tableCentre';
import type { PlatMgr } from '../../platform/platMgr';
import type { ModuleMgr } from '../../ui/screen/moduleMgr';
import { makersOf } from '../features';
import type { BuffMgr } from '../player/buffMgr';
import type { LocalStorageMgr } from '../settings/localStorageMgr';
import type { GameTimer } from '../start/gameTimer';
import type { StartModule } from '../start/startModule';
import type { DataCenter } from './dataCenter';
import type { Subscription } from './services';

/** The services that `startup` sets, in its order, and how each is started. */
const services = {
  plat: null,
  module: null,
  cfg: () => Mgr.cfg.startup(),
  data: null,
  route: () => Mgr.route.setup(),
  local: () => Mgr.local.startup(),
  actor: null,
  ani: () => Mgr.ani.startup(),
  way: null,
  guide: () => Mgr.guide.startup(),
  /** Starts later, once the player's state is there. */
  task: null,
  buff: null,
  scene: null,
  sceneView: null,
  timer: null,
  startModule: null,
  subscription: null,
  purchase: null,
} satisfies Record<string, (() => void) | null>;

export type Services = { [N in keyof typeof services]: (typeof Mgr)[N] };

/** The services of the running game, under the names by which all rooms reach them. Features bring them. */
export class Mgr {
  static plat: PlatMgr;
  static module: ModuleMgr;
  static cfg: ConfigCenter;
  static data: DataCenter;
  static route: RouteMgr;
  static local: LocalStorageMgr;
  static actor: ActorMgr;
  static ani: AniMgr;
  static way: GetWayMgr;
  static guide: GuideMgr;
  static task: TaskMgr;
  static buff: BuffMgr;
  static scene: SceneMgr;
  static sceneView: SceneView;
  static timer: GameTimer;
  static startModule: StartModule;
  static subscription: Subscription;
  static purchase: PurchaseRoad;

  /** Sets and starts one service after the other. */
  static startup(): void {
    const makers = makersOf('services');
    for (const [name, start] of Object.entries(services)) {
      const make = makers[name];
      if (make) Object.assign(Mgr, { [name]: make() });
      start?.();
    }
  }
}
