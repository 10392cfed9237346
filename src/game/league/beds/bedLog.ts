import type { guildMatchFlowerRecordView } from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import { clientText, itemName } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { recordList } from '../../../widgets/records';
import type { GuildMatchFlowerLogInfo } from '../../guild/guildMatchRecords';
import { BedLine } from '../../guild/league/rules';

const { getColorText } = HtmlUtil;
const amount = (count: number, itemId: number) => getColorText(count, TextColor.Green_white) + itemName(itemId);

function story({ type, name: member, index, gold, point }: GuildMatchFlowerLogInfo): string {
  const name = getColorText(HtmlUtil.escape(member), TextColor.Blue);
  if (type === BedLine.up) {
    const bunches = Mgr.cfg.row('GuildCompetitionBed', index)?.num ?? 0;
    return clientText(Words.memberPlacedBunches, name, getColorText(bunches, TextColor.Red));
  }
  const earned = [amount(gold, FixedItemId.Gold), amount(point, FixedItemId.GuildMatchPoint)];
  if (type === BedLine.sold) return clientText(Words.memberSoldBunches, name, ...earned);
  return type === BedLine.takenBack ? clientText(Words.memberTookBunchesBack, name, ...earned) : '';
}

/** What has happened on the beds. */
export class GuildMatchFlowerRecordMediator extends BaseRender<Bound<typeof guildMatchFlowerRecordView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const lines = recordList(
      this,
      ui.list,
      (line: GuildMatchFlowerLogInfo) => `${TimeUtil.format(new Date(line.time), '{1}-{2} {3}:{4}')},${story(line)}`,
    );
    this.listen(GuildCmd.GUILD_MATCH_FLOWER_LOG_UPDATE, () => lines.render(Mgr.data.Guild.league.MatchFlowerLog));
    controllers.guild.getMatchFlowerLog();
  }
}
