// The flowers that the guild asks its members for.
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { component, decor, group, image, input, key, LEFT, list, loader, RIGHT, rich, text } from '../dsl';
import { button, pageArrows, roundButton } from '../kit/buttons';
import { picker } from '../kit/controls';
import { DIALOG, dialog, listDialog, longList, stall } from '../kit/frames';
import { cell, field, groove, icon, qualityCell, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, panel, SCREEN, titlePlate } from '../kit/surfaces';

const MID = 375;
const WIDTH = 662;
const line = { lines: 1, valign: 'middle' } as const;

export const guildBuyItem = component(
  {},
  {
    ...decor(card(0, 0, WIDTH, 132)),
    ...slot(100, ['iconImg'], { x: 18, y: 12 }),
    ...groove(140, 38, 158, 52),
    countLab: rich('label', '', undefined, line).at(219, 64, 146),
    rewardIcon: loader(52).at(346, 64),
    rewardLab: text('label', '', undefined, LEFT).at(380, 65, 80),
    btn_do: button('M', 'leaf', '', 170).at(556, 64),
  },
  { width: WIDTH, height: 136 },
);
const nothing = { noImg: icon('order', 180).at(MID, 600), noLab: text('label', key('CN_598'), SOFT).at(MID, 740, 500) };
export const guildBuyView = component(
  {},
  stall(
    { theme: guild, hue: 'petal' },
    key('CN_420'),
    {
      desLab: text('label', key('CN_433'), SOFT).at(MID, 178, 600),
      list: longList(guildBuyItem, 214),
      ...nothing,
      noBox: group(Object.keys(nothing)),
    },
    {
      count_bg: image(art.groove(54, 'cream')).box(60, 1235, 300, 54),
      countLab: rich('label', '', undefined, line).at(210, 1262, 270),
      btn_setting: button('L', 'cream', key('CN_434'), 250).at(560, 1262),
      btn_record: roundButton(60, 'cream', 'help').at(84, 1262).hidden(),
      btn_add: roundButton(60, 'leaf', 'plus').at(MID, 1262).hidden(),
    },
  ),
  SCREEN,
);

// ---- the cells
const CELL = { width: 176, height: 208 };
const words = { des_bg: image(art.groove(40)).box(12, 154, 152, 40), desLab: text('small').at(88, 174, 140) };
export const guildBuyItem2 = component(
  {},
  {
    ...decor(card(0, 0, CELL.width, CELL.height)),
    lockImg: icon('lock', 72).at(88, 96),
    addImg: image(art.roundFace(60, 'leaf', 'plus')).at(88, 82),
    iconImg: loader(92).at(88, 62),
    countLab: rich('name', '', undefined, line).at(88, 130, 156),
    ...words,
    desBox: group(Object.keys(words)),
  },
  CELL,
);
const CELLS = { top: 250, height: 830 };
export const guildBuySettingView = component(
  {},
  {
    ...dialog(CELLS, key('CN_434')),
    list: list(guildBuyItem2, 'page', { columns: 3, lines: 3, columnGap: 11, lineGap: 14, selection: 'none' }).box(
      100,
      CELLS.top + 78,
      550,
      652,
    ),
    ...pageArrows(105, CELLS.top + 776),
    pageLab: text('label').at(MID, CELLS.top + 776, 120),
    countLab: text('small')
      .at(MID, CELLS.top + 776, 10)
      .hidden(),
  },
  SCREEN,
);

// ---- what a cell asks for
export const guildBuyChooseItem = component(
  {},
  {
    ...decor(card(0, 0, 152, 220)),
    ...slot(112, ['iconImg', 'countLab'], { x: 20, y: 14 }),
    btn_do: button('S', 'leaf', '', 120).at(76, 176),
  },
  { width: 152, height: 224 },
);
const CHOICE = { ...DIALOG.high, width: 710 };
export const guildBuyChooseView = component(
  {},
  listDialog(CHOICE, key('CN_209'), {
    ...field(60, CHOICE.top + 74, 630),
    input: input('搜索花名', { maxLength: 10 }).box(86, CHOICE.top + 90, 576, 44),
    list: list(guildBuyChooseItem, 'flowRow', { lineGap: 14, columnGap: 14, selection: 'none' }).box(
      50,
      CHOICE.top + 164,
      650,
      CHOICE.height - 196,
    ),
  }),
  SCREEN,
);

const ASK = { top: 350, height: 620 };
export const guildBuyShowView = component(
  {},
  {
    ...dialog(ASK, key('CN_436')),
    ...qualityCell(MID - 72, ASK.top + 76, 144),
    iconImg: loader(100).at(MID, ASK.top + 144),
    ...picker(ASK.top + 308, ['btn_sub', 'buyLab', 'btn_add', 'btn_max', 'maxLab']),
    ...groove(150, ASK.top + 406, 450, 60),
    desLab: rich('label', '', undefined, line).at(MID, ASK.top + 436, 430),
    btn_do: button('L', 'leaf', key('CN_121'), 280).at(MID, ASK.top + 538),
  },
  SCREEN,
);

// ---- giving, and asking no more
const GIVE = { top: 350, height: 640 };
export const guildBuyCommitView = component(
  {},
  {
    ...dialog(GIVE),
    maxLab: rich('head', '', undefined, line).at(MID, GIVE.top + 92, 400),
    ...decor(cell(150).at(MID, GIVE.top + 214)),
    iconImg: loader(104).at(MID, GIVE.top + 206),
    ...decor(text('small', key('guildBuy_have'), SOFT, RIGHT).at(MID + 42, GIVE.top + 316, 250)),
    countLab: rich('label', '', undefined, { ...line, ...LEFT }).at(MID + 56, GIVE.top + 316, 180),
    ...groove(180, GIVE.top + 352, 390, 70),
    ...decor(text('label', '得到', SOFT, LEFT).at(212, GIVE.top + 387, 80)),
    rewardIcon: loader(52).at(360, GIVE.top + 386),
    rewardLab: text('head', '', undefined, LEFT).at(396, GIVE.top + 387, 120),
    ...decor(text('small', key('guildBuy_left'), SOFT, RIGHT).at(MID + 20, GIVE.top + 456, 300)),
    timesLab: text('small', '', SOFT, LEFT).at(MID + 30, GIVE.top + 456, 120),
    btn_get: button('L', 'cream', key('CN_487'), 230).at(245, GIVE.top + 546),
    btn_do: button('L', 'leaf', '', 230).at(505, GIVE.top + 546),
  },
  SCREEN,
);

const DOWN = { top: 480, height: 360 };
export const guildBuyDownView = component(
  {},
  {
    bg: panel(70, DOWN.top, 610, DOWN.height),
    ...titlePlate(MID, DOWN.top, 280, '撤下收购'),
    numLab: rich('head', '', undefined, line).at(MID, DOWN.top + 100, 520),
    desLab: rich('label', '', undefined, { lines: 2, valign: 'middle' }).at(MID, DOWN.top + 168, 520),
    btn_cancel: button('L', 'cream', key('CN_120'), 230).at(245, DOWN.top + 272),
    btn_sure: button('L', 'leaf', key('CN_119'), 230).at(505, DOWN.top + 272),
  },
  SCREEN,
);
