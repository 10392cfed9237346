// The house of the guild: what the guild is at the top, and below it the counter from which all its rooms are reached.

import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, FREE, graph, group, image, key, LEFT, loader, rich, text, use } from '../dsl';
import { button, faces, helpButton, onFace } from '../kit/buttons';
import { icon, plainBar, redPoint, SOFT } from '../kit/marks';
import { card, plate, SCREEN, stallBack, stallFront } from '../kit/surfaces';

const MID = 375;

// ---- buttons
/** What stands on the counter: its sign, and its name as a picture of words. */
const sign = (name: IconName) => ({
  ...decor(image(art.card).box(0, 0, 124, 118), icon(name, 84).at(62, 50)),
  nameLoader: loader(116, 34, undefined, { fill: 'none' }).at(62, 112),
});
const SIGN = { width: 124, height: 132 };
const dot = () => redPoint().box(104, -8).hidden();
export const guild_btn_member = buttonOf({}, sign('friends'), SIGN);
export const guild_btn_build = buttonOf({}, { ...sign('basket'), redPoint: dot() }, SIGN);
export const guild_btn_match = buttonOf({}, sign('cup'), SIGN);
export const guild_btn_shop = buttonOf({}, sign('stall'), SIGN);
export const guild_btn_setting = buttonOf({}, { ...sign('gear'), redPoint: dot() }, SIGN);

export const guild_btn_close = buttonOf(
  {},
  { iconLoader: loader(76, 84, undefined, { fill: 'none' }).at(44, 46) },
  { width: 88, height: 92 },
);
const BOARD = { width: 230, height: 84 };
export const guild_btn_notice = buttonOf(
  {},
  {
    ...faces('M', 'cream', 230),
    ...decor(onFace(icon('horn', 52).at(52, 36))),
    iconLoader: onFace(loader(130, 44, undefined, { fill: 'none' }).at(136, 36)),
  },
  BOARD,
);
export const guild_btn_rank = buttonOf(
  {},
  {
    ...faces('M', 'cream', 230),
    ...decor(onFace(icon('cup', 52).at(52, 36)), onFace(text('middle', key('CN_267')).at(140, 36, 140))),
    redPoint: redPoint().box(206, -6).hidden(),
  },
  BOARD,
);
/** The second page has the mark of what nobody has looked at yet. */
export const guildElectionBtn = component(
  { show: ['seen', 'new'] },
  {
    btn: button('M', 'honey', '', 170).at(90, 42),
    ...decor(redPoint().box(158, -4).on('show', 1)),
    timeBg: image(art.chip).at(90, 94, 130, 28),
    timeLab: text('tiny', '', '#FFFFFF').at(90, 94, 120),
  },
  { width: 180, height: 110 },
);

// ---- the card of the guild
const label = (x: number, y: number) => text('small', '', SOFT, FREE).box(x, y, 100, 30);
const value = (x: number, y: number, width: number) => text('label', '', undefined, LEFT).at(x, y + 15, width);
const card_own = {
  guildbg: loader(662, 300, undefined, { fill: 'none' }).box(44, 150),
  levelIcon: loader(104).at(106, 216),
  nameLab: text('head', '', undefined, { ...LEFT, autoSize: 'none' }).at(172, 196, 290),
  idLab: text('small', '', SOFT, LEFT).at(172, 236, 200),
  levelDes: text('small', key('CN_636'), SOFT, { align: 'right' }).at(624, 200, 140),
  levelLab: text('title', '', 'leaf').at(656, 200, 70),
  desLab11: label(72, 284),
  desLab12: value(150, 284, 190),
  desLab21: label(380, 284),
  desLab22: value(458, 284, 220),
  desLab31: label(72, 332),
  icon3: loader(38).at(204, 347),
  desLab32: value(230, 332, 130),
  desLab41: label(380, 332),
  icon4: loader(38).at(486, 347),
  desLab42: value(512, 332, 170),
  icon0: loader(44).at(92, 404),
  pb: plainBar(560, 32, 'leaf').box(120, 388),
  expLab: rich('tiny', '', undefined, { lines: 1, valign: 'middle', stroke: [4, '#FFF8E7'] }).at(400, 404, 500),
  nameRect: graph(300, 56).box(164, 168),
  posRect: graph(300, 48).box(372, 276),
};
const card_none = {
  noguildbg: loader(662, 300, undefined, { fill: 'none' }).box(44, 150),
  noguildLab: text('head', key('CN_572')).at(MID, 412, 560),
};
export const guildViewTop = component(
  {},
  {
    ...card_none,
    noGuildBox: group(Object.keys(card_none)),
    ...card_own,
    guildBox: group(Object.keys(card_own)),
  },
  SCREEN,
);

// ---- the counter
const COUNTER = 1000;
const signs = {
  btn_member: use(guild_btn_member).box(44, COUNTER),
  btn_build: use(guild_btn_build).box(178, COUNTER),
  btn_match: use(guild_btn_match).box(313, COUNTER),
  btn_shop: use(guild_btn_shop).box(447, COUNTER),
  btn_setting: use(guild_btn_setting).box(582, COUNTER),
};
const choice = (x: number) => card(x, 886, 323, 268);
const choices = {
  card_create: choice(44),
  card_add: choice(383),
  icon_create: icon('guild', 92).at(205, 946),
  icon_add: icon('friends', 92).at(545, 946),
  desLab_create: text('small', '', SOFT, { lines: 2, singleLine: false }).at(205, 1014, 280),
  desLab_add: text('small', '', SOFT, { lines: 2, singleLine: false }).at(545, 1014, 280),
  btn_create: button('M', 'sky', '', 220).at(205, 1096),
  btn_add: button('M', 'leaf', '', 220).at(545, 1096),
  btn_add_red: redPoint().box(642, 1052),
};
export const guildViewDown = component(
  {},
  {
    manLoader: loader(300, 320, undefined, { fill: 'none', valign: 'bottom' }).box(40, 640),
    bgLoader: loader(710, 250, undefined, { fill: 'none' }).box(20, 932),
    ...choices,
    noGuildBtns: group(Object.keys(choices)),
    ...signs,
    guildBtns: group(Object.keys(signs)),
    btn_election: use(guildElectionBtn).at(606, 530),
    btn_notice: use(guild_btn_notice).at(215, 1264),
    btn_rank: use(guild_btn_rank).at(535, 1264),
  },
  SCREEN,
);

export const guildView = component(
  {},
  {
    ...stallBack({ hue: 'sky' }),
    bg: loader(710, 1114, undefined, { fill: 'none' }).box(20, 76),
    ...stallFront({ hue: 'sky' }),
    ...plate(MID, 80, 320),
    ...decor(text('title', '公会', 'leaf').at(MID, 77, 260)),
    topBox: use(guildViewTop).box(0, 0),
    downBox: use(guildViewDown).box(0, 0),
    btn_close: use(guild_btn_close).at(688, 66),
    btn_help: helpButton().at(62, 62),
  },
  SCREEN,
);
