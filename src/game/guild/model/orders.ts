import type { Cfg } from '../../../core/config/tables';
import type { guild, S_GUILD_ORDER, S_GUILD_ORDER_FRESHEN, S_GUILD_ORDER_RANK } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RankInfo } from '../../../core/session/records/rankInfo';
import { GuildOrderInfo } from '../guildRecords';
import { rewardSteps } from '../rules/orders';

const LAST_PERIOD = '1';

/** The orders that the members fill together. */
export class Orders {
  /** Orders that the player has filled; bought ones make it less. */
  OrderTimes = 0;
  /** How far the guild is, in hundredths of a percent. */
  OrderValue = 0;
  /** Until then (ms) the new orders are hidden. */
  OrderTime = 0;
  /** Row of the flowers that are in demand. */
  OrderIndex = 0;
  OrderGuildTimes = 0;
  OrderBuyTimes = 0;
  OrderList: GuildOrderInfo[] = [];
  /** Contributions, by 0 for this period and 1 for the last. */
  OrderRank = new Map<number, RankInfo[]>();
  /** The player's place, -1 without one, and what he has contributed. */
  MyNow = 0;
  NowValue = 0;
  MyPass = 0;
  PassValue = 0;

  parseOrderInfo(reply: S_GUILD_ORDER): void {
    this.OrderTimes = reply.commitCount;
    this.OrderValue = reply.guildOrderProgress;
    this.OrderIndex = reply.hotIndexId;
    this.OrderGuildTimes = reply.guildOrderCellCommitCount;
    this.OrderBuyTimes = reply.commitBuyCount;
    this.parseOrderFresh(reply);
  }

  parseOrderFresh({ orderCdTime, list }: Pick<S_GUILD_ORDER_FRESHEN, 'orderCdTime' | 'list'>): void {
    this.OrderTime = orderCdTime;
    this.OrderList = list
      .map((order: guild.ORDER) => {
        const record = new GuildOrderInfo();
        record.setData(order);
        return record;
      })
      .sort((a, b) => Number(b.isHot) - Number(a.isHot));
  }

  parseOrderRank({ rankType, rank, currentRank, score }: S_GUILD_ORDER_RANK): void {
    const places = rank.map((entry, i) => {
      const record = new RankInfo();
      record.setDataG(entry);
      record.Index = i + 1;
      return record;
    });
    const isLast = rankType === LAST_PERIOD;
    this.OrderRank.set(isLast ? 1 : 0, places);
    if (isLast) [this.MyPass, this.PassValue] = [currentRank, score];
    else [this.MyNow, this.NowValue] = [currentRank, score];
  }

  GetOrderRank(period: number): RankInfo[] {
    return this.OrderRank.get(period) ?? [];
  }

  /** Under 0 the reward that is reached, under 1 the next one. */
  GetOrderValueReward(): Map<number, Cfg<'GuildOrderReward'>> {
    const { reached, next } = rewardSteps(Mgr.cfg.rows('GuildOrderReward'), this.OrderValue);
    return new Map([reached, next].flatMap((row, i) => (row ? [[i, row]] : [])));
  }
}
