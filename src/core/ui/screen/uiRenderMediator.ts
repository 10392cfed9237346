import type { Sprite } from '../../../engine/display/sprite';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GList } from '../../../engine/toolkit/list';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { TimeMgr } from '../../framework/time/timeMgr';
import { halve } from '../layers/layerFit';
import { LayerManager } from '../layers/layerManager';
import { StageUtil } from '../layers/stageUtil';
import { ItemListRender } from '../list/itemListRender';
import { Mediator } from '../mvc/mediator';
import { Edispatch } from '../notify/edispatch';
import type { Heard, Sent } from '../notify/notices';
import { FGuiResMgr, type FGuiTextureMgr } from '../packages/fguiTextureMgr';
import { services } from '../services';
import { hideEmptyNotes } from './fitDialog';
import { ModuleId } from './moduleId';
import { ModuleMgr } from './moduleMgr';
import { ReleaseBag } from './releaseBag';

/**
 * The behaviour of a screen. It lives for the whole run while views come and go, so children are taken anew in every
 * `awake`. What `every`, `list`, `listen` and `addClickEvent` set up ends when the screen sleeps, and before it wakes
 * again; so does all that is told to `onRelease`.
 */
export class UIRenderMediator<UI extends GComponent = any, Data = unknown> extends Mediator<UI> {
  /** The screen that comes in right now. */
  static waking: UIRenderMediator | null = null;

  /** Types only: the component must have all that the screen uses. */
  declare readonly uses: (ui: UI) => void;

  moduleId = 0;
  /** What the screen was opened with. */
  openData!: Data;
  /** The help screen's entry, where it isn't the one of this module. */
  ruleID?: number;

  /** It shows what is another each day, and begins anew when it was left open meanwhile. */
  readonly isDaily: boolean = false;
  /** When it came in, as the `ViewMgr` counts days. */
  wokenOn = 0;

  /** What it asked the server as it came in. When the line has broken meanwhile, it needs the answers once more. */
  questions: (() => void)[] = [];

  private readonly bag = new ReleaseBag();
  /** A set, because cells of lists bind their buttons each time they are drawn. */
  private readonly clicked = new Set<GObject>();

  /** The component that is shown, with its children as fields. */
  get ui(): UI {
    return this.viewComponent;
  }

  get textureMgr(): FGuiTextureMgr {
    return FGuiResMgr.me.getFguiAdp(this.moduleId);
  }

  startRender(data: Data): void {
    this.release();
    this.openData = data;
    this.addEvents();
    const { waking } = UIRenderMediator;
    UIRenderMediator.waking = this;
    try {
      this.awake();
    } finally {
      UIRenderMediator.waking = waking;
    }
    if (this.questions.length > 0) hideEmptyNotes(this.viewComponent);
  }

  stopRender(): void {
    this.removeEvents();
    this.sleep();
    this.release();
  }

  /** The open animation has ended. */
  onOpened(): void {}

  /** Registers the notifications that `removeEvents` takes off again. */
  addEvents(): void {}

  removeEvents(): void {}

  /** The screen comes in. A screen calls this first, then fills itself from `openData`. */
  awake(): void {
    const panel = this.child('panel') as GComponent | null;
    const closers = [this.child('btn_close'), this.child('btn_back'), this.child('shadow')];
    for (const closer of [...closers, panel?.getChild?.('btn_close')]) {
      if (closer) this.addClickEvent(closer, this.closeMe);
    }
    const help = this.child('btn_help');
    if (help) this.addClickEvent(help, this.showHelp);
  }

  /** The screen has gone. A screen calls this last. */
  sleep(): void {
    this.textureMgr.destroy();
  }

  closeMe(): void {
    ModuleMgr.me.closeModule(this.moduleId);
  }

  showHelp(): void {
    ModuleMgr.me.openLoginModule(ModuleId.HelpModule, this.ruleID || this.moduleId);
  }

