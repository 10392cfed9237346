import { controllers } from '../../core/session/controller/controllers';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import type { GuildArea } from './area';
import { chat } from './chat/area';
import { economy } from './economy/area';
import { growth } from './growth/area';
import { newParts } from './known';
import { membership } from './membership/area';

const areas: readonly GuildArea[] = [membership, growth, chat, economy];

export const later: Feature = {
  requests: { GuildController: Object.assign({}, ...areas.map(({ requests }) => requests)) },
  replies: { GuildController: Object.assign({}, ...areas.map(({ replies }) => replies)) },
  videos: Object.assign({}, ...areas.map(({ videos }) => videos)),
  screens: areas.flatMap(({ screens }) => screens),
  join: newParts,
  /** Members and chat are asked for once it is known which guild it is. */
  start() {
    if (Mgr.data.User.isJoinGuild) controllers.guild.getInfo();
  },
  onConnected() {
    Mgr.data.Guild.chat.hasMissedChats = true;
    if (Mgr.data.User.isJoinGuild) controllers.guild.getInfo();
  },
  /** The donations of a day begin anew. */
  onMidnight: {
    others() {
      if (Mgr.data.User.isJoinGuild) controllers.guild.getInfo();
    },
  },
};
