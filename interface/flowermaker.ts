// The table where flowers are put into vases, and the bed where the bunches are sold.
import * as art from '../content/art/widgets';
import { rightCard } from './common';
import {
  buttonOf,
  component,
  decor,
  FREE,
  graph,
  group,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  onPages,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, faces, onFace, pageArrows, roundButton } from './kit/buttons';
import { bar, cell, field, icon, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { panel, SCREEN, stallBack, stallFront, titleAt, titleImage } from './kit/surfaces';
import { bagIke } from './main/bag';

export const packageId = '28jcftcl';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  flowerMakerNameItem: 'd23w17', btn_more: 'dx1x1b', flowerMakerView: 'f3iei', flowerMakerListItem: 'f3iek',
  flowerMakerInputView: 'f3iel', fmRewardItem: 'osk91f', btn_fmShare: 'osk91g', fm_go: 'pqjd1m',
  flowerMakerShowView: 'shfu10', flowerMakerInputLabel: 'u944m', flowerSoldView: 'up1pv', soldItem: 'up1pz',
};

const STALL = { hue: 'honey' } as const;
const [LOW, MIDDLE, HIGH] = [150, 375, 600];
const COLUMNS = [LOW, MIDDLE, HIGH];

/** The vase and its flowers are layers of one size, which stand on the same spot. */
const layer = (foot: number, width = 476) =>
  loader(width, (width * 300) / 280)
    .box(375, foot, width, (width * 300) / 280)
    .with({ pivot: [0.5, 1, true] });
const layers = (foot: number, width?: number) => ({
  vaseImg: layer(foot, width),
  flowerImg3: layer(foot, width),
  flowerImg2: layer(foot, width),
  flowerImg1: layer(foot, width),
});
/** Wall and table, and the tray before it: their pictures come with the screen. */
const table = {
  loader_img: loader(662, 640).box(44, 180),
  loader_img2: loader(682, 350).box(34, 826),
};
const title = (words: string) => ({
  img_title: titleImage(80),
  titleLab: titleAt(80, words, 260),
  btn_close: closeButton().at(688, 62),
});

// ---- how many
export const flowerMakerInputLabel = component(
  {},
  { ...field(0, 0, 110, 64), numInput: text('head', '1').at(55, 31, 90) },
  { width: 110, height: 64 },
);
const counter = (x: number) => ({
  btn_sub: roundButton(60, 'cream', 'minus').at(x - 106, 1264),
  btn_add: roundButton(60, 'leaf', 'plus').at(x + 106, 1264),
  numInput: use(flowerMakerInputLabel).at(x, 1264),
  numberBox: group(['btn_sub', 'btn_add', 'numInput']),
});
export const flowerMakerInputView = component(
  {},
  {
    bg: panel(70, 420, 610, 440),
    img_title: titleImage(420),
    titleLab: titleAt(420, key('CN_117')),
    noticeLab: text('body', key('CN_118')).at(375, 530, 520),
    ...field(225, 576, 300),
    input: input('', { align: 'center', restrict: '0-9', maxLength: 4 }).at(375, 612, 260, 44),
    cancelBtn: button('L', 'cream', key('CN_120')).at(235, 764),
    sureBtn: button('L', 'leaf', key('CN_119')).at(515, 764),
  },
  SCREEN,
);

