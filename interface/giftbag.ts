// Gift packs: one alone, several to choose from, those of a tour, and water for whoever has run dry.
import { PACK, sealFace } from '../content/art/giftPictures';
import { ownRow } from '../content/art/rewards';
import { shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { btn_recharge2 } from './common';
import {
  type Children,
  component,
  decor,
  FREE,
  graph,
  group,
  image,
  key,
  list,
  loader,
  series,
  text,
  use,
} from './dsl';
import { button, closeButton, roundButton } from './kit/buttons';
import { DIALOG, dialog, stall } from './kit/frames';
import { emptyNote, icon, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, panel, plate, SCREEN, titleAt, titleImage } from './kit/surfaces';
import { timeDown } from './main/hud';

const MID = 375;

// ---- what is in a pack
const content = () => component({}, { ...slot(112, ['iconImg'], { x: 39 }), countLab: text('name').at(95, 142, 186) });
export const giftItem = content();
export const flowerGiftItem = content();
export const giftDressItem = component({}, slot(112, ['iconLoader']));

// ---- a pack in its panel: picture, contents, price. `top` is the upper edge of the panel.
const [X, WIDTH] = [50, 650];
const pictureAt = (top: number) => top + 62;
const footAt = (top: number) => pictureAt(top) + PACK.height;

const scene = (top: number) => loader(PACK.width, PACK.height).box(74, pictureAt(top));
const heap = (top: number) => loader(420, 300).box(MID - 210, pictureAt(top) + 62);
/** A flower in its pot takes the place of the heap. */
const potted = (top: number) => ({
  itemLoader: heap(top).on('status', 0),
  pLoader: loader(180)
    .box(MID - 90, pictureAt(top) + 186)
    .on('status', 1),
  flowerLoader: loader(320)
    .box(MID - 160, pictureAt(top) - 10)
    .on('status', 1),
});
/** In the corner, where it hides nothing. */
const time = (top: number) => ({
  time_bg: image(art.notice).at(MID + 196, pictureAt(top) + 32, 190, 36),
  timeLab: text('sign', '', '#FFFFFF').at(MID + 196, pictureAt(top) + 32, 170),
});
const seal = (top: number) => ({ img_zk: loader(132, 138).at(130, pictureAt(top) + 44) });
const praise = (top: number) => ({
  ...decor(image(sealFace()).at(130, pictureAt(top) + 44)),
  zkLab: text('big', '', 'petal')
    .at(130, pictureAt(top) + 42, 96)
    .with({ rotation: -8, pivot: [0.5, 0.5] }),
});
const contents = <N extends string, F extends number>(top: number, name: N, first: F) =>
  series(name, first, 3, (i) => use(giftItem).box(82 + i * 198, footAt(top) + 20));
const close = (top: number) => closeButton().at(X + WIDTH - 16, top + 16);
const turns = (top: number) => ({
  btn_left: roundButton(76, 'cream', 'left').at(X, pictureAt(top) + 200),
  btn_right: roundButton(76, 'cream', 'right').at(X + WIDTH, pictureAt(top) + 200),
});

/** The old price is crossed out. */
function pack<P extends Children>(top: number, parts: P, price = footAt(top) + 250) {
  return {
    ...decor(panel(X, top, WIDTH, price + 72 - top)),
    ...parts,
    ...plate(MID, top, 360),
    titleLab: titleAt(top, '', 300),
    ...decor(text('small', '原价', SOFT).at(190, price, 60)),
    priceLab: text('label', '', SOFT, FREE).box(226, price - 17, 0, 34),
    ...decor(graph(8, 3, '#C98A8A').box(222, price).keepTo('priceLab', 'width')),
    btn_buy: use(btn_recharge2).at(480, price),
  };
}
const grouped = { bgBox: group(['bgLoader', 'itemLoader']), buyBox: group(['priceLab', 'btn_buy']) };

// ---- several packs, and a row to choose from
const UPPER = 150;
export const giftFlowerView = component(
  { status: ['things', 'flower'], show: ['plain', 'shining'] },
  {
    ...pack(UPPER, {
      bgLoader: scene(UPPER),
      ...decor(
        image(shine)
          .at(MID, pictureAt(UPPER) + 200, 420, 420)
          .on('show', 1),
      ),
      ...potted(UPPER),
      ...time(UPPER),
      ...seal(UPPER),
      ...contents(UPPER, 'rewardItem', 1),
    }),
    ...grouped,
    closeBtn: close(UPPER),
  },
  SCREEN,
);
/** The fourth thing stands apart, with a caption of its own. */
const EXTRA = { x: 606, y: footAt(UPPER) - 84 };
export const giftFlower2View = component(
  {},
  {
    ...pack(UPPER, {
      bgLoader: scene(UPPER),
      iconLoader: heap(UPPER),
      ...decor(card(EXTRA.x - 58, EXTRA.y - 66, 116, 130)),
      itemLoader: loader(76).at(EXTRA.x, EXTRA.y - 12),
      countLab: text('label', '', 'petal').at(EXTRA.x, EXTRA.y + 36, 110),
      desBg: image(art.notice)
        .with({ pivot: [0.5, 0.5, true] })
        .box(EXTRA.x, EXTRA.y - 70, 110, 36),
      desLab: text('sign', '', '#FFFFFF').at(EXTRA.x, EXTRA.y - 70, 150),
      ...praise(UPPER),
      ...contents(UPPER, 'item', 0),
    }),
    closeBtn: close(UPPER),
  },
  SCREEN,
);
export const giftDressView = component(
  {},
  {
    ...pack(UPPER, {
      dressLoader: scene(UPPER),
      wordLoader: loader(260, 80).at(MID - 48, pictureAt(UPPER) + 50),
      ...decor(time(UPPER).time_bg),
      timeLab: time(UPPER).timeLab,
      ...seal(UPPER),
      desLab: text('small', '', SOFT).at(MID, footAt(UPPER) + 34, 580),
      dressList: list(giftDressItem, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(
        80,
        footAt(UPPER) + 64,
        590,
        124,
      ),
    }),
    img_title: titleImage(UPPER).hidden(),
    buyBox: group(['priceLab', 'btn_buy']),
    closeBtn: close(UPPER),
  },
  SCREEN,
);
export const giftAllItem = component(
  { choose: ['another', 'this one'] },
  {
    ...decor(image(art.card).box(0, 0, 150, 158).on('choose', 0), image(ownRow).box(0, 0, 150, 158).on('choose', 1)),
    iconImg: loader(84).at(75, 54),
    nameImg: loader(140, 34).at(75, 108),
    timeBox: use(timeDown).box(15, 132),
  },
  { width: 150, height: 168 },
);
const choice = () =>
  component(
    { statue: ['flower', 'dress', 'more things'] },
    {
      ...decor(panel(20, 972, 710, 214)),
      flower: use(giftFlowerView).box(0, 0).on('statue', 0),
      flower2: use(giftFlower2View).box(0, 0).on('statue', 2),
      dress: use(giftDressView).box(0, 0).on('statue', 1),
      ...turns(UPPER),
      list: list(giftAllItem, 'row', { align: 'center', selection: 'none', columnGap: 14 }).box(38, 994, 674, 174),
    },
    SCREEN,
  );
export const giftAllView = choice();
export const giftAllView2 = choice();

// ---- one pack
const MIDDLE = 274;
const alone = <P extends Children>(things: P) => ({
  ...pack(MIDDLE, {
    bgLoader: scene(MIDDLE),
    ...things,
    ...time(MIDDLE),
    ...seal(MIDDLE),
    ...contents(MIDDLE, 'rewardItem', 1),
  }),
  ...grouped,
  ...turns(MIDDLE),
  btn_close: close(MIDDLE),
});
export const giftOneView = component({ status: ['things', 'flower'] }, alone(potted(MIDDLE)), SCREEN);
export const giftLevelView = component({}, alone({ itemLoader: heap(MIDDLE) }), SCREEN);

const WATER = 364;
export const waterGiftView = component(
  {},
  {
    ...pack(
      WATER,
      {
        bgLoader: scene(WATER),
        ...decor(icon('drop', 64).at(318, footAt(WATER) - 44)),
        countLab: text('reward', '', 'sky', { align: 'left' }).at(352, footAt(WATER) - 44, 180),
        ...praise(WATER),
      },
      footAt(WATER) + 70,
    ),
    ...turns(WATER),
    btn_close: close(WATER),
  },
  SCREEN,
);

// ---- the packs of a tour, and what the whole set brings
export const giftCircleFlowerItem = component(
  {},
  {
    ...decor(card(0, 0, 192, 250)),
    iconLoader: loader(120).at(96, 74),
    nameImg: loader(170, 36).at(96, 150),
    btn_do: button('S', 'leaf', '', 140).at(96, 206),
  },
  { width: 192, height: 256 },
);
export const giftCircleRewardItem = component(
  {},
  {
    ...decor(card(0, 0, 296, 156)),
    ...slot(112, ['cellImg', 'iconLoader', 'countLab'], { x: 18, y: 18 }),
    btn_do: button('S', 'honey', '', 130).at(214, 76),
  },
  { width: 296, height: 162 },
);
const TOUR = { hue: 'petal', y: 280, foot: 974, size: 'small' } as const;
export const giftCircleView = component(
  {},
  {
    ...stall(
      TOUR,
      key('CN_712'),
      {
        desLab1: text('label', key('CN_713')).at(MID, 440, 600),
        flowerList: list(giftCircleFlowerItem, 'row', { selection: 'none', columnGap: 16 }).box(71, 470, 608, 260),
        desLab2: text('label', key('CN_714')).at(MID, 762, 600),
        rewardList: list(giftCircleRewardItem, 'row', { selection: 'none', columnGap: 16 }).box(71, 792, 608, 170),
      },
      {
        btn_left: roundButton(76, 'cream', 'left').at(250, 1044),
        indexLab: text('head', '', 'wood').at(MID, 1044, 140),
        btn_right: roundButton(76, 'cream', 'right').at(500, 1044),
      },
    ),
  },
  SCREEN,
);

// ---- a flower that is sold by itself
const thing = slot(112, ['iconLoader', 'countLab']);
export const flowerBuyItem1 = component(
  { status: ['to come', 'there'] },
  { ...thing, desLab: text('small', '', SOFT).at(56, 138, 130) },
);
export const flowerBuyItem2 = component({}, thing);
/** Nothing is sold here now; the places for it are kept. */
export const flowerBuyView = component(
  {},
  {
    ...dialog(DIALOG.middle, '鲜花礼包', { title: 'name_title' }),
    ...decor(emptyNote('今天没有花在卖，改天再来看看吧').at(MID, 640)),
    img_zk: loader(124).at(130, 410).hidden(),
    rewardItem1: use(flowerBuyItem1).at(285, 510).hidden(),
    rewardItem2: use(flowerBuyItem1).at(465, 510).hidden(),
    desLab: text('small', '', SOFT).at(MID, 620, 530),
    list: list(flowerBuyItem2, 'row', { align: 'center', selection: 'none', columnGap: 16 }).box(110, 650, 530, 124),
    priceLab: text('label', '', SOFT).at(MID, 820, 200),
    btn_do: button('L', 'petal', key('CN_186')).at(MID, 896).hidden(),
  },
  SCREEN,
);
