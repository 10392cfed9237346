// The visitor who brings tasks for a short time.
import { stamp } from '../content/art/rewards';
import { com_btn_1 } from './common';
import { component, decor, image, key, LEFT, list, loader, rich, text, use } from './dsl';
import { clock } from './kit/controls';
import { stall } from './kit/frames';
import { cell, SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { bubble, card, SCREEN, well } from './kit/surfaces';

const MID = 375;

export const limitTaskItem = component(
  { state: ['open', 'done'] },
  {
    ...decor(card(0, 0, 608, 104), cell(80).box(14, 10)),
    taskIcon: loader(60).at(54, 48),
    desLab: text('label', '', undefined, LEFT).at(112, 34, 300),
    countLab: rich('small', '', SOFT, { ...LEFT, lines: 1, valign: 'middle' }).at(112, 72, 240),
    btn_go: use(com_btn_1).at(496, 50).on('state', 0),
    ...decor(image(stamp('已完成')).at(496, 48).on('state', 1)),
  },
  { width: 608, height: 108 },
);
export const limitTaskRewardItem = component({}, slot(96, ['iconLoader', 'countLab']), { width: 96, height: 100 });

export const limitTaskView = component(
  {},
  stall(
    { hue: 'honey', size: 'small', y: 90, foot: 1034 },
    key('CN_2100'),
    {
      bgLoader: loader(608, 250).box(71, 228),
      // He speaks up from below.
      ...bubble(206, 242, 452, 100, 250),
      showLab: text('small', '', undefined, { ...LEFT, lines: 2, valign: 'middle' }).box(230, 250, 404, 78),
      ...clock(540, 446, ['timeLab'], 250),
      desLab: text('small', key('CN_2102'), SOFT).at(MID, 504, 580),
      list: list(limitTaskItem, 'column', { selection: 'none', lineGap: 8 }).box(71, 530, 608, 348),
      ...decor(well(71, 890, 608, 128), text('label', key('CN_134')).at(128, 954, 90)),
      rewards: list(limitTaskRewardItem, 'row', { align: 'center', selection: 'none', columnGap: 24 }).box(
        190,
        904,
        476,
        104,
      ),
    },
    {
      btn_go: use(com_btn_1)
        .with({ scale: [1.2, 1.2], pivot: [0.5, 0.5] })
        .at(MID, 1100),
    },
  ),
  SCREEN,
);
