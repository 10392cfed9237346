// Boxes in which the members put flowers for each other.
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { head } from '../common';
import { buttonOf, component, decor, group, image, key, LEFT, list, loader, RIGHT, rich, text, use } from '../dsl';
import { button, faces, onFace, pageArrows, roundButton } from '../kit/buttons';
import { picker } from '../kit/controls';
import { DIALOG, dialog, listDialog, stall } from '../kit/frames';
import { cell, emptyNote, groove, icon, SOFT } from '../kit/marks';
import { recordRow } from '../kit/people';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const WIDTH = 662;

// ---- the player's own boxes
const BOX = { width: 156, height: 176 };
const [LOCKED, OPENABLE, EMPTY, ON_SHELF, EMPTIED, FINISHED, REWARD] = [0, 1, 2, 3, 4, 5, 6];
export const guildFlowerShareItem = component(
  { status: ['locked', 'openable', 'empty', 'on the shelf', 'emptied today', 'finished today', 'reward'] },
  {
    ...decor(
      image(art.softLight).at(78, 80, 170, 170).on('status', REWARD),
      image(art.soldCard).box(0, 0, BOX.width, BOX.height).on('status', [LOCKED, EMPTIED, FINISHED]),
      image(art.card).box(0, 0, BOX.width, BOX.height).on('status', [OPENABLE, EMPTY, ON_SHELF, REWARD]),
    ),
    lockImg: icon('lock', 68).at(78, 70).on('status', [LOCKED, OPENABLE]),
    addImg: image(art.roundFace(60, 'leaf', 'plus'))
      .at(78, 78)
      .on('status', EMPTY),
    iconImg: loader(92).at(78, 68).on('status', ON_SHELF),
    countLab: rich('name', '', undefined, { lines: 1, valign: 'middle' }).at(78, 142, 140).on('status', ON_SHELF),
    rewardImg: icon('gift', 96).at(78, 72).on('status', REWARD),
    ...decor(
      image(art.tickFace(true)).at(78, 70).on('status', FINISHED),
      icon('hourglass', 66).at(78, 70).on('status', EMPTIED),
      text('small', '明天领取', SOFT).at(78, 142, 140).on('status', FINISHED),
      text('small', '明天再来', SOFT).at(78, 142, 140).on('status', EMPTIED),
      text('small', '放花', SOFT).at(78, 142, 140).on('status', EMPTY),
      text('name', key('CN_334'), 'leaf').at(78, 142, 140).on('status', REWARD),
      text('small', '未开放', SOFT).at(78, 142, 140).on('status', LOCKED),
    ),
    costIcon: loader(36).at(44, 140).on('status', OPENABLE),
    costLab: text('name', '', undefined, LEFT).at(68, 141, 80).on('status', OPENABLE),
  },
  BOX,
);

// ---- the boxes of the others
const FLOWER = { width: 112, height: 124 };
export const guildFlowerShareItemFlower = component(
  {},
  {
    ...decor(cell(96).box(8, 0)),
    flowerImg: loader(68).at(56, 44),
    countLab: text('tiny', '').at(56, 110, 110),
  },
  FLOWER,
);
const flower = (i: number) => use(guildFlowerShareItemFlower).box(206 + i * 112, 14);
export const guildFlowerShareListItem = component(
  {},
  {
    ...decor(card(0, 0, WIDTH, 148)),
    head: use(head, { scale: [0.8, 0.8] }).box(56, 12),
    nameLab: text('name', '', undefined).at(100, 120, 186),
    flower1: flower(0),
    flower2: flower(1),
    flower3: flower(2),
    flower4: flower(3),
  },
  { width: WIDTH, height: 152 },
);
const OWN = 206;
const own = (i: number) => use(guildFlowerShareItem).box(44 + i * (BOX.width + 12.6), OWN);
export const guildFlowerShareView = component(
  {},
  stall(
    { theme: guild, hue: 'petal', full: true },
    key('CN_419'),
    {
      desLab1: text('label', key('CN_461'), 'petal').at(MID, 178, 400),
      box1: own(0),
      box2: own(1),
      box3: own(2),
      box4: own(3),
      lineLoader: loader(500, 6).at(MID, OWN + 200),
      desLab2: text('small', '').at(MID, OWN + 230, 600),
      list: list(guildFlowerShareListItem, 'column', { selection: 'none' }).box(44, OWN + 258, WIDTH, 1182 - OWN - 258),
      noBox: emptyNote('大家还没有分享鲜花').at(MID, 760),
    },
    {
      btn_help: roundButton(60, 'cream', 'help').at(84, 1262),
      count_bg: image(art.groove(54, 'cream')).box(136, 1235, 300, 54),
      countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(272, 1262, 240),
      btn_speed: roundButton(60, 'leaf', 'plus').at(424, 1262),
      btn_record: button('M', 'cream', key('CN_467'), 190).at(590, 1260),
    },
  ),
  SCREEN,
);

