// Halloween: the street with its orders, the candy kitchen, ranks, ladder and gifts; and the round against the ghosts.
import { C, HUE } from '../content/art/colours';
import { ghost, LIGHTS, lantern, lightBall, pointSign, pumpkin, shield } from '../content/art/halloween';
import type { Picture } from '../content/art/picture';
import { at, lettering, rect, type Shapes } from '../content/art/svg';
import { halloween as theme } from '../content/art/themes/halloween';
import * as art from '../content/art/widgets';
import { btn_recharge3, com_btn_1, costBtn4, head } from './common';
import {
  buttonOf,
  type Children,
  component,
  decor,
  graph,
  image,
  key,
  LEFT,
  list,
  loader,
  onPages,
  type Part,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, faces, helpButton, onFace, roundButton } from './kit/buttons';
import { clock } from './kit/controls';
import { dialog, listDialog, longList, stall } from './kit/frames';
import { cell, counter, emptyNote, holder, icon, SOFT, signCard } from './kit/marks';
import { PLACES, placeList, placeRow, placeSlot, rankRow } from './kit/people';
import { rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, panel, plate, SCREEN, scenery, themePanel } from './kit/surfaces';

const MID = 375;
const LOOK = { theme };
const drawn = (name: string, width: number, height: number, x: number, y: number, draw: () => Shapes): Picture => ({
  name: `halloween_${name}`,
  width,
  height,
  draw: () => at(x, y, draw()),
});
const NO_YES = ['no', 'yes'] as const;

// ---- the pages of the event, by the numbers that the game has for them
const [ORDERS, SHOP, PRIZES, KITCHEN, RANKS, LADDER, GIFTS] = [0, 1, 2, 3, 5, 6, 7];
const PAGES = 8;
const TOP = 326;
export const halloweenTab = buttonOf(
  { status: PAGES, choose: NO_YES },
  {
    ...decor(
      image(art.card).box(0, 8, 128, 112).on('choose', 0),
      image(art.buttonFace('M', 'honey', 'normal'))
        .box(0, 0, 128, 124)
        .on('choose', 1),
    ),
    nameLoader: loader(116, 96).at(64, 60),
  },
  { width: 128, height: 124 },
);

// Orders
const [COOLING, GOLDEN] = [2, 1];
export const halloweenOrderItem = component(
  { status: ['short', 'enough', 'cooling'], level: ['normal', 'golden'], choose: NO_YES },
  {
    ...decor(
      graph(212, 254, '#FFB93F').with({ radius: 32 }).box(0, 0).on('choose', 1),
      card(6, 6, 200, 240),
      image(art.cellFrame(112, 'honey')).at(106, 68).on('level', GOLDEN),
      cell(112).at(106, 68).on('level', 0),
    ),
    iconLoader: loader(80).at(106, 64),
    ...decor(icon('star', 40).at(158, 24).on('level', GOLDEN)),
    countLab: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(106, 147, 190).on('status', [0, 1]),
    ...decor(image(art.chip).at(106, 147, 150, 28).on('status', COOLING)),
    timeLab: text('tiny', '', '#FFFFFF').at(106, 147, 140).on('status', COOLING),
    btn_rect: graph(212, 250).box(0, 0),
    btn_change: button('S', 'lilac', key('halloween_change'), 130).at(106, 200).on('status', [0, 1]),
    btn_cost: use(costBtn4).at(106, 200).on('status', COOLING),
  },
  { width: 212, height: 254 },
);
export const halloweenOrderRewardItem = component({}, slot(88, ['iconLoader', 'countLab']), { width: 88, height: 94 });
const orders = {
  orderLoader: loader(662, 150).box(44, TOP + 14),
  orderThanks: holder(MID, TOP + 89),
  orderList: list(halloweenOrderItem, 'flowRow', { selection: 'none', columnGap: 13, lineGap: 10 }).box(
    44,
    TOP + 178,
    662,
    518,
  ),
  ...decor(card(44, TOP + 704, 662, 138)),
  orderLab: text('label', key('CN_134'), SOFT).at(106, TOP + 770, 100),
  orderRewardList: list(halloweenOrderRewardItem, 'row', { selection: 'none', columnGap: 18 }).box(
    170,
    TOP + 726,
    520,
    100,
  ),
  btn_order: button('L', 'leaf', key('CN_121'), 280).at(MID, TOP + 908),
};

