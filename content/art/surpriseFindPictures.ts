// The treasure hunt: the bed that is dug, and what lies in it.
import { C, HUE, type Hue } from './colours';
import { icon } from './icons';
import { key } from './items';
import { itemsOf, type Picture } from './picture';
import { hi, leaf, lo, plump, posy } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

// ---- the bed, and its cells: closed, dug, lit, with stairs, empty
export const findBed: Picture = {
  name: 'findBed',
  width: 706,
  height: 846,
  draw: () => [
    shadow(rect(6, 16, 694, 826, 48, C.ink), 10, 0.25),
    rect(0, 8, 706, 834, 48, '#8A5B3A'),
    rect(0, 0, 706, 830, 48, fade('#E3B27C', '#C98F58')),
    rect(12, 12, 682, 804, 38, '#93623F'),
    rect(12, 18, 682, 798, 38, fade('#A8744C', '#8F6040')),
  ],
};
const SIZE = 124;
const face = (name: string, ...parts: Shapes[]): Picture => ({
  name: `find_${name}`,
  width: SIZE,
  height: SIZE,
  draw: () => parts,
});
const hole = (top: string, foot: string, rim: string): Shapes => [
  rect(2, 2, 120, 120, 30, rim),
  rect(2, 8, 120, 114, 30, fade(top, foot)),
];
export const findCells = [
  face(
    'closed',
    rect(2, 10, 120, 112, 30, '#4F9350'),
    rect(2, 2, 120, 110, 30, fade('#B7E08D', '#83C76B')),
    rect(8, 6, 108, 46, 24, veil(0.4, 0.05)),
    at(62, 74, [leaf(0, 0, -38, 38, '#5FAE55'), leaf(0, 0, 38, 38, '#5FAE55'), leaf(0, 2, 0, 44, '#79C264')]),
    at(30, 92, posy(6, C.white)),
    at(98, 34, posy(5, C.honey)),
  ),
  face('dug', hole('#FFF1D3', '#F3DDB4', '#C79B6B')),
  face('rare', hole('#FFE9A8', '#FFD271', '#DB9A3C'), oval(62, 56, 56, 56, glow('#FFFDE8', 0.9))),
  face('way', hole('#D9EFFB', '#AEDCF4', '#5C9FC6')),
  face(
    'empty',
    hole('#7C5236', '#8B5E3E', '#6B452D'),
    each(5, (i) => oval([34, 62, 92, 48, 80][i], [44, 74, 50, 92, 94][i], 7, 5, '#6E4830')),
  ),
];

// ---- what lies in it
const chest = (hue: Hue): Shapes => {
  const { light, face: tone, edge } = HUE[hue];
  return [
    rect(-46, -2, 92, 50, 12, edge),
    rect(-46, -6, 92, 48, 12, fade(light, tone)),
    plump('M-50 -4Q-48 -42 0 -44Q48 -42 50 -4Z', tone, 5),
    rect(-12, -16, 24, 28, 8, '#FFF3C4'),
    oval(0, -4, 4, 5, C.bark),
  ];
};
const ladder = (isUp: boolean): Shapes => [
  bothSides((s) => line(`M${s * 20} -44V44`, '#C98F58', 9)),
  each(5, (i) => line(`M-20 ${-32 + i * 16}H20`, '#E3B27C', 8)),
  at(34, isUp ? -26 : 26, plump(isUp ? 'M0 -18L18 8H-18Z' : 'M0 18L18 -8H-18Z', C.leaf, 5)),
];
const things: Record<string, () => Shapes> = {
  findShell: () => [
    plump(
      'M0 40C-30 34 -48 4 -44 -18C-38 -30 -26 -28 -22 -22C-20 -42 -2 -44 0 -32C2 -44 20 -42 22 -22C26 -28 38 -30 44 -18C48 4 30 34 0 40Z',
      '#FFB3C6',
      6,
    ),
    each([-28, -12, 12, 28], (x) => line(`M0 32Q${x * 0.7} 10 ${x} -14`, lo('#FFB3C6', 0.25), 4)),
    oval(0, 14, 11, 11, fade(C.white, '#E8DDF6')),
  ],
  findShovel: () => icon('shovel'),
  findOrder: () => [
    rect(-34, -42, 68, 84, 10, '#D9B07A'),
    rect(-34, -46, 68, 84, 10, fade('#FFF8E4', '#FBE6BE')),
    each(3, (i) => line(`M-18 ${-14 + i * 16}H${[18, 10, 16][i]}`, '#D6B283', 5)),
    at(0, -42, posy(13, C.petal)),
  ],
  findGift: () => icon('gift2'),
  findGiftBox: () => icon('gift4'),
  findStart: () => [
    line('M-22 44V-44', '#B5804F', 8),
    plump('M-18 -42Q8 -52 38 -34Q22 -22 38 -4Q8 -18 -18 -6Z', C.petal, 5),
    at(4, -24, posy(8, C.white)),
    oval(-22, 44, 20, 6, lo(C.meadow, 0.2)),
  ],
  findUp: () => ladder(true),
  findDown: () => ladder(false),
  ...Object.fromEntries((['leaf', 'sky', 'lilac'] as const).map((hue, i) => [`findBox${i + 1}`, () => chest(hue)])),
  ...Object.fromEntries(
    (['leaf', 'sky', 'lilac'] as const).map((hue, i) => [`findKey${i + 1}`, () => key(HUE[hue].face, hi(C.honey))]),
  ),
};

export const surpriseFindPictures: Record<string, Drawing> = {
  ...itemsOf(things),
};
