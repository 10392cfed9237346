import { ModuleId } from '../../../core/ui/screen/moduleId';
import { type GuildArea, guildScreen, Title } from '../area';
import { GuildMediator } from '../home/home';
import { ApplicantsMediator } from '../members/applicants';
import { GuildLogMediator } from '../members/log';
import { MemberInfoMediator } from '../members/memberInfo';
import { MemberListMediator } from '../members/memberList';
import { MemberSetMediator, TitlesMediator } from '../members/positions';
import { ConditionMediator } from './condition';
import { GuildSearchMediator } from './foundGuild';
import { GuildListMediator } from './guildList';
import { NamingMediator } from './naming';
import { GuildRankMediator } from './ranking';
import { membershipReplies } from './replies';
import { membershipRequests } from './requests';

const screens = [
  guildScreen(ModuleId.GuildModule, 'guildView', GuildMediator),
  guildScreen(ModuleId.GuildListModule, 'guildListView', GuildListMediator, Title.screen),
  guildScreen(ModuleId.GuildSearchModule, 'guildSearchView', GuildSearchMediator, Title.dialog),
  guildScreen(ModuleId.GuildCreateAndRenameModule, 'guildCreateAndRenameView', NamingMediator, Title.dialog),
  guildScreen(ModuleId.GuildConditionAndNoticeModule, 'guildConditionAndNoticeView', ConditionMediator, Title.dialog),
  guildScreen(ModuleId.GuildRankModule, 'guildRankView', GuildRankMediator, { title: 'title_red1' }),
  guildScreen(ModuleId.GuildMemberModule, 'guildMemberView', MemberListMediator, Title.screen),
  guildScreen(ModuleId.GuildMemberInfoModule, 'guildMemberInfoView', MemberInfoMediator, Title.dialog),
  guildScreen(ModuleId.GuildMemberSettingModule, 'guildMemberSetView', MemberSetMediator, Title.dialog),
  guildScreen(ModuleId.GuildMemberLevelSettingModule, 'guildMemberLevelSettingView', TitlesMediator, Title.dialog),
  guildScreen(ModuleId.GuildLogModule, 'guildLogView', GuildLogMediator, Title.dialog),
  guildScreen(ModuleId.GuildApplyModule, 'guildApplyView', ApplicantsMediator, Title.dialog),
];

/** The house of the guild, its members, and how one comes to it. */
export const membership: GuildArea = {
  requests: membershipRequests,
  replies: membershipReplies,
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
