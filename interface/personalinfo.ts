// A player's own page: who he is, his heads and frames, and the hall where he shows his flowers.
import { C, HUE } from '../content/art/colours';
import type { IconName } from '../content/art/icons';
import * as art from '../content/art/widgets';
import { mainHead } from './common';
import {
  buttonOf,
  component,
  decor,
  graph,
  group,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  series,
  text,
  use,
} from './dsl';
import { button, pageArrows } from './kit/buttons';
import { dialog, stall } from './kit/frames';
import { cell, field, icon, iconLoader, plainBar, qualityCell, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, dialogPanel, SCREEN } from './kit/surfaces';

export const packageId = 'aj1ypnfx';

// ---- pieces
const SIGNS = { level: 'medal', id: 'ticket', exp: 'exp', wealth: 'pot', guild: 'guild', title: 'ribbon' } as const;
/** Tells what stands beside it. */
export const infoIcon = component(
  { status: Object.keys(SIGNS) },
  decor(...Object.values(SIGNS).map((name: IconName, page) => icon(name, 44).box(0, 0).on('status', page))),
  { width: 44, height: 44 },
);
const sign = (name: keyof typeof SIGNS, x: number, y: number) =>
  use(infoIcon, { pages: { status: Object.keys(SIGNS).indexOf(name) } }).at(x, y);
const fact = (x: number, y: number, width: number) => text('name', '', undefined, LEFT).at(x, y, width);
/** Feels presses on words that may be cut. */
const area = (x: number, y: number, width: number) => graph(width, 44, '#FFFFFF', 0).at(x + width / 2, y);

export const Picon_page = component(
  {},
  { ...decor(image(art.pageDot(false)).at(15, 15)), yesImg: image(art.pageDot(true)).at(15, 15) },
  { width: 30, height: 30 },
);
export const personal_btn = buttonOf(
  {},
  { iconLoader: loader(84).box(23, 0), nameLoader: loader(130, 34).box(0, 80) },
  { width: 130, height: 116 },
);
/** One of the lists on the page; they stand apart, as not every edition has all of them. */
const pill = buttonOf(
  {},
  {
    ...decor(
      image(art.filterFace(false)).box(0, 0, 208, 57).on('button', [0, 2]),
      image(art.filterFace(true)).box(0, 0, 208, 57).on('button', [1, 3]),
    ),
    title: text('label')
      .at(104, 26, 180)
      .with({ stroke: [5, '#FFF8E7'] })
      .on('button', { color: [null, C.white, null, C.white], stroke: [null, HUE.leaf.rim, null, HUE.leaf.rim] }),
  },
  { width: 208, height: 57, button: { mode: 'radio' } },
);

/** A head or a frame to choose. */
export const personalHeadFrameItem = component(
  { choose: ['no', 'yes'], showTime: ['no', 'yes'], lock: ['open', 'locked'] },
  {
    ...decor(cell(132).box(9, 14), image(art.cellFrame(132, 'honey')).box(9, 14).on('choose', 1)),
    iconImg: loader(100).at(75, 75),
    ...decor(icon('lock', 44).at(124, 128).on('lock', 1)),
    rect: graph(150, 150, '#FFFFFF', 0).box(0, 0),
    // On the upper edge, so that all of the frame is seen.
    ...decor(image(art.chip).at(75, 14, 116, 28).on('showTime', 1).untouchable()),
    timeLab: text('tiny', '', '#FFFFFF').at(75, 14, 108).on('showTime', 1).untouchable(),
    btn_do: button('S', 'leaf', key('CN_573')).at(75, 168),
  },
  { width: 150, height: 188 },
);

const hallCell = (size: number) =>
  component(
    { status: ['locked', 'empty', 'flower'] },
    {
      ...decor(
        image(art.cellFrame(size, 'sand')).box((150 - size) / 2, 0),
        icon('lock', 48)
          .at(75, size * 0.46)
          .on('status', 0),
        image(art.markSign('plus', 40, '#C4A570'))
          .at(75, size * 0.46)
          .on('status', 1),
      ),
      flowerIcon: loader(size * 0.72)
        .at(75, size * 0.46)
        .on('status', 2),
    },
    { width: 150, height: 125 },
  );
