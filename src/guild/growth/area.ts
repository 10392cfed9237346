import type { GuildArea } from '../area';
import { growthReplies, growthRequests } from './requests';

export const growth: GuildArea = { requests: growthRequests, replies: growthReplies, screens: [] };
