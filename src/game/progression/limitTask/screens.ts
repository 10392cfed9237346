import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { LimitTaskMediator } from './limitTaskScreen';

const screens = [
  defineScreen({
    id: ModuleId.LimitTaskModule,
    package: 'limittask',
    component: 'limitTaskView',
    autoDispose: true,
    mediator: LimitTaskMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
