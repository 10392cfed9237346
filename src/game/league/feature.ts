import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';

/** The league of the guilds. Its state stands in the guild's data. */
export const league: Feature = {
  login({ guildCompetitionTask }) {
    if (guildCompetitionTask) Mgr.data.Guild.league.parseLoginGuildTask(guildCompetitionTask);
  },
  onWork: (counter, amount, itemId) => Mgr.data.Guild.league.addTaskValue(counter, amount, itemId),
  later: () => import('./screens'),
};
