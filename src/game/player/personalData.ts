import { Dictionary } from '../../core/framework/collections/dictionary';
import type { S_FLOWER_HALL } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { ROW } from './hallRules';

const LOCKED = -1;

/** The player's own hall, where flowers stand in rows of four that are unlocked one after the other. */
export class PersonalData {
  /** The highest unlocked place; 0 without any. */
  maxUnlock = 0;
  /** By place, from 1: locked, empty (0), or the flower that stands there. */
  private flowers: Dictionary<number> | null = null;
  /** Until the server has told, nobody knows what is unlocked. */
  private isKnown = false;

  get flowerCount(): number {
    return ROW * Mgr.cfg.rows('FlowerHall').length;
  }

  parseFlowerInfo({ list }: S_FLOWER_HALL): void {
    const { places } = this;
    this.isKnown = true;
    this.maxUnlock = 0;
    for (const { indexId, itemId } of list) {
      if (places.hasKey(indexId)) places.set(indexId, itemId);
      this.maxUnlock = Math.max(this.maxUnlock, indexId);
    }
  }

  /** Undefined for a place that the hall doesn't have. */
  getFlower(place: number): number | undefined {
    return this.places.getValue(place);
  }

  isLocked(place: number): boolean {
    return this.getFlower(place) === LOCKED;
  }

  unlockFlower(row: number): void {
    this.maxUnlock += ROW;
    for (let place = ROW * (row - 1) + 1; place <= ROW * row; place++) this.places.set(place, 0);
  }

  isOwned(itemId: number): boolean {
    return this.places.getValues().includes(itemId);
  }

  /** The locked row that can be unlocked next, if it begins on this page: counted from the page's first. */
  openingRow(page: number): number {
    if (!this.isKnown) return -1;
    const first = page * PAGE + 1;
    const last = Math.min(first + PAGE - 1, this.flowerCount);
    for (let place = first; place <= last; place++) {
      if (this.isLocked(place) && !this.isLocked(place - 1)) return (place - first) / ROW;
    }
    return -1;
  }

  private get places(): Dictionary<number> {
    if (!this.flowers) {
      this.flowers = new Dictionary();
      for (let place = 1; place <= this.flowerCount; place++) this.flowers.set(place, LOCKED);
    }
    return this.flowers;
  }
}

/** The places that the hall shows at once. */
export const PAGE = 3 * ROW;
