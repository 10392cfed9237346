// Flowers: petals in rings, a heart, a stem, leaves.
import { C, deep, mix, pale } from './colours';
import type { Flower, Ring } from './flowerKinds';
import { linear, once, over, RAD, rotate } from './light';
import { type PetalForm, petal, project, smooth, type View } from './petal';
import { at, each, oval, r, shape } from './svg';

/** A flower that needs no name: buds, single heads. */
export type Drawn = Omit<Flower, 'name'>;
type Colouring = Pick<Flower, 'c' | 'spread' | 'veins' | 'vein' | 'spots' | 'gloss'>;
interface Bloom {
  svg: string;
  /** Left, top, right, bottom. */
  box: number[];
}
interface Place {
  x: number;
  y: number;
  z: number;
  look: number[];
  size: number;
  h: number;
  turn: number;
}

// Flowers. A family says how its petals stand in rings; a variety is a family with its own colours and a few changes.

// ---- one petal
const tone = (c: string, lum: number) =>
  lum > 0.66 ? pale(c, Math.min(0.5, (lum - 0.66) * 1.4)) : deep(c, Math.min(0.9, (0.66 - lum) * 0.75));
const dots = (pts: number[][], rad: number, c: string) => each(pts, ([x, y]) => oval(x, y, rad, rad, c));
const VEINS: Record<number, number[]> = { 1: [0], 3: [-0.5, 0, 0.5], 5: [-0.66, -0.33, 0, 0.33, 0.66] };
const SPOTS = [
  [0.25, 0.3],
  [0.3, -0.35],
  [0.4, 0],
  [0.45, 0.45],
  [0.5, -0.4],
  [0.58, 0.12],
  [0.2, 0],
];
const GLOSS = [
  [0.6, -0.55],
  [0.78, -0.62],
  [0.87, -0.3],
  [0.82, -0.1],
  [0.74, -0.3],
];
/** A petal in its colours, with veins, spots and gloss where it faces us. k is the size of the flower, 1 for a radius of 50. */
export function paint(p: PetalForm, view: Partial<View>, f: Colouring, k = 1) {
  const q = petal(p, view),
    on = (list: number[][]) => list.map(([t, s]) => q.point(t, s));
  const [c0, c1, c2] = (q.inside ? f.c : [mix(f.c[0], f.c[1], 0.6), f.c[1], f.c[2]]).map((c) => tone(c, q.lum));
  let s = shape(smooth(q.pts), linear(q.from, q.to, [0.04, c0], [f.spread ?? 0.45, c1], [1, c2]));
  if (f.veins && q.facing > 0.4) {
    const d = each(VEINS[f.veins], (v: number) => {
      const [a, b, c] = on([
        [0.1, v],
        [0.45, v],
        [0.8 - Math.abs(v) * 0.25, v],
      ]).map((x) => x.slice(0, 2).map(r));
      return `M${a}Q${b} ${c}`;
    });
    s += shape(
      d,
      'none',
      `stroke="${f.vein ?? deep(c1)}" stroke-width="${r(1.9 * k)}" stroke-linecap="round" opacity=".55"`,
    );
  }
  if (f.spots && q.facing > 0.4) s += dots(on(SPOTS), 1.6 * k, f.spots);
  if (f.gloss !== 0 && p.wid > 24 * k && q.lum > 0.5)
    s += shape(smooth(on(GLOSS)), '#fff', `opacity="${f.gloss ?? 0.22}"`);
  return { ...q, svg: k > 0.3 ? over(2.6 * k, s) : s };
}

// ---- a head of petals
const bounds = (pts: number[][]) =>
  [Math.min, Math.max].flatMap((pick) => [0, 1].map((i) => pick(...pts.map((p) => p[i]))));
