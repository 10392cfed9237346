import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { MainCmd } from '../../../core/ui/notify/names';
import type { GuildController } from '../guildRender';
import { grants } from '../rules/positions';

const { GUILD_UPGRADE, GUILD_UPGRADE_JOIN, GUILD_UPGRADE_REWARD } = RedPointType;

/** The guild has earned its next level, and the player may begin it. */
function canBegin(): boolean {
  const { Guild } = Mgr.data;
  const { Level, Exp, Money } = Guild.Info;
  const row = Mgr.cfg.row('GuildLevel', Level);
  if (!row || !Guild.HaveNext()) return false;
  return Exp >= row.exp && Money >= row.money && grants(Mgr.cfg.row('GuildPermission', Guild.MyLevel), 'upgrade');
}

/** What of the guild's rise waits for the player: to begin it, to join it, or to collect its reward. */
export function checkGuildUp(controller: GuildController): void {
  const { Guild, Main } = Mgr.data;
  const { IsUping, CanGetUp, IsJoinUp, IsGetUp, MyInTime, UpStartTime } = Guild;
  const show = (point: number, isDue: boolean) => Main.RedPoint.SetRedPoint(point, isDue);
  show(GUILD_UPGRADE, !IsUping && canBegin());
  show(GUILD_UPGRADE_REWARD, IsUping && CanGetUp && IsJoinUp && !IsGetUp);
  show(GUILD_UPGRADE_JOIN, IsUping && !CanGetUp && !IsJoinUp && MyInTime < UpStartTime);
  controller.dispatch(MainCmd.REDPOINT_GUILD);
}

let before = 0;
/** The rise begins and ends by the player's clock, which may be a little behind the one that told of it. */
export function watchGuildUp(controller: GuildController, now: number): void {
  const { UpStartTime, UpCompleteTime } = Mgr.data.Guild;
  const hasChanged = [UpStartTime, UpCompleteTime].some((time) => before < time && time <= now);
  before = now;
  if (hasChanged) checkGuildUp(controller);
}
