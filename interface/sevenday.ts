// A new player's first week: targets for each day with boxes for their points, rewards for the days themselves, and the
// flower that waits for the second day.
import { ownRow } from '../content/art/rewards';
import { shine } from '../content/art/rooms';
import { chosenDay } from '../content/art/treatPictures';
import * as art from '../content/art/widgets';
import { com_btn_1, timeTip } from './common';
import { component, decor, graph, image, key, LEFT, list, loader, onPages, rich, series, text, use } from './dsl';
import { button, closeButton, helpButton } from './kit/buttons';
import { tabs } from './kit/controls';
import { stall } from './kit/frames';
import { cell, icon, iconLoader, plainBar, redPoint, SOFT, turningLight } from './kit/marks';
import { box, boxTag, rewardRow } from './kit/rewards';
import { GIFT, slot } from './kit/slots';
import { card, panel, plate, SCREEN, titleAt } from './kit/surfaces';

export const packageId = 'irw5dcyd';

const MID = 375;
const [TARGETS, DAYS] = [0, 1];
const waiting = (x: number, y: number, scale = 1) =>
  use(timeTip)
    .with({ scale: [scale, scale], pivot: [0.5, 0.5] })
    .at(x, y);

// ---- targets
const DAY = { width: 88, height: 92 };
const dayTime = component(
  {},
  {
    time_bg: image(art.chip).box(0, 0, 92, 28),
    timeLab: text('tiny', '00:00:00', '#FFFFFF').box(0, 0, 92, 28),
  },
);
export const sevenDay_dayItem = component(
  { status: ['there', 'chosen', 'later'] },
  {
    ...decor(image(art.wellFace).box(0, 0, DAY.width, DAY.height).on('status', 2)),
    bgImg1: image(art.card).box(0, 0, DAY.width, DAY.height).on('status', 0),
    bgImg2: image(chosenDay).box(0, 0, DAY.width, DAY.height).on('status', 1),
    ...decor(icon('lock', 34).at(70, 12).on('status', 2)),
    dayLab: text('name', '', '#8B7355')
      .at(44, 42, 82)
      .on('status', { color: [null, '#FFFFFF', '#B5A78F'] }),
    redPoint: redPoint().box(68, -4),
    timeBox: use(dayTime).box(-2, 68),
  },
  DAY,
);

const giftBox = box('countLab', { img_light: turningLight(50, 44, 130).on('status', 1) });
export const sevenDay_giftItem = {
  ...giftBox,
  controllers: { ...giftBox.controllers, canGet: ['not yet', 'waiting'] as const },
};
export const sevenDay_rewardItem = component({}, slot(96, ['iconImg', 'countLab', 'nameLab']), {
  width: 130,
  height: 134,
});
const dayRewards = boxTag(sevenDay_rewardItem);
export const sevenDay_showReward = { ...dayRewards, controllers: { status: ['rewards', 'flower'] as const } };

const reward = (x: number) => ({ ...slot(72, ['rewardIcon', 'rewardLab'], { x, y: 62 }) });
const [first, second] = [reward(128), reward(212)];
export const sevenDay_taskItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 150), cell(96, 'honey').box(18, 22)),
    iconLoader: iconLoader('task', 64).at(66, 68),
    desLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(128, 34, 350),
    ...decor(cell(72).box(128, 62)),
    cell2: cell(72).box(212, 62),
    rewardIcon1: first.rewardIcon,
    rewardLab1: first.rewardLab,
    rewardIcon2: second.rewardIcon,
    rewardLab2: second.rewardLab,
    btn_do: use(com_btn_1)
      .with({ scale: [0.9, 0.9], pivot: [0.5, 0.5] })
      .at(550, 76),
    btn_go: use(com_btn_1)
      .with({ scale: [0.9, 0.9], pivot: [0.5, 0.5] })
      .at(550, 76),
  },
  { width: 662, height: 156 },
);

/** What a sum of points brings. */
export const sevenDayCulRewardItem = component({}, slot(GIFT, ['iconLoader', 'countLab']));
const sum = rewardRow(sevenDayCulRewardItem, ['desLab', 'reward0', 'reward1', 'reward2', 'btn_get']);
export const sevenDayCulItem = component(
  { status: ['open', 'none'] },
  { ...sum, noLab: text('small', '', SOFT).at(560, 100, 160).on('status', 1) },
);

// ---- the days themselves
const CELL = { width: 210, height: 258 };
const dayHead = (width: number, hue: 'honey' | 'petal') => image(art.groove(42, hue)).box(12, 12, width - 24, 42);
export const sevenDay_loginItem = component(
  { status: ['special', 'common', 'taken'] },
  {
    ...decor(card(0, 0, CELL.width, CELL.height)),
    img_bg: image(ownRow).box(0, 0, CELL.width, CELL.height),
    bg1: dayHead(CELL.width, 'petal').on('status', 0),
    bg2: dayHead(CELL.width, 'honey').on('status', [1, 2]),
    img_light: turningLight(105, 128, 220),
    ...decor(cell(116, 'petal').box(47, 70).on('status', 0), cell(116).box(47, 70).on('status', [1, 2])),
    iconImg: loader(80).at(105, 124),
    dayLab: text('name', '', 'honey').at(105, 32, 180),
    countLab: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(154, 168, 90),
    nameLab: text('label').at(105, 210, 180),
    ...decor(image(art.soldCard).box(0, 0, CELL.width, CELL.height).with({ alpha: 0.55 }).on('status', 2)),
    img_ylq: loader(130, 50).at(105, 128).on('status', 2),
    timeBox: waiting(105, 240),
  },
  CELL,
);

