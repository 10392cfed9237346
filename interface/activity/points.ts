// Events whose points come from daily work: goals, a hundred flowers, boxes with a task each.
import type { Hue } from '../../content/art/colours';
import { chestPicture } from '../../content/art/pointEvents';
import { ownRow } from '../../content/art/rewards';
import { points } from '../../content/art/themes/points';
import { bubbleTail, roundFace, tickFace } from '../../content/art/widgets';
import { costBtn2, costBtn4 } from '../common';
import {
  buttonOf,
  component,
  decor,
  FREE,
  graph,
  image,
  key,
  LEFT,
  list,
  loader,
  rich,
  series,
  text,
  use,
} from '../dsl';
import { button, faces, onFace, onHue } from '../kit/buttons';
import { DIALOG, dialog, stall } from '../kit/frames';
import { cell, icon, SOFT } from '../kit/marks';
import { standing } from '../kit/scrolling';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
/** Each has a picture and an awning of its own. */
const LOOK = { theme: points, bare: true };
const CENTRE = { align: 'center', lines: 1, valign: 'middle' } as const;
/** Between what is given and what it brings. */
const NEXT = roundFace(44, 'cream', 'right', 'normal');

/** The picture on top, and on its lower edge the time and the points that are left. */
const head = {
  bgLoader: loader(698, 243).box(26, 110),
  ...decor(card(44, 296, 662, 64), icon('hourglass', 36).at(82, 326)),
  lastLab: text('small', '', undefined, LEFT).at(106, 326, 290),
  desLab3: text('label', '', undefined, FREE).box(430, 309, 100, 40),
  iconImg: loader(44).box(540, 303),
  countLab: text('label', '', 'honey', FREE).box(590, 309, 100, 40),
};
/** The ladder of all points, on the board. */
const ladderButton = (x = MID) => ({ btn_left: button('L', 'honey', key('CN_656')).at(x, 1262) });
/** Where words on the points' purpose stand, and the list under them. */
const ABOUT = 390;

/** A pack that can be bought now and then. */
const PACK = 962;
const pack = {
  ...standing(LOOK, PACK - 12),
  ...decor(card(44, PACK, 662, 212), cell(100).box(72, PACK + 62)),
  cell2: cell(100).box(190, PACK + 62),
  desLab2: text('label', key('CN_658'), undefined, LEFT).at(72, PACK + 34, 400),
  rewardIcon1: loader(68).at(122, PACK + 108),
  rewardIcon2: loader(68).at(240, PACK + 108),
  countLab1: text('tiny', '').at(122, PACK + 184, 110),
  countLab2: text('tiny', '').at(240, PACK + 184, 110),
  zkLoader: loader(90, 90).at(360, PACK + 110),
  btn_buy: use(costBtn2).at(578, PACK + 116),
  timeBox: icon('hourglass', 32).at(396, PACK + 34),
  timeLab: text('label', '', undefined, LEFT).at(418, PACK + 34, 90),
  btn_fresh: use(costBtn4).at(603, PACK + 40),
};
const goodsList = <D extends typeof goalItem | typeof hunddadAdurorItem>(item: D) =>
  list(item, 'column', { selection: 'none' }).box(44, 440, 662, PACK - 450) as ReturnType<typeof list<D>>;
const ROW = { width: 662, height: 150 };

// ---- goals
export const goalItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 142), cell(92).box(40, 12), cell(92).box(230, 12), image(NEXT).at(181, 58)),
    iconImg1: loader(64).at(86, 54),
    iconImg2: loader(64).at(276, 54),
    countLab1: rich('tiny', '', SOFT, CENTRE).at(86, 120, 150),
    countLab2: text('tiny', '').at(276, 120, 130),
    btn_do: button('M', 'leaf', key('CN_408')).at(550, 66),
  },
  { ...ROW },
);
/** Three events, each under an awning of its own. */
export const goalView = component(
  { look: ['bells', 'bees', 'dew'] },
  stall(
    { ...LOOK, hue: ['leaf', 'honey', 'sky'] },
    key('CN_656'),
    {
      ...head,
      desLab4: text('label', '').at(MID, ABOUT - 8, 640),
      desLab: text('small', key('CN_707'), SOFT).at(MID, ABOUT + 24, 640),
      list: goodsList(goalItem),
      ...pack,
    },
    ladderButton(),
  ),
  SCREEN,
);

// ---- a hundred flowers
const priceButton = (hue: Hue) =>
  buttonOf(
    {},
    {
      ...faces('S', hue, 150),
      costIcon: onFace(loader(34).at(48, 26)),
      costLab: onFace(text('name', '', onHue(hue), FREE).box(72, 8, 60, 38)),
    },
    { width: 150, height: 60 },
  );
export const hundredCostBtn = priceButton('sky');
export const hundredCostBtn2 = priceButton('honey');

