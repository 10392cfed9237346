/*
 * Applies the server's answers about outfits, plant research and cultivation to the local session.
 * The handlers run with the MainController as `this`, so they are methods; arrow functions would
 * lose it. Control mostly takes one path: change the records under Mgr.data, then dispatch a
 * MainCmd so that listeners find the new state, then refresh scenes or count tasks. Costs are
 * taken here, when the reply has come, from config rows or from the numbers in the reply.
 */
import { FixedItemId, TaskType } from '../../config/ids';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { TA_ReportEvent } from '../../platform/reports';
import { MainCmd } from '../../ui/notify/names';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { ItemInfo } from '../records/itemInfo';
import { Busy, CSType } from '../requests/busy';
import type { Replies } from './replies';

export const farmingReplies: Replies<MainController> = {
  S_TOFT_BUY({ itemIds }) {
    for (const id of itemIds) {
      Mgr.data.AddItem(id, 1);
      // The price comes from the config row of this very id, so two ids pay two prices. An id
      // without a row is still added, with an empty cost list.
      Mgr.data.RemoveItems(ItemInfo.createItemsC(Mgr.cfg.getToftCfg(id)?.costItems ?? []));
    }
    Mgr.data.updateDressPoint();
    this.dispatch(MainCmd.DRESS_UPDATE);
    Mgr.task.addTaskValue(TaskType.task_20032, 1);
  },

  S_TOFT_REWARD({ indexId }) {
    Mgr.data.User.addDressReward(indexId);
    const reward = ItemInfo.createItemsC(Mgr.cfg.getToftGroupRewd(indexId)?.rewardItems ?? []);
    Mgr.data.AddItems(reward);
    Mgr.ani.ShowItemsGet(reward);
    this.dispatch(MainCmd.SUIT_UPDATE);
  },

  S_CULTIVATE_RESEARCH_START({ data, num }) {
    if (!data) return;
    const { Technology } = Mgr.data.Main;
    // The record names the next target already.
    Mgr.data.RemoveItem(Technology.TargetId, num);
    Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    Mgr.sceneView.updateTechFarms();
    Mgr.task.addTaskValue(TaskType.task_20023, 1, data.flowerId);
  },

  S_CULTIVATE_RESEARCH_CLEAR_CD({ data }) {
    if (!data) return;
    Mgr.data.Main.Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    // The research may be done now.
    Mgr.sceneView.updateTechFarms();
  },

  S_CULTIVATE_RESEARCH_INFO({ data }) {
    // Freed before the data check, so that a reply without data does not leave the request kind
    // busy.
    Busy.clearWorking(CSType.type_1194);
    if (!data) return;
    Mgr.data.Main.Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    Mgr.sceneView.updateTechFarms();
  },

  S_CULTIVATE_SPEEDUP({ plant, num }) {
    Busy.clearWorking(CSType.type_1116);
    if (plant) Mgr.data.Main.Cultivate.parseData(plant);
    Mgr.data.RemoveItem(FixedItemId.Diamond, num);
    SdkReporterIns.me.reportAnalytics_Event(TA_ReportEvent.Cultivation, { Cultivation_consume: num });
    this.dispatch(MainCmd.CULTIVATE_SPEED_UPDATE);
  },

  S_CULTIVATE_REPAIR({ items }) {
    Busy.clearWorking(CSType.type_1120);
    // The pairs carry new totals, not gains: [7, 12] leaves 12 of item 7, whether 3 or 20 were
    // held before.
    for (const [id, total] of items) Mgr.data.SetItem(id, total);
    this.dispatch(MainCmd.PLANT_ITEM_UPDATE);
  },

  S_CULTIVATE_SHOP(shop) {
    Mgr.data.Main.PlantingShop.parseInfo(shop);
    this.dispatch(MainCmd.PLANT_SHOP_UPDATE);
  },
};
