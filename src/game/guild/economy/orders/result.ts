import type { guildOrderResultView } from '../../../../../interface/guild';
import { FixedItemId, ItemKind } from '../../../../core/config/ids';
import { ItemInfo } from '../../../../core/config/itemInfo';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import type { S_GUILD_ORDER } from '../../../../core/net/messages';
import { Mgr } from '../../../../core/session/locator/mgr';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { rewardList, showReward } from '../../../../widgets/rewards';
import { percentOf } from '../../rules/orders';

/** What the orders of the day before have brought. The player has it already. */
export class GuildOrderResultMediator extends BaseRender<Bound<typeof guildOrderResultView>, S_GUILD_ORDER> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { guildOrderLastProgress, rewardItems } = this.openData;
    const progress = `${percentOf(guildOrderLastProgress)}%`;
    ui.valueLab.text = clientText(Words.guildProgressReached, HtmlUtil.getColorText(progress, TextColor.Red));
    const listed = ItemInfo.createItemsI(rewardItems)
      .filter(({ id }) => id !== FixedItemId.GuildMoney)
      .sort((a, b) => a.id - b.id);
    const isOfGuild = ({ id }: ItemInfo) => Mgr.cfg.row('Item', id)?.type === ItemKind.GuildFund;
    rewardList(this, ui.list).render(listed.filter((reward) => !isOfGuild(reward)));
    const [first, second] = listed.filter(isOfGuild);
    showReward(this, { iconImg: ui.iconImg1, countLab: ui.countLab1 }, first);
    showReward(this, { iconImg: ui.iconImg2, countLab: ui.countLab2 }, second);
    this.addClickEvent(ui.btn_sure, this.closeMe);
  }

  override sleep(): void {
    Mgr.ani.showItemsGet(ItemInfo.createItemsI(this.openData.rewardItems));
    super.sleep();
  }
}
