// The fair's wheel, with its prizes, what was won, and the choice; and the draw of ten prizes.
import { WHEEL_FAIR, wheelFace, wheelFair, wheelPointer, wheelRim, wheelStand } from '../content/art/luckPictures';
import { shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { btn_recharge2 } from './common';
import { buttonOf, component, decor, graph, image, key, list, loader, series, text, use } from './dsl';
import { button, faces, helpButton, onFace } from './kit/buttons';
import { clock } from './kit/controls';
import { DIALOG, dialog, listDialog, stall } from './kit/frames';
import { cell, holder, icon, SOFT } from './kit/marks';
import { recordRow } from './kit/people';
import { slot } from './kit/slots';
import { SCREEN } from './kit/surfaces';

/**
 * Builds the screens of a prize wheel with its help, choice and record dialogs, and a second game
 * that draws from ten prizes set in a ring. What moves or changes later is driven from outside, by
 * child names and controller pages. The wheel's prizes are children of one component, so turning
 * it carries them all, while the pointer belongs to the screen and stays put. The help and gift
 * dialogs share one helper that places the tiles to choose from.
 */
const MID = 375;

// ---- the wheel
const FACE = wheelFace.width;
/** Things lie round the middle and turn with it: each stands upright when it is at the top. */
const round = (i: number, radius: number) => {
  // Eighths of a circle, clockwise from the top; y grows downwards, hence the minus before the
  // cosine. With radius 190, i = 0 lies 190 above the middle and i = 2 lies 190 to its right.
  const angle = (i * Math.PI) / 4;
  return [FACE / 2 + radius * Math.sin(angle), FACE / 2 - radius * Math.cos(angle)] as const;
};
/**
 * The same eighth in degrees, about the item's own middle; another number of prizes needs this and
 * the angle in round changed together.
 */
const turned = (i: number) => ({ pivot: [0.5, 0.5], rotation: 45 * i });
/**
 * Names count from 1 but places from 0, so iconLoader1 is at the top and iconLoader3 a quarter
 * turn on.
 */
export const luckTurnTable = component(
  {},
  {
    ...decor(image(wheelFace).box(0, 0)),
    ...series('iconLoader', 1, 8, (i) =>
      loader(96)
        .at(...round(i, 190))
        .with(turned(i)),
    ),
    ...series('countLab', 1, 8, (i) =>
      text('label', '', '#FFFFFF', { stroke: [6, '#7A4B3A'] })
        .at(...round(i, 122), 108)
        .with(turned(i)),
    ),
  },
  { width: FACE, height: FACE },
);

/** As a button with words of its own name. */
export const btn_turnRecordBtn = buttonOf(
  {},
  { ...faces('S', 'cream', 150), desLab: onFace(text('name', key('CN_2091')).at(75, 24, 126)) },
  { width: 150, height: 56 },
);

/**
 * 126 less 26 is 100, the y at which luckTurnView puts the wheelFair picture; if that picture
 * moves, this has to follow.
 */
const HUB = 126 + WHEEL_FAIR.middle - 26;
/**
 * The pivot in the middle of itemPanel makes it turn about the hub and not about a corner. btn_do
 * and the time strip share the centre (375, 1262) and no page parts them, so the caller decides
 * which is seen.
 */
export const luckTurnView = component(
  {},
  stall(
    { hue: 'honey' },
    key('CN_2082'),
    {
      rect: graph(SCREEN.width, SCREEN.height).box(0, 0),
      ...decor(
        image(wheelFair).box(32, 100),
        image(wheelStand).box(MID - 230, HUB + 244),
        image(wheelRim).box(MID - 330, HUB - 330),
      ),
      itemPanel: use(luckTurnTable)
        .at(MID, HUB)
        .with({ pivot: [0.5, 0.5] }),
      aniShow: holder(MID, HUB),
      ...decor(image(wheelPointer).at(MID, HUB - 296), image(art.notice).at(MID, 1140, 520, 36)),
      limitLab: text('sign', key('CN_2086'), '#FFFFFF').at(MID, 1140, 490),
    },
    {
      helpBtn: helpButton().at(76, 172),
      btn_record: use(btn_turnRecordBtn).at(620, 172),
      btn_do: use(btn_recharge2)
        .with({ scale: [1.2, 1.2], pivot: [0.5, 0.5] })
        .at(MID, 1262),
      timeBg: image(art.notice).at(MID, 1262, 380, 36),
      timeLab: text('label', '', '#FFFFFF').at(MID, 1262, 350),
    },
  ),
  SCREEN,
);

// ---- what it holds
export const luckTurnItem = component(
  { show: ['flower', 'thing', 'owned'], choose: ['no', 'yes'] },
  {
    ...decor(image(shine).at(56, 56, 200, 200).on('choose', 1)),
    ...slot(112, ['qualityImg', 'iconLoader', 'countLab']),
    ...decor(image(art.tickFace(true)).at(98, 14).on('choose', 1)),
    img_get: loader(112, 36).at(56, 96).on('show', 2),
  },
  { width: 112, height: 120 },
);

const HELP = { top: 180, height: 950, width: 690 };
/** Of the eight prizes, four to a row. */
const shelf = (i: number) => ({ x: 76 + 158 * (i % 4), y: HELP.top + 130 + 196 * Math.floor(i / 4) });
/**
 * Called anew for each series and used for one child at a time, so names can run in order while
 * icon and count share the corner from shelf: for i = 5, x 234 and y 506.
 */
const prize = (i: number) => slot(124, ['iconLoader', 'countLab'], shelf(i));
/** Those that one can choose from lie side by side. */
const choices = (y: number, size: number, columns: number) =>
  series('reward', 1, 7, (i) => {
    const [row, gap] = [Math.floor(i / columns), 112 * size + 12];
    // The last row may be short: with four columns, row 1 has 7 - 4 = 3. The 7 must match the
    // count given to series.
    const count = Math.min(columns, 7 - row * columns);
    // Centres each row by its own count; the 6 is half the gap of 12. At size 1 the first row
    // starts at 375 - 248 + 6 = 133, the second at 375 - 186 + 6 = 195.
    return use(luckTurnItem)
      .with({ scale: [size, size] })
      .box(MID + gap * ((i % columns) - count / 2) + 6, y + row * (128 * size + 12));
  });
export const luckTurnHelpView = component(
  {},
  {
    ...dialog(HELP, key('Title_002')),
    desLab2: text('label', key('CN_2084')).at(MID, HELP.top + 92, 600),
    ...decor(...Array.from({ length: 8 }, (_, i) => cell(124, i % 2 ? 'sand' : 'honey').box(shelf(i).x, shelf(i).y))),
    ...series('iconLoader', 1, 8, (i) => prize(i).iconLoader),
    ...series('countLab', 1, 8, (i) => prize(i).countLab),
    ...series('rateLab', 1, 8, (i) => text('label', '', 'honey').at(shelf(i).x + 62, shelf(i).y + 150, 140)),
    desLab3: text('label', key('CN_2085')).at(MID, HELP.top + 544, 600),
    ...choices(HELP.top + 580, 1, 4),
    desLab1: text('small', key('CN_2083'), SOFT).at(MID, HELP.top + 884, 620),
  },
  SCREEN,
);

const GIFT = { top: 350, height: 620, width: 650 };
export const luckTurnGiftView = component(
  {},
  {
    ...dialog(GIFT, key('CN_2089')),
    desLab: text('label', key('CN_2090')).at(MID, GIFT.top + 104, 580),
    ...choices(GIFT.top + 164, 1.1, 4),
    btn_ok: button('L', 'leaf', key('CN_334'), 260).at(MID, GIFT.top + 520),
  },
  SCREEN,
);

export const luckTurnRecordItem = recordRow(530);
export const luckTurnRecordView = component(
  {},
  listDialog(DIALOG.high, key('CN_2091'), {
    desLab: text('small', key('CN_2093'), SOFT).at(MID, 316, 520),
    list: list(luckTurnRecordItem, 'column', { selection: 'none', lineGap: 8 }).box(110, 350, 530, 736),
  }),
  SCREEN,
);

// ---- the draw
const DRAW = 150;
/**
 * Made once and taken apart by name, so that luckDrawItem can slip the lamp between the quality
 * picture and the icon.
 */
const drawn = slot(DRAW, ['qualityImg', 'iconLoader', 'countLab']);
/**
 * On page lit the honey cell covers qualityImg, which has no page of its own; on page won a pale
 * sheet lies over icon and count, with img_get on top. The covering rests on the order of the
 * parts.
 */
export const luckDrawItem = component(
  { show: ['open', 'lit', 'won'] },
  {
    ...decor(
      image(shine)
        .at(DRAW / 2, DRAW / 2, 270, 270)
        .on('show', 1),
      cell(DRAW, 'sand').box(0, 0),
    ),
    qualityImg: drawn.qualityImg,
    // The lamp: brighter than any quality.
    ...decor(
      cell(DRAW, 'honey').box(0, 0).on('show', 1),
      image(art.softLight)
        .at(DRAW / 2, DRAW / 2, 250, 250)
        .on('show', 1),
    ),
    iconLoader: drawn.iconLoader,
    countLab: drawn.countLab,
    ...decor(
      graph(DRAW - 18, DRAW - 18, '#FFF8E7', 0.62)
        .box(9, 9)
        .with({ radius: 28 })
        .on('show', 2),
    ),
    img_get: loader(124, 48)
      .at(DRAW / 2, DRAW / 2)
      .on('show', 2),
  },
  { width: DRAW, height: DRAW + 8 },
);
/** Four wide and three high, one after the other by the clock: the middle is free. */
const RING = [...[0, 1, 2, 3].map((x) => [x, 0]), [3, 1], ...[3, 2, 1, 0].map((x) => [x, 2]), [0, 1]];
/**
 * A step is 150 of tile and 10 of gap; four columns run from 60 to 690, centred on MID.
 */
const PLACE = { x: 60, y: 440, step: 160 };
const MIDDLE = PLACE.y + PLACE.step + DRAW / 2;
/**
 * item0 to item9 follow RING, so lighting them by rising number runs clockwise and item9 ends next
 * to item0. item5, at [3, 2], gets x 540 and y 760. Page 1 puts desLab2 where page 0 has the cost.
 */
export const luckDrawView = component(
  { status: ['open', 'finished'] },
  stall(
    { hue: 'petal' },
    key('funName_88'),
    {
      bgLoader: loader(686, 1084).box(32, 100),
      ...clock(MID, 238, ['timeLab'], 260),
      desLab: text('head', key('CN_2251'), 'petal').at(MID, 320, 620),
      ...decor(image(art.panel).box(42, PLACE.y - 20, 666, 3 * PLACE.step + 44)),
      ...series('item', 0, 10, (i) =>
        use(luckDrawItem).box(PLACE.x + RING[i][0] * PLACE.step, PLACE.y + RING[i][1] * PLACE.step),
      ),
      ...decor(
        image(shine).at(MID, MIDDLE - 16, 260, 260),
        icon('gift4', 136).at(MID, MIDDLE - 22),
        image(art.notice)
          .at(MID, MIDDLE + 66, 150, 36)
          .on('status', 0),
      ),
      costIcon: loader(40)
        .at(MID - 30, MIDDLE + 64)
        .on('status', 0),
      costLab: text('label', '', '#FFFFFF')
        .at(MID, MIDDLE + 65, 80)
        .on('status', 0),
      desLab2: text('label', key('CN_2252'), 'leaf')
        .at(MID, MIDDLE + 66, 290)
        .on('status', 1),
      present: holder(MID, MIDDLE - 22),
    },
    { btn_do: button('L', 'honey', key('CN_2050'), 300).at(MID, 1260).on('status', 0) },
  ),
  SCREEN,
);
