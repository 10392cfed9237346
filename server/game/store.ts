import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { DRAFT, isRecord, putAside, SavedFiles } from '../savedFiles';
import type { Saved } from './kept';

/** Other files of the folder are none of ours. */
const KEPT_FILE = /^(\d{1,9})\.json/;
const ENDING = '.json';

/** Keeps each player, or each guild, in a file of a folder. */
export class KeptStore {
  /** The greatest number that one here has, damaged files included. */
  readonly lastId: number;
  private readonly files = new SavedFiles();

  constructor(
    private readonly folder: string,
    private readonly log: (text: string, error?: unknown) => void = console.error,
  ) {
    mkdirSync(folder, { recursive: true });
    this.lastId = readdirSync(folder).reduce((last, name) => Math.max(last, Number(KEPT_FILE.exec(name)?.[1] ?? 0)), 0);
  }

  /** Everybody who was saved. A file that can't be read is put aside. */
  load(): Saved[] {
    const found: Saved[] = [];
    for (const name of readdirSync(this.folder).filter((name) => KEPT_FILE.test(name))) {
      const file = join(this.folder, name);
      if (name.endsWith(ENDING + DRAFT)) rmSync(file);
      if (!name.endsWith(ENDING)) continue;
      try {
        const saved: Saved = JSON.parse(readFileSync(file, 'utf8'));
        if (this.fileOf(saved.id) !== file || !isRecord(saved.parts)) throw new Error('nothing of ours');
        found.push(saved);
      } catch (error) {
        this.log(`${file} is damaged and was put aside as ${putAside(file)}`, error);
      }
    }
    return found;
  }

  /** Done once the disk has the text, or a later one. */
  save(id: number, text: () => string): Promise<void> {
    return this.files.write(this.fileOf(id), text);
  }

  remove(id: number): Promise<void> {
    return this.files.remove(this.fileOf(id));
  }

  settled(): Promise<void> {
    return this.files.settled();
  }

  private fileOf(id: number): string {
    return join(this.folder, id + ENDING);
  }
}
