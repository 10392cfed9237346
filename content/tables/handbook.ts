import { ActAndFunType as F, FixedItemId } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { levelOf, wayOf } from './functions';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, exp, item, orders, type Rows, texts, water } from './rows';

interface Page {
  level: number;
  name: string;
  /** Where it is done. */
  functionId: number;
  words: string;
  /** What one gets there: two things, or a few words. */
  gives: [number, number?] | string;
  reward: CfgItem[];
}

const { Gold, Exp, Diamond, SpeedUp, Coupon } = FixedItemId;

/** What a garden has to offer, in the order in which it comes. */
const pages: Page[] = [
  {
    level: 1,
    name: '第一片花田',
    functionId: F.Plant,
    words: '点一下空花田，选朵花种下去。浇上水，花才会开。',
    gives: '鲜花和经验',
    reward: [orders(4, 1), water(10)],
  },
  {
    level: 2,
    name: '种出新的花',
    functionId: F.Cultivate,
    words: '带花卡去培育屋，放进三样材料，等它开花就成了。',
    gives: '新的花',
    reward: [item(DEW, 2), item(POLLEN, 2), item(LEAF_MOULD, 2)],
  },
  {
    level: 2,
    name: '客人的订单',
    functionId: F.Order_Flower,
    words: '订单桌前总有人等着买花。照着单子提交鲜花，当场就能拿到金币。',
    gives: [Gold, Exp],
    reward: [orders(4, 2), item(Coupon, 1)],
  },
  {
    level: 3,
    name: '插一束花',
    functionId: F.Flower_Make,
    words: '挑一只花瓶，插上三朵花。插成花束，比单卖值钱得多。',
    gives: '美丽花束',
    reward: [orders(4, 3), item(SpeedUp, 2)],
  },
  {
    level: 3,
    name: '摆上花架',
    functionId: F.Flower_Made_Sell,
    words: '把花束摆上花架，过一会儿就有人来买。记得回来收金币！',
    gives: [Gold],
    reward: [orders(4, 3), diamond(5)],
  },
  {
    level: 4,
    name: '翻开图鉴',
    functionId: F.VaseBook,
    words: '收花时会掉落花种。攒够了，就在图鉴里让花升级。',
    gives: '更多鲜花',
    reward: [orders(4, 4), item(SpeedUp, 2)],
  },
  {
    level: 5,
    name: '每日任务',
    functionId: F.Daily_Task,
    words: '每天都有几件小事等着你。做得越多，能打开的宝箱越多。',
    gives: [Gold, Diamond],
    reward: [diamond(10), water(20)],
  },
  {
    level: 6,
    name: '挑战订单',
    functionId: F.Flower_Challenge,
    words: '有些客人特别着急。在时间结束前交齐他们要的花，谢礼特别丰厚。',
    gives: [Gold, Exp],
    reward: [item(SpeedUp, 3), item(Coupon, 1)],
  },
  {
    level: 7,
    name: '收藏家来访',
    functionId: F.Collect_Actor,
    words: '鹿先生带着少见的花卡和花瓶，用钻石或收藏券就能跟他换。',
    gives: '稀有花卡',
    reward: [diamond(20)],
  },
  {
    level: 8,
    name: '开往花市的火车',
    functionId: F.Order_Shop,
    words: '火车每天进站几次，装满车厢，就能换回一大笔金币。',
    gives: [Gold, Exp],
    reward: [orders(4, 8), exp(100)],
  },
  {
    level: 10,
    name: '材料合成',
    functionId: F.Material_Compose,
    words: '多出来的材料别浪费，合成一下，就是你正缺的那一样。',
    gives: [SpeedUp, Coupon],
    reward: [item(DEW, 5), item(POLLEN, 5), item(LEAF_MOULD, 5)],
  },
  {
    level: 12,
    name: '加入公会',
    functionId: F.Guild,
    words: '和大家一起种花，花园会越来越热闹。',
    gives: '新的朋友',
    reward: [diamond(30)],
  },
  {
    level: 14,
    name: '对着大树许愿',
    functionId: F.Tree,
    words: '种下愿种，陪许愿树慢慢长大，它会记得你的愿望。',
    gives: '一份惊喜',
    reward: [diamond(20), item(SpeedUp, 5)],
  },
  {
    level: 16,
    name: '陆博士的研究所',
    functionId: F.Technology,
    words: '把花交给陆博士，两小时后变成另一种。幸运值满了，更珍贵。',
    gives: '别的花',
    reward: [diamond(50), item(SpeedUp, 5)],
  },
  {
    level: 9,
    name: '欢乐园',
    functionId: F.Happy_Game,
    words: '种花累了，就去玩一局小游戏。赢了还有礼物。',
    gives: [Gold, Diamond],
    reward: [diamond(20)],
  },
  {
    level: 10,
    name: '交易摊位',
    functionId: F.Friend_Shop,
    words: '用不完的花摆上摊位，好友们会来买：先多加几位好友吧！',
    gives: [Gold],
    reward: [orders(4, 10), item(Coupon, 1)],
  },
  {
    level: levelOf(F.MAGIC),
    name: '魔法花园',
    functionId: F.MAGIC,
    words: '收花时偶尔会得到魔法花。把它带到紫顶高塔，能换魔法币。',
    gives: '魔法币',
    reward: [diamond(20)],
  },
];
/** A page keeps its number, whatever comes before it later. */
const byLevel = [...pages].sort((a, b) => a.level - b.level);

const ICONS = 1;

export const handbookRows: Rows[] = [
  {
    FlowerTreasureGuide: pages.map(({ level, functionId, gives, reward }, i) => ({
      indexId: i + 1,
      sortIndex: byLevel.indexOf(pages[i]) + 1,
      level,
      wayId: wayOf(functionId),
      rewardItems: reward,
      name: `handbook_name${i + 1}`,
      des: `handbook_words${i + 1}`,
      ...(typeof gives === 'string'
        ? { showDes: `handbook_gives${i + 1}` }
        : { type: ICONS, showItems: gives.map((id) => item(id!, 1)) }),
    })),
  },
  texts({
    ...Object.fromEntries(
      pages.flatMap(({ name, words, gives }, i) => [
        [`handbook_name${i + 1}`, name],
        [`handbook_words${i + 1}`, words],
        ...(typeof gives === 'string' ? [[`handbook_gives${i + 1}`, gives]] : []),
      ]),
    ),
    CN_124: '花园手册',
    'CN_175 notReached': '还没到',
    'CN_176 reached': '已达到',
    'CN_177 pageLevel': '{0}级',
    CN_200: '跟着手册一步一步来，每一页都有礼物',
    'CN_348 pageGifts': '这一页的礼物',
    'CN_701 obtainable': '可以得到{0}',
  }),
];
