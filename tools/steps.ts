import { existsSync, readFileSync, rmSync } from 'node:fs';
import type { Report } from './content';
import { CACHE, drawnFrom, RESOURCES, write } from './files';
import { WORKERS } from './workers';

/** What makes a file, by its path, or files that belong together, by theirs without an ending. Each answers their paths. */
export type Parts = Map<string, () => Promise<string[]>>;

/**
 * A step of the build. It is done again when something changed that it draws from, or when a file that it wrote is gone.
 * While it is under way, each part can be had at once.
 */
export class Step {
  private opened?: Promise<Parts>;
  private readonly begun = new Map<string, Promise<string[]>>();
  private state?: { wanted: string; files: string[]; isDone: boolean };

  /** What draws is loaded by `open`, only when there is something to draw. */
  constructor(
    private readonly name: string,
    private readonly sources: string[],
    private readonly open: () => Promise<Parts>,
  ) {}

  /** Builds all parts, so many `together`. */
  async build(report: Report, together?: number): Promise<void> {
    const state = this.look();
    if (state.isDone) return;
    const made = await this.make([...(await this.parts()).keys()], report, together);
    // What isn't made any more would be published for ever.
    for (const file of state.files) if (!made.includes(file)) rmSync(RESOURCES + file, { force: true });
    write(CACHE + this.name, [state.wanted, ...made].join('\n'));
    state.isDone = true;
  }

  /** Builds only these parts, ahead of the others. */
  async buildFirst(report: Report, names: readonly string[]): Promise<void> {
    if (!this.look().isDone) await this.make(names, report);
  }

  /** Comes when the file can be loaded, or at once when it is none of this step. */
  async ready(path: string): Promise<void> {
    if (this.look().isDone) return;
    await Promise.all([this.part(path), this.part(path.replace(/\.\w+$/, ''))]);
  }

  private look() {
    if (!this.state) {
      const wanted = drawnFrom(...this.sources);
      const stamp = CACHE + this.name;
      const [built, ...files] = existsSync(stamp) ? readFileSync(stamp, 'utf8').split('\n') : [''];
      this.state = { wanted, files, isDone: built === wanted && files.every((file) => existsSync(RESOURCES + file)) };
    }
    return this.state;
  }

  private parts(): Promise<Parts> {
    this.opened ??= this.open();
    return this.opened;
  }

  private async make(names: readonly string[], report: Report, together = 2 * WORKERS) {
    const made: string[][] = [];
    const left = names.entries();
    let done = 0;
    report(this.name, done, names.length);
    const makeOn = async () => {
      for (const [i, name] of left) {
        made[i] = await this.part(name);
        report(this.name, ++done, names.length);
      }
    };
    await Promise.all(Array.from({ length: together }, makeOn));
    return made.flat();
  }

  private async part(name: string): Promise<string[]> {
    const make = (await this.parts()).get(name);
    if (!make) return [];
    const making = this.begun.get(name) ?? make();
    this.begun.set(name, making);
    // One that fails now, as on a full disk, may succeed when it is asked for again.
    making.catch(() => this.begun.delete(name));
    return making;
  }
}
