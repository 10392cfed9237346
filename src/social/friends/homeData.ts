import type { FarmInfo } from '../../farm/farmInfo';
import { setting } from '../../session/records/setting';
import type { FriendInfo } from './friendInfo';

/** Whose garden is on the screen, and how often the player may still steal. */
export class HomeData {
  isHome = true;
  readonly stealMax = setting('Thefts');
  visitFriend: FriendInfo | null = null;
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
}
