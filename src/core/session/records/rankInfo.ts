import type { ranCycle, rankDaily, S_RANK_DAILY } from '../../net/messages';
import { filled } from './filled';
import { cacheRanked, PlayerRecord } from './playerRecord';

/** One place of a rank. Some lists count the places from 1, those of the events from 0. */
export class RankInfo extends PlayerRecord {
  index = 0;
  value = 0;

  setData(index: number, entry: ranCycle.Rank): void {
    this.index = index;
    this.setDataG(entry);
  }

  /** The caller sets the place. */
  setDataG(entry: ranCycle.Rank): void {
    this.value = entry.score;
    this.id = entry.userId;
    cacheRanked(entry);
  }

  /** For a player whose summary came by itself. */
  setDataHG(index: number, value: number, id: number): void {
    this.index = index;
    this.value = value;
    this.id = id;
  }

  clone(): RankInfo {
    return Object.assign(new RankInfo(), this);
  }
}

/** One player of a daily rank. */
export class DailyRankUser extends PlayerRecord {
  /** The first is 0. */
  rank = 0;
  value = 0;

  setData(place: number, entry: rankDaily.Rank): void {
    this.rank = place;
    this.value = entry.score;
    this.id = entry.userId;
    cacheRanked(entry);
  }
}

/** A daily rank of the happy park, and the player's own place in it. */
export class DailyRankInfo {
  index = 0;
  value = 0;
  rank = 0;
  list: DailyRankUser[] = [];

  setData(message: S_RANK_DAILY): void {
    this.index = message.indexId;
    this.value = message.score;
    this.rank = message.currentRank;
    this.list = message.rank.map((entry, place) => filled(DailyRankUser, place, entry));
  }
}
