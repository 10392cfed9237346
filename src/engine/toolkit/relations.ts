import { anchorOf } from './anchor';
import type { GObject } from './object';
import type { RelationKind } from './packageData';

interface Rule {
  axis: 'x' | 'y';
  /** Point of the owner that keeps its distance, as share of its size; none: the size itself follows. */
  own?: number;
  /** Point of the target from which the distance counts. */
  target: number;
}

const x = (own: number, target: number): Rule[] => [{ axis: 'x', own, target }];
const y = (own: number, target: number): Rule[] => [{ axis: 'y', own, target }];

const rules: Record<RelationKind, Rule[]> = {
  'left-left': x(0, 0),
  'left-right': x(0, 1),
  'center-center': x(0.5, 0.5),
  'right-left': x(1, 0),
  'right-right': x(1, 1),
  'top-top': y(0, 0),
  'top-bottom': y(0, 1),
  'middle-middle': y(0.5, 0.5),
  'bottom-top': y(1, 0),
  'bottom-bottom': y(1, 1),
  width: [{ axis: 'x', target: 1 }],
  height: [{ axis: 'y', target: 1 }],
  size: [
    { axis: 'x', target: 1 },
    { axis: 'y', target: 1 },
  ],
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
      this.owner[rule.axis] += grown[rule.axis] * (anchorOf(this.owner, rule.axis) - rule.own);
    }
  }

  private follow(rule: Rule, before: Box, now: Box): void {
    const { axis } = rule;
    const grown = now[axis].size - before[axis].size;
    if (rule.own === undefined) this.owner[axis === 'x' ? 'width' : 'height'] += grown;
    else this.owner[axis] += now[axis].at - before[axis].at + grown * rule.target;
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
