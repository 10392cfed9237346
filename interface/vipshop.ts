// The shop for VIPs: two special offers above shelves that are turned page by page.
import * as art from '../content/art/widgets';
import { buttonOf, component, decor, FREE, key, list, loader, onPages, rich, text, use } from './dsl';
import { GEMS, onFace, onPaid, paidFaces, roundButton } from './kit/buttons';
import { clock } from './kit/controls';
import { stall } from './kit/frames';
import { SOFT } from './kit/marks';
import { slot } from './kit/slots';
import { card, SCREEN } from './kit/surfaces';

export const packageId = 'tw3duk2r';

const MID = 375;
const { height: LOW } = art.BUTTON.S;
const PRICE = 0;
/** A price, or in its place the words why there is none. The game sets both in the middle. */
const costButton = (width: number) =>
  buttonOf(
    { status: ['price', 'words'], paid: GEMS },
    {
      ...paidFaces('S', width, GEMS),
      iconImg: onFace(loader(LOW * 0.62 + 10, LOW * 0.62).at(40, LOW / 2 - 5)).on('status', PRICE),
      countLab: onPaid(onFace(text('name', '', 'sky', FREE).at(70, LOW / 2 - 4, 60)), GEMS),
    },
    { width, height: LOW },
  );
export const vipCostBtn1 = costButton(140);
export const vipCostBtn2 = costButton(190);

const SLOT = 124;
export const vipShopItemIcon = component({}, slot(SLOT, ['qualityImg', 'iconLoader', 'countLab']), {
  width: SLOT,
  height: SLOT + 6,
});
const GOODS = { width: 156, height: 306 };
export const vipShopItem = component(
  {},
  {
    ...decor(card(0, 0, GOODS.width, GOODS.height - 6)),
    item: use(vipShopItemIcon).box((GOODS.width - SLOT) / 2, 18),
    nameLab: text('small').at(GOODS.width / 2, 176, GOODS.width - 16),
    limitLab: rich('tiny', '', SOFT, { lines: 1, valign: 'middle', bold: false }).at(
      GOODS.width / 2,
      208,
      GOODS.width - 12,
    ),
    btn_cost: use(vipCostBtn1).at(GOODS.width / 2, 256),
  },
  GOODS,
);

const SPECIAL = { width: 324, height: 320 };
export const vipShopSItem = component(
  { quality: 6, isFlower: ['thing', 'flower'] },
  {
    ...decor(card(0, 0, SPECIAL.width, SPECIAL.height - 6)),
    desLab: text('label', '', 'petal').at(SPECIAL.width / 2, 34, 290),
    ...slot(126, ['qualityImg', 'iconLoader', 'countLab'], { x: (SPECIAL.width - 126) / 2, y: 60 }),
    ...onPages('isFlower', 1, clock(SPECIAL.width / 2, 214, ['timeLab'], 190)),
    btn_cost: use(vipCostBtn2).at(SPECIAL.width / 2, 272),
  },
  SPECIAL,
);

const SHELF = 540;
export const vipShopView = component(
  {},
  stall(
    { hue: 'lilac' },
    key('funName_28'),
    {
      desLab: text('small', key('CN_620'), SOFT).at(MID, 172, 600),
      item0: use(vipShopSItem).box(44, 204),
      item1: use(vipShopSItem).box(382, 204),
      list: list(vipShopItem, 'page', { columns: 4, lines: 2, lineGap: 12, columnGap: 12, selection: 'none' }).box(
        44,
        SHELF,
        662,
        2 * GOODS.height + 12,
      ),
    },
    {
      btn_left: roundButton(76, 'cream', 'left').at(250, 1262),
      pageLab: text('head', '', 'wood').at(MID, 1262, 140),
      btn_right: roundButton(76, 'cream', 'right').at(500, 1262),
    },
  ),
  SCREEN,
);
