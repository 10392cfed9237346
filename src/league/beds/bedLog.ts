/*
 * Shows the records of the flower beds, one line of text each. Opening the screen sets the fixed
 * labels, subscribes to the log's update notice and then requests the log; the rows are drawn when
 * the notice fires, from the log held in the guild's session data. Each row joins the record's
 * date with a sentence chosen by its type.
 */
import type { guildMatchFlowerRecordView } from '../../../interface/guildmatch';
import { FixedItemId } from '../../config/ids';
import { clientText, itemName } from '../../framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../framework/text/htmlUtil';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { GuildMatchFlowerLogInfo } from '../../guild/guildMatchRecords';
import { GuildRender } from '../../guild/guildRender';
import { recordList } from '../../hud/widgets/records';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { GuildCmd } from '../../ui/notify/names';

const { GetColorText } = HtmlUtil;
const amount = (count: number, itemId: number) => GetColorText(count, TextColor.Green) + itemName(itemId);

function story({ Type, Name, Index, Gold, Point }: GuildMatchFlowerLogInfo): string {
  // Escaping comes before colouring; the other way round, the markup of the colour would be
  // escaped too.
  const name = GetColorText(HtmlUtil.escape(Name), TextColor.Blue);
  const earned = [amount(Gold, FixedItemId.Gold), amount(Point, FixedItemId.GuildMatchPoint)];
  if (Type === 1) {
    return clientText('CN_935', name, GetColorText(Mgr.cfg.getGuildMatchFlowerCfg(Index)?.num ?? 0, TextColor.Red));
  }
  // A type other than 1, 2 or 3 gives no sentence, so its row shows just the date and the comma.
  return Type === 2 ? clientText('CN_936', name, ...earned) : Type === 3 ? clientText('CN_937', name, ...earned) : '';
}

/** What has happened on the beds. */
export class GuildMatchFlowerRecordMediator extends GuildRender<Bound<typeof guildMatchFlowerRecordView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_941');
    ui.desLab.text = clientText('CN_942');
    const lines = recordList(
      this,
      ui.list,
      (line: GuildMatchFlowerLogInfo) => `${TimeUtil.format(new Date(line.Time), '{1}-{2} {3}:{4}')},${story(line)}`,
    );
    // Subscribed before the request below, so the answer can't arrive unheard.
    this.listen(GuildCmd.GUILD_MATCH_FLOWER_LOG_UPDATE, () => lines.render(Mgr.data.Guild.MatchFlowerLog));
    this.controller.GetMatchFlowerLog();
  }
}
