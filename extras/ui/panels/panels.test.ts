/*
 * Checks the order of events in the life of panels: on the stack, while content is fetched, and
 * when a module owns them. The fake panels and subclasses push words into one shared log, and
 * `said` returns and empties it, so each expectation covers just what happened since the last one.
 * Input, resizing and time are driven by hand through the stage and `run`, which makes the order
 * of the calls in a test part of what it checks.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Sprite } from '../../../src/engine/display/sprite';
import { resizeStage, stage } from '../../../src/engine/display/stage';
import { ModuleMgr } from '../../framework/services/moduleMgr';
import { ClickOutPanelCloseDecorator } from '../decorators/clickOutPanelCloseDecorator';
import { DefaultPanelOpenEffectDecorator } from '../decorators/defaultPanelOpenEffectDecorator';
import { SystemPanels } from '../system/systemPanels';
import { clearScreen, run, startScreen } from '../testScreen';
import { BaseGuiPanel } from './baseGuiPanel';
import { CustomAsyncLoadPanel } from './customAsyncLoadPanel';
import type { IPanel } from './panel';
import { PanelGrayBackground } from './panelGrayBackground';
import { PanelManager } from './panelManager';

let log: string[] = [];
/**
 * Looks up `log` when the word is said, not when the function is made, so the fresh array from
 * `beforeEach` is the one that gets filled.
 */
const say = (word: string) => () => void log.push(word);

/** What was said since the last question. */
const said = () => log.splice(0);

/**
 * The content is made once per panel, because the tests look for the same sprite again later.
 * Entries in `more` replace the defaults.
 */
function panel(name: string, more: Partial<IPanel> = {}): IPanel {
  const content = box();
  return {
    getContent: () => content,
    active: say(`${name} active`),
    deactive: say(`${name} deactive`),
    dispose: say(`${name} disposed`),
    hasDisposed: () => false,
    ...more,
  };
}

/** 200 x 100 in the middle of the design. */
function box(): Sprite {
  // 275 + 100 = 375 and 617 + 50 = 667, the middle of a design of 750 x 1334.
  const node = new Sprite().size(200, 100).pos(275, 617);
  node.graphics.drawRect(0, 0, 200, 100, '#ffffff');
  node.touchEnabled = true;
  return node;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  startScreen();
  log = [];
});
afterEach(() => {
  SystemPanels.clear();
  clearScreen();
  vi.restoreAllMocks();
});

describe('the stack', () => {
  it('keeps its top active and one mask below the topmost panel that wants it', () => {
    const panels = PanelManager.instance;
    const [a, b, c] = ['a', 'b', 'c'].map((name) => panel(name));
    // The mask is a single sprite that changes parents, so it lies under `a` exactly when its
    // parent also holds the content of `a`.
    const masks = () => PanelGrayBackground.grayMask.parent?.contains(a.getContent());
    panels.addPanel(a);
    panels.addPanel(b, null, false);
    expect([said(), masks()]).toEqual([['a active', 'a deactive', 'b active'], true]);
    panels.addPanel(c);
    expect(masks()).toBe(false);
    panels.removePanel(c);
    // The two words cut off are 'b deactive' and 'c active' from adding `c`. With `c` gone the
    // mask skips `b`, which was added without one, and returns to `a`.
    expect([said().slice(2), masks()]).toEqual([['c deactive', 'b active', 'c disposed'], true]);
    panels.removePanel(a, false);
    // `a` wasn't the top, so `b` isn't activated a second time, and with `dispose` false there is
    // no 'a disposed'.
    expect([said(), panels.getTopPanel() === b]).toEqual([['a deactive'], true]);
  });

  it('closes those that agree, and stays in the middle of a larger screen', () => {
    const panels = PanelManager.instance;
    const stubborn = panel('stubborn', { _externCheckNeedClose: (code) => code === 7 });
    panels.addPanel(stubborn);
    panels.addPanel(panel('other'));
    panels.registerPanel(panel('waiting'));
    said();
    resizeStage(750, 1534);
    // The screen is 200 higher than the design, 1534 - 1334, and half of that moves the holder of
    // the content down.
    expect(stubborn.getContent()!.parent!.y).toBe(100);
    panels.removeAll(0);
    // Code 0 is refused by `stubborn`, which becomes the top again before `other` is disposed. The
    // panel that was only registered goes last and without being asked.
    expect(said()).toEqual(['other deactive', 'stubborn active', 'other disposed', 'waiting disposed']);
    expect(panels.getTopPanel()).toBe(stubborn);
    panels.removeAll(7);
    expect(panels.hasShowingPanel()).toBe(false);
  });
});

class Waiting extends CustomAsyncLoadPanel {
  /**
   * Kept so that a test decides when the content comes, or whether it comes at all.
   */
  deliver!: (content: Sprite | null) => void;
  protected buildPanelContent(deliver: (content: Sprite | null) => void): void {
    this.deliver = deliver;
  }
  protected override onInited = say('inited');
  protected override onDispose = say('disposed');
}

