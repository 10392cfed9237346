import { TaskType } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { type Rows, texts } from './rows';

type Step = Partial<Cfg<'Carton'>>;
type Tile = readonly [x: number, y: number];

/** Standing on the map, with the face towards the lower left or the lower right. */
const Face = { left: 4, right: 3 } as const;
/** The lower half of the window belongs to those who speak: what happens is shown above it. */
const RISE = 8;

const words: Record<string, string> = {};
const said = (line: string): string => {
  const key = `story_${Object.keys(words).length + 1}`;
  words[key] = line;
  return key;
};

/** Clouds close over the garden, and open again over another place or another hour. */
const turnTo = ([x, y]: Tile, ...meanwhile: Step[]): Step[] => [
  { type: 1, moveTime: 700, time: 900 },
  { type: 3, mapX: x + RISE, mapY: y + RISE, runNextNow: 1, clearActor: 1 },
  ...meanwhile,
  { type: 2, moveTime: 700, time: 900 },
];
const look = ([x, y]: Tile): Step => ({
  type: 3,
  mapX: x + RISE,
  mapY: y + RISE,
  moveTime: 2,
  time: 800,
  clearEffect: 1,
});
const stands = (role: string, [mapX, mapY]: Tile, endDir: number): Step => ({
  type: 4,
  role,
  mapX,
  mapY,
  endX: mapX,
  endY: mapY,
  endDir,
  runNextNow: 1,
});
/** The others wait until somebody has come. */
const comes = (role: string, [mapX, mapY]: Tile, [endX, endY]: Tile, endDir: number): Step => ({
  type: 4,
  role,
  mapX,
  mapY,
  endX,
  endY,
  endDir,
  moveNext: 1,
  clearEffect: 1,
});
const speaks = (type: number) => (role: string, line: string) => ({
  type,
  role,
  name: `name_${role}`,
  dialog: said(line),
});
const left = speaks(5);
const right = speaks(6);
const overPicture = speaks(10);
const picture = (dialog: string): Step => ({ type: 8, dialog, moveTime: 1200, time: 2600, clearActor: 1 });

const [GRANNY, POSTMAN, AUNT, TRAVELLER, CHILD, CLERK, FLORIST, DECORATOR] = [1, 3, 5, 6, 7, 9, 10, 13].map(
  (number) => `npc_${String(number).padStart(2, '0')}`,
);
const RABBIT = 'rabbit';

const [FIELD, HOLE, STATION, SHOP]: Tile[] = [
  [68, 79],
  [64, 91],
  [98, 88],
  [56, 69],
];

/** The stories of the garden, in the order in which the main tasks tell them. */
const stories: { title: string; steps: Step[] }[] = [
  {
    title: '是谁偷吃了花瓣',
    steps: [
      ...turnTo(FIELD, stands(AUNT, [69, 79], Face.left)),
      left(AUNT, '奇怪，昨晚还有五朵雏菊，今天怎么只剩四朵半？'),
      comes(POSTMAN, [64, 76], [65, 79], Face.right),
      right(POSTMAN, '花婶，早！咦，这一串小脚印是谁的？'),
      left(AUNT, '反正不是我。我今天穿了鞋。'),
      right(POSTMAN, '脚印往湖边去了，我们悄悄跟上！'),
      ...turnTo(
        HOLE,
        stands(RABBIT, [64, 94], Face.left),
        stands(POSTMAN, [64, 89], Face.right),
        stands(AUNT, [66, 93], Face.left),
      ),
      right(POSTMAN, '找到了！是只小兔，嘴里还叼着那半朵花呢。'),
      left(AUNT, '你看，它推出来一枚金币……它在付钱！'),
      right(POSTMAN, '这么有礼貌的小偷，我送信二十年，还是头一回见。'),
      left(AUNT, '以后看见它探出头，就轻轻敲一下门。吃了多少花，它心里有数。'),
    ],
  },
  {
    title: '错过的火车',
    steps: [
      ...turnTo(STATION, stands(TRAVELLER, [99, 88], Face.left)),
      left(TRAVELLER, '糟了！最后一班火车，开走了……'),
      comes(CHILD, [92, 88], [95, 88], Face.right),
      right(CHILD, '姐姐，你别哭。我的气球借你牵一会儿。'),
      left(TRAVELLER, '我坐了一整天的车，就想看看会开两次的玫瑰。可它今天只开了一次。'),
      right(CHILD, '那当然啦，第二次要等一等嘛！'),
      ...turnTo(FIELD, stands(TRAVELLER, [69, 79], Face.left), stands(GRANNY, [65, 79], Face.right)),
      right(GRANNY, '睡得好吗？快看，花比你起得早。'),
      left(TRAVELLER, '真的又开了！粉粉的，像刚睡醒的脸。'),
      right(GRANNY, '错过一班火车，有时候刚刚好。'),
      left(TRAVELLER, '我要告诉车上的每一个人。下一班火车，一定坐得满满的！'),
    ],
  },
  {
    title: '月光茶会',
    steps: [
      ...turnTo(SHOP, stands(GRANNY, [57, 70], Face.left)),
      right(FLORIST, '兰奶奶，您天天来买花，家里的爷爷一定很高兴吧？'),
      left(GRANNY, '他腿脚不好，三年没出过门啦。我带回去的花，就是他的花园。'),
      right(DECORATOR, '那……我们把花园搬到他的窗前去！'),
      left(GRANNY, '傻话，花园怎么搬得动？'),
      comes(CLERK, [54, 67], [54, 69], Face.right),
      right(CLERK, '花园搬不动，茶桌搬得动呀！'),
      look([60, 74]),
      left(AUNT, '我带花茶！'),
      right(CHILD, '我带气球！'),
      picture('storyTea'),
      overPicture(GRANNY, '老头子，今晚的月亮怎么是粉色的？'),
      speaks(11)(DECORATOR, '爷爷说，那是您别在他帽子上的花。'),
      overPicture(GRANNY, '……茶凉了，再添一点吧。'),
    ],
  },
];

/** Numbers the steps of a story. Who leads through it can be skipped at any time. */
const rowsOf = ({ steps }: (typeof stories)[number], story: number): Step[] =>
  steps.map((step, i) => ({ ...step, group: story + 1, step: i + 1, showSkip: 1 }));

/** A main task that is done by watching a story. */
export const storyTask = (taskId: number, story: number) => ({
  taskId,
  taskType: TaskType.story,
  itemId: story,
  need: 0,
  nameId: `storyTitle_${story}`,
  desId: `storyTitle_${story}`,
  iconId: '-1',
  wayId: 0,
});

/** `tasks` are the numbers of the main tasks that tell the stories. */
export const storyRows = (tasks: readonly number[]): Rows[] => [
  {
    Carton: stories.flatMap(rowsOf).map((row, i) => ({ index: i + 1, ...row })),
    CartonHistory: stories.map((_, i) => ({
      index: i + 1,
      group: i + 1,
      fakeGroup: i + 1,
      name: `storyTitle_${i + 1}`,
      unlockTask: tasks[i],
    })),
  },
  texts({
    ...words,
    ...Object.fromEntries(stories.map(({ title }, i) => [`storyTitle_${i + 1}`, title])),
  }),
];
