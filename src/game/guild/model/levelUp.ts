import { serverTime } from '../../../core/framework/time/serverTime';
import type { GUILD_UPGRADE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { hasEnded, isInHand, isRunning } from '../rules/levelUp';

const ids = (text: string): number[] => [...new Set(text.split('|').filter(Boolean).map(Number))];

/** The guild's rise by a level, which takes a while: its members may join it, and collect a reward. */
export class LevelUp {
  /** Diamonds for each who joins. */
  upRewardCount = 0;
  upStartTime = 0;
  upCompleteTime = 0;
  upJoinId: number[] = [];
  upTakenId: number[] = [];
  /** The level from which the guild rises. */
  upFromLevel = 0;

  parseUpgradeInfo(record: GUILD_UPGRADE | null | undefined): void {
    const { info } = Mgr.data.Guild;
    if (!record || record.guildId !== info.id) {
      this.upRewardCount = this.upCompleteTime = this.upStartTime = 0;
      return;
    }
    // The new level is told apart from the end of the rise, and maybe later.
    if (record.commitTime !== this.upStartTime) {
      this.upFromLevel = serverTime() < record.completionTime ? info.level : info.level - 1;
    }
    this.upRewardCount = record.num;
    this.upCompleteTime = record.completionTime;
    this.upStartTime = record.commitTime;
    this.upJoinId = ids(record.joinUserIds);
    this.upTakenId = ids(record.getRewardUserIds);
  }

  /** There is another level. */
  haveNext(): boolean {
    return Mgr.cfg.row('GuildLevel', Mgr.data.Guild.info.level + 1) !== undefined;
  }

  get canJoinUp(): boolean {
    return isRunning(this, serverTime());
  }

  get canGetUp(): boolean {
    return hasEnded(this, serverTime());
  }

  get isJoinUp(): boolean {
    return this.upJoinId.includes(Mgr.data.User.userId);
  }

  get isGetUp(): boolean {
    return this.upTakenId.includes(Mgr.data.User.userId);
  }

  /** The player was a member before it began. */
  get takesPart(): boolean {
    return Mgr.data.Guild.myInTime < this.upStartTime;
  }

  get isRising(): boolean {
    return isInHand(this, serverTime(), Mgr.data.User.userId, Mgr.data.Guild.myInTime);
  }

  /** What the player collects when it has ended. */
  get upMyReward(): number {
    if (this.isJoinUp) return this.upRewardCount;
    return Mgr.cfg.row('GuildLevel', this.upFromLevel)?.upgradeDiamondNum ?? 0;
  }
}
