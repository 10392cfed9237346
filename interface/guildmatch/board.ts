// The task board of the guild, and its dialogs.
import { chosenFrame, goldCard } from '../../content/art/leaguePictures';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { btn_video_common, checkBox1, costBtn1, costBtn2, head } from '../common';
import { buttonOf, component, decor, image, key, LEFT, list, loader, RIGHT, rich, text, use } from '../dsl';
import { button, roundButton } from '../kit/buttons';
import { clock, picker } from '../kit/controls';
import { DIALOG, dialog, listDialog, longList, stall } from '../kit/frames';
import { counter, emptyNote, icon, SOFT } from '../kit/marks';
import { recordRow } from '../kit/people';
import { standing } from '../kit/scrolling';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
/** Takes taps, and nothing is seen of it. */
const area = (width: number, height: number) => use(component({}, {}, { width, height }));

// ---- the board
const [WAITS, THERE] = [0, 1];
const TILE = { width: 205, height: 214 };
export const guildMatchTaskItem = component(
  {
    selected: ['plain', 'golden'],
    choose: ['no', 'chosen'],
    status: ['empty for a while', 'with a task'],
    canDlete: ['no', 'yes'],
    isUp: ['no', 'upgraded'],
  },
  {
    ...decor(
      image(art.soldCard).box(4, 0, TILE.width, TILE.height).on('status', WAITS),
      icon('hourglass', 76).at(106, 84).on('status', WAITS),
      card(4, 0, TILE.width, TILE.height).on('status', THERE).on('selected', 0),
      image(goldCard).box(4, 0, TILE.width, TILE.height).on('status', THERE).on('selected', 1),
      image(art.cellFrame(116, 'sand')).at(106, 82).on('status', THERE),
    ),
    iconImg: loader(84).at(106, 78).on('status', THERE),
    /** The player can grow what is asked for, or can't. */
    img_green: icon('seeds', 38).at(156, 126).on('status', THERE),
    img_gray: icon('lock', 34).at(156, 126).on('status', THERE),
    head: use(head).box(52, 26).on('status', THERE),
    rewardIcon: loader(40).at(68, 178).on('status', THERE),
    rewardLab: text('label', '', undefined, LEFT).at(94, 178, 70).on('status', THERE),
    icon_up: loader(36).at(180, 178).on('isUp', 1),
    timeLab: text('label', '', SOFT).at(106, 160, 180).on('status', WAITS),
    ...decor(image(chosenFrame).box(4, 0, TILE.width, TILE.height).on('choose', 1)),
    indexLab: text('tiny', '', SOFT, LEFT).at(24, 24, 50),
    rect: area(TILE.width, TILE.height).box(4, 0),
    btn_delete: roundButton(44, 'petal', 'cross').at(186, 22).on('canDlete', 1),
  },
  { width: 213, height: 226 },
);
/** The task that is chosen, or why there is none. */
export const guildMatchTaskInfo = component(
  { status: ['words', 'a task'] },
  {
    ...decor(card(0, 0, 662, 184)),
    lineLoader: loader(470, 6).at(400, 104).on('status', 1),
    stateDes: text('head', '', SOFT).at(331, 88, 600).on('status', 0),
    ...decor(image(art.cellFrame(130, 'sand')).at(88, 92).on('status', 1)),
    iconImg: loader(92).at(88, 86).on('status', 1),
    taskDes: rich('label', '', undefined, { ...LEFT, lines: 2, valign: 'middle' })
      .box(176, 16, 350, 82)
      .on('status', 1),
    rewardIcon: loader(46).at(200, 144).on('status', 1),
    rewardLab: text('head', '', undefined, LEFT).at(230, 144, 130).on('status', 1),
    ...decor(icon('hourglass', 38).at(440, 144).on('status', 1)),
    taskLab: text('head', '', undefined, LEFT).at(468, 144, 170).on('status', 1),
  },
  { width: 662, height: 200 },
);
export const guildMatchTaskVideoFreshBtn = component(
  {},
  { btn_video: use(btn_video_common).box(0, 0), desLab: text('tiny', '', 'wood').at(100, 92, 210) },
  { width: 200, height: 106 },
);
const gear = buttonOf({}, decor(icon('gear', 54).at(44, 38)), { width: 88, height: 76 });
export const guildMatchTaskFreshBtn = component(
  {},
  { btn: use(costBtn2).box(0, 0), btn_set: use(gear).box(196, 0) },
  { width: 284, height: 76 },
);