/** The last day has room for three things. */
const LAST = { x: 44, y: 796, width: 662, height: 358 };
const THREE = [158, 375, 592];
const last = <N extends string, P extends ReturnType<typeof text | typeof loader | typeof turningLight>>(
  name: N,
  draw: (x: number) => P,
) => series(name, 1, 3, (i) => draw(THREE[i]));

export const sevenDayView = component(
  { status: ['targets', 'days'] },
  stall(
    { hue: 'honey' },
    key('funName_12'),
    {
      bg: panel(20, 70, 710, 1120).hidden(),
      ...tabs(142, { tab_1: key('CN_560'), tab_2: key('CN_561') }, ['redPoint1', 'redPoint2'], { turns: 'status' }),
      ...onPages('status', TARGETS, {
        ...decor(image(art.wellFace).box(44, 232, 662, 168), icon('starLeaf', 76).at(98, 336)),
        taskPb: plainBar(510, 30, 'honey').box(150, 326),
        taskLv: text('tiny', '', 'honey').at(98, 340, 70),
        ...series('taskBox', 1, 4, (i) => use(sevenDay_giftItem).box(230 + 127 * i, 262)),
        dayList: list(sevenDay_dayItem, 'row', { columnGap: 7, selection: 'none' }).box(44, 418, 662, 98),
        taskList: list(sevenDay_taskItem, 'column', { selection: 'none', lineGap: 10 }).box(44, 526, 662, 656),
      }),
      ...onPages('status', DAYS, {
        loginList: list(sevenDay_loginItem, 'flowRow', { columnGap: 16, lineGap: 12, selection: 'none' }).box(
          44,
          238,
          662,
          540,
        ),
        login_bg: card(LAST.x, LAST.y, LAST.width, LAST.height),
        img_bg: image(ownRow).box(LAST.x, LAST.y, LAST.width, LAST.height),
        ...decor(image(art.groove(42, 'petal')).box(LAST.x + 12, LAST.y + 12, LAST.width - 24, 42)),
        dayLab: text('name', '', 'petal').at(MID, LAST.y + 32, 300),
        ...last('img_light', (x) => turningLight(x, LAST.y + 176, 290)),
        ...decor(...THREE.map((x) => cell(150, 'petal').box(x - 75, LAST.y + 96))),
        ...last('iconImg', (x) => loader(106).at(x, LAST.y + 166)),
        ...last('countLab', (x) =>
          text('label', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'] }).at(x + 64, LAST.y + 222, 110),
        ),
        ...last('nameLab', (x) => text('label').at(x, LAST.y + 286, 200)),
        img_ylq: loader(180, 70).at(MID, LAST.y + 172),
        timeBox: waiting(MID, LAST.y + 328, 1.1),
      }),
    },
    {
      ...decor(
        image(art.notice).at(MID, 1260, 500, 44).on('status', TARGETS),
        text('sign', key('CN_563'), '#FFFFFF').at(MID, 1260, 460).on('status', TARGETS),
      ),
      btn_help: helpButton().at(76, 76),
      btn_do2: use(com_btn_1)
        .with({ scale: [1.3, 1.3], pivot: [0.5, 0.5] })
        .at(MID, 1260)
        .on('status', DAYS),
      rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
      rewardBox: use(sevenDay_showReward).box(115, 392).hidden(),
      // Nothing stands behind these any more.
      tab_3: button('S', 'cream', '').box(0, 0).hidden(),
      redPoint3: redPoint().box(0, 0).hidden(),
      culList: list(sevenDayCulItem, 'column', { selection: 'none' }).box(44, 238, 662, 900).hidden(),
      timeLab: text('small', '', SOFT).at(MID, 1200, 500).hidden(),
    },
  ),
  SCREEN,
);

// ---- the second day
const TOP = 170;
export const secondDayView = component(
  {},
  {
    ...decor(panel(65, TOP, 620, 940)),
    bgLoader: loader(572, 560).box(89, TOP + 62),
    ...decor(image(shine).at(MID, TOP + 300, 480, 480)),
    flowerLoader: loader(300, 340).at(MID, TOP + 260),
    vaseLoader: loader(260, 260).at(MID, TOP + 470),
    desLab: text('head', '').at(MID, TOP + 676, 540),
    timeLab: text('label', '', SOFT).at(MID, TOP + 738, 500),
    btn_get: button('L', 'leaf', key('CN_334'), 280).at(MID, TOP + 832),
    ...plate(MID, TOP, 320),
    titleLab: titleAt(TOP, '', 260),
    btn_close: closeButton().at(669, TOP + 16),
  },
  SCREEN,
);
