import { guarded } from '../display/guard';

type Listener = { fn: Function; owner: unknown };

/** A set of pages. Children follow the selected page in what they show and where they stand. */
export class Controller {
  previousIndex = 0;
  /** Children that follow this controller; they turn before the listeners hear of it. */
  readonly followers: ((page: number) => void)[] = [];
  private listeners: Listener[] = [];
  private index: number;

  constructor(
    readonly name: string,
    readonly pages: readonly string[],
    selected = 0,
  ) {
    this.index = selected;
  }

  get pageCount(): number {
    return this.pages.length;
  }

  get selectedIndex(): number {
    return this.index;
  }
  set selectedIndex(value: number) {
    const index = Math.trunc(Number(value)) || 0;
    if (index === this.index) return;
    this.previousIndex = this.index;
    this.index = index;
    for (const follow of this.followers) follow(index);
    for (const { fn, owner } of [...this.listeners]) guarded('controller', fn, owner, [this]);
  }

  get selectedPage(): string {
    return this.pages[this.index] ?? '';
  }
  set selectedPage(name: string) {
    const index = this.pages.indexOf(name);
    if (index >= 0) this.selectedIndex = index;
  }

  onChanged(fn: Function, owner?: unknown): void {
    this.offChanged(fn, owner);
    this.listeners.push({ fn, owner });
  }

  offChanged(fn: Function, owner?: unknown): void {
    this.listeners = this.listeners.filter((one) => one.fn !== fn || one.owner !== owner);
  }
}
