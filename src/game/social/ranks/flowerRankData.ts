import type { S_RANK_CYCLE } from '../../../core/net/messages';
import { RankInfo } from '../../../core/session/records/rankInfo';

/** The weekly rank that came last. */
export class FlowerRankData {
  /** The measure that was asked for; one is asked for at a time. */
  asked = '';
  RankList: RankInfo[] = [];
  /** -1 for a player who isn't ranked, as for `NowRank`. */
  LastRank = 0;
  NowRank = 0;
  Value = 0;
  /** What last week brought was taken. */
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
