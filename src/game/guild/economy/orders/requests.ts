import { Config } from '../../../../core/config/constants';
import { FixedItemId } from '../../../../core/config/ids';
import { ItemInfo } from '../../../../core/config/itemInfo';
import { Words } from '../../../../core/framework/text/words';
import type { S_GUILD_ORDER_COMMIT } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { GuildController } from '../../area';
import { FillWith } from '../../rules/orders';

/** More rows than the guild has members. */
const SPARE = 10;

export const orderRequests = {
  getOrderInfo: question('C_GUILD_ORDER'),
  orderCommit: request('C_GUILD_ORDER_COMMIT', (type: number, orderId: number) => ({ type, orderId })),
  addOrderCount: request('C_GUILD_ORDER_BUY_COUNT', () => ({})),
  freshOrder: request('C_GUILD_ORDER_FRESHEN', () => ({})),
  orderFreshSpeed: request('C_GUILD_ORDER_FRESHEN_SPEEDUP', () => ({})),
  /** Of this period with 0, of the last one with 1. */
  getOrderLog: question('C_GUILD_ORDER_RANK', (period: number) => {
    const members = Mgr.cfg.row('GuildLevel', Mgr.data.Guild.info.level)?.num ?? 0;
    return { rankType: String(period), page: 1, rows: members + SPARE };
  }),
};

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof orderRequests> {}
}

function payOrder({ data, type }: S_GUILD_ORDER_COMMIT): void {
  const { orderList } = Mgr.data.Guild.orders;
  const place = orderList.findIndex(({ orderId }) => orderId === data?.orderId);
  if (!data || place < 0) return;
  const { itemId, num } = orderList[place];
  const gold = (Mgr.cfg.row('Flower', itemId)?.gold ?? 0) * num;
  orderList[place] = data;
  const costs =
    type === FillWith.money ? Config.guildOtherCfg.orderCommitCost : [{ entityID: data.itemId, value: data.num }];
  const isPaidByGuild = type === FillWith.storage;
  settle({ costs: isPaidByGuild ? [] : costs, rewards: [{ entityID: FixedItemId.Gold, value: gold }] });
  if (!isPaidByGuild) return;
  Mgr.data.Guild.storage.removeFlower(data.itemId, data.num);
  Mgr.data.Guild.orders.orderGuildTimes++;
}

export const orderReplies: Replies<GuildController> = {
  /** It also comes unasked, when another member has filled an order or got new ones. */
  S_GUILD_ORDER(reply) {
    Mgr.data.Guild.orders.parseOrderInfo(reply);
    if (reply.rewardItems.size > 0) {
      Mgr.data.addItems(ItemInfo.createItemsI(reply.rewardItems));
      Mgr.module.openModule(ModuleId.GuildOrderResultModule, reply);
    }
    this.dispatch(GuildCmd.GUILD_ORDER_UPDATE);
  },
  S_GUILD_ORDER_BUY_COUNT({ commitCount }) {
    const { orders } = Mgr.data.Guild;
    orders.orderTimes = commitCount;
    orders.orderBuyTimes++;
    settle({ costs: Config.guildOtherCfg.orderCommitBuyCost });
    this.dispatch(GuildCmd.GUILD_ORDER_UPDATE);
  },
  S_GUILD_ORDER_FRESHEN(reply) {
    Mgr.data.Guild.orders.parseOrderFresh(reply);
    this.dispatch(GuildCmd.GUILD_ORDER_UPDATE);
  },
  /** What it cost comes with the new totals. */
  S_GUILD_ORDER_FRESHEN_SPEEDUP({ status }) {
    if (status) Mgr.data.Guild.orders.orderTime = 0;
    this.dispatch(GuildCmd.GUILD_ORDER_UPDATE);
  },
  S_GUILD_ORDER_COMMIT(reply) {
    const { orders } = Mgr.data.Guild;
    orders.orderValue = reply.guildOrderProgress;
    payOrder(reply);
    orders.orderTimes++;
    Msg.promptText(Words.orderSubmitted);
    this.dispatch(GuildCmd.GUILD_ORDER_UPDATE);
  },
  S_GUILD_ORDER_RANK(reply) {
    Mgr.data.Guild.orders.parseOrderRank(reply);
    this.dispatch(GuildCmd.GUILD_ORDER_LOG_UPDATE);
  },
};
