import { FixedItemId, TaskType } from '../../src/core/config/ids';
import type { Player } from './player';
import { statePart } from './state';

const KEPT_DAYS = 7;

/** What comes in, and the work that is done, by the line of the diary that counts it. */
const earnings: Record<number, keyof Counts | undefined> = {
  [FixedItemId.Gold]: 'gold',
  [FixedItemId.Exp]: 'exp',
  [FixedItemId.Diamond]: 'diamond',
  [FixedItemId.Coupon]: 'praise',
};
const deeds: Record<number, keyof Counts | undefined> = {
  [TaskType.harvested]: 'harvest',
  [TaskType.served]: 'order',
  [TaskType.ordered]: 'order',
  [TaskType.trainLoaded]: 'order',
};

const counts = () => ({ gold: 0, exp: 0, diamond: 0, praise: 0, harvest: 0, sale: 0, order: 0, box: 0 });
type Counts = ReturnType<typeof counts>;

/** The last days on which the player did something, today at the end. A day is a number such as 20260305. */
const diary = statePart('diary', () => ({ days: [] as (Counts & { time: number })[] }));

/** The days that are kept. Today's page, the last one, is there before anything is written on it. */
export function diaryDays(player: Player) {
  const { days } = diary(player);
  const today = new Date(player.game.today());
  const time = today.getFullYear() * 10_000 + (today.getMonth() + 1) * 100 + today.getDate();
  if (days.at(-1)?.time !== time) {
    days.push({ time, ...counts() });
    days.splice(0, days.length - KEPT_DAYS);
  }
  return days;
}

function add(player: Player, line: keyof Counts | undefined, amount: number): void {
  if (!line || amount <= 0) return;
  const day = diaryDays(player).at(-1)!;
  // Earlier days don't have every line.
  day[line] = (day[line] ?? 0) + amount;
}

export const noteGain = (player: Player, itemId: number, amount: number): void => add(player, earnings[itemId], amount);
export const noteWork = (player: Player, counter: number, amount: number): void => add(player, deeds[counter], amount);

/** Arrangements that have found a buyer. */
export const noteSale = (player: Player, count: number): void => add(player, 'sale', count);

/** A chest of the daily tasks or of the handbook. */
export const noteChest = (player: Player): void => add(player, 'box', 1);
