import { DUMP, FIELDS, type Point, wayFrom } from '../../../src/game/minigames/games/delivery/places';
import { tree } from '../../garden/scenery';
import { SENT_FLOWERS } from '../../tables/park/delivery';
import { C, HUE } from '../colours';
import { shared } from '../picture';
import { bunch, hi, inside, leaf, lo, plump, upright } from '../softShapes';
import { fade, shadow } from '../surfaces';
import { at, each, line, oval, rect, type Shapes, shape } from '../svg';
import { type Drawing, fairground, flower, gameSign, hedge, levelSign } from './scene';

const SOIL = 'M26 38L66 16Q74 12 82 16L250 100Q258 106 250 112L206 136Q198 140 190 136L26 52Q16 45 26 38Z';
/** A strip of soil in the middle of which five flowers lie. */
const bed = (): Shapes => [
  shape(SOIL, lo(C.wood, 0.25), 'transform="translate(0 12)"'),
  shape(SOIL, lo(C.wood, 0.25), 'transform="translate(0 6)"'),
  shape(SOIL, hi(C.wood, 0.25)),
  at(7, 3.9, shape(SOIL, fade(lo(C.soil, 0.12), C.soil)), 0.95),
];
/** Where another field finds room. */
export const deliveryRoom = shared('park_delivery_room', 343, 224, () =>
  at(
    0,
    0,
    [
      shape(SOIL, '#8FC274', 'transform="translate(0 4)"'),
      shape(SOIL, '#B3DB8C'),
      each(5, (i) => at(70 + i * 35, 44 + i * 18, [leaf(0, 8, -32, 18), leaf(0, 8, 32, 18)])),
    ],
    1.3,
  ),
);
export const deliveryBed = shared('park_delivery_bed', 343, 224, () => at(0, 0, bed(), 1.3));
export const deliveryTag = shared('park_delivery_tag', 92, 44, () => [
  rect(0, 4, 92, 40, 20, HUE.honey.edge),
  rect(0, 0, 92, 40, 20, '#FFF3CF'),
]);
/** What a car wants, and how many. */
export const deliveryWish = shared('park_delivery_wish', 124, 70, () => [
  shadow(rect(2, 6, 120, 52, 26, C.ink), 3, 0.2),
  shape('M22 50L34 68L46 50Z', C.paper),
  rect(0, 0, 124, 56, 28, C.paper),
]);
/** Where a car stands. */
export const deliveryPlace = shared('park_delivery_place', 172, 58, () => [
  oval(86, 30, 86, 28, '#D9C79C'),
  oval(86, 27, 84, 25, '#EBDDB8'),
]);

/** A small truck that drives to the left, 176 wide. */
const car = (): Shapes => {
  const box = upright(112, 92, 108, 50, 10);
  return [
    oval(90, 110, 82, 8, C.ink, 0.2),
    each(4, (i) => at(76 + i * 25, 40, bunch(0, 0, 15, [C.petal, C.honey, C.lilac, C.coral][i]))),
    inside(box, plump(box, HUE.petal.face, 5), rect(50, 62, 130, 9, 0, C.white, 0.8)),
    plump('M10 92V66Q10 58 18 56L28 34Q31 28 38 28H60V92Z', HUE.sky.face, 5),
    plump('M24 56L33 38Q35 35 39 35H52V56Z', '#E2F6FF', 2),
    oval(14, 72, 5, 6, C.honey),
    rect(4, 86, 166, 10, 5, lo(C.wood, 0.15)),
    each([40, 134], (x) => [oval(x, 98, 17, 17, '#5B4A45'), oval(x, 98, 8, 8, C.cream)]),
  ];
};

