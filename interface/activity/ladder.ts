// What any event may have: the ladder of its points, and what the places of its ranking are rewarded with.
import { points } from '../../content/art/themes/points';
import { com_btn_1 } from '../common';
import { component, decor, graph, key, LEFT, list, loader, text, use } from '../dsl';
import { stall } from '../kit/frames';
import { cell } from '../kit/marks';
import { placeList, placeRow, placeSlot } from '../kit/people';
import { CLAIM } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;

// ---- rungs that open with points
const reward = (x: number) => ({
  icon: loader(66).at(x + 48, 62),
  amount: text('tiny', '', '#FFFFFF', { align: 'right', stroke: [5, '#6E5140'] }).at(x + 88, 96, 78),
});
const [first, second] = [reward(190), reward(300)];
export const newFlowerGetItem = component(
  { status: CLAIM },
  {
    ...decor(card(0, 0, 662, 132), cell(96).box(190, 18)),
    cell2: cell(96).box(300, 18),
    iconImg: loader(58).at(56, 64),
    countLab: text('head', '', undefined, LEFT).at(92, 64, 96),
    rewardIcon1: first.icon,
    rewardIcon2: second.icon,
    rewardLab1: first.amount,
    rewardLab2: second.amount,
    btn_do: use(com_btn_1).at(552, 64).on('status', [0, 1]),
    img_get: loader(150, 70).at(552, 64).on('status', 2),
  },
  { width: 662, height: 142 },
);
export const newFlowerGetView = component(
  {},
  {
    bg: graph(750, 1190).box(0, 0),
    ...stall(
      { theme: points, full: true },
      key('CN_656'),
      {
        desLab1: text('label', key('CN_668'), undefined, LEFT).at(70, 176, 240),
        iconImg: loader(54).at(360, 176),
        countLab: text('head', '', undefined, LEFT).at(396, 176, 280),
        list: list(newFlowerGetItem, 'column', { selection: 'none' }).box(44, 216, 662, 966),
      },
      { desLab2: text('label', '', 'wood').at(MID, 1262, 640) },
    ),
  },
  SCREEN,
);

// ---- places
export const rankRewardItemReward = placeSlot();
export const rankRewardItem = placeRow(rankRewardItemReward);
export const rankRewardView = placeList(rankRewardItem, key('CN_2341'));
