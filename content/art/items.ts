// Things in the bag. Every icon is two to six plump parts in a box from -56 to 56, lit by the same light.
import { C, deep, pale } from './colours';
import { FLOWERS } from './flowerKinds';
import { head } from './flowers';
import { lit, over, put, rotate, sheen } from './light';
import { at, each, r, shape } from './svg';

// Things in the bag. Every icon is two to six plump parts in a box from -56 to 56, lit by the same light.

// ---- outlines: all corners are round
export const disc = (x: number, y: number, rx: number, ry = rx) =>
  `M${r(x - rx)} ${r(y)}a${r(rx)} ${r(ry)} 0 1 1 ${r(rx * 2)} 0a${r(rx)} ${r(ry)} 0 1 1 ${r(-rx * 2)} 0Z`;
export const poly = (pts: number[][], q: number) => {
  const near = (a: number[], b: number[]) => {
    const k = Math.min(0.5, q / Math.hypot(b[0] - a[0], b[1] - a[1]));
    return `${r(a[0] + (b[0] - a[0]) * k)} ${r(a[1] + (b[1] - a[1]) * k)}`;
  };
  return `${each(
    pts,
    (p, i) => `${i ? 'L' : 'M'}${near(p, pts.at(i - 1)!)}Q${r(p[0])} ${r(p[1])} ${near(p, pts[(i + 1) % pts.length])}`,
  )}Z`;
};
export const box = (x: number, y: number, w: number, h: number, q = 10) =>
  poly(
    [
      [x, y],
      [x + w, y],
      [x + w, y + h],
      [x, y + h],
    ],
    q,
  );
export const star = (x: number, y: number, R: number, n = 5, dent = 0.55, q = R * 0.3) =>
  poly(
    Array.from({ length: n * 2 }, (_, i) => rotate([0, i % 2 ? -R * dent : -R], (i * 180) / n)).map(([a, b]) => [
      x + a,
      y + b,
    ]),
    q,
  );
export const blossom = (x: number, y: number, R: number) =>
  disc(x, y, R * 0.4) +
  each(5, (i) => {
    const [a, b] = rotate([0, -R * 0.56], i * 72);
    return disc(x + a, y + b, R * 0.44);
  });
const heart = (x: number, y: number, s: number) =>
  `M${x} ${y + s}C${x - s * 1.9} ${y - s * 0.1} ${x - s * 1.1} ${y - s * 1.3} ${x} ${y - s * 0.45}C${x + s * 1.1} ${y - s * 1.3} ${x + s * 1.9} ${y - s * 0.1} ${x} ${y + s}Z`;
const leafMark = (y: number, s: number) =>
  `M${-s} ${y + s}C${-s * 1.3} ${y - s * 0.7} ${-s * 0.2} ${y - s * 1.1} ${s} ${y - s}C${s * 1.2} ${y + s * 0.3} ${s * 0.5} ${y + s * 1.2} ${-s} ${y + s}Z`;

// ---- parts
/** Three tones of one colour. `edge` is how plump; with `high` it lies on what is below and throws a soft shadow. */
export const part = (d: string, c: string, edge = 4, high = true) => (high ? over : lit)(edge, shape(d, sheen(c)));
export const shine = (d: string, a = 0.5) => shape(d, '#fff', `opacity="${a}"`);
/** A round bar along a path. The unseen box gives a straight one room for its light. */
export const rod = (d: string, c: string, w: number, edge = 3) =>
  over(
    edge,
    shape('M-56 -56h112v112h-112z', C.white, 0.001),
    shape(d, 'none', `stroke="${c}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round"`),
  );
const RIM = shine('M-40 -18A44 44 0 0 1 -14 -42Q-8 -43 -11 -38A40 40 0 0 0 -34 -15Q-40 -11 -40 -18Z');

// ---- families of icons
const coin = (c: string, mark: string, ring = c, ink = pale(c, 0.65)) =>
  part(disc(0, 5, 51), deep(ring, 0.75)) +
  part(disc(0, -1, 51), ring, 5, false) +
  part(disc(0, -1, 39), deep(c, 0.35), 0.5, false) +
  part(disc(0, 1, 37.5), c, 2, false) +
  part(mark, ink, 3) +
  RIM;
