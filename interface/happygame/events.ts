// The small games that go with an event: the hubs from which they start, what they bring, and who plays best.
import { points } from '../../content/art/themes/points';
import * as art from '../../content/art/widgets';
import { com_btn_1 } from '../common';
import { component, decor, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, helpButton, roundButton } from '../kit/buttons';
import { clock } from '../kit/controls';
import { dialog, stall } from '../kit/frames';
import { counter, emptyNote, redPoint, SOFT } from '../kit/marks';
import { PLACES, rankRow } from '../kit/people';
import { rewardRow } from '../kit/rewards';
import { GIFT, slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';
import { happyGameRankBtn } from './hub';

const MID = 375;
const LOOK = { theme: points };

// ---- the hubs: what is played, the tickets, and the way in
const HUB = { top: 240, height: 820, width: 690 };
const PICTURE = { x: 64, y: 304, width: 622, height: 400 };
const FOOT = 950;
const hub = (words: string, rule: string) => ({
  ...dialog(HUB, words),
  bg_l: loader(PICTURE.width, PICTURE.height).box(PICTURE.x, PICTURE.y),
  ...decor(text('label', rule, undefined, { lines: 2 }).at(MID, 770, 600)),
  ...counter(260, 828, 'iconLoader', 'countLab', 'parkCoin', true, 190),
  btn_add: roundButton(40, 'leaf', 'plus').at(472, 852),
});

export const actGameView = component(
  {},
  {
    ...hub(key('CN_2028'), key('act_tiles')),
    btn_reward: button('L', 'honey', key('CN_2045')).at(222, FOOT),
    btn_do: button('L', 'leaf', key('CN_2046'), 280).at(518, FOOT),
    redPoint: redPoint().box(322, 896).hidden(),
  },
  SCREEN,
);

const strip = (y: number) => image(art.notice).box(84, y, 240, 44).keep('width');
const score = (y: number) => text('sign', '', '#FFFFFF', { ...LEFT, autoSize: 'both' }).box(99, y + 8, 200, 28);
export const actGameView2 = component(
  {},
  {
    ...hub(key('CN_2372'), key('act_grow')),
    btn_help: helpButton().at(120, 372),
    btn_info: roundButton(60, 'cream', 'sort').at(200, 372),
    historyBg: strip(420),
    historyLab: score(420),
    allBg: strip(472),
    allLab: score(472),
    btn_target: use(happyGameRankBtn).at(130, FOOT - 6),
    btn_do: button('L', 'leaf', key('CN_2046'), 280).at(MID, FOOT),
    btn_rank: use(happyGameRankBtn).at(620, FOOT - 6),
  },
  SCREEN,
);

// ---- tasks, of which the last asks for all others
export const actGameTaskItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
const TASK = ['desLab', 'reward0', 'reward1', 'reward2'] as const;
export const actGameRewardListItem = component({}, rewardRow(actGameTaskItem, [...TASK, 'btn_do', 'img_get']));
/** It stands on the board. */
const LAST = 1158;
const last = rewardRow(actGameTaskItem, [...TASK, 'btn_get', 'img_get']);
for (const part of Object.values(last)) part.move(44, LAST);
export const actGameRewardView = component(
  {},
  stall(
    { ...LOOK, full: true, foot: LAST - 12 },
    key('CN_2045'),
    { list: list(actGameRewardListItem, 'column', { selection: 'none' }).box(44, 150, 662, LAST - 150) },
    last,
  ),
  SCREEN,
);

// ---- the best rounds
export const actGameRankItem = component(
  { rank: PLACES, show: ['others', 'own'] },
  {
    ...rankRow(['rankLab', 'head', 'nameLab', 'valueLab'], { own: 'show' }),
    iconLoader: loader(44).at(522, 52),
  },
);
export const actGameRankView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('CN_2333'),
    {
      ...decor(text('label', key('act_rank'), undefined, LEFT).at(62, 192, 420)),
      btn_info: use(com_btn_1).at(600, 190),
      list: list(actGameRankItem, 'column', { selection: 'none' }).box(44, 236, 662, 946),
      list_empty: emptyNote('还没有人上榜').at(MID, 640).hidden(),
    },
    { myInfo: use(actGameRankItem).at(MID, 1258) },
  ),
  SCREEN,
);

// ---- what all rounds together bring
export const actGameTargetItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 136)),
    reward0: use(actGameTaskItem).box(24, 14),
    iconLoader: loader(40).at(172, 64),
    desLab: rich('label', '', undefined, { ...LEFT, lines: 1, valign: 'middle' }).at(200, 64, 230),
    btn_do: use(com_btn_1).at(545, 64),
  },
);
export const actGameTargetView = component(
  {},
  stall(
    { ...LOOK, full: true },
    key('CN_2376'),
    {
      ...decor(text('label', key('CN_2375'), SOFT, LEFT).at(70, 190, 120)),
      iconLoader: loader(54).at(196, 190),
      countLab: text('head', '', undefined, LEFT).at(232, 190, 200),
      list: list(actGameTargetItem, 'column', { selection: 'none' }).box(44, 236, 662, 946),
    },
    clock(MID, 1262, ['timeLab'], 330),
  ),
  SCREEN,
);
