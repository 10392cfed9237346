// What lies behind an event's page: one glance tells the season. The middle stays calm, for what the page holds.
import { lamp, lily, reeds, tree } from '../garden/scenery';
import { C, HUE, mix } from './colours';
import { flower } from './flowerKinds';
import { stemmed } from './flowers';
import { pumpkin } from './halloween';
import type { Picture } from './picture';
import { bunch, cloud, hi, leaf, lo, plump, posy, random, range, star } from './softShapes';
import { fade, glow, shadow, veil } from './surfaces';
import { at, bothSides, each, line, oval, rect, type Shapes, shape } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** The picture fills the largest window. What the smallest one shows begins at (130, 200). */
const WIDTH = 1010;
const HEIGHT = 1734;
const HORIZON = 900;

interface Look {
  /** Above and at the horizon. */
  sky: [top: string, foot: string];
  /** Sun or moon: place, size, colour. */
  light: [x: number, y: number, size: number, tone: string];
  /** The hills, from the farthest to the ground on which the page stands. */
  hills: string[];
  /** Stands on the hills, from behind to the front. */
  things: () => Shapes;
  /** Hangs into the upper corners; drawn for the left one. */
  corner: () => Shapes;
  /** Grows at the lower edge. */
  foot: () => Shapes;
  /** What drifts through the air, round (0, 0). */
  drift: (i: number) => Shapes;
}

const plants = (names: string[], size = 62) =>
  each(11, (i) =>
    at(
      // None stands on the edge, where a wide window goes on with the reflection.
      70 + i * 87,
      HEIGHT - 12 + ((i * 53) % 30),
      stemmed(flower(names[i % names.length]), {
        size: size + ((i * 29) % 22),
        length: 150 + ((i * 67) % 80),
        thick: 7,
      }),
    ),
  );
const woods = (kind: 'round' | 'twin' | 'tall' | 'fir', tones: string[], y = HORIZON + 40) =>
  each(8, (i) =>
    at(
      [60, 175, 290, 400, 610, 715, 835, 950][i],
      y + [0, 26, 4, 18, 20, 0, 24, 6][i],
      tree(kind, tones[i % tones.length]),
      1.5 + ((i * 3) % 4) * 0.14,
    ),
  );
const BUDS = {
  x: [10, 66, 96, 126, 136, 116, 170, 222, 284, 212, 250, -24, 36, 158, 86, 262, -60],
  y: [40, 62, 104, 148, 206, 66, 92, 80, 88, 46, 10, 22, 20, 40, 26, 104, 44],
};
const twig = (bloom: (i: number) => Shapes) => [
  line('M-90 20C40 40 150 90 280 84M60 52C110 110 130 150 136 200M170 80C210 50 240 30 250 -6', C.bark, 16),
  each(BUDS.x, (x, i) => at(x, BUDS.y[i], bloom(i))),
];
/** A string that hangs between two ends, with something on it. */
const swag = (thing: (i: number) => Shapes) => [
  line('M-90 20Q130 190 330 20', '#7A6A86', 5),
  each(8, (i) => {
    const t = (i + 0.5) / 8;
    return at(-90 + 420 * t, 20 + 340 * t * (1 - t), thing(i));
  }),
];
const lantern = (tone: string) => [
  line('M0 -34V-58M0 34V60', '#B4552F', 5),
  oval(0, 0, 62, 62, glow('#FFE9A6', 0.7)),
  plump('M-26 -20Q0 -40 26 -20V20Q0 40 -26 20Z', tone, 5),
  bothSides((s) => line(`M${s * 10} -28V28`, lo(tone, 0.25), 3)),
  rect(-16, -36, 32, 9, 4, C.honey),
  rect(-16, 27, 32, 9, 4, C.honey),
];
export const snowy = (scale: number) => [
  tree('fir', '#7DB39A'),
  each(
    [
      [-24, -16, 20],
      [18, -42, 18],
      [-12, -70, 14],
      [0, -104, 10],
    ],
    ([x, y, w]) => oval(x, y, w, w * 0.5, C.white, 0.92),
  ),
  each(7, (i) =>
    oval(
      [-20, 4, 26, -14, 12, -4, 6][i],
      [-6, -10, -20, -38, -50, -68, -86][i],
      5,
      5,
      [C.petal, C.honey, C.sky][i % 3],
    ),
  ),
  at(0, -124, star(0, 0, 11 * scale, C.honey)),
];

