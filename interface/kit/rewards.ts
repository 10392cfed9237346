// What gives something: slots, rows, goods, and boxes over a bar. Each builder takes the names that a component has in the
// game and puts every part into its place, so that a package copies its list of names and little else:
//
//   const item = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
//   export const task = component({}, rewardRow(item, ['nameLab', 'countLab', 'reward0', 'reward1', 'btn_get', 'img_get']));
//   export const gift = component({}, rewardRow(item, ['nameLab', 'limitLab', 'reward0', 'btn_buy'], btn_recharge3));
//
// src/widgets/ fills them by the same names.
import type { Hue } from '../../content/art/colours';
import { rewardBox, stamp } from '../../content/art/rewards';
import * as art from '../../content/art/widgets';
import { com_btn_1, costBtn4 } from '../common';
import {
  type Component,
  component,
  decor,
  graph,
  image,
  key,
  LEFT,
  list,
  loader,
  only,
  type Part,
  RIGHT,
  rich,
  series,
  text,
  use,
} from '../dsl';
import { cell, plainBar, redPoint, SOFT } from './marks';
import { CLAIM, GIFT, slot } from './slots';
import { bubble, card, SCREEN } from './surfaces';

type AnyComponent = Component<any, any, any>;

const [CLOSED, READY, TAKEN] = [0, 1, 2];

/** Words, what is given, and the button that takes, buys or leads on; the stamp lies where the button was. */
export function rewardRow<
  I extends AnyComponent,
  N extends keyof ReturnType<typeof rowParts<I, B>>,
  B extends AnyComponent = typeof com_btn_1,
>(item: I, names: readonly N[], button = com_btn_1 as AnyComponent as B, width = 662) {
  return only(rowParts(item, button, width, names as readonly string[]), names);
}
function rowParts<I extends AnyComponent, B extends AnyComponent>(
  item: I,
  button: B,
  width: number,
  names: readonly string[],
) {
  const has = (name: string) => names.includes(name);
  const left = has('iconLoader') || has('iconImg') ? 132 : 24;
  const isTall = has('nameLab') && has('desLab');
  const isLarge = item.height >= GIFT;
  const top = isTall ? 88 : isLarge ? 52 : 56;
  const height = top + item.height + (isLarge ? 13 : 16);
  const middle = height / 2 + 14;
  const end = width - 22;
  const first = has('reward') || has('reward0') ? 0 : 1;
  const words = end - left - 150;
  // Four of them end clear of the button.
  const step = item.width + (has('reward3') ? 6 : 10);
  const reward = (i: number) => use(item).box(left + Math.max(0, i - first) * step, top);
  const press = () => use(button).at(end - button.width / 2, middle);
  const icon = () => loader(78).at(74, height / 2 - 6);
  // Progress or limit: what is reached is marked by its colour.
  const note = () => rich('small', '', SOFT, { ...RIGHT, lines: 1, valign: 'middle' }).at(end, 32, 146);
  const done = (shown: string) => image(stamp(shown)).at(end - button.width / 2, middle);
  return {
    ...decor(card(0, 0, width, height), left > 24 && cell(104).box(16, height / 2 - 60)),
    iconLoader: icon(),
    iconImg: icon(),
    nameLab: text('label', '', undefined, LEFT).at(left, 32, words),
    desLab: isTall
      ? rich('small', '', SOFT, { ...LEFT, lines: 1, valign: 'middle' }).at(left, 66, end - left)
      : rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(left, 32, words),
    countLab: note(),
    limitLab: note(),
    valueLab: note(),
    reward: reward(0),
    reward0: reward(0),
    reward1: reward(1),
    reward2: reward(2),
    reward3: reward(3),
    btn_get: press(),
    btn_do: press(),
    btn_buy: press(),
    btn_go: press(),
    img_get: done(key('CN_140')),
    ylqImg: done(key('CN_140')),
    img_sold: done(key('CN_623')),
    redPoint: redPoint().box(width - 20, -6),
  };
}

