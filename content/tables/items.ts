import { FixedItemId, ItemKind } from '../../src/core/config/ids';
import type { EventPlan } from '../../src/core/session/events/plan';
import { goalPlans } from '../../src/core/session/events/pointPlans';
import { FUND_TIERS } from '../../src/game/commerce/fund/rules';
import { type ItemSource, items } from './rows';

const { Currency, Item, PlantItem, Point, GuildItem, GuildFund } = ItemKind;

/** What plants are bred from. */
export const DEW = 20020001;
export const POLLEN = 20020002;
export const LEAF_MOULD = 20020003;

const of = (type: number, rows: [itemId: number, name: string, icon: string, about?: string, source?: number[]][]) =>
  rows.map(
    ([itemId, name, icon, about = '', source = []]): ItemSource => ({ itemId, name, icon, about, source, type }),
  );

/** Those of all goals look the same. Several goals may go on at a time, so each coin has its own name. */
const GOAL_COINS = ['园丁币', '蜜蜂币', '晨露币'];
const goalCoin = (
  { points = 0 }: EventPlan,
  i: number,
): [itemId: number, name: string, icon: string, about: string] => [
  points,
  GOAL_COINS[i],
  'goalCoin',
  '活动期间，照料花田和花架时会掉落。',
];

export const itemRows = items([
  ...of(Currency, [
    [FixedItemId.Diamond, '钻石', 'diamond', '闪闪发亮，什么都能换。', [1038, 1040, 1026]],
    [FixedItemId.Gold, '金币', 'coin', '每一枚都是卖花攒下来的。', [1014, 1023]],
    [FixedItemId.Exp, '经验', 'star', '攒够了就会升级。', [1014]],
    [12000002, '充值积分', 'medal'],
    [FixedItemId.Water, '水滴', 'drop', '浇一块花田要用一滴。', [1069, 1021]],
    [FixedItemId.VipDays, '贵宾天数', 'crownCoin'],
    [FixedItemId.FreeVideo, '免视频券', 'video', '一张管一天：奖励不看视频也能领，收入还翻倍。'],
    [FUND_TIERS[0].markId, '成长基金', 'envelope'],
    [60010005, '双倍收益', 'twoCoins'],
    [FixedItemId.MonthCardPoint, '月卡积分', 'medalSilver'],
    [60010007, '播种特权', 'pot'],
    [FixedItemId.MagicCardPoint, '魔法月卡积分', 'medalLilac'],
    [FUND_TIERS[1].markId, '高级成长基金', 'envelope'],
    [FUND_TIERS[2].markId, '至尊成长基金', 'envelope'],
  ]).map((row) => ({ ...row, quality: 0 })),
  ...of(Item, [
    [FixedItemId.SpeedUp, '速效花肥', 'feedQuick', '撒上一把，花儿立刻长大。', [1025, 1054, 1040, 1028]],
    [FixedItemId.Coupon, '收藏券', 'ticket', '收藏家在找它，能跟他换花卡和花肥。', [1049, 1052, 1054, 1040]],
    [20010004, '体力', 'heart', '推花车要用的力气。'],
  ]),
  ...of(PlantItem, [
    [DEW, '晨露', 'dew', '清晨从叶尖上收来的露水。', [1018]],
    [POLLEN, '花粉', 'feedGold', '蜜蜂落下的金色粉末。', [1018]],
    [LEAF_MOULD, '腐叶土', 'feed', '种什么都长得好的泥土。', [1018]],
  ]).map((row) => ({ ...row, price: 1 })),
  ...of(Point, [
    [20030001, '活跃度', 'starGold', '完成每日任务得到，攒够就能开宝箱。'],
    [20030005, '新手积分', 'starLeaf', '完成七日目标得到，攒够就能开宝箱。'],
    ...goalPlans.map(goalCoin),
  ]),
  ...of(GuildItem, [
    [20050001, '公会币', 'guildCoin', '在公会商店使用。', [1040]],
    [20050002, '联赛奖章', 'medalLeaf'],
    [20050003, '联赛钥匙', 'keyGold'],
    [FixedItemId.GuildMatchPoint, '公会积分', 'trophy'],
  ]),
  ...of(GuildFund, [
    [FixedItemId.GuildMoney, '个人贡献', 'helpCoin'],
    [FixedItemId.GuildFunds, '公会资金', 'guildFunds'],
    [FixedItemId.GuildExp, '公会经验', 'guildExp'],
  ]),
]);
