import { GameId } from '../../../src/game/minigames/park/games';
import { varieties } from '../flowers';
import { type Rows, texts } from '../rows';
import { levelGame } from './game';

const NAMES = ['绯霞', '晴天', '初雪', '碧落', '紫雾', '粉颊', '天青', '虎纹', '青瓷', '秋樱'];
const flowerIds = varieties.filter(({ name }) => NAMES.includes(name)).map(({ flowerId }) => flowerId);

/** Kinds, how many of each, plots, seconds. The kinds are few enough for two triples among the first flowers. */
const LEVELS: [flowerNum: number, flowerCount: number, plots: number, time: number][] = [
  [3, 3, 4, 60],
  [3, 6, 4, 90],
  [4, 3, 5, 75],
  [5, 6, 5, 75],
  [5, 6, 6, 70],
  [6, 6, 6, 90],
  [6, 6, 6, 80],
  [6, 9, 6, 120],
  [6, 9, 6, 110],
  [6, 12, 6, 145],
];

export const plotsRows: Rows[] = [
  ...levelGame(
    {
      gameId: GameId.FARM,
      name: '花田三消',
      rule: '把花拖到空的地方。同一块花田里有三朵一样的花，它们就会一起收走。\n一开始就排好的三朵，先拖走一朵，再放回来，才会收走。\n每收走两次，上面排队的花就会落下来。\n时间到之前收完所有的花，就过关了。',
    },
    LEVELS.length,
  ),
  {
    HGFarmLevel: LEVELS.map(([flowerNum, flowerCount, plots, time], i) => ({
      index: i + 1,
      flowerNum,
      flowerCount,
      time,
      flowerIds,
      AutoTimes: 2,
      freshTimes: 2,
      // Both sides grow evenly.
      farms: [0, 3, 1, 4, 2, 5].slice(0, plots).sort((a, b) => a - b),
    })),
  },
  texts({
    parkGoal_farm: '把三朵一样的花拖进同一块花田',
    'CN_1042 mergeAutomatically': '自动合成',
    'CN_1043 rearrange': '打乱重排',
    'CN_1044 askMergeByVideo': '看一段视频，自动收走三朵一样的花？',
    'CN_1045 askRearrangeByVideo': '看一段视频，把所有的花重新排一次？',
  }),
];
