// The stalls where friends sell flowers to each other.
import { friendsMarket } from '../content/art/stallPictures';
import * as art from '../content/art/widgets';
import { btn_maxAndmin, checkBox2, com_btn_1, head } from './common';
import { component, decor, image, input, key, LEFT, list, loader, RIGHT, rich, series, text, use } from './dsl';
import { button, helpButton, pageArrows, roundButton } from './kit/buttons';
import { DIALOG, dialog, listDialog, longList, stall } from './kit/frames';
import { cell, emptyNote, field, icon, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN, well } from './kit/surfaces';

export const packageId = '9vt272gl';

const MID = 375;
const [LOCKED, OPEN] = [0, 1];
const [EMPTY, FULL] = [0, 1];
const SELLS = ['empty', 'for sale'] as const;
const LOCK = ['open', 'with a password'] as const;

const lock = (size: number) => image(art.iconPicture('lock', size));

// ---- the own stall
export const Ticon_page = component(
  {},
  { ...decor(image(art.pageDot(false)).at(15, 15)), yesImg: image(art.pageDot(true)).at(15, 15) },
  { width: 30, height: 30 },
);
export const tradeListItem = component({}, slot(100, ['qualityImg', 'itemImg', 'txt_count']), {
  width: 100,
  height: 106,
});
/** A crate: what lies in it, and its price; how often something can still be put there; or what it takes to open it. */
export const tradeBoxItem = component(
  { status: ['locked', 'open'], flower: SELLS },
  {
    ...decor(
      card(0, 0, 150, 218).on('status', OPEN),
      image(art.soldCard).box(0, 0, 150, 218).on('status', LOCKED),
      cell(118, 'honey').box(16, 16).on('flower', FULL),
      cell(118).box(16, 16).on('flower', EMPTY),
    ),
    flowerLoader: loader(84).at(75, 72).on('flower', FULL),
    countLab: text('tiny', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'], size: 23 })
      .at(126, 114, 100)
      .on('flower', FULL),
    icon_pass: lock(38).at(126, 24).on('flower', FULL),
    icon_add: image(art.roundFace(60, 'leaf', 'plus'))
      .at(75, 74)
      .on('flower', EMPTY)
      .on('status', OPEN),
    icon_add_com: image(art.roundFace(60, 'cream', 'plus'))
      .at(75, 74)
      .on('flower', EMPTY)
      .on('status', OPEN),
    ...decor(lock(62).at(75, 74).on('status', LOCKED)),
    ...decor(
      image(art.counterPlate(true)).box(14, 152, 122, 50).on('status', OPEN),
      icon('coin', 36).at(40, 174).on('flower', FULL),
    ),
    // Beside the coin, or alone.
    priceLab: text('name')
      .at(84, 174, 84)
      .on('status', OPEN)
      .on('flower', { xy: [[33, 154], null] }),
    costIcon: loader(38).at(30, 174).on('status', LOCKED),
    icon_video: icon('video', 38).at(32, 174).on('status', LOCKED),
    costLab: text('name').at(95, 174, 86).on('status', LOCKED),
  },
  { width: 150, height: 222 },
);

export const tradeView = component(
  {},
  stall(
    { hue: 'petal' },
    key('funName_44'),
    {
      redLoader: loader(662, 560, undefined, { fill: 'scaleFree' }).box(44, 142),
      img_shop: loader(200, 44).at(MID, 184),
      shopList: list(tradeBoxItem, 'flowRow', { columnGap: 10, lineGap: 10, selection: 'none', scroll: null }).box(
        60,
        218,
        630,
        454,
      ),
      ...decor(text('head', '仓库里的花', undefined, LEFT).at(60, 760, 260)),
      ...field(366, 724, 340),
      input: input('搜索花名', { maxLength: 8 }).box(392, 738, 288, 44),
      flowerList: list(tradeListItem, 'page', {
        columns: 6,
        lines: 2,
        columnGap: 8,
        lineGap: 14,
        selection: 'none',
      }).box(55, 822, 640, 230),
      flowerList_empty: text('body', '仓库里没有这样的花，去花田里种一些吧', SOFT).at(MID, 936, 640).hidden(),
      ...pageArrows(285, 1112),
      pageList: list(Ticon_page, 'row', { align: 'center', columnGap: 4, selection: 'none' }).box(150, 1097, 450, 30),
    },
    {
      btn_help: helpButton().at(66, 76),
      btn_record: button('L', 'cream', key('CN_166'), 206).at(139, 1262),
      btn_flower: button('L', 'honey', key('CN_168'), 206).at(MID, 1262),
      btn_shop: button('L', 'leaf', key('CN_167'), 206).at(611, 1262),
    },
  ),
  SCREEN,
);

// ---- putting something up
const line = (y: number) => decor(image(art.groove(60)).box(110, y - 30, 530, 60));
export const tradeCheckBox = component(
  {},
  {
    box: use(checkBox2).at(22, 44).untouchable(),
    desLab: text('label', key('CN_172'), undefined, { ...LEFT, autoSize: 'both' }).box(60, 28),
  },
  { width: 240, height: 88 },
);
export const tradeFlowerCount = component(
  {},
  { ...field(0, 0, 124, 60), countInput: text('head').at(62, 30, 110) },
  { width: 124, height: 60 },
);
export const tradeFlowerInfoView = component(
  {},
  {
    ...dialog({ top: 290, height: 780 }, '', { title: 'nameLab' }),
    ...decor(cell(144).at(MID, 436)),
    itemImg: loader(96).at(MID, 430),
    countLab: text('small', '', SOFT).at(MID, 532, 300),
    ...line(600),
    desLab1: text('label', '', undefined, LEFT).at(136, 598, 90),
    btn_sub: roundButton(60, 'cream', 'minus').at(262, 598),
    countInput: use(tradeFlowerCount).at(368, 598),
    btn_add: roundButton(60, 'leaf', 'plus').at(474, 598),
    countDes: text('small', '', SOFT).at(574, 598, 116),
    ...line(680),
    desLab2: text('label', '', undefined, LEFT).at(136, 678, 90),
    btn_min: use(btn_maxAndmin).at(262, 680),
    priceInput: text('head').at(368, 678, 116),
    btn_max: use(btn_maxAndmin).at(474, 680),
    priceDes: text('small', '', SOFT).at(574, 678, 116),
    ...line(760),
    desLab3: text('label', '', undefined, LEFT).at(136, 758, 90),
    coinImg: icon('coin', 48).at(314, 758),
    priceLab: text('head', '', '#EF8A3C', LEFT).at(350, 758, 200),
    checkBox: use(tradeCheckBox).at(MID, 846),
    sureBtn: button('L', 'leaf', key('CN_173'), 300).at(MID, 970),
  },
  SCREEN,
);
const digits = { maxLength: 4, restrict: '0-9', align: 'center' } as const;
export const tradeInputPasswordView = component(
  {},
  {
    ...dialog(DIALOG.low, key('CN_172')),
    desLab: text('label', key('CN_182')).at(MID, 566, 480),
    ...field(235, 610, 280),
    input: input('', digits).box(261, 624, 228, 44),
    sureBtn: button('L', 'leaf', key('CN_119'), 280).at(MID, 768),
  },
  SCREEN,
);

// ---- friends
export const tradeFriendShopShowListItem = component(
  { status: SELLS, isPassWord: LOCK },
  {
    ...decor(cell(60, 'honey').box(0, 0).on('status', FULL), cell(60).box(0, 0).on('status', EMPTY)),
    iconImg: loader(42).at(30, 28).on('status', FULL),
    ...decor(lock(26).at(52, 6).on('isPassWord', 1)),
  },
  { width: 60, height: 64 },
);
export const tradeFriendShopListItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 184)),
    head: use(head).box(16, 32),
    nameLab: text('label', '', undefined, LEFT).at(146, 50, 300),
    sureBtn: use(com_btn_1)
      .with({ scale: [0.9, 0.9] })
      .box(470, 16),
    ...series('flower', 1, 8, (i) => use(tradeFriendShopShowListItem).box(140 + i * 64, 96)),
  },
  { width: 662, height: 188 },
);
export const tradeFriendShopView = component(
  {},
  stall(
    { hue: 'petal' },
    key('CN_167'),
    {
      /** While there is room for it. */
      img_market: image(friendsMarket).box(26, 930),
      shopList: longList(tradeFriendShopListItem),
      shopList_empty: emptyNote(key('stall_nobody')).at(MID, 640).hidden(),
    },
    decor(text('label', key('stall_hint'), 'wood').at(MID, 1264, 640)),
  ),
  SCREEN,
);
export const tradeFlowerShopInfoListItem = component(
  { status: SELLS, isPassWord: LOCK },
  {
    ...decor(
      card(0, 0, 126, 188),
      cell(98, 'honey').box(14, 14).on('status', FULL),
      cell(98).box(14, 14).on('status', EMPTY),
    ),
    flowerImg: loader(70).at(63, 60).on('status', FULL),
    countLab: text('tiny', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'] })
      .at(104, 95, 84)
      .on('status', FULL),
    ...decor(
      image(art.counterPlate(true)).box(8, 130, 110, 46).on('status', FULL),
      icon('coin', 32).at(28, 150).on('status', FULL),
      text('small', key('stall_empty'), SOFT).at(63, 152, 110).on('status', EMPTY),
      lock(36).at(106, 20).on('isPassWord', 1),
    ),
    priceLab: text('name').at(78, 150, 72).on('status', FULL),
  },
  { width: 126, height: 192 },
);
export const tradeFlowerShopInfoView = component(
  {},
  {
    ...dialog({ top: 400, height: 530 }, '', { title: 'nameLab' }),
    shopList: list(tradeFlowerShopInfoListItem, 'flowRow', { columnGap: 8, lineGap: 10, selection: 'none' }).box(
      110,
      478,
      530,
      410,
    ),
  },
  SCREEN,
);
export const tradeFriendFlowerShow = component(
  {},
  {
    ...decor(cell(144, 'honey').box(0, 0)),
    flowerImg: loader(100).at(72, 66),
    countLab: text('tiny', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'], size: 26 }).at(130, 118, 120),
  },
  { width: 144, height: 150 },
);
export const tradeFlowerBuyView = component(
  { status: LOCK },
  {
    ...dialog({ top: 370, height: 590 }, key('CN_186')),
    flowerImg: use(tradeFriendFlowerShow).at(MID, 520),
    // The password's line lies below.
    desLab: rich('label')
      .at(MID, 650, 500)
      .on('status', { xy: [[125, 656], null] }),
    desLab2: text('label', key('CN_182'), undefined, RIGHT).at(320, 750, 200).on('status', 1),
    ...decor(image(art.fieldFace()).box(340, 714, 220, 72).on('status', 1)),
    input: input('', digits).box(366, 728, 168, 44).on('status', 1),
    btn_buy: button('L', 'leaf', key('CN_186'), 280).at(MID, 870),
  },
  SCREEN,
);

// ---- what happened
export const tradeFriendShopRecordItem = component(
  {},
  {
    head: use(head)
      .with({ scale: [0.8, 0.8] })
      .box(6, 8),
    nameLab: text('sign', '', undefined, LEFT).at(112, 28, 200),
    timeLab: text('tiny', '', SOFT, { ...RIGHT, bold: false }).at(522, 28, 190),
    desbg: image(art.wellFace).box(106, 54, 420, 46),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 1, leading: 10, autoSize: 'height', valign: 'top' }).box(
      122,
      60,
      390,
      28,
    ),
    line: image(art.groove(4)).box(0, 120, 530, 4),
  },
  { width: 530, height: 124 },
);
export const tradeFlowerShopRecordView = component(
  {},
  listDialog(DIALOG.high, key('CN_166'), {
    desLab: text('small', key('CN_165'), SOFT).at(MID, 298, 500),
    recordList: list(tradeFriendShopRecordItem, 'column', { selection: 'none', lineGap: 10 }).box(110, 326, 530, 756),
    recordList_empty: emptyNote(key('stall_noRecord')).at(MID, 660).hidden(),
  }),
  SCREEN,
);

