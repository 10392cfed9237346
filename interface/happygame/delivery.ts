// Fields, the belts that lead away from them, and the cars that wait.
import {
  BELTS,
  deliveryBed,
  deliveryBelts,
  deliveryPlace,
  deliveryRoom,
  deliveryTag,
  deliveryWish,
} from '../../content/art/park/delivery';
import * as art from '../../content/art/widgets';
import { bedFlower, CARS, FIELDS, FLOWERS, stockAt } from '../../src/game/minigames/games/delivery/places';
import { buttonOf, component, decor, graph, image, loader, rich, series, text, use } from '../dsl';
import { holder, icon } from '../kit/marks';
import { clockBox, exit, gameView, goal } from './parts';

const BIG = 80;
const SMALL = 46;
export const hg_sendFlowerItem = component(
  {},
  { flowerLoader: loader(SMALL).box(0, 0) },
  { width: SMALL, height: SMALL },
);
/** A flower with the earth at its foot. It reaches down to the next bed. */
const PLANT = { width: BIG, height: 104 };
export const hg_sendListItem = component({}, { flowerLoader: loader(BIG).box(0, 0) }, PLANT);

const BED = { width: deliveryBed.width, height: deliveryBed.height, opaque: false };
/** From the left upper corner of a bed to the flower next to the belt. */
const FIRST = { x: 265, y: 146 };
const [next, last] = [bedFlower(0, 0), bedFlower(0, 1)].map(({ x, y }) => ({ x, y }));
/** A row of flowers; the last one lies farthest from the belt. Only they can be tapped: beds overlap each other. */
export const hg_sendList = component(
  {},
  {
    ...decor(image(deliveryBed).box(0, 0).untouchable()),
    ...(Object.fromEntries(
      Array.from({ length: FLOWERS }, (_, i) => FLOWERS - 1 - i).map((i) => [
        `item${i}`,
        use(hg_sendListItem).at(FIRST.x + i * (last.x - next.x), FIRST.y + i * (last.y - next.y) - 5),
      ]),
    ) as ReturnType<typeof series<'item', 0, 5, ReturnType<typeof use<typeof hg_sendListItem>>>>),
  },
  BED,
);
const TAG = { width: 92, height: 44 };
export const hg_sendCost = buttonOf(
  {},
  {
    ...decor(image(deliveryTag).box(0, 0), icon('coin', 28).at(20, 20)),
    countLab: rich('sign', '', undefined, { lines: 1 }).at(50, 20, 40),
    img_up: image(art.markSign('plus', 18, '#3F8F5A')).at(79, 20),
  },
  TAG,
);
const CAR = { width: 180, height: 176 };
export const hg_sendCar = component(
  { show: ['away', 'waiting'] },
  {
    carLoader: loader(176, 120).box(2, 54),
    ...decor(image(deliveryWish).box(54, 0).on('show', 1)),
    iconLoader: loader(50).at(86, 28).on('show', 1),
    countLab: rich('sign', '', undefined, { lines: 1 }).at(138, 28, 62).on('show', 1),
  },
  CAR,
);

const tag = () => use(hg_sendCost);
const cornerOf = (field: number) => {
  const { x, y } = bedFlower(field, 0);
  return [x - FIRST.x, y - FIRST.y] as const;
};
const bedAt = (field: number) => use(hg_sendList).box(...cornerOf(field));
const roomAt = (_: unknown, field: number) => image(deliveryRoom).box(...cornerOf(field));
const carAt = (car: number) => use(hg_sendCar).box(CARS[car].spot.x, CARS[car].spot.y);
const placeAt = (car: number) => image(deliveryPlace).box(CARS[car].spot.x + 4, CARS[car].spot.y + 118);
const stock = (field: number, i: number) => {
  const { x, y } = stockAt(field, i);
  return use(hg_sendFlowerItem).at(x, y);
};
const costAt = (field: number) => {
  const { x, y } = bedFlower(field, 2);
  return tag().at(x + 4, y - 44);
};
const carCost = (car: number) => tag().at(CARS[car].spot.x + 92, CARS[car].spot.y + 138);

export const happyGameSendView = gameView({
  ...exit,
  ...clockBox(),
  ...goal('parkGoal_send', 290),
  ...decor(
    ...Array.from({ length: FIELDS }, roomAt),
    image(deliveryBelts).box(BELTS.x, BELTS.y),
    placeAt(0),
    placeAt(1),
    placeAt(2),
  ),
  ...series('list', 0, FIELDS, bedAt),
  ...series('flower0', 0, 2, (i) => stock(0, i)),
  ...series('flower1', 0, 2, (i) => stock(1, i)),
  ...series('flower2', 0, 2, (i) => stock(2, i)),
  ...series('flower3', 0, 2, (i) => stock(3, i)),
  ...series('flower4', 0, 2, (i) => stock(4, i)),
  ...series('car', 0, 3, carAt),
  itemPanel: use(component({}, {}, { width: 750, height: 1334 }))
    .box(0, 0)
    .untouchable(),
  ...decor(image(art.notice).at(120, 76, 170, 52), icon('coin', 40).at(62, 76)),
  coinLab: text('middle', '', '#FFFFFF').at(136, 76, 100),
  /** As high as it has lines. */
  taskCard: graph(190, 156, '#FFF8E7').with({ radius: 22 }).box(546, 140),
  taskLab: rich('sign', '', undefined, { lines: 4, leading: 8, valign: 'top' }).at(641, 220, 176, 124),
  ani_left: holder(92, 372),
  cost_left: tag().at(92, 402),
  ani_right: holder(664, 900),
  cost_right: tag().at(664, 930),
  ...series('cost', 0, FIELDS, costAt),
  costCar1: carCost(1),
  costCar2: carCost(2),
});
