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

const [GRANNY, POSTMAN, APPRENTICE, AUNT, TRAVELLER, CHILD, DOCTOR, CLERK, FLORIST, SELLER, COLLECTOR, DECORATOR] = [
  1, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13,
].map((number) => `npc_${String(number).padStart(2, '0')}`);
const RABBIT = 'rabbit';

const [FIELD, HOLE, STATION, SHOP]: Tile[] = [
  [71, 79],
  [64, 91],
  [98, 88],
  [56, 69],
];

/** The stories of the garden, in the order in which the main tasks tell them. */
const stories: { title: string; steps: Step[] }[] = [
  {
    title: '是谁偷吃了花瓣',
    steps: [
      ...turnTo(FIELD, stands(AUNT, [69, 79], Face.right)),
      left(AUNT, '奇怪，昨晚还有五朵雏菊，今天就剩四朵半？'),
      comes(POSTMAN, [77, 77], [73, 79], Face.left),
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
      right(POSTMAN, '这么有礼貌的小偷，我天天送信，头一回见。'),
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
      ...turnTo(FIELD, stands(TRAVELLER, [69, 79], Face.right), stands(GRANNY, [73, 79], Face.left)),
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
  {
    title: '会鞠躬的花束',
    steps: [
      ...turnTo(SHOP, stands(FLORIST, [57, 70], Face.left)),
      left(FLORIST, '小羊，客人要的花束，你插好了吗？'),
      comes(APPRENTICE, [54, 67], [54, 69], Face.right),
      right(APPRENTICE, '插好了！就是有一点点歪。'),
      left(FLORIST, '一点点？它都快躺下啦！'),
      stands(POSTMAN, [59, 68], Face.left),
      left(POSTMAN, '哎呀，这束花在向我鞠躬呢！就要这一束。'),
      ...turnTo(FIELD, stands(GRANNY, [69, 79], Face.right), stands(APPRENTICE, [73, 79], Face.left)),
      left(GRANNY, '阿明送来的花真有礼貌，一进门就弯腰。'),
      right(APPRENTICE, '奶奶……那是我插歪的。'),
      left(GRANNY, '站得笔直的花，我见过一万束。会鞠躬的，还是头一束。'),
      right(APPRENTICE, '那我明天插一束会点头的！'),
    ],
  },
  {
    title: '会跳的包裹',
    steps: [
      ...turnTo(STATION, stands(POSTMAN, [99, 88], Face.left)),
      left(POSTMAN, '糟了！两个包裹一模一样，名字都被雨泡花了。'),
      comes(COLLECTOR, [92, 88], [95, 88], Face.right),
      right(COLLECTOR, '我的那个要轻拿轻放，里面是一百岁的花瓶。'),
      left(POSTMAN, '那……正在跳的这个，应该是桃桃的玩具吧？'),
      right(COLLECTOR, '等等！这道裂纹我认得，跳的是我的花瓶！'),
      ...turnTo(
        HOLE,
        stands(RABBIT, [64, 94], Face.left),
        stands(CHILD, [64, 89], Face.right),
        stands(COLLECTOR, [66, 93], Face.left),
      ),
      right(CHILD, '我知道！包裹里有我给小兔买的点心，它闻着味道就钻进去了。'),
      left(COLLECTOR, '可它为什么住进了我的花瓶……'),
      right(CHILD, '因为你的花瓶最好看呀！'),
      left(COLLECTOR, '唉。一百年了，总算有谁真的喜欢它。留给它住吧。'),
    ],
  },
  {
    title: '会打呼噜的向日葵',
    steps: [
      ...turnTo(FIELD, stands(APPRENTICE, [69, 79], Face.right)),
      left(APPRENTICE, '花婶、花婶！那棵向日葵会打呼噜！'),
      comes(AUNT, [77, 77], [73, 79], Face.left),
      right(AUNT, '傻孩子，向日葵只会晒太阳……咦，真有声音？'),
      left(APPRENTICE, '它还说梦话呢，说“三百份，送完了”。'),
      right(AUNT, '这个声音，我怎么听着有点耳熟？'),
      comes(CLERK, [60, 84], [64, 84], Face.right),
      right(CLERK, '呼……啊？天亮了吗？订单、订单在哪儿？'),
      left(APPRENTICE, '老潘叔叔！你怎么睡在花田里？'),
      right(CLERK, '昨晚帮客人挑花，挑着挑着，就觉得叶子底下真凉快……'),
      left(APPRENTICE, '我去摘一片最大的叶子，给你当被子！'),
    ],
  },
  {
    title: '博士的第一百次',
    steps: [
      ...turnTo(FIELD, stands(DOCTOR, [69, 79], Face.right)),
      left(DOCTOR, '第九十九次。又是紫色，不是蓝色。'),
      comes(GRANNY, [77, 77], [73, 79], Face.left),
      right(GRANNY, '博士，这么好看的花，你怎么对着它叹气？'),
      left(DOCTOR, '我小时候答应过妹妹，要种出一朵像天空一样的玫瑰。'),
      right(GRANNY, '天空什么时候只有蓝色啦？你抬头看看。'),
      ...turnTo(SHOP, stands(DOCTOR, [57, 70], Face.left), stands(GRANNY, [54, 69], Face.right)),
      left(DOCTOR, '太阳下山的时候……天空是紫色的！'),
      right(GRANNY, '快寄给她吧。告诉她，这是傍晚六点的天空。'),
      left(DOCTOR, '那第一百次，我要种清晨五点的！'),
    ],
  },
  {
    title: '一整车的客人',
    steps: [
      ...turnTo(STATION, stands(CLERK, [99, 88], Face.left)),
      left(CLERK, '今天的火车怎么晚了一个钟头？'),
      comes(TRAVELLER, [92, 88], [95, 88], Face.right),
      right(TRAVELLER, '我回来啦！我说过，下一班火车会坐得满满的！'),
      left(CLERK, '满满的？这……得有一百个人吧！花不够卖了！'),
      right(TRAVELLER, '他们不是来买花的。你看，每个人都带了一包花种。'),
      ...turnTo(FIELD, stands(TRAVELLER, [69, 79], Face.right), stands(SELLER, [73, 79], Face.left)),
      right(SELLER, '这一包来自海边，这一包来自雪山……都种在哪儿呢？'),
      left(TRAVELLER, '种在一起。以后不管谁来，都能在这里找到家乡的花。'),
      right(SELLER, '那我的花篮，就是世界上最大的地图啦！'),
    ],
  },
  {
    title: '寄给云朵的信',
    steps: [
      ...turnTo(FIELD, stands(CHILD, [69, 79], Face.right)),
      left(CHILD, '云朵你好，请下一场雨。不要打雷，小兔怕响。'),
      comes(APPRENTICE, [77, 77], [73, 79], Face.left),
      right(APPRENTICE, '桃桃，你怎么对着气球说话？'),
      left(CHILD, '我在寄信！气球飞得最高，云朵一定收得到。'),
      ...turnTo(SHOP, stands(POSTMAN, [57, 70], Face.left), stands(DECORATOR, [54, 69], Face.right)),
      left(POSTMAN, '你看，桃桃的信挂在屋顶上，没飞到云里去。'),
      right(DECORATOR, '那今晚下不下雨，就看我们的了。'),
      ...turnTo(FIELD, stands(AUNT, [69, 79], Face.right), stands(CHILD, [73, 79], Face.left)),
      right(CHILD, '下雨啦！花田都湿了！可是……路怎么是干的？'),
      left(AUNT, '因为你的信里只说了花呀。哎哟，我的胳膊……'),
    ],
  },
  {
    title: '鹿先生的眼镜',
    steps: [
      ...turnTo(STATION, stands(COLLECTOR, [99, 88], Face.left)),
      left(COLLECTOR, '戴长帽子的小朋友，你见过我的眼镜吗？'),
      comes(SELLER, [92, 88], [95, 88], Face.right),
      right(SELLER, '鹿先生，那是小兔。它刚刚跑掉了。'),
      left(COLLECTOR, '难怪它不回答。不过我今天收到一朵很香的红玫瑰！'),
      right(SELLER, '……那是我的番茄。'),
      ...turnTo(
        HOLE,
        stands(RABBIT, [64, 94], Face.left),
        stands(SELLER, [64, 89], Face.right),
        stands(COLLECTOR, [66, 93], Face.left),
      ),
      right(SELLER, '找到了！小兔戴着您的眼镜，在看花呢。'),
      left(COLLECTOR, '它看得那么认真，好像是第一次看清楚。'),
      right(SELLER, '要拿回来吗？'),
      left(COLLECTOR, '让它再看一会儿吧。反正今天，番茄也很好看。'),
    ],
  },
  {
    title: '会唱歌的水壶',
    steps: [
      ...turnTo(SHOP, stands(DECORATOR, [57, 70], Face.left)),
      left(DECORATOR, '这把水壶漏了个洞，我马上把它补好。'),
      comes(FLORIST, [54, 67], [54, 69], Face.right),
      right(FLORIST, '别补！你听，水从小洞里流出来，像在吹口哨。'),
      ...turnTo(FIELD, stands(APPRENTICE, [69, 79], Face.right), stands(DECORATOR, [73, 79], Face.left)),
      left(APPRENTICE, '它唱了一整首歌！花听了，都长高了一点！'),
      right(DECORATOR, '那是因为你为了听歌，浇了三遍水。'),
      left(APPRENTICE, '老白叔叔，能不能再给它钻一个洞？'),
      right(DECORATOR, '两个洞？那不是漏得更快吗？'),
      left(APPRENTICE, '两个洞，就能合唱啦！'),
    ],
  },
  {
    title: '一颗纽扣',
    steps: [
      ...turnTo(SHOP, stands(GRANNY, [57, 70], Face.left)),
      left(GRANNY, '我找到一张老照片，是四十年前的花园。'),
      comes(FLORIST, [54, 67], [54, 69], Face.right),
      right(FLORIST, '角落里这个哭鼻子的小男孩，是谁呀？'),
      left(GRANNY, '他想买一朵雏菊送给妈妈，口袋里却只有一颗纽扣。'),
      right(FLORIST, '那您卖给他了吗？'),
      left(GRANNY, '我说，真巧，我的外套正好缺一颗。'),
      ...turnTo(FIELD, stands(CLERK, [69, 79], Face.right), stands(GRANNY, [73, 79], Face.left)),
      right(GRANNY, '老潘，你的眼睛怎么红了？'),
      left(CLERK, '是花粉！肯定是花粉！'),
      right(GRANNY, '你看，这颗纽扣，我一直缝在外套上呢。'),
      left(CLERK, '奶奶，以后您的雏菊，都算我的。'),
    ],
  },
  {
    title: '写给明年的信',
    steps: [
      ...turnTo(FIELD, stands(POSTMAN, [69, 79], Face.right)),
      left(POSTMAN, '奇怪，这封信是寄给“明年的花园”的。该送到哪儿？'),
      comes(AUNT, [77, 77], [73, 79], Face.left),
      right(AUNT, '是我写的，埋在土里就行。'),
      left(POSTMAN, '信里写了什么呀？'),
      right(AUNT, '哪一块地最暖和，哪一朵花最怕风。'),
      ...turnTo(SHOP, stands(TRAVELLER, [57, 70], Face.left), stands(CHILD, [54, 69], Face.right)),
      left(TRAVELLER, '我也写了一封！告诉它，有人坐一天的火车来看它。'),
      right(CHILD, '我画了一张画，怕它不识字。'),
      ...turnTo(FIELD, stands(POSTMAN, [69, 79], Face.right), stands(AUNT, [73, 79], Face.left)),
      left(POSTMAN, '信都埋好了。那什么时候有回信？'),
      right(AUNT, '等春天。花一开，就是回信。'),
    ],
  },
  {
    title: '花园的生日',
    steps: [
      ...turnTo(SHOP, stands(FLORIST, [57, 70], Face.left)),
      left(FLORIST, '嘘……小声一点！园丁来了没有？'),
      comes(DECORATOR, [54, 67], [54, 69], Face.right),
      right(DECORATOR, '还在浇水呢。彩带挂好了，蛋糕也藏好了。'),
      left(FLORIST, '蛋糕上写什么？“祝花园生日快乐”？'),
      right(DECORATOR, '花园又不吃蛋糕。我写的是“谢谢你，园丁”。'),
      ...turnTo(FIELD, stands(GRANNY, [69, 79], Face.right), stands(CHILD, [73, 79], Face.left)),
      left(GRANNY, '你刚来的时候，这里只有几块空空的地。'),
      right(CHILD, '现在连我的气球都舍不得飞走啦！'),
      left(GRANNY, '花会谢，也会再开。只要你在，花园就一直在。'),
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