export const personalFlowerItem = hallCell(118);
export const friendFlowerItem = component(
  { status: ['empty', 'flower'] },
  {
    ...decor(image(art.cellFrame(118, 'sand')).box(16, 0)),
    flowerIcon: loader(85).at(75, 54).on('status', 1),
  },
  { width: 150, height: 125 },
);
export const personalUnlockBox = buttonOf(
  {},
  {
    ...decor(image(art.card).box(0, 0, 636, 131), icon('keyGold', 64).at(176, 62)),
    desLab: text('label', key('CN_670'), undefined, LEFT).at(226, 62, 340),
  },
  { width: 636, height: 125 },
);

// ---- the page
const PEOPLE = { hue: 'sky' } as const;
const HALL = { columns: 4, lines: 3, columnGap: 12, lineGap: 12, selection: 'none' } as const;
const profileHead = () =>
  use(mainHead)
    .with({ scale: [1.3, 1.3] })
    .box(66, 176);

export const personalInfoView = component(
  { showPath: ['no', 'yes'] },
  stall(
    PEOPLE,
    key('CN_567'),
    {
      ...decor(card(44, 156, 662, 340)),
      list: list(personalHeadFrameItem, 'flowRow', { columns: 4, selection: 'none' }).box(57, 590, 636, 592),
    },
    {
      ...decor(icon('crown', 44).at(88, 456), icon('heart', 44).at(412, 456)),
      vipLab: fact(120, 456, 260),
      head: profileHead(),
      icon1: sign('level', 252, 320),
      icon2: sign('id', 252, 258),
      icon3: sign('exp', 368, 320),
      icon4: sign('wealth', 88, 402),
      icon5: sign('guild', 412, 402),
      nameLab: text('sign', '', undefined, LEFT).at(232, 198, 180),
      nameRect: area(232, 198, 260),
      idLab: fact(284, 258, 250),
      btn_copy: button('S', 'cream', '复制', 110).at(628, 260),
      expPb: plainBar(290, 30).at(540, 320).with({ value: 0 }),
      expLab: text('tiny', '', 'leaf').at(540, 320, 270),
      frLab: fact(120, 402, 260),
      guildLab: text('sign', '', undefined, LEFT).at(444, 402, 240),
      guildRect: area(444, 402, 240),
      levelLab: fact(284, 320, 60),
      tab_1: use(pill, key('CN_569')).box(57, 516),
      tab_2: use(pill, key('CN_652')).box(271, 516),
      tab_3: use(pill, key('CN_568')).box(485, 516),
      btn_refresh: button('S', 'leaf', '同步', 110).at(628, 196),
      btn_rename: button('S', 'leaf', key('CN_274'), 110).at(628, 196),
      rabbitLab: fact(444, 456, 240),
      path_bg: image(art.toast).at(375, 1134, 600, 50).on('showPath', 1),
      pathLab: text('name', '', '#FFFFFF').at(375, 1133, 560).on('showPath', 1),
      flowerList: list(personalFlowerItem, 'page', HALL).box(57, 619, 636, 400),
      unLockBox: use(personalUnlockBox).box(57, 619),
      pageList: list(Picon_page, 'row', { columnGap: 0, align: 'center', selection: 'none' }).box(275, 1054, 200, 30),
      ...pageArrows(145, 1068),
      flowerBox: group(['flowerList', 'unLockBox', 'pageList', 'btn_left', 'btn_right']),
      btn_list: list(personal_btn, 'row', { columnGap: 0, align: 'center', selection: 'none' }).box(44, 1212, 662, 118),
    },
  ),
  SCREEN,
);

/** The same of another player. */
export const friendInfoView = component(
  { status: ['stranger', 'known'] },
  stall(
    PEOPLE,
    key('CN_662'),
    {
      ...decor(card(44, 156, 662, 260), image(art.wellFace).box(44, 494, 662, 556)),
    },
    {
      head: profileHead(),
      icon1: sign('level', 252, 250),
      icon2: sign('title', 412, 250),
      icon3: sign('wealth', 252, 304),
      icon4: sign('guild', 252, 358),
      nameLab: text('head', '', undefined, LEFT).at(232, 196, 400),
      nameRect: area(232, 196, 400),
      chLab: fact(444, 250, 240),
      frLab: fact(284, 304, 400),
      guildLab: fact(284, 358, 400),
      guildRect: area(284, 358, 400),
      levelLab: fact(284, 250, 100),
      btn_add: button('M', 'leaf', key('CN_505')).at(375, 1264).on('status', 0),
      infoBox: group(['head', 'icon1', 'icon2', 'icon3', 'icon4', 'nameLab', 'chLab', 'frLab', 'guildLab', 'levelLab']),
      flowerList: list(friendFlowerItem, 'page', { ...HALL, lines: 4 }).box(57, 510, 636, 537),
      pageList: list(Picon_page, 'row', { columnGap: 0, align: 'center', selection: 'none' }).box(275, 1074, 200, 30),
      ...pageArrows(145, 1088),
      desLab: text('head', key('CN_652')).at(375, 458, 400),
    },
  ),
  SCREEN,
);

