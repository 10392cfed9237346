/** Counts messages from 0. */
export class SeqNumGenerator {
  private next = 0;

  /**
   * Hands out the current number, then counts on: 0, 1, 2.
   */
  nextSeq(): number {
    return this.next++;
  }

  resetGenerator(): this {
    this.next = 0;
    return this;
  }
}
