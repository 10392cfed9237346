// The greenhouse of the guild: pots in which flowers grow without water.
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { component, decor, graph, image, key, LEFT, list, loader, rich, text } from '../dsl';
import { button, pageArrows, roundButton } from '../kit/buttons';
import { dialog, stall } from '../kit/frames';
import { groove, icon, SOFT } from '../kit/marks';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
/** The middles of the pots lie at 171, 375 and 579, and at 462 and 882: an effect plays there. */
const CELL = { width: 204, height: 420 };
const [LOCKED, OPENABLE, EMPTY, GROWING] = [0, 1, 2, 3];
const POT = 262;

export const guildPlantItem = component(
  { status: ['locked', 'openable', 'empty', 'growing'], canUp: ['yes', 'no'] },
  {
    portLoader: loader(150, 132).at(102, POT),
    flowerLoader: loader(184, 142).at(104, 168).on('status', GROWING),
    ...decor(icon('lock', 64).at(102, 176).on('status', LOCKED)),
    // On the pot, as on a label.
    nameLab: text('name', '', 'moss').at(102, 254, 124).on('status', GROWING),
    timeLab: text('tiny', '', 'moss').at(102, 286, 110).on('status', GROWING),
    // On the edge of the shelf.
    ...decor(image(art.groove(36, 'cream')).at(102, 336, 188, 36).on('status', [LOCKED, EMPTY, GROWING])),
    desLab: text('tiny', '').at(102, 336, 176).on('status', LOCKED),
    countLab: rich('tiny', '', undefined, { lines: 1, valign: 'middle' })
      .at(102, 336, 176)
      .on('status', [EMPTY, GROWING]),
    // Over the words, or they would keep the taps.
    rect: graph(CELL.width, 270).box(0, 60),
    btn_unlock: button('M', 'leaf', '', 150).at(102, 352).on('status', OPENABLE),
    btn_up: button('S', 'honey', '', 120).at(102, 390).on('status', [EMPTY, GROWING]),
  },
  CELL,
);
export const guildPlantView = component(
  {},
  stall(
    { theme: guild, hue: 'leaf' },
    key('CN_697'),
    {
      bgLoader: loader(690, 1080, undefined, { fill: 'scaleFree' }).box(26, 110, 698, 1080),
      pLoader1: loader(400, 72, undefined, { fill: 'scaleFree' }).box(56, 174, 190, 58),
      pLoader2: loader(400, 72, undefined, { fill: 'scaleFree' }).box(260, 174, 436, 58),
      iconImg: loader(46).at(88, 196),
      countLab: text('label', '', undefined, LEFT).at(120, 197, 116),
      desLab: text('small', key('CN_700'), SOFT).at(478, 197, 410),
      list: list(guildPlantItem, 'page', { columns: 3, lines: 2, columnGap: 0, lineGap: 0, selection: 'none' }).box(
        69,
        252,
        612,
        840,
      ),
      ...pageArrows(323, 672),
    },
    {
      btn_help: roundButton(60, 'cream', 'help').at(84, 1262),
      btn_do: button('L', 'cream', key('CN_699'), 250).at(260, 1262),
      btn_get: button('L', 'leaf', key('CN_698'), 250).at(530, 1262),
      rect: graph(SCREEN.width, SCREEN.height, '#2B2118', 0.55).box(0, 0).hidden(),
    },
  ),
  SCREEN,
);

const UP = { top: 360, height: 610 };
const level = (x: number) => ({
  pot: loader(150, 132).at(x, UP.top + 186),
  name: text('head', '', 'leaf').at(x, UP.top + 98, 200),
});
const line = (x: number, row: number) =>
  rich('small', '', undefined, { lines: 1, valign: 'middle' }).at(x, UP.top + 286 + row * 38, 232);
const [now, next] = [level(224), level(526)];
export const guildPlantingUpgradeView = component(
  {},
  {
    ...dialog(UP, key('CN_106'), { title: 'desLab' }),
    ...decor(card(100, UP.top + 68, 248, 300), card(402, UP.top + 68, 248, 300)),
    loader1: now.pot,
    loader2: next.pot,
    lvLab1: now.name,
    lvLab2: next.name,
    ...decor(image(art.markSign('right', 44, '#8A5527')).at(MID, UP.top + 218)),
    desLab11: line(224, 0),
    desLab12: line(224, 1),
    desLab21: line(526, 0),
    desLab22: line(526, 1),
    ...groove(MID - 80, UP.top + 396, 160, 54),
    costIcon: loader(44).at(MID - 40, UP.top + 422),
    costLab: text('label', '', undefined, LEFT).at(MID - 8, UP.top + 423, 80),
    btn_up: button('L', 'leaf', key('CN_642'), 280).at(MID, UP.top + 522),
  },
  SCREEN,
);
