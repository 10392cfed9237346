import { ToftType } from '../../src/core/config/mapIds';
import type { Cfg } from '../../src/core/config/tables';
import { placeOf } from './places';
import { type Rows, texts } from './rows';

type Step = Partial<Cfg<'Guide'>>;

/** What a step leads to, and of which task, building, screen or level. It is over when that has been done anyhow. */
type Goal = [teaches: string, id: number];
/**
 * The way to a goal; whoever leaves it is led on from where he is. Only its last step counts for him who comes back
 * later. What is said on the way goes with the goal too.
 */
interface Lesson {
  goal: Goal | null;
  way: Step[];
}

// ---- who speaks
const words: Record<string, string> = {};
const says =
  (id: string, isLeft: boolean) =>
  (line: string, goal: Goal | null = null, screen = 0): Lesson => {
    const dialog = `guide_${Object.keys(words).length + 1}`;
    words[dialog] = line;
    const step = { type: 1, npcName: `name_${id}`, npcRes: id, npcPlace: isLeft ? 1 : 2, dialog, moduleId: screen };
    return { goal, way: [step] };
  };
const granny = says('npc_01', true);
const gardener = says('npc_05', true);
const clerk = says('npc_09', false);
const florist = says('npc_10', false);
const seller = says('npc_11', false);

// ---- where the finger points
function unit(...thing: Parameters<typeof placeOf>): Step {
  const [mapX, mapY] = placeOf(...thing);
  return { mapX, mapY };
}
const look = (place: Step): Step => ({ type: 3, ...place });
const tap = (place: Step): Step => ({ type: 2, targetType: 1, isForce: 1, ...place });
/** An element of a screen. */
const at = (moduleId: number, ...names: string[]): Step => ({
  type: 2,
  targetType: 2,
  moduleId,
  targetName: JSON.stringify(names),
});
const item = (moduleId: number, list: string, index: number, child = ''): Step => ({
  ...at(moduleId, list),
  targetParms: String(index),
  listItemParams: child,
});

const Screen = {
  main: 103,
  book: 116,
  order: 117,
  breeding: 121,
  bred: 124,
  arranging: 126,
  customer: 132,
  selling: 133,
  arranged: 206,
  newcomer: 315,
  newPlace: 316,
  handbook: 243,
  seeds: 900,
  harvest: 906,
};

const plot = unit('farm', 2);
const House = { breeding: ToftType.BUILDING_CULITVATE, orders: ToftType.BUILDING_ORDER, shop: ToftType.BUILDING_SHOP };
/** What rises over its own tile is pointed at there: in a lesson only a small piece of the map takes taps. */
const above = (name: string, id?: number) => unit(name, id, 1);
const blossoms = above('farm', 2);
const counter = above('npc_ike');
const bed = above('flowerBed', 101);
const desk = above('npc_order');

const does = (goal: Goal, ...way: Step[]): Lesson => ({ goal, way });
const openPlace = (house: number) => {
  const lock = above('buildingLock', house);
  return does(['place', house], look(lock), tap(lock), at(Screen.newPlace, 'btn_sure'));
};
const reward = (task: number): Goal => ['reward', task];
const takeReward = (task: number) => does(reward(task), at(Screen.main, 'taskBar'));

interface Guide {
  id: number;
  lessons: Lesson[];
  /** Follows at once. */
  next?: number;
  /** A task begins it: from then on it counts as begun. */
  isTask?: boolean;
}

/** The guides that tasks begin. */
export const TaskGuide = { breeding: 1, shop: 6, customers: 10, book: 19, handbook: 20 };
const [PLANTING, SELLING] = [4, 9];
/** With this one the beginning is over. */
export const LAST_GUIDE = SELLING;

/** Flowers from this level on had to be bred. */
const BRED = 2;
const harvest: Goal = ['harvest', 1];
const order: Goal = ['order', 2];
const breed: Goal = ['breed', 4];
const sowBred: Goal = ['sow', BRED];
const arrange: Goal = ['arrange', 6];
const sell: Goal = ['sell', 7];
const askCustomer: Goal = ['ask', Screen.customer];
const openBook: Goal = ['look', Screen.book];
const openHandbook: Goal = ['look', Screen.handbook];

