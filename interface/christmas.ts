// Christmas: the tree with its gifts, what is made of them, and the friends who come.
import { xmasTree } from '../content/art/christmasPictures';
import { christmas } from '../content/art/themes/christmas';
import * as art from '../content/art/widgets';
import { btn_recharge3, com_btn_1, costBtn4, head } from './common';
import { buttonOf, component, decor, graph, image, key, LEFT, list, loader, rich, series, text, use } from './dsl';
import { button, closeButton, helpButton, roundButton } from './kit/buttons';
import { burstOf, cheerTitle } from './kit/cheer';
import { clock } from './kit/controls';
import { dialog, longList, shelves, stall, tickLine } from './kit/frames';
import { counter, holder, icon, plainBar, redPoint, SOFT } from './kit/marks';
import { goods, rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, panel, plate, SCREEN, scenery, titleImage } from './kit/surfaces';

const MID = 375;
const LOOK = { theme: christmas };
const RED = { isRed: ['plain', 'red'] };

// ---- the tree
/** A gift swings on its thread. */
export const chris_tree_item = buttonOf(
  {},
  {
    iconLoader: loader(84).at(50, 58),
    countLab: text('name', '', '#FFFFFF', { stroke: [6, '#6E5140'] }).at(72, 92, 70),
  },
  { width: 100, height: 110, pivot: [0.5, 0] },
);
const sign = (name: Parameters<typeof icon>[0], atHome: string, onVisit = atHome) => {
  const words = [atHome, onVisit].map((one, page) => text('sign', one, 'moss').at(60, 104, 132).on('status', page));
  return buttonOf(
    { status: ['home', 'visit'], ...RED },
    {
      ...decor(image(art.card).box(8, 0, 104, 108), icon(name, 80).at(60, 48)),
      nameLoader: loader(1, 1).box(0, 0),
      ...decor(...words, redPoint().box(96, -6).on('isRed', 1)),
    },
    { width: 120, height: 124 },
  );
};
const entries = {
  btn_reward: sign('gift', '累充好礼'),
  btn_task: sign('task', key('CN_509')),
  btn_shop: sign('stall', key('CN_2256')),
  btn_gift: sign('bigGift', '礼包'),
  btn_record: sign('diary', '访客'),
  btn_visit: sign('friends', '串门', '回家'),
};
export const btn_chris = entries.btn_visit;
export const chrisBox = component(
  { status: ['growing', 'full', 'friends'] },
  {
    ...decor(image(art.card).box(0, 0, 520, 130)),
    desLab1: text('label').at(210, 34, 380),
    timePb: plainBar(300, 28, 'petal').box(40, 62).on('status', 0),
    timeLab: text('tiny', '').at(190, 76, 200).on('status', 0),
    desLab2: text('label', key('CN_883'), '#2F7A4B').at(210, 80, 380).on('status', 1),
    btn_speed: roundButton(64, 'honey', 'plus').at(456, 60).on('status', 0),
    handLoader: loader(56).at(150, 82).on('status', 2),
    countLab: text('head', '', undefined, LEFT).at(186, 82, 120).on('status', 2),
    btn_add: roundButton(60, 'leaf', 'plus').at(456, 60).on('status', 2),
  },
  { width: 520, height: 130 },
);
const TREE = { x: MID, y: 260 };
const GIFTS = [
  [MID, 330],
  [282, 470],
  [470, 470],
  [226, 630],
  [524, 630],
] as const;
export const chris_middle = component(
  { status: ['home', 'visit'] },
  {
    ...decor(image(xmasTree).at(TREE.x, TREE.y + 300)),
    aniShow: holder(MID, 560),
    ...series('reward', 0, 5, (i) =>
      use(chris_tree_item)
        .with({ pivot: [0.5, 0] })
        .at(GIFTS[i][0], GIFTS[i][1]),
    ),
    info: use(chrisBox).box(MID - 260, 900),
    btn_reward: use(entries.btn_reward).at(70, 300),
    btn_task: use(entries.btn_task).at(70, 440),
    btn_gift: use(entries.btn_gift).at(70, 580),
    btn_shop: use(entries.btn_shop).at(680, 300),
    btn_record: use(entries.btn_record).at(680, 440),
    btn_visit: use(entries.btn_visit).at(680, 580),
  },
  SCREEN,
);
export const chris_btn_compose = buttonOf(
  RED,
  {
    btn: button('L', 'petal', key('CN_881'), 280).at(140, 48).untouchable(),
    ...decor(redPoint().box(262, 0).on('isRed', 1)),
  },
  { width: 280, height: 100 },
);
export const chris_friendItem = buttonOf(
  { status: ['other', 'shown'] },
  {
    ...decor(
      card(0, 0, 130, 150).on('status', 0),
      graph(130, 150, '#FFE3EA').with({ radius: 24 }).box(0, 0).on('status', 1),
    ),
    head: use(head)
      .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
      .at(65, 62),
    nameLab: text('tiny', '').at(65, 130, 118),
    stealImg: loader(44).at(110, 26),
  },
  { width: 130, height: 156 },
);
export const christmasView = component(
  { status: ['home', 'visit'] },
  {
    middleLoader: scenery(),
    topLoader: loader(1, 1).box(0, 0),
    downLoader: loader(1, 1).box(0, 0),
    topRect: graph(1, 1).box(0, 0),
    downRect: graph(1, 1).box(0, 0),
    titleLoader: loader(1, 1).box(0, 0),
    middle: use(chris_middle).box(0, 0),
    ...plate(MID, 80, 360),
    ...decor(text('title', key('CN_882'), 'leaf').at(MID, 77, 300)),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 152, ['time_bg', 'timeLab'], 330),
    btn_compose: use(chris_btn_compose).at(MID, 1170).on('status', 0),
    ...decor(panel(30, 1066, 690, 196).on('status', 1)),
    list: list(chris_friendItem, 'page', { columnGap: 14, selection: 'none' }).box(92, 1086, 566, 160).on('status', 1),
    btn_left: roundButton(56, 'cream', 'left').at(60, 1164).on('status', 1),
    btn_right: roundButton(56, 'cream', 'right').at(690, 1164).on('status', 1),
  },
  SCREEN,
);

