import type { guildMatchTaskRecordItem, guildMatchTaskRecordView } from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { renderLoader } from '../../../widgets/render/itemIcons';

interface Standing {
  id: number;
  points: number;
  tasks: number;
}

/** The members by their league points, then by the tasks that they have done. */
export function standings(): Standing[] {
  const { members, league } = Mgr.data.Guild;
  return members.memberList
    .map(({ id }) => {
      const record = league.getMatchMember(id);
      return { id, points: record?.point ?? 0, tasks: record?.count ?? 0 };
    })
    .sort((a, b) => b.points - a.points || b.tasks - a.tasks);
}

/** Who has earned how much for the guild. */
export class GuildMatchTaskRecordMediator extends BaseRender<Bound<typeof guildMatchTaskRecordView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { myUserInfo } = Mgr.data.User;
    const { league } = Mgr.data.Guild;
    for (const icon of [ui.iconImg1, ui.iconImg2]) {
      renderLoader(textureMgr, icon, FixedItemId.GuildMatchPoint);
    }
    renderLoader(textureMgr, ui.myIcon, FixedItemId.LeagueCoin);
    ui.countLab1.text = String(league.mySelfMatch.point);
    ui.countLab2.text = String(league.MatchHightestPoint);
    showHead(this, ui.myHead, myUserInfo);
    ui.nameLab.text = myUserInfo.name;
    ui.taskLab.text = String(league.MatchSelfInfo.count);
    ui.myLab.text = String(league.MatchSelfInfo.point);
    const rows = this.list(ui.list, this.drawMember);
    this.listen(GuildCmd.GUILD_MATCH_MEMBER_UPDATE, () => rows.render(standings()));
    controllers.guild.getMatchMember();
  }

  private drawMember(row: Bound<typeof guildMatchTaskRecordItem>, { id, points, tasks }: Standing): void {
    const player = Mgr.data.Main.getPlayer(id);
    showHead(this, row.head, player);
    row.nameLab.text = player?.name ?? '';
    row.taskLab.text = String(tasks);
    renderLoader(this.textureMgr, row.iconImg, FixedItemId.LeagueCoin);
    row.countLab.text = String(points);
  }
}