// ---- the flower of one place in the hall
/** Over a flower that stands in another place. */
const elsewhere = component(
  {},
  decor(
    image(art.cellFrame(114, 'grey')).box(0, 0).with({ alpha: 0.72 }),
    image(art.chip).at(57, 88, 92, 28),
    text('tiny', '已摆出', '#FFFFFF').at(57, 88, 84),
  ),
  { width: 114, height: 120 },
);
export const personalFlowerSettingItem = buttonOf(
  {},
  {
    ...qualityCell(6, 0, 114),
    bgImg: image(art.cellFrame(114, 'honey')).box(6, 0),
    flowerImg: loader(80).at(63, 52),
    blackImg: use(elsewhere).box(6, 0),
    gouImg: image(art.roundFace(44, 'leaf', 'tick')).box(78, 76),
  },
  { width: 126, height: 124 },
);
export const personalFlowerSettingView = component(
  {},
  {
    ...dialog({ top: 200, height: 956 }, key('CN_654')),
    desLab: text('small', key('CN_672'), SOFT).at(375, 282, 520),
    ...field(145, 316, 460),
    input: input('搜索花名', { maxLength: 8 }).box(171, 330, 410, 44),
    list: list(personalFlowerSettingItem, 'page', {
      columns: 4,
      lines: 4,
      columnGap: 6,
      lineGap: 10,
      selection: 'none',
    }).box(114, 412, 522, 526),
    ...pageArrows(115, 980),
    pageLab: text('label').at(375, 980, 120),
    btn_sure: button('L', 'leaf', key('CN_119')).at(375, 1070),
  },
  SCREEN,
);

// ---- another name
export const renameView = component(
  {},
  {
    ...dialogPanel(420, 500),
    ...decor(text('title', key('CN_274'), 'leaf').at(375, 417, 220)),
    desLab3: text('body', key('CN_653')).at(375, 512, 520),
    ...field(165, 552, 420),
    input: input('新的名字').box(191, 566, 370, 44),
    desLab1: text('small', key('CN_582'), SOFT).at(375, 676, 500),
    desLab2: text('small', key('CN_583'), SOFT, { align: 'right' }).at(350, 676, 200),
    countBox: use(
      component(
        {},
        { iconImg: iconLoader(undefined, 52).box(0, 0), countLab: text('label', '', undefined, LEFT).at(60, 26, 110) },
        { width: 170, height: 52 },
      ),
    ).box(364, 650),
    btn_cancel: button('L', 'cream', key('CN_120')).at(235, 798),
    btn_sure: button('L', 'leaf', key('CN_119')).at(515, 798),
  },
  SCREEN,
);

// ---- the reminders that a host may send
export const subscribeReward = component({}, slot(104, ['iconLoader', 'countLab']), { width: 104, height: 110 });
const REMIND = { top: 260, height: 820 };
const line = (i: number) => REMIND.top + 118 + 108 * i;
export const subscribeView = component(
  {},
  {
    ...dialog(REMIND, key('funName_80')),
    ...series('row', 0, 4, (i) =>
      use(component({}, decor(card(0, 0, 540, 96)), { height: 100 })).box(105, line(i) - 48),
    ),
    ...series('desLab', 0, 4, (i) => text('label', '', undefined, LEFT).at(135, line(i) - 2, 320)),
    ...series('btn', 0, 4, (i) => button('M', 'leaf', '', 150).at(556, line(i) - 2)),
    ...series('img_get', 0, 4, (i) => image(art.tickFace(true)).at(556, line(i) - 2)),
    rewardList: list(subscribeReward, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(
      105,
      REMIND.top + 526,
      540,
      110,
    ),
    btn_all: button('L', 'leaf', key('CN_2106'), 300).at(375, REMIND.top + 730),
    btn_reward: button('L', 'honey', '', 300).at(375, REMIND.top + 730),
  },
  SCREEN,
);
