// The widgets of the interface, each drawn once at its smallest size.
import { C, HUE, type Hue, QUALITY } from './colours';
import { flower } from './flowerKinds';
import { head } from './flowers';
import { HEAD, type IconName, icon } from './icons';
import { lit } from './light';
import { type Margins, type Picture, shared } from './picture';
import * as surface from './surfaces';
import { awning, cushion, fade, leafMark, type State, shadow, veil, well } from './surfaces';
import { at, bothSides, each, join, lettering, line, oval, plump, rect, type Shapes, shape } from './svg';

const PRESSED_ROOM: Margins = [12, 4, 12, 20];
/** Keeps both ends and stretches sideways only. */
const ends = (n: number): Margins => [n, 0, n, 0];

// ---- surfaces
export const panel = shared('panel', 84, 92, () => surface.panel(0, 0, 84, 92), {
  grid: [40, 40, 40, 48],
  room: [32, 20, 32, 46],
});
const cardMargins = { grid: [32, 32, 32, 36] as Margins, room: [10, 4, 10, 16] as Margins };
export const card = shared('card', 68, 72, () => surface.card(0, 0, 68, 72), cardMargins);
export const soldCard = shared(
  'card_sold',
  68,
  72,
  () => surface.card(0, 0, 68, 72, 28, '#EFE7D8', '#D2C6AF'),
  cardMargins,
);
const sunk = (name: string, tone: string, lip: string) =>
  shared(name, 76, 80, () => well(0, 0, 76, 80, 32, tone, lip), { grid: [36, 40, 36, 36] });
export const wellFace = sunk('well', C.sand, '#E2CDA4');
/** A low well, for amounts: as high as it is drawn. */
export const groove = (height: number, hue: Hue = 'sand') =>
  shared(
    `groove_${height}_${hue}`,
    height + 8,
    height,
    () => {
      const [tone, lip] = hue === 'sand' ? [C.sand, '#E2CDA4'] : [HUE[hue].light, HUE[hue].face];
      return well(0, 0, height + 8, height, height / 2, tone, lip);
    },
    { grid: ends(height / 2 + 2) },
  );
export const bubble = shared(
  'bubble',
  68,
  72,
  () =>
    join(
      shadow(rect(2, 8, 64, 72, 28, C.ink), 6, 0.18),
      rect(0, 5, 68, 72, 28, '#E3CDA2'),
      rect(0, 0, 68, 72, 28, C.paper),
    ),
  { grid: [32, 32, 32, 36], room: [16, 8, 16, 26] },
);
export const bubbleTail = shared('bubble_tail', 44, 27, () => {
  const tail = 'M-22 0C-10 2 -8 20 0 20C8 20 10 2 22 0Z';
  return at(22, 2, [at(0, 5, shape(tail, '#E3CDA2')), shape(tail, C.paper)]);
});

