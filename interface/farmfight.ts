// The farm fight: the field with its six carts, and the screens round it.
import { C, HUE } from '../content/art/colours';
import { ENDS, finishLine, LANES, rope } from '../content/art/farmFightPictures';
import { shelf } from '../content/art/hud';
import type { IconName } from '../content/art/icons';
import { carts } from '../content/art/themes/carts';
import * as art from '../content/art/widgets';
import { btn_recharge3, btn_video_common, checkBox2, com_btn_1, costBtn1, head } from './common';
import {
  buttonOf,
  component,
  decor,
  FREE,
  graph,
  group,
  image,
  key,
  LEFT,
  loader,
  onPages,
  RIGHT,
  rich,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, faces, helpButton, onFace, roundButton } from './kit/buttons';
import { tabs } from './kit/controls';
import { DIALOG, dialog, longList, stall } from './kit/frames';
import { counter, field, holder, icon, redPoint, SOFT } from './kit/marks';
import { rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, plate, SCREEN, scenery } from './kit/surfaces';

const MID = 375;
const LOOK = { theme: carts };
const OWN_PICTURE = { ...LOOK, bare: true };
const ICONS: IconName[] = ['cart', 'diary', 'stall', 'friends', 'restart'];
export const pictures = Object.fromEntries(ICONS.map((name, i) => [`ff_icon_${i + 1}`, art.iconPicture(name, 88)]));

const [NOBODY, SOMEBODY] = [0, 1];
const SIDE = ['nobody', 'somebody'] as const;
const WAY = ['to the owner', 'to the robbers'] as const;
const [OWNERS, ROBBERS] = [0, 1];
const smallHead = (scale: number) => use(head).with({ scale: [scale, scale] });
const badge = <N extends string>(name: N, x: number, y: number, side: 'leaf' | 'petal') => ({
  ...decor(image(art.badge(HUE[side].edge)).at(x, y, 34, 30)),
  ...({ [name]: text('tiny', '', '#FFFFFF').at(x, y - 1, 34) } as Record<N, ReturnType<typeof text>>),
});

// ---- the field
export const ff_line = component(
  { status: ['own', 'other'] },
  decor(image(finishLine('leaf')).box(0, 0).on('status', 0), image(finishLine('petal')).box(0, 0).on('status', 1)),
  { width: 750, height: 44 },
);
const arrow = (page: number, y: number) =>
  image(art.markSign(page === OWNERS ? 'down' : 'up', 20, page === OWNERS ? '#B9F09A' : '#FFB9CD'))
    .at(12, y)
    .on('direction', { look: [{ alpha: page === OWNERS ? 1 : 0 }, { alpha: page === OWNERS ? 0 : 1 }] });
const cartTime = component(
  {},
  { ...decor(image(art.chip).box(0, 0, 116, 28)), timeLab: text('tiny', '', '#FFFFFF').box(22, 0, 90, 28) },
  { width: 116, height: 28 },
);
/** Where the people of a side stand, from the top of the cart. */
const [ABOVE, BELOW] = [-76, 130];
const own = badge('myLab', 52, BELOW + 52, 'leaf');
const other = badge('otherLab', 52, ABOVE + 52, 'petal');
/** The cart stands in the middle. Robbers pull it up, the owner's people down. */
export const ff_car = component(
  { masterStatus: SIDE, otherStatus: SIDE, direction: WAY },
  {
    ...onPages('otherStatus', SOMEBODY, {
      ...decor(image(rope).box(24, -18)),
      otherDB: holder(19, ABOVE + 30).with({ scale: [0.62, 0.62] }),
      otherHead: smallHead(0.46).box(64, ABOVE + 6),
      ...other,
    }),
    ...onPages('masterStatus', SOMEBODY, {
      ...decor(image(rope).box(24, 100, 10, 36)),
      myDB: holder(19, BELOW + 38).with({ scale: [0.62, 0.62] }),
      myHead: smallHead(0.46).box(64, BELOW + 6),
      ...own,
    }),
    carLoader: loader(128).box(-8, -24),
    ...decor(image(art.badge(HUE.wood.edge)).at(56, 88, 64, 30)),
    levelLab: text('tiny', '', '#FFFFFF').at(56, 87, 60),
    timeBox: use(cartTime).box(-2, 105),
    ...decor(arrow(OWNERS, 119).on('masterStatus', SOMEBODY), arrow(ROBBERS, 119).on('otherStatus', SOMEBODY)),
    clickRect: use(component({}, {}, { width: 116, height: 270 })).box(-2, -78),
  },
  { width: 112, height: 112 },
);

