// The valley of the guild league: five guild houses along a brook, the best one on top, cut into tiles.
import { C } from '../art/colours';
import { disc } from '../art/items';
import { once } from '../art/light';
import type { Picture } from '../art/picture';
import { bunch, curve, fading, posy, random, range, type Spot, star } from '../art/softShapes';
import { fade } from '../art/surfaces';
import { at, each, line, rect, type Shapes, shape } from '../art/svg';
import { awning, house } from './houses';
import { tuft } from './plots';
import { bench, bush, lamp, lily, reeds, ripple, tree } from './scenery';
import { iso } from './solids';

/** Tiles in a row; each is so large. The screen shows the middle, wide windows all of it. */
const COLUMNS = 3;
const ROWS = 9;
const TILE = { width: 600, height: 254 };
export const VALLEY = { width: COLUMNS * TILE.width, height: ROWS * TILE.height };
const MID = VALLEY.width / 2;

/** Where the houses stand, the first place on top, and how large they are. */
export const HOUSES: readonly { x: number; y: number; scale: number }[] = [
  { x: MID - 19, y: 556, scale: 1.02 },
  { x: MID - 123, y: 1042, scale: 0.8 },
  { x: MID + 189, y: 1306, scale: 0.78 },
  { x: MID - 165, y: 1612, scale: 0.72 },
  { x: MID + 191, y: 1914, scale: 0.68 },
];

const ROOFS = ['#F2B544', C.petal, C.sky, C.lilac, '#86CB7E'];
const badge = (place: number) =>
  at(0, -16, shape(disc(0, 0, 21), C.cream) + (place ? at(0, 0, posy(13, ROOFS[place])) : star(0, 0, 14)));
/** A guild's house, the finer the better its place. */
export const guildHouse = (place: number): string =>
  house({
    w: 4.4,
    d: 3.8,
    rise: 68,
    top: ROOFS[place],
    left: [
      ['door', 34, C.honey],
      ['window', 98],
    ],
    right: [['window', 60]],
    emblem: badge(place),
    front:
      (place < 3 ? awning(0.9, 1.9, 2, 96, ROOFS[place]) : '') +
      each([-1.6, -0.2, 1.4], (x, i) => bunch(...iso(x, 2.4), 13, [C.petal, C.cream, C.honey][(i + place) % 3])),
  });

/** What stands on the ground hides what lies behind it. */
type Thing = [x: number, y: number, look: string, scale?: number];

const BROOK: Spot[] = [
  [MID - 520, -40],
  [MID - 470, 260],
  [MID - 330, 520],
  [MID - 420, 820],
  [MID - 360, 1140],
  [MID - 470, 1420],
  [MID - 400, 1760],
  [MID - 480, 2080],
  [MID - 430, 2340],
];
const ROAD: Spot[] = [
  [HOUSES[0].x - 60, 590],
  [HOUSES[0].x + 10, 670],
  [MID + 130, 800],
  [MID + 40, 960],
  [MID - 90, 1120],
  [MID + 60, 1240],
  [MID + 170, 1380],
  [MID + 40, 1530],
  [MID - 130, 1690],
  [MID + 40, 1800],
  [MID + 170, 1990],
  [MID + 60, 2120],
  [MID + 10, 2340],
];
const course = curve(BROOK);
const way = curve(ROAD);

/** How near the point is to the bends of a line, seen along the rows of the picture. */
const along = (points: Spot[], x: number, y: number): number =>
  Math.min(
    ...points.slice(1).map(([bx, by], i) => {
      const [ax, ay] = points[i];
      const t = Math.max(
        0,
        Math.min(1, ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2)),
      );
      return Math.hypot(x - ax - t * (bx - ax), y - ay - t * (by - ay));
    }),
  );
/** Nothing else grows on the road, in the water or before a house. */
const isFree = (x: number, y: number): boolean =>
  along(ROAD, x, y) > 74 &&
  along(BROOK, x, y) > 92 &&
  HOUSES.every((house) => Math.hypot((x - house.x) / 1.25, y - house.y + 50) > 165 * house.scale);

