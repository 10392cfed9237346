import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GObject } from '../engine/toolkit/object';
import { whileOpen } from './whileOpen';

const FRAME = 33;

const lightsOf = whileOpen((screen) => {
  const lights = new Set<GObject>();
  screen.every(FRAME, () => {
    for (const light of lights) {
      if (light.isDisposed) lights.delete(light);
      else light.rotation = (light.rotation + 1) % 360;
    }
  });
  return lights;
});

/** The light behind what can be taken turns while the screen is open. */
export function turnLight(screen: BaseRender, light: GObject): void {
  lightsOf(screen).add(light);
}
