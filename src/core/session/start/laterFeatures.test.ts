import { afterEach, expect, it, vi } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { setTransport } from '../../../engine/display/loader';
import { TimeMgr } from '../../framework/time/timeMgr';
import { MessageID, messages } from '../../net/messages';
import { ProtoMap } from '../../net/protoMap';
import { Rpc } from '../../net/rpc';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import type { Screen } from '../../ui/screen/screen';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { setServices } from '../../ui/services';
import type { Feature } from '../feature';
import { features } from '../features';
import { Mgr } from '../locator/mgr';
import { LaterFeatures } from './laterFeatures';

const SCREEN: number = 4711;
const DOT = 900;
const KIND = 999;
let session: TestSession;
let prompts: string[];

/** A session in which a feature's later part comes by `load`. */
function begin(load: () => Promise<{ later: Feature }>): void {
  session = new TestSession();
  prompts = [];
  setServices({ connection: Rpc.me, prompt: (text) => prompts.push(text) });
  TimeMgr.me.startup();
  ProtoMap.me.register();
  // The real registry of screens, on a line that is too slow to show any.
  setTransport({ bytes: () => new Promise(() => {}) });
  for (const name of ['exists', 'openModule', 'openNamed', 'openNextNamed', 'openLoginModule'] as const)
    delete (ModuleMgr.me as Partial<ModuleMgr>)[name];
  features.push({ later: load });
  LaterFeatures.me.expect(record('S_GAME_INFO'));
}
afterEach(() => setServices());

async function pass(ms: number): Promise<void> {
  for (const end = session.now + ms; session.now < end; ) {
    session.now += 50;
    TimeMgr.me.onEnterFrame();
    await new Promise(setImmediate);
  }
}

const screen: Screen = { id: SCREEN, package: 'main', component: 'none', mediator: UIRenderMediator };

it('brings what waited for the code: records, levels, messages in their order, red dots, and the screen that was asked for', async () => {
  const log: string[] = [];
  const later: Feature = {
    replies: {
      GuildController: {
        S_GUILD_LIST: () => void log.push('list'),
        S_GUILD_DONATE: () => void log.push('donate'),
      },
    },
    profile: (records) => void log.push(records.text(KIND)),
    login: () => void log.push('login'),
    onLevel: (level) => void log.push(`level ${level}`),
    redDots: { 90: [DOT, 'NEWS'] },
    screens: [screen],
  };
  begin(async () => ({ later }));
  const { User, Main } = Mgr.data;
  const { RedPoint } = Main;
  User.setProfilePb([{ infoType: KIND, info: 'record', time: 0 }], false);
  User.levelUp.reached.push(2);
  RedPoint.parseReds([90]);
  const receive = (name: 'S_GUILD_LIST' | 'S_GUILD_DONATE') =>
    Rpc.me.onDataIn(MessageID[name], messages[name].encode({}).finish());
  receive('S_GUILD_DONATE');
  receive('S_GUILD_LIST');
  const modules = ModuleMgr.me as unknown as { open(id: number, data?: unknown): boolean };
  const opened = vi.spyOn(modules, 'open');
  expect([modules.open(SCREEN, 5), ModuleMgr.me.isOpen(SCREEN), log]).toEqual([true, true, []]);
  await pass(500);
  expect([log, RedPoint.isRedPoint(DOT)]).toEqual([['record', 'login', 'level 2', 'donate', 'list'], true]);
  expect([opened.mock.calls.at(-1), prompts]).toEqual([[SCREEN, 5], []]);
  // Nobody waits for what no feature has.
  expect([ModuleMgr.me.openLoginModule(SCREEN + 1), ModuleMgr.me.isOpen(SCREEN + 1)]).toEqual([false, false]);
});

it('asks for a few parts at a time, and for all of them as soon as somebody waits for a screen', async () => {
  let asked = 0;
  const slow = (later: Feature) => async () => {
    asked++;
    await new Promise((resolve) => TimeMgr.me.setTimeOut(resolve, null, 1000));
    return { later };
  };
  begin(slow({}));
  for (let i = 0; i < 5; i++) features.push({ later: slow({}) });
  features.push({ later: slow({ screens: [screen] }) });
  LaterFeatures.me.expect(record('S_GAME_INFO'));
  LaterFeatures.me.load();
  await pass(500);
  const before = asked;
  ModuleMgr.me.openLoginModule(SCREEN);
  await pass(1200);
  expect([before, asked, ModuleMgr.me.exists(SCREEN)]).toEqual([4, 7, true]);
});

it('asks again for code that does not come, and tells the player who waits for it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let tries = 0;
  begin(async () => {
    if (++tries < 8) throw new Error('no such file');
    return { later: { screens: [screen] } };
  });
  ModuleMgr.me.openLoginModule(SCREEN);
  await pass(10_000);
  expect([tries, ModuleMgr.me.isOpen(SCREEN), prompts]).toEqual([3, false, ['加载失败，请稍后重试']]);
  ModuleMgr.me.openLoginModule(SCREEN);
  await pass(8000);
  expect([tries, ModuleMgr.me.exists(SCREEN)]).toEqual([6, false]);
  await pass(20_000);
  expect([tries, ModuleMgr.me.exists(SCREEN)]).toEqual([8, true]);
});