const LOOKS = {
  spring: {
    sky: ['#BFE9FB', '#FFF3E6'],
    light: [760, 330, 240, '#FFF7CC'],
    hills: ['#D3EDB4', '#BCE392', '#A5D67C'],
    things: () => woods('round', ['#FFB9CF', '#FFD3DF', '#B9E08A', '#FFC6D7']),
    corner: () => twig((i) => posy(20 + (i % 3) * 6, i % 2 ? '#FFB3C9' : '#FFD6E2', '#FFF0C4')),
    foot: () => plants(['粉颊', '初雪', '焰心', '秋樱', '蓝铃']),
    drift: (i) => shape('M0 -9C8 -7 8 5 0 9C-8 5 -8 -7 0 -9Z', i % 2 ? '#FFC0D2' : '#FFFFFF', 0.85),
  },
  summer: {
    sky: ['#7CCBF5', '#E2F6FF'],
    light: [250, 300, 260, '#FFFBD6'],
    hills: ['#B5E0A6', '#9AD48C', '#7CC8F2'],
    things: () => [
      woods('tall', ['#8FD07A', '#A8DD8A', '#7CC36A'], HORIZON + 6),
      rect(0, HORIZON + 44, WIDTH, HEIGHT, 0, fade('#A9DFF8', '#58AEE0')),
      each(26, (i) => line(`M${(i * 211) % 960} ${HORIZON + 80 + i * 28}q24 -9 48 0t48 0`, '#E4F7FF', 5, 0.7)),
      each(9, (i) =>
        at(
          [70, 190, 905, 830, 60, 955, 130, 885, 250][i],
          HORIZON + 130 + i * 68,
          lily(0, 0, i % 2 ? C.petal : ''),
          2.6 + (i % 3) * 0.5,
        ),
      ),
    ],
    corner: () =>
      each(9, (i) => {
        const [x, length] = [-60 + i * 46, [330, 250, 300, 190, 240, 150, 190, 110, 70][i]];
        return [
          line(`M${x} -180Q${x + 14} ${length / 2 - 90} ${x + 4} ${length}`, '#5FA84F', 5),
          each(Math.floor((length + 150) / 34), (k) =>
            leaf(x + 8, k * 34 - 130, k % 2 ? 142 : 218, 50, k % 3 ? C.leaf : '#8FD07A', 11),
          ),
        ];
      }),
    foot: () => [
      each(6, (i) => at([40, 130, 240, 790, 890, 975][i], HEIGHT - 20, reeds(), 4)),
      plants(['红荷', '素月', '星河', '红荷'], 74),
    ],
    drift: (i) => oval(0, 0, 4 + (i % 3) * 2, 4 + (i % 3) * 2, C.white, 0.55),
  },
  autumn: {
    sky: ['#FFE0B0', '#FFF6DF'],
    light: [740, 380, 300, '#FFE9A0'],
    hills: ['#F2D08A', '#E9B966', '#DDA253'],
    things: () => [
      woods('twin', ['#F08A4B', '#F7B04E', '#E2673F', '#FFC765']),
      each(4, (i) =>
        at([90, 230, 800, 930][i], HORIZON + [210, 330, 250, 380][i], [
          oval(4, 40, 70, 14, C.ink, 0.16),
          rect(-62, -34, 124, 76, 30, fade('#FFDD8A', '#E8B44E')),
          each(4, (k) => line(`M-50 ${-16 + k * 16}q50 10 100 0`, '#D19A3C', 3, 0.6)),
        ]),
      ),
    ],
    corner: () => twig((i) => leaf(0, 0, i * 47, 56, ['#F08A4B', '#FFC048', '#E2563F'][i % 3], 20)),
    foot: () => plants(['晴天', '泰迪', '红绒', '杏子']),
    drift: (i) => leaf(0, 0, i * 31, 26, ['#F08A4B', '#FFC048', '#E2563F'][i % 3], 9),
  },
  winter: {
    sky: ['#7FA9DC', '#F6E6F4'],
    light: [270, 330, 230, '#FFF6E0'],
    hills: ['#D5E6F6', '#E6F1FB', '#F8FCFF'],
    things: () => [
      each(8, (i) =>
        at(
          [70, 185, 300, 395, 620, 720, 840, 950][i],
          HORIZON + 46 + (i % 2) * 22,
          snowy(1),
          1.7 + ((i * 3) % 4) * 0.16,
        ),
      ),
      each([150, 870], (x) => at(x, HORIZON + 240, lamp('#B5714A'), 2.3)),
      each(6, (i) =>
        oval([90, 260, 420, 610, 790, 930][i], HORIZON + 230 + i * 40, 150, 26, veil(0.9, 0, '#C9DDF2'), 0.7),
      ),
    ],
    corner: () => [
      swag((i) => [
        each(5, (k) => leaf(0, 4, 60 + k * 60 + (i % 2) * 24, 62, k % 2 ? '#4E9A72' : '#6BB38A', 13)),
        oval(0, 20, 19, 19, [C.berry, C.honey, C.sky][i % 3]),
        oval(-6, 13, 6, 4, C.white, 0.8),
      ]),
    ],
    foot: () => [
      each(7, (i) => {
        const [x, width, height] = [60 + i * 150, 150, 130 + (i % 2) * 40];
        return [
          oval(x, HEIGHT + 30, width, height, '#B9D2EC'),
          oval(x - 6, HEIGHT + 38, width - 8, height - 6, fade(C.white, '#DCEAF8')),
        ];
      }),
      each(4, (i) => at([90, 250, 780, 930][i], HEIGHT - 96, gift(i), 1.2)),
    ],
    drift: (i) => oval(0, 0, 5 + (i % 3) * 3, 5 + (i % 3) * 3, C.white, 0.9),
  },
  night: {
    sky: ['#4B3F86', '#E59A8A'],
    light: [710, 400, 330, '#FFE3A0'],
    hills: ['#7C63A8', '#6A5296', '#5A4684'],
    things: () => [
      oval(710, 400, 118, 118, fade('#FFF4CC', '#FFD98A')),
      woods('tall', ['#6F5AA0', '#7E68B2', '#5F4B90']),
      each(5, (i) =>
        at([90, 215, 815, 935, 330][i], HORIZON + [250, 390, 300, 450, 560][i], pumpkin(), 1.2 + (i % 2) * 0.3),
      ),
    ],
    corner: () =>
      swag((i) =>
        at(0, 12, [
          oval(0, 0, 40, 40, glow('#FFC76B', 0.8)),
          plump('M-13 -12H13L16 8Q0 24 -16 8Z', ['#FFA24D', '#B79CED', '#8FD07A'][i % 3], 4),
        ]),
      ),
    foot: () => plants(['夜曲', '紫雾', '焰心', '紫翎']),
    drift: (i) => star(0, 0, 4 + (i % 3) * 3, '#FFF0B8'),
  },
  feast: {
    sky: ['#FF9D8A', '#FFEFC9'],
    light: [505, 520, 420, '#FFF3B4'],
    hills: ['#FFD99B', '#F9C184', '#F2AE78'],
    things: () => [
      each(6, (i) =>
        shape(
          cloud([90, 250, 420, 610, 790, 940][i], HORIZON - 10 + (i % 2) * 40, 130, 54, 9),
          i % 2 ? '#FFF6E2' : '#FFE6C2',
        ),
      ),
      woods('round', ['#FF9DB4', '#FFC3A0', '#FFB0C4'], HORIZON + 60),
    ],
    corner: () => [at(60, 120, lantern('#F0604F'), 1.5), at(190, 60, lantern('#FF8A5C'), 1.1)],
    foot: () => [
      each(8, (i) => bunch(40 + i * 134, HEIGHT - 30 + (i % 2) * 18, 74, [C.petal, C.honey, C.coral][i % 3])),
      plants(['粉黛', '晚霞', '粉云', '金缕'], 70),
    ],
    drift: (i) => posy(8 + (i % 2) * 4, i % 2 ? '#FFD978' : '#FFC0CF'),
  },
} satisfies Record<string, Look>;

