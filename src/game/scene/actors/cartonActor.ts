import type { Cfg } from '../../../core/config/tables';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SceneActor } from './sceneActor';

/** Directions in which a character shows its face. */
const FRONT = [3, 4, 5, 6];

/** A character of a story: goes where the steps of the story send it. */
export class CartonActor extends SceneActor {
  /** The story waits for it. */
  onArrived: (() => void) | null = null;
  private step: Cfg<'Carton'> | null = null;

  setCfg(step: Cfg<'Carton'>): void {
    this.step = step;
  }

  protected override onMoveComplete(): void {
    if (this.step?.moveNext === 1) this.onArrived?.();
  }

  override stopMove(): void {
    TweenUtil.clearTarget(this);
    this.isMoving = false;
    if (!this.step) return;
    this.setDir(this.step.endDir);
    this.playAction(FRONT.includes(this.step.endDir) ? 'idle' : 'idle2');
  }

  override clear(): void {
    this.step = null;
    this.onArrived = null;
    super.clear();
  }
}
