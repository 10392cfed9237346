import type { Sprite } from '../../../engine/sprite';

/** Skins may name only the classes that are registered here. */
export const skinClasses = new Map<string, new (skinName?: string) => Sprite>();
