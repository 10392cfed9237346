// What client and server mean by the numbers in the messages about members.

/** What can be changed of a guild. */
export const Edit = { name: 1, notice: 3, joinApprove: 4, condition: 11, language: 17 } as const;

/** The answer to somebody who asks to be a member. */
export const Answer = { admit: 1, refuse: 2 } as const;

/** Which guilds somebody is shown who looks for one. */
export const Batch = { another: 0, first: 1 } as const;
