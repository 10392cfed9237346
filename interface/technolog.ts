import { shine } from '../content/art/rooms';
import * as art from '../content/art/widgets';
import { buttonOf, component, decor, FREE, group, image, key, LEFT, loader, rich, series, text, use } from './dsl';
import { button, faces, helpButton, onFace, roundButton } from './kit/buttons';
import { bar, cell, icon, iconLoader, SOFT } from './kit/marks';
import { card, panel, plate, SCREEN, stallClose, stallFront, titleAt, titleImage, well } from './kit/surfaces';

const LAB = { hue: 'honey' } as const;
/** The plates on the desk. */
const SLOTS = [166, 305, 447, 583];
const DESK = 710;
const ADD = 836;
const Page = { researching: 0, ready: 1 } as const;

export const technologDiomandBtn = buttonOf(
  {},
  {
    ...faces('M', 'sky', 190),
    icon_dia: onFace(iconLoader('gem', 38).at(60, 33, 46)),
    txt_diomand: onFace(text('middle', '', 'sky', FREE).at(90, 34, 60)),
  },
  { width: 190, height: 76 },
);

const inMiddle = { pivot: [0.5, 0.5, true] };
const buttons = {
  ...series('btn_add', 0, 4, (i) => roundButton(60, 'leaf', 'plus').at(SLOTS[i], ADD)),
  ...series('btn_remove', 0, 4, (i) => roundButton(60, 'cream', 'minus').at(SLOTS[i], ADD)),
};

export const technolog = component(
  { status: ['researching', 'ready'] },
  {
    bg: panel(20, 70, 710, 1190),
    desLab1: text('label', key('CN_577'), undefined, LEFT).at(48, 162, 110),
    pro_bar: bar(420, 34).at(370, 162),
    txt_value: text('name').at(640, 162, 120),
    ...decor(card(44, 200, 662, 222), cell(126, 'honey').box(66, 222)),
    loader_item: loader(88).at(129, 280),
    desLab2: text('small', key('CN_578'), SOFT).at(129, 388, 170),
    di_txtName: image(art.wellFace).box(224, 226, 134, 48),
    txt_itemname: text('name', '', undefined, FREE).box(240, 234, 100, 32),
    countIcon: icon('basket', 44).at(248, 316),
    txt_count: text('label', '', undefined, LEFT).at(280, 316, 140),
    txt_time: text('name').at(566, 246, 260),
    btn_start: use(technologDiomandBtn).at(566, 306),
    desLab: text('small', '', SOFT, { lines: 1 }).at(566, 380, 270),
    desBox: group(['desLab']),
    loader_desk: loader(662, 300).box(44, 450),
    ...series('img_light', 0, 4, (i) =>
      image(shine)
        .at(SLOTS[i], DESK - 12, 150, 150)
        .hidden(),
    ),
    ...(Object.fromEntries(
      SLOTS.map((x, i) => [
        `loader_${i}${i}`,
        loader(72)
          .at(x, DESK - 14)
          .with({ alpha: 0.35 }),
      ]),
    ) as Record<'loader_00' | 'loader_11' | 'loader_22' | 'loader_33', ReturnType<typeof loader>>),
    ...series('loader_', 0, 4, (i) => loader(84).with(inMiddle).box(SLOTS[i], DESK)),
    ...series('countLab', 0, 4, (i) =>
      rich('name', '', undefined, { lines: 1 }).at(SLOTS[i], 776, 130).on('status', Page.ready),
    ),
    ...buttons,
    btn_group: group(Object.keys(buttons)).on('status', Page.ready),
    ...decor(text('head', '博士正在研究，请稍等').at(375, ADD, 600).on('status', Page.researching)),
    txImg: image(art.markSign('down', 40, '#C7AC7B')).at(375, 904),
    ...decor(well(44, 934, 662, 196)),
    desLab3: text('head', key('CN_579')).at(375, 974, 500),
    desLab4: text('label', key('CN_328'), SOFT).at(210, 1024, 200),
    txt_rname: text('big').at(210, 1078, 240),
    desLab5: text('label', key('CN_169'), SOFT).at(540, 1024, 200).on('status', Page.ready),
    txt_rcount: text('big').at(540, 1078, 240).on('status', Page.ready),
    ...stallFront(LAB),
    img_title: titleImage(80).hidden(),
    ...plate(375, 80, 320),
    txt_title: titleAt(80, key('funName_46'), 260),
    btn_help: helpButton().at(66, 62),
    btn_close: stallClose(LAB),
    sureBtn: button('L', 'leaf', key('CN_581'), 300).at(375, 1264).on('status', Page.ready),
  },
  SCREEN,
);
