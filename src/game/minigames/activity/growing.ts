import type { Roll } from '../run/random';

export const SIDE = 4;
/** Two tiles of the last step stay as they are. */
export const TOP = 10;
/** Even a board full of the last step isn't worth more. */
export const mostPoints = SIDE * SIDE * (TOP - 1) * 2 ** (TOP - 1);
/** A round begins with so many tiles. */
export const BEGIN = 2;
/** How long a tile takes from cell to cell (ms). */
export const CELL_TIME = 79;
export const MoveDirection = { Up: 1, Down: 2, Left: 3, Right: 4 } as const;
export type MoveDirection = (typeof MoveDirection)[keyof typeof MoveDirection];

/** A tile and its cell; the first of a row or a column is 1. */
export interface MoveItem {
  value: number;
  posX: number;
  posY: number;
}
/** A tile has gone to another cell. */
export interface Travel {
  readonly item: MoveItem;
  /** How many cells it has passed. */
  readonly cells: number;
  /** The equal one that lay there: the two have become one of the next step. */
  readonly met?: MoveItem;
  /** What that is worth. */
  readonly points: number;
}

/**
 * The most that can be won in so many ms. Each stroke takes its time and brings two tiles at best, and none of them is
 * worth more than 4; a tile of the highest step that all of them could make has brought the most points for its worth.
 */
export function mostIn(ms: number): number {
  const worth = 4 * (BEGIN + 2 * Math.floor(Math.max(0, ms) / CELL_TIME));
  return Math.min(mostPoints, Math.floor((worth * (Math.min(TOP, Math.log2(worth)) - 1)) / 2));
}

/** The cell so many steps from the edge towards which all tiles go. */
function cellOf(direction: MoveDirection, line: number, steps: number): [posX: number, posY: number] {
  const { Up, Down, Left } = MoveDirection;
  if (direction === Up) return [line, 1 + steps];
  if (direction === Down) return [line, SIDE - steps];
  return [direction === Left ? 1 + steps : SIDE - steps, line];
}

/** Tiles that all slide one way, and grow where two equal ones meet. */
export class GrowingBoard {
  readonly items = new Set<MoveItem>();

  constructor(private readonly roll: Roll) {}

  /** A new tile, if there is room. */
  add(): MoveItem | undefined {
    const free: [number, number][] = [];
    for (let x = 1; x <= SIDE; x++) for (let y = 1; y <= SIDE; y++) if (!this.at(x, y)) free.push([x, y]);
    if (free.length === 0) return undefined;
    const [posX, posY] = free[this.roll(0, free.length - 1)];
    const item = { value: this.roll(1, 10) === 1 ? 2 : 1, posX, posY };
    this.items.add(item);
    return item;
  }

  /** Answers which tiles have moved. Each grows once at most. */
  move(direction: MoveDirection): Travel[] {
    return Array.from({ length: SIDE }, (_, i) => this.slide(direction, i + 1)).flat();
  }

  get canMove(): boolean {
    return this.items.size < SIDE * SIDE || [...this.items].some((item) => this.hasPartner(item));
  }

  private slide(direction: MoveDirection, line: number): Travel[] {
    const travels: Travel[] = [];
    let last: MoveItem | undefined;
    let place = 0;
    for (let steps = 0; steps < SIDE; steps++) {
      const item = this.at(...cellOf(direction, line, steps));
      if (!item) continue;
      const met = last?.value === item.value && item.value < TOP ? last : undefined;
      const target = met ? place - 1 : place++;
      last = met ? undefined : item;
      if (target === steps) continue;
      [item.posX, item.posY] = cellOf(direction, line, target);
      travels.push({ item, met, cells: steps - target, points: met ? 2 ** item.value : 0 });
      if (!met) continue;
      this.items.delete(met);
      item.value++;
    }
    return travels;
  }

  private hasPartner({ posX, posY, value }: MoveItem): boolean {
    return value < TOP && [this.at(posX + 1, posY), this.at(posX, posY + 1)].some((next) => next?.value === value);
  }

  private at(x: number, y: number): MoveItem | undefined {
    for (const item of this.items) if (item.posX === x && item.posY === y) return item;
    return undefined;
  }
}
