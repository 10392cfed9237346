import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';

/** A part of the way with one acceleration. Times are in seconds. */
interface Segment {
  acceleration: number;
  duration: number;
  distance: number;
  /** At its start. */
  speed: number;
}

type Told = (helper: LotteryHelper) => void;

/** A way of speeding up, running and braking to a stop after an exact distance, such as the turns of a wheel of luck. */
export class LotteryHelper {
  totalTime = 0;
  totalDistance = 0;
  /** Time and distance since the start. */
  t = 0;
  s = 0;
  isRunning = false;
  private readonly segments: Segment[] = [];
  private index = 0;
  /** Time spent in the running segment, and what the finished ones took. */
  private time = 0;
  private doneTime = 0;
  private doneDistance = 0;
  private onStop: Told | null = null;
  private onUpdate: Told | null = null;

  /** The speed at the end of the last segment. */
  get setupV(): number {
    const last = this.segments.at(-1);
    return last ? last.speed + last.acceleration * last.duration : 0;
  }

  /** The segment begins at the speed so far, times a factor, plus an amount, and lasts for a time or for a distance. */
  addStep(speedFactor = 1, speedAdd = 0, acceleration = 0, duration = -1, distance = -1): void {
    const speed = this.setupV * speedFactor + speedAdd;
    const segment = { acceleration, duration, distance, speed };
    if (duration > 0) segment.distance = speed * duration + (acceleration * duration ** 2) / 2;
    else if (distance > 0) segment.duration = timeFor(distance, speed, acceleration);
    else throw new Error("time and distance can't both be negative!");
    this.segments.push(segment);
    this.totalTime += segment.duration;
    this.totalDistance += segment.distance;
  }

  /** Brakes to a stop over the distance. */
  addFinalStep(speedFactor?: number, speedAdd?: number, distance = -1): void {
    this.addStep(speedFactor, speedAdd, -(this.setupV ** 2) / (2 * distance), -1, distance);
  }

  start(onStop?: Told | null, onUpdate?: Told | null, owner?: unknown): void {
    Object.assign(this, { t: 0, s: 0, index: 0, time: 0, doneTime: 0, doneDistance: 0, isRunning: true });
    this.onStop = onStop?.bind(owner) ?? null;
    this.onUpdate = onUpdate?.bind(owner) ?? null;
    EnterFrameDispatcher.instance.on(this);
  }

  stop(): void {
    this.isRunning = false;
    EnterFrameDispatcher.instance.off(this);
  }

  dispose(): void {
    this.onStop = null;
    this.stop();
  }

  onEnterFrame(elapsed: number): void {
    const segment = this.segments[this.index];
    if (!segment) {
      this.stop();
      this.onUpdate?.(this);
      this.onStop?.(this);
      return;
    }
    this.time += elapsed / 1000;
    if (this.time >= segment.duration) {
      this.doneTime += segment.duration;
      this.doneDistance += segment.distance;
      this.time = 0;
      this.index++;
      this.s = this.doneDistance;
    } else {
      this.s = this.doneDistance + segment.speed * this.time + (segment.acceleration * this.time ** 2) / 2;
    }
    this.t = this.doneTime + this.time;
    this.onUpdate?.(this);
  }
}

function timeFor(distance: number, speed: number, acceleration: number): number {
  const square = speed ** 2 + 2 * acceleration * distance;
  if (square < -0.0001) throw new Error('param error!');
  const time = (2 * distance) / (speed + Math.sqrt(Math.max(square, 0)));
  // Without any speed the way would never end.
  if (time < 0 || time === Number.POSITIVE_INFINITY) throw new Error('param error,calc time negative!');
  return time;
}
