import type { TextKeys } from '../build/texts';
// What is ordered: at the order building, by customers, by the train and in the timed challenge.
import { counter, meadow } from '../content/art/orderScenes';
import * as art from '../content/art/widgets';
import { costBtn3 } from './common';
import { buttonOf, component, decor, FREE, group, image, key, LEFT, list, loader, rich, text, use } from './dsl';
import { button, closeButton, plain } from './kit/buttons';
import { dialog, stall } from './kit/frames';
import { cell, icon, iconLoader, qualityCell, SOFT } from './kit/marks';
import {
  bubble,
  card,
  dialogPanel,
  plate,
  SCREEN,
  stallBack,
  stallClose,
  stallFront,
  titleAt,
  titleImage,
  well,
} from './kit/surfaces';

export const packageId = 'kd3w7orq';

const MID = 375;
const upMark = () => image(art.roundFace(36, 'leaf', 'up'));

// ---- cells
export const orderCostItem = component(
  {},
  {
    ...decor(card(0, 0, 192, 250)),
    ...qualityCell(24, 14, 144),
    iconImg: loader(100).at(96, 82),
    nameLab: text('name').at(96, 184, 176),
    countLab: rich('label', '', undefined, { lines: 1 }).at(96, 220, 176),
    checkImg: image(art.roundFace(48, 'leaf', 'tick')).at(162, 28),
  },
  { width: 192, height: 262 },
);
/** The amount alone, or the raised one with what it comes from. */
export const orderRewardItem = component(
  {},
  {
    iconImg: loader(62).at(38, 56),
    rewardLab: text('head', '', undefined, FREE).box(76, 39, 76, 34),
    addLab: text('small', '', SOFT, FREE).box(154, 43, 100, 28),
    rewardLab2: text('head', '', undefined, LEFT).at(76, 56, 200),
    upImg: upMark().at(272, 54),
  },
  { width: 294, height: 112 },
);
/** Amounts on sunk paper. */
const rewardsAt = (y: number) => ({
  ...decor(well(71, y, 608, 116)),
  rewardList: list(orderRewardItem, 'row', { columnGap: 4, selection: 'none' }).box(79, y + 2, 592, 112),
});
const heading = (y: number, words: keyof TextKeys = 'CN_125') =>
  text('label', key(words), undefined, LEFT).at(75, y, 300);

// ---- the order building
const ORDER = { hue: 'honey', size: 'small', y: 300, foot: 930 } as const;
export const orderView = component(
  {},
  stall(
    ORDER,
    key('funName_14'),
    {
      noLab: text('body', key('CN_414'), SOFT).at(MID, 570, 560),
      costList: list(orderCostItem, 'row', { columnGap: 16, align: 'center', selection: 'none' }).box(
        71,
        446,
        608,
        266,
      ),
      desLab2: heading(742),
      ...rewardsAt(770),
    },
    {
      sureBtn: button('L', 'leaf', '提交', 320).at(MID, 1004),
    },
  ),
  SCREEN,
);

// ---- a customer
export const btn_goto = buttonOf(
  {},
  {
    btn: use(plain('S', 'cream', 156))
      .box(0, 0)
      .untouchable(),
    iconLoader: loader(110, 36).at(78, 26),
  },
  { width: 156, height: 60 },
);
const CUSTOMER = { hue: 'sky', size: 'small', y: 150, foot: 1076 } as const;
/** Vase and flowers are layers of one size. */
const layer = () => loader(336, 360).box(368, 400);
export const orderNpcView = component(
  {},
  stall(
    CUSTOMER,
    key('funName_23'),
    {
      desLab: text('label').at(MID, 310, 522),
      ...decor(image(meadow(608, 502)).box(71, 344)),
      img_light: loader(400).at(536, 580),
      roleImg: loader(236, 280).box(94, 496),
      ...decor(image(counter(608)).box(71, 742)),
      vaseImg: layer(),
      flowerImg3: layer(),
      flowerImg2: layer(),
      flowerImg1: layer(),
      ...bubble(93, 364, 330, 112, 212),
      roleLab: text('body', '', undefined, { ...LEFT, lines: 2, size: 26, leading: 12, valign: 'middle' }).box(
        119,
        374,
        282,
        88,
      ),
      ...decor(card(400, 780, 92, 52)),
      countLab: rich('label', '', undefined, { lines: 1 }).at(446, 803, 88),
      btn_goto: use(btn_goto).at(582, 808),
      desLab2: heading(886),
      ...rewardsAt(914),
    },
    {
      cancelBtn: button('L', 'cream', key('CN_161'), 220).at(204, 1150),
      sureBtn: button('L', 'leaf', key('CN_121'), 320).at(508, 1150),
    },
  ),
  SCREEN,
);

