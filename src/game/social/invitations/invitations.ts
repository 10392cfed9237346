import { jsonMap } from '../../../core/framework/text/json';
import type { S_INVITE_FRIEND } from '../../../core/net/messages';
import { cachePlayer } from '../../../core/session/records/playerRecord';

const TAKEN = 1;

/** The rewards that a text marks as taken, as `{"3":1}`. */
const takenIn = (text: string): number[] =>
  Object.entries(jsonMap(text))
    .filter(([, state]) => Number(state) === TAKEN)
    .map(([id]) => Number(id));

/** Whom the player has invited into the game, by whom he was, and what he has taken for it. */
export class Invitations {
  /** The player's own code. */
  code = '';
  /** The code of the one who has invited the player; empty without one. */
  by = '';
  /** The reward for it was taken. */
  isRewarded = false;
  friends: number[] = [];
  /** How far they have come, all together. */
  level = 0;
  /** Rows of rewards that were taken: those of levels, and those of today. */
  taken: number[] = [];
  takenToday: number[] = [];

  parse({ inviteFriends: friends, ...told }: S_INVITE_FRIEND): void {
    this.code = told.inviteCode;
    this.by = told.inviteBe;
    this.isRewarded = told.inviteBeReward === TAKEN;
    this.level = told.inviteLv;
    this.taken = takenIn(told.inviteLvReward);
    this.takenToday = takenIn(told.dailyRewards);
    this.friends = friends.map(({ userId }) => userId);
    friends.forEach(cachePlayer);
  }
}
