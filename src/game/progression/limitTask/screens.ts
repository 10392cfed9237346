import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { LimitTaskMediator } from './limitTaskScreen';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.LimitTaskModule,
      package: 'limittask',
      component: 'limitTaskView',
      autoDispose: true,
      mediator: LimitTaskMediator,
    }),
  ],
};
