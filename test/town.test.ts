import { expect, it, vi } from 'vitest';
import { gold, item } from '../content/tables/rows';
import { countWork } from '../server/game/areas/progression/tasks';
import { farmFight } from '../server/game/areas/social/farmFight/field';
import { sendLetter } from '../server/game/letters';
import { ActAndFunType, FixedItemId } from '../src/core/config/ids';
import { Rpc } from '../src/core/net/rpc';
import { controllers } from '../src/core/session/controller/controllers';
import { activityOf, boxesOf } from '../src/core/session/events/taskLists';
import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { differences } from './agreement';
import { BareClient, type TestGame } from './bareClient';
import { findChild } from './harness';
import { inGarden } from './inGarden';

const { Gold, Diamond, SpeedUp, Exp, Coupon } = FixedItemId;
const { Seven_Day_Task } = ActAndFunType;
const SNOW = 40011001;
const DAY = 86_400_000;
/** Frames of long waits (ms). */
const PACE = 3_600_000;
const FRIEND = 7001;
/** It arrives from the middle in 100 s with one worker. */
const CART = { boxId: 99, level: 9, icon: 'cart_1', rewardItems: [gold(70)], weight: 1, growerMax: 3 };
const { play, view, open, tap, count, player, change, loseAnswer, enter } = inGarden({
  level: 20,
  scenario: 'all',
  hasTown: true,
  rows: [{ FlowerWarBox: [CART] }],
  prepare: ({ bag }) => bag.give({ [SNOW]: 30_000, [Diamond]: 500 }),
});
/** Payments and deliveries go by another line than the game: this one breaks just before something is delivered. */
async function loseDelivery(act: () => unknown): Promise<void> {
  play.onAsk = (path) => {
    if (!path.endsWith('payment/deliver')) return;
    play.onAsk = null;
    play.cut();
  };
  await act();
  await backOnline();
}
async function backOnline(): Promise<void> {
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(5000);
}
/** There is no line while something happens. */
async function beAway(meanwhile: () => unknown): Promise<void> {
  play.isOnline = false;
  play.cut();
  await meanwhile();
  play.isOnline = true;
  await backOnline();
}
const both = (id: number) => [count(id), player().bag.count(id)];
const PAGE = 'page.txt';
const letter = { title: '信', from: '兰奶奶', text: '花', isWritten: true, items: [item(SpeedUp, 2)] };

