import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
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
const screen = screensIn(boat);
const kept = { ...boat, autoDispose: false };

const screens = [
  screen(M.DragonBoatModule, 'dragonBoatView', DragonBoatMediator),
  screen(M.DragonBoatMapModule, 'dBMapView', DragonBoatMapMediator),
  screen(M.DragonBoatRollModule, 'dBrollView', DragonBoatRollMediator),
  screen(M.DragonBoatChatModule, 'dBChatView', DragonBoatChatMediator),
  screen(M.DragonBoatGame1Module, 'dBGame1View', DragonBoatGame1Mediator),
  screen(M.DragonBoatGame2Module, 'dBGame2View', DragonBoatGame2Mediator),
  screen(M.DragonBoatGameModule, 'dBGameView', DragonBoatGameMediator, { title: 'title_db' }),
  screen(M.DragonBoatTaskModule, 'dBTaskView', DragonBoatTaskMediator, { title: 'title_db' }),
  screen(M.DragonBoatShopModule, 'dBShopView', DragonBoatShopMediator, { title: 'title_db' }),
  screen(M.DragonBoatExchangeModule, 'dBExchangeView', DragonBoatExchangeMediator, { title: 'title_dadAduror2' }),
  screen(M.DragonBoatLoginModule, 'dBLoginView', DragonBoatLoginMediator, { title: 'title_db2' }),
  screen(M.DragonBoatShareRewardModule, 'dBShareRewardView', DragonBoatShareRewardMediator, { title: 'title_db' }),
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
