// What all pages of an event have in common: tasks, gifts, packs, markets and ranks. One declaration each, and one line in
// the event's package; the kit makes the rest of it:
//
//   const LOOK = { theme: THEMES.christmas };
//   component({}, stall(LOOK, key('CN_332'), { list: longList(task) }), SCREEN)
//
// A page that has a picture of its own at its top is `{ ...LOOK, bare: true }`.
import { lily, reeds, tree } from '../garden/scenery';
import { christmasTree, XMAS_THINGS } from './christmasPictures';
import { C } from './colours';
import { dragonBoat } from './dragonBoat';
import { kept } from './eternalFlowerPictures';
import { flowerGod, OFFERINGS } from './flowerGod';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { ITEMS } from './items';
import { gift, snowy } from './seasons';
import { cloud, contact, hi, leaf, plump, posy, range, star } from './softShapes';
import { kite } from './springPictures';
import { fade, glow, veil } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';
import { type Look, STRIP, type Theme, theme } from './theme';

const { width: W } = STRIP;

const places = (...xs: number[]) => xs;
const grown = (names: string[], xs: readonly number[], size: number, length: number, y: number) =>
  each(xs, (x, i) =>
    at(
      x,
      y,
      stemmed(flower(names[i % names.length]), {
        size: size - (i % 3) * 3,
        length: length + ((i * 37) % 30),
        thick: 5,
      }),
    ),
  );
const clouds = (...spots: [x: number, y: number, size: number][]) =>
  each(spots, ([x, y, size]) => shape(cloud(x, y, size, size * 0.28, 8), C.white, 0.8));

const snowman = (): Shapes => [
  contact(0, 2, 46, 9),
  oval(0, -22, 34, 30, fade('#FFFFFF', '#D9E8F7')),
  oval(0, -64, 24, 23, fade('#FFFFFF', '#E3EEF9')),
  line('M-20 -46Q0 -36 20 -46', C.berry, 10),
  line('M14 -44L20 -20', C.berry, 9),
  bothSides((s) => [
    oval(s * 8, -68, 3, 3.6, C.ink),
    oval(s * 14, -60, 4.5, 3, '#FFC0CF', 0.9),
    line(`M${s * 32} -30L${s * 54} -48`, C.bark, 4),
  ]),
  shape('M0 -62L19 -58L0 -55Z', C.coral),
  rect(-19, -92, 38, 8, 4, '#4A6FB0'),
  rect(-13, -112, 26, 24, 6, '#5B84C8'),
  rect(-13, -97, 26, 6, 0, C.honey),
];
/** A cottage with light in its windows, standing on (0, 0). */
const cottage = (): Shapes => [
  contact(0, 2, 70, 10),
  rect(-48, -56, 96, 58, 8, fade('#E9B07E', '#C98558')),
  rect(-12, -36, 24, 38, 10, '#8A4F35'),
  each([-32, 30], (x) => [
    oval(x, -32, 26, 26, glow('#FFE58F', 0.9)),
    rect(x - 9, -42, 18, 20, 5, '#FFF0A8'),
    line(`M${x} -42v20M${x - 9} -32h18`, '#B8743F', 2.5),
  ]),
  rect(22, -104, 16, 34, 4, '#B8674C'),
  plump('M-62 -54L0 -100L62 -54Z', '#FFFFFF', 12),
  each([-50, -25, 0, 25, 50], (x, i) => oval(x, -50 + (i % 2) * 3, 15, 9, '#F2F8FE')),
];

/** Petals from which the flower god rises. */
const blossom = (): Shapes =>
  each([-3, 3, -2, 2, -1, 1, 0], (k) => {
    const d = 'M0 0C-26 -12 -24 -44 0 -56C24 -44 26 -12 0 0Z';
    return at(k * 8, 19, [shape(d, '#F277A0'), at(0, -1, shape(d, fade('#FFE3EC', '#FF9DBB')), 0.93)], 0.76, k * 27);
  });
