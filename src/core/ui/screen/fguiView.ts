import { Ease } from '../../../engine/display/ease';
import { Sprite } from '../../../engine/display/sprite';
import { Tween } from '../../../engine/display/tween';
import type { GComponent } from '../../../engine/toolkit/component';
import { GImage } from '../../../engine/toolkit/image';
import { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { halve } from '../layers/layerFit';
import { StageUtil } from '../layers/stageUtil';
import { FGuiResMgr, type FGuiTextureMgr } from '../packages/fguiTextureMgr';
import type { ViewLook } from './screen';
import { ViewMgr } from './viewMgr';

const STEP_MS = 300;
const FADE_MS = 500;

/** Share of the design area that the back of a page covers. */
const PAGE = 0.8;

// The component grows about the middle of the design area, a little beyond its size and back.
const HIDDEN = { x: 337, y: 600, scaleX: 0.1, scaleY: 0.1 };
const LARGE = { x: -37.5, y: -66.7, scaleX: 1.1, scaleY: 1.1, alpha: 1 };
const RESTING = { x: 0, y: 0, scaleX: 1, scaleY: 1 };
const CLOSED = { x: 375, y: 667, scaleX: 0, scaleY: 0 };

/** The display part of a screen: a container on a layer with the component in it. */
export class FguiView<UI extends GComponent = any> {
  readonly disObj = new Sprite();
  moduleId = 0;
  viewComponent: UI = null as unknown as UI;
  viewData: any = null;
  /** The view is disposed when it has closed. */
  $autoDispose = false;
  /** Called when the view has closed and its mediator sleeps. */
  onStopped: (() => void) | null = null;

  private isOpen = false;
  private isStopped = true;
  private isClosing = false;

  constructor(protected readonly look: ViewLook) {}

  get view(): UI {
    return this.viewComponent;
  }

  get layerType(): string {
    return this.look.layer ?? 'popup';
  }

  get openSoundName(): string {
    return this.look.openSound ?? 'Sound_Common_01';
  }

  get isShowAni(): boolean {
    return this.look.animation !== 'none';
  }

  /** It leaves no more than the edges of the garden to see. */
  get isPage(): boolean {
    const { viewComponent: page, layerType } = this;
    const isWall = (part: GObject | null) =>
      (part instanceof GImage || part instanceof GLoader) &&
      part.visible &&
      part.alpha === 1 &&
      part.width > PAGE * StageUtil.DESIGN_WIDTH &&
      part.height > PAGE * StageUtil.DESIGN_HEIGHT;
    return layerType === 'popup' && Array.from({ length: page.numChildren }, (_, i) => page.getChildAt(i)).some(isWall);
  }

  get textureMgr(): FGuiTextureMgr {
    return FGuiResMgr.me.getFguiAdp(this.moduleId);
  }

  /** Builds the component; false when the package has none of that name. */
  $created(): boolean {
    const component = UIPackage.createObject(this.look.package, this.look.component);
    if (!component) return false;
    this.viewComponent = component as UI;
    this.disObj.addChild(component.displayObject);
    this.onCreated();
    return true;
  }

  onCreated(): void {}

  show(data: unknown): void {
    this.isOpen = true;
    this.isStopped = false;
    this.viewData = data;
    ViewMgr.me.addView(this.moduleId, this);
    ViewMgr.me.startRender(this);
    // A screen may find that it has nothing to show and close itself while it wakes.
    if (!this.isOpen) {
      this.disObj.removeChildren();
      return;
    }
    this.disObj.addChild(this.viewComponent.displayObject);
    this.onShowView();
  }

  hide(): void {
    this.isOpen = false;
    ViewMgr.me.removeView(this.moduleId);
    if (this.isStopped) return;
    if (this.isShowAni) this.playCloseView();
    else this.closed();
  }

  /** Dresses and places the view, and lets it come in. */
  onShowView(): void {
    this.setViewBg();
    this.onResize();
    this.playOpenView();
  }

  onOpened(): void {
    ViewMgr.me.onViewOpened(this);
  }

  setViewBg(): void {
    const { background, title } = this.look;
    const backgroundLoader = this.viewComponent.getChild('img_bg') as GLoader | null;
    const titleLoader = this.viewComponent.getChild('img_title') as GLoader | null;
    if (background && backgroundLoader) this.textureMgr.addPanelBg(backgroundLoader, background);
    if (title && titleLoader) this.textureMgr.addPanelTitle(titleLoader, `${title}.png`);
  }

  /** Puts the design area into the middle of what the player sees. */
  onResize(): void {
    this.disObj.pos(
      halve(StageUtil.stageWidth - StageUtil.DESIGN_WIDTH),
      halve(StageUtil.stageHeight - StageUtil.DESIGN_HEIGHT),
    );
  }

  playOpenView(): void {
    if (!this.isShowAni) {
      this.onOpened();
      return;
    }
    const component = this.viewComponent;
    const opened = () => this.onOpened();
    // A close animation that still runs ends here, and with it the close.
    this.isClosing = false;
    component.displayObject.touchChildren = component.touchable;
    Tween.clearAll(component);
    component.alpha = 0;
    if (this.look.animation === 'fade') {
      Object.assign(component, RESTING);
      Tween.to(component, { alpha: 1 }, FADE_MS, Ease.circInOut, opened);
      return;
    }
    Object.assign(component, HIDDEN);
    Tween.to(component, LARGE, STEP_MS, Ease.circOut, () => {
      Tween.to(component, RESTING, STEP_MS, Ease.circOut, opened);
    });
  }

  playCloseView(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    const component = this.viewComponent;
    // What still runs after its buttons does nothing more.
    component.displayObject.touchChildren = false;
    Tween.clearAll(component);
    Object.assign(component, { scaleX: 1, scaleY: 1, alpha: 1 });
    Tween.to(component, CLOSED, STEP_MS, Ease.circOut, () => {
      this.closed();
      this.isClosing = false;
    });
  }

  stopRender(): void {
    if (this.isOpen || this.isStopped) return;
    this.isStopped = true;
    ViewMgr.me.stopRender(this);
    this.disObj.removeChildren();
    this.onStopped?.();
  }

  /** While the close animation runs, its end disposes the view. */
  destroy(): void {
    if (!this.isClosing) this.disposeMe();
  }

  disposeMe(): void {
    if (this.isOpen || this.disObj.destroyed) return;
    this.viewComponent?.dispose();
    this.disObj.destroy();
  }

  private closed(): void {
    this.stopRender();
    if (this.$autoDispose) this.disposeMe();
  }
}
