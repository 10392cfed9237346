// The book of flowers and vases: its pages, and the pages of one flower and one vase.
import * as own from '../content/art/bookWidgets';
import { C, HUE } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { star_state, starGroup } from './common';
import {
  buttonOf,
  component,
  decor,
  FREE,
  type Gear,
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
import { button, closeButton, helpButton, pageArrows, plain, roundButton, tab, tabTrack } from './kit/buttons';
import { filterBox, ownedFilter, qualityFilter } from './kit/filters';
import { cell, counter, holder, icon, iconLoader, SOFT } from './kit/marks';
import {
  closeAt,
  panel,
  card as paper,
  plate,
  SCREEN,
  stallBack,
  stallFront,
  titleAt,
  titleImage,
} from './kit/surfaces';

export const packageId = 'tcas4v16';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  vaseShowView: 'fybn24', vaseflowerShowView: 'qh1b1p',
};

const STALL = { hue: 'lilac' } as const;
const CARD = { width: 212, height: 276 };
/** What is scaled stays in its place. */
const MIDDLE = { pivot: [0.5, 0.5] };

export const pictures = own.kindSigns;

// ---- cards
/** Empty, taken, not there yet, ready to take. */
export const giftBox = buttonOf(
  { status: 4 },
  {
    ...decor(
      icon('gift', 56).box(0, 0).on('status', [0, 3]),
      icon('gift', 56).box(0, 0).with({ alpha: 0.45 }).on('status', 2),
      image(art.roundFace(44, 'leaf', 'tick'))
        .box(6, 6)
        .on('status', 1),
      image(art.redPoint).box(36, -4).on('status', 3),
    ),
  },
  { width: 56, height: 56 },
);
const lock = (on?: [string, number]) => {
  const parts = {
    lockbg: graph(194, 150, '#F1E4C8', 0.74).box(9, 9),
    lockicon: icon('lock', 52).at(106, 66),
    txt_lock: text('sign', '', '#8B7355').at(106, 122, 182),
  };
  if (on) for (const part of Object.values(parts)) (part as Part).on(...on);
  return parts;
};
const rareBadge = component(
  {},
  decor(image(art.badge('#EF8A3C')).box(0, 0, 72, 40), text('tiny', '绝版', '#FFFFFF').at(36, 19, 60)),
  { width: 72, height: 40 },
);
export const flowerItem = component(
  { status: ['locked', 'grown'], showLevel: ['no', 'yes'], showGift: ['no', 'yes'] },
  {
    loader_bg: loader(232, 300).box(-10, -4),
    loader_flower: loader(140).at(106, 86).with(MIDDLE),
    aniShow: holder(106, 150),
    ...lock(['status', 0]),
    ...decor(image(own.levelCoin).at(32, 34).on('showLevel', 1)),
    txt_level: text('tiny', '', 'moss').at(32, 32, 40).on('showLevel', 1),
    starGroup2: use(starGroup).box(166, 18),
    img_jb: use(rareBadge).at(44, 156).hidden(),
    txt_name: text('name').at(106, 184, 190),
    loader_seedBg: loader(172, 42).box(20, 208),
    loader_seed: loader(48).at(44, 228),
    txt_num: text('tiny').at(110, 229, 92),
    uplv: image(art.roundFace(34, 'leaf', 'up')).at(172, 229),
    giftBox: use(giftBox).at(40, 38).on('showGift', 1),
  },
  CARD,
);
export const vaseItem = component(
  {},
  {
    ...decor(image(own.vaseFrame).box(0, 0)),
    loader_flower: loader(132).at(106, 82).with(MIDDLE),
    lock: group(['lockbg', 'lockicon', 'txt_lock']),
    ...lock(),
    txt_name: text('name').at(106, 184, 190),
    ...decor(image(art.groove(42)).box(46, 208, 120, 42), icon('daisy', 34).at(68, 230)),
    txt_num: text('tiny').at(118, 229, 76),
    giftBox: use(giftBox).at(176, 36),
    overIcon: use(component({}, { iconLoader: loader(96, 40).box(0, 0) })).at(158, 30),
  },
  CARD,
);

