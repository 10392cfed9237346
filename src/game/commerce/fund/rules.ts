/** The tiers of the planting fund, from the first on: the good that is paid for, and the thing that it brings as a mark. */
export const FUND_TIERS = [
  { goodId: 10001, markId: 60010004 },
  { goodId: 10006, markId: 60010009 },
  { goodId: 10007, markId: 60010010 },
] as const;
