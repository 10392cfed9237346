// Pages of activities that share their package.
import { HUE } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { component, decor, graph, image, key, loader, series, text, use } from './dsl';
import { button, helpButton } from './kit/buttons';
import { clock } from './kit/controls';
import { stall } from './kit/frames';
import { icon } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

export * from './activity/ladder';
export * from './activity/points';
export * from './activity/vote';

export const packageId = '7edarfc2';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  weekendBox: 'br4j1h', weenkendItem: 'br4j1o', rankRewardView: 'fzhc1f', weekendRecordView: 'hnu11w',
  weekendRecordItem: 'hnu11x', weekRewardView: 'j0ko20', weekRewardItem: 'j0ko22', dailyRechargeItem1: 'ndov2r',
  dailyRechargeItem2: 'ndov2s', goalItem: 'pthej', amazingBoxItem: 'qal719', hunddadAdurorItem: 'u4hr9',
  hundredCostBtn: 'u4hra', hundredCostBtn2: 'u4hrb', hunddadAdurorExchangeView: 'u4hrc', newFlowerGetView: 'u4hrd',
  newFlowerGetItem: 'u4hre', rankRewardItem: 'ukgg2k', rankRewardItemReward: 'ukgg2o',
};

// ---- a reward for each day on which something was paid
const taken = { isGetted: ['open', 'taken'] };
const SLOT = 154;
const state = (x: number, y: number) => ({
  img_get: loader(120, 50).at(x, y).on('isGetted', 1),
  img_lock: icon('lock', 34)
    .at(2 * x - 22, 24)
    .on('isGetted', 0),
  btn_do: button('S', 'honey', key('CN_334'), 116)
    .with({ scale: [0.86, 0.86] })
    .box(x - 50, 116)
    .on('isGetted', 0),
});
export const dailyRechargeItem1 = component(
  taken,
  {
    ...decor(card(0, 0, SLOT, 168)),
    dayLab: text('tiny', '').at(SLOT / 2, 20, 110),
    ...slot(88, ['qualityImg', 'iconLoader', 'countLab'], { x: SLOT / 2 - 44, y: 38 }),
    ...state(SLOT / 2, 84),
  },
  { width: SLOT, height: 174 },
);
/** As wide as two, with a flower in it. Only what takes its place has an amount. */
const WIDE = 2 * SLOT + 15;
export const dailyRechargeItem2 = component(
  { color: ['petal', 'lilac'], ...taken },
  {
    ...decor(
      card(0, 0, WIDE, 168),
      graph(WIDE - 20, 142, HUE.petal.light)
        .with({ radius: 22 })
        .box(10, 10)
        .on('color', 0),
      graph(WIDE - 20, 142, HUE.lilac.light)
        .with({ radius: 22 })
        .box(10, 10)
        .on('color', 1),
    ),
    dayLabP: text('label', '', 'petal').at(70, 40, 110).on('color', 0),
    dayLabR: text('label', '', 'lilac').at(70, 40, 110).on('color', 1),
    iconLoader: loader(120).at(WIDE / 2 + 20, 76),
    countLab: text('name', '', '#FFFFFF', { stroke: [5, '#6E5140'] }).at(WIDE / 2 + 96, 112, 84),
    ...state(WIDE / 2, 84),
  },
  { width: WIDE, height: 174 },
);

const GRID = { x: 44, y: 412, gap: 15, row: 186 };
/** Every seventh has a flower and takes two places. */
const place = (i: number) => {
  const [week, day] = [Math.floor(i / 7), i % 7];
  return { x: GRID.x + (day % 4) * (SLOT + GRID.gap), y: GRID.y + (2 * week + Math.floor(day / 4)) * GRID.row };
};
const slots = <F extends number, C extends number>(first: F, count: C) =>
  series('item', first, count, (i) => use(dailyRechargeItem1).box(place(first + i).x, place(first + i).y));
const flowerSlot = (i: number) => use(dailyRechargeItem2).box(place(i).x, place(i).y);

export const dailyRechargeView = component(
  {},
  stall(
    { hue: 'petal' },
    key('funName_197'),
    {
      bgLoader: loader(662, 270).box(44, 126),
      wordLoader: loader(400, 56).at(250, 184),
      flowerLoader: loader(220).at(590, 266),
      ...clock(206, 244, ['timeBg', 'img_time', 'timeLab'], 250),
      ...slots(0, 6),
      item6: flowerSlot(6),
      ...slots(7, 6),
      item13: flowerSlot(13),
    },
    {
      btn_help: helpButton().at(66, 76),
      desBg: image(art.notice).box(64, 1242, 300, 44),
      desLab: text('name', '', '#FFFFFF', { align: 'left', autoSize: 'both' }).box(84, 1249),
      btn_goto: button('L', 'petal', key('CN_369'), 260).at(560, 1262),
    },
  ),
  SCREEN,
);
