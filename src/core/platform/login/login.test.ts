import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { Code, Refusal } from '../../../../server/game/refusal';
import { Play } from '../../../../test/harness';
import { useClock } from '../../../engine/display/clock';
import { resizeStage } from '../../../engine/display/stage';
import { storage } from '../../../engine/display/storage';
import { UIPackage } from '../../../engine/toolkit/package';
import { GAME_DATA_ERROR } from '../../config/gameData';
import { MiniFsSystem } from '../../framework/assets/miniFsSystem';
import { Rpc } from '../../net/rpc';
import { ControllerMgr } from '../../ui/mvc/controllerMgr';
import { MessageMgr } from '../../ui/prompt/messageMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { ViewMgr } from '../../ui/screen/viewMgr';
import { coreController } from '../core';
import { showReconnect } from '../editions/basePlatform';
import { GlobalConfig } from '../globalConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { SdkData } from '../sdkData';
import { SDKMgr } from '../sdkMgr';
import { ClientMgr } from '../service/clientMgr';
import type { Outside } from '../simulator/outside';
import { surround } from '../simulator/start';
import { App } from './app';

let play: Play;
let outside: Outside;

/** Starts an edition on a device that answers every question with its first choice. */
async function start(platform: string, config: object = {}, device: object = {}): Promise<void> {
  outside = surround(platform, { service: 'http://garden/', ask: async () => 0, ...device });
  await play.start({ platform, ...config });
  await play.pass(300);
}

const view = (id: number): any => ViewMgr.me.getView(id)?.view;
const loading = () => (App.me as any).preloading?.ui;
const reconnectText = () => view(ModuleId.ReconnectModule)?.txt_des.text;
const entered = () => play.until('the game', () => GlobalConfig.isEnterGame && !(App.me as any).preloading, 20_000);

async function tap(target: any): Promise<void> {
  play.tap(target);
  await play.pass(100);
}

/** The way of a player who chooses: agree, press, and allow what the app asks for. */
async function choose(button: string): Promise<void> {
  if (!loading().userPrivacy.selectBtn.c1.selectedIndex) await tap(loading().userPrivacy.selectBtn);
  await tap(loading()[button]);
  await play.pass(700);
  const permissions = view(ModuleId.StoragePrivacyTipModel);
  if (permissions) await tap(permissions.btn_agree);
}

