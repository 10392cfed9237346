import { Config } from '../../core/config/constants';
import { FixedItemId, ItemKind, TaskType } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { LogUtil } from '../../core/framework/log/logUtil';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeMgr } from '../../core/framework/time/timeMgr';
import { Msg } from '../../core/platform/prompt/msg';
import { reportEvent } from '../../core/platform/reports';
import { SoundMgr } from '../../core/platform/sound/soundMgr';
import { showDrops } from '../../core/session/events/pointDrops';
import { Mgr } from '../../core/session/locator/mgr';
import { IDUtil } from '../../core/session/records/idUtil';
import { whole } from '../../core/session/records/numbers';
import { setting } from '../../core/session/records/setting';
import type { Replies } from '../../core/session/replies/replies';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Point } from '../../engine/display/geometry';
import { gardenRecords } from '../scene/garden';
import type { FarmInfo } from './farmInfo';
import { shareHarvest } from './harvestShares';
import type { FarmRender } from './plots/farmRender';
import { Ripening } from './plots/ripening';
import { WATERING_TIME } from './rules';
import type { SceneController } from './sceneController';

const GUIDE_AFTER_PLANTING = 500;
const GUIDE_AFTER_WATERING = 1300;

const unitOf = (plotId: number) => Mgr.sceneView.farms.getValue(plotId) as FarmRender | undefined;

