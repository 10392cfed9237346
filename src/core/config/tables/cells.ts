import type { Minutes, Seconds } from '../../framework/time/units';

/** An amount of an item inside a cell. */
export interface CfgItem {
  entityID: number | string;
  value: number;
}

/** What a column holds. `empty` is the cell of a row that says nothing about it, and gives the column its type. */
export interface Cell<T> {
  readonly form: CellForm;
  readonly empty: T;
  /** The table whose keys stand in the cell; 0, -1 and the empty text name no row. */
  readonly of?: string;
}

export type CellForm = 'number' | 'numbers' | 'mixed' | 'text' | 'items' | 'list' | 'json' | 'itemMap';

const number: Cell<number> = { form: 'number', empty: 0 };

export const num = number;
/** A time since 1970 or a length of time, in whole seconds. */
export const seconds: Cell<Seconds> = number;
export const minutes: Cell<Minutes> = number;
export const ms = number;
export const percent = number;
/** A number, or several in one text with commas between them. */
export const numbers: Cell<number | string> = { form: 'numbers', empty: 0 };
/** Numbers as above, or the key of a text: it depends on the row. */
export const mixed: Cell<number | string> = { form: 'mixed', empty: 0 };
export const text: Cell<string> = { form: 'text', empty: '' };
/** Several values in one text, with commas between them. */
export const commas = text;
/** A text that holds a JSON list or object. */
export const json: Cell<string> = { form: 'json', empty: '' };
/** A text that holds a JSON object from item id to amount. */
export const itemMap: Cell<string> = { form: 'itemMap', empty: '', of: 'Item' };
export const items: Cell<CfgItem[]> = { form: 'items', empty: [], of: 'Item' };
/** Written like item amounts, but `entityID` is a bound, a quality or a number of hours. */
export const weights: Cell<CfgItem[]> = { form: 'items', empty: [] };
export const list: Cell<number[]> = { form: 'list', empty: [] };
export const texts: Cell<string[]> = { form: 'list', empty: [] };

export const keyOf = (of: string): Cell<number> => ({ form: 'number', empty: 0, of });
export const keysOf = (of: string): Cell<number[]> => ({ form: 'list', empty: [], of });
export const item = keyOf('Item');
/** The number of a screen. */
export const screenId = keyOf('Screen');
/** The key of a client text. */
export const textKey: Cell<string> = { form: 'text', empty: '', of: 'ClientCn' };
export const textKeys: Cell<string[]> = { form: 'list', empty: [], of: 'ClientCn' };

export interface Table<C extends Record<string, Cell<unknown>>> {
  /** The column whose value finds a row. */
  readonly key: keyof C & string;
  readonly columns: C;
}

export const table = <C extends Record<string, Cell<any>>>(key: keyof C & string, columns: C): Table<C> => ({
  key,
  columns,
});

/** A row as the game reads it. */
export type Row<T> =
  T extends Table<infer C> ? { readonly [K in keyof C]: C[K] extends Cell<infer V> ? V : never } : never;
