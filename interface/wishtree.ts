// Both wish trees: what the young tree asks for, what the grown one bears, and the form of it that has levels.
import { HUE, type Hue, QUALITY } from '../content/art/colours';
import { shine } from '../content/art/rooms';
import { FRUIT_RING, fruitBud, ripeFruit, treePicture } from '../content/art/treePictures';
import * as art from '../content/art/widgets';
import { com_btn_1, timeTip } from './common';
import {
  buttonOf,
  component,
  decor,
  FREE,
  graph,
  image,
  key,
  LEFT,
  list,
  loader,
  onPages,
  RIGHT,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, helpButton, iconButton, pageArrows, roundButton } from './kit/buttons';
import { tabs } from './kit/controls';
import { dialog, listDialog } from './kit/frames';
import { bar, cell, icon, plainBar, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, plate, SCREEN, scenery, titleAt, titleImage } from './kit/surfaces';

export const packageId = 'h73g3d3e';

const MID = 375;
/** Grows to both sides of its place when the game gives it another width. */
const CENTRED = { pivot: [0.5, 0.5, true] };

// ---- the young tree
/** The tree as it looks while a task group is on. */
export const treeStateItem = component(
  { status: 4, choose: ['another', 'this one'] },
  {
    ...decor(
      image(art.card).box(0, 0, 128, 150).on('choose', 0),
      image(art.softLight).at(64, 64, 170, 150).on('choose', 1),
      image(art.cellFrame(128, 'leaf')).box(0, 6).on('choose', 1),
      ...[0, 1, 2, 3].map((stage) => image(treePicture(stage)).at(64, 72).on('status', stage)),
    ),
  },
  { width: 128, height: 150 },
);
export const treeTaskItem = component(
  {},
  {
    ...decor(image(art.groove(60)).box(0, 0, 530, 60)),
    desLab: rich('name', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).box(28, 9, 380, 42),
    img_ywc: loader(110, 40).at(458, 29),
  },
  { width: 530, height: 60 },
);
const TASKS = { top: 260, height: 740 };
export const wishtreeTaskView = component(
  {},
  {
    ...dialog(TASKS, key('CN_412'), { title: 'name_title' }),
    ...series('box', 1, 4, (i) => use(treeStateItem).box(98 + i * 142, 330)),
    ...decor(...[0, 1, 2].map((i) => image(art.markSign('right', 20, '#C4A570')).at(233 + i * 142, 406))),
    desLab: text('small', '', SOFT).at(MID, 520, 530),
    list: list(treeTaskItem, 'column', { selection: 'none' }).box(110, 554, 530, 212),
    rewardLab1: text('label', key('CN_807'), undefined, FREE).box(270, 801, 90, 42),
    rewardIcon: loader(60).box(370, 790),
    rewardLab2: text('label', '', undefined, FREE).box(440, 801, 60, 42),
    btn_ok: button('L', 'leaf', key('CN_411'), 300).at(MID, 912),
  },
  SCREEN,
);

// ---- the grown tree
/** Where the tree bears its fruit. */
const HEART = { x: MID, y: 540 };
const CLOCK = 780;
const head = <T extends string>(words: string, title: T) => ({
  ...plate(MID, 80, 320),
  img_title: titleImage(80).hidden(),
  ...({ [title]: titleAt(80, words, 260) } as Record<T, ReturnType<typeof titleAt>>),
  btn_help: helpButton().at(66, 76),
  btn_close: closeButton().at(688, 76),
});
const EMPTY = 0;
const PLANTED = 1;