/** A barrow full of flowers. */
const barrow = (): Shapes => [
  contact(0, 2, 84, 12),
  line('M52 -42L104 -58M26 -20L40 2', '#8A5A3C', 7),
  grown(['晚霞', '晴天', '粉颊', '晴天', '秋樱'], places(-54, -28, -2, 24, 50), 21, 34, -42),
  shape(cloud(-4, -50, 66, 11, 13), C.leaf),
  shape('M-76 -46H72L48 -8H-46Z', fade('#7CC8F2', '#4292C6')),
  rect(-82, -52, 160, 12, 6, '#A6DDF9'),
  oval(-44, -6, 17, 17, '#6B4A38'),
  oval(-44, -6, 10, 10, C.honey),
];

/** The big wheel of the park, round its hub. */
const wheel = (): Shapes => [
  line('M0 0L-30 56M0 0L30 56', '#C9866B', 7),
  `<circle r="50" fill="none" stroke="#FFFAEA" stroke-width="7"/>`,
  each(4, (i) => at(0, 0, line('M-50 0H50', '#FFFAEA', 3.5), 1, i * 45)),
  each(8, (i) => {
    const angle = (i * Math.PI) / 4;
    return at(50 * Math.cos(angle), 50 * Math.sin(angle), [
      plump('M-8 0H8L6 11H-6Z', [C.petal, C.honey, C.sky, C.lilac][i % 4], 5),
      line('M-10 -3H10', C.white, 4),
    ]);
  }),
  oval(0, 0, 9, 9, C.honey),
];
const tent = (): Shapes => [
  contact(0, 2, 76, 10),
  each(6, (i) => shape(`M${-60 + i * 20} 0V-46H${-40 + i * 20}V0Z`, i % 2 ? '#FFF6E6' : '#FF8FAE')),
  shape('M-14 0V-26Q0 -44 14 -26V0Z', '#8A4F5E'),
  each(6, (i) =>
    shape(`M0 -96L${-72 + i * 24} -44Q${-60 + i * 24} -34 ${-48 + i * 24} -44Z`, i % 2 ? '#FFFAEE' : '#F2668A'),
  ),
  shape('M0 -112L22 -104L0 -96Z', C.honey),
  line('M0 -112V-94', '#B98A5E', 3),
];

