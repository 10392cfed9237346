import { ActAndFunType } from '../../../core/config/ids';
import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { AmazingBoxMediator } from './amazingBox';
import { GoalExchangeMediator, goalsPage } from './goals';
import { HunddadAdurorExchangeMediator, HunddadAdurorMediator } from './hundred';

const F = ActAndFunType;
const look = (id: number, component: string) => ({ id, package: 'activity', component, autoDispose: true });

export const later: Feature = {
  screens: [
    defineScreen({ ...look(ModuleId.GoalsModule, 'goalView'), mediator: goalsPage(F.Personal_Goal1) }),
    defineScreen({ ...look(ModuleId.GoalsModule2, 'goalView'), mediator: goalsPage(F.Personal_Goal2) }),
    defineScreen({ ...look(ModuleId.GoalsModule3, 'goalView'), mediator: goalsPage(F.Personal_Goal3) }),
    defineScreen({
      ...look(ModuleId.GoalExchangeModule, 'comBuyView'),
      package: 'common',
      mediator: GoalExchangeMediator,
    }),
    defineScreen({ ...look(ModuleId.HunddadAdurorModule, 'hunddadAdurorView'), mediator: HunddadAdurorMediator }),
    defineScreen({
      ...look(ModuleId.HunddadAdurorExchangeModule, 'hunddadAdurorExchangeView'),
      mediator: HunddadAdurorExchangeMediator,
    }),
    defineScreen({ ...look(ModuleId.AmazingBoxModule, 'amazingBoxView'), mediator: AmazingBoxMediator }),
  ],
};
