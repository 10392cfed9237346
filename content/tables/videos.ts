import { FixedItemId, VideoEnum, VideoReset } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { DEW, POLLEN } from './items';
import { diamond, item, orders, type Rows, texts, water } from './rows';

const HOURS = 2;
const [FREELY, BY_VIDEO] = [1, 2];
const UNLIMITED = -1;

/** What the balloon brings, how often it is that, and how many of it a day. */
const loads: [condition: number, weight: number, limit: number, reward: CfgItem][] = [
  [FREELY, 30, UNLIMITED, orders(2, 7)],
  [FREELY, 20, UNLIMITED, water(8)],
  [FREELY, 10, 3, item(DEW, 2)],
  [BY_VIDEO, 15, 4, orders(10, 7)],
  [BY_VIDEO, 10, 3, item(FixedItemId.SpeedUp, 2)],
  [BY_VIDEO, 10, 3, item(POLLEN, 6)],
  [BY_VIDEO, 5, 2, diamond(15)],
];

const byVideo = loads.reduce((sum, [condition, , limit]) => sum + (condition === BY_VIDEO ? limit : 0), 0);

/** What rewarded videos bring, and the cards that spare them. */
export const videoRows: readonly Rows[] = [
  {
    Video: [
      { videoId: VideoEnum.moreGold, limit: 5, freshTime: VideoReset.Midnight, rewardItems: String(HOURS * 3600) },
      { videoId: VideoEnum.balloon, limit: byVideo, freshTime: VideoReset.Midnight },
    ],
    HotAirBalloon: loads.map(([condition, weight, limit, reward], i) => ({
      id: i + 1,
      condition,
      weight,
      limit,
      rewardItems: [reward],
    })),
  },
  texts({
    video_running: '生效中',
    'CN_112 balloonBroughtGifts': '热气球带来了礼物',
    CN_224: '免视频月卡',
    CN_229: '卖花、送鲜花订单，收入翻倍',
    CN_261: '双倍收益',
    CN_903: `看一段视频，${HOURS}小时收入翻倍`,
    CN_904: '30天收入翻倍，不看视频也能领奖',
    'CN_905 videoFreeRemaining': '剩余{0}',
    'CN_992 rabbitTreasureByVideo': '小兔留下了更多宝贝，看一段视频就归你',
    'CN_993 surpriseGain': '意外收获',
  }),
];
