import { VideoEnum } from '../../core/config/ids';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import type { RequestMethods } from '../../core/session/requests/request';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { grounds } from '../scene/input/grounds';
import type { MapCamera } from '../scene/map/mapCamera';
import { MapRenderFactory } from '../scene/units/mapRenderFactory';
import { sceneParts } from '../scene/units/sceneParts';
import { bedReplies } from './beds/bedReplies';
import { bedRequests } from './beds/bedRequests';
import { BedSoldView } from './beds/bedSoldView';
import { TabelRender } from './beds/tabelRender';
import { farmReplies } from './farmReplies';
import { farmRequests } from './farmRequests';
import { FarmRender } from './plots/farmRender';
import { plotGrounds } from './plots/plotTaps';
import { Ripening } from './plots/ripening';
import { SeedDrag } from './plots/seedDrag';
import { FarmPlantView } from './popups/farmPlantView';
import { FarmReapView } from './popups/farmReapView';
import { HandlerView } from './popups/handlerView';
import { SceneController } from './sceneController';
import { SceneData } from './sceneData';

/** The plots and the flower beds. */
export const farm: Feature = {
  hubs: { SceneData: () => new SceneData('SceneData') },
  controllers: { SceneController },
  requests: { SceneController: farmRequests, MainController: bedRequests },
  replies: { SceneController: farmReplies, MainController: bedReplies },
  videos: {
    [VideoEnum.ripeNow]({ plotIds = [] }) {
      for (const id of plotIds) {
        const plot = Mgr.data.Scene.getFarm(id);
        if (plot) plot.harvestTime = 0;
        Mgr.sceneView.ripen(id);
      }
    },
  },
  join() {
    MapRenderFactory.register({ farm: FarmRender, techFarm: FarmRender, flowerBed: TabelRender });
    Object.assign(grounds, plotGrounds);
    Object.assign(sceneParts, {
      seedDrag: (camera: MapCamera) => new SeedDrag(camera),
      plantView: () => new FarmPlantView(),
      reapView: () => new FarmReapView(),
      handlerView: () => new HandlerView(),
      soldView: () => new BedSoldView(),
    });
  },
  login({ plantList, flowerbedList }) {
    const { Scene, User } = Mgr.data;
    Scene.setPB(plantList);
    Scene.setWearPB(User.dresses);
    Scene.setTabelPB(flowerbedList);
  },
  start: () => Ripening.me.checkGrowing(),
  /** Whoever is in a friend's garden may pick again. */
  onMidnight: {
    others() {
      Mgr.data.Main.Home.stealCount = 0;
      Mgr.sceneView.updateAllSteal();
      Edispatch.me.dispatch(MainCmd.UPDATE_STEAL);
    },
  },
  later: () => import('./screens'),
};

declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof bedRequests> {}
}
