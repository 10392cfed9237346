import { draw, type Roll, shuffled } from '../run/random';

export interface Spot {
  readonly x: number;
  readonly y: number;
}
/** A tile of a layout, as the tables have it. */
export interface TilePlace {
  readonly index: number;
  readonly floor: number;
  readonly mapX: number;
  readonly mapY: number;
}
export interface TileKinds {
  /** How many kinds of flowers there are, and how many tiles each has at least. */
  readonly deleteType: number;
  readonly deleteCount: number;
}

export const TRAY = 7;
const TRIPLE = 3;
/** Tiles that lie closer than this cover each other. */
const COVERS = { x: 85, y: 88 };

/** Tiles in layers, and the tray in which three of a kind clear each other. */
export class TileBoard {
  /** What each tile shows; a cleared one is gone. */
  readonly flowers = new Map<number, number>();
  /** Those in the tray, as they came. */
  readonly tray: number[] = [];
  private readonly places = new Map<number, Spot & { floor: number }>();
  /** Taken since the last triple, the last one at the end. */
  private history: number[] = [];

  /** `lifted` are the places over the tray to which tiles are lifted out of it. */
  constructor(
    layout: readonly TilePlace[],
    kinds: TileKinds,
    onOffer: readonly number[],
    private readonly lifted: readonly Spot[],
    private readonly roll: Roll,
  ) {
    const flowers = deal(layout.length, kinds, onOffer, roll);
    for (const [i, { index, floor, mapX, mapY }] of layout.entries()) {
      this.places.set(index, { x: mapX, y: mapY, floor });
      this.flowers.set(index, flowers[i]);
    }
  }

  /** On the board and in the tray. */
  get left(): number {
    return this.flowers.size;
  }

  get isFull(): boolean {
    return this.tray.length >= TRAY;
  }

  get canUndo(): boolean {
    return this.history.some((tile) => this.tray.includes(tile));
  }

  placeOf(tile: number): Spot & { floor: number } {
    return this.places.get(tile)!;
  }

  isOnBoard(tile: number): boolean {
    return this.flowers.has(tile) && !this.tray.includes(tile);
  }

  /** The tiles of the board, the lowest first. */
  get stack(): number[] {
    return [...this.flowers.keys()]
      .filter((tile) => !this.tray.includes(tile))
      .sort((a, b) => this.placeOf(a).floor - this.placeOf(b).floor || a - b);
  }

  isCovered(tile: number): boolean {
    const { x, y, floor } = this.placeOf(tile);
    return [...this.flowers.keys()].some((other) => {
      const place = this.placeOf(other);
      const isOver = place.floor > floor && Math.abs(place.x - x) < COVERS.x && Math.abs(place.y - y) < COVERS.y;
      return isOver && !this.tray.includes(other);
    });
  }

  canTake(tile: number): boolean {
    return !this.isFull && this.isOnBoard(tile) && !this.isCovered(tile);
  }

  /** Answers its place in the tray. */
  take(tile: number): number {
    this.history.push(tile);
    return this.tray.push(tile) - 1;
  }

  /** Three of a kind leave the tray: answers where they lay, or nothing. */
  clearTriple(): number[] {
    const { tray, flowers } = this;
    const kind = tray
      .map((tile) => flowers.get(tile))
      .find((flower, _, all) => all.filter((one) => one === flower).length >= TRIPLE);
    if (kind === undefined) return [];
    const slots = tray.flatMap((tile, slot) => (flowers.get(tile) === kind ? slot : [])).slice(0, TRIPLE);
    const gone = slots.map((slot) => tray[slot]);
    for (const tile of gone) {
      tray.splice(tray.indexOf(tile), 1);
      flowers.delete(tile);
    }
    this.history = [];
    return slots;
  }

  /** The tile that came last goes back to where it lay. Answers it and its place in the tray. */
  undo(): { tile: number; slot: number } | undefined {
    const tile = this.history.findLast((one) => this.tray.includes(one));
    if (tile === undefined) return undefined;
    const slot = this.tray.indexOf(tile);
    this.history = this.history.slice(0, this.history.lastIndexOf(tile));
    this.tray.splice(slot, 1);
    return { tile, slot };
  }

  /** The first three of the tray are laid over it, each where the fewest lie. Answers them in their order. */
  lift(): number[] {
    const tiles = this.tray.splice(0, TRIPLE);
    for (const tile of tiles) {
      const heights = this.lifted.map((spot) => this.heightAt(spot, tiles.slice(tiles.indexOf(tile))));
      const lowest = heights.indexOf(Math.min(...heights));
      this.places.set(tile, { ...this.lifted[lowest], floor: heights[lowest] + 1 });
    }
    return tiles;
  }

  /** The tiles that lie on the board change their flowers. */
  shuffle(): void {
    const tiles = this.stack;
    const flowers = shuffled(
      tiles.map((tile) => this.flowers.get(tile)!),
      this.roll,
    );
    for (const [i, tile] of tiles.entries()) this.flowers.set(tile, flowers[i]);
    this.history = [];
  }

  private heightAt({ x, y }: Spot, without: readonly number[]): number {
    const floors = [...this.flowers.keys()]
      .filter((tile) => !this.tray.includes(tile) && !without.includes(tile))
      .map((tile) => this.placeOf(tile))
      .filter((place) => place.x === x && place.y === y)
      .map(({ floor }) => floor);
    return Math.max(0, ...floors);
  }
}

/** Each kind comes as often as it must; what is still missing comes in triples. */
function deal(count: number, { deleteType, deleteCount }: TileKinds, onOffer: readonly number[], roll: Roll): number[] {
  const rest = [...onOffer];
  const kinds = Array.from({ length: Math.min(deleteType, rest.length) }, () => draw(rest, roll));
  const pool = kinds.flatMap((kind) => new Array<number>(deleteCount).fill(kind));
  while (pool.length < count) pool.push(...new Array<number>(TRIPLE).fill(kinds[roll(0, kinds.length - 1)]));
  return Array.from({ length: count }, () => draw(pool, roll));
}

/** One of the layouts of a table. */
export function oneLayout<T extends { readonly mapId: number }>(rows: readonly T[], roll: Roll): T[] {
  const maps = [...new Set(rows.map(({ mapId }) => mapId))];
  const map = maps[roll(0, maps.length - 1)];
  return rows.filter(({ mapId }) => mapId === map);
}
