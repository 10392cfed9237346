import { Config } from '../../../core/config/constants';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { CfgItem } from '../../../core/config/tables/cells';
import type {
  Box,
  MultBox,
  S_FLOWER_WAR_FIGHT,
  S_FLOWER_WAR_FIGHT_LIST,
  S_FLOWER_WAR_LOG,
  S_FLOWER_WAR_REFRESH_ADJACENT_LIST,
  S_FLOWER_WAR_V2,
} from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { FarmFightBoxInfo, FarmFightLogInfo, FarmFightPersonInfo } from './records';

/** Where a visit to another field began. */
export const GoType = { none: 0, info: 1, log: 2, list: 3 } as const;

/** What became of a cart for the player. */
export const Settled = { lost: 0, won: 1 } as const;

/** The player's own workers on a cart, whichever side he is on. */
function ownCount(cart: FarmFightBoxInfo | undefined): number {
  const { UserId } = Mgr.data.User;
  if (cart?.masterId === UserId) return cart.masterCount;
  return cart?.otherId === UserId ? cart.otherCount : 0;
}

const canPay = (costs: readonly CfgItem[]): boolean => costs.every((cost) => Mgr.data.IsEnough(cost));

/** The farm fight: the carts of all players that are known, and what the player has for it. */
export class FarmFightingData {
  /** Whose field is shown. */
  visitId = 0;
  /** The field is open. */
  IsInFarm = false;
  GoType: number = GoType.none;
  /** Whose field was asked for; 0 when nobody is on his way. */
  goingTo = 0;

  Level = 0;
  /** Workers, and how many of them are on carts. */
  Count = 0;
  UsedCount = 0;
  Power = 0;
  /** How often power was bought, and carts were refreshed for money. */
  BuyTimes = 0;
  FreshTimes = 0;
  /** When a video may refresh the carts again. */
  FreshEndTime = 0;

  /** The carts on which the player has workers: copies, which keep what they tell. */
  readonly myWorkingBoxs: FarmFightBoxInfo[] = [];
  /** What became of carts and wasn't told yet, by the server's key. */
  readonly waitingGetData = new Map<string, OrderInfo>();
  /** The keys of all that was told. */
  readonly told = new Set<string>();

  Logs: FarmFightLogInfo[] = [];
  nearbyIds: number[] = [];
  badIds: number[] = [];
  /** When the list changes by itself, and until when the player can't change it. */
  ListFreshTime = 0;
  ListFreshCD = 0;

  private readonly people = new Map<number, FarmFightPersonInfo>();

  get IsInHome(): boolean {
    return this.visitId === Mgr.data.User.UserId;
  }

  /** One of the player's places has no cart, or one that stands still. */
  get CanFresh(): boolean {
    const { UserId } = Mgr.data.User;
    const places = Array.from({ length: Config.farmFightOtherCfg.boxMax }, (_, i) => this.GetBox(UserId, i + 1));
    return places.some((cart) => !cart?.IsMove);
  }

  // Carts

  GetBox(ownerId: number, index: number): FarmFightBoxInfo | undefined {
    return this.people.get(ownerId)?.GetBox(index);
  }

  SetBox(box: Box): void {
    let owner = this.people.get(box.userId);
    if (!owner) this.people.set(box.userId, (owner = new FarmFightPersonInfo()));
    owner.SetBox(box);
    const copy = new FarmFightBoxInfo();
    copy.setData(box);
    if (ownCount(copy) > 0) this.AddWorking(copy);
    else this.RemoveWorking(box.userId, box.indexId);
  }

  RemoveBox(ownerId: number, index: number): void {
    this.people.get(ownerId)?.RemoveBox(index);
    this.RemoveWorking(ownerId, index);
  }

  AddWorking(cart: FarmFightBoxInfo): void {
    const place = this.workingPlace(cart.masterId, cart.IndexId);
    if (place < 0) this.myWorkingBoxs.push(cart);
    else this.myWorkingBoxs[place] = cart;
  }

  RemoveWorking(ownerId: number, index: number): void {
    const place = this.workingPlace(ownerId, index);
    if (place >= 0) this.myWorkingBoxs.splice(place, 1);
  }

  /** The place of the cart that the player robs of somebody; -1 when he robs none. */
  IsRobing(ownerId: number): number {
    const { UserId } = Mgr.data.User;
    const cart = this.myWorkingBoxs.find(({ masterId, otherId }) => masterId === ownerId && otherId === UserId);
    return cart?.IndexId ?? -1;
  }

  /** The player has sent workers to a cart, or called them back. */
  parseFight({ info, physical }: S_FLOWER_WAR_FIGHT): void {
    this.Power = physical;
    if (!info) return;
    const before = ownCount(this.GetBox(info.userId, info.indexId));
    this.SetBox(info);
    this.UsedCount += ownCount(this.GetBox(info.userId, info.indexId)) - before;
  }