// The kitchen
const KETTLE = { width: 158, height: 284 };
const kettle = (isLit: boolean) =>
  drawn(isLit ? 'kettle' : 'cold', 130, 116, 65, 66, () =>
    pumpkin(isLit ? '#FF9B45' : '#B7A7C9', isLit ? '#FFF3B0' : '#8C7AA6'),
  );
export const halloweenMakeItem = component(
  {},
  {
    ...decor(image(art.counterPlate(true)).box(14, 6, 140, 50)),
    iconLoader: loader(58).at(30, 30),
    countLab: text('name').at(104, 30, 84),
  },
  { width: 158, height: 62 },
);
/** Words alone, or a price with its sign. */
export const halloweenSpeedBtn = buttonOf(
  {},
  {
    ...faces('S', 'leaf', 142),
    iconLoader: onFace(loader(34).at(30, 24)),
    costLab: onFace(text('name', '', 'leaf').at(71, 24, 122)),
    img_speed: onFace(image(art.iconPicture('hourglass', 30)).at(118, 24)),
  },
  { width: 142, height: 56 },
);
const [LOCKED, EMPTY, COOKING, DONE] = [0, 1, 2, 3];
export const halloweenMakeItem2 = component(
  { status: ['locked', 'empty', 'cooking', 'done'] },
  {
    ...decor(
      card(0, 0, KETTLE.width, KETTLE.height - 6),
      image(kettle(false)).at(79, 142).on('status', [LOCKED, EMPTY]),
      image(kettle(true)).at(79, 142).on('status', [COOKING, DONE]),
      icon('lock', 56).at(79, 66).on('status', LOCKED),
      image(art.markSign('plus', 48, '#B7A7C9'))
        .at(79, 66)
        .on('status', EMPTY),
      image(art.softLight).at(79, 60, 140, 140).on('status', DONE),
    ),
    iconLoader: loader(82).at(79, 58).on('status', [COOKING, DONE]),
    ...decor(image(art.chip).at(79, 206, 134, 28).on('status', COOKING)),
    timeLab: text('tiny', '', '#FFFFFF').at(79, 206, 126).on('status', COOKING),
    rect: graph(KETTLE.width, KETTLE.height - 6).box(0, 0),
    btn_do: use(halloweenSpeedBtn).at(79, 244),
  },
  KETTLE,
);
const stock = (i: number) => use(halloweenMakeItem).box(44 + i * 168, TOP + 16);
const kitchen = {
  ...series('makeItem', 0, 4, stock),
  makeList: list(halloweenMakeItem2, 'flowRow', { selection: 'none', columnGap: 10, lineGap: 8 }).box(
    44,
    TOP + 92,
    662,
    586,
  ),
  makeDesLab: text('small', key('CN_2217'), SOFT).at(MID, TOP + 702, 640),
  ...counter(84, TOP + 738, 'makeIcon1', 'makeLab1', 'candy', true, 270),
  ...counter(404, TOP + 738, 'makeIcon2', 'makeLab2', 'candy', true, 270),
  btn_buy: use(com_btn_1).at(MID, TOP + 872),
};

