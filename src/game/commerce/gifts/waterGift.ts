import type { waterGiftView } from '../../../../interface/giftbag';
import { FixedItemId, LimitGiftType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrows } from '../../../widgets/arrows';
import { purchase } from '../purchases';
import { drawGiftPrice } from './giftPanel';

/** Closing it leads on to the other ways to water. */
const LEADS_ON = 2;

/** Water for whoever has run dry: what is offered now, and what was offered before it. */
export class WaterGiftMediator extends BaseRender<Bound<typeof waterGiftView>, number | undefined> {
  private gifts: readonly Cfg<'TimeLimitedTriggerGift'>[] = [];
  private index = 0;
  private isLeadingOn = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.isLeadingOn = this.openData === LEADS_ON;
    const offered = Mgr.data.Main.Gift.getLimitGift(LimitGiftType.Water)?.id ?? 0;
    this.gifts = Mgr.cfg.getLimitGiftsByType(LimitGiftType.Water, offered);
    if (this.gifts.length === 0) {
      this.closeMe();
      return;
    }
    this.index = Math.max(
      0,
      this.gifts.findIndex(({ goodId }) => goodId === offered),
    );
    this.textureMgr.addPanelBg(ui.bgLoader, 'water_bg.png');
    this.addClickEvent(ui.btn_left, () => this.turn(-1));
    this.addClickEvent(ui.btn_right, () => this.turn(1));
    this.addClickEvent(ui.btn_buy, this.onBuyClick);
    this.updateView();
  }

  override sleep(): void {
    super.sleep();
    if (this.isLeadingOn) Mgr.module.openModule(ModuleId.ItemSourceModule, [FixedItemId.Water, 'short']);
  }

  private turn(by: number): void {
    if (!this.gifts[this.index + by]) return;
    this.index += by;
    this.updateView();
  }

  private updateView(): void {
    const { ui, gifts, index } = this;
    const { giftNameDes, zkShow, rewardItems, rechargeId } = gifts[index];
    ui.titleLab.text = clientText(giftNameDes);
    ui.zkLab.text = clientText(zkShow);
    ui.countLab.text = String(rewardItems[0].value);
    showArrows(ui, index, gifts.length);
    drawGiftPrice(ui, rechargeId);
  }

  private onBuyClick(): void {
    const { goodId, rechargeId } = this.gifts[this.index];
    purchase({ id: goodId, kind: RechargeEnum.pay_limit, page: RechargePage.LIMIT, priceId: rechargeId });
  }
}