export const ff_count_box = component(
  {},
  {
    ...decor(image(art.notice).box(0, 0, 420, 48), icon('friends', 48).at(30, 22)),
    topLab: text('name', '', '#FFFFFF').at(140, 23, 170),
    downLab: text('name', '', '#FFE9B8').at(318, 23, 170),
  },
  { width: 420, height: 48 },
);
export const ff_btn_home = buttonOf(
  {},
  { ...faces('M', 'honey', 220), titleLoader: onFace(loader(150, 36).at(110, 34)) },
  { width: 220, height: 76 },
);
export const ff_btn = buttonOf(
  { showCount: ['plain', 'with a number'] },
  {
    iconLoader: loader(84).at(66, 44),
    titleLoader: loader(130, 34).at(66, 100),
    ...decor(image(art.chip).box(-6, -12, 76, 28).on('showCount', 1)),
    countLab: text('tiny', '', '#FFFFFF').box(-6, -12, 76, 28).on('showCount', 1),
    redPoint: redPoint().box(96, 0),
  },
  { width: 132, height: 118 },
);
const topBox = (width: number) => ({
  ...plate(MID, 56, width + 60),
  nameLab: text('title', '', 'leaf').at(MID, 53, width),
  btn_help: helpButton().at(66, 54),
  btn_close: closeButton().at(688, 54),
});
const TOP = { width: 750, height: 110 };
export const ff_topBox = component({}, topBox(300), TOP);
export const ff_topBox2 = component({}, topBox(400), TOP);

const FOOT = 1185;
const [HOME, VISIT] = [0, 1];
export const farmFightView = component(
  { isHome: ['home', 'visiting'] },
  {
    bgLoader: scenery(),
    line_other: use(ff_line)
      .with({ pages: { status: 1 } })
      .box(0, ENDS.robbers),
    line_my: use(ff_line).box(0, ENDS.yard),
    ...series('car', 1, 6, (i) =>
      use(ff_car)
        .box(LANES[i], 588)
        .with({ pivot: [0.5, 0.5, true] }),
    ),
    titleBox: use(ff_topBox).box(0, 0).on('isHome', HOME),
    titleBox2: use(ff_topBox2).box(0, 0).on('isHome', VISIT),
    countBox: use(ff_count_box).box(MID - 210, 1115),
    board: image(shelf).box(-1425, FOOT, 3600, 149),
    ...series('btn_', 1, 5, (i) => use(ff_btn).box(11 + i * 149, FOOT + 16)),
    downBox: group(['board', 'btn_1', 'btn_2', 'btn_3', 'btn_4', 'btn_5']),
    btn_home: use(ff_btn_home)
      .box(MID, 1149)
      .with({ pivot: [0.5, 0.5, true] })
      .on('isHome', VISIT),
  },
  SCREEN,
);

// ---- one cart
/** One side of a cart: who he is, and how many pull for him. */
const side = <N extends 'master' | 'other'>(name: N, x: number, y: number, hue: 'leaf' | 'petal') => {
  const by = `${name}Status`;
  const parts = {
    [`${name}Head`]: use(head).at(x, y).on(by, SOMEBODY),
    [`${name}NameLab`]: text('name', '', hue)
      .at(x, y + 74, 170)
      .on(by, SOMEBODY),
    [`${name}Lab`]: text('head', '', '#FFFFFF')
      .at(x + 46, y - 44, 50)
      .on(by, SOMEBODY),
    [`${name}Box`]: group([`${name}Head`, `${name}NameLab`, `${name}Lab`]),
  };
  return {
    ...decor(
      image(art.headFrame).at(x, y).on(by, NOBODY),
      image(art.portrait)
        .at(x, y - 4, 72, 72)
        .with({ alpha: 0.4 })
        .on(by, NOBODY),
      text('small', key('CN_841'), SOFT)
        .at(x, y + 74, 170)
        .on(by, NOBODY),
    ),
    [`${name}Head`]: parts[`${name}Head`],
    ...decor(
      image(art.badge(HUE[hue].edge))
        .at(x + 46, y - 42, 52, 44)
        .on(by, SOMEBODY),
    ),
    [`${name}Lab`]: parts[`${name}Lab`],
    [`${name}NameLab`]: parts[`${name}NameLab`],
    [`${name}Box`]: parts[`${name}Box`],
  } as unknown as Record<`${N}Head`, ReturnType<typeof use<typeof head>>> &
    Record<`${N}NameLab` | `${N}Lab`, ReturnType<typeof text>> &
    Record<`${N}Box`, ReturnType<typeof group>>;
};
export const ff_desBox = component(
  {},
  {
    ...decor(
      image(art.bubble).box(0, 20, 560, 320),
      image(art.bubbleTail)
        .with({ scale: [1, -1], pivot: [0.5, 0.5] })
        .box(26, -4),
    ),
    desLab: text('small', key('CN_403'), undefined, { ...LEFT, lines: 7, valign: 'middle', size: 25 }).box(
      36,
      36,
      488,
      284,
    ),
  },
  { width: 560, height: 350 },
);
const CART = { top: 200, height: 930, width: 640 };
const [TALK, WORK] = [0, 1];
const way = (page: number, dx: number, mark: art.Mark) =>
  image(art.markSign(mark, 46, page === OWNERS ? C.leaf : C.petal))
    .at(MID + dx, 348)
    .on('direction', page);