// ---- the book
const page = component({}, {}, { width: 700, height: 885 });
export const flowerPages = component(
  {},
  {
    /** What leaves the panel is not seen. */
    sheet: graph(690, 890, '#FFFFFF').box(37, 0),
    mouseTab: use(component({}, {}, { width: 699, height: 888 })).box(29, 0),
    flowerPage_0: use(page).box(-719, 0).untouchable(),
    flowerPage_1: use(page).box(29, 0).untouchable(),
    flowerPage_2: use(page).box(748, 0).untouchable(),
  },
  { width: 764, height: 890, mask: 'sheet' },
);
export const Vicon_page = component(
  {},
  { ...decor(image(art.pageDot(false)).at(15, 20)), yesImg: image(art.pageDot(true)).at(15, 20) },
  { width: 30, height: 40 },
);
export const vaseCheckBox = filterBox();
export const vaseFilter = qualityFilter(vaseCheckBox, '搜索花名');
export const vaseFilter2 = ownedFilter(vaseCheckBox, '查找花瓶');

/** Tabs that stand in place of a title. */
const titleTab = buttonOf(
  {},
  {
    ...decor(
      image(art.plateFace('cream')).box(0, 4, 204, 80).on('button', [0, 2, 4]),
      image(art.plateFace()).box(0, 0, 204, 88).on('button', [1, 3, 5]),
    ),
    title: text('big')
      .at(102, 41, 170)
      .with({ color: C.dull, stroke: [7, '#FFF8E7'] })
      .on('button', { color: [null, C.white, null, C.white], stroke: [null, HUE.leaf.rim, null, HUE.leaf.rim] }),
  },
  { width: 204, height: 92, button: { mode: 'radio' } },
);

export const vaseBookView = component(
  {},
  {
    bg_up: image(own.canopy).box(-130, 0),
    bg_down: image(own.hedge).box(-130, 984),
    ...stallBack(STALL),
    ...counter(44, 146, 'flowerSign', 'txt_flower', 'cosmos', true, 150),
    ...counter(204, 146, 'starSign', 'txt_star', 'star', true, 150),
    vaseList: list(vaseItem, 'page', { columns: 3, lines: 3, columnGap: 15, lineGap: 14, selection: 'none' }).box(
      42,
      212,
      681,
      870,
    ),
    flowerPages: use(flowerPages).box(-7, 197),
    btn_showHelp: helpButton().at(676, 170),
    ...pageArrows(149, 1128),
    pageList: list(Vicon_page, 'row', { columnGap: 0, align: 'center', selection: 'single' }).box(276, 1108, 198, 40),
    ...stallFront(STALL),
    ...decor(
      image(art.plateLeaves)
        .at(150, 84)
        .with({ scale: [-1, 1], pivot: [0.5, 0.5] }),
      image(art.plateLeaves).at(600, 84),
    ),
    tab_0: use(titleTab, key('CN_328')).box(167, 36),
    tab_1: use(titleTab, key('CN_201')).box(379, 36),
    btn_back: roundButton(88, 'cream', 'back').at(88, 1264),
    btn_select: button('M', 'cream', key('CN_517'), 204).at(604, 1264),
    rect: use(component({}, {}, SCREEN)).box(0, 0),
    filterBox1: use(vaseFilter).box(328, 780),
    filterBox2: use(vaseFilter2).box(328, 944),
  },
  SCREEN,
);

