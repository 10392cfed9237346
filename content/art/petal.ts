/** From where a bloom is seen: leaning back (0 from above, 90 from the side) and turned. */
export interface View {
  tilt: number;
  turn: number;
  size: number;
}
/** A petal in numbers; angles in degrees. */
export interface PetalForm {
  az: number;
  len: number;
  wid: number;
  lift?: number;
  curl?: number;
  base?: number;
  tip?: number;
  cup?: number;
  notch?: number;
  frill?: number;
  waves?: number;
  r0?: number;
}

import { RAD, rotate } from './light';
import { each, r } from './svg';
/** A smooth closed line through points. */
export const smooth = (pts: number[][]) => {
  const p = (i: number) => pts[(i + pts.length) % pts.length],
    handle = (a: number[], b: number[], c: number[], k: number) =>
      `${r(a[0] + (c[0] - b[0]) * k)} ${r(a[1] + (c[1] - b[1]) * k)}`;
  return (
    `M${r(pts[0][0])} ${r(pts[0][1])}` +
    each(
      pts,
      (a, i) =>
        `C${handle(a, p(i - 1), p(i + 1), 1 / 6)} ${handle(p(i + 1), a, p(i + 2), -1 / 6)} ${r(p(i + 1)[0])} ${r(p(i + 1)[1])}`,
    ) +
    'Z'
  );
};
/** How a view shows a point in space: it leans back by `tilt` (0 from above, 90 from the side) and turns by `turn`. */
export const project = ({ tilt = 0, turn = 0 }: Partial<View>, [X, Y, Z]: number[]) => {
  const [y, towards] = rotate([Y, Z], tilt);
  return [...rotate([X, y], turn), towards];
};
const LIGHT = [-0.46, -0.58, 0.67];
const INNER = [-0.6, -0.3, 0, 0.3, 0.6];
/**
 * A petal is a piece of paper in space. It leaves the flower's axis towards `az`, rises by `lift` degrees, bends by
 * `curl` on its way, and its edges stand up by `cup`. Returned: its outline as seen, the side that we see, its light.
 */
export function petal(
  {
    az,
    len,
    wid,
    lift = 10,
    curl = 0,
    base = 0.5,
    tip = 0.5,
    cup = 0,
    notch = 0,
    frill = 0,
    waves = 7,
    r0 = 0,
  }: PetalForm,
  view: Partial<View>,
) {
  const L = lift * RAD,
    C = (curl || 0.01) * RAD;
  // A flower has tens of thousands of these points, so what all of a petal share is worked out once.
  const [sinL, cosL] = [Math.sin(L), Math.cos(L)];
  const [cosAz, sinAz, cosTilt, sinTilt, cosTurn, sinTurn] = [az, view.tilt ?? 0, view.turn ?? 0].flatMap((angle) => [
    Math.cos(angle * RAD),
    Math.sin(angle * RAD),
  ]);
  // Half the width at t (0 base, 1 tip). Two exponents make all forms: below 0.4 round, from 0.7 pointed.
  const widest = (base / (base + tip)) ** base * (tip / (base + tip)) ** tip;
  const half = (t: number) => (wid / 2) * ((t ** base * (1 - t) ** tip) / widest);
  const point = (t: number, s: number, wave = 0, w = half(t)) => {
    // t along the petal, s from its left edge (-1) to its right (1)
    const v = s * w * (1 + wave),
      bent = L + C * t,
      up = cup * w * s * s;
    const dent = notch && notch * Math.exp(-((v / (wid * 0.16)) ** 2)) * t ** 6,
      u = t * (1 + wave * 0.5) - dent;
    const out = r0 + (len * (Math.sin(L + C * u) - sinL)) / C - Math.sin(bent) * up;
    const rise = (len * (cosL - Math.cos(L + C * u))) / C + Math.cos(bent) * up;
    const x = out * cosAz - v * sinAz,
      y = out * sinAz + v * cosAz,
      seen = y * cosTilt - rise * sinTilt;
    return [x * cosTurn - seen * sinTurn, x * sinTurn + seen * cosTurn, y * sinTilt + rise * cosTilt];
  };
  // The outline is the outermost of each cross line, so that a petal seen from the side keeps its body.
  const from = point(0, 0),
    to = point(1, 0),
    a = point(0.5, -1),
    b = point(0.5, 1),
    left: number[][] = [],
    right: number[][] = [],
    N = 15;
  const across =
    Math.hypot(to[0] - from[0], to[1] - from[1]) > len * 0.25
      ? [from[1] - to[1], to[0] - from[0]]
      : [b[0] - a[0], b[1] - a[1]];
  for (let i = 0; i <= N; i++) {
    const t = (1 - Math.cos((i / N) * Math.PI)) / 2,
      w = half(t),
      wave = (s: number) => frill * Math.sin((i / N) * waves * Math.PI + s * 1.3) * Math.min(1, t * 1.6);
    let [first, last] = [point(t, -1, wave(-1), w), point(t, 1, wave(1), w)];
    let [low, high] = [first, last].map((p) => p[0] * across[0] + p[1] * across[1]);
    if (low > high) [first, last, low, high] = [last, first, high, low];
    for (const s of INNER) {
      const p = point(t, s, 0, w),
        place = p[0] * across[0] + p[1] * across[1];
      if (place < low) [first, low] = [p, place];
      else if (place > high) [last, high] = [p, place];
    }
    left.push(first);
    right.unshift(last);
  }
  const m = L + C * 0.55,
    n = project(view, [...rotate([-Math.sin(m), 0], az), Math.cos(m)]),
    lum = n[0] * LIGHT[0] + n[1] * LIGHT[1] + n[2] * LIGHT[2];
  return {
    pts: [...left, ...right.slice(1, -1)],
    inside: n[2] > 0,
    lum: n[2] > 0 ? lum : -lum,
    facing: n[2],
    from,
    to,
    depth: point(0.6, 0)[2],
    point,
  };
}
