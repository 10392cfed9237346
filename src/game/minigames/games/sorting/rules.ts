import { draw, type Roll } from '../../run/random';

/** Places in a cup. */
export const PLACES = 7;

export interface SortLevel {
  readonly flowerNum: number;
  readonly emptyNum: number;
  readonly flowerIds: readonly number[];
}
/** How many flowers go, or why none does. */
export interface Move {
  readonly count: number;
  readonly refusal?: 'full' | 'other';
}

/** Cups of flowers, each from its bottom up. Those on top go onto their like, or into an empty cup. */
export class SortBoard {
  readonly cups: number[][];
  private readonly kinds: number;
  /** The flowers that were brought together once. */
  private readonly finished = new Set<number>();

  constructor({ flowerNum, emptyNum, flowerIds }: SortLevel, roll: Roll) {
    const rest = [...flowerIds];
    const kinds = Array.from({ length: flowerNum }, () => draw(rest, roll));
    const flowers = kinds.flatMap((kind) => new Array<number>(PLACES).fill(kind));
    const full = kinds.map(() => Array.from({ length: PLACES }, () => draw(flowers, roll)));
    this.cups = [...full, ...Array.from({ length: emptyNum }, () => [])];
    this.kinds = flowerNum;
  }

  addCup(): void {
    this.cups.push([]);
  }

  /** How many equal flowers lie on top. */
  topRun(cup: number): number {
    const flowers = this.cups[cup];
    const below = flowers.findLastIndex((flower) => flower !== flowers.at(-1));
    return flowers.length - 1 - below;
  }

  canMove(from: number, to: number): Move {
    const [run, target] = [this.topRun(from), this.cups[to]];
    const room = PLACES - target.length;
    if (room === 0) return { count: run, refusal: 'full' };
    if (target.length > 0 && target.at(-1) !== this.cups[from].at(-1)) return { count: run, refusal: 'other' };
    return { count: Math.min(room, run) };
  }

  move(from: number, to: number, count: number): void {
    this.cups[to].push(...this.cups[from].splice(-count));
    if (this.isSorted(to)) this.finished.add(this.cups[to][0]);
  }

  /** Full, with one kind of flower. */
  isSorted(cup: number): boolean {
    const flowers = this.cups[cup];
    return flowers.length === PLACES && this.topRun(cup) === PLACES;
  }

  get isWon(): boolean {
    return this.finished.size >= this.kinds;
  }
}