// ---- the pages of one flower
export const vaseFlowerBox = component(
  {},
  {
    bg_vase: loader(240).box(0, 0),
    loader_flower: loader(380).box(185, 85),
    sk_container: holder(375, 430),
  },
  { width: 750, height: 460 },
);
export const flowerShowPage = component({}, { item_0: use(vaseFlowerBox).box(0, 0) }, { width: 750, height: 460 });
export const flowerShowPages = component(
  {},
  {
    sheet: graph(690, 460, '#FFFFFF').box(30, 0),
    mouseTab: use(component({}, {}, { width: 690, height: 460 })).box(30, 0),
    item_0: use(flowerShowPage).box(-765, 0),
    item_1: use(flowerShowPage).box(0, 0),
    item_2: use(flowerShowPage).box(765, 0),
  },
  { width: 750, height: 460, mask: 'sheet' },
);
/** No button of the toolkit: those turn their page by themselves when they are pressed or greyed. */
export const btn_uplevel = component(
  { button: ['open', 'highest'] },
  {
    ...decor(
      image(art.buttonFace('L', 'honey', 'normal'))
        .box(0, 0, 320, 96)
        .on('button', 0),
      image(art.buttonFace('L', 'honey', 'disabled'))
        .box(0, 0, 320, 96)
        .on('button', 1),
    ),
    txt_des: text('middle', key('CN_642'), 'honey', FREE).box(50, 24, 70, 36).on('button', 0),
    iconImg: icon('coin', 46).box(140, 20).on('button', 0),
    txt_upCount: text('middle', '', 'honey', FREE).box(190, 24, 70, 36).on('button', 0),
    desLab2: text('middle', key('CN_538'), '#8F8069').at(160, 44, 260).on('button', 1),
  },
  { width: 320, height: 96 },
);
export const btn_fm = buttonOf(
  {},
  { ...decor(icon('scissors', 72).box(14, -6)), iconLoader: loader(100, 36).box(0, 70) },
  { width: 100, height: 102 },
);
export const vflowerMonthItem = component(
  {},
  { ...decor(image(art.filterFace(true)).box(0, 0, 84, 57)), desLab: text('sign', '', 'leaf').at(42, 25, 74) },
  { width: 84, height: 62 },
);
/** The price stands alone in the middle once nothing but the price is missing. */
const lifted = (x: number, y: number): Gear => ({ xy: [[x, y], [x, y - 20], null] });
export const vaseStarItem = component(
  { status: ['locked', 'can open', 'open'] },
  {
    ...decor(paper(0, 0, 620, 100)),
    star: use(star_state)
      .at(44, 46)
      .with({ scale: [1.5, 1.5], pivot: [0.5, 0.5] }),
    desLab1: rich('name', '', undefined, { lines: 1, align: 'left', valign: 'middle' })
      .box(88, 10, 330, 36)
      .on('status', { xy: [null, null, [88, 30]] }),
    desLab2: text('small', key('CN_219'), SOFT, FREE)
      .box(88, 52, 100, 30)
      .on('status', [0, 1])
      .on('status', lifted(88, 52)),
    iconImg: loader(34).box(200, 48).on('status', [0, 1]).on('status', lifted(200, 48)),
    desLab3: text('name', '', undefined, FREE).box(240, 50, 60, 30).on('status', [0, 1]).on('status', lifted(240, 50)),
    btn_do: use({ ...plain('S', 'leaf', 150) }).at(526, 46),
  },
  { width: 620, height: 104 },
);

const TOP = 690;
const [LEFT_EDGE, ROW] = [64, 64];
/** A value now and at the next level. The words that name it are a picture. */
const growth = (i: number) => TOP + 106 + i * ROW;
const grown = (i: number) => ({
  ...decor(image(art.groove(52)).box(LEFT_EDGE, growth(i) - 26, 622, 52)),
  [`v${i + 1}Loader`]: loader(150, 34, undefined, { align: 'left' }).box(84, growth(i) - 17),
  [`txt_p${i + 1}`]: text('label').at(330, growth(i), 120),
  [`img_p${i + 1}`]: image(art.markSign('right', 30, C.leaf)).at(450, growth(i)),
  [`txt_p${i + 1}${i + 1}`]: rich('label', '', undefined, { lines: 1 }).at(570, growth(i), 130),
});
const milestone = (i: number) => {
  const y = TOP + 112 + i * 86;
  return {
    ...decor(image(art.groove(64)).box(LEFT_EDGE, y - 34, 622, 68)),
    [`v${i + 6}Loader`]: loader(150, 34, undefined, { align: 'left' }).box(84, y - 17),
    [`txt_b${i + 1}`]: text('name', '', undefined, LEFT).box(244, y - 22, 430, 44),
  };
};
const material = (i: number) => ({
  ...decor(cell(128).at(166 + i * 210, TOP + 186)),
  [`loader_${i}`]: loader(90).at(166 + i * 210, TOP + 180),
  [`txt_n${i + 1}`]: text('name').at(166 + i * 210, TOP + 280, 190),
  [`txt_m${i + 1}`]: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(166 + i * 210, TOP + 318, 190),
});
const many = (count: number, draw: (i: number) => object, on?: number) => {
  const parts = Object.assign({}, ...Array.from({ length: count }, (_, i) => draw(i))) as Record<string, Part>;
  if (on !== undefined) for (const part of Object.values(parts)) part.on('button', on);
  return parts;
};
const numbered = (name: string, count: number, ending = '') =>
  Array.from({ length: count }, (_, i) => `${name}${i + 1}${ending}`);
