import type { Feature } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import type { RequestMethods } from '../session/requests/request';
import { breedingReplies } from './breedingReplies';
import { breedingRequests } from './breedingRequests';
import { CultivateData } from './cultivateData';
import { PlantingShopData } from './plantingShopData';
import { TechnologyData } from './technologyData';

/** New flowers, their materials, and the research. */
export const breeding: Feature = {
  models: {
    Cultivate: () => new CultivateData(),
    PlantingShop: () => new PlantingShopData(),
    Technology: () => new TechnologyData(),
  },
  requests: { MainController: breedingRequests },
  replies: { MainController: breedingReplies },
  login({ cultivateInfo, cultivateResearchInfo }) {
    const { Cultivate, Technology } = Mgr.data.Main;
    if (cultivateInfo) Cultivate.parseData(cultivateInfo);
    if (cultivateResearchInfo) Technology.parseData(cultivateResearchInfo);
  },
  later: () => import('./screens'),
};

declare module '../session/models/mainData' {
  interface Models {
    Cultivate: CultivateData;
    PlantingShop: PlantingShopData;
    Technology: TechnologyData;
  }
}
declare module '../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof breedingRequests> {}
}
