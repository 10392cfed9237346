import type { Cfg } from '../../../core/config/tables';
import type { guild, S_GUILD_ORDER, S_GUILD_ORDER_FRESHEN, S_GUILD_ORDER_RANK } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RankInfo } from '../../../core/session/records/rankInfo';
import { rewardSteps } from '../rules/orders';

const LAST_PERIOD = '1';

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
  orderList: guild.ORDER[] = [];
  /** Contributions, by 0 for this period and 1 for the last. */
  orderRank = new Map<number, RankInfo[]>();
  /** The player's place, -1 without one, and what he has contributed. */
  myNow = 0;
  nowValue = 0;
  myPass = 0;
  passValue = 0;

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
    this.orderList = [...list].sort((a, b) => b.isHot - a.isHot);
  }

  parseOrderRank({ rankType, rank, currentRank, score }: S_GUILD_ORDER_RANK): void {
    const places = rank.map((entry, i) => {
      const record = new RankInfo();
      record.setDataG(entry);
      record.index = i + 1;
      return record;
    });
    const isLast = rankType === LAST_PERIOD;
    this.orderRank.set(isLast ? 1 : 0, places);
    if (isLast) [this.myPass, this.passValue] = [currentRank, score];
    else [this.myNow, this.nowValue] = [currentRank, score];
  }

  getOrderRank(period: number): RankInfo[] {
    return this.orderRank.get(period) ?? [];
  }

  /** Under 0 the reward that is reached, under 1 the next one. */
  getOrderValueReward(): Map<number, Cfg<'GuildOrderReward'>> {
    const { reached, next } = rewardSteps(Mgr.cfg.rows('GuildOrderReward'), this.orderValue);
    return new Map([reached, next].flatMap((row, i) => (row ? [[i, row]] : [])));
  }
}
