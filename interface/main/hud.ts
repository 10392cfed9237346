import * as hud from '../../content/art/hud';
import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { commonTips, head, mainHead } from '../common';
import {
  buttonOf,
  component,
  decor,
  FACE,
  graph,
  group,
  image,
  key,
  LEFT,
  list,
  loader,
  type Part,
  rich,
  text,
  use,
} from '../dsl';
import { roundButton } from '../kit/buttons';
import { chip, holder, icon, iconLoader } from '../kit/marks';
import { SCREEN } from '../kit/surfaces';

/** Stands with its middle where the game puts it. */
const CENTRED = { pivot: [0.5, 0, true] };

// ---- top: head, four resources, menu
/** The sign of a resource; its plus leads to more of it. */
const more = (name: IconName) =>
  use(buttonOf({}, decor(icon(name, 56).box(0, 0), image(art.plus).box(33, 26)), { width: 60, height: 56 }));
const plate = (x: number) => decor(image(art.counterPlate()).box(x + 14, 20, 132, 50));
const amount = (x: number) => text('name', '0').at(x + 97, 43, 84);
const tip = (x: number) => graph(88, 70).box(x + 60, 12);
const GEM = 589;
const GOLD = 436;
const WATER = 283;
const EXP = 130;
export const mainTop = component(
  {},
  {
    btn_menu: use(
      buttonOf(
        {},
        { ...decor(icon('menu', 92).at(50, 50)), redPoint: image(art.redPoint).at(86, 16).hidden() },
        { width: 100, height: 100 },
      ),
    ).box(640, 68),
    bag: icon('bag', 60).box(164, 100).hidden(),
    ...plate(GEM),
    txt_diamond: amount(GEM),
    diamondBox: group(['txt_diamond']),
    diamond_tip: tip(GEM),
    diamond: more('gem').box(GEM - 2, 14),
    ...plate(GOLD),
    txt_coin: amount(GOLD),
    coinBox: group(['txt_coin']),
    gold_tip: tip(GOLD),
    gold: more('coin').box(GOLD - 2, 14),
    ...plate(EXP),
    star: icon('exp', 56).box(EXP - 2, 14),
    txt_level: text('tiny', '1', 'lilac').at(EXP + 22, 40, 34),
    txt_exp: amount(EXP),
    expBox: group(['txt_exp']),
    exp_tip: tip(EXP),
    exp: use(buttonOf({}, decor(image(art.plus).box(40, 32)), { width: 60, height: 56 })).box(EXP - 2, 14),
    ...plate(WATER),
    txt_water: amount(WATER),
    waterBox: group(['txt_water']),
    water_tip: tip(WATER),
    water: more('drop').box(WATER - 2, 14),
    head: use(mainHead).box(14, 14),
    _time: image(art.chip).at(381, 82, 76, 28),
    txt_water_time: text('tiny', '00:00', '#FFFFFF').at(381, 82, 70),
    waterGroup: group(['_time', 'txt_water_time']),
    res_tip: use(commonTips).box(430, 80).hidden(),
    btn_gm: roundButton(60, 'cream', 'help').at(600, 150).hidden(),
  },
  { width: 750, height: 116, opaque: false },
);

export const runNoticeDes = component(
  {},
  { desLab: rich('small', '', '#FFFFFF', { align: 'left', autoSize: 'both', lines: 1 }).box(0, 2, 360, 30) },
  { width: 366, height: 36, overflow: 'hidden' },
);
export const runNotice = component(
  {},
  { ...decor(image(art.notice).box(0, 0, 428, 36), icon('horn', 32).at(24, 18)), des: use(runNoticeDes).box(48, 0) },
  { width: 428, height: 36 },
);

