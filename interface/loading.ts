import * as art from '../content/art/widgets';
import { component, decor, graph, group, image, key, LEFT, loader, rich, text, use } from './dsl';
import { button, plain } from './kit/buttons';
import { dialogPanel, SCREEN } from './kit/surfaces';

/** Shown before the shared package is there. */
export const standalone = true;

/** A floating prompt: as wide and high as its words need. */
export const popTip = component(
  {},
  {
    ...decor(image(art.toast).box(0, 0, 340, 42).keep('size')),
    txt_tiip: rich('name', '', '#FFFFFF', { ...LEFT, lines: 1, autoSize: 'both', valign: 'top' })
      .box(50, 6, 240, 30)
      .keep('center-center', 'middle-middle'),
  },
  { width: 340, height: 42, pivot: [0.5, 0.5, true] },
);

export const selectBtn = component(
  { c1: ['off', 'on'] },
  {
    ...decor(image(art.tickFace(false)).at(44, 44)),
    img_selected: image(art.tickFace(true)).at(44, 44).on('c1', 1),
    tab: graph(88, 88).box(0, 0),
  },
  { width: 88, height: 88 },
);
const link = (words: string, x: number, width: number) =>
  use(component({}, { title: text('small', words, '#FFE59A', { underline: true }).box(0, 0, width, 60) })).box(x, 14);
export const privacyPrivacy = component(
  {},
  {
    ...decor(image(art.toast).box(40, 22, 530, 44)),
    user_btn: link('《用户协议》', 262, 140),
    privacy_btn: link('《隐私政策》', 410, 140),
    selectBtn: use(selectBtn).box(30, 0),
    agree_dis: text('small', '我已阅读并同意', '#FFFFFF', LEFT).at(104, 44, 170),
  },
  { width: 610, height: 88 },
);
const line = (y: number) => text('tiny', '', undefined, { bold: false }).at(375, y, 500);
export const gameNotice = component(
  {},
  {
    // They stand before the flowers.
    ...decor(image(art.card).box(95, -10, 560, 110).with({ alpha: 0.88 })),
    txt_0: line(14),
    txt_1: line(42),
    txt_2: line(70),
  },
  { width: 750, height: 84 },
);

export const btn_verupdate_continue = { ...plain('L', 'cream', 240) };
export const btn_verupdate_update = { ...plain('L', 'leaf', 240) };
export const btn_rejust = { ...plain('L', 'leaf', 240) };

export const Loading = component(
  { c1: ['loading', 'choose', 'login'] },
  {
    bg: graph(750, 1334).box(0, 0),
    logo: loader(500, 150).at(375, 400),
    progress_bg: image(art.barTrack(36)).box(92, 962, 566, 36),
    progress_loading: image(art.barFill(36, 'petal')).box(95, 965, 560, 30),
    txt_loading: text('tiny', '', 'moss').at(375, 1020, 300),
    txt_message: text('label', '', 'moss').at(375, 930, 650).on('c1', [0, 2]),
    txt_message2: text('small', '', 'moss', { bold: true }).at(375, 1052, 650).on('c1', [0, 2]),
    progress_head: image(art.flowerHead('初雪', 66)).box(62, 946),
    proBar: group(['progress_bg', 'progress_loading', 'progress_head', 'txt_loading']).on('c1', [0, 2]),
    login_visitor: button('L', 'cream', '游客登录', 320).at(375, 830),
    login_wx: button('L', 'leaf', '微信登录', 320).at(375, 946),
    login_ios: button('L', 'sky', 'Apple 登录', 320).at(375, 1062),
    userPrivacy: use(privacyPrivacy).at(375, 1186).on('c1', 1),
    loginUI: group(['login_visitor', 'login_wx', 'login_ios']).on('c1', 1),
    txt_vertitle: text('title', '发现新版本', 'leaf').at(375, 560, 400),
    txt_verdes: rich('body', '', undefined, { lines: 4 }).at(375, 680, 520),
    btn_continue: use(btn_verupdate_continue, '继续游戏').at(235, 830),
    btn_update: use(btn_verupdate_update, '立即更新').at(515, 830),
    btn_ok: button('L', 'leaf', key('CN_119')).at(375, 830).hidden(),
    groupUpdate: group(['txt_vertitle', 'txt_verdes', 'btn_continue', 'btn_update']).hidden(),
    note: use(gameNotice).box(0, 1230),
  },
  SCREEN,
);

export const reconnect = component(
  {},
  {
    ...dialogPanel(450, 380),
    ...decor(text('title', '提示', 'leaf').at(375, 447, 220)),
    txt_des: text('body', '', undefined, { lines: 3 }).at(375, 600, 520),
    btn_ok: use(btn_rejust, '重连').at(375, 742),
  },
  SCREEN,
);
const PERMISSIONS = [
  '为了照顾好花园，我们需要两项权限：',
  '<font color="#3F8F5A">存储</font>：保存游戏资源，少一些重复下载。',
  '<font color="#3F8F5A">相册</font>：保存您拍下的花园照片。',
  '<font color="#8F8069">这些权限可以随时在系统设置中关闭。</font>',
].join('\n');
export const storagePrivacyTips = component(
  {},
  {
    ...dialogPanel(420, 480),
    remindContent: rich('body', PERMISSIONS, undefined, { ...LEFT, lines: 6, valign: 'top' }).box(112, 496, 526, 250),
    titleLab: text('title', '权限说明', 'leaf').at(375, 417, 220),
    btn_agree: button('L', 'leaf', key('CN_293')).at(515, 808),
    btn_disagree: button('L', 'cream', '不同意').at(235, 808),
  },
  SCREEN,
);
export const updateGameAlert = component(
  {},
  {
    ...dialogPanel(450, 380),
    ...decor(text('title', '更新', 'leaf').at(375, 447, 220)),
    txt_des: text('body', '', undefined, { lines: 3 }).at(375, 600, 520),
    btn_update: use(btn_verupdate_update, '立即更新').at(375, 742),
  },
  SCREEN,
);
