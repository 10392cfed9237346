// Whom the player has brought into the game, and what both get for it.
import * as art from '../content/art/widgets';
import { com_btn_1, head } from './common';
import {
  buttonOf,
  component,
  decor,
  graph,
  image,
  input,
  key,
  LEFT,
  list,
  loader,
  onPages,
  RIGHT,
  text,
  use,
} from './dsl';
import { button, helpButton, pageArrows, statusButton } from './kit/buttons';
import { tabs } from './kit/controls';
import { stall } from './kit/frames';
import { icon, plainBar, SOFT } from './kit/marks';
import { boxTag } from './kit/rewards';
import { slot } from './kit/slots';
import { card, SCREEN, well } from './kit/surfaces';

const MID = 375;
const [INVITING, INVITED] = [0, 1];

// ---- what is given
export const iFriendRewardItem = component({}, slot(96, ['iconLoader', 'countLab', 'nameLab']), {
  width: 130,
  height: 134,
});
const boxButton = statusButton('S', 112);
/** A copy, so that it has a name of its own. */
export const iFriendRewardItem2 = { ...iFriendRewardItem };
export const iFriendRewardItem3 = component({}, slot(110, ['iconLoader', 'countLab']), { width: 110, height: 114 });
export const iFriendReward = boxTag(iFriendRewardItem);
const content = component(
  {},
  { iconLoader: loader(32).at(18, 17), countLab: text('tiny', '', undefined, LEFT).at(38, 17, 74) },
  { width: 114, height: 34 },
);
export const iFriendBoxItem = component(
  { show: ['open', 'taken'] },
  {
    ...decor(card(0, 0, 124, 288)),
    iconLoader: loader(76).at(62, 50),
    desLab: text('name').at(62, 108, 112),
    reward0: use(content).box(6, 122),
    reward1: use(content).box(6, 154),
    // Over the words, or they would keep the taps.
    iconRect: graph(124, 190, '#FFFFFF', 0).box(0, 4),
    btn_get: use(boxButton).at(62, 236).on('show', 0),
    img_get: loader(112, 50, undefined, { fill: 'none' }).at(62, 234).on('show', 1),
  },
  { width: 124, height: 292 },
);

// ---- who has come
export const iFriendHeadItem = component(
  { show: ['free', 'taken'] },
  {
    addRect: use(
      buttonOf(
        {},
        decor(image(art.cellFrame(104, 'sand')).box(0, 0), image(art.markSign('plus', 44, '#C4A570')).at(52, 48)),
        { width: 104, height: 108 },
      ),
    )
      .box(4, 4)
      .on('show', 0),
    head: use(head).box(2, 2).on('show', 1),
    btn: button('S', 'cream', '', 104).at(56, 144).on('show', 1),
  },
  { width: 112, height: 176 },
);
export const iFriendCopy = buttonOf(
  {},
  {
    ...decor(image(art.buttonFace('M', 'cream', 'normal')).box(0, 0, 172, 76)),
    iconLoader: loader(150, 44, undefined, { fill: 'none' }).at(86, 34),
  },
  { width: 172, height: 76 },
);

const heading = (y: number, words: string) => text('head', words).at(MID, y, 600);

export const iFriendView = component(
  { status: ['inviting', 'invited'] },
  stall(
    { hue: 'sky' },
    key('funName_77'),
    {
      ...tabs(142, { tab1: key('CN_2066'), tab2: key('CN_2067') }),
      ...onPages('status', INVITING, {
        desLab1: text('label', '', undefined, LEFT).at(56, 266, 220),
        pb: plainBar(404, 30).box(288, 251),
        pbLab: text('tiny', '', 'leaf').at(490, 266, 300),
        list1: list(iFriendBoxItem, 'row', { columnGap: 10, selection: 'none' }).box(44, 306, 662, 296),
        desLab2: heading(646, key('CN_2069')),
        desLab3: text('small', key('CN_2070'), SOFT).at(MID, 686, 640),
        list2: list(iFriendHeadItem, 'page', { columns: 5, lines: 1, columnGap: 0, selection: 'none' }).box(
          95,
          722,
          560,
          180,
        ),
        ...pageArrows(317, 782),
        ...decor(card(44, 918, 662, 220)),
        desLab4: text('label', key('CN_2071'), undefined, LEFT).at(68, 960, 300),
        desLab5: text('small', key('CN_2072'), SOFT, RIGHT).at(682, 960, 330),
        list3: list(iFriendRewardItem3, 'row', { columnGap: 14, selection: 'none' }).box(68, 994, 400, 116),
        btn_get: use(com_btn_1).at(592, 1050),
      }),
      ...onPages('status', INVITED, {
        ...decor(icon('friends', 260).at(MID, 400)),
        desLab6: heading(586, key('CN_2077')),
        inputBg: image(art.fieldFace()).box(115, 632, 340, 72),
        inputLab: input(key('CN_2078'), { maxLength: 16 }).box(139, 646, 296, 44),
        btn_input: button('M', 'leaf', key('CN_986'), 160).at(550, 668),
        img_bound: loader(160, 70, undefined, { fill: 'none' }).at(550, 666),
        ...decor(well(115, 780, 520, 320)),
        desLab7: text('label', key('CN_866')).at(MID, 830, 480),
        list4: list(iFriendRewardItem3, 'row', { align: 'center', columnGap: 18, selection: 'none' }).box(
          140,
          864,
          470,
          116,
        ),
        btn_get2: use(com_btn_1).at(MID, 1036),
      }),
    },
    {
      btn_help: helpButton().at(66, 72),
      idLab: text('head', '', 'honey', LEFT).at(50, 1264, 440),
      btn_copy: use(iFriendCopy).at(616, 1266),
      blackRect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
      rewardInfo: use(iFriendReward).box(115, 524).hidden(),
    },
  ),
  SCREEN,
);
