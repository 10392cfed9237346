// Two games on the river, and the question before them.
import { ROWERS, ROWING } from '../../content/art/dragonBoat';
import { drum, paddle, paddleSign } from '../../content/art/dragonBoatRiver';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, key, list, loader, series, text, use } from '../dsl';
import { button, helpButton } from '../kit/buttons';
import { cell, holder } from '../kit/marks';
import { card, panel, plate, SCREEN, scenery, titleImage } from '../kit/surfaces';

const MID = 375;

export const dBGameView = component(
  {},
  {
    ...decor(panel(70, 350, 610, 636)),
    ...plate(MID, 350, 320),
    img_title: titleImage(350).hidden(),
    titleLab: text('title', key('CN_2403'), 'leaf').at(MID, 347, 260),
    btn_help: helpButton().at(664, 366),
    loader1: loader(252, 252).at(234, 566),
    loader2: loader(252, 252).at(516, 566),
    ...decor(cell(84).at(290, 770), cell(84).at(460, 770)),
    iconLoader0: loader(58).at(290, 766),
    countLab0: text('label').at(290, 830, 110),
    iconLoader1: loader(58).at(460, 766),
    countLab1: text('label').at(460, 830, 110),
    btn_left: button('L', 'cream', key('CN_901'), 230).at(236, 900),
    btn_right: button('L', 'leaf', key('CN_1032'), 230).at(514, 900),
  },
  SCREEN,
);

// ---- what both have
const number = (words: string) =>
  text('reward', words, 'petal')
    .with({ size: 190, pivot: [0.5, 0.5] })
    .at(MID, 620, 600, 240);
/** Three, two, one: it lies over all that could be pressed. */
const getReady = {
  blackRect: graph(SCREEN.width, SCREEN.height, '#2B2118', 0.45).box(0, 0).hidden(),
  timeBox: use(component({}, {}, { width: 1, height: 1 })).box(0, 0),
  img_3: number('3').hidden(),
  img_2: number('2').hidden(),
  img_1: number('1').hidden(),
  img_begin: number('出发！').with({ size: 120 }).hidden(),
};
const score = (cy: number) => decor(image(art.notice).at(MID, cy, 560, 52));
const ends = { btn_exit: button('S', 'cream', '退出', 110).at(84, 76), btn_help: helpButton().at(688, 76) };

// ---- rowing
const round = { width: 240, height: 240 };
/** The game asks how far a finger is from them. */
const byMiddle = { pivot: [0.5, 0.5, true] };
export const dBGame1BtnShort = component(
  {},
  { ...decor(image(paddleSign).box(0, 0)), nameLab: text('middle', '', 'honey').at(120, 196, 200) },
  round,
);
export const dBGame1BtnLong = component(
  {},
  { ...decor(image(drum).box(20, 20)), nameLab: text('middle', '', 'petal').at(120, 206, 180) },
  round,
);
/** At the side of the boat, in the hand of whoever sits there. It turns about that. */
const oar = (rower: number) => {
  const held = 0.1;
  const { x, y, scale } = ROWING;
  return image(paddle)
    .with({ pivot: [0.5, held], scale: [0.52, 0.52] })
    .box(x + scale * ROWERS.places[rower] - paddle.width / 2, y + scale * ROWERS.hands - held * paddle.height);
};
export const dBGame1View = component(
  {},
  {
    bgLoader: scenery(),
    aniShow: holder(MID, 850),
    ...score(172),
    countLab: text('label', '', '#FFFFFF').at(MID, 172, 530),
    valueLab: text('reward', '0', 'honey').at(MID, 260, 300),
    img_bang: oar(0),
    img_bang2: oar(1),
    img_bang3: oar(2),
    btn_short: use(dBGame1BtnShort).with(byMiddle).box(540, 1080),
    btn_long: use(dBGame1BtnLong).with(byMiddle).box(210, 1080),
    ...ends,
    ...getReady,
  },
  SCREEN,
);

// ---- picking
/** Six of them fit into the basket. */
const PICTURE = 104;
export const dBGame2Item = buttonOf(
  {},
  {
    ...decor(card(0, 0, PICTURE, PICTURE)),
    iconLoader: loader(82).at(PICTURE / 2, 50),
    img_do: image(art.tickFace(true)).at(PICTURE - 22, PICTURE - 22),
  },
  { width: PICTURE, height: PICTURE },
);
/** The time runs from the middle to both ends, for which the game draws 375 on each side. */
const BAR = { y: 236, height: 30, width: 560 };
const half = (left: boolean) =>
  graph(1, BAR.height - 8, '#FF7699')
    .box(MID, BAR.y + 4)
    .with({ pivot: [left ? 1 : 0, 0, true], scale: [(BAR.width - 12) / 750, 1] });
export const dBGame2View = component(
  {},
  {
    bgLoader: scenery(),
    aniShow: holder(MID, 560),
    ...score(172),
    countLab: text('label', '', '#FFFFFF').at(MID, 172, 530),
    ...decor(image(art.barTrack(BAR.height)).box(MID - BAR.width / 2, BAR.y, BAR.width, BAR.height)),
    img_left: half(true),
    img_right: half(false),
    ...decor(panel(20, 330, 710, 210)),
    list: list(dBGame2Item, 'row', { align: 'center', selection: 'none', columnGap: 10, scroll: null }).box(
      30,
      376,
      690,
      120,
    ),
    ...series('item', 0, 10, (i) => use(dBGame2Item).at(MID + 138 * ((i % 5) - 2), 1000 + 146 * Math.floor(i / 5))),
    ...ends,
    ...getReady,
  },
  SCREEN,
);
