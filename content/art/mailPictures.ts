import { C } from './colours';
import { icon } from './icons';
import { shared } from './picture';
import { stamp } from './rewards';
import { fade } from './surfaces';
import { at, lettering, line, oval, rect, shape } from './svg';
import { iconPicture } from './widgets';

export const closedLetter = iconPicture('mail', 88);

/** It was read: the sheet looks out. */
export const openLetter = shared('open_letter', 88, 88, () =>
  at(
    44,
    50,
    [
      shape('M-40 -8L-8 -35C-3 -39 3 -39 8 -35L40 -8V4H-40Z', '#6FB6DE'),
      rect(-28, -30, 56, 50, 7, '#FFFAEC'),
      line('M-17 -17H17M-17 -6H10', '#E4C99A', 5),
      shape('M-40 -6L-6 17C-2 20 2 20 6 17L40 -6V26C40 33 36 37 29 37H-29C-36 37 -40 33 -40 26Z', '#5AA5D2'),
      shape(
        'M-40 -9L-6 14C-2 17 2 17 6 14L40 -9V21C40 28 36 32 29 32H-29C-36 32 -40 28 -40 21Z',
        fade('#D2EEFC', '#A6DDF9'),
      ),
    ],
    0.86,
  ),
);
/** Nothing was sent: the box at the garden's gate. */
export const emptyBox = shared('letter_box', 220, 200, () => [
  oval(110, 186, 70, 10, C.ink, 'opacity=".12"'),
  rect(98, 110, 24, 78, 8, C.wood),
  rect(98, 110, 10, 78, 5, '#F3CB93', 'opacity=".6"'),
  shape('M40 66C40 38 62 18 88 18H150C168 18 180 32 180 52V116H40Z', '#D9527C'),
  shape('M40 60C40 34 62 14 88 14H150C168 14 180 28 180 48V110H40Z', fade('#FFA9BF', '#F57598')),
  shape('M40 60C40 34 58 14 84 14S128 34 128 60V110H40Z', '#FFC6D5'),
  rect(58, 58, 52, 12, 6, '#B8446B'),
  rect(168, 34, 8, 40, 4, '#D98A28'),
  rect(168, 30, 34, 22, 5, C.honey),
]);

/** The card of the gardener on duty. */
const helpCard = {
  width: 240,
  height: 240,
  draw: () => [
    // As the panel is.
    rect(0, 0, 240, 240, 0, '#FFF6E4'),
    rect(14, 14, 212, 212, 30, '#E4F4D2'),
    at(120, 100, icon('chat'), 1.3),
    lettering(120, 202, 26, '值班的园丁', C.deepLeaf),
  ],
};

export const mailPictures = {
  'wordImg/cn/mail_yyd.png': stamp('已读'),
  'flower/quorbel_wx/qrcode/garden.jpg': helpCard,
};