beforeEach(() => {
  play = new Play();
});
afterAll(() => {
  useClock();
  MiniFsSystem.enableMiniFsSystem(null);
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

it.each([
  ['android', 'visitor_', 'login_visitor'],
  ['ios', 'ios_', 'login_ios'],
  ['pazu', 'wx_', 'login_wx'],
  ['mavo', 'apkWx_', 'login_wx'],
  ['vonq', 'vnqWx_', 'login_wx'],
  ['wx', 'wx_', ''],
  ['tt', 'Tt_', ''],
  ['vivo', 'vivo_', ''],
  ['honor', 'honor_', ''],
])('logs in on %s', async (platform, prefix, button) => {
  await start(platform);
  if (button) await choose(button);
  if (platform === 'honor') {
    await play.pass(700);
    await tap(view(ModuleId.ContractPopModule).btn_agree);
  }
  await entered();
  expect(GlobalConfig.platformId).toMatch(new RegExp(`^${prefix}\\w{32}$`));
  expect(play.login.playerOfToken(GlobalConfig.token)).toBe(GlobalConfig.userId);
  const events = outside.reports.map((text) => JSON.parse(text).event);
  const steps = ['perlogin', 'loading10', 'loading80', 'register', 'register_time_new', 'first_login_time_new'];
  for (const event of steps) expect(events).toContain(event);
});

it('goes straight on for a player who was here before', async () => {
  await start('pazu');
  await choose('login_wx');
  await entered();
  const { userId } = GlobalConfig;
  const cache = storage.get(GlobalConfig.LAST_LOGIN_CACHE)!;
  expect(JSON.parse(cache)).toMatchObject({ uid: GlobalConfig.platformId });

  outside = surround('pazu', { service: 'http://garden/', ask: async () => 0 });
  await play.start({ platform: 'pazu' }, { [GlobalConfig.LAST_LOGIN_CACHE]: cache });
  await entered();
  expect([GlobalConfig.userId, GlobalConfig.isNew]).toEqual([userId, false]);
});

it('leads to the same garden on another phone once an account is bound, and to none of two', async () => {
  await start('android');
  await choose('login_visitor');
  await entered();
  const { userId } = GlobalConfig;
  const bind = async () => {
    PlatMgr.me.bindAccount({ loginType: 'wx', isBind: false });
    await play.pass(1000);
  };
  await bind();
  const account = { simulator_wx: storage.get('simulator_wx')! };
  for (const [button, isSame] of [
    ['login_wx', true],
    ['login_visitor', false],
  ] as const) {
    await play.start({ platform: 'android' }, account);
    await play.pass(300);
    await choose(button);
    await entered();
    expect(GlobalConfig.userId === userId).toBe(isSame);
  }
  const told = vi.spyOn(MessageMgr.me, 'show');
  await bind();
  expect(told).toHaveBeenLastCalledWith(expect.objectContaining({ msg: '这个账号已经有花园了，换一个账号绑定吧' }));
  told.mockRestore();
});

it('keeps its buttons in the window when somebody turns his phone', async () => {
  resizeStage(1334, 750);
  await start('pazu');
  resizeStage(750, 1334);
  const { login_wx: button } = loading();
  expect(button.localToGlobal(button.width / 2, 0).x).toBe(375);
});

it('asks for the real name first where it is not verified', async () => {
  play.login.asksRealName = true;
  await start('pazu');
  await choose('login_wx');
  await play.pass(1000);
  const form = view(ModuleId.IdVerifyModel);
  form.idTxt.text = '11010119900307123Y';
  form.nameTxt.text = '林小满';
  await tap(form.goVerifyBtn);
  expect(form.isDisposed).toBe(false);
  form.idTxt.text = '11010119900307123X';
  await tap(form.goVerifyBtn);
  await entered();
  expect(GlobalConfig.idStatus).toBe(0);
});

it('tells why it can not go on, on every road that ends', async () => {
  await start('wx', { signKey: 'another' });
  expect(reconnectText()).toBe('游戏登录失败，请重新连接游戏');

  // On a phone the buttons are still there.
  await start('pazu', { signKey: 'another' });
  await choose('login_wx');
  await play.pass(500);
  expect([reconnectText(), loading().c1.selectedIndex]).toEqual([undefined, 1]);

  await start('honor', { signKey: 'another' });
  await play.pass(700);
  await tap(view(ModuleId.ContractPopModule).btn_agree);
  await play.pass(100);
  expect(reconnectText()).toBe('渠道标志错误');

  // The texts of error codes come with the tables, after the login.
  vi.spyOn(play.game, 'snapshot').mockImplementation(() => {
    throw new Refusal(Code.nobody);
  });
  await start('wx');
  await play.pass(1000);
  expect(reconnectText()).toBe(`登录失败, code=${Code.nobody}`);

  play.login.routes['api/anti/infoV2'] = () => ({ code: 0, data: { status: 0, playEndTime: 0 } });
  await start('mavo', {}, { versionCode: 1000 });
  await choose('login_wx');
  await play.pass(500);
  expect(reconnectText()).toBe('您今天试玩游戏时间已经结束');

  // What a shell answers may be anything.
  await start('vivo');
  (globalThis as any).onSdkLoginComplete.call((globalThis as any).onSdkCallObj, '<html>');
  expect(ModuleMgr.me.isOpen(ModuleId.ReconnectModule)).toBe(true);
});

it.each([
  ['wx', 'UI/loading.bin', '游戏登录失败，请重新连接游戏'],
  ['honor', 'UI/idAuthentication.bin', ''],
  ['vivo', 'api/game/vivo', '游戏登录失败，请重新连接游戏'],
  ['pazu', 'api/anti/info', '防沉迷信息获取失败'],
  ['honor', 'api/game/login', '游戏登录失败，请重新连接游戏'],
  ['wx', 'config/config.data', GAME_DATA_ERROR],
  ['wx', 'UI/main.bin', '网络加载错误，请重新启动'],
  ['wx', 'map/101.json', ''],
])('finds a way on when the connection is lost on %s at %s', async (platform, path, told) => {
  const heard = vi.spyOn(Msg, 'prompt').mockClear();
  // The tests before have left their packages.
  const { getByName } = UIPackage;
  const packages = vi.spyOn(UIPackage, 'getByName');
  packages.mockImplementation((name) => (path === `UI/${name}.bin` ? null : getByName(name)));
  play.onAsk = (asked) => {
    if (!asked.endsWith(path)) return;
    play.onAsk = null;
    play.isOnline = false;
  };
  /** Does what the login waits for. */
  const answer = async () => {
    await play.pass(700);
    const consent = view(ModuleId.ContractPopModule);
    if (consent) await tap(consent.btn_agree);
    else if (loading()?.c1.selectedIndex === 1) await choose('login_wx');
  };
  await start(platform);
  await answer();
  await play.pass(3000);
  expect(play.isOnline).toBe(false);
  play.isOnline = true;
  await play.pass(2000);
  packages.mockRestore();
  expect(reconnectText() ?? heard.mock.lastCall?.[0] ?? '').toBe(told);
  if (reconnectText()) await start(platform);
  await answer();
  await entered();
});

it('offers another try when the platform never answers, and goes on when it does after all', async () => {
  await start('honor', {}, { isSilent: true });
  // Reading takes its time.
  await play.pass(60_000, 500);
  expect(reconnectText()).toBeUndefined();
  await tap(view(ModuleId.ContractPopModule).btn_agree);
  await play.pass(21_000, 500);
  expect(reconnectText()).toBe('登录没有回应，请重新连接游戏');
  const page = globalThis as any;
  page.onSdkLoginComplete.call(page.onSdkCallObj, JSON.stringify(outside.loginResult('honor')));
  await entered();
  expect(reconnectText()).toBeUndefined();
});

it('keeps the password of a name, whatever letters it has', async () => {
  const device = { versionCode: 1000 };
  const login = async (name: string, password: string) => {
    const form = (App.me as any).loginView.ui;
    form.nameTxt.text = name;
    form.idTxt.text = password;
    if (!form.userPrivacy.selectBtn.c1.selectedIndex) await tap(form.userPrivacy.selectBtn);
    await tap(form.btn_login);
    await play.pass(300);
  };
  // The form comes when the connection does, and stays until it is clear who the player is.
  play.isOnline = false;
  await start('ios', {}, device);
  play.isOnline = play.login.asksRealName = true;
  await play.pass(2000);
  await login('a&b=%41+#花', 'p&1');
  await play.pass(1000);
  await tap(view(ModuleId.IdVerifyModel).btn_canel);
  play.login.asksRealName = false;
  await play.pass(1000);
  await login('a&b=%41+#花', 'p&1');
  await entered();
  const { userId, platformId } = GlobalConfig;
  expect(platformId).toBe('visitor_a&b=%41+#花');

  // The loading screen may come after the form that lies over it.
  const { getByName } = UIPackage;
  const packages = vi.spyOn(UIPackage, 'getByName');
  packages.mockImplementation((name) => (name === 'loading' ? null : getByName(name)));
  play.onAsk = (path) => {
    play.isOnline = !path.endsWith('UI/loading.bin');
  };
  await start('ios', {}, device);
  expect(loading()).toBeFalsy();
  play.onAsk = null;
  play.isOnline = true;
  await play.pass(1500);
  packages.mockRestore();
  const { nameTxt } = (App.me as any).loginView.ui;
  await tap(nameTxt);
  expect([!!loading(), nameTxt.displayObject.focused]).toEqual([true, true]);

  const heard = vi.spyOn(Msg, 'prompt').mockClear();
  for (let tries = 0; tries < 6; tries++) await login('a&b=%41+#花', 'p&2');
  expect(GlobalConfig.isEnterGame).toBe(false);
  expect(heard.mock.calls[0][0]).toBe('密码输入错误，请重新输入');
  expect(heard.mock.lastCall![0]).toMatch('密码错误次数过多');
  await play.pass(2000);
  // The id alone opens nothing either.
  let code = 0;
  ClientMgr.ins.login(platformId, {}, (reply) => (code = reply!.code));
  await play.pass(100);
  expect(code).toBe(23000);
  await login('a&b=%41+#花', 'p&1');
  await entered();
  expect(GlobalConfig.userId).toBe(userId);
});

it('finds a way on when the game server refuses the session, or falls silent', async () => {
  const { routes } = play.login;
  const { 'api/game/login': login, 'api/anti/info': info } = routes;
  // A button that is pressed again and again logs in once: only the newest token opens a line.
  let answer = () => {};
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  routes['api/anti/info'] = async (call, response) => {
    await held;
    return info(call, response);
  };
  await start('pazu');
  await tap(loading().userPrivacy.selectBtn);
  for (let times = 0; times < 5; times++) await tap(loading().login_wx);
  answer();
  await entered();
  expect(reconnectText()).toBeUndefined();
  play.cut();
  await play.until('the line', () => Rpc.me.isConnected, 5000);

  routes['api/game/login'] = async (call, response) => {
    const reply = await login(call, response);
    await login(call, response);
    return reply;
  };
  await start('wx');
  await play.until('a word', reconnectText);
  routes['api/game/login'] = login;

  play.onSend = (name) => {
    play.isOnline = name !== 'C_GAME_INFO';
  };
  await start('pazu');
  await choose('login_wx');
  await play.pass(1000);
  play.onSend = null;
  play.isOnline = true;
  await play.until('the game', () => GlobalConfig.isEnterGame, 30_000);
});

it('asks whether the server is there before it starts again, and keeps the game until then', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { protocol: 'http:', href: 'http://garden/', reload });
  play.login.routes[''] = () => 'the page';
  await start('wx');
  await entered();
  showReconnect('');
  await play.pass(100);
  const { btn_ok } = view(ModuleId.ReconnectModule);
  play.isOnline = false;
  await tap(btn_ok);
  await play.pass(1000);
  expect([reconnectText(), reload.mock.calls.length]).toEqual(['服务器还没有回应，请稍后再试', 0]);
  play.isOnline = true;
  await tap(btn_ok);
  expect(reload).toHaveBeenCalledTimes(1);
  vi.unstubAllGlobals();
});

