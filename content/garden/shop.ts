// The flower shop is a terrace, and all that stands on it belongs to one of twelve places. A suit is a parameter of every
// piece: it changes the shape, not only the colour.
import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import {
  bar,
  bunch,
  closed,
  contact,
  curve,
  hi,
  lo,
  path,
  plump,
  post,
  posy,
  range,
  star,
  upright,
} from '../art/softShapes';
import { at, each, line, shape } from '../art/svg';
import { scallops } from './houses';
import { block, circle, flat, footShadow, GLASS, iso, PLINTH, type Side, slab, wall } from './solids';

interface Suit {
  moon?: boolean;
  /** What most is made of. */
  c: string;
  plaster: string;
  roof: string;
  cloth: string;
  flower: string;
  glass: string;
}
/** In the order of their numbers. */
const LOOKS: Suit[] = [
  { c: '#E3B17A', plaster: '#FFF3DC', roof: C.coral, cloth: '#F59A8B', flower: C.petal, glass: GLASS },
  { moon: true, c: '#F1ECFA', plaster: '#EDE6FA', roof: C.lilac, cloth: '#B9A2F0', flower: C.lilac, glass: '#C9D6FF' },
];
const vase = (c: string, bloom: string, k = 1) =>
  at(
    0,
    0,
    bunch(0, -22, 10, bloom) + plump('M-5-18C-3-13-10-10-10-5C-10 1-5 3 0 3S10 1 10-5C10-10 3-13 5-18Z', c, 2),
    k,
  );
const bell = plump('M-8 0C-8-12 8-12 8 0Z', C.honey, 2) + shape(disc(0, -10, 2), C.ink);
const onGround = (drawing: string) => `<g transform="scale(1 .5)">${drawing}</g>`;

