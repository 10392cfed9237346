import type { Messages } from '../../core/net/messages';
import { question, request } from '../../core/session/requests/request';

export const magicRequests = {
  getMagicFriendInfo: question('C_GILDING_HELP_INFO'),
  magicFriendOpen: request('C_GILDING_HELP_OPEN'),
  magicFriendOpenBuff: request('C_GILDING_HELP_BONUS'),
  magicFriendHelp: request('C_GILDING_HELP', (friendId: number) => ({ friendId })),
  getMagicBookInfo: question('C_GILDING'),
  /** What the last one has brought is shown first. */
  magicBookOpen: request(
    'C_GILDING_VARIATION_OPEN',
    (type: number, quality: number, constellationId: number) => ({ type, quality, constellationId }),
    { oneAtATime: true },
  ),
  getMagicBookLog: question('C_GILDING_VARIATION_LOG'),
  magicBookUpgrade: request('C_GILDING_VARIATION_UPGRADE', (itemId: number) => ({ itemId })),
  getMagicTradeInfo: question('C_GILDING_PRAYER'),
  magicTradeUnlock: request('C_GILDING_PRAYER_UNLOCK', (pos: number) => ({ pos })),
  magicTradeUp: request('C_GILDING_PRAYER_SALE', (list: Messages['C_GILDING_PRAYER_SALE']['list']) => ({ list })),
  magicTradeSpeed: request('C_GILDING_PRAYER_SPEEDUP', (pos: number) => ({ pos })),
  magicTradeReward: request('C_GILDING_PRAYER_REWARD', (pos: number[]) => ({ pos })),
  magicExchange: request('C_GILDING_EXCHANGE', (id: number, num: number) => ({ id, num })),
};
