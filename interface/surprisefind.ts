// The treasure hunt: the bed that is dug, its orders, boxes and shop, and the gifts that friends give each other.
import { C } from '../content/art/colours';
import { findBed, findCells } from '../content/art/surpriseFindPictures';
import { treasure } from '../content/art/themes/treasure';
import * as art from '../content/art/widgets';
import { checkBox2, com_btn_1, costBtn4, head } from './common';
import {
  buttonOf,
  type Children,
  component,
  decor,
  graph,
  group,
  image,
  key,
  LEFT,
  list,
  loader,
  rich,
  text,
  use,
} from './dsl';
import { button, closeButton, helpButton, pageArrows, roundButton } from './kit/buttons';
import { clock } from './kit/controls';
import { dialog, listDialog, stall } from './kit/frames';
import { cell, counter, holder, icon, redPoint, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { bubble, card, panel, plate, SCREEN, scenery } from './kit/surfaces';

const MID = 375;
const LOOK = { theme: treasure };
/** All of it comes and goes together. */
const together = (parts: Children) => group(Object.keys(parts));

// ---- the bed
const RIM = { stroke: [5, '#6E5140'] as [number, string] };
const [DUG, RARE, WAY] = [1, 2, 3];
const onCell = { filled: [DUG, RARE, WAY], counted: [DUG, RARE] };
export const surpriseFindItem = buttonOf(
  { status: ['closed', 'dug', 'rare', 'way', 'empty'] },
  {
    ...decor(...findCells.map((face, page) => image(face).box(0, 0).on('status', page))),
    iconImg: loader(70)
      .at(62, 50)
      .with({ pivot: [0.5, 0.5] })
      .on('status', onCell.filled),
    countLab: text('name', '', '#FFFFFF', RIM).at(94, 76, 56).on('status', onCell.counted),
    nameLab: text('tiny', '').at(62, 104, 116).on('status', onCell.filled),
  },
  { width: 124, height: 124 },
);
export const surpriseFindIcon = buttonOf(
  { status: ['plain', 'red', 'count'] },
  {
    ...decor(image(art.card).box(0, 0, 150, 124)),
    iconLoader: loader(78).at(75, 50),
    nameLoader: loader(130, 34).at(75, 104),
    ...decor(redPoint().box(130, -8).on('status', 1), image(art.badge()).at(138, 10, 52, 38).on('status', 2)),
    countLab: text('tiny', '', '#FFFFFF').at(138, 9, 40).on('status', 2),
  },
  { width: 150, height: 130 },
);
const sign = (i: number) => use(surpriseFindIcon).box(36 + i * 176, 1148);
export const surpriseFindView = component(
  {},
  {
    bgLoader: scenery(),
    ...plate(MID, 80, 360),
    ...decor(text('title', key('funName_59'), 'leaf').at(MID, 77, 300)),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 152, ['timeLab'], 360),
    ...counter(36, 190, 'iconImg', 'countLab', 'shovel', false),
    levelLab: text('middle', '', 'moss').at(MID, 214, 220),
    ...decor(image(art.counterPlate(false)).box(540, 190, 174, 50)),
    restLab: text('name').at(627, 213, 150),
    ...decor(image(findBed).box(22, 256)),
    list: list(surpriseFindItem, 'flowRow', { lineGap: 8, columnGap: 8 }).box(49, 282, 652, 784),
    btn_shop: sign(0),
    btn_order: sign(1),
    btn_send: sign(2),
    btn_gift: sign(3),
  },
  SCREEN,
);

