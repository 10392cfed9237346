import { VideoEnum, VideoReset } from '../../src/core/config/ids';
import { diamond, type Rows, texts } from './rows';

/** How much of a flower of each quality lies on one of the four plates, and what a plate brings. */
const PORTIONS = [10, 8, 6, 5, 4];
const YIELDS = [
  [8, 12],
  [6, 10],
  [5, 8],
  [4, 6],
  [3, 5],
];

const tables: Rows = {
  CultivateResearch: [{ id: 1, luckyValue: 100, refreshItemCost: [diamond(5)] }],
  CultivateResearchCost: PORTIONS.map((num, i) => ({ quality: i + 1, num })),
  CultivateResearchQuantity: PORTIONS.flatMap((portion, i) =>
    [1, 2, 3, 4].map((plates) => ({
      id: (i + 1) * 10 + plates,
      quality: i + 1,
      num: portion * plates,
      quantity: YIELDS[i].map((count) => count * plates),
    })),
  ),
  Video: [
    // Half an hour less to wait for a new flower; a present for its card.
    { videoId: VideoEnum.breedSooner, limit: 10, freshTime: VideoReset.Midnight, rewardItems: '1800' },
    { videoId: VideoEnum.bonus, limit: 20, freshTime: VideoReset.Midnight },
  ],
};

export const breedingRows: Rows[] = [
  tables,
  texts({
    // Breeding
    CN_315: '把花卡放上培育台，种出新的花',
    'CN_333 askWhatToBreed': '想培育哪一种？',
    'CN_345 breedingTable': '培育台',
    'CN_448 startBreeding': '开始培育',
    filmOfBreeding: '选一张花卡，放进三种材料。\n等它开花，花田里就能种它了。',
    'CN_745 harvest': '收获',
    'CN_683 breedingStarted': '开始培育啦，等它开花吧',
    CN_318: '看一段视频，早半小时开花',
    'CN_2116 friendSpedUpFlower': '{0}帮你的花长快了一点',
    CN_2117: '请好友来帮忙，花会长得更快',
    'CN_2118 shareBreedingHelp': '我在培育一种新花，快来帮帮我！',
    CN_746: '培育成功',
    'CN_747 bloomedIntoStorage': '{0}开花了，以后花田里也能种它',
    'CN_655 share': '分享',
    'CN_676 freeByVideo': '免费',
    'CN_307 newSeedInBook': '图鉴里多了一种新花',
    'CN_498 breedThisFlower': '去培育它',
    'CN_225 newGoodsIn': '{0}后上新',

    // Research
    CN_577: '幸运值',
    CN_578: '需要的花',
    CN_579: '研究结果',
    CN_581: '开始研究',
    'CN_205 researchTimeLeft': '还要{0}',
    'CN_390 flowersChangeIn': '{0}后换花',
    'CN_596 finishNowFor': '用{0}跳过等待',
    'CN_206 noResearchYet': '博士还没有想好要研究什么',
    'CN_207 putFlowersOnPlate': '先把花放到盘子里吧',

    // Decoration
    CN_404: '等级',
    CN_524: '使用中',
    'CN_566 useIt': '使用',
    'CN_660 wearIt': '换上',
    'CN_681 askBuyDecoration': '要花{0}买下它吗？',
    CN_687: '繁荣度',
    CN_688:
      '每拥有一件装饰，花店的繁荣度就会提高。\n繁荣度升级以后，花架和客人都会带来更多。\n换上哪一件，都不会影响繁荣度。',
    CN_689: '怎么提高繁荣度',
    CN_690: '繁荣度',
    CN_691: '升级奖励',
    'CN_692 shelfHoldsMore': '每个花架多摆{0}束花',
    'CN_693 bunchBonus': '花束的{0}增加{1}%',
    'CN_694 recoveryBonus': '{0}恢复加快{1}%',
    CN_695: '繁荣度等级',
    'CN_704 orderBonus': '客人订单的{0}增加{1}%',
    'CN_705 shelfSellsFaster': '花架卖花的时间减少{0}%',
    'CN_706 suitProgress': '{0}/{1}',
    CN_739: '装饰',
    CN_740: '套装',
    CN_741: '点图片可以先试一试',
    CN_742: '点还没有的装饰，看看怎么得到它',
    CN_743: '收集进度',
    CN_744: '返回',
    CN_794: '繁荣度升级',
    'CN_795 upgradeReward': '升级奖励：{0}',
  }),
];
