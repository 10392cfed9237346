// What stands in the open: stalls and the park, by the names of their units.
import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import { bar, bunch, closed, contact, curve, hi, lo, path, plump, post, posy, upright } from '../art/softShapes';
import { at, each, line, r, shape } from '../art/svg';
import { awning, legs, panes, scallops, tent } from './houses';
import { plate } from './plots';
import { block, circle, flat, footShadow, iso, PLINTH, slab, wall } from './solids';

export const balloon = () =>
  line('M-12-36L-21-86M12-36L21-86', '#C9A877', 3) +
  plump('M0-230C52-230 78-194 74-154C70-122 34-98 18-82H-18C-34-98-70-122-74-154C-78-194-52-230 0-230Z', C.coral, 12) +
  each([-1, 1], (s) =>
    shape(`M0-230C${s * 40}-220 ${s * 50}-130 ${s * 12}-82H${s * 5}C${s * 26}-130 ${s * 22}-214 0-230Z`, C.cream),
  ) +
  shape('M-74-160C-40-146 40-146 74-160C74-150 73-145 71-140C38-126-38-126-71-140C-73-145-74-150-74-160Z', C.honey) +
  shape(disc(-38, -196, 12, 20), C.white, 'opacity=".45" transform="rotate(28 -38 -196)"') +
  plump(
    poly(
      [
        [-22, -40],
        [22, -40],
        [17, -8],
        [-17, -8],
      ],
      7,
    ),
    C.wood,
    4,
  ) +
  line('M-21-38H21', hi(C.wood, 0.4), 7) +
  line('M-19-24H19', lo(C.wood, 0.25), 3);

