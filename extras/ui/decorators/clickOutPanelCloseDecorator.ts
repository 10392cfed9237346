import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { Touch, type TouchEvent } from '../../../src/engine/display/touch';
import { CloseDecorator } from './closeDecorator';

/** A press and a release beside the panel close it. */
export class ClickOutPanelCloseDecorator extends CloseDecorator {
  private source: Sprite = stage;
  /** The finger went down beside the panel. */
  private mayClose = false;

  override addPanelFinished(): void {
    this.source = this.touchSource();
    this.source.on(Touch.DOWN, this.onDown, this);
    this.source.on(Touch.UP, this.onUp, this);
  }

  override onDispose(): void {
    this.source.off(Touch.DOWN, this.onDown, this);
    this.source.off(Touch.UP, this.onUp, this);
    super.onDispose();
  }

  /** Whose touches count. */
  protected touchSource(): Sprite {
    return stage;
  }

  private onDown(event: TouchEvent): void {
    this.mayClose = this.isBeside(event);
  }

  private onUp(event: TouchEvent): void {
    const closes = this.mayClose && this.isBeside(event);
    this.mayClose = false;
    if (closes) this.tryClose(event);
  }

  /** The free area around a content's only child is beside it too. */
  private isBeside({ target, stageX, stageY }: TouchEvent): boolean {
    const content = this.panel?.getContent();
    if (!content || content.destroyed || target.destroyed) return false;
    if (target === content || !content.contains(target)) return true;
    const [only, ...others] = content.children;
    if (!only || others.length > 0) return false;
    const { x, y } = only.toLocal({ x: stageX, y: stageY });
    return x < 0 || y < 0 || x > only.width || y > only.height;
  }
}
