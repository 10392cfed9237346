import { anchorOf } from './anchor';
import type { GObject } from './object';
import type { RelationKind } from './packageData';

interface Rule {
  axis: 'x' | 'y';
  /** Point of the owner that keeps its distance, as share of its size; none: the size itself follows. */
  own?: number;
  /** Point of the target from which the distance counts. */
  target: number;
  /** Stretches the owner to this side instead of moving it. */
  stretch?: 'start' | 'end';
}

const x = (own: number, target: number): Rule[] => [{ axis: 'x', own, target }];
const y = (own: number, target: number): Rule[] => [{ axis: 'y', own, target }];

const rules: Record<RelationKind, Rule[]> = {
  'left-left': x(0, 0),
  'left-center': x(0, 0.5),
  'left-right': x(0, 1),
  'center-center': x(0.5, 0.5),
  'right-left': x(1, 0),
  'right-center': x(1, 0.5),
  'right-right': x(1, 1),
  'top-top': y(0, 0),
  'top-middle': y(0, 0.5),
  'top-bottom': y(0, 1),
  'middle-middle': y(0.5, 0.5),
  'bottom-top': y(1, 0),
  'bottom-middle': y(1, 0.5),
  'bottom-bottom': y(1, 1),
  width: [{ axis: 'x', target: 1 }],
  height: [{ axis: 'y', target: 1 }],
  size: [
    { axis: 'x', target: 1 },
    { axis: 'y', target: 1 },
  ],
  leftExt: [{ axis: 'x', target: 0, stretch: 'start' }],
  rightExt: [{ axis: 'x', target: 1, stretch: 'end' }],
  topExt: [{ axis: 'y', target: 0, stretch: 'start' }],
  bottomExt: [{ axis: 'y', target: 1, stretch: 'end' }],
};

interface Span {
  at: number;
  size: number;
}

type Box = Record<'x' | 'y', Span>;
type Bond = { target: GObject; rules: Rule[] };

/** Keeps one object at its distances from its parent and siblings while those move and change size. */
export class Relations {
  private readonly bonds: Bond[] = [];
  private readonly last = new Map<GObject, Box>();
  private following = false;

  constructor(private readonly owner: GObject) {}

  add(target: GObject, kind: RelationKind): void {
    this.bonds.push({ target, rules: rules[kind] });
    if (this.last.has(target)) return;
    this.last.set(target, this.boxOf(target));
    target.followers.push(this);
  }

  clear(): void {
    for (const target of this.last.keys()) {
      const index = target.followers.indexOf(this);
      if (index >= 0) target.followers.splice(index, 1);
    }
    this.last.clear();
    this.bonds.length = 0;
  }

  targetChanged(target: GObject): void {
    const before = this.last.get(target);
    // Two siblings may hold each other: the second change isn't answered.
    if (!before || this.following) return;
    const now = this.boxOf(target);
    this.last.set(target, now);
    if (same(before.x, now.x) && same(before.y, now.y)) return;
    this.following = true;
    const { owner } = this;
    const { x: ox, y: oy, width, height } = owner;
    for (const bond of this.bonds) {
      if (bond.target === target) for (const rule of bond.rules) this.follow(rule, before, now);
    }
    for (const gear of owner.gears) gear.shift(owner.x - ox, owner.y - oy, owner.width - width, owner.height - height);
    this.following = false;
  }

  /** The point that keeps its distance stays where it is when the owner itself grows. */
  ownerResized(dw: number, dh: number): void {
    const grown = { x: dw, y: dh };
    const done = new Set<string>();
    for (const rule of this.bonds.flatMap((bond) => bond.rules)) {
      if (rule.own === undefined || done.has(rule.axis)) continue;
      done.add(rule.axis);
      const anchor = this.anchor(rule.axis);
      this.owner[rule.axis] += grown[rule.axis] * (anchor - rule.own);
    }
  }

  private follow(rule: Rule, before: Box, now: Box): void {
    const { owner } = this;
    const { axis } = rule;
    const side = axis === 'x' ? 'width' : 'height';
    const old = before[axis];
    const next = now[axis];
    const by = next.at - old.at + (next.size - old.size) * rule.target;
    if (rule.own !== undefined) {
      owner[axis] += by;
    } else if (rule.stretch) {
      const start = owner[axis] - owner[side] * this.anchor(axis);
      owner[side] += rule.stretch === 'end' ? by : -by;
      owner[axis] = start + (rule.stretch === 'end' ? 0 : by) + owner[side] * this.anchor(axis);
    } else {
      owner[side] += next.size - old.size;
    }
  }

  private anchor(axis: 'x' | 'y'): number {
    return anchorOf(this.owner, axis);
  }

  /** The parent's own place doesn't matter to what stands in it. */
  private boxOf(target: GObject): Box {
    const inside = target === this.owner.parent;
    const { width, height } = target;
    const left = inside ? 0 : target.x - width * anchorOf(target, 'x');
    const top = inside ? 0 : target.y - height * anchorOf(target, 'y');
    return { x: { at: left, size: width }, y: { at: top, size: height } };
  }
}

function same(a: Span, b: Span): boolean {
  return a.at === b.at && a.size === b.size;
}
