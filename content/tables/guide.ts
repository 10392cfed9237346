import type { Cfg } from '../../src/core/config/tables';
import { placeOf } from './places';
import { type Rows, texts } from './rows';

type Step = Partial<Cfg<'Guide'>>;

/**
 * Something that the player learns, at a place that he goes to first and leaves at the end. Each deed is the last of the
 * steps that lead to it. Whoever is cut off is led there again, but what is done stays done.
 */
interface Lesson {
  enter: Step[];
  deeds: Step[][];
  leave: Step[];
}
const does = (...way: Step[]): Lesson => ({ enter: [], deeds: [way], leave: [] });

// ---- who speaks
const words: Record<string, string> = {};
const says =
  (id: string, isLeft: boolean) =>
  (line: string, screen = 0): Lesson => {
    const dialog = `guide_${Object.keys(words).length + 1}`;
    words[dialog] = line;
    return does({ type: 1, npcName: `name_${id}`, npcRes: id, npcPlace: isLeft ? 1 : 2, dialog, moduleId: screen });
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
/** An element of a screen. The screens and the garden answer some taps themselves; others end the step (`press`). */
const at = (moduleId: number, ...names: string[]): Step => ({
  type: 2,
  targetType: 2,
  moduleId,
  targetName: JSON.stringify(names),
});
const press = (moduleId: number, ...names: string[]): Step => ({ ...at(moduleId, ...names), isClickNext: 1 });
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
  seeds: 900,
  harvest: 906,
};

const plot = unit('farm', 2);
const Lock = { breeding: unit('buildingLock', 1), orders: unit('buildingLock', 3), shop: unit('buildingLock', 4) };
const counter = unit('npc_ike');
const bed = unit('flowerBed', 101, 1);
const desk = unit('npc_order');

const openPlace = (place: Step) => does(look(place), tap(place), press(Screen.newPlace, 'btn_sure'));
const takeReward = does(at(Screen.main, 'taskBar'));

interface Guide {
  id: number;
  lessons: Lesson[];
  /** Follows at once. */
  next?: number;
  /** A task begins it: from then on it counts as begun. */
  isTask?: boolean;
}

/** The guides that tasks begin. */
export const TaskGuide = { breeding: 1, shop: 6, customers: 10, book: 19 };
const [PLANTING, SELLING] = [4, 9];
/** With this one the beginning is over. */
export const LAST_GUIDE = SELLING;

