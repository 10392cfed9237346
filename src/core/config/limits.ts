import { ActAndFunType, FixedGood } from './ids';

/** Players of these levels are shown what they could do next. */
export const Hints = {
  FirstLevel: 5,
  LastLevel: 14,
  Pause: 120_000, // from hint to hint (ms)
  MostOrders: 1500, // of a day: who has filled as many needs no hint for them
} as const;

export const hasHints = (level: number): boolean => level >= Hints.FirstLevel && level <= Hints.LastLevel;

/** What begins when a main task is done. */
export const MainTask = {
  Hints: 5, // the tasks after it are pointed at
  Customers: 8,
  Rabbits: 11,
  LimitTasks: 12,
} as const;

/** The places of customers in the shop. */
export const CUSTOMERS = [0, 1, 2];

/** From this level on, hosts ask for reminders and reward visits by their sidebar. */
export const HOST_LEVEL = 5;

/** From this level on, the icons on both sides of the garden are there, and players can fold them away. */
export const FOLD_LEVEL = 3;

/** Goods that hold more for a while after the level that opens their function. */
export const PRIVILEGES = [
  [ActAndFunType.First_Recharge, FixedGood.FirstRecharge],
  [ActAndFunType.RIGHT_CARD, FixedGood.RightCard],
] as const;
