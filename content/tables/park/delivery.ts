import { FixedItemId } from '../../../src/config/ids';
import { GameId } from '../../../src/minigames/park/games';
import { varieties } from '../flowers';
import { item, type Rows, texts } from '../rows';
import { levelGame } from './game';

/** One for each field. */
const NAMES = ['晴天', '粉颊', '碧落', '绯霞', '紫雾'];
export const SENT_FLOWERS = NAMES.map((name) => varieties.find((flower) => flower.name === name)!);
const farmFlowers = SENT_FLOWERS.map(({ flowerId }) => flowerId);

interface Level {
  farms: number[];
  time: number;
  /** Fewest and most flowers of an order. */
  order: [number, number];
  cars: number[];
  coins: number;
  orders: number;
  /** Prices of the two helpers; -1 when they stay away. */
  picker: number;
  sender: number;
}
const LEVELS: Level[] = [
  { farms: [1, 2], time: 80, order: [3, 4], cars: [0], coins: 0, orders: 4, picker: -1, sender: -1 },
  { farms: [1, 2], time: 100, order: [3, 5], cars: [0, 30], coins: 120, orders: 0, picker: -1, sender: -1 },
  { farms: [1, 2, 3], time: 110, order: [3, 5], cars: [0, 30], coins: 0, orders: 8, picker: 40, sender: -1 },
  { farms: [1, 2, 3], time: 120, order: [4, 6], cars: [0, 30], coins: 200, orders: 8, picker: 40, sender: 50 },
  { farms: [1, 2, 3], time: 130, order: [4, 6], cars: [0, 30, 60], coins: 250, orders: 10, picker: 40, sender: 50 },
  { farms: [0, 1, 2, 3], time: 140, order: [4, 7], cars: [0, 30, 60], coins: 300, orders: 11, picker: 50, sender: 50 },
  { farms: [0, 1, 2, 3], time: 155, order: [5, 7], cars: [0, 40, 70], coins: 350, orders: 12, picker: 50, sender: 60 },
  {
    farms: [0, 1, 2, 3, 4],
    time: 165,
    order: [5, 8],
    cars: [0, 40, 70],
    coins: 400,
    orders: 12,
    picker: 60,
    sender: 60,
  },
  {
    farms: [0, 1, 2, 3, 4],
    time: 180,
    order: [5, 8],
    cars: [0, 40, 80],
    coins: 450,
    orders: 14,
    picker: 60,
    sender: 70,
  },
  {
    farms: [0, 1, 2, 3, 4],
    time: 190,
    order: [6, 9],
    cars: [0, 40, 80],
    coins: 550,
    orders: 15,
    picker: 60,
    sender: 70,
  },
];

export const deliveryRows: Rows[] = [
  ...levelGame(
    {
      gameId: GameId.SEND,
      name: '鲜花快递',
      rule: '花田里的花会自己上传送带，送给要它的小车。没有车要的花会掉进花筐。\n多点花田，可以多收花。\n每送一朵花都有金币，可以升级花田、买新车、请帮手。',
    },
    LEVELS.length,
    (level) => [item(FixedItemId.SpeedUp, level)],
  ),
  {
    HGSendLevel: LEVELS.map(({ farms, time, order, cars, coins, orders, picker, sender }, i) => ({
      ...{ index: i + 1, farms, farmFlowers, time, orderMin: order[0], orderMax: order[1], carCost: cars },
      ...{ orderPer: farmFlowers.map(() => 5), finishCoin: coins, finishOrder: orders },
      ...{ flowerNpcCost: picker, getPassBefore: 4, getCountBefore: 2, getPassAfter: 3, getCountAfter: 3 },
      ...{ sendNpcCost: sender, speedBefore: 100, speedAfter: 200 },
      ...{ fsPass: [3, 2, 2, 1], fsCount: [1, 1, 2, 2], fsCost: [20, 40, 60] },
    })),
  },
  texts({ CN_2363: '送满的小车', CN_2364: '赚到的金币' }),
];
