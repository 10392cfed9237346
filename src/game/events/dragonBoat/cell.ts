import type { dBMapItem } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { FGuiTextureMgr } from '../../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { CellKind } from './board';

/** Nothing lies on the cell under the boat. */
const EMPTY = 7;
/** How far the boat lies above the lower edge. */
const DEEP = 50;
const BREATH = { small: 0.8, large: 0.9, rise: 10, ms: 1000, less: 10 };

/** A water lily of the board. What lies on it breathes. */
export class BoatCell {
  readonly ui = UIPackage.createObject('dragonboat', 'dBMapItem') as Bound<typeof dBMapItem>;

  constructor(
    readonly cfg: Cfg<'Monopoly'>,
    private readonly textureMgr: FGuiTextureMgr,
  ) {
    this.ui.setXY(cfg.posX, cfg.posY);
    this.updateShow();
    this.startBreath();
  }

  /** Where the boat lies on it. */
  get anchor(): { x: number; y: number } {
    const { x, y, width, height } = this.ui;
    return { x: x + width / 2, y: y + height - DEEP };
  }

  updateShow(): void {
    const { cfg, ui, textureMgr } = this;
    const { typeGrid, type, goodGrid } = cfg;
    ui.show.selectedIndex = typeGrid === 1 ? 0 : type;
    ui.type.selectedIndex = typeGrid - 1;
    if (typeGrid < CellKind.game && goodGrid[0]) {
      renderLoader(textureMgr, ui.iconLoader, Number(goodGrid[0].entityID));
    }
  }

  updateIn(hasBoat: boolean): void {
    if (hasBoat) this.ui.type.selectedIndex = EMPTY;
    else this.updateShow();
  }

  /** Only what can be seen on this kind of cell. */
  private get breathing(): GObject | undefined {
    const { iconLoader, img_1, img_2, img_3, img_4 } = this.ui;
    return [iconLoader, iconLoader, iconLoader, img_1, img_2, img_3, img_4][this.cfg.typeGrid - 1];
  }

  private startBreath(): void {
    const part = this.breathing;
    if (!part) return;
    const { small, large, rise, ms, less } = BREATH;
    const { y } = part;
    const step = ms - less * Math.max(0, this.cfg.typeGrid - CellKind.game + 1);
    TweenUtil.get(part, { loop: true })
      .to({ scaleX: large, scaleY: large, y: y - rise }, step)
      .to({ scaleX: small, scaleY: small, y }, step);
  }

  dispose(): void {
    TweenUtil.clearTarget(this.breathing);
    this.ui.dispose();
  }
}
