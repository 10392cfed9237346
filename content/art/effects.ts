// Effects around a flower, each as a picture for any moment of it.
import { C, pale } from './colours';
import type { Flower } from './flowerKinds';
import { head, paint } from './flowers';
import { disc, part, shine, star } from './items';
import { linear, lit, put, radial, rotate } from './light';
import { at, each, oval, r, shape } from './svg';

// ---- effects: t runs from 0 to 1. Things leave by getting smaller, never by turning grey.
const rise = (t: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));
/**
 * Starts fast and ends gently: half of the time already gives 0.875 of the way. Values outside 0
 * to 1 are held at the ends, so callers may pass t * 1.6 - 0.3 to start late or finish early.
 */
const slow = (t: number) => 1 - (1 - Math.min(1, Math.max(0, t))) ** 3;
const glow = (x: number, y: number, rad: number, c: string, a = 0.9) =>
  shape(disc(x, y, rad), radial(x, y, rad, [0, c, a], [1, c, 0]));
/**
 * Draws nothing for t up to 0, so subtracting from t delays a ring. The line gets thinner as the
 * ring grows, and the ring is dropped once too thin: with w 10 that happens just after t 0.78. A
 * flat below 1 presses it into an ellipse that lies on the ground.
 */
const ring = (t: number, R: number, w: number, c: string, flat = 1, y = 0) =>
  t <= 0 || w * (1 - t) < 2.2
    ? ''
    : lit(
        1.5,
        oval(
          0,
          y,
          12 + R * slow(t),
          (12 + R * slow(t)) * flat,
          'none',
          `stroke="${c}" stroke-width="${r(w * (1 - t) + 1)}"`,
        ),
      );
/**
 * The star is drawn with radius 10 and scaled by s / 10. Below 2.5 nothing is drawn, which also
 * covers sparks that are not yet awake.
 */
const spark = (x: number, y: number, s: number, turn = 0) =>
  s < 2.5
    ? ''
    : glow(x, y, s * 1.5, '#FFF3B0', 0.85) +
      put(x, y, r(s) / 10, turn, () => shape(star(0, 0, 10, 4, 0.34, 2), '#FFFEF2'));
const bead = (x: number, y: number, s: number) =>
  s < 0.25
    ? ''
    : at(
        x,
        y,
        part('M0 -13C2 -8 10 -1 10 5A10 10 0 0 1 -10 5C-10 -1 -2 -8 0 -13Z', C.sky, 2.5) +
          shine(disc(-3.5, 3, 2.2, 3.4), 0.8),
        s,
      );
/**
 * Each effect depends only on t and, for some, on the flower, so moments can be drawn in any
 * order. In ripe the lights start 0.17 apart on a clock that runs 1.8 times as fast. At t 1 the
 * last has shrunk to about 1.7, under the limit of spark, so none is left over.
 */