describe('a panel that fetches its content', () => {
  it('is shown when that arrives, and tells its end once', () => {
    const shown = new Waiting();
    shown.addDecorator(new DefaultPanelOpenEffectDecorator());
    shown.showWithCallback(say('shown'), say('closed'));
    // The panel is ready at once but has no content yet, so nothing is set up and only the loading
    // sign shows.
    expect([SystemPanels.isLoading(), said()]).toEqual([true, []]);
    shown.deliver(box());
    expect([SystemPanels.isLoading(), said()]).toEqual([false, ['inited', 'shown']]);
    // The opening effect starts at a scale of 0.3; after `run(400)` it has reached full size and
    // opacity.
    expect(shown.getContent()!.scaleX).toBeCloseTo(0.3);
    run(400);
    expect([shown.getContent()!.scaleX, shown.getContent()!.alpha]).toEqual([1, 1]);
    shown.closeMe();
    // `dispose` has already run twice by way of `closeMe`, once through the stack and once
    // directly. This third call must stay silent as well.
    shown.dispose();
    expect(said()).toEqual(['closed', 'disposed']);
  });

  it('ends quietly when it is closed first or nothing comes', () => {
    // Both ways end the panel before it is set up, so 'closed' is said but 'disposed' is not.
    for (const end of [(one: Waiting) => one.closeMe(), (one: Waiting) => one.deliver(null)]) {
      const gone = new Waiting();
      gone.showWithCallback(say('shown'), say('closed'));
      end(gone);
      const late = box();
      // Content that arrives after the end has no owner any more, so the panel destroys it instead
      // of showing it.
      gone.deliver(late);
      expect([said(), late.destroyed, SystemPanels.isLoading()]).toEqual([['closed'], true, false]);
    }
  });

  it('closes by a press and a release beside it, unless another panel lies above', () => {
    const shown = new Waiting();
    let closes = false;
    shown.addDecorator(new ClickOutPanelCloseDecorator(() => closes));
    shown.showWithCallback();
    const content = new Sprite();
    content.addChild(box());
    shown.deliver(content);
    // Beside the box, but the callback still answers false, so the panel stays.
    stage.tap(10, 10);
    expect(shown.hasDisposed()).toBe(false);
    closes = true;
    // 300, 650 lies within the box, which spans 275 to 475 and 617 to 717. A press that starts
    // inside and ends outside must not close the panel.
    stage.touch('down', 300, 650);
    stage.touch('up', 10, 10);
    const above = panel('above');
    PanelManager.instance.addPanel(above);
    stage.tap(10, 10);
    expect(shown.hasDisposed()).toBe(false);
    PanelManager.instance.removePanel(above);
    stage.tap(10, 10);
    expect(shown.hasDisposed()).toBe(true);
  });
});

describe('the panel of a module', () => {
  let ready: (() => void) | null = null;

  class Shop extends BaseGuiPanel {
    constructor() {
      super(12, 'shop');
    }
    /**
     * These fields are set after the base constructor returns, so the words in the log can only
     * come from calls made later.
     */
    protected onBindComponents = say('bind');
    protected onOpen = say('open');
    protected onClose = say('close');
    protected onInited = say('inited');
    protected onDispose = say('disposed');
    protected setListeners(on: boolean): void {
      log.push(`listen ${on}`);
    }
    protected onAddDecorators(): void {}
  }
  class SlowShop extends Shop {
    /**
     * Holds the panel back until the test calls `ready`, which stands for an answer that comes
     * late.
     */
    protected override onPrevHandle(): void {
      ready = () => this.onPrevHandleComplete();
    }
  }
  // Only notes that a child comes or goes, without placing it anywhere.
  class Hall extends Shop {
    override addChildPanel = say('child comes');
    override removeChildPanel = say('child goes');
  }

  it('is built, set up and shown in turn, and waits until it is ready', () => {
    const modules = new ModuleMgr();
    ModuleMgr.registerModuleMgr(modules);
    modules.register(12, Shop);
    modules.openModule(12);
    expect([said(), modules.isOpen(12)]).toEqual([['bind', 'inited', 'listen true', 'open'], true]);
    modules.closeModule(12);
    expect([said(), modules.isOpen(12)]).toEqual([['close', 'listen false', 'disposed'], false]);

    const slow = new SlowShop();
    slow.open();
    // 'open' doesn't wait for the panel to be ready, while 'inited' and the listeners do. In the
    // plain `Shop` it comes last because that one is ready at once.
    expect([said(), SystemPanels.isLoading()]).toEqual([['bind', 'open'], true]);
    ready!();
    expect([said(), SystemPanels.isLoading()]).toEqual([['inited', 'listen true'], false]);
    slow.closeMe();
    const dropped = new SlowShop();
    dropped.open();
    // Throws away the words from closing `slow` and from opening `dropped`, so that the next
    // question covers only the early close.
    said();
    dropped.closeMe();
    ready!();
    // Closed before it was ready, the panel says neither 'close' nor 'disposed', and the late
    // `ready` doesn't set it up.
    expect([said(), SystemPanels.isLoading()]).toEqual([[], false]);
  });

  it('goes into the panel of the module that its own belongs to', () => {
    const modules = new ModuleMgr();
    ModuleMgr.registerModuleMgr(modules);
    modules.register(12, Shop, 10);
    // The constructor of `Shop` gives `Hall` the id 12, so it is overwritten with 10, the parent
    // named when module 12 was registered.
    modules.$addOpenModule(Object.assign(new Hall(), { moduleId: 10 }));
    modules.openModule(12);
    // The shop was handed to `Hall` instead of `PanelManager`, so the stack stays empty.
    expect([said().includes('child comes'), PanelManager.instance.hasShowingPanel()]).toEqual([true, false]);
    modules.closeModule(12);
    expect([said().includes('child goes'), modules.isOpen(12)]).toEqual([true, false]);
  });
});
