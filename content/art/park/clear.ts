import type { Drawing } from './scene';

export const clearPictures: Record<string, Drawing> = {};