export const farmFightBoxInfoView = component(
  {
    status: ['without power', 'with power'],
    canDo: ['a notice', 'a choice'],
    direction: WAY,
    masterStatus: SIDE,
    otherStatus: SIDE,
  },
  {
    ...dialog(CART, key('CN_837')),
    btn_info: helpButton().at(100, 250),
    ...side('master', 170, 348, 'leaf'),
    ...side('other', 580, 348, 'petal'),
    ...decor(
      way(OWNERS, -98, 'left').on('masterStatus', SOMEBODY),
      way(ROBBERS, 98, 'right').on('otherStatus', SOMEBODY),
    ),
    carLoader: loader(170).at(MID, 336),
    ...decor(image(art.chip).at(MID, 434, 92, 34)),
    levelLab: text('sign', '', '#FFFFFF').at(MID, 433, 80),
    carBox: group(['carLoader', 'levelLab']),
    ...decor(card(105, 482, 540, 116)),
    rewardIcon: loader(84).at(180, 536),
    rewardLab: text('head', '', undefined, LEFT).at(234, 536, 120),
    rewardBox: group(['rewardIcon', 'rewardLab']),
    ...decor(icon('friends', 60).at(400, 536)),
    maxLab: text('small', '', SOFT, LEFT).at(440, 536, 190),
    maxBox: group(['maxLab']),
    desLab: text('head', '', SOFT, { lines: 2 }).at(MID, 770, 500).on('canDo', TALK),
    ...onPages('canDo', WORK, {
      ...field(MID - 96, 634, 192),
      btn_sub: roundButton(60, 'cream', 'minus').at(MID - 150, 670),
      btn_add: roundButton(60, 'leaf', 'plus').at(MID + 150, 670),
      countLab: text('head', '').at(MID, 669, 170),
      color1: image(art.notice)
        .box(MID, 740, 200, 52)
        .with({ pivot: [0.5, 0, true] })
        .on('status', 0),
      color2: image(art.badge(HUE.honey.edge))
        .box(MID, 740, 200, 52)
        .with({ pivot: [0.5, 0, true] })
        .on('status', 1),
      timeLab: text('head', '', '#FFFFFF').at(MID, 765, 420),
      checkBox: use(checkBox2).box(150, 816),
      powerLoader: loader(52).at(270, 860),
      powerLab: rich('label', '', undefined, { ...FREE, lines: 1 }).box(300, 842, 200, 34),
    }),
    doBox: group([
      'btn_sub',
      'btn_add',
      'countLab',
      'color1',
      'color2',
      'timeLab',
      'checkBox',
      'powerLoader',
      'powerLab',
    ]),
    btn_sure: button('L', 'leaf', '').at(MID, 1010),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    desBox: use(ff_desBox).box(80, 306).hidden(),
  },
  SCREEN,
);