// ---- one box: what to put in, and how much it holds
const BAG = { top: 180, height: 980, width: 690 };
export const guildFlowerShareSettingItem = component(
  {},
  { ...slot(132, ['iconImg', 'countLab']) },
  { width: 132, height: 138 },
);
const up = {
  up_sheet: card(70, BAG.top + 806, 610, 126),
  iconImg: loader(44).at(414, BAG.top + 866),
  countLab: text('label', '', undefined, LEFT).at(440, BAG.top + 867, 70),
  btn_up: button('M', 'honey', key('CN_459'), 150).at(584, BAG.top + 866),
};
export const guildFlowerShareSettingView = component(
  {},
  {
    ...dialog(BAG, key('CN_209')),
    list: list(guildFlowerShareSettingItem, 'page', {
      columns: 4,
      lines: 4,
      columnGap: 16,
      lineGap: 14,
      selection: 'none',
    }).box(87, BAG.top + 80, 576, 594),
    ...pageArrows(105, BAG.top + 738),
    pageLab: text('label').at(MID, BAG.top + 738, 120),
    ...up,
    upBox: group(Object.keys(up)),
    desLab: text('small', key('CN_460'), SOFT, { ...LEFT, lines: 2, valign: 'middle' }).at(98, BAG.top + 866, 276),
  },
  SCREEN,
);

// ---- how many are put up
const PUT = { top: 320, height: 710 };
const amount = picker(PUT.top + 352, ['btn_sub', 'buyLab', 'btn_add', 'maxLab'], MID);
export const guildFlowerShareInfoView = component(
  {},
  {
    ...dialog(PUT, '', { title: 'nameLab' }),
    ...decor(cell(150).at(MID, PUT.top + 154)),
    flowerIcon: loader(104).at(MID, PUT.top + 146),
    countLab: text('name', '', '#FFFFFF', { ...RIGHT, stroke: [5, '#6E5140'] }).at(MID + 64, PUT.top + 208, 120),
    desLab1: text('label', key('CN_629'), SOFT).at(MID, PUT.top + 270, 300),
    ...amount,
    ...groove(150, PUT.top + 456, 450, 74),
    desLab2: text('label', key('CN_630'), SOFT, LEFT).at(180, PUT.top + 492, 160),
    rewardIcon: loader(54).at(420, PUT.top + 492),
    rewardLab: text('head', '', undefined, LEFT).at(456, PUT.top + 493, 120),
    btn_cancel: button('L', 'cream', key('CN_487'), 230).at(245, PUT.top + 618),
    btn_sure: button('L', 'leaf', key('CN_655'), 230).at(505, PUT.top + 618),
  },
  SCREEN,
);

// ---- one more time
export const guildVideoBtn = buttonOf(
  {},
  {
    ...faces('L', 'leaf', 250),
    ...decor(onFace(icon('video', 50).at(48, 44))),
    title: onFace(text('middle', '', 'leaf').at(144, 44, 170)),
  },
  { width: 250, height: 96 },
);
export const guildFlowerShareSpeedView = component(
  {},
  {
    ...dialog({ ...DIALOG.low, height: 340 }, '多拿一次'),
    desLab: rich('body', '', undefined, { lines: 2, valign: 'middle' }).at(MID, DIALOG.low.top + 120, 500),
    cancelBtn: button('L', 'cream', key('CN_120'), 230).at(235, DIALOG.low.top + 248),
    videoBtn: use(guildVideoBtn).at(515, DIALOG.low.top + 248),
    btn_buy: button('L', 'sky', key('CN_119'), 250).at(515, DIALOG.low.top + 248),
  },
  SCREEN,
);

// ---- who took what
export const guildFlowerShareLogItem = recordRow(560);
export const guildFlowerShareLogView = component(
  {},
  listDialog({ ...DIALOG.high, width: 640 }, key('CN_467'), {
    desBg: image(art.groove(46)).at(MID, DIALOG.high.top + 88, 480, 46),
    desLab: text('small', key('CN_684'), SOFT).at(MID, DIALOG.high.top + 88, 440),
    list: list(guildFlowerShareLogItem, 'column', { selection: 'none' }).box(95, DIALOG.high.top + 126, 560, 738),
    list_empty: emptyNote('有人拿走你的花，会记在这里').at(MID, 640).hidden(),
  }),
  SCREEN,
);
