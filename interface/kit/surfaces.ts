import type { Hue } from '../../content/art/colours';
import { FOOT, STRIP, type Theme, TILE } from '../../content/art/theme';
import * as art from '../../content/art/widgets';
import { decor, image, loader, text } from '../dsl';
import { closeButton } from './buttons';

/** A screen lies in the middle of the window; only the main screen goes with its edges. */
export const SCREEN = { width: 750, height: 1334 };
const MID = 375;

/** The picture behind a page. In a wide window it goes on as its own reflection. */
export const scenery = () => loader(1010, 1734, undefined, { fill: 'reflected', align: 'center' }).box(-130, -200);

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
  /** Instead of a colour: all that the pages of an event have in common. */
  theme?: Theme;
  /** The page has a picture of its own where that of the event would be. */
  bare?: boolean;
  /** Top of the awning and top of the board. */
  y?: number;
  foot?: number;
  size?: art.StallSize;
}
/** The back of a stall: what is sold comes after it and scrolls under its `stallFront`. */
export function stallBack({ theme, y = 0, foot = 1190, size = 'full' }: Stall) {
  const width = size === 'full' ? 710 : 656;
  const back = panel(MID - width / 2, y + 70, width, foot - y);
  if (!theme) return decor(back);
  const rows = Math.ceil((foot - STRIP.y - STRIP.height) / TILE.height);
  return decor(
    image(theme.panel).box(back.x, back.y, back.width, back.height).keep('size'),
    ...Array.from({ length: 3 * rows }, (_, i) =>
      image(theme.tile).box(STRIP.x + (i % 3) * TILE.width, foot - (Math.floor(i / 3) + 1) * TILE.height),
    ),
    image(theme.foot).box(STRIP.x, foot - FOOT.height),
  );
}
/** Beam, awning and board; titles, the close button and the controls come after it. */
export function stallFront({ hue = 'petal', theme, bare, y = 0, foot = 1190, size = 'full' }: Stall) {
  const width = size === 'full' ? 756 : 702;
  const awning = (one: Hue) => image(theme?.awning ?? art.awningPicture(one, size)).box(MID - width / 2, y);
  return decor(
    theme && !bare && image(theme.strip).box(STRIP.x, STRIP.y),
    image(theme?.beam ?? art.beamPicture(size)).box(MID - width / 2 - 14, y - 103),
    ...(typeof hue === 'string' ? [awning(hue)] : hue.map((one, page) => awning(one).on('look', page))),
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
export const closeAt = (top: number, width = 610) => closeButton().at(MID + width / 2 - 16, top + 16);