const corners = (x: number, y: number, b: number[]) => [
  [x + b[0], y + b[1]],
  [x + b[2], y + b[3]],
];
/** Its axis starts at 0, 0; `size` is the radius of a bloom that lies open. */
export const bloom = (f: Drawn, view: Partial<View> = {}): Bloom => once([f, view], () => unfold(f, view));
function unfold(f: Drawn, view: Partial<View>): Bloom {
  const v: View = { tilt: f.tilt, turn: 0, size: 50, ...view },
    k = v.size / 50,
    all: (ReturnType<typeof paint> & { ring: number })[] = [];
  if (f.stalks) return bunch(f, v, k);
  if (f.cluster) return cluster(f, v, k);
  f.rings.forEach(([n, lift, curl, len, wid, base, tip, cup, more = {}], ring) => {
    const count = more.at?.length ?? Math.round(n * (f.many ?? 1)),
      c = ((more.second && f.second) || f.c).map((x) => deep(x, more.dark ?? 0));
    for (let i = 0; i < count; i++) {
      const odd = Math.sin(i * 7.3 + ring * 3.1) * (f.loose ?? 0),
        az = more.at?.[i] ?? ((i + (more.phase ?? (ring % 2) / 2)) * 360) / count + 90;
      const p = {
        notch: f.notch,
        frill: f.frill,
        ...more,
        az: az + odd * 4,
        lift: lift + odd * 3 + (f.open ?? 0),
        curl,
        len: len * k * (1 + odd * 0.05),
        wid: wid * k * (f.slim ?? 1),
        base,
        tip: tip + (f.sharp ?? 0),
        cup,
        r0: (more.r0 ?? 0) * k,
      };
      all.push({ ring, ...paint(p, v, { ...f, c }, k) });
    }
  });
  // Petals that show their inside are laid from the outer ring inwards, those that show their back the other way round.
  const open = all.filter((q) => q.inside).sort((a, b) => a.ring - b.ring || a.depth - b.depth);
  const shut = all.filter((q) => !q.inside).sort((a, b) => b.ring - a.ring || a.depth - b.depth);
  const heart = f.heart ? HEARTS[f.heart[0]](v, k, ...f.heart.slice(1)) : '';
  return { svg: each(open, (q) => q.svg) + heart + each(shut, (q) => q.svg), box: bounds(all.flatMap((q) => q.pts)) };
}
const HEARTS: Record<string, (v: View, k: number, ...more: any[]) => string> = {
  /** A dome of seeds. */
  dome: (v, k, rad: number, c: string, seed: string) => {
    const [x, y] = project(v, [0, 0, rad * 0.35 * k]),
      flat = 0.2 + 0.8 * Math.cos(v.tilt * RAD),
      R = rad * k,
      n = rad > 16 ? 44 : 16;
    const seeds = Array.from({ length: n }, (_, i) => {
      const d = Math.sqrt((i + 0.6) / n) * 0.86,
        [a, b] = rotate([d * R, 0], i * 137.5);
      return [x + a, y + b * flat - (1 - d * d) * R * 0.12];
    });
    return over(3 * k, oval(x, y, R, R * flat, c)) + dots(seeds, (rad > 16 ? 1.7 : 1.9) * k, seed);
  },
  /** Threads with heads. */
  threads: (v, k, n: number, len: number, lift: number, c: string, head: string, rad = 2.6) => {
    const ends = Array.from({ length: n }, (_, i) => {
      const [out, up] = rotate([len * k * (i % 2 ? 1 : 0.72), 0], lift);
      return project(v, [...rotate([out, 0], (i / n) * 360 + 17), up]);
    });
    return over(
      1.5 * k,
      shape(
        each(ends, ([x, y]) => `M0 0Q${r(x * 0.3)} ${r(y * 0.75)} ${r(x)} ${r(y)}`),
        'none',
        `stroke="${c}" stroke-width="${r(2 * k)}"`,
      ),
      dots(ends, rad * k, head),
    );
  },
  /** A ball among threads. */
  pod: (v, k, rad: number, c: string, thread: string) =>
    HEARTS.threads(v, k, 18, rad * 2.1, 30, thread, thread, 2.2) +
    over(3 * k, oval(0, -rad * 0.3 * k, rad * k, rad * k, c)),
};
/** Many small heads on a ball or along a spike. Each looks away from the middle, so the light finds its side by itself. */
function cluster(f: Drawn, v: View, k: number): Bloom {
  const [kind, n, size, R, width, rise, taper, round] = f.cluster!,
    places: Place[] = [];
  for (let i = 0; i < n && kind === 'ball'; i++) {
    const z = 1 - ((i + 0.5) / n) * 1.15,
      [x, y] = rotate([Math.sqrt(1 - z * z), 0], i * 137.5);
    places.push({
      x: x * R,
      y: y * R * 0.92,
      look: [x, y, Math.max(0.25, z)],
      z,
      size,
      h: 0,
      turn: Math.sin(i * 5) * 12,
    });
  }
  for (let i = 0; i < n * round && kind === 'spike'; i++) {
    const row = Math.floor(i / round),
      h = row / (n - 1),
      [x, z] = rotate([1, 0], ((i + (row % 2) / 2) * 360) / round + row * 7),
      w = width * (1 - taper * h ** 1.6);
    places.push({
      x: x * w,
      y: z * w * 0.3 - h * R,
      look: [x, -rise - h * 0.8, Math.max(0.3, z + 0.2)],
      z: z - h * 0.01,
      size: size * (1 - 0.4 * h),
      h,
      turn: 0,
    });
  }
  const all: { svg: string; pts: number[][] }[] = places
    .sort((a, b) => a.z - b.z)
    .map((p) => {
      const [x, y] = rotate([p.x * k, p.y * k], v.turn),
        [lx, ly] = rotate(p.look, v.turn),
        c = f.top ? f.c.map((a, j) => mix(a, f.top![j], p.h)) : f.c;
      const view = {
        tilt: Math.acos(p.look[2] / Math.hypot(...p.look)) / RAD,
        turn: Math.atan2(lx, -ly) / RAD + p.turn,
        size: p.size * k,
      };
      const b = bloom({ ...f, cluster: null, c, gloss: 0 }, view);
      return { svg: at(x, y, over(view.size * 0.13, b.svg)), pts: corners(x, y, b.box) };
    });
  return { svg: each(all, (q) => q.svg), box: bounds(all.flatMap((q) => q.pts)) };
}
/** Three thin spikes make one flower that fills its place. */
function bunch(f: Drawn, v: View, k: number): Bloom {
  const all = [-1, 1, 0].map((i) => ({
    x: i * 17 * k,
    y: Math.abs(i) * 12 * k,
    ...bloom({ ...f, stalks: 0 }, { ...v, turn: v.turn + i * 20, size: v.size * (i ? 0.85 : 1) }),
  }));
  const stalk = ({ x, y }: { x: number; y: number }) =>
    over(
      2 * k,
      shape(
        `M0 ${r(40 * k)}Q${r(x * 0.4)} ${r(28 * k)} ${r(x)} ${r(y)}M-1 0h2`,
        'none',
        `stroke="${C.leaf}" stroke-width="${r(3.4 * k)}"`,
      ),
    );
  return {
    svg: each(all, (b) => stalk(b) + at(b.x, b.y, b.svg)),
    box: bounds([[0, 34 * k], ...all.flatMap((b) => corners(b.x, b.y, b.box))]),
  };
}

