// The gardeners' festival: the yard from which all leads on, its pool, gift packs, shop, tasks, and rewards for spending.
import { gardeners } from '../content/art/themes/gardeners';
import * as art from '../content/art/widgets';
import { btn_recharge3, costBtn4 } from './common';
import { buttonOf, component, decor, image, key, loader, text, use } from './dsl';
import { closeButton, helpButton } from './kit/buttons';
import { clock } from './kit/controls';
import { longList, shelves, stall } from './kit/frames';
import { counter, icon, midnight, redPoint, signCard } from './kit/marks';
import { infoButton, poolLink, poolPage } from './kit/pool';
import { goods, rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { SCREEN, scenery } from './kit/surfaces';

const MID = 375;
const LOOK = { theme: gardeners };

// ---- the yard
/** What it leads to, by its page. */
export const workerBtn = buttonOf(
  { show: ['gifts', 'shop', 'tasks', 'rewards', 'game'] },
  {
    ...signCard('show', ['gift2', 'stall', 'task', 'gift4', 'candy']),
    nameLab: text('sign', '', 'moss').at(60, 104, 136),
    redPoint: redPoint().box(96, -6).hidden(),
  },
  { width: 120, height: 124 },
);
export const workerBtnBig = buttonOf(
  {},
  {
    ...decor(image(art.buttonFace('L', 'honey', 'normal')).box(0, 34, 380, 96), icon('cards', 110).at(66, 62)),
    nameLab: text('big', key('CN_2369'), 'honey').at(222, 78, 270),
  },
  { width: 380, height: 130 },
);
const entry = (x: number, y: number) => use(workerBtn).at(x, y);
export const workerView = component(
  {},
  {
    bgLoader: scenery(),
    nameLoader: loader(400, 92).at(MID, 76),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 146, ['timeLab'], 330),
    btn_gift: entry(84, 300),
    btn_shop: entry(666, 300),
    btn_task: entry(84, 450),
    btn_reward: entry(666, 450),
    btn_game: entry(84, 600),
    btn_card: use(workerBtnBig).at(MID, 1160),
  },
  SCREEN,
);

// ---- the pool
export const workerInfoBtn = infoButton();
export const workerShowBtn = poolLink('story', key('CN_2380'));
export const workerCardView = component(
  {},
  poolPage(
    [
      'bgLoader',
      'aniShow',
      'aniShow2',
      'btn_flower',
      'btn_info',
      'btn_close',
      'btn_help',
      'timeBg',
      'nameLoader',
      'btn_1',
      'btn_2',
      'costIcon1',
      'costIcon2',
      'iconLoader1',
      'iconLoader2',
      'luckRect',
      'costLab1',
      'costLab2',
      'luckLab',
      'luckDesLab',
      'timeLab',
      'desLab',
      'countLab1',
      'countLab2',
      'btn_add1',
      'btn_add2',
      'btn_gift',
      'btn_shop',
      'btn_change',
      'btn_show',
      'rect',
    ],
    { info: workerInfoBtn, story: workerShowBtn, entry: workerBtn },
  ),
  SCREEN,
);

// ---- what it gives
export const workerItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
const REWARDS = ['reward0', 'reward1', 'reward2'] as const;
export const workerGiftItem = component(
  {},
  {
    ...rewardRow(workerItem, ['nameLab', 'limitLab', ...REWARDS, 'btn_buy'], btn_recharge3),
    zkImg: loader(96).at(392, 98),
  },
);
export const workerRewardItem = component(
  {},
  rewardRow(workerItem, ['nameLab', 'valueLab', ...REWARDS, 'btn_get', 'img_get']),
);
export const workerTaskItem = component(
  {},
  rewardRow(workerItem, ['nameLab', 'valueLab', ...REWARDS, 'btn_get', 'img_get']),
);
export const workerShopItem = component(
  { show: ['on offer', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_buy', 'img_sold'], 'show', costBtn4),
);
/** What the player has. */
const purse = (sign: 'ticketLeaf' | 'gardenBadge') => counter(70, 1238, 'iconLoader', 'countLab', sign, true, 190);

export const workerGiftView = component(
  {},
  stall(LOOK, key('CN_2367'), { list: longList(workerGiftItem) }, { ...purse('ticketLeaf'), ...midnight(520, 280) }),
  SCREEN,
);
export const workerShopView = component(
  {},
  stall(LOOK, key('CN_2368'), { list: shelves(workerShopItem) }, purse('gardenBadge')),
  SCREEN,
);
export const workerTaskView = component(
  {},
  stall({ ...LOOK, full: true }, key('CN_2370'), { list: longList(workerTaskItem) }, midnight(MID, 320)),
  SCREEN,
);
export const workerRewardView = component(
  {},
  stall(
    LOOK,
    key('CN_2371'),
    { list: longList(workerRewardItem) },
    { desLab: text('head', '', 'wood').at(MID, 1262, 500) },
  ),
  SCREEN,
);
