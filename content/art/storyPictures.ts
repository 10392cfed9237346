// The full pictures that stories end with.
import { tree } from '../garden/scenery';
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { HEAD, head } from './icons';
import { disc } from './items';
import type { Picture } from './picture';
import { cloud, leaf, plump, posy, random, range, star } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, clip, each, line, oval, rect, type Shapes, shape } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** As large as the largest window. The smallest one shows what begins at (130, 200); who speaks stands below 720. */
const WIDTH = 1010;
const HEIGHT = 1734;

const plant = (name: string, x: number, y: number, size: number, length = 120) =>
  at(x, y, stemmed(flower(name), { size, length, thick: 6 }));

const night = (): Shapes => {
  const chance = random(11);
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, fade('#453D86', '#D99BC0')),
    range(46, () => star(chance() * WIDTH, 150 + chance() * 620, 2 + chance() * 5, '#FFF6D8')),
    oval(735, 335, 260, 260, glow('#FFD9E4', 0.75)),
    oval(735, 335, 84, 84, fade('#FFF3EC', '#FFC4D6')),
    each(
      [
        [709, 312, 15],
        [757, 362, 11],
        [750, 303, 7],
      ],
      ([x, y, size]) => oval(x, y, size, size, '#FFB3CA', 0.5),
    ),
    shape(cloud(240, 330, 120, 30, 8), '#7D6BB0', 0.6),
    shape(cloud(905, 470, 110, 28, 8), '#9C84C2', 0.6),
    each(6, (i) =>
      at(
        [60, 190, 860, 965, 120, 920][i],
        800 + (i % 3) * 26,
        tree('round', ['#5D5398', '#6B60A8', '#554A8E'][i % 3]),
        2.1,
      ),
    ),
  ];
};

const whiskers = plump('M0 17C8 11 20 14 22 21C13 25 5 23 0 21C-5 23-13 25-22 21C-20 14-8 11 0 17Z', '#F6F1EA', 2);
const hat = [
  plump(disc(0, -24, 56, 14), '#C9A27A', 5),
  plump('M-33-26C-32-58 32-58 33-26C20-18-20-18-33-26Z', '#D8B48C', 5),
  at(30, -34, posy(15, C.petal)),
];
const oldMan = [head({ hair: 'crop', tone: '#F6F1EA', dark: '#D8CFC4', coat: 'sky', extra: whiskers }), hat];

/** Two old people look out of a lit window. */
const window = (): Shapes => [
  rect(180, 420, 650, 900, 60, fade('#8D6C9C', '#6F5488')),
  rect(180, 420, 650, 40, 20, '#A582AE'),
  oval(505, 620, 330, 300, glow('#FFD98A', 0.55)),
  rect(294, 476, 422, 300, 44, '#F7EBDD'),
  clip(rect(312, 494, 386, 264, 30, C.white), [
    rect(312, 494, 386, 264, 0, fade('#FFE9A8', '#FFC873')),
    each(3, (i) => line(`M${372 + i * 134} 494v70`, '#E8A957', 4) + oval(372 + i * 134, 570, 17, 17, '#FFF8DC')),
    at(412, 690, HEAD.granny, 1.5),
    at(598, 690, oldMan, 1.5),
  ]),
  bothSides((side) =>
    shape(
      `M${505 + side * 193} 494C${505 + side * 130} 560 ${505 + side * 150} 640 ${505 + side * 193} 700Z`,
      '#FF9DB4',
    ),
  ),
  rect(276, 756, 458, 34, 17, HUE.wood.light),
  each(9, (i) =>
    at(304 + i * 50, 752, [leaf(0, 0, -40, 26), leaf(0, 0, 40, 26), posy(17, [C.petal, C.cream, C.lilac][i % 3])]),
  ),
];

/** What stands before it: the table that was carried here. */
const table = (): Shapes => [
  rect(0, 1010, WIDTH, 760, 0, fade('#6FA886', '#4B7F72')),
  oval(505, 1060, 470, 70, veil(0.25, 0)),
  shadow(oval(505, 1110, 330, 46, C.ink), 12, 0.3),
  plant('粉颊', 470, 1000, 52, 130),
  plant('初雪', 520, 1000, 56, 110),
  plant('紫烟', 556, 1000, 60, 120),
  plump('M470 940H556C560 980 572 1000 566 1030H460C454 1000 466 980 470 940Z', C.sky, 6),
  oval(505, 1040, 320, 56, '#FFF4E0'),
  oval(505, 1030, 320, 56, fade('#FFFDF6', '#F8E2C8')),
  bothSides((side) => [
    oval(505 + side * 170, 1026, 46, 12, '#F3C9D3'),
    plump(`M${505 + side * 170 - 26} 990h52c0 24 -12 34 -26 34s-26 -10 -26 -34Z`, C.petal, 5),
    line(`M${505 + side * 170 - 8} 974q8 -14 0 -26M${505 + side * 170 + 10} 972q8 -14 0 -24`, C.white, 4, 0.6),
  ]),
  each(6, (i) => plant(['夜曲', '紫雾', '紫翎'][i % 3], 60 + i * 178, HEIGHT - 20, 74, 170)),
];

const lanterns = (): Shapes => [
  line('M-20 250C220 420 790 420 1030 250', '#F7E3C2', 5),
  each(7, (i) => {
    const x = 90 + i * 138;
    const y = 250 + 126 * (1 - ((x - 505) / 525) ** 2) + 18;
    return [
      oval(x, y + 16, 46, 46, glow('#FFC76B', 0.75)),
      plump(disc(x, y + 16, 17, 20), [C.honey, C.petal, C.sky][i % 3], 4),
    ];
  }),
];

export const storyPictures: Record<string, Drawing> = {
  'panelbg/storyTea.jpg': {
    width: WIDTH,
    height: HEIGHT,
    draw: () => [night(), window(), table(), lanterns()],
  },
};
