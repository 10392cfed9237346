import { PanelMaskBackground } from './panelMaskBackground';

let gray: PanelMaskBackground | null = null;
let transparent: PanelMaskBackground | null = null;

const usable = (mask: PanelMaskBackground | null, alpha: number) =>
  mask && !mask.destroyed ? mask : new PanelMaskBackground(alpha);

/** The two masks that move from panel to panel: one dims, the other is unseen and only takes touches. */
export class PanelGrayBackground {
  static get grayMask(): PanelMaskBackground {
    return (gray = usable(gray, 0.7));
  }

  static get transparentMask(): PanelMaskBackground {
    return (transparent = usable(transparent, 0.00001));
  }

  static setGrayMaskAlpha(alpha = 0.7): void {
    PanelGrayBackground.grayMask.setGrayMaskAlpha(alpha);
  }
}
