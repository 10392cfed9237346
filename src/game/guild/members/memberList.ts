import type { guildMemberItem, guildMemberView } from '../../../../interface/guild';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { GuildOpenMode } from '../home/home';
import type { MemberInfo } from '../model/memberInfo';
import { drawMember } from './memberRow';

/** All members, the leader first. */
export class MemberListMediator extends BaseRender<Bound<typeof guildMemberView>> {
  private members!: ItemListRender<MemberInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.members = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.GuildLogModule));
    this.listen(GuildCmd.GUILD_MEMBER_UPDATE, this.draw);
    controllers.guild.getMemberList();
  }

  override closeMe(): void {
    super.closeMe();
    Mgr.module.openModule(ModuleId.GuildModule, GuildOpenMode.again);
  }

  private draw(): void {
    const { memberList } = Mgr.data.Guild.members;
    this.members.render(memberList.sort((a, b) => a.level - b.level || b.money - a.money));
  }

  private drawRow(row: Bound<typeof guildMemberItem>, member: MemberInfo): void {
    drawMember(this, row, member);
    row.icon_set.visible = member.id !== Mgr.data.User.userId;
    this.addClickEvent(row.icon_set, () => Mgr.module.openModule(ModuleId.GuildMemberInfoModule, member));
  }
}
