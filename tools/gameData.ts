import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { sampleRows } from '../content/tables/all';
import type { Rows } from '../content/tables/rows';
import { inScenario } from '../server/scenario';
import type { GameData } from '../src/core/config/gameData';
import { type TableName, tables } from '../src/core/config/tables';
import type { Cell } from '../src/core/config/tables/cells';
import { ROOT, write } from './files';
import { writePackageTypes } from './packageTypes';

const TEXT_KEYS = `${ROOT}build/texts.ts`;
const FOLDER = fileURLToPath(new URL('../build/resource/config/', import.meta.url));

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
export const packGameData = (data: GameData): Uint8Array => gzipSync(JSON.stringify(data));

/** The game-data file with the events that take place from now on. */
export const buildGameData = (): Uint8Array => packGameData(inScenario(gameTables(), '', Date.now()));

/** What the client's texts say and what the packages of the interface declare, for editors and for the type check. */
export function writeTextKeys(rows: readonly Rows[] = sampleRows): void {
  const keys = new Map(rows.flatMap(({ ClientCn = [] }) => ClientCn.map(({ id, value }) => [String(id), value ?? ''])));
  const told = (text: string) => text.replaceAll('*/', '* /').replace(/\s*\n\s*/g, ' ');
  const lines = [...keys].map(
    ([key, text]) => `  /** ${told(text)} */\n  readonly ${JSON.stringify(key)}: ${JSON.stringify(key)};`,
  );
  write(TEXT_KEYS, `/** The keys of the client's texts. */\nexport interface TextKeys {\n${lines.join('\n')}\n}\n`);
  writePackageTypes();
}

/** Puts the game-data file where the game loads it from. */
export function writeGameData(): void {
  const file = `${FOLDER}config.data`;
  const content = buildGameData();
  if (existsSync(file) && readFileSync(file).equals(content)) return;
  mkdirSync(FOLDER, { recursive: true });
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}
