// The weekend's vote between two arrangements.
import { C } from './colours';
import type { Picture } from './picture';
import { plump, posy, star } from './softShapes';
import { fade, glow } from './surfaces';
import { at, bothSides, each, lettering, line, oval, rect, type Shapes, shape } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

/** Two stages under a garland. */
const stages = (): Shapes => [
  rect(0, 0, 331, 200, 0, fade('#FFC2D3', '#FFE9EE')),
  rect(331, 0, 331, 200, 0, fade('#B9E2F9', '#E9F6FD')),
  oval(331, 110, 230, 130, glow('#FFFFFF', 0.9)),
  bothSides((side) => shape(`M331 0Q${331 + side * 150} 64 ${331 + side * 331} 6V0Z`, C.leaf, ' opacity="0.55"')),
  each(15, (i) =>
    at(16 + i * 45, 12 + 20 * Math.abs(Math.sin((i * Math.PI) / 7)), posy(13, [C.petal, C.honey, C.sky][i % 3])),
  ),
];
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
  'panelbg/bg_pk1.png': { width: 662, height: 200, draw: stages },
  'panelbg/bg_pk2.png': { width: 96, height: 96, draw: badge },
  'wordImg/cn/img_sl.png': wordPicture('胜利', 'honey', 64),
  'wordImg/cn/img_sb.png': wordPicture('惜败', 'sky', 64),
  'item/voteTicket.png': { width: 112, height: 112, draw: () => at(56, 56, ticket(C.petal)) },
  'item/voteCast.png': { width: 112, height: 112, draw: () => at(56, 56, [ticket(C.sky), star(28, -20, 18, C.honey)]) },
};
