// What only the main screen has.
import { C, HUE } from './colours';
import { bloom } from './icons';
import { type Margins, shared } from './picture';
import { cushion, fade, shadow } from './surfaces';
import { at, join, line, rect } from './svg';
import { MARK, type Mark } from './widgets';

/**
 * Shared by the pieces that stand out from the garden, so that they all keep the same space round
 * them for shadow and edge.
 */
const ROOM: Margins = [12, 4, 12, 20];

/** Under the icons of both columns. */
export const sideFace = shared('side_icon', 76, 80, () => cushion(0, 0, 76, 80, 38, 'cream', { edge: 6 }), {
  room: ROOM,
});
/**
 * The mark is part of the name because each mark gives another picture; under one name they could
 * not be told apart.
 */
export const foldTab = (mark: Mark) =>
  shared(
    `fold_${mark}`,
    28,
    72,
    () =>
      join(
        shadow(rect(1, 6, 26, 68, 13, C.ink), 4, 0.16),
        rect(0, 4, 28, 68, 14, '#E3C795'),
        rect(0, 0, 28, 67, 14, '#FFF8E7'),
        at(14, 36, line(MARK[mark], C.dull, 15), 0.4),
      ),
    { room: ROOM },
  );
/** On the fold tab of an open column. */
export const foldBloom = shared('fold_bloom', 30, 30, () => at(15, 15, bloom('cosmos'), 0.3));
/**
 * The same arrow twice: a dark one 17 thick, then a honey one 11 thick and 2 higher. What is left
 * of the first makes a rim that is heavier below. It points to the left.
 */
export const hintArrow = shared('hint_arrow', 40, 44, () =>
  at(20, 22, [line('M16 0H-10M0 -14L-14 0L0 14', '#B9701F', 17), line('M16 -2H-10M0 -16L-14 -2L0 12', C.honey, 11)]),
);
/** Stretches sideways to any window. */
export const shelf = shared(
  'shelf',
  40,
  142,
  () =>
    join(
      shadow(rect(-40, -2, 120, 60, 0, C.ink), 8, 0.18),
      rect(0, 8, 40, 134, 0, fade('#E6B377', '#CD8F51')),
      rect(0, 18, 40, 20, 0, HUE.wood.edge, 0.4),
      rect(0, 0, 40, 30, 0, '#D79E60'),
      rect(0, 0, 40, 22, 0, '#F8D9AC'),
    ),
  { grid: [4, 0, 4, 0], room: [0, 20, 0, 0] },
);
/** A small board for one button over the garden. */
export const standBoard = shared(
  'stand_board',
  112,
  42,
  () => cushion(0, 0, 112, 42, 14, 'wood', { edge: 6, glint: false }),
  {
    room: ROOM,
  },
);
/**
 * Everything follows from size: at 30 the button is 30 by 34 with corners of 15, and the arrow
 * lies at (15, 15) at scale 0.3. The extra 4 in height belong to the lower edge, so the arrow is
 * centred on size alone. Size is in the name too, since each one is a picture of its own.
 */
export const upMark = (size: number) =>
  shared(
    `up_mark_${size}`,
    size,
    size + 4,
    () =>
      cushion(0, 0, size, size + 4, size / 2, 'leaf', { edge: 5 }) +
      at(size / 2, size / 2, line(MARK.up, C.white, 15), size / 100),
    { room: ROOM },
  );
