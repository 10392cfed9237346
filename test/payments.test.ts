import { expect, it } from 'vitest';
import { countPayment } from '../server/game/areas/commerce/dailyRecharge';
import { beginOffer } from '../server/game/areas/commerce/firstRecharge';
import { boxTasks } from '../server/game/areas/events/points';
import { activityOf, countSpending, progressIn } from '../server/game/events';
import type { Player } from '../server/game/player';
import { privileges } from '../server/game/privileges';
import { spending } from '../server/game/spending';
import { ActAndFunType as F, FixedItemId, ItemKind } from '../src/core/config/ids';
import { type Cfg, type TableName, tables } from '../src/core/config/tables';
import { MsgCode } from '../src/core/net/messages';
import { Rpc } from '../src/core/net/rpc';
import { features } from '../src/core/session/features';
import type { Request, RequestName } from '../src/core/session/requests/request';
import { ControllerMgr } from '../src/core/ui/mvc/controllerMgr';
import { isChoice } from '../src/game/commerce/luck/wheel';
import { Track } from '../src/game/commerce/monthCard/tracks';
import { FlowerAbout } from '../src/game/commerce/offers/flowerAbout';
import { FOOD } from '../src/game/events/flowerGod/plan';
import { BOXES, KEYS } from '../src/game/events/surpriseFind/plan';
import { differences } from './agreement';
import { inGarden } from './inGarden';

const { play, change, player, loseAnswer } = inGarden({ level: 40, scenario: 'all', hasTown: true });
const MUCH = 50_000;
const LATER = 86_400_000;
/** Comes with purchases. The client counts those itself. */
const PURCHASE_POINTS = 12_000_002;

/** What a request needs besides things to pay with, of which there are plenty. */
interface Case {
  /** The event, whose activity is the first argument. */
  of?: number;
  /** The other arguments. */
  args?(player: Player, activityId: number): unknown[];
  /** What is asked before. */
  info?: string[];
  ready?(player: Player, activityId: number): void;
}

const part = (player: Player, name: string) => player.part<any>(name, () => ({}));
/** The key of the first row, of the activity if it is one for activities. */
const first =
  <N extends TableName>(name: N, isMeant: (row: Cfg<N>) => boolean = () => true, ...more: unknown[]) =>
  ({ game }: Player, activityId: number): unknown[] => {
    const row = game.tables
      .rows(name)
      .find(
        (one: any) => (!activityId || !('activityId' in one) || one.activityId === activityId) && isMeant(one),
      ) as any;
    return [row?.[tables[name].key], ...more];
  };
const numbers =
  (...list: unknown[]) =>
  () =>
    list;
const isFree = ({ type }: { type: number }) => type === 0;
const friend = ({ game, id }: Player) => game.playerIds.find((one) => one !== id)!;
const befriend = (player: Player) => part(player, 'friends').ids.push(friend(player));
const pack = (state: object) => (player: Player, activityId: number) => {
  const { funId } = player.game.tables.row('Activity', activityId)!;
  Object.assign(part(player, 'pointEvents').byFunction[funId], state);
};
const box = (progress: number) => (player: Player, activityId: number) => {
  const { taskId } = player.game.tables.rowsBy('SurpriseBoxTask', 'activityId', activityId)[0];
  Object.assign(boxTasks(player), { activityId, places: { 1: { taskId, quality: 1, progress } } });
};
const pot = (endTime: number) => (player: Player) =>
  Object.assign(part(player, 'halloween').pots[1], {
    indexId: player.game.tables.rows('HalloweenCandy')[0].index,
    endTime,
  });
const boat = (state: object) => (player: Player) => void Object.assign(part(player, 'dragonBoat'), state);

/**
 * What the requests of events, draws and shops need that pay or reward. Those of an event that need only its activity, or 1
 * for the first of its places, are found by themselves.
 */
