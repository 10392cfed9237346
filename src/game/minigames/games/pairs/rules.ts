import { draw, type Roll } from '../../run/random';

/** Cards that lie face down, each flower an even number of times. Cells are counted from 0. */
export class PairsBoard {
  readonly cells: readonly number[];
  /** The card that was turned up alone. */
  first: number | null = null;
  private readonly matched = new Set<number>();

  /** Flowers may come more than once: any two cards that are equal match. */
  constructor(size: number, flowers: readonly number[], roll: Roll) {
    const cards: number[] = [];
    while (cards.length < size) {
      const flower = flowers[roll(0, flowers.length - 1)];
      cards.push(flower, flower);
    }
    this.cells = Array.from({ length: size }, () => draw(cards, roll));
  }

  canTurn(cell: number): boolean {
    return cell !== this.first && !this.matched.has(cell);
  }

  /** Both cards are up: they match, or are turned back. */
  match(cell: number): boolean {
    const { first, cells } = this;
    this.first = null;
    if (first === null || cells[first] !== cells[cell]) return false;
    this.matched.add(first).add(cell);
    return true;
  }

  get isCleared(): boolean {
    return this.matched.size === this.cells.length;
  }
}

/** Where the middle of a card lies, row by row. */
export function placeOf(
  cell: number,
  { numX, numY }: { numX: number; numY: number },
  { width, height }: { width: number; height: number },
): { x: number; y: number } {
  return {
    x: ((cell % numX) + 0.5) * (width / numX),
    y: (Math.floor(cell / numX) + 0.5) * (height / numY),
  };
}
