import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { FixedItemId } from '../src/core/config/ids';
import { AssetManager } from '../src/core/framework/assets/assetManager';
import { EnterFrameDispatcher } from '../src/core/framework/time/enterFrameDispatcher';
import { TimeMgr } from '../src/core/framework/time/timeMgr';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { surround } from '../src/core/platform/simulator/start';
import { Mgr } from '../src/core/session/locator/mgr';
import { GDispatcher } from '../src/core/ui/notify/gDispatcher';
import type { FguiView } from '../src/core/ui/screen/fguiView';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { ModuleMgr } from '../src/core/ui/screen/moduleMgr';
import type { Screen } from '../src/core/ui/screen/screen';
import { UIRenderMediator } from '../src/core/ui/screen/uiRenderMediator';
import { ViewMgr } from '../src/core/ui/screen/viewMgr';
import { useClock } from '../src/engine/display/clock';
import { listenersOf } from '../src/engine/display/events';
import type { Sprite } from '../src/engine/display/sprite';
import { stage } from '../src/engine/display/stage';
import { timers } from '../src/engine/display/timers';
import { findTouched } from '../src/engine/display/touch';
import { Tween } from '../src/engine/display/tween';
import { GComponent } from '../src/engine/toolkit/component';
import { Controller } from '../src/engine/toolkit/controller';
import { GObject } from '../src/engine/toolkit/object';
import { isQuestion, Play, type Trial } from './harness';

const LEVEL = 30;
const TIMES = 20;
/** Long enough for a screen to grow into place, and to shrink away. */
const ANIMATION = 700;
const FRAME = 100;
/** The longest from one greeting to the next. */
const GREETING = 2500;
/** The garden goes on meanwhile, so that counts differ a little. A leak counts with every opening, or every other. */
const GARDEN_LIFE = TIMES / 2 - 1;
/** What the code of the screens takes when it runs for the first time, and the last view of each (MB). */
const MEMORY = 8;
/** What a closed screen sets off (coins that fly, words that rise) has ended by then. */
const EFFECTS = 6000;

let play: Play;
const faults = new Set<string>();
const views: WeakRef<GComponent>[] = [];
const opened = new Map<string, WeakRef<GComponent>[]>();
setFlagsFromString('--expose_gc');
const collectGarbage: () => void = runInNewContext('gc');
/** So often, at most, memory is cleared. */
const ROUNDS = 10;
const heap = () => {
  collectGarbage();
  return process.memoryUsage().heapUsed;
};
let screen = '';
const report = (text: string) => faults.add(`${screen}: ${text}`);

/** Parts that only some screens have: every screen is asked for them. */
const optional = /^(img_bg|img_title|btn_close|btn_back|shadow|panel|btn_help|icon|title|.+_empty)$/;

