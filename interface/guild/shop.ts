// The shop of the guild.
import { stamp } from '../../content/art/rewards';
import { guild } from '../../content/art/themes/guild';
import * as art from '../../content/art/widgets';
import { costBtn1, costBtn4 } from '../common';
import { component, decor, image, key, LEFT, text, use } from '../dsl';
import { button } from '../kit/buttons';
import { clock } from '../kit/controls';
import { shelves, stall } from '../kit/frames';
import { counter, SOFT } from '../kit/marks';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const CELL = { width: 210, height: 290 };
const SLOT = { size: 132, x: 39, y: 24 };
export const guildShopItem = component(
  { sold: ['on offer', 'sold'] },
  {
    ...decor(card(0, 0, CELL.width, CELL.height)),
    ...slot(SLOT.size, ['qualityImg', 'iconImg', 'countLab'], SLOT),
    nameLab: text('name').at(105, 184, CELL.width - 20),
    btn_buy: use(costBtn4).at(105, 244),
    img_red: image(art.badge()).box(2, 2, 84, 40),
    doubleLab: text('tiny', '', '#FFFFFF').at(44, 22, 72),
    ...decor(image(art.soldCard).box(0, 0, CELL.width, CELL.height).with({ alpha: 0.6 }).on('sold', 1).untouchable()),
    img_sold: image(stamp(key('CN_623'), 'petal'))
      .at(105, 96)
      .on('sold', 1),
  },
  { width: CELL.width, height: CELL.height + 4 },
);
export const guildShopView = component(
  {},
  stall(
    { theme: guild, hue: 'petal', full: true },
    key('CN_415'),
    { list: shelves(guildShopItem, 236) },
    {
      ...counter(44, 160, 'iconImg', 'countLab', 'guildCoin', true, 180),
      desLab: text('small', key('CN_2034'), SOFT, LEFT).at(250, 184, 400),
      ...clock(180, 1262, ['timeLab'], 220),
      btn_fresh: use(costBtn1).at(560, 1262),
      btn_free: button('M', 'leaf', key('CN_130'), 200).at(560, 1262),
    },
  ),
  SCREEN,
);
