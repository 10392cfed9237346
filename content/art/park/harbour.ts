import { C, HUE } from '../colours';
import { HEAD } from '../icons';
import { shared } from '../picture';
import { bunch, hi, inside, lo, plump, posy, upright } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from '../svg';
import { type Drawing, fairground, gameSign, hedge, levelSign } from './scene';

/** Four plots lie in it. */
export const harbourBed = shared('park_harbour_bed', 178, 236, () => [
  shadow(rect(4, 10, 170, 224, 26, C.ink), 4, 0.25),
  rect(0, 4, 178, 230, 28, lo(C.wood, 0.25)),
  rect(0, 0, 178, 228, 28, fade(hi(C.wood, 0.35), C.wood)),
  rect(7, 7, 164, 214, 22, '#9CCB74'),
]);
export const harbourPlot = shared('park_harbour_plot', 76, 44, () => [
  oval(38, 24, 38, 20, lo(C.soil, 0.3)),
  oval(38, 21, 37, 18, fade(hi(C.soil, 0.1), C.soil)),
  each(4, (i) => oval(16 + i * 15, 17 + (i % 2) * 9, 4, 2.4, lo(C.soil, 0.2))),
]);
/** Under the sign of a flower. */
export const harbourWish = shared('park_harbour_wish', 52, 52, () => [
  oval(26, 28, 25, 24, HUE.cream.edge),
  oval(26, 25, 25, 24, HUE.cream.face),
]);
export const harbourRest = shared('park_harbour_rest', 50, 50, () => oval(25, 24, 24, 23, HUE.leaf.face));

const HULL = 'M10 84C60 100 190 100 240 80C236 122 206 144 124 144C46 144 18 124 10 84Z';
/** It sails to the left, 250 wide. */
const boat = (): Shapes => [
  oval(126, 140, 116, 10, '#2B6C9E', 0.3),
  line('M126 92V6', lo(C.wood, 0.15), 7),
  // Two sails in the wind.
  plump('M118 12C112 44 84 66 52 74C84 84 106 82 118 78Z', HUE.petal.light, 4),
  plump('M134 10C176 24 190 54 186 78C168 84 148 84 134 78Z', C.cream, 4),
  shape('M126 2L158 -2L126 16Z', C.honey, 'transform="translate(0 4)"'),
  // Room for flowers.
  each(5, (i) => at(52 + i * 36, 88, bunch(0, 0, 15, [C.petal, C.honey, C.lilac, C.white, C.coral][i]))),
  inside(HULL, plump(HULL, HUE.sky.face, 6), rect(0, 112, 250, 12, 0, C.white, 0.85)),
  line('M12 86C62 101 190 101 238 82', HUE.honey.face, 8),
  each(3, (i) => [oval(78 + i * 46, 108, 8, 8, HUE.honey.edge), oval(78 + i * 46, 107, 5.4, 5.4, '#DFF4FF')]),
];

