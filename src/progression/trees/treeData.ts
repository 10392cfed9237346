import type { S_TREE_INFO, S_TREE_INFO_V2 } from '../../net/messages';

/** The wish tree: first it asks for tasks, then it bears fruit. It doesn't grow yet. */
export class TreeData {
  status = 0;
  isComplete = false;
  isTaskComplete = false;
  Level = 0;
  /** Prayers of today. */
  Times = 0;
  /** The fruit by its place, 1 to 5. */
  FruitIds: Readonly<Record<number, number>> = {};
  getTreeNpcId(): number {
    return 0;
  }
  parseInfo(_tree: S_TREE_INFO): void {}
  parseInfo2(_tree: S_TREE_INFO_V2): void {}
  parseTreeUpdate(_tree: S_TREE_INFO['treeInfo']): void {}
  parseUpdate(_tree: S_TREE_INFO_V2['info']): void {}
}
