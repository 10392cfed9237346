import type { Hue } from '../../content/art/colours';
import { shine } from '../../content/art/rooms';
import * as art from '../../content/art/widgets';
import { decor, graph, image, loader, only, type Part, RIGHT, text } from '../dsl';
import { cell } from './marks';

/** How far a reward is: the pages of slots, boxes and rows. */
export const CLAIM = ['closed', 'ready', 'taken'] as const;
const CLOSED = 0;
const READY = 1;
const TAKEN = 2;

interface SlotLook {
  x?: number;
  y?: number;
  hue?: Hue;
  /** The controller with the pages of `CLAIM`: light, tick and lock come and go with it. */
  by?: string;
}
const AMOUNTS = ['countLab', 'rewardLab', 'txt_count', 'costLab'];
/** As large as a gift is in a row: from here on the amount stands clear of the picture. */
export const GIFT = 100;

/** An icon in its frame, with its amount. */
export function slot<N extends keyof ReturnType<typeof slotParts>>(
  size: number,
  names: readonly N[],
  { x = 0, y = 0, ...look }: SlotLook = {},
) {
  const isClear = size >= GIFT && AMOUNTS.some((name) => (names as readonly string[]).includes(name));
  const parts = only(slotParts(size, look, isClear, (names as readonly string[]).includes('cellImg')), names);
  for (const part of Object.values<Part>(parts)) part.move(x, y);
  return parts;
}
function slotParts(size: number, { hue, by }: SlotLook, isClear: boolean, isNamed: boolean) {
  const middle = size / 2;
  const on = <P extends Part<any>>(page: number, part: P) => (by ? part.on(by, page) : part);
  const light = (picture: typeof shine) => on(READY, image(picture).at(middle, middle, size * 1.8, size * 1.8));
  const frame = cell(size, hue).box(0, 0);
  const icon = () => loader(Math.round(size * (isClear ? 0.65 : 0.66))).at(middle, size * (isClear ? 0.435 : 0.46));
  const amount = () =>
    text('tiny', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'], size: Math.max(20, Math.round(size * 0.2)) }).at(
      size * 0.935 - 5,
      size * (isClear ? 0.87 : 0.82),
      size * 0.8,
    );
  const name = () => text(size > 120 ? 'name' : 'tiny').at(middle, size + 24, size + 34);
  const tick = () => on(TAKEN, image(art.tickFace(true)).at(middle, middle));
  const lock = () => on(CLOSED, image(art.iconPicture('lock', 36)).at(size - 8, 10));
  return {
    lightImg: light(art.softLight),
    /** Turns. */
    img_light: light(shine).with({ pivot: [0.5, 0.5] }),
    /** Named where the game has to know it: a picture without an amount moves into its middle. */
    cellImg: frame,
    ...decor(!isNamed && frame),
    qualityImg: loader(size, (size * 150) / 144, undefined, { valign: 'top' }).box(0, 0),
    iconLoader: icon(),
    iconImg: icon(),
    itemImg: icon(),
    loader_item: icon(),
    rewardIcon: icon(),
    costIcon: icon(),
    countLab: amount(),
    rewardLab: amount(),
    txt_count: amount(),
    costLab: amount(),
    nameLab: name(),
    txt_title: name(),
    maskImg: on(TAKEN, graph(size - 12, size - 12, '#FFF8E7', 0.6).box(6, 6)),
    img_get: tick(),
    gouImg: tick(),
    getImg: tick(),
    ylqImg: tick(),
    lockImg: lock(),
    img_lock: lock(),
  };
}
