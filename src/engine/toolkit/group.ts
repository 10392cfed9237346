import { anchorOf } from './anchor';
import { GObject } from './object';
import type { GroupChild } from './packageData';
import type { PackageInfo } from './packageItem';

/** Siblings that move, hide and fade together, and line up when the group says so. */
export class GGroup extends GObject {
  arrangement: 'none' | 'horizontal' | 'vertical' = 'none';
  gap = 0;
  private readonly members: GObject[] = [];
  private busy = false;

  constructor() {
    super();
    this.displayObject.touchThrough = true;
  }

  override setup(data: GroupChild, owner: PackageInfo): void {
    super.setup(data, owner);
    this.arrangement = data.layout ?? 'none';
    this.gap = data.gap ?? 0;
  }

  join(member: GObject): void {
    this.members.push(member);
    member.group = this;
    if (!this.isShown) member.updateVisible();
  }

  override setXY(x: number, y: number): void {
    const dx = x - this._x;
    const dy = y - this._y;
    super.setXY(x, y);
    if (this.busy || !(dx || dy)) return;
    this.quietly(() => {
      for (const member of this.members) member.setXY(member.x + dx, member.y + dy);
    });
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.members ?? []) member.alpha = value;
  }

  override updateVisible(): void {
    super.updateVisible();
    for (const member of this.members) member.updateVisible();
  }

  memberChanged(): void {
    if (this.arrangement === 'none') this.measure();
    else this.arrange();
  }

  /** Lines up the members that are shown, one after another from the group's corner. */
  arrange(): void {
    if (this.busy || this.arrangement === 'none') return;
    this.quietly(() => {
      const axis = this.arrangement === 'horizontal' ? 'x' : 'y';
      const side = this.arrangement === 'horizontal' ? 'width' : 'height';
      let at = this[axis];
      for (const member of this.members) {
        if (!member.isShown) continue;
        member[axis] = at + member[side] * anchorOf(member, axis);
        at += member[side] + this.gap;
      }
    });
    this.measure();
  }

  /** The group is as large as what it holds. */
  private measure(): void {
    if (this.busy) return;
    const shown = this.members.filter((member) => member.isShown);
    if (!shown.length) return;
    const lefts = shown.map((member) => member.x - member.width * anchorOf(member, 'x'));
    const tops = shown.map((member) => member.y - member.height * anchorOf(member, 'y'));
    const left = Math.min(...lefts);
    const top = Math.min(...tops);
    const right = Math.max(...lefts.map((x, i) => x + shown[i].width));
    const bottom = Math.max(...tops.map((y, i) => y + shown[i].height));
    this.quietly(() => {
      this.setXY(left, top);
      this.setSize(right - left, bottom - top);
    });
  }

  private quietly(work: () => void): void {
    this.busy = true;
    work();
    this.busy = false;
  }
}
