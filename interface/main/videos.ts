// What rewarded videos bring, and the cards that spare them.

import { rightCardPicture } from '../../content/art/rechargePictures';
import { btn_recharge1, btn_recharge2, btn_video_common, btn_video_common2, rightCard } from '../common';
import { component, decor, graph, image, key, list, loader, text, use } from '../dsl';
import { button, closeButton } from '../kit/buttons';
import { clock } from '../kit/controls';
import { dialog } from '../kit/frames';
import { icon, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const picture = (top: number, height = 300) => loader(566, height, undefined, { fill: 'scaleFree' }).box(92, top + 62);

// ---- twice the income for a while
const INCOME = { top: 210, height: 870 };
const WAY = 620;
export const videoIncomeView = component(
  { status: ['none', 'double', 'free'] },
  {
    ...dialog(INCOME, key('CN_261')),
    img_video: picture(INCOME.top),
    img_word: loader(330, 76).at(MID, INCOME.top + 112),
    desLab: text('small', key('CN_229'), SOFT).at(MID, INCOME.top + 386, 540),
    ...decor(card(92, WAY, 275, 400), card(383, WAY, 275, 400), icon('video', 104).at(229, WAY + 84)),
    desLab1: text('small', key('CN_903'), undefined, { lines: 3 }).at(229, WAY + 210, 240),
    btn_video: use(btn_video_common)
      .at(229, WAY + 334)
      .on('status', 0),
    ...decor(
      text('head', key('video_running'), '#2F7A4B')
        .at(229, WAY + 334, 230)
        .on('status', { visible: [1, 2], xy: [null, [109, WAY + 272], null] }),
    ),
    doubleLab: text('head', '', '#2F7A4B')
      .at(229, WAY + 334, 230)
      .on('status', 1),
    icon_free: loader(120).at(520, WAY + 84),
    icon_30: loader(84, 44).at(596, WAY + 34),
    desLab2: text('small', key('CN_904'), undefined, { lines: 2 }).at(520, WAY + 190, 240),
    freeLab: text('tiny', '', SOFT).at(520, WAY + 256, 250),
    btn_buy: use(btn_recharge1).at(520, WAY + 334),
  },
  SCREEN,
);

// ---- one thing for a video, beside the card that spares it
const ONE = { top: 260, height: 590 };
const thing = slot(130, ['iconLoader', 'countLab'], { x: MID - 65, y: ONE.top + 226 });
const oneReward = {
  ...dialog(ONE),
  bgLoader: picture(ONE.top, 320),
  ...thing,
  desLab: text('body').at(MID, ONE.top + 424, 540),
};
const spared = { rightCard: use(rightCard).at(MID, ONE.top + ONE.height + 150) };
export const videoRabbitView = component(
  {},
  { ...oneReward, btn_video: use(btn_video_common2).at(MID, ONE.top + 508), ...spared },
  SCREEN,
);
export const ballonView = component(
  {},
  {
    ...oneReward,
    btn_video: use(btn_video_common2).at(MID, ONE.top + 508),
    btn_get: button('L', 'honey', key('CN_334'), 260).at(MID, ONE.top + 508),
    ...spared,
  },
  SCREEN,
);

// ---- the card
const CARD = { top: 200, height: 900 };
export const rightCardItem = component({}, slot(110, ['iconImg', 'countLab']), { width: 110, height: 118 });
const EXTRA = CARD.top + 590;
export const rightCardExtra = component(
  {},
  {
    ...decor(card(0, 0, 540, 130)),
    ...slot(92, ['iconImg', 'countLab'], { x: 20, y: 16 }),
    desLab: text('small', '', undefined, { lines: 2 }).at(326, 40, 380),
    ...clock(326, 98, ['timeLab']),
  },
  { width: 540, height: 130 },
);
export const rightCardView = component(
  {},
  {
    ...dialog(CARD),
    bgLoader: picture(CARD.top, 330),
    ...decor(image(rightCardPicture(1.5)).at(MID, CARD.top + 262)),
    wordLoader: loader(330, 76).at(MID, CARD.top + 116),
    zkLoader: loader(100, 70).at(600, CARD.top + 116),
    desLab: text('body', key('CN_2123')).at(MID, CARD.top + 424, 540),
    list: list(rightCardItem, 'row', { columnGap: 24, selection: 'none', align: 'center' }).box(
      105,
      CARD.top + 456,
      540,
      124,
    ),
    extra: use(rightCardExtra).box(105, EXTRA),
    btn_buy: use(btn_recharge2).at(MID, CARD.top + 806),
  },
  SCREEN,
);

// ---- a film over the whole window
export const videoView = component(
  {},
  {
    blackRect: graph(750, 1334, '#000000').box(0, 0),
    // The film lies over it as soon as it is there.
    ...decor(
      icon('video', 140).at(MID, 600),
      text('label', '影片还在路上，先回花园逛逛吧', '#FFFFFF').at(MID, 730, 600),
    ),
    btn_close: closeButton().at(60, 60),
  },
  SCREEN,
);
