import { HEAD_FRAMES } from '../art/headFrames';
import { at } from '../art/svg';
import { FRAMES } from '../tables/profile';
import type { DrawnSkeleton } from './drawing';
import { effect, sparks } from './effects';

/** Skeletons are drawn for heads of 180, pictures for those of 108. */
const SCALE = 180 / 108;
const LIGHTS = [
  [-82, 40, 26],
  [30, 84, 18],
  [84, 6, 24],
  [40, -86, 20],
  [-30, 82, 16],
  [-86, -20, 18],
] as const;

/** The head frames that move, by their ids. */
export const movingFrames: Record<string, DrawnSkeleton> = Object.fromEntries(
  FRAMES.filter(({ moves }) => moves).map(({ id, art }) => [
    id,
    effect(2400, (duration) => [
      { art: at(0, 0, HEAD_FRAMES[art], SCALE), y: -5 },
      ...sparks(duration, LIGHTS, '#FFF3B0'),
    ]),
  ]),
);
