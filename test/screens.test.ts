import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FixedItemId } from '../src/config/ids';
import { useClock } from '../src/engine/clock';
import { listenersOf } from '../src/engine/events';
import type { Sprite } from '../src/engine/sprite';
import { stage } from '../src/engine/stage';
import { timers } from '../src/engine/timers';
import { Tween } from '../src/engine/tween';
import { AssetManager } from '../src/framework/assets/assetManager';
import { EnterFrameDispatcher } from '../src/framework/time/enterFrameDispatcher';
import { TimeMgr } from '../src/framework/time/timeMgr';
import { messages } from '../src/net/messages';
import { GlobalConfig } from '../src/platform/globalConfig';
import { surround } from '../src/platform/simulator/start';
import { BindTipParam } from '../src/player/info/bindTip';
import { Mgr } from '../src/session/locator/mgr';
import { ItemInfo } from '../src/session/records/itemInfo';
import { OrderNPCInfo } from '../src/session/records/orderNpcInfo';
import { GComponent } from '../src/toolkit/component';
import { GObject } from '../src/toolkit/object';
import { GDispatcher } from '../src/ui/notify/gDispatcher';
import type { FguiView } from '../src/ui/screen/fguiView';
import { ModuleId } from '../src/ui/screen/moduleId';
import { ModuleMgr } from '../src/ui/screen/moduleMgr';
import { ViewMgr } from '../src/ui/screen/viewMgr';
import { Play } from './harness';

const LEVEL = 30;
const TULIP = 40011003;
const TIMES = 20;
/** Long enough for a screen to grow into place, and to shrink away. */
const ANIMATION = 700;
const FRAME = 100;
/** The garden goes on meanwhile, so that counts differ a little. A leak counts with every opening, or every other. */
const GARDEN_LIFE = TIMES / 4;
/** What the code of the screens takes when it runs for the first time, and the last view of each (MB). */
const MEMORY = 8;
/** What a closed screen sets off (coins that fly, words that rise) has ended by then. */
const EFFECTS = 6000;

const M = ModuleId;
const none = () => {};
const flowers = () => [ItemInfo.create(TULIP, 3)];
const magicFlower = () => Mgr.cfg.GetMaigcFlowers()[0];
const first = (table: any): any => Mgr.cfg.rows(table as 'Item')[0];
const customer = () => [Object.assign(new OrderNPCInfo(), { Index: 1, TaskId: recipe(), Count: 2 }), 'npc_01'];
const recipe = () => Mgr.cfg.rows('Ikebana')[0].id;
const message = (name: keyof typeof messages, values: object) => new (messages[name] as any)(values);

