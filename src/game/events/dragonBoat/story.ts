import type { Cfg } from '../../../core/config/tables';

type Line = Pick<Cfg<'DBCarton'>, 'index' | 'step' | 'type' | 'jumpTo' | 'choose'>;
const CHOICE = 3;
const OVER = -1;

/** A dialogue, line by line. The answers of the player decide how it goes on, and what it brings. */
export class Story<L extends Line = Line> {
  /** The line to which the last answer has led, by its key; 0 before. */
  answer = 0;
  private place = 0;

  constructor(private readonly lines: readonly L[]) {}

  /** None when it is over. */
  get line(): L | undefined {
    return this.lines[this.place];
  }

  get isChoice(): boolean {
    return this.line?.type === CHOICE;
  }

  private find(step: number): number {
    return this.lines.findIndex((line) => line.step === step);
  }

  /** A line that leads nowhere stays. */
  goOn(): void {
    if (!this.line || this.isChoice) return;
    const [step] = this.line.jumpTo;
    const next = step === undefined ? OVER : this.find(step);
    if (step === undefined || next !== OVER) this.place = next;
  }

  choose(answer: number): void {
    const found = this.find(this.line?.jumpTo[answer] ?? 0);
    if (found === OVER) return;
    this.place = found;
    this.answer = this.lines[found].index;
  }
}
