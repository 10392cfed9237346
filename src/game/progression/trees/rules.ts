// What client and server count alike in the wish tree.

/** The status of a tree whose task groups are all done; before that, it is the number of the last one. */
export const GROWN = 200;

/** What grows on the tree until `harvestTime`, and brings experience for each whole minute since `time` (ms). */
export interface Planting {
  readonly harvestTime: number;
  readonly time: number;
  readonly exp: number;
}

/** The experience so far, without the bonus of a VIP. */
export const grownExp = ({ harvestTime, time, exp }: Planting, now: number): number =>
  harvestTime > 0 ? Math.max(0, Math.floor((Math.min(harvestTime, now) - time) / 60_000)) * exp : 0;

/** How long a fruit takes, stage by stage (s). */
export interface FruitTimes {
  readonly cdMature1: number;
  readonly cdMature2: number;
}
export const FruitStage = { first: 1, second: 2, ripe: 3 } as const;
export type FruitStage = (typeof FruitStage)[keyof typeof FruitStage];

/** Where a fruit is that ripens at a time (ms), and how much of the stage has passed, from 0 to 1. */
export function fruitState(ripens: number, now: number, times: FruitTimes): { stage: FruitStage; share: number } {
  if (ripens <= now) return { stage: FruitStage.ripe, share: 1 };
  const second = ripens - times.cdMature2 * 1000;
  return now < second
    ? { stage: FruitStage.first, share: passed(second - now, times.cdMature1) }
    : { stage: FruitStage.second, share: passed(ripens - now, times.cdMature2) };
}
const passed = (left: number, seconds: number) => Math.min(1, Math.max(0, 1 - left / (seconds * 1000)));

/** A fruit as messages tell of it, in a text. */
export interface Fruit {
  /** The place on the tree, from 1. */
  indexId: number;
  fruitId: number;
  /** When it is ripe (ms). */
  harvestTime: number;
}
