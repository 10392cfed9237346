import type { FlowerMakerData } from '../../arranging/flowerMakerData';
import type { VaseData } from '../../book/vaseData';
import { Dictionary } from '../../framework/collections/dictionary';
import type { S_RANK_DAILY } from '../../net/messages';
import type { PersonalData } from '../../player/personalData';
import { BaseData } from '../../ui/mvc/baseData';
import { Mgr } from '../locator/mgr';
import { whole } from '../records/numbers';
import { DailyRankInfo } from '../records/rankInfo';
import type { UserInfo } from '../records/userInfo';
import { BagData } from './bagData';
import { CollectData } from './collectData';
import { CultivateData } from './cultivateData';
import { DailyRecordData } from './dailyRecordData';
import { ExchangeData } from './exchangeData';
import { FlowerRankData } from './flowerRankData';
import { GiftData } from './giftData';
import { HomeData } from './homeData';
import { laterModels } from './laterModels';
import { LoginRewardData } from './loginRewardData';
import { MailData } from './mailData';
import { PlantingShopData } from './plantingShopData';
import { RedPointData } from './redPointData';
import { TechnologyData } from './technologyData';
import { VideoShareData } from './videoShareData';
import { VIPData } from './vipData';

/** How a garden building opens. */
const BY_LEVEL = 0;
const BY_LEVEL_AND_TASK = 1;

/** The models of the core features, and a few facts that many features share. */
export class MainData extends BaseData {
  static override readonly NAME = 'MainData';

  /** What makes the features' models. Each feature puts its own here, before the session starts. */
  static readonly models = { ...laterModels };

  readonly RedPoint = new RedPointData();
  readonly Bag = new BagData();
  readonly Collect = new CollectData();
  readonly DailyRecord = new DailyRecordData();
  readonly FlowerRank = new FlowerRankData();
  readonly Gift = new GiftData();
  readonly Home = new HomeData();
  readonly LoginReward = new LoginRewardData();
  readonly Mail = new MailData();
  readonly PlantingShop = new PlantingShopData();
  readonly Recharge = MainData.models.Recharge();
  readonly Technology = new TechnologyData();
  readonly FlowerMaker = MainData.models.FlowerMaker() as FlowerMakerData;
  readonly HappyGame = MainData.models.HappyGame();
  readonly Person = MainData.models.Person() as PersonalData;
  readonly Cultivate = new CultivateData();
  readonly Order = MainData.models.Order();
  readonly Vase = MainData.models.Vase() as VaseData;
  readonly Friend = MainData.models.Friend();
  readonly Tree = MainData.models.Tree();
  readonly Exchange = new ExchangeData();
  readonly Trade = MainData.models.Trade();
  readonly Video = MainData.models.Video();
  readonly VIP = new VIPData();
  readonly VideoShare = new VideoShareData();
  readonly LimitTask = MainData.models.LimitTask();
  readonly Magic = MainData.models.Magic();

  /** The player has put the buttons of the main screen away. */
  IsHide = false;
  /** The main screen marks the vase book. */
  isShowVase = false;

  private readonly ranks = new Dictionary<DailyRankInfo>();
  private readonly otherPlayerCache = new Map<number, UserInfo>();
  private readonly friendIds = new Set<number>();
  private readonly buildingIds = new Set<number>();
  /** The rewards of the flower book's guide that were taken. */
  private readonly isGettedGuide = new Set<number>();

  constructor() {
    super(MainData.NAME);
  }

  parseDailyRank(message: S_RANK_DAILY): void {
    const rank = new DailyRankInfo();
    rank.setData(message);
    this.ranks.set(rank.Index, rank);
  }

  GetDailyRank(index: number): DailyRankInfo | undefined {
    return this.ranks.getValue(index);
  }

  /** The last summary of a player holds for all records about him. */
  AddPlayer(player: UserInfo): void {
    this.otherPlayerCache.set(player.Id, player);
  }

  GetPlayer(id: number): UserInfo | undefined {
    const { User } = Mgr.data;
    return id === User.UserId ? User.myUserInfo : this.otherPlayerCache.get(id);
  }

  ClearPlayers(): void {
    this.otherPlayerCache.clear();
  }

  AddFriend(id: number): void {
    this.friendIds.add(id);
  }

  IsFriend(id: number): boolean {
    return this.friendIds.has(id);
  }

  DeleteFriend(id: number): void {
    this.friendIds.delete(id);
  }

  ClearBuildingUnlock(): void {
    this.buildingIds.clear();
  }

  AddBuildingUnlock(id: number): void {
    this.buildingIds.add(id);
  }

  IsBuildingUnlock(id: number): boolean {
    return this.buildingIds.has(id);
  }

  /** Whether the building may be unlocked now. One that is paid for never opens by itself. */
  CanBuildingUnlock(id: number): boolean {
    const row = Mgr.cfg.getBuildingCfg(id);
    if (!row || Mgr.data.User.Level < row.unlockLevel) return false;
    if (row.type === BY_LEVEL_AND_TASK) return (Mgr.task.mainTask?.Id ?? 0) > whole(row.param);
    return row.type === BY_LEVEL;
  }

  ClearGuideReward(): void {
    this.isGettedGuide.clear();
  }

  AddGuideReward(id: number): void {
    this.isGettedGuide.add(id);
  }

  isGuideGetted(id: number): boolean {
    return this.isGettedGuide.has(id);
  }
}
