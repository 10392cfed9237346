import type { Cfg } from '../../config/tables';

/** What a flower's stars add to its gold and its experience, in percent. */
export interface StarBonus {
  addMoneyPercent: number;
  addExpPercent: number;
}

/** Products of factors such as 1.15 are a hair off; this comes before they are rounded or shown. */
export const plain = (value: number): number => Number(value.toFixed(6));

/** By how much arrangements sell for more: a watched video has a factor, decorations add percents to it. */
export const arrangementFactor = (video: number, decorations: number): number => plain(video + decorations / 100);

/** What arrangements sell for. `factor` is their `arrangementFactor`. */
export function arrangementPrice(
  arrangement: Pick<Cfg<'Ikebana'>, 'flowerCombinationId' | 'goldAdditionRatio'>,
  count: number,
  factor: number,
  flowerOf: (id: number) => { gold: number; star?: StarBonus },
): number {
  let sum = 0;
  for (const { entityID, value } of arrangement.flowerCombinationId) {
    const { gold, star } = flowerOf(Number(entityID));
    sum += Math.ceil(plain(gold * (1 + (star?.addMoneyPercent ?? 0) / 100) * value * count));
  }
  return plain(Math.floor((sum * arrangement.goldAdditionRatio) / 100) * factor);
}
