import type { Cfg } from '../../config/tables';

/** What a flower's stars add to its gold and its experience, in percent. */
export interface StarBonus {
  addMoneyPrecent: number;
  addExpPrecent: number;
}

/** What arrangements sell for. `factor` holds the bonuses for a watched video and for decorations; 1 is none. */
export function arrangementPrice(
  arrangement: Pick<Cfg<'Ikebana'>, 'flowerCombinationId' | 'goldAdditionRatio'>,
  count: number,
  factor: number,
  flowerOf: (id: number) => { gold: number; star?: StarBonus },
): number {
  let sum = 0;
  for (const { entityID, value } of arrangement.flowerCombinationId) {
    const { gold, star } = flowerOf(Number(entityID));
    sum += Math.ceil(gold * (1 + (star?.addMoneyPrecent ?? 0) / 100) * value * count);
  }
  return Math.floor((sum * arrangement.goldAdditionRatio) / 100) * factor;
}
