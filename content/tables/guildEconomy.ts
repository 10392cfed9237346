import { FixedItemId, VideoEnum, VideoReset } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { DonationType } from '../../src/game/guild/rules/donation';
import { varieties } from './flowers';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, gold, item, itemMap, type Rows, texts, water } from './rows';

const { GuildCoin, GuildMoney, GuildFunds, GuildExp, SpeedUp, Coupon } = FixedItemId;
const coins = (count: number) => item(GuildCoin, count);
const funds = (count: number) => item(GuildFunds, count);
const experience = (count: number) => item(GuildExp, count);

// ---- donations: the funds that one brings, and what it costs
const donation = (indexId: number, type: number, num: number, worth: number, params = 0) => ({
  indexId,
  type,
  num,
  params,
  rewardItems: [coins(worth / 5), item(GuildMoney, worth / 5)],
  guildItems: [funds(worth), experience(worth / 2)],
});
const byVideo = donation(3, DonationType.video, 0, 100, VideoEnum.guildGift);

// ---- orders
/** Each day others are in demand: one of them is known to beginners. */
const DAYS = 7;
/** So many stand side by side above the orders. */
const SHOWN = 5;
const hotOf = (day: number) =>
  varieties
    .filter((_, i) => i % DAYS === day)
    .map(({ flowerId }) => flowerId)
    .slice(0, SHOWN);
const orderRewards = [
  { progress: 15, rewardItems: [coins(15), gold(3000), funds(60), experience(40)] },
  { progress: 35, rewardItems: [coins(30), diamond(5), funds(120), experience(80)] },
  { progress: 60, rewardItems: [coins(50), item(SpeedUp, 3), funds(200), experience(140)] },
  { progress: 100, rewardItems: [coins(90), diamond(20), funds(350), experience(250)] },
];

// ---- the shop
const NO_LABEL = '-1';
const seed = (place: number) => item(varieties[place].seedId, 2);
const goods: [reward: CfgItem, price: number, show?: string][] = [
  [item(SpeedUp, 2), 20],
  [item(SpeedUp, 6), 50, 'guildShop_more'],
  [item(DEW, 5), 12],
  [item(POLLEN, 5), 12],
  [item(LEAF_MOULD, 5), 12],
  [item(DEW, 15), 30, 'guildShop_more'],
  [item(POLLEN, 15), 30, 'guildShop_more'],
  [item(LEAF_MOULD, 15), 30, 'guildShop_more'],
  [item(Coupon, 1), 15],
  [gold(2000), 15],
  [gold(8000), 50],
  [water(10), 20],
  [diamond(10), 60, 'guildShop_rare'],
  [seed(3), 16],
  [seed(6), 24],
  [seed(9), 32],
];

/** Who takes flowers that no member has taken. */
export const npcNames = ['小松鼠', '刺猬先生', '蓝尾雀', '花栗鼠'];

