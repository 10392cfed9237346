import { TaskType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';

/** The weekly ranks as the server names them. */
export const RankType = { Flower: 'FLOWER_SEED', Water: 'WATER', Cultivate: 'CULTIVATE', FRD: 'BONANZA' } as const;
export type RankType = (typeof RankType)[keyof typeof RankType];

export interface Measure {
  readonly type: RankType;
  /** Its name, as a key of the client texts. */
  readonly words: string;
  /** The titles and rewards of its places. */
  readonly table: 'RankFlower' | 'RankCultivate' | 'RankWater' | 'RankToft';
  /** The kinds of work that count. Without any it is what the player has. */
  readonly counters?: readonly number[];
}

/** What gardeners are ranked by each week, in the order of the tabs. */
export const measures: readonly Measure[] = [
  { type: RankType.Flower, words: Words.flowerRanking, table: 'RankFlower', counters: [TaskType.harvested] },
  {
    type: RankType.Cultivate,
    words: Words.breedingRanking,
    table: 'RankCultivate',
    // Some day all flowers are bred; research never ends.
    counters: [TaskType.bred, TaskType.researched],
  },
  { type: RankType.Water, words: Words.wateringRanking, table: 'RankWater', counters: [TaskType.watered] },
  { type: RankType.FRD, words: Words.prosperity, table: 'RankToft' },
];

/** The place of somebody who isn't ranked. */
export const NO_RANK = -1;
