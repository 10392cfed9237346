import { Config } from '../../../core/config/constants';
import { ItemInfo } from '../../../core/config/itemInfo';
import { jsonMap } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type {
  christmas,
  S_GAME_CHRISTMAS,
  S_GAME_CHRISTMAS_FRIEND,
  S_GAME_CHRISTMAS_LOG,
  S_GAME_CHRISTMAS_LOG_REWARD,
  S_GAME_CHRISTMAS_SPEEDUP,
  S_GAME_CHRISTMAS_STEAL,
  S_GAME_CHRISTMAS_TREE_REWARD,
  TREE,
} from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { UserInfo } from '../../../core/session/records/userInfo';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { mayPick, periodsSince } from './rules';

/** What a friend did at the Christmas tree. */
export class ChrisLogInfo {
  id = '';
  friendId = 0;
  isTaken = false;
  time = 0;

  setData(line: christmas.LOG): void {
    this.id = line.logId;
    this.friendId = line.userId;
    this.isTaken = line.status === 1;
    this.time = line.time;
  }
}

/** The tree of a friend. */
export class ChrisFriendInfo {
  /** Who took something, and how often. */
  readonly stealCounts = new Map<number, number>();
  readonly treeInfo = new Map<number, number>();
  /** The server hasn't refused yet. */
  private isAllowed = true;

  setData(tree: TREE): void {
    for (const [id, count] of tree.stealUIds) this.stealCounts.set(id, count);
    for (const [id, count] of Object.entries(jsonMap(tree.treeInfo))) this.treeInfo.set(Number(id), Number(count));
  }

  getCount(itemId: number): number {
    return this.treeInfo.get(itemId) ?? 0;
  }

  get isEmpty(): boolean {
    return [...this.treeInfo.values()].every((count) => !count);
  }

  get canSteal(): boolean {
    const rules = Config.ChrisCfg;
    return !this.isEmpty && this.isAllowed && !!rules && mayPick(this.stealCounts, Mgr.data.User.userId, rules);
  }

  addMySteal(): void {
    const { userId } = Mgr.data.User;
    this.stealCounts.set(userId, (this.stealCounts.get(userId) ?? 0) + 1);
  }

  addErrorSteal(): void {
    this.isAllowed = false;
  }
}

/** The Christmas trees: the player's own, and those of his friends. */
export class ChrisData {
  /** The player's own tree is shown, not a friend's. */
  inHome = true;
  visitFriendId = 0;
  readonly treeMaterial = new Map<number, number>();
  /** When the gift that grows was begun (ms), and how many are ready. */
  time = 0;
  times = 0;
  /** The event is to be explained. */
  show = false;
  logs: ChrisLogInfo[] = [];
  readonly trees = new Map<number, ChrisFriendInfo>();

  parseInfo(reply: S_GAME_CHRISTMAS): void {
    this.parseTree(reply);
    const { stealId, pointId1, pointId2, speedId } = Config.ChrisCfg;
    const { data } = Mgr;
    data.setItem(stealId, reply.buyNum + reply.freeNum);
    data.setItem(pointId1, reply.integral);
    data.setItem(pointId2, reply.star);
    data.setItem(speedId, reply.stick);
    this.setMaterials(reply.treeItems);
    this.show = reply.state;
  }

  parseTreeReward(reply: S_GAME_CHRISTMAS_TREE_REWARD): void {
    this.parseTree(reply);
    this.setMaterials(reply.treeItems);
  }

  parseSpeedUp(reply: S_GAME_CHRISTMAS_SPEEDUP): void {
    this.parseTree(reply);
    Mgr.data.setItem(Config.ChrisCfg.speedId, reply.stick);
  }

  private parseTree({ treeInfo, treeTime, decorateCount }: Omit<S_GAME_CHRISTMAS_SPEEDUP, 'num' | 'stick'>): void {
    this.treeMaterial.clear();
    for (const [id, count] of treeInfo) this.treeMaterial.set(id, count);
    this.time = treeTime;
    this.times = decorateCount;
  }

  /** Gifts grow while nobody looks. Answers whether any did: which ones, only the server knows. */
  grow(): boolean {
    const { giftTime } = Config.ChrisCfg;
    const grown = periodsSince(this.time, serverTime(), giftTime);
    this.times += grown;
    this.time += grown * giftTime * 1000;
    return grown > 0;
  }

  /** One that isn't named is used up. */
  private setMaterials(counts: ReadonlyMap<number, number>): void {
    const all = new Map(this.materials.map((id) => [id, 0]));
    for (const [id, count] of counts) all.set(id, count);
    Mgr.data.setItems(ItemInfo.createItemsI(all));
  }

  get materials(): number[] {
    const { mId1, mId2, mId3, mId4, mId5 } = Config.ChrisCfg;
    return [mId1, mId2, mId3, mId4, mId5];
  }

  /** Whether there is enough to make a star; it is asked whenever things came or went. */
  checkCompose(): void {
    const { combineCost = [] } = Config.ChrisCfg ?? {};
    const isEnough = combineCost.every(
      ({ entityID, value }) => Mgr.data.getItemCount(Number(entityID)) >= Number(value),
    );
    Mgr.data.Main.RedPoint.setRedPoint(RedPointType.CHRIS_COMPOSE, combineCost.length > 0 && isEnough);
    Mgr.data.Activity.dispatch(MainCmd.REDPOINT_CHRIS);
    Mgr.data.Activity.dispatch(ActivityCmd.CHRIS_UPDATE);
  }

  parseLog({ list, userInfo }: S_GAME_CHRISTMAS_LOG): void {
    this.logs = list.map((line) => {
      const log = new ChrisLogInfo();
      log.setData(line);
      return log;
    });
    for (const user of userInfo) cachePlayer(user);
  }

  parseLogReward({ logId }: S_GAME_CHRISTMAS_LOG_REWARD): void {
    const log = logId && this.logs.find(({ id }) => id === logId);
    if (log) log.isTaken = true;
  }

  parseFriendList({ data, treeData }: S_GAME_CHRISTMAS_FRIEND): void {
    this.trees.clear();
    for (const friend of data) {
      const user = new UserInfo();
      user.setData(friend);
      Mgr.data.Main.addPlayer(user);
    }
    for (const tree of treeData) {
      const info = new ChrisFriendInfo();
      info.setData(tree);
      this.trees.set(tree.userId, info);
    }
  }

  parseFriendSteal({ friendId, status }: S_GAME_CHRISTMAS_STEAL): void {
    const tree = this.getFriendTree(friendId);
    if (status) tree?.addMySteal();
    else tree?.addErrorSteal();
  }

  getFriendTree(userId: number): ChrisFriendInfo | undefined {
    return this.trees.get(userId);
  }

  /** Those from whose trees something can be taken come first, and of them who was there longest ago. */
  get friendIds(): number[] {
    const rank = (id: number) => Number(!this.getFriendTree(id)?.canSteal);
    const time = (id: number) => Mgr.data.Main.getPlayer(id)?.time ?? 0;
    return [...this.trees.keys()].sort((a, b) => rank(a) - rank(b) || time(a) - time(b) || a - b);
  }
}
