import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { setTransport } from '../../../engine/display/loader';
import { enginePass, setAfterPass } from '../../../engine/display/loop';
import { stage } from '../../../engine/display/stage';
import { UIPackage } from '../../../engine/toolkit/package';
import type { PackageData } from '../../../engine/toolkit/packageData';
import { SingletonUtil } from '../../framework/pools/singleton';
import { EnterFrameDispatcher } from '../../framework/time/enterFrameDispatcher';
import { LayerManager } from '../layers/layerManager';
import { AppFacade } from '../mvc/appFacade';
import { Edispatch } from '../notify/edispatch';
import { setServices } from '../services';
import { BaseRender } from './baseRender';
import { CoreFunction } from './coreFunction';
import { ModuleId } from './moduleId';
import { ModuleMgr } from './moduleMgr';
import type { Screen } from './screen';
import { ViewMgr } from './viewMgr';

const PICKED: number = 106;
const KEPT: number = 150;
const NOBODY: number = 5;

function packageOf(name: string): PackageData {
  const button = { kind: 'graph', shape: 'rect', x: 0, y: 0, width: 80, height: 80 } as const;
  const children = ['shadow', 'btn_close', 'btn_help'].map((child) => ({ ...button, name: child }));
  const item = { type: 'component', id: 'view', name: 'view', width: 750, height: 1334, children } as const;
  const wall = { kind: 'loader', name: 'wall', x: 20, y: 70, width: 710, height: 1190 } as const;
  const page = { ...item, id: 'page', name: 'page', children: [...children, wall] };
  return { id: `${name}00000000`.slice(0, 8), name, atlases: [], items: [item, page] };
}

let log: unknown[] = [];
let now = 0;
let files: Record<string, PackageData> = {};

class TestMediator extends BaseRender {
  ticks = 0;
  override addEvents() {
    log.push('addEvents');
  }
  override awake() {
    super.awake();
    log.push(['awake', this.openData]);
    this.every(100, () => this.ticks++);
    this.listen('PING', () => log.push('ping'));
    if (this.openData === 'nothing to show') this.closeMe();
  }
  override onOpened() {
    log.push('opened');
  }
  override removeEvents() {
    log.push('removeEvents');
  }
  override sleep() {
    log.push('sleep');
    super.sleep();
  }
}

function screen(id: number, more: Partial<Screen> = {}): Screen {
  return {
    id,
    package: 'ready',
    component: 'view',
    mediator: TestMediator,
    autoDispose: id !== KEPT,
    onOpened: (data) => log.push(['module opened', data]),
    onClosed: () => log.push('module closed'),
    ...more,
  };
}

/** Frames of the display; loads come in between. */
async function play(ms: number): Promise<void> {
  for (const end = now + ms; now < end; ) {
    now += 20;
    enginePass();
    await new Promise(setImmediate);
  }
}

/** What has been logged since the last call. */
function logged(): unknown[] {
  return log.splice(0);
}

const modules = () => ModuleMgr.me;

beforeEach(() => {
  now = 1_000_000;
  useClock(() => now);
  SingletonUtil.clear();
  EnterFrameDispatcher.instance.init();
  setAfterPass((t) => EnterFrameDispatcher.instance.afterRender(t));
  LayerManager.instance.initLayerManager();
  const connection = { isConnected: true, isWaiting: false, tryShowLoading: () => log.push('reconnect') };
  setServices({
    connection: { ...connection, sendCmd() {}, addCmdRegister() {}, removeCmdRegister() {} },
    playSound: (name) => log.push(name),
    prompt: (text) => log.push(text),
  });
  for (const name of ['MODULE_ADDLAYER', 'MODULE_REMOVELAYER']) Edispatch.me.on(name, () => log.push(name));
  if (!UIPackage.getByName('ready')) UIPackage.add('resource/UI/ready', packageOf('ready'));
  files = {};
  setTransport({
    bytes: async (url) => {
      const file = files[url];
      return file ? new TextEncoder().encode(JSON.stringify(file)) : null;
    },
  });
  log = [];
});

afterEach(() => {
  LayerManager.instance.root2d.destroy();
  setAfterPass(() => {});
  setServices();
  useClock();
  SingletonUtil.clear();
});

