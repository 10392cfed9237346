import { ConfigMgr, readGameData } from '../../src/core/config/gameData';
import { type TableName, tables } from '../../src/core/config/tables';
import { buildGameData } from '../../tools/gameData';

const RUNS = 21;

/** Builds all tables from the data file, unpacking and reading included: the middle of several runs. */
export async function benchTables(): Promise<Record<string, string | number>[]> {
  const file = buildGameData();
  const runs: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const start = performance.now();
    const manager = new ConfigMgr();
    manager.init(await readGameData(file));
    for (const name of Object.keys(tables) as TableName[]) manager.getBean(name);
    runs.push(performance.now() - start);
  }
  runs.sort((a, b) => a - b);
  return [{ name: 'build all tables', bytes: file.length, ms: Number(runs[(RUNS - 1) / 2].toFixed(2)) }];
}
