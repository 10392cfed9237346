import type { guildFlowerShareLogView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { ItemInfo } from '../../../../core/config/itemInfo';
import { clientText, itemName } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import type { GUILD_SHARE_LOG } from '../../../../core/net/messages';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { recordList } from '../../../../widgets/records';
import { itemList } from '../../../../widgets/render/texts';
import { markedName } from '../../model/titles';

/** "12/3 9:5" */
function timeOf(ms: number): string {
  const time = new Date(ms);
  return `${time.getMonth() + 1}/${time.getDate()} ${time.getHours()}:${time.getMinutes()}`;
}

const wordsOf = ({ name, isNpc, itemId, count, rewardItems, time }: GUILD_SHARE_LOG): string =>
  clientText(
    Words.memberTookFlowers,
    timeOf(time),
    count * Config.guildOtherCfg.shareGetNum + itemName(itemId),
    markedName(isNpc ? clientText(`npcName${name}`) : name),
    itemList(ItemInfo.createItemsI(rewardItems), 3),
  );

/** Who took which of the player's flowers, and what that earns. */
export class GuildShareLogMediator extends BaseRender<Bound<typeof guildFlowerShareLogView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const list = recordList(this, ui.list, wordsOf);
    this.listen(GuildCmd.GUILD_SHARE_LOG_UPDATE, () => list.render(Mgr.data.Guild.sharing.shareLog));
    controllers.guild.getShareLog();
  }
}
