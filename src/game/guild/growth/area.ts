import { ModuleId } from '../../../core/ui/screen/moduleId';
import { type GuildArea, guildScreen, Title } from '../area';
import { GuildElectionMediator } from './election';
import { GuildLevelUpMediator, GuildLevelUpTipMediator } from './levelUp';
import { growthReplies, growthRequests } from './requests';
import { GuildLevelUpRewardMediator } from './rise';
import { GuildSettingMediator } from './settings';

const screens = [
  guildScreen(ModuleId.GuildSettingModule, 'guildSettingView', GuildSettingMediator, Title.screen),
  guildScreen(ModuleId.GuildElectionModule, 'guildElectionView', GuildElectionMediator, Title.screen),
  guildScreen(ModuleId.GuildLevelUpModule, 'guildLevelUpView', GuildLevelUpMediator, Title.dialog),
  guildScreen(ModuleId.GuildLevelUpTipModule, 'guildLevelUpTipView', GuildLevelUpTipMediator),
  guildScreen(ModuleId.GuildLevelUpRewardModule, 'guildLevelUpRewardView', GuildLevelUpRewardMediator, Title.dialog),
];

/** What its leaders run the guild by: settings, the next level, and who leads next. */
export const growth: GuildArea = {
  requests: growthRequests,
  replies: growthReplies,
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
