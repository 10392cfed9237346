// The page of a pool from which things are drawn: its flower on the stage, how luck stands, and the buttons that draw.
// The game places the flower and the title as the row of the pool tells.
import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { buttonOf, type Component, decor, FREE, graph, image, key, LEFT, loader, only, rich, text, use } from '../dsl';
import { button, closeButton, faces, helpButton, onFace, pageArrows, roundButton } from './buttons';
import { counter, groove, holder, icon, redPoint, SOFT } from './marks';
import { panel, SCREEN, scenery } from './surfaces';

type Any = Component<any, any, any>;

const MID = 375;
/** Where the panel with the buttons begins. */
const FOOT = 986;
/** The middles of what lies on it: luck, the buttons that draw, and what they cost. */
const [LUCK, DRAW, PRICE] = [FOOT + 55, FOOT + 182, FOOT + 262];

const entrySize = { width: 120, height: 124 };
const entryCard = () => decor(image(art.card).box(8, 0, 104, 108));
const entryDot = () => redPoint().box(96, -6).hidden();
/** What it leads to; the game sets sign and words. */
export const poolEntry = () =>
  buttonOf(
    {},
    {
      ...entryCard(),
      iconLoader: loader(80).at(60, 48),
      nameLoader: loader(128, 36).at(60, 106),
      redPoint: entryDot(),
    },
    entrySize,
  );
/** The same with a sign and words that stay. */
export const poolLink = (sign: IconName, words: string) =>
  buttonOf(
    {},
    {
      ...entryCard(),
      ...decor(icon(sign, 80).at(60, 48), text('sign', words, 'moss').at(60, 104, 132)),
      redPoint: entryDot(),
    },
    entrySize,
  );
/** Tells what the pool holds. */
export const infoButton = () =>
  buttonOf(
    {},
    { ...faces('S', 'cream', 120), desLab: onFace(text('name').at(60, 24, 96)) },
    { width: 120, height: 56 },
  );

interface Parts<I extends Any, S extends Any, E extends Any> {
  info: I;
  story: S;
  entry: E;
}
/** The parts that a page has, by their names in the game. */
export function poolPage<
  N extends keyof ReturnType<typeof poolParts<I, S, E>>,
  I extends Any,
  S extends Any,
  E extends Any,
>(names: readonly N[], parts: Parts<I, S, E>) {
  return only(poolParts(parts, names as readonly string[]), names);
}
function poolParts<I extends Any, S extends Any, E extends Any>(
  { info, story, entry }: Parts<I, S, E>,
  names: readonly string[],
) {
  const side = <D extends Any>(of: D, x: number, row: number) => use(of).at(x, 300 + 140 * row);
  const [left, right] = [70, 680];
  // Beside the second price stands the button that changes it.
  const second = names.includes('btn_change') ? 488 : 542;
  const sign = (x: number) => loader(44).at(x - 26, PRICE);
  const price = (x: number) => text('label', '', undefined, FREE).box(x + 4, PRICE - 17, 60, 34);
  const more = (x: number) => roundButton(48, 'leaf', 'plus').at(x, FOOT - 38);
  /** What the player has of what is paid with, and of what each draw brings besides. */
  const owned = <S extends string, A extends string>(x: number, sign: S, amount: A) => {
    const parts = counter(x, FOOT - 62, sign, amount, 'ticket', false, 180);
    return names.includes(sign) ? parts : ({} as typeof parts);
  };
  return {
    bgLoader: scenery(),
    aniShow2: holder(MID, 640),
    aniShow: holder(MID, 1060),
    nameLoader: loader(380, 92).at(MID, 76),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    closeBtn: closeButton().at(688, 76),
    timeBg: image(art.notice).at(MID, 146, 310, 36),
    timeLab: text('sign', '', '#FFFFFF').at(MID, 146, 280),
    btn_show: side(story, left, 0),
    btn_book: side(entry, left, 1),
    btn_call: side(entry, left, 2),
    img_new: image(art.wordPicture('新', 'petal', 28)).at(left + 48, 300 + 140 * 2 - 56),
    btn_gift: side(entry, right, 0),
    btn_shop: side(entry, right, 1),
    btn_exchange: side(entry, right, 2),
    ...pageArrows(323, 790),
    ...decor(panel(24, FOOT, 702, 322)),
    ...owned(MID - 90, 'iconLoader', 'countLab'),
    ...owned(100, 'iconLoader1', 'countLab1'),
    ...owned(430, 'iconLoader2', 'countLab2'),
    btn_add: more(MID + 106),
    btn_add1: more(296),
    btn_add2: more(626),
    ...groove(54, FOOT + 32, 226, 46, 'honey'),
    ...decor(icon('star', 40).at(82, LUCK - 1), text('name', key('cardLuck'), undefined, LEFT).at(110, LUCK - 1, 80)),
    luckLab: text('head').at(226, LUCK - 1, 96),
    luckDesLab: rich('small', '', SOFT, { ...LEFT, lines: 1, valign: 'middle' }).at(292, LUCK - 1, 208),
    luckRect: graph(226, 60).box(54, LUCK - 30),
    btn_flower: roundButton(60, 'cream', 'find').at(532, LUCK),
    btn_info: use(info).at(634, LUCK + 2),
    desLab: text('label').at(MID, FOOT + 107, 640),
    btn_1: button('L', 'leaf', '', 300).at(208, DRAW),
    btn_2: button('L', 'honey', '', 300).at(542, DRAW),
    costIcon1: sign(208),
    costIcon2: sign(second),
    costLab1: price(208),
    costLab2: price(second),
    btn_change: button('S', 'cream', '', 120).at(names.includes('costLab2') ? 626 : 542, PRICE + 4),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
  };
}
