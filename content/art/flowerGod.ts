// The flower god, and what she is brought.
import { C, HUE } from './colours';
import { flower } from './flowerKinds';
import { head as bloom } from './flowers';
import { head } from './icons';
import { box, disc, part, poly, rod, shine } from './items';
import { type Picture, shared } from './picture';
import { hi, leaf, lo, plump, posy, star } from './softShapes';
import { fade, glow, veil } from './surfaces';
import { at, bothSides, each, line, oval, type Shapes, shape } from './svg';

const HAIR = { tone: '#FF9DBE', dark: '#D9668F' };

/** A large petal that stands on (0, 0). */
const petal = (height: number, width: number, tone: string): Shapes => {
  const [w, h] = [width / 2, height];
  const d = `M0 0C${-w * 1.1} ${-h * 0.25} ${-w} ${-h * 0.8} 0 ${-h}C${w} ${-h * 0.8} ${w * 1.1} ${-h * 0.25} 0 0Z`;
  return [
    shape(d, lo(tone, 0.16)),
    at(0, -4, shape(d, fade(hi(tone, 0.5), tone)), 0.95),
    line(`M0 ${-h * 0.12}V${-h * 0.7}`, C.white, width * 0.05, 0.35),
  ];
};
const fan = (count: number, spread: number, height: number, width: number, tones: string[]): Shapes =>
  each(count, (i) => {
    const k = i / (count - 1) - 0.5;
    return at(0, 0, petal(height * (1 - Math.abs(k) * 0.22), width, tones[i % tones.length]), 1, k * spread);
  });

/** From the waist up, round the middle of her face; 300 wide and 420 high. */
export function flowerGod(): Shapes {
  const wreath = ['初雪', '粉颊', '晴天', '绯霞', '晴天', '粉颊', '初雪'];
  const lock = (s: number) =>
    shape(
      `M${s * 96} -60C${s * 176} 0 ${s * 130} 110 ${s * 168} 190C${s * 176} 240 ${s * 120} 262 ${s * 92} 236C${s * 50} 190 ${s * 70} 60 ${s * 40} -40Z`,
      fade(HAIR.tone, HAIR.dark),
    );
  return [
    bothSides(lock),
    // Dress and arms: her hands hold a light.
    shape(
      'M-74 122C-40 96 40 96 74 122C120 150 134 240 150 320H-150C-134 240 -120 150 -74 122Z',
      fade('#FFF6F9', '#FFC3D6'),
    ),
    bothSides((s) => [
      line(`M${s * 88} 150C${s * 128} 200 ${s * 110} 250 ${s * 44} 246`, '#F3C09C', 38),
      line(`M${s * 88} 148C${s * 126} 198 ${s * 108} 246 ${s * 44} 242`, '#FFE0C4', 32),
      line(`M${s * 82} 138C${s * 112} 160 ${s * 120} 186 ${s * 116} 206`, '#FFE9F0', 46),
    ]),
    oval(0, 226, 84, 84, glow('#FFF3B0')),
    star(0, 222, 22, '#FFFBE0'),
    each(3, (i) => star([-44, 46, 2][i], [186, 190, 160][i], 9, '#FFF3B0')),
    at(0, 0, head({ hair: 'bob', ...HAIR, coat: 'cream' }), 2.9),
    bothSides((s) => oval(s * 108, 66, 8, 12, C.honey)),
    each(wreath, (name, i) => {
      const k = (i - 3) / 3;
      return at(k * 108, -96 + k * k * 62, bloom(flower(name), 30 - Math.abs(k) * 5));
    }),
  ];
}

/** Light and the petals behind her. */
export const throneBack = (): Shapes => [
  oval(0, 40, 420, 420, glow('#FFF4C8', 0.95)),
  each(14, (i) => at(0, 20, shape('M0 0L-34 -430H34Z', veil(0, 0.5, '#FFF7D8')), 1, (i * 360) / 14)),
  at(0, 330, fan(9, 170, 400, 150, ['#FFB3CB', '#FFC9D9'])),
  at(0, 330, fan(6, 130, 300, 130, ['#FFD3E0', '#FFE1EA'])),
];
const throneFront = (): Shapes => [
  at(0, 372, fan(7, 200, 190, 128, ['#FF9DBB', '#FFB3CB'])),
  bothSides((s) => each(3, (i) => leaf(s * (60 + i * 54), 372 - i * 6, s * (96 + i * 5), 130, C.leaf, 42))),
];
/** She rises from a blossom that is as wide as the page is free. */
export const enthroned = (): Shapes => [throneBack(), at(0, 20, flowerGod()), throneFront()];
/** The same in three parts, so that she can move between the petals: the first belongs to the page's picture. */
export const godPicture = shared('flower_god', 390, 490, () => at(195, 160, flowerGod()));
export const throneFrontPicture = shared('flower_god_petals', 640, 310, () => at(320, -180, throneFront()));

