/*
 * Describes the screen of the timed task, apart from its requests and replies, whose module
 * doesn't import the mediator.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
