import type { ranCycle, rankDaily, S_RANK_DAILY } from '../../net/messages';
import { cacheRanked, PlayerRecord } from './playerRecord';

/** One place of a rank. Some lists count the places from 1, those of the events from 0. */
export class RankInfo extends PlayerRecord {
  Index = 0;
  Value = 0;

  setData(index: number, entry: ranCycle.Rank): void {
    this.Index = index;
    this.setDataG(entry);
  }

  setDataA(index: number, entry: ranCycle.Rank): void {
    this.setData(index, entry);
  }

  /** The caller sets the place. */
  setDataG(entry: ranCycle.Rank): void {
    this.Value = entry.score;
    this.Id = entry.userId;
    cacheRanked(entry);
  }

  /** For a player whose summary came by itself. */
  setDataHG(index: number, value: number, id: number): void {
    this.Index = index;
    this.Value = value;
    this.Id = id;
  }

  clone(): RankInfo {
    return Object.assign(new RankInfo(), this);
  }
}

/** One player of a daily rank. */
export class DailyRankUser extends PlayerRecord {
  /** The first is 0. */
  Rank = 0;
  Value = 0;

  setData(place: number, entry: rankDaily.Rank): void {
    this.Rank = place;
    this.Value = entry.score;
    this.Id = entry.userId;
    cacheRanked(entry);
  }
}

/** A daily rank of the happy park, and the player's own place in it. */
export class DailyRankInfo {
  Index = 0;
  Value = 0;
  Rank = 0;
  List: DailyRankUser[] = [];

  setData(message: S_RANK_DAILY): void {
    this.Index = message.indexId;
    this.Value = message.score;
    this.Rank = message.currentRank;
    this.List = message.rank.map((entry, place) => {
      const user = new DailyRankUser();
      user.setData(place, entry);
      return user;
    });
  }
}
