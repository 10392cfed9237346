import { Mgr } from '../../core/session/locator/mgr';
import { type RequestMethods, send } from '../../core/session/requests/request';
import { GameController } from '../../core/ui/mvc/gameController';
import { services } from '../../core/ui/services';
import type { FarmInfo } from './farmInfo';
import { farmRequests, shareWater } from './farmRequests';

const Base = GameController as unknown as new () => GameController & RequestMethods<typeof farmRequests>;

/** The network controller of the plots. */
export class SceneController extends Base {
  /** The plots show the seed already. */
  plantFarm(flowerId: number, ids: readonly number[]): void {
    const { sowing } = Mgr.data.Scene;
    if (send(this, farmRequests.sendPlant, [flowerId, ids])) sowing.wait();
    else sowing.takeBack();
  }

  waterFarm(dry: readonly FarmInfo[]): void {
    if (dry.length === 0) return;
    const plots = services.connection.isConnected ? shareWater(dry) : dry;
    if (plots.length > 0) this.sendWater(plots.map(({ farmId }) => farmId));
  }

  /** The reply names no plots: it is for those of the last request that left. */
  clearFarm(plots: readonly FarmInfo[]): void {
    const ids = plots.map(({ farmId }) => farmId);
    if (send(this, farmRequests.sendClear, [ids])) Mgr.data.Scene.clearFarms = [...plots];
  }

  speedFarm(ids: readonly number[], isFree: boolean): void {
    if (send(this, farmRequests.sendSpeed, [ids, isFree])) Mgr.data.Scene.speedFarmIds = [...ids];
  }
}

declare module '../../core/ui/mvc/controllerMgr' {
  interface Controllers {
    SceneController: SceneController;
  }
}
