import { ActAndFunType, FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { plain } from '../../../../src/core/session/items/prices';
import { challengeMultiplier, dueChallenge, endsToday, guaranteed } from '../../../../src/game/orders/rules';
import { area, type Game } from '../../area';
import { dayStart } from '../../days';
import { boostsOf, grownFlowers, isReached } from '../../growing';
import type { Player } from '../../player';
import { hasVideoBonus } from '../../privileges';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { countWork } from '../progression/tasks';
import { ordersToday, worthOf } from './orders';

const { Gold, Exp } = FixedItemId;

interface Run {
  flowerId: number;
  quantity: number;
  isSecond: boolean;
  /** Both in ms. A challenge ends with its day. */
  end: number;
  day: number;
  deliveries: number;
  /** Flowers asked for before this one. */
  asked: number;
  gold: number;
  exp: number;
  isRewarded: boolean;
}

export const challenge = statePart('challenge', () => ({ run: null as Run | null }));
/** The counts of orders whose challenge was begun. */
const today = dailyPart('challengesToday', () => ({ used: [] as number[] }));

const settings = (game: Game) => game.tables.row('OrderChallenge', 1)!;
const isRunning = ({ end, day }: Run, time: number): boolean => time < end && dayStart(time) === day;

/** The later in the challenge, the more flowers. */
function ask(player: Player, asked: number) {
  const { game } = player;
  const { flowerSection, flowerNum } = settings(game);
  const flowers = grownFlowers(player);
  const section = flowerSection.findIndex((most) => asked < most);
  return {
    flowerId: flowers[game.random(flowers.length)].flowerId,
    quantity: flowerNum.at(section) ?? 1,
    asked,
  };
}

function begin(player: Player, isSecond: boolean) {
  const { game } = player;
  const last = challenge(player).run;
  if (last) reward(player, last);
  const run: Run = {
    ...ask(player, 0),
    isSecond,
    end: game.now + settings(game).durationTime * 1000,
    day: dayStart(game.now),
    deliveries: 0,
    gold: 0,
    exp: 0,
    isRewarded: false,
  };
  challenge(player).run = run;
  return { targets: targetOf(run), isAgain: Number(isSecond), endTime: run.end };
}

const targetOf = ({ flowerId, quantity }: Run) => ({ flowerId, quantity });

/** The client may still see time left that has just run out here. */
function running(player: Player): Run {
  const { run } = challenge(player);
  need(run && isRunning(run, player.game.earlier), Code.spent);
  return run;
}

/** Another flower, or the end after the last one. */
function goOn(player: Player, run: Run) {
  const { game } = player;
  const orderCount = run.asked + 1;
  if (orderCount >= settings(game).orderMax) {
    Object.assign(run, { asked: orderCount, end: 0 });
    return { isFinish: true, orderCount };
  }
  Object.assign(run, ask(player, orderCount));
  return { targets: targetOf(run), isFinish: false, orderCount };
}

/** Gives what a challenge has brought; nothing for one without deliveries, or a second time. */
function reward(player: Player, run: Run) {
  const row = settings(player.game);
  if (run.isRewarded || run.deliveries === 0) return {};
  run.isRewarded = true;
  const factor = challengeMultiplier(row, run.deliveries);
  // Rounded as the client shows it.
  const total = (id: number, collected: number) =>
    Math.round(plain((collected + guaranteed(row, run.deliveries, id)) * factor));
  const items = { [Gold]: total(Gold, run.gold), [Exp]: total(Exp, run.exp) };
  if (!run.isSecond) countWork(player, TaskType.challenged, 1);
  player.bag.give(items);
  return items;
}

/** A timed run of deliveries that opens twice a day. */
export const challengeArea = area({
  handlers: {
    C_CHALLENGE_ORDER_START_V2: (player, _, game) => {
      need(isReached(player, ActAndFunType.Flower_Challenge), Code.level);
      const { run } = challenge(player);
      need(!run || !isRunning(run, game.now), Code.taken);
      const { used } = today(player);
      const conditions = settings(game).challengingCondition;
      const due = dueChallenge({ count: ordersToday(player).count, conditions, used });
      need(due, Code.early);
      used.push(conditions[due - 1]);
      return begin(player, false);
    },
    C_CHALLENGE_ORDER_AGAIN_V2: (player, _, game) => {
      const { run } = challenge(player);
      need(run && !isRunning(run, game.soon), Code.early);
      need(!run.isSecond, Code.taken);
      need(endsToday(settings(game), game.now), Code.over);
      player.bag.pay(settings(game).onceMore);
      return begin(player, true);
    },
    C_CHALLENGE_ORDER_REFRESH: (player) => goOn(player, running(player)),
    C_CHALLENGE_ORDER_COMPLETE: (player, _, { tables }) => {
      const run = running(player);
      player.bag.take(run.flowerId, run.quantity);
      const { gold, exp } = worthOf(player, run.flowerId);
      run.gold += gold * (hasVideoBonus(player) ? tables.number('VideoFlower') : 1) * run.quantity;
      run.exp += exp * boostsOf(player).vip * run.quantity;
      run.deliveries++;
      return goOn(player, run);
    },
    C_CHALLENGE_ORDER_REWARD: (player, _, game) => {
      const { run } = challenge(player);
      need(run && !isRunning(run, game.soon), Code.early);
      return { items: reward(player, run) };
    },
  },

  /** The client forgets a challenge that ended while the player was away. */
  login(player, game) {
    const { run } = challenge(player);
    if (run && !isRunning(run, game.now)) reward(player, run);
  },

  snapshot(player, game) {
    const { run } = challenge(player);
    return {
      challengeOrder:
        run && isRunning(run, game.now)
          ? {
              targets: targetOf(run),
              isAgain: Number(run.isSecond),
              endTime: run.end,
              completeNum: run.deliveries,
              rewardItems: { [Gold]: Math.round(run.gold), [Exp]: Math.round(run.exp) },
              orderCount: run.asked,
            }
          : {},
      otherParams: { challengeOrderComplete: today(player).used },
    };
  },
});
