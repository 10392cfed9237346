// Words as pictures, in Chinese: the names under the icons.
import { C } from '../content/art/colours';
import type { Picture } from '../content/art/picture';
import { lettering } from '../content/art/svg';
import { functionNames, functionTitle } from '../content/tables/functions';

const SIZE = 25;
const OUTLINE = `stroke="${C.moss}" stroke-width="7" stroke-linejoin="round" paint-order="stroke"`;

const title = (name: string): Picture => ({
  name,
  width: Math.ceil(name.length * SIZE) + 8,
  height: 34,
  draw: () => lettering((name.length * SIZE + 8) / 2, 26, SIZE, name, C.white, OUTLINE),
});

export const pictures: Readonly<Record<string, Picture>> = Object.fromEntries(
  functionNames.map(({ funId, name }) => [functionTitle(funId), title(name)]),
);
