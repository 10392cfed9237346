import { ItemKind } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { Dictionary } from '../../framework/collections/dictionary';
import { serverTime } from '../../framework/time/serverTime';
import type { Flower, Ikebane, Item } from '../../net/messages';
import { reportEvent } from '../../platform/reports';
import { tellAmount } from '../items/amounts';
import { Mgr } from '../locator/mgr';
import { filled } from '../records/filled';
import { FlowerInfo, FlowerStatus } from '../records/flowerInfo';
import { IDUtil } from '../records/idUtil';

/** The sections of the bag. */
export const BagType = {
  Flower: 0,
  FlowerMede: 1,
  Item: 2,
  Vase: 3,
  Seed: 4,
  DRESS: 5,
  HeadFrame: 6,
  Guild: 7,
  Point: 8,
} as const;

/** Where the items of each kind lie. */
export const bagOfKind: Record<number, number | undefined> = {
  [ItemKind.Flower]: BagType.Flower,
  [ItemKind.Seed]: BagType.Seed,
  [ItemKind.Item]: BagType.Item,
  [ItemKind.PlantItem]: BagType.Item,
  [ItemKind.Vase]: BagType.Vase,
  [ItemKind.Dress]: BagType.DRESS,
  [ItemKind.HeadFrame]: BagType.HeadFrame,
  [ItemKind.GuildFund]: BagType.Guild,
  [ItemKind.GuildItem]: BagType.Guild,
  [ItemKind.Point]: BagType.Point,
  [ItemKind.EventPoint]: BagType.Point,
};

const FOREVER = -1;

const isKind = (id: number, kind: number): boolean => Mgr.cfg.row('Item', id)?.type === kind;

/** What the player owns, apart from the currencies, the water and what belongs to the guild. */
export class BagData {
  /** Flowers with their seeds. A flower that was once here stays, also with nothing left of it. */
  private flowers = new Dictionary<FlowerInfo>();
  private vases: number[] = [];
  /** The sections that hold plain amounts. An amount that is used up leaves. */
  private amounts = emptySections();

  parseFlowersData(flowers: readonly Flower[]): void {
    this.flowers = new Dictionary();
    for (const flower of flowers) {
      const info = filled(FlowerInfo, flower);
      this.flowers.set(info.id, info);
    }
  }

  parseItemsData(items: readonly Item[]): void {
    this.amounts = { ...emptySections(), [BagType.FlowerMede]: this.amounts[BagType.FlowerMede] };
    for (const { itemId, num, expireTime } of items) {
      const kind = Mgr.cfg.row('Item', itemId)?.type;
      if (kind === undefined || num <= 0) continue;
      const section = this.section(bagOfKind[kind]) ?? this.amounts[BagType.Item];
      section.set(itemId, ItemInfo.create(itemId, num, expireTime));
    }
  }

  parseFlowerSData(arrangements: readonly Ikebane[]): void {
    const made = new Dictionary<ItemInfo>();
    for (const { ikebanaId, num } of arrangements) made.set(ikebanaId, ItemInfo.create(ikebanaId, num));
    this.amounts[BagType.FlowerMede] = made;
  }

  parseVaseData(ids: readonly number[]): void {
    this.vases = [...ids];
  }

  addBagData(type: number, id: number, amount = 1, time = 0): void {
    if (amount === 0) return;
    if (type === BagType.Vase) {
      if (this.isVaseUnlocked(id)) return;
      this.vases.push(Number(id));
      tellAmount(id, 1);
      return;
    }
    const before = this.countOf(type, id) ?? 0;
    const section = this.section(type);
    if (section) {
      const item = section.getValue(id) ?? ItemInfo.create(id);
      item.count += amount;
      if (type === BagType.HeadFrame) item.time = time;
      section.set(id, item);
    } else {
      const { flower, id: flowerId, field } = this.held(type, id);
      if (flower) flower[field] += amount;
      else if (flowerId) this.flowers.set(flowerId, FlowerInfo.create(flowerId, { [field]: amount }));
    }
    tellAmount(id, (this.countOf(type, id) ?? 0) - before);
  }

  removeBagData(type: number, id: number, amount = 1): void {
    const count = this.countOf(type, id);
    if (count !== undefined) this.setBagData(type, id, count - amount);
  }

  /** Sets the amount that the server tells. */
  setBagData(type: number, id: number, total: number, time = 0): void {
    if (type === BagType.Vase) return;
    const section = this.section(type);
    const item = section?.getValue(id);
    const { flower, field } = this.held(type, id);
    const before = this.countOf(type, id) ?? 0;
    if (item) {
      item.count = total;
      if (total <= 0) section!.remove(id);
    } else if (flower) {
      flower[field] = Math.max(0, total);
    } else {
      // An answer has often taken the last of something before its total of 0 comes.
      if (total > 0) this.addBagData(type, id, total, time);
      return;
    }
    tellAmount(id, (this.countOf(type, id) ?? 0) - before);
  }

  getBagDataCount(type: number, id: number): number {
    if (type === BagType.HeadFrame && !isValid(this.getBagDataTime(type, id))) return 0;
    return this.countOf(type, id) ?? 0;
  }

  /** Only head frames expire. */
  getBagDataTime(type: number, id: number): number {
    return type === BagType.HeadFrame ? (this.section(type)?.getValue(id)?.time ?? 0) : 0;
  }

  // Flowers

