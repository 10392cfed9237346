/*
 * Defines two screens that share one package and are disposed of automatically. Each ties a module
 * id to its component and mediator, and both are exported as one feature.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { SecondDayMediator } from './secondDay';
import { SevenDayMediator } from './sevenDay';

const look = { package: 'sevenday', autoDispose: true };

export const later: Feature = {
  screens: [
    defineScreen({ ...look, id: ModuleId.SevenDayModule, component: 'sevenDayView', mediator: SevenDayMediator }),
    defineScreen({ ...look, id: ModuleId.SecondDayModule, component: 'secondDayView', mediator: SecondDayMediator }),
  ],
};
