// The frames in which screens lie. A new screen takes one of them, names its title, and fills the middle:
//
//   component({}, stall({ hue: 'honey' }, key('CN_656'), { list: longList(task) }, { btn_do: … on the board … }), SCREEN)
//   component({}, { ...dialog(DIALOG.middle, key('CN_575')), desLab: … DIALOG.middle.top + 90 … }, SCREEN)
//   component({}, listDialog(DIALOG.high, key('CN_501'), { list: list(record).box(…) }), SCREEN)
//   component({}, { ...eventPage(key('funName_94'), { btn_task: entry('task', key('CN_656')) }), btn_do: … }, SCREEN)
//   component({}, stall({ theme: spring }, key('CN_2268'), { list: longList(task) }), SCREEN)
//
// Full stalls for what is looked through, small ones for little content (awning by purpose: petal = trade, lilac =
// collecting, honey = work and reward, sky = people), dialogs for questions, pages with a season's picture for events.
// Whatever such a page leads to takes the theme of its event instead of a colour.
import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { checkBox2 } from '../common';
import {
  type ByName,
  buttonOf,
  type Children,
  type Component,
  decor,
  image,
  LEFT,
  list,
  loader,
  type Part,
  TYPE,
  text,
  use,
} from '../dsl';
import { closeButton, helpButton } from './buttons';
import { clock } from './controls';
import { holder, redPoint, SOFT } from './marks';
import { cover, hung, placed, roomOf } from './scrolling';
import { closeAt, panel, plate, type Stall, scenery, stallBack, stallClose, stallFront, titleImage } from './surfaces';

const MID = 375;

/** Most packages call the title and the close button so; the others say how. */
export interface HeadNames<T extends string = 'titleLab', C extends string = 'btn_close'> {
  title?: T;
  close?: C;
}
type Head<T extends string, C extends string> = { img_title: Part<'loader'> } & ByName<T, Part<'text'>> &
  ByName<C, ReturnType<typeof closeButton>>;

/** Where the board of a full stall begins, with controls on it or without. */
const [BOARD, BARE_BOARD] = [1190, 1270];
/** What scrolls ends a little below the edge of the board. */
const endAt = (foot: number) => foot - 8;
const listEnd = endAt(BOARD);

/** Without anything on it the board is low, and the goods have its place. */
function footOf({ foot, size = 'full' }: Stall, goods: Children, over: Children): number {
  if (foot ?? size !== 'full') return foot ?? BOARD;
  if (Object.values({ ...goods, ...over }).some(({ y, height }) => y + height / 2 > BOARD)) return BOARD;
  for (const part of Object.values(goods)) if (part.y + part.height === listEnd) part.height += BARE_BOARD - BOARD;
  return BARE_BOARD;
}

/** What scrolls lies behind awning and board, the controls before them. */
export function stall<
  G extends Children,
  O extends Children = {},
  T extends string = 'titleLab',
  C extends string = 'btn_close',
>(asked: Stall, words: string, goods: G, over = {} as O, { title, close }: HeadNames<T, C> = {}): G & O & Head<T, C> {
  const own = placed(asked, goods, endAt(Math.min(asked.foot ?? BOARD, BOARD)));
  const look = { ...asked, foot: footOf(asked, own, over) };
  const top = (look.y ?? 0) + 80;
  return {
    ...stallBack(look),
    ...hung(roomOf(look), own, over),
    ...stallFront(look),
    ...cover(look),
    ...plate(MID, top, 320),
    img_title: titleImage(top).hidden(),
    [title ?? 'titleLab']: text('title', words, 'leaf').at(MID, top - 3, 260),
    [close ?? 'btn_close']: stallClose(look),
    ...over,
  } as unknown as G & O & Head<T, C>;
}
/** A list from under the awning down behind the board of a full stall. */
export const longList = <D extends Component<any, any, any>>(item: D, top = 150, width = 662) =>
  list(item, 'column', { selection: 'none' }).box(MID - width / 2, top, width, listEnd - top);
