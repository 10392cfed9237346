import { storage } from '../../../engine/display/storage';
import { FixedItemId, TaskType } from '../../config/ids';
import { ItemInfo } from '../../config/itemInfo';
import { Avatar, MapUnit, ToftType } from '../../config/mapIds';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { Rpc } from '../../net/rpc';
import { ServerTimeMgr } from '../../net/serverTimeMgr';
import { GlobalConfig } from '../../platform/globalConfig';
import { Msg } from '../../platform/prompt/msg';
import { TA_ReportEvent, TA_UserReport_Type } from '../../platform/reports';
import { SDKMgr } from '../../platform/sdkMgr';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { settingItems } from '../records/setting';
import { EditType } from '../requests/account';
import type { Replies } from './replies';

const PAID_BUILDING = 2;
/** Characters whose unlocking changes a unit of the map. */
const units: Record<string, (() => void) | undefined> = {
  [Avatar.Cashier]: () => Mgr.sceneView.getNpc(MapUnit.Cashier)?.updateUnlock(),
  [Avatar.Researcher]: () => Mgr.sceneView.getNpc(MapUnit.Researcher)?.updateIcon(),
};

/** Gains and losses that tasks count come only from the server's totals. */
function countTask(id: number, before: number, after: number): void {
  if (id === FixedItemId.Diamond) {
    const [task, change] =
      after < before ? [TaskType.diamondsSpent, before - after] : [TaskType.diamondsEarned, after - before];
    Mgr.task.addTaskValue(task, change, id);
  } else if (id === FixedItemId.Gold && after > before) Mgr.task.addTaskValue(TaskType.goldEarned, after - before, id);
}

/** The server tells how much there is of some things. */
export function takeTotals(totals: ReadonlyMap<number, number>): void {
  for (const [id, total] of [...totals].sort(([a], [b]) => a - b)) {
    countTask(id, Mgr.data.getItemCount(id), total);
    Mgr.data.setItem(id, total);
    if (id === FixedItemId.Exp) Edispatch.me.dispatch(MainCmd.UPDATE_EXP);
    Edispatch.me.dispatch(MainCmd.UPDATE_ASSETS);
  }
}

export const accountReplies: Replies<MainController> = {
  S_WS_DATA_SYNC: ({ items }) => takeTotals(Mgr.purchase.holdBack(items)),

  S_WS_DATA_RED_BOT({ redDotList }) {
    Mgr.data.Main.RedPoint.parseReds(redDotList);
  },

  S_USER_EDIT({ type, value }) {
    const { User } = Mgr.data;
    if (!type || !value) return;
    if (type === EditType.name) {
      User.userName = value;
      // The first new name is free.
      if (!User.firstRename) Mgr.data.removeItems(settingItems('RenamePrice'));
      User.firstRename = false;
    } else if (type === EditType.headFrame) User.headFrame = Number.parseInt(value, 10);
    else if (type === EditType.head) User.headImg = value;
    this.dispatch(MainCmd.UPDATE_USER_INFO);
  },

  S_GAME_UNLOCK_NPC({ npc }) {
    if (npc) {
      Mgr.actor.known.addUnlock(npc);
      Mgr.actor.known.removeShowingUnlock(npc);
    }
    Mgr.actor.updateUnlock();
    units[npc]?.();
    const guide = Mgr.cfg.row('NpcDes', npc)?.guideId;
    if (guide) Mgr.data.guide.startupWeak(guide);
    Mgr.actor.arrivals.moveWaitingToCreate();
    this.dispatch(MainCmd.NPC_UNLOCK_UPDATE);
  },

  S_BUILDDING_UNLOCK({ indexId }) {
    Mgr.data.Main.addBuildingUnlock(indexId);
    const row = Mgr.cfg.row('Buildding', indexId);
    if (row?.type === PAID_BUILDING) Mgr.data.removeItems(ItemInfo.createItemsM(row.param));
    if (row) Mgr.sceneView.getBuildingLock(indexId)?.playUnlock(row.moduleId);
    if (indexId === ToftType.BUILDING_ORDER) Mgr.actor.arrivals.createFlowerOrders();
  },

  S_GAME_BIND({ type }) {
    const { User } = Mgr.data;
    Mgr.local.setBind();
    // One that is bound again has had its reward.
    if (!User.isBind(type)) User.addBind(type, 1);
    this.dispatch(MainCmd.BIND_UPDATE);
    SdkReporterIns.me.reportAnalytics_User(
      TA_UserReport_Type.userSetOnce,
      TA_ReportEvent.bind_account,
      SDKMgr.me.sdk.currentBindType,
    );
    if (!this.isUpdateWechat) return;
    this.isUpdateWechat = false;
    this.onUpdateWechatRequest();
  },

  S_GAME_BIND_REWARD({ type }) {
    Mgr.data.User.addBindReward(type);
    const reward = settingItems('BindReward');
    Mgr.data.addItems(reward);
    Mgr.ani.showItemsGet(reward);
    this.dispatch(MainCmd.BIND_UPDATE);
    Mgr.way.updateActivity();
  },

  S_UPDATE_WECHAT_DATA({ name, headImg, endTime }) {
    Object.assign(Mgr.data.User, { userName: name, headImg, wechatUpdateTime: endTime });
    this.dispatch(MainCmd.UPDATE_USER_INFO);
  },

  S_USER_UPDATE({ status }) {
    const { wechatProfile } = this;
    this.wechatProfile = null;
    if (!status || !wechatProfile) return;
    Object.assign(Mgr.data.User, wechatProfile);
    this.dispatch(MainCmd.UPDATE_USER_INFO);
    if (wechatProfile.userName) Msg.prompt('数据同步成功');
  },

  S_CANCEL_ACCOUNT({ status }) {
    if (!status) return;
    // The next garden of this device is bound to nothing.
    storage.remove(GlobalConfig.IS_BIND_ACCOUNT);
    // Nor is there a garden to come back to.
    ServerTimeMgr.me.clear();
    Rpc.me.dispose();
    Mgr.plat.exitGame();
  },
};
