// The package of the guild. Its components lie in guild/, by what they are for.
export * from './guild/build';
export * from './guild/buying';
export * from './guild/donation';
export * from './guild/growth';
export * from './guild/home';
export * from './guild/join';
export * from './guild/members';
export * from './guild/orders';
export * from './guild/pots';
export * from './guild/rows';
export * from './guild/sharing';
export * from './guild/shop';
export * from './guild/storage';

export const packageId = 'gu5d2hq8';