// ---- ready to use
/** A cross: the form of one parent in the colours of the other; its lip, heart or blotch keeps the first parent's colour. */
export const breed = (a: Flower, b: Flower): Flower => ({
  ...a,
  c: b.c,
  second: [a.c[1], a.c[1], a.c[2]],
  top: a.top && a.c,
});
/** The scale that gives all flowers the same weight to the eye, however open, flat or tall they are. */
function weight(f: Drawn): number {
  let known = weights.get(f);
  if (!known) {
    const [x0, y0, x1, y1] = bloom(f).box;
    known = Math.min(92 / Math.sqrt((x1 - x0) * (y1 - y0)), 112 / (x1 - x0), 94 / (y1 - y0));
    weights.set(f, known);
  }
  return known;
}
const weights = new WeakMap<Drawn, number>();
/** A bloom alone, centred on 0, 0 and about `size` in radius. */
export function head(f: Drawn, size: number) {
  const {
    svg,
    box: [x0, y0, x1, y1],
  } = bloom(f, { size: size * weight(f) });
  return at(-(x0 + x1) / 2, -(y0 + y1) / 2, svg);
}
const GREEN = [C.deepLeaf, C.leaf, C.meadow];
//        length, width, base, tip, rise, curl
const LEAVES: Record<
  string,
  [number, number, number, number, number, number, { frill?: number; waves?: number; flat?: number }?]
