import { Config } from '../../../../core/config/constants';
import { settle } from '../../../../core/session/items/settle';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';

export const shopRequests = {
  getShopInfo: question('C_GUILD_SHOP'),
  shopFresh: request('C_GUILD_SHOP_REFRESH', () => ({})),
  shopExchange: request('C_GUILD_SHOP_EXCHANGE', (id: number) => ({ id })),
};

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof shopRequests> {}
}

export const shopReplies: Replies<GuildController> = {
  S_GUILD_SHOP(reply) {
    Mgr.data.Guild.shop.parseShopData(reply);
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
  S_GUILD_SHOP_REFRESH(reply) {
    const { shopRefreshCount, shopRefreshCost } = Config.guildOtherCfg;
    Mgr.data.Guild.shop.parseShopData(reply);
    if (reply.refreshCount > shopRefreshCount) settle({ costs: shopRefreshCost });
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
  S_GUILD_SHOP_EXCHANGE({ id }) {
    const row = Mgr.cfg.row('GuildShop', id);
    if (!row) return;
    Mgr.data.Guild.shop.addShopBuy(id);
    settle({ costs: row.costItems, rewards: row.rewardItems, show: 'fly' });
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
};
