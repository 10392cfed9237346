import { GameId } from '../../../src/game/minigames/park/games';
import { varieties } from '../flowers';
import { type Rows, texts } from '../rows';
import { levelGame, scoreGame, tickets } from './game';

/** Colours that nobody confuses, also when they are small. */
const NAMES = ['晴天', '初雪', '碧落', '紫雾', '粉颊', '青瓷', '虎纹', '红绒'];
const flowerIds = varieties.filter(({ name }) => NAMES.includes(name)).map(({ flowerId }) => flowerId);

const MIDDLE = 375;
const [TOP, ROW] = [210, 470];
/** From the middle to the last cup of a row. */
const REACH = 266;
/** Two shelves of cups; one more finds room in the middle of the second. */
function places(count: number): number[] {
  const first = Math.ceil(count / 2);
  const second = count - first;
  const step = Math.min(230, (2 * REACH) / second, (2 * REACH) / (first - 1));
  const row = (cups: number) =>
    Array.from({ length: cups }, (_, i) => Math.round(MIDDLE + (i - (cups - 1) / 2) * step));
  const lower = row(second + 1);
  const free = lower.splice(Math.floor(second / 2), 1);
  return [...row(first).map((x) => [x, TOP]), ...[...lower, ...free].map((x) => [x, TOP + ROW])].flat();
}
const level = (index: number, flowerNum: number, emptyNum: number, time: number) => ({
  index,
  flowerNum,
  emptyNum,
  maxAdd: 1,
  time,
  flowerIds,
  pos: places(flowerNum + emptyNum),
});

const RULE =
  '点一个花杯，再点另一个，最上面的花就会倒过去。\n只能倒在一样的花上面，或者空杯子里。\n把每种花收进同一个杯子，';
export const sortingRows: Rows[] = [
  ...scoreGame({
    gameId: GameId.COMPOSE,
    name: '花杯整理',
    rule: `${RULE}就到下一轮。三轮都在时间内理好，就赢了。`,
    successItems: [tickets(30)],
  }),
  ...levelGame({ gameId: GameId.COMPOSE_LEVEL, name: '花杯闯关', rule: `${RULE}就过关了。` }, 10),
  {
    HGCompose: [level(1, 2, 2, 45), level(2, 3, 2, 75), level(3, 5, 2, 150)],
    HGComposeLevel: [
      level(1, 2, 2, 60),
      level(2, 3, 2, 90),
      level(3, 3, 2, 75),
      level(4, 4, 2, 120),
      level(5, 4, 2, 105),
      level(6, 5, 2, 180),
      level(7, 5, 2, 165),
      level(8, 6, 2, 240),
      level(9, 6, 2, 220),
      level(10, 7, 2, 300),
    ],
  },
  texts({
    parkGoal_cups: '把每种花收进同一个花杯',
    'CN_382 cupFull': '这个花杯已经满了',
    'CN_405 placeOnSameFlower': '要放在一样的花上面',
    'CN_2065 flowerCup': '花杯',
  }),
];