const medal = (c: string, sash: string) =>
  part(
    poly(
      [
        [-34, -56],
        [-8, -56],
        [14, 0],
        [-10, 8],
      ],
      4,
    ),
    sash,
  ) +
  part(
    poly(
      [
        [34, -56],
        [8, -56],
        [-14, 0],
        [10, 8],
      ],
      4,
    ),
    pale(sash, 0.35),
  ) +
  at(0, 18, coin(c, star(0, 0, 27)), 0.72);
const knob = (c: string, sign: string) => part(disc(0, 0, 52), c, 6) + rod(sign, C.paper, 15) + RIM;
const bow = (y: number, s: number, c: string) =>
  at(
    0,
    y,
    part('M0 4C-14 -26 -46 -30 -46 -6C-46 16 -16 14 0 4Z', c) +
      part('M0 4C14 -26 46 -30 46 -6C46 16 16 14 0 4Z', c) +
      part(box(-10, -8, 20, 20, 9), pale(c, 0.3)),
    s,
  );
/** Quality 1 to 4: the ribbon grows, from 3 on there is a second one, 4 has a star. */
const gift = (c: string, band: string, quality: number) =>
  part(box(-43, -8, 86, 60, 12), c) +
  part(box(-11, -8, 22, 60, 3), band, 2, false) +
  (quality > 2 ? part(box(-43, 34, 86, 9, 2), band, 2, false) : '') +
  part(box(-51, -26, 102, 27, 11), pale(c, 0.25)) +
  part(box(-12, -26, 24, 27, 3), band, 2, false) +
  bow(-33, 0.62 + quality * 0.06, band) +
  (quality > 3 ? part(star(0, -31, 14), '#FFF3C4', 2) : '') +
  shine(box(-44, -21, 26, 6, 3));
const sack = (c: string, mark: string, tie: string, ink = pale(c, 0.8)) =>
  part('M-30 -26C-62 10 -54 52 -30 52H30C54 52 62 10 30 -26Z', c, 6) +
  part(
    poly(
      [
        [-34, -54],
        [-12, -48],
        [0, -55],
        [12, -48],
        [34, -54],
        [22, -24],
        [-22, -24],
      ],
      8,
    ),
    pale(c, 0.3),
  ) +
  rod('M-24 -25Q0 -18 24 -25', tie, 9) +
  part(mark, ink, 2.5) +
  shine('M-42 14Q-40 -4 -28 -14Q-24 -14 -27 -8Q-36 4 -36 18Q-41 24 -42 14Z', 0.4);
const ticket = (c: string, mark: string) =>
  put(
    0,
    0,
    1,
    -14,
    () =>
      part(
        'M-46 -32H46Q54 -32 54 -24V-9A9 9 0 0 0 54 9V24Q54 32 46 32H-46Q-54 32 -54 24V9A9 9 0 0 0 -54 -9V-24Q-54 -32 -46 -32Z',
        c,
      ) +
      shape(
        'M26 -22V24',
        'none',
        `stroke="${deep(c)}" stroke-width="4" stroke-dasharray="1 9" stroke-linecap="round"`,
      ) +
      part(mark, pale(c, 0.8), 2.5),
  );
export const key = (c: string, gem: string) =>
  put(
    0,
    0,
    1,
    45,
    () => rod('M0 -6V48M0 46H17M0 29H14', c, 13, 3.5) + part(blossom(0, -28, 31), c) + part(disc(0, -28, 11), gem, 2.5),
  );
const PETAL = 'M0 52C-14 34 -40 16 -34 -16C-30 -38 -14 -40 0 -52C14 -40 30 -38 34 -16C40 16 14 34 0 52Z';

const plumpStar = (c: string) =>
  part(star(0, 3, 56, 5, 0.58, 20), c, 6) +
  shine('M-36 -8Q-20 -10 -14 -16Q-8 -28 -3 -34Q0 -34 -2 -28Q-6 -14 -14 -6Q-24 0 -36 -2Q-42 -6 -36 -8Z');
const slip = (c: string, flower: string) =>
  put(
    0,
    0,
    1,
    18,
    () =>
      part(box(-19, -56, 38, 112, 12), c, 5) +
      part(blossom(0, -28, 15), flower, 2.5) +
      shape('M0 -2V34', 'none', `stroke="${deep(c)}" stroke-width="6" stroke-linecap="round" stroke-dasharray="10 13"`),
  );
