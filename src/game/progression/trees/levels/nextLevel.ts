import type { treeUpView } from '../../../../../interface/wishtree';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GObject } from '../../../../engine/toolkit/object';
import { renderImgOrLab } from '../../../../widgets/render/fit';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import { times } from '../../../../widgets/rewards';

const GAP = 10;
const COLOUR = { same: '#BF5936', more: '#8AE83C' };

/** What the next level of the tree brings, and what it costs. */
export class TreeUpMediator extends BaseRender<Bound<typeof treeUpView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { treeLevel: level } = Mgr.data.Main.Tree;
    const rows = [Mgr.cfg.row('TreeLevelV2', level), Mgr.cfg.row('TreeLevelV2', level + 1)];
    const labels = ui as unknown as Record<string, GObject>;
    for (const [i, row] of rows.entries()) {
      labels[`levelLab${i + 1}`].text = `Lv.${level + i}`;
      labels[`countLab${i + 1}`].text = times(row?.pickMax ?? 0);
      for (const { entityID, value } of row?.buffProp ?? []) labels[`rateLab${i + 1}${entityID}`].text = `${value}%`;
    }
    ui.countLab2.color = rows[0]?.pickMax === rows[1]?.pickMax ? COLOUR.same : COLOUR.more;
    this.drawCost();
    this.addClickEvent(ui.btn_do, this.onDoClick);
  }

  private get next() {
    return Mgr.cfg.row('TreeLevelV2', Mgr.data.Main.Tree.treeLevel + 1);
  }

  private drawCost(): void {
    const { desLab, costIcon, costLab, width } = this.ui;
    const cost = this.next?.upgradeCost[0];
    desLab.text = '消耗';
    costLab.text = String(cost?.value ?? 0);
    renderLoader(this.textureMgr, costIcon, Number(cost?.entityID ?? 0));
    desLab.x = (width - desLab.textWidth - costIcon.width - costLab.textWidth - 2 * GAP) / 2;
    renderImgOrLab([desLab, costIcon, costLab], [GAP, GAP]);
  }

  private onDoClick(): void {
    const { next } = this;
    if (!next || Mgr.data.Main.Tree.treeExp < next.treeExp) return;
    if (!canPay(next.upgradeCost)) return;
    controllers.main.treeUpgrade();
    this.closeMe();
  }
}
