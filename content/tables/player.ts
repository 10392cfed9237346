import { FixedItemId } from '../../src/config/ids';
import { diamond, gold, item, itemMap, type Rows, water } from './rows';

const LEVELS = 60;

/** The settings by id, each in the form that its reader expects. */
const SETTINGS: Record<number, string | number> = {
  1005: 50, // friends
  1006: '3,1', // water: minutes per step, drops
  1007: 100, // most water
  1008: 150, // the same for VIP
  1009: 20, // what VIP adds (percent)
  1010: 20, // thefts a day
  1016: 250, // rewards of a customer's order (percent)
  1017: 200,
  1019: 2, // factor of the video's reward
  1021: itemMap(diamond(5)), // flower market: a paid refresh
  1024: '10,1', // research: minutes and diamonds per step
  1025: '[3,4,5,6,7]', // stars: flower levels
  1026: '[20,40,80,120,200]', // stars: diamonds
  1028: JSON.stringify([500, 1000, 2000, 4000].map((price) => JSON.parse(itemMap(gold(price))))), // stall: more trades
  1029: '1,20', // stall: count of an offer
  1033: 2, // breeding shop: free refreshes, then their prices
  1034: JSON.stringify([5, 10, 20, 40].map((price) => JSON.parse(itemMap(diamond(price))))),
  1037: itemMap(item(FixedItemId.FreeVideo, 1)),
  1038: 30,
  1042: 2, // factors while the video's reward lasts
  1043: 2,
  1046: itemMap(diamond(10)), // stall: a password
  1048: itemMap(diamond(100)), // another name
  1049: 600_000, // from rabbit to rabbit (ms)
  1052: 8, // the flower market opens
  1060: JSON.stringify(Object.fromEntries([1, 2, 3, 4].map((box) => [box, JSON.parse(itemMap(diamond(box * 10)))]))),
  1061: itemMap(diamond(20)),
  1063: 100, // kept chat messages
  1064: 50, // length of a chat message
  1065: 5, // rabbits before the first video
  1066: 5000, // running notice: first, next, per character (ms)
  1067: 60_000,
  1068: 150,
  1069: 7, // longest names: guild, player, rank in the guild
  1070: 7,
  1071: 4,
  1077: itemMap(diamond(100)), // for binding the account
  1078: 300, // a task's tip comes and stays (ms)
  1079: 2000,
  1081: 60, // longest guild texts: condition, notice
  1082: 100,
  1084: 5,
  1085: 8, // flower market: trains a day, seconds between them
  1086: 300,
  1087: 20, // the last guide of the beginning
  1088: 1,
  1089: 1,
  1090: 100,
  1091: 0,
  1092: 5, // rabbits are hinted at from this level
  1096: 10, // places for invited friends
  1097: itemMap(diamond(50)),
  1099: itemMap(diamond(20)),
  1100: 3, // shares while breeding
  9002: itemMap(diamond(30)),
  9003: '客服,官方,管理员', // covered in players' names
};

export const playerRows: Rows = {
  CommonConfig: Object.entries(SETTINGS).map(([id, param]) => ({ id: Number(id), param: String(param) })),
  UserLevel: Array.from({ length: LEVELS }, (_, i) => ({
    level: i + 1,
    exp: Math.round(12 * i ** 2.4),
    rewardItems: i ? [gold(100 * i), diamond(5), water(10)] : [],
    percentage: 100 + i * 10,
  })),
};
