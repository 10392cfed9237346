import type { TweenItem } from './tweenItem';

/** Plays several targets' paths together. */
export class TweenGroup {
  private items: TweenItem[] = [];
  private loop = false;

  get isTweenEnd(): boolean {
    return this.items.every((item) => item.hasTweenEnded);
  }

  setItems(items: TweenItem[]): void {
    for (const item of this.items) if (!items.includes(item)) item.reset();
    this.items = items;
  }

  setLoop(loop: boolean): void {
    this.loop = loop;
  }

  /** Calls back when the slowest has finished; never for a loop. */
  play(callback?: (() => void) | null): void {
    let left = this.items.length;
    const done = () => {
      if (--left === 0) callback?.();
    };
    for (const item of this.items) item.play(done, this.loop);
    if (this.items.length === 0 && !this.loop) callback?.();
  }

  stop(): void {
    for (const item of this.items) item.stop();
  }

  stopToEnd(): void {
    for (const item of this.items) item.stopToEnd();
  }

  pause(): void {
    for (const item of this.items) item.pause();
  }

  /** Plays it by `tick` instead of the framework's frames. */
  startTick(): void {
    for (const item of this.items) item.startTick(this.loop);
  }

  tick(ms: number): void {
    for (const item of this.items) item.tick(ms);
  }

  reset(): void {
    this.stop();
    this.setItems([]);
    this.loop = false;
  }
}
