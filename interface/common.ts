import { HUE, type Hue } from '../content/art/colours';
import type { IconName } from '../content/art/icons';
import * as art from '../content/art/widgets';
import { slotPictures } from '../content/garden/pictures';
import {
  buttonOf,
  component,
  decor,
  FREE,
  graph,
  image,
  key,
  LEFT,
  loader,
  onPages,
  rich,
  series,
  text,
  use,
} from './dsl';
import {
  button,
  faces,
  GEMS,
  GOLD,
  iconButton,
  onFace,
  onHue,
  onPaid,
  PAID,
  type Pays,
  paidFaces,
  plain,
  roundButton,
  statusButton,
} from './kit/buttons';
import { picker } from './kit/controls';
import { ENOUGH, holder, icon, iconLoader, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { bubble, card, panel, plate, SCREEN, titleImage } from './kit/surfaces';

export const packageId = 'o58xxd5i';

/** Pictures that the game asks for by name. */
export const img_water = art.iconPicture('drop', 88);
export const pictures = slotPictures;

// ---- buttons with a price: the game sets sign and words and centres both
const priceParts = (size: art.Size, hue: Hue, width: number, sign: IconName) => {
  const { height, type } = art.BUTTON[size];
  const side = Math.round(height * 0.5);
  const x = width / 2 - type * 0.65;
  const role = ({ L: 'big', M: 'middle', S: 'name' } as const)[size];
  return {
    // Wider than its sign: the words follow closely.
    costIcon: onFace(iconLoader(sign, side).at(x, height / 2 - 5, side + 12)),
    costLab: onFace(text(role, '', onHue(hue), FREE).at(x + side / 2, height / 2 - 4, type * 2)),
  };
};
const videoButton = (size: art.Size, width: number) =>
  buttonOf(
    {},
    { ...faces(size, 'leaf', width), ...priceParts(size, 'leaf', width, 'video') },
    { width, height: art.BUTTON[size].height },
  );
const costButton = (size: art.Size, width: number, pays: Pays) => {
  const [first] = pays;
  const { costIcon, costLab } = priceParts(size, PAID[first], width, first === 'gems' ? 'gem' : 'coin');
  return buttonOf(
    { paid: pays },
    { ...paidFaces(size, width, pays), costIcon, costLab: onPaid(costLab, pays) },
    { width, height: art.BUTTON[size].height },
  );
};
export const costBtn1 = costButton('M', 200, GEMS);
export const costBtn2 = costButton('M', 200, GOLD);
export const costBtn3 = costButton('L', 280, GEMS);
export const costBtn4 = costButton('S', 150, GEMS);
export const costBtn5 = costButton('M', 200, GOLD);
export const costBtn6 = costButton('L', 280, GOLD);
export const btn_video_common = videoButton('M', 200);
export const btn_video_common2 = videoButton('L', 280);
export const btn_video_common5 = videoButton('S', 150);
export const btn_video_common6 = videoButton('L', 240);

/** A copy, so that it has a name of its own. */
const plainButton = (size: art.Size, hue: Hue, width: number) => ({ ...plain(size, hue, width) });
export const btn_common2 = plainButton('M', 'leaf', 180);
export const btn_common3 = plainButton('M', 'cream', 180);
export { endButton as btn_maxAndmin } from './kit/controls';
export const btn_showFlower = iconButton('daisy', 88).source as ReturnType<typeof plainButton>;

export const com_btn_1 = statusButton('M', 190);

/** The points that come with a purchase, beside their medal. */
export const rpIcon = component(
  {},
  {
    ...decor(icon('medal', 27).at(15, 25), text('tiny', '+', 'honey').at(36, 24, 20)),
    countLab: text('tiny', '6', 'honey', LEFT).at(42, 25, 42),
  },
  { width: 84, height: 50 },
);
/** What costs money asks to think twice; words in place of the price, as for what was paid already, don't. */
const [PRICE, WORDS] = [0, 1];
const onSays = (words: ReturnType<typeof text>) => words.on('says', { stroke: [HUE.petal.rim, HUE.leaf.rim] });
const rechargeButton = (width: number) => ({
  ...onPages('says', PRICE, faces('M', 'petal', width)),
  ...onPages('says', WORDS, faces('M', 'leaf', width)),
  ricon: onFace(icon('gem', 34).at(30, 33).on('type', 1)),
  tt_num: onSays(
    onFace(
      text('middle', '60', 'petal')
        .box(48, 11, width - 68, 46)
        .on('type', 1),
    ),
  ),
  wx_num: onSays(
    onFace(
      text('middle', '￥6', 'petal')
        .box(18, 11, width - 36, 46)
        .on('type', 0),
    ),
  ),
  rpIcon: onFace(use(rpIcon).box(width - 88, 9)),
  btnTab: graph(width, 76).box(0, 0),
});
const priceModes = { type: ['money', 'points'], says: ['price', 'words'] };
export const btn_recharge1 = buttonOf(priceModes, rechargeButton(180), { width: 180, height: 76 });
export const btn_recharge2 = buttonOf(priceModes, rechargeButton(220), { width: 220, height: 76 });
const limited = rechargeButton(200);
limited.rpIcon.on('status', [0, 1, 2]);
/** Its last page stands for what is sold out. */
export const btn_recharge3 = buttonOf({ ...priceModes, status: 4 }, limited, { width: 200, height: 76 });

// ---- the shared question
export const alertSureBtn = buttonOf(
  { isVideo: ['no', 'yes'] },
  {
    sure: use(plainButton('L', 'leaf', 240))
      .box(0, 0)
      .on('isVideo', 0)
      .untouchable(),
    video: use(btn_video_common6).box(0, 0).on('isVideo', 1).untouchable(),
  },
  { width: 240, height: 96 },
);
export const alertView = component(
  { status: ['one button', 'two buttons'] },
  {
    ...decor(panel(70, 450, 610, 400)),
    img_title: titleImage(450),
    txt_title: text('title', key('CN_575'), 'leaf').at(375, 447, 220),
    txt_tip: rich('body', '', undefined, { ...LEFT, lines: 3, valign: 'middle' }).box(115, 540, 520, 140),
    btn_canel: button('L', 'cream', key('CN_120')).at(235, 748).on('status', 1),
    btn_sure: use(alertSureBtn)
      .at(515, 748)
      .on('status', { xy: [[255, 700], null] }),
  },
  SCREEN,
);

// ---- how many
export const comBuyView = component(
  {},
  {
    bg: panel(70, 340, 610, 650),
    ...plate(375, 340, 280),
    btn_close: roundButton(76, 'petal', 'cross').at(664, 356),
    nameLab: text('title', '', 'leaf').at(375, 337, 220),
    ...slot(144, ['rewardIcon', 'countLab'], { x: 303, y: 418 }),
    desLab: rich('small', '', SOFT, { lines: 2 }).at(375, 606, 530),
    haveLab: text('label').at(375, 660, 400),
    ...picker(730, ['btn_sub', 'buyLab', 'btn_add', 'btn_max', 'maxLab']),
    labelRect: graph(192, 72).box(219, 694),
    btn_cost: use(costBtn3).at(375, 880),
  },
  SCREEN,
);

// ---- small signs
export const commonTips = component(
  {},
  {
    ...decor(image(art.bubble).box(0, 0, 360, 78).keep('size')),
    txt_tip: rich('small', '', undefined, FREE).box(30, 22, 60, 30),
  },
  { width: 360, height: 78 },
);
const timeBox = (width: number) => ({
  time_bg: image(art.chip).box(0, 0, width, 28),
  timeLab: text('tiny', '00:00:00', '#FFFFFF').box(0, 0, width, 28).keepTo('time_bg', 'center-center'),
});
export const timeTip = component({}, timeBox(130), { width: 130, height: 28 });
export const ballonTime = component(
  {},
  { ...decor(image(art.chip).box(0, 0, 110, 28)), timeLab: text('tiny', '', '#FFFFFF').box(0, 0, 110, 28) },
);
export const superOrderTime = component(
  {},
  {
    time_bg: image(art.chip).box(-55, 0, 110, 28),
    img_time: icon('clock', 22).box(-40, 3),
    timeLab: text('tiny', '', '#FFFFFF', FREE).box(-18, 1, 58, 26),
  },
);
/** Over the head of the visitor, who stands at x 0: his time, and above it what he says. */
export const limitTaskTime = component(
  { show: ['time', 'speech'] },
  {
    time_bg: image(art.chip).box(-55, 44, 110, 28),
    timeLab: text('tiny', '', '#FFFFFF').box(-55, 44, 110, 28),
    redPoint: image(art.redPoint).box(42, 30),
    ...decor(
      ...Object.values(bubble(-140, -104, 280, 116, 0) as Record<string, ReturnType<typeof image>>).map((part) =>
        part.on('show', 1),
      ),
    ),
    skipLab: text('tiny', '', ENOUGH).at(0, -12, 240).on('show', 1),
    desLab: text('small', '', undefined, { lines: 2 }).box(-120, -90, 240, 64).on('show', 1),
    dialog: graph(280, 116).box(-140, -104).on('show', 1),
  },
  { width: 140, height: 72 },
);
export const icon_page = component(
  { status: 2 },
  decor(image(art.pageDot(false)).at(15, 7).on('status', 0), image(art.pageDot(true)).at(15, 7).on('status', 1)),
  { width: 30, height: 14 },
);
/** Stamped over what is taken already. */
export const ylqImg = component(
  {},
  decor(image(art.badge(HUE.leaf.edge)).box(0, 0, 96, 40), text('tiny', key('CN_140'), '#FFFFFF').box(0, 0, 96, 40)),
  { width: 96, height: 40 },
);
export const bubble_hand = component(
  {},
  {
    // Small, as there are many of them over a field.
    ...bubble(11, 8, 62, 62),
    hand: icon('basket', 46).at(42, 38),
  },
  { width: 92, height: 112 },
);
export const aniShow = component({ status: 2 }, {}, { width: 100, height: 100 });

// ---- ticks and switches
const check = (off: ReturnType<typeof art.tickFace>, on: ReturnType<typeof art.tickFace>) => ({
  ...decor(image(off).at(44, 44).on('status', 0), image(on).at(44, 44).on('status', 1)),
});
const onOff = { status: ['off', 'on'] };
const SQUARE = { width: 88, height: 88 };
const tickFaces = [art.tickFace(false), art.tickFace(true)] as const;
const switchFaces = [art.switchFace(false), art.switchFace(true)] as const;
export const checkBox1 = component(
  onOff,
  { ...check(...tickFaces), btn_select: use(buttonOf({}, {}, SQUARE)).box(0, 0) },
  SQUARE,
);
export const checkBox2 = buttonOf(onOff, check(...tickFaces), SQUARE);
export const checkbox3 = buttonOf(onOff, check(...tickFaces), SQUARE);
export const checkbox4 = buttonOf(onOff, check(...switchFaces), SQUARE);
export const checkbox5 = buttonOf(onOff, check(art.filterFace(false), art.filterFace(true)), SQUARE);
export const openStateBtn = buttonOf(
  {},
  { noImg: image(switchFaces[0]).at(48, 44), yesImg: image(switchFaces[1]).at(48, 44) },
  { width: 96, height: 88 },
);

// ---- stars: the pages are unlocked, unlocking, can be unlocked, locked
const star = (name: IconName, page: number[]) => icon(name, 32).box(0, 0).on('status', page);
export const star_state = component(
  { status: 4 },
  decor(star('star', [0]), star('nextStar', [1, 2]), star('noStar', [3])),
  { width: 32, height: 32 },
);
export const starGroup = component(
  {},
  series('star', 0, 3, (i) => use(star_state).box(0, i * 31)),
  { width: 32, height: 94 },
);

// ---- heads
/** What the frame leaves free. */
export const headImg = component(
  {},
  {
    head_img: loader(90, 90, art.portrait).box(0, 0),
    mask_img: graph(82, 78, '#FFFFFF').box(4, 6).with({ radius: 24 }),
  },
  { width: 90, height: 90, mask: 'mask_img' },
);
const framedHead = {
  ...decor(image(art.headFrame).box(0, 0)),
};
export const head = component(
  {},
  {
    ...framedHead,
    headImg: use(headImg).box(9, 6),
    frameImg: loader(124, 124).box(-8, -8),
    frameAni: holder(54, 51),
    // Lists show heads at four fifths.
    levelLab: text('label', '1', 'lilac').at(86, 90, 52),
    vipImg: icon('crown', 46).at(90, 10).with({ rotation: 18 }),
  },
  { width: 108, height: 108 },
);
export const mainHead = component(
  {},
  {
    ...decor(image(art.headFrame).box(0, 0)),
    head: use(headImg).box(9, 6),
    frameImg: loader(124, 124).box(-8, -8),
    frameAni: holder(54, 51),
    vipImg: icon('crown', 46).at(90, 10).with({ rotation: 18 }),
  },
  { width: 108, height: 108 },
);

// ---- pieces that fly in reward animations
export const showItem = component(
  {},
  {
    iconImg: loader(100)
      .box(0, 0)
      .with({ pivot: [0.5, 0.5] }),
    countLab: text('name', '', '#FFFFFF', { stroke: [6, '#6E5140'] }).at(50, 92, 160),
  },
  { width: 100, height: 110 },
);
export const showFlowerAni = component(
  {},
  { iconImg: loader(110).box(0, 0), countLab: text('tiny', '', 'moss').at(55, 112, 110) },
  { width: 110, height: 124 },
);
export const showIcon = component({}, { iconImg: loader(80).box(0, 0) });
export const showLabel = component({}, { desLab: text('label', '', 'moss', FREE).box(0, 0, 200, 36) });

/** An offer beside other goods. */
export const rightCard = component(
  {},
  {
    ...decor(card(0, 0, 480, 200)),
    loader: loader(150, 127).at(92, 98),
    btn: use(btn_recharge1).at(318, 140),
    zkLoader: loader(80, 60).at(440, 24),
    desLab: text('small', key('CN_2123'), SOFT).at(318, 78, 280),
    titleLab: text('label', key('charge_name_339')).at(318, 40, 160),
  },
  { width: 480, height: 200 },
);