// ---- sides: the task bar comes out of the left edge, below it stand two columns of icons
export const taskBar = component(
  { status: ['running', 'first done'], showVideo: ['no', 'yes'], counts: ['yes', 'no'] },
  {
    ...decor(image(art.panel).box(-60, 0, 456, 116)),
    txt_taskName1: text('label', '', undefined, LEFT)
      .at(112, 36, 260)
      .on('status', 0)
      // Alone it stands in the middle.
      .on('counts', { xy: [null, [112, 32]] }),
    txt_taskName2: text('label', '', undefined, LEFT).at(112, 36, 260).on('status', 1),
    txt_taskPro: rich('label', '', undefined, { ...LEFT, lines: 1 })
      .at(112, 76, 260)
      .on('status', 0),
    desLab: text('sign', '', '#3F8F5A', LEFT).at(112, 76, 260).on('status', 1),
    iconLoader: iconLoader('task', 84).at(58, 54).on('showVideo', 0),
    img_video: icon('video', 80).at(58, 54).on('showVideo', 1),
    btn_task: graph(396, 116).box(0, 0),
    img_jt: image(hud.hintArrow).box(360, 36).hidden(),
  },
  { width: 396, height: 116 },
);
export const timeDown = component(
  {},
  { ...decor(image(art.chip).box(0, 0, 120, 28)), txt_time: text('tiny', '00:00:00', '#FFFFFF').box(0, 0, 120, 28) },
);
export const mainIconItem = component(
  {},
  {
    ...decor(image(hud.sideFace).box(17, 0)),
    iconImg: loader(62).at(55, 36),
    show: holder(55, 36),
    nameImg: loader(110, 32).at(55, 77),
    timeBox: use(timeDown)
      .box(55, 104)
      .with({ pivot: [0.5, 0.5, true] }),
    redPoint: image(art.redPoint).at(85, 9).hidden(),
    img_jt: image(hud.hintArrow).box(100, 18).hidden(),
  },
  { width: 110, height: 120 },
);
const items = component({}, {}, { width: 130, height: 100, opaque: false });
/** When there are more of them than fit over the guild's board, they scroll. */
export const mainItemView = component(
  {},
  { itemView: use(items).box(0, 0) },
  { width: 130, height: 640, opaque: false, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);
/** `near` is the edge on which the column stands; its second stack stands 128 further in. */
const column = (near: 'left' | 'right') => {
  const left = near === 'left';
  const fold = left ? 138 : 122;
  return component(
    {},
    {
      img_left: image(hud.foldTab('left'))
        .box(fold - 14, 260)
        .with({ visible: left }),
      img_right: image(hud.foldTab('right'))
        .box(fold - 14, 260)
        .with({ visible: !left }),
      icons: use(mainItemView).box(left ? 0 : 130, 0),
      icons2: use(items).box(left ? 128 : 2, 0),
      img_flower: image(hud.foldBloom).box(fold - 15, 247),
      btn_hide: graph(60, 110).box(fold - 30, 240),
      redPoint: image(art.redPoint)
        .box(fold + 2, 252)
        .hidden(),
      fold: group(['img_left', 'img_right', 'img_flower', 'btn_hide']).hidden(),
    },
    { width: 260, height: 620, opaque: false },
  );
};
export const mainLeftIcon = column('left');
export const mainRightIcon = column('right');

// ---- bottom: a shelf with the guild's chat; buttons stand on it or on a board of their own
const standing = (width: number, name: IconName, words: string, onShelf: boolean) => ({
  ...decor(onShelf ? false : image(hud.standBoard).box(width / 2 - 56, 90)),
  iconLoader: iconLoader(name, onShelf ? 106 : 88).at(width / 2, onShelf ? 54 : 48),
  nameLoader: loader(110, 38, art.wordPicture(words, 'wood', onShelf ? 26 : 22), { fill: 'none' }).at(
    width / 2,
    onShelf ? 152 : 110,
  ),
  redPoint: image(art.redPoint)
    .at(width / 2 + 44, onShelf ? 12 : 10)
    .hidden(),
});
export const btn_friend = buttonOf({}, standing(130, 'friends', '好友', true), { width: 130, height: 178 });
const btn_book = buttonOf(
  {},
  { ...standing(130, 'book', '图鉴', true), upImg: image(hud.upMark(38)).at(107, 12).hidden() },
  { width: 130, height: 178 },
);
export const btnFriend = buttonOf({}, standing(110, 'guild', '公会', false), { width: 110, height: 132 });
export const btnRank = buttonOf({}, standing(110, 'cup', '排行', false), { width: 110, height: 132 });
const btnSidebar = buttonOf({}, standing(110, 'bigGift', '侧边栏', false), { width: 110, height: 132 });
const btn_breed = buttonOf(
  {},
  {
    ...decor(image(hud.standBoard).box(-4, 90)),
    iconImg: iconLoader('breed', 88)
      .at(52, 48)
      .with({ pivot: [0.5, 0.5] }),
    show: holder(52, 48),
    redPoint: image(art.redPoint).at(96, 10).hidden(),
    timeBox: use(component({}, { txt_time: text('tiny', '', 'wood').box(0, 0, 112, 30) })).box(-4, 94),
  },
  { width: 167, height: 132 },
);
export const chatBox = buttonOf(
  {},
  {
    ...decor(image(art.card).box(0, 0, 380, 58), icon('chat', 44).at(32, 27)),
    desLab: text('small', '', undefined, LEFT).at(64, 27, 290),
  },
  { width: 380, height: 58, button: {} },
);
export const guildTaskBox = component(
  { status: ['running', 'go'] },
  {
    ...decor(
      image(art.card).box(0, 0, 380, 64),
      image(art.chip).at(302, 29, 120, 28).on('status', 0),
      icon('clock', 20).at(256, 29).on('status', 0),
    ),
    desLab: text('name', '', undefined, LEFT).at(24, 29, 212),
    timeLab: text('tiny', '', '#FFFFFF').at(312, 29, 92).on('status', 0),
    goLab: text('name', '', '#3F8F5A').at(302, 29, 120).on('status', 1),
    rect: graph(380, 64).box(0, 0),
  },
  { width: 380, height: 64 },
);
export const bottom = component(
  {},
  {
    ...decor(image(hud.shelf).box(-20, 398, 3200, 142)),
    btn_friend: use(btn_friend).box(0, 318),
    btn_vase: use(btn_book).box(620, 318),
    btn_guild: use(btnFriend).box(10, 150),
    btn_rank: use(btnRank).box(630, 150),
    btn_cul: use(btn_breed).box(633, 14),
    chatBox: use(chatBox).box(375, 434).with(CENTRED),
    taskBox: use(guildTaskBox).box(375, 328).with(CENTRED),
    btn_sidebar: use(btnSidebar).box(130, 150).hidden(),
    idLab: text('tiny', '', '#7A5138').box(375, 404, 300, 28).with(CENTRED),
    btn_ttservice: roundButton(60, 'cream', 'help').box(240, 190).hidden(),
  },
  { width: 750, height: 500, opaque: false },
);

// ---- the menu page; 70 of it stay outside the window
const entry = (x: number, y: number, name: IconName, words: string) =>
  use(
    buttonOf(
      {},
      {
        ...decor(image(art.card).box(0, 0, 144, 138)),
        iconLoader: iconLoader(name, 84).at(72, 53),
        nameLoader: loader(130, 36, art.wordPicture(words, 'cream', 24), { fill: 'none' }).at(72, 110),
        redPoint: image(art.redPoint).at(132, 12).hidden(),
      },
      { width: 144, height: 138 },
    ),
  )
    .box(x, y)
    .with(CENTRED);
export const hallPage = component(
  {},
  {
    ...decor(image(art.panel).box(0, 0, 415, 796)),
    btn_login: entry(93, 24, 'calendar', '签到'),
    btn_baodian: entry(252, 24, 'guide', '花园手册'),
    btn_shop: entry(93, 174, 'stall', '贵宾商店'),
    btn_feedshop: entry(252, 174, 'feed', '花材店'),
    btn_task: entry(93, 324, 'task', '每日任务'),
    btn_mail: entry(252, 324, 'mail', '邮箱'),
    btn_got: entry(93, 474, 'diary', '日记'),
    btn_record: entry(252, 474, 'story', '故事'),
    btn_floweract: entry(93, 624, 'bigGift', '累计好礼'),
    btn_gameClub: entry(252, 624, 'chat', '花友圈'),
  },
  { width: 415, height: 796 },
);

// ---- in a friend's garden
export const friendHomeTop = component(
  {},
  {
    ...decor(image(art.panel).box(-60, 20, 470, 130)),
    txt_des: text('small', '', undefined, LEFT).at(140, 116, 160),
    txt_count: text('label', '', '#3F8F5A', LEFT).at(300, 116, 90),
    txt_uname: text('label', '', undefined, { ...LEFT, lines: 2 }).box(140, 30, 250, 68),
    head_item: use(head).box(16, 28),
  },
  { width: 750, height: 160, opaque: false },
);
export const friend_steal_item = buttonOf(
  { status: ['nothing', 'ripe'] },
  {
    ...decor(image(art.card).box(0, 0, 144, 160)),
    head: use(head).at(72, 64),
    nameLab: text('small', '').at(72, 134, 134),
    ...decor(icon('basket', 50).at(124, 20).on('status', 1)),
  },
  { width: 144, height: 160 },
);
export const btn_home = buttonOf({}, { ...standing(130, 'stall', '回家', true) }, { width: 130, height: 178 });
export const friendHomeBottom = component(
  {},
  {
    ...decor(image(hud.shelf).box(-20, 298, 3200, 142)),
    btn_right: roundButton(60, 'cream', 'right').at(714, 80),
    btn_home: use(btn_home).box(610, 218),
    btn_left: roundButton(60, 'cream', 'left').at(36, 80),
    friendList: list(friend_steal_item, 'page', { columns: 4, lines: 1, columnGap: 8, selection: 'none' }).box(
      48,
      26,
      600,
      166,
    ),
  },
  { width: 750, height: 400, opaque: false },
);
export const friend_home = component(
  {},
  { top: use(friendHomeTop).box(0, 0), bottom: use(friendHomeBottom).box(0, 934) },
  { ...SCREEN, opaque: false },
);

export const mainMask = component({}, decor(graph(850, 1434, '#000000', 0.5).box(0, 0)), { width: 850, height: 1434 });
const atHome = <P extends Part<any, any>>(part: P) => part.on('status', 0);
export const main = component(
  { status: ['home', 'visit'] },
  {
    rect_ui: graph(750, 1434).box(0, -50).untouchable(),
    friendHome: use(friend_home).box(0, 0).on('status', 1),
    buttom: atHome(use(bottom).box(0, 834)),
    leftIcons: atHome(use(mainLeftIcon).box(0, 286)),
    rightIcons: atHome(use(mainRightIcon).box(490, 286)),
    runNotice: atHome(use(runNotice).box(415, 116).with(CENTRED)),
    taskBar: atHome(use(taskBar).box(0, 156)),
    top: atHome(use(mainTop).box(0, 0)),
    tipRect: graph(850, 1434).box(-50, -50).hidden(),
    maskBg: graph(850, 1434, '#000000', 0.5).box(-50, -50).hidden(),
    hallPage: use(hallPage).box(750, 166),
    speedMask: graph(850, 1434).box(-50, -50).hidden(),
    btn_hide: roundButton(60, 'cream', 'down').box(680, 100).hidden(),
  },
  { ...SCREEN, opaque: false },
);

export const btn_skip = buttonOf(
  {},
  {
    ...decor(image(art.notice).box(0, 0, 140, 44).on('button', FACE.free)),
    desLab: text('name', key('CN_472'), '#FFFFFF').box(0, 0, 140, 44),
  },
  { width: 140, height: 44 },
);
export const btn_s_big = buttonOf({}, decor(image(art.roundFace(60, 'cream', 'plus')).at(44, 44)), {
  width: 88,
  height: 88,
});
export const btn_s_small = buttonOf({}, decor(image(art.roundFace(60, 'cream', 'minus')).at(44, 44)), {
  width: 88,
  height: 88,
});
export const btnPing = buttonOf(
  {},
  {
    ...decor(...Object.values(chip(50, 44, 100) as Record<string, Part>)),
    title: text('tiny', '', '#FFFFFF').at(50, 44, 96),
  },
  { width: 100, height: 88 },
);

/** What stands over people, buildings and beds of the garden. The game puts a cloud 20 to the right of who speaks. */
export const npcCloud = component(
  {},
  {
    ...decor(image(art.bubble).box(-140, 0, 240, 100), image(art.bubbleTail).box(-42, 96)),
    desLab: text('small', '', undefined, { lines: 2 }).box(-124, 14, 208, 68),
  },
  { width: 240, height: 124 },
);
export const trainTime = component(
  {},
  { ...decor(image(art.chip).box(0, 0, 110, 28)), timeLab: text('tiny', '', '#FFFFFF').box(0, 0, 110, 28) },
);
/** The game puts (15, 0) above the middle of the bed. */
export const flowerSoldGold = component(
  {},
  {
    img_light: image(art.softLight)
      .at(15, 44)
      .with({ pivot: [0.5, 0.5] }),
    ...decor(icon('coin', 62).at(15, 44)),
    txt_count: text('tiny', '', 'honey').at(15, 86, 110),
  },
  { width: 30, height: 100 },
);
export const taskTip = component(
  {},
  {
    ...decor(image(art.panel).box(0, 0, 396, 116)),
    iconLoader: loader(84).at(62, 54),
    desLab: text('label', '', undefined, LEFT).at(116, 36, 256),
    valueLab: rich('small', '', undefined, { ...LEFT, lines: 1 }).at(116, 76, 256),
  },
  { width: 396, height: 116 },
);
export const sceneSwitch = component(
  {},
  { up1: loader(750, 900).box(0, -100), down1: loader(750, 900).box(0, 900) },
  { width: 750, height: 800 },
);
export const ttVideoRecord = component(
  { c1: ['idle', 'recording'] },
  {
    txt: text('tiny', '', '#FFFFFF').at(50, 92, 100).on('c1', 1),
    btn_video: use(
      buttonOf({}, decor(image(hud.sideFace).box(12, 0), icon('video', 56).at(50, 36)), { width: 100, height: 88 }),
    ).box(0, 0),
  },
  { width: 100, height: 110 },
);
