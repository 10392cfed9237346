// The painted ground: lawn, roads, water and the woods at the edge. Places come in tiles and are drawn in pixels of the map.
import { C } from '../art/colours';
import { disc } from '../art/items';
import { fading, hi, lo, path, posy, random, range, type Spot } from '../art/softShapes';
import { at, each, line, rect, shape } from '../art/svg';
import {
  BORDERS,
  distance,
  LAKE,
  LAWNS,
  MEADOWS,
  PIER,
  PLAZAS,
  RAILS,
  ROADS,
  rounded,
  SEEN,
  START,
  WOODS,
} from './land';
import { SHOP } from './plan';
import { tuft } from './plots';
import { lily, pond, reeds, ripple, tree } from './scenery';
import { block, flat, footShadow, iso, PLINTH, slab } from './solids';

const [LEFT, TOP] = iso(...START);
const place = (x: number, y: number): [number, number] => {
  const [left, top] = iso(x, y);
  return [left - LEFT, top - TOP];
};
/** A tile is so wide along its sides, seen from above. */
const TILE = 45;

const SUN = fading('#D3F0A4', 0.8, 0.2);
const DEW = fading('#8FCB6E', 0.6, 0.2);
const DEEP = fading('#62B1E6', 0.55, 0.1);

// A small flower must not be cut by a road or a bank, nor stand in a row of others.
const rows = BORDERS.map(([x0, y0, x1, y1]) => [
  [x0, y0],
  [x1, y1],
]);
const edges = [...ROADS.map((road) => road.line), LAKE, ...rows].map((points) =>
  points.map(([x, y]) => {
    const [left, top] = place(x, y);
    return [left, top * 2];
  }),
);
const free = ([x, y]: Spot) =>
  !edges.some((points) => points.some((to, i) => i > 0 && distance([x, y * 2], points[i - 1], to) < 62));

function lawn(): string {
  const next = random(11);
  const { width, height } = SEEN;
  const spots = each(50, (i) =>
    shape(disc(next() * width, next() * height, 180 + next() * 160, 80 + next() * 60), i % 2 ? SUN : DEW),
  );
  const plants = range(1000, () => [next() * width, next() * height]).filter(free);
  const plant = ([x, y]: Spot, i: number) =>
    i % 5
      ? tuft(x, y, i % 2 ? '#93CF6C' : '#A3D97B', 0.9)
      : at(x, y, posy(5, i % 3 ? C.white : '#FFE08A', i % 3 ? C.honey : C.cream));
  return rect(-100, -100, width + 200, height + 300, 0, '#B6E088') + spots + each(plants, plant);
}

/** All roads are drawn together, layer by layer, so that crossings melt; pebbles are dashes without length. */
function roads(): string {
  const lines: [string, number][] = [
    ...ROADS.map(({ width, line }): [string, number] => [path(...rounded(line).map(flattened)), width * TILE]),
    ...PLAZAS.map(([x, y, width]): [string, number] => [
      path(...[x, x + 0.1].map((at) => flattened([at, y]))),
      width * TILE,
    ]),
  ];
  const layers: [tone: string, grow: number, dx: number, dy: number, pebbles?: string][] = [
    ['#A5D079', 14, 0, 8],
    ['#DDC79D', 3, 0, 9],
    ['#F6E7C9', 0, 0, 0],
    ['#EAD7B0', 15, 5, 5, '0 83'],
    ['#FFF6E3', 10, -13, -20, '0 117'],
  ];
  const drawn = each(layers, ([tone, grow, dx, dy, pebbles = 'none']) =>
    each(lines, ([d, width]) =>
      line(
        d,
        tone,
        pebbles === 'none' ? width + grow : grow,
        `transform="translate(${dx} ${dy})" stroke-dasharray="${pebbles}"`,
      ),
    ),
  );
  return `<g transform="scale(1 .5)">${drawn}</g>`;
}
/** At double height: a line drawn there and pressed flat is as wide as the ground asks for. */
function flattened([x, y]: Spot): Spot {
  const [left, top] = place(x, y);
  return [left, top * 2];
}

