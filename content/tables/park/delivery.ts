import { GameId } from '../../../src/game/minigames/park/games';
import { varieties } from '../flowers';
import { type Rows, texts } from '../rows';
import { levelGame } from './game';

/** One for each field. */
const NAMES = ['晴天', '粉颊', '碧落', '绯霞', '紫雾'];
export const SENT_FLOWERS = NAMES.map((name) => varieties.find((flower) => flower.name === name)!);
const farmFlowers = SENT_FLOWERS.map(({ flowerId }) => flowerId);

/** An order is of so many flowers; the prices of the two helpers are -1 when they stay away. */
const LEVELS: [
  farms: number[],
  time: number,
  orderMin: number,
  orderMax: number,
  carCost: number[],
  finishCoin: number,
  finishOrder: number,
  picker: number,
  sender: number,
][] = [
  [[1, 2], 80, 3, 4, [0, 20], 0, 6, -1, -1],
  [[1, 2], 100, 3, 5, [0, 30], 120, 0, -1, -1],
  [[1, 2, 3], 110, 3, 5, [0, 30], 0, 8, 40, -1],
  [[1, 2, 3], 120, 4, 6, [0, 30], 200, 8, 40, 50],
  [[1, 2, 3], 130, 4, 6, [0, 30, 60], 250, 10, 40, 50],
  [[0, 1, 2, 3], 140, 4, 7, [0, 30, 60], 300, 11, 50, 50],
  [[0, 1, 2, 3], 155, 5, 7, [0, 40, 70], 350, 12, 50, 60],
  [[0, 1, 2, 3, 4], 165, 5, 8, [0, 40, 70], 400, 12, 60, 60],
  [[0, 1, 2, 3, 4], 180, 5, 8, [0, 40, 80], 450, 14, 60, 70],
  [[0, 1, 2, 3, 4], 190, 6, 9, [0, 40, 80], 550, 15, 60, 70],
];

export const deliveryRows: Rows[] = [
  ...levelGame(
    {
      gameId: GameId.SEND,
      name: '鲜花快递',
      rule: '花田里的花会自己上传送带，送给要它的小车。没有车要的花会掉进花筐。\n多点花田，可以多收花。\n每送一朵花都有金币，可以升级花田、买新车、请帮手。',
    },
    LEVELS.length,
  ),
  {
    HGSendLevel: LEVELS.map(
      ([farms, time, orderMin, orderMax, carCost, finishCoin, finishOrder, picker, sender], i) => ({
        index: i + 1,
        farms,
        farmFlowers,
        time,
        orderMin,
        orderMax,
        carCost,
        finishCoin,
        finishOrder,
        orderPer: farmFlowers.map(() => 5),
        flowerNpcCost: picker,
        getPassBefore: 8,
        getCountBefore: 1,
        getPassAfter: 3,
        getCountAfter: 3,
        sendNpcCost: sender,
        speedBefore: 100,
        speedAfter: 200,
        // On the first belts each tap is under way at once, and they soon run faster.
        fsPass: i ? [3, 2, 2, 1] : [2, 1, 1, 1],
        fsCount: [1, 1, 2, 2],
        fsCost: [20, 40, 60],
      }),
    ),
  },
  texts({
    parkGoal_send: '点花田收花，装满小车',
    'CN_2363 cartsFilled': '送满的小车',
    'CN_2364 coinsEarned': '赚到的金币',
  }),
];
