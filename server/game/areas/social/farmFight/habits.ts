import { isMoving, isOwnersWay, Line } from '../../../../../src/game/social/farmFight/rules';
import type { Habit } from '../../../town/habit';
import { farmFight, freeWorkers, isLost, MOST_NOTICES, takesPart } from './field';

const ADDED = 0;
/** How the yards of the town grow with their owners. */
const FIRST_LEVEL = 15;
const LEVELS_A_STEP = 6;
/** So many carts of a player are robbed at a time. */
const MOST_ROBBED = 2;
const MOST_ROBBERS = 3;
/** After a robbery a new yard has so long (ms) to itself; a larger one is a better aim, and rests for less. */
const PEACE = 20 * 60_000;

/** How the people of the town look after their carts, and rob those of others. */
export const farmFightHabits: readonly Habit[] = [
  {
    name: 'carts',
    every: 3,
    atHome({ player, ask }) {
      if (!takesPart(player)) return;
      const yard = farmFight(player);
      // Who has lived here for long has built something.
      const level = 1 + Math.floor((player.bag.level - FIRST_LEVEL) / LEVELS_A_STEP);
      if (yard.level < level) Object.assign(yard, { level, workers: yard.workers + level - yard.level });
      const won = ask('C_FLOWER_WAR_V2', {}).settlementList?.flatMap((one) => one?.index ?? []) ?? [];
      ask('C_FLOWER_WAR_REWARD', { index: won });
      const free = freeWorkers(player);
      const carts = Object.entries(farmFight(player).carts);
      // What somebody takes away is more urgent than what stands still.
      const cart = carts.find(([, one]) => !isOwnersWay(one)) ?? carts.find(([, one]) => !isMoving(one));
      if (!cart || free === 0) return;
      const num = 1 + player.game.random(free);
      const { id } = player;
      ask('C_FLOWER_WAR_FIGHT', { friendId: id, indexId: Number(cart[0]), num, physical: 0, type: ADDED });
    },
  },
  {
    name: 'robbery',
    every: 1,
    /** Only who has seen his carts has something to lose, and nobody takes all of it while he is away. */
    atPlayers({ player, ask }, host) {
      const state = farmFight(host);
      if (!takesPart(player) || !takesPart(host) || Object.keys(state.carts).length === 0) return;
      ask('C_FLOWER_WAR_FRIEND', { friendId: host.id });
      ask('C_FLOWER_WAR_LEAVE', { friendId: host.id });
      const carts = Object.entries(state.carts);
      const robbed = carts.filter(([, { otherCount }]) => otherCount > 0);
      const last = state.log.find(({ type }) => type === Line.robbed)?.time ?? 0;
      const isEnough =
        robbed.length >= MOST_ROBBED ||
        state.settlements.filter(isLost).length >= MOST_NOTICES ||
        last + PEACE / state.level > player.game.now;
      const free = freeWorkers(player);
      const left = carts.filter(([, { otherCount }]) => otherCount === 0);
      if (isEnough || farmFight(player).robbed[host.id] || free === 0 || left.length === 0) return;
      const [index] = left[player.game.random(left.length)];
      const num = 1 + player.game.random(Math.min(free, MOST_ROBBERS));
      ask('C_FLOWER_WAR_FIGHT', { friendId: host.id, indexId: Number(index), num, physical: 0, type: ADDED });
    },
  },
];
