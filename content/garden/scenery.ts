// What grows, lies and stands about: trees, bushes, water, bridges, lamps.
import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import { smooth } from '../art/petal';
import {
  bar,
  cloud,
  contact,
  curve,
  fading,
  hi,
  leaf,
  lo,
  path,
  plump,
  post,
  posy,
  range,
  type Spot,
  upright,
} from '../art/softShapes';
import { at, each, line, r, shape } from '../art/svg';
import { blooms } from './houses';
import { block, iso, slab, wall } from './solids';

type P2 = [number, number];
type P3 = [number, number, number];
const trunk = (h: number, w: number) => {
  const [a, b, c] = [w * 1.5, w * 0.7, w * 0.6].map(r);
  return plump(
    `M${-a} 2C${-b}-4 ${-b} ${-h / 2} ${-c} ${-h}H${c}C${b} ${-h / 2} ${b}-4 ${a} 2C${c} 6 ${-c} 6 ${-a} 2Z`,
    '#B07A50',
    3,
  );
};
/** Crown: one plump cloud, a lighter cloud towards the light, a gloss, four leaf dabs in the shade. */
export const crown = (x: number, y: number, size: number, c: string, lobes = 9) => {
  const dab = (u: number, v: number, turn: number, k: number, tone: string) =>
    at(x + size * u, y + size * v, shape(disc(0, 0, size * k, size * k * 0.55), tone), 1, turn);
  return (
    plump(cloud(x, y, size, size * 0.9, lobes), c, size * 0.16, lo(c), hi(c, 0.22)) +
    shape(cloud(x - size * 0.22, y - size * 0.28, size * 0.55, size * 0.42, 7), hi(c, 0.2)) +
    dab(-0.42, -0.5, -24, 0.16, hi(c, 0.6)) +
    each<P3>(
      [
        [0.5, -0.1, -70],
        [0.42, 0.34, -40],
        [0.02, 0.56, -5],
        [-0.42, 0.4, 35],
      ],
      (p) => dab(...p, 0.1, lo(c, 0.16)),
    )
  );
};
const WOODS = {
  round: (c: string) => trunk(40, 8) + crown(0, -74, 40, c),
  twin: (c: string) => trunk(40, 8) + crown(20, -62, 30, lo(c, 0.12), 8) + crown(-13, -80, 35, c),
  tall: (c: string) =>
    trunk(26, 7) + crown(0, -50, 30, lo(c, 0.14), 8) + crown(0, -84, 24, lo(c, 0.06), 8) + crown(0, -112, 16, c, 7),
  fir: (c: string) =>
    trunk(18, 7) +
    each(
      [
        [44, -14, 54],
        [36, -42, 50],
        [26, -68, 46],
      ],
      ([w, y, h], i) =>
        plump(
          poly(
            [
              [-w, y],
              [0, y - h],
              [w, y],
              [0, y + 12],
            ],
            13,
          ),
          lo(c, 0.24 - i * 0.08),
          7,
        ),
    ),
};
export const tree = (kind: keyof typeof WOODS = 'round', c: string = C.leaf, fruit = '') =>
  contact(7, 3, 36) +
  WOODS[kind](c) +
  (fruit
    ? each(
        [
          [-22, -84],
          [6, -96],
          [20, -74],
          [-8, -66],
          [-30, -62],
          [12, -54],
        ],
        ([x, y]) => plump(disc(x, y, 5.5), fruit, 2),
      )
    : '');
export const bush = (c: string = C.leaf, bloom = '', w = 26) =>
  contact(5, 2, w * 1.25) +
  crown(w * 0.45, -w * 0.45, w * 0.6, lo(c, 0.14), 7) +
  crown(-w * 0.2, -w * 0.6, w * 0.8, c, 8) +
  (bloom
    ? each(
        [
          [-0.6, -0.75],
          [-0.1, -1.1],
          [0.15, -0.5],
          [0.65, -0.6],
          [-0.35, -0.3],
        ],
        ([x, y]) => at(x * w, y * w, posy(w * 0.18, bloom)),
      )
    : '');
/** Water with a sandy rim: the upper left bank throws a shade on it, the lower right edge is light. */
export const pond = (points: Spot[], rim = 18) => {
  const d = smooth(points),
    low = 'transform="translate(0 3)"';
  return (
    line(d, '#9FCB74', rim + 12, low) +
    line(d, '#E2CDA2', rim + 2, low) +
    line(d, '#F6E7C9', rim) +
    plump(d, '#86CDF3', 9, '#B4E4FA', '#62B3E2')
  );
};
export const wet = (x: number, y: number, rx: number, ry: number) =>
  shape(disc(x, y, rx, ry), '#4A9FD0', 'opacity=".35"');
export const ripple = (x: number, y: number, w = 20) =>
  line(`M${r(x - w)} ${r(y)}q${w / 2}-5 ${w} 0t${w} 0`, '#D2F0FC', 4, 'opacity=".8"');
export const lily = (x: number, y: number, c = '') =>
  at(x, y, wet(2, 4, 18, 9) + plump('M0 1L14-6A17 9 0 1 0 17 2Z', C.leaf, 2) + (c ? at(-3, -6, posy(9, c)) : ''));
