import * as art from '../content/art/widgets';
import { component, decor, graph, image, input, LEFT, list, rich, text, use } from './dsl';
import { closeButton, plain } from './kit/buttons';
import { field } from './kit/marks';
import { card, dialogPanel, SCREEN } from './kit/surfaces';
import { privacyPrivacy } from './loading';

/** Shown before the shared package is there. */
export const standalone = true;

const hint = (words: string, x: number, y: number) =>
  text('label', words, '#B8A586', { ...LEFT, bold: false })
    .box(x, y, 380, 44)
    .untouchable();
const fieldName = (words: string, y: number) => text('label', words, undefined, LEFT).at(112, y, 90);

export const loginBtn = { ...plain('L', 'leaf', 526) };
const otherLogin = plain('L', 'cream', 252);
export const iosLogin = component(
  {},
  {
    ...dialogPanel(470, 650),
    ...field(206, 560, 432),
    ...field(206, 656, 432),
    txt_title: text('title', '登录', 'leaf').at(375, 467, 220),
    nameTxt: input('', { maxLength: 32 }).box(232, 574, 380, 44),
    idTxt: input('', { maxLength: 32, password: true }).box(232, 670, 380, 44),
    txt_input_prompt4: fieldName('账号', 596),
    txt_input_prompt5: fieldName('密码', 692),
    txt_input_prompt3: hint('请输入登录账号', 232, 574),
    txt_input_prompt2: hint('请输入登录密码', 232, 670),
    btn_login: use(loginBtn, '登录').at(375, 816),
    btn_login_visitor: use(otherLogin, '游客登录').at(238, 936),
    btn_login_ios: use(otherLogin, 'Apple 登录').at(512, 936),
    userPrivacy: use(privacyPrivacy).at(375, 1046),
  },
  SCREEN,
);

export const logoutListTxt = component(
  {},
  { txt: rich('body', '', undefined, { ...LEFT, size: 26, autoSize: 'height' }).box(0, 0, 494, 42) },
);
export const logoutSelectBtn = component(
  {},
  {
    ...decor(image(art.tickFace(false)).at(32, 44)),
    img_selected: image(art.tickFace(true)).at(32, 44),
    txt_content: text('small', '', undefined, { ...LEFT, lines: 2 }).box(70, 8, 456, 72),
  },
  { width: 526, height: 88 },
);
export const logoutSureBtn = { ...plain('L', 'petal', 526) };

const notice = () => list(logoutListTxt, 'column', { lineGap: 0 }).box(128, 356, 494, 500);
export const logoutUI = component(
  { c1: ['conditions', 'consequences', 'identity', 'done'] },
  {
    uimask: graph(750, 1334, '#000000', 0.5).box(0, 0),
    ...dialogPanel(240, 880),
    ...decor(
      card(98, 330, 554, 552).on('c1', [0, 1]),
      text('body', '请填写账号本人的实名信息', undefined).at(375, 380, 526).on('c1', 2),
      image(art.fieldFace()).box(112, 450, 526, 72).on('c1', 2),
      image(art.fieldFace()).box(112, 550, 526, 72).on('c1', 2),
      text('body', '注销申请已提交', undefined).at(375, 600, 526).on('c1', 3),
    ),
    txt_title: text('title', '注销账号', 'leaf').at(375, 237, 230),
    btn_select: use(logoutSelectBtn).box(112, 892).on('c1', 0),
    btn_next: use(logoutSureBtn).at(375, 1036).on('c1', 0),
    list: notice().on('c1', 0),
    btn_select2: use(logoutSelectBtn).box(112, 892).on('c1', 1),
    btn_next2: use(logoutSureBtn).at(375, 1036).on('c1', 1),
    list2: notice().on('c1', 1),
    nameTxt: input('').box(138, 464, 474, 44).on('c1', 2),
    idTxt: input('', { maxLength: 18 }).box(138, 564, 474, 44).on('c1', 2),
    txt_input_prompt2: hint('请填写真实的身份证号码', 138, 564).on('c1', 2),
    txt_input_prompt1: hint('请填写真实的姓名', 138, 464).on('c1', 2),
    btn_logout: use(logoutSureBtn).at(375, 1036).on('c1', 2),
    btn_complete: use(logoutSureBtn).at(375, 1036).on('c1', 3),
    close_btn: closeButton().at(664, 256),
  },
  SCREEN,
);
