import { ClipEffect } from './clip';
import { deliver, type Handler, listenersOf } from './events';
import { greyFilter } from './filters';
import type { Point } from './geometry';
import { Graphics } from './graphics';
import { guarded, reportError } from './guard';
import { type Container, ObservablePoint, ViewContainer } from './pixi';
import type { Stage } from './stage';
import { isTouchEvent, Touch, type TouchEvent } from './touch';

export { Touch, type TouchEvent };

const RADIANS = Math.PI / 180;
const NO_OPTIONS = {};

/** Destroyed nodes keep harmless values, so that late calls from tweens or timers do nothing. */
const DEAD = new ObservablePoint({ _onUpdate() {} }, 0, 0);

/** The node that is on its way between two parents: it doesn't leave the stage if the new parent is on it too. */
let moving: unknown = null;

type MaybeNode = Container | null | undefined;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A node of the display tree. */
export class Sprite extends ViewContainer {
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
  /** No hit where no content or child is hit; otherwise the whole rectangle of the node is hit. */
  touchThrough = true;
  touchChildren = true;
  /** Called once when the node is destroyed. */
  _destroyCb?: () => void;

  protected layoutWidth = 0;
  protected layoutHeight = 0;
  private degrees = 0;
  private disposables: { dispose(): void }[] | null = null;
  private drawing: Graphics | null = null;
  private clip: ClipEffect | null = null;

  constructor() {
    super(NO_OPTIONS);
  }

  // Joining and leaving the stage

  /** The node, and after it its children, has joined the stage. */
  onAddToStage(): void {}

  onRemoveFromStage(): void {}

  private join(stage: Stage): void {
    this.stage = stage;
    try {
      this.onAddToStage();
    } catch (error) {
      reportError(`onAddToStage error! ${error}`, error);
    }
    if (this.children.length === 0) return;
    for (const child of [...this.children]) {
      if (child.parent === this && this.stage === stage && child.stage === null) child.join(stage);
    }
  }

  private leave(): void {
    this.stage = null;
    try {
      this.onRemoveFromStage();
    } catch (error) {
      reportError(`onRemoveFromStage error! ${error}`, error);
    }
    if (this.children.length === 0) return;
    for (const child of [...this.children]) {
      if (child.parent === this && this.stage === null && child.stage) child.leave();
    }
  }

  /** Tells the subtree of a child that has come or gone, if that took it onto the stage or off it. */
  private static settle(node: Sprite): void {
    const stage = node.parent?.stage ?? null;
    if (stage && !node.stage) node.join(stage);
    else if (!stage && node.stage) node.leave();
  }

  // Children

  /** A child that is here already moves to the top. */
  override addChild<T extends MaybeNode[]>(...nodes: T): T[0] {
    for (let i = 1; i < nodes.length; i++) this.addChild(nodes[i - 1]);
    const node = nodes[nodes.length - 1] as Sprite;
    if (!this.accepts(node)) return undefined;
    const before = moving;
    moving = node;
    super.addChild(node);
    moving = before;
    Sprite.settle(node);
    return nodes[0];
  }

  override addChildAt<T extends MaybeNode>(node: T, index: number): T {
    if (!this.accepts(node)) return undefined as T;
    const before = moving;
    moving = node;
    super.addChildAt(node as Sprite, Math.max(0, Math.min(index, this.children.length)));
    moving = before;
    Sprite.settle(node as unknown as Sprite);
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
      if (moving !== node) Sprite.settle(node as Sprite);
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
    for (const child of removed) Sprite.settle(child);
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
    if (a.parent === this && b.parent === this) super.swapChildren(a as Sprite, b as Sprite);
    else reportError('swap children fail! not child!');
  }

  /** True for the node itself and for everything below it. */
  contains(node: Container | null | undefined): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  /** True when the given node is this one or one of its ancestors. */
  testAncestors(node: Sprite | null | undefined): boolean {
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
    this.drawing?.context.destroy();
    this.drawing = null;
    super.destroy();
    this._position = this._scale = this._pivot = this._origin = this._skew = DEAD;
    this._bounds = bounds;
    this.effects = [];
  }

  // Place and size

  /** The layout size; it never scales. While unset (0) it is measured from the content. */
  override get width(): number {
    return this.layoutWidth || this.measureWidth();
  }

  override set width(value: number) {
    if (value === this.layoutWidth) return;
    this.layoutWidth = value;
    this.sizeChanged();
  }

  override get height(): number {
    return this.layoutHeight || this.measureHeight();
  }

  override set height(value: number) {
    if (value === this.layoutHeight) return;
    this.layoutHeight = value;
    this.sizeChanged();
  }

  protected sizeChanged(): void {}

  /** How far the content reaches from the node's origin. */
  protected measureWidth(): number {
    return this.destroyed ? 0 : Math.max(0, this.getLocalBounds().maxX);
  }

