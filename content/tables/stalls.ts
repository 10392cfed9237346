import { VideoEnum, VideoReset } from '../../src/core/config/ids';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { diamond, gold, type Rows, texts } from './rows';

const PAID = 1;
const BY_VIDEO = 2;
const LISTINGS = 5;
const VIDEOS = 3;

/** What opens each place of a stall, from the first on, which is free. Nothing: videos do. */
const places: (CfgItem[] | null)[] = [
  [],
  [gold(1000)],
  null,
  [gold(5000)],
  [diamond(50)],
  [gold(20_000)],
  [diamond(100)],
  [diamond(200)],
];

export const stallRows: readonly Rows[] = [
  {
    TradeIte: places.map((costItems, i) => ({
      id: i + 1,
      limit: LISTINGS,
      ...(costItems ? { type: PAID, costItems } : { type: BY_VIDEO, videoNum: VIDEOS }),
    })),
    Video: [{ videoId: VideoEnum.stall, limit: 5, freshTime: VideoReset.Midnight }],
  },
  texts({
    CN_166: '交易记录',
    CN_167: '好友摊位',
    CN_168: '大量收购',
    'CN_171 totalPrice': '总价',
    CN_172: '加一道密码',
    'CN_178 askTakeOfferBack': '要把花收回仓库吗？',
    'CN_179 askUnlock': '要用{0}解锁吗？',
    'CN_181 askBuyOfferTurn': '今天的上架次数用完了。花{0}，再上架一次？',
    'CN_182 enterPassword': '请输入密码',
    'CN_183 goLook': '去看看',
    'CN_184 playersStall': '{0}的摊位',
    'CN_189 buyingAmount': '收购数量',
    'CN_193 slotNotOpen': '这个格子还没有打开',
    'CN_257 askPayForPassword': '加密码要花{0}，可以吗？',
    CN_319: '花太多放不下？我们一次收五千朵',
    'CN_320 surplusSaleRule': '同一种花有一万朵以上，每天可以卖一次',
    'CN_321 playerBoughtFlowers': '买走了{0}，你得到{1}',
    CN_446: '卖出',
    'CN_719 noEmptySlot': '没有空着的格子了',
    'CN_764 fourDigits': '四位数字',
    stall_nobody: '朋友们的摊位现在都空着',
    stall_hint: '和更多人做朋友，就能逛更多的摊位',
    stall_empty: '空着',
    stall_noRecord: '还没有人来买花',
    stall_noSurplus: '还没有哪种花多到放不下',
  }),
];
