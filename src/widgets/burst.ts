import { BaseAnimation } from '../core/avatar/baseAnimation';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GComponent } from '../engine/toolkit/component';

/** Plays an effect once where it belongs among the parts of a screen: what lies above it stays readable. */
export function playBurst(screen: BaseRender, place: GComponent, name: string, done?: () => void): void {
  const effect = place.addSprite(BaseAnimation.create('skel'));
  let isOver = false;
  const end = () => {
    if (!isOver) effect.recover();
    isOver = true;
  };
  screen.onRelease(end);
  effect.play('animation', 1, () => {
    end();
    done?.();
  });
  effect.load(name, 'effect');
}