/** Parts that show on one page of the lower half. */
const onPage = <P extends Record<string, Part<any, any>>>(number: number, parts: P): P => {
  for (const part of Object.values(parts)) part.on('button', number);
  return parts;
};
type Text = ReturnType<typeof text>;
type Loader = ReturnType<typeof loader>;
type Rich = ReturnType<typeof rich>;
type Image = ReturnType<typeof image>;
type Growth = Record<`v${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}Loader`, Loader> &
  Record<`txt_p${1 | 2 | 3 | 4 | 5}` | `txt_b${1 | 2 | 3 | 4 | 5}` | `txt_n${1 | 2 | 3}`, Text> &
  Record<`txt_p${11 | 22 | 33 | 44 | 55}` | `txt_m${1 | 2 | 3}`, Rich> &
  Record<`img_p${1 | 2 | 3 | 4 | 5}`, Image> &
  Record<`loader_${0 | 1 | 2}`, Loader>;

export const vaseflowerShowView = component(
  { button: ['breeding', 'growth', 'levels', 'stars', 'kind'], showJB: ['common', 'rare'] },
  {
    ...decor(panel(20, 90, 710, 1150)),
    img_bg: loader(674, 548, undefined, { fill: 'scaleNoBorder' }).box(38, 108),
    ...decor(image(own.roundMat).box(34, 104, 682, 556)),
    flowerPages: use(flowerShowPages).box(0, 110),
    icon_state: icon('lock', 90).at(375, 430),
    ...decor(image(own.softPlate).box(38, 584, 674, 72)),
    ...plate(375, 100, 320),
    name_bg: image(art.plateFace()).at(375, 100, 320, 88).hidden(),
    txt_name: text('title', '', 'leaf').at(375, 97, 260),
    txt_des: text('label').at(375, 619, 500),
    desBg: image(art.badge('#EF8A3C')).box(48, 160, 100, 40).on('showJB', 1),
    desLab: text('tiny', '', '#FFFFFF', FREE).box(63, 167, 60, 26).on('showJB', 1),
    starGroup: use(starGroup)
      .at(672, 250)
      .with({ scale: [1.4, 1.4], pivot: [0.5, 0.5] }),
    coinLoader: loader(46).at(84, 536),
    txt_gold: text('label', '', 'moss', LEFT).at(112, 536, 76),
    expLoader: loader(46).at(206, 536),
    txt_exp: text('label', '', 'moss', LEFT).at(234, 536, 76),
    resGroup: group(['coinLoader', 'txt_gold', 'expLoader', 'txt_exp']),
    levelBg: image(own.levelCoin).at(78, 244, 55, 58).on('button', [1, 2, 3, 4]),
    levelLab: text('label', '', 'moss').at(78, 242, 50),
    ...pageArrows(297, 380),
    btn_change: roundButton(60, 'cream', 'sort').at(672, 446),
    btn_fm: use(btn_fm).at(656, 526),
    btn_share: button('S', 'cream', key('CN_655'), 120).at(112, 470),

    ...decor(image(art.tabTrack).box(44, TOP - 28, 662, 76)),
    tab_cul: tab(key('CN_611'), 160)
      .box(50, TOP - 23)
      .on('button', 0),
    tab_1: tab(key('CN_457'), 160)
      .box(50, TOP - 23)
      .on('button', [1, 2, 3, 4]),
    tab_2: tab(key('CN_458'), 160)
      .box(213, TOP - 23)
      .on('button', [1, 2, 3, 4]),
    tab_3: tab(key('CN_610'), 160)
      .box(376, TOP - 23)
      .on('button', [1, 2, 3, 4]),
    tab_4: tab(key('CN_2113'), 160)
      .box(539, TOP - 23)
      .on('button', [1, 2, 3, 4]),

    ...(many(3, material, 0) as {}),
    ...(many(5, grown, 1) as {}),
    ...(many(5, milestone, 2) as {}),
    ...({} as Growth),
    ...onPage(0, { btn_goto: button('L', 'leaf', key('CN_394'), 300).at(375, 1150) }),
    ...onPage(1, {
      seedLoader: iconLoader(undefined, 64).at(110, 1150),
      seedLab: rich('label', '', undefined, { lines: 1, align: 'left', valign: 'middle' }).box(154, 1128, 180, 44),
      btn_uplevel: use(btn_uplevel).at(530, 1154),
    }),
    ...onPage(3, {
      desLab1: text('small', key('CN_612'), SOFT).at(350, TOP + 92, 520),
      btn_starHelp: helpButton().at(664, TOP + 92),
      starList: list(vaseStarItem, 'column', { lineGap: 10, selection: 'none', scroll: null }).box(
        65,
        TOP + 130,
        620,
        340,
      ),
    }),
    ...onPage(4, {
      ...decor(paper(64, TOP + 72, 622, 196)),
      idesLab2: text('name', key('CN_407'), SOFT, LEFT).at(88, TOP + 124, 80),
      typeLoader: loader(64).at(206, TOP + 122),
      typeLab: text('label', '', undefined, LEFT).at(248, TOP + 124, 110),
      idesLab3: text('name', key('CN_464'), SOFT, LEFT).at(378, TOP + 124, 80),
      colorLoader: loader(56).at(486, TOP + 122),
      colorLab: text('label', '', undefined, LEFT).at(526, TOP + 124, 80),
      ibtn_help: helpButton().at(644, TOP + 122),
      idesLab1: text('name', key('CN_440'), SOFT, LEFT).at(88, TOP + 214, 80),
      ilist: list(vflowerMonthItem, 'row', { columnGap: 8, selection: 'none' }).box(172, TOP + 186, 490, 62),
      ...decor(paper(64, TOP + 296, 622, 200), icon('daisy', 56).at(375, TOP + 348)),
      idesLab: text('body', '', undefined, { lines: 2 }).at(375, TOP + 426, 570),
    }),
    btn_back: closeButton().at(700, 110),
    // What belongs together
    topBox: group(['name_bg', 'txt_name']),
    middleBox: group(['btn_left', 'btn_right', 'btn_change']),
    downBox: group(['tab_1', 'tab_2', 'tab_3', 'tab_4']),
    cul: group([...numbered('txt_n', 3), ...numbered('txt_m', 3), 'loader_0', 'loader_1', 'loader_2', 'btn_goto']),
    level: group(['levelBg', 'levelLab']),
    info: group([...numbered('v', 5, 'Loader'), ...numbered('txt_p', 5), ...numbered('img_p', 5)]),
    levelinfo: group(numbered('txt_b', 5)),
    seedBox: group(['seedLoader', 'seedLab']),
    star: group(['desLab1', 'btn_starHelp', 'starList']),
  },
  SCREEN,
);

