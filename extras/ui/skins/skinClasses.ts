import type { Sprite } from '../../../src/engine/display/sprite';

/** Skins may name only the classes that are registered here. */
export const skinClasses = new Map<string, new (skinName?: string) => Sprite>();
