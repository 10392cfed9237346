import { Sprite } from '../../../engine/display/sprite';
import { timers } from '../../../engine/display/timers';
import { Touch, type TouchEvent } from '../../../engine/display/touch';
import { AppFacade } from '../mvc/appFacade';
import { FGuiResMgr } from '../packages/fguiTextureMgr';
import { GUIBuilder } from '../packages/guiBuilder';
import { services } from '../services';
import { FguiView } from './fguiView';
import type { ModuleMgr } from './moduleMgr';
import type { Screen } from './screen';

/** A mask reaches this far from the corner of the design area, beyond any window. */
const MASK_REACH = 5000;
const RETRY = 1000;
export const FAILED = '加载失败，请稍后重试';

/** The life of one screen: it brings in the package, builds the view, and opens and closes it. */
export class Module {
  readonly moduleId: number;
  readonly view: FguiView;
  isOpen = false;

  private readonly builder = new GUIBuilder(this, this.buildComplete, undefined, this.buildFailed);
  private isBuilt = false;
  private openData: unknown = null;
  private mask: Sprite | null = null;

  constructor(
    private readonly screen: Screen,
    private readonly registry: ModuleMgr,
  ) {
    this.moduleId = screen.id;
    this.view = new (screen.view ?? FguiView)(screen);
    this.view.moduleId = screen.id;
    this.view.onStopped = () => registry.removeOpenModule(screen.id);
    this.registerMediator();
  }

  get $autoDispose(): boolean {
    return !!this.screen.autoDispose;
  }

  /** It has been opened, and can't be shown yet. */
  get isComing(): boolean {
    return this.isOpen && !this.isBuilt;
  }

  $open(data: unknown): void {
    this.openData = data;
    this.isOpen = true;
    if (this.isBuilt) this.showView();
    else this.builder.enter(this.screen.package);
    // It may have closed itself already.
    if (this.isOpen) this.showMask();
  }

  /** What follows its closing comes once: an answer may close what the player has closed already. */
  $close(data: unknown): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.openData = null;
    if (this.isBuilt) this.view.hide();
    this.screen.onClosed?.(data);
    this.hideMask();
    if (!this.isBuilt) this.registry.removeOpenModule(this.moduleId);
  }

  destroy(): void {
    this.builder.exit();
    FGuiResMgr.me.removeFguiAdp(this.moduleId);
    this.view.$autoDispose = true;
    this.view.destroy();
  }

  /** A screen's mediator is made once and stays, whatever becomes of the view. */
  private registerMediator(): void {
    const name = String(this.moduleId);
    if (AppFacade.me.hasMediator(name)) return;
    const mediator = new this.screen.mediator();
    mediator.mediatorName = name;
    mediator.moduleId = this.moduleId;
    AppFacade.me.registerMediator(mediator);
  }

  private buildComplete(): void {
    if (!this.view.$created()) {
      this.builder.exit();
      this.buildFailed();
      return;
    }
    this.isBuilt = true;
    if (this.isOpen) this.showView();
  }

  /** The player can open most screens again: they then load anew. */
  private buildFailed(): void {
    if (!this.isOpen) return;
    if (this.screen.isVital) {
      timers.once(RETRY, () => this.isOpen && this.builder.enter(this.screen.package), this);
      return;
    }
    services.prompt(FAILED);
    this.registry.closeModule(this.moduleId);
  }

  private showView(): void {
    const data = this.openData;
    this.view.show(data);
    if (this.isOpen) this.screen.onOpened?.(data);
  }

  private showMask(): void {
    if (this.screen.mask === false) return;
    this.mask ??= makeMask();
    this.view.disObj.addChildAt(this.mask, 0);
  }

  private hideMask(): void {
    this.mask?.destroy();
    this.mask = null;
  }
}

/** Nothing under a screen reacts to taps beside it. */
function makeMask(): Sprite {
  const mask = new Sprite().pos(-MASK_REACH, -MASK_REACH).size(2 * MASK_REACH, 2 * MASK_REACH);
  mask.graphics.drawRect(0, 0, mask.width, mask.height, '#000000');
  mask.alpha = 0.5;
  mask.touchThrough = false;
  for (const event of [Touch.DOWN, Touch.CLICK]) mask.on(event, (touch: TouchEvent) => touch.stopPropagation());
  return mask;
}
