// The happy park: its hub, what the games share, and each game in a file of its own in happygame/.
export * from './happygame/clear';
export * from './happygame/cups';
export * from './happygame/delivery';
export * from './happygame/events';
export * from './happygame/fair';
export * from './happygame/find';
export * from './happygame/harbour';
export * from './happygame/hub';
export * from './happygame/pairs';
export * from './happygame/plots';
export * from './happygame/sorting';
export * from './happygame/steps';
export * from './happygame/vases';

export const packageId = 'h7park2g';