it('robs a cart of a friend, loses one, and sells him flowers, with the line cut each time', async () => {
  const friend = new BareClient({ server: play.game } as TestGame, FRIEND);
  friend.ask('C_GAME_INFO');
  friend.change(({ bag }) => bag.give({ [Exp]: play.game.tables.row('UserLevel', 20)!.exp, [Gold]: 5000 }));
  const me = player().id;
  friend.ask('C_FRIEND_APPLY', { friendIds: [me] });
  controllers.main.dealFriendApply([FRIEND], true);
  friend.ask('C_FLOWER_WAR_V2');
  const field = await open(M.FarmFightModule);
  for (const id of [me, FRIEND]) {
    play.game.act(id, (owner) => {
      for (const cart of Object.values(farmFight(owner).carts)) cart.kind = CART.boxId;
    });
  }
  const { FarmFighting } = Mgr.data.CommonActivity;
  const visit = () => controllers.offers.getFramFightPlayerInfo(FRIEND);
  await loseAnswer('C_FLOWER_WAR_FRIEND', visit);
  visit();
  await play.pass(1000);
  expect([FarmFighting.visitId, field.car1.visible]).toEqual([FRIEND, true]);
  const { btn_sure } = await open(M.FarmFightBoxModule, FarmFighting.getBox(FRIEND, 1));
  await loseAnswer('C_FLOWER_WAR_FIGHT', () => tap(btn_sure));
  expect([FarmFighting.usedCount, FarmFighting.getBox(FRIEND, 1)?.otherCount]).toEqual([1, 1]);

  const before = count(Gold);
  await beAway(() => play.pass(110_000, 1000));
  expect(Mgr.module.isOpen(M.RewardAlertModule)).toBe(true);
  await loseAnswer('C_FLOWER_WAR_REWARD', () => tap(view(M.RewardAlertModule).btn_ok));
  expect(both(Gold)).toEqual([before + 70, before + 70]);

  controllers.offers.leaveFarmFight(FRIEND);
  await play.pass(2000);
  // People of the town rob him too.
  const [free] = Object.entries(farmFight(player()).carts).find(([, { otherCount }]) => otherCount === 0)!;
  const rob = { friendId: me, indexId: Number(free), num: 2, physical: 0, type: 0 };
  const { otherStatus } = await open(M.FarmFightBoxModule, FarmFighting.getBox(me, rob.indexId));
  await beAway(() => friend.ask('C_FLOWER_WAR_FIGHT', rob));
  expect(otherStatus.selectedIndex).toBe(1);
  Mgr.module.closeModule(M.FarmFightBoxModule);
  await beAway(() => play.pass(110_000, 1000));
  /** How many dialogs tell of a lost cart. */
  async function readNews(): Promise<number> {
    const dialog = () => view(M.AlertModule) ?? view(M.CAlertModule);
    let told = 0;
    for (; dialog(); await tap(dialog().btn_sure)) told++;
    return told;
  }
  expect(await readNews()).toBeGreaterThan(0);
  Mgr.module.closeModule(M.FarmFightModule);
  await open(M.FarmFightModule);
  expect(await readNews()).toBe(0);
  // The field stays open for hours, and he isn't there: he reads of the first cart that he has lost, and of the last.
  play.lag = 100;
  await play.pass(3 * 3_600_000, 60_000);
  play.lag = 0;
  expect(await readNews()).toBe(2);

  Mgr.module.closeModule(M.FarmFightModule);
  const stall = await open(M.TradeModule);
  controllers.main.tradeUp(1, SNOW, 5, 10, false);
  await play.pass(3000);
  const place = stall.shopList.getChildAt(0);
  const earned = count(Gold);
  expect(place.flower.selectedIndex).toBe(1);
  friend.ask('C_TRADEITE_FRIEND_SHOP');
  await beAway(() => friend.ask('C_TRADEITE_TRANSACTION', { friendId: me, pos: 1 }));
  expect([both(Gold), place.flower.selectedIndex]).toEqual([[earned + 50, earned + 50], 0]);
  const { recordList } = await open(M.TradeRecordModule);
  expect(recordList.getChildAt(0).desLab.text).toContain('x5');
});

it('lists other fields when it opens after their time has come', async () => {
  await open(M.FarmFightListModule);
  const { FarmFighting } = Mgr.data.CommonActivity;
  const time = FarmFighting.listFreshTime;
  Mgr.module.closeModule(M.FarmFightListModule);
  await play.pass(time - play.now + 5000, 60_000);
  await open(M.FarmFightListModule);
  expect(FarmFighting.listFreshTime).toBeGreaterThan(time);
  // The way there is open from the garden as well.
  await tap(findChild(view(M.FarmFightListModule), ({ name }) => name === 'btn_go')!, 2000);
  expect([Mgr.module.isOpen(M.FarmFightModule), FarmFighting.isInHome]).toEqual([true, false]);
});

it('rewards what a new player does in his first week', async () => {
  const { tables } = play.game;
  for (let day = 1; day <= 7; day++) {
    const targets = tables.rowsBy('SevenTargetTask', 'day', day);
    change((me) => {
      for (const { taskType, need, itemId } of targets) countWork(me, taskType, need, itemId);
      me.isBehind = true;
    });
    await play.pass(1500);
    const gold = count(Gold);
    const { taskList, tab_1, tab_2, dayLab } = await open(M.SevenDayModule);
    const claim = () => tap(taskList.getChildAt(0).btn_do, 1500);
    await loseAnswer('C_TASK_REWARD', claim);
    for (const _ of targets) await claim();
    const after = gold + targets.length * 50 * day * (day + 1);
    expect([day, ...both(Gold)]).toEqual([day, after, after]);
    await tap(tab_2);
    await play.midnight();
    expect(dayLab.text).toBe(day === 6 ? '今天' : '第7天');
    await tap(tab_1);
  }
  const { taskBox4 } = await open(M.SevenDayModule);
  const before = count(Diamond);
  await loseAnswer('C_TASK_PROGRESS_REWARD', () => tap(taskBox4));
  await tap(taskBox4, 3000);
  expect([count(Diamond) - before, differences(play)]).toEqual([80, []]);

  // The week is over with its last reward, also for whoever comes back.
  const isOpen = () => Mgr.way.checkOpen(Seven_Day_Task);
  const seen = [isOpen()];
  controllers.offers.login();
  for (const { indexId } of boxesOf(activityOf(Seven_Day_Task)!)) {
    if (!Mgr.task.isGetPReward(indexId)) controllers.main.getTaskPReward(indexId, 1);
    await play.pass(1500);
  }
  seen.push(isOpen());
  await enter();
  expect([...seen, isOpen()]).toEqual([true, false, false]);
});

