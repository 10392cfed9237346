import type { IconName } from '../content/art/icons';
import { optionSheet, shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { btn_video_common, costBtn1, rightCard } from './common';
import { buttonOf, component, decor, graph, image, key, list, loader, type Part, rich, text, use } from './dsl';
import { button, closeButton, iconButton, roundButton } from './kit/buttons';
import { burst, cheerTitle, cheerWithBurst } from './kit/cheer';
import { holder, icon, plainBar, qualityCell, redPoint, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, dialogPanel, panel, plate, SCREEN, scenery, titleAt, titleImage } from './kit/surfaces';
import { rewardItemUI } from './main/rewards';

export const packageId = 'jnjpuw4x';
/** By these numbers the game knows its components. */
// biome-ignore format: several a line
export const itemIds = {
  cultivate: 'u96fx',
};

// ---- the breeding house
const Page = { empty: 0, flowers: 1, materials: 2, growing: 3, ripe: 4 } as const;
const pages = Object.keys(Page);
const WITH_FLOWER = [Page.materials, Page.growing, Page.ripe];

export const btn_diamond = { ...costBtn1 };
/** The look tells whether it is worth a tap. */
export const btn_culBig = component(
  { status: ['waiting', 'ready'] },
  {
    aniShow: holder(140, 44).on('status', 1).untouchable(),
    btn: button('L', 'leaf', '', 280).box(0, 0),
  },
  { width: 280, height: 96 },
);
const entry = (sign: IconName) =>
  buttonOf(
    {},
    { ...decor(icon(sign, 92).box(19, 0)), nameLoader: loader(130, 34).at(65, 104) },
    { width: 130, height: 122 },
  );
export const btn_compose = entry('wand');
export const btn_shop = entry('stall');

export const seedlItem = component(
  {},
  {
    ...decor(card(0, 0, 150, 178)),
    ...qualityCell(20, 12, 110),
    itemImg: loader(78).at(75, 64),
    txt_name: text('name').at(75, 150, 136),
    redPoint: redPoint().box(128, -2),
  },
  { width: 150, height: 184 },
);
export const fertItem = component(
  {},
  {
    ...decor(card(0, 0, 210, 178)),
    ...qualityCell(14, 14, 88),
    img_fert: loader(62).at(58, 56),
    txt_name: text('name').at(154, 40, 96),
    txt_count: rich('name', '', undefined, { lines: 1 }).at(154, 78, 96),
    btn_icon: use(buttonOf({}, {}, { width: 210, height: 178 })).box(0, 0),
    img_full: icon('check', 46).at(94, 22).untouchable(),
    btn_buy: use(btn_diamond)
      .with({ scale: [0.76, 0.76] })
      .box(29, 112),
  },
  { width: 210, height: 184 },
);

const hint = (x: number) =>
  image(art.markSign('plus', 48, '#6FBB5F'))
    .at(x, 1140)
    .on('status', Page.materials)
    .untouchable();
const option = (y: number, words: string) =>
  text('small', words, undefined, { align: 'left', lines: 2 }).box(104, y, 330, 80);
/** Nothing stands below what is chosen first, so it lies lower. */
const LOWER = 62;
const early = <P extends Part<any, any>>(part: P): P => {
  const low: [number, number] = [part.x, part.y + LOWER];
  return part.on('status', { xy: [low, low, null, null, null] });
};
const onPage = <P extends Part<any, any>>(part: P, page: number | number[]): P => part.on('status', page);
const note = (y: number, words: string, page: number, role: 'head' | 'small' = 'small') =>
  text(role, words, role === 'small' ? SOFT : undefined)
    .at(375, y, 600)
    .on('status', page);

export const cultivate = component(
  { status: pages },
  {
    img_bg: scenery(),
    ...plate(375, 80, 320),
    txt_title: titleAt(80, key('funName_02'), 260),
    btn_close: closeButton().at(688, 62),
    btn_video3: iconButton('video', 76, '演示').at(66, 74),
    ...decor(image(art.toast).at(375, 162, 520, 42)),
    desLab: text('small', key('CN_315'), '#FFFFFF').at(375, 161, 480),
    // What grows in the trough, and its name on it.
    img_flower: onPage(
      loader(190, 150, undefined, { fill: 'none', valign: 'bottom' }).with({ scale: [1.5, 1.5], pivot: [0.5, 1] }),
      [Page.growing, Page.ripe],
    ).box(280, 664),
    loader_seed: loader(72).box(339, 556).hidden(),
    name_bg: onPage(image(art.wellFace).box(223, 846, 304, 50), WITH_FLOWER),
    txt_fname: onPage(text('label', '', undefined, { autoSize: 'both' }), WITH_FLOWER).box(275, 853, 200, 32),
    btn_compose: use(btn_compose).at(86, 786),
    btn_shop: use(btn_shop).at(664, 786),
    // How to have it sooner.
    share_bg: onPage(image(optionSheet).box(70, 252, 610, 242), Page.growing),
    ...decor(
      onPage(text('small', '跳过等待，马上开花', undefined, { align: 'left' }).box(104, 300, 330, 30), Page.growing),
    ),
    btn_speed: onPage(use(btn_diamond).box(446, 280), Page.growing),
    img_line1: onPage(graph(540, 3, '#EBD9B4').box(105, 372), Page.growing),
    img_line2: onPage(graph(540, 3, '#EBD9B4').box(105, 484), Page.growing),
    txt_des1: onPage(option(388, key('CN_2117')), Page.growing),
    txt_des2: onPage(option(488, key('CN_318')), Page.growing),
    btn_share: onPage(button('M', 'leaf', '', 200).box(446, 392), Page.growing),
    btn_video: onPage(use(btn_video_common).box(446, 500), Page.growing),
    // What is to be chosen, or how far it is.
    ...decor(early(panel(20, 936, 710, 258))),
    txt_type: early(text('head').at(375, 970, 400)),
    // Of a fifth card the edge shows.
    seedList: onPage(
      list(seedlItem, 'row', { columnGap: 6, align: 'center', selection: 'none' }).box(44, 998 + LOWER, 680, 188),
      Page.flowers,
    ),
    fertList: onPage(
      list(fertItem, 'row', { columnGap: 16, selection: 'none' }).box(44, 998, 662, 188),
      Page.materials,
    ),
    btn_last: onPage(roundButton(60, 'cream', 'left').at(72, 972), Page.materials),
    img_a0: hint(149),
    img_a1: hint(375),
    img_a2: hint(601),
    txt_time: onPage(text('middle').at(375, 1040, 400), Page.growing),
    pro_bar: onPage(plainBar(560, 44).at(375, 1098), Page.growing),
    ...decor(
      note(1050 + LOWER, '还没有新的花卡', Page.empty, 'head'),
      note(1100 + LOWER, '升级，或者去找收藏家，就有新花卡', Page.empty),
      note(1050, '花开好了！', Page.ripe, 'head'),
      note(1100, '收获以后，花田里就能种它了', Page.ripe),
      note(1150, '开花以后，记得回来收获', Page.growing),
    ),
    btn_sure: use(btn_culBig).at(375, 1256),
  },
  SCREEN,
);

// ---- the harvest of a new flower
export const culSeedRewardItem = component({}, slot(100, ['iconLoader', 'countLab']), { width: 100, height: 108 });
export const culSeedBtn = component(
  { status: ['share', 'video'] },
  {
    btn: button('L', 'leaf', '', 300).box(0, 0),
    ...decor(
      icon('friends', 56).at(52, 42).on('status', 0).untouchable(),
      icon('video', 56).at(52, 42).on('status', 1).untouchable(),
    ),
  },
  { width: 300, height: 96 },
);
export const cultivateCard = component(
  {},
  {
    ...decor(panel(0, 0, 437, 599), ...Object.values(plate(218, 0, 230) as Record<string, Part>)),
    txt_title: text('title', key('CN_746'), 'leaf').at(218, -3, 180),
    img_effect: image(shine)
      .at(218, 214)
      .with({ pivot: [0.5, 0.5] }),
    img_flower: loader(240).at(218, 206),
    txt_name: text('big').at(218, 368, 380),
    txt_des: text('small', '', SOFT, { lines: 2 }).at(218, 430, 360),
    btn_sure: button('L', 'honey', key('CN_119')).at(218, 526),
    btn_vs: use(culSeedBtn).at(218, 526),
    btn_close: closeButton().at(420, 16),
  },
  { width: 437, height: 599 },
);
export const cultivateSucess = component(
  { showVS: ['card', 'bonus'] },
  {
    ...decor(burst),
    show: holder(375, 520).untouchable(),
    card: use(cultivateCard).box(156, 296),
    desLab: text('label', '', 'moss').at(375, 938, 600).on('showVS', 1),
    list: list(culSeedRewardItem, 'row', { align: 'center', selection: 'none' }).box(75, 964, 600, 112).on('showVS', 1),
    rCard: use(rightCard).at(375, 1200),
  },
  SCREEN,
);

// ---- something new
const news = <N extends string>(picture: N, what: string) => ({
  ...decor(burst),
  effectContainer: holder(375, 560).with({ scale: [1.9, 1.9] }),
  ...decor(text('title', what, 'leaf').at(375, 238, 400)),
  bgLoader: loader(560, 700).at(375, 610),
  [picture]: loader(240)
    .at(375, 520)
    .with({ pivot: [0.5, 0.5] }),
  nameLab: text('big').at(375, 742, 400),
});
const newsEnd = {
  btn_close: closeButton().at(632, 300),
  btn_go: button('L', 'honey', key('CN_119'), 320).at(375, 1040),
};
export const flowerAlert = component(
  {},
  {
    ...(news('flowerLoader', '新花卡') as ReturnType<typeof news> & { flowerLoader: Part<'loader'> }),
    desLab: text('body', '', SOFT, { lines: 2 }).at(375, 816, 400),
    ...newsEnd,
  },
  SCREEN,
);
export const vaseAlert = component(
  {},
  {
    ...(news('iconLoader', '新花瓶') as ReturnType<typeof news> & { iconLoader: Part<'loader'> }),
    ...decor(text('body', '现在可以用它插花了', SOFT).at(375, 816, 400)),
    ...newsEnd,
  },
  SCREEN,
);
export const cultivateCompleteTip = component(
  {},
  {
    ...dialogPanel(450, 400),
    img_title: titleImage(450).hidden(),
    txt_title: titleAt(450, key('CN_611')),
    txt_tip: text('body', '', undefined, { lines: 3 }).at(375, 596, 520),
    btn_sure: button('L', 'leaf', '知道了').at(375, 756),
  },
  SCREEN,
);

/** A flower that a technology plot has given. */
export const rewardFlowerItemUI = { ...rewardItemUI };
export const flowerReward = component(
  {},
  {
    img_title: titleImage(490).hidden(),
    ...cheerWithBurst,
    name_title: cheerTitle(key('CN_734')),
    list: list(rewardFlowerItemUI, 'row', { columnGap: -30, align: 'center', selection: 'none' }).box(
      75,
      592,
      600,
      210,
    ),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(375, 890),
  },
  SCREEN,
);