/** The first hour. Between the guides the tasks lead on. */
const guides: Guide[] = [
  {
    id: 301,
    next: 302,
    lessons: [
      granny('你来啦！这座花园，以后就交给你了。'),
      gardener('我是花婶。来，先种下第一朵花！'),
      does(look(plot), tap(plot), at(Screen.seeds, 'flowe_0')),
      does(tap(plot)),
    ],
  },
  {
    id: 302,
    next: 303,
    lessons: [
      gardener('喝饱了水，花就开啦！'),
      gardener('点一下花，再点花篮，开好的花就全都收下。'),
      does(look(plot), tap(plot), at(Screen.harvest, 'btn_harvest')),
      gardener('满满一篮！做好一件事，就有一份谢礼。'),
      takeReward,
    ],
  },
  {
    id: 303,
    lessons: [
      clerk('我是老潘！订单屋还锁着，帮我开门好吗？'),
      openPlace(Lock.orders),
      clerk('客人等着买花呢，快看看订单！'),
      does(look(desk), tap(desk), press(Screen.order, 'sureBtn')),
      clerk('花卖出去啦！金币归你。'),
      takeReward,
      gardener('接下来做什么，看左上角的任务卡就知道。'),
    ],
  },
  {
    id: TaskGuide.breeding,
    next: PLANTING,
    isTask: true,
    lessons: [
      gardener('种得真好！快收下谢礼。'),
      takeReward,
      gardener('你有一张新花卡。去培育屋，让它开花！'),
      openPlace(Lock.breeding),
      {
        enter: [tap(Lock.breeding)],
        deeds: [
          [
            item(Screen.breeding, 'seedList', 0),
            ...[0, 1, 2].map((material) => item(Screen.breeding, 'fertList', material, 'btn_icon')),
            at(Screen.breeding, 'btn_sure', 'btn'),
          ],
          [at(Screen.breeding, 'btn_speed')],
          [at(Screen.breeding, 'btn_sure', 'btn')],
        ],
        leave: [at(Screen.bred, 'card', 'btn_close'), press(Screen.breeding, 'btn_close')],
      },
      takeReward,
    ],
  },
  {
    id: PLANTING,
    lessons: [
      gardener('有新的花可以种了，种一块看看！'),
      does(tap(plot), at(Screen.seeds, 'flowe_0')),
      does(tap(plot)),
    ],
  },
  {
    id: TaskGuide.shop,
    next: SELLING,
    isTask: true,
    lessons: [
      granny('花开得真多！这几朵也送给你。'),
      takeReward,
      granny('花店关了好久，你来让它开张吧！'),
      openPlace(Lock.shop),
      does(tap(counter), press(Screen.newcomer, 'btn_sure')),
      florist('挑三朵花，插成一束。怎么搭都好看！'),
      {
        enter: [tap(counter)],
        deeds: [
          [
            ...[1, 2, 3].flatMap((place) => [
              press(Screen.arranging, `flowerBtn${place}`),
              item(Screen.arranging, 'selectList', 0),
            ]),
            at(Screen.arranging, 'sureBtn'),
          ],
        ],
        leave: [press(Screen.arranged, 'btn_sure'), press(Screen.arranging, 'btn_close')],
      },
      takeReward,
    ],
  },
  {
    id: SELLING,
    lessons: [
      seller('把花束摆上花架，路过的人就会来买。'),
      does(look(bed), tap(bed), press(Screen.selling, 'sureBtn')),
      takeReward,
      florist('卖完以后，花架上会冒出金币，记得来收！'),
    ],
  },
  {
    id: TaskGuide.customers,
    isTask: true,
    lessons: [
      gardener('客人们都说你的花好！'),
      takeReward,
      florist('客人进店啦，问问有什么心愿。'),
      does({ ...tap({}), actorType: 2, actorParams: 0, isFollow: 1 }),
      florist('照客人的心愿插一束，谢礼特别多！', Screen.customer),
    ],
  },
  {
    id: TaskGuide.book,
    isTask: true,
    lessons: [
      gardener('收了这么多花，花种也攒下不少。'),
      takeReward,
      gardener('翻开图鉴，用花种让花升级吧！'),
      does(at(Screen.main, 'btn_vase')),
      gardener('等级越高，一次收的花越多。', Screen.book),
    ],
  },
];

/** Numbers the steps, and tells how each is taken up again. */
function rowsOf({ id, lessons, next = 0, isTask }: Guide): Step[] {
  const rows: Step[] = [];
  for (const { enter, deeds, leave } of lessons) {
    const backStep = rows.length + 1;
    const last = rows.length + enter.length + deeds.flat().length;
    const add = (step: Step, deed: number) => {
      const number = rows.length + 1;
      rows.push({ ...step, step: number, backStep, ...(number !== deed && { isRepeat: 1, relyonStep: deed }) });
    };
    for (const step of enter) add(step, last);
    for (const way of deeds) {
      const deed = rows.length + way.length;
      for (const step of way) add(step, deed);
    }
    for (const step of leave) add(step, last);
  }
  Object.assign(rows[0], { isForce: 1, isReachComplete: isTask ? 1 : 0 });
  Object.assign(rows[rows.length - 1], { nextId: next, isAutoNext: next ? 1 : 0 });
  return rows.map((row) => ({ ...row, guideId: id, isPassComplete: 1, isLoginStart: 1, showSkip: 1 }));
}

export const guideRows: Rows[] = [
  { Guide: guides.flatMap(rowsOf).map((row, i) => ({ idx: i + 1, ...row })) },
  texts(words),
];
