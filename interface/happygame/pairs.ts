// Cards that lie face down.
import { cardBack, cardFace } from '../../content/art/park/pairs';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, image, key, loader, text, use } from '../dsl';
import { holder } from '../kit/marks';
import { panel } from '../kit/surfaces';
import { clockBox, exit, gameView } from './parts';

const MID = 375;
const CARD = { width: cardBack.width, height: cardBack.height };
export const happyGameCardItem = buttonOf(
  { status: ['back', 'face'] },
  {
    ...decor(image(cardBack).box(0, 0).on('status', 0), image(cardFace).box(0, 0).on('status', 1)),
    iconLoader: loader(136, 160)
      .at(CARD.width / 2, CARD.height / 2 - 4)
      .on('status', 1),
  },
  { ...CARD, button: { downScale: 1 } },
);

const TABLE = { width: 690, height: 920 };
export const happyGameCardView = gameView({
  topLoader: loader(1010, 190, undefined, { fill: 'scaleFree' }).box(-130, 0),
  ...exit,
  ...clockBox(),
  ...decor(image(art.notice).at(120, 76, 160, 52)),
  levelLab: text('middle', '', '#FFFFFF').at(120, 76, 140),
  ...decor(image(art.notice).at(MID, 190, 420, 44)),
  desLab: text('sign', key('CN_132'), '#FFFFFF').at(MID, 190, 390),
  ...decor(panel(10, 236, 730, 984)),
  itemPanel: use(component({}, {}, TABLE)).box(MID - TABLE.width / 2, 262),
  aniShow: holder(MID, 700),
});