export const wishtreeView = component(
  { isVip: ['no', 'yes'], isPlant: ['nothing', 'something'], canGet: ['growing', 'ripe'] },
  {
    img_bg: scenery(),
    ...head(key('funName_45'), 'name_title'),
    // Nothing grows yet.
    ...onPages('isPlant', EMPTY, {
      // Its shadow reaches further down than up, and counts for its middle.
      bg_a: image(art.bubble)
        .with(CENTRED)
        .box(MID + 16, HEART.y - 117, 420, 78),
      desLab_a: text('label', key('CN_234'), undefined, { align: 'center', autoSize: 'both', ...CENTRED } as {}).box(
        MID,
        HEART.y - 134,
      ),
      ...decor(image(art.bubbleTail).at(MID, HEART.y - 84)),
      btn_add: roundButton(100, 'leaf', 'plus').at(HEART.x, HEART.y),
    }),
    // It grows, and shines when it is ripe.
    ...onPages(
      'isPlant',
      PLANTED,
      decor(
        image(shine).at(HEART.x, HEART.y, 380, 380).on('canGet', 1),
        image(fruitBud).at(HEART.x, HEART.y).on('canGet', 0),
        image(ripeFruit).at(HEART.x, HEART.y).on('canGet', 1),
      ),
    ),
    time_bg: image(art.notice).with(CENTRED).box(MID, CLOCK, 300, 40).on('isPlant', PLANTED).on('canGet', 0),
    txt_time: text('label', '', '#FFFFFF', { align: 'center', autoSize: 'both', ...CENTRED } as {})
      .box(MID, CLOCK - 1)
      .on('isPlant', PLANTED)
      .on('canGet', 0),
    ...decor(card(44, 986, 662, 214)),
    txt_level: text('label', '', undefined, LEFT).at(76, 1024, 220),
    txt_next: text('name', '', SOFT, RIGHT).at(674, 1024, 220),
    proBar: bar(598, 28).box(76, 1052),
    countLab: rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(MID, 1102, 598),
    desLab_c: text('label', key('CN_806'), undefined, LEFT).at(76, 1154, 260),
    icon_exp: icon('exp', 52).at(364, 1152),
    txt_exp: text('head', '', undefined, LEFT).at(398, 1154, 120),
    txt_vipadd: text('name', '', '#EF8A3C', LEFT).at(524, 1154, 170).on('isVip', 1),
    btn_get: button('L', 'honey', key('CN_334'), 300)
      .at(MID, 1270)
      .on('isPlant', PLANTED)
      .on('canGet', { look: [{ grayed: true }, null] }),
  },
  SCREEN,
);

export const wishBagItem = component(
  { status: ['another', 'chosen'] },
  {
    ...slot(104, ['qualityImg', 'itemImg'], { x: 12, y: 4 }),
    txt_count: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(64, 132, 128),
    ...decor(
      image(art.roundFace(44, 'leaf', 'tick'))
        .at(108, 18)
        .on('status', 1),
    ),
  },
  { width: 128, height: 150 },
);
const BAG = { top: 240, height: 830 };
export const wishtreeBagView = component(
  {},
  {
    ...dialog(BAG, key('CN_809'), { title: 'name_title' }),
    txt_des: text('small', key('CN_810'), SOFT).at(MID, 336, 530),
    // Places that wait for more seeds.
    ...decor(...Array.from({ length: 12 }, (_, i) => cell(104).box(125 + (i % 4) * 132, 370 + (i >> 2) * 158))),
    list: list(wishBagItem, 'page', { columns: 4, lines: 3, columnGap: 4, lineGap: 8, selection: 'none' }).box(
      113,
      366,
      524,
      466,
    ),
    ...pageArrows(293, 606),
    txt_des2: text('label', key('CN_808'), undefined, RIGHT).at(366, 878, 220),
    txt_time: text('head', '', undefined, LEFT).at(384, 878, 220),
    btn_sure: button('L', 'leaf', key('CN_811'), 300).at(MID, 982),
  },
  SCREEN,
);

// ---- the tree with levels
const ring = (hue: Hue) => image(FRUIT_RING[hue as keyof typeof FRUIT_RING]);
/** A fruit in the ring of its stage. Better ones are larger. */
export const treeCItem = component(
  { show: ['first stage', 'later'] },
  {
    bg: image(FRUIT_RING.cream).box(0, 0, 100, 100).keep('size'),
    bg_green: ring('leaf').box(0, 0, 100, 100).keep('size').on('show', 1),
    bg_red: ring('petal').box(0, 0, 100, 100).keep('size').on('show', 0),
    iconLoader: loader(60).at(50, 50).keep('center-center', 'middle-middle'),
    levelLab: text('tiny', '', 'leaf').at(50, 96, 90).keep('center-center', 'bottom-bottom').on('show', 1),
  },
  { width: 100, height: 100 },
);
export const treeOBtn = buttonOf(
  { show: ['remove', 'speed up', 'harvest'] },
  {
    ...decor(
      image(art.card).box(0, 0, 108, 118),
      ...(['shovel', 'hourglass', 'basket'] as const).map((sign, page) => icon(sign, 64).at(54, 44).on('show', page)),
    ),
    nameLab: text('name').at(54, 92, 100),
  },
  { width: 108, height: 118 },
);
/** Stands over the fruit at whose corner it is put. */
export const treeOView = component(
  {},
  { btn_left: use(treeOBtn).box(0, 0), btn_up: use(treeOBtn).box(132, 0) },
  { width: 240, height: 120, pivot: [70 / 240, 128 / 120, true] },
);

