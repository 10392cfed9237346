// What grows on the plots, by the paths under which the game looks for it.
import { flowerOfKind } from '../tables/flowers';
import { plants, type Stage } from './flowerForms';
import { FLOWERS } from './flowerKinds';
import type { Picture } from './picture';
import { at } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'draw'>;

/** The plants of a plot, by how far they are: size, and the middle of the bed in it. */
const GROWTH: [stage: Stage, width: number, height: number][] = [
  ['seedling', 132, 66],
  ['growing', 136, 104],
  ['ripe', 184, 142],
  // As it hops out of its plot.
  ['ripe', 184, 142],
];
/** The game puts the lower edge 15 pixels below the middle of the bed, and the middle of the picture 2 left of it. */
const plot = (kind: number) =>
  GROWTH.map(([stage, width, height], i): [string, Drawing] => [
    `flower/farm/${flowerOfKind(kind)}_${i}.png`,
    { width, height, draw: () => at(width / 2 + 2, height - 15, plants(FLOWERS[kind], stage)) },
  ]);

export const plantPictures: Record<string, Drawing> = Object.fromEntries(FLOWERS.flatMap((_, kind) => plot(kind)));
