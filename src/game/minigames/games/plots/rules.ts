import type { Cfg } from '../../../../core/config/tables';
import { draw, type Roll } from '../../run/random';

/** Slots of a plot; as many of a kind bloom together and go. */
export const SLOTS = 3;
export const EMPTY = 0;
/** After so many triples the next flowers come. */
const CLEARS = 2;
const DROPS = CLEARS * SLOTS;

export type PlotLevel = Pick<Cfg<'HGFarmLevel'>, 'flowerNum' | 'flowerCount' | 'farms' | 'flowerIds'>;
/** A flower of the queue that falls into a slot. */
export interface Drop {
  readonly slot: number;
  readonly flower: number;
}

/** Flowers on plots of three slots, and those that wait for room. Slots are counted through all plots. */
export class PlotBoard {
  readonly slots: number[];
  /** The next one is the first. */
  queue: number[] = [];
  private clears = 0;
  /** Flowers that didn't wait their turn. */
  private early = 0;

  constructor(
    { flowerNum, flowerCount, farms, flowerIds }: PlotLevel,
    private readonly roll: Roll,
  ) {
    const rest = [...flowerIds];
    const kinds = Array.from({ length: flowerNum }, () => draw(rest, roll));
    const flowers = kinds.flatMap((kind) => new Array<number>(flowerCount).fill(kind));
    this.slots = new Array<number>(farms.length * SLOTS).fill(EMPTY);
    const free = [...this.slots.keys()];
    // One slot stays free, so that there is a move.
    while (flowers.length > 0 && free.length > 1) this.slots[draw(free, roll)] = draw(flowers, roll);
    while (flowers.length > 0) this.queue.push(draw(flowers, roll));
  }

  /** Whether a flower can go from one slot to the other. */
  canMove(from: number, to: number): boolean {
    return this.slots[from] !== EMPTY && this.slots[to] === EMPTY;
  }

  move(from: number, to: number): void {
    this.slots[to] = this.slots[from];
    this.slots[from] = EMPTY;
  }

  /** Three of a kind leave their plot. Answers whether they did. */
  clear(plot: number): boolean {
    const [first, ...others] = this.slotsOf(plot).map((slot) => this.slots[slot]);
    if (first === EMPTY || others.some((flower) => flower !== first)) return false;
    for (const slot of this.slotsOf(plot)) this.slots[slot] = EMPTY;
    return true;
  }

  /** What comes down after a triple. */
  refill(): Drop[] {
    this.clears++;
    if (this.clears < CLEARS) return [];
    const drops: Drop[] = [];
    for (let left = DROPS - this.early; left > 0 && this.queue.length > 0; left--) {
      const slot = this.slots.indexOf(EMPTY);
      if (slot < 0) break;
      const flower = this.queue.shift()!;
      this.slots[slot] = flower;
      drops.push({ slot, flower });
    }
    this.clears = this.early = 0;
    return drops;
  }

  get isWon(): boolean {
    return this.slots.every((flower) => flower === EMPTY);
  }

  /** Brings three of a kind together, also out of the queue; what was in their way takes their places. Answers the plot. */
  gather(): number | undefined {
    const { slots, queue, roll } = this;
    const kinds = [...new Set(slots.filter((flower) => flower !== EMPTY))].sort((a, b) => a - b);
    if (kinds.length === 0) return undefined;
    const kind = kinds[roll(0, kinds.length - 1)];
    const [target, ...near] = slots.flatMap((flower, slot) => (flower === kind ? slot : []));
    const waiting = queue.flatMap((flower, place) => (flower === kind ? place : []));
    const plot = Math.floor(target / SLOTS);
    const sources = [
      ...near.map((slot) => ({ list: slots, place: slot })),
      ...waiting.map((place) => ({ list: queue, place })),
    ].slice(0, SLOTS - 1);
    for (const { list, place } of sources) list[place] = EMPTY;
    for (const [i, slot] of this.slotsOf(plot)
      .filter((one) => one !== target)
      .entries()) {
      const old = slots[slot];
      slots[slot] = kind;
      const source = sources[i];
      if (source && old !== EMPTY) source.list[source.place] = old;
    }
    this.queue = queue.filter((flower) => flower !== EMPTY);
    this.early += queue.length - this.queue.length;
    return plot;
  }

  /** All flowers change their places; as many as before lie on the plots. */
  shuffle(): void {
    const { slots, roll } = this;
    const pool = [...slots.filter((flower) => flower !== EMPTY), ...this.queue];
    const count = pool.length - this.queue.length;
    slots.fill(EMPTY);
    for (let i = 0; i < count; i++) {
      const open = Array.from({ length: slots.length / SLOTS }, (_, plot) =>
        this.slotsOf(plot).find((slot) => slots[slot] === EMPTY),
      ).filter((slot) => slot !== undefined);
      slots[open[roll(0, open.length - 1)]] = draw(pool, roll);
    }
    this.queue = pool;
  }

  slotsOf(plot: number): number[] {
    return [0, 1, 2].map((i) => plot * SLOTS + i);
  }
}
