import { GameId } from '../../../src/game/minigames/park/games';
import { varieties } from '../flowers';
import { type Rows, texts } from '../rows';
import { levelGame } from './game';

const NAMES = ['绯霞', '晴天', '初雪', '碧落', '紫雾', '粉颊', '天青', '虎纹', '青瓷', '秋樱', '红绒', '白蝶'];
const flowerIds = varieties.filter(({ name }) => NAMES.includes(name)).map(({ flowerId }) => flowerId);

/** Cups, kinds, how many of each, how many in the first two layers, seconds. Some places in front stay free. */
const LEVELS: [cups: number, flowerNum: number, flowerCount: number, num1: number, num2: number, time: number][] = [
  [3, 2, 3, 6, 0, 45],
  [6, 4, 3, 12, 0, 75],
  [6, 4, 6, 13, 11, 110],
  [6, 5, 6, 13, 17, 98],
  [9, 6, 6, 20, 16, 113],
  [9, 7, 6, 21, 21, 128],
  [9, 7, 9, 21, 24, 180],
  [12, 8, 9, 28, 30, 203],
  [12, 9, 9, 29, 33, 225],
  [12, 10, 9, 30, 34, 248],
];
/** Three stand in a triangle, which fills the table better than a row. */
const PLACES = [1, 3, 5, 4, 0, 2, 7, 6, 8, 10, 9, 11];

export const cupsRows: Rows[] = [
  ...levelGame(
    {
      gameId: GameId.THREE,
      name: '三层花篮',
      rule: '把花拖到别的花篮里。同一个花篮前排有三朵一样的花，它们就会变成花束收走。\n前排空了，后面的花才能动。\n后面本来就排好的三朵，先拖走一朵，再放回来，才会收走。\n时间到之前收完所有的花，就过关了。',
    },
    LEVELS.length,
  ),
  {
    HGThreeLevel: LEVELS.map(([cups, flowerNum, flowerCount, num1, num2, time], i) => ({
      index: i + 1,
      flowerNum,
      flowerCount,
      num1,
      num2,
      time,
      flowerIds,
      AutoTimes: 2,
      RondomTimes: 2,
      cups: PLACES.slice(0, cups).sort((a, b) => a - b),
    })),
  },
  texts({ CN_1041: '三朵一样的花放进同一个花篮' }),
];
