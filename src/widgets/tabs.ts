import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GObject } from '../engine/toolkit/object';

const SOUND = 'Sound_Common_03';

type Tab = GObject & { selected: boolean };

/** A red point on a tab, and when there is something to see behind it. */
export type Dot = readonly [point: GObject, isOn: () => boolean];

/** One of several pages. A tab that is open needs no red point. */
export class Tabs {
  page = -1;

  /** `show` opens a page; the first one opens when `select` is called. `dots` stand in the order of the tabs. */
  constructor(
    screen: BaseRender,
    private readonly tabs: readonly Tab[],
    private readonly show: (page: number) => void,
    private readonly dots: readonly (Dot | null)[] = [],
  ) {
    for (const [i, tab] of tabs.entries()) {
      screen.addClickEvent(tab, () => this.select(i), false, screen, [], SOUND);
    }
    // What is behind another tab may be done while this one is open.
    if (dots.length > 0) screen.every(1000, () => this.showDots());
  }

  select(page: number): void {
    this.page = page;
    for (const [i, tab] of this.tabs.entries()) tab.selected = i === page;
    this.showDots();
    this.show(page);
  }

  /** What stands behind the pages has changed. */
  showDots(): void {
    for (const [i, dot] of this.dots.entries()) {
      if (dot) dot[0].visible = i !== this.page && dot[1]();
    }
  }
}