export type Season = keyof typeof LOOKS;

export function gift(i: number): Shapes {
  const { light, face, edge } = HUE[(['petal', 'honey', 'leaf', 'sky'] as const)[i % 4]];
  return [
    shadow(rect(-44, -30, 88, 70, 12, C.ink), 6, 0.2),
    rect(-44, -28, 88, 68, 12, edge),
    rect(-44, -34, 88, 68, 12, fade(light, face)),
    rect(-9, -34, 18, 68, 0, C.cream),
    bothSides((s) => oval(s * 16, -42, 17, 11, C.cream)),
  ];
}

/** Ground that rises a little in the middle. */
const hill = (y: number, bend: number, tone: string): Shapes =>
  shape(
    `M0 ${y}C${WIDTH * 0.28} ${y - bend} ${WIDTH * 0.66} ${y + bend} ${WIDTH} ${y - bend / 3}V${HEIGHT}H0Z`,
    fade(hi(tone, 0.2), tone),
  );

function scene({ sky, light, hills, things, corner, foot, drift }: Look): Shapes {
  const [x, y, size, tone] = light;
  const chance = random(7);
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, fade(...sky)),
    oval(x, y, size, size, glow(tone, 0.95)),
    each(4, (i) =>
      shape(
        cloud([130, 800, 420, 950][i], [470, 560, 640, 720][i], [110, 130, 90, 100][i], 34, 8),
        mix(sky[1], C.white, 0.7),
        0.7,
      ),
    ),
    hill(HORIZON - 60, 60, hills[0]),
    hill(HORIZON, -46, hills[1]),
    things(),
    // The ground before the trees, and light in its middle.
    hills.length > 2 && rect(0, HORIZON + 240, WIDTH, HEIGHT, 0, veil(0, 0.35, hills[2])),
    oval(WIDTH / 2, HORIZON + 260, 420, 190, glow(C.white, 0.35)),
    range(44, (i) => at(chance() * WIDTH, 150 + chance() * 1250, drift(i))),
    at(50, 170, corner(), 1.3),
    at(WIDTH - 50, 170, corner(), 1.3, 0, -1),
    foot(),
  ];
}

const page = (season: Season): Drawing => ({ width: WIDTH, height: HEIGHT, draw: () => scene(LOOKS[season]) });
/** An event shows its season's picture until it has one of its own: see `eventPage` in interface/kit/frames.ts. */
export const seasonPictures: Record<string, Drawing> = Object.fromEntries(
  (Object.keys(LOOKS) as Season[]).map((season) => [`panelbg/season_${season}.jpg`, page(season)]),
);
