import { serverTime } from '../../../core/framework/time/serverTime';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { goToLeague } from '../../guild/home/leagueRoad';

/** The server's clock may be a little behind. */
const SLACK = 1000;
/** A battle has begun on the server as well. */
export const hasBegun = (battle: number): boolean => serverTime() >= battle + SLACK;

/** When another battle runs, with other guilds and tasks, nothing of the last one stays open. The guild's home leads on. */
export function followBattle(screen: BaseRender): void {
  let next = 0;
  screen.every(1000, () => {
    // The times of the new battle may be known before its tasks are.
    next ||= Mgr.data.Guild.league.MatchNextStartTime;
    if (!next || !hasBegun(next)) return;
    Mgr.module.closeModuleAll([ModuleId.MainModule, ModuleId.GuildModule]);
    goToLeague();
  });
}
