import { draw, type Roll } from '../../minigames/run/random';
import type { GameRules } from './rowing';

const PICTURES = 10;

/** Some of the pictures, in any order. */
function drawn(count: number, roll: Roll): number[] {
  const pool = Array.from({ length: PICTURES }, (_, i) => i + 1);
  return Array.from({ length: Math.min(count, PICTURES) }, () => draw(pool, roll));
}

/** A row of pictures is shown, and the player looks for them one after the other. */
export class Picking {
  readonly target: number;
  score = 0;
  /** The turns that are over. */
  turn = 0;
  row: readonly number[] = [];
  /** How many of the row were found. */
  found = 0;
  /** The picture of each button. */
  buttons: readonly number[] = [];

  constructor(
    private readonly rules: GameRules,
    private readonly roll: Roll,
  ) {
    const [least, most] = rules.game2Target;
    this.target = roll(least, most);
    this.begin();
  }

  get isWon(): boolean {
    return this.score >= this.target;
  }

  get isOver(): boolean {
    return this.turn >= this.rules.game2MaxTurn;
  }

  private begin(): void {
    const [least, most] = this.rules.game2Num;
    this.row = drawn(this.roll(least, most), this.roll);
    this.found = 0;
    this.buttons = drawn(PICTURES, this.roll);
  }

  /** Only the next picture of the row counts; any other does no harm. */
  pick(button: number): 'wrong' | 'right' | 'complete' {
    if (this.isOver || this.buttons[button] !== this.row[this.found]) return 'wrong';
    this.found++;
    this.score += this.rules.game2Score;
    if (this.found < this.row.length) return 'right';
    this.next();
    return 'complete';
  }

  /** The row is complete, or its time is up. */
  next(): void {
    this.turn++;
    if (!this.isOver) this.begin();
  }
}
