import { ActAndFunType } from '../../../core/config/ids';
import { ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { gardenRecords } from '../garden';
import { SceneView } from '../units/sceneView';
import type { MapPoint } from './mapPoint';
import { isInField, plotAt } from './plotTaps';
import { zones } from './zones';

/** Plays before the decoration screen opens. */
export const DRESS_UP = 'dress_up';
const REAP_UP = 80;
/** The effect surrounds the tile. */
const EFFECT_SHIFT = 3;

/** A long press waters plots, and lets the player change the decorations of the shop. */
export function pressLong(point: MapPoint): void {
  if (!Mgr.data.Main.Home.isHome) return;
  if (isInField(point)) offerWater(point);
  else if (zones.shopDecorations(point)) dressUp(point);
}

function offerWater(point: MapPoint): void {
  const view = SceneView.me;
  view.currentSelectFarm = plotAt(view.field, point);
  const plot = view.currentSelectFarm?.getData();
  if (!plot?.canWater) return;
  view.reapView.showView(plot.farmId);
  view.reapView.posX = point.x;
  view.reapView.posY = point.y - REAP_UP;
}

function dressUp({ tileX, tileY }: MapPoint): void {
  const isPossible =
    Mgr.data.Main.isBuildingUnlock(ToftType.BUILDING_SHOP) &&
    Mgr.way.checkOpen(ActAndFunType.Shop_Show) &&
    !Mgr.module.isOpen(ModuleId.DressModule) &&
    !TopEffectPlay.me.isPlaying(DRESS_UP);
  if (!isPossible) return;
  const unit = SceneView.me.dressRenderArray.find((one) => one.isMouseIn(tileX, tileY));
  TopEffectPlay.me.playSceneAni(DRESS_UP, 'animation', tileX - EFFECT_SHIFT, tileY - EFFECT_SHIFT, () => {
    Mgr.scene.clearTouchOperation();
    Mgr.module.openModule(ModuleId.DressModule, unit?.getData() ?? gardenRecords().getDress(ToftType.TYPE_TILE));
  });
}
