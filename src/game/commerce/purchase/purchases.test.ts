import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { diamond, item, type Rows } from '../../../../content/tables/rows';
import { purchases } from '../../../../server/game/purchases';
import { Play } from '../../../../test/harness';
import { FixedItemId } from '../../../core/config/ids';
import { LoginType } from '../../../core/framework/records/codes';
import { coreController } from '../../../core/platform/core';
import { GlobalConfig } from '../../../core/platform/globalConfig';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { surround } from '../../../core/platform/simulator/start';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { ViewMgr } from '../../../core/ui/screen/viewMgr';
import { useClock } from '../../../engine/display/clock';
import { storage } from '../../../engine/display/storage';
import { purchase } from '../purchases';

const { SpeedUp } = FixedItemId;
const rows: Rows = {
  PaymentPrice: [{ id: 99, priceRMB: 6, accumulate: 6, payId: 'six' }],
  PaymentActivityShop: [
    { goodId: 991, activityId: 1, rechargeId: 99, limit: -1, rewardItems: [item(SpeedUp, 2), diamond(60)] },
    { goodId: 992, activityId: 1, rechargeId: 99, limit: -1, rewardItems: [item(SpeedUp, 3)] },
    { goodId: 993, activityId: 1, rechargeId: 99, limit: 1, rewardItems: [item(SpeedUp, 4)] },
  ],
};
const MINUTE = 60_000;
/** Long enough for whatever is still asked for. */
const SETTLED = 3 * MINUTE;

const play = new Play({ rows: [rows] });
/** The button that the tester presses at the counter, sooner or later. */
let press: () => string | Promise<string>;
/** What the platform has told of payments. */
const heard: string[] = [];

/** The game begins, on a device that was here before. */
async function begin(platform: string, device: { system?: string; appName?: string } = {}): Promise<void> {
  GlobalConfig.isEnterGame = false;
  surround(platform, {
    ...device,
    service: 'http://garden/',
    ask: async (_question, answers) => answers.indexOf(await press()),
  });
  await play.restart({ platform });
  await play.until('the garden', () => GlobalConfig.isEnterGame && Mgr.startModule.initComplete);
  const hear = Mgr.purchase.getPayResult;
  Mgr.purchase.getPayResult = function (text) {
    heard.push(text);
    hear.call(this, text);
  };
  await play.pass(3000);
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(1000);
}

async function buy(id = 991): Promise<void> {
  purchase({ id, kind: RechargeEnum.pay_activity, page: RechargePage.CHRIS, priceId: 99 });
  await play.pass(700);
  const choice: any = ViewMgr.me.getView(ModuleId.PayTypeSelectModule)?.view;
  if (choice) play.tap(choice.btn_wx);
  await play.pass(300);
}

const player = () => play.game.player(GlobalConfig.userId)!;
const ordersMade = () => Object.keys(purchases(player()).orders).length;
/** Pays an order outside of the game. */
function payOrder(place: number): void {
  const [orderNo, { ticket }] = Object.entries(purchases(player()).orders).at(place)!;
  expect(play.login.shop!.pay(orderNo, ticket)).toBe(true);
}
const payOutside = () => payOrder(-1);

const { routes } = play.login;
const DELIVER = 'api/payment/deliver';
const deliver = routes[DELIVER];
/** Questions about deliveries get lost: on their way, or with the answer. */
function loseDeliveries(isAnswer: boolean): void {
  routes[DELIVER] = async (call, response) => {
    if (isAnswer) await deliver(call, response);
    throw new Error('lost');
  };
}
async function restart(edition: string): Promise<void> {
  routes[DELIVER] = deliver;
  await begin(edition);
}

