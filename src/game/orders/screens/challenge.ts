import type { superOrderRewardView, superOrderTipView, superOrderView } from '../../../../interface/order';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { challengeMultiplier } from '../rules';

const { Gold, Exp } = FixedItemId;

const multiplier = () => challengeMultiplier(Config.OrderC, Mgr.data.Main.Order.challenge.count);

/** One flower after the other is asked for until the time is over. */
export class SuperOrderMediator extends BaseRender<Bound<typeof superOrderView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    renderLoader(textureMgr, ui.iconLoader1, Gold);
    renderLoader(textureMgr, ui.iconLoader2, Exp);
    this.addClickEvent(ui.btn_fresh, this.onFreshClick);
    this.addClickEvent(ui.btn_complete, this.onCompleteClick);
    this.listen(MainCmd.SUPER_ORDER_UPDATE, this.onUpdate);
    this.listen(MainCmd.AMOUNT_UPDATE, this.onUpdate);
    this.listen(MainCmd.SUPER_ORDER_CLOSE, this.closeMe);
    this.onUpdate();
  }

  private onUpdate(): void {
    const { ui } = this;
    const { challenge } = Mgr.data.Main.Order;
    const { id, count } = challenge.target;
    if (id) {
      const owned = Mgr.data.getItemCount(id);
      renderLoader(this.textureMgr, ui.iconImg, id);
      ui.countLab.text = HtmlUtil.getNumText(owned, count);
      ui.nameLab.text = Mgr.cfg.getItemName(id);
      ui.btn_complete.grayed = owned < count;
    }
    ui.timesLab.text = `x${challenge.count}`;
    ui.desLab.text = clientText(Words.multipliedReward, multiplier());
    ui.countsLab.text = `${challenge.totalCount}/${Config.OrderC.orderMax}`;
    ui.rewardLab1.text = StringUtil.formatCount(challenge.orderCRewardCount(Gold, false), 0);
    ui.rewardLab2.text = StringUtil.formatCount(challenge.orderCRewardCount(Exp, false), 0);
    if (challenge.endTime !== 0) countDown(this, ui.timeLab, challenge.endTime, TimeUtil.secondsToMS);
  }

  private get isOver(): boolean {
    const { endTime } = Mgr.data.Main.Order.challenge;
    return endTime !== 0 && endTime < serverTime();
  }

  private onFreshClick(): void {
    if (!this.isOver) controllers.main.freshSuperOrder();
  }

  private onCompleteClick(): void {
    const { id, count } = Mgr.data.Main.Order.challenge.target;
    if (this.isOver || !Mgr.data.isEnough({ entityID: id, value: count }, true)) return;
    controllers.main.completeSuperOrder();
  }
}

/** What a challenge has brought. It closes only by taking it. */
export class SuperOrderRewardMediator extends BaseRender<Bound<typeof superOrderRewardView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { challenge } = Mgr.data.Main.Order;
    const factor = multiplier();
    const amount = (id: number) => StringUtil.formatCount(challenge.orderCRewardCount(id, true) * factor, 0);
    ui.countLab1.text = String(challenge.count);
    ui.countLab2.text = clientText(Words.multipliedReward, factor);
    renderLoader(textureMgr, ui.iconLoader1, Gold);
    renderLoader(textureMgr, ui.iconLoader2, Exp);
    ui.rewardLab1.text = amount(Gold);
    ui.rewardLab2.text = amount(Exp);
    for (const button of [ui.btn_ok, ui.closeBtn]) this.addClickEvent(button, this.take);
  }

  private take(): void {
    this.closeMe();
    controllers.main.getSuperOrderReward();
  }
}

/** Offers the same challenge once more. */
export class SuperOrderTipMediator extends BaseRender<Bound<typeof superOrderTipView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [price] = Config.OrderC.onceMore;
    if (price) {
      showCost(this, ui.btn_cost, price);
      ui.desLab.text = clientText(Words.askChallengeAgain, HtmlUtil.getCostItems([price]));
    }
    this.addClickEvent(ui.btn_cost, this.onCostClick);
    for (const button of [ui.btn_cancel, ui.btnClose]) this.addClickEvent(button, this.refuse);
    // On a slow line it may be open again when the challenge that was paid for begins: a refusal would end that.
    this.listen(MainCmd.SUPER_ORDER_UPDATE, () => Mgr.data.Main.Order.challenge.state === 'offered' || this.closeMe());
    this.listen(MainCmd.SUPER_ORDER_CLOSE, this.closeMe);
  }

  private onCostClick(): void {
    if (!canPay(Config.OrderC.onceMore)) return;
    controllers.main.againSuperOrder();
    this.closeMe();
  }

  private refuse(): void {
    this.closeMe();
    Mgr.data.Main.Order.challenge.close();
  }
}
