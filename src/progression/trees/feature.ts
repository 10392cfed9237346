/*
 * Joins the wish trees to the session: their model, requests and replies, and a first request for
 * the tree's tasks that needs the activity's id. The login data sets the blessing and the tree's
 * status before any tree reply is handled by `updateTree`.
 */
import { ActAndFunType } from '../../config/ids';
import { controllers } from '../../session/controller/controllers';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import type { RequestMethods } from '../../session/requests/request';
import { ofActivity } from '../../session/start/firstRequests';
import { TreeData } from './treeData';
import { treeReplies } from './treeReplies';
import { treeRequests } from './treeRequests';

/** Both wish trees. */
export const trees: Feature = {
  models: { Tree: () => new TreeData() },
  requests: { MainController: treeRequests },
  replies: { MainController: treeReplies },
  firstRequests: [ofActivity(ActAndFunType.Tree, (activityId) => controllers.main.GetTreeTaskInfo(activityId))],
  login({ otherParams }) {
    // Missing values become 0, so nothing from an earlier login stays behind.
    Mgr.buff.activeTreeBuffId = otherParams?.treeBuffId ?? 0;
    // `updateTree` compares later replies with this status, so a first reply with the same one
    // doesn't count as a change.
    Mgr.data.Main.Tree.status = otherParams?.treeStatus ?? 0;
  },
};

declare module '../../session/models/mainData' {
  interface Models {
    Tree: TreeData;
  }
}
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof treeRequests> {}
}
