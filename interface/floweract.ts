// Rewards for all purchases together, and the well that gives water every day.
import { GIFT_SCENE, wellScene } from '../content/art/offerPictures';
import { shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { btn_showFlower } from './common';
import { component, decor, group, image, key, list, loader, rich, text, use } from './dsl';
import { button, pageArrows } from './kit/buttons';
import { DIALOG, dialog } from './kit/frames';
import { cell, chip, holder, icon, plainBar, SOFT, strip } from './kit/marks';
import { slot } from './kit/slots';
import { SCREEN } from './kit/surfaces';

/**
 * Builds two dialogs and the small pieces they need: one with a showpiece, a progress bar and a
 * row of rewards for purchases, the other with a well, a count of water and a button to take it.
 * In both, heights are offsets from the top of the frame, so moving the frame carries its contents
 * along. Labels given a key have their words from the start, the empty ones are filled by the
 * game.
 */
const MID = 375;

/** The points that come with purchases. */
export const fa_rp = component({}, decor(icon('medal', 60).box(0, 0)), { width: 60, height: 60 });
/**
 * The x of 10 centres the 110 wide slot in the 130 wide item, and must match the cells behind it.
 */
const { iconLoader, countLab } = slot(110, ['iconLoader', 'countLab'], { x: 10 });
/**
 * Status changes nothing but the cell: sand for common, petal for high.
 */
export const flowerActItem = component(
  { status: ['common', 'high'] },
  {
    ...decor(cell(110, 'sand').box(10, 0).on('status', 0), cell(110, 'petal').box(10, 0).on('status', 1)),
    iconLoader,
    countLab,
    nameLab: text('tiny').at(65, 136, 132),
  },
  { width: 130, height: 156 },
);

const TOP = 150;
/**
 * The picture starts here, below the title; the rest of the page down to the list is measured from
 * it.
 */
const SCENE = TOP + 64;
/**
 * Light, picture and show share one centre: iconLoader starts at SCENE + 102 and is 240 high, so
 * its middle is SCENE + 222 like the others. The light comes before them to stay behind.
 */
export const flowerActView = component(
  {},
  {
    ...dialog({ top: TOP, height: 930, width: 650 }, key('CN_367')),
    redLoader: loader(GIFT_SCENE.width, GIFT_SCENE.height).box(74, SCENE),
    ...decor(image(shine).at(MID, SCENE + 222, 420, 420)),
    iconLoader: loader(240).box(MID - 120, SCENE + 102),
    show: holder(MID, SCENE + 222),
    ...strip(MID, SCENE + 40, 480),
    desLab: text('small', '', '#FFFFFF').at(MID, SCENE + 39, 450),
    ...pageArrows(301, SCENE + 200, 76),
    btn_flower: use(btn_showFlower).at(612, SCENE + 336),
    pb: plainBar(470, 40, 'honey').box(176, SCENE + 434),
    rpIcon: use(fa_rp).at(132, SCENE + 452),
    valueLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(411, SCENE + 453, 440),
    list: list(flowerActItem, 'row', { align: 'center', selection: 'none', columnGap: 14 }).box(
      80,
      SCENE + 512,
      590,
      170,
    ),
    btn_go: button('L', 'cream', key('CN_369'), 250).at(225, TOP + 842),
    btn_do: button('L', 'honey', key('CN_334'), 250).at(525, TOP + 842),
  },
  SCREEN,
);

/**
 * Taken from the frame itself, so a change to the middle dialog cannot leave the contents behind.
 */
const WATER = DIALOG.middle.top;
/**
 * countBox groups the number alone; the plate and the drop are decoration and stay outside it.
 */
export const waterDailyView = component(
  {},
  {
    ...dialog(DIALOG.middle, key('CN_109')),
    ...decor(image(wellScene).box(102, WATER + 66)),
    // Beside the well, where it hides nothing.
    ...chip(194, WATER + 90, 160),
    dayLab: text('tiny', key('CN_376'), '#FFFFFF').at(194, WATER + 89, 140),
    desLab: text('small', key('CN_375'), SOFT).at(MID, WATER + 386, 540),
    ...decor(image(art.counterPlate(true)).at(MID, WATER + 328, 190, 50), icon('drop', 56).at(MID - 62, WATER + 324)),
    countLab: text('head', '').at(MID + 24, WATER + 326, 120),
    countBox: group(['countLab']),
    txt_time: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(MID, WATER + 430, 540),
    btn_get: button('L', 'leaf', key('CN_334'), 260).at(MID, WATER + 514),
    txt_tip: text('small', '', SOFT).at(MID, WATER + 582, 540),
  },
  SCREEN,
);
