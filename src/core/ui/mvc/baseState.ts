import { Edispatch } from '../notify/edispatch';

export const StateState = { init: -1, accetped: 0, complete: 1 } as const;
export type StateState = (typeof StateState)[keyof typeof StateState];

export const StateStep = {
  MIN: -1,
  LV_0: 1,
  LV_1: 2,
  LV_2: 3,
  LV_3: 4,
  LV_4: 5,
  LV_5: 6,
  LV_6: 7,
  LV_7: 8,
  MAX: 9,
} as const;

/** One piece of work of a state machine. */
export class BaseState {
  state: StateState = StateState.init;

  constructor(public owner: { recycle(state: BaseState): void } | null) {}

  get stateType(): string {
    return 'base';
  }

  /** The step at which the machine starts this state. */
  get priority(): number {
    return StateStep.MAX;
  }

  /** A subclass begins its work here and calls `onComplete` when it is done. */
  start(_data?: unknown): boolean {
    this.state = StateState.accetped;
    return true;
  }

  stop(): boolean {
    return true;
  }

  /** The machine may start the next step's states inside this call. */
  onComplete(): void {
    this.state = StateState.complete;
    this.owner?.recycle(this);
  }

  destroy(): void {
    this.owner = null;
  }

  dispatch(name: string): void {
    Edispatch.me.dispatch(name);
  }

  on(name: string, callback: () => unknown, owner?: unknown): void {
    Edispatch.me.on(name, callback, owner);
  }

  off(name: string, callback: () => unknown, owner?: unknown): void {
    Edispatch.me.off(name, callback, owner);
  }
}
