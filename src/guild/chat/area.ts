import type { GuildArea } from '../area';
import { chatReplies, chatRequests } from './requests';

export const chat: GuildArea = { requests: chatRequests, replies: chatReplies, screens: [] };