const PAGES = ['free', 'own', 'own, golden', 'done', 'done, golden', 'nothing to do'];
const LOOK = { theme: guild, hue: 'honey' } as const;
export const guildMatchTaskView = component(
  { status: PAGES },
  stall(
    LOOK,
    key('CN_912'),
    {
      panel: use(
        component(
          {},
          {},
          { width: 662, height: 684, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
        ),
      ).box(47, 214),
      panel_empty: emptyNote('联赛开始后，任务会贴在这里').at(MID, 556).hidden(),
      ...standing(LOOK, 898),
      info: use(guildMatchTaskInfo).box(44, 904),
      ...decor(image(art.counterPlate(true)).box(208, 1107, 330, 56)),
      desLab: text('label', key('CN_588'), SOFT).at(320, 1134, 170),
      countLab: text('head').at(456, 1134, 90),
      btn_add: roundButton(60, 'leaf', 'plus').at(546, 1135),
      btn_log: button('S', 'cream', key('CN_819')).at(106, 1135),
      btn_record: button('S', 'cream', key('CN_926')).at(644, 1135),
    },
    {
      ...counter(50, 152, 'moneyIcon', 'moneyLab', 'trophy', true, 180),
      ...clock(581, 178, ['timeLab'], 250),
      btn_help: roundButton(60, 'cream', 'help').at(62, 62),
      ...decor(text('label', '每个任务都会为公会赢得积分', 'wood').at(MID, 1262, 640).on('status', 5)),
      btn_accept: button('L', 'leaf', key('CN_915'), 300).at(MID, 1262).on('status', 0),
      btn_commit: button('L', 'leaf', key('CN_121'), 280)
        .at(MID, 1262)
        .on('status', { visible: [3, 4], xy: [null, null, null, [375, 1214], [235, 1214], null] }),
      btn_level1: button('M', 'sky', '', 130).at(96, 1262).on('status', 1),
      btn_level2: button('L', 'sky', '', 200).at(190, 1262).on('status', 3),
      btn_videoFresh: use(guildMatchTaskVideoFreshBtn).box(172, 1224).on('status', [1, 2]),
      btn_fresh: use(guildMatchTaskFreshBtn).box(384, 1224).on('status', [1, 2]),
      btn_giveup: button('S', 'petal', '放弃', 100).at(640, 954).on('status', [1, 2]),
    },
  ),
  SCREEN,
);

// ---- dialogs
/** What stands on a place that can't be chosen. */
export const guildMatchTaskShowView = component(
  { status: ['somebody has it', 'free'] },
  {
    ...dialog(DIALOG.low, key('CN_588')),
    ...decor(image(art.cellFrame(130, 'sand')).at(166, 610)),
    iconImg: loader(92).at(166, 604),
    taskDes: rich('label', '', undefined, { ...LEFT, lines: 3, valign: 'middle' }).box(250, 536, 400, 118),
    lineLoader: loader(400, 6).at(450, 668),
    rewardIcon: loader(46).at(274, 716),
    rewardLab: text('head', '', undefined, LEFT).at(304, 716, 120),
    ...decor(icon('hourglass', 38).at(466, 716)),
    taskLab: text('head', '', undefined, LEFT).at(494, 716, 160),
  },
  SCREEN,
);

export const guildMatchTaskBuyView = component(
  {},
  {
    ...dialog(DIALOG.low, key('CN_923')),
    desLab: text('label', key('CN_169')).at(MID, 548, 480),
    ...picker(618, ['btn_sub', 'buyLab', 'btn_add', 'btn_max']),
    countLab: text('small', '', SOFT).at(MID, 686, 480),
    btn_cost: use(costBtn1).at(MID, 770),
  },
  SCREEN,
);

export const guildMatchTaskFreshSetItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 118), image(art.badge('#9FCB74')).at(46, 54, 48, 44)),
    indexLab: text('name', '', '#FFFFFF').at(46, 53, 44),
    desLab: text('label', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(84, 14, 250, 80),
    costIcon: loader(48).at(366, 54),
    costLab: text('name', '', undefined, LEFT).at(394, 54, 60),
    checkBox: use(checkBox1).at(482, 54),
  },
  { width: 530, height: 122 },
);
export const guildMatchTaskFreshSetView = component(
  {},
  listDialog({ top: 380, height: 530 }, key('CN_917'), {
    list: list(guildMatchTaskFreshSetItem, 'column', { selection: 'none', lineGap: 16 }).box(110, 462, 530, 410),
  }),
  SCREEN,
);

export const guildMatchTaskLogItem = recordRow();
export const guildMatchTaskLogView = component(
  {},
  listDialog(DIALOG.high, key('CN_819'), {
    desLab: text('small', key('CN_2047'), SOFT).at(MID, 300, 500),
    list: list(guildMatchTaskLogItem, 'column', { selection: 'none' }).box(110, 330, 530, 750),
    list_empty: emptyNote('还没有人完成联赛任务').at(MID, 640).hidden(),
  }),
  SCREEN,
);

/** A member, how many tasks he has handed in, and his points. */
export const guildMatchTaskRecordItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 116)),
    head: use(head)
      .with({ scale: [0.8, 0.8] })
      .box(22, 12),
    nameLab: text('label', '', undefined, LEFT).at(132, 54, 230),
    ...decor(icon('task', 42).at(402, 54)),
    taskLab: text('label', '', undefined, LEFT).at(430, 54, 60),
    iconImg: loader(42).at(520, 54),
    countLab: text('label', '', undefined, LEFT).at(546, 54, 100),
  },
  { width: 662, height: 120 },
);
export const guildMatchTaskRecordView = component(
  {},
  stall(
    { theme: guild, hue: 'honey', full: true },
    key('CN_926'),
    { list: longList(guildMatchTaskRecordItem, 290) },
    {
      ...counter(64, 166, 'iconImg1', 'countLab1', 'trophy', true, 210),
      ...counter(470, 166, 'iconImg2', 'countLab2', 'trophy', true, 210),
      ...decor(text('small', '最高', SOFT, RIGHT).at(456, 190, 90)),
      desLab: text('small', key('CN_927'), SOFT).at(MID, 252, 640),
      myHead: use(head)
        .with({ scale: [0.8, 0.8] })
        .box(52, 1216),
      nameLab: text('label', '', 'wood', LEFT).at(156, 1262, 230),
      ...decor(icon('task', 42).at(432, 1262)),
      taskLab: text('label', '', 'wood', LEFT).at(460, 1262, 60),
      myIcon: loader(42).at(548, 1262),
      myLab: text('label', '', 'wood', LEFT).at(574, 1262, 110),
    },
  ),
  SCREEN,
);
