// Who has picked flowers in the player's garden.
import * as art from '../content/art/widgets';
import { com_btn_1, head } from './common';
import { component, decor, graph, group, image, key, LEFT, RIGHT, rich, text, use } from './dsl';
import { longList, stall } from './kit/frames';
import { icon, SOFT } from './kit/marks';
import { card, SCREEN, well } from './kit/surfaces';

const MID = 375;

/** The game makes it as high as its words. */
export const stealRecordItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 160)),
    head: use(head).box(16, 14),
    nameLab: text('sign', '', undefined, LEFT).at(140, 36, 240),
    rect: graph(240, 44, '#FFFFFF', 0).box(140, 14),
    timeLab: text('tiny', '', SOFT, { ...RIGHT, bold: false }).at(482, 36, 110),
    des_bg: well(132, 62, 356, 44),
    desLab: rich('small', '', undefined, { ...LEFT, lines: 1, autoSize: 'height', valign: 'top', leading: 8 }).box(
      148,
      69,
      324,
      28,
    ),
    btn_visit: use(com_btn_1)
      .with({ scale: [0.78, 0.78], pivot: [0.5, 0.5] })
      .at(572, 72),
    /** The list's rows stand apart without it. */
    line: graph(662, 2, '#FFFFFF', 0).box(0, 158),
  },
  { width: 662, height: 160 },
);

export const stealRecordView = component(
  {},
  stall(
    { hue: 'sky' },
    key('funName_10'),
    {
      recordList: longList(stealRecordItem, 164),
      noImg: icon('basket', 180).at(MID, 620),
      noLab: text('label', key('CN_599'), SOFT).at(MID, 760, 600),
      noBox: group(['noImg', 'noLab']),
    },
    {
      ...decor(image(art.notice).at(MID, 1264, 600, 44)),
      desLab: text('sign', key('CN_165'), '#FFFFFF').at(MID, 1264, 560),
    },
  ),
  SCREEN,
);
