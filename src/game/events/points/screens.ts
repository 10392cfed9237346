import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { AmazingBoxMediator } from './amazingBox';
import { GoalExchangeMediator, goalsPage } from './goals';
import { HunddadAdurorExchangeMediator, HunddadAdurorMediator } from './hundred';

const F = ActAndFunType;
const screen = screensIn({ package: 'activity', autoDispose: true });

const screens = [
  screen(ModuleId.GoalsModule, 'goalView', goalsPage(F.Personal_Goal1, 0), { title: 'title_rob' }),
  screen(ModuleId.GoalsModule2, 'goalView', goalsPage(F.Personal_Goal2, 1), { title: 'title_rob' }),
  screen(ModuleId.GoalsModule3, 'goalView', goalsPage(F.Personal_Goal3, 2), { title: 'title_rob' }),
  defineScreen({
    id: ModuleId.GoalExchangeModule,
    component: 'comBuyView',
    package: 'common',
    autoDispose: true,
    mediator: GoalExchangeMediator,
  }),
  screen(ModuleId.HunddadAdurorModule, 'hunddadAdurorView', HunddadAdurorMediator, { title: 'title_hundred' }),
  screen(ModuleId.HunddadAdurorExchangeModule, 'hunddadAdurorExchangeView', HunddadAdurorExchangeMediator),
  screen(ModuleId.AmazingBoxModule, 'amazingBoxView', AmazingBoxMediator, { title: 'title_rob' }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
