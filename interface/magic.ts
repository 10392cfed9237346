// The magic garden: its prayer table, shop and month card, the book of magic flowers, and friends who help.
import { canopy, hedge, softPlate } from '../content/art/bookWidgets';
import { C } from '../content/art/colours';
import * as altar from '../content/art/magicAltar';
import * as art from '../content/art/widgets';
import { winSigns } from '../content/art/winSigns';
import { btn_recharge2, costBtn2, costBtn4, head } from './common';
import {
  buttonOf,
  component,
  decor,
  graph,
  group,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  onPages,
  progressOf,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, faces, helpButton, onFace, pageArrows, roundButton, tab, tick } from './kit/buttons';
import { burstOf, cheerTitle, cheerWith } from './kit/cheer';
import { dialog, stall } from './kit/frames';
import { bar, cell, emptyNote, field, groove, holder, icon, SOFT } from './kit/marks';
import { CLAIM, slot } from './kit/slots';
import {
  card,
  panel,
  plate,
  SCREEN,
  stallBack,
  stallClose,
  stallFront,
  titleAt,
  titleImage,
  titlePlate,
} from './kit/surfaces';
import { btn_uplevel, Vicon_page } from './vasebook';

/**
 * Describes the components of a magic garden: a screen with three tabs, dialogs for laying down
 * flowers and asking friends, a book of flowers with filter and settings, and the windows that
 * tell what was gained. Nothing here reacts to taps; the code that drives it finds children by
 * name and switches controller pages by number, so names and page order are what it depends on.
 * The components are built while the module loads, so a helper or an item must stand above the
 * first component that uses it.
 */
export const packageId = '2yysesjq';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  magicBookInfoView: 'm2q3f3f', magicView: 'htj8f',
};

const MID = 375;
/**
 * The const assertion keeps the hue as the literal 'lilac' instead of widening it to string.
 * magicBookView builds its frame from separate pieces, and passing this one object to each keeps
 * them in one colour.
 */
const LILAC = { hue: 'lilac' } as const;

/**
 * Gives unnamed parts for decor, with i from 0 to count - 1; a count of 0 gives an empty list.
 * Parts that must be found by name come from series instead.
 */
const many = <T>(count: number, draw: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => draw(i));
/** An area that takes taps and shows nothing. */
const touchArea = (x: number, y: number, width: number, height: number) =>
  use(component({}, {}, { width, height })).box(x, y);

// ---- the prayer table
/** On sale, the bar tells how long it still takes. */
export const magicItem1 = component(
  { status: ['locked', 'empty', 'selected', 'filled'] },
  {
    ...decor(
      image(altar.light).box(15, 0, 180, 158).on('status', [2, 3]),
      image(altar.stoneShut).box(5, 112).on('status', 0),
      image(altar.stone).box(5, 112).on('status', 1),
      image(altar.stoneLit).box(5, 112).on('status', [2, 3]),
      icon('lock', 70).at(105, 98).on('status', 0),
      image(art.markSign('plus', 54, '#CDBFF2'))
        .at(105, 86)
        .on('status', 1),
      image(art.markSign('plus', 66, C.leaf))
        .at(105, 84)
        .on('status', 2),
    ),
    iconLoader: loader(128).at(105, 72).on('status', 3),
    pb_bg: image(art.barTrack(24)).box(22, 166, 166, 24).on('status', 3),
    pb: use(progressOf({}, { bar: image(art.barFill(24, 'lilac')).box(3, 3, 160, 18) }, { width: 166, height: 24 }))
      .box(22, 166)
      .on('status', 3),
    valueLab: text('tiny', '', 'lilac').at(105, 177, 150).on('status', 3),
    rect: touchArea(0, 0, 210, 204),
    btn_do: use(costBtn4).at(105, 236),
    btn_get: button('S', 'honey', key('CN_334'), 150).at(105, 234).on('status', 3),
  },
  { width: 210, height: 274 },
);
/** A magic flower that the player has, with its star sign. */
export const magicItem2 = component(
  {},
  {
    ...slot(120, ['qualityImg', 'iconLoader', 'countLab'], { y: 4 }),
    starLoader: loader(42).at(22, 24),
    valueLab: text('tiny', '', 'petal').at(98, 16, 50),
  },
  { width: 124, height: 134 },
);

