import type { guildMatchFlowerRecordView } from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import { clientText, itemName } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { recordList } from '../../../widgets/records';
import type { GuildMatchFlowerLogInfo } from '../../guild/guildMatchRecords';
import { GuildRender } from '../../guild/guildRender';

const { getColorText } = HtmlUtil;
const amount = (count: number, itemId: number) => getColorText(count, TextColor.Green_white) + itemName(itemId);

function story({ type, name: member, index, gold, point }: GuildMatchFlowerLogInfo): string {
  const name = getColorText(HtmlUtil.escape(member), TextColor.Blue);
  const earned = [amount(gold, FixedItemId.Gold), amount(point, FixedItemId.GuildMatchPoint)];
  if (type === 1) {
    return clientText(
      Words.memberPlacedBunches,
      name,
      getColorText(Mgr.cfg.row('GuildCompetitionBed', index)?.num ?? 0, TextColor.Red),
    );
  }
  return type === 2
    ? clientText(Words.memberSoldBunches, name, ...earned)
    : type === 3
      ? clientText(Words.memberTookBunchesBack, name, ...earned)
      : '';
}

/** What has happened on the beds. */
export class GuildMatchFlowerRecordMediator extends GuildRender<Bound<typeof guildMatchFlowerRecordView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const lines = recordList(
      this,
      ui.list,
      (line: GuildMatchFlowerLogInfo) => `${TimeUtil.format(new Date(line.time), '{1}-{2} {3}:{4}')},${story(line)}`,
    );
    this.listen(GuildCmd.GUILD_MATCH_FLOWER_LOG_UPDATE, () => lines.render(Mgr.data.Guild.MatchFlowerLog));
    this.controller.getMatchFlowerLog();
  }
}
