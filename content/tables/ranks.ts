import type { CfgItem } from '../../src/core/config/tables/cells';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { frame } from './profile';
import { diamond, gold, item, type Rows, texts, water } from './rows';

/** The places that share a title and a reward. */
const PLACES = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
] as const;

interface Rank {
  /** Whoever is first wears this frame for a week. */
  frame: string;
  titles: readonly string[];
  /** What the others get. */
  rewards: readonly CfgItem[];
}
const ranks: Record<'RankFlower' | 'RankCultivate' | 'RankWater' | 'RankToft', Rank> = {
  RankFlower: {
    frame: '百花之王',
    titles: ['百花之王', '花海名家', '种花高手', '勤劳园丁', '花田常客'],
    rewards: [diamond(30), diamond(20), gold(10_000), gold(3000)],
  },
  RankCultivate: {
    frame: '育花大师',
    titles: ['育花大师', '育花名家', '育花高手', '细心园丁', '育花学徒'],
    rewards: [item(DEW, 8), item(POLLEN, 6), item(LEAF_MOULD, 4), item(DEW, 2)],
  },
  RankWater: {
    frame: '甘露使者',
    titles: ['甘露使者', '雨露名家', '浇水高手', '早起园丁', '水壶常客'],
    rewards: [water(60), water(40), water(20), water(10)],
  },
  RankToft: {
    frame: '繁荣之冠',
    titles: ['繁荣之冠', '装扮名家', '装扮高手', '爱美园丁', '花店常客'],
    rewards: [diamond(30), diamond(20), gold(10_000), gold(3000)],
  },
};
const title = (table: string, place: number) => `title_${table}_${place + 1}`;

const rowsOf = (name: keyof typeof ranks) =>
  PLACES.map(([min, max], i) => ({
    indexId: i + 1,
    min,
    max,
    rewardItems: i === 0 ? [frame(ranks[name].frame), diamond(50)] : [ranks[name].rewards[i - 1]],
    chDes: title(name, i),
  }));

export const rankRows: readonly Rows[] = [
  {
    RankFlower: rowsOf('RankFlower'),
    RankCultivate: rowsOf('RankCultivate'),
    RankWater: rowsOf('RankWater'),
    RankToft: rowsOf('RankToft'),
  },
  texts({
    ...Object.fromEntries(
      Object.entries(ranks).flatMap(([name, { titles }]) => titles.map((words, i) => [title(name, i), words])),
    ),
    CN_322: '每周排行',
    CN_323: '园丁',
    CN_324: '本周成绩',
    CN_326: '本周排名',
    CN_327: '上周排名',
    'CN_329 breedingRanking': '育花',
    'CN_330 wateringRanking': '浇水',
    'CN_410 weeklyRankingRewards': '每周一结算，打开排行就能领取上周的奖励',
    'CN_537 notRankedThisWeek': '这周还没有上榜',
    'CN_677 rankTitle': '称号：{0}',
    CN_799: '上周战绩',
    CN_800: '上周的努力，有了回报',
    CN_801: '项目',
    CN_802: '名次',
  }),
];
