import { availableParallelism, totalmem } from 'node:os';
import { Worker } from 'node:worker_threads';

interface Task {
  module: string;
  input: unknown;
  done(result: any): void;
  failed(error: Error): void;
}

const GB = 2 ** 30;
/** A container may have less than its machine. */
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity);
/** So many work side by side, in the build as in tests: one on each core, as long as each has 1 GB and all the rest 2. */
export const WORKERS = Math.max(1, Math.min(availableParallelism(), Math.round(memory / GB) - 2));

let size = WORKERS;
let isPlayed = false;
const waiting: Task[] = [];
const idle: Worker[] = [];
const running = new Map<Worker, Task>();

/** From now on somebody plays: the game needs half of the cores, and what it asks for comes before all that waits. */
export function leaveRoom(): void {
  size = Math.ceil(size / 2);
  isPlayed = true;
}

/** Runs the function `work` of a TypeScript module of this folder on the next free core. */
export function inWorker<T>(module: string, input: unknown): Promise<T> {
  return new Promise((done, failed) => {
    waiting.push({ module: new URL(`./${module}.ts`, import.meta.url).href, input, done, failed });
    next();
  });
}

function next() {
  while (waiting.length && running.size < size) {
    const worker = idle.pop() ?? start();
    const task = isPlayed ? waiting.pop()! : waiting.shift()!;
    running.set(worker, task);
    worker.ref();
    worker.postMessage({ module: task.module, input: task.input });
  }
}

// A thread doesn't take over the loader of its parent, so it registers its own.
const program = `const { parentPort } = require('node:worker_threads');
  const ready = import('tsx/esm/api').then((api) => api.register());
  parentPort.on('message', async ({ module, input }) => {
    try {
      await ready;
      parentPort.postMessage({ result: await (await import(module)).work(input) });
    } catch (error) {
      parentPort.postMessage({ error: String(error?.stack ?? error) });
    }
  });`;

function start(): Worker {
  const worker = new Worker(program, {
    eval: true,
    execArgv: [],
    // With more room for what is soon forgotten, less time goes into forgetting it.
    resourceLimits: { maxYoungGenerationSizeMb: 96 },
  });
  const finish = (settle: (task: Task) => void) => {
    const task = running.get(worker);
    running.delete(worker);
    if (task) settle(task);
  };
  worker.on('message', ({ result, error }) => {
    finish((task) => (error ? task.failed(new Error(error)) : task.done(result)));
    idle.push(worker);
    // An idle thread doesn't keep the program alive.
    worker.unref();
    next();
  });
  worker.on('error', (error) => {
    finish((task) => task.failed(error as Error));
    next();
  });
  return worker;
}
