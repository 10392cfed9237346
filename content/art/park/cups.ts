import type { Drawing } from './scene';

export const cupsPictures: Record<string, Drawing> = {};
