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

  private left = 0;

  /** Steals used, as the server counts them. */
  set stealCount(used: number) {
    this.left = this.stealMax - used;
  }

  get leftStealCount(): number {
    return this.left;
  }

  /** The garden of a player has come, maybe not of the one who was asked for last. */
  enter(ownerId: number): void {
    this.isHome = ownerId === Mgr.data.User.userId;
    this.visitFriend = this.isHome ? null : this.guestOf(ownerId);
  }

  private guestOf(ownerId: number): FriendInfo {
    const known = [this.askedFriend, ...Mgr.data.Main.Friend.friendList].find((friend) => friend?.id === ownerId);
    if (known) return known;
    const owner = new FriendInfo();
    owner.translate({ id: ownerId });
    return owner;
  }
}
