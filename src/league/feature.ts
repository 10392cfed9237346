import type { Feature } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import { leagueRequests } from './requests';

/** The league of the guilds. Its state stands in the guild's data. */
export const league: Feature = {
  requests: { GuildController: leagueRequests },
  login({ guildCompetitionTask }) {
    if (guildCompetitionTask) Mgr.data.Guild.parseLoginGuildTask(guildCompetitionTask);
  },
  onWork: (counter, amount, itemId) => Mgr.data.Guild.addTaskValue(counter, amount, itemId),
  later: () => import('./screens'),
};
