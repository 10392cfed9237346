import {
  type Component,
  component,
  decor,
  graph,
  input,
  key,
  LEFT,
  list,
  loader,
  rich,
  type Tone,
  text,
  use,
} from './dsl';
import { button, closeButton, helpButton } from './kit/buttons';
import { field, SOFT } from './kit/marks';
import { hung } from './kit/scrolling';
import { card, dialogPanel, SCREEN } from './kit/surfaces';

/** Shown before the shared package is there. */
export const standalone = true;

const title = (words: string, top: number) => text('title', words, 'leaf').at(375, top - 3, 230);
/** A word that is read from its left end and says what belongs into a field. */
const hint = (words: string, x: number, y: number) =>
  text('label', words, '#B8A586', { ...LEFT, bold: false })
    .box(x, y, 440, 44)
    .untouchable();
const explanation = (words: string, lines: number, tone: Tone = SOFT) =>
  rich('small', words, tone, { ...LEFT, lines, valign: 'top', leading: 12 });
const link = (words: string): Component =>
  component({}, { title: text('label', words, '#3F8F5A', { underline: true }).box(0, 0, 220, 60) });

/** Covers the form while a code is on its way. */
export const VerifyErollCover = component(
  {},
  { ...decor(graph(610, 590, '#000000', 0.3).box(0, 0)), cdTxt: text('big', '', 'moss').at(305, 330, 300) },
);
export const VerifyEnroll = component(
  { page: ['form', 'notice'] },
  {
    ...dialogPanel(330, 590),
    ...field(112, 560, 526),
    ...field(112, 660, 526),
    remindContent: explanation('', 7).box(112, 410, 526, 240).on('page', 1),
    quitBtn: button('L', 'cream', '退出').at(235, 830).on('page', 1),
    yesBtn: button('L', 'leaf', '').at(375, 830).on('page', 1),
    desc1: explanation('', 4).box(112, 424, 526, 130).on('page', 0),
    nameTxt: input('').box(138, 574, 474, 44).on('page', 0),
    idTxt: input('', { maxLength: 18 }).box(138, 674, 474, 44).on('page', 0),
    txt_input_prompt2: hint('', 138, 674).on('page', 0),
    txt_input_prompt1: hint('', 138, 574).on('page', 0),
    desc0: title('', 330),
    btn_h: helpButton().at(124, 376),
    btn_canel: closeButton().at(664, 346),
    alterBtn: button('L', 'cream', '').at(235, 830).on('page', 0),
    goVerifyBtn: button('L', 'leaf', '').at(515, 830).on('page', 0),
    cover: use(VerifyErollCover).box(70, 330).hidden(),
  },
  { ...SCREEN, transitions: { recede: { items: [] } } },
);
export const VerifyBlock = component(
  {},
  {
    ...dialogPanel(430, 420),
    desc0: title('提示', 430),
    remindContent: rich('body', '未成年人只能在规定的时段里玩。\n花园会等你，到时候再来吧。', undefined, {
      lines: 4,
      valign: 'middle',
    }).box(112, 500, 526, 190),
    okBtn: button('L', 'leaf', key('CN_119')).at(375, 756),
  },
  SCREEN,
);

/** Lines that fit: texts are broken at any letter. */
const RULES = [
  '未实名认证的用户不能进入游戏。',
  '',
  '未满 18 岁：只能在周五、周六、周日',
  '和法定节假日的 20 时至 21 时游戏。',
  '',
  '未满 8 岁：不能充值。',
  '8 至 15 岁：单次充值不超过 50 元，',
  '每月不超过 200 元。',
  '16 至 17 岁：单次充值不超过 100 元，',
  '每月不超过 400 元。',
].join('\n');
export const AntiAddHint = component(
  {},
  {
    ...dialogPanel(340, 660),
    content_txt: rich('body', RULES, undefined, { ...LEFT, lines: 10, size: 26, valign: 'top' }).box(
      112,
      412,
      526,
      440,
    ),
    titleLab: title('防沉迷规则', 340),
    btn_close: closeButton().at(664, 356),
    btn_sure: button('L', 'leaf', '知道了').at(375, 914),
  },
  SCREEN,
);

const WELCOME =
  '欢迎来到花园！\n开始游戏之前，请阅读用户协议和隐私政策，了解我们怎样使用和保护您的信息。同意后即可进入游戏。';
export const contractPop = component(
  {},
  {
    bg: graph(750, 1334).box(0, 0),
    ...dialogPanel(370, 550),
    ...decor(rich('body', WELCOME, undefined, { ...LEFT, lines: 6, valign: 'top' }).box(112, 440, 526, 250)),
    img_title: loader(300, 60).at(375, 367),
    titleLab: title('温馨提示', 370),
    btn_agree: button('L', 'leaf', '').at(515, 826),
    btn_disagree: button('L', 'cream', '').at(235, 826),
    privacy_btn: use(link('《隐私政策》')).box(395, 694),
    user_btn: use(link('《用户协议》')).box(135, 694),
  },
  SCREEN,
);

export const wdList = component(
  {},
  { wdTxt: rich('small', '', undefined, { ...LEFT, autoSize: 'height' }).box(0, 0, 580, 34) },
);
/** It scrolls from edge to edge of its card. */
const PAGE = { x: 54, top: 226, width: 642, end: 1190 };
const lines = { wdlist: list(wdList, 'column', { lineGap: 0 }).box(85, 250, 580, 920) };
export const userPop = component(
  {},
  {
    ...dialogPanel(150, 1080, 690, 360),
    ...decor(card(PAGE.x, PAGE.top, PAGE.width, PAGE.end + 6 - PAGE.top)),
    ...(hung(PAGE, lines) as typeof lines),
    titleLab: text('title', '', 'leaf').at(375, 147, 310),
    btn_close: closeButton().at(690, 166),
  },
  SCREEN,
);