/** Goods of a shop, three to a row. The second page of the controller stamps them as sold. */
export function goods<N extends keyof ReturnType<typeof goodsParts<B>>, B extends AnyComponent = typeof costBtn4>(
  names: readonly N[],
  by = 'sold',
  button = costBtn4 as AnyComponent as B,
) {
  return only(goodsParts(button, by), names);
}
/** Three rows of them fit under the picture of an event. */
const GOODS = { width: 210, height: 286, slot: 126 };
function goodsParts<B extends AnyComponent>(button: B, by: string) {
  const { width, height } = GOODS;
  const middle = width / 2;
  const press = () => use(button).at(middle, height - 42);
  const limit = () => rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(middle, 190, width - 20);
  const gone = (words: string) => image(stamp(words, 'petal')).at(middle, 78).on(by, 1);
  return {
    ...decor(card(0, 0, width, height)),
    ...slot(GOODS.slot, ['qualityImg', 'iconLoader', 'iconImg', 'countLab'], { x: middle - GOODS.slot / 2, y: 12 }),
    nameLab: text('name').at(middle, 162, width - 20),
    desLab: limit(),
    limitLab: limit(),
    btn_cost: press(),
    btn_buy: press(),
    btn_do: press(),
    ...decor(image(art.soldCard).box(0, 0, width, height).with({ alpha: 0.6 }).on(by, 1).untouchable()),
    // True of bottles that are used up by now, and of a flower from elsewhere.
    img_sold: gone('已获得'),
    soldImg: gone('已获得'),
    img_word: gone(key('CN_623')),
  };
}

// ---- boxes over a bar of points
/** A box with what it takes to open it, over what shines behind it. */
export const box = <N extends 'valueLab' | 'dayLab' | 'countLab' = 'valueLab', P extends Record<string, Part> = {}>(
  label = 'valueLab' as N,
  behind = {} as P,
) =>
  component(
    { status: CLAIM },
    {
      ...behind,
      ...decor(
        image(rewardBox('closed')).box(6, 0).on('status', CLOSED),
        image(rewardBox('taken')).box(6, 0).on('status', TAKEN),
      ),
      img_box: image(rewardBox('ready')).box(6, 0).on('status', READY),
      ...({ [label]: text('tiny', '', 'honey').at(50, 92, 100) } as Record<N, Part<'text'>>),
    },
    { width: 100, height: 108 },
  );
/** The bar, and boxes that the game puts where their points lie on it. */
export const boxBar = <D extends AnyComponent, F extends number, C extends number>(
  y: number,
  of: D,
  first: F,
  count: C,
  { x = 95, width = 560, hue = 'honey' as Hue } = {},
) => ({
  pb: plainBar(width, 30, hue).box(x, y),
  ...series('box', first, count, (i) => use(of).at(x + (width * (i + 1)) / count, y - 30)),
});

/** What a closed box holds. */
export const boxContent = <D extends AnyComponent, N extends 'rewardList' | 'list' = 'rewardList'>(
  item: D,
  name = 'rewardList' as N,
) =>
  component(
    {},
    {
      ...bubble(0, 0, 520, item.height + 100),
      desLab: text('label').at(260, 38, 470),
      ...({
        [name]: list(item, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(
          24,
          68,
          472,
          item.height + 10,
        ),
      } as Record<N, Part<'list', D>>),
    },
    { width: 520, height: item.height + 128 },
  );
/** The same below the bar: `gouImg` points up at the box. */
export const boxTag = <D extends AnyComponent>(item: D) =>
  component(
    {},
    {
      ...decor(image(art.bubble).box(0, 20, 520, item.height + 100)),
      gouImg: image(art.bubbleTail)
        .with({ scale: [1, -1], pivot: [0.5, 0.5] })
        .box(238, -4),
      desLab: text('label').at(260, 56, 470),
      rewardList: list(item, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(
        24,
        86,
        472,
        item.height + 10,
      ),
    },
    { width: 520, height: item.height + 120 },
  );
/** It lies over the screen until the player taps beside it. */
export const boxInfo = <D extends AnyComponent>(content: D) => ({
  blackRect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
  rewardInfo: use(content).at(375, 667).hidden(),
});
