/*
 * Handles the server's answers about the wish trees. Most handlers give the new state to the
 * `Tree` model, settle the items spent or won, and then dispatch a notification so that views can
 * redraw. The two info replies also go through `updateTree`, which refreshes the tree on the map.
 * The blessing is kept in `Mgr.buff` rather than in the model.
 */
import { TaskType } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { MapUnit } from '../../config/mapIds';
import type { S_TREE_INFO, S_TREE_INFO_V2 } from '../../net/messages';
import type { MainController } from '../../session/controller/mainController';
import { Mgr } from '../../session/locator/mgr';
import type { Replies } from '../../session/replies/replies';
import { Busy, CSType } from '../../session/requests/busy';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { planting } from './treeRequests';

/** The tree on the map grows with its state. */
function updateTree(status: number | undefined, parse: () => void): void {
  const { Tree } = Mgr.data.Main;
  // Worked out before `parse`, which could store the new status and so hide the change. Going from
  // 1 to 2 changes the figure and the icon; 2 to 2, or a reply without a status, refreshes the
  // icon only.
  const isChanged = status !== undefined && status !== Tree.status;
  parse();
  const unit = Mgr.sceneView.getNpc(MapUnit.Tree);
  if (isChanged) unit?.updateNpcId(Tree.getTreeNpcId());
  unit?.updateIcon();
}

export const treeReplies: Replies<MainController> = {
  S_TREE_INFO(reply: S_TREE_INFO) {
    updateTree(reply.treeInfo?.status, () => Mgr.data.Main.Tree.parseInfo(reply));
    this.dispatch(MainCmd.VISH_TREE_UPDATE);
  },
  S_TREE_INFO_V2(reply: S_TREE_INFO_V2) {
    updateTree(reply.info?.status, () => Mgr.data.Main.Tree.parseInfo2(reply));
    Mgr.buff.activeTreeBuffId = reply.buffId;
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  S_TREE_CULTIVATE_V2({ treeInfo }) {
    Busy.clearWorking(CSType.type_1644);
    Mgr.data.Main.Tree.parseTreeUpdate(treeInfo);
    this.dispatch(MainCmd.VISH_TREE_PLANT);
    // The handler takes the seed from `planting`, not from the reply, so it must be removed before
    // the field is set back to 0.
    Mgr.data.RemoveItem(planting.seedId, 1);
    planting.seedId = 0;
    Mgr.task.addTaskValue(TaskType.task_20036, 1);
  },
  S_TREE_REWARD_V2({ treeInfo }) {
    Mgr.data.Main.Tree.parseTreeUpdate(treeInfo);
    this.dispatch(MainCmd.VISH_TREE_UPDATE);
  },
  S_TREE_UPGRADE_V2({ newLevel }) {
    Mgr.data.Main.Tree.Level = newLevel;
    // The cost stands in the row of the level reached: an upgrade from 3 to 4 takes what row 4
    // lists.
    Mgr.data.RemoveItems(ItemInfo.createItemsC(Mgr.cfg.GetTreeLevel(newLevel)?.upgradeCost));
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  /** A new blessing replaces the old one, or the player is asked. */
  S_TREE_PRAYERS_V2({ itemId, buffId, isSelect }) {
    if (itemId) Mgr.data.RemoveItem(itemId, 1);
    // With `isSelect` the active blessing stays as it is until `S_TREE_CHANGE_BUFF_V2` brings the
    // chosen one.
    Mgr.module.openModule(isSelect ? ModuleId.TreeReplaceModule : ModuleId.TreeGetModule, buffId);
    if (!isSelect) {
      Mgr.buff.activeTreeBuffId = buffId;
      this.dispatch(MainCmd.TREE_BUFF_UPDATE);
    }
    // The prayer counts for today whether or not the player still has to choose.
    Mgr.data.Main.Tree.Times++;
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  S_TREE_CHANGE_BUFF_V2({ buffId }) {
    Mgr.buff.activeTreeBuffId = buffId;
    this.dispatch(MainCmd.TREE_BUFF_UPDATE);
  },
  S_TREE_SPREAD_MANURE_V2({ info }) {
    if (info) Mgr.data.RemoveItem(info.itemId, 1);
    Mgr.data.Main.Tree.parseUpdate(info);
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  S_TREE_MOVE_V2({ info }) {
    Mgr.data.Main.Tree.parseUpdate(info);
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  /** The update empties the places of the fruit. */
  S_TREE_HARVEST_V2({ info, indexId }) {
    const { Tree } = Mgr.data.Main;
    for (const place of indexId) {
      // For `indexId` [2, 5] the rewards are those of the fruit at places 2 and 5. They are looked
      // up before `parseUpdate` receives the new state, because afterwards the model may no longer
      // tell which fruit hung there.
      const reward = ItemInfo.createItemsC(Mgr.cfg.GetTreeFruit(Tree.FruitIds[place])?.pickReward);
      Mgr.data.AddItems(reward);
      Mgr.ani.ShowItemsGet(reward);
    }
    Tree.parseUpdate(info);
    this.dispatch(MainCmd.TREE_UPDATE);
  },
};
