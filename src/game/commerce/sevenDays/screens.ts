import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { SecondDayMediator } from './secondDay';
import { SevenDayMediator } from './sevenDay';

const look = { package: 'sevenday', autoDispose: true } as const;

const screens = [
  defineScreen({ ...look, id: ModuleId.SevenDayModule, component: 'sevenDayView', mediator: SevenDayMediator }),
  defineScreen({ ...look, id: ModuleId.SecondDayModule, component: 'secondDayView', mediator: SecondDayMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
