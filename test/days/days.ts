import { plots } from '../../server/game/areas/farm/plots';
import { FixedItemId } from '../../src/core/config/ids';
import { SimulatedGame } from './simulatedGame';
import { SimulatedPlayer, type Temper } from './simulatedPlayer';

const { Gold, Diamond } = FixedItemId;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const EVENING = 2 * HOUR;
/** How often somebody is asked on his first evening what he has met (minutes). */
const GLANCE = 3;
/** A function that opens by the player's level alone. */
const BY_LEVEL = 1;

const visits = {
  casual: { hours: [20], minutes: 8 },
  regular: { hours: [8, 12.5, 20], minutes: 8 },
  keen: { hours: [8, 10.5, 13, 16, 19, 22], minutes: 8 },
};
/** How often somebody comes, and whether he spends at once or saves. */
export const tempers: Record<string, Temper> = Object.fromEntries(
  Object.entries(visits).flatMap(([name, temper]) => [
    [name, temper],
    [`${name}, saves`, { ...temper, isSaver: true }],
  ]),
);

/** What a day has brought. */
export interface Day {
  level: number;
  /** The main task in the evening; 0 after the last. */
  task: number;
  /** Functions, events, flowers, vases and stories that the player hadn't met before. */
  news: string[];
  gold: number;
  /** Gold and diamonds that came in, by their source. */
  income: Record<string, number>;
  diamonds: Record<string, number>;
  /** How much of his garden blooms again while he is away (percent), each time that he leaves. */
  blooming: number[];
}

/** All that a player can have met so far. */
function known({ player }: SimulatedPlayer): Set<string> {
  const { bag, game } = player;
  const { tables, now } = game;
  const word = (key: string) => tables.row('ClientCn', key)?.value ?? key;
  const takesPlace = (functionId: number) =>
    tables
      .rows('Activity')
      .some(({ funId, startTime, endTime }) => funId === functionId && startTime * 1000 <= now && now < endTime * 1000);
  const itemName = (id: number) => word(tables.row('Item', id)!.itemName);
  return new Set([
    ...tables
      .rows('FunOpen')
      .filter(({ funId, isCommon, minLevel }) => minLevel <= bag.level && (isCommon === BY_LEVEL || takesPlace(funId)))
      .map(({ funName }) => word(funName)),
    ...tables
      .rows('Flower')
      .filter(({ cardId }) => bag.count(cardId) > 0)
      .map(({ flowerId }) => itemName(flowerId)),
    ...bag.state.vases.map(itemName),
  ]);
}

/** Lets somebody play for some days. */
export function playDays(temper: Temper, count: number, first = new Date(2026, 4, 20)): Day[] {
  const game = new SimulatedGame(first.getTime());
  const somebody = new SimulatedPlayer(game, temper);
  const met = new Set<string>();
  return Array.from({ length: count }, (_, i) => {
    somebody.newDay();
    const midnight = new Date(first).setDate(first.getDate() + i);
    game.now = Math.max(game.now, midnight);
    game.restart();
    const blooming: number[] = [];
    for (const hour of temper.hours) {
      game.now = Math.max(game.now, midnight + hour * HOUR);
      game.server.tick();
      somebody.visit();
      const crops = Object.values(plots(somebody.player).byId);
      blooming.push(
        Math.round((100 * crops.filter(({ harvestTime }) => harvestTime > game.now).length) / crops.length),
      );
    }
    const { bag } = somebody.player;
    const news = [...known(somebody), ...somebody.stories].filter((one) => !met.has(one));
    for (const one of news) met.add(one);
    const gains = (item: number) =>
      Object.fromEntries(Object.entries(somebody.flow[item] ?? {}).filter(([, gained]) => gained > 0));
    return {
      level: bag.level,
      task: somebody.task?.taskId ?? 0,
      news,
      gold: bag.count(Gold),
      income: gains(Gold),
      diamonds: gains(Diamond),
      blooming,
    };
  });
}

/** How long (minutes) a new player has to wait for something new on his first evening, at most. */
export function longestWait(seed: number): number {
  const start = new Date(2026, 4, 20, 20).getTime();
  const game = new SimulatedGame(start, {}, seed);
  const somebody = new SimulatedPlayer(game, { hours: [], minutes: GLANCE });
  const moments = [start];
  for (let before = ''; game.now < start + EVENING; ) {
    somebody.visit();
    const { player, task } = somebody;
    const now = [task?.taskId, player.bag.level, Object.keys(plots(player).byId).length, known(somebody).size].join();
    if (now !== before) moments.push(game.now);
    before = now;
  }
  moments.push(game.now);
  return Math.max(...moments.slice(1).map((moment, i) => moment - moments[i])) / MINUTE;
}
