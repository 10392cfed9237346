/** What is asked for: the gift for a vase, for a flower, for all flowers of a vase, or everything of a vase. */
export const BookReward = { vase: 1, flower: 2, collection: 3, all: 4 } as const;

/** The reward for all flowers of a vase goes by the vase's id with a 1 behind it. */
export const collectionId = (vaseId: number): number => vaseId * 10 + 1;
export const vaseOfCollection = (id: number): number => Math.floor(id / 10);
