import type { guildOrderItem } from '../../../../../interface/guild';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import type { guild } from '../../../../core/net/messages';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { progressOf } from '../../rules/orders';

export type OrderCell = Bound<typeof guildOrderItem>;

/** The flower that an order asks for, how many there are, and how far it brings the guild. */
export function drawOrder(
  screen: BaseRender,
  cell: OrderCell,
  order: guild.ORDER,
  owned = Mgr.data.getItemCount(order.itemId),
): void {
  const { itemId, num } = order;
  const [isHot, isDone] = [order.isHot === 1, order.status === 1];
  cell.red_bg.visible = isHot;
  cell.white_bg.visible = !isHot;
  cell.icon_hot.visible = isHot && !isDone;
  cell.maskBox.visible = isDone;
  renderLoader(screen.textureMgr, cell.iconImg, itemId, false);
  cell.countLab.text = HtmlUtil.getNumText(owned, num);
  const hot = Mgr.cfg.row('GuildOrderHotFlower', Mgr.data.Guild.orders.orderIndex);
  const quality = Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', itemId)?.quality ?? 0);
  cell.addLab.text = `+${progressOf(isHot, hot, quality)}%`;
}