  /** A card opens its flower for cultivation. */
  addFlowerCard(flowerId: number): void {
    reportEvent('get_flower', { flower_name: Mgr.cfg.getItemName(flowerId) });
    const flower = this.getFlower(flowerId);
    if (flower && flower.status !== FlowerStatus.Locked) return;
    if (flower) flower.status = FlowerStatus.Unlocked;
    else this.flowers.set(flowerId, FlowerInfo.create(flowerId, { status: FlowerStatus.Unlocked }));
    tellAmount(IDUtil.flowerToCard(flowerId), 1);
  }

  getFlower(id: number): FlowerInfo | undefined {
    return this.flowers.getValue(id);
  }

  getFlowers(): FlowerInfo[] {
    return this.flowers.getValues();
  }

  /** Takes the id of the flower or of its card. */
  isFlowerCardUnlock(id: number): boolean {
    const flower = this.getFlower(isKind(id, ItemKind.Flower) ? id : IDUtil.cardToFlower(id));
    return flower !== undefined && flower.status !== FlowerStatus.Locked;
  }

  isCultivated(id: number): boolean {
    return this.getFlower(id)?.status === FlowerStatus.Cultivated;
  }

  /** The flowers whose cultivation can start. */
  getSeeds(): FlowerInfo[] {
    return this.flowersOf(FlowerStatus.Unlocked);
  }

  /** In the order of the flower table, or the fewest first. */
  getHarvestedFlowers(isSorted: boolean): FlowerInfo[] {
    const key = (flower: FlowerInfo) => (isSorted ? (Mgr.cfg.row('Flower', flower.id)?.sort ?? 0) : flower.count);
    return this.flowersOf(FlowerStatus.Cultivated).sort((a, b) => key(a) - key(b));
  }

  get allFlowerLevel(): number {
    return this.sumOfCultivated((flower) => flower.level);
  }

  get allFlowerStar(): number {
    return this.sumOfCultivated((flower) => Mgr.data.Main.Vase.getFlowerStarCount(flower.id));
  }

  /** The unlocked flowers: all, and those of each quality from 1 to 5. */
  qualityCount(): number[] {
    const counts = [0, 0, 0, 0, 0, 0];
    for (const { flowerId, quality } of Mgr.cfg.rows('Flower')) {
      if (!this.isFlowerCardUnlock(flowerId)) continue;
      counts[0]++;
      const shown = Mgr.cfg.getFlowerQualityBgByQuality(quality);
      if (shown) counts[shown]++;
    }
    return counts;
  }

  // All other things

  getItem(id: number): ItemInfo | undefined {
    return this.amounts[BagType.Item].getValue(id);
  }

  getItems(): ItemInfo[] {
    return this.amounts[BagType.Item].getValues();
  }

  getPlantItem(): ItemInfo[] {
    return this.getItems().filter((item) => isKind(item.id, ItemKind.PlantItem));
  }

  /** The planting items that others are made from. */
  getComposeItem(): ItemInfo[] {
    return this.getPlantItem().filter((item) => Mgr.cfg.row('ItemCompose', item.id));
  }

  canCompose(): boolean {
    return this.getComposeItem().length > 0;
  }

  getFlowerMade(id: number): ItemInfo | undefined {
    return this.amounts[BagType.FlowerMede].getValue(id);
  }

  getFlowerMades(): ItemInfo[] {
    return this.amounts[BagType.FlowerMede].getValues();
  }

  getTofts(): ItemInfo[] {
    return this.amounts[BagType.DRESS].getValues();
  }

  isVaseUnlocked(id: number | string): boolean {
    return this.vases.includes(Number(id));
  }

  private section(type: number | undefined): Dictionary<ItemInfo> | undefined {
    return (this.amounts as Record<number, Dictionary<ItemInfo>>)[type ?? -1];
  }

  /** The flower behind an id, and the field with the amount: seeds are counted on their flower. */
  private held(type: number, id: number) {
    if (type === BagType.Seed) {
      const flowerId = IDUtil.seedToFlower(id);
      return { id: flowerId, flower: this.getFlower(flowerId), field: 'seedCount' as const };
    }
    const isFlower = type === BagType.Flower;
    return { id: isFlower ? id : 0, flower: isFlower ? this.getFlower(id) : undefined, field: 'count' as const };
  }

  private countOf(type: number, id: number): number | undefined {
    const { flower, field } = this.held(type, id);
    return this.section(type)?.getValue(id)?.count ?? flower?.[field];
  }

  private flowersOf(status: number): FlowerInfo[] {
    return this.getFlowers().filter((flower) => flower.status === status && isKind(flower.id, ItemKind.Flower));
  }

  private sumOfCultivated(value: (flower: FlowerInfo) => number): number {
    return this.getFlowers()
      .filter((flower) => flower.status === FlowerStatus.Cultivated)
      .reduce((sum, flower) => sum + value(flower), 0);
  }
}

const emptySections = () => ({
  [BagType.FlowerMede]: new Dictionary<ItemInfo>(),
  [BagType.Item]: new Dictionary<ItemInfo>(),
  [BagType.DRESS]: new Dictionary<ItemInfo>(),
  [BagType.HeadFrame]: new Dictionary<ItemInfo>(),
  [BagType.Guild]: new Dictionary<ItemInfo>(),
  [BagType.Point]: new Dictionary<ItemInfo>(),
});

const isValid = (expiry: number): boolean => expiry === FOREVER || expiry > serverTime();
