/** The walking characters. The last two are only pointed at: a rabbit, and a plot. */
export const ActorType = {
  patrol: 1,
  customer: 2,
  order: 3,
  collect: 4,
  train: 5,
  super_order: 6,
  limit_task: 7,
  loogn: 8,
  rabbit: 100,
  farm: 101,
} as const;

/** What a purchase buys. */
export const RechargeEnum = {
  pay_goods: 1,
  pay_level: 2,
  pay_fixed: 3,
  pay_activity: 4,
  pay_train: 5,
  pay_choose: 6,
  pay_limit: 7,
} as const;
export type RechargeEnum = (typeof RechargeEnum)[keyof typeof RechargeEnum];

/** Where in the game something is bought: it decides what the purchase brings, and who hears of it. */
export const RechargePage = {
  RECHARGE: 1,
  GIFTBAG: 2,
  FUND: 3,
  BIGMONTHCARD: 4,
  BIGMONTHCARDPOINT: 5,
  TRAIN_GIFT: 6,
  FARM_FIGHT_SHOP: 7,
  CHRIS: 8,
  FIRST_RECHARGE: 9,
  ETERNAL_FLOWER: 10,
  LUCK_TURN: 11,
  CHOOSE_GIFT: 12,
  RIGHT_CARD: 13,
  CARD: 14,
  LIMIT: 15,
  FLOWER_GOD: 16,
  HALLOWEEN: 17,
  FLOWER_GOD_REWARD: 18,
  WORKER: 19,
  DRAGON_BOAT: 20,
} as const;
export type RechargePage = (typeof RechargePage)[keyof typeof RechargePage];

/** The time over which an exchange limit counts. */
export const ExchangeLimitType = { All: -1, DAY: 1, WEEK: 2, MONTH: 3 } as const;
