import { ownRow } from '../../content/art/rewards';
import * as art from '../../content/art/widgets';
import { head, openStateBtn } from '../common';
import {
  type ByName,
  buttonOf,
  component,
  decor,
  FREE,
  group,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  type Part,
  rich,
  series,
  text,
  use,
} from '../dsl';
import { button, closeButton, pageArrows } from '../kit/buttons';
import { dialog, stall } from '../kit/frames';
import { field, icon, SOFT } from '../kit/marks';
import { card, closeAt, dialogPanel, panel, plate, SCREEN, titleAt, titleImage, well } from '../kit/surfaces';

/** Title, close button, and the picture for the title, in whose place stands the plate: the head of most dialogs. */
const dialogHead = (top: number, words = '') => ({
  img_title: titleImage(top).hidden(),
  titleLab: titleAt(top, words),
  btn_close: closeAt(top),
});

// ---- words to read
export const helpDes = component(
  {},
  { desLab: rich('small', '', undefined, { ...LEFT, lines: 1, autoSize: 'height', valign: 'top' }).box(0, 0, 520, 40) },
  { width: 520, height: 40 },
);
export const helpView = component(
  {},
  {
    bg: panel(70, 260, 610, 800),
    img_title: titleImage(260),
    titleLab: titleAt(260, '帮助'),
    des: use(
      component(
        {},
        {
          desLab: rich('body', '', undefined, {
            ...LEFT,
            lines: 1,
            leading: 16,
            autoSize: 'height',
            valign: 'top',
          }).box(0, 0, 530, 40),
        },
        { width: 530, height: 546, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
      ),
    ).box(110, 340),
    btn_sure: button('L', 'leaf', key('CN_119')).at(375, 970),
  },
  SCREEN,
);
const question = (top: number, height: number) => ({
  ...dialogPanel(top, height),
  titleLab: titleAt(top, '提示'),
  tipLab: rich('body', '', undefined, { lines: 4 }).at(375, top + 150, 520),
});
export const tipView = component(
  {},
  { ...question(450, 400), btn_sure: button('L', 'leaf', key('CN_119')).at(375, 756) },
  SCREEN,
);
export const tipView2 = component(
  { status: ['one button', 'two buttons'] },
  {
    bg: panel(70, 450, 610, 400),
    ...plate(375, 450, 280),
    titleLab: titleAt(450, '提示'),
    tipLab: rich('body', '', undefined, { lines: 4 }).at(375, 600, 520),
    btn_sure: button('L', 'leaf', key('CN_119'))
      .box(395, 708)
      .on('status', { xy: [[255, 708], null] }),
    btn_cancel: button('L', 'cream', key('CN_120')).at(235, 756).on('status', 1),
    btn_close: closeAt(450),
  },
  SCREEN,
);

// ---- settings and codes
const SWITCHES = ['CN_2382', 'CN_2383', 'CN_2384', 'CN_2385', 'CN_2386'] as const;
const setting = (i: number) => 484 + i * 84;
const link = (words: string) => text('small', words, '#4292C6', { underline: true }).box(160, 898, 180, 36);
const linkArea = () => use(buttonOf({}, {}, { width: 180, height: 60 })).box(160, 886);
export const settingView = component(
  { showP: ['no', 'yes'] },
  {
    bg: panel(70, 380, 610, 600),
    ...plate(375, 380, 280),
    ...dialogHead(380, key('CN_2381')),
    ...series('stateBtn', 1, 5, (i) => use(openStateBtn).at(580, setting(i))),
    ...series('nameLab', 1, 5, (i) => text('label', key(SWITCHES[i]), undefined, LEFT).at(130, setting(i), 340)),
    // Without the policy the terms stand alone in the middle.
    userLab: link(key('CN_2052')).on('showP', { xy: [[285, 898], null] }),
    pLab: link(key('CN_2053')).move(250, 0).on('showP', 1),
    btn_user: linkArea().on('showP', { xy: [[285, 886], null] }),
    btn_p: linkArea().move(250, 0).on('showP', 1),
    btn_logout: button('M', 'cream', '注销账号', 220).at(375, 1044),
  },
  SCREEN,
);
export const codeExchangeView = component(
  {},
  {
    ...dialogPanel(450, 400),
    ...decor(text('title', '兑换码', 'leaf').at(375, 447, 220)),
    btn_close: closeAt(450),
    desLab: text('small', key('CN_357'), SOFT).at(375, 550, 500),
    ...field(145, 596, 460),
    codeInput: input('请输入兑换码').box(171, 610, 410, 44),
    btn_sure: button('L', 'leaf', key('CN_119')).at(375, 752),
  },
  SCREEN,
);
export const bindItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 112)),
    iconLoader: loader(72).at(60, 52),
    nameLab: text('label', '', undefined, LEFT).at(112, 52, 200),
    btn_get: button('S', 'honey', key('CN_334')).at(450, 52),
    btn_bind: button('S', 'leaf', key('CN_986')).at(450, 52),
    img_bind: icon('check', 52).at(450, 52),
  },
  { width: 530, height: 114 },
);
export const bindView = component(
  {},
  {
    ...dialogPanel(360, 620),
    ...dialogHead(360, key('CN_860')),
    idLab: text('label', '').at(375, 450, 480),
    desLab: text('small', key('CN_869'), SOFT).at(375, 490, 520),
    list: list(bindItem, 'column', { selection: 'none' }).box(110, 530, 530, 400),
  },
  SCREEN,
);
export const payTypeSelectUi = component(
  {},
  {
    ...dialogPanel(450, 420),
    ...decor(text('title', '支付方式', 'leaf').at(375, 447, 220)),
    btn_wx: button('L', 'leaf', '微信支付', 400).at(375, 600),
    btn_ali: button('L', 'sky', '支付宝', 400).at(375, 716),
    btn_clo: closeAt(450),
    tipLab: text('small', '请选择支付方式', SOFT).at(375, 812, 500),
  },
  SCREEN,
);
export const ttIosPayUI = component(
  {},
  {
    ...dialogPanel(410, 440),
    titleLab: titleAt(410, '去付款'),
    logClose: closeAt(410),
    desLab: text('body', '在浏览器里打开链接付款，回到花园，商品就会送来。', undefined, { lines: 3 }).at(375, 590, 500),
    btn_sure: button('L', 'leaf', '复制链接').at(375, 752),
    txtbg: well(125, 700, 500, 96),
    tipTxt: text('label', '链接已经复制，去浏览器里付款吧').at(375, 748, 480),
  },
  SCREEN,
);
export const gameRatingView = component(
  {},
  {
    ...dialog({ top: 400, height: 510 }, key('CN_852')),
    ratImg: loader(300, 190).at(375, 556),
    img_word: loader(540, 50).at(375, 692),
    btn_sure: button('L', 'leaf', key('CN_854')).at(515, 808),
    btn_cancel: button('L', 'cream', key('CN_853')).at(235, 808),
  },
  SCREEN,
);

