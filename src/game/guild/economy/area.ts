import type { GuildArea } from '../area';
import { buyingReplies, buyingRequests } from './buying/requests';
import { donationReplies, donationRequests, donationVideos } from './donation/requests';
import { orderReplies, orderRequests } from './orders/requests';
import { potReplies, potRequests } from './pots/requests';
import { economyScreens } from './screens';
import { sharingReplies, sharingRequests, sharingVideos } from './sharing/requests';
import { shopReplies, shopRequests } from './shop/requests';
import { storageReplies, storageRequests } from './storage/requests';

/** What the members do together: donations, orders, pots, sharing, buying and the shop. */
export const economy: GuildArea = {
  requests: {
    ...donationRequests,
    ...orderRequests,
    ...potRequests,
    ...sharingRequests,
    ...shopRequests,
    ...buyingRequests,
    ...storageRequests,
  },
  replies: {
    ...donationReplies,
    ...orderReplies,
    ...potReplies,
    ...sharingReplies,
    ...shopReplies,
    ...buyingReplies,
    ...storageReplies,
  },
  videos: { ...donationVideos, ...sharingVideos },
  screens: economyScreens,
};
