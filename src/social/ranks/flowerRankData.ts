import type { S_RANK_CYCLE } from '../../net/messages';
import { RankInfo } from '../../session/records/rankInfo';

/** The weekly ranks as the server names them. */
export const RankType = { Flower: 'FLOWER_SEED', Water: 'WATER', Cultivate: 'CULTIVATE', FRD: 'BONANZA' } as const;

/** The weekly rank that was asked for last. */
export class FlowerRankData {
  RankList: RankInfo[] = [];
  LastRank = 0;
  NowRank = 0;
  Value = 0;
  IsGetReward = false;

  parseRankData(message: S_RANK_CYCLE): void {
    this.RankList = message.rank.map((entry, place) => {
      const info = new RankInfo();
      info.setData(place + 1, entry);
      return info;
    });
    this.LastRank = message.lastRank;
    this.NowRank = message.currentRank;
    this.Value = message.score;
    this.IsGetReward = message.isReward === 1;
  }
}
