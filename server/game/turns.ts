import type { Store } from '../store/store';
import type { Kept } from './kept';

/**
 * What is done as one: a request, with all that comes of it at once. Either everything of it stays, or nothing, and nobody
 * hears of what may still be refused, or get lost.
 */
export class Turns {
  /** Counts them. */
  number = 0;
  /** Whose state the running one may have changed. */
  private touched = new Set<Kept>();
  /** One may call for others; the outermost hands all changes to the store. */
  private depth = 0;
  private changes = new Map<string, string | null>();
  /** What clients hear of it, in its order. */
  private news: (() => void)[] = [];
  /** What others hear once the answer has left. */
  private outbox: (() => void)[] = [];

  constructor(
    private readonly store: Store,
    /** Hears of those of whom nothing is kept any more. */
    private readonly drop: (one: Kept) => void,
  ) {}

  touch<T extends Kept>(one: T | undefined): T | undefined {
    if (one) this.touched.add(one);
    return one;
  }

  take<T>(owner: Kept, work: () => T): T {
    const { touched: outer, outbox, news } = this;
    const [left, told] = [outbox.length, news.length];
    const touched = new Set<Kept>([owner]);
    this.touched = touched;
    if (this.depth++ === 0) this.number++;
    try {
      const result = work();
      for (const one of touched) {
        one.keep(this.changes);
        if (one.isGone) this.drop(one);
      }
      return result;
    } catch (error) {
      for (const one of touched) {
        one.undo();
        // It came with this turn.
        if (one.isNew) this.drop(one);
      }
      outbox.length = left;
      news.length = told;
      throw error;
    } finally {
      this.touched = outer;
      if (--this.depth === 0) {
        this.store.keep(this.changes);
        this.changes = new Map();
        for (const tell of news.splice(0)) this.store.afterwards(tell);
      }
    }
  }

  tell(work: () => void): void {
    if (this.depth > 0) this.news.push(work);
    else this.store.afterwards(work);
  }

  afterwards(tell: () => void): void {
    this.outbox.push(tell);
  }

  /** What waited for the answer to leave; nothing while a turn runs. */
  takeOutbox(): (() => void)[] {
    return this.depth > 0 ? [] : this.outbox.splice(0);
  }
}
