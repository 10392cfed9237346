/** The decorations by their slots, 1 to 12. */
const decorations = [
  'tile',
  'cupboard',
  'teaService',
  'sofa',
  'desk',
  'treasureChest',
  'flowerBed',
  'npc_ike',
  'footstep',
  'carpet',
  'parapet',
  'wall',
];

/** Names of the units on the map, the slots of decorations and the ids of buildings. */
export const ToftType = {
  tile: 'tile',
  cupboard: 'cupboard',
  teaService: 'teaService',
  sofa: 'sofa',
  desk: 'desk',
  treasureChest: 'treasureChest',
  flowerBed: 'flowerBed',
  footstep: 'footstep',
  carpet: 'carpet',
  parapet: 'parapet',
  wall: 'wall',
  farm: 'farm',
  techFarm: 'techFarm',
  npc_patrol: 'npc_patrol',
  npc_ike: 'npc_ike',
  npc_sold: 'npc_sold',
  npc_order: 'npc_order',
  npc_super_order: 'npc_super_order',
  npc_station: 'npc_station',
  npc_trade: 'npc_trade',
  npc_cultivation: 'npc_cultivation',
  npc_tree: 'npc_tree',
  npc_guild: 'npc_guild',
  npc_toft: 'npc_toft',
  npc_message: 'npc_message',
  npc_balloon: 'npc_balloon',
  npc_cashier: 'npc_cashier',
  npc_researcher: 'npc_researcher',
  npc_park: 'npc_park',
  building_order: 'building_order',
  buildingLock: 'buildingLock',
  npc_water: 'npc_water',
  building_temp1: 'building_temp1',
  building_card: 'building_temp2',
  building_magic: 'building_temp3',
  npc_mushroom: 'npc_mushroom',
  npc_loongn: 'npc_loongn',
  npc_storage: 'npc_storage',

  TYPE_TILE: 1,
  TYPE_CUPBOARD: 2,
  TYPE_TEASERVICE: 3,
  TYPE_SOFA: 4,
  TYPE_DESK: 5,
  TYPE_TREASURECHEST: 6,
  TYPE_FLOWERBED: 7,
  TYPE_COUNTER: 8,
  TYPE_FOOTSTEP: 9,
  TYPE_CARPET: 10,
  TYPE_PARAPET: 11,
  TYPE_WALL: 12,

  BUILDING_CULITVATE: 1,
  BUILDING_STORAGE: 2,
  BUILDING_ORDER: 3,
  BUILDING_SHOP: 4,
  BUILDING_HAPPY: 5,
  BUILDING_TRAIN: 6,
  BUILDING_GUILD: 7,
  BUILDING_TRADE: 8,
  BUILDING_TREE: 9,

  /** The slot of a decoration unit. */
  getDressType(name: string): number | undefined {
    return decorations.indexOf(name as (typeof decorations)[number]) + 1 || undefined;
  },
} as const;

/** Who and what stands on the map, by the function that a tap on it serves (`funType`). */
export const MapUnit = {
  OrderDesk: 1,
  Stall: 2,
  Breeder: 3,
  Storekeeper: 4,
  Counter: 5,
  Seller: 6,
  Collector: 7,
  Tree: 8,
  Station: 10,
  Guild: 11,
  Decorator: 12,
  MessageBoard: 13,
  Balloon: 14,
  Cashier: 15,
  Researcher: 16,
  Park: 17,
  WaterKeeper: 18,
  TaskVisitor: 20,
  OrderHouse: 101,
  SpareHouse: 102,
  CardHouse: 103,
  MagicHouse: 104,
  Mushroom: 105, // the flower god's
  Dragon: 106, // keeper of the dragon boat
} as const;

/** Those whose work the player can use only when he has met them, by their rows of the table `NpcDes`. */
export const Avatar = { Researcher: 'npc_08', Cashier: 'npc_10' } as const;

/** The map of the garden, where every player begins. */
export const GARDEN = 101;

/** So many plots lie in the field, with the ids from 1 on, and after them those that show the results of research. */
export const FIELD_PLOTS = 60;
export const TECHNOLOGY_PLOTS = 6;
