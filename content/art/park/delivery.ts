import type { Drawing } from './scene';

export const deliveryPictures: Record<string, Drawing> = {};
