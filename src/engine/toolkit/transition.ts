import { wallClock } from '../display/clock';
import { Ease } from '../display/ease';
import { timers } from '../display/timers';
import type { GComponent } from './component';
import type { TransitionData } from './packageData';

/** Children that go to and fro, or fade, while their component is on the stage. */
export class Transition {
  readonly name: string;
  private begun = 0;

  constructor(
    private readonly owner: GComponent,
    private readonly data: TransitionData,
  ) {
    this.name = data.name;
  }

  /** From its beginning. */
  play(): void {
    this.stop();
    this.begun = wallClock();
    timers.frame(this.step, this);
    this.step();
  }

  stop(): void {
    timers.clear(this.step, this);
  }

  private step(): void {
    const time = wallClock() - this.begun;
    for (const { target, ways, ms, ease } of this.data.items) {
      const child = this.owner.getChild(target);
      if (!child) continue;
      const turn = (time / ms) % 2;
      const share = Ease[ease](turn > 1 ? 2 - turn : turn);
      for (const name of ['x', 'y', 'alpha'] as const) {
        const way = ways[name];
        if (way) child[name] = way[0] + (way[1] - way[0]) * share;
      }
    }
  }
}
