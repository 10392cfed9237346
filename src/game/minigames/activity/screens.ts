import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { parkScreen } from '../run/parkScreen';
import { ActGameBuyMediator } from './buy';
import { ActGame2048Mediator } from './growingScreen';
import { ActGameMediator, ActGameMediator2 } from './hubs';
import { HappyGame2048InfoMediator } from './info2048';
import { ActGameRankMediator } from './rank';
import { ActGameResultMediator } from './result';
import { ActGameTargetMediator } from './target';
import { ActGameRewardMediator } from './tasks';
import { ActGameDeleteMediator } from './tiles';

const screens = [
  parkScreen(ModuleId.ActGameModule, 'actGameView', ActGameMediator),
  parkScreen(ModuleId.ActGameModule2, 'actGameView2', ActGameMediator2, { title: 'title_pink' }),
  parkScreen(ModuleId.ActGameDeleteModule, 'happyGameDeleteView', ActGameDeleteMediator),
  parkScreen(ModuleId.ActGame2048Module, 'happyGame2048View', ActGame2048Mediator, { title: 'title_ag1' }),
  parkScreen(ModuleId.HappyGame2048InfoModule, 'happyGame2048InfoView', HappyGame2048InfoMediator, {
    title: 'title_ag2',
  }),
  parkScreen(ModuleId.ActGameResultModule, 'happyGameResultView', ActGameResultMediator),
  parkScreen(ModuleId.ActGameRewardModule, 'actGameRewardView', ActGameRewardMediator, { title: 'title_suit' }),
  parkScreen(ModuleId.ActGameRankModule, 'actGameRankView', ActGameRankMediator, { title: 'title_ag3' }),
  parkScreen(ModuleId.ActGameTargetModule, 'actGameTargetView', ActGameTargetMediator, { title: 'title_ag3' }),
  defineScreen({
    id: ModuleId.ActGameBuyModule,
    package: 'common',
    component: 'comBuyView',
    autoDispose: true,
    mediator: ActGameBuyMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