export const LOOKS = {
  christmas: {
    stripes: ['#E5525E', '#FFF8F2'],
    charm: (i) => [
      oval(0, 0, 11, 11, fade(hi([C.honey, C.leaf, C.sky][i % 3], 0.4), [C.honey, '#5CAA80', C.sky][i % 3])),
      rect(-4, -15, 8, 6, 2, '#C9A24E'),
      oval(-4, -4, 3.4, 2.6, C.white, 0.9),
    ],
    beam: (i) => [
      oval(0, 6, 46, 15, C.white),
      i % 2
        ? star(0, -8, 24, C.honey)
        : [
            oval(0, -6, 21, 21, fade(hi([C.berry, C.sky][(i / 2) % 2], 0.4), [C.berry, C.sky][(i / 2) % 2])),
            oval(-7, -13, 6, 4.5, C.white, 0.9),
          ],
    ],
    tint: ['#EDF5FD', '#CFE3F6'],
    mark: (i) =>
      each(6, (k) => at(0, 0, line('M0 0V-20M0 -12L-6 -17M0 -12L6 -17', C.white, 4, i % 2 ? 0.6 : 0.8), 1, k * 60)),
    sky: ['#6B93D6', '#FBE4EE'],
    scene: () => [
      each(
        [
          [90, 176, 190],
          [380, 184, 240],
          [640, 176, 190],
        ],
        ([x, y, w], i) => oval(x, y, w, 52, ['#DCE9F7', '#E8F1FB', '#DCE9F7'][i]),
      ),
      each(places(20, 74, 250, 300, 412, 640, 686), (x, i) => at(x, 160 + (i % 2) * 6, snowy(1), 0.74 + (i % 3) * 0.1)),
      at(158, 168, cottage(), 1.02),
      oval(536, 110, 110, 90, glow('#FFF0B8', 0.85)),
      at(536, 106, christmasTree(), 0.215),
      range(34, (i) => oval((i * 137) % W, 50 + ((i * 61) % 112), 2.4 + (i % 3), 2.4 + (i % 3), C.white, 0.9)),
    ],
    ground: {
      tones: ['#FFFFFF', '#DDEBF8'],
      waves: 6,
      depth: 20,
      edge: (i) => [
        i === 2 && at(0, 2, snowman(), 0.86),
        i === 4 && each(3, (k) => at(-50 + k * 40, -6 + (k % 2) * 6, gift(k), 0.42 - (k % 2) * 0.06)),
      ],
    },
    foot: () => [
      oval(120, 150, 230, 56, '#F4F9FE'),
      oval(560, 156, 270, 76, C.white),
      each(places(40, 96, 640), (x, i) => at(x, 132 - (i % 2) * 12, snowy(1), 0.9 - (i % 2) * 0.16)),
      each(5, (i) =>
        at([420, 478, 540, 590, 506][i], [118, 112, 106, 120, 72][i], gift(i), [0.66, 0.62, 0.74, 0.5, 0.44][i]),
      ),
      each([0, 1, 2], (i) => at(206 + i * 44, [98, 88, 100][i], XMAS_THINGS.xmasCane(), 0.86, [-12, 0, 14][i])),
      oval(349, 170, 420, 42, '#FFFFFF'),
    ],
  },
  spring: {
    stripes: ['#6FC3F0', '#FFFDF4'],
    charm: (i) => posy(9, i % 2 ? '#FF9DB8' : '#FFC0D2', '#FFE58F'),
    beam: ['粉颊', '初雪', '焰心', '秋樱'],
    tint: ['#F3FBE8', '#D6EFC3'],
    mark: (i) => posy(i % 2 ? 13 : 17, i % 2 ? '#FFFFFF' : '#FFE3EA', i % 2 ? '#FFF3C4' : '#FFF8E0'),
    sky: ['#93D8F8', '#FFF4E6'],
    scene: () => [
      clouds([70, 84, 62], [640, 118, 58], [250, 112, 44]),
      each(
        [
          [110, 184, 230],
          [420, 190, 260],
          [650, 182, 200],
        ],
        ([x, y, w], i) => oval(x, y, w, 56, ['#CDEBAA', '#BCE392', '#CDEBAA'][i]),
      ),
      each(places(24, 84, 236, 452, 618, 680), (x, i) =>
        at(x, 156 + (i % 2) * 8, tree('round', ['#FFB9CF', '#FFD3DF', '#B9E08A'][i % 3]), 0.86 + (i % 3) * 0.12),
      ),
      each(
        [
          [132, 88, 352, 158],
          [566, 92, 352, 158],
        ],
        ([x, y, tx, ty]) => line(`M${x} ${y + 16}Q${(x + tx) / 2} ${y + 76} ${tx} ${ty}`, C.white, 2.4, 0.9),
      ),
      at(132, 88, kite('#FF8FAE', '#FFD978', 2), 0.62, 16),
      at(566, 92, kite('#B79CED', '#FFC0D2', 2), 0.66, -14),
    ],
    ground: {
      tones: ['#B4E08A', '#8CCB6C'],
      waves: 9,
      depth: 15,
      edge: (i) => [
        i === 4 && [
          at(0, 0, shape('M-70 -34H70L92 4H-92Z', fade('#FFF6F0', '#FFE1E6'))),
          each(5, (k) => line(`M${-48 + k * 24} -33L${-64 + k * 32} 3`, '#FF9DB4', 4, 0.6)),
          at(0, -34, ITEMS.basket(), 0.62),
        ],
        i !== 4 &&
          each(3, (k) =>
            at(
              -26 + k * 26,
              -4 + ((k + i) % 2) * 8,
              posy(6 + ((i + k) % 3) * 2, [C.white, '#FF9DB8', '#FFE08A'][(i + k) % 3]),
            ),
          ),
      ],
    },
    foot: () => [
      oval(349, 176, 470, 62, '#B4E08A'),
      grown(
        ['粉颊', '初雪', '焰心', '秋樱', '蓝铃'],
        range(12, (i) => 26 + i * 59),
        27,
        62,
        148,
      ),
    ],
  },
  flowerGod: {
    stripes: ['#F58BB0', '#FFF3DC'],
    charm: () => [
      shape('M-9 8Q-7 4 -7 -3Q-6 -12 0 -12Q6 -12 7 -3Q7 4 9 8Z', fade('#FFE58F', '#F0B23C')),
      oval(0, 10, 3.5, 3.5, '#C98A2E'),
    ],
    beam: ['绯霞', '粉云', '粉颊', '初雪'],
    tint: ['#FFF3F1', '#FFD9E0'],
    mark: (i) =>
      each(i % 2 ? 1 : 2, (k) =>
        at(
          k * 22,
          k * 12,
          shape('M0 -16C13 -12 13 8 0 16C-13 8 -13 -12 0 -16Z', i % 2 ? C.white : '#FFC3D2', i % 2 ? 0.9 : 0.7),
          1,
          i * 50 + k * 70,
        ),
      ),
    sky: ['#FFB4C8', '#FFF1D8'],
    scene: () => [
      each(14, (i) => at(349, 150, shape('M0 0L-22 -380H22Z', veil(0, 0.55, '#FFFBEA')), 1, (i * 360) / 14)),
      oval(349, 120, 170, 130, glow('#FFF6CF')),
      each(places(22, 640, 690), (x, i) => at(x, 168, tree('round', ['#FFB9CF', '#FFC6A8', '#FFD3DF'][i]), 1)),
      range(26, (i) =>
        at(
          (i * 137) % W,
          54 + ((i * 47) % 100),
          shape('M0 -7C6 -5 6 4 0 7C-6 4 -6 -5 0 -7Z', i % 3 ? '#FF9DB8' : C.white, 0.85),
          1,
          i * 47,
        ),
      ),
      at(349, 113, flowerGod(), 0.365),
    ],
    ground: {
      tones: ['#FFB3CB', '#FF93B4'],
      waves: 11,
      depth: 17,
      edge: (i) => {
        const thing = { 1: OFFERINGS.fgNectar, 3: OFFERINGS.fgWreath, 7: OFFERINGS.fgCake, 9: OFFERINGS.fgWine }[i];
        return thing
          ? [
              contact(0, -4, 36, 8),
              oval(0, -7, 33, 8, '#E8A53C'),
              oval(0, -10, 33, 8, '#FFE9B8'),
              at(0, -42, thing(), 0.62),
            ]
          : i === 5 && blossom();
      },
    },
    foot: () => [
      oval(349, 178, 470, 62, '#FFB3CB'),
      grown(
        ['粉颊', '绯霞', '初雪', '粉云', '秋樱'],
        range(11, (i) => 30 + i * 64),
        30,
        58,
        148,
      ),
    ],
  },
  gardeners: {
    stripes: ['#FFB63B', '#FFFBEC'],
    charm: (i) => each([-38, 38], (turn) => leaf(0, -8, 180 + turn, 24, i % 2 ? C.leaf : '#8FD07A', 9)),
    beam: ['晴天', '红绒', '晴天', '泰迪'],
    tint: ['#FFF8DD', '#FBE7AE'],
    mark: (i) =>
      i % 2
        ? each([-34, 34], (turn) => leaf(0, 14, turn, 32, '#E9DD9A', 11))
        : each(10, (k) => at(0, 0, oval(0, -15, 4.4, 8, '#F3D27A', 0.75), 1, k * 36)) +
          oval(0, 0, 8.5, 8.5, '#E3B968', 0.75),
    sky: ['#8FD8F6', '#FFF6DC'],
    scene: () => [
      clouds([60, 96, 56], [300, 104, 46], [630, 108, 50]),
      oval(140, 186, 280, 54, '#CDE9AE'),
      oval(560, 186, 290, 60, '#BFE39C'),
      grown(['晴天', '晴天', '红绒'], places(24, 70, 116, 590, 636, 680), 26, 60, 166),
      each(26, (i) => plump(`M${i * 28 - 7} 170V124L${i * 28} 114L${i * 28 + 7} 124V170Z`, '#FFFDF3', 3)),
      each([132, 154], (y) => rect(0, y, W, 8, 3, '#F3E6CC')),
    ],
    ground: {
      tones: ['#A9DA84', '#79BD63'],
      waves: 13,
      depth: 15,
      edge: (i) => {
        const thing = { 3: ITEMS.can, 9: ITEMS.pot, 10: ITEMS.pot }[i];
        return [
          thing && at(0, -32 + (i % 2) * 4, thing(), i > 9 ? 0.58 : 0.76),
          i === 6 && barrow(),
          [1, 4, 8, 11].includes(i) &&
            each(3, (k) => at(-14 + k * 14, -4 + (k % 2) * 7, posy(6, [C.white, C.honey, '#FF9DB8'][(i + k) % 3]))),
        ];
      },
    },
    foot: () => [
      oval(349, 178, 470, 62, '#A9DA84'),
      grown(
        ['晴天', '晚霞', '红绒', '晴天', '泰迪'],
        range(11, (i) => 30 + i * 64),
        31,
        60,
        148,
      ),
    ],
  },
  dragonBoats: {
    stripes: ['#35AFAE', '#FFF8E4'],
    charm: (i) => [
      oval(0, 0, 9, 8, [C.coral, C.honey][i % 2]),
      each([-4, 0, 4], (x) => line(`M${x} 8v10`, '#E0523F', 2.4)),
    ],
    beam: ['红荷', '素月', '红荷', '星河'],
    tint: ['#EAF8F8', '#C2E8EC'],
    mark: (i) =>
      each(3, (k) =>
        line(`M${-7 - k * 7} 0A${7 + k * 7} ${7 + k * 7} 0 0 1 ${7 + k * 7} 0`, C.white, 4, i % 2 ? 0.7 : 0.95),
      ),
    sky: ['#8FD6F8', '#FFF3D8'],
    scene: () => [
      clouds([110, 92, 60], [600, 96, 66]),
      oval(150, 142, 240, 34, '#B9E3A4'),
      oval(590, 142, 250, 42, '#A5D895'),
      rect(0, 138, W, 80, 0, fade('#A9E2F6', '#6CC0E8')),
      each(places(20, 74, 628, 684), (x, i) => at(x, 142, tree('round', ['#8FD07A', '#A8DD8A'][i % 2]), 0.7)),
      line(`M0 56Q349 96 ${W} 56`, '#7A6A86', 2.5),
      each(15, (i) =>
        at(
          24 + i * 46.5,
          58 + 0.000158 * (24 + i * 46.5) * (W - 24 - i * 46.5),
          shape('M-8 0H8L0 17Z', [C.coral, C.honey, C.leaf, C.sky, C.lilac][i % 5]),
        ),
      ),
      at(344, 136, dragonBoat(), 0.54),
    ],
    ground: {
      tones: ['#8AD3EE', '#4FB0DC'],
      waves: 10,
      depth: 16,
      edge: (i) => [
        line('M-26 4q13 -8 26 0t26 0', C.white, 3.5, 0.7),
        (i === 1 || i === 8) && at(0, -6, lily(0, 0, i > 4 ? '#FFF1F4' : C.petal), 1.6),
      ],
    },
    foot: () => [
      shape(`M0 118Q175 96 349 114T${W} 108V150H0Z`, fade('#A9E2F6', '#6CC0E8')),
      each(places(30, 660), (x, i) => at(x, 130, reeds(), 2, 0, i ? -1 : 1)),
      each(places(130, 230, 470, 580), (x, i) => at(x, 126 + (i % 2) * 10, lily(0, 0, i % 2 ? '#FFF1F4' : C.petal), 2)),
    ],
  },
  eternalFlowers: {
    stripes: ['#A488E4', '#FFF7F2'],
    charm: (i) => [
      plump('M0 -12L8 0L0 14L-8 0Z', i % 2 ? '#CFE9FB' : '#FFD3E2', 3),
      oval(-2.5, -3, 2, 3, C.white, 0.9),
    ],
    beam: ['紫雾', '粉云', '碧落', '星语'],
    tint: ['#F8F2FF', '#E2D4F8'],
    mark: (i) => posy(i % 2 ? 10 : 14, i % 2 ? '#F3EAFE' : '#D9C6F4', C.white),
    sky: ['#7A70CC', '#F9CBD3'],
    scene: () => [
      oval(349, 110, 250, 120, glow('#FFF3DC', 0.8)),
      range(30, (i) => star((i * 137) % W, 52 + ((i * 47) % 86), 2.6 + (i % 3) * 1.4, '#FFF6D0')),
      each(['紫雾', '粉云', '晚霞', '碧落', '粉颊', '星河'], (name, i) =>
        at(
          [58, 152, 242, 452, 542, 638][i],
          [146, 148, 152, 160, 162, 158][i],
          kept(name, [0.5, 0.45, 0.41, 0.41, 0.45, 0.5][i]),
        ),
      ),
    ],
    ground: {
      tones: ['#FFFFFF', '#E9DCFB'],
      waves: 16,
      depth: 13,
      edge: (i) => [
        oval(0, 2, 4, 4, '#CDB7F0'),
        i === 7 && [at(6, -40, ITEMS.brush(), 0.86), at(62, -24, ITEMS.petals(), 0.5)],
      ],
    },
    foot: () => [
      rect(0, 128, W, 30, 0, fade('#E9C39A', '#C8925F')),
      rect(0, 126, W, 6, 3, '#F7E3C8'),
      each(['粉颊', '蓝铃', '秋樱', '紫雾', '绯霞', '初雪'], (name, i) =>
        at(62 + i * 115, 132, kept(name, 0.56 + (i % 2) * 0.06)),
      ),
    ],
  },
  starCards: {
    stripes: ['#6C69CF', '#FFF6E6'],
    charm: (i) => star(0, 1, 11, i % 2 ? '#FFF1B8' : C.honey),
    beam: ['星语', '星河', '素月', '紫雾'],
    tint: ['#F3F0FF', '#CFC9F4'],
    mark: (i) => star(0, 0, i % 2 ? 11 : 16, i % 2 ? '#FFFFFF' : '#FFF3C4'),
    sky: ['#4A4798', '#C7A5E6'],
    scene: () => [
      range(40, (i) =>
        oval((i * 137) % W, 50 + ((i * 61) % 100), 1.4 + (i % 3) * 0.8, 1.4 + (i % 3) * 0.8, '#FFF6D0', 0.9),
      ),
      each([30, 480], (x, k) => {
        const stars = [
          [0, 60],
          [44, 96],
          [92, 78],
          [128, 122],
          [176, 92],
        ].map(([u, v]) => [x + u, k ? v : 170 - v]);
        return [
          line(`M${stars.map((one) => one.join(' ')).join('L')}`, '#DCD3FF', 2, 0.7),
          each(stars, ([u, v], i) => [oval(u, v, 14, 14, glow('#FFF1B8', 0.8)), star(u, v, i % 2 ? 5 : 7, '#FFF1B8')]),
        ];
      }),
      oval(349, 118, 130, 84, glow('#FFE9F6', 0.75)),
      each(
        [
          [90, 168, 80],
          [250, 176, 60],
          [450, 176, 66],
          [620, 166, 84],
        ],
        ([x, y, size]) => shape(cloud(x, y, size, size * 0.3, 8), '#E6DAFB', 0.8),
      ),
      at(349, 140, stemmed(flower('星语'), { size: 34, length: 40, thick: 6 })),
      at(349, 144, plump('M-78 -20C-46 12 46 12 78 -20C60 40 -60 40 -78 -20Z', C.honey, 4)),
    ],
    ground: {
      tones: ['#FFFFFF', '#DCD3F8'],
      waves: 8,
      depth: 20,
      edge: (i) => [
        [1, 6].includes(i) && at(0, -22, ITEMS.cards(), 0.62),
        [2, 5].includes(i) && star(0, -10, 10, C.honey),
      ],
    },
    foot: () => [
      each(
        [
          [60, 150, 110],
          [240, 160, 120],
          [440, 158, 130],
          [640, 150, 120],
        ],
        ([x, y, size]) => shape(cloud(x, y, size, size * 0.32, 9), C.white, 0.85),
      ),
      grown(
        ['星语', '紫雾', '素月', '星河', '蓝铃'],
        range(9, (i) => 50 + i * 75),
        30,
        52,
        146,
      ),
      each(
        [
          [130, 160, 110],
          [350, 164, 130],
          [560, 162, 120],
        ],
        ([x, y, size]) => shape(cloud(x, y, size, size * 0.24, 9), '#F4EFFF'),
      ),
    ],
  },
  park: {
    stripes: ['#FF8A66', '#FFFAEA'],
    charm: (i) => [
      line('M0 4V16', '#B98A5E', 2),
      oval(0, -3, 9, 10.5, [C.sky, C.honey, C.lilac][i % 3]),
      oval(-3, -7, 2.6, 3, C.white, 0.8),
    ],
    beam: ['焰心', '晴天', '粉颊', '晴空'],
    tint: ['#FFF7EA', '#FFDCC2'],
    mark: (i) => [
      line('M0 14Q5 24 0 32', '#F5BD98', 2.5, 0.8),
      oval(0, 0, 12, 14, ['#FFC7B0', '#FFE3A8', '#FFD0DC', '#FFE3A8'][i], 0.8),
      oval(-4, -5, 3, 4, C.white, 0.8),
    ],
    sky: ['#86D2F7', '#FFF1D6'],
    scene: () => [
      clouds([250, 108, 56], [450, 92, 46]),
      oval(160, 190, 280, 56, '#CDE9AE'),
      oval(560, 190, 290, 62, '#BFE39C'),
      each(places(20, 250, 456, 684), (x, i) => at(x, 160, tree('round', ['#A8D98A', '#FFC3D2'][i % 2]), 0.86)),
      at(588, 114, wheel()),
      at(122, 164, tent()),
    ],
    ground: {
      tones: ['#B4E08A', '#8CCB6C'],
      waves: 9,
      depth: 16,
      edge: (i) => [
        i === 4 &&
          each([-40, 0, 38], (x, k) =>
            at(x, -40 - (k % 2) * 16, [
              line(`M0 16Q${-x / 3} 34 ${-x} ${44 + (k % 2) * 16}`, '#B98A5E', 2),
              oval(0, 0, 16, 19, [C.petal, C.honey, C.sky][k]),
              oval(-5, -7, 4, 5, C.white, 0.75),
            ]),
          ),
        each(3, (k) => at(-26 + k * 26, -4 + ((k + i) % 2) * 8, posy(6, [C.white, '#FF9DB8', '#FFE08A'][(i + k) % 3]))),
      ],
    },
    foot: () => [
      oval(349, 178, 470, 62, '#B4E08A'),
      grown(
        ['焰心', '晴天', '粉颊', '晴空', '初雪'],
        range(11, (i) => 30 + i * 64),
        29,
        58,
        148,
      ),
    ],
  },
} satisfies Record<string, Look>;

export const THEMES = Object.fromEntries(
  Object.entries(LOOKS).map(([name, look]) => [name, theme(name, look)]),
) as Record<keyof typeof LOOKS, Theme>;