// ---- to press
export type Size = 'L' | 'M' | 'S';
export const BUTTON: Record<Size, { height: number; type: number; end: number }> = {
  L: { height: 96, type: 36, end: 52 },
  M: { height: 76, type: 30, end: 40 },
  S: { height: 60, type: 24, end: 32 },
};
export function buttonFace(size: Size, hue: Hue, state: State, coin = false): Picture {
  const { height: h, end } = BUTTON[size];
  const [w, tone] = [end * 2 + 4, state === 'disabled' ? 'grey' : hue];
  const name = `button_${size}_${tone}_${state}${coin && state === 'normal' ? '_coin' : ''}`;
  return shared(name, w, h, () => cushion(0, 0, w, h, h / 2, hue, { state, glint: !coin }), {
    grid: ends(end),
    room: PRESSED_ROOM,
  });
}
/** Behind the sign at the left end of a button with a price. */
export const priceCoin = (size: Size, onCream = false) => {
  const r = (BUTTON[size].height - 8) / 2 - 7;
  return shared(`price_coin_${size}${onCream ? '_cream' : ''}`, r * 2, r * 2, () =>
    oval(r, r, r, r, onCream ? '#F8E8C8' : '#FFFBEF'),
  );
};
export const MARK = {
  plus: 'M-26 0H26M0 -26V26',
  minus: 'M-26 0H26',
  cross: 'M-22 -22L22 22M22 -22L-22 22',
  tick: 'M-28 2L-8 22L28 -18',
  left: 'M12 -26L-14 0L12 26',
  right: 'M-12 -26L14 0L-12 26',
  up: 'M0 26V-24M-24 -4L0 -28L24 -4',
  down: 'M0 -28V24M-24 4L0 28L24 4',
  back: 'M-8 -32L-30 -12L-8 8M-28 -12H10A20 20 0 0 1 10 30H-12',
  find: 'M14 14L32 32M-2 -21A20 20 0 1 1 -2.1 -21Z',
  help: 'M-16 -16A16 16 0 1 1 4 -1Q0 2 0 10M0 30V30.1',
  sort: 'M-30 -24H30M-18 0H18M-6 24H6',
};
export type Mark = keyof typeof MARK;
export function roundFace(size: number, hue: Hue, mark: Mark | '', state: State = 'normal'): Picture {
  const edge = size > 60 ? 8 : 5;
  const tone = state === 'disabled' ? C.off : HUE[hue].rim ? C.white : C.dull;
  const down = state === 'pressed' ? 4 : 0;
  return shared(
    `round_${size}_${state === 'disabled' ? 'grey' : hue}_${mark}_${state}`,
    size,
    size + edge,
    () =>
      cushion(0, 0, size, size + edge, size / 2, hue, { state, edge }) +
      (mark && at(size / 2, size / 2 + down, line(MARK[mark], tone, 16), size / 170)),
    { room: PRESSED_ROOM },
  );
}
export const tabTrack = shared('tab_track', 88, 76, () => well(0, 0, 88, 76, 38, '#EBD9B4', '#D2BA8A'), {
  grid: ends(42),
});
export const tabFace = shared('tab', 80, 66, () => cushion(0, 0, 80, 66, 33, 'leaf', { edge: 6 }), {
  grid: ends(38),
  room: PRESSED_ROOM,
});
export const filterFace = (on: boolean) =>
  shared(
    `filter_${on ? 'on' : 'off'}`,
    68,
    57,
    () => (on ? cushion(0, 0, 68, 56, 28, 'leaf', { edge: 5 }) : surface.card(0, 0, 68, 57)),
    { grid: ends(32), room: PRESSED_ROOM },
  );
export const tickFace = (on: boolean, state: State = 'normal') =>
  shared(`tick_${on ? 'on' : 'off'}_${state}`, 48, 48, () =>
    join(
      well(0, 0, 48, 48, 16, C.sand, '#CDB382'),
      on && cushion(4, 5, 40, 40, 13, 'leaf', { state, edge: 4 }),
      on && at(24, 23, line(MARK.tick, state === 'disabled' ? C.off : C.white, 18), 0.34),
    ),
  );
export const switchFace = (on: boolean, state: State = 'normal') =>
  shared(
    `switch_${on ? 'on' : 'off'}_${state}`,
    96,
    52,
    () => {
      const [tone, rim] = on && state === 'normal' ? [C.leaf, '#4E9E58'] : ['#DCCBA6', '#C0A777'];
      return well(0, 0, 96, 52, 26, tone, rim) + cushion(on ? 48 : 2, 1, 46, 50, 23, 'cream', { state, edge: 5 });
    },
    { room: [4, 4, 4, 12] },
  );
export const sliderGrip = shared(
  'slider_grip',
  48,
  54,
  () => cushion(0, 0, 48, 54, 24, 'cream', { edge: 6 }) + oval(24, 24, 8, 8, C.leaf),
  {
    room: PRESSED_ROOM,
  },
);
export const fieldFace = (state: 'empty' | 'typing' | 'wrong' = 'empty') =>
  shared(
    `field_${state}`,
    60,
    60,
    () =>
      rect(0, 0, 60, 60, 24, { empty: '#D9C295', typing: C.leaf, wrong: C.petal }[state]) +
      rect(4, 4, 52, 52, 20, C.paper),
    { grid: [28, 28, 28, 28] },
  );

// ---- to read
export const cellFrame = (size: number, hue: Hue) =>
  shared(`cell_${size}_${hue}`, size, size, () => surface.cell(size / 2, size / 2, size, hue), {
    room: [10, 4, 10, 24],
  });
export const qualityFrame = (size: number, quality: number) => cellFrame(size, QUALITY[quality]);
export const redPoint = shared('red_point', 26, 26, () =>
  at(13, 13, oval(0, 0, 13, 13, C.white) + oval(0, 0, 9.5, 9.5, C.berry) + oval(-3, -3.5, 3, 2.4, C.white, 0.7)),
);
export const badge = (tone: string = C.berry) =>
  shared(`badge_${tone.slice(1)}`, 46, 40, () => rect(0, 0, 46, 40, 20, C.white) + rect(3, 3, 40, 34, 17, tone), {
    grid: ends(22),
  });
