import { ActAndFunType, FixedItemId, ItemKind, TaskType } from '../../src/core/config/ids';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { Thing } from '../../src/game/events/christmas/plan';
import { price } from './prices';
import { BY_CALENDAR, diamond, gold, item, items, onDay, type Rows, speedUp, texts, water } from './rows';
import { task } from './tasks';

const CHRISTMAS = 1660001;
const SPENDING = 1680001;
const EACH = [Thing.bell, Thing.cane, Thing.sock, Thing.ball, Thing.cookie];
const { All, DAY } = ExchangeLimitType;
const star = (count: number) => item(Thing.star, count);

const exchanges = [
  [star(3), gold(8000), -1, All],
  [star(5), speedUp(3), 5, DAY],
  [star(8), item(Thing.stick, 3), 3, DAY],
  [star(6), item(Thing.mitten, 3), 3, DAY],
  [star(20), diamond(60), 5, All],
  [star(40), item(FixedItemId.Coupon, 10), 2, All],
  [item(Thing.snow, 40), water(20), 5, DAY],
  [item(Thing.snow, 120), diamond(20), 3, All],
  [item(Thing.snow, 300), item(FixedItemId.VipDays, 3), 1, All],
] as const;
const packs = [
  [6, '一篮圣诞礼物', item(Thing.stick, 5), star(6), gold(20_000)],
  [18, '满满的圣诞袜', item(Thing.mitten, 10), star(20), diamond(120)],
  [68, '圣诞老人的雪橇', star(90), diamond(600), speedUp(20)],
] as const;

/** The Christmas trees. */
export const christmasRows: readonly Rows[] = [
  items(
    (
      [
        [Thing.snow, '雪花', 'xmasSnow', '串门和做任务都能收到。'],
        [Thing.star, '圣诞星', 'xmasStar', '五样礼物做成一颗。'],
        [Thing.stick, '暖光棒', 'xmasStick', '照一照，礼物马上长好。'],
        [Thing.mitten, '小手套', 'xmasMitten', '戴上它，才能去朋友的树上摘礼物。'],
        [Thing.bell, '铃铛', 'xmasBell', ''],
        [Thing.cane, '拐杖糖', 'xmasCane', ''],
        [Thing.sock, '圣诞袜', 'xmasSock', ''],
        [Thing.ball, '彩球', 'xmasBall', ''],
        [Thing.cookie, '姜饼', 'xmasCookie', ''],
      ] as const
    ).map(([itemId, name, icon, about]) => ({ itemId, name, icon, about, type: ItemKind.Item, quality: 2 })),
  ),
  {
    Activity: [
      { activityId: CHRISTMAS, funId: ActAndFunType.Chris, timeType: BY_CALENDAR, startTime: onDay(9) },
      { activityId: SPENDING, funId: ActAndFunType.ACT_Reward, timeType: BY_CALENDAR, timePass: 15 },
    ],
    Help: [
      { helpId: 285, title: 'CN_882', content: 'helpWords_285' },
      { helpId: 291, title: 'CN_888', content: 'helpWords_291' },
    ],
    ChristmasOthers: [
      {
        ID: 1,
        pointId1: Thing.snow,
        pointId2: Thing.star,
        speedId: Thing.stick,
        stealId: Thing.mitten,
        ...Object.fromEntries(EACH.map((id, i) => [`mId${i + 1}`, id])),
        giftTime: 600,
        limitGift: 10,
        limitPick: 2,
        limitPicked: 5,
        pickReward: [item(Thing.snow, 10), item(Thing.bell, 1)],
        combineCost: EACH.map((id) => item(id, 1)),
        combineTarget: [star(1)],
      },
    ],
    Task: [
      ...(
        [
          ['harvest', 30],
          ['order', 5],
          ['water', 30],
          ['serve', 3],
          ['arrange', 3],
        ] as const
      ).map(([work, count], i) => ({
        ...task(16_601 + i, work, count),
        activityId: CHRISTMAS,
        claimTimes: 1,
        rewardItems: [item(Thing.snow, 30), item(i % 2 ? Thing.stick : Thing.mitten, 1)],
      })),
      {
        taskId: 16_609,
        taskType: TaskType.others,
        need: 5,
        nameId: 'chris_all',
        desId: 'chris_all',
        activityId: CHRISTMAS,
        claimTimes: 1,
        rewardItems: [star(5), diamond(30)],
      },
    ],
    ExchangeShop: exchanges.map(([cost, reward, limit, limitType], i) => ({
      id: 16_601 + i,
      activityId: CHRISTMAS,
      sort: i,
      isOnly: 0,
      limit,
      limitType,
      costItems: [cost],
      rewardItems: [reward],
    })),
    PaymentActivityShop: packs.map(([yuan, , ...rewardItems], i) => ({
      goodId: 16_601 + i,
      activityId: CHRISTMAS,
      sort: i,
      giftNameDes: `chris_pack_${i}`,
      rewardItems,
      rechargeId: price(yuan),
      limit: 3,
      limitType: DAY,
    })),
    Cumulative: [6, 30, 98, 198].map((num, i) => ({
      id: 16_801 + i,
      activityId: SPENDING,
      num,
      rewardItems: [diamond(20 * (i + 1) ** 2), speedUp(5 * (i + 1)), gold(10_000 * (i + 1))],
    })),
  },
  texts({
    ...Object.fromEntries(packs.map(([, name], i) => [`chris_pack_${i}`, name])),
    chris_all: '完成其他所有任务',
    helpWords_285:
      '礼物会在你的圣诞树上慢慢长出来，长好了就来摘。暖光棒能让下一份马上长好。\n五样礼物合成一颗圣诞星，圣诞星和雪花都能在集市里换好东西。\n戴上小手套，还能去朋友的树上摘一份。圣诞过后，没有用完的就没有了。',
    helpWords_291: '朋友来摘走一份礼物，会在树下留下一份心意。\n点一下领取，雪花就是你的。',
    'CN_470 noGiftsOnTree': '树上还没有礼物',
    CN_881: '做圣诞星',
    CN_882: '圣诞花会',
    CN_883: '礼物长满啦，快来收！',
    'CN_884 nextTreeGift': '下一份礼物',
    'CN_885 littleGloves': '小手套',
    CN_888: '谁来过',
    CN_889: '还没有人来过你的树下',
    'CN_890 visitorLeftGift': '{0}来过你的树下，留下了一份心意',
    CN_891: '去串门',
    CN_892: '还没有朋友种圣诞树，先去加几位好友吧',
    CN_893: '用暖光棒照一照树，礼物马上长好一份',
    CN_894: '树上的五样礼物，合起来就是一颗圣诞星',
    CN_895: '圣诞星能在集市里换好东西',
    'CN_896 festivalOpenNow': '节日限时开放，快来玩吧',
    'CN_897 treePickedToday': '这棵树今天不能再摘了',
    CN_2025: '不再提醒',
    CN_2255: '累充好礼',
    CN_2256: '圣诞集市',
    CN_2257: '圣诞礼包',
  }),
];
