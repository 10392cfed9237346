// The flowers that belong to the guild.
import { guild } from '../../content/art/themes/guild';
import { component, decor, graph, key, list, rich, text } from '../dsl';
import { listDialog, stall } from '../kit/frames';
import { emptyNote, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { SCREEN } from '../kit/surfaces';
import { guildOrderItem } from './orders';

const MID = 375;

export const guildStorageItem = component({}, slot(152, ['qualityImg', 'iconImg', 'countLab']), {
  width: 152,
  height: 158,
});
export const guildStorageView2 = component(
  {},
  {
    bg: graph(662, 920).box(44, 150).hidden(),
    ...stall(
      { theme: guild, hue: 'sky', y: 150, foot: 1076 },
      key('CN_417'),
      {
        list: list(guildStorageItem, 'flowRow', { lineGap: 16, columnGap: 16, selection: 'none' }).box(
          44,
          310,
          662,
          758,
        ),
        list_empty: emptyNote('仓库还是空的，大家去收购一些花吧').at(MID, 680).hidden(),
      },
      decor(text('label', '大家攒下的花，能用来完成公会订单', 'wood').at(375, 1160, 640)),
      { title: 'name_title' },
    ),
  },
  SCREEN,
);

const FILL = { top: 210, height: 920, width: 710 };
export const guildStorageView = component(
  {},
  listDialog(FILL, key('CN_479'), {
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(MID, FILL.top + 90, 600),
    desLab2: text('small', key('CN_557'), SOFT).at(MID, FILL.top + 134, 600),
    list: list(guildOrderItem, 'flowRow', { lineGap: 14, columnGap: 16, selection: 'none' }).box(
      44,
      FILL.top + 170,
      662,
      650,
    ),
    desLab1: text('small', key('CN_484'), SOFT).at(MID, FILL.top + 862, 600),
  }),
  SCREEN,
);
