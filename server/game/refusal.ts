/** Why the server refuses. The texts stand in the table `CodeCfg`. */
export const Code = {
  trouble: 1001,
  items: 1002,
  level: 1003,
  locked: 1004,
  early: 1005,
  taken: 1006,
  spent: 1007,
  name: 1008,
  nobody: 1009,
  code: 1010,
  password: 1011,
  sold: 1012,
  rights: 1013,
  full: 1014,
  /** Somebody else was faster. */
  late: 1015,
  /** The account leads to another garden. */
  bound: 1016,
  /** The event has ended. */
  over: 1017,
  sameName: 1020,
  friends: 1030,
  replaced: 13000,
} as const;

export class Refusal extends Error {
  /** `items` are those that the client may have counted up or down already: it is told their totals. */
  constructor(
    readonly code: number,
    readonly items: readonly number[] = [],
  ) {
    super(`refused with ${code}`);
  }
}

/** Does something that may be refused; nothing comes of it then. */
export function tried<T>(work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    if (error instanceof Refusal) return undefined;
    throw error;
  }
}

/** Refuses the request unless the condition holds. */
export function need(condition: unknown, code: number = Code.trouble): asserts condition {
  if (!condition) throw new Refusal(code);
}

/** A count that a client sent: it must be whole, positive and no more than the limit. */
export function whole(count: number, limit = 1_000_000): number {
  need(Number.isSafeInteger(count) && count > 0 && count <= limit);
  return count;
}

/** Ids that a client sent, each once. */
export function distinct(ids: readonly number[], limit = 100): number[] {
  need(ids.length > 0 && ids.length <= limit);
  return [...new Set(ids)];
}