  dispatch<Name extends string | number>(name: Name, ...data: Sent<Name>): void {
    Edispatch.me.dispatch(name, ...data);
  }

  on<Name extends string | number, Own extends readonly unknown[] = []>(
    name: Name,
    callback: (...heard: [...Own, ...Heard<Name>]) => unknown,
    owner?: unknown,
    args?: Own,
  ): void {
    Edispatch.me.on(name, callback, owner, args);
  }

  off(name: string | number, callback: Function, owner?: unknown): void {
    Edispatch.me.off(name, callback, owner);
  }

  /** Calls the callback with the arguments and the tap. Without a sound's name the usual one plays, with null none. */
  addClickEvent(
    target: GObject,
    callback: Function,
    pressFeedback = true,
    owner: unknown = this,
    args?: unknown[],
    sound?: string | null,
  ): void {
    this.clicked.add(target);
    const { clicks } = services;
    if (pressFeedback) clicks.addClickEvent(target, owner, callback, args, sound);
    else clicks.addPlainClickEvent(target, owner, callback, args, sound);
  }

  /** Takes all listeners off the target. */
  removeClickEvent(target: GObject, callback?: Function, owner: unknown = this): void {
    this.clicked.delete(target);
    services.clicks.removeClickEvent(target, owner, callback);
  }

  /** Calls the function once every so many milliseconds. */
  every(ms: number, callback: Function): number {
    const id = TimeMgr.me.addSecond(callback, this, 0, ms);
    this.bag.add(() => TimeMgr.me.removeFromSecond(id));
    return id;
  }

  /** Undoes something that the screen has set up by itself. */
  onRelease(release: () => void): void {
    this.bag.add(release);
  }

  /** Puts parts where the window ends: now, and whenever it changes. */
  fitWindow(place: () => void): void {
    const { ui } = this;
    place.call(this);
    ui.on('resize', place, this);
    this.bag.add(() => ui.off('resize', place, this));
  }

  listen<Name extends string | number>(name: Name, callback: (...heard: Heard<Name>) => unknown): void {
    this.on(name, callback, this);
    this.bag.add(() => this.off(name, callback, this));
  }

  /** Nothing is known of these parts before the server has told of them: they come with the news. */
  showWith(news: string, ...parts: GObject[]): void {
    const show = (isTold: boolean) => {
      for (const part of parts) part.visible = isTold;
    };
    show(false);
    this.listen(news, () => show(true));
  }

  /** Fills a list of the screen from an array: see `render` of what it gives. */
  list<Item, Cell extends GObject = any>(
    list: GList<Cell>,
    draw: (cell: Cell, item: Item, index: number) => void,
    tap?: (cell: Cell, item: Item) => void,
  ): ItemListRender<Item, Cell> {
    const adapter = new ItemListRender<Item, Cell>(list, draw, tap, this);
    this.bag.add(() => adapter.dispose());
    return adapter;
  }

  setBg(path: string): void {
    this.setPicture('img_bg', path);
  }

  setTitle(path: string): void {
    this.setPicture('img_title', path);
  }

  /** Plays an effect once over the screens. */
  playOnce(
    resource: string,
    animation = 'newAnimation',
    done?: () => void,
    x = halve(StageUtil.stageWidth),
    y = halve(StageUtil.stageHeight),
    skin: string | null = null,
  ): void {
    const effect: Sprite | undefined = services.playEffect?.(resource, animation, done, skin);
    if (effect) LayerManager.instance.get2dLayerByType('popup')?.addChild(effect.pos(x, y));
  }

  playSoundEffect(name: string): void {
    services.playSound(name);
  }

  protected child(name: string): GObject | null {
    return this.viewComponent.getChild(name);
  }

  private setPicture(name: string, path: string): void {
    const loader = this.child(name);
    if (loader) this.textureMgr.addGLoader(loader as GLoader, path);
  }

  private release(): void {
    this.questions = [];
    this.bag.release();
    for (const target of this.clicked) this.removeClickEvent(target);
  }
}
