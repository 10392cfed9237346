import type { Dictionary } from '../framework/collections/dictionary';
import { ConfigMgr } from './gameData';
import type { Cfg, TableName } from './tables';

export type Key = string | number;
type Column<N extends TableName> = keyof Cfg<N> & string;

/** The tables that the game has asked for. Each is built at its first use and kept. */
export class TableStore {
  private readonly kept = new Map<TableName, Dictionary>();

  table<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    let table = this.kept.get(name);
    if (!table) {
      table = ConfigMgr.me.getBean(name);
      this.kept.set(name, table);
    }
    return table;
  }

  /** The rows in a list of the caller's own. */
  rows<N extends TableName>(name: N): Cfg<N>[] {
    return this.table(name).getValues();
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

// The builders below make the members of the table centre.

export const rowByKey = <N extends TableName>(name: N) =>
  function (this: TableStore, key: Key): Cfg<N> | undefined {
    return this.table(name).getValue(key);
  };

/** The one row of a table that only holds settings. */
export const settingsRow = <N extends TableName>(name: N) =>
  function (this: TableStore): Cfg<N> | undefined {
    return this.table(name).getValue(1);
  };

export const allRows = <N extends TableName>(name: N, sort?: Column<N>) =>
  function (this: TableStore): Cfg<N>[] {
    return sorted(this.rows(name), sort);
  };

export const rowsBy = <N extends TableName>(name: N, column: Column<N>, sort?: Column<N>) =>
  function (this: TableStore, value: Key): Cfg<N>[] {
    return sorted(
      this.rows(name).filter((row) => isCell(row[column], value)),
      sort,
    );
  };

/** The last row whose columns equal the arguments: of whole-number keys, the highest. */
export const lastRowBy = <N extends TableName, C extends Column<N>[]>(name: N, ...columns: C) =>
  function (this: TableStore, ...values: { [I in keyof C]: Key }): Cfg<N> | undefined {
    return this.rows(name).findLast((row) => columns.every((column, i) => isCell(row[column], values[i])));
  };

function sorted<R extends object>(rows: R[], column: (keyof R & string) | undefined): R[] {
  return column ? rows.sort((a, b) => Number(a[column]) - Number(b[column])) : rows;
}
