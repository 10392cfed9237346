import { Point } from '../display/geometry';
import { Sprite } from '../display/sprite';
import type { GComponent } from './component';
import type { Gear } from './gears';
import type { GGroup } from './group';
import type { ChildData } from './packageData';
import type { PackageInfo } from './packageItem';
import type { Relations } from './relations';

let lastId = 0;

/** Anything that stands in a component. Every change goes to its display object at once. */
export class GObject {
  readonly id = `o${++lastId}`;
  readonly displayObject: Sprite;
  name = '';
  /** For the game: whatever it wants to find again on this object. */
  data: any = null;
  parent: GComponent | null = null;
  /** Set by GGroup. */
  group: GGroup | null = null;
  /** What the controllers of the parent do with this object. */
  readonly gears: Gear[] = [];
  relations: Relations | null = null;
  /** Relations of others that follow this object. */
  readonly followers: Relations[] = [];
  isDisposed = false;

  protected _x = 0;
  protected _y = 0;
  protected _width = 0;
  protected _height = 0;
  protected _scaleX = 1;
  protected _scaleY = 1;
  private _rotation = 0;
  protected _pivotX = 0;
  protected _pivotY = 0;
  protected _anchored = false;
  protected _visible = true;
  protected _touchable = true;
  protected _sortingOrder = 0;
  /** Takes touches as soon as it is touchable again. */
  private listens = false;

  constructor(display: Sprite = new Sprite()) {
    this.displayObject = display;
    // All of its rectangle can be touched, also while nothing is shown in it.
    display.touchThrough = false;
  }