export const farmReplies: Replies<SceneController> = {
  S_PLANT({ data }) {
    const { sowing } = gardenRecords();
    for (const plant of data) {
      const plot = gardenRecords().getFarm(plant.decorId);
      if (!plot) continue;
      sowing.planted(plot);
      plot.setPB(plant);
      unitOf(plot.farmId)?.setData(plot);
    }
    sowing.end();
    if (Mgr.guide.isRunning) TimeMgr.me.setTimeOut(Mgr.guide.next, Mgr.guide, GUIDE_AFTER_PLANTING);
    Mgr.task.addTaskValue(TaskType.planted, data.length);
    Mgr.way.hints.postpone('plant');
  },

  S_PLANT_WATER({ status, data, goalsDropNum }) {
    if (!status) return;
    const isSingle = data.length <= 1;
    for (const plant of data) {
      const plot = gardenRecords().getFarm(plant.decorId);
      if (!plot) continue;
      plot.setPB(plant);
      Mgr.data.guide.watered.add(plant.itemId);
      plot.harvestTime = serverTime() + WATERING_TIME;
      plot.isWaiting = true;
      const unit = unitOf(plot.farmId);
      unit?.updateData(plot);
      unit?.playWater(isSingle);
    }
    if (!isSingle) SoundMgr.me.playEffect('Sound_Water_01');
    Mgr.data.removeItem(FixedItemId.Water, data.length);
    if (Mgr.guide.isRunning) {
      const goOn = () => {
        Mgr.guide.show();
        Mgr.guide.next();
      };
      TimeMgr.me.setTimeOut(goOn, this, GUIDE_AFTER_WATERING);
    }
    Mgr.task.addTaskValue(TaskType.watered, data.length);
    showDrops(goalsDropNum);
  },

  S_PLANT_HARVEST_V2(reply) {
    const { User, Main } = Mgr.data;
    const harvested = reply.data.flatMap((plant) => {
      const plot = gardenRecords().getFarm(plant.decorId);
      if (!plot) return [];
      const { farmId: plotId, itemId: flowerId } = plot;
      return [{ plotId, flowerId, seedId: IDUtil.flowerToSeed(flowerId), plot, plant }];
    });
    const percent = User.isVip ? setting('VipExp') : 0;
    const kindOf = (id: number) => Mgr.cfg.row('Item', id)?.type;
    const { totals, flights } = shareHarvest(reply, harvested, percent, kindOf);
    for (const [id, total] of totals) {
      if (kindOf(id) === ItemKind.Flower) Mgr.task.addTaskValue(TaskType.harvested, total, id);
    }
    for (const [i, { plot, plant }] of harvested.entries()) {
      const unit = unitOf(plot.farmId);
      const from = unit?.localToGlobal(new Point());
      for (const { itemId, count, delay } of flights[i]) Mgr.ani.showItemGet(itemId, count, { delay, from });
      plot.setPB(plant);
      unit?.setData(plot);
    }
    for (const [id, count] of totals) Mgr.data.addItem(id, count);
    Ripening.me.checkGrowing();
    if (!Main.isShowVase) this.dispatch(MainCmd.CHECK_VASEBOOK_RED_POINT);
    showDrops(reply.goalsDropNum);
    Mgr.way.hints.postpone('plant', 'harvest');
    const magic = reply.variationRewardList.map(({ variationId, num, seed }) => {
      Main.Magic.addFlower(variationId, num);
      Main.Magic.addSeed(variationId, seed);
      return ItemInfo.create(variationId, num);
    });
    if (magic.length === 0) return;
    const { getVariationCount, canGetVariationCount } = reply;
    Mgr.module.openModule(ModuleId.MagicRewardAlertModule, [magic, getVariationCount, canGetVariationCount]);
  },

  S_PLANT_SPEEDUP({ status }) {
    if (!status) return;
    const garden = gardenRecords();
    const plots = garden.speedFarmIds.flatMap((id) => garden.getFarm(id) ?? []);
    garden.speedFarmIds = [];
    const paid = plots.filter(({ canFreeSpeed }) => !canFreeSpeed).length;
    for (const plot of plots) {
      plot.harvestTime = 0;
      Mgr.sceneView.ripen(plot.farmId);
    }
    if (paid > 0) Mgr.data.removeItem(FixedItemId.SpeedUp, paid);
  },

  S_PLANT_MOVE({ status }) {
    const garden = gardenRecords();
    const plots = garden.clearFarms;
    garden.clearFarms = [];
    if (!status) return;
    for (const plot of plots) {
      plot.clear();
      unitOf(plot.farmId)?.setData(plot);
    }
    Ripening.me.checkGrowing();
  },

  /** What it cost comes with the totals of the items. */
  S_PLANT_UNLOCK({ decorId }) {
    const [cost] = Mgr.cfg.row('FarmUnlock', decorId)?.costItems ?? [];
    reportEvent('land_up', { landcoin_consume: whole(cost?.value) });
    const plot = gardenRecords().getFarm(decorId);
    if (plot) plot.locked = false;
    unitOf(decorId)?.playUnlock();
    Mgr.task.addTaskValue(TaskType.unlocked, 1);
  },

  S_PLANT_STEAL_V2({ stealNum, stealCount, isVariation }) {
    const { Home } = Mgr.data.Main;
    Home.stealCount = stealCount;
    const plot = Home.stealFarm;
    Home.stealFarm = null;
    if (plot) takeStolen(plot, stealNum, isVariation);
    Mgr.sceneView.updateAllSteal();
    this.dispatch(MainCmd.UPDATE_STEAL);
    const isOver = Home.leftStealCount <= 0;
    if (isOver) Msg.promptText(Words.noPickingToday);
    if ((!isOver && Mgr.sceneView.canSteal) || !Home.visitFriend) return;
    Mgr.data.Main.Friend.friendStealChange(Home.visitFriend.id);
    this.dispatch(MainCmd.FRIEND_LIST_UPDATE);
  },

  S_MONSTER_REWARD({ rewardItem, buffNum }) {
    const items = [...rewardItem].map(([id, count]) =>
      ItemInfo.create(id, id === FixedItemId.Water ? count + buffNum : count),
    );
    Mgr.data.addItems(items);
    Mgr.ani.showItemsGet(items);
    const { User } = Mgr.data;
    User.rabbitCount++;
    if (User.rabbitCount >= Config.rabbitMax) {
      Mgr.sceneView.sceneRabbit.stop();
      Mgr.sceneView.sceneRabbit.removeAll();
    }
    Mgr.task.addTaskValue(TaskType.rabbits, 1);
  },

  S_GUIDE({ value }) {
    LogUtil.me.log(`新手上报成功：${value}`);
  },
};

function takeStolen(plot: FarmInfo, count: number, isVariation: boolean): void {
  const flowerId = plot.itemId;
  const magic = isVariation
    ? (Mgr.cfg.row('GildingVariationFlower', plot.magicId) ?? Mgr.cfg.lastRow('GildingVariationFlower', { flowerId }))
    : undefined;
  if (magic) {
    Mgr.data.Main.Magic.addFlower(magic.id, 1);
    Mgr.module.openModule(ModuleId.MagicRewardAlertModule, [[ItemInfo.create(magic.id, 1)]]);
  } else {
    Mgr.data.addItem(flowerId, count);
    Mgr.ani.showItemGet(flowerId, count);
  }
  plot.addStealId(Mgr.data.User.uid);
  Mgr.task.addTaskValue(TaskType.stolen, 1, flowerId);
  SoundMgr.me.playEffect('Sound_Harvest_01');
}
