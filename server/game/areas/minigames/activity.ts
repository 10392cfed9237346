import { randomUUID } from 'node:crypto';
import { TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { isOpen } from '../../../../src/core/config/timeWindow';
import { mostIn, mostPoints } from '../../../../src/game/minigames/activity/growing';
import { ActGameItem, actGamePlan, isGrowing } from '../../../../src/game/minigames/activity/plan';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { noteFirstVisit, openActivity, progressIn } from '../../events';
import type { Player } from '../../player';
import { Code, need, whole } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { countWork } from '../progression/tasks';

type Row = Cfg<'ActivityGame'>;
/** Whoever starts again within this time (ms) has never seen his round: its ticket comes back. */
const LOST = 5000;

interface Round {
  readonly key: string;
  /** When it began (ms). */
  time?: number;
  readonly gameId: number;
  /** The uses of each tool that were paid for, by the tool's number. */
  readonly bought: Record<number, number>;
}
const rounds = statePart('actGames', () => ({ round: null as Round | null }));
/** The tickets that were bought today, by game. */
const tickets = dailyPart('actGameTickets', () => ({ bought: {} as Record<number, number> }));

/** The game of an activity, as the client finds it. */
const gameOf = ({ tables }: Game, activityId: number): Row | undefined =>
  tables.rowsBy('ActivityGame', 'activityId', activityId).at(-1);

/** A game that goes with an event which takes place. */
function openGame(player: Player, gameId: number): Row {
  const row = player.game.tables.row('ActivityGame', gameId);
  need(row, Code.locked);
  openActivity(player, row.activityId);
  return row;
}

function giveBack(player: Player): void {
  const { game, bag } = player;
  const state = rounds(player);
  const { round } = state;
  if (!round || Object.keys(round.bought).length > 0 || game.now - (round.time ?? 0) > LOST) return;
  bag.give(game.tables.row('ActivityGame', round.gameId)?.costItems ?? []);
  state.round = null;
}

const isWon = ({ tables }: Game, { gameId, activityId }: Row, score: number): boolean =>
  !isGrowing(gameId) ||
  tables
    .rowsBy('ActivityGameReward', 'activityId', activityId)
    .some(({ minPoint, maxPoint }) => minPoint <= score && score <= maxPoint);

/** The points count for the event during which the round began, also when that has just ended. */
function countPoints(player: Player, { activityId }: Row, score: number): void {
  const activity = player.game.tables.row('Activity', activityId);
  if (!activity) return;
  const { gained } = progressIn(player, activity);
  const { score: all, best } = ActGameItem;
  gained[all] = (gained[all] ?? 0) + score;
  gained[best] = Math.max(gained[best] ?? 0, score);
}

/** How many uses of a tool can be paid for in a round, and the price of one. */
function offerOf(row: Row, tool: number) {
  const offers = [
    { most: row.maxFresh - row.freshTimes, price: row.items1 },
    { most: row.maxUndo - row.undoTimes, price: row.items2 },
    { most: row.maxTop - row.topTimes, price: row.items3 },
  ];
  return offers[tool - 1];
}

/** The people of the town play as well: most of them for a while, some until late. */
function play({ player, ask }: Townsman): void {
  const { game, bag } = player;
  const takesPlace = ({ activityId }: Row) =>
    isOpen(game.tables.row('Activity', activityId) ?? { endTime: 0 }, game.now);
  const row = game.tables.rows('ActivityGame').find((one) => isGrowing(one.gameId) && takesPlace(one));
  if (!row) return;
  const { gameId } = row;
  bag.give(row.costItems);
  const { gameKey = '' } = ask('C_ACTIVITY_GAME_START', { gameId });
  // The round has taken its time.
  rounds(player).round!.time = 0;
  const score = 2 * (100 + game.townsDice(300) + game.townsDice(1 + game.townsDice(1200)));
  ask('C_ACTIVITY_GAME_END', { gameId, gameKey, score });
}

/** The small games that go with events. They are played on the clients; each round counts once. */
export const actGamesArea = area({
  events: [actGamePlan],

  handlers: {
    C_ACTIVITY_GAME(player, { activityId }, game) {
      openActivity(player, activityId);
      const row = gameOf(game, activityId);
      need(row, Code.locked);
      if (noteFirstVisit(player, activityId)) player.bag.give(row.costItems, row.freeNum);
      const buyNum = tickets(player).bought[row.gameId] ?? 0;
      return { activityId, items: player.bag.totals(readAmounts(row.costItems).keys()), buyNum };
    },
    C_ACTIVITY_GAME_START(player, { gameId }, game) {
      const { costItems } = openGame(player, gameId);
      giveBack(player);
      player.bag.pay(costItems);
      const round = { key: randomUUID(), gameId, time: game.now, bought: {} };
      rounds(player).round = round;
      countWork(player, TaskType.eventPlayed, 1);
      return { gameId, gameKey: round.key };
    },
    C_ACTIVITY_GAME_END(player, { gameId, gameKey, score }, game) {
      const state = rounds(player);
      const row = game.tables.row('ActivityGame', gameId);
      const { round } = state;
      // Whoever asks again, because the line broke, gets the lost answer by the new one. There is nothing more to say.
      if (round?.key !== gameKey) return { gameId: 0 };
      need(row && round.gameId === gameId, Code.taken);
      state.round = null;
      const points = score && Math.min(whole(score, mostPoints), mostIn(game.now - (round.time ?? 0)));
      const status = isWon(game, row, points);
      if (status) player.bag.give(row.successItems);
      if (isGrowing(gameId)) countPoints(player, row, points);
      return { gameId, status, score: points, rankScore: points };
    },
    C_ACTIVITY_GAME_COST(player, { gameId, gameKey, type }, game) {
      const { round } = rounds(player);
      const row = game.tables.row('ActivityGame', gameId);
      need(row && round?.gameId === gameId && round.key === gameKey, Code.taken);
      const offer = offerOf(row, type);
      need(offer);
      const bought = round.bought[type] ?? 0;
      need(bought < offer.most, Code.spent);
      player.bag.pay(offer.price);
      round.bought[type] = bought + 1;
      return { gameId, gameKey, type };
    },
    C_ACTIVITY_GAME_BUY(player, { gameId, num }) {
      const { costItems, spendBuy, spendMax } = openGame(player, gameId);
      const { bought } = tickets(player);
      const total = (bought[gameId] ?? 0) + whole(num);
      need(spendBuy.length > 0 && total <= spendMax, Code.spent);
      player.bag.pay(spendBuy, num);
      player.bag.give(costItems, num);
      bought[gameId] = total;
      return { gameId, num };
    },
  },

  habits: [{ name: 'actGames', every: 180, atHome: play }],
});