// ---- the page of one vase
export const vaseRewardAll = buttonOf(
  { status: ['open', 'taken'] },
  {
    btn_diomand: icon('gem', 72).at(48, 42),
    txt_count: text('name', '', 'sky').at(60, 84, 80),
    img_ylq: use(component({}, { iconLoader: loader(96, 40).box(0, 0) }))
      .at(48, 46)
      .on('status', 1),
  },
  { width: 96, height: 104 },
);
export const vaseShowView = component(
  { status: 3 },
  {
    ...stallBack(STALL),
    img_bg: loader(690, 500, undefined, { fill: 'scaleNoBorder' }).box(30, 120),
    // The wall ends in a skirting board.
    ...decor(graph(690, 18, '#D9A066').box(30, 612), graph(690, 12, '#F3CB93').box(30, 612)),
    ...decor(image(own.vaseShelf).at(375, 560)),
    loader_flower: loader(320).at(375, 394),
    icon_state: icon('lock', 90).at(375, 420),
    nameBg: image(own.softPlate).box(44, 176, 258, 56),
    txt_name: text('head', '', undefined, FREE).box(64, 185, 200, 36),
    giftBox: use(giftBox).box(312, 174),
    jqCard: image(own.softPlate).box(518, 150, 192, 222),
    jqBg: image(art.chip).box(559, 164, 110, 34),
    jqLab: text('tiny', key('CN_608'), '#FFFFFF', FREE).box(574, 168, 80, 26),
    diomandItem: use(vaseRewardAll).at(614, 258),
    desLab: text('tiny', key('CN_220'), undefined, { lines: 2 }).at(614, 338, 160),
    jqBox: group(['jqCard', 'jqBg', 'jqLab', 'diomandItem', 'desLab']),
    ...pageArrows(291, 428),
    btn_share: button('S', 'cream', key('CN_655'), 120).at(120, 520),
    ...tabTrack(44, 650, 662),
    tab_0: tab(key('CN_399'), 216, 'status', 0).box(50, 655),
    tab_1: tab(key('CN_400'), 216, 'status', 1).box(267, 655),
    tab_2: tab(key('CN_401'), 216, 'status', 2).box(484, 655),
    ...series('item_', 0, 3, (i) => use(flowerItem).box(42 + i * 227, 816)),
    ...stallFront(STALL),
    ...plate(375, 80, 320),
    ...decor(text('title', '花瓶', 'leaf').at(375, 77, 260)),
    btn_back: closeButton().at(688, 62),
    btn_unlock: button('L', 'leaf', key('CN_395'), 260).at(210, 1264),
    btn_getAll: button('L', 'honey', key('CN_141'), 300).at(550, 1264),
  },
  SCREEN,
);
/** A design of all flowers of a vase. */
export const collectAllDesign = component({}, { iconLoader: loader(200).box(0, 0) });

