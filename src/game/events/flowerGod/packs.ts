import type { fgGiftView } from '../../../../interface/flowergod';
import type { giftOneView } from '../../../../interface/giftbag';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderRechargeBtn } from '../../../widgets/render/prices';
import { rewardList } from '../../../widgets/rewards';
import { alone, drawGift } from '../../commerce/gifts/giftPanel';
import { purchase } from '../../commerce/purchases';
import { god } from './states';

/** Buys one of the flower god's gifts, told by its row. */
const buy = (kind: RechargeEnum, indexId: number, { goodId, rechargeId }: { goodId: number; rechargeId: number }) =>
  purchase({ id: goodId, kind, page: RechargePage.FLOWER_GOD_REWARD, priceId: rechargeId, chosenIds: [indexId] });

/** Things for her feast. */
export class FlowerGodGiftMediator extends BaseRender<Bound<typeof fgGiftView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: indexId } = this;
    const gift = Mgr.cfg.row('PaymentGood', Mgr.cfg.row('FlowerGodGift', indexId)?.giftId ?? 0);
    this.listen(ActivityCmd.FLOWER_GOD_REWARD_UPDATE, () => god().isPay(indexId) && this.closeMe());
    if (!gift) {
      this.closeMe();
      return;
    }
    this.textureMgr.addPanelBg(ui.bgLoader, 'fg_bg5.png');
    ui.titleLab.text = clientText(gift.giftNameDes);
    ui.zkLab.text = clientText(gift.show);
    rewardList(this, ui.list).render(gift.rewardItems);
    renderRechargeBtn(ui.btn_buy, gift.rechargeId);
    this.addClickEvent(ui.btn_buy.btnTab, () => buy(RechargeEnum.pay_goods, indexId, gift));
  }
}

/** A flower in its pot, and what comes with it. */
export class FlowerGodFlowerGiftMediator extends BaseRender<Bound<typeof giftOneView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: indexId } = this;
    const gift = Mgr.cfg.row('PaymentLevel', Mgr.cfg.row('FlowerGodGift', indexId)?.giftId ?? 0);
    this.listen(ActivityCmd.FLOWER_GOD_REWARD_UPDATE, () => god().isPay(indexId) && this.closeMe());
    if (!gift) {
      this.closeMe();
      return;
    }
    for (const part of [ui.btn_left, ui.btn_right, ui.timeLab, ui.time_bg]) part.visible = false;
    drawGift(this, ui, gift, alone);
    this.addClickEvent(ui.btn_buy.btnTab, () => buy(RechargeEnum.pay_level, indexId, gift));
  }
}
