import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import { BOXES, Find, KEYS } from '../../src/game/events/surpriseFind/plan';
import { BY_CALENDAR, coupon, diamond, exp, gold, item, items, onDay, type Rows, speedUp, texts, water } from './rows';

const activityId = 1590001;
const RISING = 1;

/** How many cells each floor has, and where one comes in. */
const floors = [
  [30, 3],
  [35, 3],
  [40, 3],
] as const;
const FLOOR_NAMES = ['青苔', '晴泉', '紫晶'];

/** What it brings and costs each day. The price of the shovels rises, and ends to rise. */
const exchanges = [
  {
    rewardItems: [item(Find.stamina, 5)],
    costItems: [diamond(5)],
    limit: 10,
    type: RISING,
    maxTimes: 5,
    lastLimitType: 1,
  },
  { rewardItems: [item(Find.stamina, 2)], costItems: [speedUp(2)], limit: 5, lastLimitType: 1 },
  { rewardItems: [item(Find.gift, 1)], costItems: [gold(400)], limit: 5 },
  { rewardItems: [item(Find.giftBox, 1)], costItems: [diamond(6)], limit: 5 },
];

/** The treasure hunt. */
export const surpriseFindRows: readonly Rows[] = [
  items(
    (
      [
        [Find.shell, '林间星贝', 'findShell', '挖到的越多，寻宝商店的奖励越好。'],
        [Find.stamina, '小铲子', 'findShovel', '每挖一格用掉一把。每天会送来一些，寻宝商店里也能换。'],
        [Find.order, '寻宝订单', 'findOrder', ''],
        [Find.gift, '林间小礼', 'findGift', '送给好友的礼物。'],
        [Find.giftBox, '缎带礼盒', 'findGiftBox', '装进礼盒，礼物更丰厚。'],
        [Find.start, '起点', 'findStart', ''],
        [Find.up, '向上的梯子', 'findUp', ''],
        [Find.down, '向下的梯子', 'findDown', ''],
        ...FLOOR_NAMES.flatMap((name, i) => [
          [BOXES[i], `${name}宝箱`, `findBox${i + 1}`, ''] as const,
          [KEYS[i], `${name}钥匙`, `findKey${i + 1}`, ''] as const,
        ]),
      ] as const
    ).map(([itemId, name, icon, about]) => ({ itemId, name, icon, about, type: ItemKind.Item, quality: 2 })),
  ),
  {
    Activity: [{ activityId, funId: ActAndFunType.Surprise_Find, timeType: BY_CALENDAR, startTime: onDay(15) }],
    Treasure: [
      {
        activityId,
        itemId: Find.shell,
        pointId: Find.stamina,
        orderId: Find.order,
        giftId: Find.gift,
        giftBoxId: Find.giftBox,
        startId: Find.start,
        upId: Find.up,
        downId: Find.down,
        ...Object.fromEntries(
          floors.flatMap((_, i) => [
            [`boxId${i + 1}`, BOXES[i]],
            [`keyId${i + 1}`, KEYS[i]],
            [`boxFrom${i + 1}`, `find_box_${i + 1}`],
            [`keyFrom${i + 1}`, `find_key_${i + 1}`],
          ]),
        ),
        boxReward1: [diamond(20), speedUp(5)],
        boxReward2: [diamond(40), coupon(5)],
        boxReward3: [diamond(80), item(FixedItemId.VipDays, 3)],
        sendGiftLimit: 5,
        getGiftLimit: 3,
        getGiftCost: [diamond(3)],
        giftReward1: [gold(2000), exp(20)],
        giftReward2: [gold(5000), exp(50), diamond(2)],
      },
    ],
    TreasureCell: floors.map(([cellNum, start], i) => ({
      indexId: 15_901 + i,
      activityId,
      floor: i + 1,
      cellNum,
      start,
    })),
    TreasureExchange: exchanges.map((row, i) => ({ indexId: 15_901 + i, activityId, ...row })),
    ActivityProgressReward: [10, 20, 35, 50, 65, 80].map((num, i) => ({
      indexId: 15_901 + i,
      activityId,
      itemId: Find.shell,
      num,
      rewardItems: [[gold(5000), speedUp(3), diamond(15), water(30), coupon(5), diamond(50)][i]],
    })),
  },
  texts({
    ...Object.fromEntries(
      floors.flatMap((_, i) => [
        [`find_box_${i + 1}`, `第${i + 1}层宝箱`],
        [`find_key_${i + 1}`, `第${i + 1}层钥匙`],
      ]),
    ),
    'find_late giftExpired': '已过期',
    CN_767: '寻宝商店',
    CN_768: '宝箱',
    CN_769: '收到的礼物',
    CN_770: '装进礼盒',
    'CN_771 freeGiftsLeftToday': '今天还能免费收下{0}份',
    'CN_772 sentSmallGift': '送来一份小礼',
    CN_773: '收到的礼物',
    CN_774: '寻宝订单',
    CN_775: '想要',
    CN_776: '还没有订单，再挖挖看吧',
    CN_777: '每天都能换的',
    CN_778: '送礼物',
    'CN_779 giftsLeftToSend': '今天还能送出{0}份',
    CN_780: '去送礼物',
    'CN_781 sendGift': '赠送',
    'CN_782 giftSent': '已赠送',
    CN_783: '好友里还没有人能来寻宝',
    'CN_784 diggingLayer': '第{0}层',
    'CN_785 collectToClaim': '攒到{0}个{1}才能领取',
    CN_786: '这里还没有礼物',
    'CN_787 askGetShovels': '小铲子用完了，去寻宝商店换一些吗？',
    'CN_788 askGetRibbonBoxes': '缎带礼盒用完了，去寻宝商店换一个吗？',
    'CN_790 allGiftsSentToday': '今天的礼物都送出去了，明天再来吧',
    'CN_791 askPayForGift': '免费的次数用完了，花{0}收下这份礼物吗？',
    'CN_792 lastDayNoLimit': '最后一天，换多少都可以',
    CN_804: '挖到的星贝越多，奖励越好',
    'CN_928 sentBoxedGift': '送来一份礼盒装的礼物',
    'CN_964 askReturnGiftUnboxed': '对方的礼物装了礼盒，回礼真的不装吗？',
    'CN_965 askSendGiftUnboxed': '你还有缎带礼盒，真的不装吗？',
    'CN_966 returnGift': '回礼',
    CN_976: '显示哪些礼物',
    'CN_977 withoutGiftBox': '没有礼盒',
    'CN_978 withGiftBox': '有礼盒',
    'CN_2039 alreadyDiggingHere': '这里正在挖呢',
  }),
];
