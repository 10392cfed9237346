/** What fills the words of a letter; without any of these they stay as they are. */
export const Fill = {
  /** The place in a game of the park: `rankActivityId` and `rank`. */
  parkRank: 1,
  /** The place in an event: `activityId`, `rank` and `score`. */
  rank: 2,
  /** The points of an event, of the same. */
  score: 3,
  /** A list. */
  list: 4,
} as const;
