import { readFileSync } from 'node:fs';
import { textNames } from '../content/tables/rows';
import { areas } from '../server/game/areas/all';
import { allFeatures } from '../src/boot/features';
import { loginScreens } from '../src/core/platform/screens/loginScreens';
import type { Feature } from '../src/core/session/feature';
import type { Request } from '../src/core/session/requests/request';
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

/** A feature with all its parts, also those whose code comes later. */
async function partsOf(feature: Feature): Promise<Feature[]> {
  return [feature, ...(feature.later ? await partsOf((await feature.later()).later) : [])];
}

/** Numbers that features have given to two things. */
const twice = (kind: string, numbers: readonly unknown[]): string[] =>
  numbers.flatMap((one, i) => (numbers.indexOf(one) < i ? `${kind} ${one}: stands there twice` : []));

/** What one end sends and the other doesn't take. */
function checkMessages(): string[] {
  const requests = features.flatMap((feature) => Object.values(feature.requests ?? {})).flatMap(Object.values<Request>);
  const asked = requests.flatMap(({ message }) => (typeof message === 'string' ? message : []));
  const answered = areas.flatMap(({ handlers = {} }) => Object.keys(handlers));
  const taken = features.flatMap(({ replies = {} }) => Object.values(replies)).flatMap(Object.keys);
  const missing = (names: string[], known: string[]) => names.filter((name) => !known.includes(name));
  return [
    ...missing(asked, answered).map((name) => `${name}: the server has no handler for it`),
    ...missing(
      answered.map((name) => name.replace('C_', 'S_')),
      taken,
    ).map((name) => `${name}: no feature takes it`),
  ];
}

const data = gameTables();
const features = (await Promise.all([{ screens: loginScreens }, ...allFeatures].map(partsOf))).flat();
const screens = features.flatMap((feature) => feature.screens?.map(({ id }) => id) ?? []);
const redDots = features.flatMap((feature) => Object.keys(feature.redDots ?? {}));
const faults = [
  ...checkTables(data, textsInCode(), screens),
  ...checkMap((data.Route?.data ?? []) as unknown as Road[]),
  ...checkPictures(data),
  ...checkSounds(),
  ...checkTextNames(),
  ...checkMessages(),
  ...twice('Screen', screens),
  ...twice('Red dot', redDots),
];
for (const fault of faults) console.error(fault);
console.log(faults.length ? `${faults.length} faults in the content` : 'The content is complete');
process.exitCode = faults.length ? 1 : 0;