// ---- choosing flowers
export const flowerMakerListItem = component(
  {},
  {
    ...decor(cell(112).box(18, 0)),
    iconImg: loader(84).at(74, 54),
    checkImg: image(art.roundFace(40, 'leaf', 'tick')).at(124, 18),
    nameLab: text('name').at(74, 134, 148),
    countLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(122, 92, 90),
  },
  { width: 148, height: 154 },
);
export const flowerMakerNameItem = component(
  {},
  {
    nameBg: image(art.fieldFace()).box(0, 0, 200, 58),
    nameLab: text('name', '', undefined, FREE).box(10, 12, 180, 30),
  },
  { width: 200, height: 62 },
);
export const btn_more = buttonOf(
  {},
  { ...decor(icon('pot', 72).box(24, 0)), iconLoader: loader(120, 40).box(0, 62) },
  { width: 120, height: 104 },
);
/** Tells where a flower comes from, and leads there. */
export const fm_go = component(
  {},
  {
    rect: use(
      component({}, decor(image(art.bubble).box(0, 0, 300, 108).keep('size')), { width: 300, height: 108 }),
    ).box(0, 0),
    desLab: text('small', key('CN_550'), SOFT, LEFT).at(24, 32, 200).untouchable(),
    pathLab: text('name', '', undefined, FREE).box(24, 56, 200, 30).untouchable(),
    img_jt: image(art.markSign('right', 28, '#8B7355'))
      .box(250, 42)
      .untouchable(),
  },
  { width: 300, height: 108, pivot: [0, 0.5, true] },
);
const slotButton = buttonOf(
  {},
  decor(
    image(art.cellFrame(120, 'sand')).box(0, 0).on('button', [0, 2, 4, 5]),
    image(art.cellFrame(120, 'leaf')).box(0, 0).on('button', [1, 3]),
    image(art.markSign('plus', 44, '#C4A570')).at(60, 55),
  ),
  { width: 120, height: 124 },
);
const tail = (x: number) =>
  image(art.bubbleTail)
    .at(x, 982, 44, 27)
    .with({ scale: [1, -1], pivot: [0.5, 0.5] });
const underSlot = component({}, {}, { width: 200, height: 56 });
const openList = component({}, decor(image(art.bubble).box(0, 0, 642, 190)), { width: 642, height: 190 });

export const flowerMakerView = component(
  {},
  {
    bg: graph(1, 1),
    ...stallBack(STALL),
    ...table,
    ...layers(780),
    ...decor(image(art.counterPlate(true)).at(200, 226, 264, 52)),
    vaseNameLab: text('label').at(200, 223, 230),
    searchBox: image(art.fieldFace()).box(424, 192, 266, 66),
    searchInput: input('查找花瓶').box(446, 203, 224, 44),
    ...pageArrows(283, 560),
    ...series('flowerBtn', 1, 3, (i) => use(slotButton).at(COLUMNS[i], 920)),
    ...series('costImg', 1, 3, (i) => loader(88).at(COLUMNS[i], 912).untouchable()),
    ...series('costLab', 1, 3, (i) =>
      rich('label', '', undefined, { lines: 1 }).at(COLUMNS[i], 1008, 180).untouchable(),
    ),
    ...series('flower', 1, 3, (i) => use(underSlot).at(COLUMNS[i], 1008)),
    ...decor(image(art.groove(56)).at(375, 1084, 420, 56)),
    goldIcon: icon('coin', 52).at(206, 1082),
    priceLab: text('label').at(388, 1083, 290),
    goldBox: group(['goldIcon', 'priceLab']),
    selectBg: use(openList).box(54, 988),
    ...series('selectImg', 1, 3, (i) => tail(COLUMNS[i])),
    selectList: list(flowerMakerListItem, 'row', { columnGap: 8, align: 'center', selection: 'none' }).box(
      74,
      1006,
      602,
      158,
    ),
    flowerList: group(['selectBg', 'selectImg1', 'selectImg2', 'selectImg3', 'selectList']),
    nameList: list(flowerMakerNameItem, 'column', { lineGap: 6, selection: 'none' }).box(446, 264, 224, 330),
    ...stallFront(STALL),
    ...title(key('CN_115')),
    btn_more: use(btn_more).at(104, 1262),
    ...counter(336),
    sureBtn: button('L', 'leaf', key('CN_115'), 204).at(602, 1264),
    goRect: use(component({}, {}, SCREEN)).box(0, 0),
    goView: use(fm_go).box(60, 860),
  },
  SCREEN,
);

