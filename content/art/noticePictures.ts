// The board with the news, and the cards under them that lead to those who help.
import { C } from './colours';
import { HEAD } from './icons';
import type { Picture } from './picture';
import { bunch, leaf, lo, plump, range, upright } from './softShapes';
import { card, fade, shadow } from './surfaces';
import { at, bothSides, each, lettering, line, oval, rect, type Shapes } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const WOOD = '#D9A066';
const board = () => [
  shadow(rect(24, 74, 662, 930, 54, C.ink), 10, 0.2),
  plump(upright(355, 1000, 670, 942, 54), WOOD, 10),
  each(5, (i) => line(`M${58 + i * 140} ${74 + (i % 2) * 6}h${86 - i * 4}`, lo(WOOD, 0.18), 4, 0.5)),
  each([34, 676], (x) => each(4, (i) => line(`M${x} ${240 + i * 190}v${70 + (i % 2) * 30}`, lo(WOOD, 0.18), 4, 0.5))),
  rect(50, 90, 610, 878, 34, lo(WOOD, 0.35)),
  rect(50, 96, 610, 876, 34, fade('#FFFBF0', '#FFF3DB')),
];
/** A branch that hangs over an upper corner. */
const garland = (side: number): Shapes => [
  ...range(7, (i) => leaf(side * (306 - i * 34), 66 + (i % 2) * 10, side * (i % 2 ? 118 : 62), 46)),
  ...range(4, (i) => leaf(side * (322 - (i % 2) * 12), 90 + i * 34, i % 2 ? 150 : 205, 44)),
  bunch(side * 300, 84, 34, side < 0 ? C.petal : C.honey),
  bunch(side * 238, 72, 24, side < 0 ? C.lilac : C.petal),
  bunch(side * 316, 150, 22, side < 0 ? C.honey : C.lilac),
];

/** A gardener who answers questions, and whose card it is. */
const help = (words: string): Drawing => ({
  width: 520,
  height: 150,
  draw: () => [
    card(6, 2, 508, 136),
    oval(82, 68, 54, 54, '#D9F0FB'),
    at(82, 72, HEAD.girl, 0.92),
    lettering(306, 62, 30, words, '#5B4636'),
    lettering(306, 102, 22, '点这里，和我们说说话', '#9A8468'),
  ],
});
const face: Drawing = {
  width: 150,
  height: 150,
  draw: () => [oval(75, 75, 74, 74, '#D9F0FB'), at(75, 82, HEAD.girl, 1.2)],
};

export const noticePictures: Record<string, Drawing> = {
  'panelbg/noticeBg.png': {
    width: 710,
    height: 1010,
    draw: () => [board(), at(355, 0, bothSides(garland))],
  },
  'main/wx_icon.png': help('花园客服'),
  'main/wx_pazu.png': help('花园客服'),
  'main/ios_notice.jpg': help('花园客服'),
  'main/notice_mavo.jpg': help('花园客服'),
  'main/notice_vonq.png': help('花园客服'),
  'main/iconHead_009.png': face,
};
