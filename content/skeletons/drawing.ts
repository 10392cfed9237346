// What a skeleton is drawn from: its bones, its pictures and how they move.

import type { AnimationFile, BoneFile } from '../../src/engine/skeletal/skeletonFile';
import type { Shapes } from '../art/svg';

/** A picture on a bone. It is drawn round the joint, y downward as in all drawings. */
export interface DrawnSlot {
  name: string;
  bone: string;
  /** By attachment; the first shows unless an action says otherwise. */
  pictures: Readonly<Record<string, Shapes>>;
  isHidden?: boolean;
  isAdded?: boolean;
}

export interface DrawnSkeleton {
  bones: BoneFile[];
  /** From the back to the front. */
  slots: DrawnSlot[];
  animations: Record<string, AnimationFile>;
}

type Value = number | readonly number[];

/** A track whose values follow one after the other, evenly over the duration; the last leads back to the first. */
export function round(duration: number, values: readonly Value[]) {
  const all = [...values, values[0]];
  const frames = all.map((value, i): [number, ...number[]] => [
    Math.round((duration * i) / values.length),
    ...(typeof value === 'number' ? [value] : value),
  ]);
  return { ease: 'smooth' as const, frames };
}

/** A track through values at shares of the duration. */
export const through = (duration: number, ...frames: (readonly [share: number, ...values: number[]])[]) => ({
  ease: 'smooth' as const,
  frames: frames.map(([share, ...values]): [number, ...number[]] => [Math.round(share * duration), ...values]),
});
