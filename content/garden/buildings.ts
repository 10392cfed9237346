// The buildings of the map, by the names of their units.
import { C } from '../art/colours';
import { disc } from '../art/items';
import { bar, bunch, closed, contact, hi, lo, path, plump, post, posy, star } from '../art/softShapes';
import { at, each, line, shape } from '../art/svg';
import { awning, fittings, house, legs, panes, scallops } from './houses';
import { plate } from './plots';
import { block, circle, footShadow, iso, PLINTH, slab, wall } from './solids';

type P2 = [number, number];

// ---- small things that tell what a house is for
const badge = (mark: string) => at(0, -16, shape(disc(0, 0, 21), C.cream) + mark);
const crate = (colors: string[]) =>
  footShadow(2.25, 1.1, 0.2) +
  slab(block(2.25, 1.1, 0.15), 0, 18, C.wood) +
  each([-0.25, 0.25], (y, row) => each([-0.72, 0, 0.72], (x, i) => bunch(...iso(x, y, 27), 11, colors[(i + row) % 3])));
const sack = (x: number, y: number) =>
  at(
    x,
    y,
    contact(3, 1, 15) +
      plump('M-9-24C-20-12-17 3-12 3H12C17 3 20-12 9-24L13-31H-13Z', '#EFD8AE', 3) +
      line('M-9-24H9', C.wood, 3.5),
  );
const sprout =
  plump('M-2 10C-3 0-2-4 0-6C2-4 3 0 2 10Z', C.deepLeaf, 1) +
  plump('M0-3C-3-13-13-13-16-10C-13-1-6 1 0-3Z', C.leaf, 2) +
  plump('M0-3C3-15 13-15 16-12C13-2 6 1 0-3Z', hi(C.leaf, 0.2), 2);
const banner = (x: number) =>
  at(...iso(x, 2.2, 110), wall('L', 0, 0, 0, plump('M-9 0H9V44L0 36L-9 44Z', C.petal, 2.5)));

