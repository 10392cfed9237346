// What a player gets for his first payments.
import { GIFT_SCENE } from '../content/art/offerPictures';
import * as art from '../content/art/widgets';
import { btn_recharge2 } from './common';
import { buttonOf, component, decor, FACE, graph, image, list, loader, text, use } from './dsl';
import { closeButton } from './kit/buttons';
import { cell, chip, holder, redPoint, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, panel, plate, SCREEN, titleAt } from './kit/surfaces';

/**
 * Lays out the page that offers the first payments: a scene with rewards on it, tabs for offers
 * and days, the day's rewards, and a price beside the buy button. The small pieces come first
 * because the view at the end uses them as constants, which must exist by then. Heights build on
 * each other: TOP sets the panel, SCENE the picture and FOOT what lies under it, so a picture of
 * another height moves the whole lower half along. Empty texts and loaders wait for the game to
 * fill them.
 */
const MID = 375;
const TOP = 190;
const SCENE = TOP + 62;
const FOOT = SCENE + GIFT_SCENE.height;

/** The frames go with the scene: the second offer has another. */
function reward(size: number) {
  // The slot's parts are spread after the frames, so that the icon and amount lie over them.
  const { qualityImg, iconLoader, countLab } = slot(size, ['qualityImg', 'iconLoader', 'countLab']);
  const frames = decor(cell(size, 'petal').box(0, 0).on('color', 0), cell(size, 'lilac').box(0, 0).on('color', 1));
  return { ...frames, qualityImg, iconLoader, countLab };
}
/**
 * The order counts: petal is page 0 and lilac page 1, as the frames in reward expect.
 */
const tones = { color: ['petal', 'lilac'] };
export const firstRechargeItem = component(tones, reward(100), { width: 100, height: 108 });
export const firstRechargeItemB = component(tones, reward(144), { width: 144, height: 154 });

/**
 * Both faces share one box and the button's state picks which is seen. The title leaves 12 at
 * either side: 186 wide gives 162 for text.
 */
const choice = (width: number) => ({
  ...decor(
    image(art.tabTrack).box(0, 0, width, 66).on('button', FACE.normal),
    image(art.tabFace).box(0, 0, width, 66).on('button', FACE.pressed),
  ),
  title: text('label', '', '#FFFFFF', { stroke: [5, '#8F6B3A'] }).at(width / 2, 31, width - 24),
});
/** One of the offers. */
export const firstRechargeTab = buttonOf({}, choice(186), { width: 186, height: 66, button: { mode: 'radio' } });
/** One of its days. */
const day = buttonOf(
  {},
  { ...choice(190), redPoint: redPoint().box(168, -6) },
  { width: 190, height: 66, button: { mode: 'radio' } },
);

/** What comes on top while the offer is new. */
const extra = { x: 86, y: SCENE + 96 };
/**
 * reward2 is laid over the upper part by the view: 108 high at scale 0.88 is about 95, so from y 8
 * it ends near 103, just above desLab at 108.
 */
const timeBox = component(
  {},
  {
    ...decor(card(0, 0, 212, 206)),
    desLab: text('tiny', '', SOFT, { lines: 2, bold: false, leading: 4 }).box(8, 108, 196, 52),
    ...chip(106, 178, 130),
    timeLab: text('tiny', '', '#FFFFFF').at(106, 177, 120),
  },
  { width: 212, height: 206 },
);

/**
 * Page 1 of showPrice shows the old price with its word and a line through it; page 2 uses the
 * same priceLab for words, moved left and widened to 250; page 0 shows neither.
 */
export const firstRechargeView = component(
  { showPrice: ['nothing', 'old price', 'words'] },
  {
    ...decor(panel(50, TOP, 650, 890)),
    bgLoader1: loader(GIFT_SCENE.width, GIFT_SCENE.height).box(74, SCENE),
    bgLoader2: loader(GIFT_SCENE.width, GIFT_SCENE.height).box(74, SCENE),
    aniShow: holder(MID + 40, SCENE + 232),
    wordLoader: loader(420, 70).at(MID, FOOT - 44),
    wordLoader2: loader(400, 52).at(MID, FOOT - 48),
    wordLoader3: loader(140).at(606, SCENE + 160),
    timeBox: use(timeBox).box(extra.x, extra.y),
    reward2: use(firstRechargeItem)
      .box(extra.x + 62, extra.y + 8)
      .with({ scale: [0.88, 0.88] }),
    tabList: list(firstRechargeTab, 'row', { align: 'center', columnGap: 8, selection: 'none' }).box(
      80,
      SCENE + 18,
      590,
      70,
    ),
    tab1: use(day).box(76, FOOT + 18),
    tab2: use(day).box(280, FOOT + 18),
    tab3: use(day).box(484, FOOT + 18),
    reward: use(firstRechargeItemB).box(182, FOOT + 112),
    list: list(firstRechargeItem, 'row', { columnGap: 14, selection: 'none' }).box(354, FOOT + 132, 314, 116),
    ...decor(
      text('small', '原价', SOFT)
        .at(160, FOOT + 352, 60)
        .on('showPrice', 1),
    ),
    priceLab: text('label', '', SOFT)
      .at(236, FOOT + 352, 100)
      .on('showPrice', { visible: [1, 2], xy: [null, null, [90, FOOT + 331]], size: [null, null, [250, 42]] }),
    ...decor(
      graph(84, 3, '#C98A8A')
        .at(236, FOOT + 353)
        .on('showPrice', 1),
    ),
    btn_do: use(btn_recharge2).at(500, FOOT + 350),
    ...plate(MID, TOP, 320),
    titleLab: titleAt(TOP, '', 260),
    btn_close: closeButton().at(684, TOP + 16),
  },
  SCREEN,
);
