import { Config } from '../../../core/config/constants';
import { ItemInfo } from '../../../core/config/itemInfo';
import { Dictionary } from '../../../core/framework/collections/dictionary';
import { jsonMap } from '../../../core/framework/text/json';
import type {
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
import { ChrisLogInfo } from '../eventRecords';
import { mayPick } from './rules';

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

  GetCount(itemId: number): number {
    return this.treeInfo.get(itemId) ?? 0;
  }

  get IsEmpty(): boolean {
    return [...this.treeInfo.values()].every((count) => !count);
  }

  get CanSteal(): boolean {
    const rules = Config.ChrisCfg;
    return !this.IsEmpty && this.isAllowed && !!rules && mayPick(this.stealCounts, Mgr.data.User.UserId, rules);
  }

  AddMySteal(): void {
    const { UserId } = Mgr.data.User;
    this.stealCounts.set(UserId, (this.stealCounts.get(UserId) ?? 0) + 1);
  }

  AddErrorSteal(): void {
    this.isAllowed = false;
  }
}

/** The Christmas trees: the player's own, and those of his friends. */
export class ChrisData {
  /** The player's own tree is shown, not a friend's. */
  InHome = true;
  VisitFriendId = 0;
  readonly TreeMaterial = new Dictionary<number>();
  /** When the gift that grows was begun (ms), and how many are ready. */
  Time = 0;
  Times = 0;
  /** The event is to be explained. */
  Show = false;
  Logs: ChrisLogInfo[] = [];
  readonly Trees = new Dictionary<ChrisFriendInfo>();

  parseInfo(reply: S_GAME_CHRISTMAS): void {
    this.InHome = true;
    this.parseTree(reply);
    const { stealId, pointId1, pointId2, speedId } = Config.ChrisCfg;
    const { data } = Mgr;
    data.SetItem(stealId, reply.buyNum + reply.freeNum);
    data.SetItem(pointId1, reply.integral);
    data.SetItem(pointId2, reply.star);
    data.SetItem(speedId, reply.stick);
    this.setMaterials(reply.treeItems);
    this.Show = reply.state;
  }

  parseTreeReward(reply: S_GAME_CHRISTMAS_TREE_REWARD): void {
    this.parseTree(reply);
    this.setMaterials(reply.treeItems);
  }

  parseSpeedUp(reply: S_GAME_CHRISTMAS_SPEEDUP): void {
    this.parseTree(reply);
    Mgr.data.SetItem(Config.ChrisCfg.speedId, reply.stick);
  }

  private parseTree({ treeInfo, treeTime, decorateCount }: Omit<S_GAME_CHRISTMAS_SPEEDUP, 'num' | 'stick'>): void {
    this.TreeMaterial.clear();
    for (const [id, count] of treeInfo) this.TreeMaterial.set(id, count);
    this.Time = treeTime;
    this.Times = decorateCount;
  }

  /** One that isn't named is used up. */
  private setMaterials(counts: ReadonlyMap<number, number>): void {
    const all = new Map(this.materials.map((id) => [id, 0]));
    for (const [id, count] of counts) all.set(id, count);
    Mgr.data.SetItems(ItemInfo.createItemsI(all));
  }

  get materials(): number[] {
    const { mId1, mId2, mId3, mId4, mId5 } = Config.ChrisCfg;
    return [mId1, mId2, mId3, mId4, mId5];
  }

  /** Whether there is enough to make a star; it is asked whenever things came or went. */
  checkCompose(): void {
    const { combineCost = [] } = Config.ChrisCfg ?? {};
    const isEnough = combineCost.every(
      ({ entityID, value }) => Mgr.data.GetItemCount(Number(entityID)) >= Number(value),
    );
    Mgr.data.Main.RedPoint.SetRedPoint(RedPointType.CHRIS_COMPOSE, combineCost.length > 0 && isEnough);
    Mgr.data.Activity.dispatch(MainCmd.REDPOINT_CHRIS);
    Mgr.data.Activity.dispatch(ActivityCmd.CHRIS_UPDATE);
  }

  parseLog({ list, userInfo }: S_GAME_CHRISTMAS_LOG): void {
    this.Logs = list.map((line) => {
      const log = new ChrisLogInfo();
      log.setData(line);
      return log;
    });
    for (const user of userInfo) cachePlayer(user);
  }

  parseLogReward({ logId }: S_GAME_CHRISTMAS_LOG_REWARD): void {
    const log = logId && this.Logs.find(({ Id }) => Id === logId);
    if (log) log.IsGetted = true;
  }

  parseFriendList({ data, treeData }: S_GAME_CHRISTMAS_FRIEND): void {
    this.Trees.clear();
    for (const friend of data) {
      const user = new UserInfo();
      user.setDataF(friend);
      Mgr.data.Main.AddPlayer(user);
    }
    for (const tree of treeData) {
      const info = new ChrisFriendInfo();
      info.setData(tree);
      this.Trees.set(tree.userId, info);
    }
  }

  parseFriendSteal({ friendId, status }: S_GAME_CHRISTMAS_STEAL): void {
    const tree = this.getFriendTree(friendId);
    if (status) tree?.AddMySteal();
    else tree?.AddErrorSteal();
  }

  getFriendTree(userId: number): ChrisFriendInfo | undefined {
    return this.Trees.getValue(userId);
  }

  /** Those from whose trees something can be taken come first, and of them who was there longest ago. */
  get FriendIds(): number[] {
    const ids: number[] = [];
    this.Trees.forIn((id) => void ids.push(Number(id)));
    const rank = (id: number) => Number(!this.getFriendTree(id)?.CanSteal);
    const time = (id: number) => Mgr.data.Main.GetPlayer(id)?.Time ?? 0;
    return ids.sort((a, b) => a - b).sort((a, b) => rank(a) - rank(b) || time(a) - time(b));
  }
}
