import type { giftOneView } from '../../../../interface/giftbag';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { bindArrows, showArrows } from '../../../widgets/arrows';
import { PackOf } from '../../progression/ways/screenWays';
import { alone, buyGift, drawGift, type Gift, showTimeLeft } from './giftPanel';

const NO_TIME = -1;

/** One pack by itself. */
export class GiftOneMediator extends BaseRender<Bound<typeof giftOneView>, readonly [goodId: number, mode: number]> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [goodId, mode] = this.openData;
    const gift = Mgr.cfg.row('PaymentLevel', goodId);
    if (!gift) {
      this.closeMe();
      return;
    }
    this.listen(CommonActivityCmd.GIFT_BAG_UPDATE, () => Mgr.data.Main.Gift.isGiftBuy(goodId) && this.closeMe());
    this.addClickEvent(ui.btn_buy.btnTab, () => buyGift(gift));
    ui.btn_left.visible = ui.btn_right.visible = false;
    drawGift(this, ui, gift, alone);
    const isTimed = mode !== PackOf.tour && !(gift.startTime === NO_TIME && gift.endTime === NO_TIME);
    ui.timeLab.visible = ui.time_bg.visible = isTimed;
    if (isTimed) showTimeLeft(this, ui.timeLab, gift.endTime * 1000, () => this.closeMe());
  }
}

/** What is offered for a while after a new level, pack by pack. */
export class GiftLevelMediator extends BaseRender<Bound<typeof giftOneView>, number | undefined> {
  private gifts: readonly Gift[] = [];
  private index = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.timeLab.visible = ui.time_bg.visible = true;
    bindArrows(this, ui, (by) => this.turn(by));
    this.addClickEvent(ui.btn_buy.btnTab, () => {
      buyGift(this.gifts[this.index]);
      this.closeMe();
    });
    this.onSetGifts();
  }

  /** The pack that was asked for, or the first. One that is gone leaves the player where he was. */
  private onSetGifts(): void {
    const { openData: goodId } = this;
    this.gifts = Mgr.cfg.getLevelGift();
    const place = goodId ? this.gifts.findIndex((gift) => gift.goodId === goodId) : 0;
    this.index = place >= 0 ? place : Math.min(this.index, this.gifts.length - 1);
    if (this.gifts.length === 0) this.closeMe();
    else this.updateView();
  }

  private updateView(): void {
    const { ui, gifts, index } = this;
    const gift = gifts[index];
    showArrows(ui, index, gifts.length);
    drawGift(this, ui, gift);
    showTimeLeft(this, ui.timeLab, Mgr.data.Main.Gift.giftEndTime(gift.goodId), () => this.onSetGifts());
  }

  private turn(by: number): void {
    if (!this.gifts[this.index + by]) return;
    this.index += by;
    this.updateView();
  }
}
