import { FixedItemId } from '../../src/core/config/ids';
import type { Cfg } from '../../src/core/config/tables';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { GoodKind, RightsCard } from '../../src/game/commerce/purchase/goods';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { price } from './prices';
import { diamond, gold, item, type Rows, texts, water } from './rows';

type Good = Partial<Cfg<'PaymentGood'>>;
const NONE = '-1';
/** The first purchase brings twice as much. */
const DOUBLE = 'good_double';

const good = (goodId: number, type: number, yuan: number, icon: string, row: Good, full = yuan): Good => ({
  goodId,
  type,
  icon,
  sort: goodId,
  show: NONE,
  limit: -1,
  limitType: ExchangeLimitType.All,
  rechargeId: price(yuan, full),
  giftNameDes: `good_${goodId}`,
  ...row,
});
const names: Record<string, string> = {};
const named = (goodId: number, name: string): void => void (names[`good_${goodId}`] = name);

const jewels = [6, 30, 68, 128, 328, 648].map((yuan, i) => {
  named(101 + i, ['一小捧钻石', '一捧钻石', '一袋钻石', '一篮钻石', '一箱钻石', '一车钻石'][i]);
  const count = yuan * 10 + [0, 20, 60, 140, 420, 1000][i];
  return good(101 + i, GoodKind.diamonds, yuan, `gems${i + 1}`, { rewardItems: [diamond(count)], show: DOUBLE });
});
const coins = [6, 18, 45, 98].map((yuan, i) => {
  named(201 + i, ['一把金币', '一袋金币', '一罐金币', '一箱金币'][i]);
  return good(201 + i, GoodKind.gold, yuan, `coins${i + 1}`, {
    rewardItems: [gold([30_000, 100_000, 280_000, 680_000][i])],
  });
});

const { vip: VIP, videoFree: VIDEO_FREE } = RightsCard;
const [DAILY_BAG, WEEKLY_BAG] = [303, 304];
/** Goods of the list, and the packs whose three things one chooses. */
const CHOICES = [
  { goodId: 401, packageId: 1, yuan: 12, icon: 'chooseTools', name: '自选工具礼盒' },
  { goodId: 402, packageId: 2, yuan: 30, icon: 'chooseFlowers', name: '自选花园礼盒' },
];
const CELLS = [
  [
    [item(FixedItemId.SpeedUp, 30), item(FixedItemId.Coupon, 12), water(360)],
    [item(DEW, 60), item(POLLEN, 60), item(LEAF_MOULD, 60)],
  ],
  [
    [item(FixedItemId.SpeedUp, 20), item(FixedItemId.Coupon, 8), water(160)],
    [item(DEW, 40), item(POLLEN, 40), item(LEAF_MOULD, 40)],
    [diamond(300), gold(160_000), item(FixedItemId.VipDays, 3)],
  ],
];

const special: Good[] = [
  good(VIP, GoodKind.things, 30, 'vipCard', { rewardItems: [item(FixedItemId.VipDays, 30)] }, 50),
  good(VIDEO_FREE, GoodKind.things, 18, 'videoCard', { rewardItems: [item(FixedItemId.FreeVideo, 30)] }, 30),
  good(DAILY_BAG, GoodKind.things, 1, 'chooseTools', {
    rewardItems: [diamond(20), item(FixedItemId.SpeedUp, 2)],
    show: 'good_daily',
    limit: 1,
    limitType: ExchangeLimitType.DAY,
  }),
  good(WEEKLY_BAG, GoodKind.things, 12, 'gems6', {
    rewardItems: [diamond(160), gold(50_000), water(80)],
    show: 'good_weekly',
    limit: 2,
    limitType: ExchangeLimitType.WEEK,
  }),
];

/** The list behind the signs of jewels and coins. */
export const rechargeRows: readonly Rows[] = [
  {
    PaymentGood: [
      ...jewels,
      ...coins,
      ...special,
      ...CHOICES.map(({ goodId, packageId, yuan, icon, name }) => {
        named(goodId, name);
        const limits = { limit: 1, limitType: ExchangeLimitType.WEEK };
        return {
          ...good(goodId, GoodKind.choice, yuan, icon, { ...limits, show: 'good_choice' }),
          rechargeId: packageId,
        };
      }),
    ],
    OptionalGiftPackage: CHOICES.map(({ packageId, yuan }, i) => ({
      packageId,
      cellNum: CELLS[i].length,
      rechargeId: price(yuan),
      limit: 1,
      limitType: ExchangeLimitType.WEEK,
      type: 1,
    })),
    OptionalGiftPackageItem: CHOICES.flatMap(({ packageId }, i) =>
      CELLS[i].flatMap((things, cell) =>
        things.map((thing, j) => ({
          indexId: 100 * packageId + 10 * cell + j,
          packageId,
          cellId: cell + 1,
          rewardItems: [thing],
        })),
      ),
    ),
  },
  texts({
    ...names,
    [`good_${VIP}`]: '贵宾月卡',
    [`good_${VIDEO_FREE}`]: '免视频月卡',
    [`good_${DAILY_BAG}`]: '每日小礼包',
    [`good_${WEEKLY_BAG}`]: '每周花匠礼包',
    [DOUBLE]: '首次双倍',
    good_daily: '每天',
    good_weekly: '每周',
    good_choice: '自选',
    good_choose: '每格选一样，装满礼盒',
    'CN_226 videoFreeTimeLeft': '免视频剩余{0}',
    'CN_227 videoFreeMonth': '30天不看视频也能领奖',
    'CN_256 specialOffer': '特惠',
    CN_363: '充值',
    'CN_2096 chooseForEverySlot': '每一格都要选一样哦',
  }),
];
