import type { Sprite } from '../../../src/engine/display/sprite';
import { type MarkedView, RedPointManager } from './redPointManager';

type RedCallback = (isRed: boolean) => void;

interface BindItem {
  viewNode: MarkedView | null;
  callback: RedCallback | null;
  removeIfDestroyed: boolean;
}

/** A place in the tree of red dots. It is red itself or through its children, and shows that on what is bound to it. */
export class RedPointNode {
  parent: RedPointNode | null = null;
  readonly children: RedPointNode[] = [];
  private _nodeId: number | undefined;
  private _selfShowRed = false;
  private _childRedCount = 0;
  private _bindItemList: BindItem[] = [];

  constructor() {
    this.setListeners(true);
    this.refreshRedStatus();
  }

  get nodeId(): number | undefined {
    return this._nodeId;
  }

  get needShowRed(): boolean {
    return this.canShowRed() && (this._selfShowRed || this._childRedCount > 0);
  }

  /** The manager gives the id when the node is registered. */
  _setNodeId(id: number): void {
    this._nodeId = id;
  }

  /** Where a kind of node listens to what makes it red. */
  setListeners(_on: boolean): void {}

  /** Where a kind of node finds out whether it is red at the start. */
  refreshRedStatus(): void {}

  /** False closes the node, say while its feature is locked. Whoever changes the answer calls `notifyStatusChange`. */
  canShowRed(): boolean {
    return true;
  }

  destroy(): void {
    this.setListeners(false);
    this.parent?.removeChild(this);
    for (const { viewNode } of [...this._bindItemList]) if (viewNode) this.removeRedViewItem(viewNode);
    this._bindItemList = [];
  }

  addChild(node: RedPointNode): void {
    if (node.parent === this) return;
    node.parent?.removeChild(node);
    node.parent = this;
    this.children.push(node);
    this.afterAddNode(node);
  }

  removeChild(node: RedPointNode): void {
    if (node.parent !== this) return;
    node.parent = null;
    this.children.splice(this.children.indexOf(node), 1);
    this.afterRemoveNode(node);
  }

  protected afterAddNode(node: RedPointNode): void {
    if (node.needShowRed) this.countRed(1);
  }

  protected afterRemoveNode(node: RedPointNode): void {
    if (node.needShowRed) this.countRed(-1);
  }

  /** A child tells this only when it has turned red or stopped being red. */
  _childChangeRedStatus(child: RedPointNode): void {
    this.countRed(child.needShowRed ? 1 : -1);
  }

  setSelfRedStatus(isRed: boolean): void {
    const before = this.needShowRed;
    this._selfShowRed = isRed;
    if (this.needShowRed !== before) this.notifyStatusChange();
  }

  notifyStatusChange(): void {
    this.onSelfStatusChange();
    this.parent?._childChangeRedStatus(this);
  }

  /** The view is seen while the node is red; it leaves the node that it was bound to before. */
  addRedViewItem(viewNode: Sprite | null, callback: RedCallback | null = null, removeIfDestroyed = true): void {
    if (viewNode) {
      RedPointManager.instance.unbindViewNode(viewNode);
      this.removeRedViewItem(viewNode);
    }
    const item: BindItem = { viewNode, callback, removeIfDestroyed };
    this._bindItemList.push(item);
    if (isAlive(item.viewNode)) item.viewNode.__view_red_pt_node_key__ = this._nodeId;
    this.updateBindItem(item);
  }

  removeRedViewItem(viewNode: MarkedView): void {
    if (viewNode.__view_red_pt_node_key__ === this._nodeId) viewNode.__view_red_pt_node_key__ = -1;
    this._bindItemList = this._bindItemList.filter((item) => item.viewNode !== viewNode);
  }

  protected updateBindItem({ viewNode, callback, removeIfDestroyed }: BindItem): void {
    if (isAlive(viewNode)) viewNode.visible = this.needShowRed;
    else if (removeIfDestroyed) return;
    callback?.(this.needShowRed);
  }

  protected onSelfStatusChange(): void {
    this._bindItemList = this._bindItemList.filter((item) => !item.removeIfDestroyed || isAlive(item.viewNode));
    for (const item of [...this._bindItemList].reverse()) this.updateBindItem(item);
  }

  private countRed(change: number): void {
    const before = this.needShowRed;
    this._childRedCount += change;
    if (this.needShowRed !== before) this.notifyStatusChange();
  }
}

function isAlive(view: MarkedView | null): view is MarkedView {
  return !!view && !view.destroyed;
}