// ---- lists
const gift = () => component({}, slot(GIFT, ['iconLoader', 'countLab']), { width: GIFT, height: 105 });
export const chris_item = gift();
export const chrisGiftRewardItem = gift();
const REWARDS = ['desLab', 'reward0', 'reward1', 'reward2', 'btn_get'] as const;
export const chris_reward_item = component({}, rewardRow(chris_item, REWARDS));
export const chris_task_item = component({}, rewardRow(chris_item, REWARDS));
export const chrisGiftItem = component(
  {},
  rewardRow(chrisGiftRewardItem, ['nameLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'btn_do'], btn_recharge3),
);
const rows = <D extends typeof chris_task_item | typeof chris_reward_item | typeof chrisGiftItem>(item: D, top = 150) =>
  longList(item, top) as ReturnType<typeof list<D>>;

export const chrisRewardView = component(
  {},
  stall(
    LOOK,
    key('CN_2255'),
    {
      list: rows(chris_reward_item),
    },
    {
      titleLoader: loader(1, 1).box(0, 0),
      desLab: text('name', '').at(200, 1262, 1),
      moneyLab: text('name', '', 'wood').at(200, 1262, 300),
      timeLab: text('name', '', 'wood').at(530, 1262, 340),
    },
  ),
  SCREEN,
);
export const chrisTaskView = component(
  {},
  stall({ ...LOOK, full: true }, key('CN_332'), { list: rows(chris_task_item) }),
  SCREEN,
);
export const chrisGiftView = component(
  {},
  stall(
    LOOK,
    key('CN_2257'),
    { list: rows(chrisGiftItem) },
    { titleLoader: loader(1, 1).box(0, 0), ...counter(270, 1238, 'iconLoader', 'countLab', 'star', true, 210) },
  ),
  SCREEN,
);
const { img_word: img_sold, ...offer } = goods(
  ['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_cost', 'img_word'],
  'status',
  costBtn4,
);
export const chris_shop_item = component(
  { status: ['open', 'sold'], haveLimit: ['no', 'yes'] },
  { ...offer, img_sold },
);
export const chrisShopView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('CN_2256'),
    { list: shelves(chris_shop_item, 150) },
    {
      titleLoader: loader(1, 1).box(0, 0),
      ...counter(90, 1238, 'iconLoader1', 'countLab1', 'star', true, 210),
      ...counter(450, 1238, 'iconLoader2', 'countLab2', 'star', true, 210),
    },
  ),
  SCREEN,
);

// ---- friends
const face = () => use(head).box(16, 14);
const press = (y: number) =>
  use(com_btn_1)
    .with({ scale: [0.86, 0.86], pivot: [0.5, 0.5] })
    .at(556, y);
