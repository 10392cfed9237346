import { SettingId as S } from '../../src/core/config/settings';
import { LAST_GUIDE } from './guide';
import { diamond, exp, gold, itemMap, type Rows, water } from './rows';

/** The common settings, each in the form that its reader expects. A number waits for the feature that gives it a name. */
const common: Record<number, string | number> = {
  [S.Water]: '1,1',
  [S.WaterLimit]: 100,
  [S.VipWaterLimit]: 150,
  [S.VipExp]: 20,
  [S.Thefts]: 20,

  // Whoever wishes for a certain bunch pays a quarter more than those who pass by the shop.
  [S.CustomerGold]: 500,
  [S.CustomerExp]: 450,
  [S.VideoGold]: 2,
  [S.VideoFlower]: 2,
  [S.VideoArrangement]: 2,
  [S.OrderPause]: 30,
  [S.TrainPrice]: itemMap(diamond(5)),
  [S.TrainLevel]: 8,
  [S.Trains]: 8,
  [S.TrainPause]: 300,

  [S.ResearchSpeed]: '10,1',
  [S.FreeSeedOffers]: 2,
  [S.SeedOfferPrices]: JSON.stringify([5, 10, 20, 40].map((price) => JSON.parse(itemMap(diamond(price))))),
  [S.BreedingHelps]: 3,
  [S.StarLevels]: '[3,4,5,6,7]',
  [S.StarPrices]: '[20,40,80,120,200]',

  [S.RabbitPause]: 600_000,
  [S.RabbitsBeforeVideo]: 5,
  [S.RabbitHintLevel]: 5,

  [S.LastGuide]: LAST_GUIDE,
  [S.RenamePrice]: itemMap(diamond(100)),
  [S.BindReward]: itemMap(diamond(100)),
  [S.VipReward]: itemMap(diamond(30)),
  [S.InviteReward]: itemMap(diamond(50)),
  [S.SubscribeReward]: itemMap(diamond(20)),
  [S.DesktopReward]: itemMap(diamond(30)),

  [S.Friends]: 50,
  [S.InviteSlots]: 10,
  [S.StallOffer]: '1,20',
  [S.StallLock]: itemMap(diamond(10)),
  [S.TradePrices]: JSON.stringify([500, 1000, 2000, 4000].map((price) => JSON.parse(itemMap(gold(price))))),

  // Nobody is offered videos while he is still being led.
  [S.FlowerBonusLevel]: 5,
  [S.VaseBonusLevel]: 5,
  [S.VideoWeight]: 100,
  [S.ShareWeight]: 0,

  [S.GuildNameLength]: 7,
  [S.NameLength]: 7,
  [S.GuildRankLength]: 4,
  [S.GuildConditionLength]: 60,
  [S.GuildNoticeLength]: 100,
  [S.ChatMessages]: 100,
  [S.ChatLength]: 60,
  [S.CoveredWords]: '客服,官方,管理员',
  [S.PictureHosts]: 'qlogo.cn,douyinpic.com',

  [S.LeagueHour]: 3600,
  [S.LeagueMapColumns]: 3,

  [S.FirstNotice]: 5000,
  [S.NextNotice]: 60_000,
  [S.NoticeSpeed]: 150,
  [S.TaskSlide]: 300,
  [S.TaskStay]: 2000,

  [S.BoxPlaces]: JSON.stringify(
    Object.fromEntries([1, 2, 3, 4].map((box) => [box, JSON.parse(itemMap(diamond(box * 10)))])),
  ),
  [S.BoxRefresh]: itemMap(diamond(5)),
};

export const settingRows: Rows = {
  CommonConfig: Object.entries(common).map(([id, param]) => ({ id: Number(id), param: String(param) })),

  // The features that keep their settings in a single row
  OrderChallenge: [
    {
      id: 1,
      // The first challenge comes with the fifth order of a day, the second with the fifteenth.
      challengingCondition: [5, 15],
      guaranteedCondition: 2,
      guaranteedRewards: [gold(100), exp(20)],
      durationTime: 600,
      onceMore: [diamond(30)],
      orderMax: 10,
      flowerSection: [3, 6, 10],
      flowerNum: [4, 6, 9],
      multipleSection: [3, 6, 10],
      rewardMultiple: [2, 3, 4],
      probabilitySection: [3, 6, 10],
      probability: [60, 30, 10],
    },
  ],
  ValleyWish: [{ id: 1, cdTime: 14_400, waterRewards: [water(10)], num: 4 }],
  GuildOthers: [
    {
      indexId: 1,
      createCostItems: [diamond(200)],
      leaveCd: 3600,
      applyLimit: 10,
      changeNameCost: [diamond(100)],
      donateNum: 3,
      acquiringNum: 3,
      acquiringCommitNum: 5,
      acquiringCellMinNum: 5,
      acquiringCellMaxNum: 50,
      upgradeTime: 1800,
      diamondCost: 10,
      diamondSpeedUpNum: 3,
      shareGetNum: 5,
      orderCommitInit: 5,
      orderCellCommit: 3,
      orderCommitBuyCost: [diamond(10)],
      orderCommitBuyLimit: 5,
      orderCommitCost: [diamond(8)],
      orderCdTime: 1800,
      orderCdSpeedUp: '10,5',
      activityDonate: 10,
      activityOrder: 5,
      guildPlantCost: [gold(500)],
      guildPlantTime: 1200,
      shopRefreshCount: 1,
      shopRefreshCost: [diamond(10)],
      guildElectionTime: 1800,
    },
  ],
};
