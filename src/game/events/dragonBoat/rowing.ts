import type { Cfg } from '../../../core/config/tables';
import type { Roll } from '../../minigames/run/random';

export type GameRules = Cfg<'MonopolyOther'>;

/** What can be pressed: a paddle that wants many taps, or a drum that wants to be held. */
export const Button = { none: -1, tap: 1, hold: 2 } as const;
export type Button = (typeof Button)[keyof typeof Button];

/** How far from their middles the buttons can be pressed. */
const REACH = { tap: 130, hold: 100 };
type Spot = { readonly x: number; readonly y: number };
const isNear = (a: Spot, b: Spot, reach: number) => Math.hypot(a.x - b.x, a.y - b.y) <= reach;

/** A race: one button after the other, for a while. Times are in ms. */
export class Rowing {
  readonly target: number;
  score = 0;
  shown: Button = Button.none;
  /** The paddle swings twice as fast. */
  isFast = false;
  private untilNext = 0;
  private source: Button | null = null;
  private since = 0;

  constructor(
    private readonly rules: GameRules,
    private readonly roll: Roll,
  ) {
    const [least, most] = rules.game1Target;
    this.target = roll(least, most);
  }

  get isWon(): boolean {
    return this.score >= this.target;
  }

  /** A second has passed. Answers for how long the next button shows when one is due, else 0. */
  second(): number {
    const { game1Pass, game1Rate, game1LongTime, game1ShortTime } = this.rules;
    if (--this.untilNext > 0) return 0;
    this.untilNext = game1Pass;
    const isHold = this.roll(1, 100) < game1Rate[0];
    this.shown = isHold ? Button.hold : Button.tap;
    return 1000 * (isHold ? game1LongTime : game1ShortTime);
  }

  /** Nobody has pressed it any longer. */
  hide(): void {
    this.isFast = false;
    this.shown = Button.none;
  }

  /** Answers whether something was pressed: it is held from now on. */
  press(at: Spot, tap: Spot, hold: Spot, now: number): boolean {
    if (this.shown === Button.none) return false;
    if (isNear(at, tap, REACH.tap)) this.source = Button.tap;
    else if (isNear(at, hold, REACH.hold)) this.source = Button.hold;
    else return false;
    this.since = now;
    return true;
  }

  /** It has been held for one more period. Answers whether that counts, and goes on. */
  hold(): boolean {
    if (this.shown !== Button.hold) return false;
    this.isFast = true;
    this.score += this.rules.game1LongScore;
    this.since += this.rules.game1LongPass;
    return true;
  }

  /** Answers whether the paddle slows down. */
  release(now: number): boolean {
    if (now - this.since >= this.rules.game1LongPass) {
      this.isFast = false;
      return true;
    }
    if (this.shown === Button.tap && this.source === Button.tap) {
      this.isFast = true;
      this.source = null;
      this.score += this.rules.game1ShortScore;
    }
    return false;
  }
}
