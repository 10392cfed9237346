// The week's best gardeners, what their places bring, and how the player stood last week.
import { medal } from '../content/art/rewards';
import * as art from '../content/art/widgets';
import { com_btn_1, head } from './common';
import { component, decor, graph, group, image, key, LEFT, list, loader, type Part, text, use } from './dsl';
import { button, closeButton, helpButton } from './kit/buttons';
import { tabs } from './kit/controls';
import { dialog, longList, stall } from './kit/frames';
import { icon, SOFT } from './kit/marks';
import { card, panel, plate, SCREEN, titleImage } from './kit/surfaces';

const MID = 375;

/** What is measured, one of four. */
const signs = (x: number, y: number, size: number) => ({
  frdImg: icon('crown', size).at(x, y),
  waterImg: icon('drop', size).at(x, y),
  flowerImg: icon('cosmos', size).at(x, y),
  culImg: icon('breed', size).at(x, y),
});

export const flowerRankListItem = component(
  {},
  {
    ...decor(card(0, 0, 662, 128)),
    bgLoader: loader(100).at(62, 62),
    bg_rank: image(art.counterPlate(true)).at(62, 62, 76, 50),
    iconLoader: loader(78).at(62, 62),
    rankLab: text('head').at(62, 60, 70),
    head: use(head)
      .with({ scale: [0.88, 0.88] })
      .box(118, 14),
    nameLab: text('name', '', undefined, LEFT).at(240, 42, 210),
    chLab: text('small', '', SOFT, LEFT).at(240, 84, 240),
    nameRect: graph(220, 50).box(236, 18),
    ...signs(508, 62, 48),
    valueLab: text('label', '', undefined, LEFT).at(540, 62, 104),
    valueBox: group(['frdImg', 'waterImg', 'flowerImg', 'culImg', 'valueLab']),
  },
  { width: 662, height: 132 },
);

const place = (n: 1 | 2 | 3) => image(medal(n, 64)).at(52, 56);
/** One place or several, and the best thing that it brings. */
export const flowerRankRewardItem = component(
  {},
  {
    ...decor(card(0, 0, 500, 116)),
    bg4: image(art.counterPlate(true)).at(60, 56, 92, 48),
    bg3: image(art.softLight).at(52, 56, 100, 100),
    bg2: image(art.softLight).at(52, 56, 100, 100),
    bg1: image(art.softLight).at(52, 56, 100, 100),
    icon1: place(1),
    icon2: place(2),
    icon3: place(3),
    rewardLoader: loader(84).at(170, 56),
    desLab: text('name').at(60, 54, 84),
    chLab: text('label', '', undefined, LEFT).at(236, 56, 250),
  },
  { width: 500, height: 120 },
);
export const flowerRankShow = component(
  {},
  {
    rect: graph(SCREEN.width, SCREEN.height, '#3A2A20', 0.55).box(0, 0),
    ...decor(panel(70, 240, 610, 860)),
    ...plate(MID, 240, 280),
    img_title: titleImage(240).hidden(),
    titleLab: text('title', '', 'leaf').at(MID, 237, 220),
    btn_close: closeButton().at(664, 256),
    desLab: text('small', '', SOFT).at(MID, 326, 520),
    rewardOne: use(flowerRankRewardItem).box(125, 358),
    rewardList: list(flowerRankRewardItem, 'column', { selection: 'none', lineGap: 10 }).box(125, 488, 500, 576),
  },
  SCREEN,
);

const figure = <N extends string>(name: N, x: number, y: number, width: number) =>
  ({ [name]: text('head', '', undefined, LEFT).at(x, y, width) }) as Record<N, Part<'text'>>;
export const flowerRankView = component(
  {},
  {
    ...stall(
      { hue: 'sky' },
      key('CN_322'),
      {
        ...tabs(150, { tab1: '', tab2: '', tab3: '', tab4: '' }),
        ch_bg: card(44, 246, 662, 190),
        head: use(head).box(66, 280),
        myCH: text('label', '', undefined, LEFT).at(198, 286, 300),
        nowDesLab: text('small', key('CN_326'), SOFT, LEFT).at(198, 340, 120),
        ...figure('nowRankLab', 318, 340, 120),
        lastDesLab: text('small', key('CN_327'), SOFT, LEFT).at(198, 388, 120),
        ...figure('lastRankLab', 318, 388, 120),
        ...decor(image(art.counterPlate(true)).box(496, 312, 184, 58)),
        ...signs(522, 338, 54),
        myValueLab: text('head').at(612, 339, 112),
        myValueBox: group(['frdImg', 'waterImg', 'flowerImg', 'culImg', 'myValueLab']),
        myInfoBox: group(['ch_bg', 'head', 'myCH', 'nowDesLab', 'nowRankLab', 'lastDesLab', 'lastRankLab']),
        desLab1: text('small', key('CN_323'), SOFT, LEFT).at(84, 466, 300),
        desLab2: text('small', key('CN_324'), SOFT, LEFT).at(530, 466, 160),
        rankList: longList(flowerRankListItem, 492),
      },
      {
        btn_help: helpButton().at(66, 76),
        btn_show: use(com_btn_1)
          .with({ scale: [1.2, 1.2], pivot: [0.5, 0.5] })
          .at(MID, 1262),
      },
    ),
    showView: use(flowerRankShow).box(0, 0),
  },
  SCREEN,
);

// ---- last week
export const flowerLastItem = component(
  {},
  {
    ...decor(card(0, 0, 530, 112)),
    nameLab: text('label').at(76, 54, 130),
    valueLab: text('head').at(212, 54, 120),
    rewardLoader: loader(72).at(326, 52),
    rewardLab: text('small', '', undefined, LEFT).at(370, 54, 150),
    noLab: text('small', '', SOFT).at(410, 54, 200),
  },
  { width: 530, height: 116 },
);
export const flowerRankResultView = component(
  {},
  {
    ...dialog({ top: 260, height: 830 }, key('CN_799')),
    desLab4: text('label', key('CN_800'), SOFT).at(MID, 346, 500),
    desLab1: text('small', key('CN_801'), SOFT).at(186, 398, 130),
    desLab2: text('small', key('CN_802'), SOFT).at(322, 398, 130),
    desLab3: text('small', key('CN_125'), SOFT).at(500, 398, 200),
    list: list(flowerLastItem, 'column', { selection: 'none', lineGap: 10, scroll: null }).box(110, 424, 530, 500),
    btn_sure: button('L', 'leaf', key('CN_119'), 280).at(MID, 1000),
  },
  SCREEN,
);
