// Icons and heads. All are drawn round (0, 0) in a box of 100 x 100.
import { C, HUE, type Hue } from './colours';
import { ITEMS } from './items';
import { awning, fade, leafMark } from './surfaces';
import { at, bothSides, clip, join, lettering, line, oval, plump, rect, type Shapes, shape } from './svg';

const shine = (x: number, y: number, turn = -35, w = 18, o = 0.75) =>
  at(x, y, rect(-w / 2, -4, w, 8, 4, C.white, o), 1, turn); // the one highlight
const around = (n: number, draw: (i: number) => Shapes) =>
  join(Array.from({ length: n }, (_, i) => at(0, 0, draw(i), 1, (i * 360) / n)));
const block = (x: number, y: number, w: number, h: number, r: number, tone: string, edge: string, depth = 4) =>
  rect(x, y + depth, w, h, r, edge) + rect(x, y, w, h, r, tone); // a face on its darker foot
const star = (r: number, fill: string) =>
  plump(
    'M' +
      Array.from({ length: 10 }, (_, i) => {
        const a = Math.PI * (i / 5 - 0.5),
          d = i % 2 ? r * 0.56 : r;
        return `${(d * Math.cos(a)).toFixed(1)} ${(d * Math.sin(a)).toFixed(1)}`;
      }).join('L') +
      'Z',
    fill,
    r * 0.36,
  );

// ---- small flowers: signs on icons. Where a flower is the subject, its real drawing stands -----------------------------
const PETAL = {
  round: 'M0 0C-20 -10 -22 -42 0 -45C22 -42 20 -10 0 0Z',
  slim: 'M0 0C-12 -12 -12 -44 0 -46C12 -44 12 -12 0 0Z',
  point: 'M0 0C-20 -14 -16 -32 0 -48C16 -32 20 -14 0 0Z',
  heart: 'M0 0C-16 -10 -23 -38 -11 -44C-5 -46 -2 -43 0 -39C2 -43 5 -46 11 -44C23 -38 16 -10 0 0Z',
};
interface Sign {
  n: number;
  form: keyof typeof PETAL;
  tone: string;
  dark: string;
  glow?: string;
  core?: string;
}
export const FLOWER = {
  daisy: { n: 10, form: 'slim', tone: '#FFFFFF', dark: '#C9D2F0', glow: '#FFF0CC' },
  cosmos: { n: 7, form: 'heart', tone: '#FFA5C0', dark: '#E46C93' },
  violet: { n: 5, form: 'round', tone: '#BBA1F0', dark: '#8A6CCB' },
  sun: { n: 12, form: 'point', tone: '#FFD063', dark: '#EE9E2E', core: C.soil },
} satisfies Record<string, Sign>;
export function bloom(kind: keyof typeof FLOWER) {
  const { n, form, tone, dark, glow = C.white, core = C.honey }: Sign = FLOWER[kind];
  const layer = (back: number) =>
    at(
      0,
      0,
      join(
        around(n, () => shape(PETAL[form], back ? dark : tone)),
        !back && around(n, () => at(0, -8, shape(PETAL[form], glow, 0.4), 0.55)),
      ),
      1,
      (back * 180) / n,
    );
  return join(
    layer(1),
    layer(0),
    oval(0, 2, 12, 12, dark),
    oval(0, 0, 12, 12, core),
    oval(-3, -4, 4.5, 3.5, C.white, 0.55),
  );
}

