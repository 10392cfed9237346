// What stands over the ribbon when something was won: each event, and the magic garden, has a sign of its own.
import { C } from './colours';
import { keptSign } from './eternalFlowerPictures';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { icon } from './icons';
import { type Picture, shared } from './picture';
import { bee, bouquet, chest, dawn, drop, lilyBells } from './pointEvents';
import { star } from './softShapes';
import { kite } from './springPictures';
import { fade, glow } from './surfaces';
import { at, each, oval, type Shapes } from './svg';
import { type Light, lightPicture } from './widgets';

const [WIDTH, HEIGHT, SIZE] = [440, 250, 1.25];
const inside = (draw: () => Shapes) => () => at(WIDTH / 2, HEIGHT / 2, draw(), SIZE);
const sign = (name: string, draw: () => Shapes) =>
  shared(`win_${name}`, WIDTH, HEIGHT, inside(draw), { room: [8, 8, 8, 8] });

export const winSigns = {
  kept: sign('kept', () => [
    at(-98, 34, keptSign(), 0.85, -8),
    at(98, 34, keptSign(), 0.85, 8),
    at(0, 14, keptSign(), 1.25),
  ]),
  kites: sign('kites', () => [
    at(-110, 22, kite('#7CC4EC', '#FFF3CF', 0), 0.95, -24),
    at(110, 22, kite('#B79CED', '#FFC0D2', 0), 0.95, 24),
    at(0, -8, kite('#FF8FAE', '#FFD978', 0), 1.35),
  ]),
  tools: sign('tools', () => [
    at(-98, 26, icon('can'), 1.3, -8),
    at(98, 20, icon('shovel'), 1.3, 14),
    at(0, 2, icon('basket'), 1.75),
  ]),
  moon: sign('moon', () => [
    oval(0, 4, 98, 98, glow('#FFF3B8', 0.9)),
    oval(0, 4, 66, 66, fade('#FFFDEB', '#FFE59A')),
    each(3, (i) => oval([-26, 16, 30][i], [-22, -34, 0][i], [11, 7, 9][i], [10, 6, 8][i], '#F3D384', 0.6)),
    each(4, (i) => star([-112, -74, 80, 116][i], [-18, -60, -56, -10][i], [9, 13, 11, 8][i], C.honey)),
    each(3, (i) => at([-78, 78, 0][i], [48, 48, 46][i], head(flower(['紫雾', '晚霞', '星河'][i]), [38, 38, 46][i]))),
  ]),
};

const beside = (thing: () => Shapes, size: number, turn = 0): Shapes => [
  at(-102, 30, thing(), size, -turn),
  at(102, 30, thing(), size, turn, -1),
];
/** Signs of events whose steps give something, each with its light. The game loads them when they are needed. */
const steps: Record<string, [Light, () => Shapes]> = {
  lily: ['leaf', () => [beside(lilyBells, 1.05), at(0, 0, lilyBells(), 1.5)]],
  honey: ['honey', () => [beside(() => drop(C.honey), 0.9, 12), at(0, 4, bee(), 1.6)]],
  dew: ['dawn', () => [beside(() => drop(C.sky), 0.9, 12), at(0, 8, dawn(), 1.6)]],
  bouquet: ['coral', () => [beside(bouquet, 0.95), at(0, 4, bouquet(), 1.45)]],
  chests: [
    'sky',
    () => [at(-104, 34, chest('leaf')), at(104, 34, chest('petal')), at(0, 22, chest('honey', true), 1.5)],
  ],
};
export const winPictures: Record<string, Pick<Picture, 'width' | 'height' | 'draw'>> = Object.fromEntries(
  Object.entries(steps).flatMap(([name, [light, draw]]) => [
    [`panelbg/win_${name}.png`, { width: WIDTH, height: HEIGHT, draw: inside(draw) }],
    [`panelbg/win_${name}.jpg`, lightPicture(light)],
  ]),
);
