/** The limits that the table sets for taking from each other's trees. */
export interface PickLimits {
  /** How often one player may take from a tree, and how many players may. */
  readonly limitPick: number;
  readonly limitPicked: number;
}

/** Whether somebody may still take from a tree. `counts` tells how often each player did. */
export function mayPick(counts: ReadonlyMap<number, number>, userId: number, limits: PickLimits): boolean {
  const mine = counts.get(userId) ?? 0;
  if (counts.size < limits.limitPicked) return mine === 0 || mine < limits.limitPick;
  return mine > 0 && mine < limits.limitPick;
}

/** How many gifts have grown since a time (ms). */
export const periodsSince = (since: number, now: number, seconds: number): number =>
  since > 0 && seconds > 0 ? Math.max(0, Math.floor((now - since) / (1000 * seconds))) : 0;
