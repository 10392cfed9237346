import { randomUUID } from 'node:crypto';
import { ActAndFunType, ProfileType, TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { park } from '../../../../src/game/minigames/park/plan';
import {
  bandOf,
  GameType,
  isLevelOpen,
  Outcome,
  PARK_COIN,
  PLAYABLE,
  scoreReward,
} from '../../../../src/game/minigames/park/rules';
import { Fill } from '../../../../src/game/social/mail/fill';
import { byNumber, readAmounts } from '../../amounts';
import { area, type Game, profileRecord } from '../../area';
import { dayStart } from '../../days';
import { sendLetter } from '../../letters';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { type Place, placeOf, ranked, rankPage } from '../../ranks';
import { Code, need, whole } from '../../refusal';
import { firstIn } from '../../seldom';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { countWork } from '../progression/tasks';
import { weekOf } from '../social/ranks';

const WEEK = 7 * 86_400_000;
/** What a new guest finds in his pocket. */
const WELCOME = 10;

interface Round {
  readonly key: string;
  readonly gameId: number;
  readonly level: number;
}
type Scores = Record<number, number>;

const state = statePart('happyPark', () => ({
  hasComeIn: false,
  /** The one that is played. */
  round: null as Round | null,
  /** The levels that were won, by game. */
  levels: {} as Record<number, number[]>,
  played: {} as Record<number, { total: number; success: number }>,
  /** What was won on a day, and on the last day before it until its ranks are rewarded. */
  day: 0,
  scores: {} as Scores,
  last: null as { day: number; scores: Scores } | null,
}));

/** The scores begin anew at midnight. */
function today(player: Player) {
  const one = state(player);
  const day = player.game.today();
  if (one.day === day) return one;
  if (Object.keys(one.scores).length > 0) one.last = { day: one.day, scores: one.scores };
  return Object.assign(one, { day, scores: {} });
}

const scoreOf = (player: Player, gameId: number, day = player.game.today()): number => {
  const one = state(player);
  if (one.day === day) return one.scores[gameId] ?? 0;
  return one.last?.day === day ? (one.last.scores[gameId] ?? 0) : 0;
};

/** Who has won most in a game on a day, the best first. */
const placesIn = (game: Game, gameId: number, day?: number): Place[] =>
  ranked(game, (player) => scoreOf(player, gameId, day));

const scoreGames = (game: Game) =>
  game.tables.rows('HappyParadiseV2').filter(({ type, gameType }) => type === PLAYABLE && gameType === GameType.score);

/** The key of a new round. It is paid for at its end. */
function start(player: Player, gameId: number, level: number): Round {
  const { tables } = player.game;
  const row = tables.row('HappyParadiseV2', gameId);
  need(row?.type === PLAYABLE && isReached(player, ActAndFunType.Happy_Game), Code.locked);
  need(player.bag.meets(row.costItems), Code.items);
  if (row.gameType !== GameType.score) {
    const { levels } = state(player);
    const isThere = tables.rowsBy('HappyParadiseLevel', 'gameId', gameId).some((one) => one.level === level);
    need(isThere && isLevelOpen(level, (one) => !!levels[gameId]?.includes(one)), Code.locked);
  }
  const round = { key: randomUUID(), gameId, level: row.gameType === GameType.score ? 0 : level };
  state(player).round = round;
  return round;
}

/** Who has spent his coins meanwhile gives what is left of them. */
function pay({ bag }: Player, { costItems }: Cfg<'HappyParadiseV2'>): void {
  for (const [id, count] of readAmounts(costItems)) bag.add(id, -Math.min(count, bag.count(id)));
}

function finishScore(player: Player, row: Cfg<'HappyParadiseV2'>, isWon: boolean, left: number): void {
  const reward = scoreReward(row, isWon, left);
  player.bag.give([reward]);
  const { scores, played } = today(player);
  scores[row.gameId] = (scores[row.gameId] ?? 0) + Number(reward.value);
  const { total, success } = played[row.gameId] ?? { total: 0, success: 0 };
  played[row.gameId] = { total: total + 1, success: success + Number(isWon) };
}

function finishLevel(player: Player, { gameId, level }: Round, isWon: boolean): void {
  const row = player.game.tables.rowsBy('HappyParadiseLevel', 'gameId', gameId).find((one) => one.level === level);
  const won = (state(player).levels[gameId] ??= []);
  if (isWon && !won.includes(level)) won.push(level);
  player.bag.give((isWon ? row?.successItems : row?.failItems) ?? []);
}

const isNewDay = firstIn(dayStart);

/** The best of each game get their prizes by mail when the day is over. */
function rewardDay(game: Game): void {
  // The town sleeps while nobody is there.
  if (game.present.size === 0 || !isNewDay(game)) return;
  const day = dayStart(game.now);
  const players = [...game.everybody];
  for (const player of players) if (state(player).day < day) game.act(player.id, today);
  const days = new Set(players.flatMap((player) => state(player).last?.day ?? []));
  for (const past of days) {
    for (const { gameId, rankType } of scoreGames(game)) {
      const bands = game.tables.rowsBy('RankDailyReward', 'rankActivityId', rankType);
      const ids = placesIn(game, gameId, past).map(({ player }) => player.id);
      for (const [i, id] of ids.entries()) {
        const items = bandOf(bands, i + 1)?.rewardItems;
        if (!items) continue;
        const fill = [Fill.parkRank, { rankActivityId: rankType, rank: i + 1 }] as const;
        const letter = { title: 'mail_park', from: 'mail_from', text: 'mail_park_text', items, fill };
        game.act(id, (player) => sendLetter(player, letter));
      }
    }
  }
  for (const { id } of players.filter((player) => state(player).last)) {
    game.act(id, (player) => {
      state(player).last = null;
    });
  }
}

/** The people of the town play a round of each game, so that every rank has its names, and don't always win. */
function play({ player, ask }: Townsman): void {
  const { game } = player;
  if (!isReached(player, ActAndFunType.Happy_Game)) return;
  for (const { gameId, costItems } of scoreGames(game)) {
    player.bag.give(costItems);
    const { gameKey = '' } = ask('C_HAPPY_PARADISE_GAME_START_V2', { gameId, level: 0 });
    const type = game.townsDice(2) ? Outcome.won : Outcome.lost;
    ask('C_HAPPY_PARADISE_GAME_END_V2', { gameId, type, gameKey, num: 0, level: 0 });
  }
}

/** The games of the happy park. They are played on the clients; each round counts once. */
export const happyParkArea = area({
  events: [park],

  handlers: {
    C_HAPPY_PARADISE_V2: (player, _, game) => {
      const one = today(player);
      if (!one.hasComeIn) {
        one.hasComeIn = true;
        player.bag.add(PARK_COIN, WELCOME);
      }
      const ranks = scoreGames(game).map(({ gameId }) => {
        const currentRank = placeOf(placesIn(game, gameId), player);
        return [gameId, { currentRank, score: scoreOf(player, gameId) }] as const;
      });
      return {
        coin: player.bag.count(PARK_COIN),
        rankInfo: new Map(ranks),
        gameInfo: byNumber(one.played),
        endTime: weekOf(game.now) + WEEK,
      };
    },
    C_HAPPY_PARADISE_GAME_START_V2: (player, { gameId, level }) => {
      const round = start(player, gameId, level);
      return { gameId, gameKey: round.key, level: round.level };
    },
    C_HAPPY_PARADISE_GAME_END_V2: (player, { gameId, type, gameKey, num }, game) => {
      const one = state(player);
      const { round } = one;
      const row = game.tables.row('HappyParadiseV2', gameId);
      // Whoever asks again, because the line broke, gets the lost answer by the new one. There is nothing more to say.
      if (round?.key !== gameKey) return { gameId: 0 };
      need(row && round.gameId === gameId, Code.taken);
      one.round = null;
      const isWon = type === Outcome.won;
      pay(player, row);
      if (row.gameType === GameType.score) finishScore(player, row, isWon, num && whole(num));
      else finishLevel(player, round, isWon);
      countWork(player, TaskType.played, 1);
      countWork(player, TaskType.finished, 1);
      return { gameId, type, status: isWon, num, level: round.level };
    },
    C_RANK_DAILY: (player, request, game) => {
      const { indexId } = request;
      const row = scoreGames(game).find(({ rankType }) => rankType === indexId);
      need(row);
      return { indexId, ...rankPage(placesIn(game, row.gameId), player, request) };
    },
  },

  habits: [{ name: 'happyPark', every: 240, atHome: play }],

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_HAPPY_PARADISE_LEVEL, state(player).levels)],

  tick: rewardDay,
});
