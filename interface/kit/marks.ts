import { C, type Hue } from '../../content/art/colours';
import type { IconName } from '../../content/art/icons';
import { emptyBox } from '../../content/art/mailPictures';
import { shine } from '../../content/art/rooms';
import * as art from '../../content/art/widgets';
import { component, decor, image, loader, type Part, progressOf, sliderOf, text, use } from '../dsl';

export const redPoint = () => image(art.redPoint);

/** The light behind what can be taken. It turns about its middle. */
export const turningLight = (x: number, y: number, size: number) =>
  image(shine)
    .at(x, y, size, size)
    .with({ pivot: [0.5, 0.5] });
/** A countdown or another short word on dark green. */
export const chip = (cx: number, cy: number, width: number) => decor(image(art.chip).at(cx, cy, width, 28));
/** The same for a line of words, on a picture or a board. */
export const strip = (cx: number, cy: number, width: number) => decor(image(art.notice).at(cx, cy, width, 40));
/** On the board of a stall: when the day's things begin anew. */
export const midnight = (x: number, width: number) => ({
  ...strip(x, 1262, width),
  desLab: text('sign', '', '#FFFFFF').at(x, 1262, width - 24),
});
export const icon = (name: IconName, size = 88) => image(art.iconPicture(name, size));
/** A place for an icon that shows one from the start. */
export const iconLoader = (name: IconName | undefined, size = 88) =>
  loader(size, size, name && art.iconPicture(name, size));

/** A frame for an item: the game sets picture and amount. */
export const cell = (size: number, hue: Hue = 'sand') => image(art.cellFrame(size, hue));
/** A cell that takes the colour of its item's quality. Things without any keep the plain frame. */
export const qualityCell = (x: number, y: number, size: number) => ({
  ...decor(cell(size).box(x, y)),
  qualityImg: loader(size, (size * 150) / 144, undefined, { valign: 'top' }).box(x, y),
});
/** What one has of something, beside its sign. */
export function counter<I extends string, A extends string>(
  x: number,
  y: number,
  sign: I,
  amount: A,
  name: IconName,
  onPaper = true,
  width = 146,
) {
  return {
    ...decor(image(art.counterPlate(onPaper)).box(x + 14, y, width - 14, 50)),
    [sign]: iconLoader(name, 56).at(x + 26, y + 22),
    [amount]: text('name').at(x + width / 2 + 24, y + 23, width - 66),
  } as Record<I, Part<'loader'>> & Record<A, Part<'text'>>;
}

const barParts = (width: number, height: number, hue: Hue) => ({
  ...decor(image(art.barTrack(height)).box(0, 0, width, height).keep('width')),
  bar: image(art.barFill(height, hue)).box(3, 3, width - 6, height - 6),
});
export const bar = (width: number, height = 30, hue: Hue = 'leaf') =>
  use(
    progressOf(
      {},
      {
        ...barParts(width, height, hue),
        title: text('tiny', '', hue).at(width / 2, height / 2, width - 20),
      },
    ),
  );
/** Without a number: something else stands on it, or beside it. */
export const plainBar = (width: number, height = 30, hue: Hue = 'leaf') =>
  use(progressOf({}, barParts(width, height, hue)));
export const slider = (width: number) =>
  use(
    sliderOf(
      {},
      {
        ...decor(image(art.barTrack(24)).box(0, 15, width, 24)),
        bar: image(art.barFill(24, 'leaf')).box(3, 18, width - 6, 18),
        grip: use(component({}, decor(image(art.sliderGrip).box(0, 0)))).box(width - 24, 0),
      },
    ),
  );

/** The box of a typed text; the text itself lies 26 further in. */
export const field = (x: number, y: number, width: number, height = 72) =>
  decor(image(art.fieldFace()).box(x, y, width, height));
export const groove = (x: number, y: number, width: number, height = 42, hue: Hue = 'sand') =>
  decor(image(art.groove(height, hue)).box(x, y, width, height));
export const SOFT = C.soft as `#${string}`;
export const ENOUGH = C.deepLeaf as `#${string}`;

/** A card with a sign for each page of a controller: what a page leads to. */
export const signCard = (by: string, signs: readonly IconName[]) =>
  decor(image(art.card).box(8, 0, 104, 108), ...signs.map((sign, page) => icon(sign, 80).at(60, 48).on(by, page)));

const nothing = component({}, {}, { width: 1, height: 1 });
/** An empty place where the game adds an animation or other parts. */
export const holder = (x: number, y: number) => use(nothing).box(x, y);

/** What a page shows while it has nothing else. Beside a list `name` it is called `name_empty` and comes by itself. */
export const emptyNote = (words: string) =>
  use(
    component({}, decor(image(emptyBox).at(250, 90), text('label', words, SOFT).at(250, 230, 500)), {
      width: 500,
      height: 260,
    }),
  );