export const ITEMS = {
  coin: () => coin(C.honey, blossom(0, 0, 25)),
  magicCoin: () => coin(C.lilac, star(0, 1, 27)),
  diamond: () =>
    part(
      poly(
        [
          [-30, -40],
          [30, -40],
          [54, -10],
          [0, 48],
          [-54, -10],
        ],
        8,
      ),
      C.diamond,
      5,
    ) +
    shine(
      poly(
        [
          [-26, -34],
          [-4, -34],
          [-20, -12],
          [-44, -12],
        ],
        3,
      ),
      0.6,
    ) +
    shine(
      poly(
        [
          [-18, -8],
          [18, -8],
          [0, 38],
        ],
        3,
      ),
      0.3,
    ) +
    shine(
      poly(
        [
          [6, -34],
          [26, -34],
          [42, -13],
          [22, -13],
        ],
        3,
      ),
      0.22,
    ),
  drop: () =>
    part('M0 -56C8 -32 42 -8 42 18A42 38 0 0 1 -42 18C-42 -8 -8 -32 0 -56Z', C.sky, 7) +
    shine('M-28 18C-28 4 -20 -8 -12 -16Q-6 -18 -8 -10C-14 0 -18 8 -18 20Q-22 30 -28 18Z', 0.65) +
    shine(disc(18, 34, 7, 5), 0.35),
  dew: () =>
    part(leafMark(10, 42), pale(C.leaf, 0.5), 6) + at(6, -10, ITEMS.drop(), 0.76) + at(-26, 28, ITEMS.drop(), 0.34),
  star: () => plumpStar(C.lilac),
  starGold: () => plumpStar(C.honey),
  starLeaf: () => plumpStar(C.leaf),
  starPetal: () => plumpStar(C.petal),
  heart: () => part(heart(0, 2, 44), C.petal, 7) + shine(disc(-24, -20, 11, 8), 0.6),
  guildCoin: () =>
    coin('#6FB4EE', 'M-22 -19Q-6 -20 0 -28Q6 -20 22 -19V2Q20 20 0 29Q-20 20 -22 2Z', C.honey, C.paper) +
    part(blossom(0, 0, 13), C.petal, 2),
  medal: () => medal(C.honey, C.red),
  medalSilver: () => medal(C.steel, '#6FA4F2'),
  medalLilac: () => medal(C.lilac, C.honey),
  medalLeaf: () => medal(C.leaf, '#6FA4F2'),
  gardenBadge: () => coin(C.leaf, leafMark(1, 26), C.honey, C.paper),
  goalCoin: () => coin(C.sky, blossom(0, 0, 26), C.honey, C.paper),
  parkCoin: () => coin(C.petal, star(0, 1, 28), C.honey, C.paper),
  helpCoin: () => coin(C.coral, heart(0, 0, 24), C.honey, C.paper),
  crownCoin: () =>
    coin(
      C.lilac,
      poly(
        [
          [-27, -16],
          [-13, -4],
          [0, -25],
          [13, -4],
          [27, -16],
          [21, 19],
          [-21, 19],
        ],
        5,
      ),
      C.honey,
      '#FFE59A',
    ),
  twoCoins: () => at(-17, -15, ITEMS.coin(), 0.68) + at(15, 15, ITEMS.coin(), 0.76),
  can: () =>
    rod('M28 -14C64 -26 62 36 28 34', deep(C.sky, 0.35), 10) +
    part(
      poly(
        [
          [-30, 22],
          [-50, -22],
          [-42, -28],
          [-18, 0],
        ],
        5,
      ),
      C.sky,
    ) +
    part(
      poly(
        [
          [-62, -20],
          [-36, -42],
          [-32, -30],
          [-54, -12],
        ],
        5,
      ),
      C.honey,
      3,
    ) +
    rod('M-16 -16C-14 -52 28 -52 26 -16', deep(C.sky, 0.35), 9) +
    part(
      poly(
        [
          [-26, -18],
          [32, -18],
          [38, 48],
          [-32, 48],
        ],
        13,
      ),
      C.sky,
      6,
    ) +
    part(box(-30, 26, 66, 10, 3), C.honey, 2) +
    part(blossom(3, 5, 13), C.paper, 2) +
    shine(box(-20, -11, 8, 30, 4)),
  shovel: () =>
    put(
      0,
      0,
      1,
      40,
      () =>
        rod('M0 -44V10', C.wood, 12) +
        rod('M-13 -50H13', C.coral, 13) +
        part('M-24 4H24Q28 4 28 10C28 38 14 54 0 58C-14 54 -28 38 -28 10Q-28 4 -24 4Z', C.steel, 5) +
        part(box(-9, -4, 18, 18, 6), deep(C.steel, 0.5), 3) +
        shine('M-18 12H-11Q-12 32 -6 42Q-18 34 -18 12Z', 0.7),
    ),
  scissors: () =>
    at(
      0,
      4,
      part(
        poly(
          [
            [-22, -58],
            [-12, -54],
            [10, 8],
            [-4, 12],
          ],
          5,
        ),
        C.steel,
      ) +
        part(
          poly(
            [
              [22, -58],
              [12, -54],
              [-10, 8],
              [4, 12],
            ],
            5,
          ),
          pale(C.steel, 0.4),
        ) +
        rod(`${disc(-22, 32, 15, 17)}M-10 18L0 2`, C.coral, 11) +
        rod(`${disc(22, 32, 15, 17)}M10 18L0 2`, C.coral, 11) +
        part(disc(0, 0, 7), C.honey, 2),
    ),
  basket: () =>
    rod('M-38 0C-40 -66 40 -66 38 0', C.wood, 10) +
    each(
      [
        [-24, -8, 0],
        [24, -8, 31],
        [0, -16, 9],
      ],
      ([x, y, i]) => at(x, y, head(FLOWERS[i], 21)),
    ) +
    part(
      poly(
        [
          [-48, 4],
          [48, 4],
          [38, 52],
          [-38, 52],
        ],
        13,
      ),
      C.wood,
      5,
    ) +
    each([14, 28, 42], (y, j) =>
      each([-40, -20, 0, 20], (x) => part(box(x + (j % 2) * 5, y - 4, 16, 9, 4), pale(C.wood, 0.35), 1.5)),
    ) +
    part(box(-53, -3, 106, 14, 7), deep(C.wood, 0.3), 3),
  pot: () =>
    rod('M0 -6V-26', C.deepLeaf, 7) +
    part('M0 -22C-6 -50 -34 -52 -42 -46C-40 -26 -22 -16 0 -22Z', C.leaf) +
    part('M0 -24C2 -54 32 -60 42 -52C42 -30 22 -16 0 -24Z', pale(C.leaf, 0.25)) +
    part(
      poly(
        [
          [-36, 4],
          [36, 4],
          [28, 54],
          [-28, 54],
        ],
        12,
      ),
      '#E88A5E',
      6,
    ) +
    part(box(-45, -8, 90, 22, 10), '#F29A6C') +
    shine(box(-37, -3, 26, 6, 3)),
  wand: () =>
    put(
      0,
      0,
      1,
      40,
      () => rod('M0 -8V52', deep(C.lilac, 0.4), 12) + rod('M0 44V52', C.honey, 13) + part(star(0, -24, 33), C.honey, 5),
    ) +
    part(star(-34, -8, 12, 4, 0.4, 3), '#FFE59A', 1.5) +
    part(star(40, 18, 10, 4, 0.4, 3), '#FFB3CB', 1.5),
  brush: () =>
    put(
      0,
      0,
      1,
      40,
      () =>
        rod('M0 -50V2', C.coral, 13) +
        part('M-14 14C-22 32 -8 42 0 60C8 42 22 32 14 14Z', C.lilac, 4) +
        part(box(-14, -2, 28, 20, 6), C.honey, 3),
    ) + part(star(30, 32, 13, 4, 0.4, 3), '#FFE59A', 1.5),
  petals: () =>
    put(16, 2, 0.86, 34, () => part(PETAL, C.petal, 6)) +
    put(
      -10,
      2,
      1,
      -24,
      () => part(PETAL, C.lilac, 6) + shine('M-16 10Q-22 -16 -8 -34Q-2 -36 -5 -29Q-14 -14 -10 10Q-13 15 -16 10Z', 0.6),
    ) +
    part(star(34, 36, 14, 4, 0.4, 3), '#FFE59A', 1.5) +
    part(star(-40, -34, 11, 4, 0.4, 3), '#FFE59A', 1.5),
  key: () => key(C.steel, C.sky),
  keyGold: () => key(C.honey, C.petal),
  feed: () => sack(C.leaf, leafMark(12, 17), C.deepLeaf),
  feedQuick: () =>
    part(box(-12, -56, 24, 26, 6), C.wood) +
    part('M-16 -36H16V-22C40 -12 46 4 46 20C46 42 32 52 0 52S-46 42 -46 20C-46 4 -40 -12 -16 -22Z', '#C9E8F8', 5) +
    part('M-39 8Q-20 0 0 8T39 8C44 36 30 45 0 45S-44 36 -39 8Z', C.sky, 4, false) +
    part(leafMark(24, 12), C.paper, 2) +
    shine(disc(-28, -4, 6, 10), 0.8) +
    part(box(-21, -36, 42, 10, 5), C.honey, 2),
  feedGold: () =>
    part(box(-42, -26, 84, 78, 20), C.honey, 6) +
    part(box(-46, -50, 92, 28, 11), C.red) +
    part(disc(0, 14, 26), C.paper, 3) +
    part(leafMark(14, 13), C.leaf, 2.5) +
    shine(box(-37, -44, 28, 7, 3)),
  seeds: () =>
    sack(C.wood, disc(0, 14, 25), C.deepLeaf, C.paper) +
    each(
      [
        [-9, 18, 20],
        [9, 20, -20],
        [0, 6, 0],
      ],
      ([x, y, a]) => put(x, y, 1, a, () => part('M0 -9C4 -4 6 0 6 4A6 6 0 0 1 -6 4C-6 0 -4 -4 0 -9Z', C.soil, 2)),
    ),
  seedsRare: () => sack(C.sky, blossom(0, 13, 21), C.honey),
  seedsGold: () => sack(C.lilac, star(0, 13, 23), C.honey),
  hourglass: () =>
    part('M-32 -44H32C32 -14 8 -10 8 0S32 14 32 44H-32C-32 14 -8 10 -8 0S-32 -14 -32 -44Z', '#DFF3FC') +
    part(
      'M-22 -22H22C18 -10 4 -8 3 2V18C14 22 24 30 25 42H-25C-24 30 -14 22 -3 18V2C-4 -8 -18 -10 -22 -22Z',
      C.honey,
      2.5,
      false,
    ) +
    part(box(-43, -56, 86, 17, 8), C.wood) +
    part(box(-43, 39, 86, 17, 8), C.wood) +
    shine('M-24 -34Q-22 -20 -14 -14L-18 -12Q-28 -20 -28 -34Z', 0.8),
  gift1: () => gift(C.leaf, '#F3F1C4', 1),
  gift2: () => gift(C.sky, '#FFE59A', 2),
  gift3: () => gift(C.lilac, C.petal, 3),
  gift4: () => gift(C.honey, C.red, 4),
  ticket: () => ticket(C.coral, star(-14, 0, 20)),
  ticketLilac: () => ticket(C.lilac, heart(-14, 0, 20)),
  ticketLeaf: () => ticket(C.leaf, leafMark(0, 17)),
  ticketSky: () => ticket(C.sky, star(-14, 0, 20)),
  ticketWood: () => ticket(C.wood, blossom(-14, 0, 20)),
  ticketGold: () => put(0, 5, 0.94, 14, () => ticket(deep(C.honey, 0.5), '')) + ticket(C.honey, blossom(-14, 0, 20)),
  ribbon: () =>
    each([-1, 1], (s) =>
      part(
        poly(
          [
            [s * 6, 0],
            [s * 36, 50],
            [s * 20, 46],
            [s * 12, 56],
            [s * -8, 6],
          ],
          4,
        ),
        deep(C.petal, 0.3),
      ),
    ) +
    bow(-8, 1.14, C.petal) +
    shine('M-42 -18Q-34 -30 -20 -22Q-32 -22 -38 -12Z'),
  /** A slip of bamboo with a flower, as one draws them from a pot. */
  slip: () => slip('#BBD98A', C.petal),
  slipWood: () => slip(C.wood, C.honey),
  candy: () =>
    put(
      0,
      0,
      1,
      -28,
      () =>
        each([-1, 1], (s) =>
          part(
            poly(
              [
                [s * 24, 0],
                [s * 58, -22],
                [s * 52, 0],
                [s * 58, 22],
              ],
              7,
            ),
            C.petal,
          ),
        ) +
        part(disc(0, 0, 33), C.petal, 6) +
        each(['M-14 -29Q-2 0 -14 29L-1 33Q12 0 -1 -33Z', 'M14 -30Q26 0 14 30L25 21Q33 0 25 -21Z'], (d) =>
          part(d, C.paper, 2, false),
        ) +
        shine(disc(-18, -14, 6, 9), 0.6),
    ),
  cards: () =>
    put(-12, 2, 1, -14, () => part(box(-30, -44, 60, 86, 11), C.sky)) +
    put(
      10,
      2,
      1,
      9,
      () =>
        part(box(-32, -46, 64, 92, 12), C.paper) +
        part(box(-25, -39, 50, 78, 8), '#FFD9E3', 1.5, false) +
        head(FLOWERS[0], 22) +
        part(star(0, 29, 8), C.honey, 1),
    ),
  book: () =>
    part(box(-44, -50, 90, 104, 12), deep(C.deepLeaf, 0.3)) +
    part(box(-34, -42, 78, 90, 6), C.paper, 2) +
    part(box(-44, -52, 84, 94, 12), C.leaf, 5) +
    part(box(-44, -52, 17, 94, 8), C.deepLeaf, 3, false) +
    at(8, -6, head(FLOWERS[9], 24)) +
    part(
      poly(
        [
          [14, 40],
          [28, 40],
          [28, 62],
          [21, 56],
          [14, 62],
        ],
        2,
      ),
      C.coral,
      2,
    ),
  envelope: () =>
    part(box(-53, -38, 106, 80, 13), '#F7D9A4', 5) +
    part(
      poly(
        [
          [-50, 40],
          [0, 0],
          [50, 40],
        ],
        9,
      ),
      '#FBE6BF',
      3,
    ) +
    part(
      poly(
        [
          [-52, -37],
          [52, -37],
          [0, 17],
        ],
        12,
      ),
      '#FFF3D9',
    ) +
    part(heart(0, 6, 16), C.petal, 3),
  video: () =>
    rod('M-18 -50L0 -34L18 -50', C.soft, 7) +
    part(box(-53, -36, 106, 84, 20), C.coral, 6) +
    part(box(-42, -26, 84, 62, 13), '#FFF1E4', 2, false) +
    part(
      poly(
        [
          [-14, -18],
          [24, 5],
          [-14, 28],
        ],
        9,
      ),
      C.red,
    ),
  lock: () =>
    rod('M-24 0V-22A24 24 0 0 1 24 -22V0', C.steel, 13) +
    part(box(-42, -10, 84, 64, 18), C.honey, 6) +
    part(disc(0, 16, 10) + box(-5, 18, 10, 22, 5), C.soil, 1.5, false) +
    shine(box(-33, -3, 24, 7, 3)),
  check: () => knob(C.leaf, 'M-24 2L-6 20L26 -16'),
  cross: () => knob(C.red, 'M-19 -19L19 19M19 -19L-19 19'),
  trophy: () =>
    rod('M-30 -38C-64 -40 -54 2 -22 0M30 -38C64 -40 54 2 22 0', deep(C.honey, 0.4), 9) +
    part(box(-8, 8, 16, 30, 4), deep(C.honey, 0.4)) +
    part(
      poly(
        [
          [-24, 32],
          [24, 32],
          [30, 56],
          [-30, 56],
        ],
        8,
      ),
      C.soil,
    ) +
    part('M-38 -50H38C40 -12 26 16 0 18C-26 16 -40 -12 -38 -50Z', C.honey, 6) +
    part(box(-43, -56, 86, 13, 6), pale(C.honey, 0.3), 3) +
    part(blossom(0, -22, 17), '#FFF3C4', 2.5) +
    shine(box(-30, -36, 8, 26, 4)),
};
