import { C, HUE, type Hue } from '../../content/art/colours';
import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { buttonOf, type Component, decor, FACE, image, loader, onPages, type Part, type Tone, text, use } from '../dsl';

const OFF = C.off as Tone;
/** Buttons that look the same are one component. */
const made = new Map<string, unknown>();
function once<T>(key: string, make: () => T): T {
  if (!made.has(key)) made.set(key, make());
  return made.get(key) as T;
}

/** The three faces of a cushion, each on its pages. */
export const faces = (size: art.Size, hue: Hue, width: number, coin = false) => {
  const { height } = art.BUTTON[size];
  const face = (state: 'normal' | 'pressed' | 'disabled') =>
    image(art.buttonFace(size, hue, state, coin))
      .box(0, 0, width, height)
      .on('button', FACE[state])
      .keep('width');
  return decor(face('normal'), face('pressed'), face('disabled'));
};
/** Goes down with the pressed face, and loses its colour when the button is off. */
export function onFace<P extends Part<any, any>>(part: P): P {
  const down: [number, number] = [part.x, part.y + 5];
  const off =
    part.kind === 'text'
      ? { color: [null, null, null, null, OFF, OFF], stroke: [null, null, null, null, HUE.grey.light, HUE.grey.light] }
      : {};
  return part.on('button', { xy: [null, down, null, down, null, null], ...off });
}
/** What a price is paid with colours its button: the game turns the controller `paid`, whose first page stands until then. */
export const PAID = { gems: 'sky', gold: 'honey' } as const satisfies Record<string, Hue>;
export const GEMS = ['gems', 'gold'] as const;
export const GOLD = ['gold', 'gems'] as const;
export type Pays = typeof GEMS | typeof GOLD;
export const paidFaces = (size: art.Size, width: number, pays: Pays) => ({
  ...onPages('paid', 0, faces(size, PAID[pays[0]], width)),
  ...onPages('paid', 1, faces(size, PAID[pays[1]], width)),
});
export const onPaid = <P extends Part<any, any>>(words: P, pays: Pays): P =>
  words.on('paid', { stroke: pays.map((page) => HUE[PAID[page]].rim) });
/** White in a rim on a coloured face, ink on cream. */
export const onHue = (hue: Hue): Tone | undefined => (HUE[hue].rim ? hue : undefined);
const ROLE = { L: 'big', M: 'middle', S: 'name' } as const;
const MARGIN = { L: 24, M: 20, S: 16 };

/** The component of a button with words alone. */
export const plain = (size: art.Size, hue: Hue, width: number) =>
  once(`${size} ${hue} ${width}`, () => {
    const { height } = art.BUTTON[size];
    const label = text(ROLE[size], '', onHue(hue))
      .at(width / 2, height / 2 - 4, width - 2 * MARGIN[size])
      .keep('width');
    return buttonOf({}, { ...faces(size, hue, width), title: onFace(label) });
  });
const priced = (size: art.Size, hue: Hue, width: number) =>
  once(`${size} ${hue} ${width} price`, () =>
    buttonOf({}, { ...faces(size, hue, width, true), ...price(size, hue, width, 'icon', 'title') }),
  );

/** The sign in its pale coin at the left end and the amount in the middle of the rest, under the names that are given. */
export function price<I extends string, T extends string>(
  size: art.Size,
  hue: Hue,
  width: number,
  sign: I,
  amount: T,
  icon?: IconName,
  value = '',
) {
  const { height } = art.BUTTON[size];
  const face = height - 8;
  const [x, y] = [face / 2 + 1, height / 2 - 4];
  const picture = loader(face * 0.62, face * 0.62, icon && art.iconPicture(icon, Math.round(face * 0.62)));
  const left = face + 2;
  const words = text(ROLE[size], value, onHue(hue))
    .box(left, y - 24, width - left - MARGIN[size] * 0.6, 48)
    .keep('width');
  return {
    ...decor(onFace(image(art.priceCoin(size, hue === 'cream')).at(x, y))),
    [sign]: onFace(picture.at(x, y)),
    [amount]: onFace(words),
  } as Record<I, Part<'loader'>> & Record<T, Part<'text'>>;
}

