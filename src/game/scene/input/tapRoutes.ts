import { MapUnit, ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { DragMgr } from '../drag/dragMgr';
import { gardenRecords } from '../garden';
import type { BuildingLock } from '../units/unitKinds';
import { groundAt } from './grounds';
import type { MapPoint } from './mapPoint';
import { closePopup, hideMagicIcons, hideSceneUI } from './mapPopups';
import { NPCClickCenter } from './npcClickCenter';
import { zones } from './zones';

/** Answers true when the tap is dealt with. */
export type TapRoute = (point: MapPoint) => boolean;

function dropSeed(): boolean {
  if (!DragMgr.me.dragData) return false;
  DragMgr.me.dragData = null;
  DragMgr.me.stop();
  gardenRecords().sowing.takeBack();
  return true;
}

/** A tap beside a pop-up only closes it. */
function closeOpenPopup(): boolean {
  hideMagicIcons();
  return closePopup();
}

/** Who stands close together is tapped together. */
function tapWalkers({ stageX, stageY }: MapPoint): boolean {
  Mgr.way.pointing.hideHand();
  const met = Mgr.actor.actors.filter((walker) => walker.isMouseIn(stageX, stageY));
  for (const { orderInfo, avatarId } of met) NPCClickCenter.clickOrderNpc(orderInfo, avatarId);
  if (met.length > 0) hideSceneUI();
  return met.length > 0;
}

/** Nothing in the shop can be touched before it is unlocked. */
function tapLockedShop(point: MapPoint): boolean {
  if (!zones.shop(point) || Mgr.data.Main.isBuildingUnlock(ToftType.BUILDING_SHOP)) return false;
  const lock = Mgr.sceneView.getBuildingLock(ToftType.BUILDING_SHOP);
  if (lock?.isMouseIn(point.tileX, point.tileY)) NPCClickCenter.clickBuildLock(lock.getCfg());
  return true;
}

function tapLocks({ tileX, tileY }: MapPoint): boolean {
  const locks = Mgr.sceneView.buildingLocks.getValues().filter((lock) => lock.visible && lock.isMouseIn(tileX, tileY));
  for (const lock of locks) tapLock(lock);
  return locks.length > 0;
}

function tapLock(lock: BuildingLock): void {
  if (Mgr.guide.isRunning) {
    // Its announcement may have gone without opening anything.
    if (lock.isUnlocking && Mgr.module.isOpen(ModuleId.NewFunModule)) return;
    lock.isUnlocking = true;
  }
  NPCClickCenter.clickBuildLock(lock.getCfg());
}

function tapRabbit({ stageX, stageY }: MapPoint): boolean {
  const rabbit = Mgr.sceneView.sceneRabbit.getTouchRabbit(stageX, stageY);
  if (!rabbit) return false;
  Mgr.guide.next();
  NPCClickCenter.clickRabbit(rabbit);
  return true;
}

/** Of those that share a tile, the one with the highest function answers. */
function tapBuildings({ tileX, tileY }: MapPoint): boolean {
  const npc = Mgr.sceneView.npcs.getValues().findLast((unit) => unit.isMouseIn(tileX, tileY));
  if (!npc) return false;
  hideSceneUI();
  NPCClickCenter.onClick(npc.npcType);
  return true;
}

function tapShop(point: MapPoint): boolean {
  if (!zones.shop(point)) return false;
  const view = Mgr.sceneView;
  if (view.deskRender?.isMouseIn(point.tileX, point.tileY)) {
    NPCClickCenter.onClick(MapUnit.Counter);
    hideSceneUI();
    return true;
  }
  const bed = view.tabelRenders.find((unit) => unit?.isMouseIn(point.stageX, point.stageY));
  if (bed) {
    hideSceneUI();
    NPCClickCenter.onClickTabel(bed.tabelInfo, point.x, point.y);
  }
  return true;
}

function tapGround(point: MapPoint): boolean {
  const ground = groundAt(point);
  if (ground) ground.tap(point);
  else hideSceneUI();
  return true;
}

/** What lies under a finger, in the order in which it is asked. The first that answers true has the tap for itself. */
export const tapRoutes: TapRoute[] = [
  dropSeed,
  closeOpenPopup,
  tapWalkers,
  tapLockedShop,
  tapLocks,
  tapRabbit,
  tapBuildings,
  tapShop,
  tapGround,
];
