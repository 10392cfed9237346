import { Tween } from '../../framework/tween/tween';
import { PanelDecoratorBase } from './panelDecoratorBase';

const FRAME = 1000 / 30;
/** Scale after each step; the first step is the long one. */
const SCALES = [1.02, 1, 0.98, 0.99, 1];
const SMALL = 0.3;

/** The panel grows out of its middle and settles. */
export class DefaultPanelOpenEffectDecorator extends PanelDecoratorBase {
  override addPanelFinished(): void {
    const content = this.panel?.getContent();
    if (!content) return;
    const { width, height } = content;
    const at = (scale: number) => ({
      scaleX: scale,
      scaleY: scale,
      x: ((1 - scale) * width) / 2,
      y: ((1 - scale) * height) / 2,
    });
    Object.assign(content, at(SMALL), { alpha: 0 });
    const tween = Tween.get(content);
    for (const [i, scale] of SCALES.entries()) tween.to({ ...at(scale), alpha: 1 }, i === 0 ? 5 * FRAME : FRAME);
  }

  override onDispose(): void {
    const content = this.panel?.getContent();
    if (content) Tween.removeTweens(content);
  }
}
