import { FixedItemId, TaskType } from '../../core/config/ids';
import { cellsOf, ItemInfo } from '../../core/config/itemInfo';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { reportEvent } from '../../core/platform/reports';
import type { MainController } from '../../core/session/controller/mainController';
import { settle } from '../../core/session/items/settle';
import { Mgr } from '../../core/session/locator/mgr';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { refreshPrice } from './rules';
import { freeRefreshes, refreshPrices } from './shopPrices';

export const breedingReplies: Replies<MainController> = {
  S_CULTIVATE_INFO({ cultivateInfo, shareCount, allShareCount, userInfo }) {
    const { Cultivate } = Mgr.data.Main;
    // It was harvested, and the answer got lost.
    if (Cultivate.flowerId && cultivateInfo?.itemId === 0) Cultivate.clearCurrentState();
    if (cultivateInfo) Cultivate.parseData(cultivateInfo);
    Cultivate.shareTimes = shareCount;
    Cultivate.totalShareTimes = allShareCount;
    const helpers = userInfo.map(({ name }) => HtmlUtil.escape(name)).join(',');
    if (userInfo.length > 0) Msg.promptText(Words.friendSpedUpFlower, helpers);
    this.dispatch(MainCmd.CULTIVATE_UPDATE);
  },

  S_CULTIVATE_PLANT(plant) {
    Mgr.data.Main.Cultivate.parseData(plant);
    Mgr.data.removeItems(ItemInfo.createItemsC(Mgr.cfg.row('Flower', plant.itemId)?.costItems));
    reportEvent('Cultivation', { Cultivation_success: 1 });
    Msg.promptText(Words.breedingStarted);
    this.dispatch(MainCmd.CULTIVATE_PLANT_UPDATE);
  },

  S_CULTIVATE_HARVEST({ status }) {
    if (!status) return;
    const { Cultivate, Order } = Mgr.data.Main;
    const { flowerId } = Cultivate;
    Cultivate.clearCurrentState();
    this.dispatch(MainCmd.CULTIVATE_HARVEST_UDPATE);
    Mgr.data.addItem(Mgr.cfg.row('Flower', flowerId)?.seedId ?? 0, 1);
    Mgr.module.openModule(ModuleId.HarvestModle, flowerId);
    if (Order.orderInfos?.[0]?.target.length === 0) this.freshOrder();
    Mgr.task.addTaskValue(TaskType.bred, 1, flowerId);
  },

  S_CULTIVATE_SPEEDUP({ plant, num }) {
    if (plant) Mgr.data.Main.Cultivate.parseData(plant);
    Mgr.data.removeItem(FixedItemId.Diamond, num);
    reportEvent('Cultivation', { Cultivation_consume: num });
    this.dispatch(MainCmd.CULTIVATE_SPEED_UPDATE);
  },

  S_CULTIVATE_REPAIR({ items }) {
    for (const [id, total] of items) Mgr.data.setItem(id, total);
    this.dispatch(MainCmd.PLANT_ITEM_UPDATE);
  },

  S_CULTIVATE_SHOP(shop) {
    Mgr.data.Main.PlantingShop.parseInfo(shop);
    this.dispatch(MainCmd.PLANT_SHOP_UPDATE);
  },

  S_CULTIVATE_SHOP_REFRESH(shop) {
    const { PlantingShop } = Mgr.data.Main;
    PlantingShop.parseInfo(shop);
    const paid = shop.refreshCount - freeRefreshes();
    if (paid >= 0) Mgr.data.removeItems(ItemInfo.createItemsI(refreshPrice(paid, refreshPrices())));
    this.dispatch(MainCmd.PLANT_SHOP_UPDATE);
  },

  S_CULTIVATE_SHOP_BUY({ pos }) {
    const { PlantingShop } = Mgr.data.Main;
    PlantingShop.addBuy(pos);
    this.dispatch(MainCmd.PLANT_SHOP_UPDATE);
    const offer = PlantingShop.getItem(pos);
    if (!offer) return;
    const [goods] = settle({ costs: cellsOf(offer.target), rewards: cellsOf(offer.reward), show: 'fly' });
    Mgr.task.addTaskValue(TaskType.seedsBought, 1, goods?.id);
  },

  S_CULTIVATE_RESEARCH_START({ data, num }) {
    if (!data) return;
    const { Technology } = Mgr.data.Main;
    // The record names the next target already.
    Mgr.data.removeItem(Technology.targetId, num);
    Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    Mgr.sceneView.updateTechFarms();
    Mgr.task.addTaskValue(TaskType.researched, 1, data.flowerId);
  },

  S_CULTIVATE_RESEARCH_CLEAR_CD({ data }) {
    if (!data) return;
    Mgr.data.Main.Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    // The research may be done now.
    Mgr.sceneView.updateTechFarms();
  },

  S_CULTIVATE_RESEARCH_INFO({ data }) {
    if (!data) return;
    Mgr.data.Main.Technology.parseData(data);
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
    Mgr.sceneView.updateTechFarms();
  },

  S_CULTIVATE_RESEARCH_REWARD({ data }) {
    if (!data) return;
    const { Technology } = Mgr.data.Main;
    const { flowerId, flowerCount } = Technology;
    Mgr.data.addItem(flowerId, flowerCount);
    Mgr.module.openModule(ModuleId.FlowerRewardModule, [[ItemInfo.create(flowerId, flowerCount)]]);
    Technology.parseData(data);
    Technology.isHarvesting = false;
    if (Technology.isUpdateTechFarm) {
      Technology.isUpdateTechFarm = false;
      Mgr.sceneView.updateTechFarms();
    }
    this.dispatch(MainCmd.TECHNOLOGY_UPDATE);
  },
};
