import { diamond, gold, type Rows, water } from './rows';

const LEVELS = 60;

export const playerRows: Rows = {
  UserLevel: Array.from({ length: LEVELS }, (_, i) => ({
    level: i + 1,
    exp: Math.round(12 * i ** 2.4),
    rewardItems: i ? [gold(100 * i), diamond(5), water(10)] : [],
    percentage: 100 + i * 10,
  })),
};
