import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { AmazingBoxMediator } from './amazingBox';
import { GoalExchangeMediator, goalsPage } from './goals';
import { HunddadAdurorExchangeMediator, HunddadAdurorMediator } from './hundred';

const F = ActAndFunType;
const look = { package: 'activity', autoDispose: true } as const;

const screens = [
  defineScreen({ ...look, id: ModuleId.GoalsModule, component: 'goalView', mediator: goalsPage(F.Personal_Goal1) }),
  defineScreen({ ...look, id: ModuleId.GoalsModule2, component: 'goalView', mediator: goalsPage(F.Personal_Goal2) }),
  defineScreen({ ...look, id: ModuleId.GoalsModule3, component: 'goalView', mediator: goalsPage(F.Personal_Goal3) }),
  defineScreen({
    ...look,
    id: ModuleId.GoalExchangeModule,
    component: 'comBuyView',
    package: 'common',
    mediator: GoalExchangeMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.HunddadAdurorModule,
    component: 'hunddadAdurorView',
    mediator: HunddadAdurorMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.HunddadAdurorExchangeModule,
    component: 'hunddadAdurorExchangeView',
    mediator: HunddadAdurorExchangeMediator,
  }),
  defineScreen({ ...look, id: ModuleId.AmazingBoxModule, component: 'amazingBoxView', mediator: AmazingBoxMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
