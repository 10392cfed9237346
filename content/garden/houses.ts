// What houses are put together from: walls with doors and windows, tiled roofs, awnings, tents, glass.
import { C } from '../art/colours';
import { disc } from '../art/items';
import { closed, hi, lo, path, plump, post, posy, type Spot, upright } from '../art/softShapes';
import { at, each, line, r, shape } from '../art/svg';
import { block, footShadow, GLASS, iso, PLINTH, type Side, slab, wall } from './solids';

const doorway = (x: number, w: number, h: number) => `M${x - w} 0V${w - h}A${w} ${w} 0 0 1 ${x + w} ${w - h}V0Z`;
/** A row of flowers before a window. */
export const blooms = (x: number, y: number, w: number, colors: string[] = [C.petal, C.cream, C.coral]) =>
  each(Math.round(w / 9), (i) => {
    const u = x - w / 2 + 4 + i * 9;
    return (
      shape(disc(u, y + 3, 6, 5), i % 2 ? C.leaf : C.deepLeaf) +
      at(u + 1, y - 1 - (i % 2) * 4, posy(5.5, colors[i % colors.length]))
    );
  });
const cross = (x: number, y: number, w: number, h: number) =>
  shape(upright(x, y + h / 2, 3, h, 0), C.white) + shape(upright(x, y + 1.5, w, 3, 0), C.white);
/** What can hang on a wall; x is measured from the wall's left end, the ground is y = 0. */
export const fittings = {
  door: (x: number, c: string = C.wood) =>
    shape(doorway(x, 23, 80), C.white) +
    plump(doorway(x, 18, 74), c, 3.5) +
    plump(disc(x, -52, 9), GLASS, 2) +
    shape(disc(x + 11, -30, 2.8), C.honey),
  window: (x: number, y = -45) =>
    shape(upright(x, y + 17, 34, 34, 8), C.white) +
    plump(upright(x, y + 13, 26, 26, 5), GLASS, 3) +
    cross(x, y, 26, 26) +
    plump(upright(x, y + 25, 40, 10, 4), C.wood, 2) +
    blooms(x, y + 12, 38),
  round: (x: number, y = -70) => shape(disc(x, y, 19), C.white) + plump(disc(x, y, 14), GLASS, 3) + cross(x, y, 28, 28),
  hatch: (x: number) =>
    shape(upright(x, -16, 84, 66, 8), '#A5654C') +
    shape(upright(x, -38, 78, 5, 2), '#D39A69') +
    blooms(x - 15, -48, 40, [C.honey, C.lilac, C.petal]) +
    blooms(x + 24, -48, 26, [C.cream, C.coral]),
  gate: (x: number, c: string = C.coral) =>
    shape(upright(x, 0, 82, 80, 8), C.cream) +
    each(
      [x - 19, x + 19],
      (u) =>
        plump(upright(u, 0, 35, 73, 5), c, 3) + line(`M${u - 12}-8L${u + 12}-64M${u + 12}-8L${u - 12}-64`, C.cream, 5),
    ),
  hole: (x: number) => shape(upright(x, -14, 30, 26, 4), '#B98A63'),
};
/** Rows of round tiles on a slope. `on` is the point that lies a along the eaves and t up the slope, X half their length. */
export const scallops = (on: (a: number, t: number) => Spot, X: number, rows: number, m: number, c: string) =>
  each(rows, (i) => {
    const t = i / rows,
      u = (k: number) => X - (k * 2 * X) / m,
      scallop = (k: number) => `Q${on(u(k + 0.5), t - 0.55 / rows).map(r)} ${on(u(k + 1), t).map(r)}`;
    const d = `${path(on(-X, t + 1 / rows), on(X, t + 1 / rows), on(X, t)) + each(m, scallop)}Z`;
    return shape(d, lo(c, 0.22), 'transform="translate(0 4)"') + shape(d, hi(c, 0.05 + t * 0.25));
  });
