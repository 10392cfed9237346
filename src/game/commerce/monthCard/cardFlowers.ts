import type { bigMonthCardFlowerView } from '../../../../interface/bigmonthcard';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { IDUtil } from '../../../core/session/records/idUtil';
import { whole } from '../../../core/session/records/numbers';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrows } from '../../../widgets/arrows';
import { closeAt } from '../../../widgets/closeAt';
import { coverWindow } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { endOfCard, type Tier } from './monthCards';

/** Flowers stand here as in the book, but lower. */
const LOWER = 206;

/** The flowers that the tiers of the card give, one to a page. */
export class BigMonthCardFlowerMediator extends BaseRender<Bound<typeof bigMonthCardFlowerView>, readonly Tier[]> {
  private page = 0;
  private middle: readonly [number, number] = [0, 0];

  override awake(): void {
    super.awake();
    const { ui } = this;
    coverWindow(ui.rect, ui);
    closeAt(this, endOfCard(ActAndFunType.Big_MonthCard));
    this.middle = [ui.loader_flower.x, ui.loader_flower.y];
    this.addClickEvent(ui.btn_left, () => this.turn(this.page - 1));
    this.addClickEvent(ui.btn_right, () => this.turn(this.page + 1));
    this.addClickEvent(ui.btn_go, () => {
      this.closeMe();
      Mgr.module.openModule(ModuleId.BigMonthCardBuyModule);
    });
    this.turn(0);
  }

  private turn(page: number): void {
    const { ui, textureMgr, openData: tiers } = this;
    this.page = page;
    showArrows(ui, page, tiers.length);
    const cardId = whole(tiers[page]?.seniorReward[0]?.entityID);
    const flower = Mgr.cfg.row('Flower', IDUtil.cardToFlower(cardId));
    if (!flower) return;
    ui.titleLab.text = Mgr.cfg.getItemName(flower.flowerId);
    ui.desLab.text = clientText(Words.pointsTarget, tiers[page].target);
    ui.bg_vase.visible = flower.showVase === 1;
    if (ui.bg_vase.visible) {
      textureMgr.addGLoader(ui.bg_vase, Paths.getVase(flower.vaseShow));
      ui.bg_vase.setXY(flower.vaseX, flower.vaseY + LOWER);
    }
    renderLoader(textureMgr, ui.loader_flower, flower.flowerId);
    // Those that move in the book have no place of their own.
    const [x, y] = flower.imgX ? [flower.imgX, flower.imgY + LOWER] : this.middle;
    ui.loader_flower.setXY(x, y);
  }
}
