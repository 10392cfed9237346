import type { Cfg } from '../../../../core/config/tables';
import { randomParts } from '../../../../widgets/render/numbers';
import { draw, type Roll, shuffled } from '../../run/random';

type Row = Pick<Cfg<'HappyParadiseV2'>, 'findNeedF' | 'findPassF' | 'findAllF' | 'findShowF' | 'findByF' | 'findInF'>;

/** Among which flowers the wanted ones hide, and how many of each are still to be found. */
export class FindBoard {
  /** How often each wanted flower is to be found, by its id, in their order. */
  readonly needed: ReadonlyMap<number, number>;
  readonly cells: readonly number[];
  private readonly missing: Map<number, number>;
  private readonly found = new Set<number>();

  constructor(row: Row, flowers: readonly number[], roll: Roll) {
    this.needed = wanted(row, flowers, roll);
    this.missing = new Map(this.needed);
    this.cells = deal(row, flowers, [...this.needed.keys()], roll);
  }

  missingOf(flower: number): number {
    return this.missing.get(flower) ?? 0;
  }

  isFound(cell: number): boolean {
    return this.found.has(cell);
  }

  /** Answers whether the flower of the cell was one to find. */
  take(cell: number): boolean {
    const flower = this.cells[cell];
    const missing = this.missingOf(flower);
    if (missing === 0 || this.found.has(cell)) return false;
    this.missing.set(flower, missing - 1);
    this.found.add(cell);
    return true;
  }

  get isComplete(): boolean {
    return [...this.missing.values()].every((count) => count === 0);
  }
}

function wanted({ findNeedF, findPassF, findAllF }: Row, flowers: readonly number[], roll: Roll): Map<number, number> {
  const counts = randomParts(findNeedF, findPassF[0], findPassF[1], findAllF, roll);
  const rest = [...flowers];
  return new Map(counts.map((count): [number, number] => [draw(rest, roll), count]).sort(([a], [b]) => a - b));
}

/** Each kind fills as many cells as its share says. The wanted ones are all there. */
function deal(
  { findShowF, findByF, findInF }: Row,
  flowers: readonly number[],
  targets: readonly number[],
  roll: Roll,
): number[] {
  const shares = randomParts(findShowF, findByF[0], findByF[1], findInF, roll);
  const others = shuffled(
    flowers.filter((flower) => !targets.includes(flower)),
    roll,
  );
  const kinds = [...targets, ...others].slice(0, findShowF);
  return shuffled(
    kinds.flatMap((flower) => new Array<number>(draw(shares, roll)).fill(flower)),
    roll,
  );
}
