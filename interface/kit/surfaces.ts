import type { Hue } from '../../content/art/colours';
import type { Picture } from '../../content/art/picture';
import { FOOT, STRIP, type Theme, TILE } from '../../content/art/theme';
import * as art from '../../content/art/widgets';
import { decor, image, loader, type Part, text } from '../dsl';
import { closeButton } from './buttons';

/** A screen lies in the middle of the window; only the main screen goes with its edges. */
export const SCREEN = { width: 750, height: 1334 };
const MID = 375;

const SCENERY = { fill: 'reflected', align: 'center', valign: 'middle', shrinkOnly: true } as const;
/**
 * The picture behind a page. It is as high as the highest window and never stretched, so that things stay where they stand on
 * it; in a wide window it goes on as its own reflection.
 */
export const scenery = () => loader(1010, 1734, undefined, SCENERY).box(-130, -200);

export const panel = (x: number, y: number, width: number, height: number) =>
  image(art.panel).box(x, y, width, height).keep('size');
export const card = (x: number, y: number, width: number, height: number) =>
  image(art.card).box(x, y, width, height).keep('size');
export const well = (x: number, y: number, width: number, height: number) =>
  image(art.wellFace).box(x, y, width, height);
/** A bubble whose tail stands at `tail` on its lower edge. */
export const bubble = (x: number, y: number, width: number, height: number, tail = x + width / 2) =>
  decor(image(art.bubble).box(x, y, width, height), image(art.bubbleTail).box(tail - 22, y + height - 4));

const plate = (cx: number, cy: number, width: number, hue: Hue = 'leaf') =>
  decor(
    image(art.plateLeaves)
      .at(cx - width / 2 - 10, cy + 4)
      .with({ scale: [-1, 1], pivot: [0.5, 0.5] }),
    image(art.plateLeaves).at(cx + width / 2 + 10, cy + 4),
    image(art.plateFace(hue)).at(cx, cy, width, 88),
  );
/** A title on its leafy plate, under the name that the screen gives it. */
export const titlePlate = <N extends string = 'titleLab'>(
  cx: number,
  cy: number,
  width: number,
  words: string,
  name = 'titleLab' as N,
) => ({
  ...plate(cx, cy, width),
  ...({ [name]: text('title', words, 'leaf').at(cx, cy - 3, width - 60) } as Record<N, ReturnType<typeof text>>),
});
export { plate };

/** The panel of a dialog with the plate on its top edge; content begins 64 below the edge and ends 32 before the lower one. */
export const dialogPanel = (top: number, height: number, width = 610, plateWidth = 280) => ({
  ...decor(panel(MID - width / 2, top, width, height)),
  ...plate(MID, top, plateWidth),
});

export interface Stall {
  /** Colour of the awning; of several, one for each page of the controller `look`. */
  hue?: Hue | readonly Hue[];
  /** All that the pages of an event have in common. Its awning gives way to a colour. */
  theme?: Theme;
  /** The page has a picture of its own where that of the event would be. */
  bare?: boolean;
  /** Its goods reach down to the board, so that nothing grows there. */
  full?: boolean;
  /** The game papers the panel, see `wall`. */
  papered?: boolean;
  /** Top of the awning and top of the board. */
  y?: number;
  foot?: number;
  size?: art.StallSize;
}
const RIM = 6;
/**
 * The panel of an event, with its marks strewn over it. What belongs to the event grows at its foot, where a board hides the
 * lowest part.
 */
export function themePanel(
  { panel, tile, foot }: Theme,
  { x, y, width, height }: Pick<Part, 'x' | 'y' | 'width' | 'height'>,
  { hidden = 0, papered = false, full = false } = {},
) {
  const [left, end] = [x + RIM, y + height - (hidden || 2 * RIM)];
  const rows = papered ? 0 : Math.floor((end - y - RIM) / TILE.height);
  return decor(
    image(panel).box(x, y, width, height).keep('size'),
    ...Array.from(
      { length: 3 * rows },
      (_, i) => tile && image(tile).box(left + (i % 3) * TILE.width, end - (Math.floor(i / 3) + 1) * TILE.height),
    ),
    hidden > 0 && !full && foot && image(foot).box(left, end - FOOT.height),
  );
}
/** Inside of the panel of a stall. */
export const insideOf = ({ size = 'full' }: Stall) => {
  const width = (size === 'full' ? 710 : 656) - 2 * RIM;
  return { x: MID - width / 2, width };
};
/** The panel begins so far below the top of the awning, and so much of it goes on behind the board. */
const [TOP, HIDDEN] = [70, 70];
/** The back of a stall: what is sold comes after it and scrolls under its `stallFront`. */
export function stallBack({ theme, papered, full, y = 0, foot = 1190, size }: Stall) {
  const { x, width } = insideOf({ size });
  const back = panel(x - RIM, y + TOP, width + 2 * RIM, foot + HIDDEN - y - TOP);
  return theme ? themePanel(theme, back, { hidden: HIDDEN, papered, full }) : decor(back);
}
/** Beam, awning and board; titles, the close button and the controls come after it. */
export function stallFront({ hue, theme, bare, y = 0, foot = 1190, size = 'full' }: Stall) {
  const width = size === 'full' ? 756 : 702;
  const awning = (face: Picture) => image(face).box(MID - width / 2, y);
  const plain = (one: Hue) => awning(art.awningPicture(one, size));
  return decor(
    !bare && theme?.strip && image(theme.strip).box(STRIP.x, STRIP.y),
    image(theme?.beam ?? art.beamPicture(size)).box(MID - width / 2 - 14, y - 103),
    ...(hue && typeof hue !== 'string'
      ? hue.map((one, page) => plain(one).on('look', page))
      : [theme && !hue ? awning(theme.awning) : plain((hue as Hue) ?? 'petal')]),
    image(art.boardPicture(size)).box(MID - width / 2 - 6, foot - 8),
  );
}
/** Where the close button of a stall hangs. */
export const stallClose = ({ y = 0, size = 'full' }: Stall) =>
  closeButton().at(MID + (size === 'full' ? 313 : 286), y + 62);

/** What most dialogs have, for a panel whose top edge is at `top`. */
export const titleAt = (top: number, words = '', width = 220) => text('title', words, 'leaf').at(MID, top - 3, width);
/** A title picture that the game may put in place of the plate: the plate with its leaves and the room for its shadow. */
export const titleImage = (top: number) => loader(392, 116).box(MID - 196, top - 52);
/** On the corner of the panel, but clear of the edge of a phone. */
export const closeAt = (top: number, width = 610) => closeButton().at(Math.min(MID + width / 2 - 16, 704), top + 16);
