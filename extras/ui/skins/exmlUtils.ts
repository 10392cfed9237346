import type { Sprite } from '../../../src/engine/display/sprite';
import { TextField } from '../../../src/engine/display/text';
import { InternalEuiComponent } from './baseEuiComponent';
import { EuiImageButtonUtil } from './euiImageButtonUtil';

/** Helpers for what is built from skins. */
export const ExmlUtils = {
  async asyncBuildUI(skinName: string): Promise<InternalEuiComponent> {
    return new InternalEuiComponent(skinName);
  },

  /** Whatever is named "btn_…" gives way under the finger. */
  buildCustomBtn: EuiImageButtonUtil.wrapButtons,

  disableLabelTouch(root: Sprite): void {
    if (root instanceof TextField) root.touchEnabled = false;
    for (const child of root.children) ExmlUtils.disableLabelTouch(child);
  },
};
