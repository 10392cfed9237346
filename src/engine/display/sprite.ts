import { ClipEffect } from './clip';
import { DisplayNode } from './displayNode';
import { greyFilter } from './filters';
import type { Point } from './geometry';
import { Graphics } from './graphics';

const RADIANS = Math.PI / 180;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A node of the display tree with its place, size and look. */
export class Sprite extends DisplayNode {
  /** No hit where no content or child is hit; otherwise the whole rectangle of the node is hit. */
  touchThrough = true;
  touchChildren = true;

  protected layoutWidth = 0;
  protected layoutHeight = 0;
  private degrees = 0;
  private drawing: Graphics | null = null;
  private clip: ClipEffect | null = null;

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

  /** Nobody sees it just now: what plays inside of it holds its pose. */
  isAsleep = false;

  /** Shapes drawn below the children. Only for nodes that show nothing else themselves. */
  get graphics(): Graphics {
    if (!this.drawing) {
      this.drawing = new Graphics();
      this.drawing.context.on('update', this.onViewUpdate, this).on('unload', this.unload, this);
      this.drawWith('graphics');
    }
    return this.drawing;
  }

  /** The shapes as the renderer asks for them. */
  get context(): Graphics['context'] | undefined {
    return this.drawing?.context;
  }

  /** The renderer drops what it hasn't heard of for a minute: shapes that are still shown stay with their node. */
  override _onTouch(now: number): void {
    this._gcLastUsed = now;
    if (this.drawing) this.drawing.context._gcLastUsed = now;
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

  override destroy(withChildren: any = true): void {
    super.destroy(withChildren);
    this.drawing?.context.destroy();
    this.drawing = null;
  }
}
