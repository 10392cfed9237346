// The month card of the garden: its tiers and tasks, what it costs, its flowers, and points for sale.
import { goldCard } from '../content/art/leaguePictures';
import { CARD_SCENE } from '../content/art/offerPictures';
import { stamp } from '../content/art/rewards';
import { optionSheet, shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { btn_recharge2 } from './common';
import {
  buttonOf,
  component,
  decor,
  graph,
  group,
  image,
  key,
  LEFT,
  list,
  loader,
  onPages,
  type Part,
  RIGHT,
  rich,
  text,
  use,
} from './dsl';
import { button, faces, helpButton, onFace, pageArrows, roundButton, tab } from './kit/buttons';
import { clock } from './kit/controls';
import { DIALOG, dialog } from './kit/frames';
import { cell, holder, icon, redPoint, SOFT } from './kit/marks';
import { CLAIM, slot } from './kit/slots';
import { card, plate, SCREEN, stallClose, titleAt } from './kit/surfaces';

export const packageId = 'yk4ma87v';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  bigMonthCardBuyView: 'ibjo26', bigMonthCardExpView: 't10pv', bigMonthCardFlowerView: 'phsw2v',
  bigMonthCardItem: 'ibjo1z', bigMonthCardReward1: 'z3qur', bigMonthCardReward2: 'z3qus',
  bigMonthCardTaskItem: 'ibjo25', bigMonthCardTaskReward: 'ibjo24',
};

const MID = 375;

// ---- the tiers
const rewardPages = { status: CLAIM, lock: ['with the card', 'free'] };
const reward = {
  ...slot(92, ['lightImg', 'img_light', 'iconImg', 'countLab', 'maskImg', 'gouImg'], { by: 'status' }),
  lockImg: icon('lock', 36).at(84, 10).on('lock', 0),
};
export const bigMonthCardReward1 = component(
  rewardPages,
  { ...reward, nameLab: text('tiny', '', 'moss').at(46, 104, 130).hidden() },
  { width: 92, height: 100 },
);
export const bigMonthCardReward2 = component(rewardPages, reward, { width: 92, height: 100 });
/** A tier hangs on the line at the left. */
const KNOT = 70;
export const bigMonthCardItem = component(
  {},
  {
    ...decor(card(132, 6, 530, 118), image(art.chip).at(KNOT, 90, 92, 32)),
    iconLoader: loader(64).at(KNOT, 46),
    levelLab: text('tiny', '', '#FFFFFF').at(KNOT, 89, 84),
    reward1: use(bigMonthCardReward1).at(266, 63),
    reward2: use(bigMonthCardReward2).at(520, 63),
    lockImg: icon('lock', 36).at(KNOT + 40, 20),
  },
  { width: 662, height: 130 },
);

// ---- the tasks
export const bigMonthCardTaskReward = component({}, slot(64, ['iconImg', 'countLab']), {
  width: 64,
  height: 70,
});
export const bigMonthCardTaskItem = component(
  {},
  {
    ...decor(card(0, 0, 630, 148), cell(96).box(16, 22)),
    iconLoader: loader(68).at(64, 66),
    nameLab: text('label', '', undefined, LEFT).box(130, 12, 300, 38),
    desLab: text('small', '', SOFT, LEFT).box(130, 46, 300, 32),
    desLab1: text('small', '', SOFT, LEFT).box(130, 94, 70, 32),
    reward0: use(bigMonthCardTaskReward)
      .box(200, 80)
      .with({ scale: [0.86, 0.86] }),
    reward1: use(bigMonthCardTaskReward)
      .box(268, 80)
      .with({ scale: [0.86, 0.86] }),
    countLab: rich('label', '', undefined, { ...RIGHT, lines: 1, valign: 'middle' }).box(430, 12, 178, 40),
    countBox: group(['countLab']),
    btn_go: button('M', 'leaf', key('CN_552'), 150).at(532, 96),
    ylqImg: image(stamp(key('CN_140'))).at(532, 66),
  },
  { width: 630, height: 154 },
);

