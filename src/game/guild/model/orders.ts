import type { guild, S_GUILD_ORDER, S_GUILD_ORDER_FRESHEN, S_GUILD_ORDER_RANK } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RankInfo } from '../../../core/session/records/rankInfo';
import { rewardSteps } from '../rules/orders';

/** What the members have contributed in a day. */
interface OrderRank {
  places: RankInfo[];
  /** The player's place, -1 without one, and what is his. */
  ownPlace: number;
  ownValue: number;
}

/** The orders that the members fill together. */
export class Orders {
  /** Orders that the player has filled; bought ones make it less. */
  orderTimes = 0;
  /** How far the guild is, in hundredths of a percent. */
  orderValue = 0;
  /** Until then (ms) the new orders are hidden. */
  orderTime = 0;
  /** Row of the flowers that are in demand. */
  orderIndex = 0;
  orderGuildTimes = 0;
  orderBuyTimes = 0;
  /** What is in demand comes first. */
  orderList: guild.ORDER[] = [];
  /** Of today under 0, of the day before under 1. */
  orderRanks = new Map<number, OrderRank>();

  parseOrderInfo(reply: S_GUILD_ORDER): void {
    this.orderTimes = reply.commitCount;
    this.orderValue = reply.guildOrderProgress;
    this.orderIndex = reply.hotIndexId;
    this.orderGuildTimes = reply.guildOrderCellCommitCount;
    this.orderBuyTimes = reply.commitBuyCount;
    this.parseOrderFresh(reply);
  }

  parseOrderFresh({ orderCdTime, list }: Pick<S_GUILD_ORDER_FRESHEN, 'orderCdTime' | 'list'>): void {
    this.orderTime = orderCdTime;
    this.orderList = [...list].sort((a, b) => b.isHot - a.isHot || b.itemId - a.itemId);
  }

  parseOrderRank({ rankType, rank, currentRank, score }: S_GUILD_ORDER_RANK): void {
    const places = rank.map((entry, i) => {
      const record = new RankInfo();
      record.setDataG(entry);
      record.index = i + 1;
      return record;
    });
    this.orderRanks.set(Number(rankType), { places, ownPlace: currentRank, ownValue: score });
  }

  /** The reward that the guild has reached, and the next one. */
  get orderSteps(): ReturnType<typeof rewardSteps> {
    return rewardSteps(Mgr.cfg.rows('GuildOrderReward'), this.orderValue);
  }
}