const cases: Partial<Record<RequestName, Case>> = {
  C_ACTIVITY_PROGRESS_REWARD: { of: F.FLOWER_GOD, args: first('ActivityProgressReward') },
  C_ACTIVITY_SIGN_IN: { of: F.DRAGON_BOAT, args: first('ActivitySignIn') },
  C_ACTIVITY_COLLECT_REWARD: { of: F.SPRING, args: first('Collect') },
  C_GAME_PAYMENT_ACCUMULATED_REWARD: {
    of: F.ACT_Reward,
    args: first('Cumulative'),
    ready: (player) => countSpending(player, MUCH),
  },

  C_LOTTERY: { of: F.CARD, args: numbers(1) },
  C_LOTTERY_REWARD: { of: F.CARD },
  C_LOTTERY_RECALL: { args: first('Lottery', ({ isRecall }) => !!isRecall) },

  C_GAME_CHRISTMAS_STEAL: { of: F.Chris, args: (player) => [friend(player)], ready: befriend },
  C_GAME_CHRISTMAS_LOG_REWARD: {
    of: F.Chris,
    args: numbers('1'),
    ready: (player) => part(player, 'christmas').guests.push({ id: '1', userId: friend(player), time: 1 }),
  },

  C_FLOWER_BLOOMING_REWARD: { of: F.Hundred_Flower, info: ['getHundredInfo'], args: numbers(1) },
  C_FLOWER_BLOOMING_CLEAR_CD: {
    of: F.Hundred_Flower,
    info: ['getHundredInfo'],
    args: numbers(1),
    ready: (player, activityId) => {
      const { byFunction } = part(player, 'pointEvents');
      byFunction[player.game.tables.row('Activity', activityId)!.funId].orders[1].opens = play.now + LATER;
    },
  },
  C_FLOWER_BLOOMING_BUY: { of: F.Hundred_Flower },
  C_FLOWER_BLOOMING_CLEAR_GIFT_CD: {
    of: F.Hundred_Flower,
    info: ['getHundredInfo'],
    ready: pack({ packTime: play.now + LATER }),
  },
  C_FLOWER_BLOOMING_EXCHANGE: { of: F.Hundred_Flower },
  C_GOALS_EXCHANGE: { of: F.Personal_Goal1, args: first('GoalsExchange', undefined, 1) },
  C_GOALS_CLEAR_GIFT_CD: { of: F.Personal_Goal1, info: ['getGoalInfo'], ready: pack({ packTime: play.now + LATER }) },
  C_SURPRISE_BOX_UNLOCK: { of: F.Amazing_Box, args: numbers(2), ready: box(0) },
  C_SURPRISE_BOX_REFRESH: { of: F.Amazing_Box, args: numbers(1), ready: box(0) },
  C_SURPRISE_BOX_COMPLETE: { of: F.Amazing_Box, args: numbers(1), ready: box(0) },
  C_SURPRISE_BOX_REWARD: { of: F.Amazing_Box, args: numbers(1), ready: box(MUCH) },
  C_SURPRISE_BOX_EXCHANGE: { of: F.Amazing_Box, args: first('SurpriseBoxExchange') },

  C_PK_SELECT: { of: F.WEEKEND_PK, args: ({ game }, id) => [game.tables.row('PkDetail', id)?.itemId1] },
  C_PK_VOTE: { of: F.WEEKEND_PK, args: numbers(2), ready: (player) => (part(player, 'weekendVote').id ||= 1) },

  C_FLOWER_GOD_FEEDING: { of: F.FLOWER_GOD, args: numbers(FOOD[0], 3) },
  C_FLOWER_GOD_FREE_REWARD: { of: F.FLOWER_GOD, args: first('FlowerGodGift', ({ giftId }) => giftId === 0) },
  C_FLOWER_GOD_TASK_COMMIT: { of: F.FLOWER_GOD, info: ['getFlowerGodDailyInfo'] },
  C_FLOWER_GOD_TASK_CLEAR_CD: {
    of: F.FLOWER_GOD,
    info: ['getFlowerGodDailyInfo'],
    ready: (player) => (part(player, 'flowerGod').ready = play.now + LATER),
  },

  C_MONOPOLY_PLAY: { of: F.DRAGON_BOAT, args: numbers(1) },
  C_MONOPOLY_SELECT: {
    of: F.DRAGON_BOAT,
    info: ['getDBInfo'],
    args: numbers(true),
    ready: boat({ choice: { stop: 1, stake: 1, storyId: 0 } }),
  },
  C_MONOPOLY_REWARD: {
    of: F.DRAGON_BOAT,
    info: ['getDBInfo'],
    args: numbers(0),
    ready: boat({ prize: { storyId: 0 } }),
  },

  C_TREASURE_OPEN: { of: F.Surprise_Find, args: numbers(1, 20) },
  C_TREASURE_BOX_REWARD: {
    of: F.Surprise_Find,
    args: numbers(1),
    ready: (player) => part(player, 'surpriseFind').found.push(BOXES[0], KEYS[0]),
  },
  C_TREASURE_COMMIT: {
    of: F.Surprise_Find,
    args: numbers('1'),
    ready: (player) =>
      (part(player, 'surpriseFind').orders['1'] = { target: { 40011001: 3 }, reward: { 11000001: 5 } }),
  },
  C_TREASURE_EXCHANGE: { of: F.Surprise_Find, args: first('TreasureExchange', undefined, 1) },
  C_TREASURE_GIFT: { of: F.Surprise_Find, args: (player) => [friend(player), false, 1], ready: befriend },

  C_HALLOWEEN_CANDY_UNLOCK: { of: F.Halloween, args: numbers(3) },
  C_HALLOWEEN_CANDY_MAKE: {
    of: F.Halloween,
    info: ['getHalloweenInfo'],
    args({ game }) {
      const { index, flowerIds } = game.tables.rows('HalloweenCandy')[0];
      return [1, index, Number(flowerIds[0].entityID)];
    },
  },
  C_HALLOWEEN_CANDY_SPEEDUP: { of: F.Halloween, args: numbers(1), ready: pot(play.now + LATER) },
  C_HALLOWEEN_CANDY_COMMIT: { of: F.Halloween, args: numbers(1), ready: pot(1) },
  C_HALLOWEEN_ORDER_REFRESH: { of: F.Halloween, args: numbers(2) },
  C_HALLOWEEN_ORDER_SPEEDUP: {
    of: F.Halloween,
    args: numbers(3),
    ready: (player) => (part(player, 'halloween').orders[3].endTime = play.now + LATER),
  },
  C_HALLOWEEN_GAME_BUY: { of: F.SHOOT, args: numbers(1) },
  C_HALLOWEEN_GAME_START: { of: F.SHOOT },
  C_HALLOWEEN_GAME_COST: { of: F.SHOOT, info: ['getHalloweenGameInfo', 'halloweenGameStart'] },
  C_ACTIVITY_GAME_START: { args: first('ActivityGame') },
  C_ACTIVITY_GAME_BUY: { args: first('ActivityGame', ({ spendMax }) => spendMax > 0, 1) },

  C_DAILY_RECHARGE_REWARD: {
    of: F.DAY_RECHARGE,
    args: first('DailyRecharge'),
    ready: (one) => countPayment(one, 6, play.now),
  },
  C_SURPRISE_PACKAGE_REWARD: {
    args: first('SurprisePackage'),
    ready: (player) => beginOffer(player, player.game.tables.rows('SurprisePackage')[0].goodId),
  },
  C_FLOWER_ABOUT_REWARD: {
    args: (player) => [FlowerAbout.allPurchases, ...first('PaymentCumulative')(player, 0)],
    ready: (player) => (spending(player).points = MUCH),
  },
  C_CONTRACT_REWARD: {
    of: F.MAGIC_BMC,
    args: (player, activityId) => [Track.common, ...first('ContractReward')(player, activityId)],
  },
  C_DAILY_WATER_REWARD: {},
  C_FUND_REWARD: { args: numbers(1) },
  C_TOUR_GIFT_REWARD: {
    args: first('TourGift', undefined, 1),
    ready({ bag, game: { tables } }) {
      for (const id of tables.rows('TourGift')[0].flowerId) bag.add(tables.row('Flower', id)!.cardId, 1);
    },
  },
  C_SEVEN_DAY_LOGIN_REWARD: {},
  C_SEVEN_DAY_LOGIN_REWARD_V2: { args: numbers(1), ready: (player) => (part(player, 'sevenDays').taken = []) },
  C_PROP_GIFT_REWARD: { of: F.Train_Gift, args: first('PropGift', isFree) },
  C_LUCKY_TURNTABLE_PLAY: {
    of: F.LUCK_DRAW,
    // One prize is left.
    ready(player, activityId) {
      const [, ...gone] = player.game.tables.rowsBy('LuckyTurntableReward', 'activityId', activityId);
      const activity = player.game.tables.row('Activity', activityId)!;
      progressIn(player, activity).taken.LuckyTurntableReward = gone.map(({ order }) => order);
    },
  },
  C_TURNTABLE_REWARD: {
    args: ({ game }) => [Number(game.tables.rows('Turntable').find(isChoice)!.rewardItems[0].entityID)],
    ready: (player) =>
      Object.assign(part(player, 'wheel'), {
        row: player.game.tables.rows('Turntable').find(isChoice)!.id,
        isOver: false,
      }),
  },
  C_TASK_REWARD: {
    of: F.FLOWER_GOD,
    args: first('Task', undefined, 1),
    ready(player, activityId) {
      const activity = player.game.tables.row('Activity', activityId)!;
      const [taskId] = first('Task')(player, activityId);
      progressIn(player, activity).tasks[Number(taskId)] = { done: MUCH, taken: 0 };
    },
  },
  C_TASK_PROGRESS_REWARD: { args: first('TaskProgressReward', undefined, 1) },
  C_EXCHANGE: { of: F.SPRING, args: first('ExchangeShop', ({ limit }) => limit > 1, 1) },
  C_VIP_REWARD: {
    ready(player) {
      privileges(player).vip = play.now + LATER;
      // He may have had the day's present with a greeting that has closed.
      part(player, 'vip').rewarded = 0;
    },
  },
  C_VIP_SHOP_BUY: { args: first('VipShop', isFree, 1), ready: (player) => (privileges(player).vip = play.now + LATER) },
};

