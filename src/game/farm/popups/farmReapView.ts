import type { harvest } from '../../../../interface/loginres';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { ModuleId, PopupId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import { Point } from '../../../engine/display/geometry';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { gardenRecords } from '../../scene/garden';
import { ScenePopupMediator } from '../../scene/popups/scenePopupMediator';
import { onTap } from './clicks';

const ForWhat = { harvest: 0, water: 1 } as const;
/** The technology plot from which its flowers hop. */
const MIDDLE_PLOT = 62;
const FLOWERS = { count: 20, pause: 50, rise: 50 };
const REWARD_DELAY = 1000;
/** A harvest of research without a reply is given up after this. */
const REPLY_TIME = 3000;

/** One button over a plot: it harvests what is ripe, or waters all that is dry. */
export class FarmReapView extends ScenePopupMediator<Bound<typeof harvest>, number> {
  constructor() {
    super('loginres', 'harvest');
  }

  override onCreated(): void {
    super.onCreated();
    onTap(this.view.btn_harvest, this.onHarvest, this);
    onTap(this.view.water, this.onWaterAll, this);
  }

  override showView(plotId: number): void {
    const { view } = this;
    super.showView(plotId);
    services.guide?.registerView(PopupId.Harvest, view);
    const plot = gardenRecords().getFarm(plotId);
    view.type.selectedIndex = plot?.canWater ? ForWhat.water : ForWhat.harvest;
    view.water.grayed = !Mgr.data.User.isVip;
    renderLoaderByAtlas(view.water.nameLoader, TITLES, 'yijianjiaoshui');
    this.disObj.anchorOffsetX = 60;
    this.disObj.anchorOffsetY = 120;
    TweenUtil.pulse(this.disObj, 150);
  }

  override hideView(): void {
    services.guide?.unRegisterView(PopupId.Harvest);
    super.hideView();
  }

  private onWaterAll(): void {
    if (Mgr.data.User.isVip) {
      controllers.garden.waterFarm(gardenRecords().getAllWaterFarms());
      Mgr.sceneView.currentSelectFarm = null;
    } else Mgr.way.openPay(ModuleId.VIPModule);
    this.hideView();
  }

  private onHarvest(): void {
    const plot = gardenRecords().getFarm(this._data!);
    if (plot?.isTechnology) harvestResearch(plot.itemId);
    else {
      const selected = Mgr.sceneView.currentSelectFarm;
      const isAll = Mgr.local.getKey(LocalStorageName.HAVREST_ALL);
      const ids = isAll ? gardenRecords().getAllHarvestFarms() : selected ? [selected.farmId] : [];
      if (ids.length > 0) controllers.garden.harvestFarm(ids);
      SoundMgr.me.playEffect('Sound_Harvest_01');
      Mgr.sceneView.currentSelectFarm = null;
    }
    this.hideView();
    Mgr.guide.next();
  }
}

/** Its flowers hop out of the plots, and then the server is asked for them. */
function harvestResearch(flowerId: number): void {
  const { Technology } = Mgr.data.Main;
  if (!Technology.status || Technology.isHarvesting) return;
  Technology.isHarvesting = true;
  const unit = Mgr.sceneView.technologyFarms.getValue(MIDDLE_PLOT);
  const { x, y } = unit?.localToGlobal(new Point()) ?? new Point();
  for (let i = 0; i < FLOWERS.count; i++) {
    const hop = () => Mgr.ani.playTechFlowerEffect(flowerId, 1, x, y - FLOWERS.rise);
    if (i === 0) hop();
    else TimeMgr.me.setTimeOut(hop, null, i * FLOWERS.pause);
  }
  Technology.isUpdateTechFarm = true;
  const ask = () => {
    controllers.main.technologyGetReward();
    TimeMgr.me.setTimeOut(() => (Technology.isHarvesting = false), null, REPLY_TIME);
  };
  TimeMgr.me.setTimeOut(ask, null, REWARD_DELAY);
  SoundMgr.me.playEffect('Sound_Harvest_01');
}
