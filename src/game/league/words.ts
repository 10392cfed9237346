import { Paths } from '../../core/framework/assets/paths';
import { clientText, itemName } from '../../core/framework/text/clientTexts';
import { GuildRankColor, HtmlUtil } from '../../core/framework/text/htmlUtil';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { Mgr } from '../../core/session/locator/mgr';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import { CoreFunction } from '../../core/ui/screen/coreFunction';
import type { GLoader } from '../../engine/toolkit/loader';
import type { GTextField } from '../../engine/toolkit/textField';
import { renderLoader } from '../../widgets/render/itemIcons';

const { Bronze, Sliver, Gold, Diamond } = GuildRankColor;
const COLOURS: Record<number, string> = { 1: Bronze, 2: Sliver, 3: Gold, 4: Diamond };

export const tierName = (tier: number): string => clientText(Mgr.cfg.row('GuildCompetitionRank', tier)?.Name ?? '');

/** The name of a tier in its colour. */
export function showTier(label: GTextField, tier: number): void {
  label.text = tierName(tier);
  label.strokeColor = COLOURS[tier] ?? Bronze;
}

/** What a task asks for. `amount` may show how far it has come. */
export const taskWords = (taskId: number, amount: number | string, itemId: number): string =>
  clientText(Mgr.cfg.row('GuildCompetitionTask', taskId)?.description ?? '', amount, itemId ? itemName(itemId) : '');

const BY_SIGN = 3;
/** The picture of what a task is about. */
export function showTaskIcon(screen: BaseRender, loader: GLoader, taskId: number, itemId: number): void {
  const row = Mgr.cfg.row('GuildCompetitionTask', taskId);
  if (row?.IconType !== BY_SIGN) renderLoader(screen.textureMgr, loader, itemId, false);
  else showPicture(screen, loader, Paths.getTaskIcon(row.taskIcon));
}

/** Rows are drawn again and again: what shows already isn't loaded anew. */
export function showPicture(screen: BaseRender, loader: GLoader, url: string): void {
  if (loader.url !== url) screen.textureMgr.addGLoader(loader, url);
}

/** The name of a player for marked-up text; one whom nobody has told of has none. */
export const playerName = (userId: number): string => HtmlUtil.escape(Mgr.data.Main.getPlayer(userId)?.name ?? '');

/** What is left of the battle. */
export const battleLeft = (): string =>
  TimeUtil.secondsToWordDHM((Mgr.data.Guild.league.MatchBattleEndTime - serverTime()) / 1000);

/** Asks before something is done. */
export const ask = (content: string, okFunc: () => void): void => CoreFunction.alert({ content, okFunc });