export const reeds = () =>
  leaf(-7, 0, -16, 38, C.deepLeaf, 6) +
  leaf(7, 0, 18, 34, C.leaf, 6) +
  line('M-2 0V-42M5 1V-32', C.deepLeaf, 3) +
  bar('M-2-40v-12', 8, '#A8653A') +
  bar('M5-31v-9', 7, '#A8653A');
/** A flat bridge along x. `back` (deck and far rail) lies under the walkers, `front` (near rail) stands before them. */
export const bridge = (len = 5.4, w = 2.1, c: string = C.wood) => {
  const n = Math.round(len * 2.4),
    s = w / 2,
    q = (t: number, y: number, z = 0) => iso(len * (t - 0.5), y, z),
    bow = (t: number) => 22 + 16 * Math.sin(Math.PI * t);
  const rail = (y: number) =>
    each(5, (i) => post(...q(i / 4, y), bow(i / 4), 8, c)) +
    bar(curve(range(9, (i) => q(i / 8, y, bow(i / 8)))), 8, c) +
    bar(path(q(0, y, 11), q(1, y, 11)), 5, c);
  const plank = (i: number) =>
    shape(
      poly([q(i / n, -s, 2), q((i + 1) / n, -s, 2), q((i + 1) / n, s, 2), q(i / n, s, 2)], 2.5),
      hi(c, i % 2 ? 0.3 : 0.16),
    );
  return { back: rail(-s) + line(path(q(0, s, -4), q(1, s, -4)), lo(c, 0.42), 12) + each(n, plank), front: rail(s) };
};
/** An arch of roses over a road that runs along x, n tiles wide. `back` is the far post, `front` the near post and the bow. */
export const arch = (n = 3, c: string = C.wood, flowers: string[] = [C.petal, C.cream, '#FFB3C6']) => {
  const w = n * 32,
    roses = (x: number) => [-18, -46, -73].map((y, i): P2 => [x + (i % 2) * 2, y]),
    bow = range(8, (i): P2 => [w / 2 - (w / 2) * Math.cos((i / 7) * Math.PI), -96 - 42 * Math.sin((i / 7) * Math.PI)]);
  const hoop = (d: string, places: P2[]) =>
    wall(
      'R',
      0,
      n / 2,
      0,
      bar(d, 10, c) +
        each(
          places,
          (p, i) => shape(cloud(...p, 13, 11, 6), i % 2 ? C.leaf : C.deepLeaf) + at(...p, posy(10, flowers[i % 3])),
        ),
    );
  return {
    back: contact(...iso(0, -n / 2), 16) + hoop(`M${w} 0V-96`, roses(w)),
    front: contact(...iso(0, n / 2), 16) + hoop(`M0 0V-96C0-150 ${w}-150 ${w}-96`, [...roses(0), ...bow]),
  };
};
export const boat = () =>
  wet(4, 8, 100, 20) +
  plump('M76-40C88-52 100-44 92-30C86-20 84-14 78-6L60-10C72-18 74-28 76-40Z', C.honey, 4) +
  plump('M-84-12C-50 0 50 0 82-14C78 8 44 16 0 16S-74 10-84-12Z', '#F0645A', 6) +
  shape('M-76-2C-40 10 40 10 76-4L74 2C40 15-40 15-72 4Z', C.honey) +
  each([-38, -8, 22, 50], (x, i) => plump(upright(x, -5, 20, 10, 4), i % 2 ? C.cream : C.wood, 2)) +
  plump(
    'M-66-8C-78-24-86-40-76-56C-86-60-100-58-108-50C-116-52-118-44-112-40C-104-34-96-36-92-38C-96-24-92-12-84-4Z',
    '#F0645A',
    5,
  ) +
  plump('M-78-58C-70-70-60-66-58-74C-50-62-58-50-68-46Z', C.honey, 3) +
  shape(disc(-96, -50, 3.4, 4), C.white) +
  shape(disc(-97, -50, 2, 2.6), C.ink) +
  line('M-84-62C-82-70-76-74-70-74', C.honey, 4);
export const lamp = (c = '#E0AC74') =>
  contact(3, 1, 15) +
  post(0, 0, 84, 8, c) +
  bar('M0-82C4-94 22-94 24-82', 6, c) +
  shape(disc(24, -64, 34), fading('#FFF0B0', 0.8)) +
  plump(upright(24, -54, 22, 22, 6), '#FFE08A', 3) +
  plump(
    poly(
      [
        [9, -75],
        [24, -88],
        [39, -75],
      ],
      4,
    ),
    C.deepLeaf,
    2,
  ) +
  blooms(0, -34, 18);
export const bench = (c = '#E0AC74') =>
  contact(4, 3, 44) +
  each([-0.8, 0.8], (x) => slab(block(0.2, 0.7, 0.06, x), 0, 15, lo(c, 0.1))) +
  wall(
    'L',
    -1.1,
    -0.32,
    17,
    each([-6, -19], (y) => plump(upright(35, y, 70, 10, 4), c, 2)) + each([8, 62], (x) => post(x, 0, 28, 6, c)),
  ) +
  slab(block(2.2, 0.85, 0.2), 15, 6, c, hi(c, 0.2));
