import { wallClock } from './clock';
import { guarded } from './guard';

interface Task {
  fn: Function;
  owner: unknown;
  args: unknown[];
  /** Not called before the wall clock reads this. */
  due: number;
  /** Time between two calls; without one the task is called once. */
  period?: number;
  gone: boolean;
}

/** Deferred calls may defer further ones for the same frame; more rounds than this are an endless chain. */
const MAX_ROUNDS = 30;

let tasks: Task[] = [];
let deferred: Task[] = [];

function add(fn: Function, owner: unknown, args: unknown[], delay: number, period?: number): void {
  tasks.push({ fn, owner, args, due: wallClock() + delay, period, gone: false });
}

/** Runs what is due. What is added meanwhile waits for the next pass. */
export function runTimers(t: number): void {
  const count = tasks.length;
  for (let i = 0; i < count; i++) {
    const task = tasks[i];
    if (task.gone || task.due > t) continue;
    if (task.period === undefined) task.gone = true;
    else task.due = Math.max(task.due + task.period, t);
    guarded('timer', task.fn, task.owner, task.args);
  }
  if (count > 0) tasks = tasks.filter((task) => !task.gone);
}

/** Runs the calls that were put off until just before the frame is drawn. */
export function runDeferred(): void {
  for (let round = 0; deferred.length > 0 && round < MAX_ROUNDS; round++) {
    const calls = deferred;
    deferred = [];
    for (const call of calls) {
      if (call.gone) continue;
      call.gone = true;
      guarded('later', call.fn, call.owner, call.args);
    }
  }
}

/** The engine's own timers. They run on while the game's scheduler stands still. */
export const timers = {
  /** How many calls wait, for inspection. */
  get count(): number {
    return tasks.length + deferred.length;
  },

  /** In the next pass, never inside this call, in order of registration. */
  next(fn: Function, owner?: unknown): void {
    add(fn, owner, [], 0);
  },

  /** Before the next frame is drawn, once for each function and owner. */
  later(fn: Function, owner?: unknown): void {
    if (deferred.some((call) => !call.gone && call.fn === fn && call.owner === owner)) return;
    deferred.push({ fn, owner, args: [], due: 0, gone: false });
  },

  once(ms: number, fn: Function, owner?: unknown, ...args: unknown[]): void {
    add(fn, owner, args, ms);
  },

  /** Every `ms`, at most once in a pass. */
  loop(ms: number, fn: Function, owner?: unknown, ...args: unknown[]): void {
    add(fn, owner, args, ms, ms);
  },

  /** In every pass. */
  frame(fn: Function, owner?: unknown): void {
    add(fn, owner, [], 0, 0);
  },

  clear(fn: Function, owner?: unknown): void {
    for (const list of [tasks, deferred]) {
      for (const task of list) if (task.fn === fn && task.owner === owner) task.gone = true;
    }
  },

  clearAll(owner: unknown): void {
    for (const list of [tasks, deferred]) {
      for (const task of list) if (task.owner === owner) task.gone = true;
    }
  },

  /** Ends all there are, so that a test can start a new game in the same program. */
  forgetAll(): void {
    for (const task of [...tasks, ...deferred]) task.gone = true;
  },
};
