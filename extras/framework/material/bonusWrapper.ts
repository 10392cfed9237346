import { BonusItem } from './bonusItem';

/** A reward: a list of items, as a text joined by "#". */
export class BonusWrapper {
  private items: BonusItem[] = [];

  /** Unless told otherwise, an item that is added goes to an equal one that is there already. */
  constructor(private mergeSameItem = true) {}

  static parseFromString(text: string, merge = true): BonusWrapper {
    const wrapper = new BonusWrapper(merge);
    wrapper.items = text.split('#').filter(Boolean).map(BonusItem.parseFromString);
    return wrapper;
  }

  bonusWrapperToString(): string {
    return this.items.map((item) => item.bonusToString()).join('#');
  }

  addBonusItem(item: BonusItem): void {
    const key = item.bonusKey();
    const same =
      this.mergeSameItem && item.isMergeable && this.items.find((one) => one.isMergeable && one.bonusKey() === key);
    if (same) same.count += item.count;
    else this.items.push(item.clone());
  }

  addBonus(wrapper: BonusWrapper): void {
    for (const item of [...wrapper.items]) this.addBonusItem(item);
  }

  mulByTimes(factor: number): this {
    for (const item of this.items) item.count *= factor;
    return this;
  }

  addByCount(amount: number): this {
    for (const item of this.items) item.count += amount;
    return this;
  }

  getBonusCount(type: number, id: number): number {
    const items = this.items.filter((item) => item.materialType === type && item.materialId === id);
    return items.reduce((sum, item) => sum + item.count, 0);
  }

  getAllBonuses(): BonusItem[] {
    return this.items;
  }

  copyAllBonuses(): BonusItem[] {
    return this.items.map((item) => item.clone());
  }

  setItemList(items: BonusItem[]): void {
    this.items = items;
  }

  get itemCount(): number {
    return this.items.length;
  }

  setMergeSameItem(merge: boolean): this {
    this.mergeSameItem = merge;
    return this;
  }

  dispose(): void {
    this.items = [];
  }
}