/** Gable roof; gable 'R' shows its triangle on the right wall, 'L' on the left. */
const roof = ({ w, d, h, rise, top, walls, gable }: typeof PLAIN) => {
  const right = gable === 'R',
    [L, D] = right ? [w, d] : [d, w],
    q = (a: number, b: number, z: number) => (right ? iso(a, b, z) : iso(b, a, z));
  const over = 0.3,
    X = L / 2 + over,
    e = D / 2 + over,
    z0 = h - (over * rise * 2) / D,
    z1 = h + rise;
  const on = (a: number, t: number) => q(a, e * (1 - t), z0 + (z1 - z0) * t),
    trim = path(q(X, e, z0), q(X, 0, z1), q(X, -e, z0));
  return (
    shape(closed([q(-X, -e, z0), q(X, -e, z0), q(X, 0, z1), q(-X, 0, z1)]), lo(top, 0.25)) +
    shape(
      closed([q(L / 2, D / 2, h - 1), q(L / 2, 0, z1 - 8), q(L / 2, -D / 2, h - 1)]),
      right ? lo(walls, 0.16) : walls,
    ) +
    scallops(on, X, 5, Math.round(L * 1.9), right ? top : lo(top, 0.16)) +
    line(path(on(-X, 1), on(X, 1)), hi(top, 0.3), 9) +
    line(trim, '#E3CFB0', 11, 'transform="translate(0 3)"') +
    line(trim, '#FFF6E0', 9)
  );
};
/** Striped awning on a wall that looks down-left: n tiles long, its middle at (x, y), z high. */
export const awning = (x: number, y: number, n: number, z: number, c: string = C.petal, out = 0.95) => {
  const m = Math.round(n * 2),
    lap = r((n * 16) / m),
    p = (t: number, o: number) => iso(x - n / 2 + t * n, y + o * out, z - o * 20);
  return each(m, (i) => {
    const [a, b, d, e] = [p(i / m, 0), p((i + 1) / m, 0), p((i + 1) / m, 1), p(i / m, 1)],
      col = i % 2 ? C.cream : c;
    return (
      shape(`${path(e)}v7A${lap} ${lap} 0 0 0 ${r(d[0])} ${r(d[1] + 7)}v-7Z`, lo(col, 0.2)) +
      shape(closed([a, b, d, e]), col)
    );
  });
};
type Fitting = { [K in keyof typeof fittings]: [K, ...Parameters<(typeof fittings)[K]>] }[keyof typeof fittings];
const PLAIN = {
  w: 3.8,
  d: 3.8,
  /** Height of the walls, then of the roof above them. */
  h: 110,
  rise: 62,
  walls: '#FFF6E0',
  top: C.coral as string,
  /** The wall under the triangle of the roof. */
  gable: 'R' as Side,
  /** What hangs on the two walls that are seen. */
  left: [] as Fitting[],
  right: [] as Fitting[],
  /** Sits in the gable. */
  emblem: '',
  chimney: true,
  /** Stands before the house. */
  front: '',
};
export const house = (look: Partial<typeof PLAIN>) => {
  const all = { ...PLAIN, ...look };
  const { w, d, h, rise, walls, gable, left, right, emblem, chimney, front } = all;
  const R = gable === 'R';
  const hang = (side: Side, list: Fitting[]) =>
    wall(
      side,
      side === 'L' ? -w / 2 : w / 2,
      d / 2,
      6,
      ...list.map(([name, ...more]) => (fittings[name] as (...more: any[]) => string)(...more)),
    );
  return (
    footShadow(w + 0.6, d + 0.6) +
    slab(block(w + 0.3, d + 0.3, 0.3), 0, 7, PLINTH) +
    slab(block(w, d, 0.16), 6, h - 6, walls, null, 0.16) +
    hang('L', left) +
    hang('R', right) +
    (chimney
      ? slab(block(0.6, 0.6, 0.1, R ? -w * 0.22 : 0.1, R ? 0.1 : -d * 0.22), h + rise - 30, 48, '#E2A58A', '#F6D9C4')
      : '') +
    roof(all) +
    wall(gable, R ? w / 2 : -w / 2, d / 2, h, at((R ? d : w) * 16, 0, emblem)) +
    front
  );
};

/** Round striped tent roof: radius R in pixels, its rim z high, its tip `rise` higher. */
export const tent = (c: string, R: number, z: number, rise: number, n = 8) =>
  each(n, (i) => {
    const rim = (a: number) => [R * Math.cos(a), R * 0.4 * Math.sin(a) - z],
      a = rim(Math.PI - (i / n) * Math.PI),
      b = rim(Math.PI - ((i + 1) / n) * Math.PI),
      col = lo(i % 2 ? '#FFF6E2' : c, i * 0.025);
    return (
      shape(disc((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 2, Math.max(5, Math.abs(b[0] - a[0]) / 2), 10), lo(col, 0.14)) +
      shape(closed([[0, -z - rise], a, b]), col)
    );
  }) + plump(disc(0, -z - rise - 2, 8), C.honey, 2);
/** Glass with white ribs between two points of the ground, n panes long. */
export const panes = (p: [number, number], q: [number, number], n: number, h: number) =>
  shape(closed([iso(...p, 6), iso(...q, 6), iso(...q, h), iso(...p, h)]), '#DDF6FF', 'opacity=".55"') +
  each(n + 1, (i) => {
    const g: [number, number] = [p[0] + ((q[0] - p[0]) * i) / n, p[1] + ((q[1] - p[1]) * i) / n];
    return line(path(iso(...g, 2), iso(...g, h)), C.white, 4.5);
  }) +
  line(path(iso(...p, h), iso(...q, h)), C.white, 6);
/** Posts that carry a roof. */
export const legs = (places: [number, number][], z: number, h: number, c: string = C.wood) =>
  each(places, ([x, y]) => post(...iso(x, y, z), h, 8, c));
