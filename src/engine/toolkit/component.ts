import type { Sprite } from '../display/sprite';
import { ComponentSprite } from './componentSprite';
import type { Controller } from './controller';
import { GObject } from './object';
import type { ComponentChild, ComponentData } from './packageData';
import type { PackageInfo, PackageItem } from './packageItem';
import type { ScrollPane } from './scrollPane';
import type { Transition } from './transition';

/**
 * Holds children, controllers and transitions. Those with a name are fields of the instance as well:
 * `ui.btn_sure`, `ui.status`. So the class itself must not use a name that packages use.
 */
export class GComponent extends GObject {
  declare readonly displayObject: ComponentSprite;
  /** Where the children's display objects are; the scroll pane puts another one in. */
  displayListContainer: Sprite;
  scrollPane: ScrollPane | null = null;
  /** The package item that this component was made from. */
  packageItem: PackageItem | null = null;
  readonly controllers: Controller[] = [];
  readonly transitions: Transition[] = [];
  protected readonly _children: GObject[] = [];
  private _opaque = false;
  private _clipped = false;

  constructor() {
    super(new ComponentSprite());
    this.displayListContainer = this.displayObject;
    this.displayObject.touchThrough = true;
    this.displayObject.joined = () => {
      for (const one of this.transitions) one.play();
    };
    this.displayObject.left = () => {
      for (const one of this.transitions) one.stop();
    };
  }

  /** Runs once, when all children exist; inner components first. */
  onConstruct(): void {}

  /** Buttons, bars and their like find their parts here. */
  construct(_data: ComponentData): void {}

  override setup(data: ComponentChild, owner: PackageInfo): void {
    super.setup(data, owner);
    for (const [name, page] of Object.entries(data.pages ?? {})) {
      const controller = this.getController(name);
      if (controller) controller.selectedIndex = page;
    }
    if (data.icon) this.icon = data.icon;
    if (data.title !== undefined) this.text = data.title;
  }

  get numChildren(): number {
    return this._children.length;
  }

  addChild<T extends GObject>(child: T): T {
    return this.addChildAt(child, this._children.length);
  }

  addChildAt<T extends GObject>(child: T, index: number): T {
    if (child.parent === this) this._children.splice(this._children.indexOf(child), 1);
    else child.removeFromParent();
    child.parent = this;
    const at = this.placeFor(child, index);
    this._children.splice(at, 0, child);
    this.insertDisplay(child, at);
    return child;
  }

  removeChild(child: GObject, dispose = false): void {
    const index = this._children.indexOf(child);
    if (index < 0) return;
    this._children.splice(index, 1);
    child.parent = null;
    if (!child.displayObject.destroyed) child.displayObject.removeSelf();
    if (dispose) child.dispose();
    this.scrollPane?.childRemoved();
  }

  removeChildAt(index: number, dispose = false): GObject | null {
    const child = this.getChildAt(index);
    if (child) this.removeChild(child, dispose);
    return child;
  }

  /** Both ends are included. */
  removeChildren(from = 0, to = -1, dispose = false): void {
    for (const child of this._children.slice(from, to < 0 ? undefined : to + 1)) this.removeChild(child, dispose);
  }

  getChild(name: string): GObject | null {
    return this._children.find((child) => child.name === name) ?? null;
  }

  getChildAt(index: number): GObject | null {
    return this._children[index] ?? null;
  }

  getChildIndex(child: GObject): number {
    return this._children.indexOf(child);
  }

  setChildIndex(child: GObject, index: number): void {
    if (child.parent === this && this._children[index] !== child) this.addChildAt(child, index);
  }

  /** Adds an engine node between the children. It isn't one of them: only the display list knows it. */
  addSprite<T extends Sprite>(node: T, x = node.x, y = node.y, index = -1): T {
    node.pos(x, y);
    if (index < 0) this.displayListContainer.addChild(node);
    else this.displayListContainer.addChildAt(node, index);
    return node;
  }

  getController(name: string): Controller | null {
    return this.controllers.find((one) => one.name === name) ?? null;
  }

  getTransition(name: string): Transition | null {
    return this.transitions.find((one) => one.name === name) ?? null;
  }

  /** Takes taps on its whole area; otherwise those between the children go to what lies behind. */
  get opaque(): boolean {
    return this._opaque;
  }
  set opaque(value: boolean) {
    this._opaque = value;
    this.displayObject.touchThrough = !value;
    this.displayObject.touchEnabled = value;
  }

  /** Cuts off what reaches over the edge. */
  get clipped(): boolean {
    return this._clipped;
  }
  set clipped(value: boolean) {
    this._clipped = value;
    this.displayObject.scrollRect = value ? { x: 0, y: 0, width: this._width, height: this._height } : null;
  }

  override get icon(): string {
    return this.getChild('icon')?.icon ?? '';
  }
  override set icon(value: string) {
    const part = this.getChild('icon');
    if (part) part.icon = value;
  }

  override get text(): string {
    return this.getChild('title')?.text ?? '';
  }
  override set text(value: string) {
    const part = this.getChild('title');
    if (part) part.text = value;
  }

  /** The child whose shape masks all others. */
  setMask(child: GObject | null): void {
    this.displayListContainer.mask = child?.displayObject ?? null;
  }

  /** Told by a child whose size changed or that came or went; lists line up again. */
  childResized(_child: GObject): void {}

  override dispose(): void {
    if (this.isDisposed) return;
    for (const one of this.transitions) one.stop();
    for (const child of [...this._children].reverse()) child.dispose();
    this.scrollPane?.dispose();
    super.dispose();
  }

  protected override resized(): void {
    super.resized();
    if (this._clipped) this.clipped = true;
    this.scrollPane?.ownerResized();
  }

  private placeFor(child: GObject, index: number): number {
    const order = child.sortingOrder;
    const list = this._children;
    if (order > 0) {
      const above = list.findIndex((other) => other.sortingOrder > order);
      return above < 0 ? list.length : above;
    }
    const firstSorted = list.findIndex((other) => other.sortingOrder > 0);
    return Math.max(0, Math.min(index, firstSorted < 0 ? list.length : firstSorted));
  }

  private insertDisplay(child: GObject, index: number): void {
    const box = this.displayListContainer;
    const next = this._children[index + 1]?.displayObject;
    if (next?.parent !== box) {
      box.addChild(child.displayObject);
      return;
    }
    // Counted without the child itself, which may stand in the same box already.
    const own = child.displayObject.parent === box ? box.getChildIndex(child.displayObject) : Number.POSITIVE_INFINITY;
    const at = box.getChildIndex(next);
    box.addChildAt(child.displayObject, own < at ? at - 1 : at);
  }
}
