// The orders that the members fill together, and what comes of them.
import { demandCard, demandMark } from '../../content/art/guildHousePictures';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { costBtn1, head } from '../common';
import {
  component,
  decor,
  graph,
  group,
  image,
  key,
  LEFT,
  list,
  loader,
  type Part,
  RIGHT,
  rich,
  text,
  use,
} from '../dsl';
import { button, roundButton } from '../kit/buttons';
import { tabs } from '../kit/controls';
import { dialog, stall } from '../kit/frames';
import { emptyNote, groove, icon, plainBar, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const WIDTH = 662;

const CELL = { width: 210, height: 206 };
const done = {
  mask: image(art.soldCard).box(0, 0, CELL.width, CELL.height).with({ alpha: 0.7 }),
  tick: image(art.tickFace(true)).at(CELL.width / 2, 84, 62, 62),
};
/** A flower that is asked for; orders for flowers in demand are pink. */
export const guildOrderItem = component(
  {},
  {
    white_bg: image(art.card).box(0, 0, CELL.width, CELL.height),
    red_bg: image(demandCard).box(0, 0, CELL.width, CELL.height),
    iconImg: loader(112).at(CELL.width / 2, 78),
    icon_hot: image(demandMark).box(-4, -8),
    addLab: text('sign', '', 'leaf', RIGHT).at(CELL.width - 14, 24, 100),
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(CELL.width / 2, 166, CELL.width - 20),
    ...done,
    maskBox: group(Object.keys(done)),
  },
  CELL,
);
export const guildOrderHotItem = component({}, { iconImg: loader(56).box(0, 0) });

/** What the guild gets for its progress: two things for the player, two for all. */
const orderReward = component(
  {},
  { iconImg: loader(40).at(22, 22), countLab: text('small', '', undefined, LEFT).at(46, 23, 84) },
  { width: 132, height: 44 },
);
const reward = <N extends string>(name: N, x: number, y: number) =>
  ({ [name]: use(orderReward).box(x, y) }) as Record<N, Part<'component', typeof orderReward>>;
const PANEL = { y: 206, width: 324 };
const [LEFT_MID, RIGHT_MID] = [206, 544];
const panelTitle = (x: number, words = '') => text('name', words, 'honey').at(x, PANEL.y + 28, PANEL.width - 40);
const panelWords = (x: number) =>
  rich('small', '', SOFT, { lines: 2, valign: 'middle' }).at(x, PANEL.y + 94, PANEL.width - 40);
const leftBox = {
  line: graph(3, 116, '#EBD9B4').at(MID, PANEL.y + 86),
  titleLab1: panelTitle(LEFT_MID, key('CN_476')),
  rewardLab1: panelWords(LEFT_MID),
  ...reward('reward11', 62, PANEL.y + 50),
  ...reward('reward12', 206, PANEL.y + 50),
  ...reward('reward13', 62, PANEL.y + 96),
  ...reward('reward14', 206, PANEL.y + 96),
};
const rightBox = {
  titleLab2: panelTitle(RIGHT_MID),
  rewardLab2: panelWords(RIGHT_MID),
  ...reward('reward21', 400, PANEL.y + 50),
  ...reward('reward22', 544, PANEL.y + 50),
  ...reward('reward23', 400, PANEL.y + 96),
  ...reward('reward24', 544, PANEL.y + 96),
};
const HOT = 380;
const hotBox = {
  desLab3: text('small', key('CN_475'), undefined, LEFT).at(70, HOT + 36, 280),
  hotList: list(guildOrderHotItem, 'row', { columnGap: 6, selection: 'none', align: 'right' }).box(
    384,
    HOT + 6,
    304,
    60,
  ),
};
const COUNT = 492;
const countBox = {
  count_bg: image(art.groove(46)).box(44, COUNT - 22, 292, 46),
  countLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(64, COUNT, 210),
  btn_add: roundButton(60, 'leaf', 'plus').at(314, COUNT),
};
const freshBox = {
  fresh_sign: icon('hourglass', 130).at(MID, 690),
  freshLab: text('head', '', undefined, { lines: 2 }).at(MID, 820, 500),
  btn_fresh: use(costBtn1).at(MID, 930),
};
export const guildOrderView = component(
  {},
  stall(
    { theme: guild, hue: 'honey', full: true },
    key('CN_418'),
    {
      ...decor(card(44, 136, WIDTH, 226)),
      desLab2: text('label', key('CN_485'), undefined, LEFT).at(68, 176, 112),
      pb: plainBar(400, 32).box(184, 160),
      pbLab: text('tiny', '', 'leaf').at(384, 176, 200),
      btn_record: button('S', 'cream', '排行', 92).at(642, 176),
      ...leftBox,
      leftBox: group(Object.keys(leftBox)),
      ...rightBox,
      rightBox: group(Object.keys(rightBox)),
      ...groove(44, HOT, WIDTH, 72),
      ...hotBox,
      hotBox: group(Object.keys(hotBox)),
      ...countBox,
      countBox: group(Object.keys(countBox)),
      desLab: text('small', key('CN_484'), SOFT, RIGHT).at(706, COUNT, 350),
      orderList: list(guildOrderItem, 'flowRow', { lineGap: 14, columnGap: 16, selection: 'none' }).box(
        44,
        532,
        WIDTH,
        650,
      ),
      ...freshBox,
      freshBox: group(Object.keys(freshBox)),
    },
    {
      btn_help: roundButton(60, 'cream', 'help').at(84, 1262),
      btn_left: button('L', 'cream', key('CN_479'), 230).at(250, 1262),
      btn_right: button('L', 'leaf', key('CN_136'), 250).at(515, 1262),
    },
  ),
  SCREEN,
);

// ---- the flower is lacking
const ALERT = { top: 330, height: 620 };
export const guildOrderCommitAlertView = component(
  {},
  {
    ...dialog(ALERT, key('CN_486')),
    flower: use(guildOrderItem).at(MID, ALERT.top + 190),
    nameLab: text('head').at(MID, ALERT.top + 322, 400),
    desLab: text('small', key('guildOrder_pay'), SOFT).at(MID, ALERT.top + 368, 520),
    ...groove(MID - 70, ALERT.top + 398, 140, 50),
    costIcon: loader(42).at(MID - 30, ALERT.top + 422),
    costLab: text('label', '', undefined, LEFT).at(MID, ALERT.top + 423, 70),
    btn_left: button('L', 'cream', key('CN_487'), 230).at(245, ALERT.top + 526),
    btn_right: button('L', 'leaf', key('CN_121'), 230).at(505, ALERT.top + 526),
  },
  SCREEN,
);

// ---- who has done how much
const place = { rankLab: text('head').at(60, 52, 96), head: use(head, { scale: [0.8, 0.8] }).box(116, 10) };
const given = {
  desLab: text('small', '', SOFT, RIGHT).at(528, 54, 90),
  pbLab: text('label', '', undefined, RIGHT).at(640, 52, 104),
};
export const guildOrderLogItem = component(
  {},
  {
    ...decor(card(0, 0, WIDTH, 110)),
    iconLoader: loader(72).at(60, 52),
    ...place,
    nameLab: text('label', '', undefined, { ...LEFT, autoSize: 'none' }).at(222, 52, 230),
    ...given,
  },
  { width: WIDTH, height: 114 },
);
const OWN = 1262;
export const guildOrderLogView = component(
  {},
  stall(
    { theme: guild, hue: 'sky' },
    key('CN_418'),
    {
      list: list(guildOrderLogItem, 'column', { selection: 'none' }).box(44, 244, WIDTH, 938),
      noBox: emptyNote('还没有人提交订单').at(MID, 640).hidden(),
    },
    {
      ...tabs(156, { tab_1: key('CN_488'), tab_2: key('CN_489') }),
      ...decor(card(44, OWN - 56, WIDTH, 110)),
      rankLab: text('label').at(106, OWN - 2, 108),
      head: use(head, { scale: [0.8, 0.8] }).box(162, OWN - 46),
      nameLab: text('label', '', undefined, { ...LEFT, autoSize: 'none' }).at(264, OWN - 2, 210),
      desLab1: text('small', key('CN_491'), SOFT, RIGHT).at(574, OWN, 90),
      pbLab: text('label', '', undefined, RIGHT).at(684, OWN - 2, 104),
      desLab: text('small', '', SOFT)
        .at(MID, OWN + 64, 10)
        .hidden(),
    },
  ),
  SCREEN,
);

// ---- what yesterday has brought
const RESULT = { top: 270, height: 780 };
export const guildOrderResultItem = component({}, slot(110, ['iconImg', 'countLab']), { width: 110, height: 116 });
const guildSlot = (n: 1 | 2, x: number) => ({
  [`iconImg${n}`]: loader(60).at(x, RESULT.top + 500),
  [`countLab${n}`]: text('label', '', undefined, LEFT).at(x + 40, RESULT.top + 501, 110),
});
type GuildSlot<N extends number> = Record<`iconImg${N}`, ReturnType<typeof loader>> &
  Record<`countLab${N}`, ReturnType<typeof text>>;
export const guildOrderResultView = component(
  {},
  {
    ...dialog(RESULT, key('CN_527')),
    valueLab: rich('head', '', undefined, { lines: 1, valign: 'middle' }).at(MID, RESULT.top + 104, 540),
    myLab: text('label', key('CN_528'), 'honey').at(MID, RESULT.top + 174, 400),
    list: list(guildOrderResultItem, 'row', { align: 'center', selection: 'none', columnGap: 18 }).box(
      100,
      RESULT.top + 210,
      550,
      122,
    ),
    ...groove(110, RESULT.top + 452, 530, 96),
    guildLab: text('label', key('CN_529'), 'leaf').at(MID, RESULT.top + 404, 400),
    ...(guildSlot(1, 190) as GuildSlot<1>),
    ...(guildSlot(2, 440) as GuildSlot<2>),
    desLab: text('small', key('CN_530'), SOFT).at(MID, RESULT.top + 588, 540),
    btn_sure: button('L', 'leaf', key('CN_119'), 280).at(MID, RESULT.top + 680),
  },
  SCREEN,
);
