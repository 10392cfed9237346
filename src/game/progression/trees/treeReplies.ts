import { Config } from '../../../core/config/constants';
import { TaskType } from '../../../core/config/ids';
import { MapUnit } from '../../../core/config/mapIds';
import { serverTime } from '../../../core/framework/time/serverTime';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import type { MainController } from '../../../core/session/controller/mainController';
import { treeScreen } from '../../../core/session/events/treeEntrance';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import type { StandingNpc } from '../../scene/units/unitKinds';
import { FruitStage, fruitState, GROWN } from './rules';
import { planting } from './treeRequests';

/** The tree on the map grows with its state. */
function updateTree(change: () => void): StandingNpc | undefined {
  const { Tree } = Mgr.data.Main;
  const { status } = Tree;
  change();
  const unit = Mgr.sceneView.getNpc(MapUnit.Tree);
  if (status !== Tree.status) unit?.updateNpcId(Tree.getTreeNpcId());
  unit?.updateIcon();
  return unit;
}

/** The last group lets the tree grow up, and it shows at once what it can do. */
function completeGroup(this: MainController, { groupId }: { groupId: number }): void {
  const { Tree } = Mgr.data.Main;
  const isLast = groupId === Tree.maxGroupId;
  const unit = updateTree(() => {
    Tree.status = isLast ? GROWN : groupId;
  });
  if (unit) TopEffectPlay.me.playSceneAni('uieffect_51', 'animation', unit.mapX, unit.mapY);
  if (isLast) {
    Mgr.module.closeModule(ModuleId.VishTreeTaskModule);
    Mgr.module.openModule(treeScreen());
    SoundMgr.me.playEffect('Sound_Upgrade_02');
  } else this.dispatch(MainCmd.VISH_TREE_UPDATE);
  settle({ rewards: Mgr.cfg.row('TreeGroupReward', groupId)?.rewardItems, show: 'fly' });
}

export const treeReplies: Replies<MainController> = {
  S_TREE_INFO(reply) {
    updateTree(() => Mgr.data.Main.Tree.parseInfo(reply));
    this.dispatch(MainCmd.VISH_TREE_UPDATE);
  },
  S_TREE_INFO_V2(reply) {
    updateTree(() => Mgr.data.Main.Tree.parseInfo2(reply));
    Mgr.buff.activeTreeBuffId = reply.buffId;
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  S_TREE_COMPLETE: completeGroup,
  S_TREE_COMPLETE_V2: completeGroup,

  S_TREE_CULTIVATE_V2({ treeInfo }) {
    Mgr.data.Main.Tree.parseTreeUpdate(treeInfo);
    this.dispatch(MainCmd.VISH_TREE_PLANT);
    Mgr.data.removeItem(planting.seedId, 1);
    planting.seedId = 0;
    Mgr.task.addTaskValue(TaskType.treePlanted, 1);
  },
  S_TREE_REWARD_V2({ treeInfo }) {
    Mgr.data.Main.Tree.parseTreeUpdate(treeInfo);
    this.dispatch(MainCmd.VISH_TREE_UPDATE);
  },

  S_TREE_UPGRADE_V2({ newLevel }) {
    Mgr.data.Main.Tree.treeLevel = newLevel;
    settle({ costs: Mgr.cfg.row('TreeLevelV2', newLevel)?.upgradeCost });
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  /** A new blessing replaces the old one, or the player is asked. */
  S_TREE_PRAYERS_V2({ itemId, buffId, isSelect }) {
    if (itemId) Mgr.data.removeItem(itemId, 1);
    Mgr.module.openModule(isSelect ? ModuleId.TreeReplaceModule : ModuleId.TreeGetModule, buffId);
    if (!isSelect) {
      Mgr.buff.activeTreeBuffId = buffId;
      this.dispatch(MainCmd.TREE_BUFF_UPDATE);
    }
    Mgr.data.Main.Tree.times++;
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  S_TREE_CHANGE_BUFF_V2({ buffId }) {
    Mgr.buff.activeTreeBuffId = buffId;
    this.dispatch(MainCmd.TREE_BUFF_UPDATE);
  },
  S_TREE_SPREAD_MANURE_V2({ info }) {
    if (info) Mgr.data.removeItem(info.itemId, 1);
    Mgr.data.Main.Tree.parseUpdate(info);
    this.dispatch(MainCmd.TREE_UPDATE);
  },
  /** The stage in which a fruit was decides the price. */
  S_TREE_SPEED_UP_V2({ info, indexId }) {
    const { Tree } = Mgr.data.Main;
    const now = serverTime();
    for (const place of indexId) {
      const { stage } = fruitState(Tree.harvestTimes.get(place) ?? 0, now, Config.Tree);
      settle({ costs: stage === FruitStage.first ? Config.Tree.speedCost1 : Config.Tree.speedCost2 });
    }
    Tree.parseUpdate(info);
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
      const fruit = Mgr.cfg.row('TreeFruitV2', Tree.fruitIds.getValueOrDefault(place, 0));
      settle({ rewards: fruit?.pickReward, show: 'fly' });
    }
    Tree.parseUpdate(info);
    this.dispatch(MainCmd.TREE_UPDATE);
  },
};
