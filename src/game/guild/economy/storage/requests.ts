import { Mgr } from '../../../../core/session/locator/mgr';
import type { Replies } from '../../../../core/session/replies/replies';
import { question, type RequestMethods } from '../../../../core/session/requests/request';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { GuildController } from '../../area';

export const storageRequests = { getFlowers: question('C_GUILD_ITEM') };

declare module '../../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof storageRequests> {}
}

export const storageReplies: Replies<GuildController> = {
  S_GUILD_ITEM(reply) {
    Mgr.data.Guild.storage.parseFlowers(reply);
    this.dispatch(GuildCmd.GUILD_FLOWERS_UPDATE);
  },
};
