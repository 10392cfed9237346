import { FixedItemId, ItemKind } from '../../core/config/ids';
import type { S_PLANT_HARVEST_V2 } from '../../core/net/messages';
import { vipExp } from './rules';

type Reply = Pick<S_PLANT_HARVEST_V2, 'rewardItems' | 'buffItems' | 'plantRewardList'>;

/** A plot that was harvested, with the flower that stood on it. */
export interface Harvested {
  readonly plotId: number;
  readonly flowerId: number;
  readonly seedId: number;
}

/** What flies from one plot. */
export interface Flight {
  readonly itemId: number;
  readonly count: number;
  readonly delay: number;
}

const FLOWER_DELAY = 200;
const SEED_DELAY = 400;

export interface HarvestShares {
  /** All that the player gains. */
  readonly totals: ReadonlyMap<number, number>;
  /** What flies from each plot, in the order of the plots. */
  readonly flights: readonly (readonly Flight[])[];
}

/** Shares a harvest out among its plots. `vipPercent` is the bonus on experience; 0 for players without it. */
export function shareHarvest(
  { rewardItems, buffItems, plantRewardList }: Reply,
  plots: readonly Harvested[],
  vipPercent: number,
  kindOf: (itemId: number) => number | undefined,
): HarvestShares {
  const totals = new Map(rewardItems);
  /** By how much the flowers of a kind are divided: each plot counts once, and once more for each bonus flower. */
  const parts = new Map<number, number>();
  for (const { plotId, flowerId } of plots) {
    const bonus = buffItems.get(plotId) ?? 0;
    if (bonus) totals.set(flowerId, (totals.get(flowerId) ?? 0) + bonus);
    parts.set(flowerId, (parts.get(flowerId) ?? 0) + 1 + bonus);
  }
  const exp = totals.get(FixedItemId.Exp);
  if (exp) totals.set(FixedItemId.Exp, vipExp(exp, vipPercent));

  const shares = new Map<number, number>();
  for (const [id, total] of totals) {
    const kind = kindOf(id);
    if (kind !== ItemKind.Seed)
      shares.set(id, Math.ceil(total / (kind === ItemKind.Flower ? parts.get(id)! : plots.length)));
  }
  const left = new Map(totals);
  const take = (id: number, share: number): number => {
    const count = Math.min(share, left.get(id) ?? 0);
    left.set(id, (left.get(id) ?? 0) - count);
    return count;
  };
  const flights = plots.map(({ flowerId, seedId }) =>
    [
      { itemId: flowerId, count: take(flowerId, shares.get(flowerId) ?? 0), delay: FLOWER_DELAY },
      { itemId: seedId, count: take(seedId, plantRewardList.get(seedId) ?? 0), delay: SEED_DELAY },
      { itemId: FixedItemId.Exp, count: take(FixedItemId.Exp, shares.get(FixedItemId.Exp) ?? 0), delay: 0 },
    ].filter(({ count }) => count > 0),
  );
  return { totals, flights };
}
