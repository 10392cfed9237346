import { MapRenderFactory } from '../scene/units/mapRenderFactory';
import { sceneParts } from '../scene/units/sceneParts';
import { mainReplies } from '../session/controller/mainController';
import { ControllerCenter } from '../session/locator/controllerCenter';
import { DataCenter } from '../session/locator/dataCenter';
import { bedReplies } from './beds/bedReplies';
import { SceneSoldView } from './beds/sceneSoldView';
import { TabelRender } from './beds/tabelRender';
import { FarmRender } from './plots/farmRender';
import { FarmReapView } from './popups/farmReapView';
import { HandlerView } from './popups/handlerView';
import { ScenePlantView } from './popups/scenePlantView';
import { SceneController } from './sceneController';
import { SceneData } from './sceneData';

/** Brings the plots and the flower beds onto the map. */
export function joinFarm(): void {
  DataCenter.hubs.SceneData = () => new SceneData('SceneData');
  ControllerCenter.register({ SceneController });
  if (!mainReplies.includes(bedReplies)) mainReplies.push(bedReplies);
  MapRenderFactory.register({ farm: FarmRender, techFarm: FarmRender, flowerBed: TabelRender });
  Object.assign(sceneParts, {
    plantView: () => new ScenePlantView(),
    reapView: () => new FarmReapView(),
    handerView: () => new HandlerView(),
    soldView: () => new SceneSoldView(),
  });
}
