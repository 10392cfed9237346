import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import type { FarmInfo } from '../../farm/farmInfo';
import { FriendInfo } from '../friends/friendInfo';

/** Whose garden is on the screen, and how often the player may still steal. */
export class HomeData {
  isHome = true;
  readonly stealMax = setting('Thefts');
  visitFriend: FriendInfo | null = null;
  /** Whose garden was asked for last. */
  askedFriend: FriendInfo | null = null;
  /** The plot of the steal that waits for its reply. */
  stealFarm: FarmInfo | null = null;

  /** How often the player has stolen today, as the server counts it. */
  stealCount = 0;

  get leftStealCount(): number {
    return this.stealMax - this.stealCount;
  }

  /** The garden of a player has come, maybe not of the one who was asked for last. */
  enter(ownerId: number): void {
    this.isHome = ownerId === Mgr.data.User.userId;
    this.visitFriend = this.isHome ? null : this.hostOf(ownerId);
  }

  private hostOf(ownerId: number): FriendInfo {
    const known = [this.askedFriend, ...Mgr.data.Main.Friend.friendList].find((friend) => friend?.id === ownerId);
    return known ?? FriendInfo.of(ownerId);
  }
}
