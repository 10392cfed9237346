import { readFileSync } from 'node:fs';
import { textNames } from '../content/tables/rows';
import { checkMap, type Road } from './checkMap';
import { checkPictures } from './checkPictures';
import { checkSounds } from './checkSounds';
import { checkTables } from './checkTables';
import { filesIn } from './files';
import { gameTables } from './gameData';

const found = (pattern: RegExp): Set<string> =>
  new Set(filesIn('src', 'interface').flatMap((file) => readFileSync(file, 'utf8').match(pattern) ?? []));

/** The keys of texts that stand in the code and in the declarations of the interface. */
const textsInCode = () => found(/(?<=')(?:CN_|funName_)\w+(?=')|(?<=\bkey\(')\w+(?=')/g);

/** Names of texts that stand for two of them, or that nobody reads. */
function checkTextNames(): string[] {
  const read = found(/(?<=\bWords\.)\w+/g);
  return [...textNames].flatMap(([name, keys]) => {
    if (keys.size > 1) return `Words.${name} stands for ${[...keys].join(' and ')}`;
    return read.has(name) ? [] : `Words.${name} (${[...keys]}) is read nowhere`;
  });
}

const data = gameTables();
const faults = [
  ...checkTables(data, textsInCode()),
  ...checkMap((data.Route?.data ?? []) as unknown as Road[]),
  ...checkPictures(data),
  ...checkSounds(),
  ...checkTextNames(),
];
for (const fault of faults) console.error(fault);
console.log(faults.length ? `${faults.length} faults in the content` : 'The content is complete');
process.exitCode = faults.length ? 1 : 0;
