// Spring: the meadow from which all leads on, the kites that are drawn, an album of what one owns, gift packs, shop, tasks.
import type { IconName } from '../content/art/icons';
import { stamp } from '../content/art/rewards';
import { albumPrize, kiteSign, PAGE, SERIES } from '../content/art/springPictures';
import { spring } from '../content/art/themes/spring';
import * as art from '../content/art/widgets';
import { btn_recharge3, com_btn_1, costBtn4 } from './common';
import { buttonOf, component, decor, graph, image, key, loader, series, text, use } from './dsl';
import { closeButton, helpButton } from './kit/buttons';
import { clock } from './kit/controls';
import { longList, shelves, stall } from './kit/frames';
import { cell, counter, icon, midnight, plainBar, qualityCell, redPoint, signCard } from './kit/marks';
import { infoButton, poolLink, poolPage } from './kit/pool';
import { goods, rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, plate, SCREEN, scenery } from './kit/surfaces';

export const packageId = 'a4bamwb2';

const MID = 375;
const LOOK = { theme: spring };

// ---- the meadow
/** Its pages are named after their signs. */
const link = <const P extends IconName>(signs: readonly P[]) =>
  buttonOf(
    { status: signs },
    {
      ...signCard('status', signs),
      nameLoader: loader(128, 34).at(60, 106),
      redPoint: redPoint().box(96, -6).hidden(),
    },
    { width: 120, height: 124 },
  );
/** What it leads to, by its page. */
export const springBtn = link(['gift2', 'gift4', 'stall', 'candy', 'task', 'book']);
export const springBtn2 = buttonOf(
  {},
  {
    ...decor(image(art.buttonFace('L', 'petal', 'normal')).box(0, 34, 380, 96), image(kiteSign(130)).at(66, 56)),
    nameLoader: loader(250, 54).at(224, 78),
  },
  { width: 380, height: 130 },
);
const entry = (x: number, row: number) => use(springBtn).at(x, 300 + 150 * row);
export const springView = component(
  {},
  {
    bgLoader: scenery(),
    logoLoader: loader(400, 92).at(MID, 76),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 146, ['timeBg', 'timeLab'], 350),
    btn_gift: entry(84, 0),
    btn_task: entry(84, 1),
    btn_game: entry(84, 2),
    btn_shop: entry(666, 0),
    btn_collect: entry(666, 1),
    btn_reward: entry(666, 2),
    btn_card: use(springBtn2).at(MID, 1160),
  },
  SCREEN,
);

// ---- the kites
export const springCardInfoBtn = infoButton();
export const srpingStoryBtn = poolLink('story', key('spring_story_name'));
export const springBtn3 = link(['gift2', 'stall']);
export const springCardView = component(
  {},
  poolPage(
    [
      'bgLoader',
      'aniShow',
      'aniShow2',
      'btn_info',
      'btn_close',
      'btn_help',
      'timeBg',
      'timeLab',
      'nameLoader',
      'luckLab',
      'luckDesLab',
      'btn_gift',
      'btn_shop',
      'btn_change',
      'btn_show',
      'btn_1',
      'btn_2',
      'costIcon1',
      'costLab1',
      'costIcon2',
      'costLab2',
      'desLab',
      'luckRect',
      'rect',
      'iconLoader1',
      'countLab1',
      'btn_add1',
      'iconLoader2',
      'countLab2',
      'btn_add2',
    ],
    { info: springCardInfoBtn, story: srpingStoryBtn, entry: springBtn3 },
  ),
  SCREEN,
);

// ---- the album
const { width, height } = SERIES;
/** A series, with how many of its sets have been taken. */
export const springCollectItem = buttonOf(
  {},
  {
    bgLoader: loader(width, height).box(0, 0),
    nameLab: text('big').at(width * 0.73, 64, 330),
    pb: plainBar(300, 32, 'petal').at(width * 0.73, 134),
    countLab: text('head').at(width * 0.73, 182, 200),
    img_get: image(stamp(key('CN_238'), 'petal')).at(width * 0.73, 134),
  },
  { width, height },
);
export const springCollectView = component(
  {},
  {
    bgLoader: scenery(),
    ...plate(MID, 80, 360),
    img_title: loader(376, 92).at(MID, 80).hidden(),
    titleLab: text('title', key('CN_2269'), 'leaf').at(MID, 77, 300),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 152, ['timeBg', 'timeLab'], 350),
    item0: use(springCollectItem).at(MID, 340),
    item1: use(springCollectItem).at(MID, 340 + height + 30),
    ...decor(image(albumPrize).box(85, 800)),
    btn_get: use(com_btn_1).at(MID, 1150),
  },
  SCREEN,
);

