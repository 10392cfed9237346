import { VideoEnum } from '../../core/config/ids';
import { serverTime } from '../../core/framework/time/serverTime';
import { controllers } from '../../core/session/controller/controllers';
import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import type { RequestMethods } from '../../core/session/requests/request';
import { breedingReplies } from './breedingReplies';
import { breedingRequests } from './breedingRequests';
import { CultivateData } from './cultivateData';
import { PlantingShopData } from './plantingShopData';
import { TechnologyData } from './technologyData';

const updateAskTime = () => Mgr.data.Main.Technology.updateAskTime();

/** New flowers, their materials, and the research. */
export const breeding: Feature = {
  models: {
    Cultivate: () => new CultivateData(),
    PlantingShop: () => new PlantingShopData(),
    Technology: () => new TechnologyData(),
  },
  requests: { MainController: breedingRequests },
  replies: { MainController: breedingReplies },
  videos: {
    [VideoEnum.breedSooner]({ videoId }) {
      const { Cultivate } = Mgr.data.Main;
      if (Cultivate.time > serverTime()) Cultivate.time -= 1000 * whole(Mgr.cfg.row('Video', videoId)?.rewardItems);
      Cultivate.status++;
      Cultivate.videoTimes++;
    },
  },
  login({ cultivateInfo, cultivateResearchInfo }) {
    const { Cultivate, Technology } = Mgr.data.Main;
    if (cultivateInfo) Cultivate.parseData(cultivateInfo);
    if (cultivateResearchInfo) Technology.parseData(cultivateResearchInfo);
  },
  start: updateAskTime,
  onSecond: { research: (now) => now >= Mgr.data.Main.Technology.askTime && controllers.main.technologyGetInfo() },
  onMidnight: { research: updateAskTime },
  onFive: updateAskTime,
  later: () => import('./screens'),
};

declare module '../../core/session/models/mainData' {
  interface Models {
    Cultivate: CultivateData;
    PlantingShop: PlantingShopData;
    Technology: TechnologyData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof breedingRequests> {}
}
