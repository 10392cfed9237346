import type { Cfg } from '../../../../core/config/tables';
import { draw, type Roll } from '../../run/random';

/** Places in a layer; three of a kind side by side go. */
export const SLOTS = 3;
export const LAYERS = 3;
export const EMPTY = 0;
const NONE = -1;

export type CupLevel = Pick<Cfg<'HGThreeLevel'>, 'flowerNum' | 'flowerCount' | 'cups' | 'num1' | 'num2' | 'flowerIds'>;
type Layer = number[];
interface Place {
  readonly cup: number;
  readonly layer: number;
  readonly slot: number;
}

const isBare = (layer: Layer): boolean => layer.every((flower) => flower === EMPTY);

/** Flowers in cups, three layers deep. Only the foremost layer of a cup that has any can be reached. */
export class CupBoard {
  /** By cup, layer (the foremost first) and slot. */
  cups: Layer[][];

  constructor(
    { flowerNum, flowerCount, cups, num1, num2, flowerIds }: CupLevel,
    private readonly roll: Roll,
  ) {
    const rest = [...flowerIds];
    const kinds = Array.from({ length: flowerNum }, () => draw(rest, roll));
    this.cups = cups.map(bareCup);
    this.deal(
      kinds.flatMap((kind) => new Array<number>(flowerCount).fill(kind)),
      [num1, num2],
    );
  }

  /** The layer that can be reached; -1 in an empty cup. */
  topOf(cup: number): number {
    return this.cups[cup].findIndex((layer) => !isBare(layer));
  }

  /** What can be taken out of a slot. */
  flowerAt(cup: number, slot: number): number {
    return this.cups[cup][this.topOf(cup)]?.[slot] ?? EMPTY;
  }

  canMove(from: number, to: number): boolean {
    const top = this.topOf(to);
    return from !== to && (top === NONE || this.cups[to][top].includes(EMPTY));
  }

  move(from: number, slot: number, to: number): void {
    const [source, target] = [this.cups[from][this.topOf(from)], this.cups[to][Math.max(0, this.topOf(to))]];
    target[target.indexOf(EMPTY)] = source[slot];
    source[slot] = EMPTY;
  }

  /** The flower that stands three times in front; nothing otherwise. */
  tripleOf(cup: number): number {
    const [first, ...others] = this.cups[cup][Math.max(0, this.topOf(cup))];
    return others.every((flower) => flower === first) ? first : EMPTY;
  }

  clear(cup: number): void {
    this.cups[cup][this.topOf(cup)].fill(EMPTY);
  }

  get left(): number {
    return this.cups.flat(2).filter((flower) => flower !== EMPTY).length;
  }

  /** Brings three of a kind together in front of a cup; what stood in their way takes their places. Answers the cup. */
  gather(): number | undefined {
    const { cups, roll } = this;
    const filled = [...cups.keys()].filter((cup) => this.topOf(cup) !== NONE);
    if (filled.length === 0) return undefined;
    const cup = filled[roll(0, filled.length - 1)];
    const layer = this.topOf(cup);
    const target = cups[cup][layer];
    const slots = target.flatMap((flower, slot) => (flower === EMPTY ? [] : slot));
    const chosen = slots[roll(0, slots.length - 1)];
    const kind = target[chosen];
    const isSame = (place: Place) => place.cup === cup && place.layer === layer;
    const copies = this.placesOf(kind).filter((place) => !(isSame(place) && place.slot === chosen));
    const first = roll(0, copies.length - 1);
    // Those that stand in the layer already stay, whatever was drawn.
    const [near, far] = [copies.filter(isSame), [...copies.slice(first), ...copies.slice(0, first)]];
    const sources = far.filter((place) => !isSame(place)).slice(0, SLOTS - 1 - near.length);
    for (const slot of target.keys()) {
      if (target[slot] === kind) continue;
      const source = sources.shift()!;
      cups[source.cup][source.layer][source.slot] = target[slot];
      target[slot] = kind;
    }
    return cup;
  }

  /** All change their places. As many as before can be reached, and as many lie behind them. */
  shuffle(): void {
    const layers = this.cups.map((cup) => cup.filter((layer) => !isBare(layer)));
    const count = (depth: number) =>
      layers.reduce((sum, cup) => sum + (cup[depth]?.filter((flower) => flower !== EMPTY).length ?? 0), 0);
    // There is room for a move.
    const numbers = [Math.min(count(0), SLOTS * layers.length - 1), count(1)];
    const flowers = this.cups.flat(2).filter((flower) => flower !== EMPTY);
    this.cups = this.cups.map(bareCup);
    this.deal(flowers, numbers);
  }

  private deal(flowers: number[], numbers: readonly number[]): void {
    for (const [layer, number] of [...numbers, flowers.length].entries()) {
      for (let i = 0; i < number && flowers.length > 0; i++) this.place(layer, draw(flowers, this.roll));
    }
  }

  /** Into one of the cups that have the fewest in the layer: a cup that is bare in front could show a full row. */
  private place(layer: number, flower: number): void {
    const count = (flowers: Layer) => flowers.filter((one) => one !== EMPTY).length;
    for (const depth of [layer, 0, 1, 2]) {
      const rows = this.cups.map((cup) => cup[depth]);
      const fewest = Math.min(...rows.map(count));
      if (fewest === SLOTS) continue;
      const open = rows.filter((row) => count(row) === fewest);
      const row = open[this.roll(0, open.length - 1)];
      row[row.indexOf(EMPTY)] = flower;
      return;
    }
  }

  private placesOf(kind: number): Place[] {
    return this.cups.flatMap((layers, cup) =>
      layers.flatMap((flowers, layer) =>
        flowers.flatMap((flower, slot) => (flower === kind ? { cup, layer, slot } : [])),
      ),
    );
  }
}

const bareCup = (): Layer[] => Array.from({ length: LAYERS }, () => new Array<number>(SLOTS).fill(EMPTY));
