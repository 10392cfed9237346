// The shop of the guild.
import * as art from '../../content/art/widgets';
import { costBtn1 } from '../common';
import { component, image, LEFT, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { clock } from '../kit/controls';
import { shelves, stall } from '../kit/frames';
import { counter, SOFT } from '../kit/marks';
import { goods } from '../kit/rewards';
import { SCREEN } from '../kit/surfaces';

export const guildShopItem = component(
  { sold: ['on offer', 'sold'] },
  {
    ...goods(['qualityImg', 'iconImg', 'countLab', 'btn_buy', 'img_sold']),
    img_red: image(art.badge()).box(-6, -8, 84, 40),
    doubleLab: text('tiny', '', '#FFFFFF').at(36, 12, 72),
  },
  { width: 210, height: 314 },
);
export const guildShopView = component(
  {},
  stall(
    { hue: 'petal' },
    '',
    { list: shelves(guildShopItem, 236) },
    {
      ...counter(44, 160, 'iconImg', 'countLab', 'guildCoin', true, 180),
      desLab: text('small', '', SOFT, LEFT).at(250, 184, 400),
      ...clock(180, 1262, ['timeLab'], 220),
      btn_fresh: use(costBtn1).at(560, 1262),
      btn_free: button('M', 'leaf', '', 200).at(560, 1262),
    },
  ),
  SCREEN,
);
