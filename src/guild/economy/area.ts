import { controllers } from '../../session/controller/controllers';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId } from '../../ui/screen/moduleId';
import type { GuildArea } from '../area';
import { donationReplies, donationRequests } from './donation/requests';
import { orderReplies, orderRequests } from './orders/requests';
import { potReplies, potRequests } from './pots/requests';
import { economyScreens } from './screens';
import { sharingReplies, sharingRequests } from './sharing/requests';
import { shopReplies, shopRequests } from './shop/requests';

/** What the open house shows is asked for again: answers may have been lost with the line. */
function askAgain(): void {
  const { guild } = controllers;
  if (!guild) return;
  const boards: [screen: number, ask: () => void][] = [
    [ModuleId.GuildOrderModule, guild.GetOrderInfo],
    [ModuleId.GuildPlantingModule, guild.GetPlantInfo],
    [ModuleId.GuildShareModule, guild.GetShareInfo],
    [ModuleId.GuildShopModule, guild.GetShopInfo],
  ];
  for (const [screen, ask] of boards) if (Mgr.module.isOpen(screen)) ask();
}

/** What the members do together: donations, orders, pots, sharing and the shop. */
export const economy: GuildArea = {
  requests: { ...donationRequests, ...orderRequests, ...potRequests, ...sharingRequests, ...shopRequests },
  replies: { ...donationReplies, ...orderReplies, ...potReplies, ...sharingReplies, ...shopReplies },
  screens: economyScreens,
  onConnected: askAgain,
};
