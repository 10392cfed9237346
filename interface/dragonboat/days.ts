// Fifteen days to sign, the tasks, and who has won most.

import { giftBoat } from '../../content/art/dragonBoatRiver';
import { ownRow } from '../../content/art/rewards';
import * as art from '../../content/art/widgets';
import { head } from '../common';
import { buttonOf, component, decor, image, key, LEFT, list, loader, series, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { clock } from '../kit/controls';
import { longList, stall } from '../kit/frames';
import { emptyNote, icon, plainBar, SOFT, strip } from '../kit/marks';
import { podium } from '../kit/people';
import { boxInfo, rewardRow } from '../kit/rewards';
import { standing } from '../kit/scrolling';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';
import { dBRewardItem, dBrewardView, dbLoginBox, LOOK } from './parts';

const MID = 375;

// ---- days
const [OPEN, SIGNED] = [1, 2];
const DAY = { width: 196, height: 152 };
const GIFT_SIZE = 96;
const dayReward = component({}, slot(GIFT_SIZE, ['iconLoader', 'countLab']));
export const dbLoginItem = buttonOf(
  { show: ['ahead', 'open', 'signed'] },
  {
    ...decor(
      image(art.card).box(0, 0, DAY.width, DAY.height),
      image(ownRow).box(0, 0, DAY.width, DAY.height).on('show', OPEN),
    ),
    /** Brings what there is today. */
    boat: image(giftBoat).box((DAY.width - giftBoat.width) / 2, 76),
    reward: use(dayReward).box((DAY.width - GIFT_SIZE) / 2, 12),
    iconLoader: loader(64, 78).box(0, -4),
    ...decor(
      image(art.soldCard).box(0, 0, DAY.width, DAY.height).with({ alpha: 0.5 }).on('show', SIGNED),
      image(art.tickFace(true))
        .at(DAY.width / 2, 62)
        .on('show', SIGNED),
    ),
    loginLab: text('name', '', 'petal')
      .at(DAY.width / 2, 128, 140)
      .on('show', OPEN),
  },
  DAY,
);
export const dBLoginView = component(
  {},
  {
    ...stall({ ...LOOK, bare: true }, key('CN_2392'), {
      bgLoader: loader(662, 190).box(44, 120),
      pb: plainBar(518, 30, 'honey').box(116, 256),
      ...series('box', 0, 4, (i) => use(dbLoginBox).at(116 + 130 * (i + 1), 262)),
      ...series('item', 1, 15, (i) => use(dbLoginItem).box(64 + 213 * (i % 3), 330 + 168 * Math.floor(i / 3))),
    }),
    ...boxInfo(dBrewardView),
  },
  SCREEN,
);

// ---- tasks
export const dBTaskItem = component(
  {},
  rewardRow(dBRewardItem, ['nameLab', 'countLab', 'reward0', 'reward1', 'reward2', 'btn_do', 'img_get']),
);
export const dBTaskView = component(
  {},
  stall({ ...LOOK, full: true }, key('CN_2370'), { list: longList(dBTaskItem) }, clock(MID, 1262, ['timeLab'], 380)),
  SCREEN,
);

// ---- ranks: those behind the first three
const rankParts = (isOwn = false) => ({
  ...decor(card(0, 0, 662, 110), isOwn && image(ownRow).box(0, 0, 662, 110)),
  rankLab: text('head').at(64, 52, 110),
  head: use(head)
    .with({ scale: [0.8, 0.8] })
    .box(126, 10),
  nameLab: text('label', '', undefined, LEFT).at(232, 52, 250),
  valueLab: text('label', '', undefined, { align: 'right' }).at(636, 52, 150),
});
export const dbRankItem = component({}, rankParts(), { width: 662, height: 114 });
export const dbMyRankItem = component({}, rankParts(true), { width: 662, height: 114 });
/** On the river bank, until somebody stands there. */
const nobody = component(
  {},
  {
    ...decor(icon('cup', 130).at(180, 70)),
    ...strip(180, 170, 360),
    ...decor(text('sign', '第一名的位置等着你', '#FFFFFF').at(180, 170, 336)),
  },
  { width: 360, height: 200 },
);
export const dBRankView = component(
  {},
  stall(
    { ...LOOK, bare: true },
    key('CN_2333'),
    {
      bgLoader: loader(662, 400).box(44, 118),
      ...podium(160),
      podium_empty: use(nobody).at(MID, 310).hidden(),
      desLab: text('small', key('CN_2334'), SOFT, LEFT).at(70, 542, 330),
      desLab2: text('small', '', SOFT, { align: 'right' }).at(680, 542, 330),
      list: list(dbRankItem, 'column', { selection: 'none', lineGap: 8 }).box(44, 574, 662, 482),
      list_empty: emptyNote('这里还空着，快去赢龙舟币吧').at(MID, 780).hidden(),
      ...standing(LOOK, 1054),
      myInfo: use(dbMyRankItem).box(44, 1066),
    },
    { btn_info: button('L', 'leaf', key('CN_2045'), 280).at(MID, 1262) },
  ),
  SCREEN,
);
