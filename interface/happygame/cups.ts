// Baskets of flowers, three layers deep.
import { basketBack, basketFront } from '../../content/art/park/cups';
import * as art from '../../content/art/widgets';
import { component, decor, image, key, loader, text, use } from '../dsl';
import { holder } from '../kit/marks';
import { clockBox, exit, gameView } from './parts';
import { hg_three_btn } from './plots';

const MID = 375;
const ITEM = 84;
export const happyGameThreeItem = component({}, { iconLoader: loader(ITEM).box(0, 0) }, { width: ITEM, height: ITEM });

const CUP = { width: 224, height: 228 };
/** The layers behind look over the one in front. */
const layer = (up: number) => use(component({}, {}, { width: CUP.width, height: 100 })).box(0, 44 - up);
export const happyGameThreeCup = component(
  {},
  {
    ...decor(image(basketBack).at(CUP.width / 2, 76)),
    itemView3: layer(58),
    itemView2: layer(31),
    itemView1: layer(0),
    ...decor(image(basketFront).at(CUP.width / 2, 166)),
    iconLoader: loader(170, 190).at(CUP.width / 2, 80),
    valueLab: text('label', '', 'wood').at(CUP.width / 2, 176, 80),
    aniShow: holder(CUP.width / 2, 110),
  },
  CUP,
);

export const happyGameThreeView = gameView({
  ...exit,
  ...clockBox(),
  ...decor(image(art.notice).at(MID, 156, 460, 44)),
  desLab: text('sign', key('CN_1041'), '#FFFFFF').at(MID, 156, 430),
  itemView: use(component({}, {}, { width: 750, height: 980 })).box(0, 190),
  btn1: use(hg_three_btn).at(MID - 160, 1234),
  btn2: use(hg_three_btn).at(MID + 160, 1234),
});
