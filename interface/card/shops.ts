import { starCards } from '../../content/art/themes/starCards';
import * as art from '../../content/art/widgets';
import { btn_recharge3, costBtn4, head } from '../common';
import { buttonOf, component, decor, image, key, LEFT, list, loader, RIGHT, rich, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { DIALOG, listDialog, longList, shelves, stall } from '../kit/frames';
import { counter, emptyNote, SOFT } from '../kit/marks';
import { goods, rewardRow } from '../kit/rewards';
import { wall } from '../kit/scrolling';
import { GIFT, slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const LOOK = { theme: starCards };
const PAPERED = { ...LOOK, papered: true };

// ---- what is only here
const ONLY = { width: 210, height: 270 };
export const cardExchangeItem = component(
  {},
  {
    ...decor(card(0, 0, ONLY.width, ONLY.height)),
    ...slot(136, ['qualityImg', 'iconLoader'], { x: 37, y: 22 }),
    btn_cost: use(costBtn4).at(105, 218),
    btn_show: button('S', 'cream', '', 150).at(105, 218),
  },
  ONLY,
);
export const cardExchangeView = component(
  {},
  stall(
    { ...LOOK, bare: true },
    key('CN_2234'),
    {
      // From edge to edge of the panel, over what grows at its foot.
      bgLoader: loader(698, 1103).box(26, 94),
      mainLoader: loader(420, 460).box(165, 210),
      ziLoader: loader(520, 80).box(115, 170),
      desBg: image(art.notice).at(MID, 782, 330, 40),
      desLab: text('label', '', '#FFFFFF').at(MID, 782, 300),
      list: list(cardExchangeItem, 'flowRow', { align: 'center', lineGap: 16, columnGap: 16, selection: 'none' }).box(
        44,
        860,
        662,
        322,
      ),
    },
    {
      ...counter(90, 1238, 'iconLoader1', 'countLab1', 'ticket', true, 200),
      ...counter(450, 1238, 'iconLoader2', 'countLab2', 'ticket', true, 200),
    },
  ),
  SCREEN,
);

// ---- the shop
export const cardShopItem = component(
  { sold: ['on offer', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_cost', 'img_sold']),
);
export const cardShopResItem = component({}, counter(0, 4, 'iconLoader', 'countLab', 'ticket', true, 150), {
  width: 156,
  height: 58,
});
/** Three rows fill it, so that one begins at the top wherever the game moves it to. */
const shop = shelves(cardShopItem, 176).with({ lineGap: 20 });
export const cardShopView = component(
  { status: ['plain', 'with counts'] },
  stall(
    PAPERED,
    key('CN_2266'),
    { bgLoader: wall(), list: shop },
    {
      resList: list(cardShopResItem, 'row', { align: 'center', selection: 'none', columnGap: 10 }).box(
        40,
        1232,
        670,
        62,
      ),
    },
  ),
  SCREEN,
);

// ---- gift packs
export const cardGiftRewardItem = component({}, slot(GIFT, ['iconLoader', 'countLab']));
export const cardGiftItem = component(
  {},
  rewardRow(cardGiftRewardItem, ['nameLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'btn_buy'], btn_recharge3),
);
const giftTab = buttonOf(
  {},
  {
    ...decor(
      image(art.filterFace(false)).box(0, 0, 230, 56).on('button', [0, 2]),
      image(art.filterFace(true)).box(0, 0, 230, 56).on('button', [1, 3]),
    ),
    title: text('label', '')
      .at(115, 26, 206)
      .with({ stroke: [5, '#FFFDF6'] })
      .on('button', { color: [null, '#FFFFFF', null, '#FFFFFF'], stroke: [null, '#2F7A4B', null, '#2F7A4B'] }),
  },
  { width: 230, height: 60, button: { mode: 'radio' } },
);
export const cardGiftTabItem = component({}, { btn: use(giftTab).box(0, 0).untouchable() }, { width: 230, height: 60 });
export const cardGiftView = component(
  {},
  stall(
    PAPERED,
    '',
    { bgLoader: wall(), list: longList(cardGiftItem) },
    {
      tabList: list(cardGiftTabItem, 'row', { align: 'center', selection: 'none', columnGap: 12 }).box(
        75,
        1232,
        600,
        62,
      ),
    },
  ),
  SCREEN,
);

// ---- who drew what
const RECORD = { width: 600, height: 132 };
const BAR = 390;
const hitBar = (hue: 'leaf' | 'petal', page: number) =>
  image(art.barFill(26, hue)).box(126, 86, BAR, 26).on('color', page);
export const cardRecordItem = component(
  { color: ['lucky', 'by the guarantee'] },
  {
    ...decor(card(0, 0, RECORD.width, RECORD.height), image(art.barTrack(26)).box(123, 83, BAR + 6, 32)),
    head: use(head)
      .with({ scale: [0.88, 0.88] })
      .box(14, 12),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(126, 12, 454, 64),
    greenImg: hitBar('leaf', 0),
    redImg: hitBar('petal', 1),
    countLab: text('head', '', undefined, RIGHT).at(560, 97, 42),
    ...decor(text('small', key('card_draws'), SOFT).at(574, 99, 26)),
  },
  { width: RECORD.width, height: RECORD.height + 6 },
);
const { top } = DIALOG.high;
export const cardRecordView = component(
  {},
  listDialog({ ...DIALOG.high, width: 650 }, key('CN_2044'), {
    desLab: text('small', key('CN_2047'), SOFT).at(MID, top + 86, 560),
    list: list(cardRecordItem, 'column', { selection: 'none', lineGap: 10 }).box(
      MID - 300,
      top + 116,
      RECORD.width,
      740,
    ),
    list_empty: emptyNote('谁抽到最珍贵的花牌，会记在这里')
      .at(MID, top + 290)
      .hidden(),
  }),
  SCREEN,
);
