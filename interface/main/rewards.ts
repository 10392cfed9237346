import { C } from '../../content/art/colours';
import { shine } from '../../content/art/rooms';
import * as art from '../../content/art/widgets';
import { forSale } from '../../content/garden/signs';
import { com_btn_1 } from '../common';
import { buttonOf, component, decor, FREE, graph, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, closeButton, helpButton } from '../kit/buttons';
import { burst, cheerTitle, flowers, nightRound, sideFlowers } from '../kit/cheer';
import { dialog, listDialog, longList, stall } from '../kit/frames';
import { cell, groove, holder, icon, iconLoader, qualityCell, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, plate, SCREEN, scenery, titleAt, well } from '../kit/surfaces';
import { btn_skip } from './hud';

/** One reward: a cell with its name below, 200 wide and every 170. */
export const rewardItemUI = component(
  {},
  {
    ...qualityCell(28, 0, 144),
    loader_item: loader(96).at(100, 66),
    txt_title: text('name', '', 'moss').at(100, 174, 170),
    txt_count: text('name', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'], size: 29 }).at(158, 118, 120),
  },
  { width: 200, height: 200 },
);
export const rewardAlertView = component(
  { sign: ['flowers', 'own'] },
  {
    ...decor(burst),
    // The light and the sign of the event that gives it.
    lightLoader: loader(3600, 3086).box(-1425, -867),
    effectContainer: holder(375, 480),
    signLoader: loader(440, 250).at(375, 334),
    ...decor(...flowers().map((one) => one.on('sign', 0)), image(art.ribbon).at(375, 490)),
    name_title: cheerTitle(key('CN_734')),
    panel: use(
      component(
        {},
        {},
        { width: 600, height: 210, overflow: 'scroll', scroll: { direction: 'horizontal', bounce: true } },
      ),
    ).box(75, 592),
    btn_ok: button('L', 'honey', key('CN_119'), 300).at(375, 890),
  },
  SCREEN,
);
export const levelItem = component({}, slot(120, ['iconImg', 'countLab']), { width: 120, height: 130 });
export const levelUpView = component(
  {},
  {
    ...decor(burst),
    loader_eff2: loader(400).at(375, 340),
    loader_eff: loader(580)
      .at(375, 340)
      .with({ pivot: [0.5, 0.5] }),
    effectContainer: holder(375, 340),
    ...decor(...sideFlowers(), icon('exp', 230).at(375, 336)),
    levelLab: text('reward', '', 'honey', { size: 76 }).at(375, 346, 160),
    ...decor(image(art.ribbon).at(375, 490), cheerTitle('等级提升')),
    list: list(levelItem, 'row', { columnGap: 24, align: 'center', selection: 'none' }).box(75, 612, 600, 140),
    btn_ok: button('L', 'honey', key('CN_334'), 300).at(375, 870),
  },
  SCREEN,
);
const newsLight = { ...nightRound('leaf'), img_light: loader(1313, 2254).at(375, 676) };
const newsCard = { img_content: loader(594, 276).box(78, 680) };
const newsPicture = () => loader(340, 340).at(375, 500);
const newsWords = {
  nameLab: text('head').at(375, 756, 460),
  desLab: text('small', '', SOFT, { lines: 3 }).at(375, 836, 460),
  btn_sure: button('L', 'honey', key('CN_119'), 300).at(375, 1000),
};
export const newfunView = component(
  {},
  {
    ...newsLight,
    ...newsCard,
    img_fun: newsPicture(),
    img_title: loader(420, 110).at(375, 240),
    ...newsWords,
  },
  SCREEN,
);
export const newroleView = component(
  {},
  {
    ...newsLight,
    // Only head and shoulders are drawn: they stand behind the card.
    img_role: newsPicture().move(0, 44),
    ...newsCard,
    img_title: loader(420, 110).at(375, 240),
    loader_title: loader(420, 110).at(375, 240),
    ...newsWords,
  },
  SCREEN,
);
export const farmUnockView = component(
  {},
  {
    ...dialog({ top: 450, height: 400 }, key('CN_439'), { title: 'name_title' }),
    ...decor(image(shine).at(375, 568, 190, 190), image(forSale).at(375, 568)),
    ...groove(235, 646, 280, 52),
    ...decor(icon('coin', 46).at(268, 670)),
    btn_ok: button('L', 'leaf', key('CN_439')).at(375, 768),
    txt_count: rich('label', '', undefined, { lines: 1 }).at(393, 672, 210),
  },
  SCREEN,
);

// ---- the new player's tasks
export const newPlayerItem = component({}, slot(110, ['iconImg', 'countLab']), { width: 110, height: 118 });
export const newPlayerView = component(
  {},
  {
    ...dialog({ top: 300, height: 740 }, key('funName_11')),
    titleLab2: text('head', key('CN_347')).at(375, 394, 500),
    nameLab: text('body', '', undefined, { lines: 2 }).at(375, 640, 500),
    countLab: rich('label', '', undefined, { lines: 1 }).at(375, 706, 400),
    // The same words as below.
    taskLab: text('small', '', SOFT).at(375, 436, 500).hidden(),
    iconLoader: iconLoader('task', 140).at(375, 514),
    lineLoader: loader(500, 6).at(375, 744),
    list: list(newPlayerItem, 'row', { align: 'center', selection: 'none' }).box(110, 762, 530, 124),
    btn_go: button('L', 'leaf', key('CN_552')).at(375, 950).hidden(),
    btn_get: button('L', 'honey', key('CN_334')).at(375, 950).hidden(),
  },
  SCREEN,
);

// ---- the garden's handbook: a reward for each level
export const flowerBookItemBox = buttonOf(
  { status: ['closed', 'taken'], canGet: ['yes', 'no'] },
  {
    img_light: image(shine)
      .at(55, 50, 150, 150)
      .with({ pivot: [0.5, 0.5] })
      .on('canGet', 0),
    ...decor(icon('chest', 92).at(55, 50), image(art.tickFace(true)).at(84, 76).on('status', 1)),
  },
  { width: 110, height: 100 },
);
export const flowerBookItemReward = component({}, { iconImg: loader(56).box(0, 0) });
/** What it gives there stands over the way to it. */
const GAINS = 582;
export const flowerBookItem = component(
  { status: ['open', 'taken'] },
  {
    ...decor(card(0, 0, 662, 204)),
    nameBg: image(art.groove(42, 'honey')).box(140, 16, 200, 42),
    nameLab: text('name', '', undefined, FREE).box(160, 21, 160, 30),
    desLab1: text('tiny', '', SOFT).at(GAINS, 28, 140),
    reward0: loader(56).box(550, 42),
    reward1: loader(56).box(586, 42),
    box: use(flowerBookItemBox).box(16, 46),
    btn_go: use(com_btn_1)
      .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
      .at(GAINS - 12, 152),
    levelLab: rich('tiny', '', undefined, { ...LEFT, lines: 1 }).at(140, 170, 320),
    desLab2: text('label').at(GAINS, 72, 150),
    desLab: text('small', '', undefined, { ...LEFT, lines: 2, valign: 'top' }).box(140, 72, 340, 70),
    info: use(buttonOf({}, decor(image(art.roundFace(44, 'cream', 'help')).at(44, 44)), { width: 88, height: 88 })).at(
      446,
      37,
    ),
  },
  { width: 662, height: 208 },
);
export const flowerBookRewardItem = component(
  {},
  {
    ...slot(110, ['iconImg', 'countLab'], { x: 20 }),
    nameLab: text('tiny').at(75, 136, 148),
  },
  { width: 150, height: 156 },
);
export const flowerBookRewardView = component(
  {},
  {
    ...decor(image(art.bubble).box(0, 0, 520, 260)),
    desLab: text('label').at(260, 40, 460),
    rewardList: list(flowerBookRewardItem, 'row', { align: 'center', selection: 'none' }).box(20, 76, 480, 160),
  },
  { width: 520, height: 260 },
);
export const fb_desBox = component(
  {},
  {
    ...decor(image(art.bubble).box(0, 0, 460, 180)),
    desLab: text('small', '', undefined, { ...LEFT, lines: 4 }).box(26, 18, 408, 140),
  },
  { width: 460, height: 180 },
);
const HANDBOOK = { hue: 'honey' } as const;
export const flowerBookView = component(
  {},
  stall(
    HANDBOOK,
    '花园手册',
    {
      guideList: longList(flowerBookItem),
    },
    {
      btn_help: helpButton().at(88, 1264),
      desLab: text('sign', key('CN_200'), 'wood').at(400, 1264, 540),
      blackRect: graph(750, 1334).box(0, 0).hidden(),
      rewardInfo: use(flowerBookRewardView).at(375, 667).hidden(),
      rect: graph(750, 1334).box(0, 0).hidden(),
      desBox: use(fb_desBox).at(375, 667).hidden(),
    },
  ),
  SCREEN,
);
export const limitRechargeReward = component({}, slot(110, ['iconImg', 'countLab']), { width: 110, height: 118 });

// ---- a flower's moving picture
export const showFlowerIcon = buttonOf(
  { choose: ['no', 'yes'] },
  { ...decor(cell(104).box(8, 0), cell(104, 'leaf').box(8, 0).on('choose', 1)), iconImg: loader(76).at(60, 48) },
  { width: 120, height: 112 },
);
export const showFlowerView = component(
  {},
  {
    ...dialog({ top: 240, height: 860 }, '花卉欣赏'),
    ...decor(well(110, 330, 530, 540)),
    ...decor(well(110, 902, 530, 144)),
    list: list(showFlowerIcon, 'row', { columnGap: 0 }).box(110, 919, 530, 112),
    aniShow: holder(375, 800),
  },
  SCREEN,
);

// ---- moving pictures and stories
export const aniView = component(
  { status: ['plain', 'breeding'] },
  {
    bgLoader: scenery(),
    glass: loader(600, 800).at(375, 667).on('status', 1),
    ...plate(375, 80, 320),
    titleLab: titleAt(80, key('CN_726'), 260),
    btn_close: closeButton().at(688, 62),
    show: holder(375, 667),
    ...decor(card(85, 1030, 580, 168).on('status', 1)),
    desLab: text('body', key('filmOfBreeding'), undefined, { lines: 3 }).at(375, 1110, 520).on('status', 1),
  },
  SCREEN,
);
export const cartonChat = component(
  {},
  {
    loader: loader(690, 220).box(0, 0),
    ...decor(image(art.card).box(0, 0, 690, 220)),
    chatLab: text('body', '', undefined, { ...LEFT, lines: 4 }).box(36, 24, 618, 170),
  },
  { width: 690, height: 220 },
);
export const cartonReItem = component(
  { isLock: ['open', 'locked'] },
  {
    ...decor(card(0, 0, 530, 96)),
    btn_video: button('S', 'leaf', '回顾').at(450, 44).on('isLock', 0),
    desLab: text('label', '', undefined, LEFT).at(24, 44, 340),
    ...decor(icon('lock', 44).at(450, 44).on('isLock', 1)),
  },
  { width: 530, height: 98 },
);
export const cartonReView = component(
  {},
  listDialog({ top: 260, height: 820 }, key('CN_988'), {
    list: list(cartonReItem, 'column', { selection: 'none' }).box(110, 350, 530, 690),
  }),
  SCREEN,
);
/** Clouds come in from the sides of their corner; the first one from above. */
const cloud = (lower = 0) =>
  loader(900, 600)
    .box(0, 0)
    .with({ pivot: [1, lower, true] });
export const firstCloud = component(
  {},
  { cloud1: cloud(1), cloud2: cloud(), cloud3: cloud(), cloud4: cloud() },
  { width: 750, height: 667, opaque: false },
);
/** One corner of the window, and the others as its mirror images. */
const corner = (x: number, y: number) =>
  use(firstCloud)
    .box(0, 0)
    .with({ scale: [x, y] })
    .on('status', 1);
export const firstInDialog = component(
  { status: ['none', 'right', 'left'] },
  {
    role_1: loader(420, 560, undefined, { valign: 'bottom' }).box(0, 0).on('status', 2),
    role_2: loader(420, 560, undefined, { valign: 'bottom' }).box(320, 0).on('status', 1),
    ...decor(
      image(art.card).box(30, 540, 690, 240),
      image(art.plateFace()).box(464, 500, 220, 88).on('status', 1),
      image(art.plateFace()).box(66, 500, 220, 88).on('status', 2),
    ),
    txt_dialog: rich('body', '', undefined, { ...LEFT, lines: 3, valign: 'top' }).box(70, 610, 610, 120),
    desLab: text('tiny', key('CN_730'), C.soft as '#9A8570').at(630, 746, 140),
    nameLab1: text('head', '', 'leaf').at(176, 540, 180).on('status', 2),
    nameLab2: text('head', '', 'leaf').at(574, 540, 180).on('status', 1),
  },
  { width: 750, height: 790 },
);
const picture = () => loader(750, 1334, undefined, { fill: 'scaleNoBorder' }).box(0, 0).on('status', [2, 3]);
export const cartonView = component(
  { status: ['talk', 'clouds', 'picture', 'talk over the picture'] },
  {
    rect: graph(750, 1334).box(0, 0),
    bgLoader: loader(750, 1334, undefined, { fill: 'scaleNoBorder' }).box(0, 0),
    box1: corner(1, 1),
    box2: corner(-1, 1),
    box3: corner(1, -1),
    box4: corner(-1, -1),
    desLab: text('head', '', 'moss', { lines: 4 }).at(375, 667, 600).on('status', 1),
    imgLoader1: picture(),
    imgLoader2: picture(),
    chatLoader: use(cartonChat).box(30, 1050).on('status', 2),
    clickRect: graph(750, 1334).box(0, 0),
    dialog_box: use(firstInDialog).box(0, 520).on('status', [0, 3]),
    btn_skip: use(btn_skip).box(590, 180),
  },
  SCREEN,
);
