/*
 * Builds the park's part of the session that holds its screens. Six are made here by one helper
 * that fills in what they share, and the list of the single games follows them, so one feature
 * carries both.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen, type Screen } from '../../ui/screen/screen';
import { games } from '../games/all';
import { HappyGameMediator } from './hub';
import { HappyGameLevelMediator } from './levels';
import { HappyGameRankMediator } from './rank';
import { HappyGameResultMediator } from './result';
import { HappyGameShopMediator } from './shop';
import { HappyGameTaskMediator } from './tasks';

/**
 * Component names are looked up in the package given here, so a screen from another package can't
 * be made with this helper.
 */
const screen = (id: number, component: string, title: string, mediator: Screen['mediator']): Screen =>
  defineScreen({ id, component, title, mediator, package: 'happygame', autoDispose: true });

/**
 * The games' entries are spread in as they are and must already be finished screens.
 */
export const later: Feature = {
  screens: [
    screen(ModuleId.HappyGameModule, 'happyGameView', 'title_guild2', HappyGameMediator),
    screen(ModuleId.HappyGameLevelModule, 'happyGameLevelView', 'title_pink', HappyGameLevelMediator),
    screen(ModuleId.HappyGameTaskModule, 'happyGameTaskView', 'title_dadAduror2', HappyGameTaskMediator),
    screen(ModuleId.HappyGameShopModule, 'happyGameShopView', 'title_dadAduror2', HappyGameShopMediator),
    screen(ModuleId.HappyGameRankModule, 'happyGameRankView', 'title_red1', HappyGameRankMediator),
    screen(ModuleId.HappyGameResultModule, 'happyGameResultView', '', HappyGameResultMediator),
    ...games,
  ],
};