// ---- another bonus for a star
export const vaseStarInfoItem = component(
  {},
  {
    ...decor(paper(0, 0, 530, 104)),
    desLab: text('small', '', SOFT).at(265, 28, 480),
    infoLab: rich('label', '', undefined, { lines: 1 }).at(265, 70, 490),
  },
  { width: 530, height: 108 },
);
export const vaseStarFreshCostItem = component(
  {},
  {
    iconImg: loader(60).at(36, 36),
    countLab: rich('label', '', undefined, { lines: 1, align: 'left' }).box(74, 14, 150, 44),
  },
  { width: 220, height: 72 },
);
export const vaseStarFreshView = component(
  { status: ['now', 'choice'] },
  {
    bg: panel(70, 360, 610, 560),
    img_title: titleImage(360),
    titleLab: titleAt(360, key('CN_616'), 250),
    btn_close: closeAt(360),
    info1: use(vaseStarInfoItem).at(375, 500),
    info2: use(vaseStarInfoItem).at(375, 638).on('status', 1),
    ...decor(
      image(art.markSign('down', 34, C.leaf))
        .at(375, 568)
        .on('status', 1),
    ),
    desLab: text('small', key('CN_615'), SOFT).at(375, 616, 480).on('status', 0),
    costList: list(vaseStarFreshCostItem, 'row', { columnGap: 20, align: 'center', selection: 'none' })
      .box(120, 644, 510, 80)
      .on('status', 0),
    btn_left: button('L', 'cream', key('CN_120')).at(235, 818),
    btn_right: button('L', 'leaf', '更换').at(515, 818),
  },
  SCREEN,
);

