const PAUSE = 60_000;

/** For what anybody can bring about as often as he likes: writes a line a minute, and counts the rest. */
export class RareLog {
  private count = 0;
  private next = 0;

  constructor(private readonly log: (text: string, error?: unknown) => void) {}

  note(text: string, now: number, error?: unknown): void {
    this.count++;
    if (now < this.next) return;
    this.log(this.count > 1 ? `${text}; ${this.count - 1} more such lines were left out` : text, error);
    this.count = 0;
    this.next = now + PAUSE;
  }
}
