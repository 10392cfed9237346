// The planting fund: three tiers that pay back with the player's levels.
import { fundTree } from '../content/art/treatPictures';
import * as art from '../content/art/widgets';
import { btn_recharge2 } from './common';
import { component, decor, image, key, list, series, text, use } from './dsl';
import { tabs } from './kit/controls';
import { stall } from './kit/frames';
import { icon } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

const MID = 375;

const { qualityImg: bgLoader, iconImg, countLab } = slot(96, ['qualityImg', 'iconImg', 'countLab']);
export const plantingMoneyRewardItem = component(
  {},
  { ...slot(96, []), bgLoader, iconImg, countLab },
  { width: 96, height: 102 },
);
export const plantingMoneyItem = component(
  { status: ['closed', 'ready', 'taken'] },
  {
    ...decor(card(0, 0, 662, 132)),
    levelLab: text('label')
      .at(111, 62, 176)
      .on('status', { color: ['#8B7355', '#2F7A4B', '#A9641B'] }),
    ...series('item', 1, 4, (i) => use(plantingMoneyRewardItem).box(222 + 108 * i, 14)),
    ...decor(
      image(art.soldCard).box(0, 0, 662, 132).with({ alpha: 0.5 }).on('status', 2),
      image(art.tickFace(true)).at(630, 30).on('status', 2),
      icon('lock', 36).at(636, 24).on('status', 0),
    ),
  },
  { width: 662, height: 138 },
);

export const plantingView = component(
  {},
  stall(
    { hue: 'honey' },
    key('CN_377'),
    {
      ...decor(image(fundTree).box(44, 136)),
      ...tabs(390, { tab1: key('CN_365'), tab2: key('CN_366'), tab3: key('CN_618') }, [
        'redPoint1',
        'redPoint2',
        'redPoint3',
      ]),
      desLab: text('label', '').at(MID, 494, 640),
      list: list(plantingMoneyItem, 'column', { selection: 'none', lineGap: 10 }).box(44, 526, 662, 656),
    },
    {
      btn_get: use(btn_recharge2)
        .with({ scale: [1.2, 1.2], pivot: [0.5, 0.5] })
        .at(MID, 1262),
    },
  ),
  SCREEN,
);
