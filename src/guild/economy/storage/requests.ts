import { Mgr } from '../../../session/locator/mgr';
import type { Replies } from '../../../session/replies/replies';
import { type RequestMethods, request } from '../../../session/requests/request';
import { GuildCmd } from '../../../ui/notify/names';
import type { GuildController } from '../../guildRender';

export const storageRequests = { GetFlowers: request('C_GUILD_ITEM') };

declare module '../../../session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof storageRequests> {}
}

export const storageReplies: Replies<GuildController> = {
  S_GUILD_ITEM(reply) {
    Mgr.data.Guild.parseFlowers(reply);
    this.dispatch(GuildCmd.GUILD_FLOWERS_UPDATE);
  },
};
