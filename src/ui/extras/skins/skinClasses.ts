import type { Sprite } from '../../../engine/sprite';

type SkinClass = new (skinName?: string) => Sprite;

const classes = new Map<string, SkinClass>();

/** Skins may name only the classes that are registered here. */
export const skinClasses = {
  register(name: string, type: SkinClass): void {
    classes.set(name, type);
  },

  get: (name: string): SkinClass | undefined => classes.get(name),
};