// ---- the bunch is made
export const fmRewardItem = component({}, slot(96, ['iconLoader', 'countLab']), { width: 96, height: 100 });
export const btn_fmShare = buttonOf(
  { status: ['share', 'video'] },
  {
    ...faces('L', 'honey', 240),
    ...decor(
      onFace(text('big', key('CN_655'), 'honey').at(120, 44, 200)).on('status', 0),
      onFace(icon('video', 52).at(62, 42)).on('status', 1),
      onFace(text('big', key('CN_334'), 'honey').at(142, 44, 130)).on('status', 1),
    ),
  },
  { width: 240, height: 96 },
);
export const flowerMakerShowView = component(
  { showVS: ['alone', 'with a bonus'] },
  {
    ...decor(image(art.softLight).at(375, 470, 900, 900)),
    ...layers(686, 420),
    ...decor(image(art.ribbon).at(375, 168)),
    desLab: text('reward', '', 'petal').at(375, 158, 400),
    desBox: group(['desLab']),
    pb: bar(420, 34).at(375, 730),
    btn_sure: button('L', 'leaf', key('CN_119'), 260).at(375, 812),
    desLab2: text('label', '', 'moss').at(375, 900, 660).on('showVS', 1),
    list: list(fmRewardItem, 'row', { columnGap: 16, align: 'center', selection: 'none' })
      .box(115, 934, 230, 104)
      .on('showVS', 1),
    btn_share: use(btn_fmShare).at(500, 984).on('showVS', 1),
    card: use(rightCard).at(375, 1190),
  },
  SCREEN,
);

// ---- selling
export const soldItem = component(
  { status: ['other', 'chosen'] },
  {
    ...decor(cell(128).box(0, 0).on('status', 0), cell(128, 'leaf').box(0, 0).on('status', 1)),
    ike: use(bagIke).at(64, 58),
    txt_num: text('name', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'] }).at(118, 102, 100),
  },
  { width: 128, height: 136 },
);
export const flowerSoldView = component(
  { status: ['some', 'none'] },
  {
    bg: graph(1, 1),
    ...stallBack(STALL),
    ...table,
    ...layers(780),
    // Without any bunches, the way to them takes the place of price and time.
    ...decor(
      image(art.bubble).at(375, 470, 460, 110).on('status', 1),
      icon('ribbon', 130).at(375, 944).on('status', 1),
      text('body', key('arrangeFirst'), SOFT, { lines: 2 }).at(375, 1076, 560).on('status', 1),
    ),
    noLab: text('body', key('CN_453')).at(375, 468, 400).on('status', 1),
    noBox: group(['noLab']),
    ...onPages('status', 0, {
      flowerList: list(soldItem, 'row', {
        columnGap: 22,
        align: 'center',
        selection: 'none',
        scroll: { direction: 'horizontal', bounce: true, paged: true },
      }).box(160, 860, 430, 142),
      ...pageArrows(273, 926),
      ...decor(image(art.groove(56)).box(156, 1022, 526, 56), image(art.groove(56)).box(156, 1090, 526, 56)),
      desLab: text('small', key('CN_735'), SOFT, LEFT).at(64, 1050, 88),
      iconImg: icon('coin', 48).box(300, 1026),
      txt_price: text('label', '0', undefined, FREE).box(350, 1034, 60, 32),
      upImg: image(art.roundFace(34, 'leaf', 'up')).box(430, 1032),
      desLab2: text('small', key('CN_736'), SOFT, LEFT).at(64, 1118, 88),
      txt_time: text('label', '00:00:00').at(419, 1117, 300),
    }),
    ...stallFront(STALL),
    ...title(key('CN_202')),
    ...onPages('status', 0, counter(206)),
    sureBtn: button('L', 'leaf', key('CN_737'), 280).at(540, 1264),
  },
  SCREEN,
);