/** One button in four looks: the game chooses the page, and writes into its label. */
export const statusButton = (size: art.Size, width: number) => {
  const { height } = art.BUTTON[size];
  const words = (tone: Tone | undefined, page: number) =>
    text(ROLE[size], '', tone)
      .at(width / 2, height / 2 - 4, width - 30)
      .on('status', page);
  const label = (hue: Hue, page: number) => onFace(words(onHue(hue), page));
  return buttonOf(
    { status: ['green', 'orange', 'gray', 'plain'] },
    {
      ...decor(
        ...(['leaf', 'honey', 'grey', 'cream'] as const).map((hue, page) =>
          image(art.buttonFace(size, hue === 'grey' ? 'leaf' : hue, hue === 'grey' ? 'disabled' : 'normal'))
            .box(0, 0, width, height)
            .on('status', page),
        ),
      ),
      label_green: label('leaf', 0),
      label_orange: label('honey', 1),
      label_gray: words(OFF, 2),
      label_label: label('cream', 3),
    },
    { width, height },
  );
};

/** A button of one of three sizes. Leaf goes on, honey pays gold, sky diamonds, petal asks to think twice, cream steps back. */
export function button(
  size: art.Size,
  hue: Hue,
  title: string,
  width = { L: 240, M: 180, S: 120 }[size],
  icon?: IconName,
) {
  if (!icon) return use(plain(size, hue, width), title);
  const side = Math.round((art.BUTTON[size].height - 8) * 0.62);
  return use(priced(size, hue, width), { title, icon: art.iconPicture(icon, side) });
}

/** A round button with a mark. Small ones take taps on 88 x 88 all the same. */
export const roundButton = (size: number, hue: Hue, mark: art.Mark) => use(roundOf(size, hue, mark));
export const roundOf = (size: number, hue: Hue, mark: art.Mark) =>
  once(`round ${size} ${hue} ${mark}`, () => {
    const height = size + (size > 60 ? 8 : 5);
    const full = Math.max(88, size);
    const face = (state: 'normal' | 'pressed' | 'disabled') =>
      image(art.roundFace(size, hue, mark, state))
        .at(full / 2, full / 2, size, height)
        .on('button', FACE[state]);
    return buttonOf({}, decor(face('normal'), face('pressed'), face('disabled')), { width: full, height: full });
  });
/** Arrows that turn pages, as far to the left of the middle as to the right. */
export const pageArrows = (reach: number, y: number, size = 60) => ({
  btn_left: roundButton(size, 'cream', 'left').at(375 - reach, y),
  btn_right: roundButton(size, 'cream', 'right').at(375 + reach, y),
});
export const closeButton = () => roundButton(76, 'petal', 'cross');
export const helpButton = () => roundButton(60, 'cream', 'help');

/** Only an icon that can be pressed, with a word under it if it has one. */
export const iconButton = (icon: IconName, size = 88, title = '', tone: Tone = 'moss') =>
  use(
    once(`icon ${icon} ${size} ${title} ${tone}`, () => {
      const picture = image(art.iconPicture(icon, size)).box(0, 0);
      return buttonOf(
        {},
        {
          ...decor(picture),
          ...(title ? { title: text('label', title, tone).at(size / 2, size + 14, size + 40) } : {}),
        },
        { width: size, height: size + (title ? 30 : 0) },
      );
    }),
  );

/** Something to switch on and off, with its two pictures. */
export const checkOf = (
  off: ReturnType<typeof art.tickFace>,
  on: ReturnType<typeof art.tickFace>,
): Component<{}, {}, 'button'> =>
  once(`check ${off.name} ${on.name}`, () => {
    const [w, h] = [Math.max(88, off.width), 88];
    return buttonOf(
      {},
      decor(
        image(off)
          .at(w / 2, h / 2)
          .on('button', [0, 2, 4]),
        image(on)
          .at(w / 2, h / 2)
          .on('button', [1, 3, 5]),
      ),
      { width: w, height: h, button: { mode: 'check' } },
    );
  });
export const tick = () => use(checkOf(art.tickFace(false), art.tickFace(true)));
export const toggle = () => use(checkOf(art.switchFace(false), art.switchFace(true)));

/** One of several in a track; it turns a controller of its parent to its page. */
export const tab = (title: string, width: number, controller?: string, page = 0) =>
  use(tabOf(width), { title, ...(controller ? { turns: { controller, page } } : {}) });
const tabOf = (width: number) =>
  once(`tab ${width}`, () =>
    buttonOf(
      {},
      {
        ...decor(image(art.tabFace).box(0, 0, width, 66).on('button', FACE.pressed).keep('width')),
        title: text('label', '')
          .at(width / 2, 31, width - 24)
          .keep('width')
          .with({ color: C.dull, stroke: [5, '#EBD9B4'] })
          .on('button', { color: [null, C.white, null, C.white], stroke: [null, HUE.leaf.rim, null, HUE.leaf.rim] }),
      },
      { width, height: 66, button: { mode: 'radio' } },
    ),
  );
/** The track under tabs that stand side by side. */
export const tabTrack = (x: number, y: number, width: number) => decor(image(art.tabTrack).box(x, y, width, 76));
