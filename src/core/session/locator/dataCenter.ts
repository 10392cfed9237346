import type { CommonActivityData } from '../../../game/commerce/offers/commonActivityData';
import type { ActivityData } from '../../../game/events/activityData';
import type { SceneData } from '../../../game/farm/sceneData';
import type { GuildData } from '../../../game/guild/guildData';
import type { GuideData } from '../../../game/progression/guide/guideData';
import { DressAttType, FixedItemId, ItemKind, isUnique } from '../../config/ids';
import type { ItemInfo } from '../../config/itemInfo';
import type { CfgItem } from '../../config/tables/cells';
import { SingletonUtil } from '../../framework/pools/singleton';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { Words } from '../../framework/text/words';
import { serverTime } from '../../framework/time/serverTime';
import { Msg } from '../../platform/prompt/msg';
import { TA_ReportEvent } from '../../platform/reports';
import { AppFacade } from '../../ui/mvc/appFacade';
import type { BaseData } from '../../ui/mvc/baseData';
import { ModuleId } from '../../ui/screen/moduleId';
import { makeAll, makersOf } from '../features';
import { itemPlace } from '../items/itemPlaces';
import { arrangementFactor, arrangementPrice } from '../items/prices';
import { BagType } from '../models/bagData';
import type { MainData } from '../models/mainData';
import type { UserData } from '../player/userData';
import { whole } from '../records/numbers';
import { setting } from '../records/setting';
import { Mgr } from './mgr';

/** Items whose every change is reported. */
const flows: Record<number, string | undefined> = {
  [FixedItemId.SpeedUp]: TA_ReportEvent.speed_flow,
  [FixedItemId.Coupon]: TA_ReportEvent.coupon_flow,
};

/** The data hubs by name. Features bring them. */
export interface Hubs {
  MainData: MainData;
  SceneData: SceneData;
  UserData: UserData;
  CommonActivityData: CommonActivityData;
  GuildData: GuildData;
  ActivityData: ActivityData;
  GuideData: GuideData;
}

/** The data hubs, and the amounts of all items wherever they are kept. */
export class DataCenter {
  private readonly hubs = new Map<string, BaseData>();

  static get me(): DataCenter {
    return SingletonUtil.getSingleton(DataCenter);
  }

  registerCore(): void {
    for (const hub of Object.values(makeAll(makersOf('hubs')))) AppFacade.me.registerProxy(hub as BaseData);
  }

  get Main(): MainData {
    return this.hub('MainData');
  }
  get User(): UserData {
    return this.hub('UserData');
  }
  get Scene(): SceneData {
    return this.hub('SceneData');
  }
  get CommonActivity(): CommonActivityData {
    return this.hub('CommonActivityData');
  }
  get Guild(): GuildData {
    return this.hub('GuildData');
  }
  get Activity(): ActivityData {
    return this.hub('ActivityData');
  }
  get guide(): GuideData {
    return this.hub('GuideData');
  }

  // Amounts

  getItemCount(id: number): number {
    return id ? (itemPlace(id, 'count')?.(id) ?? 0) : 0;
  }

  getItemTime(id: number): number {
    return id ? (itemPlace(id, 'time')?.(id) ?? 0) : 0;
  }

  /** Diamonds, gold and experience only change when the server tells their total. */
  addItem(id: number, count: number, time = 0): void {
    if (!id || !count) return;
    this.reportFlow(id, count, 'get');
    if (id > 0) itemPlace(id, 'add')?.(id, count, time);
  }

  removeItem(id: number, count: number): void {
    if (!id || !count) return;
    this.reportFlow(id, count, 'cost');
    if (id > 0) itemPlace(id, 'remove')?.(id, count);
  }

  /** Takes the total that the server tells. */
  setItem(id: number, total: number, time = 0): void {
    if (id && Mgr.cfg.row('Item', id)) itemPlace(id, 'set')?.(id, total, time);
  }

  addItems(items: readonly ItemInfo[], time = 0): void {
    for (const { id, count } of items) this.addItem(id, count, time);
  }

  removeItems(items: readonly ItemInfo[]): void {
    for (const { id, count } of items) this.removeItem(id, count);
  }

  setItems(items: readonly ItemInfo[]): void {
    for (const { id, count, time } of items) this.setItem(id, count, time);
  }

