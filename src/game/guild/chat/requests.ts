import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { GuildController } from '../area';

export const chatRequests = {
  getChats: question('C_CHAT_RECORD'),
  sendChat: request('C_CHAT', (content: string) => ({ content }), { eachCounts: true }),
};

declare module '../../../core/session/controller/controllers' {
  interface GuildRequests extends RequestMethods<typeof chatRequests> {}
}

/** Everybody's lines come from the server, also the player's own. */
export const chatReplies: Replies<GuildController> = {
  S_CHAT(reply) {
    Mgr.data.Guild.chat.addChat(reply);
    this.dispatch(GuildCmd.GUILD_CHAT_UPDATE);
  },
  S_CHAT_RECORD(reply) {
    Mgr.data.Guild.chat.addChats(reply);
    this.dispatch(GuildCmd.GUILD_CHAT_UPDATE);
  },
};
