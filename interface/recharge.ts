// What is sold for money: jewels, coins, cards, and boxes whose things one chooses.
import { C } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { btn_recharge3 } from './common';
import { buttonOf, component, decor, graph, image, key, LEFT, list, loader, rich, series, text, use } from './dsl';
import { button } from './kit/buttons';
import { tabs } from './kit/controls';
import { dialog, stall } from './kit/frames';
import { cell, icon, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

export const packageId = 'yp5uikvs';

const MID = 375;
const CELL = 66;
const WIDTH = 662;

export const rewardItem = component({}, slot(CELL, ['loader_item', 'txt_count']), { width: CELL, height: CELL + 4 });
const { iconLoader: smallIcon, countLab: smallCount } = slot(CELL, ['iconLoader', 'countLab']);
export const rechargeChooseItemS = component(
  { show: ['empty', 'chosen'] },
  {
    ...decor(
      cell(CELL, 'honey').box(0, 0),
      image(art.markSign('plus', 30, C.soft))
        .at(CELL / 2, CELL / 2)
        .on('show', 0),
    ),
    iconLoader: smallIcon.on('show', 1),
    countLab: smallCount.on('show', 1),
  },
  { width: CELL, height: CELL + 4 },
);

/** Pages of a row: jewels, coins, things, and things to choose. */
const [JEWELS, COINS, THINGS, CHOICE] = [0, 1, 2, 3];
export const rechargeItem = component(
  { status: ['jewels', 'coins', 'things', 'choice'], show: ['plain', 'tagged'], limit: ['open', 'reached'] },
  {
    ...decor(card(0, 0, WIDTH, 148)),
    loader_icon: loader(108).at(80, 80),
    txt_name: text('label', '', undefined, LEFT).at(167, 34, 250),
    img_d: icon('gem', 44).at(188, 94).on('status', JEWELS),
    txt_disCount: text('head', '', SOFT, { autoSize: 'both' }).at(240, 94, 60).on('status', JEWELS),
    img_line: graph(60, 4, '#E0526F').at(240, 94).on('status', JEWELS),
    txt_count: text('big', '', undefined, { autoSize: 'both' }).at(310, 94, 60).on('status', JEWELS),
    ...decor(icon('coin', 44).at(188, 94).on('status', COINS)),
    txt_count2: text('big', '', undefined, LEFT).at(222, 94, 190).on('status', COINS),
    txt_des: text('small', '', SOFT, { ...LEFT, lines: 2 })
      .box(167, 62, 250, 64)
      .on('status', THINGS),
    itme_0: use(rewardItem).at(221, 94).on('status', THINGS),
    item_1: use(rewardItem).at(292, 94).on('status', THINGS),
    item_2: use(rewardItem).at(363, 94).on('status', THINGS),
    ...series('choose', 1, 3, (i) =>
      use(rechargeChooseItemS)
        .at(214 + 76 * i, 94)
        .on('status', CHOICE),
    ),
    chooseRect: use(buttonOf({}, {}, { width: 250, height: 90 }))
      .box(164, 56)
      .on('status', CHOICE),
    btn_recharge: use(btn_recharge3).at(548, 64),
    limitLab: rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(548, 122, 210),
    ...decor(image(art.chip).at(62, 18, 112, 32).on('show', 1)),
    doubleLab: text('tiny', '', '#FFFFFF').at(62, 17, 104).on('show', 1),
    doubleLab2: text('tiny').at(62, 17, 104).hidden(),
    rect: use(buttonOf({}, {}, { width: 150, height: 140 })).box(4, 4),
  },
  { width: WIDTH, height: 158 },
);
export const rechargeView = component(
  { button: ['diamonds', 'gold', 'special'] },
  stall(
    { hue: 'honey' },
    key('CN_363'),
    {
      ...tabs(146, { tab_0: '', tab_1: '', tab_2: '' }, [], { turns: 'button' }),
      list: list(rechargeItem, 'column', { selection: 'none' }).box(44, 236, WIDTH, 946),
    },
    {},
    { title: 'name_title' },
  ),
  SCREEN,
);

// ---- rewards without their videos
const OFFER = { top: 300, height: 620 };
export const videoFreeView = component(
  {},
  {
    ...dialog(OFFER, key('CN_224'), { title: 'name_title' }),
    img_video: loader(566, 340, undefined, { fill: 'scaleFree' }).box(92, OFFER.top + 62),
    img_word: loader(400, 80).at(MID, OFFER.top + 456),
    btn_ok: button('L', 'petal', '', 280).at(MID, OFFER.top + 544),
  },
  SCREEN,
);

// ---- a box whose things one chooses
const chooseSlot = slot(116, ['qualityImg', 'iconLoader', 'countLab']);
/** The tick is on what is chosen; the place that is filled now has a frame, and an arrow below. */
const choice = (isPlace: boolean) =>
  buttonOf(
    { show: ['empty', 'chosen'], choose: ['no', 'yes'] },
    {
      ...decor(isPlace && image(art.cellFrame(132, 'leaf')).at(58, 58).on('choose', 1)),
      ...chooseSlot,
      ...decor(
        image(art.markSign('plus', 46, C.soft))
          .at(58, 58)
          .on('show', 0),
        image(art.tickFace(true))
          .at(100, 18)
          .on(isPlace ? 'show' : 'choose', 1),
      ),
    },
    { width: 116, height: 124 },
  );
export const rechargeChooseItem = choice(false);
const choosePlace = choice(true);
const FRAME = { top: 350, height: 610 };
export const rechargeChooseView = component(
  {},
  {
    ...dialog(FRAME),
    ...series('reward', 1, 3, (i) => use(choosePlace).at(MID + 164 * (i - 1), FRAME.top + 178)),
    ...decor(text('small', key('good_choose'), SOFT).at(MID, FRAME.top + 78, 500)),
    img_jt: image(art.markSign('up', 40, C.leaf)).at(MID - 164, FRAME.top + 264),
    ...decor(image(art.wellFace).box(110, FRAME.top + 290, 530, 172)),
    list: list(rechargeChooseItem, 'flowRow', { lineGap: 18, columnGap: 30, selection: 'none' }).box(
      171,
      FRAME.top + 314,
      408,
      134,
    ),
    btn_sure: button('L', 'leaf', key('CN_119'), 240).at(MID, FRAME.top + 530),
  },
  SCREEN,
);
