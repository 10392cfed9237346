import type { guildOrderCommitAlertView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import type { guild } from '../../../../core/net/messages';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { followAmounts } from '../../../../widgets/amounts';
import { canPay } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';
import { FillWith } from '../../rules/orders';
import { drawOrder } from './orderCell';

/** The player hasn't enough flowers for an order: he can get them, or pay instead. */
export class GuildOrderAlertMediator extends BaseRender<Bound<typeof guildOrderCommitAlertView>, guild.ORDER> {
  override awake(): void {
    super.awake();
    const { ui, openData: order } = this;
    const { orderCommitCost } = Config.guildOtherCfg;
    ui.nameLab.text = Mgr.cfg.getItemName(order.itemId);
    showReward(this, { iconImg: ui.costIcon, countLab: ui.costLab }, orderCommitCost[0], { count: String });
    followAmounts(this, () => {
      drawOrder(this, ui.flower, order);
      ui.flower.maskBox.visible = ui.flower.addLab.visible = false;
      ui.flower.icon_hot.visible = order.isHot === 1;
    });
    this.addClickEvent(ui.btn_left, () => Mgr.way.gotoFlower(order.itemId));
    this.addClickEvent(ui.btn_right, () => {
      if (canPay(orderCommitCost, 1, true)) controllers.guild.orderCommit(FillWith.money, order.orderId);
    });
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, () => this.isOpen || this.closeMe());
  }

  /** Nobody has filled it yet. */
  private get isOpen(): boolean {
    const { orderId } = this.openData;
    return Mgr.data.Guild.orders.orderList.some((order) => order.orderId === orderId && order.status === 0);
  }
}