/** The house of the harbour, before and after the flowers have paid for it. */
const house = (isNew: boolean): Shapes => {
  const [wall, roof, wood] = isNew ? [C.cream, HUE.petal.face, C.wood] : ['#D9CDB8', '#A9A39A', '#A38D74'];
  return [
    shadow(oval(150, 250, 130, 14, C.ink), 5, 0.25),
    plump(upright(150, 252, 210, 130, 12), wall, 6),
    each(5, (i) => line(`M${66 + i * 42} 134V246`, lo(wall, 0.08), 3)),
    plump('M26 136L70 56Q74 48 84 48H216Q226 48 230 56L274 136Q278 146 266 146H34Q22 146 26 136Z', roof, 6),
    each(3, (row) => line(`M${64 - row * 14} ${74 + row * 22}H${236 + row * 14}`, lo(roof, 0.16), 4)),
    plump(upright(150, 252, 50, 78, 22), wood, 4),
    oval(166, 214, 4, 4, C.honey),
    each([82, 218], (x) => [
      plump(upright(x, 212, 42, 40, 8), isNew ? '#BFE9FB' : '#8E9AA0', 3),
      line(`M${x} 174V210M${x - 19} 192H${x + 19}`, hi(wood, 0.4), 4),
      isNew && at(x, 216, bunch(0, 0, 16, C.petal)),
    ]),
    isNew
      ? [
          each(7, (i) => at(46 + i * 35, 146 + (i % 2) * 6, posy(10, [C.honey, C.white, C.lilac][i % 3]))),
          line('M150 48V14', wood, 5),
          shape('M150 12L190 22L150 36Z', C.honey),
        ]
      : [
          shape('M196 62L224 70L216 94L190 86Z', '#6E665E'),
          line('M184 74L228 84M66 182L100 200M66 200L98 178', wood, 7),
          each(3, (i) => line(`M${44 + i * 106} 252q4 -16 10 -20M${44 + i * 106} 252q-4 -12 -10 -16`, '#86A76A', 5)),
        ],
  ];
};
const captain = (): Shapes => [
  oval(45, 124, 30, 6, C.ink, 0.2),
  each([-9, 9], (x) => line(`M${45 + x} 104V121`, HUE.sky.rim || HUE.sky.edge, 10)),
  plump(upright(45, 112, 42, 40, 14), HUE.sky.face, 4),
  line('M45 78V106', C.white, 4),
  at(45, 46, HEAD.boy, 0.72),
];

const picture = (width: number, height: number, draw: () => Shapes): Drawing => ({ width, height, draw });
/** The river runs past the sandy quay, from the right upper end to the left lower one. It is shown twice as large. */
const RIVER = { width: 1800, height: 790, far: 545, near: 711, fall: 720 };
const river = (): Shapes => {
  const { width, height, far, near, fall } = RIVER;
  const band = (from: number, to: number, fill: string) =>
    shape(`M0 ${from}L${width} ${from - fall}V${to - fall}L0 ${to}Z`, fill);
  return [
    shape(`M0 ${near}L${width} ${near - fall}V${height}H0Z`, fade('#F8EDD0', '#EBDAB0')),
    each(141, (i) => {
      const x = (i * 397) % width;
      return oval(x, near - x * 0.4 + 16 + ((i * 83) % 420), 5 - (i % 3), 2.5, '#DCCB9C', 0.8);
    }),
    each(5, (i) => at(i * 504 - 304, 686, hedge(0), 0.5)),
    band(far - 6, near + 4, '#E9D3A2'),
    band(far, near - 4, fade('#A5E3F6', '#5FB9E4')),
    each(89, (i) => {
      const x = (i * 853) % (width - 20);
      return line(`M${x} ${far - x * 0.4 + 14 + ((i * 61) % 112)}q6 -4 12 0t12 0`, C.white, 2, 0.5);
    }),
  ];
};
export const harbourPictures: Record<string, Drawing> = {
  'happygame/game_109.jpg': gameSign(
    '#C6ECFA',
    '#8ED0EE',
    shape('M0 140Q330 116 662 140V204H0Z', '#5FB9E4'),
    at(470, 12, house(true), 0.5),
    at(300, 22, boat()),
    each(6, (i) => line(`M${240 + i * 66} ${184 - (i % 2) * 12}q10 -7 20 0t20 0`, C.white, 4, 0.6)),
  ),
  'happygame/game_109_level.png': levelSign(at(-72, -46, boat(), 0.58)),
  'panelbg/hg_ship.jpg': fairground({ sky: ['#9BDDF8', '#FFF6DF'], grass: ['#CBE9A6', '#A6D488'], tents: [] }),
  'happygame/ship_river.png': picture(RIVER.width, RIVER.height, river),
  'happygame/ship_boat.png': picture(250, 150, boat),
  'happygame/ship_old.png': picture(300, 270, () => house(false)),
  'happygame/ship_new.png': picture(300, 270, () => house(true)),
  'happygame/ship_role.png': picture(90, 130, captain),
};