/** What the game opens these screens with; the others need nothing. */
const openData: Record<number, () => unknown> = {
  [M.AlertModule]: () => ({ content: '?', okFunc: none }),
  [M.CAlertModule]: () => ({ content: '!', type: 1 }),
  [M.RewardAlertModule]: () => [flowers(), none],
  [M.FlowerRewardModule]: () => [flowers()],
  [M.ItemAlertModule]: () => [2, ...flowers()],
  [M.ItemSourceModule]: () => [FixedItemId.Water, 1],
  [M.ShowFlowerModule]: () => Mgr.cfg.rows('FlowerShow').map(({ flowerId }) => flowerId),
  [M.HelpModule]: () => M.OrderModule,
  [M.InputNumModule]: () => ['', 1, none],
  [M.HarvestModle]: () => TULIP,
  [M.FlowerAlertModule]: () => [TULIP, 1],
  [M.VaseAlertModule]: () => [first('FlowerVase').vaseId],
  [M.CultivateTipModule]: () => 'done',
  [M.SuitPreviewModule]: () => first('ToftGroup'),
  [M.ToftSuitModule]: () => first('ToftGroup'),
  [M.ToftBuyModule]: () => Mgr.cfg.rows('Toft').find(({ costItems }) => costItems.length > 0),
  [M.DressUpgradeModule]: () => 1,
  [M.DressAlertModule]: () => [first('Toft').id],
  [M.OrderNPCModule]: customer,
  [M.NewFunModule]: () => first('Buildding'),
  [M.NewRoleModule]: () => 'npc_01',
  [M.FlowerMakerInputModule]: () => [1, none],
  [M.FlowerMakerShowModule]: () => [message('S_IKEBANA_MAKE', { ikebanaId: recipe(), count: 1 }), none],
  [M.FlowerSoldModule]: () => Mgr.data.Scene.getTabel(1),
  [M.TipModule]: () => ['title', 'text', 'button'],
  [M.AnimationModule]: () => 'peiyushouce',
  [M.FarmUnlockModule]: () => ({ name: 'plot', rewards: { entityID: FixedItemId.Gold, value: 100 } }),
  [M.MagicUnlockModule]: () => ({ activityId: 1 }),
  [M.MagicReward1Module]: () => message('S_GILDING_VARIATION_OPEN', { info: { itemId: magicFlower().id, gold: 5 } }),
  [M.MagicReward2Module]: flowers,
  [M.MagicFlowerInfoModule]: () => [1, magicFlower().id],
  [M.MagicBookInfoModule]: () => [magicFlower(), [magicFlower()]],
  [M.MagicRewardAlertModule]: () => [[ItemInfo.create(magicFlower().id, 1)], 1, 5],
  [M.PayTypeSelectModule]: () => [none],
  [M.LevelUpModule]: () => LEVEL,
  [M.VFlowerShowModule]: () => [first('Flower'), Mgr.cfg.rows('Flower')],
  [M.VaseShowModule]: () => [first('FlowerVase'), Mgr.cfg.rows('FlowerVase')],
  [M.VaseStarInfoModule]: () => [TULIP, 0],
  [M.FlowerTypeModule]: () => TULIP,
  [M.FlowerTypeHelpModule]: () => TULIP,
  [M.FlowerHallSettingModule]: () => 1,
  [M.BindTipModule]: () => new BindTipParam(1, 'title', 'text', 'left', none, 'right', none),
};

let play: Play;
const faults = new Set<string>();
const views: WeakRef<GComponent>[] = [];
const opened = new Map<string, WeakRef<GComponent>[]>();
setFlagsFromString('--expose_gc');
const collectGarbage: () => void = runInNewContext('gc');
const heap = () => {
  collectGarbage();
  return process.memoryUsage().heapUsed;
};
let screen = '';
const report = (text: string) => faults.add(`${screen}: ${text}`);

/** Parts that only some screens have: every screen is asked for them. */
const optional = /^(img_bg|img_title|btn_close|btn_back|shadow|panel|btn_help|icon|title|bar_v)$/;

/** Hears of every field, child and controller that is asked for and isn't there. */
function watchFields(): () => void {
  const bare = Object.getPrototypeOf(GObject.prototype);
  const nameOf = (object: any) => object.packageItem?.name ?? object.name;
  const watched = new Proxy(bare, {
    get(target, key, object) {
      if (typeof key === 'string' && !(key in target)) report(`no ${key} in ${nameOf(object)}`);
      return Reflect.get(target, key, object);
    },
  });
  Object.setPrototypeOf(GObject.prototype, watched);
  const spies = (['getChild', 'getController', 'getTransition'] as const).map((method) => {
    const find = GComponent.prototype[method] as (name: string) => any;
    return vi.spyOn(GComponent.prototype, method).mockImplementation(function (this: GComponent, name) {
      const found = find.call(this, name);
      // One without children is still being built.
      if (!found && this.numChildren > 0 && !optional.test(name)) report(`no ${name} in ${nameOf(this)}`);
      return found;
    });
  });
  return () => {
    Object.setPrototypeOf(GObject.prototype, bare);
    for (const spy of spies) spy.mockRestore();
  };
}

/** All that is shown, but for the map: people come and go there. */
const withChildren = (node: Sprite): Sprite[] =>
  node.name === 'map' ? [] : [node, ...(node.children as Sprite[]).flatMap(withChildren)];

