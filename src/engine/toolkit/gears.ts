import type { Controller } from './controller';
import type { GObject } from './object';
import type { GearData } from './packageData';

interface Aspect {
  /** This aspect's value on each page. */
  pages(data: GearData): any[] | undefined;
  read(object: any): any;
  write(object: any, value: any): void;
}

const place: Aspect = {
  pages: (data) => data.xy,
  read: (object) => [object.x, object.y],
  write: (object, [x, y]) => object.setXY(x, y),
};

const size: Aspect = {
  pages: (data) => data.size,
  read: (object) => [object.width, object.height],
  write: (object, [width, height]) => object.setSize(width, height),
};

/** What a page of a controller can change on a child. */
const aspects: Aspect[] = [
  place,
  size,
  field('alpha', (data) => data.look?.map((look) => look?.alpha)),
  field('rotation', (data) => data.look?.map((look) => look?.rotation)),
  field('grayed', (data) => data.look?.map((look) => look?.grayed)),
  field('color', (data) => data.color),
  field('strokeColor', (data) => data.stroke),
  field('text', (data) => data.text),
];

function field(name: string, pages: Aspect['pages']): Aspect {
  return {
    pages,
    read: (object) => object[name],
    write: (object, value) => {
      object[name] = value;
    },
  };
}

/** `own` is the child's value on all pages that name none. */
type Part = { aspect: Aspect; pages: any[]; own: any };

/** Ties one child to one controller of its parent. */
export class Gear {
  /** Whether the selected page lets the child be seen. */
  shows = true;
  private page: number;
  private readonly parts: Part[] = [];
  private readonly follow = (page: number) => this.turn(page);

  constructor(
    private readonly target: GObject,
    private readonly controller: Controller,
    private readonly data: GearData,
  ) {
    this.page = controller.selectedIndex;
    for (const aspect of aspects) {
      const pages = aspect.pages(data);
      if (pages?.some((value) => value != null)) {
        this.parts.push({ aspect, pages: [...pages], own: aspect.read(target) });
      }
    }
    controller.followers.push(this.follow);
    this.shows = this.isListed;
    for (const part of this.parts) {
      const value = part.pages[this.page];
      if (value != null) part.aspect.write(target, value);
    }
  }

  /** The parent's size moved the child: all of its places move along. */
  shift(dx: number, dy: number, dw: number, dh: number): void {
    for (const part of this.parts) {
      const by = part.aspect === place ? [dx, dy] : part.aspect === size ? [dw, dh] : null;
      if (!by) continue;
      const moved = (value: number[] | null) => value && [value[0] + by[0], value[1] + by[1]];
      part.pages = part.pages.map(moved);
      part.own = moved(part.own);
    }
  }

  dispose(): void {
    const list = this.controller.followers;
    const index = list.indexOf(this.follow);
    if (index >= 0) list.splice(index, 1);
  }

  private get isListed(): boolean {
    return !this.data.visible || this.data.visible.includes(this.page);
  }

  private turn(page: number): void {
    const left = this.page;
    this.page = page;
    for (const part of this.parts) {
      this.remember(part, left);
      part.aspect.write(this.target, part.pages[page] ?? part.own);
    }
    this.shows = this.isListed;
    this.target.updateVisible();
  }

  /** What the game has set meanwhile belongs to the page that is left, and comes back with it. */
  private remember(part: Part, page: number): void {
    const now = part.aspect.read(this.target);
    if (part.pages[page] != null) part.pages[page] = now;
    else part.own = now;
  }
}
