import { serverTime } from '../../../core/framework/time/serverTime';
import type { GUILD_UPGRADE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { hasEnded, isInHand, isRunning } from '../rules/levelUp';

const ids = (text: string): number[] => [...new Set(text.split('|').filter(Boolean).map(Number))];

/** The guild's rise by a level, which takes a while: its members may join it, and collect a reward. */
export class LevelUp {
  /** Diamonds for each who joins. */
  joinReward = 0;
  startTime = 0;
  endTime = 0;
  joinedIds: number[] = [];
  collectedIds: number[] = [];
  /** The level from which the guild rises. */
  fromLevel = 0;

  parseUpgradeInfo(record: GUILD_UPGRADE | null | undefined): void {
    const { info } = Mgr.data.Guild;
    if (!record || record.guildId !== info.id) {
      this.joinReward = this.endTime = this.startTime = 0;
      return;
    }
    // The new level is told apart from the end of the rise, and maybe later.
    if (record.commitTime !== this.startTime) {
      this.fromLevel = serverTime() < record.completionTime ? info.level : info.level - 1;
    }
    this.joinReward = record.num;
    this.endTime = record.completionTime;
    this.startTime = record.commitTime;
    this.joinedIds = ids(record.joinUserIds);
    this.collectedIds = ids(record.getRewardUserIds);
  }

  /** There is another level. */
  haveNext(): boolean {
    return Mgr.cfg.row('GuildLevel', Mgr.data.Guild.info.level + 1) !== undefined;
  }

  get canJoin(): boolean {
    return isRunning(this, serverTime());
  }

  get hasEnded(): boolean {
    return hasEnded(this, serverTime());
  }

  get hasJoined(): boolean {
    return this.joinedIds.includes(Mgr.data.User.userId);
  }

  get hasCollected(): boolean {
    return this.collectedIds.includes(Mgr.data.User.userId);
  }

  /** The player was a member before it began. */
  get takesPart(): boolean {
    return Mgr.data.Guild.myInTime < this.startTime;
  }

  get isRising(): boolean {
    return isInHand(this, serverTime(), Mgr.data.User.userId, Mgr.data.Guild.myInTime);
  }

  /** What the player collects when it has ended. */
  get ownReward(): number {
    if (this.hasJoined) return this.joinReward;
    return Mgr.cfg.row('GuildLevel', this.fromLevel)?.upgradeDiamondNum ?? 0;
  }
}
