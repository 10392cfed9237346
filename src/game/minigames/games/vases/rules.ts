import type { Cfg } from '../../../../core/config/tables';
import { draw, type Roll } from '../../run/random';

/** Where bunches lie. */
export const BUNCHES = 28;

export interface Bunch {
  readonly flower: number;
  count: number;
}
export interface Vase {
  readonly flower: number;
  readonly need: number;
  has: number;
}
export type VaseRow = Pick<
  Cfg<'HGFlower'>,
  'showNum' | 'showMin' | 'showMax' | 'flowerNum' | 'flowerMin' | 'flowerMax' | 'flowerCount' | 'flowerIds'
>;

/** Bunches of flowers, and the vases that ask for some of them. */
export class VaseBoard {
  readonly bunches: readonly (Bunch | undefined)[];
  readonly vases: readonly Vase[];

  constructor(row: VaseRow, roll: Roll) {
    const rest = [...row.flowerIds];
    const kinds = Array.from({ length: row.showNum }, () => draw(rest, roll));
    this.bunches = lay(kinds, row, roll);
    const needs = share(row, roll);
    this.vases = needs.map((need, i) => ({ flower: kinds[i], need, has: 0 }));
  }

  /** Puts a stem of a bunch into a vase, if it asks for it. */
  put(bunch: number, vase: number): boolean {
    const [from, to] = [this.bunches[bunch], this.vases[vase]];
    if (!from || from.count === 0 || from.flower !== to.flower || to.has >= to.need) return false;
    from.count--;
    to.has++;
    return true;
  }

  get full(): number {
    return this.vases.filter(({ has, need }) => has >= need).length;
  }

  get isWon(): boolean {
    return this.full === this.vases.length;
  }
}

/** Cuts the flowers into as many bunches as there are places, if they can be cut so often. */
function lay(kinds: readonly number[], { showMin, showMax }: VaseRow, roll: Roll): (Bunch | undefined)[] {
  const bunches = new Array<Bunch | undefined>(BUNCHES).fill(undefined);
  const free = [...bunches.keys()];
  const piles: Bunch[] = kinds.map((flower) => ({ flower, count: showMax }));
  const place = (pile: Bunch) => {
    bunches[draw(free, roll)] = pile;
  };
  while (piles.length > 0 && piles.length < free.length) {
    const pile = piles[roll(0, piles.length - 1)];
    const cut = { flower: pile.flower, count: roll(showMin, pile.count - 1) };
    pile.count -= cut.count;
    if (pile.count <= showMin) place(piles.splice(piles.indexOf(pile), 1)[0]);
    if (cut.count <= showMin) place(cut);
    else piles.push(cut);
  }
  while (piles.length > 0 && free.length > 0) place(draw(piles, roll));
  return bunches;
}

function share({ flowerNum, flowerMin, flowerMax, flowerCount }: VaseRow, roll: Roll): number[] {
  const needs = new Array<number>(flowerNum).fill(flowerMin);
  for (let left = flowerCount - flowerNum * flowerMin; left > 0; left--) {
    const open = needs.flatMap((need, vase) => (need < flowerMax ? vase : []));
    if (open.length === 0) break;
    needs[open[roll(0, open.length - 1)]]++;
  }
  return needs;
}
