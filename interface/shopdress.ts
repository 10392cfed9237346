import type { Hue } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { com_btn_1 } from './common';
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
  type Part,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, helpButton, roundButton, tab, tabTrack } from './kit/buttons';
import { dialog, stall } from './kit/frames';
import { cell, holder, icon, plainBar, SOFT } from './kit/marks';
import { card, closeAt, dialogPanel, panel, plate, SCREEN, titleAt, titleImage, well } from './kit/surfaces';

export const packageId = '6w55q209';

const tapArea = (width: number, height: number) => use(buttonOf({}, {}, { width, height })).box(0, 0);
const points = (x: number, y: number) => ({
  ...decor(icon('pot', 30).at(x, y)),
  txt_value: text('tiny', '', '#3F8F5A', LEFT).at(x + 18, y, 80),
});

// ---- the panel on the lower edge
export const toftItem = buttonOf(
  { status: ['other', 'current'] },
  {
    ...decor(cell(76, 'sand').box(0, 0).on('status', 0), cell(76, 'leaf').box(0, 0).on('status', 1)),
    loader_img: loader(58).at(38, 36),
  },
  { width: 76, height: 84 },
);
const State = { price: 0, words: 1, worn: 2 } as const;
const face = (hue: Hue, page: number, state: 'normal' | 'disabled' = 'normal') =>
  image(art.buttonFace('S', hue, state))
    .box(0, 0, 140, 60)
    .on('status', page);
export const tileState = buttonOf(
  { status: ['price', 'words', 'worn'] },
  {
    ...decor(face('honey', State.price), face('leaf', State.words), face('cream', State.worn, 'disabled')),
    txt_name: text('name', key('CN_524'), '#8F8069').at(70, 26, 120).on('status', State.worn),
    icon_diamond: icon('gem', 34).at(30, 26),
    icon_gold: icon('coin', 34).at(30, 26),
    txt_count: text('name', '', 'honey').at(84, 26, 84).on('status', State.price),
    desLab: text('name', '', 'leaf').at(70, 26, 120).on('status', State.words),
  },
  { width: 140, height: 60 },
);
export const dressItem = component(
  { selected: ['no', 'yes'] },
  {
    ...decor(card(0, 0, 164, 222)),
    tileImg: loader(92).at(82, 72),
    ...points(22, 20),
    txt_name: text('name', '', undefined, { autoSize: 'height', lines: 1 }).box(8, 116, 148, 34),
    rect: tapArea(164, 152),
    tileState: use(tileState).at(82, 186),
    ...decor(icon('check', 34).at(142, 22).on('selected', 1).untouchable()),
  },
  { width: 164, height: 226 },
);
export const suitItem = component(
  {},
  {
    ...decor(card(0, 0, 330, 300)),
    tileImg: loader(196, 150).at(108, 86),
    txt_name: text('label', '', undefined, { autoSize: 'height', lines: 1 }).box(196, 40, 126, 34),
    txt_count: text('head', '', '#3F8F5A').at(259, 122, 126),
    rect: tapArea(330, 190),
    btn_change: use(com_btn_1).at(165, 238),
    ...decor(text('tiny', '查看套装', SOFT).at(165, 184, 200)),
  },
  { width: 330, height: 304 },
);
export const suitPoints = component(
  {},
  {
    ...decor(panel(0, 0, 300, 92)),
    iconImg: icon('pot', 68).at(48, 40),
    txt_level: text('middle', '', 'leaf').at(48, 46, 60),
    ...decor(text('tiny', '繁荣度', SOFT, LEFT).at(92, 26, 120)),
    txt_value: text('name', '', undefined, LEFT).at(92, 56, 130),
    rect: tapArea(220, 88),
    btn_showHelp: helpButton().at(258, 42),
  },
  { width: 300, height: 96 },
);
const PANEL = { width: 750, height: 412 };
export const dressui = component(
  { button: ['pieces', 'suits'] },
  {
    ...decor(panel(-20, 0, 790, 470).keep('width')),
    ...tabTrack(23, 14, 312),
    tab_0: tab(key('CN_739'), 150).box(29, 19),
    tab_1: tab(key('CN_740'), 150).box(179, 19),
    txt_tip: text('tiny', key('CN_741'), SOFT, LEFT).at(354, 54, 300),
    btn_exit: roundButton(76, 'petal', 'back').at(696, 50).keep('right-right'),
    typeList: list(toftItem, 'row', { columnGap: 8, selection: 'none' })
      .box(24, 98, 726, 88)
      .keep('width')
      .on('button', 0),
    itemList: list(dressItem, 'row', { columnGap: 12, selection: 'none' })
      .box(24, 186, 726, 226)
      .keep('width')
      .on('button', 0),
    suitList: list(suitItem, 'row', { columnGap: 16, selection: 'none' })
      .box(24, 104, 726, 304)
      .keep('width')
      .on('button', 1),
  },
  PANEL,
);
export const dressSelectView = component(
  {},
  { pointsui: use(suitPoints).box(436, 78).keep('right-right'), uicontainer: use(dressui).box(0, 922) },
  { ...SCREEN, opaque: false },
);