// ---- orders
const ORDER = { top: 320, height: 690 };
const { top } = ORDER;
export const sfOrderNeedItem = component(
  {},
  {
    ...slot(112, ['iconImg']),
    countLab: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(56, 134, 130),
  },
  { width: 112, height: 154 },
);
export const sfOrderRewardItem = component(
  {},
  {
    ...slot(112, ['iconImg']),
    countLab: text('name', '').at(56, 134, 120),
    addLab: text('tiny', '', SOFT).at(56, 160, 128),
    upImg: icon('crown', 38).at(104, 10),
  },
  { width: 112, height: 176 },
);
const order = {
  desLab1: text('label', key('CN_775'), SOFT).at(MID, top + 86, 400),
  list1: list(sfOrderNeedItem, 'row', { align: 'center', selection: 'none', columnGap: 26 }).box(
    135,
    top + 116,
    480,
    160,
  ),
  lineLoader: loader(480, 6).at(MID, top + 296),
  desLab2: text('label', key('CN_134'), SOFT).at(MID, top + 326, 400),
  list2: list(sfOrderRewardItem, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(
    100,
    top + 354,
    550,
    180,
  ),
  ...pageArrows(249, top + 196),
  pageLab: text('label', '', SOFT).at(176, top + 600, 100),
  btn_get: button('L', 'leaf', key('CN_334'), 260).at(MID, top + 600),
};
const empty = (y: number, words: string) => ({
  ...decor(icon('gift2', 150).at(MID, y)),
  noLab: text('label', words, SOFT, { lines: 2 }).at(MID, y + 140, 480),
});
const noOrder = empty(top + 216, key('CN_776'));
export const sfOrderView = component(
  {},
  { ...dialog(ORDER, key('CN_774')), ...order, infoBox: together(order), ...noOrder, noBox: together(noOrder) },
  SCREEN,
);

// ---- boxes
const found = (x: number) =>
  image(art.tickFace(true))
    .with({ scale: [0.7, 0.7], pivot: [0.5, 0.5] })
    .at(x, 34);
const scaled = (by: number) => ({ scale: [by, by] as [number, number], pivot: [0.5, 0.5] as [number, number] });
const [BUTTON, SMALL] = [scaled(0.8), scaled(0.7)];
export const sfBoxItem = component(
  {},
  {
    ...decor(
      card(0, 0, 600, 184),
      ...[22, 160, 316].map((x) => cell(104).box(x, 18)),
      image(art.markSign('plus', 26, C.dull)).at(143, 70),
      image(art.markSign('right', 30, C.dull)).at(291, 70),
    ),
    iconImg1: loader(72).at(74, 66),
    iconImg2: loader(72).at(212, 66),
    iconImg3: loader(72).at(368, 62),
    nameLab1: text('tiny', '').at(74, 152, 130),
    nameLab2: text('tiny', '').at(212, 152, 130),
    getImg1: found(118),
    getImg2: found(256),
    countLab: text('name', '').at(368, 146, 120),
    btn_get: use(com_btn_1).with(BUTTON).at(508, 92),
  },
  { width: 600, height: 190 },
);
export const sfBoxView = component(
  {},
  listDialog({ top: 310, height: 710, width: 660 }, key('CN_768'), {
    list: list(sfBoxItem, 'column', { selection: 'none', lineGap: 14 }).box(75, 376, 600, 610),
    chest: holder(MID, 667),
  }),
  SCREEN,
);

// ---- gifts among friends
/** A copy, so that the one of all packages stays where it is. */
export const sfCheckBox = { ...checkBox2 };
/** How much one has to give, whether it goes in a box, and how often today. */
const giftHead = {
  des_bg: card(44, 150, 662, 142),
  desLab1: text('small', '', SOFT, LEFT).at(70, 184, 130),
  iconImg1: loader(46).at(226, 184),
  countLab1: text('head', '', undefined, LEFT).at(256, 184, 80),
  desLab2: text('small', '', SOFT, LEFT).at(380, 184, 130),
  iconImg2: loader(46).at(536, 184),
  countLab2: text('head', '', undefined, LEFT).at(566, 184, 80),
  checkBox: use(sfCheckBox).at(96, 246),
  desLab3: text('small', key('CN_770'), undefined, LEFT).at(136, 246, 150),
  desLab4: text('small', '', SOFT, { align: 'right' }).at(676, 246, 360),
};
const pages = (y: number) => ({ pageLab: text('head', '').at(MID, y, 120), ...pageArrows(110, y) });
const lead = (words: string, x = MID) => button('M', 'honey', words, 240).at(x, 1256);
export const sfSendGiftItem = component(
  {},
  {
    ...decor(card(0, 0, 210, 208)),
    head: use(head).with(SMALL).at(105, 54),
    nameLab: text('name', '').at(105, 112, 180),
    btn_do: use(com_btn_1).with(BUTTON).at(105, 164),
  },
  { width: 210, height: 212 },
);
const friends = {
  list: list(sfSendGiftItem, 'page', { selection: 'none', columnGap: 16, lineGap: 12, columns: 3, lines: 3 }).box(
    44,
    304,
    662,
    660,
  ),
  ...pages(1008),
};
const noFriend = empty(560, key('CN_783'));
export const sfSendGiftVIew = component(
  {},
  stall(
    LOOK,
    key('CN_778'),
    { ...giftHead, ...friends, infoBox: together(friends), ...noFriend, noBox: together(noFriend) },
    { btn_go: lead(key('CN_773')) },
  ),
  SCREEN,
);
export const sfGiftItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 148)),
    head: use(head).box(18, 18),
    nameLab: text('label', '', undefined, LEFT).at(142, 34, 210),
    desLab: text('small', '', undefined, LEFT).at(142, 72, 216),
    timeLab: text('tiny', '', SOFT, { ...LEFT, bold: false }).at(142, 110, 216),
    btn_get: use(com_btn_1).with(SMALL).at(444, 72),
    btn_cost: use(costBtn4).with(scaled(0.88)).at(444, 72),
    btn_send: use(com_btn_1).with(SMALL).at(582, 72),
  },
  { width: 662, height: 152 },
);
export const sffilterCheckBox = buttonOf(
  {},
  { cb: use(sfCheckBox).at(44, 44).untouchable(), desLab: text('label', '', undefined, LEFT).at(84, 44, 160) },
  { width: 250, height: 88 },
);
export const sfFilter = component(
  {},
  {
    ...decor(panel(0, 0, 360, 300)),
    desLab: text('label', key('CN_976')).at(180, 50, 240),
    cb_have: use(sffilterCheckBox).box(60, 84),
    cb_nohave: use(sffilterCheckBox).box(60, 178),
    btn_close: roundButton(56, 'petal', 'cross').at(344, 14),
  },
  { width: 360, height: 310 },
);
const gifts = {
  list: list(sfGiftItem, 'page', { selection: 'none', columnGap: 16, lineGap: 12, columns: 1, lines: 5 }).box(
    44,
    304,
    662,
    808,
  ),
  ...pages(1150),
};
const noGift = empty(560, key('CN_786'));
export const sfGetGiftView = component(
  {},
  stall(
    // Five rows and the arrows below them need the place of the view.
    { ...LOOK, bare: true },
    key('CN_769'),
    { ...giftHead, ...gifts, infoBox: together(gifts), ...noGift, noBox: together(noGift) },
    {
      btn_go: lead(key('CN_780'), 300),
      btn_filter: button('M', 'cream', key('CN_517'), 150).at(536, 1256),
      rect: graph(SCREEN.width, SCREEN.height, '#3B2A1E', 0.3).box(0, 0),
      filterBox: use(sfFilter).at(MID, 667),
    },
  ),
  SCREEN,
);

