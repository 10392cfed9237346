import type { superOrderRewardView, superOrderTipView, superOrderView } from '../../../../interface/order';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderCostBtn } from '../../../widgets/render/prices';
import { challengeMultiplier } from '../rules';

const { Gold, Exp } = FixedItemId;

const multiplier = () => challengeMultiplier(Config.OrderC, Mgr.data.Main.Order.Count);

/** One flower after the other is asked for until the time is over. */
export class SuperOrderMediator extends MainRender<Bound<typeof superOrderView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    renderLoader(textureMgr, ui.iconLoader1, Gold);
    renderLoader(textureMgr, ui.iconLoader2, Exp);
    this.addClickEvent(ui.btn_fresh, this.onFreshClick);
    this.addClickEvent(ui.btn_complete, this.onCompleteClick);
    this.listen(MainCmd.SUPER_ORDER_UPDATE, this.onUpdate);
    this.listen(MainCmd.SUPER_ORDER_CLOSE, this.closeMe);
    this.onUpdate();
  }

  private onUpdate(): void {
    const { ui } = this;
    const { Order } = Mgr.data.Main;
    const { Id, Count } = Order.Target;
    if (Id) {
      const owned = Mgr.data.GetItemCount(Id);
      renderLoader(this.textureMgr, ui.iconImg, Id);
      ui.countLab.text = HtmlUtil.getNumText(owned, Count);
      ui.nameLab.text = Mgr.cfg.GetItemName(Id);
      ui.btn_complete.grayed = owned < Count;
    }
    ui.timesLab.text = `x${Order.Count}`;
    ui.desLab.text = clientText('CN_540', multiplier());
    ui.countsLab.text = `${Order.TotalCount}/${Config.OrderC.orderMax}`;
    ui.rewardLab1.text = StringUtil.FormatCount(Order.OrderCRewardCount(Gold, false), 0);
    ui.rewardLab2.text = StringUtil.FormatCount(Order.OrderCRewardCount(Exp, false), 0);
    if (Order.EndTime !== 0) countDown(this, ui.timeLab, Order.EndTime, TimeUtil.SecondsToMS);
  }

  private get isOver(): boolean {
    const { EndTime } = Mgr.data.Main.Order;
    return EndTime !== 0 && EndTime < serverTime();
  }

  private onFreshClick(): void {
    if (!this.isOver) this.controller.FreshSuperOrder();
  }

  private onCompleteClick(): void {
    const { Id, Count } = Mgr.data.Main.Order.Target;
    if (this.isOver || !Mgr.data.IsEnough({ entityID: Id, value: Count }, true)) return;
    this.controller.CompleteSuperOrder();
  }
}

/** What a challenge has brought. It closes only by taking it. */
export class SuperOrderRewardMediator extends MainRender<Bound<typeof superOrderRewardView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { Order } = Mgr.data.Main;
    const factor = multiplier();
    const amount = (id: number) => StringUtil.FormatCount(Order.OrderCRewardCount(id, true) * factor, 0);
    ui.countLab1.text = String(Order.Count);
    ui.countLab2.text = clientText('CN_540', factor);
    renderLoader(textureMgr, ui.iconLoader1, Gold);
    renderLoader(textureMgr, ui.iconLoader2, Exp);
    ui.rewardLab1.text = amount(Gold);
    ui.rewardLab2.text = amount(Exp);
    for (const button of [ui.btn_ok, ui.closeBtn]) this.addClickEvent(button, this.take);
  }

  private take(): void {
    Mgr.data.Main.Order.claim();
    this.closeMe();
    this.controller.GetSuperOrderReward();
  }
}

/** Offers the same challenge once more. */
export class SuperOrderTipMediator extends MainRender<Bound<typeof superOrderTipView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [price] = Config.OrderC.onceMore;
    if (price) {
      renderLoader(this.textureMgr, ui.btn_cost.costIcon, Number(price.entityID), false);
      renderCostBtn(ui.btn_cost, String(price.value));
      ui.desLab.text = clientText('CN_900', HtmlUtil.GetCostItems([price]));
    }
    this.addClickEvent(ui.btn_cost, this.onCostClick);
    for (const button of [ui.btn_cancel, ui.btnClose]) this.addClickEvent(button, this.refuse);
  }

  private onCostClick(): void {
    if (!Config.OrderC.onceMore.every((cost) => Mgr.data.IsEnough(cost, true))) return;
    this.controller.AgainSuperOrder();
    this.closeMe();
  }

  private refuse(): void {
    this.closeMe();
    this.dispatch(MainCmd.SUPER_ORDER_CLOSE);
    Mgr.actor.removeSuperActor();
  }
}