/** They bring nothing, or belong to a round that its own tests play. */
const apart: readonly string[] = [
  'C_ACTIVITY_GAME_COST',
  'C_ACTIVITY_GAME_END',
  'C_FLOWER_WAR_FIGHT',
  'C_FLOWER_WAR_LEAVE',
  'C_FLOWER_WAR_REWARD',
  'C_HALLOWEEN_GAME_END',
  'C_TREASURE_FLOOR',
];

const CONTROLLERS = ['ActivityController', 'CommonActivityController', 'MainController'] as const;
const requests = () =>
  features.flatMap(({ requests = {}, events = [] }) =>
    CONTROLLERS.flatMap((controller) =>
      Object.entries((requests[controller] ?? {}) as Record<string, Request>).map(
        ([method, { message, isQuestion, fill }]) => ({
          controller,
          method,
          message: message as RequestName,
          isQuestion,
          of: events[0]?.plan.functionId,
          args: fill?.length ?? 0,
        }),
      ),
    ),
  );
const ask = (controller: string, method: string, args: unknown[]) =>
  (ControllerMgr.me.getController(controller as 'MainController') as any)[method](...args);

/** What things are paid with. Others are there once, or count for themselves. */
const payable = () =>
  play.game.tables
    .rows('Item')
    .filter(({ itemId, type }) => ![FixedItemId.Exp, PURCHASE_POINTS].includes(itemId) && type !== ItemKind.HeadFrame)
    .map(({ itemId }) => itemId)
    .filter((id) => !player().bag.isUnique(id));

