import { readFileSync } from 'node:fs';
import { textNames } from '../content/tables/rows';
import { allFeatures } from '../src/boot/features';
import { loginScreens } from '../src/core/platform/screens/loginScreens';
import type { Feature } from '../src/core/session/feature';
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

/** The numbers of all screens that a feature has, also of those whose code comes later. */
async function screensOf({ screens = [], later }: Feature): Promise<number[]> {
  const rest = later ? await screensOf((await later()).later) : [];
  return [...screens.map(({ id }) => id), ...rest];
}

const data = gameTables();
const screens = (await Promise.all([{ screens: loginScreens }, ...allFeatures].map(screensOf))).flat();
const faults = [
  ...checkTables(data, textsInCode(), screens),
  ...checkMap((data.Route?.data ?? []) as unknown as Road[]),
  ...checkPictures(data),
  ...checkSounds(),
  ...checkTextNames(),
];
for (const fault of faults) console.error(fault);
console.log(faults.length ? `${faults.length} faults in the content` : 'The content is complete');
process.exitCode = faults.length ? 1 : 0;
