import type { guildOrderItem } from '../../../../../interface/guild';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Bound } from '../../../../engine/toolkit/bound';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import type { GuildOrderInfo } from '../../guildRecords';
import type { GuildRender } from '../../guildRender';
import { progressOf } from '../../rules/orders';

export type OrderCell = Bound<typeof guildOrderItem>;

/** The flower that an order asks for, how many there are, and how far it brings the guild. */
export function drawOrder(
  screen: GuildRender,
  cell: OrderCell,
  order: GuildOrderInfo,
  owned = Mgr.data.getItemCount(order.flowerId),
): void {
  const { flowerId, count, isHot, status } = order;
  cell.red_bg.visible = isHot;
  cell.white_bg.visible = !isHot;
  cell.icon_hot.visible = isHot && !status;
  cell.maskBox.visible = status;
  renderLoader(screen.textureMgr, cell.iconImg, flowerId, false);
  cell.countLab.text = HtmlUtil.getNumText(owned, count);
  const hot = Mgr.cfg.row('GuildOrderHotFlower', Mgr.data.Guild.orderIndex);
  const quality = Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', flowerId)?.quality ?? 0);
  cell.addLab.text = `+${progressOf(isHot, hot, quality)}%`;
}
