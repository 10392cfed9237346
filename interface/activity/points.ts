// Events whose points come from daily work: goals, a hundred flowers, boxes with a task each.
import type { Hue } from '../../content/art/colours';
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
import { clock } from '../kit/controls';
import { DIALOG, dialog, stall } from '../kit/frames';
import { cell, icon, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const CENTRE = { align: 'center', lines: 1, valign: 'middle' } as const;
/** Between what is given and what it brings. */
const NEXT = roundFace(44, 'cream', 'right', 'normal');

/** The picture on top, with the time and the points that are left; the ladder of all points is behind the left button. */
const head = {
  bgLoader: loader(662, 230).box(44, 126),
  ...clock(MID, 166, [], 340),
  lastLab: text('sign', '', '#FFFFFF').at(MID + 14, 166, 290),
  ...decor(card(225, 200, 300, 64)),
  desLab3: text('label', '', undefined, FREE).box(244, 212, 100, 40),
  iconImg: loader(44).box(350, 208),
  countLab: text('label', '', 'honey', FREE).box(400, 212, 100, 40),
  btn_left: button('M', 'honey', key('CN_656')).at(144, 312),
};

/** What the points are for is written on it. */
const words = (x: number, width: number) => decor(card(x, 274, width, 74));

/** A pack that can be bought now and then. */
const PACK = 962;
const pack = {
  ...decor(card(44, PACK, 662, 212), cell(100).box(72, PACK + 62), cell(100).box(190, PACK + 62)),
  desLab2: text('label', key('CN_658'), undefined, LEFT).at(72, PACK + 34, 400),
  rewardIcon1: loader(68).at(122, PACK + 108),
  rewardIcon2: loader(68).at(240, PACK + 108),
  countLab1: text('tiny', '').at(122, PACK + 184, 110),
  countLab2: text('tiny', '').at(240, PACK + 184, 110),
  zkLoader: loader(90, 90).at(360, PACK + 110),
  btn_buy: use(costBtn2).at(560, PACK + 76),
  btn_fresh: use(costBtn4).at(602, PACK + 158),
  timeBox: icon('clock', 30).at(432, PACK + 156),
  timeLab: text('label', '', undefined, LEFT).at(454, PACK + 156, 80),
};
const goodsList = <D extends typeof goalItem | typeof hunddadAdurorItem>(item: D) =>
  list(item, 'column', { selection: 'none' }).box(44, 366, 662, 584) as ReturnType<typeof list<D>>;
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
export const goalView = component(
  {},
  stall({ hue: 'honey' }, key('CN_656'), {
    ...head,
    ...words(236, 456),
    desLab4: text('label', '').at(464, 296, 440),
    desLab: text('small', key('CN_707'), SOFT).at(464, 330, 440),
    list: goodsList(goalItem),
    ...pack,
  }),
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
    ...decor(
      card(0, 0, 662, 142),
      cell(92).box(28, 12),
      image(NEXT).at(158, 58),
      cell(92).box(196, 12),
      cell(92).box(304, 12),
    ),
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
  stall({ hue: 'petal' }, key('CN_656'), {
    ...head,
    btn_right: button('M', 'leaf', key('CN_657')).at(606, 312),
    ...words(240, 270),
    desLab: rich('tiny', '', SOFT, { align: 'center', lines: 2, valign: 'middle' }).at(MID, 312, 250),
    list: goodsList(hunddadAdurorItem),
    ...pack,
  }),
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
const HUES = ['cream', 'leaf', 'sky', 'lilac', 'petal', 'honey'] as const;
export const amazingBoxItem = component(
  { status: ['locked', 'green', 'blue', 'violet', 'red', 'gold'] },
  {
    ...decor(
      ...HUES.map((hue, page) => cell(150, hue).box(5, 0).on('status', page)),
      icon('lock', 62).at(80, 56).on('status', 0),
    ),
    iconLoader: loader(96).at(80, 70).on('status', [1, 2, 3, 4, 5]),
    rect: graph(160, 160, '#FFFFFF', 0).box(0, 0),
    gouImg: image(tickFace(true)).at(132, 24).untouchable(),
    btn_do: use(costBtn4).at(80, 122).on('status', 0),
  },
  { width: 160, height: 170 },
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
const speedButton = workButton('honey', key('CN_533'));

const SHOP = 366;
const shelf = (i: number) => 44 + 226 * i;
const offers = [0, 1, 2] as const;
const TASK = 690;
export const amazingBoxView = component(
  {},
  stall({ hue: 'lilac' }, key('CN_656'), {
    ...head,
    ...words(236, 456),
    desLab2: text('label', key('CN_523')).at(464, 312, 440),
    ...decor(...offers.flatMap((i) => [card(shelf(i), SHOP, 210, 246), cell(112).box(shelf(i) + 49, SHOP + 18)])),
    ...series('rewardIcon', 1, 3, (i) => loader(78).at(shelf(i) + 105, SHOP + 70)),
    ...series('countLab', 1, 3, (i) => text('tiny', '').at(shelf(i) + 105, SHOP + 150, 180)),
    ...series('btn_buy', 1, 3, (i) => use(costBtn4).at(shelf(i) + 105, SHOP + 200)),
    desLab4: text('label', key('CN_522')).at(MID, TASK - 42, 640),
    list: list(amazingBoxItem, 'row', { selection: 'none', columnGap: 26 }).box(109, TASK - 10, 540, 174),
    ...decor(card(44, TASK + 190, 662, 290)),
    img_j: image(bubbleTail)
      .with({ scale: [1, -1] })
      .box(0, TASK + 192),
    ...decor(cell(112).box(72, TASK + 222)),
    rewardIcon: loader(76).at(128, TASK + 278),
    rewardLab: text('tiny', '').at(128, TASK + 350, 140),
    desLab1: text('label', '', undefined, LEFT).at(214, TASK + 236, 440),
    desLab5: text('small', key('CN_347'), SOFT, LEFT).at(214, TASK + 280, 130),
    desLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(214, TASK + 320, 460),
    btn_finish: button('M', 'leaf', key('CN_673'), 220).at(MID, TASK + 428),
    btn_fresh: use(freshButton).at(220, TASK + 428),
    btn_speed: use(speedButton).at(530, TASK + 428),
  }),
  SCREEN,
);
