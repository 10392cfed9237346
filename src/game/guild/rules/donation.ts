import { FixedItemId } from '../../../core/config/ids';

/** What a donation is made with, by the type of its row. */
export const DonationType = { gold: 1, diamond: 2, video: 3 } as const;

export const currencyOf = (type: number): number =>
  type === DonationType.gold ? FixedItemId.Gold : FixedItemId.Diamond;
