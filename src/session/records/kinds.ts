/** The walking characters; the last two are only targets of the guide and of the ways to an item. */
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

/** The time over which an exchange limit counts. */
export const ExchangeLimitType = { All: -1, DAY: 1, WEEK: 2, MONTH: 3 } as const;

/** Names of map effects. */
export const AniId = { ID_RABBIT: '1001' } as const;
