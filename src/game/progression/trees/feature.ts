import { ActAndFunType } from '../../../core/config/ids';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { askForTree } from '../../../core/session/events/treeEntrance';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RequestMethods } from '../../../core/session/requests/request';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { VishTreeData } from './treeData';
import { treeReplies } from './treeReplies';
import { treeRequests } from './treeRequests';

/** The wish tree: the form that everybody plays, and the one with levels, which only test builds have. */
export const trees: Feature = {
  models: { Tree: () => new VishTreeData() },
  requests: { MainController: treeRequests },
  replies: { MainController: treeReplies },
  functions: { [ActAndFunType.Tree]: { ask: askForTree } },
  login({ otherParams }) {
    Mgr.buff.activeTreeBuffId = otherParams?.treeBuffId ?? 0;
    Mgr.data.Main.Tree.status = otherParams?.treeStatus ?? 0;
  },
  onWork: (counter, amount, itemId) => Mgr.data.Main.Tree.addTaskValue(counter, amount, itemId),
  onMidnight: {
    treeBuff() {
      Mgr.buff.activeTreeBuffId = 0;
      Edispatch.me.dispatch(MainCmd.TREE_BUFF_UPDATE);
    },
    /** Only the second form counts by days. */
    others() {
      if (PlatformConfig.isOpenGM) askForTree();
    },
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Tree: VishTreeData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof treeRequests> {}
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    /** The player has chosen what to fertilise the tree with. */
    TREE_SELECT_UPDATE: number;
  }
}
