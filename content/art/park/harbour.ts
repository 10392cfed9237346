import type { Drawing } from './scene';

export const harbourPictures: Record<string, Drawing> = {};
