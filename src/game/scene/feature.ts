import { ActAndFunType, ProfileType } from '../../core/config/ids';
import { MapUnit, ToftType as T } from '../../core/config/mapIds';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ActorType } from '../../core/session/records/kinds';
import { LayerManager } from '../../core/ui/layers/layerManager';
import { ActorMgr } from './actors/actorMgr';
import { expectNew } from './actors/avatarChoice';
import { BalloonActor } from './buildings/balloonActor';
import { BuildingLockRender } from './buildings/buildingLockRender';
import { EventActor } from './buildings/eventActor';
import { MagicBuildActor } from './buildings/magicBuildActor';
import { CardBuildActor, CulBuildActor, ResearchActor, TreeActor, WaterActor } from './buildings/markers';
import { NpcRender } from './buildings/npcRender';
import { CashierActor, OrderBuildActor, StationActor, TempBuildActor } from './buildings/talkers';
import type { MapToftConfig } from './map/mapToftConfig';
import { RouteMgr } from './map/routeMgr';
import { RabbitTip } from './rabbits/rabbitTip';
import { SceneHand } from './rabbits/sceneHand';
import { SceneRabbit } from './rabbits/sceneRabbit';
import { SceneMgr } from './sceneMgr';
import { CartonMgr } from './story/cartonMgr';
import { MapRenderFactory } from './units/mapRenderFactory';
import { sceneParts } from './units/sceneParts';
import { SceneView } from './units/sceneView';

const plain = [T.npc_sold, T.npc_order, T.npc_storage, T.npc_trade, T.npc_guild, T.npc_toft, T.npc_message, T.npc_park];

export const createScene = () => new SceneMgr(LayerManager.instance.get2dLayerByType('map')!);

/** The map: its buildings, characters, rabbits and stories. */
export const scene: Feature = {
  services: {
    scene: createScene,
    sceneView: () => SceneView.me,
    route: () => RouteMgr.me,
    actor: () => ActorMgr.me,
  },
  profile(records) {
    const { known } = Mgr.actor;
    known.clearUnlock();
    for (const id of records.list<string>(ProfileType.USER_INFO_TYPE_NPC)) known.addUnlock(id);
    const { Main } = Mgr.data;
    Main.clearBuildingUnlock();
    for (const id of records.list(ProfileType.USER_INFO_TYPE_BUILDDING)) Main.addBuildingUnlock(id);
  },
  onSecond: { rabbits: (now) => Mgr.sceneView.sceneRabbit.call(now) },
  onMidnight: {
    rabbits() {
      Mgr.data.User.rabbitCount = 0;
      Mgr.sceneView.sceneRabbit.start();
    },
  },
  onLevel(level) {
    Mgr.sceneView.updateBuildingLock();
    expectNew(level, Mgr.actor.known);
  },
  /** Some are there only while their function is open. */
  onActivities() {
    const { actor, sceneView, way } = Mgr;
    if (way.checkOpen(ActAndFunType.DRAGON_BOAT)) actor.arrivals.createDragonActors();
    else actor.sendAway(ActorType.loogn);
    actor.arrivals.createCollectActor();
    sceneView.updateTechFarms();
    sceneView.getNpc(MapUnit.Researcher)?.updateIcon();
    for (const unit of [MapUnit.CardHouse, MapUnit.Mushroom, MapUnit.Dragon]) sceneView.getNpc(unit)?.updateShow();
  },
  join() {
    MapRenderFactory.register({
      ...Object.fromEntries(plain.map((name) => [name, NpcRender])),
      [T.npc_mushroom]: EventActor,
      [T.npc_loongn]: EventActor,
      [T.npc_researcher]: ResearchActor,
      [T.npc_tree]: TreeActor,
      [T.npc_water]: WaterActor,
      [T.npc_station]: StationActor,
      [T.building_order]: OrderBuildActor,
      [T.building_temp1]: TempBuildActor,
      [T.building_card]: CardBuildActor,
      [T.building_magic]: MagicBuildActor,
      [T.npc_cultivation]: CulBuildActor,
      [T.npc_balloon]: BalloonActor,
      [T.npc_cashier]: CashierActor,
      [T.buildingLock]: BuildingLockRender,
    });
    Object.assign(sceneParts, {
      sceneRabbit: () => new SceneRabbit(),
      createHand: () => SceneHand.create(),
      rabbitTip: () => new RabbitTip(),
      runStory: (group: number, isTask = false) => CartonMgr.me.runCarton(group, isTask),
    });
  },
};
declare module '../../core/ui/notify/notices' {
  interface NoticeData {
    ADD_TILES_RENDER: [batch: MapToftConfig[]];
  }
}