// Ranks
export const halloweenRankItem = component(
  { status: PLACES },
  rankRow(['rankLab', 'head', 'nameLab', 'valueLab'], { by: 'status' }),
);
export const halloweenRankRewardItem = component(
  { status: PLACES },
  slot(88, ['qualityImg', 'iconLoader', 'countLab']),
);
const ranks = {
  rankBgLoader: loader(662, 190).box(44, TOP + 14),
  ...decor(card(58, TOP + 46, 634, 126)),
  head: use(head).box(72, TOP + 52),
  nameLab: text('label', '', undefined, LEFT).at(196, TOP + 84, 210),
  rankDesLab: text('small', key('CN_2210'), SOFT, LEFT).at(196, TOP + 132, 110),
  myRankLab: text('head', '', undefined, LEFT).at(300, TOP + 130, 120),
  rankLab: text('middle', '', 'lilac').at(462, TOP + 108, 116),
  btn_rankReward: use(com_btn_1)
    .with({ scale: [0.8, 0.8] })
    .at(600, TOP + 108),
  rankDesLab2: text('label', key('CN_2211'), SOFT).at(MID, TOP + 232, 600),
  rankList: list(halloweenRankItem, 'column', { selection: 'none' }).box(44, TOP + 258, 662, 694),
};

// The ladder
export const halloweenPointItem = component(
  {},
  {
    ...decor(card(0, 0, 212, 268)),
    ...slot(112, ['qualityImg', 'iconLoader', 'countLab'], { x: 50, y: 18 }),
    ...decor(image(pointSign).at(70, 162)),
    costLab: text('head', '', undefined, LEFT).at(94, 162, 100),
    btn_do: use(com_btn_1)
      .with({ scale: [0.84, 0.84] })
      .at(106, 222),
  },
  { width: 212, height: 272 },
);
const ladder = {
  pointList: list(halloweenPointItem, 'flowRow', { selection: 'none', columnGap: 13, lineGap: 10 }).box(
    44,
    TOP + 16,
    662,
    936,
  ),
};