// ---- the shop
/** Bought as often as allowed, or owned already. */
const offer = (width: number) => ({
  ...decor(card(0, 0, width, 188), cell(144, 'lilac').box(20, 20)),
  iconLoader: loader(96).at(92, 84),
  desLab: text('head', '', undefined, LEFT).box(186, 22, 260, 44),
  limitLab: rich('small', '', SOFT, { ...LEFT, lines: 1, valign: 'middle' }).box(186, 72, 260, 34),
  ...decor(icon('hourglass', 34).at(202, 138)),
  timeLab: text('small', '', SOFT, LEFT).box(226, 121, 220, 34),
  btn_cost: use(costBtn2)
    .at(width - 122, 118)
    .on('show', 0),
  img_get: loader(120, 44)
    .at(width - 122, 112)
    .on('show', 1),
});
/**
 * offer ties btn_cost to page 0 of show and img_get to page 1, so a component that spreads offer
 * needs this controller with its pages in this order.
 */
const offerPages = { show: ['on offer', 'gone'] };
/**
 * The line through oldLab is a fixed 64 wide and does not follow the length of the price. The
 * touch area ends at 430, which is 110 left of the centre of the price button at 662 - 122 = 540.
 */
export const magicItem3 = component(
  offerPages,
  {
    ...offer(662),
    countLab: text('name', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'] }).at(156, 138, 100),
    oldLab: text('small', '', SOFT).at(540, 50, 140),
    _line: graph(64, 3, '#C98A8A').at(540, 51),
    rect: touchArea(0, 0, 430, 188),
  },
  { width: 662, height: 194 },
);
/**
 * The narrower form for magicExchangeView, whose list is 608 wide. The price button moves with the
 * width, to 608 - 122 = 486, while the words keep their places from the left.
 */
export const magicItem7 = component(offerPages, offer(608), { width: 608, height: 194 });

// ---- the month card
const reward = (size: number) => ({
  ...slot(size, ['lightImg', 'img_light', 'iconImg', 'countLab', 'maskImg', 'gouImg'], { by: 'status' }),
  lockImg: icon('lock', 36)
    .at(size - 8, 10)
    .on('lock', 0),
});
/**
 * Two independent controllers: reward uses status for the slot's marks and page 0 of lock for the
 * padlock, so either can change without the other.
 */
const rewardPages = { status: CLAIM, lock: ['with the card', 'free'] };
export const magicItem4 = component(
  rewardPages,
  { ...reward(96), nameLab: text('tiny', '', 'moss').at(48, 108, 130).hidden() },
  { width: 96, height: 104 },
);
export const magicItem5 = component(rewardPages, reward(96), { width: 96, height: 104 });
/**
 * On the month card page the list starts at x 44, which puts the rewards at 326 and 536 under the
 * headings img_normal at 370 and img_high at 580; move one and its heading has to move too.
 * lockImg marks the row, apart from the locks inside the rewards.
 */
export const magicItem6 = component(
  {},
  {
    ...decor(card(0, 0, 662, 120), image(art.chip).at(110, 88, 92, 32)),
    iconLoader: loader(56).at(110, 42),
    levelLab: text('tiny', '', '#FFFFFF').at(110, 87, 84),
    reward1: use(magicItem5).at(326, 62),
    reward2: use(magicItem4).at(536, 62),
    lockImg: icon('lock', 40).at(38, 30),
  },
  { width: 662, height: 126 },
);
export const magicTaskItem = component(
  {},
  {
    ...decor(image(art.groove(60)).box(0, 0, 662, 60)),
    desLab: rich('name', '', undefined, { lines: 1, align: 'left', valign: 'middle' }).box(28, 9, 450, 42),
    iconLoader: loader(44).at(540, 30),
    countLab: text('name', '', undefined, LEFT).at(570, 30, 80),
  },
  { width: 662, height: 64 },
);
/** Adds what it stands beside. */
export const magicBtn1 = buttonOf({}, decor(image(art.roundFace(60, 'leaf', 'plus')).at(44, 44)), {
  width: 88,
  height: 88,
});
/** Its words are a picture. */
export const magicBtn2 = buttonOf(
  {},
  { ...faces('L', 'petal', 300), nameLoader: onFace(loader(220, 50).at(150, 44)) },
  { width: 300, height: 96 },
);

// ---- the garden's screen
const TABLE = 0;
/**
 * These count the pages of status in magicView from 0; change the order there and these have to
 * change too.
 */
const SHOP = 1;
const CARD = 2;
/**
 * The number goes into the names because all three sets live in one component, at the same place.
 * coins(2, SHOP) gives iconLoader2 and countLab2, seen on page 1. A computed key loses its exact
 * name in the type and the cast puts it back, so a renamed key has to be changed in both.
 */
const coins = <N extends 1 | 2 | 3>(n: N, page: number) =>
  ({
    ...decor(image(art.counterPlate(true)).at(170, 1264, 200, 50).on('status', page)),
    [`iconLoader${n}`]: loader(60).at(80, 1260).on('status', page),
    [`countLab${n}`]: text('label').at(184, 1261, 130).on('status', page),
  }) as Record<`iconLoader${N}`, ReturnType<typeof loader>> & Record<`countLab${N}`, ReturnType<typeof text>>;

/**
 * The tab track, the tabs and btn_help have no page and stay on all three. list1 fits exactly:
 * three items of 210 with two gaps of 16 make 662, two rows of 274 with a gap of 8 make 556.
 * btn_back starts hidden at the place of btn_put and btn_unlock, so showing it on their pages puts
 * one over the other.
 */
export const magicView = component(
  { status: ['prayer table', 'shop', 'month card'] },
  stall(
    LILAC,
    key('CN_2300'),
    {
      ...onPages('status', TABLE, {
        bgLoader0: loader(altar.SCENE.width, altar.SCENE.height).box(26, 90),
        list1: list(magicItem1, 'flowRow', {
          columns: 3,
          columnGap: 16,
          lineGap: 8,
          selection: 'none',
        }).box(44, 232, 662, 556),
        ...decor(image(altar.tray).box(40, 866, 670, 308)),
        img_des1: image(art.flowerHead('紫烟', 40)).at(200, 830),
        img_des2: image(art.flowerHead('紫烟', 40)).at(550, 830),
        desLab1: text('head', key('CN_2305'), 'lilac').at(MID, 830, 400),
        list2: list(magicItem2, 'flowRow', { columns: 5, columnGap: 7, lineGap: 10, selection: 'none' }).box(
          52,
          880,
          648,
          280,
        ),
        bagLab: text('body', key('CN_2312'), '#E9E1FF').at(MID, 1020, 600),
      }),
      elist: list(magicItem3, 'column', { lineGap: 10, selection: 'none' }).box(44, 230, 662, 954).on('status', SHOP),
      ...onPages('status', CARD, {
        ...decor(icon('hourglass', 40).at(70, 256)),
        timeLab: text('label', '', undefined, LEFT).box(96, 234, 300, 44),
        img_normal: loader(150, 40).at(370, 300),
        img_high: loader(150, 40).at(580, 300),
        list4: list(magicItem6, 'column', { lineGap: 10, selection: 'none' }).box(44, 330, 662, 530),
        desLab2: text('head', key('CN_2311')).at(MID, 892, 400),
        list5: list(magicTaskItem, 'column', { lineGap: 8, selection: 'none' }).box(44, 920, 662, 262),
      }),
      bgImg: image(art.tabTrack).box(44, 140, 662, 76),
      bgBox: group(['bgImg']),
      tab1: tab(key('CN_2301'), 216).box(50, 145),
      tab2: tab(key('CN_2302'), 216).box(267, 145),
      tab3: tab(key('CN_2303'), 216).box(484, 145),
    },
    {
      btn_help: helpButton().at(66, 76),
      btn_back: use(magicBtn2).at(540, 1262).hidden(),
      ...coins(1, TABLE),
      ...coins(2, SHOP),
      ...coins(3, CARD),
      btn_put: button('L', 'leaf', key('CN_2304'), 300).at(540, 1262).on('status', TABLE),
      btn_add: use(magicBtn1).at(300, 1262).on('status', CARD),
      btn_unlock: use(magicBtn2).at(540, 1262).on('status', CARD),
    },
  ),
  SCREEN,
);

// ---- how many flowers to lay down
const line = (y: number) => decor(image(art.groove(60)).box(110, y - 30, 530, 60));
/**
 * The dialog gets an empty title under the name nameLab, so its heading can be filled in for the
 * flower at hand. The three rows lie 72 apart, with their words 2 above the middle of the groove.
 * The view works out no sums: each count is set from outside.
 */
export const magicFlowerInfoView = component(
  {},
  {
    ...dialog({ top: 360, height: 630 }, '', { title: 'nameLab' }),
    ...decor(cell(144, 'lilac').at(MID, 506)),
    iconLoader: loader(96).at(MID, 500),
    countLab: text('small', '', SOFT).at(MID, 602, 300),
    ...line(660),
    desLab1: text('label', key('CN_169'), undefined, LEFT).at(140, 658, 120),
    btn_sub: roundButton(60, 'cream', 'minus').at(380, 658),
    countLab1: text('head').at(476, 658, 90),
    btn_add: roundButton(60, 'cream', 'plus').at(572, 658),
    ...line(732),
    desLab2: text('label', key('CN_170'), undefined, LEFT).at(140, 730, 120),
    iconLoader1: loader(48).at(420, 728),
    countLab2: text('head').at(496, 730, 110),
    ...line(804),
    desLab3: text('label', key('CN_173'), undefined, LEFT).at(140, 802, 120),
    iconLoader2: loader(48).at(420, 800),
    countLab3: text('head', '', '#EF8A3C').at(496, 802, 110),
    btn_do: button('L', 'leaf', key('CN_173'), 300).at(MID, 898),
  },
  SCREEN,
);

// ---- friends who help
const FRIENDS = { hue: 'sky', size: 'small', y: 150, foot: 900 } as const;
/**
 * Each of the five places has a faint frame, a plus and a head on one centre, from x 125 to 625 in
 * steps of 125; the heads come later, so a shown one lies over the plus. pbImg is a plain picture
 * set inside its groove, 384 wide when full, so its length has to be set from outside.
 */
export const magicFriendView = component(
  {},
  stall(
    FRIENDS,
    key('CN_2276'),
    {
      desLab1: text('small', key('CN_2277'), SOFT).at(MID, 306, 600),
      ...decor(card(71, 328, 608, 220)),
      desLab6: text('label', '', undefined, LEFT).box(96, 348, 330, 40),
      pb1: bar(558, 30, 'leaf').box(96, 402),
      desLab5: text('label', '', undefined, LEFT).box(96, 444, 330, 40),
      pb2: bar(558, 30, 'honey').box(96, 490),
      btn_add: button('S', 'petal', '月卡加成', 150).at(580, 364),
      desLab2: text('head', key('CN_2281')).at(MID, 578, 500),
      ...decor(
        ...many(5, (i) =>
          image(art.headFrame)
            .at(125 + i * 125, 658)
            .with({ alpha: 0.35 }),
        ),
        ...many(5, (i) => image(art.markSign('plus', 40, '#D8C19A')).at(125 + i * 125, 654)),
      ),
      ...series('head', 0, 5, (i) => use(head).at(125 + i * 125, 658)),
      ...groove(71, 738, 392, 40),
      pbImg: image(art.barFill(40, 'leaf')).box(75, 741, 384, 34),
      btn_get: button('M', 'honey', '', 190).at(582, 760),
      desLab4: text('label', '', undefined, LEFT).box(76, 786, 388, 40),
      desLab3: text('small', key('CN_2280'), SOFT).at(MID, 866, 600),
    },
    {
      btn_help: helpButton().at(102, 226),
      btn_do: button('L', 'leaf', key('CN_2283'), 320).at(MID, 974),
    },
  ),
  SCREEN,
);

// ---- the book
export const magicBookItem = component(
  { unlock: ['closed', 'opened'] },
  {
    qualityImg: loader(232, 300).box(-10, -4),
    ...onPages('unlock', 0, {
      ...decor(icon('seedsGold', 110).at(106, 86).with({ alpha: 0.5 }), icon('lock', 52).at(106, 100)),
      desLab: text('small', key('funName_74'), SOFT).at(106, 229, 180),
    }),
    ...onPages('unlock', 1, {
      loader_flower: loader(140)
        .at(106, 86)
        .with({ pivot: [0.5, 0.5] }),
      aniShow: holder(106, 150),
      starLoader: loader(48).at(34, 34),
      ...decor(image(art.chip).at(172, 32, 46, 32)),
      levelLab: text('tiny', '', '#FFFFFF').at(172, 31, 40),
      countLab: rich('tiny', '', undefined, { lines: 1 }).at(98, 230, 120),
      img_up: image(art.roundFace(34, 'leaf', 'up')).at(178, 229),
    }),
    nameLab: text('name').at(106, 184, 190),
  },
  { width: 212, height: 276 },
);
/** A ticket that opens flowers. */
export const magicBookItem2 = component(
  { show: ['none', 'some'], choose: ['no', 'yes'] },
  {
    ...decor(
      cell(96).box(2, 2),
      cell(96, 'honey').box(2, 2).on('choose', 1),
      image(art.tickFace(true)).box(58, -8, 42, 42).on('choose', 1),
    ),
    iconLoader: loader(64)
      .at(50, 46)
      .on('show', { look: [{ alpha: 0.4 }, { alpha: 1 }] }),
    desLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(88, 82, 70),
  },
  { width: 100, height: 106 },
);
/**
 * Spreading makes a new object, so this is not the same component object as Vicon_page. The copy
 * is shallow: what lies inside is shared, and changing it in place would change both.
 */
export const magicIcon_page = { ...Vicon_page };
export const magicBtnUse = component(
  {},
  {
    btn_set: roundButton(76, 'cream', 'sort').box(0, 4),
    btn_do: button('L', 'leaf', key('CN_566'), 230).box(96, 0),
  },
  { width: 326, height: 96 },
);

/** Words or a star sign, with a tick: all of it can be tapped. */
export const magicCheckBox = component(
  { show: ['words', 'star sign'] },
  {
    cb: tick().at(30, 29).untouchable(),
    desLab: rich('name', '', undefined, { lines: 1, align: 'left', valign: 'middle' })
      .box(62, 8, 90, 42)
      .keep('width')
      .on('show', 0),
    starLoader: loader(46).at(80, 29).on('show', 1),
  },
  { width: 156, height: 58 },
);
/**
 * The 104 used for star signs still holds the icon, which is centred at 80, 46 wide, and so ends
 * at 103. Words start at 62, so entries with text get 156 or more.
 */
const checkBox = (x: number, y: number, width = 156) => use(magicCheckBox).box(x, y, width, 58);
/** Two rows of star signs. */
const signs = (y: number) =>
  series('cb_s', 1, 12, (i) => checkBox(18 + (i % 6) * 104, y + Math.floor(i / 6) * 66, 104));
const BOX = 662;
/**
 * Boxes of the default width stand edge to edge, at 18, 174, 330 and 486. signs(160) gives cb_s1
 * to cb_s12, with cb_s7 first in the second row at y 226. The input takes at most eight characters
 * and lies 26 inside each end of its field.
 */
export const magicFilter = component(
  {},
  {
    ...decor(panel(0, 0, BOX, 420)),
    cb_have: checkBox(18, 20),
    cb_nohave: checkBox(174, 20),
    cb_1: checkBox(18, 86),
    cb_2: checkBox(174, 86),
    cb_3: checkBox(330, 86),
    cb_4: checkBox(486, 86),
    ...signs(160),
    desLab: text('head', key('CN_406')).at(80, 350, 120),
    ...field(150, 314, 480),
    input: input('搜索花名', { maxLength: 8 }).box(176, 328, 428, 44),
  },
  { width: BOX, height: 424 },
);
/**
 * Has the same names cb_s1 to cb_s12 as magicFilter. They do not clash, as each panel is a
 * component of its own, but code has to go through settingBox or filterBox to reach the right one.
 */
export const magicSetting = component(
  {},
  {
    ...decor(panel(0, 0, BOX, 256)),
    cb_r: checkBox(18, 20, 260),
    cb_nr: checkBox(290, 20, 350),
    ...signs(94),
  },
  { width: BOX, height: 260 },
);

/**
 * Tickets are 100 wide with 8 between them; the third ends at 356, before btn_useB at 380, so the
 * row has no room for a fourth.
 */
const ticket = (i: number) => use(magicBookItem2).box(40 + i * 108, 1210);
/**
 * The order of the parts is their depth. rect spans the screen above the list and the buttons but
 * below filterBox and settingBox, so taps beside an open panel land on it. None of the three
 * starts hidden here, so their showing is up to the code that opens the view; while rect is there,
 * it keeps taps from the list. A page holds nine flowers: 3 * 212 + 2 * 15 = 666 of 681 across, 3
 * * 276 + 2 * 14 = 856 of 870 down.
 */
export const magicBookView = component(
  {},
  {
    bg_up: image(canopy).box(-130, 0),
    bg_down: image(hedge).box(-130, 984),
    ...stallBack(LILAC),
    btn_select: button('M', 'cream', key('CN_517'), 170).at(133, 168),
    btn_bookHelp: button('M', 'cream', '记录', 170).at(319, 168),
    btn_help: helpButton().at(676, 168),
    list: list(magicBookItem, 'page', {
      columns: 3,
      lines: 3,
      columnGap: 15,
      lineGap: 14,
      selection: 'none',
    }).box(42, 216, 681, 870),
    ...pageArrows(149, 1134),
    pageList: list(magicIcon_page, 'row', { columnGap: 0, align: 'center', selection: 'none' }).box(276, 1114, 198, 40),
    ...stallFront(LILAC),
    ...titlePlate(MID, 80, 320, key('CN_2285')),
    btn_close: stallClose(LILAC),
    useItem1: ticket(0),
    useItem2: ticket(1),
    useItem3: ticket(2),
    btn_useB: use(magicBtnUse).box(380, 1214),
    rect: touchArea(0, 0, SCREEN.width, SCREEN.height),
    filterBox: use(magicFilter).box(44, 216),
    settingBox: use(magicSetting).box(44, 930),
  },
  SCREEN,
);

// ---- one flower of the book
const TOP = 640;
/**
 * Centres of the left and right column of figures. Headings, values and the arrows between them
 * are all placed from this pair, so the columns can be moved here alone.
 */
const COLUMNS = [390, 590] as const;
/** A flower in its vase, its name, and where its card comes from. */
const shown = <N extends 1 | 2>(n: N, x: number) =>
  ({
    [`bg_vase${n}`]: loader(260).at(x, 356),
    [`loader_flower${n}`]: loader(240).at(x, 314),
    ...decor(image(softPlate).at(x, 512, 270, 50)),
    [`nameLab${n}`]: text('head').at(x, 510, 190),
    [`starLoader${n}`]: loader(40).at(x - 80, 511),
    [`desLab${n}`]: text('sign', key('CN_550'), 'moss').at(x, 558, 200),
    [`img_get${n}`]: loader(120, 44).at(x, 602),
    [`btn_get${n}`]: button('S', 'cream', '', 200).at(x, 604),
  }) as Record<`${'bg_vase' | 'loader_flower' | 'starLoader' | 'img_get'}${N}`, ReturnType<typeof loader>> &
    Record<`${'nameLab' | 'desLab'}${N}`, ReturnType<typeof text>> &
    Record<`btn_get${N}`, ReturnType<typeof button>>;
const row = (y: number) => decor(image(art.groove(60)).box(64, y - 30, 622, 60));
/**
 * column is 0 or 1; another index finds no x in COLUMNS. The text sits 1 above the middle of its
 * groove.
 */
const value = (column: number, y: number) => text('head').at(COLUMNS[column], y - 1, 140);
const arrow = (y: number) => image(art.markSign('right', 30, C.leaf)).at((COLUMNS[0] + COLUMNS[1]) / 2, y);

/** A copy, so that it has a name of its own. */
export const magicUplevel = component(btn_uplevel.controllers, btn_uplevel.children, btn_uplevel.options);
/**
 * shown draws the same block twice, 170 to either side of 375, and in each img_get and btn_get lie
 * on nearly the same spot, so the caller has to pick one. The figures are numbered down the
 * columns: valueLab1 and valueLab2 on the left, valueLab3 and valueLab4 on the right, so a row
 * pairs 1 with 3 and 2 with 4. Changing TOP moves the table, the seeds and the lower buttons
 * together.
 */
export const magicBookInfoView = component(
  {},
  {
    ...decor(panel(20, 90, 710, 1060)),
    bgLoader: loader(690, 540, undefined, { fill: 'scaleNoBorder' }).box(30, 100),
    ...shown(1, 205),
    ...shown(2, 545),
    ...decor(image(art.markSign('right', 54, C.leaf)).at(MID, 330)),
    starImg: loader(64).at(650, 190),
    ...plate(MID, 90, 340),
    nameLab: titleAt(90, '', 220),
    starLoader: loader(46).at(260, 88),
    ...pageArrows(315, 330),
    desLab5: text('label', key('CN_2294'), SOFT).at(COLUMNS[0], TOP + 60, 160),
    desLab6: text('label', key('CN_2295'), SOFT).at(COLUMNS[1], TOP + 60, 160),
    ...row(TOP + 120),
    desLab3: text('label', key('CN_404'), undefined, LEFT).box(96, TOP + 99, 180, 40),
    valueLab1: value(0, TOP + 120),
    valueLab3: value(1, TOP + 120),
    ...row(TOP + 192),
    desLab4: text('label', key('CN_2296'), undefined, LEFT).box(96, TOP + 171, 180, 40),
    valueLab2: value(0, TOP + 192),
    valueLab4: value(1, TOP + 192),
    ...decor(arrow(TOP + 120), arrow(TOP + 192)),
    ...decor(image(art.counterPlate(true)).at(MID, TOP + 286, 260, 50)),
    seedLoader: loader(56).at(MID - 120, TOP + 282),
    countLab: rich('label', '', undefined, { lines: 1 }).at(MID + 14, TOP + 283, 190),
    btn_info: button('L', 'cream', key('CN_2293'), 240).at(206, TOP + 410),
    btn_uplevel: use(magicUplevel).at(510, TOP + 410),
    btn_close: closeButton().at(700, 110),
  },
  SCREEN,
);

/**
 * The label grows in height with its text while the component stays 660 high, and what does not
 * fit is scrolled.
 */
export const magicBookRecordDes = component(
  {},
  {
    desLab: rich('small', '', undefined, { align: 'left', autoSize: 'height', valign: 'top' }).box(0, 0, 512, 40),
  },
  { width: 512, height: 660, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
/**
 * des and des_empty share the card and the note starts hidden, so the code that fills in the
 * records has to show it when there are none. The card leaves 24 on each side of des: 560 - 48 =
 * 512.
 */
export const magicBookRecordView = component(
  {},
  {
    ...dialog({ top: 260, height: 800 }, key('CN_2287')),
    ...decor(card(95, 316, 560, 714)),
    des: use(magicBookRecordDes).box(119, 340),
    des_empty: emptyNote('还没有打开过魔法花').at(MID, 660).hidden(),
  },
  SCREEN,
);

/**
 * i counts from 0, so levelLab1 lies at y 480 and levelLab9 at 480 + 8 * 56 = 928.
 */
const levelLine = (i: number) => rich('label', '', undefined, { lines: 1 }).at(MID, 480 + i * 56, 400);
/**
 * Grooves and lines are made apart, from the same step of 56 and the same count of 9; change
 * either in one place only and the words leave their grooves.
 */
export const magicBookLevelView = component(
  {},
  {
    ...dialog({ top: 300, height: 740 }, key('CN_2293')),
    desLab: text('small', key('CN_2298'), SOFT).at(MID, 396, 520),
    ...decor(...many(9, (i) => image(art.groove(44)).at(MID, 481 + i * 56, 400, 44))),
    ...series('levelLab', 1, 9, levelLine),
  },
  SCREEN,
);

// ---- what was gained
const gained = {
  img_title: titleImage(490).hidden(),
  ...cheerWith([burstOf('moon', 0.5)], [image(winSigns.moon).at(MID, 334)]),
  titleLab: cheerTitle(key('CN_734')),
  btn_close: closeButton().at(680, 330),
};
/** The words lie at the height at which the game puts them. */
export const magicRewardView = component(
  {},
  {
    ...decor(burstOf('moon', 0.5)),
    effectContainer: holder(MID, 660).with({ scale: [2, 2] }),
    ...dialog({ top: 370, height: 580 }, key('CN_734')),
    ...decor(image(art.softLight).at(MID, 670, 300, 280)),
    qualityImg: loader(144, 150, undefined, { valign: 'top' }).box(303, 598),
    iconLoader: loader(96).at(MID, 664),
    starLoader: loader(50).at(316, 612),
    nameLab: text('head').box(95, 459, 560, 44),
    desLab: text('label', '', '#EF8A3C').box(95, 517, 560, 44),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(MID, 856),
  },
  SCREEN,
);
export const magicRewardItem = component(
  {},
  {
    ...decor(image(art.groove(60)).box(0, 0, 440, 60)),
    iconLoader: loader(50).at(48, 28),
    desLab: text('label', '', undefined, LEFT).box(90, 9, 330, 42),
  },
  { width: 440, height: 64 },
);
/**
 * The rows sit evenly in the panel: reward0 starts 34 below its top, at 614, and reward4 ends at
 * 902 + 64 = 966, 34 above its bottom. With fewer gains the spare rows have to be hidden from
 * outside. The parts of gained are built once and spread into this view and magicRewardAlertView,
 * so a change there shows in both.
 */
export const magicRewardView2 = component(
  {},
  {
    ...gained,
    ...decor(panel(105, 580, 540, 420)),
    ...series('reward', 0, 5, (i) => use(magicRewardItem).box(155, 614 + i * 72)),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(MID, 1080),
  },
  SCREEN,
);
/**
 * Four flowers fit side by side: 4 * 124 + 3 * 24 = 568 of 600; a fifth makes 716 and overruns the
 * box.
 */
export const magicRewardAlertView = component(
  {},
  {
    ...gained,
    list: list(magicItem2, 'row', { columnGap: 24, align: 'center', selection: 'none' }).box(75, 600, 600, 140),
    desLab: text('label', '', 'moss').at(MID, 784, 600),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(MID, 880),
  },
  SCREEN,
);

// ---- the offer of the month card
export const magicUnlockItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 110), cell(84).box(16, 10)),
    iconLoader: loader(58).at(58, 50),
    fImg: icon('wand', 62).at(58, 50),
    desLab: text('label', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(122, 12, 384, 80),
  },
  { width: 530, height: 116 },
);
/**
 * Four offers fit without scrolling: 4 * 116 + 3 * 10 = 494 of 500. In each row iconLoader and
 * fImg share one centre and no page parts them, so the code that fills the list picks which is
 * seen.
 */
export const magicUnlockView = component(
  {},
  {
    ...dialog({ top: 260, height: 800 }, key('CN_2303')),
    desLab: text('small', key('CN_2310'), SOFT).at(MID, 354, 520),
    list: list(magicUnlockItem, 'column', { lineGap: 10, selection: 'none' }).box(110, 396, 530, 500),
    btn_buy: use(btn_recharge2).at(MID, 970),
  },
  SCREEN,
);

/** Nothing opens it. */
export const magicExchangeView = component(
  {},
  {
    ...dialog({ top: 380, height: 520, width: 670 }, key('CN_2302')),
    iconLoader: loader(56).at(120, 470),
    countLab: text('label', '', undefined, LEFT).box(156, 448, 160, 44),
    list: list(magicItem7, 'column', { lineGap: 10, selection: 'none' }).box(71, 510, 608, 360),
    list_empty: emptyNote('用魔法币换东西，请去魔法花园').at(MID, 650),
  },
  SCREEN,
);
