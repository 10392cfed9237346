import { randomUUID } from 'node:crypto';
import type { Cfg } from '../../../../../src/core/config/tables';
import { Shoot, shootPlan } from '../../../../../src/game/events/halloween/plan';
import { mostIn } from '../../../../../src/game/events/halloween/shooting';
import { area, type Game } from '../../../area';
import { activityOf, gainedIn, noteFirstVisit, openActivity, progressIn } from '../../../events';
import { sendLetter } from '../../../letters';
import type { Player } from '../../../player';
import { MOST_RANKED, ranked } from '../../../ranks';
import { Code, need, whole } from '../../../refusal';
import { dailyPart, statePart } from '../../../state';
import type { Townsman } from '../../../town/habit';
import { userOf } from '../../player/account';

/** Whoever starts again within this time (ms) has never seen his round: its ticket comes back. */
const LOST = 10_000;

interface Round {
  activityId: number;
  key: string;
  time: number;
  isRevived: boolean;
  /** What it has brought, once it is over. */
  score: number | null;
}
const rounds = statePart('ghosts', () => ({ round: null as Round | null }));
const today = dailyPart('ghostsToday', () => ({ bought: 0 }));

function rules({ tables }: Game, activityId: number): Cfg<'HalloweenGame'> {
  const row = tables.row('HalloweenGame', activityId);
  need(row);
  return row;
}

/** The round that a client speaks of. Whoever asks again, because the answer was lost, means the same one. */
function roundOf(player: Player, activityId: number, key: string): Round {
  const { round } = rounds(player);
  need(round && key && round.key === key && round.activityId === activityId, Code.taken);
  return round;
}

function giveBack(player: Player): void {
  const state = rounds(player);
  const { round } = state;
  if (!round || round.score !== null || round.isRevived || player.game.now - round.time > LOST) return;
  player.bag.give(rules(player.game, round.activityId).costItems);
  state.round = null;
}

/**
 * Keeps the best score, also when the event has ended meanwhile. Each target that is reached for the first time has a
 * reward, which comes by mail.
 */
function noteScore(player: Player, activityId: number, score: number): void {
  const activity = player.game.tables.row('Activity', activityId);
  if (!activity) return;
  const { gained } = progressIn(player, activity);
  const best = gained[Shoot.best] ?? 0;
  if (score <= best) return;
  gained[Shoot.best] = score;
  for (const { target, rewardItems } of player.game.tables.rowsBy('HalloweenGameReward', 'activityId', activityId)) {
    if (target <= best || target > score) continue;
    sendLetter(player, { title: 'mail_ghosts', from: 'mail_from', text: 'mail_ghosts_text', items: rewardItems });
  }
}

function bestPlayers(game: Game, activityId: number) {
  const places = ranked(game, (player) => gainedIn(player, activityId, Shoot.best)).slice(0, MOST_RANKED);
  return {
    rank: places.map(({ player, score }, i) => ({ userId: player.id, rank: i + 1, score })),
    userInfo: places.map(({ player }) => userOf(player)),
  };
}

/** The people of the town catch ghosts as well. */
function play({ player }: Townsman): void {
  const activity = activityOf(player, shootPlan.functionId);
  if (activity) noteScore(player, activity.activityId, 40 + player.game.townsDice(500));
}

/** Rounds against the ghosts. They are played on the clients; each counts once. */
export const ghostsArea = area({
  events: [shootPlan],
  handlers: {
    C_HALLOWEEN_GAME(player, { activityId }, game) {
      openActivity(player, activityId);
      if (noteFirstVisit(player, activityId)) player.bag.add(Shoot.ticket, rules(game, activityId).free);
      return {
        num: player.bag.count(Shoot.ticket),
        buyCount: today(player).bought,
        score: gainedIn(player, activityId, Shoot.best),
      };
    },
    C_HALLOWEEN_GAME_BUY(player, { activityId, num }, game) {
      openActivity(player, activityId);
      const { spendBuy, spendMax, costItems } = rules(game, activityId);
      const day = today(player);
      need(day.bought + whole(num, spendMax) <= spendMax, Code.spent);
      player.bag.pay(spendBuy, num);
      player.bag.give(costItems, num);
      day.bought += num;
      return { num: player.bag.count(Shoot.ticket), buyCount: day.bought };
    },
    C_HALLOWEEN_GAME_START(player, { activityId }, game) {
      openActivity(player, activityId);
      giveBack(player);
      player.bag.pay(rules(game, activityId).costItems);
      const round = { activityId, key: randomUUID(), time: game.now, isRevived: false, score: null };
      rounds(player).round = round;
      return { activityId, gameKey: round.key };
    },
    C_HALLOWEEN_GAME_COST(player, { activityId, gameKey }, game) {
      const round = roundOf(player, activityId, gameKey);
      need(round.score === null, Code.taken);
      if (!round.isRevived) player.bag.pay(rules(game, activityId).resurrection);
      round.isRevived = true;
      return { activityId, gameKey };
    },
    C_HALLOWEEN_GAME_END(player, { activityId, gameKey, score }, game) {
      const round = roundOf(player, activityId, gameKey);
      if (round.score === null) {
        need(Number.isSafeInteger(score) && score >= 0);
        const most = mostIn(game.now - round.time, rules(game, activityId), game.tables.rows('HalloweenShoot'));
        round.score = Math.min(score, most);
        noteScore(player, activityId, round.score);
      }
      return { activityId, gameKey, score: round.score, ...bestPlayers(game, activityId) };
    },
  },
  habits: [{ name: 'ghosts', every: 180, atHome: play }],
});