// ---- the shop
export const btn_box = buttonOf(
  {},
  {
    ...decor(image(art.card).box(0, 0, 150, 120), icon('chest', 78).at(75, 46)),
    nameLab: text('sign', key('CN_768'), 'moss').at(75, 98, 130),
    showImg: redPoint().box(132, -8),
  },
  { width: 150, height: 124 },
);
export const sfShopRewardItem = component(
  {},
  {
    ...decor(card(0, 0, 204, 264)),
    ...slot(112, ['iconImg', 'countLab'], { x: 46, y: 18 }),
    needLab: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(102, 154, 180),
    btn_get: button('M', 'leaf', key('CN_334'), 160).at(102, 212),
  },
  { width: 204, height: 270 },
);
export const sfShopBuyItem = component(
  {},
  {
    ...decor(card(0, 0, 156, 232)),
    ...slot(112, ['iconImg', 'countLab'], { x: 22, y: 18 }),
    btn_get: button('M', 'cream', key('CN_623'), 136).at(78, 180),
    btn_cost: use(costBtn4)
      .with({ scale: [0.92, 0.92], pivot: [0.5, 0.5] })
      .at(78, 182),
  },
  { width: 156, height: 238 },
);
const shelf = { selection: 'none', columnGap: 25, lineGap: 14 } as const;
/** Words and a line lie on the sand here, so nobody has walked over it. */
const SMOOTH = { ...treasure, tile: undefined };
export const sfShopView = component(
  {},
  stall({ theme: SMOOTH, bare: true }, key('CN_767'), {
    ...bubble(44, 158, 470, 104, 90),
    desLab: text('label', key('CN_804')).at(279, 186, 430),
    desLab1: text('small', key('CN_668'), SOFT, { ...LEFT, autoSize: 'both' }).box(80, 214, 100, 30),
    iconImg: loader(40).box(190, 208),
    countLab: text('head', '', undefined, { ...LEFT, autoSize: 'both' }).box(236, 212, 100, 34),
    btn_box: use(btn_box).box(540, 150),
    rewardList: list(sfShopRewardItem, 'flowRow', shelf).box(44, 296, 662, 556),
    lineLoader: loader(600, 6).at(MID, 872),
    desLab2: text('label', key('CN_777')).at(MID, 902, 500),
    buyList: list(sfShopBuyItem, 'row', { ...shelf, columnGap: 12 }).box(44, 932, 662, 244),
  }),
  SCREEN,
);