interface Case {
  press: typeof press;
  /** How it goes on. */
  next?(edition: string): unknown;
  paid: number;
}
const cases: Record<string, Case> = {
  paid: { press: () => '支付', paid: 1 },
  failed: { press: () => '支付失败', paid: 0 },
  cancelled: { press: () => '取消', paid: 0 },
  silent: { press: () => '没有回音', paid: 0 },
  'silent, but paid': { press: () => '没有回音', next: payOutside, paid: 1 },
  'cancelled, but paid elsewhere': {
    press: () => '取消',
    next() {
      payOutside();
      coreController()!.onFoucusIn();
    },
    paid: 1,
  },
  'paid late': {
    press: () => play.pass(5 * MINUTE, 500).then(() => '支付'),
    next: () => play.pass(5 * MINUTE, 500),
    paid: 1,
  },
  'told twice': {
    press: () => '支付',
    next: () => {
      for (const text of [...heard]) SDKMgr.me.onRepeatOrder(text);
    },
    paid: 1,
  },
  'delivered, but the answer is lost': {
    press() {
      loseDeliveries(true);
      return '支付';
    },
    async next() {
      await play.pass(3000);
      // The server has told the new total, which holds goods that the game will count itself.
      expect(player().bag.count(SpeedUp) - Mgr.data.getItemCount(SpeedUp)).toBe(2);
      routes[DELIVER] = deliver;
    },
    paid: 1,
  },
  'paid after the game has ended': {
    press: () => new Promise(() => {}),
    next(edition) {
      payOutside();
      return restart(edition);
    },
    paid: 1,
  },
  'paid, but not delivered before the game ends': {
    press() {
      loseDeliveries(false);
      return '支付';
    },
    next: (edition) => play.pass(MINUTE, 500).then(() => restart(edition)),
    paid: 1,
  },
  'delivered, but the game ends before it hears of it': {
    press() {
      loseDeliveries(true);
      return '支付';
    },
    next: restart,
    paid: 1,
  },
};

describe.each(['wx', 'honor', 'android', 'pazu', 'ios'])('on %s', (edition) => {
  beforeAll(async () => {
    storage.clear();
    storage.set(GlobalConfig.LAST_LOGIN_CACHE, JSON.stringify({ uid: `wx_${edition}` }));
    storage.set(GlobalConfig.LAST_LOGIN_IN_TYPE, 'wx');
    storage.set(GlobalConfig.IS_USER_PRIVACY, '1');
    await begin(edition);
  });

  it.each(Object.entries(cases))('%s', async (_what, { paid, next, ...answer }) => {
    const counts = () => [Mgr.data.getItemCount(SpeedUp), player().bag.count(SpeedUp), Mgr.data.User.diamond];
    const before = counts();
    heard.length = 0;
    const say = vi.spyOn(Msg, 'prompt');
    press = answer.press;
    await buy();
    await next?.(edition);
    await play.pass(SETTLED, 500);
    expect(counts().map((count, i) => count - before[i])).toEqual([2 * paid, 2 * paid, 60 * paid]);
    // The line may fail, but nobody hears that his payment has.
    expect(say.mock.calls.flat().filter((words) => String(words).includes('failed'))).toEqual([]);

    // The good can be bought again.
    const made = ordersMade();
    press = () => '取消';
    await buy();
    expect(ordersMade()).toBe(made + 1);
  });
});

describe.each(['android', 'pazu', 'mavo'])('where answers name no order, as on %s', (edition) => {
  beforeAll(async () => {
    storage.set(GlobalConfig.LAST_LOGIN_CACHE, JSON.stringify({ uid: `wx_${edition}` }));
    await begin(edition);
  });

  it.each(['取消', '支付失败'])('lets the shop go on after "%s" and a payment', async (ending) => {
    press = () => ending;
    await buy();
    const before = Mgr.data.getItemCount(SpeedUp);
    press = () => '支付';
    await buy(992);
    await play.pass(3000);
    expect(Mgr.data.getItemCount(SpeedUp)).toBe(before + 3);
    const made = ordersMade();
    press = () => ending;
    await buy();
    expect(ordersMade()).toBe(made + 1);
  });

  it('brings a minute later what was paid after another order was cancelled, and not delivered', async () => {
    press = () => '取消';
    await buy();
    const before = Mgr.data.getItemCount(SpeedUp);
    press = () => {
      loseDeliveries(false);
      return '支付';
    };
    await buy(992);
    await play.pass(MINUTE, 500);
    routes[DELIVER] = deliver;
    await play.pass(MINUTE, 500);
    expect(Mgr.data.getItemCount(SpeedUp)).toBe(before + 3);
  });
});

