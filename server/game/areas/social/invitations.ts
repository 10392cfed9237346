import { INVITATION } from '../../../../content/tables/letters';
import { ActAndFunType } from '../../../../src/core/config/ids';
import { dailyGift, levelGifts } from '../../../../src/game/social/invitations/gifts';
import { area, type Game } from '../../area';
import { sendLetter } from '../../letters';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { identity, userOf } from '../player/account';

const invitations = statePart('invitations', () => ({
  /** Who has invited the player; 0 for nobody. */
  by: 0,
  /** The reward for it was taken. */
  isRewarded: false,
  friends: [] as number[],
  taken: [] as number[],
  /** A neighbour has brought his code. */
  isVisited: false,
}));
const takenToday = dailyPart('invitationsToday', () => ({ taken: [] as number[] }));

/** Codes are players' ids in a form that looks like one, and that no dash breaks apart. */
const [FACTOR, BASE] = [7919, 36];
const codeOf = ({ id }: Pick<Player, 'id'>) => (id * FACTOR).toString(BASE).toUpperCase();
function ownerOf(code: string, game: Game): Player | undefined {
  const id = Number.parseInt(code, BASE) / FACTOR;
  const owner = Number.isSafeInteger(id) ? game.player(id) : undefined;
  return owner && codeOf(owner) === code ? owner : undefined;
}

const friendsOf = (player: Player) => invitations(player).friends.flatMap((id) => player.game.player(id) ?? []);
/** Whoever has come by an invitation counts the more the further he gets. */
const levelOf = (player: Player) =>
  friendsOf(player).reduce(
    (sum, { bag }) => sum + (player.game.tables.row('InviteFriendsLevel', bag.level)?.inviteLevel ?? 0),
    0,
  );
/** A neighbour lets the player invite him, and leaves his own code. Each player gets to know one of them so. */
function bringCode({ player: me, ask }: Townsman, host: Player): void {
  const theirs = invitations(host);
  const { minLevel } = host.game.tables.row('FunOpen', ActAndFunType.INVITE_FRIEND)!;
  if (theirs.isVisited || host.bag.level < minLevel) return;
  // There are more players than neighbours.
  invitations(me).by = 0;
  ask('C_BE_INVITED', { inviteCode: codeOf(host) });
  theirs.isVisited = true;
  const text = INVITATION.replace('{0}', codeOf(me));
  sendLetter(host, { title: '我的邀请码', from: identity(me).name, text, isWritten: true });
}

const marked = (ids: readonly number[]) => JSON.stringify(Object.fromEntries(ids.map((id) => [id, 1])));

/** Players who bring others into the game. */
export const invitationsArea = area({
  handlers: {
    C_INVITE_FRIEND: (player) => {
      const { by, isRewarded, taken } = invitations(player);
      return {
        inviteCode: codeOf(player),
        // Also when he has left the game meanwhile: the reward for it can still be taken.
        inviteBe: by ? codeOf({ id: by }) : '',
        inviteBeReward: Number(isRewarded),
        inviteLv: levelOf(player),
        inviteLvReward: marked(taken),
        inviteFriends: friendsOf(player).map(userOf),
        dailyRewards: marked(takenToday(player).taken),
      };
    },
    C_BE_INVITED: (player, { inviteCode }, game) => {
      const mine = invitations(player);
      need(!mine.by, Code.taken);
      const inviter = ownerOf(inviteCode.trim().toUpperCase(), game);
      need(inviter && inviter !== player, Code.nobody);
      mine.by = inviter.id;
      invitations(inviter).friends.push(player.id);
      return { inviteBe: codeOf(inviter) };
    },
    C_RECEIVE_BE_INVITE_REWARD: (player, _, game) => {
      const mine = invitations(player);
      need(mine.by, Code.locked);
      need(!mine.isRewarded, Code.taken);
      mine.isRewarded = true;
      player.bag.give(game.tables.setting('InviteReward'));
      return { status: true };
    },
    /** He stays invited: nobody counts for two. */
    C_REMOVE_BE_INVITED: (player, { friendsId }) => {
      const mine = invitations(player);
      need(mine.friends.includes(friendsId), Code.nobody);
      mine.friends = mine.friends.filter((id) => id !== friendsId);
      return { friendsId };
    },
    C_RECEIVE_INVITE_LV_REWARD: (player, { indexId }, game) => {
      const { taken } = invitations(player);
      const gift = levelGifts(game.tables.rows('InviteFriendsReward')).find((row) => row.indexId === indexId);
      need(gift && gift.target <= levelOf(player), Code.level);
      need(!taken.includes(indexId), Code.taken);
      taken.push(indexId);
      player.bag.give(gift.rewardItems);
      return { indexId };
    },
    C_RECEIVE_INVITE_DAY_REWARD: (player, { indexId }, game) => {
      const { taken } = takenToday(player);
      const gift = dailyGift(game.tables.rows('InviteFriendsReward'), levelOf(player));
      need(gift?.indexId === indexId && gift.target <= levelOf(player), Code.level);
      need(!taken.includes(indexId), Code.taken);
      taken.push(indexId);
      player.bag.give(gift.rewardItems);
      return { indexId };
    },
  },

  habits: [{ name: 'invitation', every: 60, atPlayers: bringCode }],
});
