import type { Drawing } from './scene';

export const sortingPictures: Record<string, Drawing> = {};
