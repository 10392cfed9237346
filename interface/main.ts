// The package of the main screen and of what opens from it. Its components lie in main/, by what they are for.
export * from './main/bag';
export * from './main/dialogs';
export * from './main/hud';
export * from './main/map';
export * from './main/ranks';
export * from './main/rewards';
export * from './main/videos';
export * from './main/vip';

export const packageId = 'ok05y81e';
