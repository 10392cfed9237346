import type { Drawing } from './scene';

export const vasesPictures: Record<string, Drawing> = {};
