import { readFileSync } from 'node:fs';
import { checkMap, type Road } from './checkMap';
import { checkPictures } from './checkPictures';
import { checkSounds } from './checkSounds';
import { checkTables } from './checkTables';
import { filesIn } from './files';
import { gameTables } from './gameData';

/** The keys of the client texts that stand in the code and in the declarations of the interface. */
const textsInCode = (): Set<string> =>
  new Set(
    filesIn('src', 'interface').flatMap(
      (file) =>
        readFileSync(file, 'utf8').match(/(?<=')(?:CN_|funName_)\w+(?=')|(?<=\bWords\.)\w+|(?<=\bkey\(')\w+(?=')/g) ??
        [],
    ),
  );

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
