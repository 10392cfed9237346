import type { npcCloud } from '../../../../interface/main';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Bound } from '../../../engine/toolkit/bound';
import { ScenePopupMediator } from '../popups/scenePopupMediator';

/** The cloud in which a rabbit calls for the player. */
export class RabbitTip extends ScenePopupMediator<Bound<typeof npcCloud>> {
  constructor() {
    super('main', 'npcCloud');
  }

  override onCreated(): void {
    super.onCreated();
    // Whoever stands behind it can be tapped through it: nothing but a caught rabbit takes it away.
    this.disObj.touchEnabled = this.disObj.touchChildren = false;
    this.view.desLab.text = clientText(Words.comeCatchMe);
  }

  /** Over the rabbits, and under the buildings. */
  showTip(tileX: number, tileY: number): void {
    this.isShown = true;
    const { x, y } = tileToPixel.convert(tileX, tileY);
    this.disObj.pos(x + 20, y - 150);
    Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_BUILDING)?.addChildAt(this.disObj, 0);
  }

  hideTip(): void {
    this.hideView();
  }

  setVisible(isVisible: boolean): void {
    this.disObj.visible = isVisible;
  }
}