/** Hears of every field, child, controller and page that is asked for and isn't there. */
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
  const spies = (['getChild', 'getController'] as const).map((method) => {
    const find = GComponent.prototype[method] as (name: string) => any;
    return vi.spyOn(GComponent.prototype, method).mockImplementation(function (this: GComponent, name) {
      const found = find.call(this, name);
      // One without children is still being built.
      if (!found && this.numChildren > 0 && !optional.test(name)) report(`no ${name} in ${nameOf(this)}`);
      return found;
    });
  });
  const selected = Object.getOwnPropertyDescriptor(Controller.prototype, 'selectedIndex')!;
  Object.defineProperty(Controller.prototype, 'selectedIndex', {
    ...selected,
    set(this: Controller, page: number) {
      if (page >= this.pageCount) {
        const [place] = new Error().stack!.match(/src\/(game|widgets)\/[\w/.]+:\d+/) ?? ['somewhere'];
        report(`${this.name} has no page ${page}, which ${place} turns it to`);
      }
      selected.set!.call(this, page);
    },
  });
  return () => {
    Object.defineProperty(Controller.prototype, 'selectedIndex', selected);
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

const nameOf = (id: number) => Object.entries(ModuleId).find(([, value]) => value === id)?.[0] ?? `screen ${id}`;

const ways = /^(btn_close|btn_exit|btn_back|btn_help|closeBtn)$/;
/** A way out or a help that a tap can't reach, because something lies over it. */
function findCovered(view: GComponent): void {
  const children = Array.from({ length: view.numChildren }, (_, i) => view.getChildAt(i)!);
  // Games count down behind a shade, which goes.
  const shade = children.find(({ name }) => name === 'blackRect');
  const isShaded = shade?.visible;
  if (shade) shade.visible = false;
  for (const child of children) {
    if (!ways.test(child.name) || !child.visible || !child.touchable) continue;
    const { x, y } = child.localToGlobal(child.width / 2, child.height / 2);
    let hit: Sprite | null = findTouched(stage, x, y);
    while (hit && hit !== child.displayObject) hit = hit.parent as Sprite | null;
    if (!hit) report(`${child.name} is covered`);
  }
  if (shade) shade.visible = isShaded!;
}

/** Opens a screen and closes it again, at once or when it stands there. */
async function show(id: number, data?: () => unknown, ms = ANIMATION): Promise<void> {
  try {
    Mgr.module.openNamed(id, data?.());
  } catch (error) {
    report((error as Error).stack!);
  }
  await play.pass(ms, FRAME);
  const view = ViewMgr.me.getView(id)?.view;
  if (view) {
    views.push(new WeakRef(view));
    if (ms === ANIMATION) findCovered(view);
  } else report('is not open');
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(ms, FRAME);
}

/**
 * Opens each screen of a feature twice, and many times more to see that nothing stays behind. `data` is what the game
 * opens a screen with; most need nothing.
 */
export function opensItsScreens(
  screens: readonly Screen[],
  data: Readonly<Record<number, () => unknown>> = {},
  trial: Trial = {},
): void {
  const ids = screens.map(({ id }) => id);

  beforeAll(async () => {
    for (const method of ['log', 'error', 'warn'] as const) {
      vi.spyOn(console, method).mockImplementation((...words) => void report(words.join(' ')));
    }
    surround('wx', { service: 'http://garden/', ask: async () => 0 });
    play = await new Play(trial).start({ platform: 'wx' });
    await play.until('the game', () => GlobalConfig.isEnterGame);
    play.game.act(GlobalConfig.userId, ({ bag }) => {
      bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', LEVEL)!.exp);
    });
    await play.until('the code of all screens', () => !Mgr.module.askForMore);
    // Greetings come one after another, each when nothing else is open.
    for (let calm = 0; calm < 3; calm++) {
      await play.pass(GREETING);
      if (Mgr.module.closeModuleAll([ModuleId.MainModule]).length > 0) calm = -1;
    }
    // Among them was the window of the new level, which opens what the level brings when the player closes it.
    Mgr.data.User.levelUp.end();
    await play.pass(ANIMATION);
    // Two features that take the same number say so while they join; all else is told by the screens themselves.
    expect([...faults].filter((fault) => fault.includes('are both screen'))).toEqual([]);
    faults.clear();
    // Only questions are asked again when the line has broken meanwhile.
    play.onSend = (name) => {
      if (UIRenderMediator.waking && !isQuestion(name)) report(`asks ${name}, which isn't declared as a question`);
    };
  });
  beforeEach(() => faults.clear());
  afterAll(() => {
    vi.restoreAllMocks();
    useClock();
    Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
  });

  it('opens every screen, and again', async () => {
    const stop = watchFields();
    for (const id of ids) {
      screen = nameOf(id);
      for (const _ of [1, 2]) {
        await show(id, data[id]);
        if (ViewMgr.me.hasView(id) || Mgr.module.isOpen(id)) report('is not closed');
      }
    }
    stop();
    expect([...faults].join('\n')).toBe('');
  });

  it('leaves nothing behind', async () => {
    const heapBefore = heap();
    await play.pass(EFFECTS, FRAME);
    for (const id of ids) {
      screen = nameOf(id);
      views.length = 0;
      const before = census();
      for (let i = 0; i < TIMES; i++) await show(id, data[id], i % 2 ? ANIMATION : FRAME);
      // Some screens lead back to another one.
      Mgr.module.closeModuleAll([ModuleId.MainModule]);
      await play.pass(EFFECTS, FRAME);
      for (const [kind, count] of Object.entries(census())) {
        if (count > before[kind] + GARDEN_LIFE) report(`${before[kind]} ${kind} have become ${count}`);
      }
      opened.set(screen, views.splice(0));
    }
    // What a job has looked at lasts until the next one.
    await new Promise(setImmediate);
    const growth = heap() - heapBefore;
    // The last one stays until the next opening.
    const kept = () =>
      [...opened].filter(([, views]) => new Set(views.map((view) => view.deref()).filter(Boolean)).size > 1);
    // The engine may need more than one round; what is really held stays through all of them.
    for (let round = 0; round < ROUNDS && kept().length > 0; round++) {
      await new Promise(setImmediate);
      collectGarbage();
    }
    for (const [name] of kept()) {
      screen = name;
      report('closed views are still in memory');
    }
    expect([...faults].join('\n')).toBe('');
    expect(growth / 1024 / 1024).toBeLessThan(MEMORY);
  });
}
