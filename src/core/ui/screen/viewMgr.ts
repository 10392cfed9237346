import type { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { timers } from '../../../engine/display/timers';
import { SingletonUtil } from '../../framework/pools/singleton';
import { LayerManager } from '../layers/layerManager';
import { AppFacade } from '../mvc/appFacade';
import { Edispatch } from '../notify/edispatch';
import { ModuleEvent } from '../notify/names';
import { services } from '../services';
import type { FguiView } from './fguiView';
import type { UIRenderMediator } from './uiRenderMediator';

const CLOSE_SOUND = 'Sound_Common_03';
/** An answer may have come by then (ms). */
const SOON = 200;

/** The views that are shown, by module id. */
export class ViewMgr {
  private readonly views = new Map<number, FguiView>();
  /** Goes up as each day begins, which may be a little after its midnight: a sleeping device has to learn of it first. */
  private day = 0;

  constructor() {
    stage.on('resize', this.onResize, this);
  }

  static get me(): ViewMgr {
    return SingletonUtil.getSingleton(ViewMgr);
  }

  getLayer(name: string): Sprite | undefined {
    return LayerManager.instance.get2dLayerByType(name);
  }

  /** Puts the view on top of its layer. */
  addView(id: number, view: FguiView): void {
    const layer = this.getLayer(view.layerType);
    if (!layer) return;
    this.views.set(id, view);
    layer.addChild(view.disObj);
    stage.event('cover');
    stage.turnPage(true);
    Edispatch.me.dispatch(ModuleEvent.MODULE_ADDLAYER);
    services.playSound(view.openSoundName);
  }

  /** Forgets the view; it leaves its layer when its close animation has ended. */
  removeView(id: number): void {
    if (!this.views.delete(id)) return;
    stage.turnPage(true);
    this.letGardenSleep();
    services.playSound(CLOSE_SOUND);
    Edispatch.me.dispatch(ModuleEvent.MODULE_REMOVELAYER, id);
  }

  hasView(id: number): boolean {
    return this.views.has(id);
  }

  getView(id: number): FguiView | null {
    return this.views.get(id) ?? null;
  }

  startRender(view: FguiView): void {
    const mediator = this.mediatorOf(view);
    if (!mediator) return;
    mediator.viewComponent = view.viewComponent;
    mediator.wokenOn = this.day;
    mediator.startRender(view.viewData);
  }

  stopRender(view: FguiView): void {
    this.mediatorOf(view)?.stopRender();
  }

  onViewOpened(view: FguiView): void {
    this.letGardenSleep();
    this.mediatorOf(view)?.onOpened();
  }

  /** What a screen has fitted to the window by itself hears of the new size from its component. */
  onResize(): void {
    for (const view of this.views.values()) {
      view.onResize();
      view.viewComponent.displayObject.event('resize', view.viewComponent);
    }
  }

  startDay(): void {
    this.day++;
    this.askAgain();
  }

  /** The line is back, or another day has begun: what the open screens show may have changed. */
  askAgain(): void {
    for (const view of this.views.values()) for (const ask of this.mediatorOf(view)?.questions ?? []) ask();
    timers.once(SOON, this.beginDay, this);
  }

  /** Screens that go by the day begin anew. Without a line they wait for its return. */
  private beginDay(): void {
    const { isConnected, isWaiting } = services.connection;
    // They show what others have asked, too.
    if (isWaiting) timers.once(SOON, this.beginDay, this);
    if (isWaiting || !isConnected) return;
    for (const view of [...this.views.values()]) {
      const mediator = this.mediatorOf(view);
      if (!mediator?.isDaily || mediator.wokenOn === this.day) continue;
      this.stopRender(view);
      this.startRender(view);
      if (this.hasView(view.moduleId)) view.setViewBg();
    }
  }

  /** Behind a page the garden stands still. */
  private letGardenSleep(): void {
    const garden = this.getLayer('map');
    if (garden) garden.isAsleep = [...this.views.values()].some((view) => view.isPage);
  }

  private mediatorOf(view: FguiView): UIRenderMediator | null {
    return AppFacade.me.retrieveMediator<UIRenderMediator>(String(view.moduleId));
  }
}
