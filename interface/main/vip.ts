// The VIP card, and the present that a VIP gets every day.

import { thingSign } from '../../content/art/vipPictures';
import { btn_recharge2 } from '../common';
import { component, decor, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { dialog } from '../kit/frames';
import { icon, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const picture = (top: number, height: number) =>
  loader(566, height, undefined, { fill: 'scaleFree' }).box(92, top + 62);

// ---- the card
const CARD = { top: 180, height: 970 };
/** One of its rights, as high as its words. */
export const vipShowItem = component(
  {},
  {
    desLab: rich('small', '', undefined, { ...LEFT, size: 25, lines: 1, autoSize: 'height', valign: 'top' }).box(
      10,
      6,
      520,
      34,
    ),
  },
  { width: 540, height: 46 },
);
const BENEFIT = CARD.top + 384;
const benefit = (i: number) => 92 + i * 192;
const middle = (i: number) => benefit(i) + 91;
const about = (i: number, words: string) => text('tiny', words, SOFT).at(middle(i), BENEFIT + 122, 170);
const value = (i: number) => text('label').at(middle(i), BENEFIT + 90, 170);
export const vipView = component(
  {},
  {
    ...dialog(CARD, key('CN_733')),
    bgLoader: picture(CARD.top, 300),
    dayLoader: loader(320, 64).at(MID, CARD.top + 104),
    ...decor(...[0, 1, 2].map((i) => card(benefit(i), BENEFIT, 182, 146))),
    ...decor(icon('drop', 56).at(middle(0), BENEFIT + 42), icon('exp', 56).at(middle(1), BENEFIT + 42)),
    waterLab: value(0),
    expLab: value(1),
    rewardIcon: loader(56).at(middle(2), BENEFIT + 42),
    rewardLab: value(2),
    ...decor(about(0, key('VP_007')), about(1, key('VP_006')), about(2, key('VP_008'))),
    list: list(vipShowItem, 'column', { selection: 'none', lineGap: 0 }).box(105, BENEFIT + 166, 540, 244),
    timeLab: text('small', '', SOFT).at(MID, BENEFIT + 436, 500),
    btn_buy: use(btn_recharge2).at(MID, BENEFIT + 508),
  },
  SCREEN,
);

// ---- the present of the day
/** What a VIP may do, each with its sign; the first is a page of the controller. */
const SIGNS = ['seeds', 'can', 'feedQuick', 'shovel', 'gift2', 'drop', 'star'] as const;
export const vipPItem = component(
  { status: SIGNS },
  {
    ...decor(card(0, 0, 268, 72), ...SIGNS.map((sign, i) => image(thingSign(sign, 54)).at(40, 34).on('status', i))),
    nameLab: text('small', '', undefined, LEFT).at(76, 34, 128),
    desLab: text('name', '', '#2F7A4B', { align: 'right' }).at(256, 34, 70),
  },
  { width: 268, height: 76 },
);
const GIFT = { top: 170, height: 960 };
export const vipPrivilegeView = component(
  {},
  {
    ...dialog(GIFT, key('CN_733')),
    bgLoader: picture(GIFT.top, 270),
    timeLab: text('sign', '', '#FFFFFF', { stroke: [6, '#4C7A3C'] }).at(MID, GIFT.top + 96, 500),
    desLab: text('body', key('CN_253')).at(MID, GIFT.top + 368, 540),
    list: list(vipPItem, 'flowRow', { lineGap: 8, columnGap: 12, align: 'center', selection: 'none' }).box(
      101,
      GIFT.top + 400,
      548,
      332,
    ),
    ...slot(104, ['iconLoader', 'countLab'], { x: 190, y: GIFT.top + 776 }),
    btn_get: button('L', 'honey', key('CN_334'), 260).at(450, GIFT.top + 830),
  },
  SCREEN,
);
