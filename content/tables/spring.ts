import { ActAndFunType, ItemKind } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { SpringItem } from '../../src/game/events/spring/plan';
import { COMMON_PRIZES, type DrawEvent, drawEventRows, POOL_LIGHTS, SURE_WITHIN } from './drawEvents';
import { card, flowerOf, vaseId } from './flowers';
import { helps } from './help';
import { DEW, POLLEN } from './items';
import { coupon, diamond, gold, item, type Rows, speedUp, texts } from './rows';

const SPRING = 1910001;
const { All, DAY } = ExchangeLimitType;
/** The help button of the meadow and that of the kites tell the same. */
const HELP = 165;

const kite = (count: number) => item(SpringItem.kite, count);
const blossom = (count: number) => item(SpringItem.blossom, count);
/** A piece of the moonlit suit, by its place in the shop. */
const dress = (place: number) => item(ItemKind.Dress * 10_000 + 100 + place, 1);
const vase = (place: number) => item(vaseId(place), 1);

const prizes: DrawEvent['prizes'] = [
  [1, 1, card('冰川'), blossom(80)],
  [1, 2, card('紫雾'), blossom(50)],
  [2, 4, item(POLLEN, 12)],
  [2, 4, item(DEW, 12)],
  [2, 4, diamond(50)],
  [2, 5, speedUp(10)],
  ...COMMON_PRIZES,
];
const exchanges: DrawEvent['exchanges'] = [
  [All, 1, blossom(120), card('紫雾')],
  [All, 1, blossom(40), diamond(120)],
  [All, 1, blossom(30), dress(6)],
  [All, 1, blossom(30), dress(7)],
  [All, -1, blossom(10), kite(1)],
  [DAY, 5, blossom(3), speedUp(2)],
  [DAY, 5, blossom(3), coupon(1)],
  [DAY, 10, blossom(2), item(DEW, 2)],
];
const packs: DrawEvent['packs'] = [
  ['春风小礼', 1, DAY, 1, kite(3), gold(3000)],
  ['一串风筝', 6, DAY, 2, kite(10), speedUp(5)],
  ['踏青食盒', 30, All, 5, kite(55), diamond(100)],
  ['满园春色', 68, All, -1, kite(130), diamond(300), blossom(20)],
];
const tasks: DrawEvent['tasks'] = [
  ['order', 2, 1],
  ['water', 10, 1],
  ['serve', 2, 1],
  ['harvest', 20, 1],
  ['order', 6, 2],
];
/** Where kites come from. */
const ways: DrawEvent['ways'] = [
  [197, 'CN_2264'],
  [350, 'CN_2268'],
  [199, 'spring_shop'],
];
/** What belongs together in the album: flowers that bloom in spring, then what makes a home. */
const album: [series: number, things: CfgItem[], rewards: CfgItem[], replaced?: CfgItem[]][] = [
  [1, ['初雪', '粉颊', '焰心', '蓝铃'].map(card), [kite(5)]],
  [1, ['珊瑚', '朱颜', '虹塔', '粉黛'].map(card), [kite(10)]],
  [1, ['杏子', '紫蝶', '绯霞', '冰川'].map(card), [diamond(200)]],
  [2, [0, 1, 2, 3].map(vase), [kite(5)]],
  [2, [2, 3, 4, 5].map(dress), [kite(10)]],
  [2, [6, 7, 8, 9].map(dress), [diamond(200)]],
  [3, [], [card('晚霞')], [diamond(300)]],
];

/** The feast of spring. */
export const springRows: readonly Rows[] = [
  ...drawEventRows({
    activityId: SPRING,
    functionId: ActAndFunType.SPRING,
    day: 12,
    ticket: { itemId: SpringItem.kite, name: '风筝', icon: 'springKite', about: '放飞一只，看看春风捎来什么。' },
    keepsake: {
      itemId: SpringItem.blossom,
      name: '花瓣',
      icon: 'springBlossom',
      about: '放风筝时落下来的，在花瓣集市里用。',
    },
    pool: {
      img_bg: 'spring_draw.jpg',
      img_logo: 'logo_event_04',
      desColor: '#B0486A',
      d_flower: flowerOf('冰川'),
      ...POOL_LIGHTS,
      aniName: 'tx_draw_kites',
      flowerShow: 'spring_story',
      storyReward: [kite(5), gold(5000)],
    },
    packKey: 'spring_pack',
    prizes,
    exchanges,
    packs,
    seals: ['img_zk', '', 'img_zk'],
    tasks,
    ways,
  }),
  {
    Collect: album.map(([series, unlockItems, rewardItems, replaceItems = []], i) => ({
      index: 19_101 + i,
      activityId: SPRING,
      series,
      unlockItems,
      rewardItems,
      replaceItems,
    })),
  },
  helps({
    [HELP]: [
      '春日花会',
      `放飞风筝，看春风捎来什么。每放一只，都会落下花瓣，花瓣可以在集市里用。\n每天的任务都送风筝。${SURE_WITHIN}只之内，一定会捎来传说奖品。\n花册里的花和装饰，只要拥有就算集到。两册都集齐，还有一份大礼。\n花会结束以后，没有用完的风筝和花瓣就没有了。`,
    ],
  }),
  texts({
    spring_shop: '花瓣集市',
    spring_story_name: '春日故事',
    spring_story:
      '风是从山那边来的。它先吹醒了小溪，又吹醒了树。\n吹到花园时，孩子们已经拿着风筝，在草地上等它了。\n有一只风筝飞得特别高，线断了，落在谁也找不到的地方。\n第二年春天，那里开出了一片蓝色的鸢尾，低着头，像在小声说话。\n大家都说，那是风筝从天上捎来的信。',
    'CN_2030 newPacksIn': '{0}后又有新礼包',
    CN_2264: '春日礼包',
    CN_2265: '累充好礼',
    CN_2268: '春日任务',
    CN_2269: '春日花册',
    'CN_2271 springFlowers': '春天的花',
    'CN_2272 springHome': '春天的家',
  }),
];