// Gifts
/** Four of them beside the price. */
export const halloweenGiftRewardItem = component({}, slot(92, ['qualityImg', 'iconLoader', 'countLab']));
/** A copy, so that it has a name of its own. */
export const halloweenShopItem = { ...halloweenPointItem };
export const halloweenGiftItem = component(
  {},
  rewardRow(
    halloweenGiftRewardItem,
    ['nameLab', 'desLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'reward3', 'btn_buy'],
    btn_recharge3,
  ),
);
const gifts = {
  giftList: list(halloweenGiftItem, 'column', { selection: 'none' }).box(44, TOP + 16, 662, 936),
};

// The street has room for a shop of its own, and for what the ranks bring: no tab leads there.
const shop = {
  ...series('shopIcon', 1, 2, (i) => loader(54).at(70, TOP + 50 + 60 * i)),
  ...series('shopLab', 1, 2, (i) => text('head', '', undefined, LEFT).at(106, TOP + 50 + 60 * i, 140)),
  ...series('shopDesLab', 1, 2, (i) => text('label', '', SOFT, LEFT).at(256, TOP + 50 + 60 * i, 250)),
  btn_get: use(com_btn_1).at(600, TOP + 80),
  shopTimeLab: text('label', '', SOFT).at(MID, TOP + 176, 600),
  shopList: list(halloweenShopItem, 'flowRow', { selection: 'none', columnGap: 13, lineGap: 10 }).box(
    44,
    TOP + 210,
    662,
    742,
  ),
};
const prizes = {
  rankRewardList: list(halloweenRankRewardItem, 'column', { selection: 'none' }).box(44, TOP + 16, 662, 936),
};

const page = <P extends Children>(number: number, parts: P): P => onPages('status', number, parts);
export const halloweenView = component(
  { status: PAGES },
  {
    bgLoader: scenery(),
    ...plate(MID, 70, 340),
    img_title: loader(340, 88).at(MID, 70).hidden(),
    titleLab: text('title', key('CN_2200'), 'leaf').at(MID, 67, 280),
    btn_help: helpButton().at(66, 68),
    btn_close: closeButton().at(688, 68),
    ...counter(40, 124, 'scoreLoader', 'countLab', 'candy', false, 190),
    ...decor(image(art.notice).at(586, 150, 250, 36), icon('clock', 26).at(482, 150)),
    valueLab: text('sign', '', '#FFFFFF').at(600, 150, 204),
    tabList: list(halloweenTab, 'row', { selection: 'none', columnGap: 8, scroll: undefined }).box(39, 190, 672, 126),
    ...themePanel(theme, { x: 24, y: TOP, width: 702, height: 982 }),
    ...page(ORDERS, orders),
    ...page(KITCHEN, kitchen),
    ...page(RANKS, ranks),
    ...page(LADDER, ladder),
    ...page(GIFTS, gifts),
    ...page(SHOP, shop),
    ...page(PRIZES, prizes),
  },
  SCREEN,
);

// ---- what the places bring
export const halloweenRankInfoRewardItem = placeSlot();
export const halloweenRankInfoItem = placeRow(halloweenRankInfoRewardItem);
export const halloweenRankInfoView = placeList(halloweenRankInfoItem, key('CN_197'));

// ---- which candy, and of which flower
export const halloweenMakeItem3 = component(
  {},
  {
    ...slot(92, ['qualityImg', 'iconLoader'], { x: 10 }),
    countLab: rich('tiny', '', undefined, { lines: 1, valign: 'middle' }).at(56, 114, 120),
  },
  { width: 112, height: 130 },
);
const RECIPES = { top: 250, height: 830, width: 670 };
const recipeY = (row: number) => RECIPES.top + 190 + row * 166;
/** A row for each candy: what it becomes, and the flowers that give it its colour. */
const recipe = <N extends 1 | 2 | 3 | 4>(row: N) => {
  const y = recipeY(row - 1);
  return {
    ...decor(card(70, y - 72, 610, 152), cell(112, 'honey').at(146, y)),
    [`iconLoader${row}`]: loader(78).at(146, y - 4),
    [`countLab${row}`]: text('name', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(194, y + 36, 80),
    ...decor(image(art.markSign('right', 36, '#C9A96E')).at(238, y)),
    ...series(`item${row}`, 1, 3, (i) => use(halloweenMakeItem3).box(278 + i * 130, y - 58)),
  } as { [K in `iconLoader${N}`]: Part<'loader'> } & { [K in `countLab${N}`]: Part<'text'> } & {
    [K in `item${N}${1 | 2 | 3}`]: Part<'component', typeof halloweenMakeItem3>;
  };
};
export const halloweenMakeView = component(
  {},
  {
    ...dialog(RECIPES, key('CN_2213')),
    desLab: text('label', key('CN_2214'), SOFT).at(MID, RECIPES.top + 84, 600),
    ...recipe(1),
    ...recipe(2),
    ...recipe(3),
    ...recipe(4),
  },
  SCREEN,
);

// ---- the round against the ghosts: page 0 of a colour is none
const COLOURS = LIGHTS.length + 1;
const CENTRE = { pivot: [0.5, 0.5, true] as [number, number, boolean] };
const coloured = (
  name: string,
  width: number,
  height: number,
  y: number,
  draw: (tone: string) => Shapes,
  by = 'status',
) =>
  decor(
    ...LIGHTS.map((tone, i) =>
      image(drawn(`${name}${i + 1}`, width, height, width / 2, y, () => draw(tone)))
        .box(0, 0)
        .on(by, i + 1),
    ),
  );
export const halloweenShootGoast = component(
  { status: COLOURS, shield: COLOURS },
  {
    ...coloured('ghost', 170, 170, 85, ghost),
    ...coloured('shield', 170, 170, 85, shield, 'shield'),
    goastShow: holder(85, 85),
    shieldShow: holder(85, 85),
  },
  { width: 170, height: 170, ...CENTRE },
);
export const halloweenShootItem = component(
  { status: COLOURS },
  { ...coloured('light', 70, 130, 55, lightBall), aniShow: holder(35, 55) },
  { width: 70, height: 110, ...CENTRE },
);
const GUN = { width: 200, height: 220 };
export const halloweenShootGun = component(
  { status: ['first', 'second', 'third'] },
  {
    ...decor(
      ...LIGHTS.slice(0, 3).map((tone, i) =>
        image(drawn(`lantern${i + 1}`, GUN.width, GUN.height, 100, 136, () => lantern(tone)))
          .box(0, 0)
          .on('status', i),
      ),
    ),
    aniShow: holder(100, 70),
  },
  { ...GUN, ...CENTRE },
);
export const halloweenShootBtn = buttonOf(
  { status: ['ranks', 'rewards'] },
  {
    ...signCard('status', ['trophy', 'gift2']),
    nameLab: text('sign', '', 'moss').at(60, 104, 132),
  },
  { width: 120, height: 124 },
);
const [START, PLAY] = [0, 1];
const gun = (lane: number) => use(halloweenShootGun, { pages: { status: lane } }).box(150 + 225 * lane, 1110);
/** Two lights, and what they make together. */
const mixes = (
  [
    [0, 1, 3],
    [1, 2, 4],
    [0, 2, 5],
  ] as const
).flatMap(([a, b, both], i) => {
  const x = 92 + i * 214;
  const light = (which: number, at: number, size: number) =>
    image(
      drawn(
        `dot${which + 1}`,
        40,
        40,
        20,
        20,
        () => `<circle r="17" fill="${LIGHTS[which]}" stroke="#fff" stroke-width="4"/>`,
      ),
    ).at(x + at, 1284, size, size);
  return [
    light(a, 0, 34),
    text('name', '+', '#FFFFFF').at(x + 28, 1282, 30),
    light(b, 56, 34),
    text('name', '=', '#FFFFFF').at(x + 86, 1282, 30),
    light(both, 118, 42),
  ];
});
export const halloweenShootView = component(
  { status: ['start', 'play'] },
  {
    bgLoader: scenery(),
    itemView: use(component({}, {}, { ...SCREEN, opaque: false }))
      .box(0, 0)
      .untouchable(),
    gun1: gun(0),
    gun2: gun(1),
    gun3: gun(2),
    ...decor(image(art.notice).at(MID, 1284, 690, 60), ...mixes),
    ...onPages('status', START, {
      ...plate(MID, 80, 360),
      titleLab: text('title', key('funName_84'), 'leaf').at(MID, 77, 300),
      btn_help: helpButton().at(66, 76),
      ...clock(MID, 152, ['timeLab'], 300),
      ...decor(panel(75, 330, 600, 480)),
      desLab1: text('title', '', 'lilac').at(MID, 420, 500),
      desLab2: text('label', key('CN_2219'), SOFT, { lines: 3 }).at(MID, 530, 520),
      ...counter(265, 610, 'iconLoader', 'countLab', 'ticket', true, 190),
      btn_add: roundButton(60, 'leaf', 'plus').at(496, 634),
      btn_start: button('L', 'petal', key('CN_2046'), 300).at(MID, 728),
      btn_rank: use(halloweenShootBtn).at(84, 250),
      btn_reward: use(halloweenShootBtn, { pages: { status: 1 } }).at(666, 250),
    }),
    ...onPages('status', PLAY, {
      ...decor(image(art.notice).at(300, 70, 500, 64)),
      valueLab: text('middle', '', '#FFFFFF').at(180, 68, 220),
      maxLab: text('label', '', '#FFE9A6').at(420, 69, 220),
    }),
    closeBtn: closeButton().at(688, 76),
  },
  SCREEN,
);

// ---- its ranks, rewards and result
export const halloweenShootRankItem = component(
  { status: PLACES, show: ['others', 'own'] },
  rankRow(['rankLab', 'head', 'nameLab', 'valueLab', 'desLab'], { by: 'status', own: 'show' }),
);
export const halloweenShootRankView = component(
  {},
  {
    bg: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    ...stall(
      { ...LOOK, full: true },
      key('funName_32'),
      {
        list: longList(halloweenShootRankItem),
        list_empty: emptyNote('还没有人上榜').at(MID, 640).hidden(),
      },
      {
        head: use(head)
          .with({ scale: [0.8, 0.8] })
          .box(70, 1212),
        nameLab: text('label', '', 'wood', LEFT).at(176, 1236, 260),
        desLab: text('small', key('CN_2220'), '#FFFFFF', LEFT).at(176, 1278, 70),
        myRankLab: text('head', '', 'wood', LEFT).at(250, 1276, 190),
        rankLab: text('middle', '', 'honey').at(590, 1258, 180),
      },
    ),
  },
  SCREEN,
);
export const halloweenShootRewardItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
const STEPS = ['honey', 'petal', 'lilac', 'sky', 'leaf'] as const;
export const halloweenShootRewardListItem = component(
  { status: STEPS },
  {
    ...decor(
      card(0, 0, 540, 124),
      ...STEPS.map((hue, i) => image(art.badge(HUE[hue].face)).box(22, 32, 148, 54).on('status', i)),
    ),
    countLab: text('middle', '', 'wood').at(96, 58, 124),
    ...series('reward', 0, 3, (i) => use(halloweenShootRewardItem).box(196 + i * 112, 8)),
  },
  { width: 540, height: 130 },
);
export const halloweenShootRewardView = component(
  {},
  listDialog({ top: 220, height: 900 }, key('CN_125'), {
    desLab: text('small', key('CN_2222'), SOFT).at(MID, 306, 540),
    list: list(halloweenShootRewardListItem, 'column', { selection: 'none' }).box(105, 340, 540, 740),
  }),
  SCREEN,
);

const RESULT = { top: 250, height: 860, width: 690 };
const waitRing = drawn('ring', 84, 84, 42, 42, () => '<circle r="35" fill="none" stroke="#FFC857" stroke-width="10"/>');
const newRecord = drawn('record', 128, 44, 64, 22, () => [
  rect(-64, -19, 128, 41, 20, HUE.petal.edge),
  rect(-64, -22, 128, 40, 20, HUE.petal.face),
  lettering(0, 7, 25, '新纪录', C.white),
]);
const RY = RESULT.top;
export const halloweenShootResultView = component(
  {},
  {
    ...dialog(RESULT, key('CN_2228')),
    desImg: icon('gift2', 44).at(140, RY + 78),
    desLab1: text('small', '', undefined, { ...LEFT, autoSize: 'both' }).box(176, RY + 64, 400, 30),
    ...decor(card(80, RY + 122, 590, 168)),
    desLab2: text('label', '', SOFT).at(230, RY + 172, 200),
    valueLab: text('reward', '', 'petal').at(230, RY + 232, 250),
    desLab3: text('label', '', SOFT).at(520, RY + 172, 200),
    maxLab: text('title', '', 'lilac').at(520, RY + 232, 220),
    img_new: image(newRecord).at(230, RY + 130),
    desLab4: text('small', key('CN_2226'), SOFT).at(MID, RY + 318, 560),
    // The room of the three rows; without them the panel is lower.
    ranks: use(component({}, {}, { width: 600, height: 324 })).box(77, RY + 346),
    ...series('rank', 0, 3, (i) =>
      use(halloweenShootRankItem)
        .with({ scale: [0.9, 0.9] })
        .box(77, RY + 346 + i * 108),
    ),
    ...decor(image(art.barTrack(84)).at(MID, RY + 746, 84, 84)),
    img_level: image(waitRing).at(MID, RY + 746),
    levelLab: text('head').at(MID, RY + 744, 60),
  },
  SCREEN,
);
