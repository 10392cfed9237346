import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, gold, item, type Rows, water } from './rows';

const LEVELS = 60;
/** The first levels come with the first lessons; the fifth after ten minutes, the tenth within the first evening. */
const FIRST = [0, 12, 63, 300, 800];
const experience = (level: number) =>
  FIRST[level - 1] ?? Math.round((FIRST[4] * (level - 1) ** 2.4) / 4 ** 2.4 / 10) * 10;
/** Each level brings a flower, and some of what it is bred from. */
const MATERIALS = [DEW, POLLEN, LEAF_MOULD];

export const playerRows: Rows = {
  UserLevel: Array.from({ length: LEVELS }, (_, i) => ({
    level: i + 1,
    exp: experience(i + 1),
    rewardItems: i ? [gold(200 * i), diamond(5), water(10), item(MATERIALS[i % 3], 10)] : [],
    percentage: 100 + i * 10,
  })),
};
