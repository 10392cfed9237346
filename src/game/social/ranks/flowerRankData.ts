import type { S_RANK_CYCLE } from '../../../core/net/messages';
import { filled } from '../../../core/session/records/filled';
import { RankInfo } from '../../../core/session/records/rankInfo';

/** The weekly rank that came last. */
export class FlowerRankData {
  /** The measure that was asked for; one is asked for at a time. */
  asked = '';
  rankList: RankInfo[] = [];
  /** -1 for a player who isn't ranked, as for `nowRank`. */
  lastRank = 0;
  nowRank = 0;
  value = 0;
  /** What last week brought was taken. */
  isGetReward = false;

  parseRankData(message: S_RANK_CYCLE): void {
    this.rankList = message.rank.map((entry, place) => filled(RankInfo, place + 1, entry));
    this.lastRank = message.lastRank;
    this.nowRank = message.currentRank;
    this.value = message.score;
    this.isGetReward = message.isReward === 1;
  }
}
