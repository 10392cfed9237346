import { AStar2DMap } from '../../src/core/framework/map/aStar2DMap';
import { AStarNode } from '../../src/core/framework/map/pathFindingUtil';

/** The order in which neighbours are looked at. */
const neighbours = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
];

/** Finds a way that always goes on from the tile nearest to the end; without a way it leads as near as it can. */
export class AStar {
  /** So many tiles are looked at, at most. */
  maxStepLimit = 100_000;

  constructor(private readonly grid: AStar2DMap) {}

  /** The tiles from start to end, both included. Whoever walks them gives them back. */
  getPath({ startX, startY }: AStarNode, end: AStarNode): AStarNode[] {
    const start = this.reach(startX, startY, end, null);
    const reached = [start];
    /** What was reached and not yet looked around from, by the distance to the end. */
    const buckets: AStarNode[][] = [];
    buckets[start.distance] = [start];
    let nearest = start;
    for (let steps = 0; steps < this.maxStepLimit && nearest.distance > 0; steps++) {
      const node = buckets.find((bucket) => bucket?.length > 0)?.shift();
      if (!node) break;
      if (node.distance < nearest.distance) nearest = node;
      for (const [dx, dy] of neighbours) {
        const x = node.startX + dx;
        const y = node.startY + dy;
        if (this.grid.getPosition(x, y) !== AStar2DMap.ENABLE_POSITION) continue;
        const next = this.reach(x, y, end, node);
        reached.push(next);
        (buckets[next.distance] ??= []).push(next);
      }
    }
    const path: AStarNode[] = [];
    for (let node: AStarNode | null = nearest; node; node = node.parentPosition) path.unshift(node.clone());
    for (const node of reached) {
      if (node.origValue) this.grid.setPosition(node.startX, node.startY, node.origValue);
      AStarNode.recycle(node);
    }
    return path;
  }

  /** A tile is blocked until the end of the search, so that it isn't reached twice. */
  private reach(x: number, y: number, end: AStarNode, from: AStarNode | null): AStarNode {
    const node = AStarNode.create(x, y);
    node.origValue = this.grid.getPosition(x, y);
    if (node.origValue) this.grid.setPosition(x, y, AStar2DMap.DISABLE_POSITION);
    node.step = from ? from.step + 1 : 0;
    node.distance = Math.max(Math.abs(x - end.startX), Math.abs(y - end.startY));
    node.parentPosition = from;
    return node;
  }

  /** Takes empty entries out of a list. */
  static filterWays(ways: unknown[]): void {
    ways.splice(0, ways.length, ...ways.filter(Boolean));
  }
}
