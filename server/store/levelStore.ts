import { existsSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ClassicLevel } from 'classic-level';
import { type SteadyClock, steadyClock } from '../clock';
import { putOldSavesAway, readOldSaves } from './oldSaves';
import { type Changes, MemoryStore, ofKind, type Store } from './store';
import { Sum } from './sum';
import { broughtBack, DAY, goOn, type Timeline } from './timeline';

/** Under this name stands how late it was with the last change, and the sum over all others. */
const CLOCK = 'clock';
/** After the disk has failed, it is tried again this much later (ms). */
const PAUSE = 1000;
/** The gardens need so much room (bytes) to be opened. */
const ROOM = 8 << 20;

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
  private readonly sum: Sum;

  /** Each store is opened once, by `openSaves`. */
  constructor(
    private readonly db: ClassicLevel,
    private readonly found: Map<string, string>,
    private time: Timeline,
    private readonly now: () => number,
  ) {
    this.sum = sumOf(found);
  }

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
    changes.delete(CLOCK);
    this.sum.change(changes);
    this.time = goOn(this.time, this.now());
    const steps = stepsOf(changes.set(CLOCK, JSON.stringify({ ...this.time, sum: this.sum.value })));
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

const sumOf = (found: ReadonlyMap<string, string>) => new Sum(new Map([...found].filter(([name]) => name !== CLOCK)));

/** All that a store holds, if nothing of it was lost. Earlier versions kept no sum. */
async function readAll(db: ClassicLevel): Promise<Map<string, string>> {
  const found = new Map(await db.iterator().all());
  for (const text of found.values()) JSON.parse(text);
  const { sum, ...time } = JSON.parse(found.get(CLOCK) ?? '{}');
  if (sum === undefined) return found;
  if (sum !== sumOf(found).value) throw new Error('some of the last changes are damaged');
  return found.set(CLOCK, JSON.stringify(time));
}

/** Why the gardens can't be kept in a folder; nothing when they can. */
function faultOf(folder: string): string | undefined {
  const file = join(folder, 'trial');
  try {
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, Buffer.alloc(ROOM));
    return undefined;
  } catch (error) {
    return (error as Error).message;
  } finally {
    if (existsSync(file)) rmSync(file);
  }
}

/** Why the gardens of a folder can't be played with, and what to do about it. */
function explained(error: any, folder: string): SavesError {
  const { code, message } = error.cause ?? error;
  if (code === 'LEVEL_LOCKED') {
    return new SavesError(`Another server plays with the gardens in ${folder}. End it first.`);
  }
  const fault = faultOf(folder);
  return new SavesError(
    fault
      ? `The gardens in ${folder} can not be written: ${fault}. Make room on the disk, or let this user write there.`
      : `The gardens in ${folder} can not be read: ${message}. Bring back a copy of the folder, or move it away to begin anew.`,
  );
}

/** Changes what was found, on the disk as well. */
async function change(db: ClassicLevel, found: Map<string, string>, changes: ReadonlyMap<string, string>) {
  await db.batch(stepsOf(changes), { sync: true });
  for (const [name, text] of changes) found.set(name, text);
}

/** A clock that was set back a little goes on from where it was. One that was ahead by days has been set right. */
async function setClock(db: ClassicLevel, found: Map<string, string>, now: SteadyClock): Promise<Timeline> {
  const timeline = (): Timeline => JSON.parse(found.get(CLOCK) ?? 'null') ?? { since: now(), last: now() };
  const before = timeline();
  if (before.last < now() + DAY) now(before.last);
  else await change(db, found, broughtBack(found, before, now()));
  return timeline();
}

/** Opens the saves of a folder, for one server alone. A trial plays with a copy of them, which is forgotten. */
export async function openSaves(folder: string, isTrial = false, now = steadyClock(Date.now)): Promise<Store> {
  const place = join(folder, 'garden');
  const db = new ClassicLevel(place);
  try {
    // Where there are gardens, but no way into them, a new store would take their place.
    const isNew = !existsSync(place) || !readdirSync(place).some((name) => /\.(ldb|log)$/.test(name));
    await db.open({ createIfMissing: isNew });
    const found = await readAll(db);
    if (found.size === 0) {
      await change(db, found, readOldSaves(folder));
      putOldSavesAway(folder);
    }
    const timeline = await setClock(db, found, now);
    if (!isTrial) return new LevelStore(db, found, timeline, now);
    await db.close();
    return new MemoryStore(found);
  } catch (error) {
    await db.close();
    throw explained(error, folder);
  }
}
