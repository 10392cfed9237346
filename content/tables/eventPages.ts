import { type Rows, texts } from './rows';

/** Words on the pages that all events share. */
export const eventPageRows: Rows = texts({
  'event_over eventIsOver': '活动已经结束啦',
  'draw_switch drawOther': '改抽{0}',
  'offer_unlimited noPurchaseLimit': '不限购买次数',
  'CN_669 earnForRewards': '获得{0}，就能领取奖励',
  CN_2341: '排名奖励',
  CN_2129: '活动结束后，奖励会寄到邮箱',
});
