import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { DragonBoatChatMediator } from './chat';
import { DragonBoatGameMediator } from './chooser';
import { DragonBoatLoginMediator } from './days';
import { DragonBoatRollMediator } from './dice';
import { DragonBoatExchangeMediator } from './exchange';
import { DragonBoatMediator } from './hub';
import { DragonBoatGame2Mediator } from './pickingScreen';
import { DragonBoatRankMediator } from './ranks';
import { DragonBoatMapMediator } from './river';
import { DragonBoatGame1Mediator } from './rowingScreen';
import { DragonBoatShareRewardMediator } from './shareRewards';
import { DragonBoatShopMediator } from './shop';
import { DragonBoatMusicMediator } from './song';
import { DragonBoatTaskMediator } from './tasks';

const M = ModuleId;
const boat = { package: 'dragonboat', autoDispose: true } as const;
const kept = { ...boat, autoDispose: false };

const screens = [
  defineScreen({ id: M.DragonBoatModule, ...boat, component: 'dragonBoatView', mediator: DragonBoatMediator }),
  defineScreen({ id: M.DragonBoatMapModule, ...boat, component: 'dBMapView', mediator: DragonBoatMapMediator }),
  defineScreen({ id: M.DragonBoatRollModule, ...boat, component: 'dBrollView', mediator: DragonBoatRollMediator }),
  defineScreen({ id: M.DragonBoatChatModule, ...boat, component: 'dBChatView', mediator: DragonBoatChatMediator }),
  defineScreen({ id: M.DragonBoatGame1Module, ...boat, component: 'dBGame1View', mediator: DragonBoatGame1Mediator }),
  defineScreen({ id: M.DragonBoatGame2Module, ...boat, component: 'dBGame2View', mediator: DragonBoatGame2Mediator }),
  defineScreen({
    id: M.DragonBoatGameModule,
    ...boat,
    component: 'dBGameView',
    title: 'title_db',
    mediator: DragonBoatGameMediator,
  }),
  defineScreen({
    id: M.DragonBoatTaskModule,
    ...boat,
    component: 'dBTaskView',
    title: 'title_db',
    mediator: DragonBoatTaskMediator,
  }),
  defineScreen({
    id: M.DragonBoatShopModule,
    ...boat,
    component: 'dBShopView',
    title: 'title_db',
    mediator: DragonBoatShopMediator,
  }),
  defineScreen({
    id: M.DragonBoatExchangeModule,
    ...boat,
    component: 'dBExchangeView',
    title: 'title_dadAduror2',
    mediator: DragonBoatExchangeMediator,
  }),
  defineScreen({
    id: M.DragonBoatLoginModule,
    ...boat,
    component: 'dBLoginView',
    title: 'title_db2',
    mediator: DragonBoatLoginMediator,
  }),
  defineScreen({
    id: M.DragonBoatShareRewardModule,
    ...boat,
    component: 'dBShareRewardView',
    title: 'title_db',
    mediator: DragonBoatShareRewardMediator,
  }),
  defineScreen({
    id: M.DragonBoatMusicModule,
    ...kept,
    component: 'dBPlayMusicView',
    mediator: DragonBoatMusicMediator,
  }),
  defineScreen({
    id: M.DragonBoatRankModule,
    ...kept,
    component: 'dBRankView',
    title: 'title_db3',
    mediator: DragonBoatRankMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
