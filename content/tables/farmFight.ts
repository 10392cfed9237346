import { ActAndFunType, FixedItemId, ItemKind, VideoEnum, VideoReset } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { price } from './prices';
import { BY_CALENDAR, diamond, gold, item, items, NEVER, type Rows, texts } from './rows';

const ACTIVITY = 1610001;
const WAY = 1061;

const POWER = 20010004;
/** The yard is built of planks, and helpers come for honey cakes. */
export const PLANK = 20010005;
export const CAKE = 20010006;
const plank = (count: number) => item(PLANK, count);
const cake = (count: number) => item(CAKE, count);
const power = (count: number) => item(POWER, count);

/** What a cart carries: little, as whoever stays sends eighty an hour. Heavier ones go slower, and more helpers have room at them. */
const carts: [name: string, level: number, weight: number, growerMax: number, ...rewards: CfgItem[]][] = [
  ['野花车', 1, 1, 3, plank(1), gold(200)],
  ['蜂蜜车', 1, 1, 3, cake(1), gold(200)],
  ['郁金香车', 2, 2, 4, gold(1500), plank(2)],
  ['向日葵车', 2, 2, 4, item(FixedItemId.SpeedUp, 1), cake(1)],
  ['薰衣草车', 3, 3, 5, item(POLLEN, 1), item(DEW, 1), item(LEAF_MOULD, 1), plank(2)],
  ['玫瑰车', 4, 4, 6, diamond(2), cake(2), power(1)],
  ['花王车', 5, 6, 8, diamond(5), plank(4), cake(3), power(2)],
];
export const CARTS = carts.length;
export const cartPicture = (kind: number): string => `cart_${kind}`;

/** By the level of the yard: what it costs, and for how many helpers it has room. */
const LEVELS = 10;
const levels = Array.from({ length: LEVELS }, (_, i) => ({
  level: i + 1,
  costItems: i ? [plank(4 + 4 * i)] : [],
  recruitLimit: 4 + 2 * i,
}));
/** Three helpers are there from the start. */
const helpers = Array.from({ length: levels.at(-1)!.recruitLimit - 3 }, (_, i) => ({
  number: i + 4,
  costItems: [cake(2 + 2 * i)],
}));

interface Pack {
  name: string;
  yuan: number;
  limitType: number;
  limit: number;
  rewardItems: CfgItem[];
}
const { DAY, All } = ExchangeLimitType;
const packs: Pack[] = [
  { name: '木料小礼', yuan: 1, limitType: DAY, limit: 1, rewardItems: [plank(10), diamond(10)] },
  { name: '木料礼包', yuan: 6, limitType: DAY, limit: 2, rewardItems: [plank(60), diamond(60)] },
  { name: '工坊礼包', yuan: 12, limitType: DAY, limit: 2, rewardItems: [plank(120), power(10), diamond(120)] },
  { name: '蜜饼小礼', yuan: 3, limitType: All, limit: 3, rewardItems: [cake(20), diamond(30)] },
  { name: '蜜饼礼包', yuan: 12, limitType: All, limit: 5, rewardItems: [cake(90), power(10), diamond(120)] },
  { name: '体力补给', yuan: 6, limitType: All, limit: -1, rewardItems: [power(30)] },
];