  protected measureHeight(): number {
    return this.destroyed ? 0 : Math.max(0, this.getLocalBounds().maxY);
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  pos(x: number, y: number): this {
    this._position.set(x, y);
    return this;
  }

  scaleTo(x: number, y = x): this {
    this.scale.set(x, y);
    return this;
  }

  get scaleX(): number {
    return this._scale.x;
  }

  set scaleX(value: number) {
    if (value !== this._scale.x) this.scale.x = value;
  }

  get scaleY(): number {
    return this._scale.y;
  }

  set scaleY(value: number) {
    if (value !== this._scale.y) this.scale.y = value;
  }

  /** Degrees from -180 to 180. */
  override get rotation(): number {
    return this.degrees;
  }

  override set rotation(value: number) {
    let degrees = value % 360;
    if (degrees > 180) degrees -= 360;
    else if (degrees < -180) degrees += 360;
    if (degrees === this.degrees) return;
    this.degrees = degrees;
    super.rotation = degrees * RADIANS;
  }

  get anchorOffsetX(): number {
    return this._pivot.x - (this.clip?.x ?? 0);
  }

  set anchorOffsetX(value: number) {
    this.pivot.x = value + (this.clip?.x ?? 0);
  }

  get anchorOffsetY(): number {
    return this._pivot.y - (this.clip?.y ?? 0);
  }

  set anchorOffsetY(value: number) {
    this.pivot.y = value + (this.clip?.y ?? 0);
  }

  /** Higher ones are drawn above their siblings. */
  get zOrder(): number {
    return this.zIndex;
  }

  set zOrder(value: number) {
    this.zIndex = value;
  }

  /** Shows only this part of the content, moved to the node's origin. */
  get scrollRect(): Box | null {
    return this.clip;
  }

  set scrollRect(rect: Box | null) {
    const { anchorOffsetX, anchorOffsetY } = this;
    if (!rect) {
      if (this.clip) this.removeEffect(this.clip);
      this.clip = null;
    } else {
      if (!this.clip) {
        this.clip = new ClipEffect();
        this.addEffect(this.clip);
      }
      this.clip.copyFrom(rect);
    }
    if (this._pivot.x !== anchorOffsetX + (rect?.x ?? 0)) this.anchorOffsetX = anchorOffsetX;
    if (this._pivot.y !== anchorOffsetY + (rect?.y ?? 0)) this.anchorOffsetY = anchorOffsetY;
  }

  /** Moves a point from the node's space to the stage's, in place unless a new one is asked for. */
  localToGlobal(point: Point, create = false): Point {
    return this.toGlobal(point, create ? point.clone() : point);
  }

  globalToLocal(point: Point, create = false): Point {
    return this.toLocal(point, undefined, create ? point.clone() : point);
  }

  /** True when the point of the stage lies in the node's rectangle. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    const { x, y } = this.toLocal({ x: stageX, y: stageY });
    if (this.layoutWidth && this.layoutHeight) return this.inLayout(x, y);
    const { minX, minY, maxX, maxY } = this.getLocalBounds();
    return x >= minX && y >= minY && x < maxX && y < maxY;
  }

  /** What a touch at this point of the node's own space meets, children left aside. */
  holdsPoint(x: number, y: number): boolean {
    if (!this.touchThrough) return this.inLayout(x, y);
    if (!this.renderPipeId) return false;
    const { minX, minY, maxX, maxY } = this.bounds;
    return x >= minX && y >= minY && x < maxX && y < maxY;
  }

  private inLayout(x: number, y: number): boolean {
    const left = this.clip?.x ?? 0;
    const top = this.clip?.y ?? 0;
    return x >= left && y >= top && x < left + this.width && y < top + this.height;
  }

  // Look

  /** Shapes drawn below the children. Only for nodes that show nothing else themselves. */
  get graphics(): Graphics {
    if (!this.drawing) {
      this.drawing = new Graphics();
      this.drawing.context.on('update', this.onViewUpdate, this);
      this.drawWith('graphics');
    }
    return this.drawing;
  }

  /** The shapes as the renderer asks for them. */
  get context(): Graphics['context'] | undefined {
    return this.drawing?.context;
  }

  override get bounds() {
    return this.drawing && this.renderPipeId === 'graphics' ? this.drawing.context.bounds : super.bounds;
  }

  protected override updateBounds(): void {}

  /** Chooses the renderer's way to draw this node's own picture; '' draws none. */
  protected drawWith(pipe: string): void {
    if (this.renderPipeId === pipe) return;
    if (this.renderPipeId) this.unload();
    this.renderPipeId = pipe;
    this._didViewChangeTick++;
    this._boundsDirty = true;
    this.didViewUpdate = true;
    const group = this.renderGroup || this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  protected override onViewUpdate(): void {
    if (this.renderPipeId && !this.destroyed) super.onViewUpdate();
  }

  get grayed(): boolean {
    return !!this.filters?.includes(greyFilter());
  }

  set grayed(value: boolean) {
    if (value === this.grayed) return;
    const others = (this.filters ?? []).filter((filter) => filter !== greyFilter());
    this.filters = value ? [...others, greyFilter()] : others;
  }

  /** Keeps the drawing commands of a large subtree apart, so that changes elsewhere don't rebuild them. */
  override get cacheAsBitmap(): boolean {
    return this.isRenderGroup;
  }

  override set cacheAsBitmap(value: boolean) {
    if (!this.renderPipeId) this.isRenderGroup = value;
  }

  // Events

  /** The same function and owner under one name again replaces the earlier registration. */
  override on(name: any, fn: Handler, owner?: unknown): this {
    this.removeListener(name, fn, owner ?? this);
    if (isTouchEvent(name)) this.touchEnabled = true;
    return super.on(name, fn, owner ?? this);
  }

  override once(name: any, fn: Handler, owner?: unknown): this {
    this.removeListener(name, fn, owner ?? this);
    if (isTouchEvent(name)) this.touchEnabled = true;
    return super.once(name, fn, owner ?? this);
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
