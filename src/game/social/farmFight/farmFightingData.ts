import { Config } from '../../../core/config/constants';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { Cfg } from '../../../core/config/tables';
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
import { filled } from '../../../core/session/records/filled';
import { OrderInfo } from '../../../core/session/records/orderInfo';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import { FarmFightBoxInfo, FarmFightLogInfo, FarmFightPersonInfo } from './records';

/** What became of a cart for the player. */
export const Settled = { lost: 0, won: 1 } as const;

/** The player has all of a price. He hears nothing of what is short. */
export const hasAll = (costs: readonly CfgItem[]): boolean => costs.every((cost) => Mgr.data.isEnough(cost));

/** The farm fight: the carts of all players that are known, and what the player has for it. */
export class FarmFightingData {
  /** Whose field is shown. */
  visitId = 0;
  /** The field is open. */
  isInFarm = false;
  /** The screen that opens again when the player comes home from another field; 0 for none. */
  returnsTo = 0;
  /** Whose field was asked for; 0 when nobody is on his way. */
  goingTo = 0;

  level = 0;
  /** Workers, and how many of them are on carts. */
  count = 0;
  usedCount = 0;
  power = 0;
  /** How often power was bought, and carts were refreshed for money. */
  buyTimes = 0;
  freshTimes = 0;
  /** When a video may refresh the carts again. */
  freshEndTime = 0;

  /** The carts on which the player has workers: copies, which keep what they tell. */
  readonly myWorkingBoxs: FarmFightBoxInfo[] = [];
  /** What became of carts and wasn't told yet, by the server's key. */
  readonly waitingGetData = new Map<string, OrderInfo>();
  /** The keys of all that was told. */
  readonly told = new Set<string>();
  /** When the player called workers back (server ms), by owner and place of the cart. */
  readonly calledBack = new Map<string, number>();

  logs: FarmFightLogInfo[] = [];
  nearbyIds: number[] = [];
  badIds: number[] = [];
  /** When the list changes by itself, and until when the player can't change it. */
  listFreshTime = 0;
  listFreshCD = 0;

  private readonly people = new Map<number, FarmFightPersonInfo>();

  get isInHome(): boolean {
    return this.visitId === Mgr.data.User.userId;
  }

  /** One of the player's places has no cart, or one that stands still. */
  get canFresh(): boolean {
    const { userId } = Mgr.data.User;
    const places = Array.from({ length: Config.farmFightOtherCfg.boxMax }, (_, i) => this.getBox(userId, i + 1));
    return places.some((cart) => !cart?.isMove);
  }

  // Carts

  getBox(ownerId: number, index: number): FarmFightBoxInfo | undefined {
    return this.people.get(ownerId)?.getBox(index);
  }

  setBox(box: Box): void {
    let owner = this.people.get(box.userId);
    if (!owner) this.people.set(box.userId, (owner = new FarmFightPersonInfo()));
    owner.setBox(box);
    const copy = filled(FarmFightBoxInfo, box);
    if (copy.myCount > 0) this.addWorking(copy);
    else this.removeWorking(box.userId, box.indexId);
  }

  removeBox(ownerId: number, index: number): void {
    this.people.get(ownerId)?.removeBox(index);
    this.removeWorking(ownerId, index);
  }

  addWorking(cart: FarmFightBoxInfo): void {
    const place = this.workingPlace(cart.masterId, cart.indexId);
    if (place < 0) this.myWorkingBoxs.push(cart);
    else this.myWorkingBoxs[place] = cart;
  }

  removeWorking(ownerId: number, index: number): void {
    const place = this.workingPlace(ownerId, index);
    if (place >= 0) this.myWorkingBoxs.splice(place, 1);
  }

  /** The place of the cart that the player robs of somebody; -1 when he robs none. */
  isRobing(ownerId: number): number {
    const { userId } = Mgr.data.User;
    const cart = this.myWorkingBoxs.find(({ masterId, otherId }) => masterId === ownerId && otherId === userId);
    return cart?.indexId ?? -1;
  }

  /** The player has sent workers to a cart, or called them back. */
  parseFight({ info, physical }: S_FLOWER_WAR_FIGHT): void {
    this.power = physical;
    if (!info) return;
    const count = () => this.getBox(info.userId, info.indexId)?.myCount ?? 0;
    const before = count();
    this.setBox(info);
    this.usedCount += count() - before;
  }

  /** A cart has reached an end. The power of the side that didn't set its speed comes back. */
  dropBox(cart: FarmFightBoxInfo): void {
    this.usedCount -= cart.myCount;
    if (cart.myPower && cart.isMine !== cart.isMasterDirection) this.power++;
    this.removeBox(cart.masterId, cart.indexId);
  }

