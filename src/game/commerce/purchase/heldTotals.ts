/**
 * The server may tell how much there is of something before the game has counted what was bought of it. Such totals wait,
 * so that goods count once, whichever comes first.
 */
export class HeldTotals {
  private readonly totals = new Map<number, number>();

  /** `isAwaited` tells whether an order still brings an item. */
  constructor(private readonly isAwaited: (itemId: number) => boolean) {}

  /** Keeps those that have to wait, and answers the others. */
  sift(totals: ReadonlyMap<number, number>): Map<number, number> {
    const rest = new Map(totals);
    for (const [id, total] of totals) {
      if (!this.isAwaited(id)) continue;
      this.totals.set(id, total);
      rest.delete(id);
    }
    return rest;
  }

  /** These were counted by themselves. */
  forget(ids: readonly number[]): void {
    for (const id of ids) this.totals.delete(id);
  }

  /** Gives back those for which nothing comes any more. */
  release(): Map<number, number> {
    const free = new Map([...this.totals].filter(([id]) => !this.isAwaited(id)));
    this.forget([...free.keys()]);
    return free;
  }
}
