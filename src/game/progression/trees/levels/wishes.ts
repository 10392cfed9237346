import type { treeGetView, treeInfoItem, treeInfoView, treeReplaceView } from '../../../../../interface/wishtree';
import type { Cfg } from '../../../../core/config/tables';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../../../core/ui/packages/fguiTextureMgr';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GLoader } from '../../../../engine/toolkit/loader';
import { words } from './words';

type Wish = Cfg<'TreeBuffV2'>;

const drawSign = (textures: FGuiTextureMgr, loader: GLoader, { icon }: Wish) =>
  textures.addGLoader(loader, Paths.getMainPath(icon));

/** The tree has granted a wish. */
export class TreeGetMediator extends BaseRender<Bound<typeof treeGetView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_ok, this.closeMe);
    const wish = Mgr.cfg.row('TreeBuffV2', this.openData);
    if (!wish) return;
    drawSign(this.textureMgr, ui.buffLoader, wish);
    ui.desLab.text = clientText(wish.desc);
  }
}

/** A new wish can take the place of the one that holds. */
export class TreeReplaceMediator extends BaseRender<Bound<typeof treeReplaceView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const sides = [
      [Mgr.buff.activeTreeBuffId, ui.buff1Loader, ui.name1Lab, ui.des1Lab],
      [this.openData, ui.buff2Loader, ui.name2Lab, ui.des2Lab],
    ] as const;
    for (const [id, sign, name, des] of sides) {
      const wish = Mgr.cfg.row('TreeBuffV2', id);
      if (!wish) continue;
      drawSign(this.textureMgr, sign, wish);
      name.text = clientText(wish.name);
      des.text = clientText(wish.desc);
    }
    this.addClickEvent(ui.btn_cancel, this.closeMe);
    this.addClickEvent(ui.btn_change, () => {
      controllers.main.treeChangeBuff();
      this.closeMe();
    });
  }
}

/** How likely each wish is at the level of the tree. */
export class TreeInfoMediator extends BaseRender<Bound<typeof treeInfoView>> {
  /** In percent, by quality. */
  private chances = new Map<number, number>();
  /** The sum of all weights of a quality. */
  private weights = new Map<number, number>();

  override awake(): void {
    super.awake();
    const { ui } = this;
    const wishes = Mgr.cfg.rows('TreeBuffV2');
    const { buffProp = [] } = Mgr.cfg.row('TreeLevelV2', Mgr.data.Main.Tree.treeLevel) ?? {};
    this.chances = new Map(buffProp.map(({ entityID, value }) => [Number(entityID), value]));
    this.weights = new Map();
    for (const { quality, prop } of wishes) this.weights.set(quality, (this.weights.get(quality) ?? 0) + prop);
    ui.desLab.text = words('描述');
    this.list(ui.list, this.drawWish).render(wishes);
  }

  private drawWish(cell: Bound<typeof treeInfoItem>, wish: Wish): void {
    const chance = this.chances.get(wish.quality) ?? 0;
    const rate = (wish.prop / (this.weights.get(wish.quality) || 1)) * chance;
    drawSign(this.textureMgr, cell.buffLoader, wish);
    cell.nameLab.text = clientText(wish.name);
    cell.show.selectedIndex = chance ? 0 : wish.quality;
    cell.rateLab.text = chance ? `${rate.toFixed(2)}%` : '0%';
  }
}