// ---- the train of the flower market
/** Words for a free exchange, a sign and an amount for a paid one. */
export const freshBtn = buttonOf(
  {},
  {
    btn: use(plain('L', 'cream', 236))
      .box(0, 0)
      .untouchable(),
    costIcon: iconLoader('gem', 48).at(60, 43),
    costLab: text('middle', '', undefined, FREE).at(90, 44, 100),
  },
  { width: 236, height: 96 },
);
const MARKET = { hue: 'petal', size: 'small', y: 190, foot: 940 } as const;
export const orderShopView = component(
  { showTime: ['no', 'yes'] },
  {
    ...stallBack(MARKET),
    desLab: rich('label', '', undefined, { lines: 1 }).at(MID, 350, 520),
    bg: image(meadow(608, 338)).box(71, 384),
    img_light: loader(340).at(MID, 500),
    ...decor(image(counter(608)).box(71, 618)),
    ...decor(image(art.chip).at(MID, 412, 340, 36).on('showTime', 1)),
    timeLab: text('name', key('CN_135'), '#FFFFFF', FREE).box(215, 397, 180, 30).on('showTime', 1),
    timeLab2: text('name', '', '#FFFFFF', FREE).box(395, 397, 120, 30).on('showTime', 1),
    iconImg: loader(210, 210, undefined, { valign: 'bottom' }).box(270, 422),
    ...decor(card(185, 645, 380, 56)),
    nameLab: text('label').at(280, 672, 170),
    countLab: rich('label', '', undefined, { lines: 1 }).at(460, 672, 190),
    countBox: group(['nameLab', 'countLab']),
    desLab3: heading(758, 'CN_134'),
    ...rewardsAt(786),
    rewardBox: group(['desLab3', 'rewardList']),
    ...stallFront(MARKET),
    ...plate(MID, 270, 280),
    img_title: titleImage(270).hidden(),
    titleLab: text('title', key('funName_34'), 'leaf').at(MID, 267, 220),
    btn_close: stallClose(MARKET),
    freshBtn: use(freshBtn).box(122, 966),
    sureBtn: button('L', 'leaf', '提交', 236).box(392, 966),
  },
  SCREEN,
);

// ---- the timed challenge
const CHALLENGE = { hue: 'honey', size: 'small', y: 240, foot: 930 } as const;
const gain = (x: number, y: number, n: 1 | 2) =>
  ({
    [`iconLoader${n}`]: iconLoader(n === 1 ? 'coin' : 'exp', 62).at(x + 38, y),
    [`rewardLab${n}`]: text('head', '0', undefined, LEFT).at(x + 82, y, 180),
  }) as Record<`iconLoader${1 | 2}`, ReturnType<typeof loader>> & Record<`rewardLab${1 | 2}`, ReturnType<typeof text>>;
const gains = (y: number, left: number, step: number) => {
  const [gold, exp] = [gain(left, y, 1), gain(left + step, y, 2)];
  return {
    iconLoader1: gold.iconLoader1,
    iconLoader2: exp.iconLoader2,
    rewardLab1: gold.rewardLab1,
    rewardLab2: exp.rewardLab2,
  };
};
export const superOrderView = component(
  {},
  stall(
    CHALLENGE,
    key('CN_471'),
    {
      ...decor(
        card(71, 438, 608, 250),
        cell(180).at(190, 558),
        image(art.chip).at(150, 400, 150, 44),
        icon('clock', 32).at(102, 400),
        icon('order', 44).at(560, 400),
      ),
      timeLab: text('label', '00:00', '#FFFFFF').at(166, 399, 96),
      countsLab: text('head', '', undefined, LEFT).at(590, 400, 90),
      iconImg: loader(124).at(190, 552),
      nameLab: text('head', '', undefined, LEFT).at(310, 500, 340),
      countLab: rich('head', '', undefined, { ...LEFT, lines: 1 }).at(310, 546, 340),
      ...decor(text('small', '已提交', SOFT, LEFT).at(310, 610, 80)),
      timesLab: text('label', 'x0', undefined, LEFT).at(384, 610, 80),
      desLab: text('label', '', '#EF8A3C', LEFT).at(476, 610, 180),
      desLab2: text('label', key('CN_125'), undefined, LEFT).at(75, 736, 600),
      ...decor(well(71, 764, 608, 116)),
      ...gains(820, 83, 296),
    },
    {
      btn_fresh: button('L', 'cream', key('CN_472'), 220).at(204, 1004),
      btn_complete: button('L', 'leaf', key('CN_515'), 320).at(508, 1004),
    },
  ),
  SCREEN,
);
export const superOrderRewardView = component(
  {},
  {
    ...dialog({ top: 400, height: 500 }, key('CN_125'), { title: 'name_title', close: 'closeBtn' }),
    desLab1: text('label', key('CN_898'), SOFT, LEFT).at(130, 504, 300),
    countLab1: text('head', '', undefined, { align: 'right' }).at(620, 504, 220),
    desLab2: text('label', key('CN_899'), SOFT, LEFT).at(130, 560, 300),
    countLab2: text('head', '', '#EF8A3C', { align: 'right' }).at(620, 560, 220),
    ...decor(well(110, 606, 530, 116)),
    ...gains(662, 122, 260),
    btn_ok: button('L', 'honey', key('CN_334'), 300).at(MID, 804),
  },
  SCREEN,
);
export const superOrderTipView = component(
  {},
  {
    ...dialogPanel(450, 400),
    titleLab: titleAt(450, key('CN_575')),
    desLab: rich('body', '', undefined, { lines: 3 }).at(MID, 610, 520),
    btn_cancel: button('L', 'cream', key('CN_901'), 220).at(220, 756),
    btn_cost: use(costBtn3).at(500, 756),
    btnClose: closeButton().at(664, 466),
  },
  SCREEN,
);
