import type { Row } from './tables/cells';
import { commerceTables } from './tables/commerce';
import { coreTables } from './tables/core';
import { drawTables } from './tables/draws';
import { eventTables } from './tables/events';
import { gardenTables } from './tables/garden';
import { minigameTables } from './tables/minigames';
import { orderTables } from './tables/orders';
import { progressionTables } from './tables/progression';
import { socialTables } from './tables/social';

/** Every table of the game-data file: its key and its columns. */
export const tables = {
  ...coreTables,
  ...gardenTables,
  ...orderTables,
  ...commerceTables,
  ...progressionTables,
  ...socialTables,
  ...eventTables,
  ...drawTables,
  ...minigameTables,
};

export type TableName = keyof typeof tables;

/** The row of a table: `Cfg<'Item'>`. */
export type Cfg<N extends TableName> = Row<(typeof tables)[N]>;

/** The table names under their constants: `ConfigEnum.RANKNAME` is "rankName". */
export const ConfigEnum = Object.fromEntries(Object.keys(tables).map((name) => [name.toUpperCase(), name])) as {
  readonly [N in TableName as Uppercase<N>]: N;
};
