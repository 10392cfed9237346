// The cards: the pools from which they are drawn, how they turn over, the shops behind them, and the book of the stars.
export * from './card/book';
export * from './card/pools';
export * from './card/reveal';
export * from './card/shops';

export const packageId = 'uhnx26iz';
