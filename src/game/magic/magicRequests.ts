import type { Messages } from '../../core/net/messages';
import { paid, request } from '../../core/session/requests/request';

export const magicRequests = {
  GetMagicFriendInfo: request('C_GILDING_HELP_INFO'),
  MagicFriendOpen: request('C_GILDING_HELP_OPEN'),
  MagicFriendOpenBuff: request('C_GILDING_HELP_BONUS'),
  MagicFriendHelp: request('C_GILDING_HELP', (friendId: number) => ({ friendId })),
  GetMagicBookInfo: request('C_GILDING'),
  MagicBookOpen: request('C_GILDING_VARIATION_OPEN', (type: number, quality: number, constellationId: number) => ({
    type,
    quality,
    constellationId,
  })),
  GetMagicBookLog: request('C_GILDING_VARIATION_LOG'),
  MagicBookUpgrade: request('C_GILDING_VARIATION_UPGRADE', (itemId: number) => ({ itemId })),
  GetMagicTradeInfo: request('C_GILDING_PRAYER'),
  MagicTradeUnlock: request('C_GILDING_PRAYER_UNLOCK', (pos: number) => ({ pos })),
  MagicTradeUp: request('C_GILDING_PRAYER_SALE', (list: Messages['C_GILDING_PRAYER_SALE']['list']) => ({ list })),
  MagicTradeSpeed: request('C_GILDING_PRAYER_SPEEDUP', (pos: number) => ({ pos })),
  MagicTradeReward: request('C_GILDING_PRAYER_REWARD', (pos: number[]) => ({ pos })),
  MagicExchange: request('C_GILDING_EXCHANGE', (id: number, num: number) => ({ id, num }), paid),
};
