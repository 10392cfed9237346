import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { MainCmd } from '../../../core/ui/notify/names';
import type { GuildController } from '../area';

const { GUILD_UPGRADE, GUILD_UPGRADE_JOIN, GUILD_UPGRADE_REWARD } = RedPointType;

/** The guild has earned its next level, and the player may begin it. */
function canBegin(): boolean {
  const { Guild } = Mgr.data;
  const { level, exp, money } = Guild.info;
  const row = Mgr.cfg.row('GuildLevel', level);
  if (!row || !Guild.levelUp.haveNext()) return false;
  return exp >= row.exp && money >= row.money && Guild.may('upgrade');
}

/** What of the guild's rise waits for the player: to begin it, to join it, or to collect its reward. */
export function checkGuildUp(controller: GuildController): void {
  const { isRising, hasEnded, hasJoined, hasCollected, takesPart } = Mgr.data.Guild.levelUp;
  const show = (point: number, isDue: boolean) => Mgr.data.Main.RedPoint.setRedPoint(point, isDue);
  show(GUILD_UPGRADE, !isRising && canBegin());
  show(GUILD_UPGRADE_REWARD, isRising && hasEnded && hasJoined && !hasCollected);
  show(GUILD_UPGRADE_JOIN, isRising && !hasEnded && !hasJoined && takesPart);
  controller.dispatch(MainCmd.REDPOINT_GUILD);
}
