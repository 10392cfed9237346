import * as art from '../content/art/widgets';
import { costBtn1 } from './common';
import { buttonOf, component, decor, group, image, key, list, loader, text, use } from './dsl';
import { button, GOLD, onFace, onPaid, paidFaces } from './kit/buttons';
import { stall } from './kit/frames';
import { icon, SOFT } from './kit/marks';
import { card, SCREEN } from './kit/surfaces';

export const packageId = 'yfcvtow5';

const SHOP = { hue: 'petal' } as const;

export const costBtnP = { ...costBtn1 };
/** Goods have their price in gold or diamonds, whose sign stands beside the amount. */
export const btn_buy = buttonOf(
  { paid: GOLD },
  {
    ...paidFaces('S', 176, GOLD),
    costIcon: onFace(loader(36).at(44, 26)),
    title: onPaid(onFace(text('name', '', 'honey').at(104, 26, 100)), GOLD),
  },
  { width: 176, height: 60 },
);
export const icon_sell = component({}, { iconLoader: loader(140, 48).box(0, 0) });

const QUALITIES = 6;
export const shopItem = component(
  { color: QUALITIES },
  {
    ...decor(card(0, 0, 210, 312)),
    ...decor(
      ...Array.from({ length: QUALITIES }, (_, quality) =>
        image(art.qualityFrame(126, quality)).box(42, 16).on('color', quality),
      ),
    ),
    loader_item: loader(84).at(105, 76),
    nameLab: text('name').at(105, 172, 190),
    numBg: image(art.badge('#8F8069')).at(150, 128, 66, 36),
    txt_num: text('tiny', '', '#FFFFFF').at(150, 127, 60),
    numBox: group(['numBg', 'txt_num']),
    _own: text('small', key('CN_174'), SOFT, { align: 'right' }).at(104, 206, 90),
    txt_count: text('small', '', SOFT, { align: 'left' }).at(114, 206, 90),
    btn_bug: use(btn_buy).at(105, 262),
    img_mask: image(art.soldCard).box(0, 0, 210, 312).with({ alpha: 0.7 }).untouchable(),
    icon_sell: use(icon_sell)
      .at(105, 120)
      .with({ rotation: -12, pivot: [0.5, 0.5] })
      .untouchable(),
  },
  { width: 210, height: 320 },
);

export const plantShopView = component(
  {},
  stall(
    SHOP,
    key('funName_18'),
    {
      ...decor(text('small', '培育用的材料，升级用的花种，这里都有', SOFT).at(375, 160, 600)),
      list: list(shopItem, 'flowRow', { lineGap: 16, columnGap: 16, selection: 'none' }).box(44, 196, 662, 986),
    },
    {
      ...decor(icon('clock', 40).at(66, 1264)),
      'txt _time': text('label', '', 'wood', { align: 'left' }).at(98, 1264, 380),
      btn_fresh1: button('M', 'leaf', '', 210).at(600, 1264),
      btn_fresh2: use(costBtnP).at(606, 1264),
    },
    { title: 'name_title' },
  ),
  SCREEN,
);
