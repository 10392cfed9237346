import type { Sprite } from '../../../src/engine/display/sprite';
import { Touch } from '../../../src/engine/display/touch';
import { UIUtils } from '../../framework/ui/uiUtils';
import { ImageContainer } from '../pictures/imageContainer';

const PRESSED = 0.95;
const wrapped = new WeakSet<Sprite>();

export const EuiImageButtonUtil = {
  /** Lets the node shrink a little while it is pressed; a picture as soon as its size is known. */
  wrapButton(node: Sprite): void {
    if (wrapped.has(node)) return;
    wrapped.add(node);
    if (node instanceof ImageContainer && !node.texture) node.once(ImageContainer.COMPLETE, () => wrap(node));
    else wrap(node);
  },

  /** Wraps all that is named "btn_…". */
  wrapButtons(root: Sprite): void {
    if (root.name.startsWith('btn_')) EuiImageButtonUtil.wrapButton(root);
    for (const child of root.children) EuiImageButtonUtil.wrapButtons(child);
  },
};

function wrap(node: Sprite): void {
  UIUtils.applyPivotToCenter(node);
  node.on(Touch.DOWN, () => node.scaleTo(PRESSED));
  for (const name of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) node.on(name, () => node.scaleTo(1));
}