/** What the members of a guild do together. */
export const guildEconomyRows: readonly Rows[] = [
  {
    GuildDonate: [donation(1, DonationType.gold, 300, 50), donation(2, DonationType.diamond, 20, 200), byVideo],
    Video: [
      {
        videoId: VideoEnum.guildGift,
        limit: 3,
        freshTime: VideoReset.Midnight,
        rewardItems: itemMap(...byVideo.rewardItems, ...byVideo.guildItems),
      },
      { videoId: VideoEnum.guildBox, limit: 2, freshTime: VideoReset.Midnight },
    ],
    GuildOrderHotFlower: Array.from({ length: DAYS }, (_, day) => ({
      indexId: day + 1,
      flowerIds: hotOf(day),
      progress: 6,
    })),
    GuildOrderReward: orderRewards,
    GuildPlantLevel: [3, 4, 5, 6, 8, 10].map((store, i) => ({
      level: i + 1,
      store,
      shorten: 10 * i,
      costItems: [coins(20 * (i + 1) ** 2)],
    })),
    GuildShare: [
      { indexId: 1, unlockLv: 1, costItems: [funds(50)] },
      { indexId: 2, unlockLv: 2, costItems: [funds(300)] },
      { indexId: 3, unlockLv: 4, costItems: [funds(1000)] },
      { indexId: 4, unlockLv: 6, costItems: [funds(2000)] },
    ],
    GuildShareLevel: [3, 4, 5, 6, 8].map((num, i) => ({ level: i + 1, num, costItems: [coins(30 * i ** 2)] })),
    GuildAcquiringCell: [50, 100, 200, 400, 700, 1100, 1600, 2200, 3000].map((price, i) => ({
      id: i + 1,
      costItems: [funds(price)],
    })),
    GuildShop: goods.map(([reward, price, show = NO_LABEL], i) => ({
      id: i + 1,
      show,
      rewardItems: [reward],
      costItems: [coins(price)],
    })),
  },
  texts({
    ...Object.fromEntries(npcNames.map((name, i) => [`npcName${i + 1}`, name])),
    guildOrder_pay: '也可以付一点钻石，请人代劳',
    guildShop_more: '划算',
    guildShop_rare: '稀有',
    guildBuy_have: '我有的／需要的',
    guildBuy_left: '今天还能提交',

    // The houses
    CN_415: '公会商店',
    'CN_416 donation': '捐献',
    'CN_417 guildStorage': '公会仓库',
    'CN_418 guildOrders': '公会订单',
    'CN_419 flowerSharing': '鲜花分享',
    'CN_420 flowerBuying': '收购',
    CN_421: '公会建筑',
    'CN_697 guildPots': '公会花盆',

    // Donations
    'CN_422 donationsLeftToday': '今天还能捐献{0}次',
    'CN_423 donateItem': '{0}捐献',
    'CN_424 guildReceives': '公会得到',
    'CN_425 youReceive': '你得到',
    'CN_426 watchVideo': '看视频',
    CN_427: '每一份心意，都让公会长大一点',
    'CN_428 donateByVideo': '视频捐献 ',
    CN_431: '捐献记录',
    CN_542: '大家为公会做的，都记在这里',

    // Orders
    'CN_432 stillToSubmit': '还能提交{0}',
    CN_475: '今天热门的花，进度更多',
    'CN_477 rewardAtProgress': '达到{0}的奖励',
    'CN_478 nextProgressReward': '进度到{0}就有奖励',
    CN_479: '从公会仓库提交',
    'CN_480 allRewardsReached': '奖励全都达成啦！',
    CN_484: '选择一份订单来提交',
    'CN_483 askBuyOrderTurn': '确定花费{0}，多提交一次订单吗？',
    CN_485: '公会进度',
    CN_486: '鲜花不够',
    CN_487: '去获取',
    CN_488: '今天',
    CN_489: '昨天',
    'CN_491 contribution': '贡献',
    CN_527: '昨天的成绩',
    CN_528: '你的奖励',
    CN_529: '公会的奖励',
    CN_530: '今天也一起加油吧！',
    'CN_531 guildProgressReached': '公会进度达到了{0}',
    'CN_543 newOrderComing': '新订单正在路上',

    // Pots
    'CN_102 growthTimeCut': '生长时间-{0}',
    'CN_104 potCapacity': '最多存放{0}朵',
    CN_106: '升级花盆',
    'CN_631 opensAtGuildLevel': '公会{0}级开放',
    CN_698: '一键收获',
    CN_700: '种一次，一直开。花满了记得来收',
    'CN_702 collectBloomsFirst': '先把开好的花收下吧',
    'CN_2329 guildLevelTooLow': '公会等级不够，还不能升级这个花盆',

    // Sharing
    CN_209: '选择鲜花',
    CN_459: '扩大花箱',
    CN_460: '花箱越大，能分享的花越多',
    CN_461: '我的花箱',
    'CN_462 takeFromFlowerBoxes': '大家的花箱，每次可以拿{0}朵',
    'CN_463 claimsLeft': '还能领{0}次',
    'CN_465 askEnlargeFlowerBox': '要用{0}扩大花箱吗？能多放{1}朵花。',
    CN_467: '分享记录',
    'CN_628 mostToShare': '最多{0}朵',
    CN_629: '分享数量',
    CN_630: '明天得到',
    'CN_632 alreadySharedToday': '今天已经分享过了，明天再来吧',
    'CN_675 takeAgainByVideo': '看一段视频，就能多拿一次花',
    CN_684: '谁拿走了你的花',
    'CN_686 memberTookFlowers': '{0} {2}拿走了{1}，你得到{3}',
    'CN_906 askTakeAgain': '用{0}，再多拿一次花，可以吗？',
    'CN_908 noExtraTurnsToday': '今天不能再增加次数了',

    // Buying flowers
    'CN_389 slotAlreadyOpen': '这个格子已经打开了',
    CN_433: '公会正在找这些花，交上来就有奖励',
    CN_434: '收购设置',
    'CN_435 tapToWithdraw': '点击撤下',
    'CN_436 postRequest': '发布收购',
    'CN_437 slotAlreadyBuying': '这个格子已经在收购了',
    'CN_441 requestWithdrawn': '这份收购已经撤下了',
    'CN_443 requestFilled': '已经收满了',
    'CN_444 flowersReceived': '已收{0}',
    'CN_591 askWithdrawRequest': '已经收到{0}，现在撤下吗？',
    'CN_592 withdrawalRefund': '撤下后退回{0}，收到的花放进公会仓库',
    'CN_593 mostToRequest': '最多{0}朵',
    'CN_594 flowersNeeded': '需要{0}',
    CN_598: '现在没有要收购的花',
    'CN_766 requestFlower': '收购',

    // The storage
    CN_557: '大家攒下的花，也能完成公会订单',
    'CN_558 guildFlowersToSubmit': '今天还能用公会仓库的花提交{0}',

    // The shop
    CN_2034: '每天都有新东西',
  }),
];
