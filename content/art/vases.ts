// Vases are turned on a wheel: a row of half widths from rim to foot. An arrangement stands between its back and its front.
import { C, deep, mix, pale } from './colours';
import { FLOWERS } from './flowerKinds';
import { leaf, stemmed } from './flowers';
import { blossom, disc, rod, shine } from './items';
import { blur, lit, over, sheen } from './light';
import { smooth } from './petal';
import { at, clip, define, each, join, oval, r, shape } from './svg';

export type Vase = [name: string, height: number, widths: number[], colour: string, pattern?: string, handles?: string];
/** A flower in a vase: its number, lean, height above the rim, size. */
export type Standing = [flower: number, lean: number, up: number, size: number];

// Vases are turned on a wheel: a row of half widths from rim to foot. An arrangement stands between its back and its front.

/** Name, height, half widths from rim to foot, colour (or glass), pattern, handles. */
export const VASES: Vase[] = [
  ['圆瓶', 96, [21, 15, 33, 44, 40, 25], C.sky, 'blossoms'],
  ['细颈瓶', 128, [15, 9, 9, 14, 31, 35, 22], C.lilac, 'bands'],
  ['陶罐', 88, [31, 27, 41, 45, 40, 29], '#D98A5E', 'glaze'],
  ['玻璃瓶', 108, [27, 23, 25, 29, 31, 29], 'glass'],
  ['葫芦瓶', 118, [14, 13, 24, 17, 34, 41, 26], C.leaf, 'bands'],
  ['喇叭瓶', 118, [39, 27, 18, 16, 24, 29, 27], C.petal, 'bands'],
  ['水壶', 104, [25, 20, 31, 38, 36, 25], '#FFF3DA', 'blossoms', 'jug'],
  ['双耳瓶', 112, [24, 15, 31, 40, 30, 19], C.honey, 'bands', 'ears'],
  ['花杯', 72, [35, 35, 35, 34, 33, 28], C.coral, 'dots', 'jug'],
  ['玻璃缸', 84, [27, 38, 48, 50, 44, 26], 'glass'],
  ['木桶', 84, [41, 40, 38, 36, 34, 32], C.wood, 'staves'],
  ['星夜瓶', 116, [30, 17, 19, 34, 39, 21], '#6F7FDB', 'stars'],
  ['琉璃盏', 88, [46, 45, 41, 31, 13, 15, 31], 'glass'],
  ['梅瓶', 122, [15, 13, 33, 44, 40, 30, 23, 24], '#C9566F', 'blossoms'],
  ['竹篮', 76, [46, 43, 45, 45, 42, 36], '#B7BE5E', 'staves', 'ears'],
];

