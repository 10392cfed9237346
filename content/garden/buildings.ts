// The buildings of the map, by the names of their units.
import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import {
  bar,
  bunch,
  closed,
  contact,
  curve,
  fading,
  hi,
  lo,
  path,
  plump,
  post,
  posy,
  star,
  upright,
} from '../art/softShapes';
import { at, each, line, r, shape } from '../art/svg';
import { awning, fittings, house, panes, scallops, tent } from './houses';
import { padlock, plate, signpost } from './plots';
import { crown } from './scenery';
import { block, circle, flat, footShadow, iso, PLINTH, slab, wall } from './solids';

type P2 = [number, number];
const LAMPLIGHT = fading('#FFF0B0', 0.8);

// ------------------------------------------------------------------------------------------------ small things that tell what a house is for
const badge = (mark: string) => at(0, -16, shape(disc(0, 0, 21), C.cream) + mark);
export const crate = (colors: string[]) =>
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
const legs = (places: P2[], z: number, h: number, c: string = C.wood) =>
  each(places, ([x, y]) => post(...iso(x, y, z), h, 8, c));
// ------------------------------------------------------------------------------------------------ the buildings of the map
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
  /** The wish tree: ribbons, lanterns and stars in a wide crown. */
  npc_tree: () => {
    const ribbon = ([x, y, c]: [number, number, string]) =>
      at(x, y, plump('M-3 0C-8 15 4 18-2 30L5 27C10 18 0 12 4 0Z', c, 1.5));
    const lantern = ([x, y]: number[]) =>
      at(
        x,
        y,
        line('M0-14V0', C.cream, 2.5) + shape(disc(0, 9, 20), LAMPLIGHT) + plump(disc(0, 8, 9, 10), C.honey, 2.5),
      );
    return (
      footShadow(3.4, 3.4, 1.7) +
      slab(circle(1.6), 0, 12, PLINTH) +
      flat(circle(1.35), 12, '#8CCB66') +
      plump('M-34 0C-20-8-18-40-20-92H22C18-44 24-8 38 2C26 12-20 12-34 0Z', '#B07A50', 7) +
      crown(58, -128, 58, lo(C.leaf, 0.14)) +
      crown(-60, -130, 56, lo(C.leaf, 0.06)) +
      crown(0, -176, 74, C.leaf, 11) +
      each(
        [
          [-84, -92, C.petal],
          [-40, -98, C.honey],
          [34, -92, C.lilac],
          [80, -88, C.coral],
          [2, -104, C.sky],
        ],
        ribbon,
      ) +
      each(
        [
          [-62, -96],
          [58, -96],
          [14, -116],
        ],
        lantern,
      ) +
      each<P2>(
        [
          [-30, -190],
          [36, -172],
          [-70, -142],
          [70, -140],
          [4, -222],
        ],
        (p) => star(...p, 9),
      )
    );
  },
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
  npc_balloon: () =>
    contact(6, 4, 50) +
    slab(circle(1.1), 0, 6, PLINTH) +
    line('M-12-36L-21-86M12-36L21-86', C.cream, 3) +
    plump(
      'M0-230C52-230 78-194 74-154C70-122 34-98 18-82H-18C-34-98-70-122-74-154C-78-194-52-230 0-230Z',
      C.coral,
      12,
    ) +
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
    line('M-19-24H19', lo(C.wood, 0.25), 3),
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
  /** The card show: the flower of these days stands on its stage. */
  building_temp2: (flower = '') =>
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
    at(0, -26, flower) +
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
/** Hangs before a building that is not open yet. */
export const lock = () => at(0, 30, signpost(at(0, 2, padlock(), 2.4), 100));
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
