type Task = (finish: () => void) => void;

interface Entry {
  task: Task;
  running: boolean;
  finished: boolean;
  waitCallbacks: (() => void)[];
}

const tasks = new Map<string, Entry>();

/** Work that is done at most once, however many ask for it. */
export const SingletonTaskUtils = {
  registerTask(name: string, task: Task): void {
    tasks.set(name, { task, running: false, finished: false, waitCallbacks: [] });
  },

  /** Calls back when the task is done: at once when it was done before. */
  doSingleTask(name: string, callback?: () => void): void {
    const entry = tasks.get(name);
    if (!entry) throw new Error(`no task ${name}!`);
    if (entry.finished) {
      callback?.();
      return;
    }
    if (callback) entry.waitCallbacks.push(callback);
    if (entry.running) return;
    entry.running = true;
    entry.task(() => {
      entry.finished = true;
      for (const waiting of entry.waitCallbacks.splice(0)) waiting();
    });
  },

  doTask(names: string[], done?: () => void): void {
    let left = names.length;
    for (const name of names) {
      SingletonTaskUtils.doSingleTask(name, () => {
        if (--left === 0) done?.();
      });
    }
    if (names.length === 0) done?.();
  },
};
