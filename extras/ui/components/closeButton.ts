import { GComponent } from '../../../src/engine/toolkit/component';
import type { GObject } from '../../../src/engine/toolkit/object';

/** The "btn_close" in the frame of a screen, its "comp_bg". */
export function closeButtonOf(ui: GComponent | null): GObject | null {
  const frame = ui?.getChild('comp_bg');
  return frame instanceof GComponent ? frame.getChild('btn_close') : null;
}