const jar = (tone: string, cap: string): string =>
  part('M-34 -22C-52 -8 -52 44 -30 52H30C52 44 52 -8 34 -22Z', '#FFF0CF', 5) +
  part('M-42 4H42C48 34 38 46 28 48H-28C-38 46 -48 34 -42 4Z', tone, 4, false) +
  part(box(-34, -36, 68, 18, 8), cap) +
  shine('M-38 14Q-40 0 -32 -10Q-28 -12 -30 -4Q-34 6 -34 20Q-36 24 -38 14Z', 0.7);

/** Things in the bag, round (0, 0) in a box of 112. */
export const OFFERINGS = {
  fgPoint: () => [
    at(
      0,
      0,
      each(6, (i) => at(0, 0, part('M0 0C-22 -14 -20 -46 0 -52C20 -46 22 -14 0 0Z', '#FF9DBB', 4), 1, i * 60)),
    ),
    part(disc(0, 0, 20), C.honey, 4),
    star(0, 0, 12, '#FFF8D8'),
  ],
  fgNectar: () => [jar('#FFC65A', C.petal), at(0, 22, posy(10, '#FFF3D8', C.petal))],
  fgCake: () => [
    part(disc(0, 8, 50, 42), '#C98A4B', 5),
    part(disc(0, -2, 50, 40), '#F3C77E', 5),
    each(8, (i) => {
      const angle = (i * Math.PI) / 4;
      return oval(34 * Math.cos(angle), -2 + 27 * Math.sin(angle), 5, 4, '#FFF1D2', 0.9);
    }),
    at(0, -4, posy(16, C.petal, '#FFE9A8')),
  ],
  fgWreath: () => [
    rod(disc(0, 2, 36, 32), C.deepLeaf, 12),
    each(9, (i) => {
      const angle = (i * 2 * Math.PI) / 9;
      return at(
        36 * Math.cos(angle),
        2 + 32 * Math.sin(angle),
        posy(11, [C.petal, C.honey, '#FFF8EC', C.lilac][i % 4], i % 4 === 1 ? C.coral : C.honey),
      );
    }),
  ],
  fgWine: () => [
    part('M-18 -50H18V-24C48 -14 52 44 30 52H-30C-52 44 -48 -14 -18 -24Z', '#B9DDF2', 6),
    part(
      poly(
        [
          [-22, -54],
          [22, -54],
          [18, -32],
          [-18, -32],
        ],
        6,
      ),
      C.red,
    ),
    rod('M-22 -26Q0 -18 22 -26', C.honey, 6),
    part(disc(0, 18, 22), C.paper, 3),
    at(0, 18, posy(12, C.berry, HUE.honey.light)),
  ],
} satisfies Record<string, () => Shapes>;
type Offering = keyof typeof OFFERINGS;

export const offering = (name: Offering, size: number): Picture =>
  shared(`${name}_${size}`, size, size, () => at(size / 2, size / 2, OFFERINGS[name](), size / 116), {
    room: [8, 8, 8, 8],
  });

/** The house of the little spirit, standing on (0, 0). */
export const mushroomHouse = (): Shapes => [
  plump('M-70 0C-54 -52 -58 -100 -62 -140H62C58 -100 54 -52 70 0C40 22 -40 22 -70 0Z', '#FFF3DC', 8),
  plump('M-24 10V-42Q-24 -72 0 -72Q24 -72 24 -42V10Z', C.leaf, 4),
  oval(0, -44, 12, 12, '#DDF3F8'),
  oval(14, -26, 4, 4, C.honey),
  plump('M-160 -124C-156 -236 -78 -296 0 -296S156 -236 160 -124C100 -80 -100 -80 -160 -124Z', '#F2747E', 12),
  each(6, (i) =>
    oval(
      [-86, 14, 94, -20, -124, 60][i],
      [-196, -246, -180, -150, -138, -128][i],
      [24, 28, 20, 16, 12, 11][i],
      [19, 21, 16, 11, 9, 7][i],
      '#FFF6E8',
    ),
  ),
  bothSides((s) => [oval(s * 40, -98, 17, 17, '#B9794A'), oval(s * 40, -98, 12, 12, fade('#FFF2B4', '#FFD06B'))]),
];
