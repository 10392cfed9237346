// The mailbox, and a letter out of it.
import { closedLetter, emptyBox, openLetter } from '../content/art/mailPictures';
import { tickFace } from '../content/art/widgets';
import { buttonOf, component, decor, image, key, LEFT, list, loader, RIGHT, text, use } from './dsl';
import { button } from './kit/buttons';
import { dialog, longList, stall } from './kit/frames';
import { cell, redPoint, SOFT } from './kit/marks';
import { card, SCREEN } from './kit/surfaces';

const MID = 375;

export const mailItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 130)),
    icon1: image(closedLetter).at(72, 62),
    icon2: image(openLetter).at(72, 62),
    titleLab: text('head', '', undefined, LEFT).at(138, 44, 350),
    desLab: text('small', '', SOFT, LEFT).at(138, 88, 290),
    deleteLab: text('tiny', '', SOFT, { ...RIGHT, bold: false }).at(636, 96, 200),
    getImg: loader(132, 64).at(560, 48),
    redPoint: redPoint().box(640, -4),
  },
  { width: 662, height: 134 },
);
export const mailTipBox = component(
  {},
  { ...decor(image(emptyBox).at(250, 100)), desLab: text('label', key('CN_353'), SOFT).at(250, 240, 500) },
  { width: 500, height: 270 },
);
export const mailView = component(
  {},
  stall(
    { hue: 'sky' },
    key('CN_352'),
    { tipBox: use(mailTipBox).at(MID, 560), mailList: longList(mailItem) },
    {
      btn_left: button('L', 'cream', key('CN_355'), 270).at(215, 1262),
      btn_right: button('L', 'leaf', key('CN_354'), 270).at(535, 1262),
    },
  ),
  SCREEN,
);

export const mailDes = component(
  {},
  {
    desLab: text('body', '', undefined, { ...LEFT, autoSize: 'height', valign: 'top', leading: 14 }).box(0, 0, 470, 40),
  },
  { width: 470, height: 330, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
export const mailRewardItem = component(
  { status: ['to claim', 'taken'] },
  {
    ...decor(cell(104).box(0, 0)),
    bgImg: loader(104, 108, undefined, { valign: 'top' }).box(0, 0),
    iconImg: loader(68).at(52, 48),
    countLab: text('tiny', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'], size: 21 }).at(94, 84, 90),
    ...decor(image(tickFace(true)).at(52, 52).on('status', 1)),
  },
  { width: 104, height: 108 },
);
export const mailInfoView = component(
  {},
  {
    ...dialog({ top: 170, height: 1010 }),
    // Without anything else in the letter the sheet is longer, and what stands on it goes with its foot.
    paper: card(110, 246, 530, 500),
    titleLab: text('title', '', 'leaf').at(MID, 167, 220),
    des: use(mailDes).box(140, 274).keepTo('paper', 'height'),
    nameLab: text('label', '', undefined, RIGHT).at(610, 660, 440).keepTo('paper', 'bottom-bottom'),
    dateLab: text('small', '', SOFT, RIGHT).at(610, 702, 300).keepTo('paper', 'bottom-bottom'),
    fjLab: text('label', key('CN_597')).at(MID, 780, 300),
    // Room for two rows: an event may owe many things.
    items: list(mailRewardItem, 'flowRow', {
      align: 'center',
      valign: 'middle',
      selection: 'none',
      columnGap: 18,
      lineGap: 8,
    }).box(110, 806, 530, 228),
    codeLoader: loader(200).at(MID, 920),
    noticeClick: use(buttonOf({}, {}, { width: 200, height: 200 })).at(MID, 920),
    btn_sure: button('L', 'leaf', '', 280).at(MID, 1100),
  },
  SCREEN,
);