/** The back (mouth, handles, shadow) and the front (body) of a vase that stands on 0, 0. */
export function vase([, H, widths, colour, pattern, handles]: Vase) {
  const glass = colour === 'glass',
    c = glass ? '#CFEAF7' : colour,
    n = widths.length - 1,
    rim = widths[0],
    foot = widths[n];
  const half = (t: number) => {
    // a soft curve through the widths
    const i = Math.min(n - 1, Math.floor(t * n)),
      f = t * n - i,
      [a, b, d, e] = [-1, 0, 1, 2].map((j) => widths[Math.max(0, Math.min(n, i + j))]);
    return b + 0.5 * f * (d - a + f * (2 * a - 5 * b + 4 * d - e + f * (3 * (b - d) + e - a)));
  };
  const y = (t: number) => t * H - H,
    steps = Array.from({ length: 33 }, (_, i) => i / 32),
    lip = `M${-rim} ${-H}A${rim} ${r(rim * 0.24)} 0 0 0 ${rim} ${-H}`;
  const body =
    lip +
    each(steps, (t) => `L${r(half(t))} ${r(y(t))}`) +
    `Q${foot - 2} ${r(foot * 0.16)} 0 ${r(foot * 0.16)}T${-foot} 0` +
    each([...steps].reverse(), (t) => `L${r(-half(t))} ${r(y(t))}`) +
    'Z';
  const band = (t: number, w: number, col: string) =>
    shape(
      `M${r(-half(t) - 2)} ${r(y(t))}Q0 ${r(y(t) + half(t) * 0.42)} ${r(half(t) + 2)} ${r(y(t))}`,
      'none',
      `stroke="${col}" stroke-width="${w}"`,
    );
  const flower = (x: number, v: number, s: number) =>
    shape(blossom(x, v, s), c === '#FFF3DA' ? C.petal : mix(C.petal, C.paper, 0.85)) +
    shape(disc(x, v, s * 0.22), C.honey);
  const patterns: Record<string, () => string> = {
    bands: () => band(0.6, 12, pale(c, 0.75)) + band(0.76, 5, pale(c, 0.75)),
    dots: () =>
      each([-24, 0, 24], (x) => shape(disc(x, -44, 6) + disc(x + 12, -22, 6) + disc(x - 12, -22, 6), pale(c, 0.75))),
    blossoms: () => flower(-22, -30, 10) + flower(4, -42, 14) + flower(26, -22, 9) + flower(0, -12, 7),
    glaze: () =>
      shape(
        `M-60 ${-H - 9}H60V${-H + 30}Q48 ${-H + 44} 36 ${-H + 34}T14 ${-H + 38}T-8 ${-H + 50}T-26 ${-H + 34}T-60 ${-H + 40}Z`,
        '#FFE9CF',
      ),
    staves: () =>
      each([-24, -8, 8, 24], (x) =>
        shape(`M${x * 1.15} ${-H}L${x} 8`, 'none', `stroke="${deep(c, 0.55)}" stroke-width="2.6"`),
      ) +
      band(0.24, 8, deep(c, 0.9)) +
      band(0.78, 8, deep(c, 0.9)),
    stars: () =>
      each(
        [
          [-16, -44, 4],
          [12, -54, 3],
          [20, -30, 5],
          [-6, -22, 3.4],
          [-26, -26, 2.6],
          [4, -38, 2.4],
        ],
        ([x, v, s]) => shape(disc(x, v, s), '#FFE59A'),
      ) + band(0.9, 6, '#FFE59A'),
  };
  const water = glass
    ? shape(`M-60 ${-H * 0.62}Q0 ${-H * 0.62 + 16} 60 ${-H * 0.62}V20H-60Z`, C.sky, 'opacity=".55"')
    : '';
  const inside = `<g clip-path="${define(`<clipPath id="@"><path d="${body}"/></clipPath>`)}">${water}${(pattern && patterns[pattern]?.()) ?? ''}</g>`;
  const gloss = smooth(
    [
      [0.34, 0.78],
      [0.5, 0.82],
      [0.7, 0.8],
      [0.7, 0.66],
      [0.5, 0.64],
      [0.36, 0.6],
    ].map(([t, k]) => [-half(t) * k, y(t)]),
  );
  const ear = (s: number) =>
    rod(
      `M${s * (half(0.22) - 2)} ${r(y(0.16))}C${s * (half(0.3) + 36)} ${r(y(0.1))} ${s * (half(0.6) + 26)} ${r(y(0.6))} ${s * (half(0.62) - 3)} ${r(y(0.6))}`,
      deep(c, 0.25),
      9,
    );
  return {
    H,
    rim,
    glass,
    body,
    back:
      blur(3, oval(4, 1, foot + 12, 7, C.ink, 'opacity=".2"')) +
      (handles ? ear(1) : '') +
      (handles === 'ears' ? ear(-1) : '') +
      over(2, oval(0, -H, rim + 2.5, rim * 0.24 + 2.5, glass ? '#E4F4FB' : pale(c, 0.4))) +
      oval(0, -H, rim - 3, rim * 0.24 - 2, glass ? '#B9DDEF' : deep(mix(c, C.soil, 0.25))),
    front:
      `<g opacity="${glass ? 0.72 : 1}">${lit(7, shape(body, glass ? '#DDF1FA' : sheen(c, 50)), inside)}</g>` +
      shine(gloss, glass ? 0.75 : 0.4) +
      lit(
        1.5,
        shape(lip, 'none', `stroke="${glass ? '#F4FBFE' : pale(c, 0.45)}" stroke-width="6" stroke-linecap="round"`),
      ),
  };
}

/** A vase with what can stand in it, and how far stems reach below the rim: in glass one sees them. */
function filled(v: Vase, greens: string, down?: number) {
  const { H, rim, ...made } = vase(v),
    depth = down ?? (made.glass ? H * 0.8 : 24);
  return {
    ...made,
    stand: ([i, lean, up, size]: Standing) =>
      at(-lean * 0.16, depth - H, stemmed(FLOWERS[i], { lean: lean * 1.16, length: up + depth, size, leaves: 0 })),
    tall: each([-1, 1], (s) => leaf('blade', s * rim * 0.3, 6 - H, s, 104, s * -8)),
    wide: each(
      [
        [-1, -26, 66],
        [1, -26, 66],
        [-1, 16, 56],
        [1, 16, 56],
      ],
      ([s, turn, size]) => leaf(greens, s * rim * 0.45, 4 - H, s, size, s * turn),
    ),
  };
}

/** Flowers in a vase, each as [flower, lean, height above the rim, size]: the tall one first, the largest last and low. */
export function arrangement(v: Vase, flowers: Standing[], greens: string) {
  const { back, front, stand, tall, wide } = filled(v, greens);
  return back + tall + stand(flowers[0]) + wide + each(flowers.slice(1), stand) + front;
}
/** The leaves at the rim of each vase. */
const GREENS = 'oval blade heart blade oval heart oval heart blade pad heart blade heart oval fern'.split(' ');
/** Where the three flowers of a vase stand, as lean, height above the rim and size: in front, at the side, behind. */
const PLACES: [lean: number, up: number, size: number][] = [
  [26, 36, 50],
  [-42, 57, 43],
  [4, 108, 44],
];

/**
 * A vase in layers, from which the game puts an arrangement together: the vase with its leaves, and every flower that
 * can stand in one of its three places. Water shows the stems of the first ones.
 */
export function layers(place: number, choices: number[][]) {
  const { back, front, glass, body, tall, wide, stand } = filled(VASES[place], GREENS[place]);
  const standing = (flower: number, i: number): Standing => [flower, ...PLACES[i]];
  const stems =
    glass &&
    clip(
      `<path d="${body}"/>`,
      choices.map(([first], i) => stand(standing(first, i))),
    );
  const above = filled(VASES[place], GREENS[place], 0);
  return {
    vase: join(back, tall, wide, stems, front),
    flowers: choices.map((flowers, i) => flowers.map((flower) => above.stand(standing(flower, i)))),
  };
}