// ---- heads: one face for all; hair, coat and one thing to remember make the person ------------------------------------
const FACE = 'M-37 0C-37 -34 37 -34 37 0C37 26 20 36 0 36C-20 36 -37 26 -37 0Z';
const HAIR = {
  // behind the face, over the brow, and the face itself where it reaches higher
  bob: [
    'M-46 6C-50 -44 50 -44 46 6C48 30 40 40 30 40H-30C-40 40 -48 30 -46 6Z',
    'M-39 4C-42 -40 42 -42 39 4C32 -2 24 -10 18 -20C6 -13 -22 -14 -39 4Z',
  ],
  crop: [
    'M-42 4C-46 -46 46 -46 42 4C42 14 36 18 30 18H-30C-36 18 -42 14 -42 4Z',
    'M-40 2C-44 -38 -16 -46 4 -42C30 -46 44 -24 40 2C34 -2 30 -10 28 -16C12 -8 -12 -10 -26 -14C-30 -8 -34 -2 -40 2Z',
  ],
  bun: [
    'M-20 -38C-24 -64 24 -64 20 -38C42 -30 44 -8 40 6H-40C-44 -8 -42 -30 -20 -38Z',
    'M-39 2C-42 -40 42 -40 39 2C34 -12 18 -22 0 -24C-18 -22 -34 -12 -39 2Z',
  ],
  bald: [
    'M-43 0C-47 -16 -38 -26 -28 -24H28C38 -26 47 -16 43 0C43 14 37 18 30 18H-30C-37 18 -43 14 -43 0Z',
    'M-45 -8a8 8 0 1 1 14 -7a7 7 0 1 1 -3 12a8 8 0 1 1 -11 -5ZM45 -8a8 8 0 1 0 -14 -7a7 7 0 1 0 3 12a8 8 0 1 0 11 -5Z',
    'M-37 0C-40 -50 40 -50 37 0C37 26 20 36 0 36C-20 36 -37 26 -37 0Z',
  ],
};
interface Person {
  hair: keyof typeof HAIR;
  tone: string;
  dark: string;
  coat: Hue | { face: string; light: string };
  /** One thing to remember. */
  extra?: string;
  skin?: string;
  shade?: string;
}
export function head({ hair, tone, dark, coat, extra, skin = '#FFE0C4', shade = '#F3C09C' }: Person) {
  const [back, front, face = FACE] = HAIR[hair],
    t = typeof coat === 'string' ? HUE[coat] : coat;
  return join(
    shape(back, dark),
    shape('M-46 62C-46 42 -26 35 0 35C26 35 46 42 46 62Z', t.face),
    shape('M-20 36C-14 52 14 52 20 36Z', t.light),
    shape('M-11 26H11V38C8 46 -8 46 -11 38Z', shade),
    bothSides((s) => oval(s * 37, 8, 7.5, 8.5, skin) + oval(s * 37.5, 9, 4, 5, shade)),
    shape(face, skin),
    clip(shape(face, skin), at(0, 5, shape(front, shade, 0.75))),
    bothSides((s) =>
      join(
        oval(s * 23, 18, 8, 5, C.petal, 0.38),
        line(`M${s * 11} -5Q${s * 15} -8 ${s * 19} -5`, dark, 2.6),
        oval(s * 15, 8, 4.6, 6.4, '#4A362B'),
        oval(s * 15 - 1.5, 5.5, 1.9, 2.3, C.white),
      ),
    ),
    shape('M-6 18.5C-3 20 3 20 6 18.5C6 26 -6 26 -6 18.5Z', '#C9583F'),
    shape(front, tone),
    line('M-24 -20C-18 -27 -10 -30 -2 -31', C.white, 5, 0.3),
    extra,
  );
}
const pin = (kind: keyof typeof FLOWER) => at(28, -22, bloom(kind), 0.32);
const glasses =
  bothSides((s) => oval(s * 15, 8, 11, 11, C.white, 0.25) + line(`M${s * 15} -3a11 11 0 1 0 .1 0Z`, '#C98A45', 3)) +
  line('M-4 7H4', '#C98A45', 3);
export const HEAD = {
  me: head({ hair: 'bob', tone: '#A8673F', dark: '#7F4A2C', coat: 'leaf', extra: pin('daisy') }),
  boy: head({ hair: 'crop', tone: '#6B4A3A', dark: '#4B3328', coat: 'sky' }),
  granny: head({ hair: 'bun', tone: '#E6E0EE', dark: '#BDB3CF', coat: 'lilac', extra: glasses }),
  baker: head({ hair: 'crop', tone: '#E9A04F', dark: '#C27A2E', coat: 'honey' }),
  girl: head({ hair: 'bun', tone: '#5B4250', dark: '#402D3A', coat: 'petal', extra: pin('cosmos') }),
};

// ---- icons -----------------------------------------------------------------------------------------------------------
const HEART = 'M0 34C-44 4 -34 -28 -14 -26C-6 -26 0 -20 0 -14C0 -20 6 -26 14 -26C34 -28 44 4 0 34Z';
const board = (mark: Shapes, tone = C.wood, edge = '#A56A35') =>
  at(
    0,
    2,
    [
      block(-35, -40, 70, 79, 14, tone, edge, 5),
      rect(-27, -30, 54, 62, 8, '#FFFAEC'),
      block(-17, -49, 34, 17, 8, C.honey, '#D98A28', 3),
      mark,
    ],
    1,
    -6,
  );