const WISHES = 0;
const FRUITS = 1;
/** The places of the fruits in the crown. */
const PLACES = [
  [205, 364],
  [445, 364],
  [325, 496],
  [130, 520],
  [520, 520],
];
const total = (x: number, words: string) =>
  decor(image(art.counterPlate(true)).box(x, 1018, 146, 50), text('small', words, SOFT).at(x + 46, 1041, 70));

export const treeView = component(
  { show: ['wishes', 'fruits'] },
  {
    img_bg: scenery(),
    ...head('祈愿树', 'titleLab'),
    ...tabs(150, { tab1: '每日祈愿', tab2: '祈愿之果' }, [], { x: 145, width: 460 }),
    ...onPages('show', WISHES, {
      ...decor(
        image(art.softLight).at(HEART.x, HEART.y - 20, 420, 380),
        image(art.roundFace(200, 'cream', '')).at(HEART.x, HEART.y - 20),
        icon('noStar', 120).at(HEART.x, HEART.y - 26),
      ),
      buffLoader: loader(150).at(HEART.x, HEART.y - 26),
      timeBox: use(timeTip).at(HEART.x + 11, HEART.y + 112),
      ...decor(card(125, 1000, 500, 140), text('small', '每天许一个愿，祝福会陪你一整天', SOFT).at(MID, 1098, 460)),
      levelLab: text('head').at(MID, 1044, 260),
    }),
    ...onPages('show', FRUITS, {
      ...decor(card(44, 1000, 662, 176)),
      levelLab2: text('head', '', undefined, LEFT).at(76, 1042, 150),
      ...total(196, '最多'),
      countLab1: text('name').at(304, 1041, 60),
      ...total(356, '已有'),
      countLab2: text('name').at(464, 1041, 60),
      pb: plainBar(598, 30).box(76, 1108),
      pbLab: text('tiny', '', 'leaf').at(MID, 1122, 300),
      btn_up: use(com_btn_1)
        .with({ scale: [0.8, 0.8] })
        .box(530, 1012),
      ...series('item', 0, 5, (i) => use(treeCItem).box(PLACES[i][0], PLACES[i][1])),
    }),
    btn_info: iconButton('guide', 80).at(680, 290).on('show', WISHES),
    btn_do: button('L', 'leaf', '', 300).at(MID, 1250),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    oView: use(treeOView).hidden(),
  },
  SCREEN,
);

/** What a wish brings. */
const wish = <I extends string, N extends string, D extends string>(x: number, y: number, sign: I, name: N, words: D) =>
  ({
    ...decor(image(art.roundFace(132, 'cream', '')).at(x, y)),
    [sign]: loader(100).at(x, y - 4),
    [name]: text('label').at(x, y + 108, 240),
    [words]: text('small', '', SOFT, { lines: 3 }).at(x, y + 184, 230),
  }) as Record<I, ReturnType<typeof loader>> & Record<N | D, ReturnType<typeof text>>;

export const treeGetView = component(
  {},
  {
    ...dialog({ top: 390, height: 500 }, key('CN_734')),
    ...decor(image(art.softLight).at(MID, 552, 300, 270), image(art.roundFace(150, 'cream', '')).at(MID, 552)),
    buffLoader: loader(114).at(MID, 548),
    desLab: text('label').at(MID, 676, 530),
    btn_ok: button('L', 'leaf', key('CN_119'), 300).at(MID, 802),
  },
  SCREEN,
);

export const treeGiveView = component(
  { isSelect: ['nothing', 'something'] },
  {
    ...dialog({ top: 330, height: 640 }, '施肥'),
    ...decor(cell(144).at(MID, 500)),
    qualityImg: loader(144, 150, undefined, { valign: 'top' }).box(303, 428),
    iconLoader: loader(96).at(MID, 494),
    btn_add: roundButton(76, 'leaf', 'plus').at(MID, 498).on('isSelect', 0),
    ...decor(image(art.groove(60)).box(150, 610, 450, 60), image(art.groove(60)).box(150, 682, 450, 60)),
    ...decor(icon('basket', 50).at(186, 638), icon('star', 50).at(186, 710)),
    desLab1: text('label', '', undefined, LEFT).at(224, 639, 220),
    desLab2: text('label', '', undefined, LEFT).at(224, 711, 220),
    countLab1: text('label', '', undefined, RIGHT).at(576, 639, 120).on('isSelect', 1),
    countLab2: text('label', '', undefined, RIGHT).at(576, 711, 120).on('isSelect', 1),
    btn_remove: button('L', 'cream', key('CN_120')).at(235, 862),
    btn_do: button('L', 'leaf', '施肥').at(515, 862),
  },
  SCREEN,
);

