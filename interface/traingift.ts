// The gift train: six cars on a winding way, each with a present that costs something or nothing.
import { TRAIN, wagon } from '../content/art/treatPictures';
import { com_btn_1 } from './common';
import { component, decor, image, key, loader, text, use } from './dsl';
import { clock } from './kit/controls';
import { stall } from './kit/frames';
import { cell, icon, turningLight } from './kit/marks';
import { SCREEN } from './kit/surfaces';

export const packageId = '28b2n6ms';

const MID = 375;
const CAR = { width: 276, height: 230 };
const [ONE, TWO] = [0, 1];
const MIDDLE = CAR.width / 2;
const load = (x: number, pages: number | number[], hue: 'honey' | 'petal' = 'honey') =>
  decor(
    cell(104, hue)
      .box(x - 52, 2)
      .on('isDouble', pages),
  );
const light = (x: number, page: number) => turningLight(x, 54, 210).on('isDouble', page);
const icons = (x: number) => loader(72).at(x, 50);
const amount = (x: number) =>
  text('label', '', '#FFFFFF', { align: 'right', stroke: [6, '#6E5140'] }).at(x + 46, 76, 96);
const [LEFT, RIGHT] = [MIDDLE - 58, MIDDLE + 58];

export const trainCar = component(
  { isDouble: ['one', 'two'], isFree: ['paid', 'free'] },
  {
    img_light0: light(LEFT, TWO),
    img_light1: light(RIGHT, TWO),
    img_light3: light(MIDDLE, ONE),
    ...load(MIDDLE, ONE),
    ...load(LEFT, TWO),
    ...load(RIGHT, TWO, 'petal'),
    iconLoader0: icons(LEFT).on('isDouble', { xy: [[MIDDLE - 36, 14], null] }),
    countLab0: amount(LEFT).on('isDouble', { xy: [[MIDDLE - 50, amount(LEFT).y], null] }),
    iconLoader1: icons(RIGHT).on('isDouble', TWO),
    countLab1: amount(RIGHT).on('isDouble', TWO),
    ...decor(image(wagon('petal')).box(0, 96).on('isFree', 0), image(wagon('leaf')).box(0, 96).on('isFree', 1)),
    btn_do: use(com_btn_1)
      .with({ scale: [0.78, 0.78], pivot: [0.5, 0.5] })
      .at(MIDDLE, 142),
    img_free: loader(96, 48).at(40, 22).on('isFree', 1),
    // A locked present that costs nothing has no button, and the lock its place.
    lockImg: icon('lock', 52)
      .at(CAR.width - 26, 34)
      .on('isFree', { xy: [null, [MIDDLE - 26, 114]] }),
  },
  CAR,
);

const SCENE = { x: 32, y: 100 };
const [FIRST, SECOND, THIRD] = TRAIN.rows.map((y) => SCENE.y + y);
const bend = (top: number, foot: number) => loader(110, (330 * (foot - top)) / 271, undefined, { fill: 'scaleFree' });
export const trainGiftView = component(
  {},
  stall(
    { hue: 'petal' },
    key('funName_60'),
    {
      bgLoader: loader(TRAIN.width, TRAIN.height).box(SCENE.x, SCENE.y),
      lineLoader1: bend(FIRST, SECOND).box(SCENE.x + TRAIN.right - 40, FIRST - 30),
      lineLoader2: bend(SECOND, THIRD)
        .with({ scale: [-1, 1], pivot: [0.5, 0.5] })
        .box(SCENE.x + TRAIN.left - 70, SECOND - 32),
      trainBox: use(component({}, {}, { width: 608, height: 806, overflow: 'hidden' })).box(71, FIRST - 234),
      downLoader: loader(TRAIN.width, 110).box(SCENE.x, 1078),
    },
    clock(MID, 1262, ['timeLab'], 360),
  ),
  SCREEN,
);