  /** Takes over what the package says about this child. */
  setup(data: ChildData, _owner: PackageInfo): void {
    this.name = data.name;
    if (data.pivot) this.setPivot(...data.pivot);
    if (data.width !== undefined || data.height !== undefined) {
      this.setSize(data.width ?? this._width, data.height ?? this._height);
    }
    this.setXY(data.x, data.y);
    if (data.scale) this.setScale(...data.scale);
    if (data.rotation) this.rotation = data.rotation;
    if (data.alpha !== undefined) this.alpha = data.alpha;
    if (data.visible === false) this.visible = false;
    if (data.touchable === false) this.touchable = false;
    if (data.grayed) this.grayed = true;
  }

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this.setXY(value, this._y);
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this.setXY(this._x, value);
  }

  setXY(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._x = x;
    this._y = y;
    this.place();
    this.changed();
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }

  setSize(width: number, height: number): void {
    const dw = width - this._width;
    const dh = height - this._height;
    if (!dw && !dh) return;
    this._width = width;
    this._height = height;
    this.resized();
    this.place();
    this.relations?.ownerResized(dw, dh);
    this.changed();
    this.parent?.childResized(this);
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  setScale(x: number, y = x): void {
    this._scaleX = x;
    this._scaleY = y;
    this.place();
  }

  /** Degrees, as they were set: several turns are told apart. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    this._rotation = value;
    this.displayObject.rotation = value;
  }

  get pivotX(): number {
    return this._pivotX;
  }
  set pivotX(value: number) {
    this.setPivot(value, this._pivotY, this._anchored);
  }

  get pivotY(): number {
    return this._pivotY;
  }
  set pivotY(value: number) {
    this.setPivot(this._pivotX, value, this._anchored);
  }

  /** x and y name the pivot instead of the top left corner. */
  get pivotAsAnchor(): boolean {
    return this._anchored;
  }
  set pivotAsAnchor(value: boolean) {
    this.setPivot(this._pivotX, this._pivotY, value);
  }

  /** The point, in shares of the size, round which the object turns and scales. */
  setPivot(x: number, y: number, asAnchor = this._anchored): void {
    this._pivotX = x;
    this._pivotY = y;
    this._anchored = asAnchor;
    this.place();
  }

  get alpha(): number {
    return this.displayObject.alpha;
  }
  set alpha(value: number) {
    this.displayObject.alpha = value;
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    if (value === this._visible) return;
    this._visible = value;
    this.updateVisible();
  }

  /** Shown unless the object itself, a controller's page or its group hides it. */
  get isShown(): boolean {
    return this._visible && this.gears.every((gear) => gear.shows) && (this.group?.isShown ?? true);
  }

  updateVisible(): void {
    const shown = this.isShown;
    if (shown === this.displayObject.visible) return;
    this.displayObject.visible = shown;
    this.parent?.childResized(this);
  }

  get touchable(): boolean {
    return this._touchable;
  }
  set touchable(value: boolean) {
    if (value === this._touchable) return;
    const display = this.displayObject;
    if (!value) this.listens = display.touchEnabled;
    this._touchable = value;
    display.touchEnabled = value && this.listens;
    display.touchChildren = value;
  }

  get grayed(): boolean {
    return this.displayObject.grayed;
  }
  set grayed(value: boolean) {
    this.displayObject.grayed = value;
  }

  /** A disabled object is grey and can't be touched. */
  get enabled(): boolean {
    return this.touchable && !this.grayed;
  }
  set enabled(value: boolean) {
    this.grayed = !value;
    this.touchable = value;
  }

  /** Above 0: stands over its later siblings, the highest on top. */
  get sortingOrder(): number {
    return this._sortingOrder;
  }
  set sortingOrder(value: number) {
    if (value === this._sortingOrder) return;
    this._sortingOrder = value;
    this.parent?.addChild(this);
  }

  get text(): string {
    return '';
  }
  set text(_value: string) {}

  get icon(): string {
    return '';
  }
  set icon(_value: string) {}

  /** Tweens leave destroyed targets alone. */
  get destroyed(): boolean {
    return this.isDisposed;
  }

  /** The outermost component that this object stands in. */
  get root(): GObject {
    return this.parent ? this.parent.root : this;
  }

  on(name: string, fn: Function, owner?: unknown): void {
    const display = this.displayObject;
    display.on(name, fn as any, owner);
    if (this._touchable || !display.touchEnabled) return;
    this.listens = true;
    display.touchEnabled = false;
  }

  off(name: string, fn: Function, owner?: unknown): void {
    this.displayObject.off(name, fn as any, owner);
  }

  /** Without a name, all of the game's listeners go; the toolkit's own stay. */
  offAll(name?: string, owner?: unknown): void {
    this.displayObject.offAll(name, owner);
  }

  onClick(fn: Function, owner?: unknown): void {
    this.on('pointertap', fn, owner);
  }

  offClick(fn?: Function, owner?: unknown): void {
    if (fn) this.off('pointertap', fn, owner);
    else this.offAll('pointertap', owner);
  }

  localToGlobal(x = 0, y = 0): Point {
    return this.displayObject.localToGlobal(new Point(x, y));
  }

  globalToLocal(x = 0, y = 0): Point {
    return this.displayObject.globalToLocal(new Point(x, y));
  }

  removeFromParent(): void {
    if (this.parent) this.parent.removeChild(this);
    else if (!this.displayObject.destroyed) this.displayObject.removeSelf();
  }

  dispose(): void {
    if (this.isDisposed) return;
    this.isDisposed = true;
    this.removeFromParent();
    this.relations?.clear();
    for (const gear of this.gears) gear.dispose();
    if (!this.displayObject.destroyed) this.displayObject.destroy();
  }

  /** Hands a new size to the display object. */
  protected resized(): void {
    this.displayObject.size(this._width, this._height);
  }

  /** Puts the display object where position, size, pivot and scale say. */
  protected place(): void {
    const display = this.displayObject;
    if (display.destroyed) return;
    const px = this._pivotX * this._width;
    const py = this._pivotY * this._height;
    display.anchorOffsetX = px;
    display.anchorOffsetY = py;
    display.pos(this._anchored ? this._x : this._x + px, this._anchored ? this._y : this._y + py);
    display.scaleTo(this._scaleX, this._scaleY);
  }

  private changed(): void {
    for (const follower of this.followers) follower.targetChanged(this);
    this.group?.memberChanged();
  }
}