/** A balloon lands with a row of its table. */
function sendBalloon(load: number): void {
  change(
    (me) =>
      void Object.assign(
        me.part<any>('balloon', () => ({})),
        { load, lands: 1, isPaid: false },
      ),
  );
  controllers.main.getBalloonInfo();
}
async function takeBalloon(button: 'btn_get' | 'btn_video'): Promise<void> {
  const balloon = await open(M.BallonModule);
  if (balloon[button].visible) await tap(balloon[button], 3000);
}

it('sees the balloon fly away, and when it comes again', async () => {
  const looks = () => {
    const { tileImage, box } = Mgr.sceneView.getNpc(14) as any;
    return [tileImage.visible, box?.visible === true];
  };
  sendBalloon(1);
  await play.pass(1500);
  const seen = looks();
  await takeBalloon('btn_get');
  await play.pass(2000);
  expect([seen, looks()]).toEqual([
    [true, false],
    [false, true],
  ]);
});

interface Case {
  message: string;
  /** Does it, or tries to once more. */
  act(): unknown;
  /** What it changes, however often it is tried. */
  change: Record<number, number>;
  ready?(): unknown;
  isDone(): boolean;
}
const cases: Record<string, Case> = {
  'putting flowers up for sale': {
    message: 'C_TRADEITE_ONSHELF',
    act: () => controllers.main.tradeUp(1, SNOW, 5, 10, false),
    change: { [SNOW]: -5 },
    ready: () => open(M.TradeModule),
    isDone: () => Mgr.data.Main.Trade.getTradeInfo(1)?.flowerId === SNOW,
  },
  'claiming all letters': {
    message: 'C_MAIL_REWARD',
    async act() {
      const { btn_right } = await open(M.MailModule);
      await tap(btn_right);
    },
    // Two of them, and what the garden itself has sent.
    change: { [SpeedUp]: 2 * 2 + 15 },
    ready: () =>
      change((me) => {
        for (const _ of [1, 2]) sendLetter(me, letter);
      }),
    isDone: () => Mgr.data.Main.Mail.mails.filter(({ link }) => !link).every(({ status }) => status),
  },
  'following the link of a letter': {
    message: 'C_MAIL_JUMP_LINK',
    async act() {
      const linked = Mgr.data.Main.Mail.mails.find(({ link, status }) => link === PAGE && !status);
      if (linked) await tap((await open(M.MailInfoModule, linked.mailId)).btn_sure, 1500);
      const { btn_sure } = view(M.MailInfoModule) ?? {};
      if (btn_sure) await tap(btn_sure, 1500);
    },
    change: { [SpeedUp]: 2 },
    async ready() {
      vi.spyOn(Mgr.plat.platform, 'gotoPage').mockImplementation(() => {});
      change((me) => sendLetter(me, { ...letter, link: PAGE }));
      await open(M.MailModule);
    },
    isDone: () => Mgr.data.Main.Mail.mails.every(({ link, status }) => link !== PAGE || status),
  },
  'taking what the balloon brings': {
    message: 'C_HOT_AIR_BALLOON_REWARD',
    act: () => takeBalloon('btn_get'),
    change: { [Gold]: 420 },
    ready: () => sendBalloon(1),
    isDone: () => Mgr.data.User.balloonTime > play.now,
  },
  'watching a video for the balloon': {
    message: 'C_HOT_AIR_BALLOON_REWARD',
    act: () => takeBalloon('btn_video'),
    change: { [Gold]: 2100 },
    ready: () => sendBalloon(4),
    isDone: () => Mgr.data.User.balloonTime > play.now,
  },
  'deleting letters': {
    message: 'C_MAIL_DEL',
    async act() {
      const { btn_left } = await open(M.MailModule);
      await tap(btn_left);
    },
    change: {},
    isDone: () => Mgr.data.Main.Mail.mails.every(({ status }) => !status),
  },
};

