// What the collector gives for diamonds.

import * as art from '../content/art/widgets';
import { com_btn_1 } from './common';
import { buttonOf, component, decor, group, image, key, list, loader, text, use } from './dsl';
import { faces, onFace } from './kit/buttons';
import { tabs } from './kit/controls';
import { filterBox, ownedFilter, qualityFilter } from './kit/filters';
import { stall } from './kit/frames';
import { counter } from './kit/marks';
import { SCREEN } from './kit/surfaces';

const STALL = { hue: 'lilac' } as const;

export const collectCheckBox = filterBox();
export const collectFilter = qualityFilter(collectCheckBox, '搜索花名');
export const collectFilter2 = ownedFilter(collectCheckBox, '查找花瓶');

const exchangeButton = buttonOf(
  {},
  { ...faces('S', 'sky', 178), title: onFace(text('name', '', 'sky').at(89, 26, 150)) },
  { width: 178, height: 60 },
);
const newSign = component({}, decor(image(art.badge()).box(0, 0, 60, 40), text('tiny', '新', 'petal').at(30, 19, 50)), {
  width: 60,
  height: 40,
});
export const collectItem = component(
  {},
  {
    ...decor(image(art.card).box(0, 0, 210, 312), image(art.wellFace).box(12, 12, 186, 150)),
    loader_flower: loader(126).at(105, 88),
    newSign: use(newSign).box(150, -4),
    txt_name: text('name').at(105, 186, 190),
    iconImg: loader(36).at(70, 222),
    txt_count: text('label').at(122, 222, 90),
    countBox: group(['iconImg', 'txt_count']),
    btn_exhange: use(exchangeButton).at(105, 270),
  },
  { width: 210, height: 320 },
);
export const collectView = component(
  { button: ['flowers', 'vases'] },
  stall(
    STALL,
    key('funName_25'),
    {
      ...counter(44, 146, 'iconImg', 'txt_count', 'gem', true, 170),
      ...tabs(138, { tab_0: key('CN_564'), tab_1: key('CN_565') }, [], { x: 244, width: 462, turns: 'button' }),
      itemList: list(collectItem, 'flowRow', { columns: 3, columnGap: 16, lineGap: 14, selection: 'none' }).box(
        44,
        234,
        662,
        948,
      ),
    },
    {
      btn_select: use(com_btn_1).at(604, 1264),
      rect: use(component({}, {}, SCREEN)).box(0, 0),
      filterBox1: use(collectFilter).box(328, 780),
      filterBox2: use(collectFilter2).box(328, 944),
    },
    { title: 'name_title' },
  ),
  SCREEN,
);
