/** A card of a pool: how rare it is, 1 being the rarest, and how often it comes (percent). */
export interface Card {
  readonly rarityType: number;
  readonly showRate: number;
}

const RAREST = 1;
export const isRarest = ({ rarityType }: Card): boolean => rarityType === RAREST;

const sumOf = (cards: readonly Card[]) => cards.reduce((sum, { showRate }) => sum + showRate, 0);

/**
 * The chance of each single draw that makes a share of all draws (both 0 to 1) bring one of the rarest cards, when the
 * guarantee brings one after so many draws without. So the odds that the game shows hold with the guarantee in them.
 */
export function chanceOf(share: number, guarantee: number): number {
  if (guarantee <= 0 || share >= 1) return share;
  let [low, high] = [0, share];
  for (let i = 0; i < 40; i++) {
    const chance = (low + high) / 2;
    if (chance / (1 - (1 - chance) ** guarantee) < share) low = chance;
    else high = chance;
  }
  return low;
}

function pick<C extends Card>(cards: readonly C[], random: () => number): C {
  let left = random() * sumOf(cards);
  return cards.find(({ showRate }) => (left -= showRate) < 0) ?? cards.at(-1)!;
}

/** Draws a card. `luck` is how many were drawn since the last of the rarest ones; `random` gives numbers from 0 to below 1. */
export function drawCard<C extends Card>(
  cards: readonly C[],
  luck: number,
  guarantee: number,
  random: () => number,
): C {
  const rarest = cards.filter(isRarest);
  const others = cards.filter((card) => !isRarest(card));
  if (rarest.length === 0 || others.length === 0) return pick(cards, random);
  const isDue = guarantee > 0 && luck + 1 >= guarantee;
  const isLucky = isDue || random() < chanceOf(sumOf(rarest) / sumOf(cards), guarantee);
  return pick(isLucky ? rarest : others, random);
}
