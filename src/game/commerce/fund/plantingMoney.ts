import type { plantingMoneyItem, plantingMoneyRewardItem, plantingView } from '../../../../interface/plantingmoney';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { Claim, claimOf } from '../../../widgets/claims';
import { renderQuality } from '../../../widgets/render/itemIcons';
import { renderRechargeBtn, renderRechargeLang } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { Tabs } from '../../../widgets/tabs';
import { buyFund, priceOfTier } from './fundGoods';

type Row = Cfg<'Fund'>;
const ABOUT = [Words.smallFundOffer, Words.largeFundOffer, Words.greatestFundOffer];
const STATES = { [Claim.taken]: Words.claimed, [Claim.ready]: Words.claimable };

/** The planting fund pays back with the player's levels. */
export class PlantingMoneyMediator extends BaseRender<Bound<typeof plantingView>> {
  private tabs!: Tabs;
  private rows!: ItemListRender<Row>;
  /** The row that was found when the screen opened. */
  private place = 0;

  private get state() {
    return Mgr.data.CommonActivity.PlantingMoney;
  }

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.rows = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_get.btnTab, this.onButton);
    const dots = [ui.redPoint1, ui.redPoint2, ui.redPoint3];
    this.tabs = new Tabs(
      this,
      [ui.tab1, ui.tab2, ui.tab3],
      () => this.draw(),
      dots.map((dot, i) => [dot, () => this.state.canTake(i + 1)]),
    );
    this.listen(CommonActivityCmd.PLANTING_MONEY_UPDATE, () => {
      this.tabs.showDots();
      this.draw();
    });
    const { tier, place } = this.state.start();
    this.place = place;
    this.tabs.select(tier - 1);
  }

  private get tier(): number {
    return this.tabs.page + 1;
  }

  private get neededLevel(): number {
    return this.state.rowsOf(this.tier)[0]?.minLevel ?? 0;
  }

  private draw(): void {
    const { ui, tier, state } = this;
    const rows = state.rowsOf(tier);
    ui.desLab.text = clientText(ABOUT[tier - 1]);
    this.rows.render(rows, false, true, this.place);
    if (state.isBuy(tier)) {
      const isOver = rows.every(({ id }) => state.isTaken(id));
      renderRechargeLang(ui.btn_get, isOver ? Words.everythingClaimed : Words.claim);
      ui.btn_get.grayed = !state.canTake(tier);
    } else {
      renderRechargeBtn(ui.btn_get, priceOfTier(tier));
      ui.btn_get.grayed = Mgr.data.User.level < this.neededLevel;
    }
  }

  private drawRow(cell: Bound<typeof plantingMoneyItem>, { id, type, level, rewardItems }: Row): void {
    const { state } = this;
    const claim = claimOf(state.isBuy(type) && Mgr.data.User.level >= level, state.isTaken(id));
    cell.status.selectedIndex = claim;
    cell.levelLab.text = claim === Claim.closed ? `Lv.${level}${clientText(Words.rewards)}` : clientText(STATES[claim]);
    for (const [i, slot] of [cell.item1, cell.item2, cell.item3, cell.item4].entries()) {
      this.drawReward(slot, rewardItems[i]);
    }
  }

  private drawReward(
    slot: Bound<typeof plantingMoneyRewardItem>,
    reward: Row['rewardItems'][number] | undefined,
  ): void {
    showReward(this, slot, reward, { count: String });
    if (reward) renderQuality(this.textureMgr, slot.bgLoader, Number(reward.entityID));
  }

  private onButton(): void {
    const { tier, state } = this;
    if (Mgr.data.User.level < this.neededLevel) Msg.promptText(Words.unlocksAtLevel, this.neededLevel);
    else if (!state.isBuy(tier)) buyFund(tier);
    else if (state.canTake(tier)) controllers.offers.getPMReward(tier);
  }
}
