// The weekend's vote between two arrangements.
import { C } from './colours';
import type { Picture } from './picture';
import { plump, posy, star } from './softShapes';
import { fade, veil } from './surfaces';
import { at, clip, each, lettering, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

const STAGE = { width: 662, height: 200 };
/** It hangs from the corner above the stage and is gathered at its side. */
const curtain = (): Shapes => [
  each(5, (i) =>
    plump(
      `M${i * 20} 0H${i * 20 + 26}Q${i * 16 + 12} 92 ${i * 9 + 8} 170H${i * 7 - 4}Q${i * 12} 92 ${i * 20} 0Z`,
      i % 2 ? '#F27FA4' : '#FF9DBB',
      4,
    ),
  ),
  line('M-4 112Q30 130 50 102', C.honey, 6),
];
/** The stage for both, each in a light of its own. */
const stage = (): Shapes =>
  clip(
    `<rect width="${STAGE.width}" height="${STAGE.height}" rx="30"/>`,
    rect(0, 0, STAGE.width, STAGE.height, 0, fade('#DCC3F4', '#FFF0F2')),
    each(['#FFE3EC', '#DDF2FE'], (tone, i) => [
      shape(`M${150 + i * 362} -10L${60 + i * 362} 176H${240 + i * 362}Z`, veil(0.2, 0.95, tone)),
      oval(150 + i * 362, 168, 96, 16, tone),
    ]),
    rect(0, 166, STAGE.width, 40, 0, fade('#F1C79C', '#D9A06C')),
    each(['#FFE3EC', '#DDF2FE'], (tone, i) => oval(150 + i * 362, 178, 92, 10, tone, 0.7)),
    at(0, 0, curtain()),
    at(STAGE.width, 0, curtain(), 1, 0, -1),
    each(15, (i) => at(16 + i * 45, 8 + (i % 2) * 7, posy(11, [C.petal, C.honey, C.lilac][i % 3]))),
  );
const badge = (): Shapes => [
  oval(48, 50, 44, 44, fade('#FFE08A', C.honey)),
  oval(48, 48, 36, 36, C.white),
  lettering(48, 62, 38, 'VS', C.petal),
];
const ticket = (tone: string): Shapes => [
  plump('M-40 -26H40V26H-40Z', tone, 10),
  line('M18 -22V22', C.white, 4, ' stroke-dasharray="5 7"'),
  at(-12, 0, posy(17, C.white)),
];

export const votePictures: Record<string, Drawing> = {
  'panelbg/bg_pk1.png': { ...STAGE, draw: stage },
  'panelbg/bg_pk2.png': { width: 96, height: 96, draw: badge },
  'wordImg/cn/img_sl.png': wordPicture('胜利', 'honey', 64),
  'wordImg/cn/img_sb.png': wordPicture('惜败', 'sky', 64),
  'item/voteTicket.png': { width: 112, height: 112, draw: () => at(56, 56, ticket(C.petal)) },
  'item/voteCast.png': { width: 112, height: 112, draw: () => at(56, 56, [ticket(C.sky), star(28, -20, 18, C.honey)]) },
};
