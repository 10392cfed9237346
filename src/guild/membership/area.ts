import type { GuildArea } from '../area';
import { membershipReplies } from './replies';
import { membershipRequests } from './requests';

export const membership: GuildArea = { requests: membershipRequests, replies: membershipReplies, screens: [] };
