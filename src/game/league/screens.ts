import { VideoEnum } from '../../core/config/ids';
import { controllers } from '../../core/session/controller/controllers';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { screensIn } from '../../core/ui/screen/screen';
import { Title } from '../guild/area';
import { GuildMatchFlowerInfoMediator } from './beds/bed';
import { GuildMatchFlowerRecordMediator } from './beds/bedLog';
import { GuildMatchFlowerMediator } from './beds/beds';
import { GuildMatchTaskMediator } from './board/board';
import { GuildMatchTaskBuyTimesMediator } from './board/buyClaims';
import { GuildMatchTaskRecordMediator } from './board/memberPoints';
import { GuildMatchTaskFreshSetMediator } from './board/refreshKind';
import { GuildMatchTaskInfoMediator } from './board/taskInfo';
import { GuildMatchTaskLogMediator } from './board/taskLog';
import { GuildMatchBoxMediator } from './house/boxes';
import { GuildMatchShopMediator } from './house/house';
import { GuildMatchMediator } from './map/map';
import { leagueReplies } from './replies';
import { leagueRequests } from './requests';
import { GuildMatchHistoryMediator } from './season/history';
import { GuildMatchResultMediator } from './season/result';
import { GuildMatchRewardMediator } from './season/reward';

const screen = screensIn({ package: 'guildmatch', autoDispose: true });

// biome-ignore format: one row for each screen
const screens = [
  screen(M.GuildMatchModule, 'guildMatchView', GuildMatchMediator, { animation: 'none' }),
  screen(M.GuildMatchTaskModule, 'guildMatchTaskView', GuildMatchTaskMediator, { title: 'title_guild2' }),
  screen(M.GuildMatchFlowerModule, 'guildMatchFlowerView', GuildMatchFlowerMediator, Title.screen),
  screen(M.GuildMatchTaskInfoModule, 'guildMatchTaskShowView', GuildMatchTaskInfoMediator),
  screen(M.GuildMatchTaskBuyTimesModule, 'guildMatchTaskBuyView', GuildMatchTaskBuyTimesMediator),
  screen(M.GuildMatchTaskFreshSetModule, 'guildMatchTaskFreshSetView', GuildMatchTaskFreshSetMediator),
  screen(M.GuildMatchTaskRecordModule, 'guildMatchTaskRecordView', GuildMatchTaskRecordMediator, Title.screen),
  screen(M.GuildMatchFlowerInfoModule, 'guildMatchFlowerInfoView', GuildMatchFlowerInfoMediator, Title.screen),
  screen(M.GuildMatchFlowerRecordModule, 'guildMatchFlowerRecordView', GuildMatchFlowerRecordMediator, Title.dialog),
  screen(M.GuildMatchShopModule, 'guildMatchShopView', GuildMatchShopMediator, Title.screen),
  screen(M.GuildMatchBoxModule, 'guildMatchBoxView', GuildMatchBoxMediator, Title.dialog),
  screen(M.GuildMatchHistoryModule, 'guildMatchHistoryView', GuildMatchHistoryMediator, Title.dialog),
  screen(M.GuildMatchResultModule, 'guildMatchResultView', GuildMatchResultMediator, Title.dialog),
  screen(M.GuildMatchRewardModule, 'guildMatchRewardView', GuildMatchRewardMediator),
  screen(M.GuildMatchTaskLogModule, 'guildMatchTaskLogView', GuildMatchTaskLogMediator, Title.dialog),
];

const BY_VIDEO = 3;

export const later: Feature = {
  requests: { GuildController: leagueRequests },
  replies: { GuildController: leagueReplies },
  videos: { [VideoEnum.leagueTasks]: () => controllers.guild.matchTaskFresh(BY_VIDEO) },
  screens,
  onSecond: { others: (now) => Mgr.data.Guild.league.checkBattle(now) },
};

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