// ---- the card itself. Its head stays at the top of the window and its foot at the lower edge; the middle grows.
const REWARDS = 0;
const TASKS = 1;
const HEAD = 531;
const FOOT = 1097;
/** Buttons whose words are pictures. */
const wordButton = buttonOf(
  {},
  { ...faces('L', 'petal', 260), nameLoader: onFace(loader(190, 50).at(130, 44)) },
  { width: 260, height: 96 },
);
const headParts = {
  topLoader: loader(CARD_SCENE.width, CARD_SCENE.height).box(44, 126),
  buyLoader: holder(220, 236),
  img_buy: loader(340, 54).at(512, 170),
  btn_buy: use(wordButton).at(540, 252),
  ...clock(148, 373, ['timeLab'], 208),
  // Under the picture.
  pointsBg: image(art.counterPlate(true)).at(480, 374, 364, 50),
  pointsSign: icon('medalSilver', 52).at(304, 374),
  pointsLab: text('small', '积分', SOFT, LEFT).at(338, 373, 60),
  levelLab: text('label').at(480, 373, 160),
  btn_exp: roundButton(48, 'leaf', 'plus').at(664, 374),
  tabTrack: image(art.tabTrack).box(44, 412, 662, 76),
  tab1: tab(key('CN_508'), 325).box(50, 417),
  tab2: tab(key('CN_509'), 325).box(375, 417),
  redPoint1: redPoint().box(346, 410).hidden(),
  ...onPages('status', REWARDS, {
    img_normal: loader(150, 36).at(310, 512),
    img_high: loader(150, 36).at(564, 512),
  }),
};
const footParts = onPages('status', REWARDS, {
  finalBg: image(goldCard).box(44, FOOT, 662, 220),
  img_final: loader(220, 46).at(200, FOOT + 62),
  img_light: image(shine)
    .at(438, FOOT + 106, 210, 210)
    .with({ pivot: [0.5, 0.5] }),
  finalCell: cell(136, 'honey').at(438, FOOT + 100),
  iconImg: loader(92).at(438, FOOT + 94),
  countLab: text('label', '', '#FFFFFF', { ...RIGHT, stroke: [6, '#6E5140'] }).at(496, FOOT + 144, 110),
  ylqImg: image(stamp(key('CN_140')))
    .at(438, FOOT + 100)
    .hidden(),
  desLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(200, FOOT + 128, 270),
  getRect: graph(150, 150).at(438, FOOT + 100),
  btn_flower: button('M', 'cream', '看花', 130).at(614, FOOT + 104),
});
export const bigMonthCardView = component(
  { status: ['rewards', 'tasks'] },
  {
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0),
    bgImg: image(optionSheet).box(20, 0, 710, SCREEN.height),
    bgBox: group(['bgImg']),
    img_line: image(art.barTrack(16))
      .box(44 + KNOT - 8, HEAD, 16, 634)
      .on('status', REWARDS),
    rewardList: list(bigMonthCardItem, 'column', { lineGap: 6, selection: 'none' })
      .box(44, 554, 662, 543)
      .on('status', REWARDS),
    ...onPages('status', TASKS, {
      ...decor(text('label', '做任务，攒积分，赢大奖').at(MID, 528, 560)),
      taskBg: image(art.wellFace).box(44, 571, 662, 747),
      taskDes: text('label').at(MID, 617, 560),
      taskList: list(bigMonthCardTaskItem, 'column', { lineGap: 6, selection: 'none' }).box(60, 663, 630, 634),
    }),
    awning: image(art.awningPicture('honey', 'full')).box(MID - 378, 0),
    ...plate(MID, 80, 320),
    titleLab: titleAt(80, key('CN_383'), 260),
    btn_help: helpButton().at(66, 76),
    btn_close: stallClose({ hue: 'honey' }),
    ...headParts,
    topBox: group(['awning', 'titleLab', 'btn_help', 'btn_close', ...Object.keys(headParts)]),
    ...footParts,
    downBox: group(Object.keys(footParts)),
  },
  SCREEN,
);

// ---- what the card costs and gives
const BUY = 150;
const gift = <N extends 1 | 2 | 3>(n: N, x: number, y: number) =>
  ({
    ...decor(cell(120, 'honey').at(x, y)),
    [`rewardLoader${n}`]: loader(80).at(x, y - 4),
    [`rewardLab${n}`]: text('label').at(x, y + 86, 160),
  }) as Record<`rewardLoader${N}`, Part<'loader'>> & Record<`rewardLab${N}`, Part<'text'>>;
/** What takes the place of a flower has an amount. */
const instead = (x: number) => text('label', '', '#FFFFFF', { stroke: [5, '#6E5140'] }).at(x, BUY + 722, 130);
export const bigMonthCardBuyView = component(
  {},
  {
    ...dialog({ top: BUY, height: 1010, width: 650 }, key('CN_385')),
    rewardLoader: loader(602, 246).box(74, BUY + 62),
    img_now: loader(240, 44).at(MID, BUY + 342),
    ...gift(1, 185, BUY + 436),
    ...gift(2, MID, BUY + 436),
    ...gift(3, 565, BUY + 436),
    img_rate: loader(240, 44).at(MID, BUY + 576),
    ...decor(cell(136, 'petal').at(265, BUY + 676), cell(136, 'petal').at(485, BUY + 676)),
    rewardLoader4: loader(92).at(265, BUY + 671),
    rewardLoader5: loader(92).at(485, BUY + 671),
    rewardLab4: instead(265),
    rewardLab5: instead(485),
    levelLab1: text('small', '', SOFT).at(265, BUY + 768, 200),
    levelLab2: text('small', '', SOFT).at(485, BUY + 768, 200),
    desLab2: rich('small', key('CN_516'), SOFT, { lines: 2, valign: 'middle' }).at(MID, BUY + 828, 560),
    btn_do: use(btn_recharge2).at(MID, BUY + 930),
  },
  SCREEN,
);

// ---- its flowers
const FLOWER = 150;
export const bigMonthCardFlowerView = component(
  {},
  {
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0),
    ...dialog({ top: FLOWER, height: 786 }),
    ...decor(image(art.wellFace).box(94, FLOWER + 64, 562, 510)),
    // As large as in the book.
    bg_vase: loader(240).box(255, 431),
    loader_flower: loader(380).box(185, 291),
    desLab: text('head', '').at(MID, FLOWER + 614, 400),
    ...pageArrows(265, FLOWER + 319, 76),
    btn_go: button('L', 'leaf', key('CN_2124'), 280).at(MID, FLOWER + 702),
  },
  SCREEN,
);

// ---- points for sale
const { top: POINTS } = DIALOG.low;
export const bigMonthCardExpView = component(
  {},
  {
    ...dialog(DIALOG.low, key('CN_388')),
    ...decor(cell(136, 'honey').at(MID, POINTS + 146)),
    iconLoader: loader(92).at(MID, POINTS + 141),
    countLab: text('head').at(MID, POINTS + 240, 200),
    sureBtn: use(btn_recharge2).at(MID, POINTS + 324),
  },
  SCREEN,
);
