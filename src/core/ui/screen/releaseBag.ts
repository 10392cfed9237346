/** Remembers how to undo what was set up, and undoes it all at once, the latest first. */
export class ReleaseBag {
  private entries: Array<() => void> = [];

  add(release: () => void): void {
    this.entries.push(release);
  }

  release(): void {
    for (const release of this.entries.splice(0).reverse()) release();
  }
}
