import { AssetManager } from '../../../core/framework/assets/assetManager';
import { Paths } from '../../../core/framework/assets/paths';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

/** The screen that shows the league as it stands: its map, or the one in which a guild waits. Between the phases there is none. */
export function leagueScreen(): number {
  const { info, league } = Mgr.data.Guild;
  const { GuildMatchModule: map, GuildMatchResultModule: waiting } = ModuleId;
  if (info.rank === 0) return waiting;
  if (league.isBattle) return map;
  if (league.isRest) return league.isJoinMatch ? map : waiting;
  return league.isReady ? waiting : 0;
}

/** Asks how the league stands; the house then leads on to it. */
export function goToLeague(): void {
  Mgr.data.Guild.isLeagueNext = true;
  controllers.guild.getMatchInfo();
}

const MAP_TILES = 27;
/** The league's map is large: it comes while the player is still in the house. */
export function warmMap(): void {
  const { instance } = AssetManager;
  for (let i = 1; i <= MAP_TILES; i++) {
    const url = Paths.getGuildMapImg(`map_${i}`);
    if (!instance.cache.canUseCache(url)) instance.loadAsset(url, ready);
  }
}
const ready = () => {};
