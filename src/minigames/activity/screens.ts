/*
 * Describes the screens of the game activity, tying each module id to a view component, a title
 * and the mediator class that runs it. A small helper fills in the package and the disposal for
 * the game views, while the purchase screen is written out in full because its view lies in the
 * common package. Importing this module loads all the mediators with it.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen, type Screen } from '../../ui/screen/screen';
import { ActGameBuyMediator } from './buy';
import { ActGame2048Mediator } from './growingScreen';
import { ActGameMediator, ActGameMediator2 } from './hubs';
import { HappyGame2048InfoMediator } from './info2048';
import { ActGameRankMediator } from './rank';
import { ActGameResultMediator } from './result';
import { ActGameTargetMediator } from './target';
import { ActGameRewardMediator } from './tasks';
import { ActGameDeleteMediator } from './tiles';

/**
 * Sets the happygame package for every entry made with it, so a view from another package has to
 * go to defineScreen directly, as the last entry does.
 */
const screen = (id: number, component: string, title: string, mediator: Screen['mediator']): Screen =>
  defineScreen({ id, component, title, mediator, package: 'happygame', autoDispose: true });

/**
 * Each id is paired with the mediator written for that view; swapping two of them would run a
 * class on components it doesn't know.
 */
export const later: Feature = {
  screens: [
    screen(ModuleId.ActGameModule, 'actGameView', '', ActGameMediator),
    screen(ModuleId.ActGameModule2, 'actGameView2', 'title_pink', ActGameMediator2),
    screen(ModuleId.ActGameDeleteModule, 'happyGameDeleteView', '', ActGameDeleteMediator),
    screen(ModuleId.ActGame2048Module, 'happyGame2048View', 'title_ag1', ActGame2048Mediator),
    screen(ModuleId.HappyGame2048InfoModule, 'happyGame2048InfoView', 'title_ag2', HappyGame2048InfoMediator),
    screen(ModuleId.ActGameResultModule, 'happyGameResultView', '', ActGameResultMediator),
    screen(ModuleId.ActGameRewardModule, 'actGameRewardView', 'title_suit', ActGameRewardMediator),
    screen(ModuleId.ActGameRankModule, 'actGameRankView', 'title_ag3', ActGameRankMediator),
    screen(ModuleId.ActGameTargetModule, 'actGameTargetView', 'title_ag3', ActGameTargetMediator),
    defineScreen({
      id: ModuleId.ActGameBuyModule,
      package: 'common',
      component: 'comBuyView',
      autoDispose: true,
      mediator: ActGameBuyMediator,
    }),
  ],
};
