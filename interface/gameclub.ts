// The host's club: what it is, a present for the first visit, a ladder of sign-ins, and the tasks of the day.
import { btn_common2 } from './common';
import { component, decor, group, key, LEFT, list, loader, onPages, rich, series, text, use } from './dsl';
import { button } from './kit/buttons';
import { tabs } from './kit/controls';
import { dialog } from './kit/frames';
import { cell, SOFT } from './kit/marks';
import { CLAIM, GIFT, slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

const MID = 375;
const FRAME = { top: 130, height: 1070, width: 690 };
const [INTRO, ONCE, SIGN_IN, DAILY] = [0, 1, 2, 3];
const TOP = FRAME.top + 176;

export const gameRewItem = component({}, slot(120, ['iconLoader', 'countLab']), { width: 120, height: 126 });
export const gameclubTaskRewardItem = component({}, slot(GIFT, ['iconLoader', 'countLab']));

const { getImg, lockImg } = slot(128, ['getImg', 'lockImg'], { x: 31, y: 24, by: 'status' });
export const gcsinginItem = component(
  { status: CLAIM },
  {
    ...decor(card(0, 0, 190, 236)),
    ...slot(128, ['img_light', 'iconLoader', 'countLab'], { x: 31, y: 24, by: 'status' }),
    dayLab: text('label').at(95, 196, 170),
    ...decor(getImg, lockImg),
  },
  { width: 190, height: 242 },
);

export const gameclub_taskItem = component(
  {},
  {
    ...decor(card(0, 0, 610, 164)),
    nameLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(24, 34, 560),
    ...series('reward', 0, 3, (i) => use(gameclubTaskRewardItem).box(24 + 110 * i, 52)),
    btn_buy: use(btn_common2).at(494, 104),
  },
  { width: 610, height: 170 },
);

const note = (words: string, y: number) => text('body', words, undefined, { lines: 2 }).at(MID, y, 560);
const intro = {
  ...decor(note('和花友们聊花、晒花、问问题，', TOP + 500), note('每天来坐坐，都有礼物带回家。', TOP + 546)),
};
const once = {
  ...decor(note('第一次给花友点赞，就送见面礼', TOP + 470), cell(120).box(MID - 136, TOP + 510)),
  rewd_0: use(gameRewItem).box(MID - 136, TOP + 510),
  rew_1: use(gameRewItem).box(MID + 16, TOP + 510),
  btn_get: button('M', 'honey', '', 220).at(MID, TOP + 690),
};
const signs = series('sign_', 0, 5, (i) =>
  use(gcsinginItem).at(MID + (i < 3 ? 204 * (i - 1) : 204 * (i - 3.5)), TOP + 216 + 254 * Math.floor(i / 3)),
);
const signIn = {
  ...signs,
  txt_signinDes: rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(MID, TOP + 62, 580),
  txt_days: rich('head', '', undefined, { lines: 1, valign: 'middle' }).at(MID, TOP + 20, 580),
};
const daily = {
  taskList: list(gameclub_taskItem, 'column', { selection: 'none' }).box(70, TOP + 56, 610, 640),
  txt_taskDes: text('small', '', SOFT).at(MID, TOP + 20, 580),
};

export const gameClubMain = component(
  { c1: ['intro', 'once', 'signIn', 'daily'] },
  {
    ...dialog(FRAME, key('game_club1')),
    ...tabs(FRAME.top + 66, { tab1: '', tab2: '', tab3: '', tab4: '' }, [], { x: 54, width: 642, turns: 'c1' }),
    bgLoader: loader(610, 420, undefined, { fill: 'scaleFree' }).box(70, TOP).on('c1', [INTRO, ONCE]),
    ...onPages('c1', INTRO, intro),
    ...onPages('c1', ONCE, once),
    ...onPages('c1', SIGN_IN, signIn),
    ...onPages('c1', DAILY, daily),
    page_1: group(['rewd_0', 'rew_1', 'btn_get']),
    page_2: group(['sign_0', 'sign_1', 'sign_2', 'sign_3', 'sign_4', 'txt_signinDes', 'txt_days']),
    page_3: group(['taskList', 'txt_taskDes']),
    btn_gameclub: button('L', 'leaf', '', 300).at(MID, FRAME.top + 982),
  },
  SCREEN,
);