// ---- the day's diary
const deed = <N extends 1 | 2 | 3 | 4>(n: N, words: string) => {
  const y = 692 + n * 52;
  return {
    [`desLab${n}1`]: text('small', words, SOFT, FREE).box(130, y, 200, 28),
    [`desLab${n}2`]: text('label', '', undefined, FREE).box(430, y - 2, 100, 32),
  } as ByName<`desLab${N}${1 | 2}`, Part<'text'>>;
};
export const dailyRecordView = component(
  {},
  {
    bg: panel(70, 360, 610, 780),
    img_title: titleImage(360),
    bg_w: well(110, 712, 530, 248),
    ...plate(375, 360, 280),
    titleLab: titleAt(360, key('CN_343')),
    timeLab: text('head').at(375, 450, 300),
    desLab1: text('small', key('CN_339'), SOFT).at(375, 510, 520),
    ...series('iconImg', 1, 4, (i) => loader(64).at(180 + i * 130, 594)),
    ...series('valueLab', 1, 4, (i) => text('name', '0').at(180 + i * 130, 650, 120)),
    ...deed(1, key('CN_340')),
    ...deed(2, key('CN_341')),
    ...deed(3, key('CN_342')),
    ...deed(4, key('CN_2229')),
    ...pageArrows(205, 450),
    btn_sure: button('L', 'leaf', key('CN_119')).at(375, 1040),
  },
  SCREEN,
);

// ---- chat
const chatText = () =>
  rich('small', '', undefined, { ...LEFT, lines: 1, autoSize: 'height', valign: 'top', leading: 10 });