it.each(Object.entries(cases))('%s', async (_what, { message, act, change: changes, ready, isDone }) => {
  await ready?.();
  await play.pass(1500);
  const ids = Object.keys(changes).map(Number);
  const before = ids.map(count);
  await loseAnswer(message, act);
  await act();
  await play.pass(3000);
  expect(ids.map(both)).toEqual(ids.map((id, i) => Array(2).fill(before[i] + changes[id])));
  expect([isDone(), differences(play)]).toEqual([true, []]);
});

it('pays for jewels twice while the line breaks, and doubles the first', async () => {
  const ui = await open(M.RechargeModule);
  const { btn_recharge } = ui.list.getChildAt(0);
  const before = count(Diamond);
  await loseDelivery(() => tap(btn_recharge));
  expect(both(Diamond).map((now) => now - before)).toEqual([120, 120]);
  await loseDelivery(() => tap(btn_recharge));
  expect(both(Diamond).map((now) => now - before)).toEqual([180, 180]);
});

it('keeps a spin whose result was lost', async () => {
  Mgr.data.User.addBind('wx', 1);
  const wheel = await open(M.LuckTurnModule);
  const luck = vi.spyOn(play.game, 'random').mockReturnValue(0);
  await loseDelivery(() => tap(wheel.btn_do.btnTab));
  luck.mockRestore();
  await play.pass(14_000);
  expect([wheel.btn_do.visible, Mgr.module.isOpen(M.LuckTurnGiftModule)]).toEqual([false, true]);

  const { reward6, btn_ok } = view(M.LuckTurnGiftModule);
  const coupons = count(Coupon);
  await tap(reward6);
  await loseAnswer('C_TURNTABLE_REWARD', () => tap(btn_ok));
  await tap(btn_ok, 1500);
  expect(both(Coupon)).toEqual([coupons + 20, coupons + 20]);
  // The next day begins while he is cut off.
  await beAway(() => play.pass(DAY, PACE));
  expect((await open(M.LuckTurnModule)).btn_do.visible).toBe(true);
});

it('doubles what is earned for a while after a video', async () => {
  const { main } = controllers;
  const recipe = play.game.tables.rows('Ikebana').find(({ vaseId }) => player().bag.count(vaseId) > 0)!;
  /** What client and server agree that it has brought. */
  async function earned(act: () => unknown): Promise<number> {
    const before = count(Gold);
    await act();
    await play.pass(3000);
    expect(differences(play)).toEqual([]);
    return count(Gold) - before;
  }
  async function work(): Promise<number[]> {
    const { target, reward } = player().part<any>('orders', () => ({})).current;
    change(({ bag }) => {
      bag.give(target);
      bag.give(recipe.flowerCombinationId, 2);
    });
    await play.pass(1500);
    const order = await earned(() => main.completeOrder());
    main.flowerMaker(recipe.id, 2);
    await play.pass(1000);
    main.flowerBedSell(1, recipe.id, 2);
    await play.pass(2000 * recipe.sellTime + 3000, 1000);
    const bunches = await earned(() => main.flowerBedReward(1));
    return [order / reward[Gold], bunches, await earned(() => main.tradeSell(SNOW))];
  }
  const plain = await work();
  await play.pass(DAY, PACE);
  const { btn_video } = await open(M.VideoIncomeModule);
  await loseAnswer('C_VIDEO_REWARD', () => tap(btn_video));
  expect(await work()).toEqual(plain.map((gold) => 2 * gold));
  await play.pass(DAY, PACE);
  expect(await work()).toEqual(plain);
});
