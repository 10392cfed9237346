import { serverTime } from '../../../core/framework/time/serverTime';
import type { GUILD_UPGRADE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { hasEnded, isInHand, isRunning } from '../rules/levelUp';

const ids = (text: string): number[] => [...new Set(text.split('|').filter(Boolean).map(Number))];

/** The guild's rise by a level, which takes a while: its members may join it, and collect a reward. */
export class LevelUp {
  /** Diamonds for each who joins. */
  UpRewardCount = 0;
  UpStartTime = 0;
  UpCompleteTime = 0;
  UpJoinId: number[] = [];
  UpGettedId: number[] = [];
  /** The level from which the guild rises. */
  UpFromLevel = 0;

  parseUpgradeInfo(record: GUILD_UPGRADE | null | undefined): void {
    const { Info } = Mgr.data.Guild;
    if (!record || record.guildId !== Info.Id) {
      this.UpRewardCount = this.UpCompleteTime = this.UpStartTime = 0;
      return;
    }
    // The new level is told apart from the end of the rise, and maybe later.
    if (record.commitTime !== this.UpStartTime) {
      this.UpFromLevel = serverTime() < record.completionTime ? Info.Level : Info.Level - 1;
    }
    this.UpRewardCount = record.num;
    this.UpCompleteTime = record.completionTime;
    this.UpStartTime = record.commitTime;
    this.UpJoinId = ids(record.joinUserIds);
    this.UpGettedId = ids(record.getRewardUserIds);
  }

  /** There is another level. */
  HaveNext(): boolean {
    return Mgr.cfg.row('GuildLevel', Mgr.data.Guild.Info.Level + 1) !== undefined;
  }

  get CanJoinUp(): boolean {
    return isRunning(this, serverTime());
  }

  get CanGetUp(): boolean {
    return hasEnded(this, serverTime());
  }

  get IsJoinUp(): boolean {
    return this.UpJoinId.includes(Mgr.data.User.UserId);
  }

  get IsGetUp(): boolean {
    return this.UpGettedId.includes(Mgr.data.User.UserId);
  }

  get IsUping(): boolean {
    return isInHand(this, serverTime(), Mgr.data.User.UserId, Mgr.data.Guild.MyInTime);
  }

  /** What the player collects when it has ended. */
  get UpMyReward(): number {
    if (this.IsJoinUp) return this.UpRewardCount;
    return Mgr.cfg.row('GuildLevel', this.UpFromLevel)?.upgradeDiamondNum ?? 0;
  }
}
