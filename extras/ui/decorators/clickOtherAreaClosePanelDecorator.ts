import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { Touch, type TouchEvent } from '../../../src/engine/display/touch';
import { CloseDecorator } from './closeDecorator';

/** A tap on anything that takes no touches itself closes the panel, also within it. */
export class ClickOtherAreaClosePanelDecorator extends CloseDecorator {
  override addPanelFinished(): void {
    stage.on(Touch.CLICK, this.onClick, this);
  }

  override onDispose(): void {
    stage.off(Touch.CLICK, this.onClick, this);
    super.onDispose();
  }

  private onClick(event: TouchEvent): void {
    const target: Sprite = event.target;
    const listens = target !== stage && Object.values(Touch).some((name) => target.hasListener(name));
    if (!listens) this.tryClose(event);
  }
}