export const chatItem = component(
  { status: ['others', 'mine'] },
  {
    chatBg0: image(art.card).box(136, 52, 420, 76),
    head0: use(head).box(8, 24),
    nameLab0: text('small', '', SOFT, FREE).box(140, 18, 120, 30),
    timeLab0: text('tiny', '', SOFT, { ...LEFT, bold: false }).at(350, 34, 200),
    desLab0: chatText().box(156, 76, 380, 34),
    otherBox: group(['chatBg0', 'head0', 'nameLab0', 'timeLab0', 'desLab0']).on('status', 0),
    head1: use(head).box(536, 24),
    chatBg1: image(ownRow).box(96, 52, 420, 76),
    timeLab1: text('tiny', '', SOFT, { align: 'right', bold: false }).at(512, 34, 300),
    desLab1: chatText().box(116, 76, 380, 34),
    myBox: group(['head1', 'chatBg1', 'timeLab1', 'desLab1']).on('status', 1),
  },
  { width: 652, height: 180 },
);
const CHAT = { hue: 'sky' } as const;
export const chatView = component(
  {},
  stall(
    CHAT,
    key('CN_758'),
    {
      // A row is higher than what it shows.
      list: list(chatItem, 'column', { selection: 'none', lineGap: -42 }).box(48, 150, 654, 1032),
      noLab: text('label', key('chat_empty'), SOFT).at(375, 660, 600),
    },
    {
      ...field(44, 1228, 440),
      input: input('说点什么…', { maxLength: 60 }).box(70, 1242, 390, 44),
      btn_send: button('M', 'leaf', key('CN_760')).at(606, 1264),
    },
  ),
  SCREEN,
);

// ---- the hidden desk of the makers
const small = (x: number, y: number, width: number, prompt: string) => input(prompt, { size: 22 }).box(x, y, width, 36);
export const gmItem = component(
  {},
  {
    ...decor(card(0, 0, 640, 76)),
    txt_name: text('name', '', undefined, LEFT).at(20, 34, 300),
    txt_count: small(340, 18, 130, '数量'),
    btn_add: button('S', 'leaf', key('CN_160')).at(560, 34),
  },
  { width: 640, height: 78 },
);
export const gmView = component(
  {},
  {
    ...decor(panel(30, 60, 690, 1220)),
    gmLab: text('head', '调试').at(375, 110, 400),
    list: list(gmItem, 'column', { selection: 'none' }).box(55, 140, 640, 560),
    ...field(50, 720, 250, 56),
    ...field(310, 720, 170, 56),
    ...field(50, 810, 250, 56),
    ...field(50, 900, 180, 56),
    ...field(240, 900, 180, 56),
    ...field(50, 990, 250, 56),
    txt_id: small(70, 730, 220, '道具编号'),
    txt_count: small(330, 730, 130, '数量'),
    btn_add: button('S', 'leaf', key('CN_160')).at(610, 748),
    input: small(70, 820, 220, '道具名称'),
    btn_tran: button('S', 'cream', '查询').at(610, 838),
    txt_tranId: text('name', '', undefined, LEFT).at(310, 838, 220),
    txt_guideid: small(70, 910, 140, '引导'),
    txt_guideStep: small(260, 910, 140, '步骤'),
    btn_guide: button('S', 'leaf', '引导').at(610, 928),
    txt_taskId: small(70, 1000, 220, '任务编号'),
    btn_task: button('S', 'leaf', key('CN_509')).at(610, 1018),
    btn_log: button('S', 'cream', '关闭').at(610, 1108),
    btn_close: closeButton().at(690, 84),
  },
  SCREEN,
);
export const logItem = component(
  {},
  { desLab: text('small', '', undefined, { ...LEFT, lines: 2 }).box(0, 0, 640, 70) },
);
export const logView = component(
  {},
  {
    ...decor(panel(30, 60, 690, 1220)),
    list: list(logItem, 'column', { selection: 'none' }).box(55, 120, 640, 1110),
    btn_close: closeButton().at(690, 84),
  },
  SCREEN,
);
export const tabMenu = buttonOf(
  {},
  { ...decor(image(art.filterFace(false)).box(0, 0, 150, 57)), title: text('name').at(75, 26, 130) },
  { width: 150, height: 57, button: { mode: 'radio' } },
);
