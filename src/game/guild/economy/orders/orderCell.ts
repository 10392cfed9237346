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
  owned = Mgr.data.GetItemCount(order.FlowerId),
): void {
  const { FlowerId, Count, isHot, Status } = order;
  cell.red_bg.visible = isHot;
  cell.white_bg.visible = !isHot;
  cell.icon_hot.visible = isHot && !Status;
  cell.maskBox.visible = Status;
  renderLoader(screen.textureMgr, cell.iconImg, FlowerId, false);
  cell.countLab.text = HtmlUtil.getNumText(owned, Count);
  const hot = Mgr.cfg.row('GuildOrderHotFlower', Mgr.data.Guild.OrderIndex);
  const quality = Mgr.cfg.row('FlowerQuality', Mgr.cfg.row('Flower', FlowerId)?.quality ?? 0);
  cell.addLab.text = `+${progressOf(isHot, hot, quality)}%`;
}