const GREENS = ['#8FD07A', '#7CC36A', '#A8DD8A', '#6FB866'];
const BLOOMS = [C.petal, C.cream, C.honey, C.lilac, C.coral];

function plants(): Thing[] {
  const next = random(23);
  const spots = (count: number, least = 0, spread = 0) =>
    range(count, (): [number, number] => [next() * VALLEY.width, next() * VALLEY.height]).filter(
      ([x, y]) => isFree(x, y) && Math.abs(x - MID) >= least + next() * spread,
    );
  const low = (i: number) =>
    i % 3 ? tuft(0, 0, i % 2 ? '#93CF6C' : '#A3D97B') : posy(5.5, BLOOMS[i % 5], i % 5 === 1 ? C.honey : C.cream);
  const high = (i: number) => {
    const kind = (['round', 'twin', 'tall', 'fir'] as const)[i % 4];
    return tree(kind, i % 7 === 3 ? '#FFB9CD' : GREENS[(i * 3) % 4], i % 9 === 0 ? C.coral : '');
  };
  return [
    ...spots(900).map(([x, y], i): Thing => [x, y, low(i)]),
    ...spots(90).map(([x, y], i): Thing => [x, y, bush(GREENS[i % 4], i % 2 ? BLOOMS[i % 5] : '', 24 + (i % 3) * 4)]),
    // Thicker towards the sides, where only wide windows look.
    ...spots(620, 330, 260).map(([x, y], i): Thing => [x, y, high(i), 1.05]),
  ];
}

const standing = (): Thing[] => [
  ...plants(),
  ...HOUSES.map(({ x, y, scale }, place): Thing => [x, y - 44 * scale, guildHouse(place), scale]),
  ...[
    [MID + 190, 860],
    [MID - 30, 1190],
    [MID + 130, 1590],
    [MID - 60, 1860],
  ].map(([x, y]): Thing => [x, y, lamp()]),
  [MID + 262, 960, bench()],
  [MID - 290, 1390, bench()],
];

const ground = (): Shapes => {
  const next = random(5);
  return [
    rect(0, 0, VALLEY.width, VALLEY.height, 0, fade('#CDEFA6', '#AADB86')),
    each(46, (i) =>
      shape(
        disc(next() * VALLEY.width, next() * VALLEY.height, 150 + next() * 150, 70 + next() * 60),
        fading(i % 2 ? '#D9F4B0' : '#95CF74', 0.6, 0.2),
      ),
    ),
    line(course, '#9FCB74', 128, 'transform="translate(0 4)"'),
    line(course, '#F6E7C9', 114),
    line(course, '#6DBBE8', 92),
    line(course, '#8ED2F6', 80, 'transform="translate(0 4)"'),
    line(way, '#A5D079', 84, 'transform="translate(0 5)"'),
    line(way, '#DDC79D', 72, 'transform="translate(0 5)"'),
    line(way, '#F6E7C9', 70),
    line(way, '#EAD7B0', 12, 'transform="translate(12 6)" stroke-dasharray="0 71"'),
    line(way, '#FFF6E3', 9, 'transform="translate(-14 -8)" stroke-dasharray="0 97"'),
    each(BROOK.slice(1, -1), ([x, y], i) => [
      ripple(x + 4, y + 50, 16),
      ripple(x - 14, y - 70, 12),
      i % 2 ? lily(x + 12, y - 20, C.petal) : at(x - 50, y + 34, reeds()),
    ]),
  ];
};

const valley = (): Shapes => [
  ground(),
  each(
    standing().sort((a, b) => a[1] - b[1]),
    (thing) => at(...thing),
  ),
];

/** The tiles, row by row from the upper left corner. */
export const valleyTiles: readonly Pick<Picture, 'width' | 'height' | 'part' | 'draw'>[] = range(
  COLUMNS * ROWS,
  (i) => ({
    ...TILE,
    part: { x: (i % COLUMNS) * TILE.width, y: Math.floor(i / COLUMNS) * TILE.height, ...VALLEY },
    draw: () => once('valley', valley),
  }),
);