// ---- one suit
export const suitRewardStep = buttonOf(
  { status: ['open', 'due', 'taken'] },
  {
    ...decor(
      cell(84, 'sand').box(0, 0).on('status', [0, 2]),
      cell(84, 'honey').box(0, 0).on('status', 1),
      image(art.redPoint).box(66, -8).on('status', 1),
    ),
    iconImg: loader(54).at(42, 38),
    txt_price: text('tiny', '', '#FFFFFF', { stroke: [5, '#6E5140'] }).at(46, 68, 76),
    ...decor(icon('check', 46).at(42, 42).on('status', 2)),
  },
  { width: 84, height: 92 },
);
export const collectProTip = component(
  {},
  {
    ...decor(image(art.chip).at(0, 14, 76, 28)),
    txt_pro_tip: text('tiny', '', '#FFFFFF').at(0, 14, 72),
  },
  { width: 1, height: 28 },
);
export const suitState = component(
  {},
  {
    bg_des: image(art.wellFace).box(0, 0, 148, 34),
    iconLoader: loader(28).at(20, 17),
    txt_des: text('tiny').at(74, 17, 144),
  },
  { width: 148, height: 36 },
);
export const suitItem2 = buttonOf(
  { status: ['owned', 'missing'] },
  {
    ...decor(card(0, 0, 154, 204)),
    tileImg: loader(88).at(77, 52),
    txt_name: text('tiny').at(77, 109, 146),
    ...points(56, 139),
    uistate: use(suitState).box(3, 156).on('status', 1),
    ...decor(icon('check', 36).at(77, 175).on('status', 0)),
  },
  { width: 154, height: 208 },
);
const STEP = (k: number) => 190 + k * 146;
/** The pieces move down for the rewards of a suit that has some. */
const PIECES = { bare: 500, rewarded: 616 };
export const toftSuitView = component(
  { rewards: ['none', 'some'] },
  stall(
    { hue: 'lilac' },
    '',
    {
      // The sheet behind the headings moves down with the pieces, and this stays in its place.
      ...decor(graph(698, 170, '#FFFAEF').box(26, 60)),
      bg: well(44, 146, 300, 230),
      loader_img: loader(280, 214).at(194, 260),
      txt_des: text('small', '', undefined, { align: 'left', lines: 4 }).box(364, 186, 344, 150),
      desLab: text('label', key('CN_743'), undefined, LEFT).at(48, 410, 130),
      proBar: plainBar(466, 30).box(200, 396),
      // It moves along the bar.
      progressTip: use(collectProTip).box(200, 397),
      txt_tip: text('small', key('CN_742'), SOFT)
        .at(375, PIECES.bare - 32, 640)
        .on('rewards', { xy: [null, [55, PIECES.rewarded - 50]] }),
      toftList: list(suitItem2, 'flowRow', { lineGap: 12, columnGap: 15, selection: 'none' })
        .box(44, PIECES.bare, 662, 1182 - PIECES.bare)
        .on('rewards', { xy: [null, [44, PIECES.rewarded]], size: [null, [662, 1182 - PIECES.rewarded]] }),
    },
    {
      ...series('rew_', 0, 4, (k) => use(suitRewardStep).at(STEP(k), 490)),
      ...series('step_', 0, 4, (k) => text('tiny', '', SOFT).at(STEP(k), 552, 90)),
      btn_show: button('L', 'leaf', '整套试一试', 320).at(375, 1264),
    },
  ),
  SCREEN,
);
const bottom = {
  _board: panel(75, 1130, 600, 150),
  btn_suit: button('L', 'leaf', key('CN_660')).at(515, 1196),
  btn_exit: button('L', 'cream', key('CN_744')).at(235, 1196),
};
export const suitPreviewView = component(
  {},
  {
    ...Object.fromEntries(Object.entries(plate(375, 130, 420)).map(([_, part], i) => [`_top${i}`, part as Part])),
    txt_name: text('middle', '', 'leaf').at(375, 128, 380),
    topGroup: group(['_top0', '_top1', '_top2', 'txt_name']),
    ...bottom,
    buttomGroup: group(Object.keys(bottom)),
  },
  { ...SCREEN, opaque: false },
);

