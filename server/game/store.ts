import {
  closeSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import type { SavedPlayer } from './player';

const ENDING = '.json';
const DRAFT = '.new';
/** Other files of the folder are none of ours. */
const PLAYER_FILE = /^\d+\.json(\.new)?$/;

/** Keeps each player in a file of a folder, whole or not at all. */
export class PlayerStore {
  constructor(
    private readonly folder: string,
    private readonly log: (text: string, error?: unknown) => void = console.error,
  ) {
    mkdirSync(folder, { recursive: true });
  }

  /** Everybody who was saved. A file that can't be read is put aside, so that nothing writes over it. */
  load(): SavedPlayer[] {
    const players: SavedPlayer[] = [];
    for (const name of readdirSync(this.folder)) {
      if (!PLAYER_FILE.test(name)) continue;
      const file = join(this.folder, name);
      if (name.endsWith(DRAFT)) {
        rmSync(file);
        continue;
      }
      try {
        const saved: SavedPlayer = JSON.parse(readFileSync(file, 'utf8'));
        if (this.fileOf(saved.id) !== file || typeof saved.parts !== 'object') throw new Error('no player');
        players.push(saved);
      } catch (error) {
        this.log(`${file} is damaged and was put aside`, error);
        renameSync(file, `${file}.damaged`);
      }
    }
    return players;
  }

  save(id: number, text: string): void {
    const file = this.fileOf(id);
    const draft = file + DRAFT;
    const handle = openSync(draft, 'w', 0o600);
    try {
      writeFileSync(handle, text);
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
    renameSync(draft, file);
  }

  remove(id: number): void {
    rmSync(this.fileOf(id), { force: true });
  }

  private fileOf(id: number): string {
    return join(this.folder, id + ENDING);
  }
}
