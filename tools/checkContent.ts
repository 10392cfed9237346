import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { checkMap, type Road } from './checkMap';
import { checkPictures } from './checkPictures';
import { checkSounds } from './checkSounds';
import { checkTables } from './checkTables';
import { gameTables } from './gameData';

const SOURCES = fileURLToPath(new URL('../src/', import.meta.url));

/** The keys of the client texts that stand in the code. */
function textsInCode(): Set<string> {
  const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' });
  const code = files.filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  return new Set(
    code.flatMap((file) => readFileSync(SOURCES + file, 'utf8').match(/(?<=')(?:CN_|funName_)\w+(?=')/g) ?? []),
  );
}

const data = gameTables();
const faults = [
  ...checkTables(data, textsInCode()),
  ...checkMap((data.Route?.data ?? []) as unknown as Road[]),
  ...checkPictures(data),
  ...checkSounds(),
];
for (const fault of faults) console.error(fault);
console.log(faults.length ? `${faults.length} faults in the content` : 'The content is complete');
process.exitCode = faults.length ? 1 : 0;
