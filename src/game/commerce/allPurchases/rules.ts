/** Amounts of money come a little off: 29.99 arrives as 29.989999. */
export const rounded = (money: number): number => Math.round(money * 100) / 100;