const order = { open: 0, waiting: 1 } as const;
export const hunddadAdurorItem = component(
  { status: ['open', 'waiting'] },
  {
    ...decor(card(0, 0, 662, 142), cell(92).box(28, 12), image(NEXT).at(158, 58), cell(92).box(196, 12)),
    cell3: cell(92).box(304, 12),
    iconImg1: loader(64).at(74, 54),
    iconImg2: loader(64).at(242, 54),
    iconImg3: loader(64).at(350, 54),
    countLab1: rich('tiny', '', SOFT, CENTRE).at(74, 120, 110),
    countLab2: text('tiny', '').at(242, 120, 104),
    countLab3: text('tiny', '').at(350, 120, 104),
    btn_do: button('M', 'leaf', key('hundred_deliver')).at(550, 66).on('status', order.open),
    desLab: rich('tiny', '', SOFT, CENTRE).at(536, 34, 246).on('status', order.waiting),
    btn_cost: use(hundredCostBtn).at(546, 92).on('status', order.waiting),
  },
  { ...ROW },
);
export const hunddadAdurorView = component(
  {},
  stall(
    { ...LOOK, hue: 'petal' },
    key('CN_656'),
    {
      ...head,
      desLab: rich('label', '', undefined, { align: 'center', lines: 1, valign: 'middle' }).at(MID, ABOUT + 6, 640),
      list: goodsList(hunddadAdurorItem),
      ...pack,
    },
    { ...ladderButton(210), btn_right: button('L', 'leaf', key('CN_657')).at(540, 1262) },
  ),
  SCREEN,
);
const { top } = DIALOG.middle;
export const hunddadAdurorExchangeView = component(
  {},
  {
    ...dialog(DIALOG.middle, key('CN_657'), { title: 'nameLab' }),
    desLab1: rich('label', '', undefined, { align: 'center', lines: 3, valign: 'middle' }).at(MID, top + 130, 520),
    desLab2: text('small', key('CN_665'), SOFT).at(MID, top + 216, 520),
    ...slot(140, ['qualityImg', 'iconImg'], { x: MID - 70, y: top + 250 }),
    countLab: text('head', '').at(MID, top + 422, 300),
    desLab3: text('small', key('CN_666'), SOFT).at(MID, top + 472, 520),
    btn_sure: button('L', 'leaf', key('CN_334')).at(MID, top + 556),
  },
  SCREEN,
);

// ---- boxes with a task each
const QUALITIES = ['leaf', 'sky', 'lilac', 'petal', 'honey'] as const;
/** A chest with the sign of the task that opens it. */
export const amazingBoxItem = component(
  { status: ['locked', 'green', 'blue', 'violet', 'red', 'gold'] },
  {
    ...decor(card(0, 0, 210, 168)),
    img_chosen: image(ownRow).box(0, 0, 210, 168),
    ...decor(
      image(chestPicture('grey')).at(105, 50, 112, 112).with({ alpha: 0.7 }).on('status', 0),
      icon('lock', 52).at(105, 54).on('status', 0),
      ...QUALITIES.map((hue, i) =>
        image(chestPicture(hue))
          .at(82, 80)
          .on('status', i + 1),
      ),
      cell(60, 'cream').at(170, 118).on('status', [1, 2, 3, 4, 5]),
    ),
    iconLoader: loader(44).at(170, 116).on('status', [1, 2, 3, 4, 5]),
    rect: graph(210, 168, '#FFFFFF', 0).box(0, 0),
    gouImg: image(tickFace(true)).at(174, 36).untouchable(),
    btn_do: use(costBtn4).at(105, 126).on('status', 0),
  },
  { width: 210, height: 174 },
);
/** Words, the sign and the price side by side. */
const workButton = (hue: Hue, words: string) =>
  buttonOf(
    {},
    {
      ...faces('M', hue, 270),
      desLab1: onFace(text('middle', words, onHue(hue)).at(90, 34, 130)),
      iconImg: onFace(loader(40).at(176, 34)),
      desLab2: onFace(text('middle', '', onHue(hue), LEFT).at(200, 34, 60)),
    },
    { width: 270, height: 76 },
  );
const freshButton = workButton('cream', key('CN_525'));
const speedButton = workButton('sky', key('CN_533'));

const SHOP = 406;
const shelf = (i: number) => 44 + 226 * i;
const offers = [0, 1, 2] as const;
const TASK = 712;
/** Words stand between the goods here, so nothing is strewn over the panel. */
const CALM = { ...points, tile: undefined };
export const amazingBoxView = component(
  {},
  stall(
    { theme: CALM, bare: true, full: true, hue: 'lilac' },
    key('CN_656'),
    {
      ...head,
      desLab2: text('label', key('CN_523')).at(MID, ABOUT - 6, 640),
      ...decor(...offers.flatMap((i) => [card(shelf(i), SHOP, 210, 236), cell(112).box(shelf(i) + 49, SHOP + 12)])),
      ...series('rewardIcon', 1, 3, (i) => loader(78).at(shelf(i) + 105, SHOP + 64)),
      ...series('countLab', 1, 3, (i) => text('tiny', '').at(shelf(i) + 105, SHOP + 144, 180)),
      ...series('btn_buy', 1, 3, (i) => use(costBtn4).at(shelf(i) + 105, SHOP + 192)),
      desLab4: text('label', key('CN_522')).at(MID, TASK - 42, 640),
      list: list(amazingBoxItem, 'row', { selection: 'none', columnGap: 16 }).box(44, TASK - 18, 662, 174),
      ...decor(card(44, TASK + 174, 662, 282)),
      img_j: image(bubbleTail)
        .with({ scale: [1, -1] })
        .box(0, TASK + 180),
      ...decor(cell(112).box(72, TASK + 200)),
      rewardIcon: loader(76).at(128, TASK + 256),
      rewardLab: text('tiny', '').at(128, TASK + 328, 140),
      desLab1: text('label', '', undefined, LEFT).at(214, TASK + 214, 440),
      desLab5: text('small', key('CN_347'), SOFT, LEFT).at(214, TASK + 256, 130),
      desLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(214, TASK + 296, 460),
      btn_finish: button('M', 'leaf', key('CN_673'), 220).at(MID, TASK + 402),
      btn_fresh: use(freshButton).at(220, TASK + 402),
      btn_speed: use(speedButton).at(530, TASK + 402),
    },
    ladderButton(),
  ),
  SCREEN,
);
