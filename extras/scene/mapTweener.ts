import type { Sprite } from '../../src/engine/display/sprite';
import { timers } from '../../src/engine/display/timers';

const STEP = 50;

/** Shakes a node: it is put off its place by an offset that shrinks. A negative factor lets it swing. */
export class MapTweener {
  private readonly x: number;
  private readonly y: number;

  constructor(
    private readonly node: Sprite,
    private down: number,
    private right: number,
    private readonly factor: number,
  ) {
    this.x = node.x;
    this.y = node.y;
  }

  start(): void {
    timers.loop(STEP, this.move, this);
  }

  dispose(): void {
    timers.clearAll(this);
  }

  private move(): void {
    this.down *= this.factor;
    this.right *= this.factor;
    if (!this.node.destroyed) this.node.pos(this.x + this.right, this.y + this.down);
    if (this.node.destroyed || Math.abs(this.down) <= 1) this.dispose();
  }
}
