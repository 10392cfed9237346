import { FixedItemId } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { diamond, item, orders, type Rows, texts, water } from './rows';
import { task, type Work } from './tasks';

const MINUTE = 60;
/** He waves this often (s). */
const PAUSE = [8, 20];

interface Visit {
  level: number;
  minutes: number;
  tasks: [Work, number][];
  rewards: CfgItem[];
  /** What he says on his screen. */
  words: string;
}

/** The visitor comes several times a day, each time with more to do. */
const visits: Visit[] = [
  {
    level: 1,
    minutes: 3,
    tasks: [
      ['plant', 2],
      ['water', 2],
    ],
    rewards: [orders(2, 5), water(10)],
    words: '外婆今天过生日！帮我种几朵花吧？',
  },
  {
    level: 1,
    minutes: 15,
    tasks: [
      ['plant', 8],
      ['harvest', 24],
      ['order', 1],
    ],
    rewards: [orders(3, 5), item(FixedItemId.SpeedUp, 1), diamond(5)],
    words: '学校要办花展，快来帮忙装点教室！',
  },
  {
    level: 8,
    minutes: 30,
    tasks: [
      ['order', 3],
      ['arrange', 1],
      ['sell', 1],
    ],
    rewards: [orders(3, 8), item(FixedItemId.SpeedUp, 2), diamond(10)],
    words: '镇上来了好多客人，花店忙不过来啦！',
  },
  {
    level: 10,
    minutes: 60,
    tasks: [
      ['harvest', 100],
      ['order', 4],
      ['sell', 2],
    ],
    rewards: [orders(4, 10), item(FixedItemId.Coupon, 1), diamond(15)],
    words: '明天就是花市，我要把花车装满！',
  },
];

/** The first one has a hand over him, and explains himself. */
const FIRST = 101;

export const limitTaskRows: Rows[] = [
  {
    LimitTaskInfo: visits.map(({ level, minutes, rewards }, i) => ({
      limitId: FIRST + i,
      unlockLevel: level,
      timeLimit: minutes * MINUTE,
      rewardItems: rewards,
      say: 'limitTask_say',
      dialogue: `limitTask_${FIRST + i}`,
      Emoji: PAUSE,
    })),
    LimitTask: visits.flatMap(({ tasks }, i) =>
      tasks.map(([work, count], j) => {
        const { need: progress, ...row } = task((FIRST + i) * 10 + j, work, count);
        return { ...row, progress, limitId: FIRST + i };
      }),
    ),
  },
  texts({
    limitTask_say: '有急事！帮帮我吧？',
    ...Object.fromEntries(visits.map(({ words }, i) => [`limitTask_${FIRST + i}`, words])),
    CN_2100: '小棠的心愿',
    'CN_2101 goToLimitedTask': '前往',
    CN_2102: '时间到之前全部完成，小棠就送上谢礼',
    'CN_2104 taskTimeLeft': '剩余时间',
  }),
];