// ---- the player's own yard
export const ff_info_resBox = component(
  {},
  {
    ...counter(0, 0, 'iconLoader', 'countLab', 'star', true, 180),
    btn_add: roundButton(40, 'leaf', 'plus').at(182, 24),
  },
  { width: 204, height: 56 },
);
export const ff_info_btn_up = buttonOf(
  {},
  {
    ...faces('M', 'leaf', 270),
    iconLoader: onFace(loader(44).at(44, 34)),
    countLab: onFace(text('middle', '', 'leaf', LEFT).at(72, 34, 70)),
    desLab: onFace(text('middle', '', 'leaf').at(196, 34, 110)),
  },
  { width: 270, height: 76 },
);
export const ff_info_level = component(
  { status: ['level', 'helpers'] },
  {
    ...decor(
      card(0, 0, 322, 188),
      icon('cart', 76).at(66, 54).on('status', 0),
      icon('friends', 76).at(66, 54).on('status', 1),
    ),
    desLab: text('big', '').at(204, 54, 190),
    btn_cost: use(ff_info_btn_up).at(161, 134),
  },
  { width: 322, height: 194 },
);
export const ff_btn_back = buttonOf(
  {},
  { ...faces('S', 'cream', 130), desLab: onFace(text('name', '').at(65, 26, 110).keep('width')) },
  { width: 130, height: 60 },
);
const crew = <N extends 'my' | 'other'>(
  name: N,
  x: number,
  by: string,
  hue: 'leaf' | 'petal',
  empty: 'desLab1' | 'desLab2',
) =>
  ({
    [`${name}Head`]: smallHead(0.62)
      .at(x + 20, 128)
      .on(by, SOMEBODY),
    ...decor(
      image(art.badge(HUE[hue].edge))
        .at(x + 32, 96, 42, 36)
        .on(by, SOMEBODY),
    ),
    [`${name}Lab`]: text('name', '', '#FFFFFF')
      .at(x + 32, 95, 40)
      .on(by, SOMEBODY),
    [empty]: text('small', '', SOFT).at(x, 118, 90).on(by, NOBODY),
  }) as unknown as Record<`${N}Head`, ReturnType<typeof use<typeof head>>> &
    Record<`${N}Lab` | typeof empty, ReturnType<typeof text>>;
export const ff_info_item = component(
  { masterState: SIDE, otherState: SIDE, direction: WAY },
  {
    ...decor(card(0, 0, 662, 188)),
    nameLab: text('label', '', undefined, LEFT).at(28, 34, 380),
    ...crew('my', 70, 'masterState', 'leaf', 'desLab1'),
    ...crew('other', 372, 'otherState', 'petal', 'desLab2'),
    ...decor(
      image(art.markSign('left', 34, C.leaf))
        .at(132, 118)
        .on('direction', OWNERS),
      image(art.markSign('right', 34, C.petal))
        .at(312, 118)
        .on('direction', ROBBERS),
    ),
    carLoader: loader(104).at(222, 106),
    ...decor(image(art.chip).at(222, 66, 70, 26)),
    levelLab: text('tiny', '', '#FFFFFF').at(222, 66, 66),
    timeBg: image(art.notice).at(222, 166, 128, 32),
    timeLab: text('tiny', '', '#FFFFFF').at(222, 166, 120),
    timeBox: group(['timeBg', 'timeLab']),
    btn_go: button('S', 'sky', '去看看', 130).at(556, 58),
    btn_back: use(ff_btn_back).at(556, 132),
  },
  { width: 662, height: 194 },
);
const nothing = (y: number, words = '') => ({
  noIcon: icon('cart', 120).at(MID, y),
  noLab: text('label', words, SOFT).at(MID, y + 90, 500),
  noBox: group(['noIcon', 'noLab']),
});
export const farmFightInfoView = component(
  {},
  stall(
    OWN_PICTURE,
    '',
    {
      bgLoader: loader(662, 236).box(44, 132),
      ...series('resBox', 1, 3, (i) => use(ff_info_resBox).box(56 + i * 222, 386)),
      infoBox1: use(ff_info_level).box(44, 462),
      infoBox2: use(ff_info_level).box(384, 462),
      bgLoader2: loader(662, 96).box(44, 662),
      boLab: text('head', '', 'honey').at(MID, 704, 400),
      catList: longList(ff_info_item, 770),
      ...nothing(890, '伙计们都闲着，去推一辆花车吧'),
    },
    {
      btn_help: helpButton().at(66, 62),
      ...decor(image(art.notice).at(MID, 1264, 560, 52)),
      img_cat: icon('friends', 60).at(150, 1262),
      restLab: text('label', '', '#FFFFFF', FREE).box(200, 1248, 200, 32),
      allLab: text('label', '', '#FFE9B8', FREE).box(400, 1248, 200, 32),
    },
  ),
  SCREEN,
);

