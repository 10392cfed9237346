import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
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
