import { flowerOfKind } from '../../tables/flowers';
import { CUT_FLOWERS } from '../../tables/park/vases';
import { C, HUE } from '../colours';
import { FLOWERS } from '../flowerKinds';
import { stemmed } from '../flowers';
import { shared } from '../picture';
import { hi, leaf, lo } from '../softShapes';
import { fade, shadow, veil } from '../surfaces';
import { at, each, oval, rect, type Shapes, shape } from '../svg';
import { type Drawing, fairground, gameSign } from './scene';

const kindOf = (name: string) => FLOWERS.findIndex((one) => one.name === name);
const stem = (name: string) => stemmed(FLOWERS[kindOf(name)], { size: 36, length: 92, thick: 6, green: 26 });

const vase = (tone: string): Shapes => [
  shadow(oval(64, 128, 44, 9, C.ink), 4, 0.25),
  shape(
    'M30 12H98Q92 40 106 74Q116 104 92 126Q88 130 80 130H48Q40 130 36 126Q12 104 22 74Q36 40 30 12Z',
    fade(hi(tone, 0.35), tone),
  ),
  shape('M38 18H48Q44 44 34 72Q26 98 42 118Q22 102 30 74Q42 44 38 18Z', veil(0.8, 0.3)),
  rect(24, 4, 80, 16, 8, lo(tone, 0.14)),
  rect(24, 1, 80, 14, 7, hi(tone, 0.35)),
];
/** It waits for flowers, and it has them all. */
export const openVase = shared('park_vase', 128, 136, () => vase(HUE.sky.face));
export const fullVase = shared('park_vase_full', 128, 136, () => [
  vase(HUE.leaf.face),
  leaf(50, 92, -42, 34, C.white),
  leaf(62, 96, 46, 48, C.white),
]);

export const vasesPictures: Record<string, Drawing> = {
  'happygame/game_105.jpg': gameSign(
    '#FFD9C4',
    '#FFAE8C',
    each(3, (i) =>
      at(292 + i * 84, 94, [
        each(3, (j) => at(40 + j * 12, 10, stem(CUT_FLOWERS[(i * 3 + j) % CUT_FLOWERS.length]), 0.78, (j - 1) * 20)),
        at(8, 0, vase([HUE.sky.face, HUE.lilac.face, HUE.leaf.face][i]), 0.72),
      ]),
    ),
  ),
  'panelbg/hg_v1.jpg': fairground({
    sky: ['#FFD5BE', '#FFF6E2'],
    grass: ['#D2E6A8', '#A3D18A'],
    tents: [C.coral, C.sky, C.honey],
  }),
  ...Object.fromEntries(
    CUT_FLOWERS.map((name) => [
      `happygame/hd_${flowerOfKind(kindOf(name))}.png`,
      { width: 90, height: 140, draw: () => at(45, 136, stem(name)) },
    ]),
  ),
};