/** The same with goods side by side. */
export const shelves = <D extends Component<any, any, any>>(item: D, top = 170) =>
  list(item, 'flowRow', { lineGap: 16, columnGap: 16, selection: 'none' }).box(44, top, 662, listEnd - top);

interface Frame {
  top: number;
  height: number;
  width?: number;
}
/** A question, a form or a few rows, a list: each in the middle of the screen. Content ends 32 before the lower edge. */
export const DIALOG = {
  low: { top: 460, height: 400 },
  middle: { top: 350, height: 640 },
  high: { top: 220, height: 900 },
} as const satisfies Record<string, Frame>;
/** The panel with its title on the top edge. */
export function dialog<T extends string = 'titleLab', C extends string = 'btn_close'>(
  { top, height, width = 610 }: Frame,
  words = '',
  { title, close }: HeadNames<T, C> = {},
) {
  return {
    bg: panel(MID - width / 2, top, width, height),
    ...plate(MID, top, 280),
    img_title: titleImage(top).hidden(),
    [title ?? 'titleLab']: text('title', words, 'leaf').at(MID, top - 3, 220),
    [close ?? 'btn_close']: closeAt(top, width),
  } as unknown as { bg: Part<'image'> } & Head<T, C>;
}
/** The face of a panel lies between so much of rim and lower edge. */
const [RIM, EDGE] = [6, 16];
/** What scrolls in a panel, with what stands over and under it. */
export const inPanel = <G extends Children>({ x, y, width, height }: Part, goods: G) =>
  hung({ x: x + RIM, width: width - 2 * RIM, top: y + RIM, end: y + height - EDGE }, goods) as G;
/** A dialog in which something scrolls. */
export function listDialog<G extends Children>(frame: Frame, words: string, goods: G) {
  const { bg, ...head } = dialog<'titleLab', 'btn_close'>(frame, words);
  return { bg, ...inPanel(bg, goods), ...head };
}

/** "Not again today" and its like: the tick and its words, in the middle together. */
export function tickLine(cx: number, cy: number, words: string) {
  const long = [...words].length * TYPE.small[0];
  const left = cx - (60 + long) / 2;
  return {
    cb: use(checkBox2).at(left + 20, cy),
    desLab: text('small', words, SOFT, LEFT).at(left + 60, cy, long + 20),
  };
}

// ---- events
/** An icon with its word below and a red point: what an event's page leads to. */
export const entry = (sign: IconName, words: string) =>
  buttonOf(
    {},
    {
      ...decor(image(art.card).box(8, 0, 104, 108)),
      iconLoader: loader(80, 80, art.iconPicture(sign, 80)).at(60, 48),
      nameLab: text('sign', words, 'moss').at(60, 104, 132),
      redPoint: redPoint().box(96, -6).hidden(),
    },
    { width: 120, height: 124 },
  );
/**
 * The picture of the season, the title with the time below, and what the page leads to down both sides. The middle is
 * free for what is special about the event, and the foot for its main button. The code of the page loads the picture,
 * from content/art/seasons or its own: `textureMgr.addPanelBg(ui.bgLoader, 'season_night.jpg')`.
 */
export function eventPage<E extends Record<string, Component<any, any, any>>>(words: string, entries: E) {
  const names = Object.keys(entries);
  const left = Math.ceil(names.length / 2);
  const place = (i: number) => (i < left ? ([68, i] as const) : ([682, i - left] as const));
  return {
    bgLoader: scenery(),
    aniShow: holder(MID, 667),
    ...plate(MID, 80, 360),
    titleLab: text('title', words, 'leaf').at(MID, 77, 300),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 152, ['timeLab']),
    ...(Object.fromEntries(
      names.map((name, i) => {
        const [x, row] = place(i);
        return [name, use(entries[name]).at(x, 270 + row * 138)];
      }),
    ) as { [N in keyof E]: Part<'component', E[N]> }),
  };
}
