// What scrolls never ends in a cut: it goes on behind the awning, the view of an event, the rim of a dialog, or a sheet that
// hangs down with the headings and controls which stand over it.
import { HEM, STRIP, WALL } from '../../content/art/theme';
import type { GearData, ScrollData } from '../../src/engine/toolkit/packageData';
import { type Children, type Component, component, decor, graph, loader, type Part, use } from '../dsl';
import { insideOf, SCREEN, type Stall } from './surfaces';

const hasView = ({ theme, bare }: Stall) => !!theme?.strip && !bare;
const VIEW_END = STRIP.y + HEM;
/** Down to here nothing shows that has scrolled out; the tips of the awning hang lower. */
const coverEnd = (look: Stall) => (hasView(look) ? VIEW_END : (look.y ?? 0) + 76);

const ownScroll = ({ source }: Part): Component['options'] | undefined =>
  source && 'options' in source && source.options.overflow === 'scroll' ? source.options : undefined;
/** How a list, or a component with overflow of its own, scrolls up and down. */
export function scrollOf(part: Part): ScrollData | undefined {
  const scroll: ScrollData | undefined = part.look.scroll ?? ownScroll(part)?.scroll;
  return scroll?.direction === 'vertical' ? scroll : undefined;
}

/** Several screens may share parts, and each puts them elsewhere. */
const copyOf = (part: Part): Part =>
  Object.assign(Object.create(Object.getPrototypeOf(part)), part, { look: { ...part.look } });

/** Under the view of an event everything begins so much lower, but a list without a heading right below it. */
const [LOWER, FIRST, HEADLESS] = [134, 284, 176];
/** The goods of a stall, where its look has room for them. */
export function placed(look: Stall, goods: Children, listEnd: number): Children {
  return Object.fromEntries(
    Object.entries(goods).map(([name, part]) => {
      const own = copyOf(part);
      if (!hasView(look)) return [name, own];
      own.y = scrollOf(part) && part.y <= HEADLESS ? FIRST : part.y + LOWER;
      if (scrollOf(part) && own.y + own.height > listEnd) own.height = listEnd - own.y;
      return [name, own];
    }),
  );
}

/** Where the game papers the panel of a `papered` stall, under the view. */
export const wall = () => loader(WALL.width, WALL.height).box(STRIP.x, VIEW_END - LOWER);

/** What is behind awning and view takes no taps. */
export const cover = (look: Stall) =>
  decor(use(component({}, {}, { width: SCREEN.width, height: hasView(look) ? VIEW_END : 104 })).box(0, look.y ?? 0));

/** Where things scroll: between these sides, up to what hides them at the top, and in a dialog down to its rim. */
interface Room {
  x: number;
  width: number;
  top: number;
  end?: number;
  paper?: string;
}
export const roomOf = (look: Stall): Room => ({
  ...insideOf(look),
  top: coverEnd(look),
  paper: look.theme?.paper,
});

const ROUND = 24;
/** It ends clear of the first row. */
const CLEAR = 9;
/** Paper with its shadow, of which one end is hidden. */
const paper = ({ x, width, paper }: Room, y: number, height: number, light: 1 | -1) => {
  const layer = (tone: string, alpha: number, dy: number) =>
    graph(width, height, tone, alpha)
      .with({ radius: ROUND })
      .box(x, y + dy * light);
  return decor(layer('#8A5B3A', 0.1, 5), layer('#8A5B3A', 0.1, 2), layer(paper ?? '#FFFAEF', 1, 0));
};
/** In a dialog both of its ends are seen. */
const sheet = (room: Room, top: number, end: number, light: 1 | -1 = 1) => {
  const height = end - top;
  const over = room.end ? 0 : ROUND;
  return use(component({}, paper(room, -over, height + over, light), { width: SCREEN.width, height })).box(0, top);
};
/** What stands between a list and the board has such a sheet behind it, from `top` down. */
export const standing = (look: Stall, top: number) => paper(roomOf(look), top, 1200 - top, -1);

/** A sheet comes, goes and moves with its list. */
const followed = (list: Part, { x, y }: Part): GearData[] =>
  list.gears.map(({ controller, visible, xy }) => ({
    controller,
    ...(visible && { visible }),
    ...(xy && { xy: xy.map((place) => place && [x, y + place[1] - list.y]) }),
  }));

/** The goods with their sheets, and before these what stands over a list. Controls that lie before all else count, too. */
export function hung(room: Room, goods: Children, over: Children = {}): Children {
  const { top } = room;
  const all = Object.entries(goods);
  const [back, front] = [{ ...goods }, {} as Children];
  const sheets: Part[] = [];
  for (const [, list] of all) {
    const scroll = scrollOf(list);
    if (!scroll) continue;
    const isOver = ({ y, height }: Part) => height > 0 && y + height <= list.y + 6;
    const headings = all.filter(([, part]) => isOver(part));
    const controls = Object.values(over).filter((part) => isOver(part) && part.y >= top);
    const end = Math.max(0, ...[...headings.map(([, part]) => part), ...controls].map(({ y, height }) => y + height));
    // Of two lists the lower one ends at the other, and what reaches from a heading down behind the list can't hang.
    const isBound = headings.some(([, part]) => scrollOf(part));
    const isHeld = all.some(([, part]) => part.height > 0 && part.y < end && !isOver(part) && !scrollOf(part));
    if (isBound || isHeld) continue;
    const foot = list.y + list.height;
    const under = room.end ? all.filter(([, part]) => part.height > 0 && part.y >= foot - 6) : [];
    const last = under.length ? foot + CLEAR : (room.end ?? foot);
    const shown = { ...scroll, above: list.y - top, ...(room.end && { below: last - foot }) };
    const own = ownScroll(list);
    if (own) own.scroll = shown;
    else list.look.scroll = shown;
    const hang = (one: Part, before: typeof all) => {
      one.gears.push(...followed(list, one));
      sheets.push(one);
      for (const [name, part] of before) {
        front[name] = part;
        delete back[name];
      }
    };
    if (under.length) hang(sheet(room, last, room.end!, -1), under);
    if (end > top) hang(sheet(room, top, Math.min(end + 8, list.y - CLEAR)), headings);
  }
  return { ...back, ...decor(...sheets), ...front };
}