const empty = (words: string) => ({
  noBox: icon('bigGift', 180).at(MID, 560).on('status', 0),
  noLab: text('label', words, SOFT, { lines: 2 }).at(MID, 740, 520).on('status', 0),
});
export const chri_record_item = component(
  {},
  {
    ...decor(card(0, 0, 662, 140)),
    head: face(),
    desLab: rich('body', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(140, 14, 330, 80),
    timeLab: text('small', '', SOFT, LEFT).at(140, 112, 320),
    btn_get: press(66),
  },
  { width: 662, height: 150 },
);
export const chrisRecordView = component(
  { status: ['empty', 'list'] },
  stall(
    LOOK,
    key('CN_888'),
    {
      list: longList(chri_record_item).on('status', 1),
      ...empty(key('CN_889')),
    },
    { btn_help: helpButton().at(66, 76) },
  ),
  SCREEN,
);
export const chri_visit_item = component(
  {},
  {
    ...decor(card(0, 0, 662, 140)),
    head: face(),
    nameLab: text('label', '', undefined, LEFT).at(140, 34, 250),
    chLab: text('small', '', SOFT, LEFT).at(140, 70, 270),
    desLab: text('small', key('CN_159'), SOFT, LEFT).at(140, 104, 92),
    timeLab: text('small', '', SOFT, LEFT).at(234, 104, 150),
    stealImg: loader(52).at(432, 66),
    btn_get: press(66),
  },
  { width: 662, height: 150 },
);
export const chrisVisitView = component(
  { status: ['empty', 'list'] },
  stall({ ...LOOK, full: true }, key('CN_891'), {
    list: longList(chri_visit_item).on('status', 1),
    ...empty(key('CN_892')),
  }),
  SCREEN,
);

// ---- a star of five gifts
export const chris_compose_item = component(
  {},
  {
    ...slot(104, ['iconLoader']),
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(52, 134, 130),
  },
  { width: 104, height: 156 },
);
const around = (i: number) => {
  const angle = (-90 + i * 72) * (Math.PI / 180);
  return [MID + 216 * Math.cos(angle), 606 + 216 * Math.sin(angle)] as const;
};
export const chrisComposeView = component(
  { status: ['plain', 'ready'] },
  {
    rect: graph(750, 1334).box(0, 0),
    ...dialog({ top: 180, height: 960, width: 680 }, key('CN_881')),
    bgLoader: loader(640, 640, undefined, { fill: 'scaleFree' }).at(MID, 612),
    desLab: text('small', key('CN_894'), SOFT).at(MID, 262, 560),
    downSk: holder(MID, 612),
    iconLoader: loader(170).at(MID, 612),
    ...series('item', 1, 5, (i) => use(chris_compose_item).at(...around(i))),
    topSk: holder(MID, 612),
    desLab2: text('small', key('CN_895'), SOFT).at(MID, 930, 560),
    starLoader: loader(52).at(MID - 40, 980),
    countLab: text('head', '', undefined, LEFT).at(MID - 6, 980, 160),
    btn_compose: button('L', 'petal', key('CN_881'), 280).at(MID, 1060),
  },
  SCREEN,
);
export const chirsSpeedView = component(
  {},
  {
    ...dialog({ top: 450, height: 400 }, '催熟', { title: 'titleLab' }),
    desLab: text('body', key('CN_893'), undefined, { lines: 2 }).at(MID, 560, 500),
    costIcon: loader(60).at(MID - 50, 656),
    costLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(MID - 14, 656, 160),
    btn_cancel: button('M', 'cream', key('CN_120'), 180).at(250, 768),
    btn_speed: button('M', 'leaf', key('CN_119'), 180).at(500, 768),
  },
  SCREEN,
);

// ---- what came, and what begins
export const chris_rewardItem = component(
  {},
  {
    ...slot(110, ['iconLoader', 'countLab', 'nameLab']),
    cover: image(art.iconPicture('gift', 120))
      .at(55, 55)
      .with({ pivot: [0.5, 0.5] })
      .untouchable(),
  },
  { width: 110, height: 148 },
);
export const chrisRewardAlertView = component(
  {},
  {
    img_title: titleImage(490).hidden(),
    ...decor(burstOf('sky')),
    effectContainer: holder(MID, 480),
    ...decor(
      ...[250, 500].map((x) => image(art.iconPicture('gift', 130)).at(x, 400)),
      image(art.iconPicture('ribbon', 170)).at(MID, 372),
      image(art.ribbon).at(MID, 490),
    ),
    name_title: cheerTitle(key('CN_734')),
    ...series('reward', 0, 5, (i) => use(chris_rewardItem).at(135 + i * 120, 690)),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(MID, 890),
    btn_close: closeButton().at(688, 76),
  },
  SCREEN,
);
export const chrisShowView = component(
  {},
  {
    ...dialog({ top: 220, height: 860 }, key('CN_882')),
    bgLoader: loader(566, 500, undefined, { fill: 'scaleFree' }).box(92, 290),
    desLoader: loader(480, 90).at(MID, 360),
    timeLab: text('body', key('CN_896')).at(MID, 834, 520),
    btn_go: button('L', 'petal', key('CN_552'), 280).at(MID, 924),
    ...tickLine(MID, 1020, key('CN_2025')),
  },
  SCREEN,
);
