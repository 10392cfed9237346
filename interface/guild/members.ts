// The members, what their leaders do with them, and who waits to be one.
import { emptyBox } from '../../content/art/mailPictures';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { com_btn_1, head } from '../common';
import { buttonOf, component, decor, group, image, key, LEFT, list, rich, text, use } from '../dsl';
import { button, iconButton } from '../kit/buttons';
import { DIALOG, dialog, listDialog, longList, stall } from '../kit/frames';
import { SOFT } from '../kit/marks';
import { card, SCREEN } from '../kit/surfaces';
import { guildMemberItem } from './rows';

const MID = 375;

export const guildMemberView = component(
  {},
  stall(
    { theme: guild, hue: 'sky', full: true },
    key('CN_500'),
    { list: longList(guildMemberItem) },
    { btn_record: iconButton('diary', 76, key('CN_501')).at(MID, 1258) },
  ),
  SCREEN,
);

/** As many pages as buttons can be seen: the frame is as long as they are. */
export const guildMemberInfoView = component(
  { status: 5 },
  {
    ...dialog({ top: 260, height: 780, width: 710 }, key('CN_502')),
    info: use(guildMemberItem).box(44, 330),
    btn_add: button('L', 'leaf', key('CN_505'), 300).at(MID, 560),
    btn_set: button('L', 'leaf', key('CN_504'), 300).at(MID, 670),
    btn_give: button('L', 'cream', key('CN_503'), 300).at(MID, 780),
    btn_out: button('L', 'cream', key('CN_506'), 300).at(MID, 890),
    infoBox: group(['info', 'btn_give', 'btn_set', 'btn_add', 'btn_out']),
  },
  SCREEN,
);

const place = (i: number) => 430 + 132 * i;
const placeCard = (i: number) => card(110, place(i) - 58, 530, 118);
export const guildMemberSetView = component(
  {},
  {
    ...dialog({ top: 300, height: 500 }),
    ...decor(placeCard(0), placeCard(1), placeCard(2)),
    btn_1: button('M', 'leaf', '', 160).at(540, place(0)),
    btn_2: button('M', 'leaf', '', 160).at(540, place(1)),
    btn_3: button('M', 'leaf', '', 160).at(540, place(2)),
    nameLab_1: text('head', '', undefined, LEFT).at(140, place(0) - 16, 280),
    nameLab_2: text('head', '', undefined, LEFT).at(140, place(1) - 16, 280),
    nameLab_3: text('head', '', undefined, LEFT).at(140, place(2), 280),
    countLab_1: text('small', '', SOFT, LEFT).at(140, place(0) + 24, 200),
    countLab_2: text('small', '', SOFT, LEFT).at(140, place(1) + 24, 200),
  },
  SCREEN,
);

const title = (i: number) => 482 + 112 * i;
const titleCard = (i: number) => card(110, title(i) - 48, 530, 100);
const ordinary = (i: number) => text('label', '', SOFT, LEFT).at(134, title(i), 130);
const own = (i: number) => text('label', '', undefined, LEFT).at(290, title(i), 180);
const rename = (i: number) => button('M', 'leaf', '', 140).at(552, title(i));
export const guildMemberLevelSettingView = component(
  {},
  {
    ...dialog({ top: 300, height: 640 }),
    ...decor(titleCard(0), titleCard(1), titleCard(2), titleCard(3)),
    desLab1: text('small', key('CN_295'), SOFT, LEFT).at(134, 402, 140),
    desLab2: text('small', key('CN_296'), SOFT, LEFT).at(290, 402, 180),
    desLab_1: ordinary(0),
    desLab_2: ordinary(1),
    desLab_3: ordinary(2),
    desLab_4: ordinary(3),
    nameLab_1: own(0),
    nameLab_2: own(1),
    nameLab_3: own(2),
    nameLab_4: own(3),
    btn_1: rename(0),
    btn_2: rename(1),
    btn_3: rename(2),
    btn_4: rename(3),
  },
  SCREEN,
);

export const guildLogItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 124)),
    timeLab: text('tiny', '', SOFT, { ...LEFT, bold: false }).at(22, 26, 300),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(22, 42, 486, 66),
  },
  { width: 530, height: 128 },
);
export const guildLogView = component(
  {},
  listDialog(DIALOG.high, key('CN_501'), {
    list: list(guildLogItem, 'column', { selection: 'none' }).box(110, 290, 530, 796),
  }),
  SCREEN,
);

// ---- who would like to join
export const guildApplyItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 124)),
    head: use(head, { scale: [0.8, 0.8] }).box(24, 10),
    nameLab: text('label', '', undefined, LEFT).at(140, 58, 180),
    btn_2: use(com_btn_1, { scale: [0.8, 0.8] }).box(312, 30),
    btn_1: use(com_btn_1, { scale: [0.8, 0.8] }).box(476, 30),
  },
  { width: 662, height: 128 },
);
const stateTick = buttonOf(
  {},
  { ...decor(image(art.tickFace(false)).at(44, 44)), yesImg: image(art.tickFace(true)).at(44, 44) },
  { width: 88, height: 88 },
);
const state = {
  btn_state: use(stateTick).at(88, 1058),
  desLab: text('label', key('CN_292'), undefined, LEFT).at(134, 1058, 300),
};
// In the room that an empty list leaves.
const nobody = { noImg: image(emptyBox).at(MID, 400), noLab: text('label', key('CN_696'), SOFT).at(MID, 540, 500) };
export const guildApplyView = component(
  {},
  listDialog({ ...DIALOG.high, width: 710 }, key('CN_284'), {
    list: list(guildApplyItem, 'column', { selection: 'none' }).box(44, 290, 662, 716),
    ...state,
    stateBox: group(Object.keys(state)),
    ...nobody,
    noBox: group(Object.keys(nobody)),
  }),
  SCREEN,
);
