// Pictures of the garden that the game loads one by one, by their path below "resource/".
import type { Picture } from '../art/picture';
import { range } from '../art/softShapes';
import { at, type Shapes } from '../art/svg';
import { extent } from './footprint';
import { ground } from './ground';
import { SEEN } from './land';
import { placePortraits } from './portraits';
import { decor, PLACES, SUITS } from './shop';
import { iso } from './solids';

type Drawing = Pick<Picture, 'width' | 'height' | 'isStretched' | 'draw'>;

/** A piece of the shop drawn into a box. */
function fitted(place: string, suit: number, size: number): Shapes {
  const [width, depth, height] = extent({ name: place, x: 0, y: 0, ...(isLong(place) && { side: 'L', length: 3 }) });
  const tall = place === 'flowerBed' ? 60 : height;
  const scale = Math.min(1.3, (size * 0.94) / Math.max((width + depth) * 32, (width + depth) * 16 + tall));
  return at(size / 2, size / 2 + (tall / 2) * scale, decor(place, suit), scale);
}
const isLong = (place: string) => place === 'wall' || place === 'parapet';

/** What a suit shows of itself: a corner of the shop. */
const corner = (suit: number): Shapes =>
  [
    ['wall', -1.1, -1.5],
    ['carpet', 0.5, 0.5],
    ['cupboard', -1.6, -0.9],
    ['sofa', 1.6, -0.6],
    ['teaService', 1.2, 1.2],
    ['desk', -1.2, 1.6],
  ].map(([place, x, y]) => at(...iso(+x, +y), decor(String(place), suit)));

export const gardenPictures: Record<string, Drawing> = {
  ...placePortraits(() => corner(1)),
  'pre.jpg': { width: 443, height: 331, isStretched: true, draw: () => at(0, 0, ground(), 443 / SEEN.width) },
  ...Object.fromEntries(
    range(SUITS, (i) => i + 1).flatMap((suit) => [
      [`suit/suit_${suit}.png`, { width: 300, height: 230, draw: () => at(150, 156, corner(suit), 0.74) }],
      ...PLACES.map((place, slot): [string, Drawing] => [
        `dress/ui/${suit}/${slot + 1}.png`,
        { width: 112, height: 112, draw: () => fitted(place, suit, 112) },
      ]),
    ]),
  ),
};

/** Signs of the twelve slots of the shop, under the names by which the game asks for them. */
export const slotPictures: Readonly<Record<string, Picture>> = Object.fromEntries(
  PLACES.map((place, slot) => {
    const name = `toft_${slot + 1}`;
    return [name, { name, width: 64, height: 64, draw: () => fitted(place, 1, 64) }];
  }),
);
