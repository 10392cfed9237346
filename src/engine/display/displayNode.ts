import { deliver, type Handler, listenersOf } from './events';
import { guarded, reportError } from './guard';
import { type Container, ObservablePoint, ViewContainer } from './pixi';
import type { Sprite } from './sprite';
import type { Stage } from './stage';
import { isTouchEvent } from './touch';

const NO_OPTIONS = {};

/** Destroyed nodes keep harmless values, so that late calls from tweens or timers do nothing. */
const DEAD = new ObservablePoint({ _onUpdate() {} }, 0, 0);

/** The node that is on its way between two parents: it doesn't leave the stage if the new parent is on it too. */
let moving: unknown = null;

type MaybeNode = Container | null | undefined;

/** The family side of a display node: parents and children, the stage, events, and its end. */
export abstract class DisplayNode extends ViewContainer {
  declare children: Sprite[];
  declare parent: Sprite | null;
  override renderPipeId = '';
  override batched = true;
  override allowChildren = true;

  override name = '';
  /** The stage while the node is attached to it through its parents. */
  stage: Stage | null = null;
  /** Takes pointer events itself. Listening to one switches it on. */
  touchEnabled = false;
  /** Called once when the node is destroyed. */
  _destroyCb?: () => void;
  private disposables: { dispose(): void }[] | null = null;

  constructor() {
    super(NO_OPTIONS);
  }

  // Joining and leaving the stage

  /** The node, and after it its children, has joined the stage. */
  onAddToStage(): void {}

  onRemoveFromStage(): void {}

  private join(stage: Stage): void {
    this.stage = stage;
    guarded('onAddToStage', this.onAddToStage, this);
    if (this.children.length === 0) return;
    for (const child of [...this.children]) {
      if (child.parent === (this as unknown) && this.stage === stage && child.stage === null) child.join(stage);
    }
  }

  private leave(): void {
    this.stage = null;
    guarded('onRemoveFromStage', this.onRemoveFromStage, this);
    if (this.children.length === 0) return;
    for (const child of [...this.children]) {
      if (child.parent === (this as unknown) && this.stage === null && child.stage) child.leave();
    }
  }

  /** Tells the subtree of a child that has come or gone, if that took it onto the stage or off it. */
  private static settle(node: DisplayNode): void {
    const stage = node.parent?.stage ?? null;
    if (stage && !node.stage) node.join(stage);
    else if (!stage && node.stage) node.leave();
  }

  // Children

  /** A child that is here already moves to the top. */
  override addChild<T extends MaybeNode[]>(...nodes: T): T[0] {
    for (let i = 1; i < nodes.length; i++) this.addChild(nodes[i - 1]);
    const node = nodes[nodes.length - 1] as DisplayNode;
    if (!this.accepts(node)) return undefined;
    const before = moving;
    moving = node;
    super.addChild(node);
    moving = before;
    DisplayNode.settle(node);
    return nodes[0];
  }

  override addChildAt<T extends MaybeNode>(node: T, index: number): T {
    if (!this.accepts(node)) return undefined as T;
    const before = moving;
    moving = node;
    super.addChildAt(node as DisplayNode, Math.max(0, Math.min(index, this.children.length)));
    moving = before;
    DisplayNode.settle(node as unknown as DisplayNode);
    return node;
  }

  private accepts(node: MaybeNode): boolean {
    if (node && !node.destroyed && !this.destroyed) return true;
    reportError('node null or destroyed!', new Error('node null or destroyed!'));
    return false;
  }

  override removeChild<T extends MaybeNode[]>(...nodes: T): T[0] {
    for (const node of nodes) {
      if (node?.parent !== this) continue;
      super.removeChild(node);
      if (moving !== node) DisplayNode.settle(node as DisplayNode);
    }
    return nodes[0];
  }

  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  override removeChildren(from = 0, to = this.children.length): Sprite[] {
    const end = Math.min(to, this.children.length);
    if (from >= end) return [];
    const removed = super.removeChildren(from, end) as Sprite[];
    removed.reverse();
    for (const child of removed) DisplayNode.settle(child);
    return removed;
  }

  get numChildren(): number {
    return this.children.length;
  }

  override getChildByName(name: string): any {
    return this.children.find((child) => child.name === name) ?? null;
  }

  override getChildAt(index: number): any {
    return this.children[index] ?? null;
  }

  override getChildIndex(node: Container): number {
    return this.children.indexOf(node as Sprite);
  }

  override setChildIndex(node: Container, index: number): void {
    if (node.parent === this) this.addChildAt(node, Math.min(index, this.children.length - 1));
  }

  override swapChildren(a: Container, b: Container): void {
    if (a.parent === this && b.parent === this) super.swapChildren(a as DisplayNode, b as DisplayNode);
    else reportError('swap children fail! not child!');
  }

  /** True for the node itself and for everything below it. */
  contains(node: Container | null | undefined): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  /** True when the given node is this one or one of its ancestors. */
  testAncestors(node: DisplayNode | null | undefined): boolean {
    return !!node && node.contains(this);
  }

  // End of life

  /** Disposed of together with the node. */
  bindDisposable(disposable: { dispose(): void }): void {
    this.disposables ??= [];
    this.disposables.push(disposable);
  }

  disposeBindExtObject(): void {
    const list = this.disposables;
    this.disposables = null;
    for (const item of list ?? []) guarded('dispose', item.dispose, item);
  }

  override destroy(withChildren: any = true): void {
    if (this.destroyed) return;
    const told = this._destroyCb;
    this._destroyCb = undefined;
    if (told) guarded('destroy', told, this);
    this.disposeBindExtObject();
    this.removeSelf();
    if (this.destroyed) return;
    for (const child of this.removeChildren()) if (withChildren) child.destroy(true);
    const bounds = this._bounds;
    super.destroy();
    this._position = this._scale = this._pivot = this._origin = this._skew = DEAD;
    this._bounds = bounds;
    this.effects = [];
  }

  // Events

  /** The same function and owner under one name again takes the place of the earlier registration. */
  override on(name: any, fn: Handler, owner?: unknown): this {
    return this.listen(name, fn, owner ?? this, false);
  }

  override once(name: any, fn: Handler, owner?: unknown): this {
    return this.listen(name, fn, owner ?? this, true);
  }

  private listen(name: string, fn: Handler, owner: unknown, once: boolean): this {
    if (isTouchEvent(name)) this.touchEnabled = true;
    const known = listenersOf(this, name).find((listener) => listener.fn === fn && listener.context === owner);
    if (known) known.once = once;
    else if (once) super.once(name, fn, owner);
    else super.on(name, fn, owner);
    return this;
  }

  override off(name: any, fn?: Handler, owner?: unknown): this {
    return this.removeListener(name, fn, owner);
  }

  /** Drops all listeners, or those of one name, or of one owner. */
  offAll(name?: string | null, owner?: unknown): this {
    if (owner === undefined) return this.removeAllListeners(name ?? undefined);
    for (const each of name ? [name] : (this.eventNames() as string[])) {
      for (const listener of listenersOf(this, each)) {
        if (listener.context === owner) this.removeListener(each, listener.fn, owner);
      }
    }
    return this;
  }

  event(name: string, ...args: unknown[]): boolean {
    return deliver(this, name, args);
  }

  override emit(name: any, ...args: any[]): boolean {
    return deliver(this, name, args);
  }

  hasListener(name: string): boolean {
    return this.listenerCount(name) > 0;
  }
}
