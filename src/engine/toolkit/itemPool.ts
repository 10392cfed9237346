import { GComponent } from './component';
import type { GObject } from './object';
import { createFromURL, itemByURL } from './packageItem';

/** The items that a list has made and doesn't show now. */
export class ItemPool {
  private readonly idle = new Map<string, GObject[]>();
  private readonly addresses = new WeakMap<GObject, string>();

  /** `made` hears of each new item. */
  constructor(private readonly made: (item: GObject) => void) {}

  take(url: string): GObject {
    const address = itemByURL(url)?.url ?? url;
    const idle = this.idle.get(address)?.pop();
    if (idle) return idle;
    const item = createFromURL(address) ?? emptyItem();
    this.addresses.set(item, address);
    this.made(item);
    return item;
  }

  give(item: GObject): void {
    const address = this.addresses.get(item) ?? '';
    const idle = this.idle.get(address);
    if (!idle) this.idle.set(address, [item]);
    else if (!idle.includes(item)) idle.push(item);
  }

  dispose(): void {
    for (const items of this.idle.values()) for (const item of items) item.dispose();
    this.idle.clear();
  }
}

/** Holds the place of an item whose package isn't there. */
function emptyItem(): GObject {
  const item = new GComponent();
  item.setSize(100, 100);
  return item;
}
