// Flowers that never fade: the hall in which they are painted, the paper for the stroke, and what goes with them.
import { eternalFlowers } from '../content/art/themes/eternalFlowers';
import * as art from '../content/art/widgets';
import { btn_recharge3, checkBox2, costBtn4 } from './common';
import { buttonOf, component, decor, FREE, graph, image, key, LEFT, loader, rich, text, use } from './dsl';
import { button, faces, price, roundButton } from './kit/buttons';
import { DIALOG, dialog, longList, shelves, stall } from './kit/frames';
import { counter, holder, SOFT } from './kit/marks';
import { infoButton, poolEntry, poolPage } from './kit/pool';
import { goods, rewardRow } from './kit/rewards';
import { wall } from './kit/scrolling';
import { GIFT, slot } from './kit/slots';
import { panel, SCREEN } from './kit/surfaces';

const MID = 375;
const LOOK = { theme: eternalFlowers };
const PAPERED = { ...LOOK, papered: true };

// ---- the hall
export const eternalFlowerBtn = poolEntry();
export const eternalFlowerInfoBtn = infoButton();
export const eternalFlowerRes = component(
  {},
  {
    ...counter(0, 0, 'iconLoader', 'countLab', 'brush', false, 180),
    btn_add: roundButton(48, 'leaf', 'plus').at(196, 24),
  },
);
/** How many are painted, behind the brush that pays for them. */
const paint = (hue: 'leaf' | 'honey') =>
  use(buttonOf({}, { ...faces('L', hue, 300, true), ...price('L', hue, 300, 'costIcon', 'title', 'brush') }));
const entry = (row: number) => use(eternalFlowerBtn).at(70, 300 + 140 * row);

const { bgLoader, btn_1, btn_2, rect, ...page } = poolPage(
  [
    'bgLoader',
    'aniShow',
    'nameLoader',
    'btn_help',
    'timeLab',
    'btn_info',
    'btn_gift',
    'btn_shop',
    'btn_change',
    'btn_1',
    'btn_2',
    'luckLab',
    'luckDesLab',
    'luckRect',
    'btn_close',
    'desLab',
    'rect',
  ],
  { info: eternalFlowerInfoBtn, story: eternalFlowerInfoBtn, entry: eternalFlowerBtn },
);
export const eternalFlowerView = component(
  {},
  {
    bgLoader,
    ...decor(image(art.notice).at(MID, 146, 310, 36)),
    ...page,
    btn_task: entry(0),
    btn_reward: entry(1),
    btn_game: entry(2),
    res_1: use(eternalFlowerRes).box(100, 924),
    res_2: use(eternalFlowerRes).box(430, 924),
    btn_1: paint('leaf').at(btn_1.x + 150, btn_1.y + btn_1.height / 2),
    btn_2: paint('honey').at(btn_2.x + 150, btn_2.y + btn_2.height / 2),
    rect,
  },
  SCREEN,
);

// ---- the paper
const PAPER = { x: 75, y: 330, width: 600, height: 600 };
export const eternalFlowerDrawView = component(
  {},
  {
    ...decor(
      panel(PAPER.x - 28, PAPER.y - 28, PAPER.width + 56, PAPER.height + 56),
      graph(PAPER.width, PAPER.height, '#FFFDF6')
        .with({ radius: 28, line: [4, '#E8D5AE'] })
        .box(PAPER.x, PAPER.y),
    ),
    drawRect: graph(PAPER.width, PAPER.height).box(PAPER.x, PAPER.y),
    ...decor(image(art.notice).at(MID, 254, 600, 56)),
    desLab: text('head', '', '#FFFFFF').at(MID, 254, 620),
    btn_skip: button('M', 'cream', '', 240).at(MID, 1030),
    skipLab: text('middle', key('CN_2022')).at(MID, 1026, 200).untouchable(),
    aniShow: holder(MID, PAPER.y + PAPER.height / 2).untouchable(),
  },
  SCREEN,
);

// ---- what it gives
export const eternalFlowerGiftRewardItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
export const eternalFlowerRewardItem = { ...eternalFlowerGiftRewardItem };
const REWARDS = ['reward0', 'reward1', 'reward2'] as const;
export const eternalFlowerGiftItem = component(
  {},
  {
    ...rewardRow(eternalFlowerGiftRewardItem, ['nameLab', 'reward0', 'reward1', 'btn_buy'], btn_recharge3),
    desLab: rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(331, 32, 200),
  },
);
/** The game puts label, sign and amount side by side. */
export const eternalFlowerRewardListItem = component(
  {},
  {
    ...rewardRow(eternalFlowerRewardItem, [...REWARDS, 'btn_do']),
    desLab: text('label', '', undefined, FREE).at(24, 32),
    rpImg: image(art.wordPicture('￥', 'honey', 24)).at(200, 32),
    countLab: rich('label', '', undefined, { ...FREE, lines: 1 }).at(230, 32),
  },
);
export const eternalFlowerTaskItem = component(
  {},
  rewardRow(eternalFlowerRewardItem, ['desLab', 'countLab', ...REWARDS, 'btn_do', 'img_get']),
);
export const eternalFlowerShopItem = component(
  { sold: ['on offer', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'desLab', 'btn_buy', 'soldImg'], 'sold', costBtn4),
);

/** What the player has of what counts here. */
const purse = (sign: 'brush' | 'petals') => counter(280, 1238, 'iconLoader', 'countLab', sign, true, 190);

export const eternalFlowerGiftView = component(
  {},
  stall(PAPERED, key('CN_2026'), { bgLoader: wall(), list: longList(eternalFlowerGiftItem) }, purse('brush')),
  SCREEN,
);
export const eternalFlowerShopView = component(
  {},
  stall(PAPERED, key('CN_2027'), { bgLoader: wall(), list: shelves(eternalFlowerShopItem) }, purse('petals')),
  SCREEN,
);
export const eternalFlowerTaskView = component(
  {},
  stall(LOOK, key('CN_332'), { list: longList(eternalFlowerTaskItem) }),
  SCREEN,
);
/** The three parts of the amount stand side by side; the game puts them into the middle. */
const amount = { align: 'left', autoSize: 'both' } as const;
export const eternalFlowerRewardView = component(
  {},
  stall(
    LOOK,
    key('CN_2029'),
    { list: longList(eternalFlowerRewardListItem) },
    {
      desLab: text('head', key('CN_886'), 'wood', amount).at(200, 1262),
      rpImg: image(art.wordPicture('￥', 'honey', 30)).at(360, 1262),
      countLab: text('head', '', 'wood', amount).at(400, 1262),
    },
  ),
  SCREEN,
);

// ---- the invitation
export const eternalFlowerCheckBox = { ...checkBox2 };
export const eternalFlowerTipView = component(
  {},
  {
    ...dialog({ ...DIALOG.high, top: 250, height: 860 }),
    bgLoader: loader(566, 500, undefined, { fill: 'scaleFree' }).box(92, 320),
    timeLab: text('label', key('CN_2043')).at(MID, 856, 520),
    btn_go: button('L', 'petal', key('CN_552'), 280).at(MID, 946),
    cb: use(eternalFlowerCheckBox).at(MID - 66, 1046),
    desLab: text('small', key('CN_2025'), undefined, LEFT).at(MID - 30, 1046, 120),
  },
  SCREEN,
);
