import { Sprite } from '../../../src/engine/display/sprite';
import { attempt } from '../../framework/log/attempt';
import { UIGridManager } from '../anchors/uiGridManager';
import type { IPanel } from './panel';
import { PanelGrayBackground } from './panelGrayBackground';

const CENTRE = 5;

/** A panel on the stack, with the mask below it when it holds one. */
export class PanelContainer {
  readonly container = new Sprite();
  /** Holds the content and keeps it in the middle of the screen. */
  private readonly panelContainer = new Sprite();
  private isDisposed = false;

  constructor(
    readonly panel: IPanel,
    readonly useGrayMask: boolean,
    readonly layer: Sprite,
    /** 0 = dimming, 1 = transparent. */
    readonly grayMaskType = 0,
  ) {
    this.container.addChild(this.panelContainer);
    const content = panel.getContent();
    if (content) this.panelContainer.addChild(content);
    if (!panel.fullScreenPanel?.()) UIGridManager.instance.addGridObject(this.panelContainer, CENTRE);
  }

  addToStage(): void {
    this.layer.addChild(this.container.pos(0, 0));
  }

  getGrayMask(): Sprite {
    return this.grayMaskType === 1 ? PanelGrayBackground.transparentMask : PanelGrayBackground.grayMask;
  }

  setGrayMask(): void {
    this.container.addChildAt(this.getGrayMask().pos(0, 0), 0);
    this.container.touchEnabled = true;
  }

  removeGrayMask(): void {
    this.container.removeChild(this.getGrayMask());
  }

  /** Without `withPanel`, the panel keeps its content and can be shown again. */
  dispose(withPanel = true): void {
    if (this.isDisposed) return;
    this.isDisposed = true;
    UIGridManager.instance.removeGridObject(this.panelContainer);
    this.container.removeSelf();
    if (withPanel) attempt('panel dispose error!', () => this.panel.dispose());
    // The mask goes on to another panel, and the content may be shown again.
    this.container.removeChildren();
    this.container.destroy();
  }

  active(): void {
    attempt('panel active error!', () => this.panel.active());
  }

  deactive(): void {
    attempt('panel deactive error!', () => this.panel.deactive());
  }

  hasDisposed(): boolean {
    return this.isDisposed;
  }
}