const tables: Rows = {
  Activity: [
    { activityId: ACTIVITY, funId: ActAndFunType.Farm_Fight, level: 1, timeType: BY_CALENDAR, endTime: NEVER },
  ],
  FlowerWarOther: [
    {
      indexId: 1,
      upCostId: PLANK,
      recruitCostId: CAKE,
      powerId: POWER,
      boxMax: 6,
      // A light cart takes a minute or two from the middle.
      goodSpeed: 200,
      badSpeed: 100,
      assistParam: 1.2,
      chargeTimes: 5,
      initPhysical: 10,
      videoCd: 300,
      refreshDiamond: JSON.stringify([5, 10, 20].map((count) => ({ [FixedItemId.Diamond]: count }))),
    },
  ],
  FlowerWar: levels,
  FlowerWarRecruit: helpers,
  FlowerWarPhysical: [5, 10, 15, 20, 30].map((count, i) => ({
    boxId: i + 1,
    costItems: [diamond(count)],
    rewardItems: [power(5)],
  })),
  FlowerWarBox: carts.map(([_name, level, weight, growerMax, ...rewardItems], i) => ({
    boxId: i + 1,
    level,
    weight,
    growerMax,
    rewardItems,
    nameDes: `cart_name_${i + 1}`,
    icon: cartPicture(i + 1),
  })),
  PaymentActivityShop: packs.map(({ name: _name, yuan, ...pack }, i) => ({
    ...pack,
    goodId: 1610101 + i,
    giftNameDes: `cart_pack_${i + 1}`,
    activityId: ACTIVITY,
    sort: i + 1,
    rechargeId: price(yuan),
    endTime: NEVER,
  })),
  Video: [{ videoId: VideoEnum.cartRefresh, limit: 5, freshTime: VideoReset.Midnight }],
};

export const farmFightRows: readonly Rows[] = [
  tables,
  items(
    [
      { itemId: PLANK, name: '木料', icon: 'plank', about: '花车场要扩建，就少不了它。多的可以合成花肥。' },
      { itemId: CAKE, name: '蜂蜜饼', icon: 'honeyCake', about: '闻到香味，就有新伙计来帮忙。多的可以合成收藏券。' },
    ].map((row) => ({ ...row, type: ItemKind.Item, source: [WAY] })),
  ),
  texts({
    ...Object.fromEntries(carts.map(([name], i) => [`cart_name_${i + 1}`, name])),
    ...Object.fromEntries(packs.map(({ name }, i) => [`cart_pack_${i + 1}`, name])),

    // The field
    'CN_814 ownCartYard': '我的花车场',
    'CN_816 idleWorkers': '空闲伙计 {0}',
    'CN_817 totalWorkers': '伙计共{0}人',
    'CN_2230 cartLostTo': '{0}抢先推走了，下次再加把劲！',

    // A cart
    CN_403:
      '伙计越多，花车走得越快。用体力推，快一倍。\n两边都有伙计时，人多的一边推得动；一样多，就往主人家走。\n推到自己这一头，车上的东西就归你。',
    'CN_831 mostWorkersPushing': '最多{0}人出力',
    'CN_832 cartAlreadyContested': '已经有人在抢这辆花车了',
    'CN_833 alreadyContestingHere': '你已经在这里抢一辆花车了',
    'CN_834 allWorkersBusy': '伙计们都在忙，先叫回几个吧',
    'CN_835 workersLeft': '（还有{0}）',
    'CN_836 notEnoughWorkers': '人手不够',
    CN_837: '推花车',
    'CN_838 setOut': '出发',
    'CN_2042 myself': '我',

    // The player's own yard
    'CN_818 ownCartTeam': '我的车队',
    'CN_824 upgradeTeam': '升级',
    'CN_825 hireWorkers': '招募',
    'CN_826 cartsBeingPushed': '正在推的花车',
    'CN_840 cartInOwnYard': '我的花车场',
    'CN_841 nobody': '没有人',
    'CN_842 callWorkersBack': '叫回来',
    'CN_850 askCallWorkersBack': '把伙计们从这辆花车叫回来吗？',

    // Others
    CN_819: '日志',
    CN_823: '谁来抢过花车，都记在这里',
    CN_827: '还没有人来过',
    'CN_843 playerWentForCart': '{0}去抢了{1}',
    'CN_844 playerComesForCart': '{0}来抢{1}！',
    CN_821: '别人家的花车',
    CN_846: '去他们的花车场，把花车推回来吧',
    'CN_384 newNeighboursIn': '{0}后可以换一批',

    // Other carts, and goods
    CN_828: '换一批花车',
    CN_829: '空位和停着的花车，都会换成新的',
    'CN_830 videosLeftToday': '今天还能看{0}次',
    'CN_845 askReplaceCarts': '要用{0}换一批花车吗？',
    CN_820: '花车商店',
    CN_2037: '木料',
    CN_2038: '蜂蜜饼',
  }),
];
