import type { Cfg } from '../../core/config/tables';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import type { GComponent } from '../../engine/toolkit/component';
import { UIPackage } from '../../engine/toolkit/package';
import type { FlowerCard } from './flowerCard';

type Flower = Cfg<'Flower'>;

/** A card that is still to be made. */
interface RenderTemp {
  page: GComponent;
  itemIndex: number;
  cfg: Flower | undefined;
}

export const PAGE_SIZE = 9;
const COLUMNS = 3;
const PLACE = { x: 20, y: 15, width: 227, height: 290 };

/**
 * The cards on the pages of the book. They are made as they are needed, one in each frame, and stay until the book is
 * closed.
 */
export class FlowerGrid {
  private readonly cards = new Map<GComponent, Map<number, FlowerCard>>();
  /** What each card shows. */
  readonly shown = new Map<FlowerCard, Flower>();
  private needToItems: RenderTemp[] = [];

  constructor(private readonly draw: (card: FlowerCard, row: Flower) => void) {
    TimeMgr.me.addFrame(this.makeNext, this);
  }

  dispose(): void {
    TimeMgr.me.removeFrame(this.makeNext, this);
    this.needToItems = [];
    for (const cards of this.cards.values()) for (const card of cards.values()) card.dispose();
    this.cards.clear();
    this.shown.clear();
  }

  /** Shows as many flowers as there are for the page. */
  fill(page: GComponent, flowers: readonly Flower[]): void {
    for (let i = 0; i < PAGE_SIZE; i++) this.set(page, i, flowers[i]);
  }

  private set(page: GComponent, itemIndex: number, cfg: Flower | undefined): void {
    const waiting = this.needToItems.find((one) => one.page === page && one.itemIndex === itemIndex);
    const card = this.cards.get(page)?.get(itemIndex);
    if (waiting) waiting.cfg = cfg;
    else if (card) {
      card.visible = !!cfg;
      if (cfg) this.show(card, cfg);
    } else if (cfg) this.needToItems.push({ page, itemIndex, cfg });
  }

  private makeNext(): void {
    const next = this.needToItems.shift();
    if (!next?.cfg) return;
    const { page, itemIndex, cfg } = next;
    const card = UIPackage.createObject('vasebook', 'flowerItem') as FlowerCard;
    const row = Math.floor(itemIndex / COLUMNS);
    // The guide finds a card by its name.
    card.name = `item_${itemIndex}`;
    card.setXY(PLACE.x + (itemIndex % COLUMNS) * PLACE.width, PLACE.y + row * PLACE.height);
    page.addChild(card);
    const cards = this.cards.get(page) ?? new Map<number, FlowerCard>();
    this.cards.set(page, cards.set(itemIndex, card));
    card.showGift.selectedIndex = 0;
    card.showLevel.selectedIndex = 1;
    this.show(card, cfg);
  }

  private show(card: FlowerCard, row: Flower): void {
    this.shown.set(card, row);
    this.draw(card, row);
  }
}
