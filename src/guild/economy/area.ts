import type { GuildArea } from '../area';
import { donationReplies, donationRequests } from './donation/requests';
import { orderReplies, orderRequests } from './orders/requests';
import { potReplies, potRequests } from './pots/requests';
import { economyScreens } from './screens';
import { sharingReplies, sharingRequests } from './sharing/requests';
import { shopReplies, shopRequests } from './shop/requests';

/** What the members do together: donations, orders, pots, sharing and the shop. */
export const economy: GuildArea = {
  requests: { ...donationRequests, ...orderRequests, ...potRequests, ...sharingRequests, ...shopRequests },
  replies: { ...donationReplies, ...orderReplies, ...potReplies, ...sharingReplies, ...shopReplies },
  screens: economyScreens,
};
