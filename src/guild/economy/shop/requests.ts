import { Config } from '../../../config/constants';
import { settle } from '../../../session/items/settle';
import { Mgr } from '../../../session/locator/mgr';
import type { Replies } from '../../../session/replies/replies';
import { paid, type RequestMethods, request } from '../../../session/requests/request';
import { GuildCmd } from '../../../ui/notify/names';
import type { GuildController } from '../../guildRender';

export const shopRequests = {
  GetShopInfo: request('C_GUILD_SHOP'),
  ShopFresh: request('C_GUILD_SHOP_REFRESH', () => ({}), paid),
  ShopExchange: request('C_GUILD_SHOP_EXCHANGE', (id: number) => ({ id }), paid),
};

declare module '../../../session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof shopRequests> {}
}

export const shopReplies: Replies<GuildController> = {
  S_GUILD_SHOP(reply) {
    Mgr.data.Guild.parseShopData(reply);
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
  S_GUILD_SHOP_REFRESH(reply) {
    const { shopRefreshCount, shopRefreshCost } = Config.guildOtherCfg;
    Mgr.data.Guild.parseShopData(reply);
    if (reply.refreshCount > shopRefreshCount) settle({ costs: shopRefreshCost });
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
  S_GUILD_SHOP_EXCHANGE({ id }) {
    const row = Mgr.cfg.GetGuildShop(id);
    if (!row) return;
    Mgr.data.Guild.AddShopBuy(id);
    settle({ costs: row.costItems, rewards: row.rewardItems });
    this.dispatch(GuildCmd.GUILD_SHOP_UPDATE);
  },
};
