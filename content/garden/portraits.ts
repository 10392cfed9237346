// The places of the garden as they are announced when they open, by the number of what one does there.
import { ActAndFunType } from '../../src/core/config/ids';
import type { Picture } from '../art/picture';
import { at, type Shapes } from '../art/svg';
import { wishTree } from '../art/wishTree';
import { draw } from './pieces';
import { EXTENT } from './plan';

const F = ActAndFunType;
const PLACES: [functionId: number, building: string][] = [
  [F.Cultivate, 'npc_cultivation'],
  [F.Bag, 'npc_storage'],
  [F.Order_Flower, 'building_order'],
  [F.Happy_Game, 'npc_park'],
  [F.Order_Shop, 'npc_station'],
  [F.Guild, 'npc_guild'],
  [F.Friend_Shop, 'npc_trade'],
  [F.Tree, 'npc_tree'],
];
const SIZE = 340;

function portrait(name: string): Shapes {
  const [width, depth, height] = EXTENT[name];
  const ground = (width + depth) * 16;
  const scale = Math.min(SIZE / (ground * 2), SIZE / (ground + height)) * 0.94;
  // The tree moves: it is no picture of the map.
  const building = draw({ name, x: 0, y: 0 }) ?? wishTree();
  return at(SIZE / 2, SIZE - (ground / 2) * scale - 10, building, scale);
}

export const placePortraits = (shop: () => Shapes): Record<string, Pick<Picture, 'width' | 'height' | 'draw'>> =>
  Object.fromEntries([
    ...PLACES.map(([id, name]) => [`role/fun_${id}.png`, { width: SIZE, height: SIZE, draw: () => portrait(name) }]),
    [`role/fun_${F.Shop_Show}.png`, { width: SIZE, height: SIZE, draw: () => at(SIZE / 2, SIZE * 0.62, shop(), 0.86) }],
  ]);
