import type { Drawing } from './scene';

export const plotsPictures: Record<string, Drawing> = {};
