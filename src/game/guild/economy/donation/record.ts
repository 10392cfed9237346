import type { guildDonateRecordItem, guildDonateRecordView } from '../../../../../interface/guild';
import type { DONATE_LOG } from '../../../../core/net/messages';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showHead } from '../../../../widgets/heads';

/** Who has given what to the guild. */
export class GuildDonateRecordMediator extends BaseRender<Bound<typeof guildDonateRecordView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const list = this.list(ui.list, this.draw);
    this.listen(GuildCmd.GUILD_DONATE_LOG_UPDATE, () =>
      list.render(Mgr.data.Guild.donation.guildDonateLog.sort((a, b) => b.num - a.num)),
    );
    controllers.guild.getDonateLog();
  }

  private draw(cell: Bound<typeof guildDonateRecordItem>, given: DONATE_LOG, index: number): void {
    const user = Mgr.data.Main.getPlayer(given.userId);
    cell.rankLab.text = String(index + 1);
    cell.nameLab.text = user?.name ?? '';
    showHead(this, cell.head, user);
    cell.countLab1.text = String(given.gold);
    cell.countLab2.text = String(given.diamond);
    cell.countLab3.text = String(given.video);
  }
}
