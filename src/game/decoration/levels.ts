import type { dressUpgradeView, shopDressHelpItem, shopDressHelpView } from '../../../interface/shopdress';
import { DressAttType, FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { clientText, itemName } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { Mgr } from '../../core/session/locator/mgr';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { playBurst } from '../../widgets/burst';

const RULE_MARGIN = 10;

const words: Record<number, ((param: number) => string) | undefined> = {
  [DressAttType.UpCount]: (param) => clientText(Words.shelfHoldsMore, param),
  [DressAttType.FlowerMade_Price]: (param) => clientText(Words.bunchBonus, itemName(FixedItemId.Gold), param),
  [DressAttType.HP_Rate]: (param) => clientText(Words.recoveryBonus, itemName(FixedItemId.Coupon), param),
  [DressAttType.Exp_Rate]: (param) => clientText(Words.orderBonus, itemName(FixedItemId.Exp), param),
  [DressAttType.FlowerMade_GetTime]: (param) => clientText(Words.shelfSellsFaster, param),
};
const bonusText = ({ type, param }: Cfg<'BonanzaLevel'>): string => words[type]?.(param) ?? '';

/** Tells what the levels of decoration bring. */
export class DressHelpMediator extends BaseRender<Bound<typeof shopDressHelpView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { view } = ui.rule;
    view.height = view.ruleLab.height + RULE_MARGIN;
    this.list<Cfg<'BonanzaLevel'>, Bound<typeof shopDressHelpItem>>(ui.list, (cell, row) => {
      cell.levelLab.text = String(row.level);
      cell.valueLab.text = `${row.minNum}~${row.maxNum}`;
      cell.desLab.text = bonusText(row);
    }).render(Mgr.cfg.rows('BonanzaLevel'));
  }
}

/** A new level of decoration. */
export class DressUpgradeMediator extends BaseRender<Bound<typeof dressUpgradeView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: level } = this;
    const row = Mgr.cfg.row('BonanzaLevel', level);
    ui.levelLab1.text = String(level - 1);
    ui.levelLab2.text = String(level);
    ui.desLab.text = clientText(Words.upgradeReward, row ? bonusText(row) : '');
    this.addClickEvent(ui.btn_sure, this.closeMe);
    playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
  }
}
