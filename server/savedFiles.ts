import { existsSync, renameSync } from 'node:fs';
import { open, rename, rm } from 'node:fs/promises';

/** Ends the name of a file that isn't whole yet. */
export const DRAFT = '.new';

/** So many files are written at once: enough to keep the disk busy, and few enough for pages to load meanwhile. */
const AT_ONCE = 16;

/** A file, whole or not at all, also when the power fails. */
export async function writeWhole(file: string, text: string): Promise<void> {
  const draft = file + DRAFT;
  const handle = await open(draft, 'w', 0o600);
  try {
    await handle.writeFile(text);
    await handle.sync();
  } finally {
    await handle.close();
  }
  await rename(draft, file);
}

/** Renames a file that can't be read, so that nothing writes over it. Answers the new name. */
export function putAside(file: string): string {
  let aside = `${file}.damaged`;
  for (let i = 2; existsSync(aside); i++) aside = `${file}.damaged${i}`;
  renameSync(file, aside);
  return aside;
}

/** What an object of JSON is: no list, and not null. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

class Job {
  resolve!: () => void;
  reject!: (error: unknown) => void;
  readonly done = new Promise<void>((resolve, reject) => Object.assign(this, { resolve, reject }));

  constructor(public work: () => Promise<void>) {}
}

/**
 * Writes files while the game goes on. Each file is written by one job at a time; what is asked for meanwhile comes next,
 * and of that only the newest.
 */
export class SavedFiles {
  private readonly waiting = new Map<string, Job>();
  private readonly running = new Map<string, Job>();

  /** Done once the file holds the text, or a later one. The text is asked for when the turn of the file comes. */
  write(file: string, text: () => string): Promise<void> {
    return this.plan(file, () => writeWhole(file, text()));
  }

  remove(file: string): Promise<void> {
    return this.plan(file, () => rm(file, { force: true }));
  }

  /** Everything that was asked for is done, or has failed. */
  async settled(): Promise<void> {
    while (this.running.size > 0) await Promise.allSettled([...this.running.values()].map(({ done }) => done));
  }

  private plan(file: string, work: () => Promise<void>): Promise<void> {
    const job = this.waiting.get(file) ?? new Job(work);
    job.work = work;
    this.waiting.set(file, job);
    this.next();
    return job.done;
  }

  private next(): void {
    for (const [file, job] of this.waiting) {
      if (this.running.size >= AT_ONCE) return;
      if (this.running.has(file)) continue;
      this.waiting.delete(file);
      this.running.set(file, job);
      void this.run(file, job);
    }
  }

  private async run(file: string, job: Job): Promise<void> {
    try {
      await job.work();
      job.resolve();
    } catch (error) {
      job.reject(error);
    }
    this.running.delete(file);
    this.next();
  }
}