// ---- far too many flowers
export const tradeFlowerListItem = component(
  {},
  {
    ...decor(card(0, 0, 148, 186), cell(112).box(18, 16)),
    flowerImg: loader(80).at(74, 70),
    countLab: text('name').at(74, 156, 130),
  },
  { width: 148, height: 190 },
);
export const tradeFlowerSellView = component(
  {},
  stall(
    { hue: 'petal', size: 'small', y: 190, foot: 850 },
    key('CN_168'),
    {
      desLab1: text('label', key('CN_319')).at(MID, 356, 580),
      ...decor(well(71, 392, 608, 426)),
      sellList: list(tradeFlowerListItem, 'page', {
        columns: 4,
        lines: 2,
        columnGap: 0,
        lineGap: 12,
        selection: 'none',
      }).box(79, 410, 592, 394),
      sellList_empty: emptyNote(key('stall_noSurplus')).at(MID, 604).hidden(),
    },
    {
      btn_help: helpButton().at(118, 266),
      ...pageArrows(110, 942),
      desLab2: text('label', '', 'wood').at(MID, 890, 500),
      pageLab: text('label', '', 'wood').at(MID, 942, 150),
    },
  ),
  SCREEN,
);
export const tradeFlowerSellInfoView = component(
  {},
  {
    ...dialog({ top: 360, height: 600 }, '', { title: 'nameLab' }),
    ...decor(cell(144).at(MID, 500)),
    flowerImg: loader(96).at(MID, 494),
    countLab: text('small', '', SOFT).at(MID, 596, 320),
    ...line(660),
    desLab: text('label').at(MID, 658, 480),
    ...line(742),
    desLab2: text('label', '', undefined, LEFT).at(136, 740, 100),
    iconImg: icon('coin', 48).at(300, 740),
    priceLab: text('head', '', '#EF8A3C', LEFT).at(336, 740, 200),
    upImg: image(art.roundFace(44, 'leaf', 'up')).at(590, 740),
    sureBtn: button('L', 'leaf', key('CN_446'), 280).at(MID, 866),
  },
  SCREEN,
);