export const chip = shared('chip', 36, 28, () => rect(0, 0, 36, 28, 14, C.moss, 0.88), { grid: ends(16) });
export const toast = shared('toast', 52, 42, () => rect(0, 0, 52, 42, 21, C.moss, 0.88), { grid: ends(24) });
export const notice = shared('notice', 44, 36, () => rect(0, 0, 44, 36, 18, C.moss, 0.78), { grid: ends(20) });
/** What an amount lies on; on paper a little darker than over the garden. */
export const counterPlate = (onPaper = false) =>
  shared(
    `counter${onPaper ? '_paper' : ''}`,
    60,
    50,
    () => {
      const [face, edge] = onPaper ? ['#F6E6C4', '#DDC394'] : ['#FFFAEE', '#DDBC86'];
      return (
        shadow(rect(2, 8, 56, 42, 21, C.ink), 4, 0.18) + rect(0, 4, 60, 46, 23, edge) + rect(0, 0, 60, 45, 23, face)
      );
    },
    { grid: ends(28), room: PRESSED_ROOM },
  );
export const plus = shared('plus', 26, 26, () =>
  at(
    13,
    13,
    oval(0, 0, 13, 13, '#FFFAEE') + oval(0, 0, 10.5, 10.5, C.leaf) + at(0, 0, line(MARK.plus, C.white, 19), 0.22),
  ),
);
export const barTrack = (height: number) =>
  shared(
    `bar_${height}`,
    height + 10,
    height,
    () => well(0, 0, height + 10, height, height / 2, '#E6D2A9', '#CDB382'),
    {
      grid: ends(height / 2 + 3),
    },
  );
export const barFill = (height: number, hue: Hue) =>
  shared(
    `bar_${height}_${hue}`,
    height + 4,
    height - 6,
    () => {
      const h = height - 6;
      return (
        rect(0, 0, height + 4, h, h / 2, fade(HUE[hue].light, HUE[hue].face)) +
        rect(6, 3, height - 8, Math.max(3, height * 0.16), 3, C.white, 0.55)
      );
    },
    { grid: ends(height / 2) },
  );
export const pip = (on: boolean, tone: string = C.leaf) =>
  shared(`pip_${on ? tone.slice(1) : 'off'}`, on ? 30 : 14, 14, () =>
    on ? rect(0, 0, 30, 14, 7, tone) : oval(7, 7, 7, 7, '#DFC89C'),
  );
/** One of the pages below a list. Both are round, so that the row is even whichever is open. */
export const pageDot = (isOpen: boolean) => {
  const size = isOpen ? 20 : 14;
  return shared(`page_${isOpen ? 'open' : 'other'}`, size, size, () =>
    oval(size / 2, size / 2, size / 2, size / 2, isOpen ? C.leaf : '#DFC89C'),
  );
};
/** A mark alone, as wide as its size. */
export const markSign = (mark: Mark, size: number, tone: string = C.white) =>
  shared(`mark_${mark}_${size}_${tone.slice(1)}`, size, size, () =>
    at(size / 2, size / 2, line(MARK[mark], tone, 16), size / 76),
  );

// ---- things
/** An icon in its box; shadows and leaves may reach over it. */
export const iconPicture = (name: IconName, size = 100) =>
  shared(`icon_${name}_${size}`, size, size, () => at(size / 2, size / 2, icon(name), size / 100), {
    room: [size * 0.16, size * 0.16, size * 0.16, size * 0.16].map(Math.ceil) as Margins,
  });
export const flowerHead = (name: string, size = 100) =>
  shared(`bloom_${name}_${size}`, size, size, () => at(size / 2, size / 2, head(flower(name), size * 0.44)), {
    room: [10, 10, 10, 10],
  });

// ---- stalls
const STALL = { full: { width: 756, board: 170 }, small: { width: 702, board: 136 } };
export type StallSize = keyof typeof STALL;
const BOX = ['初雪', '粉颊', '星语', '天青', '晴天', '紫雾', '秋樱'];

export const plateLeaves = shared(
  'plate_leaves',
  76,
  92,
  () => at(10, 42, [leafMark(0, 0, 62, 66), leafMark(4, 10, 104, 54, '#8FD07A')]),
  { room: [8, 8, 8, 8] },
);
export const plateFace = (hue: Hue = 'leaf') =>
  shared(`plate_${hue}`, 100, 88, () => cushion(0, 0, 100, 88, 44, hue), { grid: ends(48), room: PRESSED_ROOM });
