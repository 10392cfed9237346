import { gzipSync } from 'node:zlib';
import { sampleRows } from '../content/tables/all';
import { type Rows, textNames } from '../content/tables/rows';
import { inScenario } from '../server/scenario';
import type { GameData } from '../src/core/config/gameData';
import { type TableName, tables } from '../src/core/config/tables';
import type { Cell } from '../src/core/config/tables/cells';
import { RESOURCES, ROOT, write } from './files';
import { writePackageTypes } from './packageTypes';

const TEXT_KEYS = `${ROOT}build/texts.ts`;

/** Every row of the sample game with all its cells: a missing one would count as "not 0" in the game. */
export function gameTables(sources: readonly Rows[] = sampleRows): GameData {
  const document: Record<string, { data: object[] }> = {};
  for (const name of Object.keys(tables) as TableName[]) {
    const columns: Record<string, Cell<unknown>> = tables[name].columns;
    const empty = Object.fromEntries(Object.entries(columns).map(([column, cell]) => [column, cell.empty]));
    const rows = sources.flatMap((source) => (source[name] ?? []) as readonly object[]);
    document[name] = { data: rows.map((row) => ({ ...empty, ...row })) };
  }
  return document;
}

/** Makes the game-data file: the tables as JSON, packed. The same tables give the same bytes. */
export const packGameData = (data: GameData): Uint8Array => gzipSync(JSON.stringify(data), { level: 9 });

/** The game-data file with the events that take place from now on. */
export const buildGameData = (): Uint8Array => packGameData(inScenario(gameTables(), '', Date.now()));

/** What each text says, by its key and by the name that the code has for it, and the types of the interface's packages. */
export function writeTextKeys(): void {
  const values = new Map(sampleRows.flatMap(({ ClientCn = [] }) => ClientCn.map(({ id, value = '' }) => [id, value])));
  const told = (key = '') =>
    `/** ${values
      .get(key)
      ?.replaceAll('*/', '* /')
      .replace(/\s*\n\s*/g, ' ')} */`;
  const keys = [...values.keys()].map((key) => `  ${told(key)}\n  readonly '${key}': '${key}';\n`);
  const names = [...textNames].map(([name, [key]]) => `${told(key)}\nexport const ${name} = '${key}';\n`);
  write(TEXT_KEYS, `export interface TextKeys {\n${keys.join('')}}\n\n${names.join('')}`);
  writePackageTypes();
}

/** Puts the game-data file where the game loads it from. */
export function writeGameData(): void {
  write(`${RESOURCES}config/config.data`, buildGameData());
}
