import type { Cfg } from '../../../../src/core/config/tables';
import type { Draft, VOTE } from '../../../../src/core/net/messages';
import { RechargeEnum } from '../../../../src/core/session/records/kinds';
import { votePlan } from '../../../../src/game/events/vote/plan';
import { poolSize } from '../../../../src/game/events/vote/rules';
import { area, type Game } from '../../area';
import { activityOf, openActivity, progressIn } from '../../events';
import { sendLetter } from '../../letters';
import type { Player } from '../../player';
import { purchases } from '../../purchases';
import { Code, need, whole } from '../../refusal';
import { firstIn, minuteOf } from '../../seldom';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { userOf } from '../player/account';

const [CAST, TICKET] = [votePlan.points!, votePlan.items![0]];
const MOST_LINES = 50;

/** What a player has voted for, and how often. `begun` is when the vote began (ms): gifts count from then on. */
const start = () => ({ activityId: 0, id: 0, votes: 0, isPaid: false, begun: 0 });
const NAME = 'weekendVote';
const ballots = statePart(NAME, start);
const voters = (game: Game) => [...game.everybody].filter((player) => player.hasPart(NAME));

const rowOf = (game: Game, activityId: number): Cfg<'PkDetail'> => {
  const row = game.tables.row('PkDetail', activityId);
  need(row);
  return row;
};
function ballotOf(player: Player, activityId: number) {
  openActivity(player, activityId, votePlan.functionId);
  const ballot = ballots(player);
  if (ballot.activityId !== activityId) {
    const begun = (player.game.tables.row('Activity', activityId)?.startTime ?? 0) * 1000;
    Object.assign(ballot, start(), { activityId, begun });
  }
  return ballot;
}

/** Carriages of the gift train that were paid since the vote began, the newest first. The pool grows by them until it closes. */
function giftsIn(game: Game, activityId: number, begun: number) {
  const end = (game.tables.row('PkDetail', activityId)?.endTime ?? Infinity) * 1000;
  return [...game.everybody]
    .flatMap((player) =>
      Object.values(purchases(player).orders)
        .filter(({ goodType, paid = 0 }) => goodType === RechargeEnum.pay_train && paid >= begun)
        .map((order) => ({ ...order, name: userOf(player).name, paid: order.paid!, isAdd: order.paid! < end })),
    )
    .sort((a, b) => b.paid - a.paid);
}

function totals(game: Game, activityId: number, begun: number) {
  const votes = new Map<number, number>();
  for (const player of voters(game)) {
    const ballot = ballots(player);
    if (ballot.activityId === activityId) votes.set(ballot.id, (votes.get(ballot.id) ?? 0) + ballot.votes);
  }
  return { votes, gifts: giftsIn(game, activityId, begun).filter(({ isAdd }) => isAdd).length };
}
function voteRecord(game: Game, activityId: number, begun: number): Draft<VOTE> {
  const { itemId1, itemId2 } = rowOf(game, activityId);
  const { votes, gifts } = totals(game, activityId, begun);
  return { num1: votes.get(itemId1) ?? 0, num2: votes.get(itemId2) ?? 0, gNum: gifts };
}

/** Whoever voted for the winner gets as much of the pool as he had part in the votes. */
function payWinners(game: Game, activityId: number, begun: number): void {
  const { votes, gifts } = totals(game, activityId, begun);
  const pool = game.tables.row('Pk', 1);
  const all = [...votes.values()].reduce((sum, count) => sum + count, 0);
  const most = Math.max(...votes.values());
  const winners = [...votes].filter(([id, count]) => id && count === most).map(([id]) => id);
  for (const id of game.playerIds) {
    game.act(id, (player) => {
      const ballot = ballots(player);
      // Whoever looks at the vote only now has none to be paid for, and the others have been paid.
      if (ballot.activityId !== activityId || ballot.isPaid) return;
      ballot.isPaid = true;
      if (!pool || !ballot.votes || !winners.includes(ballot.id)) return;
      const share = Math.ceil((poolSize(pool, all, gifts) * ballot.votes) / (most * winners.length));
      const items = [{ entityID: pool.itemId, value: share }];
      sendLetter(player, { title: 'mail_vote', from: 'mail_from', text: 'mail_vote_text', items });
    });
  }
}
const isNewMinute = firstIn(minuteOf);

function visitVote({ player, ask }: Townsman): void {
  const activity = activityOf(player, votePlan.functionId);
  if (!activity) return;
  const { activityId } = activity;
  const { itemId1, itemId2 } = rowOf(player.game, activityId);
  if (!ballotOf(player, activityId).id) {
    ask('C_PK_SELECT', { activityId, itemId: player.game.random(2) ? itemId1 : itemId2 });
  }
  player.bag.add(TICKET, 1);
  ask('C_PK_VOTE', { activityId, num: 1 });
}

/** The weekend's vote. */
export const weekendVoteArea = area({
  events: [votePlan],
  handlers: {
    C_PK(player, { activityId }, game) {
      const { id, votes, begun } = ballotOf(player, activityId);
      const { taken } = progressIn(player, openActivity(player, activityId));
      return {
        activityId,
        vote: voteRecord(game, activityId, begun),
        myVote: { id, num: votes, reward: taken.ActivityProgressReward ?? [] },
      };
    },
    C_PK_SELECT(player, { activityId, itemId }, game) {
      const ballot = ballotOf(player, activityId);
      const { itemId1, itemId2, endTime } = rowOf(game, activityId);
      need(game.now < endTime * 1000, Code.over);
      need(!ballot.id && (itemId === itemId1 || itemId === itemId2), Code.taken);
      ballot.id = itemId;
      return { activityId, itemId };
    },
    C_PK_VOTE(player, { activityId, num }, game) {
      const ballot = ballotOf(player, activityId);
      need(ballot.id && game.now < rowOf(game, activityId).endTime * 1000, Code.over);
      player.bag.take(TICKET, whole(num));
      player.bag.add(CAST, num);
      ballot.votes += num;
      return { activityId, num, vote: voteRecord(game, activityId, ballot.begun) };
    },
    C_PK_LOG(player, { activityId }, game) {
      const { begun } = ballotOf(player, activityId);
      const list = giftsIn(game, activityId, begun)
        .slice(0, MOST_LINES)
        .map(({ isAnonymous, name, paid, goodId, isAdd }) => ({
          type: isAnonymous ? 1 : 0,
          isAdd: isAdd ? 1 : 0,
          time: paid,
          goodId: String(goodId),
          name: isAnonymous ? '' : name,
        }));
      return { activityId, list };
    },
  },
  tick(game) {
    if (!isNewMinute(game)) return;
    const open = new Map(
      voters(game).flatMap((player) => {
        const { activityId, isPaid, begun } = ballots(player);
        return activityId && !isPaid ? [[activityId, begun]] : [];
      }),
    );
    for (const [activityId, begun] of open) {
      const row = game.tables.row('PkDetail', activityId);
      if (!row || row.endTime * 1000 <= game.now) payWinners(game, activityId, begun);
    }
  },
  habits: [{ name: 'vote', every: 120, atHome: visitVote }],
});
