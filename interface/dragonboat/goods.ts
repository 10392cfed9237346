// The shop of the festival, and what sharing its song brings.
import * as art from '../../content/art/widgets';
import { btn_recharge3, com_btn_1, costBtn4 } from '../common';
import { component, decor, graph, image, key, LEFT, list, loader, rich, text, use } from '../dsl';
import { button, roundButton } from '../kit/buttons';
import { clock, tabs } from '../kit/controls';
import { DIALOG, dialog, longList, stall } from '../kit/frames';
import { counter, icon, SOFT } from '../kit/marks';
import { rewardRow } from '../kit/rewards';
import { slot } from '../kit/slots';
import { card, SCREEN } from '../kit/surfaces';
import { dBbtn, ingredients } from './board';
import { dBRewardItem, LOOK } from './parts';

const MID = 375;

// ---- gift packs, and what is exchanged
export const dBShopItem1 = component(
  {},
  rewardRow(dBRewardItem, ['nameLab', 'countLab', 'reward0', 'reward1', 'reward2', 'btn_do'], btn_recharge3),
);

const GOOD = { width: 172, height: 230 };
export const dBShopItem2 = component(
  { color: 6, sold: ['on offer', 'gone'] },
  {
    ...decor(card(0, 0, GOOD.width, GOOD.height)),
    ...slot(108, ['qualityImg', 'iconLoader', 'countLab'], { x: 32, y: 12 }),
    nameLab: text('tiny').at(GOOD.width / 2, 140, 156),
    btn_do: use(com_btn_1)
      .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
      .at(GOOD.width / 2, 192),
    btn_cost: use(costBtn4)
      .with({ scale: [0.94, 0.94], pivot: [0.5, 0.5] })
      .at(GOOD.width / 2, 192),
    btn_show: roundButton(44, 'sky', 'help').at(146, 24),
    img_sold: loader(112, 36)
      .at(GOOD.width / 2, 104)
      .on('sold', 1),
  },
  GOOD,
);

const heading = (y: number) => image(art.groove(42, 'honey')).box(0, y, 540, 44);
export const dbShopPanel = component(
  {},
  {
    img_1: heading(0),
    desLab1: text('label', key('CN_2393')).at(270, 21, 500),
    img_2: heading(320),
    desLab2: text('label', key('CN_2394')).at(270, 341, 500),
  },
  { width: 540, height: 910, overflow: 'scroll', scroll: { direction: 'vertical', bounce: true } },
);

const [PACKS, GOODS] = [0, 1];
export const dBShopTab = component(
  { show: ['closed', 'open'] },
  {
    ...decor(image(art.tabFace).box(0, 0, 318, 66).on('show', 1)),
    desLab1: text('label').at(159, 31, 280).on('show', 0),
    desLab2: text('label', '', 'leaf').at(159, 31, 280).on('show', 1),
  },
  { width: 318, height: 66 },
);
const track = tabs(150, {});
export const dBShopView = component(
  { show: ['packs', 'exchange'], showType: ['shop', 'things'] },
  {
    ...stall(
      { ...LOOK, full: true },
      '',
      {
        ...track,
        tab1: use(dBShopTab).box(52, 155),
        tab2: use(dBShopTab).box(380, 155),
        list: longList(dBShopItem1, 250).on('show', PACKS),
        panel: use(dbShopPanel).box(105, 250).on('show', GOODS),
      },
      {
        ...clock(440, 1264, ['timeLab'], 300),
        ...counter(44, 1242, 'iconLoader', 'countLab', 'ticketGold', true, 170),
        btn_add: roundButton(44, 'leaf', 'plus').at(238, 1264),
        btn_type: use(dBbtn).at(656, 1262),
      },
    ),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    ...ingredients('showType', 226, 1050),
  },
  SCREEN,
);

// ---- one good of the first kind
export const dBExchangeItem = component(
  {},
  {
    ...slot(104, ['qualityImg', 'iconLoader']),
    countLab: rich('tiny', '', undefined, { lines: 1, valign: 'middle' }).at(52, 126, 100),
  },
  { width: 104, height: 142 },
);
export const dBExchangeView = component(
  {},
  {
    ...dialog(DIALOG.middle),
    ...decor(image(art.softLight).at(MID, 530, 320, 320)),
    iconLoader: loader(200).at(MID, 530),
    desLab: text('small', key('CN_2400'), SOFT).at(MID, 670, 520),
    list: list(dBExchangeItem, 'row', { align: 'center', selection: 'none', columnGap: 8 }).box(84, 700, 582, 144),
    btn_exchange: button('L', 'leaf', key('CN_408'), 260).at(MID, 910),
  },
  SCREEN,
);

// ---- what sharing brings
const { desLab: nameLab, ...shared } = rewardRow(dBRewardItem, [
  'desLab',
  'reward0',
  'reward1',
  'reward2',
  'btn_do',
  'img_get',
]);
export const dBShareRewardItem = component({}, { ...shared, nameLab });
export const dBShareRewardView = component(
  { show: ['shared', 'open'] },
  {
    ...stall(LOOK, key('CN_2409'), {
      ...decor(card(44, 150, 662, 150), icon('horn', 92).at(110, 222)),
      desLab: text('label', key('CN_2411')).at(330, 200, 300),
      iconLoader: loader(64).at(292, 250),
      countLab: text('label', '', undefined, LEFT).at(332, 252, 90),
      btn_share: button('M', 'leaf', key('CN_655'), 180).at(592, 226).on('show', 1),
      ...decor(icon('check', 72).at(592, 224).on('show', 0)),
      list: longList(dBShareRewardItem, 320),
    }),
  },
  SCREEN,
);
