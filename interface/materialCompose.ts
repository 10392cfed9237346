// Makes one thing out of several others.
import * as art from '../content/art/widgets';
import { buttonOf, component, decor, group, image, key, LEFT, list, loader, RIGHT, rich, text, use } from './dsl';
import { button, roundButton } from './kit/buttons';
import { cell, icon, slider } from './kit/marks';
import { slot } from './kit/slots';
import { panel, plate, SCREEN, stallBack, stallClose, stallFront, titleAt, titleImage, well } from './kit/surfaces';

export const packageId = 'eu0mff11';

export const iconBox = buttonOf(
  {},
  { ...decor(cell(164).box(0, 0)), iconImg: loader(110).at(82, 76) },
  { width: 164, height: 170 },
);
export const materialTab = buttonOf(
  {},
  {
    ...decor(image(art.buttonFace('M', 'cream', 'normal')).box(0, 0, 212, 76)),
    wImg: image(art.buttonFace('M', 'leaf', 'normal')).box(0, 0, 212, 76),
    t1Img: icon('drop', 52).at(44, 34),
    t2Img: icon('feed', 52).at(44, 34),
    t3Img: icon('ticket', 52).at(44, 34),
    nameLab: text('label')
      .at(132, 35, 124)
      .with({ stroke: [5, '#FFF8E7'] }),
  },
  { width: 212, height: 76 },
);
const { iconImg, countLab, ...frame } = slot(132, ['iconImg', 'countLab']);
const thing = { ...frame, bg: loader(132, 138, undefined, { valign: 'top' }).box(0, 0), iconImg, countLab };
export const materialListItem = buttonOf(
  {},
  { ...thing, selectImg: image(art.roundFace(44, 'leaf', 'tick')).box(94, -6) },
  { width: 140, height: 142 },
);
export const materialChooseItem = buttonOf({}, thing, { width: 132, height: 138 });
export const materialChooseView = component(
  {},
  {
    ...decor(panel(0, 0, 480, 190)),
    list: list(materialChooseItem, 'row', { align: 'center', selection: 'none' }).box(24, 20, 432, 142),
  },
  { width: 480, height: 190 },
);

const emptyCell = buttonOf(
  {},
  {
    ...decor(cell(164).box(0, 0), image(art.markSign('plus', 64, '#C4A570')).at(82, 76)),
    title: text('name').at(82, 195, 220),
  },
  { width: 164, height: 210 },
);
const STALL = { hue: 'honey' } as const;
export const materialComposeView = component(
  {},
  {
    bg: panel(20, 70, 710, 1190),
    ...stallBack(STALL),
    ...decor(well(44, 252, 662, 540)),
    ...stallFront(STALL),
    ...plate(375, 80, 320),
    img_title: titleImage(80).hidden(),
    titleLab: titleAt(80, key('funName_47'), 260),
    btn_close: stallClose(STALL),
    shineImg: image(art.softLight).at(190, 400, 270, 270),
    icon1Bg: cell(164).at(190, 400),
    icon1: use(iconBox).at(190, 400),
    nameLab1: text('name').at(190, 510, 220),
    btn_choose: use(emptyCell, key('CN_518')).at(190, 420),
    countBg: image(art.counterPlate()).at(190, 559, 170, 50),
    countLab1: rich('name', '', undefined, { lines: 1 }).at(190, 556, 160),
    icon1Box: group(['shineImg', 'icon1Bg', 'icon1', 'nameLab1', 'btn_choose', 'countBg', 'countLab1']),
    ...decor(image(art.markSign('right', 64, '#C4A570')).at(375, 396)),
    icon2: use(iconBox).at(560, 400),
    nameLab2: text('name').at(560, 510, 220),
    btn_compose: button('L', 'leaf', key('CN_519')).at(375, 1264),
    countLab: text('label').at(560, 554, 240),
    valueSlider: slider(330).at(375, 670),
    costLab: rich('label', '', '#FFFFFF', { ...LEFT, lines: 1, stroke: [5, '#8A5527'] }).at(120, 1264, 130),
    costIcon: loader(60).at(84, 1262),
    maxLab: text('name', '', undefined, RIGHT).at(540, 714, 60),
    btn_add: roundButton(60, 'leaf', 'plus').at(614, 670),
    minLab: text('name', '', undefined, LEFT).at(210, 714, 60),
    btn_sub: roundButton(60, 'cream', 'minus').at(136, 670),
    numBox: group(['valueSlider', 'maxLab', 'btn_add', 'minLab', 'btn_sub']),
    tab1: use(materialTab).box(44, 160),
    tab2: use(materialTab).box(269, 160),
    tab3: use(materialTab).box(494, 160),
    ...decor(text('label', '想做哪一样？', undefined, LEFT).at(68, 834, 300)),
    mlist: list(materialListItem, 'page', {
      columns: 4,
      lines: 2,
      columnGap: 22,
      lineGap: 14,
      selection: 'none',
    }).box(62, 876, 626, 298),
    btn_left: roundButton(60, 'cream', 'left').at(518, 834),
    pageLab: text('label').at(590, 834, 80),
    btn_right: roundButton(60, 'cream', 'right').at(662, 834),
    materialBox: group(['mlist', 'btn_left', 'btn_right', 'pageLab']),
    chooseBox: use(materialChooseView).box(60, 500).hidden(),
  },
  SCREEN,
);
