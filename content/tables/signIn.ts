import type { CfgItem } from '../../src/core/config/tables/cells';
import { card, SEVENTH_DAY_FLOWER } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { coupon, diamond, gold, item, type Rows, speedUp, texts, water } from './rows';

/** What each of the seven days gives: the first time with a flower that no level brings, and then again and again. */
const weeks: CfgItem[][][] = [
  [
    [gold(300)],
    [water(20)],
    [gold(1000), diamond(10)],
    [speedUp(3)],
    [gold(2000), item(POLLEN, 5)],
    [diamond(20)],
    [card(SEVENTH_DAY_FLOWER), diamond(50)],
  ],
  [
    [gold(5000)],
    [water(20)],
    [item(DEW, 5)],
    [speedUp(3)],
    [coupon(2)],
    [item(LEAF_MOULD, 5)],
    [diamond(50), speedUp(5)],
  ],
];
/** Boxes for many days: after how many, and what is in them. */
const boxes: [day: number, items: CfgItem[]][][] = [
  [
    [3, [gold(3000), speedUp(2)]],
    [7, [diamond(30), item(DEW, 5)]],
    [14, [diamond(50), item(POLLEN, 8)]],
    [21, [card('夜曲'), diamond(80)]],
  ],
  [
    [5, [gold(8000), speedUp(3)]],
    [10, [diamond(30), coupon(3)]],
    [20, [diamond(50), item(POLLEN, 8)]],
    [30, [diamond(120), speedUp(10)]],
  ],
];
/** The column that tells the first run from those that follow. */
const isFirst = (run: number) => 1 - run;

export const signInRows: Rows[] = [
  {
    DailySignIn: weeks.flatMap((days, run) =>
      days.map((rewardItems, i) => ({
        Id: run * 100 + i + 1,
        day: i + 1,
        isFirst: isFirst(run),
        isShow: 1,
        rewardItems,
        replaceRewards: [diamond(150)],
        displayItems: rewardItems.slice(0, 1),
      })),
    ),
    DailySignInReward: boxes.flatMap((run, i) =>
      run.map(([day, rewardItems], j) => ({
        indexId: i * 100 + j + 1,
        isFirst: isFirst(i),
        day,
        rewardItems,
        replaceRewards: [diamond(180)],
      })),
    ),
  },
  texts({
    'CN_336 signIn': '签到',
    CN_337: '每日签到',
    'CN_624 daysSignedIn': '一共签到了{0}天',
    'CN_626 signInsToOpen': '签到满{0}天，就能打开',
  }),
];
