// The festival of the dragon boats. Its components lie in dragonboat/, by what they are for.
export * from './dragonboat/board';
export * from './dragonboat/days';
export * from './dragonboat/games';
export * from './dragonboat/goods';
export * from './dragonboat/parts';
export * from './dragonboat/song';

export const packageId = 'd7boat5q';