it('remembers what an order was for while another purchase begins', async () => {
  await begin('wx');
  const before = [Mgr.data.getItemCount(SpeedUp), Mgr.data.User.diamond];
  press = () => '没有回音';
  await buy(992);
  press = () => '取消';
  await buy();
  payOrder(-2);
  await play.pass(SETTLED, 500);
  expect([Mgr.data.getItemCount(SpeedUp), Mgr.data.User.diamond]).toEqual([before[0] + 3, before[1]]);
});

it('brings what was paid elsewhere when he would buy it again', async () => {
  await begin('wx');
  const before = Mgr.data.getItemCount(SpeedUp);
  press = () => '没有回音';
  await buy(993);
  await play.pass(SETTLED, 500);
  payOutside();
  press = () => expect.fail('he has paid for it');
  const made = ordersMade();
  await buy(993);
  await play.pass(4000);
  expect([ordersMade(), Mgr.data.getItemCount(SpeedUp)]).toEqual([made, before + 4]);
});

it('sells nothing to a visitor who could lose it', async () => {
  const { sdk } = SDKMgr.me;
  const { loginType } = sdk;
  const made = ordersMade();
  sdk.loginType = LoginType.VISITOR;
  await buy();
  const ui: any = ViewMgr.me.getView(ModuleId.BindTipModule)?.view;
  play.tap(ui.btn_cancel);
  await play.pass(1000);
  expect([ordersMade(), Mgr.module.isOpen(ModuleId.BindModule)]).toEqual([made, true]);
  sdk.loginType = loginType;
});

it('is paid by a link where the host takes no money', async () => {
  storage.clear();
  await begin('tt', { system: 'ios', appName: 'novelapp' });
  const before = Mgr.data.getItemCount(SpeedUp);
  // He leaves without the link, and thinks better of it.
  await buy();
  Mgr.module.closeModule(ModuleId.TtIospayModule);
  await play.pass(1000);
  await buy();
  const ui: any = ViewMgr.me.getView(ModuleId.TtIospayModule)?.view;
  // The host can't copy it, and he doesn't do it by hand at first.
  press = () => '取消';
  play.tap(ui.btn_sure);
  await play.pass(1000);
  expect([ui.btn_sure.visible, ui.tipTxt.visible]).toEqual([true, false]);
  press = () => '复制好了';
  play.tap(ui.btn_sure);
  await play.pass(100);
  expect([ui.btn_sure.visible, ui.tipTxt.visible]).toEqual([false, true]);
  payOutside();
  coreController()!.onFoucusIn();
  await play.pass(3000);
  expect(Mgr.data.getItemCount(SpeedUp)).toBe(before + 2);
});

it('asks for no payment in a debug build, if the server agrees', async () => {
  const before = Mgr.data.getItemCount(SpeedUp);
  press = () => expect.fail('there is nothing to pay');
  PlatformConfig.isOpenGM = true;
  const made = ordersMade();
  await buy();
  expect(ordersMade()).toBe(made);
  const isOpenGM = vi.spyOn(play.login, 'isOpenGM', 'get').mockReturnValue(true);
  await buy();
  await play.pass(1000);
  expect([Mgr.data.getItemCount(SpeedUp), player().bag.count(SpeedUp)]).toEqual([before + 2, before + 2]);
  isOpenGM.mockRestore();
});

afterAll(() => {
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined, nativeShell: undefined });
});
