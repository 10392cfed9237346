import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { request } from '../../../core/session/requests/request';

const answers = (indexIds: Readonly<Record<number, number>>) => ({
  indexIds: new Map(Object.entries(indexIds).map(([index, answer]) => [Number(index), answer])),
});
const isWechat = () => PlatformConfig.platform === PlatformEnum.PF_WX;
const isTT = () => PlatformConfig.platform === PlatformEnum.PF_TT;

export const hostRequests = {
  onWxSubscribeRequest: request('C_WX_SUBSCRIBE', answers),
  onTtSubscribeRequest: request('C_TT_SUBSCRIBE', answers),
  /** Either of them, as the host is. */
  onSubscribeMessage: request(() => (isWechat() ? 'C_WX_SUBSCRIBE' : isTT() ? 'C_TT_SUBSCRIBE' : null), answers),
  onWxSubscribeRewardRequest: request('C_WX_SUBSCRIBE_REWARD'),
  onTtSubscribeRewardRequest: request('C_TT_SUBSCRIBE_REWARD'),
  onSubscribeRewardRequest: request(() =>
    isWechat() ? 'C_WX_SUBSCRIBE_REWARD' : isTT() ? 'C_TT_SUBSCRIBE_REWARD' : null,
  ),
  /** 1: subscribed, 2: not. */
  getTTSub: request('C_TT_FEED_SUBSCRIBE', (type: number, indexIds: number[]) => ({ type, indexIds })),
  /** The older request for the same. */
  getTTSliderBarRewardRequest: request('C_SIDEBAR_REWARD'),
  getTTSliderBarRewardRequest2: request('C_SIDEBAR_REWARD_V2'),
  getTTCollectRewardRequest: request('C_COLLECT_REWARD'),
  getWxEncryptedData: request('C_GAME_CIRCLE', (encrypted: string, iv: string) => ({ encrypted, iv })),
  getWxGameclubReward: request('C_GAME_CIRCLE_REWARD', (type: number, index: number) => ({ type, index })),
};
