import { jsonMap } from '../../../core/framework/text/json';
import type { S_INVITE_FRIEND } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';

const TAKEN = 1;

/** The rewards that a text marks as taken, as `{"3":1}`. */
const takenIn = (text: string): number[] =>
  Object.entries(jsonMap(text))
    .filter(([, state]) => Number(state) === TAKEN)
    .map(([id]) => Number(id));

function refill(list: number[], ids: readonly number[]): void {
  list.splice(0, list.length, ...ids);
}

/** Whom the player has invited into the game, by whom he was, and what he has taken for it. */
export class Invitations {
  iCode = '';
  /** The code of the one who has invited the player. */
  iBeCode = '';
  /** The reward for it was taken. */
  iBeReward = false;
  iLevel = 0;
  /** Rows of rewards that were taken: those of levels, and those of today. */
  readonly iReward: number[] = [];
  readonly iDailyReward: number[] = [];
  readonly iFriends: number[] = [];

  parseIFriendInfo(invited: S_INVITE_FRIEND): void {
    this.iCode = invited.inviteCode;
    this.iBeCode = invited.inviteBe;
    this.iBeReward = invited.inviteBeReward === TAKEN;
    this.iLevel = invited.inviteLv;
    refill(this.iReward, takenIn(invited.inviteLvReward));
    refill(this.iDailyReward, takenIn(invited.dailyRewards));
    invited.inviteFriends.forEach(cachePlayer);
    refill(
      this.iFriends,
      invited.inviteFriends.map(({ userId }) => userId),
    );
  }

  isIReward(id: number): boolean {
    return this.iReward.includes(id);
  }
  isIDailyReward(id: number): boolean {
    return this.iDailyReward.includes(id);
  }
  addIReward(id: number): void {
    this.iReward.push(id);
  }
  addIDailyReward(id: number): void {
    this.iDailyReward.push(id);
  }
  removeIFriend(friendId: number): void {
    const at = this.iFriends.indexOf(friendId);
    if (at >= 0) this.iFriends.splice(at, 1);
  }
}
