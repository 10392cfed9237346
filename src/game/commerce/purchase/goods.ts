import type { Cfg, TableName } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { RechargeEnum } from '../../../core/session/records/kinds';
import type { Offer } from '../shops/offer';

// What is sold for money, for the client and for the server.

/** A good, as an order names it. */
export interface Good {
  readonly goodId: number;
  /** A `RechargeEnum`. */
  readonly goodType: number;
  /** What was chosen for a gift that lets choose. */
  readonly ids?: readonly number[] | null;
  /** Others hear of it without the player's name. */
  readonly isAnonymous?: boolean;
}

/** How either end finds a row. */
export type RowOf = <N extends TableName>(table: N, id: number) => Cfg<N> | undefined;

/** Where the goods of each kind stand. */
const tables: Readonly<Record<number, TableName | undefined>> = {
  [RechargeEnum.pay_goods]: 'PaymentGood',
  [RechargeEnum.pay_level]: 'PaymentLevel',
  [RechargeEnum.pay_fixed]: 'PaymentFixed',
  [RechargeEnum.pay_activity]: 'PaymentActivityShop',
  [RechargeEnum.pay_train]: 'PropGift',
  [RechargeEnum.pay_choose]: 'OptionalGiftPackage',
  [RechargeEnum.pay_limit]: 'TimeLimitedTriggerGift',
};

/** The row of a good. A gift that lets choose brings nothing by itself. */
export type Sale = Offer & Required<Pick<Offer, 'rechargeId'>> & { readonly extraItems?: readonly CfgItem[] };

export function saleOf(rowOf: RowOf, { goodType, goodId }: Good): Sale | undefined {
  const table = tables[goodType];
  const row = table && (rowOf(table, goodId) as Partial<Sale> | undefined);
  // Some gifts tell by -1 that they have no time.
  return row && { rewardItems: [], ...row, rechargeId: Number(row.rechargeId), endTime: Math.max(0, row.endTime ?? 0) };
}

/** The kinds of `PaymentGood` goods. */
export const GoodKind = { diamonds: 1, gold: 2, things: 3, choice: 4 } as const;
/** The cards among them: the rights of a VIP for a month, and rewards without videos. */
export const RightsCard = { vip: 301, videoFree: 302 } as const;

/** What a purchase brings: what it is bought for, and what comes on top. */
export interface Bought {
  readonly rewards: readonly CfgItem[];
  readonly extras: readonly CfgItem[];
  /** How many times the rewards. */
  readonly times: number;
}

export function boughtWith(rowOf: RowOf, good: Good, hadBefore: boolean): Bought {
  const { rewardItems = [], extraItems = [] } = saleOf(rowOf, good) ?? {};
  const isPack =
    good.goodType === RechargeEnum.pay_goods && rowOf('PaymentGood', good.goodId)?.type === GoodKind.diamonds;
  const isChoice = good.goodType === RechargeEnum.pay_choose;
  const chosen = isChoice ? (good.ids ?? []) : [];
  return {
    rewards: [...rewardItems, ...chosen.flatMap((id) => rowOf('OptionalGiftPackageItem', id)?.rewardItems ?? [])],
    extras: extraItems,
    // Diamonds come twice the first time.
    times: isPack && !hadBefore ? 2 : 1,
  };
}

/** The month cards of both gardens among the `PaymentFixed` goods, and the points that are sold for them. */
export const CardGood = { garden: 10002, gardenPoints: 10003, magic: 10004, magicPoints: 10005 } as const;
