import type { guildElectionItem, guildElectionView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { drawMember } from '../members/memberRow';
import type { MemberInfo } from '../model/memberInfo';

/** What the screen is opened for. */
export const ElectionMode = { stand: 1, look: 2 } as const;

/** Who would like to lead the guild. */
export class GuildElectionMediator extends BaseRender<Bound<typeof guildElectionView>, number> {
  private candidates!: ItemListRender<MemberInfo>;
  /** The player stands as soon as it is known who else does. */
  private isStanding = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.isStanding = this.openData === ElectionMode.stand;
    ui.timeLab.text = '00:00:00';
    ui.btn_do.text = clientText(Words.runForLeader);
    this.candidates = this.list(ui.list, (row: Bound<typeof guildElectionItem>, member: MemberInfo) =>
      drawMember(this, row, member),
    );
    this.addClickEvent(ui.btn_do, this.change);
    this.showWith(GuildCmd.GUILD_ELECTION_UPDATE, ui.btn_do);
    this.listen(GuildCmd.GUILD_ELECTION_UPDATE, this.draw);
    controllers.guild.getElectionList();
  }

  private draw(): void {
    const { election } = Mgr.data.Guild;
    const { ui } = this;
    this.candidates.render(election.electionList.sort((a, b) => b.money - a.money));
    if (election.electionTime !== 0)
      countDown(this, ui.timeLab, election.electionTime, undefined, () => this.closeMe());
    ui.btn_do.text = clientText(election.isJoinElection() ? Words.leaveElection : Words.runForLeader);
    if (!this.isStanding) return;
    this.isStanding = false;
    controllers.guild.joinElection();
  }

  private change(): void {
    if (!Mgr.data.Guild.election.isJoinElection()) controllers.guild.joinElection();
    else {
      const okFunc = () => controllers.guild.exitElection();
      CoreFunction.alert({ type: 0, title: '', content: clientText(Words.askLeaveElection), okFunc });
    }
  }
}
