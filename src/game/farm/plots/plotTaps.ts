import { ActAndFunType } from '../../../core/config/ids';
import { Avatar } from '../../../core/config/mapIds';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { gardenRecords } from '../../scene/garden';
import type { Ground } from '../../scene/input/grounds';
import type { MapPoint } from '../../scene/input/mapPoint';
import { hideSceneUI, showAt } from '../../scene/input/mapPopups';
import { zones } from '../../scene/input/zones';
import { mapArea } from '../../scene/map/mapCamera';
import type { PlotRender } from '../../scene/units/unitKinds';
import { type FarmInfo, PlotStyle } from '../farmInfo';

/** The button that harvests or waters lies over the finger. */
const REAP_UP = 120;
const WATER_UP = 80;
/** So far down the ring of seeds reaches from its middle, with the search. */
const RING_DOWN = 495;

/** The foremost plot under a point. */
const plotAt = (plots: readonly PlotRender[], { stageX, stageY }: MapPoint): PlotRender | null =>
  plots.find((plot) => plot.isMouseIn(stageX, stageY)) ?? null;

function unlock({ farmId }: FarmInfo): void {
  const row = Mgr.cfg.row('FarmUnlock', farmId);
  if (!row) return;
  const [cost] = row.costItems;
  if (row.unlockLv > Mgr.data.User.level) Msg.promptText(Words.plotOpensAtLevel, row.unlockLv);
  else if (cost) {
    const okFunc = () => {
      if (Mgr.data.isEnough(cost, false, true)) controllers.garden.unlockFarm(farmId);
    };
    const name = clientText(Words.clearLand);
    Mgr.module.openModule(ModuleId.FarmUnlockModule, { name, rewards: cost, okFunc });
  }
}

function sow(_plot: FarmInfo, _unit: PlotRender, point: MapPoint): void {
  // Over the lowest plots it would hang over the edge of the map.
  showAt(Mgr.sceneView.popups.plantView, { x: point.x, y: Math.min(point.y, mapArea.bottom - RING_DOWN) });
  Mgr.scene.move2MapPos(point.tileX, point.tileY);
  Mgr.startModule.mainView?.hideButtons();
}

function water(plot: FarmInfo): void {
  if (plot.isWaterRequest) return;
  Mgr.guide.hide();
  const isAll = Mgr.data.User.isVip && Mgr.local.getKey(LocalStorageName.WATER_ALL);
  controllers.garden.waterFarm(isAll ? gardenRecords().getAllWaterFarms() : [plot]);
}

function reap({ farmId }: FarmInfo, unit: PlotRender, { x, y }: MapPoint): void {
  showAt(Mgr.sceneView.popups.reapView, { x, y: y - REAP_UP }, farmId);
  unit.onTouchOver();
  Mgr.guide.next();
}

function openMenu({ farmId }: FarmInfo, _unit: PlotRender, point: MapPoint): void {
  showAt(Mgr.sceneView.popups.handlerView, point, farmId);
  Mgr.startModule.mainView?.hideButtons();
}

type PlotTap = (plot: FarmInfo, unit: PlotRender, point: MapPoint) => void;

/** What a tap on a plot does; the first that fits. */
const plotTaps: [holds: (plot: FarmInfo) => boolean, tap: PlotTap][] = [
  [(plot) => plot.isWaiting, () => {}],
  [(plot) => plot.locked, unlock],
  [(plot) => plot.canSow, sow],
  [(plot) => plot.canWater, water],
  [(plot) => plot.canReap, reap],
  [(plot) => plot.canClear, openMenu],
];

function tapPlot(point: MapPoint): void {
  const unit = plotAt(Mgr.sceneView.field, point);
  Mgr.sceneView.currentSelectFarm = unit;
  const plot = unit?.getData();
  if (!unit || !plot) hideSceneUI();
  else plotTaps.find(([holds]) => holds(plot))?.[1](plot, unit, point);
}

function tapTechnologyPlot(point: MapPoint): void {
  if (!Mgr.way.checkOpen(ActAndFunType.Technology, true)) return;
  const unit = plotAt(Mgr.sceneView.technologyFarms.getValues(), point);
  if (!unit) return;
  const { Technology } = Mgr.data.Main;
  if (Technology.status) {
    if (!Technology.isHarvesting) showAt(Mgr.sceneView.popups.reapView, point, unit.farmId);
  } else if (Mgr.actor.known.isUnlock(Avatar.Researcher)) Mgr.module.openModule(ModuleId.TechnologModule);
  else Msg.promptText(Words.instituteNotOpen);
}

/** A long press offers water for all plots that are dry. What is open over another plot still means that one. */
function offerWater(point: MapPoint): void {
  const { field, popups } = Mgr.sceneView;
  const plot = plotAt(field, point)?.getData();
  if (plot?.canWater) showAt(popups.reapView, { x: point.x, y: point.y - WATER_UP }, plot.farmId);
}

/** In a friend's garden a ripe plot can be stolen from. */
function tapFriendPlot(point: MapPoint): void {
  const unit = plotAt(Mgr.sceneView.farmArray, point);
  const plot = unit?.getData();
  if (!unit || !plot || unit.plotStyle !== PlotStyle.ripe) return;
  unit.onTouchOver();
  const { visitFriend, leftStealCount } = Mgr.data.Main.Home;
  if (plot.itemId && leftStealCount > 0 && plot.canSteal && visitFriend) {
    controllers.garden.stealFarm(plot.farmId, visitFriend.id, plot, unit);
  }
}

/** The plots of the field and those of the laboratory. */
export const plotGrounds: Readonly<Record<string, Ground>> = {
  field: {
    isIn: zones.plots,
    tap: tapPlot,
    press: offerWater,
    visit: tapFriendPlot,
  },
  laboratory: {
    isIn: zones.technology,
    tap: tapTechnologyPlot,
  },
};
