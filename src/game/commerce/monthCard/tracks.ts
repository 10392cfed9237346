/** The two rewards of a tier of a month card: the free one, and the one of the card that is paid for. */
export const Track = { common: 1, senior: 2 } as const;
