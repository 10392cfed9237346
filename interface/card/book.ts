import { starCards } from '../../content/art/themes/starCards';
import * as art from '../../content/art/widgets';
import { costBtn4 } from '../common';
import { component, decor, graph, image, key, list, loader, text, use } from '../dsl';
import { button, helpButton, roundButton } from '../kit/buttons';
import { stall } from '../kit/frames';
import { counter, icon, SOFT } from '../kit/marks';
import { box, boxBar, boxContent, boxInfo } from '../kit/rewards';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';

const MID = 375;
const LOOK = { theme: starCards, bare: true };

// ---- the book of the stars
const PAGE = { width: 212, height: 234 };
const middle = PAGE.width / 2;
const [COMING, MISSING, OWNED] = [0, 1, 2];
export const cardBookItem = component(
  { status: ['to come', 'missing', 'owned'] },
  {
    ...decor(
      image(art.soldCard).box(0, 0, PAGE.width, PAGE.height).on('status', COMING),
      card(0, 0, PAGE.width, PAGE.height).on('status', [MISSING, OWNED]),
      icon('star', 110).at(middle, 92).with({ alpha: 0.4 }).on('status', COMING),
    ),
    iconLoader: loader(118, 118)
      .at(middle, 66)
      .on('status', [MISSING, OWNED])
      .on('status', { look: [null, { alpha: 0.55 }, null] }),
    starLoader: loader(52).at(34, 34).on('status', [MISSING, OWNED]),
    btn_do: button('S', 'leaf', '', 140).at(middle, 188).on('status', MISSING),
    desLab2: text('small', '', SOFT).at(middle, 176, 190).on('status', COMING),
    nameLab: text('name', '').at(middle, 139, 196).on('status', [MISSING, OWNED]),
    nameRect: graph(196, 40).box(8, 119).on('status', [MISSING, OWNED]),
    desBg: image(art.chip).at(middle, 188, 96, 30).on('status', OWNED),
    desLab: text('tiny', '', '#FFFFFF').at(middle, 188, 130).on('status', OWNED),
  },
  PAGE,
);
export const cardBox = box();
export const cardRewardItem = component({}, slot(96, ['iconLoader', 'countLab', 'nameLab']), {
  width: 130,
  height: 134,
});
export const cardRewardView = boxContent(cardRewardItem);
export const cardBookView = component(
  {},
  stall(
    LOOK,
    key('funName_98'),
    {
      ...boxBar(230, cardBox, 0, 4, { x: 100, width: 550, hue: 'honey' }),
      valueLab: text('name', '', 'honey').at(66, 244, 60),
      list: list(cardBookItem, 'flowRow', { lineGap: 12, columnGap: 13, selection: 'none' }).box(44, 286, 662, 896),
    },
    boxInfo(cardRewardView),
  ),
  SCREEN,
);

// ---- pools of the past
const TILE = { width: 204, height: 294 };
export const cardCallItem = component(
  {},
  {
    ...decor(card(0, 0, TILE.width, TILE.height)),
    iconLoader: loader(150, 150).at(102, 96),
    starLoader: loader(52).at(34, 34),
    desBg: image(art.chip).box(62, 154, 80, 28),
    desLab: text('tiny', '', '#FFFFFF').at(102, 168, 130),
    rect: graph(TILE.width, 218).box(0, 0),
    nameLab: text('name', '').at(102, 202, 184),
    nameRect: graph(150, 36).box(27, 184),
    btn_do: button('S', 'leaf', '', 178).at(102, 256),
    btn_cost: use(costBtn4).at(102, 256),
    btn_info: roundButton(48, 'cream', 'find').at(172, 32),
  },
  TILE,
);
export const cardCallView = component(
  {},
  stall(
    LOOK,
    key('CN_2236'),
    {
      panel: use(
        component(
          {},
          {},
          { width: 630, height: 960, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
        ),
      ).box(62, 222),
    },
    {
      btn_help: helpButton().at(76, 172),
      desLab: text('small', key('CN_2327'), SOFT).at(MID, 178, 480),
      ...counter(270, 1238, 'iconLoader', 'countLab', 'hourglass', true, 200),
      btn_add: roundButton(48, 'leaf', 'plus').at(492, 1262),
    },
    { close: 'closeBtn' },
  ),
  SCREEN,
);