// ---- the log
export const ff_record_item = component(
  { status: ['own deed', 'a robbery'] },
  {
    ...decor(card(0, 0, 662, 124)),
    head: use(head).box(14, 8),
    timeLab: text('tiny', '', SOFT, { ...LEFT, bold: false }).at(140, 30, 300),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(140, 44, 360, 66),
    btn_go: button('M', 'sky', '去看看', 150).at(574, 62).on('status', 1),
  },
  { width: 662, height: 130 },
);
/** Words on the board at the foot of a stall. */
const footWords = (words = '') => ({
  ...decor(image(art.notice).at(MID, 1264, 560, 44)),
  desLab: text('sign', words, '#FFFFFF').at(MID, 1264, 520),
});
export const farmFightRecordView = component(
  {},
  stall(
    LOOK,
    key('CN_819'),
    { list: longList(ff_record_item), ...nothing(560, key('CN_827')) },
    footWords(key('CN_823')),
  ),
  SCREEN,
);

// ---- other players
export const ff_fight_item_box = component(
  {},
  { carLoader: loader(64).box(0, 0), levelLab: text('tiny', '', 'moss').at(32, 62, 66) },
  { width: 64, height: 74 },
);
export const ff_fight_item = component(
  {},
  {
    ...decor(card(0, 0, 662, 138)),
    head: use(head).box(14, 14),
    nameLab: text('name', '', undefined, LEFT).at(136, 34, 380),
    ...series('car', 1, 6, (i) => use(ff_fight_item_box).box(134 + i * 66, 54)),
    desLab: text('small', '', SOFT, LEFT).at(138, 90, 360),
    btn_go: button('S', 'sky', '去看看', 110).at(594, 70),
  },
  { width: 662, height: 144 },
);
const ROW = 152;
const LIST_BOX = 1085;
const rows = (name: 'nearby' | 'bad', y: number) => series(name, 1, 3, (i) => use(ff_fight_item).box(0, y + i * ROW));
export const farmListRealShowBox = component(
  {},
  {
    listLoader1: loader(240, 48, undefined, { align: 'left' }).box(10, 14),
    timeLab: text('small', '', SOFT, RIGHT).at(456, 38, 250),
    btn_fresh: use(com_btn_1)
      .with({ scale: [0.8, 0.8] })
      .box(476, 8),
    ...rows('nearby', 80),
    listLoader2: loader(240, 48, undefined, { align: 'left' }).box(10, 560),
    ...rows('bad', LIST_BOX - 3 * ROW),
  },
  { width: 662, height: LIST_BOX },
);
export const farmListShowView = component(
  {},
  { box: use(farmListRealShowBox).box(0, 0) },
  { width: 662, height: 850, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
export const farmFightListView = component(
  {},
  stall(
    OWN_PICTURE,
    key('CN_821'),
    { bgLoader: loader(662, 180).box(44, 136), show: use(farmListShowView).box(44, 330) },
    footWords(key('CN_846')),
  ),
  SCREEN,
);

// ---- goods
export const ff_shop_item_reward = component({}, slot(GIFT, ['iconLoader', 'countLab']));
export const ff_shop_item = component(
  {},
  rewardRow(ff_shop_item_reward, ['nameLab', 'limitLab', 'reward1', 'reward2', 'reward3', 'btn_buy'], btn_recharge3),
);
export const farmFightShopView = component(
  {},
  stall(
    OWN_PICTURE,
    key('CN_820'),
    {
      bgLoader: loader(662, 200).box(44, 136),
      ...tabs(350, { tab1: key('CN_2037'), tab2: key('CN_2038') }),
      list: longList(ff_shop_item, 440),
    },
    footWords(),
  ),
  SCREEN,
);

// ---- other carts, and questions
export const farmFightFreshView = component(
  {},
  {
    ...dialog(DIALOG.middle, key('CN_828')),
    ...decor(icon('cart', 150).at(MID, 520)),
    desLab: text('body', key('CN_829'), undefined, { lines: 2 }).at(MID, 660, 500),
    btn_video: use(btn_video_common).at(240, 800),
    restLab: text('small', '', SOFT).at(240, 866, 260),
    timeLab: text('small', '', SOFT).at(240, 904, 260),
    btn_cost: use(costBtn1).at(510, 800),
  },
  SCREEN,
);
export const farmFightTipView = component(
  { status: ['one button', 'two buttons'] },
  {
    ...dialog(DIALOG.low),
    desLab: rich('body', '', undefined, { lines: 3, valign: 'middle' }).box(115, 550, 520, 140),
    btn_sure: button('L', 'leaf', key('CN_119'))
      .at(515, 770)
      .on('status', { xy: [[255, 722], null] }),
    btn_cancel: button('L', 'cream', key('CN_120')).at(235, 770).on('status', 1),
  },
  SCREEN,
);
