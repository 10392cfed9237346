import type { treeGiveView, treeSelectItem, treeSelectView } from '../../../../../interface/wishtree';
import type { Cfg } from '../../../../core/config/tables';
import { Paths } from '../../../../core/framework/assets/paths';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { followAmounts } from '../../../../widgets/amounts';
import { renderLoader, renderQuality } from '../../../../widgets/render/itemIcons';
import { times } from '../../../../widgets/rewards';
import { words } from './words';

/** What the player gives the tree, for a wish or for fruits. */
export const Offering = { wish: 1, manure: 2 } as const;
type Offering = (typeof Offering)[keyof typeof Offering];

type Thing = Cfg<'ItemQuality'>;

function askToGive(itemId: number, purpose: string, okFunc: () => void): void {
  CoreFunction.alert({ type: 0, title: '', content: `确定消耗${Mgr.cfg.getItemName(itemId)}进行${purpose}?`, okFunc });
}

/** Fertilises the tree, so that it bears fruits. */
export class TreeGiveMediator extends BaseRender<Bound<typeof treeGiveView>> {
  private itemId = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.desLab1.text = words('描述1');
    ui.desLab2.text = words('描述2');
    this.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.TreeSelectModule, Offering.manure));
    this.addClickEvent(ui.btn_remove, () => this.choose(0));
    this.addClickEvent(ui.btn_do, this.onDoClick);
    this.listen(MainCmd.TREE_SELECT_UPDATE, (itemId: number) => this.choose(itemId));
    this.choose(0);
  }

  private choose(itemId: number): void {
    const { ui, textureMgr } = this;
    this.itemId = itemId;
    const row = Mgr.cfg.row('ItemQuality', itemId);
    ui.isSelect.selectedIndex = row ? 1 : 0;
    ui.btn_do.grayed = !row;
    ui.iconLoader.visible = !!row;
    if (!row) {
      textureMgr.addGLoader(ui.qualityImg, Paths.getMainPath('q4'));
      return;
    }
    renderQuality(textureMgr, ui.qualityImg, itemId);
    renderLoader(textureMgr, ui.iconLoader, itemId);
    ui.countLab1.text = times(row.fruitNum);
    ui.countLab2.text = times(row.treeExp);
  }

  private onDoClick(): void {
    const { itemId } = this;
    if (!itemId) return;
    askToGive(itemId, '施肥', () => {
      controllers.main.treeGive(itemId);
      this.closeMe();
    });
  }
}

/** Chooses among the things that the tree takes, the best first. */
export class TreeSelectMediator extends BaseRender<Bound<typeof treeSelectView>, Offering> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.desLab.text = words('描述');
    ui.noLab.text = '没有道具';
    const things = this.list(ui.list, this.drawThing, this.onThingClick);
    followAmounts(this, () => {
      const owned = Mgr.cfg
        .rows('ItemQuality')
        .filter(({ itemId }) => Mgr.data.getItemCount(itemId) > 0)
        .sort((a, b) => b.quality - a.quality);
      ui.noLab.visible = owned.length === 0;
      things.render(owned, true, false);
    });
  }

  private drawThing(cell: Bound<typeof treeSelectItem>, { itemId }: Thing): void {
    renderQuality(this.textureMgr, cell.qualityImg, itemId);
    renderLoader(this.textureMgr, cell.iconLoader, itemId);
    cell.countLab.text = String(Mgr.data.getItemCount(itemId));
  }

  private onThingClick(_cell: unknown, { itemId }: Thing): void {
    if (this.openData === Offering.manure) {
      this.dispatch(MainCmd.TREE_SELECT_UPDATE, itemId);
      this.closeMe();
      return;
    }
    askToGive(itemId, '祈愿', () => {
      controllers.main.treeRequest(itemId);
      this.closeMe();
    });
  }
}
