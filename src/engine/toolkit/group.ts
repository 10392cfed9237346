import { anchorOf } from './anchor';
import { GObject } from './object';

/** Siblings that move, hide and fade together. */
export class GGroup extends GObject {
  private readonly members: GObject[] = [];
  private busy = false;

  constructor() {
    super();
    this.displayObject.touchThrough = true;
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

  /** A member has moved or changed its size: the group is as large as what it holds. */
  memberChanged(): void {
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
