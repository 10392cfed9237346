import { FixedItemId } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { VASES } from '../art/vases';
import { card, vaseId } from './flowers';
import { coupon, diamond, item, type Rows, texts, water } from './rows';

/** What the collector offers, always. */
const ALWAYS = { startTime: 0, endTime: 4102416000 };
const FOR_EVER = -1;
/** Flowers that no level brings. Those that everybody gets in his first week aren't sold. */
const CARDS: [name: string, price: CfgItem][] = [
  ['冰川', coupon(30)],
  ['晚霞', diamond(500)],
  ['紫雾', diamond(600)],
  ['夜曲', diamond(1000)],
  ['星语', diamond(1200)],
  ['星河', diamond(2000)],
];
/** Vases that one can fill long before a level brings them, each for those who have the flowers of a bunch. */
const BOUGHT_VASES: [name: string, price: CfgItem, flowers: string[]][] = [
  ['星夜瓶', diamond(260), ['夜曲', '星语', '星河']],
  ['梅瓶', diamond(300), ['胭脂', '奶糖', '可可']],
  ['竹篮', diamond(320), ['翠微', '朝晖', '流萤']],
];
/** What he gives for coupons every day. */
const THINGS = [item(FixedItemId.SpeedUp, 3), water(40)];

/** Gardens remember by these numbers what they have got. */
const [VASE, FLOWER, THING] = [9, 33, 41];
const offers = [
  { indexId: 1, reward: item(FixedItemId.SpeedUp, 5), price: diamond(10), limit: 20 },
  { indexId: 2, reward: item(FixedItemId.Coupon, 3), price: diamond(15), limit: 20 },
  ...CARDS.map(([name, price], i) => ({
    indexId: FLOWER + i,
    reward: card(name),
    price,
    limit: 1,
    isNew: name === '星河' ? 1 : 0,
  })),
  ...THINGS.map((reward, i) => ({
    indexId: THING + i,
    reward,
    price: coupon(2),
    limit: 2,
    limitType: ExchangeLimitType.DAY,
  })),
  ...BOUGHT_VASES.map(([name, price, flowers]) => {
    const vase = VASES.findIndex(([other]) => other === name);
    return { indexId: VASE + vase, reward: item(vaseId(vase), 1), price, limit: 1, unlock: flowers.map(card) };
  }),
];

/** The bonuses that a star can draw: kind, and each value with the colour that tells how rare it is. */
const COLOURS = ['#8F853F', '#47A5B7', '#9C5CBE', '#F99031'];
const VALUES = [
  [5, 10, 15, 20],
  [5, 10, 15, 20],
  [10, 20, 30, 40],
  [5, 10, 15, 20],
  [1, 2],
  [1, 2, 3, 4],
];

const tables: Rows = {
  Exchange: offers.map(({ reward, price, ...row }, i) => ({
    costItems: [price],
    rewardItems: [reward],
    limitType: FOR_EVER,
    sort: i + 1,
    ...ALWAYS,
    ...row,
  })),
  // Another bonus for a star costs gold, for the third one diamonds, and always some of what the flower is bred from.
  FlowerStarRefresh: [
    { refreshStar: 1, flowerLevel: 3, consumePercent: 300, currencyType: 1, propPercent: 20 },
    { refreshStar: 2, flowerLevel: 4, consumePercent: 300, currencyType: 1, propPercent: 40 },
    { refreshStar: 3, flowerLevel: 3, consumePercent: 1, currencyType: 2, propPercent: 60 },
  ],
  FlowerStarAddition: VALUES.flatMap((values, kind) =>
    values.map((value, rank) => ({
      id: kind * COLOURS.length + rank + 1,
      additionKind: kind + 1,
      value,
      color: COLOURS[rank],
    })),
  ),
};

const words: Record<string, string> = {
  // Arranging and selling
  CN_115: '插花',
  CN_202: '摆上花架',
  'CN_203 nothingToSell': '先去插一束花，再来摆上架吧',
  'CN_242 chooseThreeFlowers': '先把三种花都选好',
  CN_453: '还没有插好的花束',
  arrangeFirst: '挑三种花，插成一束。\n摆上花架，路过的人就会来买。',
  'CN_493 flowersArranged': '插好啦！',
  'CN_595 arrangingFlowers': '正在插花……',
  CN_735: '售价',
  CN_736: '卖完需要',
  CN_737: '开始出售',
  'CN_2003 moreBySharing': '分享给好友，还能得到',
  'CN_2004 moreByVideo': '看一段视频，还能得到',
  'sourceDesc1002 breedIt': '去培育屋种出它',
  'sourceDesc1003 plantSome': '去花田里种一些',

  // The collector
  'CN_402 askExchange': '要用{0}来兑换吗？',
  'CN_429 exchanged': '已兑换',
  CN_564: '花卉',
  CN_565: '花瓶',

  // The book
  'CN_141 claimAll': '全部领取',
  CN_201: '花瓶',
  'CN_212 replaceStar': '更换',
  CN_219: '开启需要',
  CN_220: '种出它的每一种花',
  CN_281: '花卉档案',
  'CN_394 goBreed': '去培育',
  'CN_396 readyToBreed': '待培育',
  'CN_399 frontRow': '前排',
  'CN_400 atTheSide': '侧旁',
  'CN_401 upHigh': '高处',
  CN_407: '种类',
  'CN_409 rerollStar': '更换',
  CN_440: '花期',
  CN_457: '成长',
  CN_458: '升级',
  CN_464: '花色',
  'CN_517 filter': '筛选',
  'CN_535 askOpenStar': '要用{0}开启这颗花星吗？\n它会带来一种加成，比如售价更高。',
  CN_608: '集齐奖励',
  CN_609: '图标说明',
  CN_610: '花星',
  CN_611: '培育',
  CN_612: '花长到这些等级，就能开启花星',
  'CN_613 currentEffect': '现在的效果',
  'CN_614 newEffect': '新的效果',
  CN_615: '更换需要',
  CN_616: '更换花星',
  'CN_617 askDropNewEffect': '新的效果还没有保存，要放弃吗？',
  'CN_634 pricePerFlower': '每朵的售价',
  'CN_679 experiencePerFlower': '每朵的经验',
  CN_2113: '档案',
  'CN_2119 shareNewFlower': '我种出了{0}，来看看吧！',
  VaseHelp_1: '花星已经开启',
  VaseHelp_2: '花的等级够了，可以开启花星',
  VaseHelp_3: '花的等级还不够，花星还没开放',
  VaseHelp_4: '花种足够，花可以升级',
};

export const bookRows: Rows[] = [tables, texts(words)];
