import type { Dictionary } from '../framework/collections/dictionary';
import { ConfigMgr } from './gameData';
import type { Cfg, TableName } from './tables';

export type Key = string | number;
export type RankTable = 'RankFlower' | 'RankCultivate' | 'RankWater' | 'RankToft';
type Column<N extends TableName> = keyof Cfg<N> & string;

/** How client and server read the game's tables. Each is built at its first use and kept. */
export class TableStore {
  private readonly kept = new Map<TableName, Dictionary>();
  private readonly lists = new Map<TableName, readonly object[]>();
  private readonly groups = new Map<string, Map<number, object[]>>();

  constructor(private readonly source = ConfigMgr.me) {}

  table<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    let table = this.kept.get(name);
    if (!table) {
      table = this.source.getBean(name);
      this.kept.set(name, table);
    }
    return table;
  }

  row<N extends TableName>(name: N, key: Key): Cfg<N> | undefined {
    return this.table(name).getValue(key);
  }

  /** All rows, by ascending key. */
  rows<N extends TableName>(name: N): readonly Cfg<N>[] {
    let list = this.lists.get(name);
    if (!list) {
      list = this.table(name).getValues();
      this.lists.set(name, list);
    }
    return list as readonly Cfg<N>[];
  }

  /** Those with a number in a column. */
  rowsBy<N extends TableName>(name: N, column: Column<N>, value: Key): readonly Cfg<N>[] {
    const key = `${name}.${column}`;
    let groups = this.groups.get(key);
    if (!groups) {
      groups = new Map();
      for (const row of this.rows(name)) {
        const cell = Number(row[column]);
        const group = groups.get(cell);
        if (group) group.push(row);
        else groups.set(cell, [row]);
      }
      this.groups.set(key, groups);
    }
    return (groups.get(Number(value)) ?? []) as Cfg<N>[];
  }

  /** The last row with these values: of whole-number keys, the highest. */
  lastRow<N extends TableName>(name: N, values: { readonly [C in Column<N>]?: Key }): Cfg<N> | undefined {
    const columns = Object.entries<unknown>(values) as [Column<N>, unknown][];
    return this.rows(name).findLast((row) => columns.every(([column, value]) => isCell(row[column], value)));
  }

  /** The row of a rank table for a place. */
  rankRow(name: RankTable, rank: number): Cfg<RankTable> | undefined {
    return this.rows(name).find(({ min, max }) => min <= rank && rank <= max);
  }
}

/** Compares a cell: 12 equals "12", and a missing cell equals nothing. */
export function isCell(cell: unknown, value: unknown): boolean {
  if (cell === undefined || cell === null || value === undefined || value === null) return false;
  return typeof cell === typeof value ? cell === value : Number(cell) === Number(value);
}

/** Orders rows by a number in them, ascending. */
export const ascending =
  <C extends string>(column: C) =>
  (a: { readonly [K in C]: Key }, b: { readonly [K in C]: Key }): number =>
    Number(a[column]) - Number(b[column]);
