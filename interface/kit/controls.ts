// What the player turns, counts and waits with: tabs with red dots, the choice of an amount, a countdown.
import * as art from '../../content/art/widgets';
import { type ByName, buttonOf, decor, image, loader, only, type Part, text, use } from '../dsl';
import { faces, onFace, roundButton, tab, tabTrack } from './buttons';
import { field, icon, redPoint, SOFT } from './marks';

interface TabsLook {
  x?: number;
  width?: number;
  /** The controller of the parent that the tabs turn, page by page. */
  turns?: string;
}
/** Tabs side by side in their track, by name with their words; `dots` are the red points over them, from the first on. */
export function tabs<T extends string, D extends string = never>(
  y: number,
  words: Readonly<Record<T, string>>,
  dots: readonly D[] = [],
  { x = 44, width = 662, turns }: TabsLook = {},
) {
  const names = Object.keys(words) as T[];
  const each = (width - 12) / names.length;
  return {
    ...tabTrack(x, y, width),
    ...(Object.fromEntries(
      names.map((name, i) => [name, tab(words[name], each, turns, i).box(x + 6 + each * i, y + 5)]),
    ) as ByName<T, ReturnType<typeof tab>>),
    ...(Object.fromEntries(dots.map((dot, i) => [dot, redPoint().box(x + each * (i + 1) - 22, y - 4)])) as ByName<
      D,
      Part<'image'>
    >),
  };
}

/** Goes to the least or the most: its word is a picture. */
export const endButton = buttonOf({}, { ...faces('S', 'cream', 100), iconLoader: onFace(loader(70, 36).at(50, 27)) });

/** How many: less, the number, more, all. The number lies round (x, y); where `x` is absent, all four fill the middle. */
export function picker<N extends keyof ReturnType<typeof pickerParts>>(y: number, names: readonly N[], x = 315) {
  return only(pickerParts(x, y), names);
}
function pickerParts(x: number, y: number) {
  const number = () => text('head', '1').at(x, y, 170);
  return {
    ...field(x - 96, y - 36, 192),
    btn_sub: roundButton(60, 'cream', 'minus').at(x - 140, y),
    buyLab: number(),
    countLab: number(),
    useLab: number(),
    btn_add: roundButton(60, 'leaf', 'plus').at(x + 140, y),
    btn_max: use(endButton).at(x + 240, y),
    maxLab: text('small', '', SOFT).at(x, y + 60, 400),
  };
}

/** What is left of the time, on dark green with its sign. */
export function clock<N extends keyof ReturnType<typeof clockParts>>(
  cx: number,
  cy: number,
  names: readonly N[],
  width = 230,
) {
  return only(clockParts(cx, cy, width, names), names);
}
function clockParts(cx: number, cy: number, width: number, names: readonly string[]) {
  const back = () => image(art.notice).at(cx, cy, width, 36);
  const sign = () => icon('clock', 26).at(cx - width / 2 + 22, cy);
  return {
    ...decor(!names.includes('timeBg') && !names.includes('time_bg') && back()),
    timeBg: back(),
    time_bg: back(),
    ...decor(!names.includes('img_time') && sign()),
    img_time: sign(),
    timeLab: text('sign', '', '#FFFFFF').at(cx + 14, cy, width - 52),
    txt_time: text('sign', '', '#FFFFFF').at(cx + 14, cy, width - 52),
  };
}