export const buildings = {
  building_order: () =>
    house({
      w: 4.6,
      d: 3.8,
      top: C.sky,
      rise: 66,
      left: [
        ['hatch', 50],
        ['door', 120, C.coral],
      ],
      right: [['window', 60]],
      emblem: at(0, -10, plate(64, '订单')),
      front: awning(-0.72, 1.9, 2.9, 108, C.sky),
    }),
  npc_cultivation: () =>
    house({
      w: 4.2,
      d: 3.6,
      top: '#86CB7E',
      left: [
        ['door', 30, C.honey],
        ['round', 92],
      ],
      right: [['window', 56]],
      emblem: badge(sprout),
      front: at(
        ...iso(0.75, 2.55),
        slab(block(2.3, 1.3, 0.2), 0, 9, '#DCEBEE', '#8A5F45') +
          each([C.lilac, C.petal, C.honey], (c, i) => bunch(...iso(i * 0.7 - 0.7, 0, 18), 13, c)) +
          panes([-1.15, 0.65], [1.15, 0.65], 2, 42) +
          panes([1.15, 0.65], [1.15, -0.65], 1, 42) +
          shape(
            closed([iso(-1.15, 0.65, 42), iso(1.15, 0.65, 42), iso(1.15, -0.65, 62), iso(-1.15, -0.65, 62)]),
            '#EAFAFF',
            'opacity=".8"',
          ) +
          each([-1.15, 0, 1.15], (x) => line(path(iso(x, 0.65, 42), iso(x, -0.65, 62)), C.white, 4.5)),
      ),
    }),
  npc_storage: () =>
    house({
      w: 4,
      d: 4,
      top: '#E88F6B',
      walls: '#F3CF9C',
      gable: 'L',
      chimney: false,
      rise: 74,
      left: [['gate', 64]],
      right: [
        ['window', 36],
        ['window', 92],
      ],
      emblem: fittings.round(0, -26),
      front: each<P2>(
        [
          [2.5, 1.4],
          [2.7, 2.2],
          [1.7, 2.7],
        ],
        (p) => sack(...iso(...p)),
      ),
    }),
  npc_guild: () =>
    house({
      w: 5.6,
      d: 4.4,
      h: 126,
      rise: 78,
      top: C.lilac,
      chimney: false,
      left: [
        ['window', 30, -54],
        ['door', 90, C.coral],
        ['window', 150, -54],
      ],
      right: [
        ['window', 40, -54],
        ['window', 100, -54],
      ],
      emblem: badge(posy(10, C.petal)),
      front:
        banner(-0.75) +
        banner(0.75) +
        at(...iso(0, 2.6), slab(block(1.8, 0.8, 0.2), 0, 6, '#E9DFD0')) +
        at(
          ...iso(0, 0, 200),
          post(0, 0, 52, 5, C.cream) + plump('M3-50C16-58 24-44 38-50V-28C24-22 16-36 3-28Z', C.petal, 2.5),
        ),
    }),
  /** A house that is still being built. */
  building_temp1: () =>
    footShadow(4, 4) +
    slab(block(3.9, 3.9, 0.3), 0, 7, PLINTH) +
    legs(
      [
        [-1.85, -1.85],
        [1.85, -1.85],
        [-1.85, 1.85],
      ],
      0,
      112,
    ) +
    each<P2>(
      [
        [1.85, -1.85],
        [-1.85, 1.85],
      ],
      (p) => bar(path(iso(-1.85, -1.85, 108), iso(...p, 108)), 7, C.wood),
    ) +
    slab(block(3.3, 3.3, 0.1), 6, 54, '#F6DDB4', '#FFF1D4', 0.16) +
    slab(block(2.7, 2.7, 0.1), 58, 3, '#C99A6B', '#D9B083') +
    wall('L', -1.65, 1.65, 6, fittings.door(34, C.honey) + fittings.hole(80)) +
    wall('R', 1.65, 1.65, 6, fittings.hole(30) + fittings.hole(76)) +
    awning(-0.9, 1.75, 1.9, 92, C.honey, 0.7) +
    each([1.75, 2.2], (x) => bar(path(iso(x, 2.6), iso(x, 1.7, 84)), 6, C.wood)) +
    each(5, (i) =>
      bar(path(iso(1.75, 2.45 - i * 0.16, 12 + i * 15), iso(2.2, 2.45 - i * 0.16, 12 + i * 15)), 5, hi(C.wood, 0.2)),
    ) +
    at(...iso(0.4, 2.4), crate([C.coral, C.honey, C.cream])),
  building_temp3: () =>
    footShadow(3.4, 3.4, 1.6) +
    slab(circle(1.6), 0, 10, '#D9D0E6') +
    plump('M-44-6C-38-70-36-120-36-170H36C36-120 38-70 44-6C30 10-30 10-44-6Z', '#F1EAFB', 10) +
    at(-4, 2, fittings.door(0, C.lilac)) +
    each(
      [
        [-14, -118],
        [16, -136],
      ],
      ([x, y]) => shape(disc(x, y, 12, 15), C.white) + plump(disc(x, y, 8, 11), C.honey, 2.5),
    ) +
    plump('M-58-164C-34-184-16-238 10-288C16-240 34-186 58-164C34-146-34-146-58-164Z', '#9A7EDC', 9) +
    shape('M-58-164C-34-146 34-146 58-164C60-158 58-154 54-151C30-137-30-137-54-151C-58-154-60-158-58-164Z', C.honey) +
    star(-8, -196, 11) +
    star(18, -222, 7) +
    star(10, -292, 13) +
    at(
      52,
      -34,
      slab(circle(0.5), 0, 30, '#F1EAFB') +
        plump('M-26-28C-14-40-6-62 2-78C8-60 16-40 26-28C14-18-14-18-26-28Z', C.petal, 5),
    ),
  npc_mushroom: () =>
    footShadow(2.4, 2.4, 1.2) +
    plump('M-34-4C-26-30-28-50-30-70H30C28-50 28-30 36-4C24 10-24 10-34-4Z', '#FFF3DC', 7) +
    at(-2, 2, fittings.door(0, C.leaf), 0.8) +
    plump('M-78-64C-76-116-38-142 0-142S76-116 78-64C50-44-50-44-78-64Z', '#F2747E', 12) +
    each<[number, number, number, number]>(
      [
        [-40, -96, 13, 10],
        [8, -118, 15, 11],
        [46, -88, 11, 9],
        [-8, -78, 9, 6],
        [-62, -70, 7, 5],
      ],
      (o) => shape(disc(...o), '#FFF6E8'),
    ) +
    bunch(-40, 2, 11, C.honey) +
    bunch(38, 4, 11, C.lilac),
  npc_station: () =>
    footShadow(3, 8) +
    slab(block(2.8, 8, 0.3), 0, 14, PLINTH, '#F5EBDB') +
    legs(
      [
        [-1, -3],
        [-1, 0],
        [-1, 3],
      ],
      14,
      96,
    ) +
    at(...iso(-0.3, -2.2, 14), crate([C.petal, C.honey, C.lilac])) +
    at(...iso(-0.3, 2.6, 14), crate([C.coral, C.cream, C.sky])) +
    legs(
      [
        [1, -3],
        [1, 0],
        [1, 3],
      ],
      14,
      96,
    ) +
    shape(closed([iso(-1.4, 4.1, 110), iso(0, 4.1, 150), iso(1.5, 4.1, 106)]), '#FFF3DC') +
    scallops((a, t) => iso(1.75 - t * 1.75, -a, 106 + t * 48), 4.2, 3, 15, lo(C.petal, 0.06)) +
    line(path(iso(0, -4.2, 154), iso(0, 4.2, 154)), hi(C.petal, 0.4), 9) +
    at(...iso(1.8, 0, 114), wall('R', 0, 0, 0, plate(92, '花市车站'))) +
    at(...iso(0, 4.2, 128), plump(disc(0, 0, 12), C.cream, 2.5) + line('M0-7V0L5 3', C.ink, 2.5)),
};