describe('a screen', () => {
  it('opens and closes in its order', async () => {
    modules().register([screen(PICKED)]);
    expect(modules().openNamed(PICKED, 'A')).toBe(true);
    expect(logged()).toEqual(['Sound_Common_01', 'addEvents', ['awake', 'A'], ['module opened', 'A']]);
    const view = ViewMgr.me.getView(PICKED)!;
    expect([view.view.alpha, view.view.scaleX, view.disObj.parent?.name]).toEqual([0, 0.1, 'popup']);
    await play(580);
    expect(logged()).toEqual(['MODULE_ADDLAYER']);
    await play(40);
    expect(logged()).toEqual(['opened']);
    expect([view.view.alpha, view.view.scaleX, view.view.x]).toEqual([1, 1, 0]);

    modules().closeModule(PICKED);
    expect(logged()).toEqual(['Sound_Common_03', 'module closed']);
    // An answer may close it once more.
    modules().closeModule(PICKED);
    await play(280);
    expect(logged()).toEqual(['MODULE_REMOVELAYER']);
    expect(modules().isOpen(PICKED)).toBe(true);
    await play(40);
    expect(logged()).toEqual(['removeEvents', 'sleep']);
    expect([modules().isOpen(PICKED), modules().hasModule(PICKED), view.disObj.destroyed]).toEqual([
      false,
      false,
      true,
    ]);
  });

  it('has its number for itself', () => {
    const twice = () => modules().register([screen(PICKED), screen(PICKED)]);
    expect(twice).toThrow(`are both screen ${PICKED}`);
  });

  it('without animation is there at once and gone at once', () => {
    modules().register([screen(PICKED, { animation: 'none', mask: false })]);
    modules().openModule(PICKED);
    expect(logged().slice(-2)).toEqual(['opened', ['module opened', undefined]]);
    const { disObj } = ViewMgr.me.getView(PICKED)!;
    modules().closeModule(PICKED);
    expect(logged()).toEqual(['Sound_Common_03', 'removeEvents', 'sleep', 'module closed']);
    expect([modules().isOpen(PICKED), disObj.destroyed]).toEqual([false, true]);
  });

  it('opened again while it closes stays open, and ends once', async () => {
    modules().register([screen(PICKED)]);
    modules().openNamed(PICKED, 'A');
    await play(700);
    modules().closeModule(PICKED);
    await play(100);
    logged();
    modules().openNamed(PICKED, 'B');
    await play(1000);
    expect(logged().filter((entry) => !String(entry).includes('MODULE'))).toEqual([
      'Sound_Common_01',
      'addEvents',
      ['awake', 'B'],
      ['module opened', 'B'],
      'opened',
    ]);
    expect([modules().isOpen(PICKED), ViewMgr.me.getView(PICKED)?.view.alpha]).toEqual([true, 1]);
    modules().closeModule(PICKED);
    await play(400);
    expect(logged().filter((entry) => entry === 'sleep' || entry === 'removeEvents')).toEqual([
      'removeEvents',
      'sleep',
    ]);
  });

  it('releases what it set up before it wakes again, and when it sleeps', async () => {
    modules().register([screen(KEPT)]);
    for (let i = 0; i < 3; i++) modules().openNamed(KEPT, i);
    const mediator = AppFacade.me.retrieveMediator<TestMediator>(String(KEPT))!;
    Edispatch.me.dispatch('PING');
    await play(1010);
    expect(mediator.ticks).toBeGreaterThan(8);
    expect(mediator.ticks).toBeLessThan(12);
    expect(logged().filter((entry) => entry === 'ping')).toHaveLength(1);
    const component = mediator.ui;
    modules().closeModule(KEPT);
    await play(400);
    const { ticks } = mediator;
    Edispatch.me.dispatch('PING');
    await play(500);
    expect([mediator.ticks, logged().includes('ping')]).toEqual([ticks, false]);
    modules().openNamed(KEPT, 'again');
    expect([mediator.ui, mediator.openData]).toEqual([component, 'again']);
  });

  it('may close itself while it wakes', async () => {
    modules().register([screen(PICKED), screen(KEPT, { animation: 'none' })]);
    for (const id of [PICKED, KEPT]) modules().openNamed(id, 'nothing to show');
    await play(700);
    expect([modules().isOpen(PICKED), modules().isOpen(KEPT)]).toEqual([false, false]);
    expect(logged()).not.toContain('opened');
    expect(LayerManager.instance.get2dLayerByType('popup')?.children.flatMap((node) => node.children)).toEqual([]);
  });

  it('closes on its close button and opens the help screen', async () => {
    modules().register([screen(PICKED), screen(ModuleId.HelpModule)]);
    modules().openModule(PICKED);
    const { view } = ViewMgr.me.getView(PICKED)!;
    view.getChild('btn_help').displayObject.event('pointertap');
    expect(logged()).toContainEqual(['awake', PICKED]);
    view.getChild('btn_close').displayObject.event('pointertap');
    await play(400);
    expect(modules().isOpen(PICKED)).toBe(false);
  });
});

