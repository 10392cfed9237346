// Where the games of the park are played: a fairground behind the board, and the sign of each game in the hub.
import { tree } from '../../garden/scenery';
import { C, mix } from '../colours';
import { FLOWERS } from '../flowerKinds';
import { head } from '../flowers';
import type { Picture } from '../picture';
import { bunch, cloud, hi, lo, posy, random } from '../softShapes';
import { fade, glow, veil } from '../surfaces';
import { at, clip, each, line, oval, rect, type Shapes, shape } from '../svg';

export type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** The head of a flower, by its name. */
export const flower = (name: string, size: number): Shapes => head(FLOWERS.find((one) => one.name === name)!, size);

// ---- the fairground. It fills the largest window, and the screen begins at (130, 200).
const PAGE = { width: 1010, height: 1734 };
export interface Fair {
  sky: readonly [top: string, foot: string];
  grass: readonly [top: string, foot: string];
  /** The cloth of the tents. */
  tents: readonly string[];
}
const tent = (tone: string): Shapes => [
  shape('M-92 0L-76 -104H76L92 0Z', mix(tone, C.white, 0.55)),
  each(4, (i) => shape(`M${-69 + i * 46} -104H${-46 + i * 46}L${-55 + i * 55} 0H${-83 + i * 55}Z`, tone)),
  shape('M-90 -98Q-30 -130 0 -196Q30 -130 90 -98Z', tone),
  shape('M-28 -98Q-10 -130 0 -196Q10 -130 28 -98Z', hi(tone, 0.5)),
  each(6, (i) => oval(-75 + i * 30, -98, 15, 14, i % 2 ? C.white : lo(tone, 0.12))),
  line('M0 -196V-226', '#A97B50', 5),
  shape('M0 -226L34 -214L0 -202Z', C.honey),
];
const bunting = (y: number, sag: number): Shapes => [
  line(`M-20 ${y}Q505 ${y + 2 * sag} 1030 ${y}`, '#B08A62', 4),
  each(18, (i) => {
    const t = (i + 0.5) / 18;
    const [x, top] = [-20 + 1050 * t, y + 4 * sag * t * (1 - t)];
    return shape(`M${x - 18} ${top}H${x + 18}L${x} ${top + 36}Z`, [C.petal, C.honey, C.sky, C.leaf, C.lilac][i % 5]);
  }),
];
export const fairground = ({ sky, grass, tents }: Fair, ...things: Shapes[]): Drawing => ({
  ...PAGE,
  draw() {
    const seed = random(11);
    const horizon = 560;
    return [
      rect(0, 0, PAGE.width, horizon + 60, 0, fade(...sky)),
      oval(780, 190, 260, 260, glow('#FFFBD6', 0.95)),
      each(5, (i) =>
        shape(cloud([120, 420, 700, 900, 260][i], [150, 250, 120, 300, 360][i], 90 - i * 6, 30, 8), C.white, 0.7),
      ),
      oval(200, horizon + 30, 420, 120, mix(grass[0], C.white, 0.25)),
      oval(840, horizon + 30, 420, 140, mix(grass[0], C.white, 0.12)),
      each(7, (i) =>
        at(
          40 + i * 158,
          horizon + (i % 2) * 14,
          tree((['round', 'twin'] as const)[i % 2], mix(grass[0], '#6DB562', 0.5)),
          1.3,
        ),
      ),
      each(tents, (tone, i) => at(130 + (i * 750) / Math.max(1, tents.length - 1), horizon + 36, tent(tone), 1.05)),
      bunting(214, 44),
      // Tufts stand before the tents.
      shape(
        `M0 ${PAGE.height}V${horizon + 32}${'q21 -26 42 0q21 -18 42 0'.repeat(12)}H${PAGE.width}V${PAGE.height}Z`,
        fade(...grass),
      ),
      each(60, () => {
        const [x, y] = [seed() * PAGE.width, horizon + 50 + seed() * (PAGE.height - horizon - 80)];
        return line(`M${x} ${y}q3 -12 8 -15M${x} ${y}q-3 -10 -8 -12`, lo(grass[1], 0.08), 3.5, 0.5);
      }),
      // None lies on the edge, where a wide window goes on with the reflection.
      each(34, (i) => {
        const [x, y] = [30 + seed() * (PAGE.width - 60), horizon + 60 + seed() * (PAGE.height - horizon - 90)];
        return at(
          x,
          y,
          posy(7 + (i % 3) * 2, [C.petal, C.white, C.honey, C.lilac][i % 4], i % 4 === 1 ? C.honey : C.cream),
        );
      }),
      ...things,
    ];
  },
});

/** What lies from edge to edge has this many equal parts: a wide window goes on with its reflection without a seam. */
const PARTS = 10;
export const acrossPage = (draw: (x: number, width: number, i: number) => Shapes) =>
  each(PARTS, (i) => draw((i * PAGE.width) / PARTS, PAGE.width / PARTS, i));
/** A hedge in flower along a height. */
export const hedge = (y: number): Shapes =>
  each(18, (i) => at(29 + i * 56, y - (i % 3) * 16, bunch(0, 0, 34, [C.petal, C.honey, C.lilac, C.sky][i % 4])));

// ---- the signs in the hub, and on the levels of a game
const SIGN = { width: 662, height: 204 };
const PAPER = '#FFE9D5';
/** Its things lie round the middle, 150 wide and 104 high at most. */
export const levelSign = (...things: Shapes[]): Drawing => ({
  width: 150,
  height: 104,
  draw: () => at(75, 52, things),
});
/** Its things lie right of the words, round (430, 100). */
export const gameSign = (top: string, foot: string, ...things: Shapes[]): Drawing => ({
  ...SIGN,
  draw: () => [
    rect(0, 0, SIGN.width, SIGN.height, 0, PAPER),
    clip(
      `<rect width="${SIGN.width}" height="${SIGN.height}" rx="28"/>`,
      rect(0, 0, SIGN.width, SIGN.height, 0, fade(top, foot)),
      oval(420, 90, 230, 190, glow('#FFFFFF', 0.75)),
      ...things,
      shape(`M0 0H${SIGN.width}V60Q330 100 0 60Z`, veil(0.35, 0)),
    ),
  ],
});
