// The rewards of hosts, for the client and for the server.

/** The reward of the sidebar grows until this day, and stays. */
const LAST_DAY = 8;
/** The day of `TtSidebarReward` that comes next, after so many. */
export const sidebarDay = (taken: number): number => Math.min(LAST_DAY, taken + 1);

/** Kinds of the club's rewards, and of its tasks. */
export const ClubReward = { signIn: 0, once: 1, daily: 2 } as const;
export const DAILY_TASK = 2;

/** What one host counts as an answer to its reminders. */
export const Answer = { yes: 1, no: 2 } as const;
