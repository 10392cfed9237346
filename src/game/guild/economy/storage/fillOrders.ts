import type { guildStorageView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import type { guild } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { FillWith } from '../../rules/orders';
import { drawOrder, type OrderCell } from '../orders/orderCell';

/** Orders are filled with flowers that the guild has. */
export class GuildStorageMediator extends BaseRender<Bound<typeof guildStorageView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { Guild } = Mgr.data;
    const { orderCellCommit } = Config.guildOtherCfg;
    const orders = this.list(
      ui.list,
      (cell: OrderCell, order: guild.ORDER) => drawOrder(this, cell, order, Guild.storage.getFlowerCount(order.itemId)),
      this.fill,
    );
    const update = () => {
      const left = HtmlUtil.getNumText(orderCellCommit - Guild.orders.orderGuildTimes, orderCellCommit);
      ui.countLab.text = clientText(Words.guildFlowersToSubmit, left);
      orders.render(Guild.orders.orderList, true, false);
    };
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, update);
    this.listen(GuildCmd.GUILD_FLOWERS_UPDATE, update);
    controllers.guild.getFlowers();
  }

  private fill(_cell: OrderCell, { orderId, itemId, num, status }: guild.ORDER): void {
    const { orders, storage } = Mgr.data.Guild;
    if (status) return;
    if (orders.orderGuildTimes >= Config.guildOtherCfg.orderCellCommit) Msg.promptText(Words.noTurnsLeftToday);
    else if (storage.getFlowerCount(itemId) < num) Msg.promptText(Words.amountTooSmall);
    else controllers.guild.orderCommit(FillWith.storage, orderId);
  }
}