export const EFFECTS = {
  /** Ripe: four-pointed lights wake one after the other around the bloom. */
  ripe: (t: number, f: Flower) =>
    glow(0, 0, 62, '#FFF3C4', rise(t) * 0.7) +
    head(f, 34 + 2.5 * rise(t * 1.6)) +
    each(
      [
        [-38, -32, 17],
        [36, -38, 21],
        [42, 18, 15],
        [-40, 26, 14],
        [2, -54, 12],
        [8, 46, 11],
      ],
      ([x, y, s], i) => spark(x, y, s * rise(t * 1.8 - i * 0.17), t * 50),
    ),
  /** Water: a drop falls, breaks into a crown, and rings run out over the wet ground. */
  water: (t: number) => {
    // u is the time since the drop has landed and is negative for the first quarter. The wet patch
    // has its own clock, which is already at 0.1 when the drop lands, so the patch shows at once
    // at about 27 percent of its size.
    const u = (t - 0.25) / 0.75,
      wet = slow(t * 1.6 - 0.3);
    // The square makes the drop fall faster and faster, from y -52 to 32, close to the 34 where
    // the crown starts.
    if (u < 0) return bead(0, 84 * (t / 0.25) ** 2 - 52, 1.7);
    return (
      oval(0, 40, 46 * wet, 17 * wet, C.bark, 'opacity=".45"') +
      ring(u * 0.95, 40, 10, pale(C.sky, 0.4), 0.36, 40) +
      ring(u * 1.1 - 0.25, 34, 8, C.sky, 0.36, 40) +
      each([-46, -30, -13, 6, 24, 44], (x, i) =>
        bead(
          x * slow(u * 1.2),
          Math.min(42, 34 - (150 + (i % 3) * 46) * u * (1 - u * 1.05)),
          (i % 2 ? 0.85 : 1.15) * (1 - u ** 3),
        ),
      )
    );
  },
  /** Harvest: the bloom swells, then its own petals fly. */
  harvest: (t: number, f: Flower) => {
    // The bloom grows from 34 to 48 before it bursts at t 0.2.
    if (t < 0.2) return head(f, 34 + t * 70);
    const u = (t - 0.2) / 0.8,
      fly = (i: number) => {
        // Petals keep their full size until u is about 0.41 and then shrink to nothing. Steps of
        // 137.5 degrees spread them round without rows, and the remainder of i * 0.414 gives each
        // its own distance.
        const size = Math.min(1, (1 - u) * 1.7) * (i % 3 ? 1 : 0.75),
          [x, y] = rotate([6 + (6 + 42 * ((i * 0.414) % 1)) * slow(u * 1.2), 0], i * 137.5);
        const p = {
          az: i * 137.5 + u * (i % 2 ? 160 : -120),
          len: 27 * size,
          wid: 23 * size,
          base: 0.6,
          tip: 0.36,
          lift: 5 + 40 * rise(u + i * 0.13),
          cup: 0.25,
        };
        // The term with u squared pulls the petals down, by 22 at the end, as if they had weight.
        return at(x, y * 0.86 + 22 * u * u, paint(p, { tilt: 15 }, { c: f.c, gloss: 0 }, 0.6).svg);
      };
    return (
      glow(0, 0, 58, '#FFF6D0', 1 - u) +
      ring(u * 1.3, 46, 15, '#FFF3C4') +
      each(14, (i) => fly(i)) +
      each(5, (i) => spark(...rotate([50 * slow(u), 0], i * 72 + 29), 13 * rise(u * 1.15)))
    );
  },
  /** New level: two rings run out, leaves fly, the star lands with a small bounce. */
  level: (t: number) => {
    // The star grows to 1.3 by t 0.4 and settles at 1 by t 0.7. Both halves give 1.3 at 0.4, so
    // there is no jump.
    const s = t < 0.4 ? 1.3 * slow(t / 0.4) : 1.3 - 0.3 * slow((t - 0.4) / 0.3),
      ray = 24 + 36 * rise(t * 0.95),
      green = { len: 22 * rise(t * 1.1), wid: 13 * rise(t * 1.1), tip: 0.6 };
    // The later parts lie on top, so the star covers the inner ends of the rays. The second ring
    // waits until t is about 0.19, when t * 1.15 passes 0.22.
    return (
      glow(0, 0, 66, '#FFE9A6', rise(t * 0.95)) +
      each(8, (i) =>
        shape(
          `M-4 -8L-9 ${r(-ray)}H9L4 -8Z`,
          linear([0, -10], [0, -ray], [0, '#FFF3C4', 0.9], [1, '#FFF3C4', 0]),
          `transform="rotate(${r(i * 45 + t * 40)})"`,
        ),
      ) +
      ring(t * 1.15, 48, 17, C.honey) +
      ring(t * 1.15 - 0.22, 46, 12, C.petal) +
      each(6, (i) =>
        at(
          ...rotate([56 * slow(t), 0], i * 60),
          paint({ ...green, az: i * 60 + t * 90 }, {}, { c: [C.leaf, C.leaf, C.meadow] }, 0.6).svg,
        ),
      ) +
      at(0, 0, part(star(0, 1, 28), C.honey) + shine(disc(-9, -8, 5, 3), 0.6), s)
    );
  },
};
