// What one host rewards: opening the game from its sidebar, and the game's icon on the desktop.

import { C, HUE } from '../content/art/colours';
import * as art from '../content/art/widgets';
import { buttonOf, component, decor, image, key, list, loader, text, use } from './dsl';
import { button } from './kit/buttons';
import { DIALOG, dialog } from './kit/frames';
import { cell, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

export const packageId = '8kbo8j8d';

const MID = 375;
const TOP = 230;
const [SIDEBAR, DESKTOP] = [0, 1];

export const ttSliderbarRewardItem = component({}, slot(120, ['iconImg', 'rewardLab']), { width: 120, height: 126 });
/** The first page of its controller is the open one. */
export const ttTabbutton = buttonOf(
  { c1: ['open', 'closed'] },
  {
    ...decor(image(art.tabFace).box(0, 0, 254, 66).on('c1', 0)),
    txt_tab: text('label', '')
      .at(127, 31, 220)
      .with({ color: C.dull, stroke: [5, '#EBD9B4'] })
      .on('c1', { color: [C.white, null], stroke: [HUE.leaf.rim, null] }),
  },
  { width: 254, height: 66 },
);
const press = (words: string, hue: 'leaf' | 'honey') => button('L', hue, words, 280).at(MID, TOP + 750);
const { iconImg, rewardLab } = slot(140, ['iconImg', 'rewardLab'], { x: MID - 70, y: TOP + 506 });

export const ttSiderbar = component(
  { show: ['sidebar', 'desktop'] },
  {
    ...dialog({ top: TOP, height: 830 }, key('CN_1040')),
    // Without tabs the picture goes up into their room.
    tabs: use(component({}, {}, { width: 520, height: 92 })).box(115, TOP + 62),
    tab_track: image(art.tabTrack).box(115, TOP + 62, 520, 76),
    tab_slider: use(ttTabbutton).box(121, TOP + 67),
    tab_desk: use(ttTabbutton).box(375, TOP + 67),
    imgLoader: loader(566, 260, undefined, { fill: 'scaleFree' }).box(92, TOP + 154),
    des2Lab: text('body', '从侧边栏进入游戏，每天都有礼物')
      .at(MID, TOP + 450, 540)
      .on('show', SIDEBAR),
    des3Lab: text('small', '', SOFT)
      .at(MID, TOP + 670, 500)
      .on('show', SIDEBAR),
    desLab: text('body', key('CN_1038'))
      .at(MID, TOP + 450, 540)
      .on('show', DESKTOP),
    rewardList: list(ttSliderbarRewardItem, 'row', { align: 'center', selection: 'none', columnGap: 24 })
      .box(115, TOP + 506, 520, 130)
      .on('show', SIDEBAR),
    ...decor(
      cell(140, 'honey')
        .box(MID - 70, TOP + 506)
        .on('show', DESKTOP),
    ),
    iconImg: iconImg.on('show', DESKTOP),
    rewardLab: rewardLab.on('show', DESKTOP),
    btn_look: press(key('CN_1039'), 'leaf').on('show', SIDEBAR),
    btn_get: press(key('CN_334'), 'honey').on('show', SIDEBAR),
    btn_add: press(key('CN_160'), 'leaf').on('show', DESKTOP),
    btn_get2: press(key('CN_334'), 'honey').on('show', DESKTOP),
  },
  SCREEN,
);

const low = DIALOG.middle.top;
export const ttTodesk = component(
  {},
  {
    ...dialog(DIALOG.middle, key('CN_1037'), { close: 'btnClose' }),
    ...decor(card(225, low + 90, 300, 220)),
    ...slot(140, ['iconImg', 'rewardLab'], { x: MID - 70, y: low + 124 }),
    desLab: text('body', key('CN_1038')).at(MID, low + 380, 520),
    btn_cancel: button('L', 'cream', key('CN_120')).at(235, low + 540),
    btn_add: button('L', 'leaf', key('CN_160')).at(515, low + 540),
    btn_get: button('L', 'honey', key('CN_334')).at(515, low + 540),
  },
  SCREEN,
);
