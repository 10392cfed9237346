const DAY = 86_400_000;
/** Under this name the store keeps what time it was. */
const NAME = 'clock';
/** A time (ms) among the values of JSON. */
const TIME = /(?<=[:,[])\d{13}(?=[,}\]])/g;

/** Knows how late it has been, so that a clock that was ahead can be set right. */
export class ClockMark {
  /** Since when (ms) the clock has run without a jump of more than a day, and its latest time. */
  private since: number;
  private last: number;

  /**
   * Brings what is kept back to now when the clock was ahead: whatever has been noted since then is as long ago as it was,
   * and what grew goes on growing.
   */
  constructor(
    texts: Map<string, string>,
    private readonly now: () => number,
  ) {
    const time = now();
    const { since = time, last = time } = JSON.parse(texts.get(NAME) ?? '{}');
    const ahead = last - time;
    this.since = since;
    this.last = time;
    if (ahead <= 0) return;
    const back = (value: string) => String(Number(value) < since - DAY ? value : Number(value) - ahead);
    for (const [name, text] of texts) texts.set(name, text.replace(TIME, back));
  }

  /** To be kept with each change. */
  get entry(): [name: string, text: string] {
    const time = this.now();
    if (time > this.last + DAY) this.since = time;
    this.last = time;
    return [NAME, JSON.stringify({ since: this.since, last: this.last })];
  }
}