const THING = 92;
/** Shines once the player has it. */
export const springCollectDetailItemReward = component(
  { show: ['missing', 'owned'] },
  {
    ...decor(cell(THING).box(0, 0).on('show', 0), cell(THING, 'leaf').box(0, 0).on('show', 1)),
    iconLoader: loader(66).at(THING / 2, THING * 0.47),
    ...decor(
      graph(THING - 12, THING - 14, '#FFF8E7', 0.62)
        .with({ radius: 14 })
        .box(6, 5)
        .on('show', 0),
      image(art.tickFace(true))
        .at(THING - 14, THING - 16, 34, 34)
        .on('show', 1),
    ),
  },
  { width: THING, height: THING + 6 },
);
const present = buttonOf({}, decor(icon('bigGift', 108).at(60, 60)), { width: 120, height: 120 });
export const springCollectDetailItem = component(
  {},
  {
    ...decor(card(0, 0, 600, 190)),
    ...series('reward', 0, 4, (i) => use(springCollectDetailItemReward).box(22 + i * (THING + 10), 46)),
    btn_show: use(present).at(518, 96),
    img_get: image(stamp(key('CN_140'))).at(518, 100),
    redPoint: redPoint().box(556, 30),
  },
  { width: 600, height: 190 },
);
export const springCBox = component(
  {},
  {
    ...decor(image(art.bubble).box(0, 0, 164, 190)),
    ...qualityCell(32, 20, 100),
    iconLoader: loader(68).at(82, 66),
    countLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(124, 102, 84),
    nameLab: text('name').at(82, 150, 144),
  },
  { width: 164, height: 190 },
);
/** Where a page of the album begins. */
const TOP = 200;
export const springCollectDetailView = component(
  {},
  {
    bgLoader: loader(PAGE.width, PAGE.height).box(MID - PAGE.width / 2, TOP),
    ...series('item', 0, 3, (i) => use(springCollectDetailItem).box(75, TOP + 140 + i * 230)),
    btn_close: closeButton().at(MID + PAGE.width / 2 - 26, TOP + 64),
    boxRect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    box: use(springCBox).box(575, 400).hidden(),
  },
  SCREEN,
);

// ---- what it gives
export const springGiftItemReward = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
export const springTaskItemReward = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
const REWARDS = ['reward0', 'reward1', 'reward2'] as const;
export const springGiftItem = component(
  {},
  {
    ...rewardRow(springGiftItemReward, ['nameLab', 'limitLab', ...REWARDS, 'btn_buy'], btn_recharge3),
    zkImg: loader(96).at(392, 98),
  },
);
export const springTaskItem = component(
  {},
  rewardRow(springTaskItemReward, ['nameLab', 'valueLab', ...REWARDS, 'btn_get', 'img_get']),
);
export const springShopItem = component(
  { show: ['on offer', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_buy', 'img_sold'], 'show', costBtn4),
);
/** What the player has. */
const purse = (sign: 'ticket' | 'cosmos') => counter(70, 1238, 'iconLoader', 'countLab', sign, true, 190);

export const springGiftView = component(
  {},
  stall(LOOK, key('CN_2264'), { list: longList(springGiftItem) }, { ...purse('ticket'), ...midnight(510, 310) }),
  SCREEN,
);
export const springShopView = component(
  {},
  stall({ ...LOOK, full: true }, key('CN_2266'), { list: shelves(springShopItem) }, purse('cosmos')),
  SCREEN,
);
export const springTaskView = component(
  {},
  stall({ ...LOOK, full: true }, key('CN_2268'), { list: longList(springTaskItem) }, midnight(MID, 330)),
  SCREEN,
);
export const springRewardView = component(
  {},
  stall(
    LOOK,
    key('CN_2265'),
    { list: longList(springTaskItem) },
    { desLab: text('head', '', 'wood').at(MID, 1262, 500) },
  ),
  SCREEN,
);
