import { FixedItemId } from '../../src/core/config/ids';
import { ClubDeed } from '../../src/core/platform/simulator/clubSeal';
import { DAILY_TASK } from '../../src/game/commerce/host/rules';
import { diamond, gold, item, type Rows, texts, water } from './rows';

const { SpeedUp, Coupon } = FixedItemId;

/** The rewards for coming in by a host's sidebar, day by day; the last one stays. */
const sidebar = [
  [gold(2000), water(10)],
  [gold(3000), water(10)],
  [gold(3000), item(SpeedUp, 1)],
  [gold(4000), water(20)],
  [gold(4000), item(SpeedUp, 2)],
  [gold(5000), item(Coupon, 1)],
  [diamond(20), item(SpeedUp, 3)],
  [gold(5000), water(20), diamond(5)],
];

const signIns = [
  [1, water(20)],
  [2, gold(5000)],
  [3, item(SpeedUp, 3)],
  [5, item(Coupon, 3)],
  [7, diamond(50)],
] as const;

const tasks = [
  [ClubDeed.like, 3, '给花友点赞 {0}', [gold(2000), water(5)]],
  [ClubDeed.comment, 1, '评论一条帖子 {0}', [gold(3000), item(SpeedUp, 1)]],
  [ClubDeed.post, 1, '发一条帖子 {0}', [gold(5000), diamond(5)]],
] as const;

/** What the hosts of mini-games have players rewarded for. */
export const hostRows: readonly Rows[] = [
  {
    TtSidebarReward: sidebar.map((rewardItems, i) => ({ day: i + 1, rewardItems })),
    GameCircleSignIn: signIns.map(([days, reward], i) => ({ index: i + 1, days, rewardItems: [reward] })),
    GameCircleTask: [
      { index: 1, type: 1, taskType: ClubDeed.like, num: 1, rewardItems: [diamond(30), item(SpeedUp, 3)] },
      ...tasks.map(([taskType, num, , rewardItems], i) => ({
        index: i + 2,
        type: DAILY_TASK,
        taskType,
        num,
        rewardItems: [...rewardItems],
        des: `club_task_${i + 2}`,
      })),
    ],
  },
  texts({
    ...Object.fromEntries(tasks.map(([, , words], i) => [`club_task_${i + 2}`, words])),
    funName_80: '订阅提醒',
    'CN_131 dailyTasks': '每日任务',
    CN_852: '喜欢花园吗？',
    CN_853: '下次',
    CN_854: '去评分',
    CN_1037: '添加到桌面',
    'CN_1046 remindOfWater': '水滴恢复时提醒我',
    CN_2106: '一键订阅',
    'CN_2107 subscribe': '订阅',
    'CN_2108 remindOfBlooming': '花开的时候提醒我',
    'CN_2109 remindOfOrders': '有新订单时提醒我',
    'CN_2110 remindOfGifts': '有礼物时提醒我',
    'CN_2111 remindOfGuild': '公会有事时提醒我',
    'game_club1 playerClub': '花友圈',
    'game_club2 clubTasksAbout': '在花友圈里完成，每天零点更新',
    'game_club3 clubDays': '已签到{0}天',
    'game_club4 clubSignInAbout': '每天到花友圈签到，攒够天数就能领取',
    'game_club5 enterClub': '进入花友圈',
    'game_club6 goDoIt': '去完成',
    'game_club7 goSignIn': '去签到',
    'game_club8 introduction': '介绍',
    'game_club9 welcomeGift': '见面礼',
    'game_club14 clubNotOpened': '没能打开花友圈，请稍后再试',
    'game_club15 clubNotRead': '没有读到你在花友圈的足迹，请稍后再试',
    'game_club16 readingClub': '正在读取花友圈……',
  }),
];
