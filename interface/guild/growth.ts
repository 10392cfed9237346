// What leaders run the guild by, the way to its next level, and who leads it next.
import { guild } from '../../content/art/themes/guild';
import { buttonOf, component, decor, FREE, group, key, LEFT, loader, rich, text } from '../dsl';
import { button, helpButton } from '../kit/buttons';
import { clock } from '../kit/controls';
import { dialog, longList, stall } from '../kit/frames';
import { cell, emptyNote, icon, plainBar, redPoint, SOFT } from '../kit/marks';
import { card, panel, SCREEN, titlePlate, well } from '../kit/surfaces';
import { guildElectionItem } from './rows';

const MID = 375;

// ---- settings
const ENTRY = { width: 662, height: 112 };
export const guildSettingItem = buttonOf(
  {},
  {
    ...decor(card(0, 0, ENTRY.width, 104)),
    iconImg: loader(76).at(70, 50),
    nameLab: text('head', '', undefined, LEFT).at(136, 50, 400),
    ...decor(text('head', '›', SOFT).at(620, 46, 40)),
    redPoint: redPoint().box(636, -6),
  },
  ENTRY,
);
export const guildSettingView = component(
  {},
  stall({ theme: guild, hue: 'sky' }, key('CN_283'), { list: longList(guildSettingItem) }),
  SCREEN,
);

// ---- another leader
export const guildElectionView = component(
  {},
  stall(
    { theme: guild, hue: 'sky' },
    key('CN_239'),
    {
      list: longList(guildElectionItem, 210),
      list_empty: emptyNote('还没有人参选，谁来照看公会？').at(MID, 640).hidden(),
    },
    {
      ...clock(MID, 168, ['timeLab']),
      btn_do: button('L', 'leaf', '', 300).at(MID, 1264),
      btn_help: helpButton().at(62, 62),
    },
  ),
  SCREEN,
);

// ---- the next level
const name = (y: number, words: string) => text('label', words, undefined, LEFT).at(140, y, 150);
const after = { reward_bg: well(110, 806, 530, 112) };
const reward = {
  rewardImg2: loader(48).at(360, 862),
  rewardDes: text('label', key('CN_476'), undefined, FREE).box(200, 844, 110, 36),
  rewardCountLab: text('label', '', undefined, FREE).box(400, 844, 60, 36),
};
export const guildLevelUpView = component(
  {},
  {
    ...dialog({ top: 180, height: 930 }, key('CN_286')),
    ...decor(icon('guild', 100).at(MID, 280)),
    levelDes: text('label', key('CN_636'), SOFT).at(MID, 344, 300),
    levelLab: text('title', '', 'leaf').at(MID, 386, 300),
    ...decor(well(110, 474, 530, 214)),
    desLab1: text('head', key('CN_635')).at(MID, 450, 400),
    expDes: name(522, key('CN_637')),
    expPb: plainBar(320, 32, 'leaf').box(296, 506),
    expLab: rich('tiny', '', undefined, { lines: 1, valign: 'middle', stroke: [4, '#FFF8E7'] }).at(456, 522, 300),
    moneyDes: name(582, key('CN_272')),
    moneyLoader: loader(42).at(318, 582),
    moneyLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(348, 582, 260),
    countDes: name(642, key('CN_638')),
    nowCountLab: text('label').at(330, 642, 70),
    ...decor(text('label', '→', SOFT).at(392, 642, 40)),
    nextCountLab: text('label', '', '#3F8F5A').at(454, 642, 70),
    desLab2: text('head', key('CN_640')).at(MID, 780, 400),
    ...after,
    ...reward,
    rewardLab: rich('small', '', SOFT, { lines: 1, valign: 'middle' }).at(MID, 940, 530),
    rewardBox: group([...Object.keys(after), ...Object.keys(reward)]),
    stateBox: group(['rewardLab']),
    btn_up: button('L', 'leaf', key('CN_642'), 280).at(MID, 1024),
  },
  SCREEN,
);

export const guildLevelUpTipView = component(
  {},
  {
    bg: panel(70, 420, 610, 500),
    ...titlePlate(MID, 420, 280, key('CN_286')),
    desLab1: text('body', key('CN_646')).at(MID, 518, 540),
    ...decor(well(190, 560, 370, 88)),
    iconImg: loader(54).at(280, 602),
    countLab: text('head', '', undefined, LEFT).at(326, 602, 200),
    desLab2: text('small', key('CN_647'), SOFT).at(MID, 686, 540),
    timeLab: text('small', '', SOFT).at(MID, 728, 540),
    btn_cancel: button('L', 'cream', key('CN_120'), 230).at(235, 826),
    btn_sure: button('L', 'leaf', key('CN_119'), 230).at(515, 826),
  },
  SCREEN,
);

export const guildLevelUpRewardView = component(
  {},
  {
    ...dialog({ top: 300, height: 700 }, key('CN_287')),
    ...decor(cell(150, 'sky').at(MID, 460)),
    rewardimg: loader(100).at(MID, 454),
    desLab: text('label', key('CN_2262'), undefined, FREE).box(250, 566, 110, 36),
    iconImg: loader(46).box(370, 560),
    countLab: text('head', '', undefined, FREE).box(424, 564, 60, 40),
    countLab2: text('label', '', SOFT).at(MID, 660, 500),
    timeLab: text('label', '', '#3F8F5A').at(MID, 716, 500),
    rewardLab: text('small', key('CN_647'), SOFT).at(MID, 768, 540),
    btn_sure: button('L', 'leaf', '', 280).at(MID, 872),
  },
  SCREEN,
);
