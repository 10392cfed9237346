import { ActAndFunType } from '../../../core/config/ids';
import { ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { gardenRecords, mapState } from '../garden';
import { groundAt } from './grounds';
import type { MapPoint } from './mapPoint';
import { closePopup } from './mapPopups';
import { zones } from './zones';

/** Plays before the decoration screen opens. */
export const DRESS_UP = 'dress_up';
/** The effect surrounds the tile. */
const EFFECT_SHIFT = 3;

/** A long press means something to some ground, and lets the player change the decorations of the shop. */
export function pressLong(point: MapPoint): void {
  if (!Mgr.data.Main.Home.isHome || mapState.isPreviewSuit) return;
  const ground = groundAt(point);
  if (ground) ground.press?.(point);
  else if (zones.shopDecorations(point)) dressUp(point);
}

function dressUp({ tileX, tileY }: MapPoint): void {
  const isPossible =
    Mgr.data.Main.isBuildingUnlock(ToftType.BUILDING_SHOP) &&
    Mgr.way.checkOpen(ActAndFunType.Shop_Show) &&
    !TopEffectPlay.me.isPlaying(DRESS_UP);
  if (!isPossible) return;
  // What is still open there would bring the buttons back over the decorations when it closes.
  while (closePopup());
  const unit = Mgr.sceneView.dressRenderArray.find((one) => one.isMouseIn(tileX, tileY));
  TopEffectPlay.me.playSceneAni(DRESS_UP, 'animation', tileX - EFFECT_SHIFT, tileY - EFFECT_SHIFT, () => {
    Mgr.scene.clearTouchOperation();
    Mgr.module.openModule(ModuleId.DressModule, unit?.getData() ?? gardenRecords().getDress(ToftType.TYPE_TILE));
  });
}