describe('a screen whose package has to be loaded', () => {
  it('shows once, with the data of the last opening', async () => {
    files['resource/UI/late.bin'] = packageOf('late');
    modules().register([screen(PICKED, { package: 'late' })]);
    for (const data of ['A', 'B']) modules().openNamed(PICKED, data);
    expect([logged(), modules().isOpen(PICKED)]).toEqual([[], true]);
    await play(1000);
    expect(logged().filter((entry) => Array.isArray(entry))).toEqual([
      ['awake', 'B'],
      ['module opened', 'B'],
    ]);
  });

  it('is free at once when it closes before that, and comes no more', async () => {
    files['resource/UI/later.bin'] = packageOf('later');
    modules().register([screen(PICKED, { package: 'later' }), screen(KEPT, { package: 'later' })]);
    for (const id of [PICKED, KEPT]) {
      modules().openModule(id);
      modules().closeModule(id);
      expect([modules().isOpen(id), modules().hasModule(id)]).toEqual([false, id === KEPT]);
    }
    await play(1000);
    expect(logged()).toEqual(['module closed', 'module closed']);
    modules().openModule(KEPT);
    expect(logged()).toContainEqual(['awake', undefined]);
  });

  it('is given up by whoever taps for something else, but not when that opens by itself', () => {
    files['resource/UI/slow.bin'] = packageOf('slow');
    modules().register([screen(PICKED, { package: 'slow' }), screen(KEPT)]);
    const isAwaited = (open: () => unknown) => {
      open();
      return modules().isOpen(PICKED);
    };
    const tapFor = (id: number) => () => {
      now += 1000;
      stage.once('touch', () => modules().openNamed(id));
      stage.tap(0, 0);
    };
    const ways = [tapFor(PICKED), () => modules().openNext(KEPT), tapFor(PICKED), tapFor(KEPT)];
    expect(ways.map(isAwaited)).toEqual([true, true, true, false]);
  });

  it('closes and says so when the package fails, and loads again at the next opening', async () => {
    const errors = vi.spyOn(console, 'log').mockImplementation(() => {});
    const broken = packageOf('broken');
    modules().register([screen(PICKED, { package: 'broken' }), screen(KEPT, { component: 'missing' })]);
    modules().openModule(PICKED);
    modules().openModule(KEPT);
    await play(10_000);
    expect(logged().filter((entry) => String(entry).includes('失败'))).toHaveLength(2);
    expect([modules().isOpen(PICKED), modules().isOpen(KEPT)]).toEqual([false, false]);
    errors.mockRestore();
    files['resource/UI/broken.bin'] = broken;
    modules().openModule(PICKED);
    await play(1000);
    expect(logged()).toContain('opened');
  });
});

describe('ModuleMgr', () => {
  it('opens nothing without a connection, but for the screens that need none', () => {
    modules().register([screen(PICKED)]);
    setServices({ connection: { isConnected: false, tryShowLoading: () => log.push('reconnect') } as any });
    expect([modules().openModule(PICKED), modules().hasModule(PICKED)]).toEqual([undefined, false]);
    expect(logged()).toEqual(['reconnect']);
    expect([modules().openLoginModule(PICKED), modules().openLoginModule(NOBODY)]).toEqual([true, false]);
  });

  it('closes all screens but those to keep', () => {
    modules().register([220, 103, 145].map((id) => screen(id)));
    for (const id of [220, 103, 145]) modules().openModule(id);
    expect(modules().getOpenModules()).toEqual([145, 220]);
    expect(modules().closeModuleAll([103])).toEqual([145, 220]);
    expect([modules().isOpen(103), ViewMgr.me.hasView(103), ViewMgr.me.hasView(145)]).toEqual([true, true, false]);
  });

  it('asks the next question in the other dialog while the first one closes', async () => {
    const ids = [ModuleId.AlertModule, ModuleId.CAlertModule];
    modules().register(ids.map((id) => screen(id, { autoDispose: false })));
    const ask = (content: string) => CoreFunction.alert({ content });
    ask('first');
    modules().closeModule(ids[0]);
    ask('second');
    expect(ids.map((id) => ViewMgr.me.hasView(id))).toEqual([false, true]);
    await play(400);
    ask('third');
    expect(ids.map((id) => ViewMgr.me.hasView(id))).toEqual([true, true]);
  });
});

it('lets the garden sleep behind a page, and only there', async () => {
  modules().register([screen(PICKED), screen(KEPT, { component: 'page' })]);
  const sleeps = async (work: () => void) => {
    work();
    await play(1000);
    return LayerManager.instance.get2dLayerByType('map')!.isAsleep;
  };
  expect(await sleeps(() => modules().openModule(PICKED))).toBe(false);
  expect(await sleeps(() => modules().openModule(KEPT))).toBe(true);
  expect(await sleeps(() => modules().closeModule(PICKED))).toBe(true);
  expect(await sleeps(() => modules().closeModule(KEPT))).toBe(false);
});
