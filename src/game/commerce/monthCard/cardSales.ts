import type { bigMonthCardBuyView, bigMonthCardExpView } from '../../../../interface/bigmonthcard';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { closeAt } from '../../../widgets/closeAt';
import { renderRechargeBtn } from '../../../widgets/render/prices';
import { type Reward, rewardCount, rewardId, showReward, times } from '../../../widgets/rewards';
import { CardGood } from '../purchase/goods';
import { buyCard, buyCardPoints, endOfCard, seniorReward, tiersOf } from './monthCards';

/** Days count by their word, everything else by its amount. */
const amount = (reward: Reward): string =>
  rewardId(reward) === FixedItemId.VipDays
    ? `${rewardCount(reward)}${clientText(Words.days)}`
    : times(rewardCount(reward));

/** What the card costs, what it gives at once, and the best of its tiers. */
export class BigMonthCardBuyMediator extends BaseRender<Bound<typeof bigMonthCardBuyView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    closeAt(this, endOfCard(ActAndFunType.Big_MonthCard));
    const good = Mgr.cfg.row('PaymentFixed', CardGood.garden);
    textureMgr.addPanelBg(ui.rewardLoader, 'bmc_card.png');
    textureMgr.addGLoader(ui.img_now, Paths.getWordImg('bmc_now'));
    textureMgr.addGLoader(ui.img_rate, Paths.getWordImg('bmc_rate'));
    renderRechargeBtn(ui.btn_do, good?.rechargeId ?? 0);
    this.showGoods(good?.rewardItems ?? []);
    this.showTiers();
    this.addClickEvent(ui.btn_do.btnTab, this.buy);
    this.listen(CommonActivityCmd.BIG_MONTH_CARD_UPDATE, this.showState);
    this.showState();
  }

  private get activityId(): number {
    return Mgr.way.firstActivity(ActAndFunType.Big_MonthCard)?.activityId ?? 0;
  }

  private get isOwned(): boolean {
    return Mgr.data.CommonActivity.BigMonthCard.getState(this.activityId);
  }

  private showState(): void {
    this.ui.btn_do.grayed = this.isOwned;
  }

  private showGoods(goods: readonly CfgItem[]): void {
    const { rewardLoader1, rewardLoader2, rewardLoader3, rewardLab1, rewardLab2, rewardLab3 } = this.ui;
    for (const [i, [iconLoader, countLab]] of [
      [rewardLoader1, rewardLab1] as const,
      [rewardLoader2, rewardLab2] as const,
      [rewardLoader3, rewardLab3] as const,
    ].entries()) {
      showReward(this, { iconLoader, countLab }, goods[i]);
      if (goods[i]) countLab.text = amount(goods[i]);
    }
  }

  private showTiers(): void {
    const { rewardLoader4, rewardLoader5, rewardLab4, rewardLab5, levelLab1, levelLab2 } = this.ui;
    const best = tiersOf(this.activityId).filter(({ isRate }) => isRate === 1);
    for (const [i, [iconLoader, countLab, label]] of [
      [rewardLoader4, rewardLab4, levelLab1] as const,
      [rewardLoader5, rewardLab5, levelLab2] as const,
    ].entries()) {
      const tier = best[i];
      showReward(this, { iconLoader, countLab }, tier && seniorReward(tier)[0]);
      label.text = tier ? clientText(Words.pointsTarget, tier.target) : '';
    }
  }

  private buy(): void {
    if (this.isOwned) return;
    buyCard(CardGood.garden);
    this.closeMe();
  }
}

/** Opened with 1 it sells points of the garden's card, otherwise those of the magic garden's. */
export class BigMonthCardExpMediator extends BaseRender<Bound<typeof bigMonthCardExpView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const isGarden = this.openData === 1;
    closeAt(this, endOfCard(isGarden ? ActAndFunType.Big_MonthCard : ActAndFunType.MAGIC_BMC));
    const good = Mgr.cfg.row('PaymentFixed', isGarden ? CardGood.gardenPoints : CardGood.magicPoints);
    if (!good) return;
    renderRechargeBtn(ui.sureBtn, good.rechargeId);
    const { iconLoader, countLab } = ui;
    showReward(this, { iconLoader, countLab }, good.rewardItems[0]);
    this.addClickEvent(ui.sureBtn.btnTab, () => {
      buyCardPoints(good.goodId);
      this.closeMe();
    });
  }
}
