import { PoolUtil } from '../pools/poolUtil';
import { AStar2 } from './aStar2';
import type { AStar2DMap } from './aStar2DMap';

/** One tile of a path. Whoever walks the path gives its nodes back. */
export class AStarNode {
  startX = 0;
  startY = 0;
  distance = 0;
  origValue = 0;
  step = 0;
  /** The node from which this one was reached. */
  parentPosition: AStarNode | null = null;

  static create(x: number, y: number): AStarNode {
    const node = PoolUtil.pop(AStarNode);
    node.startX = x;
    node.startY = y;
    return node;
  }

  static recycle(node: AStarNode): void {
    node.dispose();
    PoolUtil.push(node);
  }

  clone(): AStarNode {
    const node = AStarNode.create(this.startX, this.startY);
    node.distance = this.distance;
    node.origValue = this.origValue;
    node.step = this.step;
    return node;
  }

  dispose(): void {
    this.startX = this.startY = this.distance = this.origValue = this.step = 0;
    this.parentPosition = null;
  }
}

/** Finds the paths of walking characters. */
export class PathFindingUtil {
  private search: AStar2 | null = null;

  /** Takes the grid as it is now: cells that change later count from the next call on. */
  setMap(grid: AStar2DMap): void {
    this.search = new AStar2(grid.map);
  }

  /** The tiles from start to end, both included; the start alone when there is no way; null during a search. */
  getPath(startX: number, startY: number, endX: number, endY: number): AStarNode[] | null {
    const { search } = this;
    if (!search || search.isRouting) return null;
    search.seekRoute(startX, startY, endX, endY);
    const path = [AStarNode.create(startX, startY)];
    for (const cell of search.routeArr.reverse()) path.push(AStarNode.create(cell.posX, cell.posY));
    search.resetMap();
    return path;
  }

  dispose(): void {
    this.search?.dispose();
    this.search = null;
  }
}
