import { AStarNode } from '../../src/core/framework/map/pathFindingUtil';

const MORE = 100;

/** Hands out path nodes that were made before the search, and takes them all back at once. */
export class AStarPositionPool {
  currentIndex = 0;
  private nodes: AStarNode[] = [];

  setElements(count: number): void {
    this.nodes = Array.from({ length: count }, () => new AStarNode());
    this.currentIndex = 0;
  }

  next(): AStarNode {
    if (this.currentIndex >= this.nodes.length) {
      for (let i = 0; i < MORE; i++) this.nodes.push(new AStarNode());
    }
    return this.nodes[this.currentIndex++];
  }

  recover(): void {
    for (const node of this.nodes.slice(0, this.currentIndex)) node.dispose();
    this.currentIndex = 0;
  }

  disopse(): void {
    this.nodes = [];
  }
}