function meadows(): string {
  const next = random(7);
  return each(MEADOWS, ([colour, x, y]) => {
    const [left, top] = place(x, y);
    const spiral = range(46, (i): [number, number] => [i * 2.4, Math.sqrt((i + next()) / 46)]);
    const flowers = spiral
      .map(([turn, out]): [number, number] => [left + out * 105 * Math.cos(turn), top + out * 44 * Math.sin(turn)])
      .filter(free)
      .sort((a, b) => a[1] - b[1]);
    const tone = C[colour];
    return (
      shape(disc(left, top, 130, 56), DEW) +
      each(flowers, (at_, i) => at(...at_, posy(6.5, i % 4 ? tone : hi(tone, 0.5))))
    );
  });
}
const border = ([x0, y0, x1, y1]: Spot) =>
  each(10, (i) => {
    const [x, y] = place(x0 + ((x1 - x0) * i) / 9, y0 + ((y1 - y0) * i) / 9);
    return (
      shape(disc(x, y, 9, 6), i % 2 ? '#8CCB66' : C.leaf) +
      at(x + 2, y - 5, posy(5.5, [C.petal, C.cream, C.lilac, C.honey][i % 4]))
    );
  });

const DEPTHS: Spot[] = [
  [58, 110],
  [66, 112],
  [76, 112],
  [86, 108],
  [62, 118],
  [56, 90.8],
];
const RIPPLES: Spot[] = [
  [56, 106],
  [63, 110],
  [70, 108],
  [77, 106.4],
  [84, 106],
  [72, 114],
  [60, 116],
  [80, 112],
];
const LILIES: [number, number, string?][] = [
  [57, 91, C.petal],
  [58.4, 90.4],
  [55.2, 92, '#FFF1F5'],
  [73.6, 104],
  [75, 104.6, C.petal],
  [74.4, 105.8],
  [86, 103.6, '#FFF1F5'],
  [87.2, 104.2],
];
const REEDS: Spot[] = [
  [60.9, 89.4],
  [52.6, 88.9],
  [71, 101.2],
  [82.6, 102.6],
];
const water = () =>
  pond(
    LAKE.map(([x, y]) => place(x, y)),
    26,
  ) +
  each(DEPTHS, ([x, y]) => shape(disc(...place(x, y), 230, 96), DEEP)) +
  each(RIPPLES, ([x, y]) => ripple(...place(x, y))) +
  each(LILIES, ([x, y, bloom]) => lily(...place(x, y), bloom)) +
  each(REEDS, ([x, y]) => at(...place(x, y), reeds()));

const pier = ([x, y, w, d]: Spot) => {
  const joint = (i: number) => {
    const along = (i + 1) / 2 - d / 2;
    return line(path(iso(0.1 - w / 2, along, 6), iso(w / 2 - 0.1, along, 6)), lo(C.wood, 0.12), 2.5);
  };
  return at(...place(x, y), slab(block(w, d, 0.1), 0, 6, C.wood, hi(C.wood, 0.3)) + each(Math.floor(d * 2 - 1), joint));
};

function rails(): string {
  const { x, from, to } = RAILS;
  const along = (dx: number, tone: string, width: number, down: number) =>
    line(path(place(x + dx, from), place(x + dx, to)), tone, width, `transform="translate(0 ${down})"`);
  const sleeper = (i: number) =>
    line(path(place(x - 0.75, from + i / 1.5), place(x + 0.75, from + i / 1.5)), '#C08F62', 8);
  return (
    along(0, '#D9CDBB', 50, 3) +
    along(0, '#EFE6D6', 46, 0) +
    each((to - from) * 1.5, sleeper) +
    each([-0.45, 0.45], (dx) => along(dx, '#8C8A94', 6, 1) + along(dx, '#C9CBD6', 3.5, -1))
  );
}

function woods(): string {
  const next = random(5);
  const greens = [C.deepLeaf, '#5FAE62', C.leaf];
  const trees = Object.entries(WOODS).flatMap(([kind, places]) =>
    range(places.length / 2, (i) => ({ kind: kind as keyof typeof WOODS, x: places[i * 2], y: places[i * 2 + 1] })),
  );
  trees.sort((a, b) => a.x + a.y - b.x - b.y);
  return each(trees, ({ kind, x, y }) => at(...place(x, y), tree(kind, greens[Math.floor(next() * 3)]), 1.25));
}

const terrace = () =>
  at(...place(SHOP.x, SHOP.y), footShadow(11.4, 12.9, 0.6) + slab(block(11, 12.5, 0.4), -4, 4, PLINTH, '#F1E6D4'));

/** Everything that lies under the things of the map, in a box of the size that is seen. */
export const ground = () =>
  lawn() +
  each(LAWNS, ([x, y, w, d]) => at(...place(x, y), flat(block(w, d, 1), 0, '#C9ECA1'))) +
  roads() +
  meadows() +
  each(BORDERS, border) +
  water() +
  rails() +
  each(PIER, pier) +
  terrace() +
  woods();