const strokes = (x: number, ys: number[], w: number) => ys.map((y) => rect(x, y, w, 7, 3.5, '#E4C99A'));
const wheel = (x: number, y: number) =>
  oval(x, y + 2, 15, 15, '#7E4F26') + oval(x, y, 15, 15, '#B87A42') + oval(x, y, 5, 5, '#F3CB93');
const art = {
  bag: [
    leafMark(-8, -30, -24, 30),
    leafMark(6, -30, 22, 34),
    line('M-14 -30C-14 -46 14 -46 14 -30', C.bark, 8),
    block(-38, -34, 76, 72, 26, fade('#F7AE78', '#E58850'), '#B5643C'),
    block(-26, 2, 52, 30, 13, '#F5A873', '#C9713F'),
    shape('M-38 -8C-38 -40 38 -40 38 -8C38 4 20 8 0 8C-20 8 -38 4 -38 -8Z', '#C9713F'),
    shape('M-38 -12C-38 -42 38 -42 38 -12C38 0 20 4 0 4C-20 4 -38 0 -38 -12Z', '#FFC094'),
    block(-8, -6, 16, 18, 7, C.honey, '#D98A28', 3),
    shine(-20, -22, -24),
  ],
  order: board([at(-12, -8, bloom('cosmos'), 0.26), at(-12, 17, bloom('sun'), 0.26), strokes(4, [-12, 13], 17)]),
  task: board(
    [-18, 2, 22].map((y) => [
      at(-15, y + 3, line('M-7 0L-2 5L8 -6', y > 10 ? '#E4C99A' : C.leaf, 7)),
      strokes(1, [y - 1], 20),
    ]),
    '#9CD483',
    C.deepLeaf,
  ),
  book: at(
    0,
    0,
    [
      rect(-36, -42, 74, 88, 14, '#6F54AE'),
      rect(-32, -38, 70, 78, 10, '#FFF6E0'),
      rect(-38, -44, 70, 80, 14, fade('#CDB8F7', '#A585E2')),
      rect(-38, -44, 15, 80, 7, '#8468C4'),
      at(6, -6, bloom('daisy'), 0.46),
      shine(20, -35, 0, 14, 0.5),
    ],
    1,
    6,
  ),
  friends: [at(-20, 3, HEAD.boy, 0.68), at(18, 4, HEAD.girl, 0.68)],
  menu: [
    leafMark(-20, -34, -30, 26),
    leafMark(-12, -36, 16, 26),
    block(-40, -37, 80, 71, 18, fade('#EDBB80', '#D59A5C'), '#A56A35', 6),
    [-22, -5, 12].map((y) => block(-24, y, 48, 10, 5, C.cream, '#A56A35', 3)),
  ],
  calendar: [
    block(-36, -34, 72, 71, 16, '#FFFAEC', '#D3B27C', 5),
    shape('M-36 -12V-20C-36 -30 -30 -36 -20 -36H20C30 -36 36 -30 36 -20V-12Z', C.petal),
    bothSides((s) => rect(s * 16 - 5, -46, 10, 20, 5, '#D9527C')),
    line('M-16 10L-4 22L18 0', C.leaf, 11),
  ],
  gift: [
    block(-36, -14, 72, 51, 12, fade('#FF9BB8', '#FF7699'), '#CF4C76', 5),
    block(-42, -24, 84, 21, 10, '#FFA8C0', '#D9527C', 3),
    rect(-9, -24, 18, 61, 2, C.honey),
    bothSides((s) =>
      at(
        0,
        -24,
        shape('M0 0C-8 -26 -34 -26 -30 -8C-28 2 -10 2 0 0Z', '#E9A02F') +
          shape('M-4 -3C-12 -18 -26 -18 -24 -8C-22 -2 -12 -2 -4 -3Z', '#FFDD82'),
        1,
        0,
        s,
      ),
    ),
    oval(0, -24, 8, 7, C.honey),
  ],
  mail: [
    block(-42, -31, 84, 62, 14, fade('#A6DDF9', '#7CC8F2'), '#4292C6', 5),
    shape('M-39 -22C-40 -28 -36 -31 -30 -31H30C36 -31 40 -28 39 -22L8 6C3 10 -3 10 -8 6Z', '#5AB0E2'),
    shape('M-39 -24C-40 -29 -36 -31 -30 -31H30C36 -31 40 -29 39 -24L8 1C3 5 -3 5 -8 1Z', '#D2EEFC'),
    at(0, 10, shape(HEART, C.petal), 0.46),
  ],
  stall: [
    block(-34, -10, 68, 48, 10, '#FFE9C4', '#A56A35'),
    rect(-34, 16, 68, 22, 8, C.wood),
    at(-14, 8, bloom('cosmos'), 0.26),
    at(12, 8, bloom('sun'), 0.26),
    at(0, -34, awning(88, 32, 5, '#D9527C', '#E3C795')),
    at(0, -38, awning(88, 32, 5, C.petal, '#FFFAEC')),
  ],
  home: [
    block(-31, -14, 62, 50, 8, '#FFF3DB', '#D6A76B'),
    rect(-12, 4, 24, 32, 8, C.wood),
    oval(6, 21, 3, 3, C.honey),
    shape('M-6 -42Q0 -47 6 -42L45 -9C51 -3 47 4 40 4H-40C-47 4 -51 -3 -45 -9Z', '#D9527C'),
    shape('M-6 -46Q0 -51 6 -46L45 -13C51 -7 47 0 40 0H-40C-47 0 -51 -7 -45 -13Z', fade('#FF9BB8', '#FF7699')),
    at(0, -20, bloom('daisy'), 0.24),
    shine(-24, -18, -40),
  ],
  cup: [
    line('M-24 -26C-48 -30 -44 4 -18 6M24 -26C48 -30 44 4 18 6', '#E0922F', 9),
    rect(-22, 30, 44, 14, 7, C.soil),
    rect(-7, 10, 14, 24, 4, '#E0922F'),
    shape('M-30 -38H30C32 0 18 18 0 18C-18 18 -32 0 -30 -38Z', fade('#FFE08C', '#FFB53B')),
    at(0, -12, star(12, '#FFF3CF')),
    shine(-19, -22, -80, 16),
  ],
  horn: [
    shape('M-30 -12L16 -34V30L-30 10Z', '#EB7F56'),
    shape('M-30 -14L16 -36V8L-30 0Z', C.coral),
    rect(-42, -16, 20, 30, 9, '#FFF3D6'),
    oval(17, -3, 9, 33, '#FFE3CF'),
    shape('M-20 12L-12 36H0L-6 14Z', '#D96F48'),
    line('M34 -18L42 -24M36 -2H46M34 14L42 20', C.honey, 6),
  ],
  video: [
    block(-42, -32, 84, 61, 18, fade('#CFBBF6', '#A585E2'), '#5E4499', 5),
    shape('M-11 -19C-11 -23 -8 -24 -5 -22L17 -6C20 -4 20 0 17 2L-5 18C-8 20 -11 19 -11 15Z', C.white),
  ],
  clock: [oval(0, 0, 42, 42, '#FFFAEC'), line('M0 -22V0L15 10', C.ink, 10)],
  guild: [
    block(-44, -46, 88, 13, 6.5, C.wood, '#A56A35'),
    shape('M-32 -32H32V24L0 44L-32 24Z', '#D9527C'),
    shape('M-32 -36H32V20L0 40L-32 20Z', fade('#FF9BB8', '#FF7699')),
    rect(-32, -36, 64, 8, 0, '#D9527C', 0.35),
    at(0, -4, bloom('daisy'), 0.48),
  ],
  breed: [
    shape('M-33 30V-8A33 34 0 0 1 33 -8V30Z', '#DDF3FB', 0.94),
    leafMark(-1, 24, -58, 30),
    leafMark(1, 24, 58, 30),
    leafMark(0, 20, 0, 22),
    at(0, -10, bloom('violet'), 0.46),
    shape('M-33 30V-8A33 34 0 0 1 33 -8V30Z', '#E6F7FD', 0.22),
    line('M-33 28V-8A33 34 0 0 1 33 -8V28', '#9AD0EA', 5),
    oval(0, -46, 7, 7, '#8CC6E4'),
    shine(-20, -12, -76, 28),
    block(-42, 26, 84, 15, 7.5, fade('#EDBB80', '#D59A5C'), '#A56A35', 6),
  ],
  guide: [
    shape('M-46 -28C-30 -36 -12 -34 0 -26C12 -34 30 -36 46 -28V32C30 26 12 28 0 36C-12 28 -30 26 -46 32Z', C.deepLeaf),
    shape('M-41 -32C-28 -38 -11 -36 0 -28V29C-11 22 -28 21 -41 26Z', '#FFFAEC'),
    shape('M41 -32C28 -38 11 -36 0 -28V29C11 22 28 21 41 26Z', '#F3E3C3'),
    leafMark(-20, 12, -8, 30),
    strokes(9, [-16, -3, 10], 22),
  ],
  diary: [
    at(
      -4,
      0,
      [
        block(-30, -42, 62, 80, 12, fade('#FFC3A6', C.coral), '#D96F48', 5),
        rect(-30, -42, 13, 80, 6, '#EB7F56'),
        rect(-8, -26, 32, 24, 7, '#FFFAEC'),
      ],
      1,
      -5,
    ),
    at(
      26,
      10,
      [
        plump('M-5 -28H5V20L0 32L-5 20Z', '#E0922F', 5),
        plump('M-5 -28H5V14H-5Z', C.honey, 5),
        rect(-8, -36, 16, 11, 5, C.petal),
      ],
      1,
      24,
    ),
  ],
  story: [
    at(-8, 3, block(-30, -32, 60, 62, 11, '#CFBBF6', '#8468C4'), 1, -10),
    at(
      6,
      0,
      [
        block(-34, -34, 68, 66, 12, '#FFFAEC', '#D3B27C', 5),
        clip(
          rect(-26, -26, 52, 48, 8, C.white),
          rect(-26, -26, 52, 48, 8, '#BDE5FA'),
          oval(12, -10, 9, 9, C.honey),
          oval(-14, 28, 32, 24, C.leaf),
          oval(20, 30, 26, 20, C.meadow),
        ),
      ],
      1,
      6,
    ),
  ],
  chat: [
    shape(
      'M-40 -30C-40 -38 -34 -42 -26 -42H12C20 -42 26 -38 26 -30V-8C26 0 20 4 12 4H-16L-30 16V4C-36 2 -40 -2 -40 -8Z',
      '#8CC6E4',
    ),
    shape('M22 22H38V40Z', '#D3B27C'),
    block(-14, -16, 56, 42, 15, '#FFFAEC', '#D3B27C'),
    [0, 14, 28].map((x) => oval(x, 5, 4.5, 4.5, C.wood)),
  ],
  week: [
    block(-36, -34, 72, 71, 16, '#FFFAEC', '#D3B27C', 5),
    shape('M-36 -12V-20C-36 -30 -30 -36 -20 -36H20C30 -36 36 -30 36 -20V-12Z', C.leaf),
    bothSides((s) => rect(s * 16 - 5, -46, 10, 20, 5, C.deepLeaf)),
    lettering(0, 26, 40, '7', '#E0526F'),
  ],
  fund: [
    line('M0 -8V14', C.deepLeaf, 7),
    leafMark(-1, 12, -62, 30),
    leafMark(1, 12, 62, 30),
    oval(0, -19, 25, 25, '#D88A2A'),
    oval(0, -22, 25, 25, fade('#FFE08C', '#FFBE45')),
    at(
      0,
      -22,
      around(5, () => oval(0, -9, 6, 7.5, '#FFEDB8')),
    ),
    block(-27, 16, 54, 25, 9, '#F29A6C', '#C9713F', 5),
    block(-32, 8, 64, 13, 6.5, '#FFB48C', '#D9764A', 3),
  ],
  chest: [
    block(-40, -4, 80, 38, 10, fade('#EDBB80', '#D59A5C'), '#A56A35', 6),
    shape('M-42 -2C-42 -46 42 -46 42 -2Z', '#A56A35'),
    shape('M-42 -6C-42 -48 42 -48 42 -6Z', fade('#F3CB93', C.wood)),
    bothSides((s) => rect(s * 26 - 5, -32, 10, 66, 4, C.honey)),
    rect(-42, -8, 84, 8, 4, '#8A5527'),
    block(-11, -14, 22, 24, 8, C.honey, '#D98A28'),
    oval(0, -2, 4, 5, C.bark),
    shine(-8, -29, 0),
  ],
  crown: [
    at(0, 5, plump('M-36 -16L-18 0L0 -30L18 0L36 -16L29 26H-29Z', '#D98A28', 12)),
    plump('M-36 -16L-18 0L0 -30L18 0L36 -16L29 26H-29Z', fade('#FFE08C', '#FFB93F'), 12),
    [
      [-38, -20],
      [0, -36],
      [38, -20],
    ].map(([x, y]) => oval(x, y, 8, 8, '#FFF3CF')),
    oval(0, 12, 10, 10, '#D9527C'),
    oval(0, 10.5, 10, 10, C.petal),
    shine(-20, 18, 0, 12),
  ],
  cart: [
    at(-18, -12, bloom('cosmos'), 0.46),
    at(18, -14, bloom('violet'), 0.46),
    at(0, -24, bloom('sun'), 0.48),
    line('M34 4L46 -12', '#A56A35', 8),
    block(-40, -4, 78, 28, 10, fade('#EDBB80', '#D59A5C'), '#A56A35', 5),
    wheel(-20, 30),
    wheel(20, 30),
  ],
  gear: [
    at(
      0,
      5,
      around(8, () => rect(-10, -44, 20, 24, 7, '#5F87A3')),
    ),
    oval(0, 5, 33, 33, '#5F87A3'),
    around(8, () => rect(-10, -44, 20, 24, 7, '#9CC3DC')),
    oval(0, 0, 33, 33, fade('#C4E0F0', '#9CC3DC')),
    oval(0, 2, 14, 14, '#5F87A3'),
    oval(0, 3, 12, 11, '#FFFAEC'),
    shine(-17, -19),
  ],
  restart: [
    at(0, 4, [line('M26 -22A34 34 0 1 0 34 6', '#5F9A4C', 15), plump('M38 -42L36 -12L8 -20Z', '#5F9A4C', 7)]),
    line('M26 -22A34 34 0 1 0 34 6', C.leaf, 15),
    plump('M38 -42L36 -12L8 -20Z', C.leaf, 7),
    shine(-20, -22),
  ],
  girl: at(0, -2, HEAD.girl, 0.86),
  lock: [
    line('M-16 -6V-18A16 16 0 0 1 16 -18V-6', '#B5A78F', 10),
    block(-28, -10, 56, 43, 14, '#BFB09A', '#8E7E67', 5),
    oval(0, 8, 6, 7, '#6F614E'),
    rect(-3, 10, 6, 12, 3, '#6F614E'),
  ],
  star: [at(0, 3, star(34, '#E0922F')), at(0, -1, star(34, fade('#FFE28E', '#FFB93F')))],
  nextStar: [star(34, '#F0B450'), star(25, '#FFF3CF')],
  noStar: star(34, '#E0CFAA'),
};

