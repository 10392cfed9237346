import { wallClock } from '../display/clock';
import { colorNumber, colorText } from '../display/color';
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

const properties: Record<Exclude<TransitionItem['kind'], 'transition' | 'shake'>, Property> = {
  xy: { read: (o) => [o.x, o.y], write: (o, [x, y]) => o.setXY(x, y) },
  size: { read: (o) => [o.width, o.height], write: (o, [width, height]) => o.setSize(width, height) },
  scale: { read: (o) => [o.scaleX, o.scaleY], write: (o, [x, y = x]) => o.setScale(x, y) },
  pivot: { read: (o) => [o.pivotX, o.pivotY], write: (o, [x, y]) => o.setPivot(x, y) },
  alpha: single('alpha'),
  rotation: single('rotation'),
  color: single('color'),
  visible: single('visible'),
  frame: {
    read: (o) => [o.frame, o.playing],
    write: (o, [frame, playing]) => Object.assign(o, { frame, playing }),
  },
};

function single(name: string): Property {
  return {
    read: (object) => [object[name]],
    write: (object, [value]) => {
      object[name] = value;
    },
  };
}

/** Way of a shaken object within one swing, as shares of the strength. */
const SWING = [
  [1, 0.6],
  [-0.8, -1],
  [0.7, -0.5],
  [-1, 0.8],
];
const SWING_STEP = 30;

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

  /** `times` -1 plays for ever. */
  play(done?: Function, times = this.data.times ?? 1, delay = 0): void {
    this.start(false, done, times, delay);
  }

  playReverse(done?: Function, times = 1, delay = 0): void {
    this.start(true, done, times, delay);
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

  private start(backwards: boolean, done: Function | undefined, times: number, delay: number): void {
    this.stop(false);
    this.backwards = backwards;
    this.done = done;
    this.turns = times;
    this.time = -delay;
    this.last = wallClock();
    this.running = true;
    this.courses = [];
    timers.frame(this.step, this);
    if (delay <= 0) this.begin();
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
    if (this.time < 0) return;
    if (!this.courses.length) this.begin();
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
    if (item.kind === 'transition') {
      target.getTransition?.(item.value?.[0])?.play(undefined, item.value?.[1]);
    } else if (item.kind === 'shake') {
      shake(course, spent);
    } else {
      const property = properties[item.kind];
      if (!course.from.length) {
        const now = property.read(target);
        course.from = (item.value ?? now).map((value, i) => value ?? now[i]);
        course.to = (item.to ?? course.from).map((value, i) => value ?? course.from[i]);
      }
      const share = shareAt(item, Math.max(0, Math.min(spent, ms)));
      property.write(
        target,
        course.from.map((value, i) => between(value, course.to[i], share)),
      );
    }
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

function between(from: any, to: any, share: number): any {
  if (typeof from === 'number') return from + (to - from) * share;
  if (typeof from !== 'string' || share === 0 || share === 1) return share ? to : from;
  const a = colorNumber(from);
  const b = colorNumber(to);
  const mix = (shift: number) => {
    const part = (a >> shift) & 255;
    return Math.round(part + (((b >> shift) & 255) - part) * share) << shift;
  };
  return colorText(mix(16) | mix(8) | mix(0));
}

/** Swings the target round its place and puts it back in the end. */
function shake(course: Course, spent: number): void {
  const { item, target } = course;
  if (!course.from.length) course.from = [target.x, target.y];
  const [x, y] = course.from;
  const strength = course.over ? 0 : Number(item.value?.[0] ?? 5);
  const [dx, dy] = SWING[Math.floor(spent / SWING_STEP) % SWING.length];
  target.setXY(x + dx * strength, y + dy * strength);
}
