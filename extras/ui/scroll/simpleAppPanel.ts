import { PoolUtil } from '../../../src/core/framework/pools/poolUtil';
import type { Sprite } from '../../../src/engine/display/sprite';
import type { AppPanel } from './appPanel';

/** Shows one entry of a list. It is used again for others. */
export interface PanelItem<Data> extends Sprite {
  reset(): void;
  updateItem?(data: Data, index: number): void;
}

/** Fills a scroll panel from a list. */
export class SimpleAppPanel<Data = any, Item extends PanelItem<Data> = PanelItem<Data>> {
  private items: Item[] = [];
  private disposed = false;

  /** With `bind`, it ends together with the panel. */
  constructor(
    private readonly panel: AppPanel,
    private readonly type: new () => Item,
    bind = true,
  ) {
    if (bind) panel.bindDisposable(this);
  }

  updateAppPanel(
    list: readonly Data[],
    update: (item: Item, data: Data, index: number) => void = (item, data, index) => item.updateItem?.(data, index),
    create?: (item: Item, index: number) => void,
  ): void {
    while (this.items.length < list.length) {
      const item = PoolUtil.pop(this.type);
      create?.(item, this.items.length);
      this.items.push(item);
      this.panel.addChild(item);
    }
    for (const item of this.items.splice(list.length)) this.free(item);
    for (const [index, item] of this.items.entries()) update(item, list[index], index);
    this.panel.adjustChildPosition();
  }

  getItemList(): readonly Item[] {
    return this.items;
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    for (const item of this.items.splice(0)) this.free(item);
  }

  hasDisposed(): boolean {
    return this.disposed;
  }

  private free(item: Item): void {
    this.panel.removeChild(item);
    item.reset();
    PoolUtil.push(item);
  }
}