it('ends when the account logs in elsewhere', async () => {
  await start('wx');
  await entered();
  play.game.join(GlobalConfig.userId, { send() {}, close() {} });
  await play.pass(100);
  expect(reconnectText()).toBe('您的账号在另一台设备登录，请重新登录');
  await play.pass(3000);
  expect([GlobalConfig.isInstead, Rpc.me.isconnect]).toEqual([true, false]);
});

it('ends without another word when the garden is deleted', async () => {
  await start('wx', {}, { ask: async () => new Promise(() => {}) });
  await entered();
  coreController()!.onCancelAccountRequest('11010119900101123X', '兰');
  await play.pass(15_000);
  expect([play.game.player(GlobalConfig.userId), reconnectText()]).toEqual([undefined, undefined]);
});

it('hands the answers of the platform to the running game', async () => {
  await start('wx', { tmplIds: ['a', 'b', 'c'] });
  await entered();
  const calls: unknown[][] = [];
  const note = (name: string) => (value: unknown) => calls.push([name, value]);
  vi.spyOn(ControllerMgr.me, 'getController').mockReturnValue({
    onSubscribeMessage: note('subscribed'),
    getAdRewardRequest: note('watched'),
    getBindResult: note('bound'),
    onFocusOut: note('left'),
    onFoucusIn: note('back'),
  } as any);
  SDKMgr.me.onSubscribeMessage('[0,2]');
  PlatMgr.me.playAd({ videoId: 10001 });
  PlatMgr.me.bindAccount({ loginType: 'wx', isBind: false });
  SDKMgr.me.sdkShare({ title: 'a' });
  await play.pass(100);
  expect(calls).toEqual([
    ['left', undefined],
    ['back', undefined],
    ['subscribed', { 1: 1, 3: 1 }],
    ['watched', undefined],
    ['bound', undefined],
  ]);
  expect(SdkData.me.subscriptionsSetting?.itemSettings).toEqual({ a: 'accept', c: 'accept' });
  expect(SdkData.me.currentBindAccount).toBe(SdkData.me.uid);
});
