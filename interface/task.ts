// Daily tasks with their boxes, and the road that a garden grows along.
import { stamp } from '../content/art/rewards';
import * as art from '../content/art/widgets';
import { com_btn_1 } from './common';
import { component, decor, graph, group, image, key, LEFT, onPages, RIGHT, rich, text, use } from './dsl';
import { tabs } from './kit/controls';
import { longList, stall } from './kit/frames';
import { icon, iconLoader, SOFT } from './kit/marks';
import { box, boxBar, boxTag, rewardRow } from './kit/rewards';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

const MID = 375;
const [DAILY, ROAD] = [0, 1];
/** The frame round the progress: it goes when the reward is taken. */
const progress = () => group(['valueLab']);

export const task_box = box();
export const taskRewardItem1 = component({}, slot(72, ['iconImg', 'countLab']));
export const taskItem = component(
  {},
  {
    ...rewardRow(taskRewardItem1, [
      'iconLoader',
      'nameLab',
      'desLab',
      'valueLab',
      'btn_get',
      'btn_go',
      'ylqImg',
      'reward0',
      'reward1',
      'reward2',
      'reward3',
    ]),
    pbBox: progress(),
  },
);

/** It is known by what it gives. */
export const taskItem2 = component(
  {},
  {
    ...decor(card(0, 0, 662, 128)),
    ...slot(96, ['iconImg'], { x: 18, y: 12 }),
    nameLab: text('label', '', undefined, LEFT).at(134, 38, 290),
    desLab: rich('small', '', SOFT, { ...LEFT, lines: 1, valign: 'middle' }).at(134, 82, 300),
    valueLab: rich('small', '', SOFT, { ...RIGHT, lines: 1, valign: 'middle' }).at(640, 26, 190),
    valueBox: progress(),
    btn_do: use(com_btn_1)
      .with({ scale: [0.84, 0.84], pivot: [0.5, 0.5] })
      .at(560, 82),
    ylqImg: image(stamp(key('CN_140'))).at(560, 66),
  },
  { width: 662, height: 140 },
);

export const taskRewardItem2 = component({}, slot(96, ['iconImg', 'countLab', 'nameLab']), { width: 130, height: 134 });
export const rewardView = boxTag(taskRewardItem2);

export const taskView = component(
  { status: ['daily', 'road'] },
  stall(
    { hue: 'honey' },
    key('funName_38'),
    {
      ...tabs(142, { tab_1: key('CN_332'), tab_2: key('funName_49') }, ['redPoint1', 'redPoint2'], { turns: 'status' }),
      ...onPages('status', DAILY, {
        desLab1: text('label', '', SOFT, RIGHT).at(366, 258, 300),
        iconImg: iconLoader('star', 48).at(396, 256),
        countLab: text('head', '', undefined, LEFT).at(426, 258, 200),
        ...boxBar(376, task_box, 0, 3),
        taskList: longList(taskItem, 428),
      }),
      ...onPages('status', ROAD, { loadList: longList(taskItem2, 236) }),
    },
    {
      ...decor(image(art.notice).at(MID, 1264, 480, 44), icon('clock', 30).at(158, 1264).on('status', DAILY)),
      desLab2: text('sign', '', '#FFFFFF').at(MID, 1264, 380),
      blackRect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
      rewardInfo: use(rewardView).box(115, 436).hidden(),
    },
  ),
  SCREEN,
);