/** A wish that the tree can't grant yet is on the page of its quality. */
export const treeInfoItem = component(
  { show: 6 },
  {
    ...decor(card(0, 0, 122, 176)),
    buffLoader: loader(80)
      .at(61, 54)
      .on('show', { look: [null, ...QUALITY.slice(1).map(() => ({ alpha: 0.7 }))] }),
    ...decor(icon('lock', 40).at(100, 24).on('show', [1, 2, 3, 4, 5])),
    nameLab: text('small').at(61, 114, 116),
    rateLab: text('name').at(61, 146, 112),
  },
  { width: 122, height: 182 },
);
export const treeInfoView = component(
  {},
  listDialog({ top: 270, height: 756 }, '祝福一览', {
    desLab: text('small', '', SOFT).at(MID, 366, 530),
    list: list(treeInfoItem, 'flowRow', { columns: 4, columnGap: 10, lineGap: 12, selection: 'none' }).box(
      ...([116, 402, 520, 576] as const),
    ),
  }),
  SCREEN,
);

export const treeReplaceView = component(
  {},
  {
    ...dialog({ top: 350, height: 630 }, '替换'),
    ...wish(220, 520, 'buff1Loader', 'name1Lab', 'des1Lab'),
    ...wish(530, 520, 'buff2Loader', 'name2Lab', 'des2Lab'),
    ...decor(image(art.markSign('right', 56, '#C4A570')).at(MID, 520)),
    btn_cancel: button('L', 'cream', key('CN_120')).at(235, 872),
    btn_change: button('L', 'leaf', '替换').at(515, 872),
  },
  SCREEN,
);

export const treeSelectItem = component({}, slot(120, ['qualityImg', 'iconLoader', 'countLab']), {
  width: 120,
  height: 136,
});
export const treeSelectView = component(
  {},
  listDialog({ top: 390, height: 500 }, '选择', {
    desLab: text('small', '', SOFT).at(MID, 484, 530),
    noLab: text('label', '', SOFT).at(MID, 660, 500),
    list: list(treeSelectItem, 'flowRow', { columns: 4, columnGap: 12, lineGap: 12, selection: 'none' }).box(
      ...([117, 522, 520, 324] as const),
    ),
  }),
  SCREEN,
);

const RATES: [y: number, hue: Hue][] = [1, 2, 3, 4, 5].map((quality) => [538 + quality * 52, QUALITY[quality]]);
/** One side of what a new level changes. */
const side = <N extends 1 | 2>(n: N, x: number) =>
  ({
    [`levelLab${n}`]: text('head').at(x, 436, 150),
    [`countLab${n}`]: text('label').at(x, 512, 150),
    ...Object.fromEntries(RATES.map(([y], i) => [`rateLab${n}${i + 1}`, text('name', '0%').at(x, y, 150)])),
  }) as Record<`levelLab${N}` | `countLab${N}` | `rateLab${N}${1 | 2 | 3 | 4 | 5}`, ReturnType<typeof text>>;
export const treeUpView = component(
  {},
  {
    ...dialog({ top: 310, height: 760 }, '升级'),
    ...decor(
      image(art.groove(60)).box(110, 483, 530, 60),
      icon('basket', 50).at(160, 511),
      ...RATES.flatMap(([y, hue], i) => [
        image(art.groove(44)).box(110, y - 22, 530, 44),
        image(art.pip(true, HUE[hue].face)).at(138, y),
        text('name', key(`FQ_${i + 1}` as 'FQ_1')).at(186, y, 80),
      ]),
      image(art.markSign('right', 40, '#C4A570')).at(428, 436),
    ),
    ...side(1, 310),
    ...side(2, 546),
    desLab: text('label', '', undefined, FREE).box(270, 862, 60, 42),
    costIcon: loader(60).box(340, 852),
    costLab: text('label', '', undefined, FREE).box(410, 862, 60, 42),
    btn_do: button('L', 'leaf', '升级', 300).at(MID, 978),
  },
  SCREEN,
);