export const awningPicture = (hue: Hue, size: StallSize) => {
  const { width: w } = STALL[size];
  return shared(
    `awning_${size}_${hue}`,
    w,
    120,
    () =>
      at(w / 2, 0, [
        shadow(at(0, 8, awning(w, 112, 9, C.ink, C.ink)), 8, 0.18),
        at(0, 8, awning(w, 112, 9, HUE[hue].edge, '#DDBC86')),
        awning(w, 112, 9, HUE[hue].face, '#FFF6E2'),
        rect(-w / 2, 0, w, 76, 0, veil(0.35, 0)),
      ]),
    { room: [0, 0, 0, 28] },
  );
};
/** The beam that the awning hangs from, with what grows on it; the beam itself begins 76 below the top. */
export const beamPicture = (
  size: StallSize,
  name = '',
  thing = (i: number): Shapes => at(0, 0, head(flower(BOX[i]), 44), 0.7),
  tones = [C.leaf, '#8FD07A'],
) => {
  const { width: w } = STALL[size];
  const wide = w + 28;
  return shared(
    `beam_${size}${name}`,
    wide,
    108,
    () =>
      at(wide / 2, 76, [
        each(14, (i) => leafMark(((i - 6.5) * w) / 15, 6, i % 2 ? 24 : -24, i % 3 ? 50 : 62, tones[1 - (i % 2)])),
        each(7, (i) => at(((i - 3) * w) / 7.6, -12 + (i % 2) * 8, thing(i))),
        shadow(rect(-w / 2 - 12, 6, w + 24, 28, 14, C.ink), 5, 0.18),
        rect(-w / 2 - 14, 5, wide, 27, 14, HUE.wood.edge),
        rect(-w / 2 - 14, 0, wide, 27, 14, fade(HUE.wood.light, HUE.wood.face)),
      ]),
    { room: [0, 0, 0, 12] },
  );
};
export const boardPicture = (size: StallSize) => {
  const { width: w, board: h } = STALL[size];
  return shared(
    `board_${size}`,
    w + 12,
    h + 18,
    () =>
      at(6, 8, [
        shadow(rect(0, 14, w, h, 34, C.ink), 12, 0.2),
        rect(0, 0, w, h + 10, 34, HUE.wood.edge),
        rect(0, 0, w, h, 34, fade('#E6B377', '#CD8F51')),
        rect(0, 14, w, 18, 0, HUE.wood.edge, 0.35),
        rect(-6, -8, w + 12, 30, 14, '#D79E60'),
        rect(-6, -8, w + 12, 22, 11, '#F8D9AC'),
      ]),
    { room: [20, 0, 20, 46] },
  );
};

// ---- rewards
/** Night, meadow, rays and heart of the light behind what was won. */
const LIGHTS = {
  leaf: ['#3C8862', '#7CCB63', '#B4E88A', '#F4FFB8'],
  sky: ['#34649F', '#6FB6EA', '#B5E0FF', '#F2FBFF'],
  lilac: ['#5B4A9E', '#A98CEB', '#D8C6FF', '#FFF3FF'],
  petal: ['#B5487A', '#FF8FB0', '#FFC4D4', '#FFF6D6'],
  night: ['#2A2F69', '#6E76DC', '#A6B2FF', '#FFE6A6'],
  honey: ['#B77C12', '#FFC63C', '#FFE58F', '#FFFBDD'],
  dawn: ['#6C4C9C', '#FF9F7C', '#FFD0A0', '#FFF3C4'],
  coral: ['#A8404F', '#FF8F78', '#FFC9B0', '#FFF6D6'],
  wood: ['#96602F', '#E9A750', '#FFD68A', '#FFF8CF'],
  moon: ['#27627E', '#55B9C4', '#A9EAE4', '#FFF8D2'],
};
export type Light = keyof typeof LIGHTS;
/** What lies beyond the light. */
export const nightOf = (light: Light) => LIGHTS[light][0];
/** Rays round (0, 0). */
const rays = ([, meadow, ray, heart]: readonly string[]): Shapes => [
  oval(0, 0, 380, 380, surface.glow(meadow)),
  each(14, (i) => at(0, 0, shape('M0 0L-57 -475H57Z', veil(0, 0.5, ray)), 1, (i * 360) / 14)),
  oval(0, 0, 201, 201, surface.glow(heart, 0.75)),
];
/** Light behind a reward, larger than a phone; soft, so half its size is drawn, or less. */
export const burstOf = (light: Light, share = 1) =>
  shared(`burst_${light}${share * 100}`, Math.round(505 * share), Math.round(867 * share), () => {
    const sheet = at(252.5, 420, [rect(-505, -867, 1010, 1734, 0, nightOf(light)), rays(LIGHTS[light])]);
    return at(0, 0, surface.softSides(505, 867, sheet), share);
  });
