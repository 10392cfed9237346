import type { orderCostItem, orderRewardItem, orderView } from '../../../../interface/order';
import { cellsOf, type ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { followBoosts, orderFactor } from '../boosts';
import { drawReward } from '../rewardCell';

/** An order that asks for something. Any other only gives. */
const DELIVERY = 1;
const ORDER_REMINDER = 2;

/** What the order building asks for now, and the button that delivers it. */
export class OrderMediator extends BaseRender<Bound<typeof orderView>> {
  private costs!: ItemListRender<ItemInfo>;
  private rewards!: ItemListRender<ItemInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.costs = this.list(ui.costList, this.drawCost);
    this.rewards = this.list(ui.rewardList, this.drawReward);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.listen(MainCmd.ORDER_FRESH, this.showOrderDetail);
    this.listen(MainCmd.ORDER_COMPLETE, this.showOrderDetail);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showOrderDetail);
    followBoosts(this, this.showOrderDetail);
  }

  showOrderDetail(): void {
    const { ui } = this;
    const [order] = Mgr.data.Main.Order.orderInfos;
    ui.noLab.visible = !order;
    ui.sureBtn.visible = !!order;
    this.costs.render(order?.target, true, false);
    this.rewards.render(order?.reward, true, false);
    if (!order) return;
    ui.sureBtn.text = clientText(order.type === DELIVERY ? Words.submit : Words.claimReward);
  }

  private drawCost(cell: Bound<typeof orderCostItem>, { id, count }: ItemInfo): void {
    const owned = Mgr.data.getItemCount(id);
    cell.countLab.text = HtmlUtil.getNumText(owned, count);
    cell.nameLab.text = Mgr.cfg.getItemName(id);
    cell.checkImg.visible = owned >= count;
    renderLoader(this.textureMgr, cell.iconImg, id, false);
    renderQuality(this.textureMgr, cell.qualityImg, id);
  }

  private drawReward(cell: Bound<typeof orderRewardItem>, item: ItemInfo): void {
    drawReward(this.textureMgr, cell, item, orderFactor(item.id));
  }

  private onSureClick(): void {
    const [order] = Mgr.data.Main.Order.orderInfos;
    if (!order) return;
    const isDelivery = order.type === DELIVERY;
    if (isDelivery && !canPay(cellsOf(order.target))) return;
    controllers.main.completeOrder();
    if (isDelivery) Mgr.subscription.checkSubscript(ORDER_REMINDER);
    this.closeMe();
  }
}
