import { type BaseState, StateState, StateStep } from './baseState';

/** Runs states step by step: all of one step together, and the next step when all of them are complete. */
export class StateMachine {
  private states = new Map<number, BaseState[]>();
  private step: number = StateStep.LV_0;
  private isStarted = false;

  addState(state: BaseState): void {
    const list = this.states.get(state.priority);
    if (list) list.push(state);
    else this.states.set(state.priority, [state]);
  }

  getStates(step: number): BaseState[] | undefined {
    return this.states.get(step);
  }

  start(): void {
    this.isStarted = true;
    this.run();
  }

  /** States that work go on, but no further one starts. */
  stop(): void {
    this.isStarted = false;
  }

  /** A state hands itself in here when it is complete. */
  recycle(state: BaseState): void {
    if (state.state === StateState.complete) this.run();
  }

  clear(): void {
    this.states.clear();
  }

  private run(): void {
    const states = this.isStarted && this.states.get(this.step);
    if (!states) return;
    let isDone = true;
    for (const state of states) {
      // Read before `start`: a state that completes inside it has run the machine again by itself.
      const before = state.state;
      if (before === StateState.init) state.start();
      if (before !== StateState.complete) isDone = false;
    }
    if (!isDone) return;
    this.step++;
    this.run();
  }
}