  // What the server tells

  parseInfo(reply: S_FLOWER_WAR_V2): void {
    // A field that the player visits stays in sight.
    for (const id of this.people.keys()) if (id !== this.visitId || this.isInHome) this.people.delete(id);
    this.myWorkingBoxs.length = 0;
    this.level = reply.info?.level ?? 0;
    this.count = reply.info?.num ?? 0;
    this.usedCount = reply.info?.usedNum ?? 0;
    this.power = reply.info?.physical ?? 0;
    reply.userList.forEach(cachePlayer);
    for (const box of [...reply.boxList, ...reply.robList]) this.setBox(box);
    this.buyTimes = reply.buyCount;
    this.freshTimes = reply.refreshCount;
    this.freshEndTime = reply.videoCd;
    for (const { index, name, items } of reply.settlementList) {
      this.parseWaiting(index, items.size > 0 ? Settled.won : Settled.lost, name, items);
    }
  }

  parseLog({ list, userList }: S_FLOWER_WAR_LOG): void {
    userList.forEach(cachePlayer);
    this.logs = list.map((line) => filled(FarmFightLogInfo, line));
  }

  parseList(reply: S_FLOWER_WAR_FIGHT_LIST): void {
    this.parseList2(reply);
    this.badIds = this.takeFields(reply.enemy);
  }

  /** Only the neighbours have changed. */
  parseList2(reply: S_FLOWER_WAR_REFRESH_ADJACENT_LIST): void {
    reply.userList.forEach(cachePlayer);
    this.listFreshTime = reply.autoRefreshTime;
    this.listFreshCD = reply.refreshTime;
    this.nearbyIds = this.takeFields(reply.adjacent);
  }

  private takeFields(fields: ReadonlyMap<number, MultBox>): number[] {
    for (const { boxList } of fields.values()) for (const box of boxList) this.setBox(box);
    return [...fields.keys()];
  }

  // What became of carts

  parseWaiting(key: string, type: number, name: string, items: ReadonlyMap<number, number>): void {
    const news = this.waitingGetData.get(key) ?? OrderInfo.create();
    Object.assign(news, { type, name, reward: ItemInfo.createItemsI(items) });
    this.waitingGetData.set(key, news);
  }

  /** The rewards that can be claimed. */
  getWaitingKeys(): string[] {
    return [...this.waitingGetData].filter(([, { type }]) => type === Settled.won).map(([key]) => key);
  }

  /** What the player hasn't heard yet, lost carts first. Of several that he has lost meanwhile he hears of the last. */
  nextNews(): OrderInfo | undefined {
    const news = [...this.waitingGetData].filter(([key]) => !this.told.has(key));
    const lost = news.filter(([, { type }]) => type === Settled.lost);
    const next = lost.length > 0 ? lost : news.slice(0, 1);
    for (const [key] of next) this.told.add(key);
    return next.at(-1)?.[1];
  }

  removeWaiting(key: string): void {
    this.waitingGetData.delete(key);
  }

  clearWaiting(): void {
    this.waitingGetData.clear();
  }

  // How the yard grows

  /** What the next level costs; nothing after the last one. */
  get nextLevel(): Cfg<'FlowerWar'> | undefined {
    return Mgr.cfg.row('FlowerWar', this.level + 1);
  }
  /** What the next worker costs, whether there is room for him or not. */
  get nextWorker(): Cfg<'FlowerWarRecruit'> | undefined {
    return Mgr.cfg.row('FlowerWarRecruit', this.count + 1);
  }

  /** The level allows more workers. */
  get hasRoom(): boolean {
    return this.count < this.recruitLimit;
  }
  get recruitLimit(): number {
    return Mgr.cfg.row('FlowerWar', this.level)?.recruitLimit ?? 0;
  }

  checkRedPoint(): void {
    const { nextLevel, nextWorker, hasRoom } = this;
    const { RedPoint } = Mgr.data.Main;
    RedPoint.setRedPoint(RedPointType.FF_UPGRADE, !!nextLevel && hasAll(nextLevel.costItems));
    RedPoint.setRedPoint(RedPointType.FF_RECRUIT, hasRoom && !!nextWorker && hasAll(nextWorker.costItems));
  }

  private workingPlace(ownerId: number, index: number): number {
    return this.myWorkingBoxs.findIndex(({ masterId, indexId }) => masterId === ownerId && indexId === index);
  }
}
