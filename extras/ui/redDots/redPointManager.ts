import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import type { Sprite } from '../../../src/engine/display/sprite';
import type { RedPointNode } from './redPointNode';

/** A view carries the id of the node that it is bound to, -1 after it was let go. */
export type MarkedView = Sprite & { __view_red_pt_node_key__?: number };

type IdFunction = (type: number, subId: number) => number;

/** The nodes of the red-dot tree by their ids. */
export class RedPointManager {
  static get instance(): RedPointManager {
    return SingletonUtil.getSingleton(RedPointManager);
  }

  private readonly nodes = new Map<number, RedPointNode>();
  private readonly idFunctions = new Map<number, IdFunction>();
  private defaultFunction: IdFunction | null = null;

  registerRedNode(id: number, node: RedPointNode, parentId = -1): void {
    this.nodes.set(id, node);
    node._setNodeId(id);
    if (parentId >= 0) this.nodes.get(parentId)?.addChild(node);
  }

  registerSubRedNode(type: number, subId: number, node: RedPointNode): void {
    this.registerRedNode(this.getFinalIdByTypeId(type, subId), node);
  }

  getRedNode(id: number): RedPointNode | undefined {
    return this.nodes.get(id);
  }

  getSubRedNode(type: number, subId: number): RedPointNode | undefined {
    return this.getRedNode(this.getFinalIdByTypeId(type, subId));
  }

  setRedNodeChildren(id: number, childIds: readonly number[]): void {
    const parent = this.nodes.get(id);
    for (const childId of childIds) {
      const child = this.nodes.get(childId);
      if (child) parent?.addChild(child);
    }
  }

  /** For the kinds that have no function of their own. */
  setDefaultType2IdFunc(idOf: IdFunction): void {
    this.defaultFunction = idOf;
  }

  registerType2IdFunc(type: number, idOf: IdFunction): void {
    this.idFunctions.set(type, idOf);
  }

  getFinalIdByTypeId(type: number, subId: number): number {
    const idOf = this.idFunctions.get(type) ?? this.defaultFunction;
    if (!idOf) throw new Error(`red nodes of kind ${type} have no ids`);
    return idOf(type, subId);
  }

  unbindViewNode(view: MarkedView | null): void {
    const id = view?.__view_red_pt_node_key__ ?? -1;
    if (view && !view.destroyed && id >= 0) this.nodes.get(id)?.removeRedViewItem(view);
  }
}
