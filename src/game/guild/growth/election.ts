import type { guildElectionItem, guildElectionView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { MemberInfo } from '../../../core/session/records/memberInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { GuildRender } from '../guildRender';
import { drawMember } from '../members/memberRow';

/** What the screen is opened for. */
export const ElectionMode = { stand: 1, look: 2 } as const;

/** Who would like to lead the guild. */
export class GuildElectionMediator extends GuildRender<Bound<typeof guildElectionView>, number> {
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
    this.listen(GuildCmd.GUILD_ELECTION_UPDATE, this.draw);
    this.controller.getElectionList();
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
    this.controller.joinElection();
  }

  private change(): void {
    const { controller } = this;
    if (!Mgr.data.Guild.election.isJoinElection()) controller.joinElection();
    else {
      const okFunc = () => controller.exitElection();
      CoreFunction.alert({ type: 0, title: '', content: clientText(Words.askLeaveElection), okFunc });
    }
  }
}