/** What the game keeps, by the registries of engine and framework. */
function census(): Record<string, number> {
  const time = TimeMgr.me as any;
  const sizes = (map: Map<unknown, readonly unknown[]>) =>
    [...map.values()].reduce((sum, { length }) => sum + length, 0);
  // Some closed screens keep their view for the next time.
  const kept = [...((ModuleMgr.me as any).modules as Map<number, { view: FguiView }>).values()]
    .map(({ view }) => view.viewComponent?.displayObject as Sprite | undefined)
    .filter((node) => node !== undefined && !node.parent);
  const nodes = [stage as unknown as Sprite, ...(kept as Sprite[])].flatMap(withChildren);
  return {
    'frame callbacks': time.frames.length + time.entities.size + time.renders.size + time.frameLoops.count,
    'timers of the game': time.delayed.waiting.count + time.seconds.count + time.timeOuts.waiting.count,
    'timers of the engine': timers.count,
    tweens: Tween.count,
    notifications: sizes((GDispatcher.me as any).listeners),
    'frame listeners': sizes((EnterFrameDispatcher.instance as any).listeners),
    nodes: nodes.length,
    touches: nodes.flatMap((node) => (node.eventNames() as string[]).flatMap((name) => listenersOf(node, name))).length,
    textures: AssetManager.instance.cache.usingAssets().length,
  };
}

const screens = () =>
  [...((ModuleMgr.me as any).screens as Map<number, unknown>).keys()].filter((id) => id !== M.MainModule);
const nameOf = (id: number) => Object.entries(ModuleId).find(([, value]) => value === id)![0];

/** Opens a screen and closes it again, at once or when it stands there. */
async function show(id: number, ms = ANIMATION): Promise<void> {
  try {
    Mgr.module.openModule(id, openData[id]?.());
  } catch (error) {
    report((error as Error).stack!);
  }
  await play.pass(ms, FRAME);
  const view = ViewMgr.me.getView(id)?.view;
  if (view) views.push(new WeakRef(view));
  else report('is not open');
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(ms, FRAME);
}

beforeAll(async () => {
  for (const method of ['log', 'error', 'warn'] as const) {
    vi.spyOn(console, method).mockImplementation((...words) => void report(words.join(' ')));
  }
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  play = await new Play().start({ platform: 'wx' });
  await play.until('the game', () => GlobalConfig.isEnterGame);
  play.game.act(GlobalConfig.userId, ({ bag }) => {
    bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', LEVEL)!.exp);
  });
  await play.pass(3000);
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(ANIMATION);
  faults.clear();
});
beforeEach(() => faults.clear());
afterAll(() => {
  vi.restoreAllMocks();
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

it('opens every screen, and again', async () => {
  const stop = watchFields();
  for (const id of screens()) {
    screen = nameOf(id);
    for (const _ of [1, 2]) {
      await show(id);
      if (ViewMgr.me.hasView(id) || Mgr.module.isOpen(id)) report('is not closed');
    }
  }
  stop();
  expect([...faults].join('\n')).toBe('');
});

it('leaves nothing behind', async () => {
  const heapBefore = heap();
  for (const id of screens()) {
    screen = nameOf(id);
    views.length = 0;
    await play.pass(EFFECTS, FRAME);
    const before = census();
    for (let i = 0; i < TIMES; i++) await show(id, i % 2 ? ANIMATION : FRAME);
    await play.pass(EFFECTS, FRAME);
    for (const [kind, count] of Object.entries(census())) {
      if (count > before[kind] + GARDEN_LIFE) report(`${before[kind]} ${kind} have become ${count}`);
    }
    opened.set(screen, views.splice(0));
  }
  const growth = heap() - heapBefore;
  for (const [name, views] of opened) {
    screen = name;
    const { size } = new Set(views.map((view) => view.deref()).filter(Boolean));
    // The last one stays until the next opening.
    if (size > 1) report(`${size} closed views are still in memory`);
  }
  expect([...faults].join('\n')).toBe('');
  expect(growth / 1024 / 1024).toBeLessThan(MEMORY);
}, 60_000);