// ---- what kind of flower it is
const marked = { status: ['others', 'its own'] };
const mark = (width: number, height: number) =>
  decor(
    image(art.groove(height)).box(0, 0, width, height).on('status', 0),
    image(art.groove(height, 'leaf')).box(0, 0, width, height).on('status', 1),
  );
const sign = (width: number) =>
  component(
    { ...marked, showName: ['sign', 'sign and name'] },
    {
      ...mark(width, 76),
      iconLoader: loader(56).at(width / 2, 38),
      nameLab: text('small')
        .at(width / 2, 94, width)
        .on('showName', 1),
    },
    { width, height: 112 },
  );
export const flowerTypeTypeItem = sign(120);
export const flowerTypeColorItem = sign(98);
export const flowerTypeMonthItem = component(
  marked,
  { ...mark(88, 50), nameLab: text('sign').at(44, 24, 80) },
  { width: 88, height: 50 },
);
const marks = (y: number, step: number) => ({
  typeList: list(flowerTypeTypeItem, 'row', { columnGap: 12, align: 'center', selection: 'none', scroll: null }).box(
    100,
    y,
    550,
    step,
  ),
  monthList: list(flowerTypeMonthItem, 'flowRow', {
    columns: 6,
    columnGap: 4,
    lineGap: 8,
    align: 'center',
    selection: 'none',
    scroll: null,
  }).box(100, y + step + 44, 550, 110),
  colorList: list(flowerTypeColorItem, 'flowRow', {
    columns: 5,
    columnGap: 12,
    lineGap: 4,
    align: 'center',
    selection: 'none',
    scroll: null,
  }).box(100, y + step + 198, 550, 228),
});
export const flowerTypeView = component(
  {},
  {
    ...decor(panel(60, 150, 630, 1010), image(art.softLight).at(375, 330, 420, 380)),
    ...plate(375, 150, 300),
    titleLab: titleAt(150, key('CN_281'), 250),
    btn_close: closeAt(150, 630),
    btn_info: helpButton().at(118, 250),
    iconLoader: loader(240).at(375, 320),
    name_bg: image(art.counterPlate(true)).at(375, 470, 260, 50),
    nameLab: text('label').at(375, 468, 230),
    desLab: text('small', '', undefined, FREE).box(375, 510, 10, 30),
    ...marks(566, 84),
  },
  SCREEN,
);
export const flowerTypeHelpView = component(
  {},
  {
    bg: panel(60, 210, 630, 800),
    img_title: titleImage(210),
    titleLab: titleAt(210, key('CN_609'), 250),
    btn_close: closeAt(210, 630),
    desLab1: text('label', key('CN_407')).at(375, 292, 400),
    desLab2: text('label', key('CN_440')).at(375, 454, 400),
    desLab3: text('label', key('CN_464')).at(375, 610, 400),
    ...marks(318, 114),
    btn_sure: button('L', 'leaf', key('CN_119'), 260).at(375, 928),
  },
  SCREEN,
);

// ---- what the signs of the book mean
export const vaseHelpItem = component(
  { status: 4 },
  {
    ...decor(
      paper(0, 0, 530, 92),
      ...(['star', 'nextStar', 'noStar'] as const).map((name, i) => icon(name, 52).at(54, 44).on('status', i)),
      image(art.roundFace(44, 'leaf', 'up'))
        .at(54, 44)
        .on('status', 3),
    ),
    desLab: text('name', '', undefined, LEFT).box(100, 24, 410, 40),
  },
  { width: 530, height: 98 },
);
export const vaseHelpView = component(
  {},
  {
    bg: panel(70, 390, 610, 520),
    img_title: titleImage(390),
    titleLab: titleAt(390, key('CN_609'), 250),
    btn_close: closeAt(390),
    list: list(vaseHelpItem, 'column', { lineGap: 8, selection: 'none' }).box(110, 466, 530, 420),
  },
  SCREEN,
);