/** Its rays alone, as far as they reach: they go on beside it in a wide window. */
export const farRays = (light: Light) =>
  shared(`far_rays_${light}`, 240, 240, () => at(120, 120, rays(LIGHTS[light]), 0.25));
/** The same as a picture of its own, which reaches into the corners of a wide window. Shown 3600 wide, it has rays as large. */
export const lightPicture = (light: Light) => ({
  width: 700,
  height: 600,
  draw: () => [rect(0, 0, 700, 600, 0, nightOf(light)), at(350, 293, rays(LIGHTS[light]), 0.506)],
});
export const burst = burstOf('leaf');
export const ribbon = shared(
  'ribbon',
  560,
  116,
  () =>
    at(280, 52, [
      bothSides((s) =>
        at(
          s * 180,
          0,
          [plump('M0 -10H86L64 22L86 54H0Z', HUE.petal.edge, 14), plump('M0 42H34L0 58Z', HUE.petal.rim, 8)],
          1,
          0,
          s,
        ),
      ),
      cushion(-220, -52, 440, 104, 30, 'petal'),
    ]),
  { room: [0, 4, 0, 12] },
);

// ---- people
export const headFrame = shared(
  'head_frame',
  108,
  108,
  () =>
    join(
      shadow(rect(4, 10, 100, 96, 34, C.ink), 6, 0.18),
      rect(0, 0, 108, 108, 36, HUE.wood.edge),
      rect(0, 0, 108, 102, 36, fade(HUE.wood.light, HUE.wood.face)),
      rect(9, 8, 90, 86, 28, '#FFFAEE'),
    ),
  { room: [8, 4, 8, 16] },
);
export const portrait = shared('portrait', 90, 90, () =>
  join(rect(0, 0, 90, 90, 0, fade('#D9F0FB', '#BFE6C0')), at(45, 47, HEAD.me, 0.8)),
);

// ---- the guide
export const spotRing = shared('spot_ring', 140, 140, () =>
  [16, 9].map(
    (width, i) =>
      `<circle cx="70" cy="70" r="58" fill="none" stroke="${i ? C.honey : C.white}" stroke-width="${width}"/>`,
  ),
);
/** All dark but a round window near the lower right corner, which keeps its place when the picture is stretched. */
export const spotlight = shared(
  'spotlight',
  324,
  374,
  () =>
    shape(
      'M0 0H324V374H0ZM143 226a88 88 0 1 0 176 0a88 88 0 1 0 -176 0Z',
      '#000000',
      'fill-rule="evenodd" opacity="0.6"',
    ),
  { grid: [2, 2, 320, 370] },
);
const HAND =
  'M-7 40C-22 36-33 24-35 10C-36 0-25-4-19 3L-10 12V-38C-10-51 9-51 9-38V-9C12-17 23-16 24-7C29-13 37-9 37 0C37 24 28 38 14 40Z';
const CUFF = 'M-10 36Q3 42 18 35L22 51Q5 60-12 52Z';
/** A garden glove that points up to the left. Its white rim parts it from whatever it lies on. */
export const glove = (): Shapes =>
  at(
    22,
    46,
    [
      shadow(plump(HAND + CUFF, C.ink, 9), 4, 0.4),
      plump(HAND + CUFF, C.white, 9),
      lit(4, shape(HAND, C.petal)),
      line('M9-8V6M24-6V6', HUE.petal.edge, 3),
      lit(3, shape(CUFF, C.honey)),
    ],
    1,
    -22,
  );
export const pointer = shared('pointer', 90, 100, () => at(12, 4, glove()), { room: [8, 8, 8, 16] });

// ---- words that the game loads as pictures
/** White words in the darkest tone of what lies below them. */
export function wordPicture(words: string, hue: Hue | 'moss' = 'moss', size = 22): Picture {
  const rim = hue === 'moss' ? C.moss : HUE[hue].rim;
  const [width, height] = [Math.ceil([...words].length * size + size * 0.5), Math.ceil(size * 1.4)];
  const stroke = `stroke="${rim}" stroke-width="${Math.max(5, size * 0.17)}" stroke-linejoin="round" paint-order="stroke"`;
  return shared(`word_${words}_${hue}_${size}`, width, height, () =>
    // On cream they are dark and need no rim.
    lettering(width / 2, height / 2 + size * 0.37, size, words, rim ? C.white : C.ink, rim && stroke),
  );
}
export const softLight = shared('soft_light', 120, 120, () => oval(60, 60, 60, 60, surface.glow('#FFF3C4', 0.9)));
