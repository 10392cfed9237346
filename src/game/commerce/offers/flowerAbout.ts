/** What the messages about the flower act tell of: the first offer, its rewards by day, or all purchases together. */
export const FlowerAbout = { firstOffer: 1, allPurchases: 2, offerDay: 5 } as const;