> = {
  oval: [36, 25, 0.5, 0.6, 28, -40],
  blade: [62, 17, 0.5, 0.75, 62, -30],
  heart: [38, 34, 0.35, 0.6, 24, -40],
  needle: [46, 9, 0.4, 0.6, 60, -20],
  fern: [38, 26, 0.6, 0.5, 36, -40, { frill: 0.2, waves: 11 }],
  pad: [44, 46, 0.42, 0.3, 6, 0, { flat: 60 }],
};
/** Leaves are petals in green that lie open to the light; side is -1 for left, 1 for right. */
export function leaf(kind: string, x: number, y: number, side: number, size = 50, turn = 0) {
  const [len, wid, base, tip, rise, curl, more] = LEAVES[kind],
    k = size / 50;
  const p = {
    az: side > 0 ? -rise : 180 + rise,
    len: len * k,
    wid: wid * k,
    base,
    tip,
    lift: 20,
    curl,
    cup: 0.1,
    ...more,
  };
  return at(
    x,
    y,
    paint(p, { tilt: more?.flat ?? 24, turn }, { c: GREEN, veins: 1, vein: C.deepLeaf, gloss: 0.18 }, k).svg,
  );
}
/** What a flower is before it opens: petals still folded, held by green ones. */
const folded: Ring[] = [
  [5, 36, 62, 26, 18, 0.4, 0.7, 0.5, { second: 1 }],
  [3, 20, 120, 54, 34, 0.4, 0.5, 0.6, { phase: 0.5 }],
  [3, 14, 124, 56, 36, 0.4, 0.5, 0.6],
];
export const bud = (f: Flower): Drawn =>
  f.cluster
    ? { ...f, top: [C.leaf, C.meadow, C.meadow] }
    : { tilt: 72, leaf: f.leaf, c: f.c, second: GREEN, rings: folded };
/** A flower on its stem. The stem starts at 0, 0; the middle of the bloom comes to `length` above it, `lean` aside. */
export function stemmed(
  f: Drawn,
  {
    size = 40,
    length = 80,
    lean = 0,
    leaves = 2,
    low = 0.12,
    thick = 6,
    green = size,
  }: Partial<Record<'size' | 'length' | 'lean' | 'leaves' | 'low' | 'thick' | 'green', number>> = {},
): string {
  const k = size / 50,
    b = bloom(f, { size: size * weight(f), turn: Math.atan2(lean * 1.2, length) / RAD }),
    top = -length - (b.box[1] + b.box[3]) / 2;
  const along = (t: number): [number, number] => [lean * t * t, top * t],
    edge = (s: number) =>
      [0, 0.25, 0.5, 0.75, 1].map((t) => [along(t)[0] + s * thick * k * (0.55 - t * 0.12), top * t]);
  const foliage = each(leaves, (_, i) =>
    leaf(f.leaf, ...along(low + (i >> 1) * 0.3 + (i % 2) * 0.08), i % 2 ? 1 : -1, green * (i > 1 ? 0.8 : 1)),
  );
  return (
    over(2.4 * k, shape(smooth([...edge(-1), ...edge(1).reverse()]), mix(C.leaf, C.deepLeaf, 0.4))) +
    foliage +
    at(lean, top, b.svg)
  );
}