export const stands = {
  /** Its clerk stands behind it. */
  order_desk: () =>
    footShadow(1.8, 0.9, 0.2) +
    slab(block(1.7, 0.75, 0.14), 0, 34, '#FFF3DC', null, 0.12) +
    wall(
      'L',
      -0.85,
      0.375,
      0,
      each(6, (i) => shape(upright(4.5 + i * 9.1, -2, 9.2, 30, 0), i % 2 ? C.sky : '#FFF6E2')),
    ) +
    slab(block(1.95, 0.95, 0.16), 33, 6, C.wood, hi(C.wood, 0.35)) +
    at(...iso(0.5, 0, 39), plump('M-8 0C-8-12 8-12 8 0Z', C.honey, 2) + shape(disc(0, -11, 2), C.ink)) +
    at(
      ...iso(-0.45, 0.05, 39),
      shape(
        poly(
          [
            [-13, 0],
            [3, -8],
            [15, -2],
            [-1, 6],
          ],
          2,
        ),
        C.cream,
      ) + line('M-6 0L4-5M-1 2L8-2', C.coral, 2),
    ),
  /** The park: a wheel with eight gondolas behind a gate. */
  npc_park: () => {
    const spokes = each(8, (i) =>
      line(`M0 0L${r(84 * Math.cos((i * Math.PI) / 4))} ${r(84 * Math.sin((i * Math.PI) / 4))}`, C.cream, 5),
    );
    const gondola = (c: string, i: number) =>
      at(
        84 * Math.cos((i * Math.PI) / 4),
        84 * Math.sin((i * Math.PI) / 4) + 42 * Math.cos((i * Math.PI) / 4),
        line('M0 0V8', C.cream, 4) +
          plump('M-14 12H14L10 28C6 32-6 32-10 28Z', c, 3) +
          plump('M-16 10C-12-4 12-4 16 10Z', hi(c, 0.4), 2),
      );
    return (
      footShadow(5, 3, 1) +
      slab(block(5, 3, 0.6), 0, 8, PLINTH) +
      each([-1.3, 1.3], (x) => bar(path(iso(x, -0.6, 8), iso(0, -0.6, 130)), 10, C.cream)) +
      at(
        ...iso(0, -0.5, 130),
        wall(
          'L',
          0,
          0,
          0,
          line(disc(0, 0, 84), lo(C.petal, 0.05), 9) + line(disc(0, 0, 84), hi(C.petal, 0.4), 3.5) + spokes,
        ) +
          each([C.honey, C.lilac, C.sky, C.coral, C.meadow, C.petal, C.honey, C.sky], gondola) +
          plump(disc(0, 0, 12), C.honey, 3),
      ) +
      each([-1.9, 1.9], (x) =>
        at(...iso(x, 1.1, 8), slab(circle(0.42), 0, 62, '#FFF3DC') + at(0, 2, tent(C.petal, 22, 62, 34, 6))),
      ) +
      bar(curve([iso(-1.9, 1.1, 74), iso(0, 1.1, 92), iso(1.9, 1.1, 74)]), 10, C.coral) +
      at(...iso(0, 1.15, 78), wall('L', 0, 0, 0, plate(70, '乐园')))
    );
  },
  npc_trade: () =>
    footShadow(3, 2, 0.3) +
    legs(
      [
        [-1.4, -0.8],
        [1.4, -0.8],
      ],
      0,
      96,
    ) +
    slab(block(2.9, 1.1, 0.15), 0, 32, '#FFE9C4', C.wood) +
    wall(
      'L',
      -1.45,
      0.55,
      0,
      each([18, 46, 74], (x) => at(x, -16, posy(8, C.petal, C.cream))),
    ) +
    each([C.honey, C.petal, C.lilac, C.cream], (c, i) => bunch(...iso(i * 0.68 - 1, 0.05, 42), 13, c)) +
    legs(
      [
        [-1.4, 0.8],
        [1.4, 0.8],
      ],
      0,
      84,
    ) +
    shape(closed([iso(-1.6, -1, 98), iso(1.6, -1, 98), iso(1.6, 0.1, 108), iso(-1.6, 0.1, 108)]), lo(C.honey, 0.2)) +
    awning(0, 0.05, 3.3, 108, C.honey, 1.1),
  npc_message: () =>
    contact(4, 4, 46) +
    legs(
      [
        [-1.05, 0],
        [1.05, 0],
      ],
      0,
      78,
    ) +
    wall(
      'L',
      -1.25,
      0.08,
      20,
      plump(upright(40, 0, 80, 50, 8), lo(C.wood, 0.1), 3) +
        shape(upright(40, -5, 70, 40, 4), '#C98F5C') +
        each<[number, number, string, number]>(
          [
            [17, -24, C.cream, -6],
            [39, -21, C.honey, 4],
            [61, -25, '#FFC9D6', -3],
            [27, -6, '#CDEBFF', 5],
            [52, -5, C.cream, -4],
          ],
          ([x, y, c, turn]) => shape(upright(x, y, 18, 16, 3), c, `transform="rotate(${turn} ${x} ${y})"`),
        ),
    ) +
    scallops((a, t) => iso(a, 0.42 - t * 0.42, 82 + t * 16), 1.4, 1, 6, C.coral) +
    line(path(iso(-1.4, 0, 98), iso(1.4, 0, 98)), hi(C.coral, 0.3), 7),
  npc_balloon: () => contact(6, 4, 50) + slab(circle(1.1), 0, 6, PLINTH) + balloon(),
  /** The card show. The game puts the flower of these days on its stage. */
  building_temp2: () =>
    footShadow(3.8, 3.8, 1.8) +
    slab(circle(1.9), 0, 10, PLINTH, '#F7EFE2') +
    legs(
      [
        [-1.25, 0],
        [0, -1.25],
      ],
      8,
      104,
      C.cream,
    ) +
    slab(circle(0.85), 10, 14, C.lilac, hi(C.lilac, 0.6)) +
    legs(
      [
        [1.25, 0],
        [0, 1.25],
      ],
      8,
      104,
      C.cream,
    ) +
    tent(C.lilac, 80, 112, 70, 10) +
    at(0, -104, plate(64, '花卡')),
};
/** Floor and two glass walls behind the technology plots. */
export const glassHouse = (w = 7.6, d = 5.6) =>
  slab(block(w + 0.3, d + 0.3, 0.4), -4, 4, '#DCE6E4', '#EFF5EC') +
  panes([-w / 2, d / 2], [-w / 2, -d / 2], 3, 58) +
  panes([-w / 2, -d / 2], [w / 2, -d / 2], 4, 58);
/** Stands where the morning's water is fetched. */
export const well = () =>
  contact(6, 4, 48) +
  slab(circle(1), 0, 32, '#DCE3EA') +
  flat(circle(0.78), 31, lo(C.sky, 0.25)) +
  flat(circle(0.7), 30, C.sky) +
  each([-38, 38], (x) => post(x, -18, 72, 8, C.wood)) +
  plump(
    poly(
      [
        [-56, -84],
        [0, -124],
        [56, -84],
        [0, -70],
      ],
      10,
    ),
    C.sky,
    6,
  ) +
  line('M0-74V-54', '#F6E7C8', 3.5) +
  plump(upright(0, -34, 22, 20, 5), C.wood, 2.5) +
  at(0, -98, plump('M0-12C5-4 9 0 9 5A9 9 0 0 1-9 5C-9 0-5-4 0-12Z', C.white, 2));
