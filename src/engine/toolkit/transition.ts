import { wallClock } from '../display/clock';
import { guarded } from '../display/guard';
import { timers } from '../display/timers';
import { Ease } from '../display/tween';
import type { GComponent } from './component';
import type { TransitionData, TransitionItem } from './packageData';

type Values = any[];

interface Property {
  read(object: any): Values;
  write(object: any, values: Values): void;
}

const properties: Record<TransitionItem['kind'], Property> = {
  xy: { read: (object) => [object.x, object.y], write: (object, [x, y]) => object.setXY(x, y) },
  alpha: single('alpha'),
  visible: single('visible'),
};

function single(name: 'alpha' | 'visible'): Property {
  return {
    read: (object) => [object[name]],
    write: (object, [value]) => {
      object[name] = value;
    },
  };
}

/** One item while the transition plays. */
interface Course {
  item: TransitionItem;
  target: any;
  from: Values;
  to: Values;
  over: boolean;
}

/** A small animation of the component's children that the package describes. */
export class Transition {
  readonly name: string;
  private readonly length: number;
  private courses: Course[] = [];
  private running = false;
  private backwards = false;
  private time = 0;
  private last = 0;
  /** How often it still plays; -1 is for ever. */
  private turns = 1;
  private done: Function | undefined;

  constructor(
    private readonly owner: GComponent,
    private readonly data: TransitionData,
  ) {
    this.name = data.name;
    this.length = Math.max(0, ...data.items.map((item) => item.at + duration(item)));
  }

  get playing(): boolean {
    return this.running;
  }

  play(done?: Function): void {
    this.start(false, this.data.times ?? 1, done);
  }

  /** Once, from its end to its beginning. */
  playReverse(): void {
    this.start(true, 1);
  }

  stop(setToComplete = true, callDone = false): void {
    if (!this.running) return;
    this.running = false;
    timers.clear(this.step, this);
    if (setToComplete && Number.isFinite(this.length)) this.show(this.length);
    const { done } = this;
    this.done = undefined;
    if (callDone && done) guarded('transition', done);
  }

  ownerJoined(): void {
    if (this.data.autoPlay && !this.running) this.play();
  }

  ownerLeft(): void {
    this.stop(this.turns > 0);
  }

  private start(backwards: boolean, times: number, done?: Function): void {
    this.stop(false);
    this.backwards = backwards;
    this.done = done;
    this.turns = times;
    this.time = 0;
    this.last = wallClock();
    this.running = true;
    timers.frame(this.step, this);
    this.begin();
  }

  private begin(): void {
    const order = [...this.data.items].sort((a, b) => a.at - b.at);
    this.courses = (this.backwards ? order.reverse() : order).flatMap((item) => {
      const target = item.target ? this.owner.getChild(item.target) : this.owner;
      return target ? [{ item, target, from: [], to: [], over: false }] : [];
    });
    this.show(0);
  }

  private step(): void {
    const now = wallClock();
    this.time += now - this.last;
    this.last = now;
    if (this.time < this.length) {
      this.show(this.time);
      return;
    }
    this.show(this.length);
    if (this.turns > 0) this.turns--;
    if (this.turns === 0 || !this.length) {
      this.stop(false, true);
      return;
    }
    this.time %= this.length;
    this.begin();
    this.show(this.time);
  }

  private show(time: number): void {
    const at = this.backwards ? this.length - time : time;
    for (const course of this.courses) if (!course.over && !course.target.isDisposed) this.showItem(course, at);
  }

  private showItem(course: Course, at: number): void {
    const { item, target } = course;
    const ms = duration(item);
    const spent = at - item.at;
    if (this.backwards ? spent > ms : spent < 0) return;
    course.over = this.backwards ? spent <= 0 : spent >= ms;
    const property = properties[item.kind];
    if (!course.from.length) {
      const now = property.read(target);
      course.from = (item.value ?? now).map((value, i) => value ?? now[i]);
      course.to = (item.to ?? course.from).map((value, i) => value ?? course.from[i]);
    }
    const { from, to } = course;
    const share = shareAt(item, Math.max(0, Math.min(spent, ms)));
    property.write(
      target,
      from.map((value, i) => (typeof value === 'number' ? value + (to[i] - value) * share : value)),
    );
  }
}

/** For ever, when it repeats without end. */
function duration({ ms = 0, repeat = 0 }: TransitionItem): number {
  return ms && repeat < 0 ? Number.POSITIVE_INFINITY : ms * (repeat + 1);
}

/** How far the values have come. */
function shareAt({ ms = 0, yoyo, ease, repeat = 0 }: TransitionItem, spent: number): number {
  if (!ms) return 1;
  const rounds = spent / ms;
  // The end of the last round isn't the start of another.
  const round = repeat >= 0 ? Math.min(Math.floor(rounds), repeat) : Math.floor(rounds);
  const share = rounds - round;
  const way = (Ease as Record<string, (t: number) => number>)[ease ?? 'linear'] ?? Ease.linear;
  return way(yoyo && round % 2 ? 1 - share : share);
}