/** Things that one can own look the same everywhere, so they come from their own drawings. Some go by another name here. */
const owned = {
  gem: 'diamond',
  drop: 'drop',
  exp: 'star',
  bigGift: 'gift4',
} as const;

/** One thing with the sign of another at its corner, for functions that would else look the same. */
const signed = {
  dayGem: ['diamond', 'calendar'],
  dayGift: ['gift', 'calendar'],
  levelGift: ['gift1', 'star'],
  gemChest: ['chest', 'diamond'],
  cartGift: ['gift2', 'cart'],
} as const;

export type IconName =
  keyof typeof art | keyof typeof owned | keyof typeof signed | keyof typeof FLOWER | keyof typeof ITEMS;

/** The drawing of an icon, round (0, 0) in a box of 100. */
export function icon(name: IconName): string {
  if (name in art) return join(art[name as keyof typeof art]);
  if (name in FLOWER) return bloom(name as keyof typeof FLOWER);
  if (name in signed) {
    const [thing, sign] = signed[name as keyof typeof signed];
    return at(-6, -6, icon(thing), 0.88) + at(26, 24, icon(sign), 0.52);
  }
  const item = owned[name as keyof typeof owned] ?? name;
  return at(0, 0, ITEMS[item as keyof typeof ITEMS](), 0.84);
}
