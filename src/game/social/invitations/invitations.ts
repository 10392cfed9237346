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
  ICode = '';
  /** The code of the one who has invited the player. */
  IBeCode = '';
  /** The reward for it was taken. */
  IBeReward = false;
  ILevel = 0;
  /** Rows of rewards that were taken: those of levels, and those of today. */
  readonly IReward: number[] = [];
  readonly IDailyReward: number[] = [];
  readonly IFriends: number[] = [];

  parseIFriendInfo(invited: S_INVITE_FRIEND): void {
    this.ICode = invited.inviteCode;
    this.IBeCode = invited.inviteBe;
    this.IBeReward = invited.inviteBeReward === TAKEN;
    this.ILevel = invited.inviteLv;
    refill(this.IReward, takenIn(invited.inviteLvReward));
    refill(this.IDailyReward, takenIn(invited.dailyRewards));
    invited.inviteFriends.forEach(cachePlayer);
    refill(
      this.IFriends,
      invited.inviteFriends.map(({ userId }) => userId),
    );
  }

  IsIReward(id: number): boolean {
    return this.IReward.includes(id);
  }
  IsIDailyReward(id: number): boolean {
    return this.IDailyReward.includes(id);
  }
  AddIReward(id: number): void {
    this.IReward.push(id);
  }
  AddIDailyReward(id: number): void {
    this.IDailyReward.push(id);
  }
  RemoveIFriend(friendId: number): void {
    const at = this.IFriends.indexOf(friendId);
    if (at >= 0) this.IFriends.splice(at, 1);
  }
}