async function paysOnce(message: string, { of = 0, args, info, ready }: Case): Promise<void> {
  const { controller, method } = requests().find((one) => one.message === message)!;
  const activityId = of && activityOf(player(), of)!.activityId;
  const event = of ? [activityId] : [];
  for (const method of info ?? []) {
    ask(controller, method, event);
    await play.pass(500);
  }
  change((player) => {
    for (const id of payable()) player.bag.add(id, MUCH);
    ready?.(player, activityId);
    player.isBehind = true;
  });
  await play.pass(1000);
  const all = [...event, ...(args?.(player(), activityId) ?? [])];
  const send = () => ask(controller, method, all);
  const counts = () => new Map(payable().map((id) => [id, player().bag.count(id)]));
  const answered = `S_${message.slice(2)}`;
  let [sent, answers] = [0, 0];
  const hear = Rpc.me.onDataIn.bind(Rpc.me);
  Rpc.me.onDataIn = (id, body) => {
    answers += Number(MsgCode[id] === answered);
    hear(id, body);
  };
  play.onSend = (name) => void (sent += Number(name === message));

  const [start, before] = [player().saved, counts()];
  send();
  send();
  await play.pass(1000);
  const after = counts();
  const found = { sent, answers, differences: differences(play) };
  expect(found, `${message}, with what its row in "cases" gives it`).toEqual({ sent: 1, answers: 1, differences: [] });

  // As if nothing had happened, but with enough for one time only.
  change((player) => {
    player.load(start);
    for (const [id, count] of before) if (after.get(id)! < count) player.bag.take(id, after.get(id)!);
    player.isBehind = true;
  });
  await play.pass(1000);
  await loseAnswer(message, send);
  const paid = counts();
  expect(differences(play)).toEqual([]);
  // The first time brings what was missed, if it hasn't come by itself, and then there is nothing more.
  for (const _ of [1, 2]) {
    send();
    await play.pass(1000);
    expect([counts(), differences(play)]).toEqual([paid, []]);
    expect(answers).toBeGreaterThan(1);
  }
  Rpc.me.onDataIn = hear;
}

it.each(Object.entries(cases))('%s pays once', paysOnce);

it('pays once for all other requests of events', async () => {
  const others = requests().filter(
    ({ controller, isQuestion, message }) =>
      !isQuestion && controller !== 'MainController' && !cases[message] && !apart.includes(message),
  );
  for (const { message, of, args } of others) {
    await paysOnce(message, { of, args: () => Array(Math.max(0, args - 1)).fill(1) });
  }
});