  // Checks

  /** Whether the player owns a decoration, a vase or the flower of a card. */
  isOwned(id: number): boolean {
    const { Bag } = this.Main;
    const kind = Mgr.cfg.row('Item', id)?.type;
    if (kind === ItemKind.Dress) return Bag.getBagDataCount(BagType.DRESS, id) > 0;
    if (kind === ItemKind.FlowerCard) return Bag.isFlowerCardUnlock(id);
    return kind === ItemKind.Vase && Bag.isVaseUnlocked(id);
  }

  /** Things that are owned once only have to be there. */
  canUnlock(cell: CfgItem, isPrompt = false): boolean {
    if (!cell.entityID) return true;
    const id = whole(cell.entityID);
    const kind = Mgr.cfg.row('Item', id)?.type;
    const can = isUnique(kind) ? this.isOwned(id) : kind !== undefined && this.getItemCount(id) >= Number(cell.value);
    if (!can && isPrompt) Msg.promptText(Words.mustOwnFirst, Mgr.cfg.getItemName(id));
    return can;
  }

  /** What is missing is told, and where it comes from is shown, as asked. */
  isEnough(cell: CfgItem, isPrompt = false, isSource = false): boolean {
    if (!cell.entityID) return true;
    const id = whole(cell.entityID);
    if (this.getItemCount(id) >= Number(cell.value)) return true;
    if (isPrompt) Msg.promptText(Words.notEnoughOfItem, Mgr.cfg.getItemName(id), cell.value);
    if (isSource) Mgr.module.openModule(ModuleId.ItemSourceModule, [id, 'short']);
    return false;
  }

  // Prices

  getFlowerPrice(flowerId: number, withVideo = true): number {
    const gold = Mgr.cfg.row('Flower', flowerId)?.gold ?? 0;
    const percent = this.Main.Vase.getFlowerStar(flowerId)?.addMoneyPercent ?? 0;
    const video = withVideo && this.User.isVideoReward ? setting('VideoFlower') : 1;
    return gold * (1 + percent / 100) * video;
  }

  getFlowerExp(flowerId: number, withVip = true): number {
    const exp = Mgr.cfg.row('Flower', flowerId)?.exp ?? 0;
    const percent = this.Main.Vase.getFlowerStar(flowerId)?.addExpPercent ?? 0;
    const vip = withVip && this.User.isVip ? 1 + setting('VipExp') / 100 : 1;
    return exp * (1 + percent / 100) * vip;
  }

  /** The `arrangementFactor` of the player, for what is sold at a time. */
  ikeFactor(soldAt = serverTime()): number {
    const video = this.User.hadVideoReward(soldAt) ? setting('VideoArrangement') : 1;
    return arrangementFactor(video, this.User.getDressAttUp(DressAttType.FlowerMade_Price));
  }

  getIkePrice(arrangementId: number, count = 1, soldAt = serverTime()): number {
    const row = Mgr.cfg.row('Ikebana', arrangementId);
    if (!row) return 0;
    return arrangementPrice(row, count, this.ikeFactor(soldAt), (id) => ({
      gold: Mgr.cfg.row('Flower', id)?.gold ?? 0,
      star: this.Main.Vase.getFlowerStar(id),
    }));
  }

  getTofts(): ItemInfo[] {
    return this.Main.Bag.getTofts();
  }

  updateDressPoint(isQuiet = false): void {
    const points = this.getTofts().reduce((sum, { id }) => sum + (Mgr.cfg.row('Toft', id)?.bonanza ?? 0), 0);
    if (isQuiet) this.User.countDressPoint(points);
    else this.User.dressPoint = points;
  }

  private hub<T extends BaseData>(name: string): T {
    let hub = this.hubs.get(name);
    if (!hub) {
      hub = AppFacade.me.retrieveProxy(name)!;
      this.hubs.set(name, hub);
    }
    return hub as T;
  }

  private reportFlow(id: number, count: number, type: 'get' | 'cost'): void {
    const event = flows[id];
    if (!event) return;
    const after = this.getItemCount(id) + (type === 'get' ? count : -count);
    SdkReporterIns.me.reportAnalytics_Event(event, { change_num: count, change_after: after, change_type: type });
  }
}
