import { component, list, loader, text } from './dsl';
import { button } from './kit/buttons';
import { cheer, cheerTitle } from './kit/cheer';
import { qualityCell } from './kit/marks';
import { SCREEN, titleImage } from './kit/surfaces';

export const packageId = 'jnjpuw4x';

/** A flower that a technology plot has given. */
export const rewardFlowerItemUI = component(
  {},
  {
    ...qualityCell(28, 0, 144),
    loader_item: loader(96).at(100, 66),
    txt_title: text('name', '', 'moss').at(100, 174, 170),
    txt_count: text('name', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'], size: 29 }).at(158, 118, 120),
  },
  { width: 200, height: 200 },
);
export const flowerReward = component(
  {},
  {
    img_title: titleImage(490).hidden(),
    ...cheer,
    name_title: cheerTitle('恭喜获得'),
    list: list(rewardFlowerItemUI, 'row', { columnGap: -30, align: 'center', selection: 'none' }).box(
      75,
      592,
      600,
      210,
    ),
    btn_ok: button('L', 'honey', '收下', 300).at(375, 890),
  },
  SCREEN,
);