// ---- dialogs
export const toftBuyAlertView = component(
  {},
  {
    ...dialog({ top: 400, height: 510 }, key('CN_575'), { title: 'name_title' }),
    ...decor(cell(144, 'sand').at(375, 540)),
    tileImg: loader(112).at(375, 536),
    txt_name: text('head').at(375, 642, 480),
    txt_des: rich('body', '', undefined, { lines: 1 }).at(375, 696, 520),
    btn_canel: button('L', 'cream', key('CN_120')).at(235, 808),
    btn_buy: button('L', 'honey', key('CN_186')).at(515, 808),
  },
  SCREEN,
);
export const ruleDesView = component(
  {},
  {
    ruleLab: rich('small', key('CN_688'), undefined, {
      ...LEFT,
      lines: 1,
      autoSize: 'height',
      valign: 'top',
      leading: 14,
    }).box(0, 0, 540, 30),
  },
  { width: 540, height: 40 },
);
export const dressHelpDes = component(
  {},
  { view: use(ruleDesView).box(0, 0) },
  { width: 540, height: 150, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
export const shopDressHelpItem = component(
  {},
  {
    ...decor(card(0, 0, 570, 66)),
    levelLab: text('name', '', '#3F8F5A').at(52, 30, 80),
    valueLab: text('small').at(180, 30, 160),
    desLab: text('small').at(416, 30, 290),
  },
  { width: 570, height: 72 },
);
export const shopDressHelpView = component(
  {},
  {
    ...dialogPanel(180, 1000, 650, 320),
    titleLab: titleAt(180, key('CN_687'), 260),
    btn_close: closeAt(180, 650),
    desLab: text('head', key('CN_689'), undefined, LEFT).at(90, 264, 500),
    rule: use(dressHelpDes).box(105, 294),
    desLab4: text('head', key('CN_695'), undefined, LEFT).at(90, 464, 500),
    desLab1: text('tiny', key('CN_404'), SOFT).at(142, 506, 90),
    desLab2: text('tiny', key('CN_690'), SOFT).at(270, 506, 160),
    desLab3: text('tiny', key('CN_691'), SOFT).at(506, 506, 260),
    // All eight levels are seen at once.
    list: list(shopDressHelpItem, 'column', { lineGap: 6, selection: 'none' }).box(90, 526, 570, 620),
  },
  SCREEN,
);
export const dressUpgradeView = component(
  {},
  {
    effectContainer: holder(375, 560),
    bg: panel(70, 420, 610, 460),
    img_title: titleImage(420).hidden(),
    ...plate(375, 420, 280),
    titleLab: titleAt(420, key('CN_794')),
    ...decor(icon('pot', 120).at(225, 556), icon('pot', 150).at(525, 546)),
    levelLab1: text('big', '', 'leaf').at(225, 566, 90),
    ...decor(image(art.markSign('right', 60, '#6FBB5F')).at(375, 560)),
    levelLab2: text('title', '', 'leaf').at(525, 560, 100),
    desLab: text('body', '', undefined, { lines: 2 }).at(375, 680, 520),
    btn_sure: button('L', 'leaf', key('CN_119')).at(375, 790),
    btn_close: closeAt(420),
  },
  SCREEN,
);
export const dressAlertView = component(
  {},
  {
    ...dialogPanel(400, 510),
    img_title: titleImage(400).hidden(),
    ...decor(text('title', '新装饰', 'leaf').at(375, 397, 220), cell(180, 'sand').at(375, 570)),
    loader_item: loader(144).at(375, 564),
    txt_title: text('head').at(375, 698, 480),
    btn_go: button('L', 'honey', key('CN_119')).at(375, 808),
    btn_close: closeAt(400),
  },
  SCREEN,
);
