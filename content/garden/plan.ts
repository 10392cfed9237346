// What stands where in the garden. Places are the middles of things, in tiles.
import { range } from '../art/softShapes';
import type { Side } from './solids';

export interface Unit {
  /** By this name the game knows what to do with it. */
  name: string;
  /** Scenery has none. */
  id?: number;
  x: number;
  y: number;
  /** Walls and railings: along which side, and how long. */
  side?: Side;
  length?: number;
  /** What takes its taps as well. */
  beside?: Scenery;
  /** The tile by which it is sorted, where that isn't its own. */
  depth?: [x: number, y: number];
}

/** Scenery: the layout holds its number instead of a name. */
export const SCENERY = [
  'roundTree',
  'blossomTree',
  'tallTree',
  'fruitTree',
  'bush',
  'roseBush',
  'lamp',
  'bench',
  'archBack',
  'archFront',
  'bridgeBack',
  'bridgeFront',
  'glassHouse',
  'boat',
  'fence',
  'orderDesk',
  'well',
] as const;
export type Scenery = (typeof SCENERY)[number];

const unit = (name: string, id: number, x: number, y: number): Unit => ({ name, id, x, y });
const thing = (name: Scenery, x: number, y: number, more: Partial<Unit> = {}): Unit => ({ name, x, y, ...more });
const long = (name: string, id: number, x: number, y: number, side: Side, length: number): Unit => ({
  name,
  id,
  x,
  y,
  side,
  length,
});

/** The groups of plots in the order in which they open, first the one that is in sight at once: first plot, rows of three. */
const FIELDS = [
  [71.2, 82.75, 3],
  [71.2, 72.75, 3],
  [81.15, 72.75, 3],
  [81.15, 82.75, 3],
  [71.2, 65.7, 2],
  [81.15, 65.7, 2],
  [71.2, 58.6, 2],
  [81.15, 58.6, 2],
];
/** They stand close, so that the blossoms of the first ones don't rise out of the part of the map that takes their taps. */
const PLOT_STEP = 2.35;
const plots = FIELDS.flatMap(([x, y, rows]) =>
  range(rows * 3, (i) => [x + (i % 3) * PLOT_STEP, y + Math.floor(i / 3) * PLOT_STEP]),
).map(([x, y], i) => unit('farm', i + 1, x, y));

/** Lies under everybody. */
const floor: Unit[] = [
  ...plots,
  ...range(56, (i) => unit('tile', 201 + i, 49.25 + (i % 7) * 1.5, 64.25 + Math.floor(i / 7) * 1.5)),
  ...range(4, (i) => long('wall', 301 + i, 48.5, 65 + i * 3, 'R', 3)),
  ...range(3, (i) => long('wall', 305 + i, 50.25 + i * 3.5, 63.5, 'L', 3.5)),
  unit('footstep', 311, 59.89, 69.48),
  { ...unit('carpet', 312, 54.5, 69.5), depth: [59, 74] },
  thing('bridgeBack', 52.39, 97.98, { depth: [52, 98] }),
  thing('glassHouse', 98.5, 69.5),
  thing('fence', 73.55, 55.31),
  thing('fence', 83.5, 55.31),
];

