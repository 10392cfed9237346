import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';

interface Task {
  input: unknown;
  done(result: any): void;
  failed(error: Error): void;
}

/** Runs the function `work` of a TypeScript module on all cores. Threads start with the first task and end when idle. */
export class WorkerPool {
  private readonly waiting: Task[] = [];
  private readonly idle: Worker[] = [];
  private readonly running = new Map<Worker, Task>();
  private readonly size = availableParallelism();

  constructor(private readonly module: URL) {}

  run<T>(input: unknown): Promise<T> {
    return new Promise((done, failed) => {
      this.waiting.push({ input, done, failed });
      this.next();
    });
  }

  private next() {
    while (this.waiting.length && (this.idle.length || this.running.size < this.size)) {
      const worker = this.idle.pop() ?? this.start();
      const task = this.waiting.shift()!;
      this.running.set(worker, task);
      worker.ref();
      worker.postMessage(task.input);
    }
  }

  private start(): Worker {
    // A thread doesn't take over the loader of its parent, so it registers its own.
    const code = `const { parentPort } = require('node:worker_threads');
      const ready = import('tsx/esm/api').then((api) => (api.register(), import(${JSON.stringify(this.module.href)})));
      parentPort.on('message', async (input) => {
        try { parentPort.postMessage({ result: await (await ready).work(input) }); }
        catch (error) { parentPort.postMessage({ error: String(error?.stack ?? error) }); }
      });`;
    const worker = new Worker(code, { eval: true, execArgv: [] });
    const finish = (settle: (task: Task) => void) => {
      const task = this.running.get(worker);
      this.running.delete(worker);
      if (task) settle(task);
    };
    worker.on('message', ({ result, error }) => {
      finish((task) => (error ? task.failed(new Error(error)) : task.done(result)));
      this.idle.push(worker);
      worker.unref();
      this.next();
    });
    worker.on('error', (error) => {
      finish((task) => task.failed(error as Error));
      this.next();
    });
    return worker;
  }
}