type Piece = (suit: Suit, side: Side, length: number) => string;
const PIECES: Record<string, Piece> = {
  tile: ({ moon, c }) => {
    const seam = (a: [number, number], b: [number, number]) => line(path(iso(...a, 5), iso(...b, 5)), lo(c, 0.14), 2);
    return (
      slab(block(1.5, 1.5, 0.03), 0, 5, lo(c, 0.1), moon ? '#FBF8FF' : hi(c, 0.34)) +
      (moon
        ? flat(circle(0.3), 5, '#E4DAF8') + flat(circle(0.16), 5, '#FFE7B0')
        : seam([-0.7, -0.25], [0.7, -0.25]) + seam([-0.7, 0.25], [0.7, 0.25]) + seam([0.1, -0.25], [0.1, 0.25]))
    );
  },
  /** n tiles of wall; side 'L' looks down-left, 'R' down-right. */
  wall: ({ moon, c, plaster, roof, glass, flower }, side, n) => {
    const L = side === 'L',
      H = 104,
      on = (a: number, t: number): [number, number] => {
        const out = 0.42 - t * 0.42,
          z = H - 2 + t * 20;
        return L ? iso(a, out, z) : iso(out, -a, z);
      };
    const frame = moon ? 'M-19 0V-24A19 19 0 0 1 19-24V0Z' : upright(0, 0, 40, 42, 8),
      white = 'stroke="#FFF" stroke-width="8" stroke-linejoin="round"';
    const flowers = each(
      [-17, 0, 17],
      (x, i) => shape(disc(x, -1, 10, 6), C.leaf) + at(x, -4, posy(6.5, i % 2 ? C.cream : flower)),
    );
    const window =
      shape(frame, C.white, white) +
      plump(frame, glass, 3.5) +
      shape(upright(0, 0, 3.5, 42, 0), C.white) +
      shape(upright(0, -20, 40, 3.5, 0), C.white) +
      (moon ? '' : plump(upright(0, 9, 52, 12, 4), c, 2) + flowers);
    return (
      slab(L ? block(n, 0.3, 0.02) : block(0.3, n, 0.02), 0, H, plaster, null, 0.12) +
      wall(
        side,
        L ? -n / 2 : 0.15,
        L ? 0.15 : n / 2,
        0,
        shape(upright(n * 16, 0, n * 32, 24, 0), lo(c, L ? 0.02 : 0.16)) +
          shape(upright(n * 16, -22, n * 32, 4, 0), hi(c, 0.3)) +
          at(n * 16, -38, window),
      ) +
      scallops(on, n / 2, moon ? 1 : 2, n * (moon ? 1 : 2), L ? roof : lo(roof, 0.1)) +
      line(path(on(-n / 2, 1), on(n / 2, 1)), hi(roof, 0.3), 8) +
      (moon ? star(...on(0, 1), 9) : '')
    );
  },
  /** n tiles of railing along x ('L') or along y ('R'). */
  parapet: ({ moon, c }, side, n) => {
    const p = (t: number, z = 0) => (side === 'L' ? iso(t * n, 0, z) : iso(0, t * n, z)),
      k = n * (moon ? 1 : 2);
    return (
      each(moon ? [22] : [10, 20], (z) => bar(path(p(-0.5, z), p(0.5, z)), 6, c)) +
      each(
        range(k + 1, (i) => p(i / k - 0.5)),
        ([x, y]) => post(x, y, 26, 9, c) + (moon ? star(x, y - 33, 6.5) : ''),
      )
    );
  },
  footstep: ({ moon, c }) =>
    footShadow(1.8, 2.6, 0.3) +
    slab(block(1.7, 2.5, 0.3), 0, 3, moon ? '#DCD2F2' : PLINTH) +
    slab(block(0.9, 2.3, 0.2, -0.35), 3, 3, moon ? c : lo(PLINTH, 0.03), moon ? '#FBF8FF' : '#F2E9DA'),
  carpet: ({ moon, cloth }) => {
    const rug = (size: number, c: string) => flat(moon ? circle(size) : block(size * 2.2, size * 1.9, 0.5), 1, c),
      flowers = [
        [0, 0, 2.2],
        [-62, -18, 1],
        [62, 18, 1],
        [18, -62, 1],
        [-18, 62, 1],
      ];
    return (
      rug(2.3, lo(cloth, 0.12)) +
      rug(2.2, cloth) +
      rug(1.9, '#FFF3DC') +
      rug(1.78, hi(cloth, 0.42)) +
      onGround(moon ? star(0, 0, 40) : each(flowers, ([x, y, k]) => at(x, y, posy(13, C.cream), k)))
    );
  },
  cupboard: ({ c, cloth }) =>
    footShadow(2.5, 0.9) +
    slab(block(2.4, 0.8, 0.14), 0, 92, c, hi(c, 0.3)) +
    at(-12, -92, vase(cloth, C.petal)) +
    wall(
      'L',
      -1.2,
      0.4,
      0,
      shape(upright(38.4, -44, 66, 40, 6), lo(c, 0.42)) +
        each<[string, string]>(
          [
            [C.sky, C.petal],
            [C.lilac, C.honey],
            [C.coral, C.cream],
          ],
          (v, i) => at(17 + i * 21, -46, vase(...v, 0.9)),
        ) +
        each([22, 55], (x) => plump(upright(x, -6, 30, 32, 5), hi(c, 0.14), 2.5)) +
        each([33, 44], (x) => shape(disc(x, -22, 2.6), C.honey)),
    ),
  sofa: ({ moon, c, cloth }) => {
    const back = moon
      ? 'M0 0C-6-40 16-50 26-36C34-56 54-56 62-36C72-50 94-40 88 0Z'
      : 'M0 0V-30Q0-42 12-42H76Q88-42 88-30V0Z';
    return (
      footShadow(2.8, 1.2) +
      wall('L', -1.4, -0.3, 12, plump(back, cloth, 6)) +
      slab(block(2.6, 1, 0.25, 0, 0.1), 4, 14, c, null) +
      slab(block(2.3, 0.9, 0.3, 0, 0.15), 16, 9, cloth, hi(cloth, 0.3)) +
      each([-1.28, 1.28], (x) => slab(block(0.36, 1, 0.18, x, 0.15), 4, 30, cloth, hi(cloth, 0.25))) +
      wall(
        'L',
        -0.9,
        0.1,
        26,
        plump(upright(10, 0, 24, 22, 8), C.cream, 3) + plump(upright(46, 0, 24, 22, 8), moon ? C.honey : C.meadow, 3),
      )
    );
  },
  teaService: ({ c, cloth }) => {
    const cup = (x: number, y: number) =>
      at(x, y, plump('M-6-7H6C6 0-6 0-6-7Z', C.white, 1.5) + shape(disc(0, -7, 6, 2.6), '#D98B4E'));
    const pot =
      plump('M10-8C18-12 20-20 26-20L24-14C20-12 18-4 10 0Z', cloth, 1.5) +
      line('M-10-4C-22-4-20-18-10-16', cloth, 4) +
      plump('M-12-9C-12-20 12-20 12-9C12 2 7 4 0 4S-12 2-12-9Z', cloth, 3) +
      shape(disc(0, -18, 7, 2.6), hi(cloth, 0.5)) +
      shape(disc(0, -21, 2.8), C.honey);
    return (
      contact(4, 3, 40) +
      slab(circle(0.36), 0, 6, lo(c, 0.1)) +
      post(0, -3, 26, 10, c) +
      slab(circle(0.86), 28, 6, c, hi(c, 0.3)) +
      flat(circle(0.62), 34, hi(cloth, 0.55)) +
      cup(-20, -32) +
      cup(16, -24) +
      at(4, -38, pot)
    );
  },
  desk: ({ c, flower }) =>
    footShadow(2.4, 1.2) +
    each<[number, number]>(
      [
        [-1, -0.4],
        [1, -0.4],
        [-1, 0.4],
        [1, 0.4],
      ],
      (p) => post(...iso(...p), 30, 7, c),
    ) +
    slab(block(2.4, 1.2, 0.2), 28, 8, c, hi(c, 0.3)) +
    at(...iso(-0.6, -0.05, 36), vase(C.sky, flower, 1.15)) +
    at(...iso(0.9, 0.3, 36), plump(disc(0, -3, 7, 5), C.coral, 2)) +
    at(
      ...iso(0.35, 0.1, 36),
      shape(
        poly(
          [
            [-14, 0],
            [4, -9],
            [18, -2],
            [0, 7],
          ],
          2,
        ),
        C.cream,
      ) + line('M-6 0L6-5M-1 2L10-3', '#D8B98C', 2),
    ),
  treasureChest: ({ moon, roof }) => {
    const c = moon ? roof : '#C98A52',
      lid = [
        [0.5, 24],
        [0.42, 36],
        [0.2, 43],
        [-0.2, 43],
        [-0.42, 36],
        [-0.5, 24],
      ],
      end = (x: number) => lid.map(([y, z]) => iso(x, y, z));
    const band = (x: number) =>
      line(path(iso(x, 0.5, 2), iso(x, 0.5, 24)), C.honey, 6) + line(curve(end(x).slice(0, 5)), C.honey, 6);
    return (
      footShadow(1.5, 1.1) +
      slab(block(1.4, 1, 0.06), 0, 24, c, null) +
      shape(closed([...end(-0.7).slice(0, 5), ...end(0.7).slice(0, 5).reverse()]), hi(c, 0.2)) +
      shape(closed(end(0.7)), lo(c, 0.18)) +
      line(path(iso(-0.7, 0.5, 24), iso(0.7, 0.5, 24), iso(0.7, -0.5, 24)), C.honey, 5) +
      band(-0.42) +
      band(0.4) +
      at(...iso(0, 0.5, 21), plump(upright(0, 7, 14, 16, 5), C.honey, 2) + shape(disc(0, -1, 2.6), lo(C.honey, 0.6)))
    );
  },
  /** Selling bed: a stand for one arrangement, 47 px high, in a ring of flowers. */
  flowerBed: ({ c, cloth, flower }) => {
    const ring = range(10, (i): [number, number] => [
      0.52 * Math.cos((i / 5) * Math.PI),
      0.52 * Math.sin((i / 5) * Math.PI),
    ]).sort((p, q) => p[0] + p[1] - q[0] - q[1]);
    const tuft = (p: [number, number], i: number) => bunch(...iso(...p, 14), 9, i % 3 ? flower : C.cream);
    return (
      footShadow(1.5, 1.5, 0.5) +
      slab(block(1.45, 1.45, 0.4), 0, 10, lo(c, 0.14), '#9A6A48') +
      each(ring.slice(0, 5), tuft) +
      slab(circle(0.3), 10, 34, c) +
      slab(circle(0.46), 42, 6, hi(c, 0.1), hi(cloth, 0.5)) +
      each(ring.slice(5), tuft)
    );
  },
  /** The counter where arrangements are made. */
  npc_ike: ({ c, cloth, flower, plaster }) => {
    const n = 3.2,
      stripes = each(8, (i) =>
        shape(upright(n * (2 + i * 4), -2, n * 4 + 0.5, 34, 0), i % 2 ? lo(cloth, 0.08) : '#FFF6E2'),
      );
    return (
      footShadow(1.2, n + 0.1) +
      slab(block(1, n, 0.16), 0, 38, lo(plaster, 0.03), null, 0.1) +
      wall(
        'R',
        0.5,
        n / 2,
        0,
        stripes + plump(disc(n * 16, -19, 15, 13), C.cream, 2.5) + at(n * 16, -19, posy(8, flower)),
      ) +
      slab(block(1.25, n + 0.25, 0.2), 36, 7, c, hi(c, 0.3)) +
      at(...iso(0, 1.1, 43), vase(C.sky, C.honey, 1.2)) +
      at(...iso(-0.1, -1.2, 43), vase(C.lilac, flower, 1.2)) +
      at(...iso(0.1, 0, 43), bell)
    );
  },
};

/** The twelve places in the order of their numbers. */
export const PLACES = [
  'tile',
  'cupboard',
  'teaService',
  'sofa',
  'desk',
  'treasureChest',
  'flowerBed',
  'npc_ike',
  'footstep',
  'carpet',
  'parapet',
  'wall',
];
export const SUITS = LOOKS.length;
/** A piece of the shop as a suit has it; walls and railings come in lengths, along both sides. */
export const decor = (place: string, suit: number, side: Side = 'L', length = 3) =>
  PIECES[place](LOOKS[suit - 1], side, length);