/** Trees, bushes, lamps and benches, x and y in turn. */
const ABOUT = {
  roundTree: [
    23.84, 49.03, 25.36, 51.58, 27.16, 46.66, 28.98, 40.45, 28.61, 43.45, 34.47, 38.03, 34.11, 35.14, 31.52, 37.23,
    47.98, 47.64, 48.67, 28.89, 57.8, 28.52, 67.06, 31.5, 31.64, 79.05, 38.62, 83.12, 49.03, 81.91, 54.48, 81.89, 63.06,
    90.81, 31.92, 63.7, 26.69, 69.81, 41.11, 29.83, 59.33, 95.98, 97.48, 81.33,
  ],
  blossomTree: [31.17, 44.7, 25.59, 43.78, 68.5, 33.75, 29.69, 75.5, 23.02, 64.3, 23.4, 59.2, 22.03, 66.78],
  fruitTree: [
    32.14, 41.23, 31.69, 34.06, 50.75, 48.12, 45.84, 30.22, 44.25, 26.31, 40.11, 76.52, 32.66, 74.34, 35.64, 78.05,
    99.8, 86.52, 97.06, 60.56, 24.66, 67.72, 31.23, 47.7, 43.44, 31.81,
  ],
  tallTree: [29.05, 35.27, 53.05, 44.7, 47.75, 25.44, 51.12, 29.88, 56.78, 24.78, 97.02, 85.48, 34.38, 50],
  lamp: [
    63.2, 60.61, 63.19, 92.19, 88.22, 52.41, 88.2, 71.61, 50.5, 82.19, 34.41, 56.59, 44.59, 36.78, 56.59, 36.59, 98,
    86.81, 57, 96.19, 46.19, 96,
  ],
  bench: [62.78, 64.59, 62.78, 86.59, 41, 88, 92.59, 79.59],
  bush: [
    101.5, 75.69, 25.2, 60.4, 53.78, 26.41, 55.11, 20.2, 96.22, 91.34, 21.73, 47.02, 55.56, 31.38, 76.11, 98.14, 86.78,
    91.47, 53.34, 51.03, 14.78, 49.53, 109.66, 77.84, 100.66, 81.59, 34.08, 52.3,
  ],
  roseBush: [
    92.67, 86.89, 114.81, 79.25, 79.33, 42.92, 64.98, 30.39, 113.44, 72.12, 97.42, 64.77, 43.75, 50.81, 94.41, 54.34,
    80.16, 47.91, 41.3, 33.89, 93.94, 96.56, 62.55, 57.45, 83.52, 97.36, 49.19, 86.31, 21.48, 55.58, 105.16, 65.03,
    70.28, 47.41, 62.52, 36.36, 60.91, 44.78, 37.53, 65.09, 105.28, 70.97, 42.59, 44.34, 17.62, 63.25, 37.53, 79.03,
    34.03, 43.09, 38.98, 39.45, 93.06, 73, 92.45, 59.23, 60.92, 25.45, 48.56, 94.62, 55.72, 43.59, 45.92, 24.27,
  ],
} satisfies Partial<Record<Scenery, number[]>>;

/** Stands among the people. Of two on the same line the one that is listed first is drawn before the other. */
const standing: Unit[] = [
  unit('cupboard', 321, 51.5, 64.25),
  unit('sofa', 322, 57.09, 64.41),
  unit('teaService', 323, 57.69, 66.5),
  unit('npc_ike', 324, 50.28, 71.09),
  unit('desk', 325, 52.11, 74.2),
  unit('treasureChest', 326, 49.45, 66.11),
  ...[65.75, 73.25].map((y, i) => long('parapet', 331 + i, 59, y, 'R', 4.5)),
  ...[50.25, 53.75, 57.25].map((x, i) => long('parapet', 333 + i, x, 75.5, 'L', 3.5)),
  unit('flowerBed', 101, 60.59, 66.09),
  unit('flowerBed', 102, 60.61, 72.02),
  unit('flowerBed', 103, 60.59, 74.28),
  unit('flowerBed', 104, 57.7, 77.11),
  unit('flowerBed', 105, 55.41, 77.09),
  unit('flowerBed', 106, 53.09, 77.09),
  ...range(6, (i) => unit('techFarm', 61 + i, 96.35 + (i % 3) * 2.25, 68.52 + Math.floor(i / 3) * 2.33)),
  { ...unit('npc_order', 3001, 43.71, 56.25), beside: 'orderDesk' },
  unit('npc_trade', 3002, 71.81, 50.81),
  unit('npc_cultivation', 3003, 57, 54.19),
  unit('npc_storage', 3004, 29.02, 51.61),
  unit('npc_sold', 3006, 61.61, 78.2),
  unit('npc_tree', 3008, 35, 68.5),
  unit('npc_station', 3010, 104.31, 83),
  unit('npc_guild', 3011, 47.5, 33.5),
  unit('npc_toft', 3012, 57.41, 74.41),
  unit('npc_message', 3013, 62.69, 53),
  unit('npc_balloon', 3014, 82, 50.19),
  unit('npc_cashier', 3018, 49.41, 71.09),
  unit('npc_researcher', 3019, 95.39, 74),
  unit('npc_park', 3020, 70.5, 38),
  unit('npc_water', 3022, 76.81, 51),
  unit('building_order', 3101, 47.41, 54.22),
  unit('building_temp1', 3102, 98, 95.5),
  unit('building_temp2', 3103, 60.8, 48.2),
  unit('building_temp3', 3104, 29.5, 69.5),
  unit('npc_mushroom', 3105, 32, 82),
  { ...unit('npc_loongn', 3106, 62.3, 103.2), beside: 'boat' },
  thing('orderDesk', 43.81, 57),
  thing('well', 76.81, 51),
  thing('archBack', 66.81, 79.5, { depth: [66, 77] }),
  thing('archFront', 66.81, 79.5, { depth: [66, 80] }),
  thing('bridgeFront', 52.39, 97.98, { depth: [54, 99] }),
  thing('boat', 67.61, 104.2),
  ...Object.entries(ABOUT).flatMap(([name, places]) =>
    range(places.length / 2, (i) => thing(name as Scenery, places[i * 2], places[i * 2 + 1])),
  ),
];