/** The first hour. Between the guides the tasks lead on. */
const guides: Guide[] = [
  {
    id: 301,
    next: 302,
    lessons: [
      granny('你来啦！这座花园，以后就交给你了。'),
      gardener('我是花婶。来，先种下第一朵花！', ['sow', 1]),
      does(['sow', 1], look(plot), tap(plot), at(Screen.seeds, 'flowe_0')),
      does(['water', 1], tap(plot)),
    ],
  },
  {
    id: 302,
    next: 303,
    lessons: [
      gardener('喝饱了水，花就开啦！', harvest),
      gardener('点一下花，再点花篮，开好的花就全都收下。', harvest),
      does(harvest, look(plot), tap(blossoms), at(Screen.harvest, 'btn_harvest')),
      gardener('满满一篮！做好一件事，就有一份谢礼。', reward(1)),
      takeReward(1),
    ],
  },
  {
    id: 303,
    lessons: [
      clerk('我是老潘！订单屋还锁着，帮我开门好吗？', ['place', House.orders]),
      openPlace(House.orders),
      clerk('客人等着买花呢，快看看订单！', order),
      does(order, look(desk), tap(desk), at(Screen.order, 'sureBtn')),
      clerk('花卖出去啦！金币归你。', reward(2)),
      takeReward(2),
      gardener('接下来做什么，看左上角的任务卡就知道。'),
    ],
  },
  {
    id: TaskGuide.breeding,
    next: PLANTING,
    isTask: true,
    lessons: [
      gardener('种得真好！快收下谢礼。', reward(3)),
      takeReward(3),
      gardener('新花卡要在培育屋里开花。去看看吧！', breed),
      openPlace(House.breeding),
      does(
        breed,
        tap(above('buildingLock', House.breeding)),
        item(Screen.breeding, 'seedList', 0),
        ...[0, 1, 2].map((material) => item(Screen.breeding, 'fertList', material, 'btn_icon')),
        at(Screen.breeding, 'btn_speed'),
        // It begins, and at the end it brings the flower.
        at(Screen.breeding, 'btn_sure', 'btn'),
      ),
      does(['close', Screen.breeding], at(Screen.bred, 'card', 'btn_sure'), at(Screen.breeding, 'btn_close')),
      takeReward(4),
    ],
  },
  {
    id: PLANTING,
    lessons: [
      gardener('有新的花可以种了，种一块看看！', sowBred),
      does(sowBred, tap(plot), at(Screen.seeds, 'flowe_0')),
      does(['water', BRED], tap(plot)),
    ],
  },
  {
    id: TaskGuide.shop,
    next: SELLING,
    isTask: true,
    lessons: [
      granny('花开得真多！这几朵也送给你。', reward(5)),
      takeReward(5),
      granny('花店关了好久，你来让它开张吧！', ['place', House.shop]),
      openPlace(House.shop),
      does(['meet', 0], tap(counter), at(Screen.newcomer, 'btn_sure')),
      florist('我们先用三种花插一束。以后怎么搭，都由你！', arrange),
      does(
        arrange,
        tap(counter),
        ...[1, 2, 3].flatMap((place) => [
          at(Screen.arranging, `flowerBtn${place}`),
          item(Screen.arranging, 'selectList', 0),
        ]),
        at(Screen.arranging, 'sureBtn'),
      ),
      does(['close', Screen.arranging], at(Screen.arranged, 'btn_sure'), at(Screen.arranging, 'btn_close')),
      takeReward(6),
    ],
  },
  {
    id: SELLING,
    lessons: [
      seller('把花束摆上花架，路过的人就会来买。', sell),
      does(sell, look(bed), tap(bed), at(Screen.selling, 'sureBtn')),
      takeReward(7),
      florist('卖完以后，花架上会冒出金币，记得来收！'),
    ],
  },
  {
    id: TaskGuide.customers,
    isTask: true,
    lessons: [
      gardener('客人们都夸你的花好看！', reward(8)),
      takeReward(8),
      florist('客人进店啦，问问有什么心愿。', askCustomer),
      does(askCustomer, { ...tap({}), actorType: 2, actorParams: 0, isFollow: 1 }),
      florist('照客人的心愿插一束，谢礼比花架卖的还多！', null, Screen.customer),
    ],
  },
  {
    id: TaskGuide.book,
    isTask: true,
    lessons: [
      gardener('收了这么多花，花种也攒下不少。', reward(10)),
      takeReward(10),
      gardener('翻开图鉴，用花种让花升级吧！', openBook),
      does(openBook, { ...at(Screen.main, 'btn_vase'), hasBookArrow: 1 }),
      gardener('等级越高，再种下的花一次收得越多。', null, Screen.book),
    ],
  },
  {
    id: TaskGuide.handbook,
    isTask: true,
    lessons: [
      clerk('订单越送越快，客人们都夸你呢！', reward(15)),
      takeReward(15),
      gardener('花园里的新鲜事越来越多，花园手册替你记着。', openHandbook),
      does(openHandbook, at(Screen.main, 'btn_menu'), at(Screen.main, 'btn_baodian')),
      gardener('每到一个新等级就来翻翻，每一页都有礼物。', null, Screen.handbook),
    ],
  },
];

/** Numbers the steps, and tells how each is taken up again. */
function rowsOf({ id, lessons, next = 0, isTask }: Guide): Step[] {
  const rows: Step[] = [];
  for (const { goal, way } of lessons) {
    const shared = { backStep: rows.length + 1, ...(goal && { teaches: goal[0], teachesId: goal[1] }) };
    const last = rows.length + way.length;
    for (const one of way) {
      const step = rows.length + 1;
      rows.push({ ...one, ...shared, step, ...(step < last && { isRepeat: 1, relyonStep: last }) });
    }
  }
  Object.assign(rows[0], { isForce: 1, isReachComplete: isTask ? 1 : 0 });
  Object.assign(rows[rows.length - 1], { nextId: next, isAutoNext: next ? 1 : 0 });
  return rows.map((row) => ({
    ...row,
    guideId: id,
    isPassComplete: 1,
    isLoginStart: 1,
    // Skipped, the last step before another guide would only begin anew. In a screen the button hides the exit.
    showSkip: row.isAutoNext || (row.type === 1 && row.moduleId) ? 0 : 1,
  }));
}

export const guideRows: Rows[] = [
  { Guide: guides.flatMap(rowsOf).map((row, i) => ({ idx: i + 1, ...row })) },
  texts(words),
];
