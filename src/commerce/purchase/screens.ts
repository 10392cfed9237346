import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
import { TtiospayMediator } from './payLink';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.TtIospayModule,
      package: 'main',
      component: 'ttIosPayUI',
      mediator: TtiospayMediator,
    }),
  ],
};