/** The buildings that open one after the other, by the number of their lock; the fourth is the shop. */
const LOCKED = [
  'npc_cultivation',
  'npc_storage',
  'building_order',
  'shop',
  'npc_park',
  'npc_station',
  'npc_guild',
  'npc_trade',
  'npc_tree',
];
export const SHOP = { x: 53.75, y: 69.5 };
const locks = LOCKED.map((name, i) => {
  const { x, y } = standing.find((one) => one.name === name) ?? SHOP;
  return unit('buildingLock', i + 1, x, y);
});
/** What a lock lies on. */
export const lockedBy = (id: number) => LOCKED[id - 1];

export const LAYERS = { floor, unit: standing, building: locks };

/** Width and depth in tiles, height in pixels: what a thing covers on the screen, and so takes the taps of. */
export const EXTENT: Record<string, [width: number, depth: number, height: number]> = {
  roundTree: [1.5, 1.5, 150],
  blossomTree: [1.7, 1.7, 150],
  tallTree: [1.2, 1.2, 165],
  fruitTree: [1.5, 1.5, 150],
  bush: [1.1, 1.1, 40],
  roseBush: [1.1, 1.1, 40],
  lamp: [0.6, 0.6, 95],
  bench: [2.2, 0.9, 50],
  archBack: [0.5, 0.5, 100],
  archFront: [0.5, 0.5, 140],
  bridgeBack: [5.4, 2.1, 0],
  bridgeFront: [5.4, 0.2, 38],
  glassHouse: [7.9, 5.9, 0],
  boat: [4, 1.4, 70],
  fence: [7, 0.3, 28],
  orderDesk: [1.6, 1.2, 46],
  well: [2, 2, 110],
  farm: [2.2, 2.2, 66],
  techFarm: [2.2, 2.2, 66],
  tile: [1.5, 1.5, 0],
  wall: [0.3, 0.3, 120],
  footstep: [1.7, 2.5, 0],
  carpet: [5, 4.4, 0],
  cupboard: [2.4, 0.8, 92],
  sofa: [2.6, 1.1, 50],
  teaService: [1.6, 1.6, 50],
  npc_ike: [1.2, 3.4, 50],
  desk: [2.4, 1.2, 50],
  treasureChest: [1.4, 1, 40],
  parapet: [0.3, 0.3, 28],
  flowerBed: [1.45, 1.45, 120],
  npc_order: [0.8, 0.8, 96],
  npc_trade: [3, 2, 110],
  npc_cultivation: [4.2, 3.8, 170],
  npc_storage: [4, 4, 180],
  npc_sold: [0.8, 0.8, 100],
  npc_tree: [3.2, 3.2, 240],
  npc_station: [2.8, 8, 130],
  npc_guild: [5.6, 4.4, 200],
  npc_toft: [0.8, 0.8, 100],
  npc_message: [2.4, 0.8, 84],
  npc_balloon: [2, 2, 230],
  npc_cashier: [0.8, 0.8, 100],
  npc_researcher: [0.8, 0.8, 100],
  npc_park: [5, 3.4, 200],
  npc_water: [2, 2, 110],
  building_order: [4.6, 3.8, 170],
  building_temp1: [3.9, 3.9, 116],
  building_temp2: [2.8, 2.8, 170],
  building_temp3: [3.2, 3.2, 280],
  npc_mushroom: [2.6, 2.6, 130],
  npc_loongn: [0.8, 0.8, 100],
  // With its stands.
  shop: [15.1, 17, 0],
};

/** What is seen of a thing outside that box and takes its taps too, from its middle in pixels: porches, and bubbles that call. */
export const OUTSIDE: Record<string, [left: number, top: number, width: number, height: number][]> = {
  npc_ike: [[-50, -100, 100, 60]],
  npc_cultivation: [
    [-110, 10, 100, 60],
    [158, -236, 66, 130],
  ],
  npc_storage: [[-50, 45, 95, 30]],
  npc_station: [[100, -220, 85, 60]],
  npc_toft: [[20, -100, 20, 90]],
  npc_message: [[-57, -120, 55, 90]],
  npc_researcher: [[-42, -270, 84, 164]],
  npc_water: [[-42, -346, 84, 236]],
  building_temp1: [[-105, 15, 95, 50]],
};