  /** A cart has reached an end. The power of the side that didn't set its speed comes back. */
  dropBox(cart: FarmFightBoxInfo): void {
    const { UserId } = Mgr.data.User;
    this.UsedCount -= ownCount(cart);
    const isWasted = cart.IsMasterDirection
      ? cart.otherId === UserId && cart.otherPower
      : cart.masterId === UserId && cart.masterPower;
    if (isWasted) this.Power++;
    this.RemoveBox(cart.masterId, cart.IndexId);
  }

  // What the server tells

  parseInfo(reply: S_FLOWER_WAR_V2): void {
    // A field that the player visits stays in sight.
    for (const id of this.people.keys()) if (id !== this.visitId || this.IsInHome) this.people.delete(id);
    this.myWorkingBoxs.length = 0;
    this.Level = reply.info?.level ?? 0;
    this.Count = reply.info?.num ?? 0;
    this.UsedCount = reply.info?.usedNum ?? 0;
    this.Power = reply.info?.physical ?? 0;
    reply.userList.forEach(cachePlayer);
    for (const box of [...reply.boxList, ...reply.robList]) this.SetBox(box);
    this.BuyTimes = reply.buyCount;
    this.FreshTimes = reply.refreshCount;
    this.FreshEndTime = reply.videoCd;
    for (const { index, name, items } of reply.settlementList) {
      this.parseWaiting(index, items.size > 0 ? Settled.won : Settled.lost, name, items);
    }
  }

  parseLog({ list, userList }: S_FLOWER_WAR_LOG): void {
    userList.forEach(cachePlayer);
    this.Logs = list.map((line) => {
      const info = new FarmFightLogInfo();
      info.setData(line);
      return info;
    });
  }

  parseList(reply: S_FLOWER_WAR_FIGHT_LIST): void {
    this.parseList2(reply);
    this.badIds = this.takeFields(reply.enemy);
  }

  /** Only the neighbours have changed. */
  parseList2(reply: S_FLOWER_WAR_REFRESH_ADJACENT_LIST): void {
    reply.userList.forEach(cachePlayer);
    this.ListFreshTime = reply.autoRefreshTime;
    this.ListFreshCD = reply.refreshTime;
    this.nearbyIds = this.takeFields(reply.adjacent);
  }

  private takeFields(fields: ReadonlyMap<number, MultBox>): number[] {
    for (const { boxList } of fields.values()) for (const box of boxList) this.SetBox(box);
    return [...fields.keys()];
  }

  // What became of carts

  parseWaiting(key: string, type: number, name: string, items: ReadonlyMap<number, number>): void {
    const news = this.waitingGetData.get(key) ?? OrderInfo.create();
    Object.assign(news, { Type: type, Name: name, Reward: ItemInfo.createItemsI(items) });
    this.waitingGetData.set(key, news);
  }

  /** The rewards that can be claimed. */
  getWaitingKeys(): string[] {
    return [...this.waitingGetData].filter(([, { Type }]) => Type === Settled.won).map(([key]) => key);
  }

  /** What the player hasn't heard yet, lost carts first. */
  nextNews(): OrderInfo | undefined {
    const news = [...this.waitingGetData].filter(([key]) => !this.told.has(key));
    const [key, first] = news.sort(([, a], [, b]) => a.Type - b.Type)[0] ?? [];
    if (key !== undefined) this.told.add(key);
    return first;
  }

  removeWaiting(key: string): void {
    this.waitingGetData.delete(key);
  }

  clearWaiting(): void {
    this.waitingGetData.clear();
  }

  // Red points

  checkRedPoint(): void {
    const { cfg, data } = Mgr;
    const level = cfg.row('FlowerWar', this.Level + 1);
    const worker = this.hasRoom ? cfg.row('FlowerWarRecruit', this.Count + 1) : undefined;
    data.Main.RedPoint.SetRedPoint(RedPointType.FF_UPGRADE, !!level && canPay(level.costItems));
    data.Main.RedPoint.SetRedPoint(RedPointType.FF_RECRUIT, !!worker && canPay(worker.costItems));
  }

  /** The level allows more workers. */
  get hasRoom(): boolean {
    return this.Count < this.recruitLimit;
  }
  get recruitLimit(): number {
    return Mgr.cfg.row('FlowerWar', this.Level)?.recruitLimit ?? 0;
  }

  private workingPlace(ownerId: number, index: number): number {
    return this.myWorkingBoxs.findIndex(({ masterId, IndexId }) => masterId === ownerId && IndexId === index);
  }
}
