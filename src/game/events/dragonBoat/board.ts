import type { Cfg } from '../../../core/config/tables';

/** What happens to a boat that stops on a cell. The others only give something, or nothing. */
export const CellKind = { game: 4, story: 5, leap: 6, wind: 7, rest: 8 } as const;

export type Cell = Pick<Cfg<'Monopoly'>, 'girdId' | 'typeGrid' | 'targetGrid'>;

/** The first map has a small die. */
const FIRST_MAP = 1;
export const facesOf = (mapType: number): number => (mapType === FIRST_MAP ? 4 : 6);

/** How many dice a throw may take; rewards are as many times as large. */
export const STAKES = [1, 5, 10] as const;

/** The cells of one map, in a ring by their numbers. */
export class Track<C extends Cell = Cell> {
  private readonly cells: ReadonlyMap<number, C>;
  readonly first: number;
  readonly last: number;

  constructor(cells: readonly C[]) {
    this.cells = new Map(cells.map((cell) => [cell.girdId, cell]));
    this.first = Math.min(...this.cells.keys());
    this.last = Math.max(...this.cells.keys());
  }

  cell(id: number): C | undefined {
    return this.cells.get(id);
  }

  after(id: number): number {
    return id === this.last ? this.first : id + 1;
  }

  /** Where a boat comes by a throw, and whether it begins a new round on the way. */
  row(from: number, roll: number): { stop: number; isRound: boolean } {
    let stop = from;
    let isRound = false;
    for (let i = 0; i < roll; i++) {
      isRound ||= stop === this.last;
      stop = this.after(stop);
    }
    return { stop, isRound };
  }

  /**
   * The cells over which a boat is carried on from where it stopped. `wind` says where the wind blows it, if it does. A
   * cell that it has been on already holds it.
   */
  drift(stop: number, wind: (cell: C) => number): number[] {
    const way = [stop];
    for (;;) {
      const cell = this.cell(way[way.length - 1]);
      const kind = cell?.typeGrid;
      const next = !cell ? 0 : kind === CellKind.leap ? cell.targetGrid : kind === CellKind.wind ? wind(cell) : 0;
      if (!this.cells.has(next) || way.includes(next)) return way;
      way.push(next);
    }
  }
}

/** One thing after the other that a throw makes the boat do. */
export type Move =
  | { readonly does: 'row' | 'drift'; readonly to: number }
  /** A round is complete: the player chooses between this map and the next. */
  | { readonly does: 'ask' }
  | { readonly does: 'game' }
  | { readonly does: 'story'; readonly id: number };

export interface Throw {
  /** The cell where the rowing ends. */
  readonly stop: number;
  /** Where the boat lies when all is over. */
  readonly end: number;
  readonly mayLeave: boolean;
  readonly storyId: number;
}

/** What the boat does after a throw. Behind a question it waits for the answer: the rest is planned from there. */
export function planMoves(track: Track, from: number, { stop, end, mayLeave, storyId }: Throw): Move[] {
  if (!track.cell(stop) || !track.cell(from)) return [];
  const moves: Move[] = [];
  for (let at = from; at !== stop; ) {
    const isRound = at === track.last;
    at = track.after(at);
    moves.push({ does: 'row', to: at });
    if (isRound && mayLeave) return [...moves, { does: 'ask' }];
  }
  const way = track.drift(stop, () => end);
  for (const to of way.slice(1)) moves.push({ does: 'drift', to });
  const kind = track.cell(way[way.length - 1])?.typeGrid;
  if (kind === CellKind.game) moves.push({ does: 'game' });
  if (kind === CellKind.story && storyId) moves.push({ does: 'story', id: storyId });
  return moves;
}
