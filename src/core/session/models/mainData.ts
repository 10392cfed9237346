import type { S_RANK_DAILY } from '../../net/messages';
import { BaseData } from '../../ui/mvc/baseData';
import { makeAll, makersOf } from '../features';
import { Mgr } from '../locator/mgr';
import { filled } from '../records/filled';
import { whole } from '../records/numbers';
import { DailyRankInfo } from '../records/rankInfo';
import type { UserInfo } from '../records/userInfo';
import { BagData } from './bagData';
import { RedPointData } from './redPointData';

/** How a garden building opens. */
const BY_LEVEL = 0;
const BY_LEVEL_AND_TASK = 1;

/** The models of the features, which add them here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface Models {}

const Base = BaseData as unknown as new (name: string) => BaseData & Models;

/** The models of the core features, and a few facts that many features share. */
export class MainData extends Base {
  static readonly NAME = 'MainData';

  readonly RedPoint = new RedPointData();
  readonly Bag = new BagData();
  /** Nothing is kept about pets. */
  readonly Pet = {};

  /** The player has put the buttons of the main screen away. */
  isHide = false;
  /** The main screen marks the vase book. */
  isShowVase = false;

  private readonly ranks = new Map<number, DailyRankInfo>();
  private readonly otherPlayerCache = new Map<number, UserInfo>();
  private readonly friendIds = new Set<number>();
  private readonly buildingIds = new Set<number>();
  /** The rewards of the flower book's guide that were taken. */
  private readonly takenGuides = new Set<number>();

  constructor() {
    super(MainData.NAME);
    Object.assign(this, makeAll(makersOf('models')));
  }

  parseDailyRank(message: S_RANK_DAILY): void {
    const rank = filled(DailyRankInfo, message);
    this.ranks.set(rank.index, rank);
  }

  getDailyRank(index: number): DailyRankInfo | undefined {
    return this.ranks.get(index);
  }

  /** The last summary of a player holds for all records about him. */
  addPlayer(player: UserInfo): void {
    this.otherPlayerCache.set(player.id, player);
  }

  getPlayer(id: number): UserInfo | undefined {
    const { User } = Mgr.data;
    return id === User.userId ? User.myUserInfo : this.otherPlayerCache.get(id);
  }

  clearPlayers(): void {
    this.otherPlayerCache.clear();
  }

  addFriend(id: number): void {
    this.friendIds.add(id);
  }

  isFriend(id: number): boolean {
    return this.friendIds.has(id);
  }

  deleteFriend(id: number): void {
    this.friendIds.delete(id);
  }

  clearBuildingUnlock(): void {
    this.buildingIds.clear();
  }

  addBuildingUnlock(id: number): void {
    this.buildingIds.add(id);
  }

  isBuildingUnlock(id: number): boolean {
    return this.buildingIds.has(id);
  }

  /** Whether the building may be unlocked now. One that is paid for never opens by itself. */
  canBuildingUnlock(id: number): boolean {
    const row = Mgr.cfg.row('Buildding', id);
    if (!row || Mgr.data.User.level < row.unlockLevel) return false;
    if (row.type === BY_LEVEL_AND_TASK) return Mgr.task.isPast(whole(row.param));
    return row.type === BY_LEVEL;
  }

  clearGuideReward(): void {
    this.takenGuides.clear();
  }

  addGuideReward(id: number): void {
    this.takenGuides.add(id);
  }

  isGuideTaken(id: number): boolean {
    return this.takenGuides.has(id);
  }
}
