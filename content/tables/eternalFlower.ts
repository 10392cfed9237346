import { ActAndFunType, FixedItemId } from '../../src/core/config/ids';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { EternalItem } from '../../src/game/events/eternalFlower/plan';
import { COMMON_PRIZES, type DrawEvent, drawEventRows, SURE_WITHIN } from './drawEvents';
import { card, flowerOf } from './flowers';
import { helps } from './help';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { coupon, diamond, gold, item, type Rows, speedUp, texts } from './rows';

const ETERNAL = 1720001;
const { All, DAY } = ExchangeLimitType;

const brush = (count: number) => item(EternalItem.brush, count);
const bloom = (count: number) => item(EternalItem.bloom, count);

const prizes: DrawEvent['prizes'] = [
  [1, 1, card('紫雾'), bloom(80)],
  [1, 2, card('冰川'), bloom(50)],
  [2, 4, item(POLLEN, 12)],
  [2, 4, item(DEW, 12)],
  [2, 5, diamond(50)],
  [2, 4, item(FixedItemId.VipDays, 1)],
  ...COMMON_PRIZES,
];
const exchanges: DrawEvent['exchanges'] = [
  [All, 1, bloom(150), card('紫雾')],
  [All, 2, bloom(40), item(FixedItemId.VipDays, 3)],
  [DAY, 5, bloom(3), speedUp(2)],
  [DAY, 5, bloom(3), coupon(1)],
  [DAY, 10, bloom(2), item(LEAF_MOULD, 2)],
  // Whoever comes for brushes sees the end of the list.
  [All, -1, bloom(10), brush(1)],
];
const packs: DrawEvent['packs'] = [
  ['学徒的画笔', 3, DAY, 1, brush(6), gold(6000)],
  ['一盒画笔', 12, DAY, 1, brush(21), speedUp(8)],
  ['画师的工具箱', 45, All, 3, brush(84), diamond(150)],
  ['整间画室', 98, All, -1, brush(190), diamond(450)],
];
/** Where brushes come from. */
const ways: DrawEvent['ways'] = [
  [1002, 'CN_2026'],
  [1004, 'CN_332'],
  [1003, 'CN_2027'],
];
const tasks: DrawEvent['tasks'] = [
  ['arrange', 2, 1],
  ['sell', 3, 1],
  ['serve', 2, 1],
  ['order', 3, 1],
  ['arrange', 6, 2],
];

/** Flowers that never fade, painted with one stroke. */
export const eternalFlowerRows: readonly Rows[] = [
  ...drawEventRows({
    activityId: ETERNAL,
    functionId: ActAndFunType.ETERNAL_FLOWER,
    day: 39,
    actName: 'eternal_name',
    ticket: {
      itemId: EternalItem.brush,
      name: '花灵画笔',
      icon: 'brush',
      about: '蘸着晨光，画一朵不凋谢的花。花会结束就没有用了。',
    },
    keepsake: {
      itemId: EternalItem.bloom,
      name: '永生花瓣',
      icon: 'petals',
      about: '每画一朵花都会留下一片，在花瓣商店里用。',
    },
    pool: {
      img_bg: 'eternal_hall.jpg',
      img_logo: 'logo_eternal',
      desColor: '#5E4499',
      d_flower: flowerOf('紫雾'),
      aniName: 'tx_draw_01',
    },
    packKey: 'eternal_pack',
    prizes,
    exchanges,
    packs,
    tasks,
    ways,
  }),
  helps({
    1001: [
      '永生花会',
      `用花灵画笔在画纸上画一笔，就会开出一朵花。画成什么样都可以。\n每画一次都会留下永生花瓣，花瓣可以在商店里用。\n每天的任务都送画笔。${SURE_WITHIN}次之内，一定会画出传说奖品。\n花会结束以后，没有用完的画笔和花瓣就没有了。`,
    ],
  }),
  texts({
    eternal_name: '永生花会',
    'CN_2014 drawFlower': '画花',
    'CN_2021 drawOnPaper': '在画纸上画一笔，看看会开出什么花',
    CN_2022: '直接开花',
    'CN_2023 releaseToBloom': '松开手指，花就开了',
    CN_2026: '画笔礼包',
    CN_2027: '花瓣商店',
    CN_2029: '累充好礼',
    CN_2043: '画一笔，就有一朵永远不谢的花',
  }),
];
