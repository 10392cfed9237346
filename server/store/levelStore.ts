import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { ClassicLevel } from 'classic-level';
import { putOldSavesAway, readOldSaves } from './oldSaves';
import { type Changes, MemoryStore, ofKind, type Store } from './store';
import { broughtBack, goOn, type Timeline } from './timeline';

/** Under this name stands how late it was with the last change. */
const CLOCK = 'clock';
/** After the disk has failed, it is tried again this much later (ms). */
const PAUSE = 1000;

const stepsOf = (changes: Changes) =>
  [...changes].map(([key, value]) =>
    value === null ? { type: 'del' as const, key } : { type: 'put' as const, key, value },
  );

/** Changes that are written as one. */
class Batch {
  readonly changes = new Map<string, string | null>();
  readonly waiting: (() => void)[] = [];
  /** The disk itself must have it. */
  isSafe = false;
}

/** Keeps everything in a folder. One batch is written at a time; what changes meanwhile goes into the next. */
export class LevelStore implements Store {
  private next = new Batch();
  private written: Batch | null = null;

  /** Each store is opened once, by `openSaves`. */
  constructor(
    private readonly db: ClassicLevel,
    private readonly found: Map<string, string>,
    private time: Timeline,
    private readonly now: () => number,
  ) {}

  *read(kind: string): Iterable<[name: string, text: string]> {
    for (const entry of ofKind(this.found, kind)) {
      // Its owner has it now, and soon a newer one.
      this.found.delete(kind + entry[0]);
      yield entry;
    }
  }

  keep(changes: Changes): void {
    const isFirst = this.next.changes.size === 0;
    for (const [name, text] of changes) this.next.changes.set(name, text);
    // Whatever else changes in the same breath belongs to it.
    if (isFirst && changes.size > 0 && !this.written) queueMicrotask(() => void this.write());
  }

  afterwards(work: () => void): void {
    const last = this.next.changes.size > 0 ? this.next : this.written;
    if (last) last.waiting.push(work);
    else work();
  }

  settled(): Promise<void> {
    if (this.next.changes.size === 0) this.keep(new Map([[CLOCK, null]]));
    this.next.isSafe = true;
    return new Promise((resolve) => this.afterwards(resolve));
  }

  async close(): Promise<void> {
    await this.settled();
    await this.db.close();
  }

  private async write(): Promise<void> {
    while (this.next.changes.size > 0) {
      const batch = this.next;
      this.written = batch;
      this.next = new Batch();
      await this.put(batch);
      // Whoever is told may have more to tell, which comes behind.
      for (const tell of batch.waiting) tell();
      this.written = null;
    }
  }

  /** While the disk fails, nobody is told of anything. */
  private async put({ changes, isSafe }: Batch): Promise<void> {
    this.time = goOn(this.time, this.now());
    const steps = stepsOf(changes.set(CLOCK, JSON.stringify(this.time)));
    for (let hasFailed = false; ; hasFailed = true) {
      try {
        // After a failure it takes nothing more until it is opened anew.
        if (hasFailed) await this.db.close().then(() => this.db.open());
        await this.db.batch(steps, { sync: isSafe });
        return;
      } catch (error) {
        if (!hasFailed) console.error('The saves can not be written; the game waits until they can.', error);
        await new Promise((resolve) => setTimeout(resolve, PAUSE));
      }
    }
  }
}

/** Tells why there is no playing with the saves, and what to do. */
export class SavesError extends Error {}

/** Opens the saves of a folder, for one server alone. A trial plays with a copy of them, which is forgotten. */
export async function openSaves(folder: string, isTrial = false, now = Date.now): Promise<Store> {
  mkdirSync(folder, { recursive: true });
  const db = new ClassicLevel(join(folder, 'garden'));
  try {
    await db.open();
    let found = new Map(await db.iterator().all());
    for (const text of found.values()) JSON.parse(text);
    if (found.size === 0) {
      found = readOldSaves(folder);
      await db.batch(stepsOf(found), { sync: true });
      putOldSavesAway(folder);
    }
    const timeline = (): Timeline => JSON.parse(found.get(CLOCK) ?? 'null') ?? { since: now(), last: now() };
    if (now() < timeline().last) {
      const changes = broughtBack(found, timeline(), now());
      await db.batch(stepsOf(changes), { sync: true });
      for (const [name, text] of changes) found.set(name, text);
    }
    if (!isTrial) return new LevelStore(db, found, timeline(), now);
    await db.close();
    return new MemoryStore(found);
  } catch (error) {
    await db.close();
    const { code, message } = (error as Error).cause ?? (error as any);
    if (code === 'LEVEL_LOCKED')
      throw new SavesError(`Another server plays with the gardens in ${folder}. End it first.`);
    throw new SavesError(
      `The gardens in ${folder} can not be read: ${message}. Bring back a copy of the folder, or move it away to begin anew.`,
    );
  }
}
