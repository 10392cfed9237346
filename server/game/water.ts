/** Water, as it was at a time. It comes back step by step up to the limit; more than that can only be given. */
export interface Water {
  amount: number;
  time: number;
}

export interface WaterRules {
  limit: number;
  /** How long a step takes (ms), and how much it is. */
  interval: number;
  step: number;
}

/** The same water at a later time. A step that has begun goes on. */
export function refilled({ amount, time }: Water, { limit, interval, step }: WaterRules, now: number): Water {
  if (amount >= limit || interval <= 0) return { amount, time: now };
  const steps = Math.max(0, Math.floor((now - time) / interval));
  const refill = Math.min(limit, amount + steps * step);
  return { amount: refill, time: refill >= limit ? now : time + steps * interval };
}
