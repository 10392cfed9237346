import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, image, input, key, LEFT, list, loader, RIGHT, series, text, use } from '../dsl';
import { button, pageArrows, plain, roundButton } from '../kit/buttons';
import { tabs } from '../kit/controls';
import { dialog, stall } from '../kit/frames';
import { cell, field, holder, qualityCell, SOFT, slider } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, closeAt, panel, SCREEN, titleAt, titleImage } from '../kit/surfaces';

/** An arrangement small enough for a cell. */
export const bagIke = component(
  {},
  {
    loader_vase: loader(84, 100).box(0, 0),
    loader_1: loader(84, 100).box(0, 0),
    loader_2: loader(84, 100).box(0, 0),
    loader_3: loader(84, 100).box(0, 0),
  },
  { width: 84, height: 100 },
);
/** One thing in the bag. */
export const item = component(
  {},
  {
    ...qualityCell(19, 4, 124),
    itemImg: loader(84).at(81, 61),
    sk_container: holder(81, 100),
    bgImg: loader(124).box(19, 4),
    img_loader: use(bagIke).at(81, 62),
    txt_count: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'], size: 26 }).at(135, 106, 106),
  },
  { width: 161, height: 143 },
);
const ON_PAGE: number = 20;
export const itemPage = component(
  {},
  series('item_', 0, ON_PAGE, (i) => use(item).box((i % 4) * 161, Math.floor(i / 4) * 143)),
  { width: 646, height: 715 },
);
/** Places that hold nothing yet are seen too. */
const places = Array.from({ length: ON_PAGE }, (_, i) =>
  image(art.wellFace)
    .box(52 + (i % 4) * 161 + 19, Math.floor(i / 4) * 143 + 4, 124, 124)
    .with({ alpha: 0.45 }),
);
export const itemPages = component(
  {},
  {
    ...decor(...places),
    page_0: use(itemPage).box(-637, 0),
    page_1: use(itemPage).box(52, 0),
    page_2: use(itemPage).box(741, 0),
    mouseTab: use(component({}, {}, { width: 646, height: 715 })).box(52, 0),
  },
  { width: 750, height: 715, overflow: 'hidden' },
);
export const bag_btn = buttonOf(
  { status: ['amount', 'kind'], isUp: ['down', 'up'] },
  {
    ...decor(
      image(art.buttonFace('M', 'cream', 'normal')).box(0, 0, 170, 76),
      text('label', '按种类').at(70, 34, 100).on('status', 1),
      text('label', '按数量').at(70, 34, 100).on('status', 0),
      image(art.markSign('down', 28, '#8B7355'))
        .at(140, 34)
        .on('isUp', 0),
      image(art.markSign('up', 28, '#8B7355'))
        .at(140, 34)
        .on('isUp', 1),
    ),
  },
  { width: 170, height: 76 },
);
const STALL = { hue: 'lilac' } as const;
export const bagView = component(
  {},
  stall(
    STALL,
    key('CN_554'),
    {
      ...tabs(166, { tab_0: key('CN_328'), tab_1: key('CN_551'), tab_2: key('CN_302') }),
      itemPages: use(itemPages).box(0, 282),
    },
    {
      btn_compose: button('M', 'leaf', key('CN_990'), 170).at(600, 1264),
      btn_sort: use(bag_btn).at(130, 1264),
      ...pageArrows(105, 1076),
      pageLab: text('label', '1/1').at(375, 1076, 120),
    },
    { title: 'name_title' },
  ),
  SCREEN,
);

/** The pictures of an arrangement lie on each other. */
const layer = () => loader(126, 130).at(375, 562).on('type', 1);
/** One thing in detail, and what it is for. */
export const itemAlertView = component(
  { type: ['thing', 'arrangement', 'described'] },
  {
    ...dialog({ top: 420, height: 520 }, '', { title: 'desLab1' }),
    ...decor(image(art.cellFrame(144, 'sand')).at(375, 566)),
    iconImg: loader(110).at(375, 560).on('type', [0, 2]),
    vaseImg: layer(),
    flowerImg1: layer(),
    flowerImg2: layer(),
    flowerImg3: layer(),
    ...decor(text('small', key('CN_174'), SOFT, RIGHT).at(368, 672, 100)),
    desLab2: text('label', '', undefined, LEFT).at(382, 672, 200),
    btn_do: button('L', 'leaf', key('CN_119'), 240).at(375, 854),
    desLab3: text('body', '', undefined, { lines: 2 }).at(375, 744, 520),
  },
  SCREEN,
);
export const sourceItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 96)),
    nameLab: text('label', '', undefined, LEFT).at(24, 44, 320),
    btn_go: button('S', 'leaf', key('CN_552')).at(450, 44),
  },
  { width: 530, height: 98 },
);
export const sourcePathView = component(
  {},
  {
    ...decor(panel(70, 280, 610, 770)),
    img_title: titleImage(280),
    titleLab: titleAt(280, key('CN_796')),
    btn_close: closeAt(280),
    ...decor(cell(120).at(180, 420)),
    iconImg: loader(80).at(180, 414),
    nameLab: text('head', '', undefined, LEFT).at(260, 382, 380),
    desLab: text('small', '', SOFT, { ...LEFT, lines: 2 }).box(260, 408, 380, 66),
    desLab2: text('label', key('CN_550'), undefined, LEFT).at(110, 520, 400),
    countLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(232, 458, 100),
    list: list(sourceItem, 'column', { selection: 'none' }).box(110, 550, 530, 450),
  },
  SCREEN,
);

// ---- how many to exchange, and a number typed
export const exchangeCountView = component(
  {},
  {
    ...dialog({ top: 330, height: 680 }, '兑换'),
    desLab: text('small', '', SOFT, { lines: 2 }).at(375, 426, 520),
    ...decor(image(art.markSign('right', 50, '#C4A570')).at(375, 536)),
    ...slot(120, ['rewardIcon', 'countLab'], { x: 450, y: 476 }),
    ...slot(120, ['costIcon', 'costLab'], { x: 180, y: 476 }),
    ...field(275, 636, 200),
    input: input('', { align: 'center', restrict: '0-9' }).at(375, 672, 170, 44),
    countSlider: slider(350).at(375, 774),
    btn_add: roundButton(60, 'leaf', 'plus').at(604, 774),
    btn_sub: roundButton(60, 'cream', 'minus').at(146, 774),
    btn_buy: use({ ...plain('L', 'honey', 240) }, '兑换').at(375, 910),
  },
  SCREEN,
);
export const InputNumView = component(
  {},
  {
    ...dialog({ top: 490, height: 330 }, '', { title: 'desLab' }),
    ...field(175, 576, 400),
    input: input('请输入数量', { align: 'center', restrict: '0-9', maxLength: 9 }).at(375, 612, 360, 44),
    sureBtn: button('L', 'leaf', key('CN_119')).at(375, 728),
  },
  SCREEN,
);
