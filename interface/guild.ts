// The package of the guild. Its components lie in guild/, by what they are for.
export * from './guild/growth';
export * from './guild/home';
export * from './guild/join';
export * from './guild/members';
export * from './guild/rows';

export const packageId = 'gu5d2hq8';