const path = (points: readonly Point[]) => `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;
/** Where their picture lies on the screen. */
export const BELTS = { x: 250, y: 500 };
const belts = (): Shapes => {
  const ways = [...Array(FIELDS).keys()].map((field) => path([...wayFrom(field).belt, DUMP]));
  // Where all of them are one, it has the marks of one.
  const branches = [1, 2, 3, 4].map((field) => path(wayFrom(field).belt.slice(0, 3)));
  return at(-BELTS.x, -BELTS.y, [
    shadow(
      each(ways, (way) => line(way, C.ink, 46, 'transform="translate(0 12)"')),
      6,
      0.22,
    ),
    each(ways, (way) => line(way, HUE.wood.face, 50, 'transform="translate(0 6)"')),
    each(ways, (way) => line(way, HUE.cream.light, 50)),
    each(ways, (way) => line(way, '#EBD3A4', 38)),
    each(ways, (way) => line(way, '#F7E6C2', 28, 'transform="translate(-2 -3)"')),
    each([ways[0], ...branches], (way) => line(way, '#E0C48F', 5, 'stroke-dasharray="1 20"')),
  ]);
};
const basket = (): Shapes => [
  oval(0, 44, 58, 12, C.ink, 0.22),
  oval(0, -4, 54, 18, lo(C.wood, 0.45)),
  each(3, (i) => at(-24 + i * 24, -4, leaf(0, 10, (i - 1) * 30, 26))),
  plump('M-54 -4Q0 26 54 -4L42 40Q0 54 -42 40Z', C.wood, 5),
  each(5, (i) => line(`M${-36 + i * 18} 10L${-30 + i * 15} 42`, lo(C.wood, 0.2), 4)),
];

export const deliveryBelts = shared('park_delivery_belts', 500, 480, () => [
  belts(),
  at(DUMP.x - BELTS.x, DUMP.y - BELTS.y + 6, basket()),
]);

/** Where the cars load: sand, and a hedge round it. The screen begins at (130, 200). */
const yard = (): Shapes => {
  const sand = 'M-200 1010H150Q190 1010 226 1026L702 1240H920V1600H-200Z';
  return at(130, 200, [
    line(sand, '#D9C79C', 40, 'transform="translate(0 8)"', '#D9C79C'),
    line(sand, '#F1E4C0', 40, '', '#F1E4C0'),
    each(16, (i) => oval(-110 + ((i * 97) % 640), 1060 + ((i * 61) % 170), 9, 5, '#DFCFA2', 0.8)),
    at(694, 850, tree('round', '#9CCF80')),
    each(8, (i) => bunch(392 + i * 38, 1048 + i * 17, 20, [C.honey, C.petal, C.cream, C.lilac][i % 4])),
    each(10, (i) => bunch(-110 + i * 38, 712 + i * 16, 20, [C.lilac, C.cream, C.petal, C.honey][i % 4])),
  ]);
};

const picture = (size: number, draw: () => Shapes): Drawing => ({ width: size, height: size, draw });
const names = SENT_FLOWERS.slice(0, 3).map(({ name }) => name);
export const deliveryPictures: Record<string, Drawing> = {
  'happygame/game_110.jpg': gameSign(
    '#FFE3C2',
    '#FFBE8E',
    line('M250 160H640', C.steel, 40),
    line('M250 160H640', '#7E8CA3', 28),
    each(names, (name, i) => at(470 + i * 56, 146, flower(name, 26))),
    at(276, 30, car(), 0.94),
  ),
  'happygame/game_110_level.png': levelSign(at(-71, -50, car(), 0.8)),
  'panelbg/bg_send.jpg': fairground(
    { sky: ['#A6E0F8', '#FFF7E0'], grass: ['#CFEBA6', '#A2D686'], tents: [] },
    yard(),
    hedge(1480),
  ),
  'happygame/send_car.png': { width: 176, height: 120, draw: car },
  ...Object.fromEntries(
    SENT_FLOWERS.flatMap(({ name, flowerId }) => [
      [
        `happygame/send_${flowerId}_b.png`,
        picture(72, () => [leaf(36, 44, 120, 34), leaf(36, 44, -120, 34), at(36, 34, flower(name, 30))]),
      ],
      [`happygame/send_${flowerId}_s.png`, picture(48, () => at(24, 24, flower(name, 21)))],
    ]),
  ),
};
